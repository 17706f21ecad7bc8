/*
 * Gives one body its equipment and switches what is visible as he changes between batting, running
 * and fielding. One of the Initialize methods has to build the tree first; until then the other
 * calls do nothing or return null. SwitchPartsRole applies a whole role through Equip, and the
 * smaller methods override single types on top of it. Such overrides last until the next role
 * switch, which sets every part again. Utility translates types and positions into the role bits
 * that Equip compares.
 */
using static E_PLAYER_POSITION;
using static partsType;

/// <summary>
/// The values index the variants array of HelmetParts, in the order in which the Builder fills it;
/// total is the count and no valid index.
/// </summary>
public enum helmetVar
{
    left,
    right,
    total,
}

/// <summary>
/// Names the side on which the trousers leave room for a guard, and indexes the array in PantsParts
/// in the same order.
/// </summary>
public enum pantsVar
{
    off,
    left,
    right,
    total,
}

/// <summary>The equipment of one body: all of it is built once, and a role shows its share.</summary>
public sealed partial class PlayerParts
{
    /// <summary>
    /// Values from common upwards serve as bit positions in a Bit32Flag, so they must stay within 0
    /// to 31. The value none has no bit.
    /// </summary>
    public enum PartsRole
    {
        none = -1,
        common,
        offense,
        batter,
        runner,
        defense,
        pitcher,
        infielder,
        infielder_1B,
        outfielder,
        catcher,
    }

    /// <summary>
    /// A null gObj means that the slot exists but nothing was built for it.
    /// </summary>
    public readonly record struct PartsUnit(partsType type, int tID, GameObject? gObj)
    {
        public PartsRole role => Utility.TransPartsRole(type);
    }

    public readonly record struct PartsFlag(E_PLAYER_POSITION position, bool isLeftHand)
    {
        /// <summary>
        /// Worked out when the flag is constructed, so all nodes of one Equip pass read the same
        /// bits.
        /// </summary>
        public Bit32Flag flag { get; } = Utility.MakePartsFlag(position);
    }

    /// <summary>
    /// Null until a build succeeds; the methods below go through ?. for that reason.
    /// </summary>
    IParts? list;

    public void Initialize(int uPlayerID, int cardTID, int teamPartsTID, bool isLeftHand, E_PLAYER_POSITION role, GameObject? body)
    {
        // A tree that exists is kept, so a second call with another card or team changes only the
        // role and side. After a failed build the field is still null and the next call tries
        // again.
        list ??= Builder.Build(body, uPlayerID, cardTID, teamPartsTID);
        if (list == null)
            Log.Error($"[PARTS] Player parts build failed! : {cardTID}, {teamPartsTID}, {role}");
        SwitchPartsRole(role, isLeftHand);
    }

    /// <summary>Builds a base coach; he equips himself afterwards.</summary>
    public void Initialize(E_PLAYER_POSITION coachRole, GameObject? body, int teamPartsTID)
    {
        // A role other than the two coaches leaves the present tree untouched.
        if (coachRole is not (ePP_COACH_1B or ePP_COACH_3B))
        {
            Log.Error($"Is No Coach! : {coachRole}");
            return;
        }
        var team = TeamPartsTBL.GetData(teamPartsTID);
        var looks = Looks.OfCoach(team?.groupTID ?? 0, coachRole == ePP_COACH_3B);
        // Unlike the player's version this replaces the tree and equips nothing, so the coach's
        // parts stay hidden until SwitchPartsRole is called. His build and skin come from the
        // looks, not from a card.
        list = Builder.Build(body, new(CoachRow(), team, looks.build, looks.skin, "", "") { looks = looks });
    }

    /// <summary>
    /// Puts a parts row together from single table values, so that a coach can pass through the
    /// same Analyst and Builder as a player.
    /// </summary>
    static PlayerPartsData CoachRow()
    {
        static int Get(CoachParts key) => CoachObjectTBL.GetData(key);
        return new()
        {
            scaleTID = Get(CoachParts.Scale),
            type_arm = (armType)Get(CoachParts.arm),
            type_pants = (pantsType)Get(CoachParts.pants),
            type_helmet = (helmetType)Get(CoachParts.helmet),
            common = new()
            {
                face = Get(CoachParts.face),
                beard = Get(CoachParts.beard),
                goggle = Get(CoachParts.goggle),
                hair = Get(CoachParts.hair),
                neckless = Get(CoachParts.neckless),
                underShirtHalfL = Get(CoachParts.underShirtHalfL),
                underShirtHalfR = Get(CoachParts.underShirtHalfR),
                spike = Get(CoachParts.spike),
                handL = Get(CoachParts.hand_L),
                handR = Get(CoachParts.hand_R),
            },
        };
    }

    /// <summary>
    /// Works out the visibility of every part anew, and thereby drops whatever ActiveParts had
    /// forced before.
    /// </summary>
    public void SwitchPartsRole(E_PLAYER_POSITION role, bool isLeftHand) => list?.Equip(new(role, isLeftHand));

    /// <summary>
    /// Only the bats go; helmet, gloves and guards keep their state until a role switch.
    /// </summary>
    public void SwitchBatter2Runner()
    {
        ActiveParts(bat_R, false);
        ActiveParts(bat_L, false);
    }

    /// <summary>
    /// Sets both sides, so the bat in the other hand is hidden as well. A left-hander holds bat_R,
    /// as in SuitsHand.
    /// </summary>
    public void BatActive(bool isLeftHand)
    {
        ActiveParts(bat_R, isLeftHand);
        ActiveParts(bat_L, !isLeftHand);
    }

    /// <summary>Takes the catcher out of a camera's way, all but his spikes, or brings him back.</summary>
    public void ExceptActiveParts_Camera(E_PLAYER_POSITION role, bool isLeftHand, bool active)
    {
        if (role != ePP_C)
            return;
        if (active)
        {
            // Equipping the role again is enough to bring him back, since it decides on each part
            // without needing the earlier state.
            SwitchPartsRole(role, isLeftHand);
            return;
        }
        // Must come before the spikes are shown, as it hides them too.
        list?.Inactive();
        ActiveParts(spike, true);
    }

    /// <summary>Both hands free: no bat and no fielding glove.</summary>
    public void BothHandEquip(bool isBatter)
    {
        if (!isBatter)
        {
            ActiveParts(glove_runner_L, false);
            ActiveParts(glove_runner_R, false);
        }
        // A batter's bare hand appears only if no batting glove was built for that side, since the
        // glove would cover it. Find tells whether the glove exists, not whether it is shown.
        // Anyone else gets both hands.
        ActiveParts(hand_L, !isBatter || list?.Find(glove_batter_L) == null);
        ActiveParts(hand_R, !isBatter || list?.Find(glove_batter_R) == null);
        // Steps through the enum by value, so the pitcher, first base, infield and outfield gloves
        // have to stay in one unbroken run.
        for (var glove = glove_pitcher_L; glove <= glove_outfield_R; glove++)
            ActiveParts(glove, false);
        SwitchBatter2Runner();
    }

    public void ActiveParts(partsType type, bool active) => list?.Active(type, active);

    /// <summary>
    /// Returns the object even while it is hidden, and null if no such bat was built.
    /// </summary>
    public GameObject? BatObject(bool isLeftHand) => list?.Find(isLeftHand ? bat_R : bat_L)?.gObj;

    /// <summary>
    /// The helmet can change with the batting side, so a reference kept from before a role switch
    /// may point to the hidden variant.
    /// </summary>
    public GameObject? HelmetObject() => list?.Find(helmet)?.gObj;

    public GameObject? CatcherHelmetObject() => list?.Find(catcher_helmet)?.gObj;

    public GameObject? CapObject() => list?.Find(cap)?.gObj;

    /// <summary>
    /// Asks whether the id is in the tree, shown or not; the unworn helmet and trousers variants
    /// count too.
    /// </summary>
    public bool IsEquip(int partsItemTID) => list?.Find(partsItemTID) != null;

    static class Utility
    {
        /// <summary>
        /// The ranges rest on the numeric order of partsType: a type inserted between bat_L and
        /// glove_batter_R becomes a batter's part without any change here. Types without an arm are
        /// common and show in every role that has the common bit.
        /// </summary>
        public static PartsRole TransPartsRole(partsType type) =>
            type switch
            {
                helmet => PartsRole.offense,
                >= bat_L and <= glove_batter_R => PartsRole.batter,
                glove_runner_L or glove_runner_R => PartsRole.runner,
                cap => PartsRole.defense,
                glove_pitcher_L or glove_pitcher_R => PartsRole.pitcher,
                glove_1stbase_L or glove_1stbase_R => PartsRole.infielder_1B,
                glove_infield_L or glove_infield_R => PartsRole.infielder,
                glove_outfield_L or glove_outfield_R => PartsRole.outfielder,
                >= catcher_helmet and <= catcher_glove_R => PartsRole.catcher,
                _ => PartsRole.common,
            };

        /// <summary>
        /// ePP_NONE gets the default flag, without even the common bit. A catcher has no defense
        /// bit, so his cap stays off under the catcher's helmet. Runners and base coaches share the
        /// offense bit with the batter and keep the helmet, but lose the bat. Any other position
        /// wears the cap and no fielding glove.
        /// </summary>
        public static Bit32Flag MakePartsFlag(E_PLAYER_POSITION position) =>
            position switch
            {
                ePP_NONE => default,
                ePP_P => CommonAnd(PartsRole.defense, PartsRole.pitcher),
                ePP_C => CommonAnd(PartsRole.catcher),
                ePP_1B => CommonAnd(PartsRole.defense, PartsRole.infielder_1B),
                >= ePP_2B and <= ePP_SS => CommonAnd(PartsRole.defense, PartsRole.infielder),
                >= ePP_LF and <= ePP_RF => CommonAnd(PartsRole.defense, PartsRole.outfielder),
                ePP_BATTER => CommonAnd(PartsRole.offense, PartsRole.batter),
                (>= ePP_RUNNER_1B and <= ePP_RUNNER_3B) or ePP_COACH_1B or ePP_COACH_3B => CommonAnd(PartsRole.offense, PartsRole.runner),
                _ => CommonAnd(PartsRole.defense),
            };

        /// <summary>
        /// Appends common to the given roles and turns them into bit positions: for a pitcher
        /// defense, pitcher and common give 4, 5 and 0.
        /// </summary>
        static Bit32Flag CommonAnd(params PartsRole[] roles) => new(roles.Append(PartsRole.common).Select(role => (int)role).ToArray());
    }

    // Nothing in the game uses this.
    public List<PartsUnit> GatherParts(List<PartsUnit>? units = null)
    {
        // A list that is passed in is emptied first and then returned, so the caller loses its
        // earlier contents.
        units ??= new(32);
        units.Clear();
        list?.Gather(units);
        return units;
    }
}

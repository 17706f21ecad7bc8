public static partial class ResourceCaching
{
    /// <summary>Equipment ids in first-seen order, without repeats and without "none".</summary>
    public sealed class PartsItemTIDs(int capacity = 0)
    {
        /// <summary>
        /// Both collections change only in Add: the list keeps the order, the set tells whether an
        /// id has been taken already.
        /// </summary>
        readonly List<int> ids = new(capacity);
        readonly HashSet<int> seen = [];

        /// <summary>
        /// A live view, not a copy: whoever holds it sees ids that are added later.
        /// </summary>
        public IReadOnlyList<int> list => ids;

        public void Add(params ReadOnlySpan<int> partsItemTIDs)
        {
            // Zero and negative ids are dropped before they reach the set, so callers can pass
            // empty table slots unchecked. Add(5, 0, 7, 5) on an empty object leaves 5, 7.
            foreach (int id in partsItemTIDs)
                if (id > 0 && seen.Add(id))
                    ids.Add(id);
        }
    }

    /// <summary>Loads a set of equipment items, a few at a time.</summary>
    public sealed class PartsItemResc
    {
        public interface ISources
        {
            IReadOnlyList<int> list { get; }
            int count { get; }
            string teamRescPath { get; }

            // Nothing in the game uses this.
            int teamPartsTID { get; }
        }

        /// <summary>
        /// The place reached so far: loadIndex is the next position in loadSrc's list and means
        /// nothing for another source.
        /// </summary>
        ISources? loadSrc;
        int loadIndex;

        /// <summary>
        /// Each call loads at most loadCount items and goes on where the last one stopped. With 10
        /// items and a loadCount of 4, three calls load 4, 4 and 2, and a fourth does nothing.
        /// </summary>
        public void Load(ISources? sources, int loadCount)
        {
            // Sources are compared by reference, so a new object with the same ids starts again
            // from 0, and passing null forgets the position.
            if (sources != loadSrc)
                (loadSrc, loadIndex) = (sources, 0);
            // The index moves on before the load and the result is ignored: an id without a table
            // row uses up one of loadCount and isn't tried again in this pass.
            for (; sources != null && loadCount > 0 && loadIndex < sources.count; loadCount--)
                LoadPartsItemResc(sources.list[loadIndex++], sources.teamRescPath);
        }
    }

    /// <summary>
    /// The ids are gathered in the derived class's constructor arguments, before this constructor
    /// runs, and the path is looked up once. Later changes to the team don't reach an existing
    /// object.
    /// </summary>
    public abstract class PartsItemSRCs(int teamPartsTID, PartsItemTIDs ids) : PartsItemResc.ISources
    {
        public IReadOnlyList<int> list => ids.list;
        public int count => list.Count;
        public int teamPartsTID { get; } = teamPartsTID;
        public string teamRescPath { get; } = GetTeamRescPath(teamPartsTID);
    }

    public sealed class PartsItemTeamSRCs(Match.TeamInfo team) : PartsItemSRCs(team.uniformTID, CollectPartsTIDs(team));

    /// <summary>
    /// The inner call fills the set first, so team items load before the player's own. A missing
    /// team row still leaves the player's items, unlike in the batter and pitcher sources.
    /// </summary>
    public sealed class PartsItemActorSRCs(int playerPartsTID, int teamPartsTID)
        : PartsItemSRCs(teamPartsTID, CollectPlayerPartsTIDs(playerPartsTID, CollectTeamPartsTIDs(teamPartsTID)));

    public sealed class PartsItemBatterSRCs(int playerPartsTID, int teamPartsTID)
        : PartsItemSRCs(teamPartsTID, CollectBatterPartsTIDs(playerPartsTID, teamPartsTID));

    public sealed class PartsItemPitcherSRCs(int playerPartsTID, int teamPartsTID)
        : PartsItemSRCs(teamPartsTID, CollectPitcherPartsTIDs(playerPartsTID, teamPartsTID));

    /// <summary>All that a team, its players and its base coaches wear.</summary>
    static PartsItemTIDs CollectPartsTIDs(Match.TeamInfo team, PartsItemTIDs? ids = null)
    {
        // The same set goes through the team and player collectors, so gear they share is listed
        // once.
        ids = CollectTeamPartsTIDs(team.uniformTID, ids ?? new(1024));
        foreach (var card in CardsOf(team))
            CollectPlayerPartsTIDs(card.partsTID, ids);
        ids.Add(CoachObjectTBL.GetData(CoachParts.face));
        // Without a team row this adds 0, which Add drops.
        ids.Add(TeamPartsTBL.GetData(team.uniformTID)?.batter.helmetCoach ?? 0);
        return ids;
    }

    static PartsItemTIDs CollectTeamPartsTIDs(int teamPartsTID, PartsItemTIDs? ids = null)
    {
        ids ??= new(64);
        if (TeamPartsTBL.GetData(teamPartsTID) is not { } team)
            return ids;
        AddUniform(ids, team);
        AddBatting(ids, team.batter);
        var (d, c) = (team.defense, team.catcher);
        ids.Add(d.capNormal, d.capSnapback, d.pitcherGloveL, d.pitcherGloveR, d.fbGloveL, d.fbGloveR);
        ids.Add(d.infieldGloveL, d.infieldGloveR, d.outfieldGloveL, d.outfieldGloveR);
        ids.Add(c.catcherHelmet, c.catcherBody, c.catcherGuard, c.catcherGloveL, c.catcherGloveR);
        return ids;
    }

    static PartsItemTIDs CollectPlayerPartsTIDs(int playerPartsTID, PartsItemTIDs? ids = null)
    {
        ids ??= new(32);
        if (PlayerPartsTBL.GetData(playerPartsTID) is not { } player)
            return ids;
        AddCommon(ids, player.common);
        AddBatting(ids, player.batter);
        var (d, c) = (player.defense, player.catcher);
        ids.Add(player.runner.runnerGloveL, player.runner.runnerGloveR, d.pitcherGloveL, d.pitcherGloveR, d.fbGloveL, d.fbGloveR);
        ids.Add(d.infieldGloveL, d.infieldGloveR, d.outfieldGloveL, d.outfieldGloveR);
        ids.Add(c.catcherHelmet, c.catcherBody, c.catcherGuard, c.catcherGloveL, c.catcherGloveR);
        return ids;
    }

    /// <summary>
    /// Leaves out the fielding, catching and running gear that the actor's set has. The team row is
    /// checked first: without it the player's items are left out too, while without a player row
    /// the team's remain.
    /// </summary>
    static PartsItemTIDs CollectBatterPartsTIDs(int playerPartsTID, int teamPartsTID, PartsItemTIDs? ids = null)
    {
        ids ??= new(64);
        if (TeamPartsTBL.GetData(teamPartsTID) is not { } team)
            return ids;
        AddUniform(ids, team);
        AddBatting(ids, team.batter);
        if (PlayerPartsTBL.GetData(playerPartsTID) is not { } player)
            return ids;
        AddCommon(ids, player.common);
        AddBatting(ids, player.batter);
        return ids;
    }

    /// <summary>
    /// Checks the rows in the same order as for the batter, but takes caps and pitcher gloves in
    /// place of batting gear.
    /// </summary>
    static PartsItemTIDs CollectPitcherPartsTIDs(int playerPartsTID, int teamPartsTID, PartsItemTIDs? ids = null)
    {
        ids ??= new(64);
        if (TeamPartsTBL.GetData(teamPartsTID) is not { } team)
            return ids;
        AddUniform(ids, team);
        ids.Add(team.defense.capNormal, team.defense.capSnapback, team.defense.pitcherGloveL, team.defense.pitcherGloveR);
        if (PlayerPartsTBL.GetData(playerPartsTID) is not { } player)
            return ids;
        AddCommon(ids, player.common);
        ids.Add(player.defense.pitcherGloveL, player.defense.pitcherGloveR);
        return ids;
    }

    static void AddUniform(PartsItemTIDs ids, TeamPartsData team)
    {
        var common = team.common;
        // The undershirt arrays are indexed by body type, so each needs at least bodyType.total
        // entries or this throws.
        for (int body = 0; body < (int)bodyType.total; body++)
            ids.Add(common.undershirtL[body], common.undershirtR[body], common.undershirtHalfL[body], common.undershirtHalfR[body]);
        ids.Add(common.spike);
        foreach (var u in team.uniform)
            ids.Add(u.upperBody, u.lowerNormal, u.lowerSocks, u.lowerGuardL, u.lowerGuardR);
    }

    /// <summary>
    /// Helmets come from the team row, while bats can come from both this and the player overload.
    /// </summary>
    static void AddBatting(PartsItemTIDs ids, TeamPartsData.Batter b) =>
        ids.Add(b.helmetNormalL, b.helmetNormalR, b.helmetBoth, b.helmetGuardL, b.helmetGuardR, b.batL, b.batR);

    static void AddBatting(PartsItemTIDs ids, PlayerPartsData.Batter b)
    {
        ids.Add(b.batL, b.batR, b.armGuardL, b.armGuardR, b.elbowGuardL, b.elbowGuardR);
        ids.Add(b.footGuardL, b.footGuardR, b.batGloveL, b.batGloveR);
    }

    static void AddCommon(PartsItemTIDs ids, PlayerPartsData.Common c)
    {
        ids.Add(c.face, c.goggle, c.underShirtHalfL, c.underShirtHalfR, c.beard, c.hair, c.neckless, c.spike);
        ids.Add(c.handL, c.handR, c.sleeveL, c.sleeveR);
    }
}

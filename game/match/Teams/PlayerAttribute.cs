/*
 * Turns a player's stats into ratios and writes them to his actor's attributes, group by group.
 * Init binds the player and his scouting report, SetActorAttribute attaches the actor, and
 * RefreshAttributes then writes all groups. The results are stored values, so a later change of
 * stat, position or actor shows up only after another refresh. Without an actor the refresh still
 * copies the pitches, and the attribute writes do nothing.
 */
using Tarq.Mechanism;
using static Tarq.Mechanism.ActorAttributeType;

namespace Match;

/// <summary>A player's stats in this match, and the physical abilities that they give his actor.</summary>
public sealed partial class PlayerAttribute
{
    // Each group is set by one ratio. The safe speeds come first: they are the floor of the tough and dynamic ones.
    static readonly ActorAttributeType[] bySpeed = [R_Default_Speed, R_Default_SlidingJudge, R_Default_StealBase_SlidingJudge];
    static readonly ActorAttributeType[] bySteal = Between(R_AddRun_Spurt, R_Hold_Out_Protage);
    static readonly ActorAttributeType[] safeSpeeds = [Safe_Zone_Speed, Safe_Zone_Start_Speed];
    static readonly ActorAttributeType[] hardSpeeds = Between(Tough_Zone_Speed, Full_Speed_Reach_Dist);
    static readonly ActorAttributeType[] catchChances = Between(Tough_Zone_Chance, Fence_Play_Delay);
    static readonly ActorAttributeType[] throws = [Base_Throw_Speed_KPH, .. Between(Throw_Speed_Deviation, Throw_CancelDelay_Probability)];
    static readonly ActorAttributeType[] errors =
    [
        Outfielder_Throw_OffTarget_Prob,
        Throw_Juggle_Probability,
        Throw_Wide_Probability,
        EasyCatch_Fumble_Probability,
        Outfielder_Diving_Fail_Prob,
    ];
    static readonly ActorAttributeType[] catching = [Catcher_Block_Probability, Catcher_Steal_Throw_Delay];

    /// <summary>A value of 1 or more replaces the card's stat.</summary>
    readonly int[] hrDerbyStats = new int[(int)PlayerStat.Max];

    public PlayerAttribute(Player player) => Init(player);

    Player player { get; set; } = null!;

    /// <summary>Null until he has an actor.</summary>
    ActorAttribute? actorAttrib { get; set; }

    PlayerBase card => player.playerBase;

    /// <summary>
    /// Takes in both ends and whatever the enum declares between them, so a member added inside
    /// such a range joins that group.
    /// </summary>
    static ActorAttributeType[] Between(ActorAttributeType first, ActorAttributeType last) =>
        [.. Enumerable.Range((int)first, last - first + 1).Select(static i => (ActorAttributeType)i)];

    public void Init(Player player)
    {
        // Has to come first, because card reads through player.
        this.player = player;
        // Only pitchers are scouted.
        reportPitcher = card.isPitcher ? PlayerReportPitcherTBL.GetData(card.cardTID) : null;
    }

    public void SetActorAttribute(ActorAttribute? att) => actorAttrib = att;

    public float GetStat(PlayerStat stat, bool bAI = false) => hrDerbyStats[(int)stat] is >= 1 and var value ? value : card.GetStat(stat);

    public int GetRunSpeed() => player.playerBase?.GetRunSpeed() ?? 0;

    public float GetAttrib(ActorAttributeType type) => actorAttrib?.GetAttrib(type) ?? 0;

    /// <summary>
    /// The cast drops the fraction: 72.8 is kept as 72, and 0.9 becomes 0, which GetStat takes as
    /// no override.
    /// </summary>
    public void SetHomerunDerbyStat(PlayerStat type, float stat) => hrDerbyStats[(int)type] = (int)stat;

    /// <summary>Leaves that many percent of his contact.</summary>
    public void SetHomerunDerbyStatProbability(float probability) =>
        SetHomerunDerbyStat(PlayerStat.B_Contact, LimitStatus(card.GetStat(PlayerStat.B_Contact) * probability * 0.01f));

    /// <summary>
    /// Bounds the scaled contact before it is stored. The scaling starts from the card's stat and
    /// not from GetStat, so repeated calls do not compound.
    /// </summary>
    float LimitStatus(float fValue) => GameGlobal.LimitStat(fValue);

    public void RefreshAttributes()
    {
        RefreshAttributes_Batter();
        RefreshAttributes_Runner();
        RefreshAttributes_Pitcher();
        RefreshAttributes_Defender();
    }

    void RefreshAttributes_Batter() => Set([B_ChaseAccelRate], Ratio(PlayerStat.B_Contact));

    void RefreshAttributes_Runner()
    {
        // Run speed comes straight from the card, so a home run derby override does not reach it,
        // while stealing goes through GetStat.
        Set(bySpeed, MatchUtility.Ratio_Stat(GetRunSpeed()));
        Set(bySteal, Ratio(PlayerStat.R_Steal));
    }

    void RefreshAttributes_Pitcher()
    {
        // Copies into the existing slot objects, so a reference to one of them sees the new
        // values.
        for (int slot = 0; slot < pitchValue.Length; slot++)
            pitchValue[slot].CopyBy(card.GetPitch((PitchType)slot, PlayerBase.StatFlags.MatchPlayStat));
    }

    void RefreshAttributes_Defender()
    {
        if (actorAttrib == null)
            return;
        // Competence is a ratio already.
        float atPosition = card.GetCompetence(player.position) * 0.01f;
        // A competence of 80 gives 0.8. The catcher's value is taken wherever he plays, since the
        // catching group depends on it alone.
        float asCatcher = card.GetCompetence(PlayerPosition.C) * 0.01f;
        actorAttrib.SetPositionStat(D_Position, atPosition);
        actorAttrib.SetPositionStat(C_Position, asCatcher);

        float defense = Ratio(PlayerStat.D_Defense);
        // With a defense ratio of 0.9 and a competence of 0.5 at his position, the safe speeds and
        // the errors get 0.45, the hard speeds 0.9 and the catch chances 0.5.
        Set(safeSpeeds, defense * atPosition);
        Set(hardSpeeds, defense);
        Set(catchChances, atPosition);
        Set(throws, Ratio(PlayerStat.D_Throw) * atPosition);
        Set(errors, defense * atPosition);
        Set(catching, asCatcher);
        // Raised last, when all the groups above have been written.
        actorAttrib.SetIsDefenseRefresh(true);
    }

    float Ratio(PlayerStat stat) => MatchUtility.Ratio_Stat(GetStat(stat));

    void Set(ReadOnlySpan<ActorAttributeType> types, float ratio)
    {
        foreach (var type in types)
            actorAttrib?.SetAttrib(type, ratio, 1);
    }
}

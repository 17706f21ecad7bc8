using Match;
using MatchResult = Versus.MatchResult;
using RewardType = PvPSimulGameResultRewardData.RewardType;

namespace Server;

/// <summary>A finished league or ranked game, as one side sees it.</summary>
/// <param name="records">The counters of this side's players.</param>
sealed record VersusGame(int opponent, int awayScore, int homeScore, MatchResult result, TeamRecord records)
{
    const int outsOfNineInnings = 27;

    /// <summary>The player left before the end: without reward, and a defeat unless his opponent had left before him.</summary>
    public bool isForfeit { get; init; }

    public bool isWon => result == MatchResult.Win;

    public GameStats stats => GameStats.Of(records, isWon);

    public static VersusGame Of(MatchEnd end) =>
        new(end.opponent, end.Score(FieldType.Away), end.Score(FieldType.Home), (MatchResult)end.result, end.record.Records(end.side))
        {
            isForfeit = end.gaveUp,
        };

    /// <summary>For playing and for the result. A draw pays like a defeat.</summary>
    public long resultGold => Gold(RewardType.GamePlay, 1) + Gold(isWon ? RewardType.Win : RewardType.Lose, 1);

    /// <summary>For what the players did.</summary>
    public long featGold => Feats().Sum(static feat => Gold(feat.type, Math.Min(feat.count, feat.most)));

    /// <summary>For a cycle, a no-hitter or a perfect game.</summary>
    public long rareGold => RareFeats().Sum(static feat => Gold(feat.type, feat.count));

    static long Gold(RewardType type, int count) =>
        PvPSimulGameResultRewardTBL.all.Where(row => row.rewardType == type).Sum(row => row.item.itemCount * count);

    (RewardType type, int count)[] RareFeats()
    {
        var (batting, pitching) = (records.GetTeamBatterRecord(), records.GetTeamPitcherRecord());
        bool isNoHitter = isWon && pitching[PitcherRecord.Type.Outs] >= outsOfNineInnings && pitching[PitcherRecord.Type.PHit] == 0;
        bool isPerfect = isNoHitter && pitching.BSD == 0 && batting[BatterRecord.Type.BError] + pitching[PitcherRecord.Type.PError] == 0;
        return
        [
            (RewardType.HitForTheCycle, records.batterRecords.Exists(HasCycle) ? 1 : 0),
            (RewardType.NoHitter, isNoHitter ? 1 : 0),
            (RewardType.PerfectGame, isPerfect ? 1 : 0),
        ];
    }

    /// <summary>No more of each is paid than a great game has.</summary>
    (RewardType type, int count, int most)[] Feats()
    {
        var (batting, pitching) = (records.GetTeamBatterRecord(), records.GetTeamPitcherRecord());
        return
        [
            (RewardType.Hit, batting.HIT, 20),
            (RewardType.Homerun, batting[BatterRecord.Type.Homerun], 6),
            (RewardType.RBI, batting[BatterRecord.Type.RBI], 15),
            (RewardType.Runs, batting[BatterRecord.Type.Runs], 15),
            (RewardType.StealSuccess, batting[BatterRecord.Type.StealSuccess], 5),
            (RewardType.Ball4, batting[BatterRecord.Type.Balls], 10),
            (RewardType.PStrikeOut, pitching[PitcherRecord.Type.PStrikeOut], 20),
            (RewardType.QS, pitching[PitcherRecord.Type.QS], 1),
        ];
    }

    static bool HasCycle(BatterRecord batter) =>
        new[] { BatterRecord.Type.Hit1, BatterRecord.Type.Hit2, BatterRecord.Type.Hit3, BatterRecord.Type.Homerun }.All(hit =>
            batter[hit] > 0
        );
}

using Match;

namespace Season;

/// <summary>Runs the derby's knock-out: its bracket, the set-up of the user's pairing, and results for those who don't bat by hand.</summary>
public sealed class HRDerbyManager(int seasonDifficulty)
{
    public const int roundCount = 3;

    /// <summary>In the first round the sides are seeds; later, pairings of the round before.</summary>
    public static readonly (int round, int match, int away, int home)[] bracket =
    [
        (1, 1, 1, 8),
        (1, 2, 2, 7),
        (1, 3, 3, 6),
        (1, 4, 4, 5),
        (2, 1, 1, 4),
        (2, 2, 2, 3),
        (3, 1, 1, 2),
    ];

    public readonly HRDerby hrDerby = new(roundCount, seasonDifficulty);

    /// <summary>It has brought nothing: the user has won no prize, or the server has paid for enough derbies today.</summary>
    public bool isUnpaid { get; set; }

    public HRDerbyInfo info => hrDerby.info;
    public HRDerbyRounds rounds => hrDerby.rounds;
    public HRDerbyPlayers players => hrDerby.players;
    public bool isRoundEnd => hrDerby.isRoundEnd;

    public bool ApplyRounds()
    {
        foreach (var (round, match, away, home) in bracket)
            rounds.AddRound(round, match, away, home);
        return true;
    }

    public bool ApplyRankers(HomerunRankers rankers, int userTeamTID)
    {
        foreach (var (index, record) in rankers.rankers.Index())
            ApplyRanker(Utility.GetPlayerFromRecord(record, true), index + 1, record.teamTID, record.teamTID == userTeamTID);
        return true;
    }

    public bool ApplyRanker(PlayerBase player, int idx, int tID, bool userCtrl) =>
        rounds.SetPlayer(players.AddPlayer(new HRDerbyPlayer(player, idx, tID, userCtrl)));

    public void ApplyInfo(int noRound, bool isDraw) => info.Reset(noRound, isDraw);

    public bool ApplyRoundFinish() => rounds.RoundFinish(info.roundNumber);

    public HRDerbyRound? GetUserPlayRound() => hrDerby.GetPlayerRound();

    public HRDerbyRound? GetNonResultRound() => hrDerby.GetNonResultRound();

    public HRDerbyRound? GetRoundFromMatchNo(int noMatch) => hrDerby.GetRoundFromMatchNo(noMatch);

    public List<HRDerbyRound> GetPlayRounds(bool isSkipUserCtrl) => rounds.GetRounds(info.roundNumber, isSkipUserCtrl);

    public bool Simulate(HRDerbyRound pairing) => hrDerby.Simulate(pairing);

    // Nothing in the game uses this.
    public bool GetSimulResult(int difficulty, HRDerbyPlayer player, out int count, out float distance, bool rematch) =>
        HRDerby.GetSimulResult(difficulty, player, out count, out distance, rematch);

    /// <summary>Sets up the user's pairing. His hitter is always the away side.</summary>
    public void OnHRDerbyStart(DataManager matchMgr, Info sInfo)
    {
        matchMgr.Initialize();
        matchMgr.ApplyHRDerby(hrDerby);
        if (GetUserPlayRound() is { } pairing && pairing.GetUserPlayer() is { } user && pairing.GetAIPlayer() is { } rival)
        {
            int pitcherTID = SeasonModeDefineTBL.GetValue(SeasonModeDefineType.Homerun_PitcherTID);
            Factory.Team.BuildHRDerbyEx(matchMgr, FieldType.Away, user.player, pitcherTID);
            Factory.Team.BuildHRDerbyEx(matchMgr, FieldType.Home, rival.player, pitcherTID);
        }
        matchMgr.setInfo.stadiumTID = SeasonModeDefineTBL.GetValue(SeasonModeDefineType.Homerun_StadiumTID);
        matchMgr.setInfo.gameLevel = Utility.GetSeasonGameLevel(sInfo.difficulty);
    }
}

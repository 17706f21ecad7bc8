/*
 * Holds the recorders of both teams and the ledger that decides on the winning, losing and saving
 * pitchers. Initialize ties them to the match, GameStart opens the books, ChangeScore settles the
 * runs of a turn, ChangePitcher reports a new pitcher, and GameEnd closes everything once. The
 * ledger judges by stand, a snapshot of score, inning, outs and runners taken at the moment of the
 * call, so these calls must come when the match is in the state they report.
 */
using Tarq.Mechanism;

namespace Match;

/// <summary>Keeps the statistics of the running match, and its win, loss, save and holds.</summary>
public sealed partial class GameRecorder
{
    /// <summary>The pitchers who are charged with the runs of this turn, in their order.</summary>
    readonly List<PlayerRecorder?> scoredOn = [];

    /// <summary>
    /// The team recorders are created by their initializers, which run before this body, so the
    /// ledger gets finished objects.
    /// </summary>
    public GameRecorder() => decisions = new(awayTeam, homeTeam);

    public TeamRecorder awayTeam { get; } = new();
    public TeamRecorder homeTeam { get; } = new();
    readonly PitchingDecisions<PlayerRecorder> decisions;
    public bool isStarted { get; private set; }
    bool isEnded { get; set; }

    static GameManager match => Instance.match;
    public static MatchStand stand
    {
        get
        {
            var info = match.gameInfo;
            int runnerCount = AIFunc.GetRunnerCount(RunnerCountType.normal);
            int first = info.gameScore.firstInning;
            return new(info.awayScore, info.homeScore, first, info.inning, info.inningType, info.outCount, runnerCount);
        }
    }

    PlayerRecorder? winPitcher => decisions.winner;
    PlayerRecorder? losePitcher => decisions.loser;
    PlayerRecorder? savePitcher => decisions.saver;
    /// <summary>
    /// 0 means that there is no such pitcher.
    /// </summary>
    public int winPitcherTID => winPitcher?.cardTID ?? 0;
    public int losePitcherTID => losePitcher?.cardTID ?? 0;
    public int savePitcherTID => savePitcher?.cardTID ?? 0;

    public bool Initialize()
    {
        var score = match.gameInfo.gameScore;
        // The scoreboard's records are null until GameScoreboard.Reset has run, so that has to
        // come first.
        awayTeam.Initialize(match.awayTeam, score.awayRecord);
        homeTeam.Initialize(match.homeTeam, score.homeRecord);
        decisions.Reset();
        return true;
    }

    public void Destroy()
    {
        decisions.Reset();
        homeTeam.Destroy();
        awayTeam.Destroy();
    }

    public void Reset()
    {
        decisions.Reset();
        isStarted = isEnded = false;
        homeTeam.Reset();
        awayTeam.Reset();
    }

    void GameStart()
    {
        decisions.Reset();
        (isStarted, isEnded) = (true, false);
        awayTeam.GameStart(match.awayTeam);
        homeTeam.GameStart(match.homeTeam);
    }

    /// <summary>Called after every turn.</summary>
    public void ChangeScore()
    {
        decisions.OnTurnEnd(stand, scoredOn);
        // Emptied after the ledger has seen it, or these runs would be charged again on the next
        // turn.
        scoredOn.Clear();
    }

    /// <summary>Called when the new pitcher has got his order.</summary>
    void ChangePitcher(PlayerRecorder pitcher)
    {
        if (pitcher.pitcherRecord.isGamePlay)
            decisions.OnPitcherChange(stand, pitcher.teamRecorder.fieldType);
        else
            Log.Error("[RECORDER] pitcher player error");
    }

    /// <summary>Credits the decisions; a second call does nothing.</summary>
    void GameEnd()
    {
        if (isEnded)
            return;
        isEnded = true;
        // The decisions are credited before the team recorders close their books.
        decisions.OnGameEnd(stand);
        awayTeam.GameEnd();
        homeTeam.GameEnd();
    }

    /// <summary>Restores the decisions of a match that is resumed.</summary>
    public void ApplyPitchers(int winPID, int losePID, int savePID, int homeHC, int awayHC)
    {
        // The hold conditions come home first, unlike most pairs here; mixing them up would give
        // each team the other's.
        homeTeam.SetHoldCondition(homeHC);
        awayTeam.SetHoldCondition(awayHC);
        var now = stand;
        // Winner and saver are sought in the leading team, the loser in the other. With a leader
        // other than Home, the away team is taken as the one ahead.
        var (ahead, behind) = now.leader == FieldType.Home ? (match.homeTeam, match.awayTeam) : (match.awayTeam, match.homeTeam);
        decisions.Restore(now, GetPitcherRecorder(winPID, ahead), GetPitcherRecorder(losePID, behind), GetPitcherRecorder(savePID, ahead));
    }

    /// <summary>
    /// An id below 1 stands for no pitcher, matching the 0 that the TID properties give.
    /// </summary>
    PlayerRecorder? GetPitcherRecorder(int TID, Team team) => TID < 1 ? null : team.FindPitcher(TID)?.recorder;
}

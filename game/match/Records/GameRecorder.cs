using Tarq.Mechanism;
using P = PitcherRecord.Type;

namespace Match;

/// <summary>Keeps the statistics of the running match and decides win, loss, save and holds.</summary>
public sealed partial class GameRecorder
{
    /// <summary>A starter needs five innings for the win.</summary>
    const int starterWinOuts = 15;
    const int maxSaveLead = 3;
    const int lastInning = 9;

    // Outs needed for a hold: with the tying run near, with a lead of three, and in long relief.
    const int closeHoldOuts = 1;
    const int inningHoldOuts = 3;
    const int longHoldOuts = 9;

    static GameManager? gameMgr;

    public GameRecorder(GameManager gm) => gameMgr = gm;

    public TeamRecorder awayTeam { get; } = new();
    public TeamRecorder homeTeam { get; } = new();

    /// <summary>Who led at the end of the last turn; Max when tied.</summary>
    FieldType leadTeam { get; set; } = FieldType.Max;
    PlayerRecorder? winPitcher { get; set; }
    PlayerRecorder? losePitcher { get; set; }

    /// <summary>The candidate, until the game has ended.</summary>
    PlayerRecorder? savePitcher { get; set; }
    public bool isStarted { get; private set; }
    bool isEnded { get; set; }

    static GameManager match => gameMgr!;
    int awayTeamScore => match.gameInfo.awayScore;
    int homeTeamScore => match.gameInfo.homeScore;
    int inning => match.gameInfo.inning;
    InningType inningType => match.gameInfo.inningType;
    int outCount => match.gameInfo.outCount;

    /// <summary>The runners who have scored on the current play.</summary>
    int runnerCount => AIFunc.GetRunnerCount(RunnerCountType.score);
    public int winPitcherTID => winPitcher?.cardTID ?? 0;
    public int losePitcherTID => losePitcher?.cardTID ?? 0;
    public int savePitcherTID => savePitcher?.cardTID ?? 0;

    int margin => Math.Abs(awayTeamScore - homeTeamScore);
    FieldType leader =>
        (awayTeamScore - homeTeamScore) switch
        {
            > 0 => FieldType.Away,
            < 0 => FieldType.Home,
            _ => FieldType.Max,
        };
    TeamRecorder leading => leadTeam == FieldType.Away ? awayTeam : homeTeam;
    TeamRecorder trailing => leadTeam == FieldType.Away ? homeTeam : awayTeam;
    bool isLastAtBat => inning >= lastInning && inningType == InningType.Bottom;

    public bool Initialize()
    {
        var score = match.gameInfo.gameScore;
        awayTeam.Initialize(match.awayTeam, score.awayRecord);
        homeTeam.Initialize(match.homeTeam, score.homeRecord);
        SetLeadTeam(FieldType.Max);
        return true;
    }

    public void Destroy()
    {
        SetLeadTeam(FieldType.Max);
        homeTeam.Destroy();
        awayTeam.Destroy();
        gameMgr = null;
    }

    public void Reset()
    {
        SetLeadTeam(FieldType.Max);
        isStarted = isEnded = false;
        homeTeam.Reset();
        awayTeam.Reset();
    }

    void GameStart()
    {
        SetLeadTeam(FieldType.Max);
        (isStarted, isEnded) = (true, false);
        awayTeam.GameStart(match.awayTeam);
        homeTeam.GameStart(match.homeTeam);
    }

    /// <summary>With another leader every decision is open again.</summary>
    void SetLeadTeam(FieldType side)
    {
        leadTeam = side;
        winPitcher = losePitcher = savePitcher = null;
    }

    /// <summary>Called after every turn.</summary>
    public void ChangeScore()
    {
        if (leader == leadTeam)
        {
            if (leadTeam != FieldType.Max)
                RefreshSaveCandidate();
            return;
        }
        SetLeadTeam(leader);
        if (leadTeam == FieldType.Max)
            return;
        FindWinPitcher();
        FindLosePitcher();
    }

    /// <summary>A reliever of the leading side who has not got an out yet.</summary>
    PlayerRecorder? freshReliever => leading.currentPitcher is { pitcherOrder: > 1 } p && p.GetRecord(P.Outs) == 0 ? p : null;

    static bool CanWin(PlayerRecorder pitcher) => pitcher.GetRecord(P.Outs) >= (pitcher.pitcherOrder == 1 ? starterWinOuts : 1);

    static bool IsLongRelief(PlayerRecorder pitcher) =>
        pitcher.GetRecord(P.Outs) >= longHoldOuts
        && pitcher.GetRecord(P.ER) <= IngameCommonTBL.GetData(IngameCommonData.Inn3_SaveCondition);

    // A pitcher who has got outs becomes the winner only when he is replaced or the game ends.
    void FindWinPitcher()
    {
        if (freshReliever is not { } reliever)
            return;
        for (int order = reliever.pitcherOrder - 1; leading.GetPitcherByOrder(order) is { } earlier; order--)
        {
            if (!CanWin(earlier))
                continue;
            winPitcher = earlier;
            if (!isLastAtBat && margin <= maxSaveLead)
                SetSaveCandidate(reliever, margin == maxSaveLead ? inningHoldOuts : closeHoldOuts);
            return;
        }
    }

    // Counting back from the last pitcher, the one whose runs make up the margin.
    void FindLosePitcher()
    {
        int runs = margin;
        for (int order = trailing.MaxPitcherOrder(); order >= 1; order--)
        {
            if (trailing.GetPitcherByOrder(order) is not { } pitcher)
                continue;
            runs -= pitcher.GetRecord(P.ER);
            if (runs > 0)
                continue;
            CancelHold(pitcher);
            losePitcher = pitcher;
            return;
        }
    }

    // The lead may have grown before the new reliever takes the mound.
    void RefreshSaveCandidate()
    {
        bool isLeaderBatting = (leadTeam == FieldType.Away) == (inningType == InningType.Top);
        if (!isLeaderBatting || isLastAtBat || freshReliever is not { } reliever)
            return;
        if (savePitcher != null && savePitcher != reliever)
            return;
        if (margin <= maxSaveLead)
            SetSaveCandidate(reliever, margin == maxSaveLead ? inningHoldOuts : closeHoldOuts);
        else
            savePitcher = null;
    }

    void SetSaveCandidate(PlayerRecorder pitcher, int holdOuts)
    {
        leading.SetHoldCondition(holdOuts);
        savePitcher = pitcher;
    }

    /// <summary>Called when the new pitcher has got his order.</summary>
    void ChangePitcher(PlayerRecorder pitcher)
    {
        if (!pitcher.pitcherRecord.isGamePlay)
        {
            Log.Error("[RECORDER] pitcher player error");
            return;
        }
        if (leadTeam == FieldType.Max || pitcher.teamRecorder != leading)
            return;
        var replaced = leading.GetPitcherByOrder(pitcher.pitcherOrder - 1);
        if (winPitcher == null)
        {
            if (replaced == null || !CanWin(replaced))
                return;
            winPitcher = replaced;
        }

        if (savePitcher == null && replaced != null && replaced != winPitcher && IsLongRelief(replaced))
            SetSaveCandidate(replaced, longHoldOuts);
        if (savePitcher != null && savePitcher.GetRecord(P.Outs) >= leading.holdCondition)
        {
            savePitcher.AddRecord(P.Hold);
            savePitcher = null;
        }

        int runners = runnerCount;
        bool hasFullInningLeft = inning < lastInning || outCount == 0;
        if (margin == maxSaveLead && runners == 0 && hasFullInningLeft)
            SetSaveCandidate(pitcher, inningHoldOuts);
        else if (margin <= runners + 2)
            SetSaveCandidate(pitcher, closeHoldOuts);
    }

    /// <summary>Credits the decisions; a second call does nothing.</summary>
    void GameEnd()
    {
        if (isEnded)
            return;
        isEnded = true;
        if (leader != leadTeam)
            SetLeadTeam(leader);
        if (leadTeam == FieldType.Max)
        {
            CheckCancelHold(homeTeam);
            CheckCancelHold(awayTeam);
        }
        else
            DecidePitchers();
        winPitcher?.AddRecord(P.Win);
        losePitcher?.AddRecord(P.Lose);
        savePitcher?.AddRecord(P.Save);
        awayTeam.GameEnd();
        homeTeam.GameEnd();
    }

    void DecidePitchers()
    {
        CheckCancelHold(trailing);
        var finisher = leading.currentPitcher;
        winPitcher ??= finisher;
        losePitcher ??= trailing.currentPitcher;
        if (savePitcher == null && finisher != null && IsLongRelief(finisher))
            savePitcher = finisher;
        // Nobody saves his own win, or a game that he did not finish.
        if (savePitcher == winPitcher || savePitcher != finisher)
            savePitcher = null;
    }

    /// <summary>Those who allowed a run lose their holds.</summary>
    void CheckCancelHold(TeamRecorder team)
    {
        for (int order = team.MaxPitcherOrder(); order >= 1; order--)
            if (team.GetPitcherByOrder(order) is { } pitcher && pitcher.GetRecord(P.ER) != 0)
                CancelHold(pitcher);
    }

    static void CancelHold(PlayerRecorder pitcher)
    {
        if (pitcher.GetRecord(P.Hold) > 0)
            pitcher.SetRecord(P.Hold, 0, true);
    }

    /// <summary>Restores the decisions of a match that is resumed.</summary>
    public void ApplyPitchers(int winPID, int losePID, int savePID, int homeHC, int awayHC)
    {
        leadTeam = leader;
        if (leadTeam != FieldType.Max)
        {
            var (ahead, behind) = leadTeam == FieldType.Home ? (match.homeTeam, match.awayTeam) : (match.awayTeam, match.homeTeam);
            winPitcher = GetPitcherRecorder(winPID, ahead);
            losePitcher = GetPitcherRecorder(losePID, behind);
            savePitcher = GetPitcherRecorder(savePID, ahead);
            if (winPitcher == null && ahead.pitcher?.recorder is { } current)
                ChangePitcher(current);
        }
        homeTeam.SetHoldCondition(homeHC);
        awayTeam.SetHoldCondition(awayHC);
    }

    PlayerRecorder? GetPitcherRecorder(int TID, Team team) => TID < 1 ? null : team.FindPitcher(TID)?.recorder;
}

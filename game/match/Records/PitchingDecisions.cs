using P = PitcherRecord.Type;

namespace Match;

/// <summary>One side's pitchers; the starter's order is 1.</summary>
public interface IStaff<T>
    where T : class, IPitchingLine
{
    /// <summary>The outs that the save candidate needs to get a hold when he is replaced.</summary>
    int holdCondition { get; }
    void SetHoldCondition(int condition);
    int MaxPitcherOrder();
    T? GetPitcherByOrder(int order);
}

/// <summary>Where a match stands between two plays.</summary>
/// <param name="firstInning">Short games begin later than with the first.</param>
public readonly record struct MatchStand(
    int awayScore,
    int homeScore,
    int firstInning,
    int inning,
    InningType half,
    int outs,
    int runnersOnBase
)
{
    /// <summary>A starter needs five of nine innings for the win, and the same share of a shorter game.</summary>
    const int starterWinInnings = 5;

    public int starterWinOuts => 3 * starterWinInnings * (SetInfo.lastInning + 1 - firstInning) / SetInfo.lastInning;

    public int margin => Math.Abs(awayScore - homeScore);
    public FieldType leader =>
        awayScore > homeScore ? FieldType.Away
        : homeScore > awayScore ? FieldType.Home
        : FieldType.Max;
    public bool isLastAtBat => inning >= SetInfo.lastInning && half == InningType.Bottom;
    public bool hasFullInningLeft => inning < SetInfo.lastInning || outs == 0;
    public bool isLeaderBatting => (leader == FieldType.Away) == (half == InningType.Top);
}

/// <summary>Decides win, loss, save and holds. The client's recorder and the referee of a live match each keep one.</summary>
public sealed class PitchingDecisions<T>(IStaff<T> away, IStaff<T> home)
    where T : class, IPitchingLine
{
    const int maxSaveLead = 3;

    // Outs needed for a hold: with the tying run near, with a lead of three, and in long relief.
    const int closeHoldOuts = 1;
    const int inningHoldOuts = 3;
    const int longHoldOuts = 9;

    const int qualityStartOuts = 18;
    const int qualityStartRuns = 3;

    /// <summary>Who led at the end of the last turn; Max when tied.</summary>
    public FieldType leadTeam { get; private set; } = FieldType.Max;
    public T? winner { get; private set; }
    public T? loser { get; private set; }

    /// <summary>The candidate, until the game has ended.</summary>
    public T? saver { get; private set; }

    IStaff<T> leading => leadTeam == FieldType.Away ? away : home;
    IStaff<T> trailing => leadTeam == FieldType.Away ? home : away;

    static T? Current(IStaff<T> staff) => staff.GetPitcherByOrder(staff.MaxPitcherOrder());

    /// <summary>With another leader every decision is open again.</summary>
    public void Reset(FieldType leader = FieldType.Max)
    {
        leadTeam = leader;
        winner = loser = saver = null;
    }

    /// <summary>Call it after every turn.</summary>
    /// <param name="scoredOn">The pitchers who are charged with the runs of the turn, in the order in which those scored.</param>
    public void OnTurnEnd(MatchStand now, IReadOnlyList<T?> scoredOn)
    {
        if (now.leader == leadTeam)
        {
            if (leadTeam != FieldType.Max)
                RefreshSaveCandidate(now);
            return;
        }
        Reset(now.leader);
        if (leadTeam == FieldType.Max)
            return;
        FindWinner(now);
        // Whoever is charged with the run that has broken the tie.
        loser = scoredOn.ElementAtOrDefault(scoredOn.Count - now.margin);
        if (loser != null)
            CancelHold(loser);
    }

    /// <summary>A reliever of the leading side who has not got an out yet.</summary>
    T? freshReliever
    {
        get
        {
            if (leading.MaxPitcherOrder() <= 1)
                return null;
            return Current(leading) is { } pitcher && pitcher.GetRecord(P.Outs) == 0 ? pitcher : null;
        }
    }

    bool CanWin(T pitcher, MatchStand now)
    {
        bool isStarter = pitcher == leading.GetPitcherByOrder(1);
        return pitcher.GetRecord(P.Outs) >= (isStarter ? now.starterWinOuts : 1);
    }

    static bool IsLongRelief(T pitcher) =>
        pitcher.GetRecord(P.Outs) >= longHoldOuts
        && pitcher.GetRecord(P.ER) <= IngameCommonTBL.GetData(IngameCommonData.Inn3_SaveCondition);

    // A pitcher who has got outs becomes the winner only when he is replaced or the game ends.
    void FindWinner(MatchStand now)
    {
        if (freshReliever is not { } reliever)
            return;
        for (int order = leading.MaxPitcherOrder() - 1; leading.GetPitcherByOrder(order) is { } earlier; order--)
        {
            if (!CanWin(earlier, now))
                continue;
            winner = earlier;
            if (!now.isLastAtBat && now.margin <= maxSaveLead)
                SetSaveCandidate(reliever, now.margin == maxSaveLead ? inningHoldOuts : closeHoldOuts);
            return;
        }
    }

    // The lead may have grown before the new reliever takes the mound.
    void RefreshSaveCandidate(MatchStand now)
    {
        if (!now.isLeaderBatting || now.isLastAtBat || freshReliever is not { } reliever)
            return;
        if (saver != null && saver != reliever)
            return;
        if (now.margin <= maxSaveLead)
            SetSaveCandidate(reliever, now.margin == maxSaveLead ? inningHoldOuts : closeHoldOuts);
        else
            saver = null;
    }

    void SetSaveCandidate(T pitcher, int holdOuts)
    {
        leading.SetHoldCondition(holdOuts);
        saver = pitcher;
    }

    /// <summary>Call it when the new pitcher has got his order.</summary>
    public void OnPitcherChange(MatchStand now, FieldType side)
    {
        if (leadTeam == FieldType.Max || side != leadTeam || Current(leading) is not { } entering)
            return;
        var replaced = leading.GetPitcherByOrder(leading.MaxPitcherOrder() - 1);
        if (winner == null)
        {
            if (replaced == null || !CanWin(replaced, now))
                return;
            winner = replaced;
        }
        if (saver == null && replaced != null && replaced != winner && IsLongRelief(replaced))
            SetSaveCandidate(replaced, longHoldOuts);
        if (saver != null && saver.GetRecord(P.Outs) >= leading.holdCondition)
        {
            Credit(saver, P.Hold);
            saver = null;
        }
        // The tying run is on base, at bat or on deck.
        bool isTyingRunNear = now.margin <= now.runnersOnBase + 2;
        if (now.margin == maxSaveLead && now.hasFullInningLeft)
            SetSaveCandidate(entering, inningHoldOuts);
        else if (isTyingRunNear)
            SetSaveCandidate(entering, closeHoldOuts);
    }

    /// <summary>Credits all that the result decides.</summary>
    public void OnGameEnd(MatchStand now)
    {
        if (now.leader != leadTeam)
            Reset(now.leader);
        if (leadTeam == FieldType.Max)
        {
            CheckCancelHold(home);
            CheckCancelHold(away);
        }
        else
            DecideGame();
        Credit(winner, P.Win);
        Credit(loser, P.Lose);
        Credit(saver, P.Save);
        OnStarterPoint(away, now.homeScore);
        OnStarterPoint(home, now.awayScore);
    }

    void DecideGame()
    {
        CheckCancelHold(trailing);
        var finisher = Current(leading);
        winner ??= finisher;
        loser ??= Current(trailing);
        if (saver == null && finisher != null && IsLongRelief(finisher))
            saver = finisher;
        // Nobody saves his own win, or a game that he did not finish.
        if (saver == winner || saver != finisher)
            saver = null;
    }

    static void Credit(T? pitcher, P type) => pitcher?.SetRecord(type, pitcher.GetRecord(type) + 1);

    /// <summary>Quality start, complete game and shutout.</summary>
    static void OnStarterPoint(IStaff<T> staff, int runsAllowed)
    {
        if (staff.GetPitcherByOrder(1) is not { } starter)
            return;
        if (IsQualityStart(starter))
            Credit(starter, P.QS);
        if (staff.MaxPitcherOrder() > 1)
            return;
        Credit(starter, P.CG);
        if (runsAllowed > 0)
            return;
        Credit(starter, P.SHO);
        if (IsNoHitNoRun(starter))
            Log.Output("[RECORD] NoHitNoRun!");
        if (IsPerfectGame(starter))
            Log.Output("[RECORD] PerfectGame!");
    }

    static bool IsQualityStart(T starter) => starter.GetRecord(P.Outs) >= qualityStartOuts && starter.GetRecord(P.ER) <= qualityStartRuns;

    /// <summary>Ask it of a starter who has pitched a shutout.</summary>
    static bool IsNoHitNoRun(T starter) => starter.GetRecord(P.PHit) == 0;

    static bool IsPerfectGame(T starter) => IsNoHitNoRun(starter) && starter.GetRecord(P.Balls) + starter.GetRecord(P.BallD) == 0;

    /// <summary>Those who allowed a run lose their holds.</summary>
    static void CheckCancelHold(IStaff<T> staff)
    {
        for (int order = staff.MaxPitcherOrder(); order >= 1; order--)
            if (staff.GetPitcherByOrder(order) is { } pitcher && pitcher.GetRecord(P.ER) != 0)
                CancelHold(pitcher);
    }

    static void CancelHold(T pitcher)
    {
        if (pitcher.GetRecord(P.Hold) > 0)
            pitcher.SetRecord(P.Hold, 0);
    }

    /// <summary>For a match that is resumed. A hold condition that was not kept follows from the lead.</summary>
    public void Restore(MatchStand now, T? winner, T? loser, T? saver)
    {
        Reset(now.leader);
        if (leadTeam == FieldType.Max)
            return;
        (this.winner, this.loser, this.saver) = (winner, loser, saver);
        if (saver != null && leading.holdCondition == 0)
            leading.SetHoldCondition(now.margin == maxSaveLead ? inningHoldOuts : closeHoldOuts);
    }
}

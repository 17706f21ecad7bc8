using Match;
using Net;
using B = BatterRecord.Type;
using P = PitcherRecord.Type;

namespace Server;

/// <summary>Enters the plays of a live match into its record, as the clients' recorders count them.</summary>
sealed class Scorer
{
    const int outsOfHalf = 3,
        lastStrike = 2,
        lastBall = 3;

    /// <summary>A starter needs five innings for the win.</summary>
    const int starterWinOuts = 15;
    const int maxSaveLead = 3;

    readonly MatchRecord record;

    public Scorer(MatchRecord record)
    {
        this.record = record;
        ClearCount();
    }

    KeptMatch match => record.match;
    FieldType battingSide => match.playInningType == InningType.Top ? FieldType.Away : FieldType.Home;
    int battingLead => record.Score(battingSide) - record.Score(battingSide.Other());

    public KeptPlayer batter => new Lineup(record.batting).batters[record.batting.batterIndex];
    public KeptPlayer pitcher => MatchRecord.Pitcher(record.fielding)!;
    public bool isHalfOver => match.outCount >= outsOfHalf;

    /// <summary>From first base on; 0 for an empty base.</summary>
    public int[] runnerCards => [match.runners.first.cardTID, match.runners.second.cardTID, match.runners.third.cardTID];

    static int Get(List<CounterRow> counters, int type) => counters.Find(counter => counter.type == type).value;

    static void Add(List<CounterRow> counters, int type, int count) =>
        MatchRecord.SetCounter(counters, type, Math.Min(Get(counters, type) + count, byte.MaxValue));

    static void Add(KeptPlayer player, B type, int count = 1) => Add(player.batting, (int)type, count);

    static void Add(KeptPlayer player, P type) => Add(player.pitching, (int)type, 1);

    void ClearCount() =>
        (match.strikeCount, match.ballCount) = match.ballCountRule == BallCountRule.FullCount ? (lastStrike, lastBall) : (0, 0);

    public void Record(LivePlay play)
    {
        play.Settle();
        if (!play.pitch.isPickOff && !play.pitch.isIBB)
            record.fielding.pitchCount = Math.Min(record.fielding.pitchCount + 1, ushort.MaxValue);
        RecordRunners(play);
        match.outCount = play.outs;
        if (play.isBatterDone)
        {
            RecordBatter(play);
            record.batting.batterIndex = (record.batting.batterIndex + 1) % LineupCountDefine.BatterLineupCount;
            ClearCount();
        }
        else if (play.result == HitResult.Ball)
            match.ballCount++;
        else if (play.result is HitResult.Strike or HitResult.Foul)
            match.strikeCount = Math.Min(match.strikeCount + 1, lastStrike);
    }

    void RecordRunners(LivePlay play)
    {
        xRunnerData[] before = [new(batter.cardTID, pitcher.cardTID), match.runners.first, match.runners.second, match.runners.third];
        var after = new xRunnerData[before.Length];
        // The foremost scores first.
        foreach (var runner in Enumerable.Reverse(play.runners))
        {
            var player = MatchRecord.Find(record.batting, before[runner.index].cardTID)!;
            if (runner.hasScored)
                RecordRun(player, MatchRecord.Find(record.fielding, before[runner.index].pitcherTID)!);
            else if (runner.isOut)
                Add(pitcher, P.Outs);
            else
                after[runner.at] = before[runner.index];
            if (IsStealAttempt(play, runner))
            {
                Add(player, B.StealTry);
                Add(player, B.StealSuccess, runner.hasAdvanced ? 1 : 0);
            }
        }
        match.runners = new()
        {
            first = after[1],
            second = after[2],
            third = after[3],
        };
    }

    static bool IsStealAttempt(LivePlay play, LivePlay.Runner runner)
    {
        bool isBaseGiven =
            play.result is HitResult.NotOut or HitResult.HitByPitch || (play.result == HitResult.Balls && play.IsBackedUp(runner));
        // One who takes off during somebody else's steal or a pick-off is stealing too.
        bool isFollowing =
            runner.index > 0 && runner.hasAdvanced && (play.pitch.isPickOff || play.runners.Exists(static other => other.isStealing));
        return !play.isBatted && !isBaseGiven && (isFollowing || (runner.isStealing && (runner.isOut || runner.hasAdvanced)));
    }

    void RecordRun(KeptPlayer runner, KeptPlayer charged)
    {
        Add(runner, B.Runs);
        Add(batter, B.RBI);
        Add(charged, P.ER);
        int runs = match.scores.Find(IsThisHalf).runs;
        match.scores.RemoveAll(IsThisHalf);
        match.scores.Add(
            new()
            {
                inning = match.playInning,
                side = battingSide,
                runs = runs + 1,
            }
        );
        if (battingLead == 1)
            (match.winPitcherID, match.losePitcherID) = (MatchRecord.Pitcher(record.batting)!.cardTID, charged.cardTID);

        bool IsThisHalf(InningScoreRow row) => row.inning == match.playInning && row.side == battingSide;
    }

    void RecordBatter(LivePlay play)
    {
        Add(batter, B.Bat);
        Add(pitcher, P.OpponentBat);
        var runner = play.batter;
        bool isRunnerForcedOut = play.runners.Skip(1).Any(static other => other.wasForcedOut);
        switch (play.result)
        {
            case HitResult.Balls:
                AddToBoth(B.Balls, P.Balls);
                break;
            case HitResult.HitByPitch:
                AddToBoth(B.BallD, P.BallD);
                break;
            case HitResult.StrikeOut or HitResult.BuntOut or HitResult.NotOut:
                AddToBoth(B.StrikeOut, P.PStrikeOut);
                break;
            case var _ when runner.isOut && !isRunnerForcedOut && IsSacrifice(play):
                AddToBoth(B.SacrificeHit, P.SacrificeHit);
                break;
            // One who is thrown out going for one base more keeps the hit that he had.
            case var _ when runner.hasAdvanced && (runner.isOut || !isRunnerForcedOut):
                AddToBoth(runner.at == LivePlay.home ? B.Homerun : B.Hit1 + (runner.at - 1), P.PHit);
                if (runner.at == LivePlay.home)
                    Add(pitcher, P.PHomerun);
                break;
        }
    }

    static bool IsSacrifice(LivePlay play)
    {
        var others = play.runners.Skip(1).ToList();
        bool isBunt = play.isBunt && play.outs < outsOfHalf && !others.Exists(static other => other.isOut);
        bool isFly = play.result == HitResult.FlyOut && play.runs > 0;
        return (isBunt || isFly) && others.Exists(static other => other.hasAdvanced);
    }

    void AddToBoth(B ofBatter, P ofPitcher)
    {
        Add(batter, ofBatter);
        Add(pitcher, ofPitcher);
    }

    public void ChangeInning()
    {
        if (match.playInningType == InningType.Bottom)
            match.playInning++;
        match.playInningType = match.playInningType == InningType.Top ? InningType.Bottom : InningType.Top;
        (match.outCount, match.runners) = (0, default);
        ClearCount();
    }

    /// <summary>Credits win, loss and save.</summary>
    public void EndGame()
    {
        int homeLead = record.Score(FieldType.Home) - record.Score(FieldType.Away);
        if (homeLead == 0)
        {
            match.winPitcherID = match.losePitcherID = 0;
            return;
        }
        var (winners, losers) = homeLead > 0 ? (match.home, match.away) : (match.away, match.home);
        var (winner, finisher) = (MatchRecord.Find(winners, match.winPitcherID)!, MatchRecord.Pitcher(winners)!);
        if (winner.pitcherIndex == winners.starter && Get(winner.pitching, (int)P.Outs) < starterWinOuts)
            winner = finisher;
        match.winPitcherID = winner.cardTID;
        Add(winner, P.Win);
        Add(MatchRecord.Find(losers, match.losePitcherID)!, P.Lose);
        if (finisher == winner || Math.Abs(homeLead) > maxSaveLead)
            return;
        match.savePitcherID = finisher.cardTID;
        Add(finisher, P.Save);
    }
}

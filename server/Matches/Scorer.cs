/*
 * Turns each play of a live match into figures of its MatchRecord: counters of batters and
 * pitchers, score, outs, ball count, bases and pitching decisions. Record takes in a play; it has
 * RecordPlay score it by means of a PlayScore, and only then moves on the outs, the batter and the
 * count. ChangeInning, ChangePitcher and EndGame belong between plays. Nearly all state lives in
 * the record; the scorer itself keeps the cards that tire, and for the current half inning the
 * outs lost to errors and the unearned runners.
 */
using Match;
using Net;
using B = BatterRecord.Type;
using P = PitcherRecord.Type;
using Runner = Match.PlayFacts.Runner;

namespace Server;

/// <summary>Enters the plays of a live match into its record, as the clients' recorders count them.</summary>
sealed class Scorer
{
    const int outsOfHalf = 3,
        lastStrike = 2,
        lastBall = 3;

    sealed class Staff(KeptTeam team) : IStaff<KeptPlayer>
    {
        public int holdCondition => team.holdCondition;

        public void SetHoldCondition(int condition) => team.holdCondition = condition;

        public int MaxPitcherOrder() => MatchRecord.Pitchers(team).Count;

        /// <summary>
        /// Orders count from 1; an order of 0 or beyond the last pitcher gives null.
        /// </summary>
        public KeptPlayer? GetPitcherByOrder(int order) => MatchRecord.Pitchers(team).ElementAtOrDefault(order - 1);
    }

    readonly MatchRecord record;
    readonly PitchingDecisions<KeptPlayer> decisions;

    /// <summary>The pitchers as both clients have them, since their stats decide how fast they tire.</summary>
    readonly Dictionary<KeptPlayer, PlayerBase?> cards = [];

    /// <summary>Outs that errors have cost in this half inning.</summary>
    int missedOuts;

    /// <summary>By base: the run of whoever stands there would be unearned.</summary>
    bool[] isUnearned = new bool[PlayFacts.home];

    public Scorer(MatchRecord record)
    {
        // Set first, since match reads through it, also inside ClearCount. A count left over in
        // the record is reset, so a new scorer begins with a fresh count.
        this.record = record;
        decisions = new(new Staff(match.away), new Staff(match.home));
        ClearCount();
    }

    KeptMatch match => record.match;
    FieldType battingSide => match.playInningType == InningType.Top ? FieldType.Away : FieldType.Home;

    public KeptPlayer batter => new Lineup(record.batting).batters[record.batting.batterIndex];
    public KeptPlayer pitcher => MatchRecord.Pitcher(record.fielding)!;
    public bool isHalfOver => match.outCount >= outsOfHalf;

    /// <summary>From first base on; 0 for an empty base.</summary>
    public int[] runnerCards => [match.runners.first.cardTID, match.runners.second.cardTID, match.runners.third.cardTID];

    /// <summary>
    /// Built anew at each reading, so it shows the record of that moment: enter runs and runners
    /// before handing it on. A startInning of 0 counts as 1.
    /// </summary>
    MatchStand stand =>
        new(
            record.Score(FieldType.Away),
            record.Score(FieldType.Home),
            Math.Max(match.startInning, 1),
            match.playInning,
            match.playInningType,
            match.outCount,
            runnerCards.Count(static card => card != 0)
        );

    /// <summary>With so many the home side ends the game at once.</summary>
    public int runsToWin => stand.isLastAtBat ? stand.awayScore - stand.homeScore + 1 : int.MaxValue;

    static void Add(KeptPlayer player, B type, int count = 1) => player.SetRecord(type, player.GetRecord(type) + count);

    static void Add(KeptPlayer player, P type) => player.SetRecord(type, player.GetRecord(type) + 1);

    /// <summary>
    /// Under the FullCount rule a batter begins at 2 strikes and 3 balls, otherwise at 0 and 0.
    /// </summary>
    void ClearCount() =>
        (match.strikeCount, match.ballCount) = match.ballCountRule == BallCountRule.FullCount ? (lastStrike, lastBall) : (0, 0);

    public void Record(LivePlay play)
    {
        play.Settle();
        // A pick-off and an intentional walk cost the pitcher neither a pitch nor stamina.
        if (!play.isPickOff && !play.pitch.isIBB)
            RecordPitch(play.pitch.pitchRelease);
        // Goes before the steps below: it books on the man at bat, and once batterIndex has moved
        // that would be the next one.
        RecordPlay(play);
        match.outCount = play.outs;
        if (play.isBatterDone)
        {
            record.batting.batterIndex = (record.batting.batterIndex + 1) % LineupCountDefine.BatterLineupCount;
            ClearCount();
        }
        else if (play.result == HitResult.Ball)
            match.ballCount++;
        else if (play.result is HitResult.Strike or HitResult.Foul)
            match.strikeCount = Math.Min(match.strikeCount + 1, lastStrike);
    }

    /// <summary>
    /// Takes the cost of this release off the pitcher's stamina and keeps what is left as a scale.
    /// For a pitcher without a card only the pitch count changes, which stops at 65535.
    /// </summary>
    void RecordPitch(PitchRelease release)
    {
        record.fielding.pitchCount = Math.Min(record.fielding.pitchCount + 1, ushort.MaxValue);
        if (CardOf(pitcher, record.fielding) is not { } card)
            return;
        card.AddStaminaValue(-Player.PitchCost(card, card.pitcherPosition, release));
        pitcher.staminaScale = card.stamina.scale;
    }

    /// <summary>Null when the tables don't know him.</summary>
    PlayerBase? CardOf(KeptPlayer player, KeptTeam team)
    {
        if (!cards.TryGetValue(player, out var card) && PlayerTBL.GetDicData().ContainsKey(player.cardTID))
        {
            card = player.ToPlayerData().BuildPlayer();
            card?.SetTeamDecks(team.teamDecks);
        }
        // A built card is kept for later pitches, because the stamina spent is taken off it. Null
        // is kept too, so an unknown player isn't looked up again.
        return cards[player] = card;
    }

    void RecordPlay(LivePlay play)
    {
        // The batter's run is charged to this pitcher, a runner's to the one whom he faced.
        xRunnerData[] charges = [new(batter.cardTID, pitcher.cardTID), match.runners.first, match.runners.second, match.runners.third];
        foreach (var runner in play.runners)
            runner.isUnearned = isUnearned[runner.index];
        var score = new PlayScore(play, missedOuts);
        missedOuts += score.missedOuts;
        // A batter who takes a runner's place also takes over his charge. If pitcher A let the man
        // on first and B gets him forced out, charges[0] changes from B to A, so A answers for the
        // run if the batter scores.
        if (score.replaced is { } replaced)
            charges[0].pitcherTID = charges[replaced.index].pitcherTID;
        foreach (var position in score.errors)
            RecordError(position);
        // The foremost scores first.
        var scorers = Enumerable.Reverse(play.runners).Where(static runner => runner.hasScored).Select(runner => charges[runner.index]);
        var scoredOn = scorers.Select(run => MatchRecord.Find(record.fielding, run.pitcherTID)).ToList();
        foreach (var runner in play.runners)
            RecordRunner(score, runner, charges[runner.index]);
        if (score.batting != GameSituationType.Max)
            RecordBatter(score);
        // Bases and runs go into the record before OnTurnEnd, because stand reads both from it.
        MoveRunners(play, score, charges);
        AddRuns(play.runs);
        decisions.OnTurnEnd(stand, scoredOn);
        KeepDecisions();
    }

    void RecordError(E_PLAYER_POSITION position)
    {
        if (position == E_PLAYER_POSITION.ePP_P)
            Add(pitcher, P.PError);
        else if (new Lineup(record.fielding).FielderAt(position) is { } fielder)
            Add(fielder, B.BError);
    }

    /// <summary>
    /// Outs go to the pitcher on the mound, one for each man out, so a double play gives two. A run
    /// goes to the pitcher in the charge, who may have been replaced since.
    /// </summary>
    void RecordRunner(PlayScore score, Runner runner, xRunnerData charge)
    {
        var player = MatchRecord.Find(record.batting, charge.cardTID)!;
        if (runner.isOut)
            Add(pitcher, P.Outs);
        var steal = score.StealOf(runner);
        if (steal != GameSituationType.Max)
            Add(player, B.StealTry);
        if (steal == GameSituationType.SB)
            Add(player, B.StealSuccess);
        if (!runner.hasScored)
            return;
        Add(player, B.Runs);
        // Also when nothing is added: a client that takes the run for an earned one is to be told of the 0.
        if (MatchRecord.Find(record.fielding, charge.pitcherTID) is { } charged)
            charged.SetRecord(P.ER, charged.GetRecord(P.ER) + (score.IsUnearned(runner) ? 0 : 1));
    }

    void MoveRunners(LivePlay play, PlayScore score, xRunnerData[] charges)
    {
        // Filled apart from the old bases, so that no runner overwrites another. When a single
        // sends the man on first to third, after[3] takes charges[1] and after[1] takes
        // charges[0]; after[2] keeps card 0, an empty base.
        var after = new xRunnerData[charges.Length];
        isUnearned = new bool[charges.Length];
        foreach (var runner in play.runners.Where(static runner => !runner.isOut && !runner.hasScored))
        {
            after[runner.at] = charges[runner.index];
            // At 0 is the batter, when he stays at bat: he has no run yet that could be unearned.
            isUnearned[runner.at] = runner.at > 0 && score.IsUnearned(runner);
        }
        match.runners = new()
        {
            first = after[1],
            second = after[2],
            third = after[3],
        };
    }

    void AddRuns(int runs)
    {
        if (runs == 0)
            return;
        // Without a row this gives 0, so the first run of a half inning opens one. With 2 runs
        // there and 1 more, the row is replaced by one of 3.
        int before = match.scores.Find(IsThisHalf).runs;
        match.scores.RemoveAll(IsThisHalf);
        match.scores.Add(
            new()
            {
                inning = match.playInning,
                side = battingSide,
                runs = before + runs,
            }
        );

        bool IsThisHalf(InningScoreRow row) => row.inning == match.playInning && row.side == battingSide;
    }

    void RecordBatter(PlayScore score)
    {
        Add(batter, B.Bat);
        Add(pitcher, P.OpponentBat);
        if (score.runsBattedIn > 0)
            Add(batter, B.RBI, score.runsBattedIn);
        switch (score.batting)
        {
            case GameSituationType.BB:
                AddToBoth(B.Balls, P.Balls);
                break;
            case GameSituationType.HBP:
                AddToBoth(B.BallD, P.BallD);
                break;
            case GameSituationType.SO:
                AddToBoth(B.StrikeOut, P.PStrikeOut);
                break;
            case GameSituationType.SF or GameSituationType.SAC:
                AddToBoth(B.SacrificeHit, P.SacrificeHit);
                break;
            case <= GameSituationType.HR:
                // The situation's value is its distance from Hit1: 0 gives Hit1, 1 the counter
                // after it. So the situations up to HR and the counters from Hit1 on must keep the
                // same order.
                AddToBoth(B.Hit1 + (int)score.batting, P.PHit);
                if (score.batting == GameSituationType.HR)
                    Add(pitcher, P.PHomerun);
                break;
        }
    }

    void AddToBoth(B ofBatter, P ofPitcher)
    {
        Add(batter, ofBatter);
        Add(pitcher, ofPitcher);
    }

    void KeepDecisions() =>
        (match.winPitcherID, match.losePitcherID, match.savePitcherID) = (
            decisions.winner?.cardTID ?? 0,
            decisions.loser?.cardTID ?? 0,
            decisions.saver?.cardTID ?? 0
        );

    /// <summary>Call it when the record has the new pitcher.</summary>
    public void ChangePitcher(FieldType side)
    {
        // Men on base keep the earlier pitcher's card in match.runners, so their runs stay charged
        // to him.
        decisions.OnPitcherChange(stand, side);
        KeepDecisions();
    }

    public void ChangeInning()
    {
        // Tested before the half flips: the bottom of the 3rd leads to the top of the 4th, the top
        // of the 3rd to the bottom of the same inning.
        if (match.playInningType == InningType.Bottom)
            match.playInning++;
        match.playInningType = match.playInningType == InningType.Top ? InningType.Bottom : InningType.Top;
        (match.outCount, match.runners, missedOuts) = (0, default, 0);
        Array.Clear(isUnearned);
        ClearCount();
    }

    public void EndGame()
    {
        decisions.OnGameEnd(stand);
        KeepDecisions();
    }
}

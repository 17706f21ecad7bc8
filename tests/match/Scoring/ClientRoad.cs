/*
 * Runs the shared scoring cases of Rulings against a match on a client. Rulings gets the road
 * itself and drives it: Start sets the situation, Play runs a script, and Records gives the books
 * to compare. Play works out the result of the script first, lets See book it in the manner of the
 * subclass, and only then moves score, outs and runners on. FieldScoringTests rebuilds the state
 * of the field and has the play read from it, while LiveScoringTests hands over the finished
 * message. The array of bases carries the runners from one play to the next.
 */
using Bench.Matches;
using Match;
using Net;
using Tarq.Mechanism;
using Tests.Simulation;
using static E_PLAYER_POSITION;
using PlayEngine = Tarq.Mechanism.Instance;

namespace Tests.Scoring;

/// <summary>A match on a client. How it learns of a play is its road's affair; the recorder books them all.</summary>
public abstract class ClientRoad : MatchModelTest, IScoringRoad
{
    /// <summary>
    /// Index 0 is the batter and the others are the bases by number. Home needs no place, because
    /// whoever scores is taken out.
    /// </summary>
    readonly Match.Player?[] bases = new Match.Player?[PlayFacts.home];

    protected static GameInfo info => match.gameInfo;
    public bool isHalfOver => info.outCount >= 3;

    [Theory, MemberData(nameof(Rulings.names), MemberType = typeof(Rulings))]
    public void A_play_counts_as_by_the_official_rules(string name) => InMatch(() => Rulings.CheckPlay(name, this));

    [Theory, MemberData(nameof(Rulings.decisionNames), MemberType = typeof(Rulings))]
    public void Pitchers_get_their_official_credits(string name) => InMatch(() => Rulings.CheckDecision(name, this));

    [Fact]
    public void A_home_run_inside_the_park_is_announced_with_its_runs() =>
        InMatch(() =>
        {
            Start(new() { bases = "1" });
            // The runner from first and the batter both reach 4, which is home, hence two runs.
            // Single also fails if the home run is announced twice.
            Play(PlayScript.Parse("grounder:9 1>4 0>4"));
            var entry = match.gameSituation.lstInfo.Single(static entry => entry.situation == GameSituationType.HR);
            Assert.Equal("Two-run home run", Manage.Utility.GetResultFromSituationType(entry.situation, entry.extraValue, false));
        });

    public virtual void Start(Situation situation)
    {
        info.gameScore.Reset(situation.firstInning, 9, 12);
        info.SetInning(situation.inning);
        info.SetInningType(situation.half);
        // Must come before the runners are set, since they are taken from the attacking team and
        // booked against the defending one.
        match.ChangeInning(situation.half, true, false);
        info.gameScore.AddScore(situation.awayScore, InningType.Top);
        info.gameScore.AddScore(situation.homeScore, InningType.Bottom);
        info.SetOutCount(situation.outs);
        // Both starters are credited with the innings already gone: in the 7th of a game begun in
        // the 1st, 3 * 6 = 18 outs.
        foreach (var team in (Team[])[match.awayTeam, match.homeTeam])
            team.pitcher!.recorder!.SetRecord(PitcherRecord.Type.Outs, 3 * (situation.inning - situation.firstInning), false);
        foreach (char taken in situation.bases)
        {
            // Runners come from the end of the order: first base gets index 8, second 7 and third
            // 6.
            var runner = match.attackTeam.batters[9 - (taken - '0')]!;
            bases[taken - '0'] = runner;
            GameRecorder.OnEnterAtBat(runner, match.defenseTeam.pitcher);
        }
        PlaceRunners();
    }

    public virtual void Play(PlayScript script)
    {
        var batter = match.attackTeam.curBatter!;
        bases[0] = batter;
        PlaceRunners();
        GameRecorder.OnEnterAtBat(batter, match.defenseTeam.pitcher);
        info.ResetResult();

        // Where everybody stands afterwards follows from the messages, whichever way they are booked.
        var told = script.ToLivePlay([.. bases.Skip(1).Select(static runner => runner?.cardTID ?? 0)], info.outCount);
        See(script, told);
        // Sets the total instead of adding to it, so outs that See has already counted are not
        // counted twice.
        info.SetOutCount(told.outs);
        info.AddScore(told.runs);
        match.gameRecorder.ChangeScore();
        // Runners are looked up by where they started. Without the copy, a batter moving to first
        // could overwrite the runner who is leaving it.
        var before = bases.ToArray();
        Array.Clear(bases);
        foreach (var runner in told.runners.Where(static runner => !runner.isOut && !runner.hasScored))
            bases[runner.at] = before[runner.index];
        // After a steal or a pick-off the same batter may still be up, so the order moves on only
        // when he is done.
        if (told.isBatterDone)
            match.attackTeam.IncBattingOrder();
        PlaceRunners();
    }

    void PlaceRunners()
    {
        // Clears the field first, so nobody stays on a base he has left; empty places are then
        // skipped.
        PlayEvents.Raise(OFFENSE_EVENT_TYPE.ClearRunner, 1);
        for (int i = 0; i < bases.Length; i++)
            if (bases[i] is { } player)
                MatchSimulator.PlaceRunner(player, ePP_BATTER + i);
    }

    /// <param name="told">The same play as a live match has it.</param>
    protected abstract void See(PlayScript script, LivePlay told);

    public virtual void Relieve()
    {
        var team = match.defenseTeam;
        // Passes over the first pitchers of the list, as many as PitcherLineupCount, and takes the
        // next whose recorder still allows a change. First throws if there is none.
        var next = team
            .pitchers.Skip(LineupCountDefine.PitcherLineupCount)
            .First(static pitcher => pitcher is { recorder.isChangable: true });
        Assert.True(team.ChangePlayer(info.inning, team.pitcher!.cardTID, next!.cardTID));
    }

    public virtual void ChangeSides()
    {
        if (info.IsGameEnd())
            return;
        // Goes first, because the match takes the new half from info in the next call.
        info.ChangeInning();
        match.ChangeInning(info.inningType, true, false);
        Array.Clear(bases);
        PlaceRunners();
    }

    public virtual void EndGame() => GameRecorder.OnGameEnd();

    public virtual TeamRecord Records(FieldType side) =>
        (side == FieldType.Away ? match.gameRecorder.awayTeam : match.gameRecorder.homeTeam).GetTeamRecord();

    public int PositionOf(FieldType side, int cardTID) =>
        (int)(side == FieldType.Away ? match.awayTeam : match.homeTeam).FindBatter(cardTID)!.batterPos;
}

/// <summary>A season game, played or watched: the scorer sees the field.</summary>
public class FieldScoringTests : ClientRoad
{
    protected override void See(PlayScript script, LivePlay told)
    {
        info.SetHitResult(script.result);
        info.SetBuntReady(script.isBunt);
        info.SetHoldBase(script.pickOff);
        PlayEngine.INFO_CONTAINER.SetHitCatchPlayer((E_PLAYER_POSITION)script.fielder);
        // Stealers are counted from first base: 0 is the runner there.
        foreach (int stealer in script.stealers)
            info.SetStealBase(BaseType.Base_1 + stealer, RunnerLeadState.Steal, 0);
        if (told.isPickOff)
        {
            PlayEngine.INFO_CONTAINER.HoldBase = told.pickOff;
            AIFunc.OnPitcherThrowMotionStart(bHold: true);
        }
        // Gathers the runners whom the script holds back. It fills as the events are walked in
        // order, so a hold counts only for misplays that come after it.
        var holders = new HashSet<E_PLAYER_POSITION>();
        foreach (var (kind, who, target) in script.events)
        {
            if (kind is 'e' or 'w')
            {
                // The runners need their targets before the misplay is reported, so that the
                // report finds them on their way.
                SendOn(holders);
                PlayEngine.CALLBACK_MANAGER.OnJudgeReport(AI_REPORT.eAR_DEFENDER_MISPLAY, (E_PLAYER_POSITION)who, (MBaseType)target);
            }
            else if (kind == 'h')
                holders.Add(ePP_BATTER + who);
            else if (kind is 'x' or 'f')
                PlayEngine.GetRunner(ePP_BATTER + who)!.SetOutcome(true, kind == 'f', false);
            else if (kind == '>')
                PlayEngine.GetRunner(ePP_BATTER + who)!.SetCurrentBase((MBaseType)target);
        }
        // The final outcomes replace what the events set on the way, and the outs rise with them,
        // so the play is read in its finished state.
        foreach (var decided in told.runners)
        {
            PlayEngine.GetRunner(ePP_BATTER + decided.index)!.SetOutcome(decided.isOut, decided.wasForcedOut, decided.hasScored);
            info.SetOutCount(info.outCount + (decided.isOut ? 1 : 0));
        }
        // Must stay last: ReadPlay gathers the play from the state set above.
        GameRecorder.OnPlay(ActState.ReadPlay());
    }

    /// <summary>
    /// Sends runners one base beyond the present one, while holders get their own base as target.
    /// Whoever is already home is left alone.
    /// </summary>
    static void SendOn(HashSet<E_PLAYER_POSITION> holders)
    {
        foreach (var runner in PlayEngine.OFFENSE_MANAGER.Runners)
            if (runner.currentBase < MBaseType.BaseH)
                runner.SetTargetBase(runner.currentBase + (holders.Contains(runner.playerRole) ? 0 : 1), true);
    }
}

/// <summary>Either end of a live match: the scorer has only the messages.</summary>
public sealed class LiveScoringTests : ClientRoad
{
    /// <summary>
    /// The message already holds the outcome, so neither the script nor the field is needed.
    /// </summary>
    protected override void See(PlayScript script, LivePlay told) => GameRecorder.OnPlay(told);
}

/*
 * Checks how runners move along their paths, how they obey a user's orders, and how a second
 * client repeats their runs. For the latter, a play is run once with a Recorder as the sender,
 * then set up again under the control type None, and the records are applied as the offense clock
 * reaches their times. The two plays share one engine, so they run one after the other and must be
 * set up by the same steps for their clocks to agree. Umpire notes the bases gained, by which two
 * plays can be compared.
 */
using System.Numerics;
using Engine;
using static E_PLAYER_POSITION;

namespace Tarq.Mechanism.Tests;

public sealed class RunnerMoveTests : BaseRunningTest
{
    /// <summary>
    /// The 3 passed to the path is the speed at its start. For 10 m in 2 seconds he then gains 2
    /// m/s each second, which after one second makes 3 + 1 = 4 m. Before the start he stays at 0,
    /// after the end at 10. At exactly 2 seconds the move has not ended yet. A path without length
    /// or duration must give a place and not a division by zero.
    /// </summary>
    [Theory]
    [InlineData(10, 2, -1, 0, false)]
    [InlineData(10, 2, 1, 4, false)]
    [InlineData(10, 2, 2, 10, false)]
    [InlineData(10, 2, 2.1, 10, true)]
    [InlineData(0, 0, 0, 0, false)]
    public void A_start_accelerates_evenly(float length, float duration, float time, float covered, bool hasEnded)
    {
        var path = new RAccelMovePath(new(RMoveType.Accel, MBaseType.Base1, Vector3.Zero, new(length, 0, 0), 0, duration, true), 3);
        Near(new(covered, 0, 0), path.GetPathPos(time));
        Assert.Equal(hasEnded, path.moveEnd);
    }

    [Fact]
    public void A_batter_rounds_all_bases_on_their_outside_without_a_jump_or_a_halt()
    {
        Situation("", control: MControlType.Player);
        Info.SetHitBallCatchType(HITBALL_CATCH_TYPE.OutfieldHit_Long, HITBALL_CATCH_TYPE.None);
        Info.SetHitResult(HitResult.GroundBall);
        Offense.OnRun();
        var trail = new List<Vector3>();
        while (Batter.targetBase < MBaseType.BaseH && trail.Count < 1000)
        {
            // The next base is ordered anew in each step, so he is never left without one when he
            // nears a bag. The limit of 1000 steps ends the loop if he does stop.
            AIFunc.IsEnableRunManual(Batter.targetBase + 1, true);
            Run(0.02f);
            trail.Add(Batter.GetPosition);
        }

        var steps = trail.Zip(trail.Skip(1), Vector3.Distance).ToList();
        // The upper bound is a tenth above his full speed and catches jumps. The lower one, 0.15 m
        // in 0.02 seconds, makes sure that he gets to 7.5 m/s at all.
        Assert.InRange(steps.Max(), 0.15f, Batter.GetRunSpeed * 0.02f * 1.1f);
        // A few slow steps are allowed, since he starts from a standstill. More of them would mean
        // a halt at a base.
        Assert.True(steps.Count(step => step < 0.05f) <= 3);
        for (int number = 1; number <= 3; number++)
            Assert.Contains(trail, point => Vector3.Distance(point, Bag(number)) < 0.1f);
        // The line from first to second is x + z = 38.5.
        Assert.InRange(trail.Max(point => point.X + point.Z) - 38.5f, 2, 6);
        RunUntil(() => Batter.isScore);
        Assert.InRange(Offense.curTime, 13, 17);
    }

    [Theory]
    [InlineData(false, RunDirection.OnBase2B)]
    [InlineData(true, RunDirection.OnBase1B)]
    public void An_order_to_go_on_that_comes_early_is_remembered_until_it_is_taken_back(bool isTakenBack, RunDirection ends)
    {
        Situation("", control: MControlType.Player);
        Info.SetHitBallCatchType(HITBALL_CATCH_TYPE.OutfieldHit_Long, HITBALL_CATCH_TYPE.None);
        Info.SetHitResult(HitResult.GroundBall);
        Offense.OnRun();
        Run(0.5f);
        AIFunc.IsEnableRunManual(MBaseType.Base2, true);
        // The early order does not change where he runs now. It waits in orderedBase until he can
        // follow it, and must be gone from there once he stands on a base.
        Assert.Equal((MBaseType.Base1, MBaseType.Base2), (Batter.targetBase, Batter.orderedBase));
        Run(0.5f);
        if (isTakenBack)
            AIFunc.IsEnableRunManual(MBaseType.Base1, false);
        RunUntil(() => Batter.runState == ends);
        // One more second shows that he stays where he is and that no leftover order sets him off
        // again.
        Run(1);
        Assert.Equal((ends, MBaseType.None), (Batter.runState, Batter.orderedBase));
    }

    [Fact]
    public void A_rewind_plays_the_same_run_again_and_an_order_in_it_still_ends_on_a_base()
    {
        Situation("2", outs: 2, MControlType.Player);
        Swing(42, 16, 16);
        var trail = new List<Vector3>();
        Run(1.5f, () => trail.Add(From(2).GetPosition));
        Raise(OFFENSE_EVENT_TYPE.HitRewind);
        int step = 0;
        // The replay lasts 1.2 of the 1.5 seconds recorded, so the index stays inside the list,
        // and the order below comes while he is still running.
        Run(1.2f, () => Near(trail[step++], From(2).GetPosition));

        AIFunc.IsEnableRunManual(MBaseType.Base2, false);
        Assert.Equal(RunDirection.Return2B, From(2).runState);
        RunUntil(() => From(2).runState == RunDirection.OnBase2B);
    }

    [Fact]
    public void A_steal_waits_for_its_delay_and_ends_in_a_slide()
    {
        Situation("1");
        var sent = Record();
        Info.SetStealType(ePP_RUNNER_1B, RunnerLeadState.Steal);
        Info.SetStealDelayTime(ePP_RUNNER_1B, 0.4f);
        Raise(OFFENSE_EVENT_TYPE.PitcherThrowMotionStart, 0);
        Run(0.38f);
        // He is in the Steal state before his delay of 0.4 seconds is over, so that state alone
        // does not mean that he has left.
        Assert.Equal(RunnerState.Steal, From(1).currState);
        RunUntil(() => From(1).OnReachmotion);
        Assert.Equal((int)RReachMotion.Base23DynamicHeadFirst, From(1).runnerMotion.runnerList.LastItem!.detailParam);
        // The slide begins between 3.4 and 4 m before the base. Its motion has to cover the rest.
        Assert.InRange(Vector3.Distance(From(1).GetPosition, Bag(2)), 3.4f, 4);
        RunUntil(() => From(1).runState == RunDirection.OnBase2B);
        // Both clients plan a steal by themselves.
        Assert.Empty(sent.records);
    }

    [Fact]
    public void The_other_client_runs_the_same_way_from_the_records()
    {
        Situation("2", outs: 2);
        var sent = Record();
        var trail = new List<Vector3>();
        Swing(42, 16, 16);
        Run(6, () => trail.Add(From(2).GetPosition));
        Assert.Equal(MBaseType.BaseH, From(2).targetBase);

        // The recorder is taken off first. Otherwise the second play would add its own records to
        // the queue that it is being fed from.
        Instance.CALLBACK_MANAGER.SetSender(null);
        Situation("2", outs: 2, MControlType.None);
        Swing(42, 16, 16);
        // Nobody runs under the control type None until a record says so, although the same hit
        // has been made.
        Assert.Equal(RunnerState.Lead, From(2).currState);
        // The last 30 steps are left out of the comparison. All records that are due go in before
        // the step, so that he does not lag one step behind the sender.
        foreach (var expected in trail.SkipLast(30))
        {
            while (sent.records.TryPeek(out var next) && next.time <= Offense.curTime)
                sent.records.Dequeue().apply();
            Run(0.02f);
            Near(expected, From(2).GetPosition, 0.25f);
        }
        Assert.Equal(RunDirection.RunToH, From(2).runState);
    }

    /// <summary>He had run on at this client, so his next run, which the other has planned, begins ahead of him.</summary>
    [Theory]
    [InlineData(0.1f)]
    [InlineData(0.24f)]
    [InlineData(0.5f)]
    public void Who_stands_beside_his_next_run_gets_there_in_several_steps(float ahead)
    {
        const float duration = 0.9f,
            longestStep = 0.15f;
        Situation("1", control: MControlType.None);
        var move = From(1).move;
        // This is as far as he can get in the given time by his own speed. The goal lies beyond it
        // by the tested distance, so the run cannot be done at his usual pace.
        float farthest = move.FarthestIn(duration, RMoveType.Accel);
        var foot = From(1).GetFootStepPos;
        var goal = Utility.GetAwayPosition(foot, Bag(2), farthest + ahead);
        var before = From(1).GetPosition;
        move.SetMoveByNetwork(new(RMoveType.Accel, MBaseType.Base2, foot, goal, Offense.curTime - 0.1f, duration, true));
        for (int step = 0; step < 10; step++)
        {
            Run(0.02f);
            // The lower bound rules out that he stands and waits, the upper one that he makes up
            // the distance in one jump.
            Assert.InRange(Vector3.Distance(before, From(1).GetPosition), 0.01f, longestStep);
            before = From(1).GetPosition;
        }
        Run(duration);
        Near(goal, From(1).GetPosition);
    }

    /// <summary>The run is heard of so late that by the clock he is at his base before his body gets to where the slide begins.</summary>
    [Fact]
    public void Who_is_behind_the_clock_slides_where_he_does_at_the_other_client()
    {
        Situation("1", outs: 2, MControlType.Player);
        var sent = Record();
        Offense.SetBaseRun(From(1), MBaseType.Base2);
        RunUntil(IsSliding);
        // The place of the slide is measured in the first play, before Situation replaces the
        // runner. ToSecond asks for the runner anew, so the same call later measures the one in
        // the second play.
        float expected = ToSecond();

        Situation("1", outs: 2, MControlType.None);
        Hear(sent, delay: 0.95f);
        RunUntil(IsSliding);
        Assert.InRange(ToSecond(), expected - 0.3f, expected + 0.3f);

        static float ToSecond() => Vector3.Distance(From(1).GetFootStepPos, Bag(2));
    }

    /// <summary>The motion of the slide brings him to the base from wherever it begins, unless the play moves him meanwhile.</summary>
    [Fact]
    public void Who_is_still_beside_his_path_is_left_to_his_slide()
    {
        const float runTime = 0.4f;
        Situation("1", control: MControlType.None);
        var (now, start) = (Offense.curTime, From(1).GetFootStepPos);
        // Farther than he gets in that time.
        var goal = Utility.GetAwayPosition(start, Bag(2), 6);
        From(1).move.SetMoveByNetwork(new(RMoveType.Linear, MBaseType.Base2, start, goal, now, runTime, true));
        From(1).move.SetMoveByNetwork(RMoveInfo.StopMove(Vector3.Zero, now + runTime, MBaseType.Base2));
        From(1)
            .SetMotionByNetwork(
                new()
                {
                    playerRole = ePP_RUNNER_1B,
                    motionType = RMotionType.ReachMotion,
                    playTime = now + runTime,
                }
            );
        Run(runTime + 0.1f);
        Assert.True(IsSliding());
        var place = From(1).GetPosition;
        Run(0.3f);
        // Nothing in this test applies the motion's own movement, so a change of place here would
        // come from the play still pulling him towards his path.
        Near(place, From(1).GetPosition);
    }

    /// <summary>He is still behind the clock, so that his whole next run is told before he begins it.</summary>
    [Fact]
    public void Who_is_behind_the_clock_runs_all_of_his_next_run()
    {
        const float accelTime = 1.2f,
            first = 1,
            accelDistance = 6;
        Situation("1", control: MControlType.None);
        var move = From(1).move;
        float now = Offense.curTime;
        var start = From(1).GetFootStepPos;
        var turn = Utility.GetAwayPosition(start, Bag(2), first);
        var accelEnd = Utility.GetAwayPosition(turn, Bag(2), accelDistance);
        float runTime = Vector3.Distance(accelEnd, Bag(2)) / move.GetRunnerSpeed;
        // This turn began 0.9 seconds ago and lasted 0.25, so by the clock it is long over. The
        // next run starts now, while his body has yet to make the turn, and the later moves must
        // wait for it and not be cut short.
        move.SetMoveByNetwork(new(RMoveType.Accel, MBaseType.Base2, start, turn, now - 0.9f, 0.25f, true));
        move.SetMoveByNetwork(new(RMoveType.Accel, MBaseType.Base2, turn, accelEnd, now, accelTime, true));
        move.SetMoveByNetwork(new(RMoveType.Linear, MBaseType.Base2, accelEnd, Bag(2), now + accelTime, runTime, true));
        move.SetMoveByNetwork(RMoveInfo.StopMove(Vector3.Zero, now + accelTime + runTime, MBaseType.Base2));
        Run(accelTime + runTime + 1);
        Near(Bag(2), From(1).GetPosition, 0.3f);
    }

    /// <summary>The other client had the pitch so much earlier that its runner leaves the field when he is still on his way here.</summary>
    [Fact]
    public void Who_has_scored_at_the_other_client_scores_here_before_he_leaves()
    {
        const float ahead = 1.5f;
        Situation("3", control: MControlType.Player);
        var sent = Record();
        Offense.SetBaseRun(From(3), MBaseType.BaseH);
        RunUntil(static () => From(3).currentBase == MBaseType.BaseH);
        Run(1);
        // The state is set by hand so that a record of his leaving the field is sent one second
        // after he has scored.
        From(3).SetRunnerState(RunnerState.MoveDugOut);

        Situation("3", control: MControlType.None);
        var umpire = new Umpire();
        Instance.CALLBACK_MANAGER.SetAction(umpire);
        Hear(sent, -ahead);
        // The records have all been applied by now, his leaving among them, yet he is still
        // running. That state has to wait until he has reached home, or the run would not be
        // reported.
        Assert.Equal(RunnerState.Run, From(3).currState);
        RunUntil(static () => From(3).currState == RunnerState.MoveDugOut);
        Assert.Contains((ePP_RUNNER_3B, MBaseType.BaseH), umpire.gains);
    }

    static bool IsSliding() => From(1).OnReachmotion;

    /// <summary>Plays all that the other client has sent, so many seconds after the times at which it did.</summary>
    static void Hear(Recorder sent, float delay)
    {
        // Just the front of the queue is looked at, so records are applied in the order in which
        // they were sent. A negative delay brings them early. The method returns when the queue is
        // empty, which may be before the last run is finished, so the caller runs on.
        while (sent.records.Count > 0)
        {
            while (sent.records.TryPeek(out var next) && next.time + delay <= Offense.curTime)
                sent.records.Dequeue().apply();
            Run(0.02f);
        }
    }

    /// <summary>The other client's clock is a little behind or ahead, so that it hears of everything before its time or after it.</summary>
    [Theory]
    [InlineData(0.3f)]
    [InlineData(0.15f)]
    [InlineData(-0.3f)]
    public void Whatever_a_user_orders_his_runners_do_the_same_on_both_clients(float lead)
    {
        const float longestStep = 0.3f;
        for (int seed = 1; seed <= 60; seed++)
        {
            // The seed fixes both the situation and the orders, so a failing play can be repeated
            // from the number in the message.
            var chance = new Random(seed);
            var (sent, expected) = Begin(seed, outs: 2, MControlType.Player);
            GiveOrders(chance);
            Run(8);

            // Begin installs a new recorder for this play, so the queue in sent gets nothing more
            // and can be emptied here.
            var (_, seen) = Begin(seed, outs: 2, MControlType.None);
            var last = Positions();
            // Both conditions count: the records must be used up, and the clock must get to 24 so
            // that the last runs can finish before the gains are compared.
            while (sent.records.Count > 0 || Offense.curTime < 24)
            {
                while (sent.records.TryPeek(out var next) && next.time <= Offense.curTime + lead)
                    sent.records.Dequeue().apply();
                Run(0.02f);
                var now = Positions();
                // A step of 0.3 m in 0.02 seconds is 15 m/s. That leaves room for catching up but
                // not for a jump to the right place.
                foreach (var (from, to) in last.Zip(now))
                    Assert.True(Vector3.Distance(from, to) < longestStep, $"play {seed}: from {from} to {to}");
                last = now;
            }
            Assert.True(expected.gains.SetEquals(seen.gains), $"play {seed}: {expected}, {seen}");
        }

        // A runner who is not there counts as standing at the origin. The list so keeps three
        // entries, and Zip compares each runner with himself.
        static List<Vector3> Positions() => [.. "123".Select(static digit => Offense.GetRunner(digit - '0')?.GetPosition ?? default)];
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void Runners_whose_client_is_gone_in_the_middle_of_a_play_still_get_to_a_base(int outs)
    {
        for (int seed = 1; seed <= 60; seed++)
        {
            var chance = new Random(seed);
            var (sent, _) = Begin(seed, outs, MControlType.Player);
            GiveOrders(chance);

            Begin(seed, outs, MControlType.None);
            // The cut falls at a random moment in the 7 seconds after the hit. It is drawn from
            // the same generator after the orders, so it too repeats with the seed. What was sent
            // later stays in the queue and is lost.
            float cutAt = Offense.curTime + chance.NextSingle() * 7;
            while (Offense.curTime < cutAt)
            {
                while (sent.records.TryPeek(out var next) && next.time <= Offense.curTime)
                    sent.records.Dequeue().apply();
                Run(0.02f);
            }
            // The control type is changed before OnTakenOver is called, so the takeover already
            // finds this client in charge.
            Info.SetOffenseControlType(MControlType.AI);
            AIFunc.OnTakenOver();
            Run(15);
            // Empty bases and runners who are out are passed over. Whoever is left must have
            // reached a base after 15 seconds, whichever one it is.
            for (int from = 1; from <= 3; from++)
                if (Offense.GetRunner(from) is { isOut: false } runner)
                    Assert.True(runner.isBaseReach, $"play {seed}, cut at {cutAt}: from {from} {runner.currState} to {runner.targetBase}");
        }
    }

    static (Recorder, Umpire) Begin(int play, int outs, MControlType control)
    {
        // The remainder picks the bases: play 1 has a runner on second, play 5 one on first. Sixty
        // plays use each of the five situations twelve times.
        Situation(new[] { "1", "2", "12", "13", "123" }[play % 5], outs, control);
        // The recorder is set after Situation, so the queue begins with the swing and holds
        // nothing from the setup, which the second client goes through by itself.
        var (recorder, umpire) = (Record(), new Umpire());
        Instance.CALLBACK_MANAGER.SetAction(umpire);
        Swing(42, 16, 16);
        // Swing may have entered a fly out, which with two outs would end the inning. A ground
        // ball keeps the play going.
        if (outs == 2)
            Info.SetHitResult(HitResult.GroundBall);
        return (recorder, umpire);
    }

    static void GiveOrders(Random chance)
    {
        // Fourteen orders come 0.1 to 0.9 seconds apart, so they take between 1.4 and 12.6
        // seconds. The upper bound of Next is excluded, which gives the bases 1 to 4. Another draw
        // in this loop, or a different order of them, would change the plays of all seeds.
        for (int i = 0; i < 14; i++)
        {
            Run(0.1f + chance.NextSingle() * 0.8f);
            AIFunc.IsEnableRunManual((MBaseType)chance.Next(1, 5), chance.Next(2) == 0);
        }
    }

    /// <summary>Hears which bases the runners gain.</summary>
    sealed class Umpire : CallBackManager.Action
    {
        public readonly HashSet<(E_PLAYER_POSITION role, MBaseType at)> gains = [];

        public override void OnJudgeReport(AI_REPORT report, E_PLAYER_POSITION position, MBaseType targetBase)
        {
            var runner = Offense.GetRunner(position)!;
            // A return to the base he started from is no gain. The base is read from the runner
            // and not from the argument, and the set keeps a base once even if it is reported
            // again.
            if (report == AI_REPORT.eAR_ATTACKER_BASE_REACH && runner.currentBase > runner.startBase)
                gains.Add((position, runner.currentBase));
        }

        public override string ToString() => string.Join(" ", gains);
    }

    [Fact]
    public void Odd_records_from_the_other_client_are_made_sense_of_or_dropped()
    {
        Situation("1", control: MControlType.None);
        Offense.SetRunnerState_Network(
            From(1),
            new()
            {
                state = RunnerState.total,
                enterTime = 0.5f,
                exitTime = 1.5f,
            },
            RunDirection.Return1B
        );
        Run(0.1f);
        // The state in the record is no state a runner can be in. With the direction Return1B it
        // is taken as holding, with the lead marked as too long.
        Assert.Equal((RunnerState.Hold, true), (From(1).currState, From(1).isOverLead));

        int moves = From(1).move.runnerList.Count;
        Offense.SetRunnerMove_Network(
            From(1),
            new()
            {
                moveType = RMoveType.Curve,
                endPos = new(2, 7, 7),
                endTime = 3,
            }
        );
        // The curve has no usable start, and its end lies in the air. The move is dropped, so the
        // list is as long as before.
        Assert.Equal(moves, From(1).move.runnerList.Count);
    }

    /// <summary>
    /// Takes the place of the sender set before, whose queue stays as it is. Call it before the
    /// part of the play that is to be repeated.
    /// </summary>
    static Recorder Record()
    {
        var recorder = new Recorder();
        Instance.CALLBACK_MANAGER.SetSender(recorder);
        return recorder;
    }

    /// <summary>Keeps the runner records as the other client would get them.</summary>
    sealed class Recorder : CallBackManager.Sender
    {
        public readonly Queue<(float time, Action apply)> records = [];

        /// <summary>
        /// The runner is looked up by his role when the record is applied, not when it is kept. By
        /// then Situation has hired new players, and a runner held from the first play would be the
        /// wrong one.
        /// </summary>
        void Keep(E_PLAYER_POSITION role, Action<RunnerAI> apply) =>
            records.Enqueue((Offense.curTime, () => apply(Offense.GetRunner(role)!)));

        public override void OnSend_N_MATCH_ATTACKER_SET_STATE(ORunnerStateInfo sent)
        {
            var state = new RunnerStateEvent
            {
                state = (RunnerState)sent.runnerState,
                enterTime = sent.enterTime,
                exitTime = sent.exitTime,
            };
            Keep(sent.runnerRole, runner => Offense.SetRunnerState_Network(runner, state, (RunDirection)sent.runDirection));
        }

        public override void OnSend_N_MATCH_ATTACKER_MOVE(ORunnerMoveInfo sent)
        {
            var move = new RunnerMoveEvent
            {
                moveType = (RMoveType)sent.moveType,
                targetBase = sent.targetBase,
                startTime = sent.startTime,
                endTime = sent.startTime + sent.endTime,
                endPos = sent.endPos,
                isLookAt = sent.isLookAt,
            };
            Keep(sent.runnerRole, runner => Offense.SetRunnerMove_Network(runner, move));
        }

        public override void OnSend_N_MATCH_ATTACKER_MOTION(ORunnerMotionInfo sent)
        {
            var motion = new RunnerMotionEvent
            {
                playerRole = sent.runnerRole,
                motionType = (RMotionType)sent.motionType,
                playTime = sent.playTime,
                param = sent.param1,
                detail = sent.param2,
            };
            Keep(sent.runnerRole, runner => Offense.SetRunnerMotion_Network(runner, motion));
        }
    }
}

/*
 * Moves the defence from the hit until the ball is picked up or a relay is set up.
 * AssignBasesForHit settles who owns which base; OnBattedBall then sends owners to the bases in
 * need, lets other infielders try for the ball and sets the outfielders running. OnBallRead,
 * OnBallFielded, BackUpMissedFly and ReassignRelay adjust those orders as the play develops. Tries
 * for the ball are recorded on the first pass and read back when the hit is rewound. Base owners
 * and NeedToughBaseCover must be up to date before orders are given, because the orders are chosen
 * from them.
 */
using static E_PLAYER_POSITION;
using static Tarq.Mechanism.DFieldFormationFunction;
using static Tarq.Mechanism.FIELD_FORMATION_BEHAVIOUR;
using static Tarq.Mechanism.MBaseType;

namespace Tarq.Mechanism;

// From the hit to the catch: covering, backing up, and going out as cut-off man.
partial class DFieldFormationManager
{
    /// <summary>Metres that an infielder who follows the ball keeps from its fielder.</summary>
    const float DashGap = 5;

    /// <summary>Degrees. The pitcher breaks for first on a ball hit farther right, and lower.</summary>
    const float BreakForFirstAngle = 30,
        BreakForFirstElevation = 20;

    /// <summary>Seconds into its flight: where the pitcher looks for a ball that nobody fields.</summary>
    const float LookAheadTime = 1.5f;

    /// <summary>Metres from the plate. On a shallower ball to centre the first baseman cuts off the throw home.</summary>
    const float ShallowCentre = 70;

    /// <summary>Seconds: those who back up a missed fly stop this long before it is picked up, and run at least this long.</summary>
    const float BackUpStopLead = 0.5f,
        MinBackUpTime = 0.1f;

    // The choices made at the hit, which the rewind repeats.
    readonly Dictionary<E_PLAYER_POSITION, DFieldFormationBehaviour?> InfielderRecordedHustle = [];
    /// <summary>
    /// Emptied by the Batter_Hit_Pitcher_Reaction event just before the pitcher chooses anew, so a
    /// choice from an earlier hit is not replayed.
    /// </summary>
    DFieldFormationBehaviour? PitcherRecordedAction;

    /// <summary>
    /// A value of exactly 0 counts as the left side.
    /// </summary>
    static bool IsToRightSide => Situation.LRValue > 0;
    static bool HasRunnerInScoringPosition => AIFunc.HasRunner(ePP_RUNNER_2B) || AIFunc.HasRunner(ePP_RUNNER_3B);
    bool IsInfieldersBall => Utility.IsInFielder(Hit.CatchPlayerRole);

    /// <summary>
    /// The middle infielder on the ball's side becomes cut-off man and the other takes second, with
    /// the cut-off man as its second owner. With an LRValue of 12, the second baseman gets Relay
    /// and the shortstop gets Base2.
    /// </summary>
    void AssignBasesForHit()
    {
        var (near, far) = IsToRightSide ? (Fielder(ePP_2B), Fielder(ePP_SS)) : (Fielder(ePP_SS), Fielder(ePP_2B));
        SetBaseOwner(Relay, near);
        SetOwners(Base2, far, near);
        // Must come before the test below, which reads the set that this call refills.
        SetupToughCoverNeedBase();

        // The catcher will leave the plate to back up first.
        if (!HasRunnerInScoringPosition && NeedToughBaseCover.Contains(Base1) && Hit.CatchPlayerRole != ePP_1B)
            SetOwners(BaseH, Pitcher, Fielder(ePP_C));
    }

    /// <summary>
    /// Relies on the owners and the set of needy bases that AssignBasesForHit left behind. The
    /// steps run from base cover to infield to outfield, and each looks at or replaces orders given
    /// before it.
    /// </summary>
    void OnBattedBall(bool isRewind)
    {
        // A rewind keeps the records, since it is about to replay them.
        if (!isRewind)
            InfielderRecordedHustle.Clear();
        // Goes first so that ReactInInfield finds these fielders already busy and passes over
        // them.
        CoverWithout(Hit.CatchPlayer, Cover_To_Base);
        // The nearest man may have been sent after the ball or to first base in the meantime; then
        // he keeps that order and nobody else follows in his place.
        if (ReactInInfield(isRewind) is { } follower && Doing(follower) is FIELD_FORMATION_BEHAVIOUR.None or Look_Hit_Ball)
            DashAfterBall(follower);
        BackUpInOutfield();

        // For a hit, first base is in the set when the ball stays in the infield, so balls to the
        // outfield end here.
        if (!NeedToughBaseCover.Contains(Base1))
            return;
        // With a runner on second or third the catcher is not sent away from the plate, and the
        // right fielder backs up first instead. This follows BackUpInOutfield, which also gives
        // the right fielder an order.
        if (HasRunnerInScoringPosition && IsInfieldersBall)
            Order(Fielder(ePP_RF), Base_BackUp_1B, Utility.GetBaseBackupPos(Base1));
        else if (!HasRunnerInScoringPosition && Hit.CatchPlayerRole != ePP_C)
            AddFormationBehaviour(Fielder(ePP_C), Base_BackUp_1B, Utility.GetBaseBackupPos(Base1), Now + ShortPause);
    }

    /// <summary>The infielders without a base to cover try for the ball or watch it. Returns the nearest of them on the ball's side.</summary>
    DPlayer? ReactInInfield(bool isRewind)
    {
        DPlayer? nearest = null;
        float nearestDistance = float.MaxValue;
        foreach (var job in Bases.RelayToFirst)
        {
            // Goes by job, not by position: a vacant job is skipped, and so is one held by the
            // pitcher or catcher, who get their orders elsewhere.
            if (GetBaseOwner(job) is not { DefenseRole: not (ePP_P or ePP_C) } fielder)
                continue;
            if (Doing(fielder) is not (FIELD_FORMATION_BEHAVIOUR.None or Move_To_Defense_Position or To_Defense_Position_1B))
                continue;

            // Leaves the fielder either going for the ball or in Look_Hit_Ball, which the step for
            // first base below depends on.
            if (fielder != Hit.CatchPlayer)
                CheckHustleAction(fielder, isRewind);
            if (fielder != Hit.CatchPlayer && IsInfieldersBall)
            {
                // On a ball to the right the third baseman and shortstop drop out here, on one to
                // the left the first and second basemen. They also skip the step for first base
                // below.
                if (IsToRightSide ? fielder.DefenseRole is ePP_3B or ePP_SS : fielder.DefenseRole is ePP_1B or ePP_2B)
                    continue;
                float distance = Vector3.Distance(Hit.CatchPos, fielder.FootStepPos);
                // On equal distances the job that comes first in the list wins. Whoever owns the
                // plate is not a candidate.
                if (distance < nearestDistance && job != BaseH)
                    (nearest, nearestDistance) = (fielder, distance);
            }
            // The owner of first who found no play on the ball goes to his bag. He may still be
            // returned as nearest, which is why the caller checks what he is doing.
            if (job == Base1 && Doing(fielder) == Look_Hit_Ball)
                Order(fielder, Cover_To_Base, Utility.GetBasePos(Base1));
        }
        return nearest;
    }

    /// <summary>
    /// Runs as far as he can by the time the ball stops moving, but pulls up DashGap short of it.
    /// If he could run 10 m and the ball is 12 m away, 12 &lt; 15 holds, so he runs 7 m and the
    /// time shrinks to match. At 20 m he uses the full 10 m.
    /// </summary>
    void DashAfterBall(DPlayer fielder)
    {
        float time = Hit.MoveEndTime;
        float run = fielder.Safe_Speed_By_Time(time) * time;
        float distance = Vector3.Distance(fielder.FootStepPos, Hit.CatchPos);
        if (distance < run + DashGap)
        {
            run = distance < DashGap ? distance : distance - DashGap;
            time = run / fielder.Safe_Speed_By_Dist(run);
        }

        var goal = Utility.GetAwayPosition(fielder.FootStepPos, Hit.CatchPos, run);
        Order(fielder, Dash_To_Ball, goal);
        ReserveFormationBehaviour(fielder, Stop_Dash_To_Ball, goal, time);
    }

    void BackUpInOutfield()
    {
        // Without a ball there is nothing to work out a running goal from, so the outfielders get
        // no order.
        if (dManager.Ball is not { } ball)
            return;
        foreach (var fielder in dManager.FieldersFrom(ePP_LF).Where(fielder => fielder != Hit.CatchPlayer))
        {
            // The dash has to be ordered before its endTime is read below to book the stop.
            Order(fielder, Dash_To_Ball, CalcOutfielderHustlePos(fielder, ball, Hit));
            if (Situation.hitBallCatchType is HITBALL_CATCH_TYPE.None or HITBALL_CATCH_TYPE.HomeRun)
                ReserveFormationBehaviour(fielder, Stop_Dash_To_Ball, fielder.FootStepPos, Now + LongPause);
            else if (Hit.SetupDone && GetFormationBehaviour(fielder) is { } dash)
                ReserveFormationBehaviour(fielder, Stop_Dash_To_Ball, Hit.CatchPos, dash.endTime);
        }
    }

    /// <summary>
    /// Picks one of four reactions: break for first, repeat the record, go for a line drive, or
    /// watch. A pitcher who fields the ball or is already covering a base is left alone.
    /// </summary>
    void CheckPitcherHustleAtion(bool isRewind)
    {
        if (Pitcher is not { } pitcher || pitcher == Hit.CatchPlayer || Doing(pitcher) is Cover_To_Base or Cover_Near_Base)
            return;

        // A fair ball at 35 degrees right and 10 up sends him to first. This depends on the hit
        // alone, so it is decided again in a rewind and returns without being recorded.
        if (!Situation.isFoul && Situation.LRValue > BreakForFirstAngle && Situation.LHValue < BreakForFirstElevation)
        {
            Order(pitcher, Pitcher_1B_Cover_Try, Utility.GetBaseNearPos(Base1));
            return;
        }

        if (isRewind && PitcherRecordedAction is { } recorded)
            Repeat(pitcher, recorded);
        else if (!isRewind && CalcPitcherLinedriveHustle(pitcher) is { } liner)
            Order(pitcher, Hustle_LineDrive_Pitcher, liner);
        else
        {
            // Uses the planned catch point if there is one, else the ball's place LookAheadTime
            // into its flight, else the origin when there is no ball.
            var target = Hit.SetupDone ? Hit.CatchPos : dManager.Ball?.GetPosition(LookAheadTime) ?? Vector3.Zero;
            AddFormationBehaviour(pitcher, Look_Hit_Ball_Pitcher, target, Now, 0);
        }
        if (!isRewind)
            PitcherRecordedAction = GetFormationBehaviour(pitcher);
    }

    /// <summary>
    /// Successful tries alone are recorded. In a rewind a missing entry therefore means that he
    /// watched, and he watches again without a new calculation.
    /// </summary>
    void CheckHustleAction(DPlayer player, bool isRewind)
    {
        if (isRewind && InfielderRecordedHustle.GetValueOrDefault(player.DefenseRole) is { } recorded)
            Repeat(player, recorded);
        else if (!isRewind && TryHustle(player))
            InfielderRecordedHustle[player.DefenseRole] = GetFormationBehaviour(player);
        else
            Order(player, Look_Hit_Ball);
    }

    /// <summary>
    /// Tries a line drive first, then a bloop or an ordinary ball; false means that no order was
    /// given. On an ordinary ball he runs while there is time for the final motion, and goes
    /// straight into that motion once less than Hustle_Motion_Time is left.
    /// </summary>
    bool TryHustle(DPlayer player)
    {
        if (CalcInfielderLinedriveHustle(player) is { } liner)
            AddFormationBehaviour(player, Hustle_LineDrive_Infielder, liner, 0);
        else if (CalcInfielderHustle(player) is not { } hustle)
            return false;
        else if (hustle.TexasFlyHustle)
            AddFormationBehaviour(player, Hustle_To_Texas_Fly_Ball, hustle.hustlePos, hustle.ballTime);
        else if (Now > MathF.Max(hustle.ballTime - DDefine.Hustle_Motion_Time, 0))
            Order(player, Hustle_To_Ball_Action, hustle.hustlePlayerPos);
        else
            AddFormationBehaviour(player, Hustle_To_Ball, hustle.hustlePlayerPos, hustle.ballTime);
        return true;
    }

    /// <summary>
    /// Reuses the recorded goal and parameter as they are, so nothing is worked out from where the
    /// fielder or the ball is now.
    /// </summary>
    void Repeat(DPlayer player, DFieldFormationBehaviour recorded)
    {
        // The chase of a bloop is ordered by its end; its own start is always 0.
        float time = recorded.actionType == Hustle_To_Texas_Fly_Ball ? recorded.endTime : recorded.startTime;
        AddFormationBehaviour(player, recorded.actionType, recorded.endPos, time, recorded.parameter);
    }

    /// <summary>It is clear where the ball goes: those who were only watching take their places.</summary>
    void OnBallRead()
    {
        // Having him watch also lets JogToBases below pick him up if he owns a base.
        if (Pitcher != Hit.CatchPlayer && Doing(Pitcher) == FIELD_FORMATION_BEHAVIOUR.None)
            Order(Pitcher, Look_Hit_Ball);

        var kind = Situation.hitBallCatchType;
        var cutOffMan = GetBaseOwner(Relay);
        bool cutOffManIsFree = Doing(cutOffMan) == Look_Hit_Ball;
        // The relay spot is worked out from where the ball is as it clears the fence. Without a
        // positive time for that, he gets no order here.
        if (
            kind == HITBALL_CATCH_TYPE.HomeRun
            && cutOffManIsFree
            && dManager.Ball is { } ball
            && ball.GetOverFenseTime() is > 0 and var gone
        )
            Order(cutOffMan, Move_To_Relay, CalcRelayPos(cutOffMan!, DDefine.Default_Base_Cover_Delay, gone, ball.GetPosition(gone)));

        bool toOutfield =
            kind
            is (>= HITBALL_CATCH_TYPE.EasyOutfieldFly_Short and <= HITBALL_CATCH_TYPE.HardOutfieldFly)
                or HITBALL_CATCH_TYPE.OutfieldHit_Short
                or HITBALL_CATCH_TYPE.OutfieldHit_Long;
        if (!toOutfield)
            return;

        if (cutOffManIsFree)
            Order(cutOffMan, Move_To_Relay);
        JogToBases(Look_Hit_Ball);
        // The runner may try to score on a ball to the outfield, so the pitcher gets behind the
        // plate; coming last, this follows any jog ordered above.
        if (HasRunnerInScoringPosition)
            Order(Pitcher, Base_BackUp_HB, Utility.GetBaseBackupPos(BaseH));
    }

    /// <summary>
    /// Touches an owner only while he is doing exactly insteadOf, so anyone with a more urgent task
    /// keeps it.
    /// </summary>
    void JogToBases(FIELD_FORMATION_BEHAVIOUR insteadOf)
    {
        foreach (var target in Bases.HomeToFirst)
            if (Doing(GetBaseOwner(target)) == insteadOf)
                Order(GetBaseOwner(target), Jog_Near_Base, Utility.GetBaseNearPos(target));
    }

    void OnBallFielded()
    {
        // An easy fly leaves time, so those running to their bags slow to a jog.
        if (Situation.hitBallCatchType == HITBALL_CATCH_TYPE.EasyInfieldFly)
            JogToBases(Cover_To_Base);
        // After a failed catch the ball is still loose, and the outfielders must keep running.
        if (Hit.IsCatchFail)
            return;
        foreach (var fielder in dManager.FieldersFrom(ePP_LF).Where(fielder => Doing(fielder) == Dash_To_Ball))
            Order(fielder, Stop_Dash_To_Ball);
    }

    /// <param name="getUpTime">Seconds that the outfielder who missed it is down.</param>
    void BackUpMissedFly(float getUpTime)
    {
        foreach (var fielder in dManager.FieldersFrom(ePP_LF).Where(fielder => fielder != Loose.CatchPlayer))
        {
            float start = Now + (fielder == Hit.CatchPlayer ? getUpTime : 0);
            // With pick-up at 6 s and a start at 3 s he runs 6 - 0.5 - 3 = 2.5 s. A man who gets
            // up at 5.8 s would have -0.3 s, which the minimum raises to 0.1.
            float time = MathF.Max(Loose.Time - BackUpStopLead - start, MinBackUpTime);
            var goal = Utility.GetAwayPosition(fielder.FootStepPos, Loose.CatchPos, fielder.Safe_Speed_By_Time(time) * time);
            ReserveFormationBehaviour(fielder, Backup_OutField_Catch_Fail_Ball, goal, start);
        }
        Order(GetBaseOwner(Relay), Move_To_Relay);
    }

    /// <summary>The cut-off man went for the ball: a neighbour who is better placed swaps jobs with him.</summary>
    void ReassignRelay()
    {
        // Needs a cut-off man and a ball played by an outfielder; otherwise the jobs stay as they
        // are.
        if (GetBaseOwner(Relay) is not { } cutOffMan || !Utility.IsOutFielder(Hit.CatchPlayerRole))
            return;

        var relayTarget = GetRelayTarget();
        // Here three men change jobs: the first baseman becomes cut-off man, and of the old
        // cut-off man and the owner of second, the one nearer to second takes it while the other
        // goes to first.
        if (Hit.CatchPlayerRole == ePP_CF && relayTarget == BaseH && Hit.CatchPos.Length() < ShallowCentre)
        {
            var atSecond = GetBaseOwner(Base2);
            bool staysAtSecond = IsNearer(atSecond, Utility.GetBasePos(Base2));
            TakeOver(GetBaseOwner(Base1), Relay);
            TakeOver(staysAtSecond ? cutOffMan : atSecond, Base1);
            TakeOver(staysAtSecond ? atSecond : cutOffMan, Base2);
            return;
        }

        // The guard above lets outfielders alone through, so the last case is left field.
        var nextDoor = Hit.CatchPlayerRole switch
        {
            ePP_RF => Base1,
            ePP_CF => Base2,
            _ => Base3,
        };
        var neighbour = GetBaseOwner(nextDoor);
        // The neighbour takes over if he is nearer to the best relay spot, and the cut-off man
        // then gets his base. Without a swap the neighbour receives no order.
        bool swap = IsNearer(neighbour, BestRelayPos(relayTarget, Hit.CatchPos));
        TakeOver(swap ? neighbour : cutOffMan, Relay);
        if (swap)
            TakeOver(cutOffMan, nextDoor);

        // A tie or a missing fielder counts as not nearer, which leaves the cut-off man in place.
        bool IsNearer(DPlayer? other, Vector3 point) =>
            other != null && Vector3.Distance(other.FootStepPos, point) < Vector3.Distance(cutOffMan.FootStepPos, point);
    }

    void TakeOver(DPlayer? fielder, MBaseType job)
    {
        // The behaviour is found by offset: Base1 gives Second_Base_Cover_1B, Base2 the value one
        // higher, and so on. The two enums must keep the same order, Relay included. The start
        // time comes from what he is doing now, and a missing fielder is ignored.
        if (fielder != null)
            AddFormationBehaviour(
                fielder,
                Second_Base_Cover_1B + (job - Base1),
                fielder.FootStepPos,
                GetSecondPlayStartTime(GetFormationBehaviour(fielder))
            );
    }
}

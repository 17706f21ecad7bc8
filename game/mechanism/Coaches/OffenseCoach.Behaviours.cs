/*
 * Breaks an order down into turns, walks and motions, set on one time line. SetCoachBehaviour
 * stops what is under way, drops the reserved order and calls Start, which handles the moving
 * orders itself and leaves the rest to GiveSign. The steps are planned at once with absolute
 * times: a turn or walk returns its seconds, and these are added to find when the next step
 * begins. CoachRotate, CoachMove and the animator then play them as time passes. Start's total
 * goes back to CoachManager, which uses it to time a following order.
 */
using static Tarq.Mechanism.CoachDefine;

namespace Tarq.Mechanism;

// How each order becomes turns, walks and motions.
public sealed partial class OffenseCoach
{
    /// <summary>Variants of the motions RunnerReach and RunnerReturn.</summary>
    const int OutGoingBack = 4,
        TagUpSign = 1;

    static InfoContainer info => Instance.INFO_CONTAINER;
    Vector3 basePos => Utility.GetBasePos(manageMBase);
    /// <summary>
    /// Read from the animator, where CoachReady writes it partway through a clip. After a call to
    /// Pose the old posture is therefore still reported for a while.
    /// </summary>
    CoachReadyType posture => (CoachReadyType)coachAnim.GetInteger(CoachReady.Parameter);
    bool isKneeling => posture == CoachReadyType.Kneel;

    /// <summary>Carries out an order in place of the current one. Returns its seconds, for the orders that something follows.</summary>
    public float SetCoachBehaviour(CoachBehaviourInfo? behaviourInfo)
    {
        // The current order and the reserved one are left as they were.
        if (behaviourInfo == null)
        {
            Engine.Log.Warning("behaviour Info Null");
            return -1;
        }
        // Has to come before Start, or it would stop the new turn and walk instead of the old
        // ones.
        StopMoveAndRotate(behaviourInfo.behaviour);
        reserveBehav = null;
        // An order can't start in the past: actTime -1 at time 12.5 gives 12.5, while 14 stays 14.
        float duration = Start(behaviourInfo, MathF.Max(behaviourInfo.actTime, CurTime));
        // Set after Start, because several orders compare themselves with the previous one through
        // curbehaviour.
        currentBehav = behaviourInfo;
        return duration;
    }

    float Start(CoachBehaviourInfo order, float at)
    {
        // The cast means something just for the orders that go to or look from a spot; the others
        // read param in their own way.
        var spot = (CoachPosType)order.param;
        switch (order.behaviour)
        {
            case CoachBehaviour.kneelWait:
                return isKneeling ? 0 : TurnThenPlay(basePos, at, CoachEvent.Ready, (int)CoachReadyType.Kneel);
            case CoachBehaviour.RotateMove or CoachBehaviour.RotateFastMove:
                return TurnThenWalk(spot, at, order.behaviour == CoachBehaviour.RotateFastMove);
            case CoachBehaviour.MoveRotate or CoachBehaviour.FastMoveRotate:
                return WalkThenTurn(spot, at, order.behaviour == CoachBehaviour.FastMoveRotate);
            case CoachBehaviour.Rotate:
                // TurnTo wants a point, so the look direction is added to his feet.
                return TurnTo(GetFootPos() + CoachFunc.CalcCoachLookDirection(manageMBase, GetFootPos(), spot), at);
            case CoachBehaviour.MovePos:
                return WalkFacingHome(CoachFunc.GetCoachMovePos(spot, is1B), at);
            case CoachBehaviour.Ready:
                return GetReady(at, order.param != 0);
            case CoachBehaviour.Defense:
                // A repeated Defense order is left alone, so that he doesn't begin his turn and
                // pose again.
                return curbehaviour == CoachBehaviour.Defense ? 0 : WatchPlayAtBase();
            case CoachBehaviour.InningEnd:
                return curbehaviour == CoachBehaviour.InningEnd ? 0 : WalkToDugout(at);
            default:
                GiveSign(order, at);
                return 0;
        }
    }

    /// <summary>
    /// What param means depends on the order: a motion's variant, a CoachJudge, a CoachReturnType
    /// or a CoachTurnEndType. Nothing here is timed for a follow-up, so Start returns 0 for these
    /// orders. An order without a matching case plays nothing, but still becomes the current one.
    /// </summary>
    void GiveSign(CoachBehaviourInfo order, float at)
    {
        int param = order.param;
        switch (order.behaviour)
        {
            case CoachBehaviour.BatterHit:
                // The arm motion starts first and the turn follows during it, unlike RunnerRun,
                // which turns before it signals.
                Play(CoachEvent.RunnerRun, param, at);
                TurnTo(basePos, at + RunSignDelay);
                break;
            case CoachBehaviour.RunnerRun:
                TurnThenPlay(basePos, at, CoachEvent.RunnerRun, param);
                break;
            case CoachBehaviour.BatterOut:
                coachAnim.SetBool("RunnerOut", true);
                Play(CoachEvent.RunnerReach, 0, at, mirror: true);
                break;
            case CoachBehaviour.RunnerJudge:
                ReactToCall((CoachJudge)param, at);
                break;
            case CoachBehaviour.JudgeAdvanceRun:
                TurnThenPlay(Utility.GetBasePos(MBaseType.Base2), at, CoachEvent.JudgeRun, param);
                break;
            case CoachBehaviour.RunnerStopSign:
                TurnThenPlay(Utility.GetBasePos(MBaseType.Base2), at, CoachEvent.RunnerStop, param);
                break;
            case CoachBehaviour.RunnerReturnSign:
                TurnThenPlay(basePos, at, CoachEvent.RunnerReturn, 0);
                break;
            case CoachBehaviour.Foul:
                ReactToFoul(at);
                break;
            case CoachBehaviour.FoulFly:
                MakeWayForFielder(at);
                break;
            case CoachBehaviour.InfieldFairHit:
                Play(CoachEvent.Fair, 0, order.actTime, mirror: !is1B);
                break;
            case CoachBehaviour.OutFieldFly when param == (int)CoachReturnType.TagUp:
                Play(CoachEvent.RunnerReturn, TagUpSign, at);
                break;
            case CoachBehaviour.OutFieldFly when param == (int)CoachReturnType.Normal:
                Play(CoachEvent.PushRunner, 0, at);
                break;
            case CoachBehaviour.LoseBall:
                PointToLooseBall(param, at);
                break;
            case CoachBehaviour.Setup:
                Pose(CoachReadyType.Bend, at);
                break;
            case CoachBehaviour.Release:
                Pose(CoachReadyType.Stand, at);
                break;
            case CoachBehaviour.Hold:
                // He is placed and faced to the base at once, without a walk or a turning clip.
                // PointToLooseBall counts on this and skips its turn after Hold.
                SetWaitPosition();
                cObj.SetLookAt(basePos);
                Pose(CoachReadyType.Stand, at);
                break;
            // Cheering is left out after the third out and after a foul, and a second TurnEnd
            // doesn't start it again.
            case CoachBehaviour.TurnEnd when curbehaviour != CoachBehaviour.TurnEnd && info.outCount <= 2 && !info.isFoul:
                EndTurn((CoachTurnEndType)param, at);
                break;
        }
    }

    float TurnThenWalk(CoachPosType type, float at, bool fast)
    {
        var spot = CoachFunc.GetCoachMovePos(type, is1B);
        // The look is worked out from the spot he is going to, not from where he stands, so that
        // he faces the right way on arrival.
        var look = CoachFunc.CalcCoachLookDirection(manageMBase, spot, type);
        float turn = TurnTo(GetFootPos() + look, at);
        float walk = Walk(spot, at + turn, look, fast);
        ThenStand(at + turn + walk);
        return turn + walk;
    }

    float WalkThenTurn(CoachPosType type, float at, bool fast)
    {
        var spot = CoachFunc.GetCoachMovePos(type, is1B);
        float walk = Walk(spot, at, cObj.GetForward(), fast);
        // The feet are added here and subtracted again in SetRotate, which leaves the look
        // direction from the spot. The angle is measured from his present facing, and he keeps
        // that during the walk.
        float turn = TurnTo(GetFootPos() + CoachFunc.CalcCoachLookDirection(manageMBase, spot, type), at + walk);
        ThenStand(at + walk + turn);
        return walk + turn;
    }

    float WalkFacingHome(Vector3 spot, float at)
    {
        // The reverse of the spot points to the origin. It serves to choose the walking clip and
        // doesn't turn him.
        float walk = Walk(spot, at, -spot.Normalized());
        ThenStand(at + walk);
        return walk;
    }

    float WalkToDugout(float at)
    {
        var dugout = Utility.GetDugOutPos(!Instance.COACH_MANAGER.isAwayTurn);
        // Forced, so that even a small angle is turned. The walk's facing is then its own
        // direction, which gives a blend of 0, straight ahead.
        float turn = TurnTo(dugout, at, fast: false, force: true);
        return turn + Walk(dugout, at + turn, dugout - GetFootPos());
    }

    float GetReady(float at, bool fast)
    {
        float turn = TurnTo(basePos, at, fast);
        // A coach who is already down and has no more than the shortest turn to make keeps his
        // pose, which avoids a needless motion.
        if (posture == CoachReadyType.Stand || turn > RotateMinTime)
            Pose(CoachReadyType.Bend, at + turn);
        return turn;
    }

    /// <summary>
    /// The comparisons depend on the order of CoachJudge: values after DeadHeatSafe count as out,
    /// and those from Safe up to Look have a motion. The animator's flag is set for the others as
    /// well.
    /// </summary>
    void ReactToCall(CoachJudge call, float at)
    {
        if (!isKneeling)
            at += TurnTo(basePos, at);
        coachAnim.SetBool("RunnerOut", call > CoachJudge.DeadHeatSafe);
        if (call is < CoachJudge.Safe or >= CoachJudge.Look)
            return;
        // On his knees he uses the plain sign for any call that gets here. Standing, he has
        // separate motions for an out on the way back and for close plays.
        if (isKneeling || call is CoachJudge.Safe or CoachJudge.Out)
            Play(CoachEvent.RunnerReach, 0, at);
        else if (call == CoachJudge.ReturnOut)
            Play(CoachEvent.RunnerReach, OutGoingBack, at);
        else
            Play(CoachEvent.DeadHeat, 0, at);
    }

    void ReactToFoul(float at)
    {
        var reaction = CoachFunc.CalcFoulReaction(GetFootPos(), out float arriveTime, out bool isLeft);
        if (reaction == FoulReaction.Release)
        {
            Pose(CoachReadyType.Stand, at);
            return;
        }
        // A third base coach who is watching a steal of third, or a coach on his knees, steps
        // forward instead when the ball passes on the isLeft side.
        bool facesStealer =
            !is1B && reaction is (FoulReaction.CatchTry or FoulReaction.Dodge) && info.OnReserveSteal(StealType.Base2ToBase3);
        if (isLeft && (facesStealer || isKneeling))
            reaction = FoulReaction.WalkForword;
        // arriveTime counts from the hit, so hitTime makes it a time on the clock: a hit at 30
        // with 0.6 gives 30.6. The reaction is the variant added to FoulBall.
        Play(CoachEvent.FoulBall, (int)reaction, arriveTime + Instance.OFFENSE_MANAGER.hitTime, isLeft);
    }

    void MakeWayForFielder(float at)
    {
        var plan = Instance.DEFENSE_MANAGER.HIT_CATCH_MANAGER;
        if (plan.CatchPlayer is not { } fielder)
            return;
        // For the catcher's ball he stands up and stays where he is.
        if (plan.CatchPlayerRole == E_PLAYER_POSITION.ePP_C)
        {
            Pose(CoachReadyType.Stand, at);
            return;
        }

        var foot = GetFootPos();
        // Taken as the point nearest to him on the fielder's way to the ball; its distance decides
        // whether he is in the way.
        var nearest = Utility.GetLineCrossPoint(foot, fielder.GetPlayerPosNoY(), plan.CatchPos);
        if (Vector3.Distance(foot, nearest) >= DefenseAwayDistance)
        {
            ThenStand(at + TurnTo(plan.CatchPos, at, fast: false));
            return;
        }
        // Pushes him straight away from that line, out to the full distance: standing 1 metre off
        // with a limit of 3, he walks 2.
        var clear = nearest + DefenseAwayDistance * (foot - nearest).Normalized();
        at += Walk(clear, at, cObj.GetForward());
        // Calls SetRotate directly because the turn happens at the new spot, whereas TurnTo would
        // measure it from his present feet.
        ThenStand(at + coachRotate.SetRotate(clear, cObj.GetForward(), plan.CatchPos, at, fastRotate: true, forceTurn: false));
    }

    void PointToLooseBall(int runSign, float at)
    {
        var receipt = Instance.DEFENSE_MANAGER.THROW_CATCH_MANAGER;
        // The throw must have been both set up and played before its ball direction is used; until
        // then he just stands.
        if (!receipt.SetupDone || !receipt.PlayDone)
        {
            Pose(CoachReadyType.Stand, at);
            return;
        }
        float turn = curbehaviour == CoachBehaviour.Hold ? 0 : TurnTo(basePos, CurTime);
        // The motion is mirrored when the ball's direction lies on the negative side of his line
        // to the base.
        Play(CoachEvent.LoseBall, runSign, at + turn, CalculateUtility.GetAngleXZ(basePos - GetFootPos(), receipt.BallDir.Flat()) < 0);
    }

    float WatchPlayAtBase()
    {
        // While the runner is being held at his own base he doesn't turn; he just bends if he was
        // upright.
        if (info.HoldBase == manageMBase)
        {
            if (posture == CoachReadyType.Stand)
                Pose(CoachReadyType.Bend, CurTime);
            return 0;
        }

        float turn = isKneeling ? 0 : TurnTo(basePos, CurTime, fast: false);
        if (Instance.OFFENSE_MANAGER.GetRunnerByCurrentTargetBase(manageMBase, false) is not { } runner)
            return turn;
        // At third, an advancing runner who isn't forced gets the slide sign. For the others the
        // coach bends down after a short delay, unless he is bent already.
        if (!is1B && runner.isAdvance && !runner.isForce)
            SignalSlide(CurTime + turn);
        else if (posture != CoachReadyType.Bend)
            Pose(CoachReadyType.Bend, CurTime + turn + ReactionStartDelay_Slow);
        return turn;
    }

    void SignalSlide(float at)
    {
        if (isKneeling)
            Play(CoachEvent.DefenderThrow, 0, at);
        else
        {
            // The sign is made kneeling, so the pose goes first and the sign waits in reserve
            // until he is down.
            Pose(CoachReadyType.Kneel, at);
            Then(CoachEvent.DefenderThrow, 0, at + ChangeIdlePoseDelay);
        }
    }

    void EndTurn(CoachTurnEndType type, float at)
    {
        switch (type)
        {
            case CoachTurnEndType.Common:
                Pose(CoachReadyType.Stand, at + TurnEndReleaseDelay);
                break;
            case CoachTurnEndType.Stand:
                TurnThenPlay(Utility.MoundPos, at, CoachEvent.TurnEnd, (int)type);
                break;
            case CoachTurnEndType.MoveToRunner:
                // Taken before he moves and used twice: to stop CheerActDist short of the base,
                // and as his facing. A base 10 metres off with a distance of 2 makes a walk of 8.
                var toBase = (basePos - GetFootPos()).Normalized();
                at += TurnTo(basePos, CurTime, fast: false, force: true);
                at += Walk(basePos - toBase * CheerActDist, at, toBase);
                Then(CoachEvent.TurnEnd, (int)type, at);
                break;
        }
    }

    /// <summary>
    /// Returns 0 when an unforced turn is below 20 degrees, so the next step then begins at once.
    /// Without fast, 25 degrees takes RotateMinTime and 40 takes NormalRotateMotionTime.
    /// </summary>
    float TurnTo(Vector3 target, float at, bool fast = true, bool force = false) =>
        coachRotate.SetRotate(GetFootPos(), cObj.GetForward(), target, at, fast, force);

    /// <summary>
    /// Returns the seconds of the turn alone; the motion's own length isn't in it.
    /// </summary>
    float TurnThenPlay(Vector3 target, float at, CoachEvent motion, int variant)
    {
        float turn = TurnTo(target, at);
        Play(motion, variant, at + turn);
        return turn;
    }

    /// <summary>
    /// Motion and movement get the same start time, so that his legs and his position set off
    /// together. The distance is measured from where his feet are now.
    /// </summary>
    float Walk(Vector3 target, float at, Vector3 facing, bool fast = false)
    {
        Play(CoachEvent.Move, 0, at);
        return coachMove.SetMove(GetFootPos(), target, at, facing, fast);
    }

    void Play(CoachEvent motion, int variant, float at, bool mirror = false) =>
        coachAnim.SetCoachMotionInfo(new(motion, at, variant, mirror));

    /// <summary>
    /// Goes into the animator's reserve, so it can be planned together with a motion that has to
    /// come before it.
    /// </summary>
    void Then(CoachEvent motion, int variant, float at) => coachAnim.SetReseveMotion(new(motion, at, variant, false));

    void Pose(CoachReadyType type, float at) => Play(CoachEvent.Ready, (int)type, at);

    /// <summary>
    /// Ends a walk or a turn in the upright pose at the time the caller has added up.
    /// </summary>
    void ThenStand(float at) => Then(CoachEvent.Ready, (int)CoachReadyType.Stand, at);
}

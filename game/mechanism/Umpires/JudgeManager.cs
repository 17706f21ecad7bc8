/*
 * Turns moments of a play, such as a hit, a pitch result, a base call or a runner setting off,
 * into formation events, sent to JudgementFormationManager with or without one umpire's role.
 * Umpires are indexed by role minus ePP_JUDGE_H, and a slot stays null until Init_Judge gets a
 * body with an Animator. FiexedUpdate drives playback: it sends a pending turn, advances the
 * formation clock, plays the acts and then moves the pulled-off mask. Flags carry state between
 * calls, so a run for home noted by OnTagup changes the next pitch call.
 */
using static E_PLAYER_POSITION;
using Event = Tarq.Mechanism.JUDGEMENT_FORMATION_EVENT;

namespace Tarq.Mechanism;

/// <summary>Holds the four umpires, and turns what happens in a play into events of their formation.</summary>
public sealed class JudgeManager
{
    /// <summary>Above this launch angle, in degrees, the ball goes backwards.</summary>
    const float StraightUp = 90;

    /// <summary>Home plate, first, second and third base.</summary>
    readonly Judge?[] judges = new Judge?[4];

    /// <summary>A runner is stealing home: the plate umpire moves once the pitch has arrived.</summary>
    bool Need_Delay_To_MoveEvent;

    public JudgeManager() => JUDGE_FORMATION_MANAGER = new JudgementFormationManager(this);

    public JudgementFormationManager JUDGE_FORMATION_MANAGER { get; }

    /// <summary>The direction of the last ground ball's first bounce; positive towards first base.</summary>
    float hitAngle { get; set; }

    /// <summary>The umpire who called the last fly out.</summary>
    E_PLAYER_POSITION additionalJudgement_Role { get; set; } = ePP_JUDGE_H;

    /// <summary>A throw has left the hand, and the umpires have yet to turn after it.</summary>
    bool need_Addtional_Rotate_Behav { get; set; }
    bool IsAttachHelm { get; set; }
    /// <summary>
    /// OnHit sets this, and AttachJHelmetToHand clears it once it has put the mask back on his face
    /// and made a new copy.
    /// </summary>
    public bool IsRewind { get; private set; }

    static InfoContainer info => Instance.INFO_CONTAINER;
    static DefenseManager dManager => Instance.DEFENSE_MANAGER;
    static DHitCatchManager hitCatch => dManager.HIT_CATCH_MANAGER;
    static bool isPickOffThrow => dManager.THROW_MANAGER.Info.IsHold;
    /// <summary>
    /// Turns false once the catch play is done, after which OnBaseJudgement goes back to the umpire
    /// at the base. Judge.Update reads it too, to keep the umpires turning towards the catch.
    /// </summary>
    public static bool isFlyInTheAir => hitCatch is { IsFly: true, SetupDone: true, PlayDone: false };
    /// <summary>
    /// Skips the empty slots, so loops over the umpires need no null checks.
    /// </summary>
    IEnumerable<Judge> present => judges.OfType<Judge>();

    public void Initialize()
    {
        JUDGE_FORMATION_MANAGER.Initialize();
        ClearFlags();
    }

    void ClearFlags() => need_Addtional_Rotate_Behav = IsAttachHelm = IsRewind = Need_Delay_To_MoveEvent = false;

    /// <summary>
    /// An existing Judge is reused with the new body. A body without an Animator empties the slot,
    /// and an index outside 0 to 3 is ignored.
    /// </summary>
    public void Init_Judge(int idx, GameObject body)
    {
        if (idx < 0 || idx >= judges.Length)
            return;
        var judge = judges[idx] ?? new Judge();
        judges[idx] = judge.Initialize(ePP_JUDGE_H + idx, body) ? judge : null;
    }

    public Judge? GetJudge(E_PLAYER_POSITION role) => Utility.IsJudge(role) ? judges[role - ePP_JUDGE_H] : null;

    public Judge? FindJudgeOnBase(MBaseType mBase) => GetJudge(RoleAt(mBase));

    public Vector3 JudgePosition(E_PLAYER_POSITION role) => GetJudge(role)?.GetPos() ?? Utility.GetDefaultPosition(role, false);

    static E_PLAYER_POSITION RoleAt(MBaseType mBase) =>
        mBase switch
        {
            MBaseType.BaseH => ePP_JUDGE_H,
            >= MBaseType.Base1 and <= MBaseType.Base3 => ePP_JUDGE_H + (int)mBase,
            _ => ePP_NONE,
        };

    public void SetAllActive(bool flag) => ForAll(judge => judge.SetActive(flag));

    public void Pause() => ForAll(judge => judge.Pause());

    public void UnPause() => ForAll(judge => judge.UnPause());

    void ForAll(Action<Judge> act)
    {
        foreach (var judge in present)
            act(judge);
    }

    void TellAll(Event formationEvent, bool isFlyOut = false, bool isRewind = false) =>
        JUDGE_FORMATION_MANAGER.OnEvent(formationEvent, isFlyOut, isRewind);

    void Tell(MBaseType mBase, Event formationEvent) =>
        JUDGE_FORMATION_MANAGER.OnEvent(formationEvent, RoleAt(mBase), isFlyOut: false, isRewind: false);

    /// <summary>
    /// The umpires are reset before the event goes out, because Judge.Reset clears their acts and
    /// would wipe those that the event had queued. Unlike Reset, this leaves the flags and the
    /// formation manager's own state alone.
    /// </summary>
    public void SetupPosition()
    {
        ForAll(judge => judge.Reset());
        TellAll(Event.Ready_Stand);
    }

    public void Reset()
    {
        ForAll(judge => judge.Reset());
        JUDGE_FORMATION_MANAGER.Reset();
        GetJudge(ePP_JUDGE_H)?.ShowWornHelmet();
        ClearFlags();
        hitAngle = 0;
    }

    public void SetIsAttachHelm(bool flag) => IsAttachHelm = flag;

    public void SetIsRewind(bool flag) => IsRewind = flag;

    public void Set_Addtional_Rotate_Behav(bool flag) => need_Addtional_Rotate_Behav = flag;

    public void SetHelmetObject(GameObject hand, GameObject wornHelmet, GameObject helmetInHand) =>
        GetJudge(ePP_JUDGE_H)?.SetStateMachineObject(hand, wornHelmet, helmetInHand);

    public void FiexedUpdate()
    {
        // During a pick-off throw the flag stays set, so the turn waits until the throw no longer
        // counts as a hold.
        if (need_Addtional_Rotate_Behav && !isPickOffThrow)
        {
            // The offset relies on the Rotate_To events standing in the same order as the bases:
            // first base gives Rotate_To_1Base, second base the one after it.
            if (dManager.THROW_MANAGER.Info.TargetBase is >= MBaseType.Base1 and <= MBaseType.Relay and var target)
                TellAll(Event.Rotate_To_1Base + (target - MBaseType.Base1));
            // Cleared even when the target has no turn event, so each throw is looked at once.
            need_Addtional_Rotate_Behav = false;
        }
        JUDGE_FORMATION_MANAGER.SetCurTime(JUDGE_FORMATION_MANAGER.CurTime + Clock.fixedDelta);
        JUDGE_FORMATION_MANAGER.PlayAct_Judgement();
        // Runs after the acts, so that the mask takes the hand's place after the umpire has been
        // moved in this step.
        if (IsAttachHelm)
            GetJudge(ePP_JUDGE_H)?.Update_StateMachineOjbect();
    }

    public void OnEnterThrowEnd() => TellAll(Event.Ready);

    public void OnTurnEnd() => TellAll(Event.Turn_End);

    public void OnInningEnd()
    {
        GetJudge(ePP_JUDGE_H)?.ShowWornHelmet();
        TellAll(Event.InningEnd);
    }

    public void OnHold(MBaseType mBase)
    {
        if (mBase is >= MBaseType.Base1 and <= MBaseType.Base3)
            Tell(mBase, Event.Hold1B + (mBase - MBaseType.Base1));
    }

    public void OnTImeSign(MBaseType mBase)
    {
        if (mBase is MBaseType.Base2 or MBaseType.Base3)
            Tell(mBase, Event.Time_Sign);
    }

    public void OnWildPitch()
    {
        var pickUp = dManager.LOSE_BALL_CATCH_MANAGER;
        if ((pickUp.SetupDone || !pickUp.PlayDone) && pickUp.CatchPlayer != null && info.StealOrHoldOrWildPitch)
            TellAll(Event.WildPitch);
    }

    public void OnHit_Rewind() => OnHit(true);

    public void OnHit(bool isRewind)
    {
        // Set before the check for a hit, so a call without a hit still overwrites the flag.
        IsRewind = isRewind;
        if (!info.isHit)
            return;
        // Comes before the test for a fielder, since a home run is shown even when nobody is set
        // to catch the ball.
        if (info.hitResult == HitResult.Homerun)
            TellAll(Event.Homerun);
        else if (hitCatch.CatchPlayer == null)
            return;
        else if (hitCatch.IsFly)
            TellAll(hitCatch.CatchPlayerRole == ePP_C ? Event.Fly_Out_Catcher_Catch : Event.Fly_Ball, true, isRewind);
        else
        {
            hitAngle = CalculateUtility.GetHitBallAngle(Instance.BALL_MANAGER.ballPhysics.GetImpactPosition(0));
            TellAll(GroundBallEvent(hitAngle), false, isRewind);
        }
    }

    /// <summary>
    /// Both limits are inclusive: with 43 degrees, an angle of -43 gives Fair_3B, 43 gives Fair_1B
    /// and 42.9 gives Hit.
    /// </summary>
    static Event GroundBallEvent(float angle) =>
        angle switch
        {
            <= -JDefine.Judgement_Fair_Angle => Event.Fair_3B,
            >= JDefine.Judgement_Fair_Angle => Event.Fair_1B,
            _ => Event.Hit,
        };

    /// <summary>A fly out is called by the umpire nearest to the catch, anything else by the umpire at the base.</summary>
    public void OnBaseJudgement(MBaseType mBase, bool isOut)
    {
        if (!isFlyInTheAir)
        {
            Tell(mBase, isOut ? Event.Out : Event.Safe);
            return;
        }
        // The pairs compare distance first, and false sorts before true, so at equal distances the
        // umpire who called the last fly out wins. With no umpires present the result is null and
        // the former role is kept.
        var nearest = present.MinBy(judge =>
            (Vector3.Distance(judge.GetPos(), hitCatch.CatchPos), judge.playerRole != additionalJudgement_Role)
        );
        additionalJudgement_Role = nearest?.playerRole ?? additionalJudgement_Role;
        JUDGE_FORMATION_MANAGER.OnEvent(Event.Out, additionalJudgement_Role, isFlyOut: true, isRewind: false);
    }

    public void OnTurnResult()
    {
        switch (info.turnResult)
        {
            case TurnResult.Strike:
                CallPitch(Event.Strike);
                break;
            case TurnResult.StrikeOut:
                // A third strike that leaves the batter not out is shown as a plain strike, not as
                // a strikeout.
                CallPitch(info.hitResult == HitResult.NotOut ? Event.Strike : Event.SO);
                break;
            case TurnResult.Ball:
                CallPitch(Event.Ball);
                break;
            case TurnResult.BaseOnBalls:
                CallPitch(Event.BaseOnBall);
                break;
            case TurnResult.Out:
                TellAll(Event.Out);
                break;
            case TurnResult.Safe:
                TellAll(Event.Safe);
                break;
            case TurnResult.Foul:
                CallFoul();
                break;
            case TurnResult.HitByPitch:
                TellAll(Event.HitByPitch);
                break;
            case TurnResult.GroundRuleDouble or (>= TurnResult.SoloHomerun and <= TurnResult.Grandslam):
                TellAll(Event.Homerun);
                break;
        }
    }

    /// <summary>
    /// When a run for home is pending, the plate umpire gets RunToHB in place of the call, and the
    /// strike or ball is not sent. The flag is used up here; results that bypass this method, such
    /// as Foul or Out, leave it set until the next pitch call or Reset.
    /// </summary>
    void CallPitch(Event call)
    {
        if (Need_Delay_To_MoveEvent)
            Tell(MBaseType.BaseH, Event.RunToHB);
        else
            TellAll(call);
        Need_Delay_To_MoveEvent = false;
    }

    void CallFoul()
    {
        // The side is swapped for a ball that goes backwards: LRValue 5 with LHValue 100 gives
        // Inside_Foul_3B, while LRValue 5 with LHValue 30 gives a first-base event, inside or
        // outside by the impact distance. A foul fly sends an event only when the catcher is the
        // one to catch it.
        bool isToRight = info.LRValue > 0;
        if (hitCatch.IsFly)
        {
            if (hitCatch.CatchPlayerRole == ePP_C)
                TellAll(Event.Fly_Out_Catcher_Catch, true);
        }
        else if (info.LHValue > StraightUp)
            TellAll(isToRight ? Event.Inside_Foul_3B : Event.Inside_Foul_1B);
        else if (info.impactDistance < GameGlobal.Inst.inFieldDistance)
            TellAll(isToRight ? Event.Inside_Foul_1B : Event.Inside_Foul_3B);
        else
            TellAll(isToRight ? Event.Outside_Foul_1B : Event.Outside_Foul_3B);
    }

    /// <summary>A runner sets off. One who goes straight from his lead goes on a hit, to which the umpires react anyway.</summary>
    public void OnTagup(RunnerState prevState, MBaseType targetBase)
    {
        bool isFromLead = prevState is RunnerState.Wait or RunnerState.Lead or RunnerState.OverLead;
        // On a fly, runners are followed only while there are at most two outs.
        if (!isFromLead && (!hitCatch.IsFly || info.outCount <= 2))
            OnRunner_RunToBase(targetBase);
    }

    void OnRunner_RunToBase(MBaseType mBase)
    {
        // With no hit result yet and no pick-off, the move is held back for CallPitch; otherwise
        // RunToHB goes out at once. The offset below needs home to follow third base in MBaseType:
        // Base2 adds 0, Base3 adds 1 and BaseH adds 2. A run to first sends nothing.
        if (mBase == MBaseType.BaseH && info.hitResult == HitResult.None && !isPickOffThrow)
            Need_Delay_To_MoveEvent = true;
        else if (mBase is >= MBaseType.Base2 and <= MBaseType.BaseH)
            Tell(mBase, Event.RunTo2B + (mBase - MBaseType.Base2));
    }

    // Nothing in the game uses this.
    public void JudgeCompeteState(bool isCompete, MBaseType mBase)
    {
        if (info.hitResult != HitResult.StrikeOut)
            FindJudgeOnBase(mBase)?.isCompete = isCompete;
    }
}

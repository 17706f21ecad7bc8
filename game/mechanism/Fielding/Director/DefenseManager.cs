using static E_PLAYER_POSITION;

namespace Tarq.Mechanism;

/// <summary>The director of the fielders. It owns the defense clock, knows who has the ball, and answers every defense event.</summary>
public sealed partial class DefenseManager
{
    readonly List<DPlayReserveInfo> reservePlay = [];

    /// <summary>The formation group that was applied last.</summary>
    int CurrentFormationID { get; set; } = -1;

    /// <summary>When the ball of the pending throw leaves the hand.</summary>
    float InvokedThrowStartTIme;

    /// <summary>One more play has been granted although the turn could already end.</summary>
    bool EndSituationOneMoreThrow { get; set; }

    public DTimeExpectManager TIME_EXPECT_MANAGER { get; }
    public DActManager ACT_MANAGER { get; }
    public DHitCatchManager HIT_CATCH_MANAGER { get; }
    public DFieldFormationManager FIELD_FORMATION_MANAGER { get; }
    public DThrowManager THROW_MANAGER { get; }
    public DThrowCatchManager THROW_CATCH_MANAGER { get; }
    public DTagManager TAG_MANAGER { get; }
    public DRunToBaseManager RUN_TO_BASE_MANAGER { get; }
    DCatchIdleManager CATCH_IDLE_MANAGER { get; }
    public DUserControllManager USER_CONTROL_MANAGER { get; }
    public DLoseBallCatchManager LOSE_BALL_CATCH_MANAGER { get; }

    /// <summary>Pitcher first, right fielder last.</summary>
    public DPlayer?[] DefensePlayer { get; } = new DPlayer?[Instance.FielderCount];

    /// <summary>The defense clock runs.</summary>
    bool Play { get; set; }

    /// <summary>The defense clock. It starts again with the pitcher's motion, a steal, a pick-off, the hit and its rewind.</summary>
    public float CurTime { get; private set; }
    public bool isAfterRewind { get; private set; }
    public E_PLAYER_POSITION BallHavePlayer { get; private set; }

    /// <summary>Whose hand or glove carries the ball object.</summary>
    E_PLAYER_POSITION CurrentBallAttachPlayer { get; set; }

    /// <summary>The first play after the catch has been made.</summary>
    bool FirstDefenseAfterCatchDone { get; set; }

    /// <summary>There has been a close play at the plate in this turn.</summary>
    public bool CurTurn_BangBangPlay { get; private set; }

    BallManager BALL_MANAGER => Instance.BALL_MANAGER;
    public BallPhysics? Ball => BALL_MANAGER?.ballPhysics;

    static InfoContainer Info => Instance.INFO_CONTAINER;
    IEnumerable<DPlayer> Fielders => DefensePlayer.OfType<DPlayer>();

    public IEnumerable<DPlayer> FieldersFrom(E_PLAYER_POSITION first, E_PLAYER_POSITION last = E_PLAYER_POSITION.ePP_RF) =>
        Fielders.Where(fielder => fielder.DefenseRole >= first && fielder.DefenseRole <= last);

    public bool IsHitCatchPending => HIT_CATCH_MANAGER is { SetupDone: true, PlayDone: false };
    public bool IsPickUpPending => LOSE_BALL_CATCH_MANAGER is { SetupDone: true, PlayDone: false };
    public bool IsBallLoose => IsPickUpPending || LOSE_BALL_CATCH_MANAGER.OnJuggle;

    public DefenseManager()
    {
        TIME_EXPECT_MANAGER = new DTimeExpectManager(this);
        ACT_MANAGER = new DActManager(this);
        HIT_CATCH_MANAGER = new DHitCatchManager(this);
        FIELD_FORMATION_MANAGER = new DFieldFormationManager(this);
        THROW_MANAGER = new DThrowManager(this);
        THROW_CATCH_MANAGER = new DThrowCatchManager(this);
        RUN_TO_BASE_MANAGER = new DRunToBaseManager(this);
        USER_CONTROL_MANAGER = new DUserControllManager(this);
        TAG_MANAGER = new DTagManager(this);
        CATCH_IDLE_MANAGER = new DCatchIdleManager(this);
        LOSE_BALL_CATCH_MANAGER = new DLoseBallCatchManager(this);
        DInvokeManager.SetManager(this);
    }

    public void SetupDefensePlayer()
    {
        for (int i = 0; i < DefensePlayer.Length; i++)
            SetPlayer(i, Instance.GetDPlayer(i));
    }

    public void SetPlayer(int idx, DPlayer? player)
    {
        if (idx < 0 || idx >= DefensePlayer.Length)
            return;
        DefensePlayer[idx] = player;
        player?.ballOrCatcherPos = BallPos;
    }

    public DPlayer? GetDPlayer(int idx) => idx >= 0 && idx < DefensePlayer.Length ? DefensePlayer[idx] : null;

    public DPlayer? GetDPlayer(E_PLAYER_POSITION role) => GetDPlayer(role - ePP_P);

    bool IsAIControl() => Info.DefenseControlType == MControlType.AI;

    bool IsPlayerControl() => Info.DefenseControlType == MControlType.Player;

    bool IsReplayRecording() => Info.DefenseControlType == MControlType.Replay_Recording;

    public bool IsReplayPlaying() => Info.DefenseControlType == MControlType.Replay_Playing;

    /// <summary>This client decides for the fielders; otherwise they repeat what the other client or a replay says.</summary>
    public bool IsMyClientControl() => IsAIControl() || IsPlayerControl() || IsReplayRecording();

    public void SetPlay(bool bPlay)
    {
        Play = bPlay;
        if (bPlay && CurTime < 0)
            CurTime = 0;
    }

    public void SetBallHavePlayer(E_PLAYER_POSITION role)
    {
        BallHavePlayer = role;
        if (role == ePP_NONE)
            CurrentBallAttachPlayer = ePP_NONE;
    }

    /// <param name="role">None: whoever carries the ball now.</param>
    public void AttachBall(E_PLAYER_POSITION role, BallAttachType type)
    {
        if (role == ePP_NONE)
            role = CurrentBallAttachPlayer;
        if (GetDPlayer(role) is not { } fielder)
            return;
        CurrentBallAttachPlayer = role;
        if (type is BallAttachType.Hand or BallAttachType.Glove)
            BALL_MANAGER.CatchTheBall(type == BallAttachType.Hand ? fielder.model?.throwHand : fielder.model?.glove, fielder.transform);
    }

    /// <summary>Seconds until the batted or loose ball is fielded; -1 if nobody can field it.</summary>
    public float GetCatchRemainTime()
    {
        if (!HIT_CATCH_MANAGER.IsCatchInfoExist)
            return -1;
        if (IsHitCatchPending)
            return HIT_CATCH_MANAGER.Time - CurTime;
        return IsPickUpPending ? LOSE_BALL_CATCH_MANAGER.Time - CurTime : 0;
    }

    public float GetTagWaitTime() => CurTime - TAG_MANAGER.Info.StartTime;

    /// <summary>The point on the ground that fielders at rest face: the ball, or the man who is about to get it.</summary>
    public Vector3 BallPos()
    {
        if (Ball is not { } ball)
            return Vector3.Zero;
        if (FIELD_FORMATION_MANAGER.CurEvent is FIELD_FORMATION_EVENT.Runner_Steal or FIELD_FORMATION_EVENT.Pitcher_Hold)
            return BallHavePlayer == ePP_P ? Utility.MoundPos : Vector3.Zero;
        var fielder = GetDPlayer(BallHavePlayer);
        if (IsHitCatchPending)
            fielder = HIT_CATCH_MANAGER.CatchPlayer ?? fielder;
        if (THROW_MANAGER is { SetupDone: true, PlayDone: true } && THROW_CATCH_MANAGER.IsPending)
            fielder = THROW_CATCH_MANAGER.Player ?? fielder;
        return fielder?.FootStepPos ?? ball.GetPosition().Flat();
    }

    /// <summary>The camera looks where the ball will be fielded.</summary>
    public Vector3 GetBallPos_For_Camera()
    {
        if (LOSE_BALL_CATCH_MANAGER is { SetupDone: true, CatchPlayer: not null } pickUp)
        {
            bool isStillLoose = pickUp.PlayDone && BALL_MANAGER.ballType == BallType.LoseBall;
            return (isStillLoose ? BALL_MANAGER.GetBallPos() : pickUp.CatchPos).Flat();
        }
        return HIT_CATCH_MANAGER is { SetupDone: true, MotionData: not null }
            ? HIT_CATCH_MANAGER.CatchPos.Flat()
            : BALL_MANAGER.GetBallPos();
    }

    /// <summary>No catch, throw, run, pick-up or tag is under way.</summary>
    /// <param name="tagException">A tag counts only if it is at the base that the user asks for.</param>
    bool IsPlayDone(bool tagException = false, bool fromThrowCatch = false, MBaseType UserControl = MBaseType.None)
    {
        bool isMissedFoul = Info.isFoul && HIT_CATCH_MANAGER.IsCatchFail;
        if (
            IsHitCatchPending
            || isMissedFoul
            || THROW_MANAGER.IsPending
            || THROW_CATCH_MANAGER.IsPending
            || RUN_TO_BASE_MANAGER.IsPending
            || IsBallLoose
        )
            return false;
        if (!TAG_MANAGER.IsPending)
            return true;
        return tagException && (UserControl == MBaseType.None || UserControl != TAG_MANAGER.Base);
    }

    /// <summary>The fielders' share of the test whether a play is over.</summary>
    public bool IsEnableTurnEnd()
    {
        if (IsHitCatchPending || TAG_MANAGER.IsPending || IsBallLoose)
            return false;
        return FirstDefenseAfterCatchDone || !(THROW_MANAGER.IsPending || THROW_CATCH_MANAGER.IsPending || RUN_TO_BASE_MANAGER.IsPending);
    }

    public void DUpdate(bool bFixed)
    {
        if (!Play)
            return;
        CurTime += bFixed ? Clock.fixedDelta : Clock.delta;
        DInvokeManager.Update();
        if (InvokedThrowStartTIme < CurTime && DInvokeManager.IsInvoking(nameof(OnThrowBallStart)))
        {
            DInvokeManager.RemoveInvoke(nameof(OnThrowBallStart));
            OnThrowBallStart();
        }
        foreach (var fielder in DefensePlayer)
            fielder?.Update(CurTime, Ball);
        WatchRunners();
        FIELD_FORMATION_MANAGER.Update(CurTime, null);
    }

    /// <summary>
    /// This client decides for the fielders from now on. If that happens in a play, the man with the ball has no plan yet, and perhaps nobody
    /// goes after a ball that has got away.
    /// </summary>
    public void OnTakenOver()
    {
        if (!CATCH_IDLE_MANAGER.SetupDone)
            CATCH_IDLE_MANAGER.Setup(GetDPlayer(BallHavePlayer), 0);
        if (
            FIELD_FORMATION_MANAGER.Set_Behaviour_ByHost
            && BALL_MANAGER.ballType == BallType.LoseBall
            && BallHavePlayer == ePP_NONE
            && !IsChaseScheduled
        )
            ChaseAbandonedBall();
    }

    /// <summary>The man with the ball thinks again when a runner changes his mind.</summary>
    void WatchRunners()
    {
        if (CATCH_IDLE_MANAGER.SetupDone && CATCH_IDLE_MANAGER.Update())
        {
            BaseDefense();
            if (!IsPlayDone())
                CATCH_IDLE_MANAGER.Reset();
        }
        if (TAG_MANAGER.IsPending && !TAG_MANAGER.Update())
        {
            CancelTag(false);
            CATCH_IDLE_MANAGER.Setup(GetDPlayer(BallHavePlayer), DDefine.Idle_Check_Time_After_Tag);
        }
        // The other client has begun this tag, and is gone.
        else if (TAG_MANAGER.IsPending && IsMyClientControl() && !isTagScheduled)
            OnReadyTag();
    }

    /// <summary>Schedules a call for a time on the defense clock.</summary>
    void InvokeAt(string key, InvokeFunc func, float time) => DInvokeManager.Invoke(key, func, time - CurTime);

    /// <summary>Forgets the play. The clock and the holder of the ball stay as they are.</summary>
    public void Reset()
    {
        isAfterRewind = false;
        foreach (var fielder in Fielders)
        {
            fielder.Reset(true);
            fielder.RenewPlayKey();
        }
        HIT_CATCH_MANAGER.Reset();
        TAG_MANAGER.Reset();
        CATCH_IDLE_MANAGER.Reset();
        ResetPlaysAfterCatch();
        FIELD_FORMATION_MANAGER.Reset(true);
        InvokedThrowStartTIme = 0;
        Info.SetHitBallCatchType(HITBALL_CATCH_TYPE.None);
        Info.SetStealOrHoldOrWildPitch(false);
        Info.SetNotOut(false);
        Info.HoldBase = MBaseType.None;
        FirstDefenseAfterCatchDone = EndSituationOneMoreThrow = CurTurn_BangBangPlay = false;
        ClearReserve();
    }

    void ResetPlaysAfterCatch()
    {
        THROW_MANAGER.Reset();
        THROW_CATCH_MANAGER.Reset();
        RUN_TO_BASE_MANAGER.Reset();
        TIME_EXPECT_MANAGER.Reset();
        USER_CONTROL_MANAGER.Reset();
        LOSE_BALL_CATCH_MANAGER.Reset();
        DInvokeManager.Reset();
    }

    // Nothing in the game uses this.
    public HIT_CATCH_SPEED_TYPE GetHitCatchSpeedType() => HIT_CATCH_MANAGER.Info?.CatchSpeedType ?? HIT_CATCH_SPEED_TYPE.SafeSpeed;
}

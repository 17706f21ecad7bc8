namespace Tarq.Mechanism;

/// <summary>Who picks up a loose ball, where and when. The ball's own clock starts anew when it gets loose.</summary>
public sealed class DLoseBallCatchManager(DefenseManager dManager)
{
    /// <summary>Seconds after his recovery at which a fielder expects to reach a ball that he dropped.</summary>
    const float ExpectedPickUpTime = 1;

    public bool SetupDone { get; private set; }
    public bool PlayDone { get; private set; }

    /// <summary>The ball is about to slip from a fielder's hand.</summary>
    public bool OnJuggle { get; private set; }
    public DHitCatchInfo Info { get; private set; } = new();

    /// <summary>When the ball got loose.</summary>
    float StartTime { get; set; }
    bool IsWildPitch { get; set; }

    public float Time => Info.Time;
    public DPlayer? CatchPlayer => Info.Player;
    public Vector3 CatchPos => Info.Position;
    public DHitCatchMotionInfo? MotionData => Info.MotionInfo;
    public HIT_CATCH_MOVE_TYPE MoveType => Info.MoveType;

    public void Reset()
    {
        SetupDone = PlayDone = OnJuggle = false;
        Info = new DHitCatchInfo();
    }

    public void SetPlayDone(bool flag) => PlayDone = flag;

    public void SetJuggled(bool flag) => OnJuggle = flag;

    /// <summary>A fielder runs the ball down, starting after a delay.</summary>
    public void Setup_CatchMiss(DPlayer player, BallPhysics ball, float defaultDelay, bool isWildPitch)
    {
        StartTime = dManager.CurTime;
        IsWildPitch = isWildPitch;
        float time = DLoseBallCatchFunc.CalcLoseBallCatchTime(player, ball, defaultDelay);
        Setup_CatchMiss_Action(player, StartTime + time, ball.GetPosition(time));
    }

    public void Setup_CatchMiss_Action(DPlayer player, float endTime, Vector3 endPos)
    {
        SetupDone = true;
        PlayDone = false;
        bool isCatcher = player.DefenseRole == E_PLAYER_POSITION.ePP_C;
        Info.SetMotionInfo(DHitCatchMotionInfoTBL.GetData(isCatcher ? CatchMotionIds.CatcherChase : CatchMotionIds.Chase));
        Info.Setup(player, false, endPos.Flat(), endTime, 0, HIT_CATCH_SPEED_TYPE.SafeSpeed);
        Info.SetMoveType(IsWildPitch ? HIT_CATCH_MOVE_TYPE.WILD_PITCH_BALL_CHASE : HIT_CATCH_MOVE_TYPE.LOSE_BALL_CHASE);
    }

    /// <summary>A fielder picks up the ball that he has just dropped.</summary>
    public void Setup_Fumble(DPlayer player, BallPhysics ball)
    {
        StartTime = dManager.CurTime;
        ChoosePickUp(player, ball.GetPosition(DDefine.LoseBallDelay + ExpectedPickUpTime));
        float time = DDefine.LoseBallDelay + (MotionData?.MotionTime ?? DDefine.CatchReactionTime);
        Info.Setup(player, false, ball.GetPosition(time).Flat(), StartTime + time, 0, HIT_CATCH_SPEED_TYPE.SafeSpeed);
        Info.SetMoveType(HIT_CATCH_MOVE_TYPE.NO_MOTION_MOVE);
    }

    /// <summary>Chooses the motion again, since he has moved and turned in the meantime.</summary>
    public void ReSetup_Motion(DPlayer player, BallPhysics ball) => ChoosePickUp(player, ball.GetPosition(Time - StartTime));

    void ChoosePickUp(DPlayer player, Vector3 ballPos)
    {
        SetupDone = true;
        PlayDone = OnJuggle = false;
        int motion = DPlayerFunc.CalcDirection(player.forwadVector(), player.isLeftHand, ballPos - player.FootStepPos, out _) switch
        {
            DEFENSE_DIRECTION.Back => CatchMotionIds.PickUpBack,
            DEFENSE_DIRECTION.ForeHand => CatchMotionIds.PickUpForeHand,
            DEFENSE_DIRECTION.BackHand => CatchMotionIds.PickUpBackHand,
            _ => CatchMotionIds.PickUpFront,
        };
        Info.SetMotionInfo(DHitCatchMotionInfoTBL.GetData(motion));
    }
}

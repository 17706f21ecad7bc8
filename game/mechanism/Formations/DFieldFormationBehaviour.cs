using static Tarq.Mechanism.DFieldFormationFunction;
using static Tarq.Mechanism.FIELD_FORMATION_BEHAVIOUR;

namespace Tarq.Mechanism;

/// <summary>One order for a fielder who doesn't play the ball: where to, from when until when, and in which motion.</summary>
public sealed partial class DFieldFormationBehaviour
{
    /// <summary>Metres before the base at which a covering fielder begins to stop.</summary>
    const float ApproachDistance = 1;

    /// <summary>Seconds that the pitcher runs toward first on a grounder to the right side.</summary>
    const float CoverTryTime = 2;

    public readonly FIELD_FORMATION_BEHAVIOUR actionType;
    public readonly DPlayer Player;

    /// <summary>When he begins; a try for a passing ball (Hustle_To_Ball) begins at the hit, and has here when he meets the ball.</summary>
    public float startTime;

    /// <summary>The target; home plate for the kinds that have none.</summary>
    public Vector3 endPos;

    /// <summary>When the fielder is done; 0 for the kinds that don't end.</summary>
    public float endTime;

    /// <summary>A reservation lapses at this time.</summary>
    public float NeverPlayAfter = float.MaxValue;

    /// <summary>Not yet turned into acts.</summary>
    public bool needPlayAction = true;

    /// <summary>When a reaction or a dive comes up to speed.</summary>
    public float motionActivateTime;

    /// <summary>The motion. Given as -1 it is chosen for a try at a liner, given as 0 for the pitcher's reaction.</summary>
    public int parameter { get; private set; }

    public bool IsEndAct => actionType is >= Hit_Catch_End_Act and <= LoseBall_Catch_End_Act;

    static DefenseManager Defense => Instance.DEFENSE_MANAGER;
    static DHitCatchManager Hit => Defense.HIT_CATCH_MANAGER;
    static InfoContainer Situation => Instance.INFO_CONTAINER;
    static BallPhysics? Ball => Defense.Ball;

    public DFieldFormationBehaviour(DPlayer p, FIELD_FORMATION_BEHAVIOUR action, Vector3 targetPos, float StartTime, int param)
    {
        Player = p;
        actionType = action;
        parameter = param;
        startTime = StartTime <= 0 && NeedsReactionTime(action) ? DDefine.Default_Base_Cover_Delay : StartTime;
        Setup(targetPos.Flat());
    }

    static bool NeedsReactionTime(FIELD_FORMATION_BEHAVIOUR action) =>
        action
            is Look_Hit_Ball
                or Dash_To_Ball
                or Cover_To_Base
                or Cover_Near_Base
                or Base_BackUp_1B
                or Base_BackUp_HB
                or Move_To_Relay
                or Pitcher_1B_Cover_Try;

    void Setup(Vector3 target)
    {
        var foot = Player.FootStepPos;
        switch (actionType)
        {
            case Dash_To_Ball or Cover_Near_Base or Base_BackUp_1B or Base_BackUp_HB or Backup_OutField_Catch_Fail_Ball:
                Travel(target, Calc_SafeZoneSpeed(foot, target, Player));
                break;
            case Stop_Dash_To_Ball or Go_Dugout or LoseBall_CatchAct or (>= Hit_Catch_End_Act and <= LoseBall_Catch_End_Act):
                endPos = target;
                break;
            case Cover_To_Base:
                var shortOfBase =
                    Vector3.Distance(foot, target) <= ApproachDistance ? foot : Utility.ExtendVector(foot, target, -ApproachDistance);
                Travel(shortOfBase, Calc_SafeZoneSpeed(foot, shortOfBase, Player));
                break;
            case Cover_To_Base_Full_Speed:
                Travel(target, Calc_SpeedBaseCover(foot, target));
                break;
            case Approching_Base:
                Travel(target, DDefine.Approching_Base_Time);
                break;
            case Jog_Near_Base or Move_To_Defense_Position:
                Travel(target, Calc_WalkBaseCover(foot, target));
                break;
            case Walk_Near_Base:
                Travel(target, Calc_Walk(foot, target));
                break;
            case Base_Hold_Ready:
                Travel(target, 0);
                break;
            case Move_To_Relay:
                var cutOff = RelayPoint() ?? target;
                Travel(cutOff, Calc_SlowBaseCover(foot, cutOff));
                break;
            case Pitcher_1B_Cover_Try:
                Travel(Utility.GetAwayPosition(foot, target, Player.Safe_Speed_By_Time(CoverTryTime) * CoverTryTime), CoverTryTime);
                break;
            case Avoid_Throw_Ball_Ready or Avoid_Throw_Ball:
                Travel(target, DDefine.Avoid_Throw_Ball_Time);
                break;
            case Look_Hit_Ball_Pitcher:
                SetupPitcherReaction(target);
                break;
            case Hustle_LineDrive_Pitcher:
                SetupPitcherStab(target);
                break;
            case Hustle_To_Ball:
                SetupHustleRun(target);
                break;
            case Hustle_To_Ball_Action:
                SetupHustleLunge(target);
                break;
            case Hustle_LineDrive_Infielder:
                SetupDive(target);
                break;
            case Hustle_To_Texas_Fly_Ball:
                SetupBloopChase(target);
                break;
        }
    }

    void Travel(Vector3 target, float duration)
    {
        endPos = target;
        endTime = startTime + duration;
    }

    Vector3? RelayPoint()
    {
        var loose = Defense.LOSE_BALL_CATCH_MANAGER;
        if (loose.SetupDone)
            return CalcRelayPos(Player, startTime, loose.Time, loose.CatchPos);
        return Hit.SetupDone ? CalcRelayPos(Player, startTime, Hit.Time, Hit.CatchPos) : null;
    }
}

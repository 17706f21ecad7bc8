/*
 * Keeps one fielder's run to a base with the ball: who runs, from where to where, and when he
 * starts and arrives. Setup works these values out of a planned play and passes them to
 * Setup_Detail, which also takes them ready-made. A run is pending from a successful setup until
 * PlayDone is set from outside.
 */
namespace Tarq.Mechanism;

/// <summary>Holds the run of a fielder who carries the ball to a base himself.</summary>
public sealed class DRunToBaseManager(DefenseManager dManager)
{
    public readonly DRunToBaseInfo Info = new();

    public bool SetupDone { get; private set; }
    public bool PlayDone { get; set; }
    public bool IsPending => SetupDone && !PlayDone;

    public float Time => Info.Time;
    public DPlayer? Player => Info.Player;
    public MBaseType Base => Info.Base;

    public void Reset()
    {
        SetupDone = PlayDone = false;
        Info.Init();
    }

    public void Setup(DBaseDefenseTimeInfo? play)
    {
        // Clearing first means that a null play, or one without a player, leaves no run pending
        // instead of the previous one.
        Reset();
        if (play?.Player is not { } carrier)
            return;
        var bag = Utility.GetBasePos(play.Base);
        // The arrival is a clock time, not a duration: a start at 12 with a ReachTime of 1.5 gives
        // 13.5.
        Setup_Detail(carrier.DefenseRole, play.Base, play.StartTime, play.GetReachTime(), carrier.FootStepPos, bag, play.RunForTag ? 1 : 0);
    }

    public void Setup_Detail(
        E_PLAYER_POSITION playerRole,
        MBaseType TargetBase,
        float fStartTime,
        float fEndTime,
        Vector3 startPos,
        Vector3 endPos,
        int MoveType
    )
    {
        Reset();
        if (dManager.GetDPlayer(playerRole) is not { } carrier)
            return;

        Info.Player = carrier;
        Info.Base = TargetBase;
        Info.StartTime = fStartTime;
        Info.Time = fEndTime;
        Info.Start_Pos = startPos;
        Info.End_Pos = endPos;
        Info.MoveType = MoveType;
        SetupDone = true;
    }
}

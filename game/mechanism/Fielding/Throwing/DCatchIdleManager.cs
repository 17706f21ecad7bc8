namespace Tarq.Mechanism;

/// <summary>Watches the runners for a fielder who holds the ball and has no play to make.</summary>
public sealed class DCatchIdleManager(DefenseManager dManager)
{
    /// <summary>A runner was between bases when the watch began: then every look is a reason to decide again.</summary>
    bool runnersWereMoving;

    public bool SetupDone { get; private set; }
    DPlayer? Player { get; set; }
    float LastCheckTime { get; set; }

    public void Reset()
    {
        SetupDone = runnersWereMoving = false;
        Player = null;
        LastCheckTime = 0;
    }

    public void Setup(DPlayer? player, float CheckTimeDelay)
    {
        if (player == null)
            return;
        Player = player;
        SetupDone = true;
        LastCheckTime = dManager.CurTime + CheckTimeDelay;
        runnersWereMoving = RunnersAreMoving;
    }

    /// <summary>True when the fielder should decide again.</summary>
    public bool Update()
    {
        if (!SetupDone || dManager.CurTime <= LastCheckTime + DDefine.Idle_Check_Time)
            return false;

        bool changed = Check();
        if (changed)
            Setup(Player, 0);
        LastCheckTime = dManager.CurTime;
        return changed;
    }

    bool Check() => runnersWereMoving || RunnersAreMoving;

    static bool RunnersAreMoving => Array.Exists(Bases.FirstToHome, target => RunnerChecks.HeadingFor(target).IsBetweenBases());
}

namespace Tarq.Mechanism;

/// <summary>Remembers a base button that the user pressed before his fielder could play the ball.</summary>
public sealed class DUserControllManager(DefenseManager dManager)
{
    public MBaseType ReservedBase { get; private set; }

    public void Reset() => ReservedBase = MBaseType.None;

    /// <summary>True when the play can start now; otherwise the base is remembered.</summary>
    public bool OnBaseButton(MBaseType Base)
    {
        if (IsBallReady() || dManager.GetDPlayer(dManager.BallHavePlayer) is { IsBallHaveState: true })
        {
            // He has thought better of what he ordered before.
            Reset();
            return true;
        }

        var receipt = dManager.THROW_CATCH_MANAGER;
        bool alreadyOnItsWay = receipt.IsPending && receipt.Base == Base;
        ReservedBase = alreadyOnItsWay ? MBaseType.None : Base;
        return false;
    }

    bool IsBallReady()
    {
        if (dManager.IsHitCatchPending || dManager.IsBallLoose)
            return false;
        if (Instance.OFFENSE_MANAGER.isStealScene && !Instance.INFO_CONTAINER.StealOrHoldOrWildPitch)
            return false;

        var receipt = dManager.THROW_CATCH_MANAGER;
        bool throwIsOver = dManager.THROW_MANAGER.SetupDone
            ? dManager.THROW_MANAGER.PlayDone && receipt.SetupDone && receipt.PlayDone
            : !receipt.SetupDone;
        return throwIsOver && !dManager.RUN_TO_BASE_MANAGER.IsPending;
    }
}

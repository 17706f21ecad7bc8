namespace Tarq.Mechanism;

public static partial class CalculateUtility
{
    /// <summary>A throw from nearer to home plate than this comes along the runner's lane to first base.</summary>
    const float runningLaneRange = 15;

    /// <summary>Metres by which a runner is taken to overrun his base.</summary>
    const float overrun = 5;

    /// <summary>The batter's last stride before first base.</summary>
    static readonly Vector3 firstBaseApproach = new(18, 0, 16);

    public static float CalcDistance_Runner2Base(E_PLAYER_POSITION role, MBaseType _target) =>
        Instance.GetRunner(role) is { } runner ? Vector3.Distance(runner.GetPosition, Utility.GetBasePos(_target)) : 0;

    /// <summary>Where a fielder stands on a base for a throw: towards the thrower, or behind the bag when that is farther from the runner's way.</summary>
    public static Vector3 CalcFeetAdjustBaseCoverPos(MBaseType baseType, Vector3 targetPlayerPos, bool isLeftHand, out bool originalFeet)
    {
        var bag = Utility.GetBasePos(baseType);
        float side = isLeftHand ? 1 : -1;
        var front = CalcAdjustXZPosition(targetPlayerPos - bag, bag, 0.3f * side, 0.3f);
        var behind = CalcAdjustXZPosition(targetPlayerPos - bag, bag, -0.5f * side, -0.4f);

        originalFeet = true;
        if (IncomingRunner(baseType, targetPlayerPos) is { } runner)
        {
            var end = runner + bag.Normalized() * (Vector3.Distance(runner, bag) + overrun);
            originalFeet = !(DistanceBetweenPointAndLine(behind, runner, end) > DistanceBetweenPointAndLine(front, runner, end));
        }
        if (
            baseType == MBaseType.Base1
            && Instance.DEFENSE_MANAGER.THROW_MANAGER is { SetupDone: true, PlayDone: false, Info.IsCatcherNotoutBlockThrow_L: true }
        )
            originalFeet = isLeftHand;
        return originalFeet ? front : behind;
    }

    /// <summary>The place of the runner who could collide with the fielder on this base.</summary>
    static Vector3? IncomingRunner(MBaseType baseType, Vector3 thrower)
    {
        if (AIFunc.GetBaseAheadRunner(baseType) is not { isBaseReach: false, model: not null } runner)
            return null;
        if (baseType != MBaseType.Base1)
            return runner.GetFootStepPos;
        if (thrower.Flat().Length() > runningLaneRange)
            return null;
        return runner.runState is RunDirection.RunTo1B or RunDirection.OnBatterBox ? firstBaseApproach : runner.GetFootStepPos;
    }
}

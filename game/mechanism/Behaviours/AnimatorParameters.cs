/*
 * Names the animator parameters of fielders, batter and runners as enum members, so a member's
 * spelling has to match the controller's. Each enum closes with a total that equals the number of
 * members before it, so new parameters belong above it.
 */
namespace Tarq.Mechanism;

/// <summary>Parameters of the fielders' controller, by their names there.</summary>
public enum E_PARAMETER_DEFENDER
{
    PitcherWait,
    bPitcherThrow,
    bPitcherHold,
    bHit,
    nPitcherThrowType,
    bCatcherCatch,
    bCatcherCatchEnd,
    CatcherCatchType,
    CatcherCatchDetailType,
    tSituationP,
    tSituationC,
    tSituationD,
    SituationType,
    SituationDetailType,
    bHomerunDerbyMode,
    TOTAL,
}

/// <summary>Parameters of the offense controller that batter and runners share.</summary>
public enum atk_common
{
    tCurrBatter,
    tEvent,
    bLeft,
    bOut,
    nEventType,
    nEventDetailType,
    tRunnerArrive,
    Advance,
    bMirror,
    total,
}

public enum atk_batter
{
    bBunt,
    bReady,
    bHit,
    nHitStep,
    nStrikeZone,
    nSwing,
    nBatterValue,
    fHitBlendX,
    fHitBlendY,
    NotOut,
    total,
}

public enum atk_runner
{
    nCastType,
    nRunnerEventValue,
    nEndType,
    total,
}

/// <summary>
/// fHitBlendX is 0 here but 7 in atk_batter, so values of the two enums can't be interchanged.
/// </summary>
public enum runner_blend
{
    fHitBlendX,
    fHitBlendY,
    LookDirBlend,
    total,
}

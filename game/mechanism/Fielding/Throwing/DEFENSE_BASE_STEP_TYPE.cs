namespace Tarq.Mechanism;

/// <summary>How a fielder who carries the ball steps on the base.</summary>
public enum DEFENSE_BASE_STEP_TYPE
{
    BASE_STEP_RUN = 1,
    BASE_STEP_STEP_LONG,
    BASE_STEP_STEP_SHORT,
}

namespace Tarq.Mechanism;

/// <summary>The kinds of play records that two clients exchange.</summary>
public enum MECHANISM_PACKET_TYPE
{
    None,
    RUNNER_BASE_REACH,
    RUNNER_CHANGE_TO_BASE,
    RUNNER_SET_STATE,
    RUNNER_MOVE,
    RUNNER_MOTION,
    DEFENDER_RUN_TO_BASE,
    DEFENDER_THROW,
    DEFENDER_TAG,
    DEFENDER_FORMATION_BEHAV,
}

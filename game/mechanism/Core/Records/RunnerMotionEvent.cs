using static Tarq.Mechanism.RecordFields;

namespace Tarq.Mechanism;

/// <summary>A runner's next motion, from the other client.</summary>
public struct RunnerMotionEvent
{
    public E_PLAYER_POSITION playerRole;
    public RMotionType motionType;
    public float playTime;
    public int param;
    public int detail;

    public readonly bool IsValid => IsBatterOrRunner(playerRole) && Enum.IsDefined(motionType) && AreFinite(playTime);
}

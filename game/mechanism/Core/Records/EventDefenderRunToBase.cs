/*
 * Carries a fielder's run from the deciding client to the other. From fills the record from the
 * local run, Fields writes or reads it, and IsValid is asked by MPlaySetter before the run is
 * played.
 */
using Net;
using static Tarq.Mechanism.RecordFields;

namespace Tarq.Mechanism;

/// <summary>A fielder's run to a base with the ball, as it travels.</summary>
public struct EventDefenderRunToBase : IFields
{
    public E_PLAYER_POSITION playerRole;
    public MBaseType TargetBase;
    public float fStartTime;
    public float fEndTime;
    public float fStartPosX;
    public float fStartPosZ;
    public float fEndPosX;
    public float fEndPosZ;
    public int MoveType;

    public readonly bool IsValid =>
        Utility.IsDefenser(playerRole)
        && Enum.IsDefined(TargetBase)
        && ArePlausible(fStartTime, fEndTime, fStartPosX, fStartPosZ, fEndPosX, fEndPosZ);

    /// <summary>
    /// The order of these calls is the layout for both directions, so a change here must reach both
    /// clients together.
    /// </summary>
    public void Fields(Wire w)
    {
        w.Byte(ref playerRole).Byte(ref TargetBase).Float(ref fStartTime).Float(ref fEndTime);
        w.Float(ref fStartPosX).Float(ref fStartPosZ).Float(ref fEndPosX).Float(ref fEndPosZ).Int(ref MoveType);
    }

    /// <summary>
    /// Heights are left out, and the receiver puts both ends of the run at height 0.
    /// </summary>
    public static EventDefenderRunToBase From(DRunToBaseInfo run) =>
        new()
        {
            playerRole = run.Player?.DefenseRole ?? E_PLAYER_POSITION.ePP_NONE,
            TargetBase = run.Base,
            fStartTime = run.StartTime,
            fEndTime = run.Time,
            fStartPosX = run.Start_Pos.X,
            fStartPosZ = run.Start_Pos.Z,
            fEndPosX = run.End_Pos.X,
            fEndPosZ = run.End_Pos.Z,
            MoveType = run.MoveType,
        };
}

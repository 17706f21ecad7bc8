/*
 * Carries one formation move of a fielder: who, what, when and where to. From fills it, Fields
 * moves it over the wire, and IsValid checks it before MPlaySetter hands it on.
 */
using Net;
using static Tarq.Mechanism.RecordFields;

namespace Tarq.Mechanism;

/// <summary>A formation behaviour, as it travels.</summary>
public struct EventFormationBehav : IFields
{
    /// <summary>
    /// Kept as a raw byte, and cast to the enum only where it is checked.
    /// </summary>
    public byte defenseRole;
    public byte actionType;
    public float startTime;
    public float endTime;
    public float posX;
    public float posZ;

    public readonly bool IsValid =>
        Utility.IsDefenser((E_PLAYER_POSITION)defenseRole)
        && Enum.IsDefined((FIELD_FORMATION_BEHAVIOUR)actionType)
        && ArePlausible(startTime, endTime, posX, posZ);

    public void Fields(Wire w) =>
        w.Byte(ref defenseRole).Byte(ref actionType).Float(ref startTime).Float(ref endTime).Float(ref posX).Float(ref posZ);

    /// <summary>
    /// The behaviour must have a player, as no ePP_NONE is put in for a missing one.
    /// </summary>
    public static EventFormationBehav From(DFieldFormationBehaviour behav) =>
        new()
        {
            defenseRole = (byte)behav.Player.DefenseRole,
            actionType = (byte)behav.actionType,
            startTime = behav.startTime,
            endTime = behav.endTime,
            posX = behav.endPos.X,
            posZ = behav.endPos.Z,
        };
}

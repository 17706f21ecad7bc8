namespace Tarq.Mechanism;

/// <summary>A play from the other client that waits until its fielder holds the ball here too.</summary>
public sealed class DPlayReserveInfo
{
    public readonly E_PLAYER_POSITION role;
    public readonly DEFENSE_PLAY_RESERVE_TYPE type;
    public readonly EventDefenderThrow throwPacket;
    public readonly EventDefenderRunToBase runtobasePacket;
    public bool playDone;

    public DPlayReserveInfo(E_PLAYER_POSITION role, EventDefenderThrow packet) =>
        (this.role, type, throwPacket) = (role, DEFENSE_PLAY_RESERVE_TYPE.Throw, packet);

    public DPlayReserveInfo(E_PLAYER_POSITION role, EventDefenderRunToBase packet) =>
        (this.role, type, runtobasePacket) = (role, DEFENSE_PLAY_RESERVE_TYPE.Runtobase, packet);
}

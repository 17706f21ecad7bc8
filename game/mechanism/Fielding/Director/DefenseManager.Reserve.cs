namespace Tarq.Mechanism;

// The other client's plays can arrive before their fielder has the ball here. They wait for him.
partial class DefenseManager
{
    public void ReserveDefensePacket(EventDefenderThrow packet) => reservePlay.Add(new DPlayReserveInfo(packet.throwPlayerRole, packet));

    public void ReserveDefensePacket(EventDefenderRunToBase packet) => reservePlay.Add(new DPlayReserveInfo(packet.playerRole, packet));

    /// <summary>Plays the first play that waits for the holder.</summary>
    public void PlayReserve()
    {
        if (reservePlay.Find(play => !play.playDone && play.role == BallHavePlayer) is not { } next)
            return;

        next.playDone = true;
        if (next.type == DEFENSE_PLAY_RESERVE_TYPE.Throw)
            MPlaySetter.OnDefenderThrow(next.throwPacket);
        else if (next.type == DEFENSE_PLAY_RESERVE_TYPE.Runtobase)
            MPlaySetter.OnDefenderRunToBase(next.runtobasePacket);
    }

    void ClearReserve() => reservePlay.Clear();
}

using Tarq.Mechanism;

namespace Match;

/// <summary>The messages of a match that two clients play.</summary>
// TODO(later): all bodies, the play records of the Sender port, and the receivers.
public sealed class MatchProtocol(GameManager gameMgr) : CallBackManager.Sender
{
    public readonly GameManager gameMgr = gameMgr;

    public void RegisterRecvActions(PacketHandlerEx handler) =>
        handler.Register(Net.PROTOCOL_TYPE_AX.E_EXERCISE_MATCHEND, static r => Net.GProtocol.AX.OnRecv_E_EXERCISE_MATCHEND(r));

    public void OnSend_N_MATCH_SYNC() { }

    public void OnSend_N_MATCH_READY2HIT_BATTER() { }

    public void OnSend_N_MATCH_READY2HIT_PITCHER() { }

    public void OnSend_N_MATCH_BALL_COUNT(bool decreaseStamina) { }

    public void OnSend_N_MATCH_BUNT() { }

    public void OnSend_N_MATCH_SWING() { }

    public void OnSend_N_MATCH_SWITCH_DEFFORM() { }

    public void OnSend_N_MATCH_ATTACKER_BASE_REACH(E_PLAYER_POSITION playerRole) { }

    public void OnSend_N_MATCH_DEFENDER_BASE_REACH(E_PLAYER_POSITION role, E_PLAYER_POSITION throwErrorPlayer, bool bOut) { }

    public void OnSend_N_MATCH_DEFENDER_BASE_TAG(E_PLAYER_POSITION role, E_PLAYER_POSITION throwErrorPlayer, bool bOut) { }

    public void OnSend_N_MATCH_PAUSE(bool bAway, bool pause, bool bDecease) { }

    public void OnSend_N_MATCH_PLAYER_CHANGE(bool bAway, List<ChangeData> datas) { }
}

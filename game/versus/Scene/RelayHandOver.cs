using System.Collections;
using Net;

/// <summary>
/// Takes a scene to the match server, under the waiting screen: connects, signs in and announces the user. The scene ends it when the
/// match data have come. If they don't, the user is told.
/// </summary>
/// <param name="owner">The scene; the time limit ends with it.</param>
/// <param name="onFailure">Puts the scene back in order.</param>
public sealed class RelayHandOver(Component owner, Action onFailure)
{
    const float timeoutSeconds = 15;
    const int titleText = 1100003,
        failedText = 116000001;

    Routine? timeLimit;

    /// <summary>The game server has been asked for a match, and will say where it is.</summary>
    public void Expect()
    {
        End();
        WaitingUI.Active(true);
        timeLimit = owner.StartRoutine(AwaitMatchData());
    }

    /// <summary>Goes to the match that <see cref="ServerInfo"/> names.</summary>
    public void Begin()
    {
        Expect();
        GProtocol.AX.ConnectAndLogin(Fail);
    }

    /// <summary>After a refusal the reader is already on the way to the lobby.</summary>
    public void OnRecv_A_ACCOUNT_LOGIN(PacketReader reader)
    {
        if (Message.Check(GProtocol.OnRecv_A_ACCOUNT_LOGIN_AX(reader)))
            GProtocol.AX.OnSend_N_USER_STATUS(Match.MatchPlayerStatus.Init);
        else
            End();
    }

    /// <summary>False when the match could not be set up.</summary>
    /// <param name="activeStartUI">The match has not begun, so its start screen comes first.</param>
    public bool OnRecv_E_MATCH_DATA(PacketReader reader, out bool activeStartUI)
    {
        End();
        if (Message.Check(GProtocol.AX.OnRecv_E_MATCH_DATA(reader, out activeStartUI)))
            return true;
        GiveUp();
        return false;
    }

    IEnumerator AwaitMatchData()
    {
        yield return Wait.Seconds(timeoutSeconds);
        Fail();
    }

    /// <summary>The match has come, or won't.</summary>
    public void End()
    {
        if (timeLimit == null)
            return;
        timeLimit.Stop();
        timeLimit = null;
        WaitingUI.Active(false);
    }

    void Fail()
    {
        if (timeLimit == null || owner.isDestroyed)
            return;
        End();
        MessagePopupUI.Open(MsgType.Ok, null, titleText, failedText);
        GiveUp();
    }

    void GiveUp()
    {
        NetworkManager.Inst.Disconnect(SERVER_TYPE.ASERVER);
        Packet.UnlockAll(SERVER_TYPE.ASERVER);
        onFailure();
    }
}

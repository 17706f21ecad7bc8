using Net;

/// <summary>A member's connection to the club server. It lasts as long as the membership, whatever scene is open.</summary>
public static class ClubConnection
{
    const int noticeText = 1100003,
        notLinkedText = 118000001,
        lostText = 118000057;

    static bool isSignedIn;

    static NetworkManager network => NetworkManager.Inst;
    static bool isOpen => network.HasConnection(SERVER_TYPE.CSERVER);

    /// <summary>Connected and signed in.</summary>
    public static bool isLinked => isSignedIn && isOpen;

    /// <summary>Opens a new connection to the address in the user's membership, and signs in there.</summary>
    public static void Open()
    {
        Close();
        var club = UserInfo.Inst.club;
        network.UpdateServerInfo(SERVER_TYPE.CSERVER, club.ipAdress, club.port);
        network.ConnectToServerEx(OnConnectResult_Club, SERVER_TYPE.CSERVER);
    }

    static void OnConnectResult_Club(NetworkResult result)
    {
        if (result.bResult)
            GProtocol.CX.OnSend_R_ACCOUNT_LOGIN();
    }

    public static void Close()
    {
        isSignedIn = false;
        network.Disconnect(SERVER_TYPE.CSERVER);
        Packet.Unlock(PROTOCOL_TYPE_CX.R_ACCOUNT_LOGIN);
    }

    /// <summary>Connects a member whose connection was lost or never came about.</summary>
    public static void Reopen()
    {
        if (UserInfo.Inst.club.isJoinClub && !isOpen)
            Open();
    }

    public static void OnSignedIn(bool isAdmitted)
    {
        if (!isAdmitted)
            Close();
        isSignedIn = isAdmitted;
    }

    /// <summary>Tells the user that his request can't be sent, and tries to connect again.</summary>
    public static void TellNotLinked()
    {
        MessagePopupUI.Open(MsgType.Ok, null, noticeText, notLinkedText);
        Reopen();
    }

    /// <summary>Tells the user that no answer will come, unless it was only the login that waited for one.</summary>
    public static void OnRequestLost()
    {
        // The login goes on beside the scenes: nobody misses its answer.
        Packet.Unlock(PROTOCOL_TYPE_CX.R_ACCOUNT_LOGIN);
        if (isSignedIn)
            MessagePopupUI.Open(MsgType.Ok, null, noticeText, lostText);
    }
}

/*
 * Turns the packets of an open match into game states, pauses and changes of scene.
 * RegisterRecvActions ties packet types to handlers; most of these let GameKeeper read the packet
 * first, and where it returns a bool, that decides whether play goes on. The latency handler
 * instead keeps two counters from packet to packet and answers each probe. GamePlayScene creates
 * and initializes the object while the match loads, and calls Destroy when the scene goes.
 */
using Match;
using Net;

/// <summary>The messages that arrive while a match is open.</summary>
public sealed class GamePlaySceneProtocol() : SceneProtocol<GamePlayScene>("[GAME.PLAY]", "gameplay scene")
{
    const int textNotice = 1100004,
        textTooSlow = 1100097,
        textSlow = 1100098,
        textInterrupted = 115002005;

    // Latency readings in a row above each threshold.
    int pingInsecurityLimitCount;
    int PingInsecurityWarningCount;

    static GameManager? gameMgr => Match.Instance.gameMgr;

    protected override void RegisterRecvActions(PacketHandlerEx table)
    {
        // Inning and player changes are registered under both protocol enums with the same
        // handlers, so a change to one of these handlers affects both routes.
        table.Register(PROTOCOL_TYPE.A_MATCH_INNING_CHANGE, OnRecv_A_INGAME_INNING_CHANGE);
        table.Register(PROTOCOL_TYPE.A_MATCH_PLAYER_CHANGE, OnRecv_A_INGAME_PLAYER_CHANGE);
        table.Register(PROTOCOL_TYPE.A_MATCH_STYLE, OnRecv_A_INGAME_STYLE_CHANGE);
        table.Register(PROTOCOL_TYPE.A_HR_MATCHSTART, OnRecv_A_HR_MATCHSTART);
        table.Register(PROTOCOL_TYPE.A_HR_MATCHEND, OnRecv_A_HR_MATCHEND);
        table.Register(PROTOCOL_TYPE_AX.E_MATCH_LATENCY, OnRecv_E_MATCH_LATENCY);
        table.Register(PROTOCOL_TYPE_AX.A_MATCH_INNING_CHANGE, OnRecv_A_INGAME_INNING_CHANGE);
        table.Register(PROTOCOL_TYPE_AX.A_MATCH_PLAYER_CHANGE, OnRecv_A_INGAME_PLAYER_CHANGE);
        // The match's own protocol adds its handlers to the same table; without one, only those
        // above are registered.
        Match.Instance.matchProtocol?.RegisterRecvActions(table);
    }

    public override void Destroy()
    {
        base.Destroy();
        // Nobody reads these answers any more, and their locks would block the next match.
        Packet.Unlock(PROTOCOL_TYPE.R_MATCH_INNING_CHANGE);
        Packet.Unlock(PROTOCOL_TYPE.R_MATCH_PLAYER_CHANGE);
        Packet.Unlock(PROTOCOL_TYPE_AX.R_MATCH_INNING_CHANGE);
        Packet.Unlock(PROTOCOL_TYPE_AX.R_MATCH_PLAYER_CHANGE);
        Packet.UnlockAll(SERVER_TYPE.ASERVER);
    }

    /// <summary>
    /// The way out when GameKeeper returns false for the start or end of a home run derby.
    /// </summary>
    static void LeaveSeasonGame()
    {
        ToastPopupUI.Open(textInterrupted, 3f);
        AppSound.PlayRandomBGM();
        AppScene.Load(SceneType.SeasonScene);
    }

    static void OnRecv_A_INGAME_INNING_CHANGE(PacketReader reader) => GameKeeper.OnRecv_INGAME_INNING_CHANGE(reader);

    static void OnRecv_A_INGAME_STYLE_CHANGE(PacketReader reader) => GameKeeper.OnRecv_INGAME_STYLE_CHANGE(reader);

    static void OnRecv_A_INGAME_PLAYER_CHANGE(PacketReader reader)
    {
        bool isGranted = GameKeeper.OnRecv_INGAME_PLAYER_CHANGE(reader);
        // After a refusal too: the substitution screen is closed, and nothing else would end its pause.
        gameMgr?.gameInterface.OnPause(false);
        if (isGranted)
            gameMgr?.SetGameState(GameStateType.ChangePlayer, true);
    }

    static void OnRecv_A_HR_MATCHSTART(PacketReader reader)
    {
        if (GameKeeper.OnRecv_INGAME_HR_MATCHSTART(reader))
            gameMgr?.SetGameState(GameStateType.MatchInfo);
        else
            LeaveSeasonGame();
    }

    static void OnRecv_A_HR_MATCHEND(PacketReader reader)
    {
        if (GameKeeper.OnRecv_INGAME_HR_MATCHEND(reader))
            gameMgr?.gameInterface.OnHRDerbyMatchEnd();
        else
            LeaveSeasonGame();
    }

    static void LeaveForLogin()
    {
        netMgr.Disconnect(SERVER_TYPE.ASERVER);
        AppScene.Load(SceneType.LoginScene);
    }

    void OnRecv_E_MATCH_LATENCY(PacketReader reader)
    {
        GProtocol.AX.OnRecv_E_MATCH_LATENCY(reader, out var probe);
        // Without a game, or in state None, both counters keep their values: they neither grow nor
        // reset.
        if (gameMgr != null && gameMgr.GetGameState() != GameStateType.None)
        {
            Count(ref pingInsecurityLimitCount, IngameCommonData.NetworkLaytencyTime_ForceMovePing);
            Count(ref PingInsecurityWarningCount, IngameCommonData.NetworkLaytencyTime_WarningPing);
        }
        float readings = IngameCommonTBL.GetData(IngameCommonData.NetworkLaytency_CheckTime);
        bool isPopupOpen = MessagePopupUI.main is { isActive: true };
        // The stricter case comes first because its popup leads to the login scene. An open popup
        // holds back both. The counters aren't reset here, so another slow reading after the popup
        // is closed opens it again.
        if (pingInsecurityLimitCount >= readings && !isPopupOpen)
            MessagePopupUI.Open(MsgType.Ok, static _ => LeaveForLogin(), textNotice, textTooSlow);
        else if (PingInsecurityWarningCount >= readings && !isPopupOpen)
            MessagePopupUI.Open(MsgType.Ok, null, textNotice, textSlow);
        FPSDisplay.latencyGap = probe.latency;
        // The echo goes back for every probe, whichever branch ran above.
        GProtocol.AX.OnSend_N_MATCH_LATENCY(probe.echo);

        // One reading at or below the threshold starts the row again: with a threshold of 200,
        // readings of 250, 300, 200 and 210 give 1, 2, 0 and 1.
        void Count(ref int count, IngameCommonData threshold) => count = probe.latency > IngameCommonTBL.GetData(threshold) ? count + 1 : 0;
    }
}

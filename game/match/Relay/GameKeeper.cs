namespace Match;

/// <summary>Reports a match to the server that keeps it.</summary>
// TODO(later): the senders and what is kept between two reports.
public sealed class GameKeeper(GameManager gameMgr)
{
    static bool isPauseInningChange;

    /// <summary>Null when no server keeps the match.</summary>
    public static Func<FieldType, List<ChangeData>, Net.Result>? onSendPlayerChange { get; set; }

    public GameManager? gameMgr { get; private set; } = gameMgr;

    /// <summary>The next half inning waits for the server's answer.</summary>
    public static bool IsPauseInningChange() => isPauseInningChange;

    public static void UnPauseInningChange() => isPauseInningChange = false;

    /// <summary>Binds the senders to the server in charge of a game mode.</summary>
    public static void Link(GameMode mode) { }

    public void AddRecord(int userID, long cardUID, int cardTID, BatterRecord.Type type, int value) { }

    public void AddRecord(int userID, long cardUID, int cardTID, PitcherRecord.Type type, int value) { }

    public void AddRecord(int userID, int cardTID, StreakRecord.Type type, StreakRecord.Value value) { }

    public void AddPitcherStamina(int userID, Player? pitcher) { }

    public List<xPlayerStamina>? GetUserPitcherHPs() => null;

    public void Clear()
    {
        gameMgr = null;
        UnPauseInningChange();
    }

    public static bool OnSend_INGAME_TURNEND() => true;

    public static bool OnSend_INGAME_HR_MATCHSTART(HRDerbyRound round) => false;

    public static bool OnSend_INGAME_HR_MATCHPLAY(float playSeconds, HRDerbyRound round) => false;

    public static bool OnSend_INGAME_HR_MATCHEND(HRDerbyRound round) => false;

    public static bool OnSend_INGAME_GAMEEND() => true;

    public static bool OnSend_INGAME_INNING_CHANGE() => true;

    public static bool OnSend_INGAME_PLAYER_CHANGE(FieldType side, List<ChangeData> datas) => true;
}

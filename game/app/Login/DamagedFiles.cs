/// <summary>Tells the user about saved files that were found damaged and put aside, by the game or by its servers.</summary>
static class DamagedFiles
{
    const string toldKey = "DamagedFilesTold";
    const int titleTID = 900958,
        textTID = 101000024;

    /// <summary>Each file is reported once. False when there was none to report.</summary>
    public static bool Report()
    {
        string[] told = Prefs.GetString(toldKey).Split('\n');
        string[] all = [.. FindAll()];
        string[] fresh = [.. all.Except(told)];
        if (fresh.Length == 0)
            return false;
        Prefs.SetString(toldKey, string.Join('\n', all));
        string text = Manage.Utility.GetStringFormat(textTID, string.Join('\n', fresh));
        MessagePopupUI.Open(MsgType.Ok, null, Manage.Utility.GetString(titleTID), text);
        return true;
    }

    /// <summary>Those of this player, and the servers' database, which lies in the first player's folder.</summary>
    static IEnumerable<string> FindAll()
    {
        var own = KeptFile.FindPutAside(Host.dataFolder);
        string home = Pylon.Store.serversHome ?? Host.dataFolder;
        return home == Host.dataFolder ? own : own.Concat(KeptFile.FindPutAside(home, "server.db"));
    }
}

using Match;

/// <summary>The developers' help text, and their keys in a match.</summary>
public static class AppEditor
{
    const int commonHelpTID = 119000010,
        matchHelpTID = 119000011;

    public static bool isInMatch => FPSDisplay.isMatch;

    public static string HelpMessage()
    {
        string help = Manage.Utility.GetString(commonHelpTID);
        return isInMatch ? $"{help}\n\n{Manage.Utility.GetString(matchHelpTID)}" : help;
    }

    public static void UpdateScene()
    {
        if (!isInMatch || Input.WentDown(Key.Space) || Instance.gameMgr is not { } match)
            return;
        // A walk at any other moment would break into a running play.
        if (DevTools.HotKey(Key.P) && match.GetGameState() == GameStateType.Ready2Hit && match.defenseTeam.isMyTeam)
            match.gameInterface.OnIBBThrow();
        if (DevTools.HotKey(Key.BackQuote))
            GameCamera.Inst.NextViewCamera();
    }
}

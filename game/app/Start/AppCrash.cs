/// <summary>Tells the user, the log and the log file of an exception that nobody expected.</summary>
public static class AppCrash
{
    const int longestTrace = 6;

    public static void CrashProcess(Exception? e)
    {
        if (e == null) return;
        string text = ErrorLogBuild(e);
        MessagePopupUI.Open(MsgType.Ok, null, "WARNING", text);
        Log.Error(text);
        try { GameGlobal.LogFile(text); }
        // The report must not fail for want of a file.
        catch (Exception io) when (io is IOException or UnauthorizedAccessException) { Log.Warning(io.Message); }
    }

    /// <summary>The trace, then its first calls in short: who, and in which file.</summary>
    public static string ErrorLogBuild(Exception e)
    {
        string trace = e.StackTrace ?? "";
        var calls = trace.Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries).Take(longestTrace).Select(Short);
        return $"[{trace}]\n{string.Join('\n', calls)}";
    }

    static string Short(string line)
    {
        int cut = line.IndexOf(" (", StringComparison.Ordinal);
        if (cut < 0) cut = line.IndexOf(" in ", StringComparison.Ordinal);
        return $"{(cut < 0 ? line : line[..cut])}( {line.Split('\\', '/')[^1]})";
    }

    public static void RestartGame(MsgID selMsgID) => AppScene.Load(SceneType.LoginScene, true);
}

/// <summary>Tells the user, the log and the log file of an exception that nobody expected.</summary>
public static class AppCrash
{
    const int longestTrace = 6;

    public static void CrashProcess(Exception? e)
    {
        if (e == null)
            return;
        string text = ErrorLogBuild(e);
        MessagePopupUI.Open(MsgType.Ok, null, "WARNING", text);
        // The trace alone doesn't say what went wrong.
        text = $"{e.GetType().Name} : {e.Message}\n{text}";
        Log.Error(text);
        LogFile(text);
    }

    /// <summary>A disk that is full must not make it worse.</summary>
    public static void LogFile(string text)
    {
        try
        {
            GameGlobal.LogFile(text);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning(e.Message);
        }
    }

    /// <summary>The trace, then its first calls in short: who, and in which file.</summary>
    static string ErrorLogBuild(Exception e)
    {
        string trace = e.StackTrace ?? "";
        var calls = trace.Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries).Take(longestTrace).Select(Short);
        return $"[{trace}]\n{string.Join('\n', calls)}";
    }

    static string Short(string line)
    {
        int cut = line.IndexOf(" (", StringComparison.Ordinal);
        if (cut < 0)
            cut = line.IndexOf(" in ", StringComparison.Ordinal);
        return $"{(cut < 0 ? line : line[..cut])}( {line.Split('\\', '/')[^1]})";
    }

    // Nothing in the game uses this.
    public static void RestartGame(MsgID selMsgID) => AppScene.Load(SceneType.LoginScene, true);
}

/// <summary>Finds texts: the string table first, then the short list that is built in and known before any table.</summary>
public static class AppString
{
    static readonly StringList lstString = new("app_string", false);

    public static bool Initialize()
    {
        lstString.Clear();
        if (!lstString.Load("system/app_string", true))
        {
            Log.Error("[TBL] app_string load failed!");
            return false;
        }
        Log.Info($"[TBL] Table load complete! : {lstString}");
        return true;
    }

    public static void Destroy() => lstString.Clear();

    /// <summary>The text, or an empty one when there is none.</summary>
    public static string GetString(int stringID, int language)
    {
        string text = StringTBL.GetString(stringID, language);
        return text.Length > 0 ? text : lstString.GetString(stringID, language);
    }

    public static string? GetPlayerString(int stringID, StringPlayerType type, int language) =>
        StringPlayerTBL.GetString(stringID, type, language);
}

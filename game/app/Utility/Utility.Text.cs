namespace Manage;

/// <summary>What every screen uses: texts and numbers.</summary>
public static partial class Utility
{
    /// <summary>A missing text shows as its number.</summary>
    public static string GetString(int stringID) => stringID.ToString();
}

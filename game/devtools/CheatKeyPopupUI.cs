/// <summary>
/// Accepts a command and a uid, and does nothing.
/// </summary>
public class CheatKeyPopupUI : UIBase
{
    public static void Command(string cheat, long uid) { }
}

/// <summary>
/// Gives the user button a popup class to call; Open and Refresh have empty bodies, so nothing
/// appears.
/// </summary>
public class UserInfoPopupUI : UIBase
{
    public static void Open() { }
    public static void Refresh() { }
}

namespace Option
{
    public class OptionPopupUI : UIBase
    {
        public static void Open() { }
    }
}

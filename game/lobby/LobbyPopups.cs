public class UserInfoPopupUI : UIBase
{
    public static void Open() { }
}

namespace Option
{
    public class OptionPopupUI : UIBase
    {
        public static void Open() { }
    }
}

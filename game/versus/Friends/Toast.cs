namespace Friend;

/// <summary>The two kinds of toast on the friend screens.</summary>
static class Toast
{
    public const float noticeSeconds = 3;

    /// <summary>For a text of two sentences.</summary>
    public const float longSeconds = 6;

    /// <summary>Any press ends it.</summary>
    public static void Show(int textID, float seconds = 0) => ToastPopupUI.Open(textID, seconds, isActiveBlock: true);

    public static void Show(int textID, User.Friend about) =>
        ToastPopupUI.Open(Manage.Utility.GetStringFormat(textID, about.userName), isActiveBlock: true);

    /// <summary>For what the other user has done: it holds the screen, so that it isn't missed.</summary>
    public static void Notice(int textID) => ToastPopupUI.Open(textID, noticeSeconds, isActiveBlock: true, isSkip: false);
}

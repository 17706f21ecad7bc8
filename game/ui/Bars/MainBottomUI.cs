/// <summary>The bar below every lobby screen: the way back with the screen's title, and a ticker of broadcast texts.</summary>
public class MainBottomUI : UIBase
{
    public static MainBottomUI? instance;

    public GameObject? go_BackButtonGroup,
        go_LabelTitleGroup;
    public Image? sprite_Msg;
    public Text? label_Msg;
    public Text label_Title = null!;
    public GameObject? leftBtn;

    /// <summary>Units a second.</summary>
    int scrollSpeed = 120;
    readonly Queue<string> msgList = new();
    Vector3 startPos;
    float endPos;
    bool bPlaying;
    Action? onBack;

    public static void Active(bool activeBtnTitle, bool activeMsg, int title, string msg, Action? onBack)
    {
        instance ??= MainUI.ActiveUI<MainBottomUI>(UI.MainBottomUI, new UIResc("UIs/MainMenu", "MainBottomUI"), true, true);
        if (instance == null)
            return;
        instance.SetActive(true);
        instance.onBack = onBack;
        instance.Apply(activeBtnTitle, activeMsg, Manage.Utility.GetString(title), msg);
    }

    void Apply(bool activeBtnTitle, bool activeMsg, string title, string msg)
    {
        UIUtil.SetActive(go_BackButtonGroup, activeBtnTitle);
        UIUtil.SetActive(go_LabelTitleGroup, activeBtnTitle);
        UIUtil.SetActive(sprite_Msg, activeMsg);
        UIUtil.SetActive(label_Msg, activeMsg);
        UIUtil.SetText(label_Title, title);
        if (!string.IsNullOrEmpty(msg))
            msgList.Enqueue(msg);
    }

    /// <summary>For a page without a title of its own in the table of scenes.</summary>
    public static void SetTitle(int title) => UIUtil.SetText(instance?.label_Title, title);

    public static void Hide() => instance?.SetActive(false);

    public static void Show() => instance?.SetActive(true);

    public void OnLeftClick()
    {
        AppSound.PlayUISound(UIEffectSound.Cancel);
        if (onBack != null)
            onBack();
        else
            AppMaster.OnBack();
    }

    protected override void OnFrame()
    {
        if (label_Msg == null)
            return;
        if (!bPlaying)
        {
            while (BroadCastManager.Pop() is { Length: > 0 } text)
                msgList.Enqueue(text);
            if (!msgList.TryDequeue(out string? next))
                return;
            bPlaying = true;
            UIUtil.SetText(label_Msg, next);
            SetStartPosition();
        }
        var t = label_Msg.transform;
        if (endPos < t.position.X)
        {
            t.localPosition -= new Vector3(Clock.delta * scrollSpeed, 0, 0);
            return;
        }
        bPlaying = false;
        // Cleared, else its end would show when a shorter title widens the strip.
        UIUtil.SetText(label_Msg, "");
        SetStartPosition();
    }

    /// <summary>From just outside the right end of the strip until the text has left the screen.</summary>
    void SetStartPosition()
    {
        Canvas.ForceUpdate(); // a bar shown this moment has no measures yet
        float strip = sprite_Msg?.rectTransform.width ?? 0,
            text = label_Msg!.preferredWidth;
        startPos = startPos with { X = (int)(strip + text) >> 1 };
        endPos = -((int)text >> 1);
        label_Msg.transform.localPosition = new Vector3(startPos.X, 0, 0);
    }

    // Nothing in the game uses this.
    public void OnActiveLeftBtn(bool value) => UIUtil.SetActive(leftBtn, value);
}

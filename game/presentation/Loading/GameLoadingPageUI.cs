/// <summary>The page that covers the screen while a match loads. The mode that starts the match opens it; it outlives the change of scene.</summary>
public sealed class GameLoadingPageUI : UIBase
{
    const int textLoading = 1911038;

    static readonly UIResc resource = new("UIs/GameLoading", "GameLoadingPageUI");

    public static GameLoadingPageUI? main;

    public Text? txtTip;
    public Text txt_Loading = null!;
    public Image img_gauge = null!;

    public static void Open()
    {
        if (main == null)
        {
            main = MainUI.ActiveUI<GameLoadingPageUI>(UI.GameLoadingPage, resource, true, true);
            main?.ApplyTip(true);
        }
        main?.ApplyLoadingBar(0);
    }

    public static void Doing(float progress) => main?.ApplyLoadingBar(progress);

    public static void Close()
    {
        if (main == null)
            return;
        main = null;
        MainUI.RemoveUI(UI.GameLoadingPage);
    }

    void ApplyLoadingBar(float value)
    {
        img_gauge.fillAmount = value;
        txt_Loading.text = Manage.Utility.GetStringFormat(textLoading, (value * 100).ToString("F0"));
    }

    void ApplyTip(bool bView) => txtTip?.text = Manage.Utility.GetRandomStringTip();
}

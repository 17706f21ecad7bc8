using Option.UIs;

namespace Option;

/// <summary>How the game is drawn.</summary>
public sealed class GraphicOptionUI : OptionPageUI
{
    const int fullScreenText = 113000101;

    public SwitchUI uiFullScreen = null!,
        uiResolution = null!,
        uiShadow = null!;
    public QualityUI uiQuality = null!;

    protected override int[] strings => [4100021, 4100022, 4100023, 4100024, 4100020];

    public override void Init()
    {
        base.Init();
        Init(uiFullScreen, fullScreenText, OnFullScreen);
        Init(uiResolution, 4100025, OnResolution);
        uiQuality.InitTitle(4100028);
        uiQuality.InitToolTip(4100029);
        uiQuality.InitQuality(OnQuality);
        Init(uiShadow, 4100033, OnShadow);
    }

    public override void Apply()
    {
        uiFullScreen.SetSwitch(Graphic.isFullScreen);
        uiResolution.SetSwitch(Graphic.isFixedResolution);
        var screen = Host.resolution ?? Host.platform?.windowSize ?? Host.canvasSize;
        uiResolution.SetSubTitle(Manage.Utility.GetStringFormat(4100027, (int)screen.X, (int)screen.Y));
        uiQuality.SetQuality(Graphic.quality);
        uiShadow.SetSwitch(Graphic.isShadow);
    }

    void OnFullScreen(bool isOn) => uiFullScreen.SetSwitch(Graphic.isFullScreen = isOn);

    void OnResolution(bool isOn) => uiResolution.SetSwitch(Graphic.isFixedResolution = isOn);

    void OnQuality(Graphic.Quality quality) => uiQuality.SetQuality(Graphic.quality = quality);

    void OnShadow(bool isOn) => uiShadow.SetSwitch(Graphic.isShadow = isOn);
}

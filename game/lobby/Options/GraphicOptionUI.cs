/*
 * Ties the rows for full screen, fixed resolution, quality and shadows to the values kept in
 * Graphic. Init gives each row its texts and its handler, and Apply copies the stored values into
 * the rows. A press goes the other way: the handler stores the choice and then redraws its own
 * row.
 */
using Option.UIs;

namespace Option;

/// <summary>How the game is drawn.</summary>
public sealed class GraphicOptionUI : OptionPageUI
{
    const int fullScreenText = 113000101,
        aboutFullScreenText = 113000102,
        ifGameStuttersText = 4100020,
        screenText = 4100021,
        pictureText = 4100022,
        lightingText = 4100023,
        lowUsesLessPowerText = 4100024,
        fixedResolutionText = 4100025,
        aboutFixedResolutionText = 4100026,
        resolutionText = 4100027,
        qualityText = 4100028,
        aboutQualityText = 4100029,
        shadowsText = 4100033,
        aboutShadowsText = 4100034;

    public SwitchUI uiFullScreen = null!,
        uiResolution = null!,
        uiShadow = null!;
    public QualityUI uiQuality = null!;

    /// <summary>
    /// Matched by index with uiStrings, so a new text needs its label at the same place in that
    /// list.
    /// </summary>
    protected override int[] strings => [screenText, pictureText, lightingText, lowUsesLessPowerText, ifGameStuttersText];

    public override void Init()
    {
        base.Init();
        Init(uiFullScreen, fullScreenText, aboutFullScreenText, OnFullScreen);
        Init(uiResolution, fixedResolutionText, aboutFixedResolutionText, OnResolution);
        uiQuality.InitTitle(qualityText);
        uiQuality.InitToolTip(aboutQualityText);
        uiQuality.InitQuality(OnQuality);
        Init(uiShadow, shadowsText, aboutShadowsText, OnShadow);
    }

    public override void Apply()
    {
        uiFullScreen.SetSwitch(Graphic.isFullScreen);
        uiResolution.SetSwitch(Graphic.isFixedResolution);
        // The first size that is there counts: Host.resolution, then the platform's window, then
        // the canvas, which also serves without a platform. The casts below cut fractions off, so
        // 1079.6 shows as 1079.
        var screen = Host.resolution ?? Host.platform?.windowSize ?? Host.canvasSize;
        uiResolution.SetSubTitle(Manage.Utility.GetStringFormat(resolutionText, (int)screen.X, (int)screen.Y));
        uiQuality.SetQuality(Graphic.quality);
        uiShadow.SetSwitch(Graphic.isShadow);
    }

    /// <summary>
    /// The value of an assignment is what was assigned, so one expression stores the choice and
    /// shows it.
    /// </summary>
    void OnFullScreen(bool isOn) => uiFullScreen.SetSwitch(Graphic.isFullScreen = isOn);

    void OnResolution(bool isOn) => uiResolution.SetSwitch(Graphic.isFixedResolution = isOn);

    void OnQuality(Graphic.Quality quality) => uiQuality.SetQuality(Graphic.quality = quality);

    void OnShadow(bool isOn) => uiShadow.SetSwitch(Graphic.isShadow = isOn);
}

namespace Option;

/// <summary>How the game is drawn, and how a touch becomes a drag.</summary>
public static class Graphic
{
    public enum Quality
    {
        High,
        Middle,
        Low,
    }

    static readonly Units.Integer quality_ = new("Graphic.Quality", (int)Quality.High, SetQualityLevel);
    static readonly Units.Boolean isShadow_ = new("Graphic.IsShadow", true, OnShadow);
    static readonly Units.Boolean isBloom_ = new("Graphic.IsBloom", true, OnBloom);
    static readonly Units.Boolean isLUT_ = new("Graphic.IsLUT", true, OnLUT);
    static readonly Units.Boolean isDOF_ = new("Graphic.IsDOF", true, OnDOF);
    static readonly Units.Boolean isDisplayFPS_ = new("Graphic.IsDisplayFPS", true, OnDisplayFPS);
    static readonly Units.Boolean isFixedResolution_ = new("Graphic.FixedResolution", false);
    static readonly Units.Boolean startsFullScreen = new("Graphic.FullScreen", false);

    // The static constructor makes all settings apply together, at the first use.
    static Graphic() { }

    public static Quality quality
    {
        get => (Quality)quality_.val;
        set => quality_.Set((int)value);
    }
    public static bool isShadow
    {
        get => isShadow_.val;
        set => isShadow_.Set(value);
    }
    public static bool isBloom
    {
        get => isBloom_.val;
        set => isBloom_.Set(value);
    }
    public static bool isLUT
    {
        get => isLUT_.val;
        set => isLUT_.Set(value);
    }
    public static bool isDOF
    {
        get => isDOF_.val;
        set => isDOF_.Set(value);
    }
    public static bool isFixedResolution
    {
        get => isFixedResolution_.val;
        set => isFixedResolution_.Set(value);
    }

    /// <summary>The window's own state, which F11 changes too.</summary>
    public static bool isFullScreen
    {
        get => Host.platform is { isFullScreen: true };
        set
        {
            startsFullScreen.Set(value);
            Host.platform?.isFullScreen = value;
        }
    }

    /// <summary>Opens the window as the user has left it.</summary>
    public static void OnStart()
    {
        if (startsFullScreen.val)
            isFullScreen = true;
        OnAdjustResoultion();
    }

    /// <summary>F11 has told only the window.</summary>
    public static void OnQuit() => startsFullScreen.Set(isFullScreen);

    static void SetQualityLevel(int quality) =>
        Engine.Quality.level = (Quality)quality switch
        {
            Quality.High => 2,
            Quality.Middle => 1,
            _ => 0,
        };

    static void OnShadow(bool value) => Engine.Quality.hasShadows = value;

    static void OnBloom(bool value) => Each(e => e.bloom = value);

    static void OnLUT(bool value) => Each(e => e.grading = value);

    static void OnDOF(bool value) => Each(e => e.depthOfField = value);

    static void OnDisplayFPS(bool value) => FPSDisplay.isShow = value;

    static void Each(Action<PostEffects> change)
    {
        foreach (var effects in World.FindAll<PostEffects>())
            change(effects);
    }

    /// <summary>Draws at the window's own size, or at 720 lines.</summary>
    public static void OnAdjustResoultion()
    {
        var window = Host.platform?.windowSize ?? new(Canvas.minWidth, Canvas.minHeight);
        Host.resolution = isFixedResolution && window.Y > 0 ? new((int)(window.X * Canvas.minHeight / window.Y), Canvas.minHeight) : null;
        World.Touch();
    }

    /// <summary>A drag begins after the same physical distance, whatever the screen's density.</summary>
    public static void OnAdjustTouchSens()
    {
        int threshold = Math.Clamp((int)((Host.platform?.dpi ?? 96) * 0.12f / 2.54f), 5, 30);
        foreach (var events in World.FindAll<EventSystem>())
            events.dragThreshold = threshold;
    }

    // Nothing in the game uses this.
    public static bool isDisplayFPS
    {
        get => isDisplayFPS_.val;
        set => isDisplayFPS_.Set(value);
    }
}

/// <summary>The first scene: shows who made the game, then leads to the login.</summary>
public sealed class LogoScene : Component, IScene
{
    /// <summary>
    /// Index of the clip to play next, not of the one on screen.
    /// </summary>
    static readonly UIResc uiSceneRC = new("UIs/In_Scenes", "LogoSceneUI");
    LogoSceneUI? sceneUI;

    protected override void OnWake()
    {
        AppConfig.Setting();
        // The films have texts too.
        AppString.Initialize();
    }

    protected override void OnStart()
    {
        AppScene.Push(this);
        Initialize();
    }

    bool Initialize()
    {
        MainTopUI.Hide();
        MainBottomUI.Hide();
        AppSound.StopBGMSound();
        sceneUI = MainUI.ActiveUI<LogoSceneUI>(UI.LogoScene, uiSceneRC, true, false);
        if (sceneUI == null)
            return true;
        // A UI whose clips are already over has called onNextScene while it was still null, so
        // that call reached nobody. isOver keeps the fact, and the check after this line makes up
        // for it; without it the logo would stay for good.
        sceneUI.onNextScene = OnNextEndScene;
        if (sceneUI.isOver)
            OnNextEndScene();
        return true;
    }

    /// <summary>
    /// True tells AppMaster.OnBack that the press is dealt with, so it doesn't go on to
    /// AppScene.Back.
    /// </summary>
    public bool OnBack() => true;

    void OnNextEndScene() => AppScene.Load(SceneType.LoginScene, false);

    protected override void OnDestroyed()
    {
        if (sceneUI == null)
            return;
        sceneUI = null;
        MainUI.CleanUIs();
    }
}

/// <summary>Plays its clips one after the other.</summary>
public sealed class LogoSceneUI : UIBase
{
    public Action? onNextScene;
    public VideoPlayer videoPlayer = null!;
    public List<VideoClip> clips = [];
    public RawImage imageLogo = null!;
    RenderTexture? renderTexture;
    readonly List<VideoClip> listClip = [];
    int playIndex;

    /// <summary>Clips that can't be shown are over at once.</summary>
    public bool isOver { get; private set; }

    public override void Init()
    {
        base.Init();
        Initialize();
    }

    bool Initialize()
    {
        (playIndex, isOver) = (0, false);
        listClip.Clear();
        // Take accepts a shorter list, so none, one or two clips are played.
        listClip.AddRange(clips.Take(2));
        videoPlayer.SetDirectAudioVolume(0, 1);
        // Removed before it is added, so a second Init leaves one subscription. With two, the end
        // of a single clip would raise playIndex twice and skip a clip.
        videoPlayer.loopPointReached -= EndReached;
        videoPlayer.loopPointReached += EndReached;
        renderTexture = new RenderTexture((int)Canvas.minWidth, (int)Canvas.minHeight);
        imageLogo.texture = videoPlayer.targetTexture = renderTexture;
        // The first clip starts through the same step that follows each end; with no clips this
        // sets isOver at once.
        EndReached(videoPlayer);
        return true;
    }

    /// <summary>
    /// With two clips, the first call plays clip 0, the second clip 1, and the third finds
    /// playIndex at 2 and reports the end.
    /// </summary>
    void EndReached(VideoPlayer player)
    {
        if (playIndex < listClip.Count)
        {
            player.clip = listClip[playIndex++];
            player.Play();
        }
        else
        {
            isOver = true;
            onNextScene?.Invoke();
        }
    }

    public override void Clear()
    {
        listClip.Clear();
        renderTexture?.Release();
        base.Clear();
    }
}

using static Match.UI.Hud;

namespace Match.UI;

/// <summary>The overlays of the introduction and of the breaks in a played or watched match.</summary>
public sealed class GamePlayUI : MatchUIs
{
    GameTopUI topUI { get; set; } = null!;
    GameBottomUI bottomUI { get; set; } = null!;
    GameHomerunUI homerunUI { get; set; } = null!;
    GameAwayLineupInfoUI awayLineupInfoUI { get; set; } = null!;
    GameHomeLineupInfoUI homeLineupInfoUI { get; set; } = null!;
    GameAdmissionUI admissionUI { get; set; } = null!;
    GameInningChangeUI inningChangeUI { get; set; } = null!;

    /// <summary>Says that a click moves on, in the states where it does.</summary>
    public GameObject go_Skip = null!;

    public override void Init()
    {
        InitSlots(8);
        Find<NameCardUI>(0);
        topUI = Find<GameTopUI>(1);
        bottomUI = Find<GameBottomUI>(2);
        homerunUI = Find<GameHomerunUI>(3);
        awayLineupInfoUI = Find<GameAwayLineupInfoUI>(4);
        homeLineupInfoUI = Find<GameHomeLineupInfoUI>(5);
        admissionUI = Find<GameAdmissionUI>(6);
        inningChangeUI = Find<GameInningChangeUI>(7);
    }

    public override void SetActive(GameStateType state) => SetActive(true);

    /// <summary>A paused match isn't updated, and its pause has another button to go on.</summary>
    protected override void OnFrame()
    {
        if (isValid && Instance.gameInfo is { pause: true })
            UIUtil.SetActive(go_Skip, false);
    }

    public override void OnUpdate(GameStateType state)
    {
        base.OnUpdate(state);
        bool canSkip = gameMgr.curModuleType == PlayModuleType.SinglePlay && GameJumper.OnSingleSkip(state, out _) != GameStateType.Max;
        // A home run has a button of its own.
        UIUtil.SetActive(go_Skip, canSkip && gameMgr.gameJumper.takesTouches && state != GameStateType.HomeRun);
    }
}

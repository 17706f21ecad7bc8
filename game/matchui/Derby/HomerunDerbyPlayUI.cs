/*
 * Builds the derby's display from panels in fixed slots and holds the base that the derby's own
 * panels share. Init finds each panel by its class name, which also registers it for the states of
 * the match. When a state is entered, DerbyPanel settles its visibility first and fills itself
 * after that, so a hidden panel is skipped and a missing derby is only logged.
 */
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>All that the derby shows besides the batter's controls.</summary>
public sealed class HomerunDerbyPlayUI : PlayGroupUI
{
    HRDerbyTimerUI timerUI { get; set; } = null!;
    HRDerbyConcentrateUI concentrateUI { get; set; } = null!;
    HRDerbyRecordUI recordUI { get; set; } = null!;
    HRDerbyRewardUI rewardUI { get; set; } = null!;
    HRDerbyHomerunUI homerunUI { get; set; } = null!;
    HRDerbyVersusUI versusUI { get; set; } = null!;

    protected override bool canPause => gameState == GameStateType.Ready2Hit;

    public override void Init()
    {
        // Has to cover the highest slot below, 8.
        InitSlots(9);
        menuUI = Find<GameMenuUI>(0);
        pauseUI = Find<GamePauseUI>(1);
        timerUI = Find<HRDerbyTimerUI>(2);
        concentrateUI = Find<HRDerbyConcentrateUI>(3);
        recordUI = Find<HRDerbyRecordUI>(4);
        rewardUI = Find<HRDerbyRewardUI>(5);
        homerunUI = Find<HRDerbyHomerunUI>(6);
        versusUI = Find<HRDerbyVersusUI>(7);
        optionUI = Find<GameOptionUI>(8);
        Wire();
    }
}

/// <summary>A panel that is filled from the derby whenever it comes into view with a state.</summary>
public abstract class DerbyPanel : StatePanel
{
    protected static HRDerby? hrDerby => Instance.dataMgr?.hrDerby;
    protected static bool isHomerun => gameInfo.hitResult == HitResult.Homerun;

    /// <summary>
    /// Rests on the order of the enum: whatever lies between Ready2Hit and ThrowEnd counts as well.
    /// </summary>
    protected override bool IsShownIn(GameStateType state) =>
        state is (>= GameStateType.Ready2Hit and <= GameStateType.ThrowEnd) or GameStateType.TurnEnd;

    protected abstract void Apply(HRDerby derby);

    public override void OnEnter(GameStateType state)
    {
        SetActive(state);
        Apply();
    }

    public void Apply()
    {
        if (!isActive)
            return;
        if (hrDerby is { } derby)
            Apply(derby);
        else
            Season.Log.Error("[HR] hrDerby is Null");
    }

    /// <summary>
    /// The prefix "img_" with round 2 gives the sprite "img_2round".
    /// </summary>
    protected static void SetRound(Image image, string prefix, int round) =>
        UIUtil.SetImage(image, SpriteAtlasType.HomerunDerby, $"{prefix}{round}round");
}

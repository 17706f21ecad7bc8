/*
 * Holds the fielding side's throw buttons, minimap and steal display in three slots. Init fills
 * the slots, SetActive shows the group only while the user fields, and OnUpdate lets the throw
 * buttons follow the options before the panels update. DefenserControlUI reads the two static
 * flags to decide what it offers.
 */
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>What the fielding side sees while the ball is in play or a runner steals.</summary>
public sealed class DefenderUI : MatchUIs
{
    DefenserControlUI throwCtrlUI { get; set; } = null!;
    MiniMapUI minimapUI { get; set; } = null!;
    StealStateUI stealUI { get; set; } = null!;

    public static bool isSteal => gameInfo.isSteal && isFielding;
    public static bool userThrows => gameMgr.isManualGame && isFielding && !gameMgr.isAutoThrow;

    public override void Init()
    {
        InitSlots(3);
        throwCtrlUI = Find<DefenserControlUI>(0);
        minimapUI = ActiveUI<MiniMapUI>(1, "MinimapUI")!;
        stealUI = Find<StealStateUI>(2);
    }

    /// <summary>
    /// Hold is added here because RunnerUI.IsPlayState, which both sides share, leaves it out.
    /// </summary>
    public override void SetActive(GameStateType state) =>
        SetActive((RunnerUI.IsPlayState(state) || state == GameStateType.Hold) && isFielding);

    public override void OnUpdate(GameStateType state)
    {
        throwCtrlUI.FollowOptions(state);
        base.OnUpdate(state);
    }
}

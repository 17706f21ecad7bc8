namespace TeamManage;

/// <summary>The tabs, pages and popups of team management.</summary>
public sealed class TeamManageSceneUI : ScenePanelManager<SceneType, PopupType>
{
    readonly List<UIBase> openingOrder = [];

    protected override int slots => (int)PopupType.Max;

    public override UIResc GetResc(SceneType type) => new("UIs/TeamManage", $"{type}SceneUI");

    public override UIResc GetResc(PopupType type) => new("UIs/TeamManage/Popup", $"{type}PopupUI");

    public override void Init()
    {
        base.Init();
        InitTabUIs(
            (SceneType.BatterLineup, 1910001),
            (SceneType.PitcherLineup, 1910002),
            (SceneType.PlayerInven, 1910003),
            (SceneType.PlayerGrowth, 1910004),
            (SceneType.PlayerTrade, 1910005),
            (SceneType.TeamDeck, 1910006)
        );
    }

    public override T? ActiveUI<T>(PopupType type, bool isActive = true)
        where T : class
    {
        var popup = base.ActiveUI<T>(type, isActive);
        if (popup != null)
        {
            openingOrder.Remove(popup);
            openingOrder.Add(popup);
        }
        return popup;
    }

    public override void SetSelectTabUI(SceneType type) =>
        base.SetSelectTabUI(type is >= SceneType.PlayerEnchant and <= SceneType.PlayerPotential ? SceneType.PlayerGrowth : type);

    public override void OnChange(int sceneNo) =>
        base.OnChange(sceneNo == (int)SceneType.PlayerGrowth ? (int)SceneType.PlayerEnchant : sceneNo);

    /// <summary>The back key goes to the popup in front.</summary>
    public override bool Shuts()
    {
        AppSound.PlayUISound(UIEffectSound.Cancel);
        return openingOrder.FindLast(static popup => popup.isActive)?.Shuts() ?? false;
    }
}

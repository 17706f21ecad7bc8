/*
 * Shows the levels of one achievement, with the text and reward button of the level looked at.
 * Init ties the cells' clicks to OnSelect and hides the panel; Apply then shows it, fills the
 * cells and selects the level in play. A claim leaves through onReward, and Refresh draws the same
 * unit again once its level has changed.
 */
namespace Mission;

/// <summary>The five levels of one achievement. Each can be looked at, only the next can be claimed.</summary>
public sealed class AchievementDetailUI : UIBase
{
    public Text label_detailTitle = null!,
        label_detailDesc = null!,
        label_detailCount = null!,
        label_detailReward = null!;
    public Button button_Reward = null!;
    public List<AchievementDetailItemUI> detailItems = [];
    public Action<int, int>? onReward;

    Achievement.Unit? unit { get; set; }

    public override void Init()
    {
        base.Init();
        OnHide();
        foreach (var item in detailItems)
            item.onClick = OnSelect;
    }

    public void Apply(Achievement.Unit? unit)
    {
        this.unit = unit;
        if (unit == null)
            return;
        SetActive(true);
        foreach (var (index, item) in detailItems.Index())
            item.Apply(unit, index);
        // Comes after the cells are filled, because OnSelect finds the chosen cell by the index
        // each was given.
        OnSelect(unit.levelIndex);
    }

    public void Refresh() => Apply(unit);

    void OnSelect(int index)
    {
        if (unit == null)
            return;
        int goal = unit.data.conditions[index];
        UIUtil.SetText(label_detailTitle, unit.data.smallName);
        UIUtil.SetText(label_detailDesc, unit.data.desc, $"{goal:N0}");
        UIUtil.SetText(label_detailReward, unit.data.rewards[index].itemData?.itemName ?? "");
        UIUtil.SetText(label_detailCount, $"<colorid=#1>{unit.curValue:N0}</colorid>/{goal:N0}");
        // After the last claim, level lies past the last index, so no choice enables the button.
        UIUtil.SetButtonEnabled(button_Reward, index == unit.level && unit.curValue >= goal);
        foreach (var item in detailItems)
            item.OnSelect(item.index == index);
    }

    /// <summary>
    /// Judged by the reward button as OnSelect last left it, so Refresh has to run first. A hidden
    /// panel also gives true.
    /// </summary>
    public bool IsAllComplete() => !button_Reward.isActiveAndEnabled;

    public void OnReward()
    {
        AppSound.PlayUISound(UIEffectSound.Ok);
        if (unit != null)
            onReward?.Invoke(unit.data.tID, unit.level);
    }

    public void OnHide() => SetActive(false);

    public void OnClose()
    {
        AppSound.PlayUISound(UIEffectSound.Cancel);
        OnHide();
    }
}

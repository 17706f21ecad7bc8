/*
 * Fills one level's cell in the detail panel from an achievement's unit and the level's index, and
 * reports a click by that index. Whether the level is claimed, in play or still ahead comes from
 * comparing the index with the number of levels claimed.
 */
namespace Mission;

/// <summary>One level of an achievement: its goal and its reward.</summary>
public sealed class AchievementDetailItemUI : UIBase
{
    public Tarq.UI.UILabel label_level = null!,
        label_count = null!;
    public Image sprite_select = null!,
        sprite_CurProgress = null!,
        sprite_Noti = null!,
        sprite_Icon = null!;
    public ItemUnitUI itemUnitUI = null!;
    public Action<int>? onClick;

    Achievement.Unit? unit { get; set; }
    public int index { get; private set; }

    public void Apply(Achievement.Unit? unit, int index)
    {
        (this.unit, this.index) = (unit, index);
        if (unit == null)
            return;
        int goal = unit.data.conditions[index];
        // The index counts from 0 and level counts claims, so with 2 claimed, indexes 0 and 1 are
        // complete and 2 is in play. Once all are claimed, no cell is in play.
        bool isCurrent = index == unit.level;
        AchievementItemUI.ShowLevel(label_level, sprite_Icon, index + 1);
        UIUtil.SetText(label_count, $"{goal:N0}");
        var state = isCurrent ? Tarq.UI.State.Pressed : Tarq.UI.State.Normal;
        UIUtil.UpdateState(label_level, state, false);
        UIUtil.UpdateState(label_count, state, false);
        UIUtil.SetActive(sprite_CurProgress, isCurrent);
        UIUtil.SetActive(sprite_Noti, isCurrent && unit.curValue >= goal);
        itemUnitUI.Apply(unit.data.rewards[index]);
        itemUnitUI.SetLock(false);
        itemUnitUI.SetComplete(index < unit.level);
    }

    public void OnSelect(bool isSelected) => UIUtil.SetActive(sprite_select, isSelected);

    public void OnClick() => onClick?.Invoke(index);
}

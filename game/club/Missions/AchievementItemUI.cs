/*
 * Draws one row in any of the tree's three columns and passes its clicks on with its group and
 * unit. A large or middle row shows only a name and a mark, whose state it asks for through
 * onGetStateUI, since that depends on other achievements. A small row shows its own unit's level,
 * progress and mark. OnSelect then paints the selection on the group rows.
 */
namespace Mission;

/// <summary>A row of the achievement tree. A group's row holds the first achievement of the group.</summary>
public sealed class AchievementItemUI : UIBase
{
    const int levelText = 3130011,
        progressText = 3130012;

    public Tarq.UI.UILabel label_Title = null!;
    public Text? label_Level,
        label_Progress;
    public Slider? bar_Progress;
    public Tarq.UI.UISprite? sprite_BG;
    public Image? sprite_Icon;
    public GameObject? go_Select;
    public GameObject go_Noti = null!;
    public Func<Group, Achievement.Unit, State>? onGetStateUI;
    public Action<Group, Achievement.Unit>? onClick;

    Achievement.Unit? unit { get; set; }
    Group group { get; set; } = Group.MAX;

    /// <summary>Shows a level's number and its badge.</summary>
    public static void ShowLevel(Text? label, Image? icon, int level)
    {
        UIUtil.SetText(label, levelText, level);
        UIUtil.SetImage(icon, SpriteAtlasType.Achievement, $"icon_lv{level}");
    }

    public void Apply(Achievement.Unit? unit, Group group)
    {
        (this.unit, this.group) = (unit, group);
        if (unit == null)
            return;
        if (group != Group.Small)
        {
            UIUtil.SetText(label_Title, group == Group.Large ? unit.data.largeName : unit.data.middleName);
            // The callback has to be set before Apply, or the state falls back to None and the
            // mark stays off.
            UIUtil.SetActive(go_Noti, GetStateUI() == State.Clear);
            return;
        }
        // Shows the level in play, counted from 1: with 2 claimed it is 3, and with all claimed it
        // stays at the last.
        int level = unit.levelIndex + 1;
        UIUtil.SetText(label_Title, unit.data.smallName);
        UIUtil.SetText(label_Progress, progressText, unit.curValue, unit.endValue);
        UIUtil.SetSlider(bar_Progress, unit.curValue, 0, unit.endValue);
        UIUtil.SetActive(go_Noti, unit.GetState() == State.Clear);
        ShowLevel(label_Level, sprite_Icon, level);
        UIUtil.SetColor(label_Level, GetColorID(level));
    }

    public void Refresh() => Apply(unit, group);

    static int GetColorID(int level) =>
        level switch
        {
            1 => 23,
            2 => 26,
            3 => 20,
            4 => 14,
            5 => 13,
            _ => 11,
        };

    State GetStateUI() => unit == null ? State.None : onGetStateUI?.Invoke(group, unit) ?? State.None;

    public void OnSelect(Achievement.Unit selected)
    {
        if (group == Group.Small)
            return;
        // Compares references, so a group row lights up only when the selected unit is the very
        // one it holds, the first of its group.
        var state = unit == selected ? Tarq.UI.State.Pressed : Tarq.UI.State.Normal;
        if (group == Group.Large)
            UIUtil.SetActive(go_Select, unit == selected);
        else
            UIUtil.UpdateState(sprite_BG, state, false);
        UIUtil.UpdateState(label_Title, state, false);
    }

    public void OnClick()
    {
        AppSound.PlayUISound(UIEffectSound.TabSelect);
        if (unit != null)
            onClick?.Invoke(group, unit);
    }
}

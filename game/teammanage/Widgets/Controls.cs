/*
 * Gathers the small steps that the panels repeat when they fill labels, images, tabs and rating
 * slots, with the two button sounds beside them. The helpers keep no state and write straight to
 * the controls they are given. ToggleBtn pairs a label with its mark and leaves their look to
 * Controls.SetTab, so a chosen tab looks the same wherever that method draws it.
 */
using static UIUtil;

namespace TeamManage;

/// <summary>Short ways to fill the controls of team management's panels.</summary>
static class Controls
{
    /// <summary>
    /// Colour IDs for UIUtil.SetColor, not colour values.
    /// </summary>
    public const int lightColor = 1,
        quietColor = 8,
        faintColor = 9,
        goodColor = 17,
        badColor = 19,
        goldColor = 20;

    public static void SetTexts(params ReadOnlySpan<(Text label, int stringID)> texts)
    {
        foreach (var (label, stringID) in texts)
            SetText(label, stringID);
    }

    public static void Show(this Component control, bool isShown) => control.gameObject.SetActive(isShown);

    /// <summary>The chosen tab is light and has its mark.</summary>
    public static void SetTab(Text label, Image mark, bool isChosen)
    {
        UIUtil.SetColor(label, isChosen ? lightColor : quietColor);
        mark.Show(isChosen);
    }

    public static void SetEnchant(Text label, Image badge, int level)
    {
        label.text = $"+{level}";
        SetEnchantBadge(badge, level);
    }

    public static void SetEnchantBadge(Image badge, int level) =>
        SetImage(badge, SpriteAtlasType.PlayerCard, Manage.Card.Utility.GetEnchantSpriteName(level));

    public static void SetMoneyIcon(Image icon, MoneyType type) =>
        SetImage(icon, SpriteAtlasType.Common, Manage.Item.Utility.GetMoneyIconName(type, false));

    /// <summary>
    /// A team without a row in the table passes on a null sprite name instead of throwing here.
    /// </summary>
    public static void SetEmblem(Image emblem, int teamTID) =>
        SetImage(emblem, SpriteAtlasType.TeamMark64, TeamResourceTBL.GetData(teamTID)?.emblem_64);

    public static void SetStatName(Text label, Image icon, PlayerStat stat)
    {
        label.text = Manage.Stat.Utility.GetStatName(stat);
        SetImage(icon, SpriteAtlasType.TeamManage, Manage.Stat.Utility.GetStatIcon(stat));
    }

    /// <summary>Names the tabs of a strip, whose codes are their places.</summary>
    public static void Setting(this Unit.UnitTabUI strip, int selected, Action<int> onSelect, params ReadOnlySpan<int> stringIDs)
    {
        // Place and code are the same number, so with three strings the codes are 0, 1 and 2, and
        // selected has to be one of them.
        for (int i = 0; i < stringIDs.Length; i++)
            strip.SetTab(i, i, stringIDs[i]);
        // Assigned before the selection, so that if SelectTab reports its tab, the new handler
        // hears it and not one from an earlier call.
        strip.onSelect = onSelect;
        strip.SelectTab(selected);
    }

    /// <summary>The stat widgets count from 1.</summary>
    public static UnitS.Stat.Type WidgetType(this PlayerStat stat) => UnitS.Stat.Type.P_Control + (int)stat;

    public static void SetTypes(this Unit.UnitStatUI widget, bool isBatter)
    {
        // StatsOf asks whether the card is a pitcher, hence the negation. Slot i takes the i-th
        // rating it returns, so the order of the slots is decided there.
        foreach (var (i, stat) in GrowthRules.StatsOf(!isBatter).Index())
            widget.SetType(i, stat.WidgetType());
    }
}

static class Sounds
{
    public static void Ok() => AppSound.PlayUISound(UIEffectSound.Ok);

    public static void Cancel() => AppSound.PlayUISound(UIEffectSound.Cancel);
}

/// <summary>A tab: its name, and the mark of the chosen one.</summary>
public sealed class ToggleBtn
{
    public Image sprite_Icon = null!;
    public Text label_Desc = null!;

    public void SetString(int stringID) => SetText(label_Desc, stringID);

    public void SetIcon(bool isChosen) => Controls.SetTab(label_Desc, sprite_Icon, isChosen);
}

/// <summary>Tells of a new level and what it brought.</summary>
public sealed class UserLevelUpViewUI : UIBase
{
    /// <summary>
    /// First of four ids in a row, 4001001 to 4001004, which Init spreads over slots 0 to 3.
    /// </summary>
    const int firstText = 4001001;

    static readonly UIResc rUI = new("UIs/UserInfo", nameof(UserLevelUpViewUI));

    public Unit.UnitStringUI unit_StringUI = null!;
    public Text label_Level = null!;
    public List<ItemUnitUI?> list_Reward = [];
    Action? onClose;

    /// <summary>
    /// Takes the level that was passed, not the new one: 9 shows 10. Without a row for it nothing
    /// opens and onClose isn't run.
    /// </summary>
    public static void Active(int lvReward, Action? onClose) => Active(UserLevelTBL.GetData(lvReward), onClose);

    static void Active(UserLevelData? row, Action? onClose)
    {
        if (row != null)
            MainUI.ActiveUI<UserLevelUpViewUI>(UI.UserLevelUpViewUI, rUI)?.Apply(row, onClose);
    }

    public override void Init()
    {
        base.Init();
        for (int i = 0; i < 4; i++)
            unit_StringUI.SetString(i, firstText + i);
    }

    void Apply(UserLevelData row, Action? onClose)
    {
        AppSound.PlayUISound(UIEffectSound.LevelUp);
        this.onClose = onClose;
        // The row is that of the level which was passed.
        SetLevel(row.level + 1);
        SetRewards(row.rewards);
    }

    void SetLevel(int level) => UIUtil.SetText(label_Level, level.ToString());

    void SetRewards(List<ItemUnit> rewards)
    {
        // Counts rewards, not slots, so an empty entry in list_Reward uses up none: with slots A,
        // null, B and two rewards, B gets the second. Slots left over are hidden.
        int next = 0;
        foreach (var slot in list_Reward)
        {
            if (slot == null)
                continue;
            var reward = next < rewards.Count ? rewards[next++] : null;
            slot.SetActive(reward != null);
            if (reward == null)
                continue;
            slot.SetLock(false);
            slot.SetComplete(false);
            slot.Apply(reward, UnitS.Item.NameType.Count);
        }
    }

    public void OnClickClose()
    {
        SetActive(false);
        var callback = onClose;
        // Emptied before the call, so the callback runs once at most, and one that opens this view
        // again doesn't have its new onClose wiped.
        onClose = null;
        callback?.Invoke();
    }

    public override bool Shuts()
    {
        // Takes the same way as the close button, so the callback runs here too.
        OnClickClose();
        return true;
    }

    public override void Clear()
    {
        // Dropped without being run, unlike on closing.
        onClose = null;
        base.Clear();
    }
}

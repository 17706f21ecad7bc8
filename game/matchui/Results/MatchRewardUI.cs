using Match;

/// <summary>
/// The base of each mode's reward page. A page's Apply calls this one, fills title, slots and experience from its mode's reward,
/// and ends with <see cref="OnValid"/>.
/// </summary>
public class MatchRewardUI : Component
{
    public MatchTitleUI unit_title = null!;
    public Unit.UnitStringUI? unit_texts;
    public List<GainItemUI> list_items = [];
    public User.UIs.UserLevelExpUI unit_level = null!;
    public Button btn_next = null!;

    public bool isValid { get; private set; }
    public MatchTitleUI uiTitle => unit_title;

    public virtual void InitUIs(Action? onNext) => UIUtil.SetButtonAction(btn_next, () => onNext?.Invoke());

    /// <summary>Only the slots that the page fills afterwards are shown.</summary>
    public virtual bool Apply(GameReward? reward)
    {
        isValid = false;
        list_items.ForEach(slot => UIUtil.SetActive(slot, false));
        return reward?.grInfo != null;
    }

    public void SetReward(int index, int titleID, ItemUnit item)
    {
        if (list_items.ElementAtOrDefault(index) is not { } slot)
            return;
        UIUtil.SetActive(slot, true);
        UIUtil.SetText(slot.text_title, titleID);
        slot.unit_item.Apply(item);
    }

    public void SetUserExp(long expPoint, long gainPoint) => unit_level.Apply(expPoint, gainPoint);

    public void OnValid() => isValid = true;

    // Nothing in the game uses this.
    public Unit.UnitStringUI? uiTexts => unit_texts;
}

/// <summary>One reward of a match, and what it is for.</summary>
public sealed class GainItemUI : Component
{
    public Text text_title = null!;
    public Unit.UnitItemUI unit_item = null!;
}

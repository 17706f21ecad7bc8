/*
 * Holds the base of the display units and three small units, for fixed texts, tabs and a user.
 * Methods that take an index reach their slot through UnitUI.At. The text and tab units keep
 * string ids in their slots, from which Refresh writes the texts again. A click on a tab and a
 * call from code both go through SelectTab, which ends by raising onSelect.
 */
namespace Unit;

/// <summary>What the display units share: a place outside their list, or an empty one, is ignored.</summary>
public abstract class UnitUI : Component
{
    protected static void At<T>(List<T> list, int index, Action<T> call)
    {
        // The range is tested before the list is read: with 3 places, -1 and 3 do nothing. The
        // call runs at once, before At returns.
        if (index >= 0 && index < list.Count && list[index] is { } place)
            call(place);
    }
}

/// <summary>A group of fixed texts.</summary>
public class UnitStringUI : UnitUI
{
    public List<UnitS.String> mStrings = [];
    public List<UnitS.String> strings => mStrings;

    /// <summary>
    /// A slot without an id is written here with string 0, whereas Refresh passes over ids of 0 and
    /// below.
    /// </summary>
    public void Apply() => mStrings.ForEach(s => UIUtil.SetText(s?.text, s?.stringID ?? 0));

    /// <summary>After a language change.</summary>
    public void Refresh()
    {
        foreach (var s in mStrings)
            if (s is { stringID: > 0 })
                UIUtil.SetText(s.text, s.stringID);
    }

    public void SetActive(int index, bool bActive) => At(mStrings, index, s => UIUtil.SetActive(s.text, bActive));

    public void SetString(int index, int stringID, params object?[] args) =>
        At(
            mStrings,
            index,
            s =>
            {
                // Kept in the slot because Refresh takes the id from there.
                s.stringID = stringID;
                UIUtil.SetText(s.text, stringID, args);
            }
        );

    /// <summary>Lasts until the next refresh, which brings the slot's own text back.</summary>
    public void SetString(int index, string text, params object?[] args) => At(mStrings, index, s => UIUtil.SetText(s.text, text, args));
}

/// <summary>A row of tabs.</summary>
public class UnitTabUI : UnitUI
{
    public List<UnitS.Tab> mTabs = [];
    public Action<int>? onSelect;
    public List<UnitS.Tab> tabs => mTabs;

    /// <summary>
    /// The code is what SelectTab compares and onSelect reports; it need not equal the index.
    /// </summary>
    public void SetTab(int index, int codeID, int tabNameTID) =>
        At(
            mTabs,
            index,
            t =>
            {
                (t.tab_CodeID, t.tab_NameTID) = (codeID, tabNameTID);
                UIUtil.SetText(t.tab_Name, tabNameTID);
            }
        );

    public void Refresh()
    {
        foreach (var t in mTabs)
            if (t.tab_NameTID > 0)
                UIUtil.SetText(t.tab_Name, t.tab_NameTID);
    }

    /// <summary>
    /// Selects by code: tabs that share it all light up, and a code that no tab has turns them all
    /// off. onSelect is raised in each case, also when the tab was already selected.
    /// </summary>
    public void SelectTab(int codeID)
    {
        foreach (var t in mTabs)
        {
            bool isSelected = t.tab_CodeID == codeID;
            UIUtil.SetActive(t.root_Active, isSelected);
            UIUtil.SetActive(t.image_Check, isSelected);
            // The same choice in two forms: 1 or 0 for a button with numbered states, Pressed or
            // Normal for the others.
            if (t.isIntegerState)
                UIUtil.UpdateState(t.tab_Button, isSelected ? 1 : 0, false);
            else
                UIUtil.UpdateState(t.tab_Button, isSelected ? Tarq.UI.State.Pressed : Tarq.UI.State.Normal, false);
        }
        // Comes last, so that a listener finds the tabs already switched.
        onSelect?.Invoke(codeID);
    }

    public void OnClickTab(Tarq.UI.UIButton tabButton)
    {
        AppSound.PlayUISound(UIEffectSound.TabSelect, true, 0, 0);
        // The button leads to its tab and the tab to its code; a button that is in no tab counts
        // as code 0.
        SelectTab(mTabs.Find(t => t.tab_Button == tabButton)?.tab_CodeID ?? 0);
    }
}

/// <summary>Shows a user.</summary>
public class UnitUserUI : UnitUI
{
    public UnitS.User mUser = new();
    public UnitS.User user => mUser;

    public void Apply(User.Account account)
    {
        UIUtil.SetText(mUser.text_Name, account.accountName);
        UIUtil.SetText(mUser.text_Level, Manage.Utility.GetUserLevel(account.accountLevel));
        UIUtil.SetText(mUser.text_Nation, Manage.Utility.GetNationName(account.accountNationTID));
        // The flag atlas is asked for by name, and the nation's id gives both the text above and
        // the sprite.
        UIUtil.SetImage(
            mUser.img_Nation,
            Manage.Utility.GetSpriteAtlas("Flag"),
            Manage.Utility.GetNationIconName(account.accountNationTID)
        );
    }
}

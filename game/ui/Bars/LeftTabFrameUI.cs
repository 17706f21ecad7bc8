/// <summary>The strip of tabs on the left of a screen.</summary>
public class LeftTabFrameUI : UIBase
{
    /// <summary>
    /// The pattern that AddTabUI copies for each new tab.
    /// </summary>
    public LeftTabItemUI? orgTabItemUI;
    public VerticalLayout? layout;
    List<LeftTabItemUI>? tabUIs;
    Action<int>? onSelect;

    public static LeftTabFrameUI? Load(GameObject? parent) =>
        parent == null ? null : MakeUI<LeftTabFrameUI>(parent, new UIResc("UIs/Frame/LeftTabFrameUI"));

    /// <summary>
    /// Must come before AddTabUI, which refuses tabs while the list is null and hands this onSelect
    /// to each tab it makes. tabCount only reserves room and is no limit.
    /// </summary>
    public void InitTabUIs(int tabCount, Action<int>? onSelect)
    {
        tabUIs = new(tabCount);
        this.onSelect = onSelect;
    }

    public bool AddTabUI(int codeID, int titleTID)
    {
        if (tabUIs == null || layout == null || orgTabItemUI == null)
            return false;
        var tab = UIUtil.AddRow(layout.gameObject, orgTabItemUI);
        tab.SetTabUI(codeID, titleTID, onSelect);
        tabUIs.Add(tab);
        return true;
    }

    /// <summary>
    /// Moves the mark without calling onSelect. A code that no tab has leaves every tab unmarked.
    /// </summary>
    public void SelectTabUI(int codeID) => tabUIs?.ForEach(t => t.SetSelect(codeID));

    /// <summary>
    /// Does nothing when no tab has the code or the tab has no notice icon.
    /// </summary>
    public void SetNotiIconUI(int codeID, params GameNotiType[] types) =>
        tabUIs?.Find(t => t.CodeID == codeID)?.icon_GameNotify?.SetTypes(types);
}

public class LeftTabItemUI : Component
{
    public Tarq.UI.UILabel label_Title = null!;
    public Image sprite_SelectMask = null!;
    public GameNotiIconUI? icon_GameNotify;
    Action<int>? onClick;

    public int CodeID { get; private set; }

    public void SetTabUI(int codeID, int titleTID, Action<int>? onClick)
    {
        CodeID = codeID;
        this.onClick = onClick;
        UIUtil.SetText(label_Title, titleTID);
        UIUtil.SetActive(icon_GameNotify, false);
    }

    public void SetSelect(int codeID)
    {
        // Each tab compares the code with its own, so codes have to differ, or several tabs would
        // be marked together.
        bool isOwn = codeID == CodeID;
        Tarq.UI.ColorUnitUtility.SetColorUnit(label_Title, isOwn ? Tarq.UI.State.Pressed : Tarq.UI.State.Normal);
        UIUtil.SetActive(sprite_SelectMask, isOwn);
    }

    /// <summary>
    /// Only reports the code; the mark moves when SelectTabUI is called.
    /// </summary>
    public void OnClick() => onClick?.Invoke(CodeID);
}

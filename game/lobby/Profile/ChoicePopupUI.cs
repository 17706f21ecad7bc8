/// <summary>One of a list of things that a profile may name.</summary>
public abstract class ChoiceItemUI : UIBase
{
    public Image sprite_Select = null!,
        sprite_My = null!;

    public abstract void Apply(int id);

    public void Select(bool value) => UIUtil.SetActive(sprite_Select, value);
}

/// <summary>A popup that picks one of a list: what is touched is shown large, the user's own stands first.</summary>
public abstract class ChoicePopupUI<T> : PopupUI
    where T : ChoiceItemUI
{
    const int cancelText = 4000015,
        changeText = 4000016;

    public Text label_Desc = null!,
        label_Change = null!,
        label_No = null!;
    public T item_Source = null!;
    protected readonly List<T> lstItems = [];
    protected int selectedIndex = -1;

    /// <summary>The line below the list, such as "The first change is free."; 0 for none.</summary>
    protected abstract int descTID { get; }
    protected abstract int sameTID { get; }

    /// <summary>The user's own, as numbered in the table: from 1, without gaps.</summary>
    protected abstract int ownID { get; }
    protected virtual bool isOwnFirst => true;
    protected abstract GameObject root { get; }
    protected abstract IEnumerable<int> ids { get; }
    protected abstract void Bind(T item);
    protected abstract void Show(int id);
    protected abstract void Confirm(int id);

    public override void Init()
    {
        base.Init();
        InitLabel();
        InitItems();
    }

    protected virtual void InitLabel()
    {
        UIUtil.SetText(label_Change, changeText);
        UIUtil.SetText(label_No, cancelText);
    }

    void InitItems()
    {
        DeleteChild();
        foreach (int id in ids)
        {
            var item = UIUtil.AddRow(root, item_Source);
            Bind(item);
            item.Apply(id);
            UIUtil.SetActive(item.sprite_My, id == ownID);
            lstItems.Add(item);
            if (isOwnFirst && id == ownID)
                item.transform.SetAsFirstSibling();
        }
    }

    void DeleteChild()
    {
        lstItems.Clear();
        UIUtil.DestroyChildren(root.transform);
    }

    public void Apply(int id, bool isFirstOpen)
    {
        UIUtil.SetActive(label_Desc, descTID > 0);
        if (descTID > 0)
            UIUtil.SetText(label_Desc, descTID);
        Show(id);
        if (isFirstOpen)
            ResetValue();
        Select(id - 1);
    }

    /// <summary>Begins anew: nothing is chosen, and the list stands at its top.</summary>
    void ResetValue()
    {
        InitItems();
        selectedIndex = -1;
        root.GetInParents<ScrollRect>()?.verticalNormalizedPosition = 1;
    }

    void Select(int index)
    {
        if (index == selectedIndex)
            return;
        Mark(selectedIndex, false);
        Mark(selectedIndex = index, true);
    }

    void Mark(int index, bool value)
    {
        if (index >= 0 && index < lstItems.Count)
            lstItems[index].Select(value);
    }

    public void OnClickOK()
    {
        AppSound.PlayUISound(UIEffectSound.Ok);
        if (ownID == selectedIndex + 1)
            ToastPopupUI.Open(sameTID, 0, isActiveBlock: true, isSkip: true);
        else if (selectedIndex >= 0)
            Confirm(selectedIndex + 1);
    }
}

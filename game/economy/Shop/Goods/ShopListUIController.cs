namespace Shop;

public enum ControllerType
{
    /// <summary>Large slots, and twin slots for two small goods.</summary>
    Normal = 0,

    /// <summary>Large slots only.</summary>
    Special = 1,
}

/// <summary>Lays out the goods of one category as a strip of slots under a row of tabs.</summary>
public sealed class ShopListUIController
{
    const int noGoodsTID = 3000016,
        probabilityTID = 3000017;
    const int poolSize = 5;
    static readonly UIResc twinRC = new("UIs/Shop", "ShopGoodsTwinUI"),
        largeRC = new("UIs/Shop", "ShopGoodsLargeUI"),
        specialRC = new("UIs/Shop", "ShopSpecialGoodsUI");

    public ControllerType ctrlType;
    public List<ShopTabUI> tabUIs = [];
    public ScrollRect scroll = null!;
    public Text label_NoItems = null!;
    public Text? label_Probability;
    public Action<CategoryType>? onChangeTab;
    public Action<GoodsData>? onClickGoods;
    UIBase? parent;
    GameObjectPool? goPool_Twin,
        goPool_Large;
    readonly List<ShopGoodsUI> lstGoodsUI = [];

    /// <summary>The tab that was chosen last, and the one whose goods are on show; they differ while a list is awaited.</summary>
    CategoryType currCategory,
        shownCategory;

    static GoodsLinkInfo linkInfo => ShopManager.Inst.linkInfo;
    CategoryType defaultCategory => ctrlType == ControllerType.Special ? CategoryType.MonthlyPrice : CategoryType.Package;
    GameObject contents => scroll.content!.gameObject;

    public void Init(UIBase? parent)
    {
        this.parent = parent;
        if (parent == null)
        {
            Log.Error("ShopListUIController - go_Parent is null!!");
            return;
        }
        bool isNormal = ctrlType == ControllerType.Normal;
        if (isNormal)
            goPool_Twin = GameObjectPool.MakeComponent(parent.gameObject, twinRC.GetObject(), poolSize, 1);
        goPool_Large = GameObjectPool.MakeComponent(parent.gameObject, (isNormal ? largeRC : specialRC).GetObject(), poolSize, 1);
        foreach (var (i, tab) in tabUIs.Index())
        {
            tab.Init(i + (int)defaultCategory - 1);
            tab.onClick = OnClickTab;
        }
        UIUtil.SetText(label_NoItems, noGoodsTID);
        UIUtil.SetText(label_Probability, probabilityTID);
    }

    public void Apply()
    {
        if (linkInfo.category == CategoryType.None)
            linkInfo.SetLinkInfo(defaultCategory);
        currCategory = linkInfo.category;
        onChangeTab?.Invoke(currCategory);
    }

    public void Adjust(List<GoodsData>? goods)
    {
        // The goods know best whose list this is: another tab may have been touched meanwhile.
        if (goods is [var first, ..])
            linkInfo.SetLinkInfo(first.mainCategory);
        currCategory = linkInfo.category;
        if (!SetItems(goods))
            return;
        shownCategory = currCategory;
        tabUIs.ForEach(tab => tab.SetSelect(currCategory));
        parent?.SetActive(true);
    }

    /// <summary>Goes back to the tab on show, so that the one whose list failed can be touched again.</summary>
    public void KeepList()
    {
        currCategory = shownCategory;
        linkInfo.SetLinkInfo(shownCategory);
        parent?.SetActive(true);
    }

    bool SetItems(List<GoodsData>? goods)
    {
        if (goods == null)
        {
            Log.Error("Goods List is Null");
            return false;
        }
        ClearPool();
        scroll.StopMovement();
        scroll.horizontalNormalizedPosition = 0;
        var visible = goods.FindAll(static g => g is { IsOver: false });
        UIUtil.SetActive(label_NoItems, visible.Count == 0);
        if (ctrlType == ControllerType.Normal)
            SetNormalGoodsList(visible);
        else
            SetSpecialGoodsList(visible);
        SetAccent();
        return true;
    }

    void SetAccent()
    {
        var first = lstGoodsUI.Find(static slot => slot.data is { IsComplete: false, isLargeSlot: true, IsAffordable: true });
        foreach (var slot in lstGoodsUI)
            slot.SetAccent(slot == first);
    }

    void SetNormalGoodsList(List<GoodsData> list)
    {
        Queue<GoodsData> small = [];
        foreach (var goods in list)
        {
            if (!goods.isLargeSlot)
                small.Enqueue(goods);
            if (goods.isLargeSlot || small.Count == 2)
                CreateTwinGoods(small);
            if (goods.isLargeSlot)
                CreateLargeGoods(goods);
        }
        CreateTwinGoods(small);
    }

    void SetSpecialGoodsList(List<GoodsData> list) => list.ForEach(CreateLargeGoods);

    void CreateLargeGoods(GoodsData goods)
    {
        if (goPool_Large?.AddChild<ShopGoodsUI>(contents) is not { } slot)
            return;
        slot.Init();
        slot.Apply(goods);
        slot.onClick = OnClickGoods;
        lstGoodsUI.Add(slot);
    }

    void CreateTwinGoods(Queue<GoodsData> waiting)
    {
        if (waiting.Count == 0 || goPool_Twin?.AddChild<ShopGoodsTwinUI>(contents) is not { } twin)
            return;
        var first = waiting.Dequeue();
        waiting.TryDequeue(out var second);
        twin.Apply(first, second, lstGoodsUI);
        twin.onClick = OnClickGoods;
    }

    /// <summary>After a purchase: the user may have too little left for the other goods.</summary>
    public void Refresh(int uid)
    {
        lstGoodsUI.Find(slot => slot.uid == uid)?.Refresh();
        lstGoodsUI.ForEach(static slot => slot.RefreshPrice());
        SetAccent();
    }

    void OnClickTab(CategoryType category)
    {
        if (category == currCategory)
            return;
        currCategory = category;
        ShopManager.Inst.SetLink(category);
        onChangeTab?.Invoke(category);
    }

    void OnClickGoods(GoodsData goods) => onClickGoods?.Invoke(goods);

    public void Exit() => Clear();

    public void Clear()
    {
        // A link to another tab is still needed: the shop is being loaded again to open that tab.
        if (linkInfo.category == currCategory)
            ShopManager.Inst.ClearLink();
        currCategory = shownCategory = CategoryType.None;
        ClearPool();
    }

    void ClearPool()
    {
        goPool_Twin?.Remove<ShopGoodsTwinUI>(contents);
        goPool_Large?.Remove<ShopGoodsUI>(contents);
        lstGoodsUI.Clear();
    }
}

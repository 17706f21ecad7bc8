namespace Market;

/// <summary>The offers of one card, a row for each upgrade level, and the button that buys the chosen one.</summary>
public sealed class ForSalePlayersListView : UIBase
{
    public ScrollRect _scroll = null!;
    public PurchaseListItemUI template = null!;
    public Button _purchaseBtn = null!;

    /// <summary>The price on the button, as long as there is something to buy.</summary>
    public GameObject _purchaseGroup = null!;
    public Text _labelPrice = null!;

    /// <summary>How many rows are made in advance.</summary>
    int ItemSize = 11;

    /// <summary>Told of every offer that gets selected, also of the first of a new list; of null when there is none.</summary>
    public Action<RegCntInfo?>? onClickBuyListItem;

    readonly List<PurchaseListItemUI> _listItemUIs = [];
    List<RegCntInfo> _forSalePbList = [];
    PurchaseListItemUI? _selectClickItem;

    public RegCntInfo? _selectForSalePlayer => _selectClickItem?._regInfo;

    public override void Init()
    {
        MakeListItem(ItemSize);
        Apply(null);
    }

    /// <summary>Selects the lowest level. Without offers nothing stays that could be bought.</summary>
    public void Apply(List<RegCntInfo>? regCntInfos)
    {
        _forSalePbList = [.. (regCntInfos ?? []).OrderBy(static offer => offer.playerEnchant)];
        MakeListItem(_forSalePbList.Count);
        _selectClickItem = null;
        SetBuyButton(null);
        for (int i = 0; i < _listItemUIs.Count; i++)
        {
            UIUtil.SetActive(_listItemUIs[i], i < _forSalePbList.Count);
            _listItemUIs[i].Apply(_forSalePbList.ElementAtOrDefault(i), isSelected: i == 0);
        }
        _scroll.verticalNormalizedPosition = 1;
        if (_forSalePbList.Count == 0)
            onClickBuyListItem?.Invoke(null);
    }

    void MakeListItem(int count)
    {
        while (_listItemUIs.Count < count)
        {
            var row = UIUtil.AddRow(_scroll.content!.gameObject, template);
            row.OnClickEvent = OnClickForSalePlayer;
            _listItemUIs.Add(row);
        }
    }

    void OnClickForSalePlayer(PurchaseListItemUI row)
    {
        if (row == _selectClickItem)
            return;
        _selectClickItem?.SetSpriteBG(false);
        _selectClickItem = row;
        SetBuyButton(row._regInfo);
        onClickBuyListItem?.Invoke(row._regInfo);
    }

    void SetBuyButton(RegCntInfo? offer)
    {
        bool isOnSale = offer?.regCount > 0;
        UIUtil.SetButtonEnabled(_purchaseBtn, isOnSale);
        UIUtil.SetActive(_purchaseGroup, isOnSale);
        UIUtil.SetText(_labelPrice, $"{offer?.minPrice:n0}");
    }
}

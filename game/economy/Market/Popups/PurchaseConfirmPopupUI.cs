using Market;

/// <summary>Asks before a card is bought.</summary>
public sealed class PurchaseConfirmPopupUI : PopupUI
{
    public PlayerCard_Small _playerCard = null!;
    public Text _labelPriceValue = null!;

    /// <summary>It is the caller who closes the popup.</summary>
    public Action<RegCntInfo>? PurchaseOKCallback;

    RegCntInfo? _playerInfo;

    protected override int titleTID => 5000208;

    public void Apply(RegCntInfo offer)
    {
        _playerInfo = offer;
        _playerCard.SetPlayer(offer.BuildCard());
        UIUtil.SetText(_labelPriceValue, $"{offer.minPrice:n0}");
    }

    public void OnClickOK()
    {
        if (_playerInfo != null)
            PurchaseOKCallback?.Invoke(_playerInfo);
    }
}

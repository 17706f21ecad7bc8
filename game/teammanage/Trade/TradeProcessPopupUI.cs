using Net;
using static Manage.Utility;

namespace TeamManage;

/// <summary>An offer, to be taken or drawn again. It waits on the server for as long as the user likes.</summary>
public sealed class TradeProcessPopupUI : PopupUI
{
    public List<PlayerCard_Small> lstCard = [];
    TradeListInfo info = null!;

    protected override int titleTID => 1930016;

    public void Apply(TradeListInfo offer)
    {
        info = offer;
        lstCard.Fill(offer.players, static card => TeamManageScene.OnPlayerDetail(card, isMyCard: false));
    }

    public void OnClickChangeList()
    {
        if (TradeGradeTBL.GetData(info.grade) is { } price)
            Ask.Buy(
                1930023,
                GetString(1930024),
                price.moneyType,
                price.moneyValue,
                () => GProtocol.OnSend_R_PLAYER_TRADE_CHANGE(info.id, price.moneyType, price.moneyValue)
            );
    }

    public void OnClickTrade() => GProtocol.OnSend_R_PLAYER_TRADE_RESULT(info.id);

    /// <summary>No other trade can begin before this one is taken, so there is nothing to do on the page behind.</summary>
    public override void OnClose() => AppMove.Action(ContentsID._10000_MainMenu);
}

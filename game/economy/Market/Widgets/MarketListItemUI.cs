/*
 * Fills one recycled row with a card and passes on clicks on the row and on its wish button.
 * MarketListViewUI hands over its callbacks before each Apply, and the page's view type and button
 * type decide which marks are shown. The myTeam list shows the lineup position in place of team
 * and year, and a locked card on the selling page shows a lock in place of the wish button. The
 * row changes no wish itself; it only asks its owner for the change.
 */
using Tarq.UI;
using static Market.MarketListViewUI;

namespace Market;

/// <summary>A card in a page's list, with the marks that this page has a use for.</summary>
public sealed class MarketListItemUI : RecyclingListViewItem
{
    public UISprite sprite_BG = null!;
    public Image sprite_Kind = null!,
        sprite_Wish = null!,
        sprite_TradeLock = null!;
    public Button button_Wish = null!;
    public Unit.UnitPlayerUI unitPlayerUI = null!;
    public Unit.UnitTeamUI unit_Team = null!;
    public Text curPosition = null!,
        label_Team = null!,
        label_Year = null!;
    public Action<MarketListItemUI>? onClickItem;
    public Action<MarketListItemUI, bool>? onClickWish;

    public PlayerBase? pb { get; private set; }

    public void Apply(PlayerBase? pb, MarketViewType viewType, PurchaseSceneUI.BtnType btnType, bool isSelected)
    {
        this.pb = pb;
        // Null only resets pb, which also turns OnClickWish off; the texts and images stay as they
        // were.
        if (pb == null)
            return;
        bool isMyTeam = viewType == MarketViewType.Purchase && btnType == PurchaseSceneUI.BtnType.myTeam;
        bool isTradeLocked = viewType == MarketViewType.Sell && pb.tradeType == TradeType.Lock;
        UIUtil.SetActive(curPosition, isMyTeam);
        UIUtil.SetActive(label_Team, !isMyTeam);
        UIUtil.SetActive(label_Year, !isMyTeam);
        UIUtil.SetActive(sprite_TradeLock, isTradeLocked);
        UIUtil.SetActive(button_Wish, !isMyTeam && !isTradeLocked);
        SetWish(MarketManager.Inst.IsWish(pb.cardTID));
        if (isMyTeam)
            UIUtil.SetText(curPosition, LineupText(pb));

        unitPlayerUI.Apply(pb, false);
        unit_Team.Apply(pb.teamTID);
        UIUtil.SetImage(sprite_Kind, SpriteAtlasType.PlayerCard, Manage.Card.Utility.GetCardBGIconSpriteName(pb.playerData));
        SetSpriteBG(isSelected);
        Colors.PaintTexts(unitPlayerUI, isSelected);
        UIUtil.SetColor(curPosition, Colors.OfText(isSelected));
    }

    /// <summary>
    /// Finds the card in the lineup by its cardUID; a card that is not in the lineup gets a dash.
    /// </summary>
    static string LineupText(PlayerBase card) =>
        UserInfo.Inst.team.roster.GetLineupPlayers().Find(player => player.cardUID == card.cardUID) is { } inLineup
            ? Manage.Utility.GetPlayerRosterPositionText(inLineup, false)
            : "-";

    void SetSpriteBG(bool isSelected) => UIUtil.UpdateState(sprite_BG, isSelected ? State.Pressed : State.Normal);

    void SetWish(bool isWish) => UIUtil.SetActive(sprite_Wish, isWish);

    public void OnClickItem() => onClickItem?.Invoke(this);

    public void OnClickWish()
    {
        // The wish state is read at the click and not taken from the shown mark, so a change made
        // since Apply counts. A wished card sends false, another one true.
        if (pb != null)
            onClickWish?.Invoke(this, !MarketManager.Inst.IsWish(pb.cardTID));
    }
}

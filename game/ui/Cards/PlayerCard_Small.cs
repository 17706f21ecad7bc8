/// <summary>The small card of rosters, line-ups and the market, with its marks.</summary>
public class PlayerCard_Small : PlayerCard_Basic
{
    public enum SelectType
    {
        Basic = 0,
        In = 1,
        Out = 2,
        Max = 3,
    }

    const int growText = 1910031;

    public Image? sprite_New,
        sprite_Select;
    public GameObject? go_Grow;
    public Tarq.UI.UILabel? label_Grow;
    public GameObject? go_Lock;
    public Image? sprite_Lock;
    public GameObject? go_Tags;
    public Tarq.UI.UILabel? label_Position;
    public Image? sprite_Idx;
    public Tarq.UI.UILabel? label_Idx;
    public Image? sprite_Shadow,
        sprite_TradeLock,
        sprite_TradeImpossible;
    SelectType type = SelectType.Max;

    public bool isTagActive => go_Tags is { activeSelf: true };

    /// <summary>
    /// Ids below 1 become a null player: playerBase is cleared, but what is already drawn stays.
    /// </summary>
    public override void SetPlayer(int cardTID) => SetPlayer(cardTID < 1 ? null : Factory.Player.BuildNewCard(cardTID));

    public override void SetPlayer(PlayerBase? pb)
    {
        base.SetPlayer(pb);
        if (pb == null)
            return;
        SetTeamUnit();
        // Hides the marks left by the player shown before. Marks therefore have to be set after
        // SetPlayer; those set earlier are lost here.
        SetDefault();
    }

    /// <summary>
    /// Lock and grow come after the plain SetPlayer, which has just switched both off. The grow
    /// mark needs the caller's wish and a card that can grow now.
    /// </summary>
    public void SetPlayer(PlayerBase? pb, bool isGrow, bool isLock)
    {
        SetPlayer(pb);
        if (pb == null)
            return;
        SetLock(isLock);
        SetGrow(isGrow && GetIsGrowAble());
    }

    public void SetPlayer(int cardTID, int enchant)
    {
        // A bad id leaves the previous player in place, unlike the overload with the id alone,
        // which clears playerBase.
        if (cardTID <= 0)
        {
            Table.Log.Error(" cannot find player with {0}", cardTID);
            return;
        }
        var card = Factory.Player.BuildNewCard(cardTID);
        // Set before the card is drawn, so that the drawing can already see the level.
        card.SetEnchant(enchant);
        SetPlayer(card);
    }

    void SetDefault()
    {
        UIUtil.SetActive(sprite_Select, false);
        SetNewIcon(false);
        SetGrow(false);
        SetShadow(false);
        SetTags(isActive: false, isIdxActive: false);
        SetLock(false);
    }

    /// <summary>A lock of the user's own hides what the market says of the card.</summary>
    public void SetLock(bool isActive)
    {
        bool isLocked = playerBase is { isLock: true };
        UIUtil.SetActive(go_Lock, isActive && isLocked);
        // Both marks are set on each call, so one of them goes when the other comes. With isActive
        // true, a card whose isLock is true shows go_Lock and hides both trade marks; with
        // isActive false all three are hidden.
        SetTradeLock(isActive && !isLocked);
    }

    public void SetTradeLock(bool isActive)
    {
        // Without a player this is null, which equals neither type, so both marks are hidden.
        var trade = isActive ? playerBase?.tradeType : TradeType.None;
        UIUtil.SetActive(sprite_TradeLock, trade == TradeType.Lock);
        UIUtil.SetActive(sprite_TradeImpossible, trade == TradeType.Impossible);
    }

    /// <summary>
    /// One way to grow is enough. The enchant test comes first and may search the user's players;
    /// the other two run only if it fails.
    /// </summary>
    bool GetIsGrowAble() =>
        playerBase != null
        && (
            Manage.Card.Utility.IsEnchant(playerBase)
            || Manage.Card.Utility.IsTraining(playerBase)
            || Manage.Card.Utility.IsPotential(playerBase)
        );

    public void SetGrow(bool isGrow)
    {
        UIUtil.SetActive(go_Grow, isGrow);
        UIUtil.SetText(label_Grow, growText);
    }

    public void SetSelectIcon(SelectType type, bool isActive)
    {
        this.type = type;
        UIUtil.SetActive(sprite_Select, isActive);
        // The picture is changed only when it is shown, so hiding needs no valid type.
        if (isActive)
            UIUtil.SetImage(sprite_Select, SpriteAtlasType.PlayerCard, GetImageName(type));
    }

    /// <summary>
    /// Max stands for no selection and hides the icon.
    /// </summary>
    public void SetSelectIcon(SelectType type) => SetSelectIcon(type, type != SelectType.Max);

    static string GetImageName(SelectType type) =>
        type switch
        {
            SelectType.Basic => "select_basic",
            SelectType.In => "select_in",
            SelectType.Out => "select_out",
            _ => "",
        };

    public void SetNewIcon(bool isNew) => UIUtil.SetActive(sprite_New, isNew);

    public void SetShadow(bool isShadow) => UIUtil.SetActive(sprite_Shadow, isShadow);

    // The strip with the place in the line-up

    void SetTags(bool isActive, bool isIdxActive)
    {
        // The card's own role picks the index here: pitcherIndex for a pitcher, batterIndex for
        // others. The public overload lets its caller pick.
        if (playerBase != null)
            SetTags(isActive, isIdxActive, IsPitcher ? playerBase.pitcherIndex : playerBase.batterIndex, PositionText);
    }

    /// <summary>The place in the batting order, or in the staff; the position always follows the card's own role.</summary>
    public void SetTags(bool isActive, bool isIdxActive, bool isBatter)
    {
        if (playerBase != null)
            SetTags(isActive, isIdxActive, isBatter ? playerBase.batterIndex : playerBase.pitcherIndex, PositionText);
    }

    public void SetTags(bool isActive, bool isIdxActive, int index, string position)
    {
        UIUtil.SetActive(go_Tags, isActive);
        // A hidden strip keeps its old index and position, which are written again when it is next
        // shown with this method.
        if (!isActive)
            return;
        SetIndex(index, isIdxActive);
        SetPosition(position);
    }

    /// <summary>
    /// Judged by the main position in the player's data, not by the place he holds in the line-up.
    /// Without data the position tested is Max.
    /// </summary>
    bool IsPitcher => PlayerBase.Utility.IsPitcherPosition((PlayerPosition?)playerData?.mainposition ?? PlayerPosition.Max);
    /// <summary>
    /// Needs a playerBase, since it is read without a null check; both SetTags overloads that use
    /// it test for one first.
    /// </summary>
    string PositionText => Manage.Utility.GetPlayerPositionText(IsPitcher ? playerBase!.pitcherPosition : playerBase!.batterPosition, true);

    /// <summary>Counted from 1 on screen.</summary>
    public void SetIndex(int index, bool isActive)
    {
        UIUtil.SetActive(sprite_Idx, isActive);
        // Index 0 is written as 1, and 8 as 9. A negative index leaves the old text, while the
        // icon still follows isActive.
        if (index >= 0)
            UIUtil.SetText(label_Idx, Unit.Digits.Text(index + 1));
    }

    void SetPosition(string position) => UIUtil.SetText(label_Position, position);
}

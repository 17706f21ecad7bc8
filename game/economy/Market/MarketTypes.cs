namespace Market;

public enum SceneType
{
    PopularPlayerScene,
    PurchaseScene,
    SellScene,
    WishListScene,
    Max,
}

/// <summary>Goes on from the pages' numbers: both index the slots of the scene's panel.</summary>
public enum PopupType
{
    DetailSearch = SceneType.Max,
    PurchaseConfirm,
    PurchaseHistory,
    PlayerSellRegist,
    PlayerSellComplete,
    PlayerSellFail,
    PlayerSellRegistConfirm,
    SellHistory,
    TradeLockRelease,
    Max,
}

public enum RefreshID
{
    TRADE_LOAD,
    TRADE_PURCHASE,
    TRADE_ST_PRICE,
    TRADE_REGIST_PREPARE,
    TRADE_POPULAR,
    TRADE_SEARCH,
    TRADE_RETURN_PURCHASED,
    TRADE_REGIST,
    TRADE_REGIST_AGAIN,
    TRADE_RETURN_FAILED,
    TRADE_REPORT,
    TRADE_WISH_PLAYER,
    TRADE_LOAD_REGIST,
    TRADE_LOCK_RELEASE,
}

/// <summary>Which price of an entry a row shows.</summary>
public enum PriceType
{
    PRICE_MIN,
    PRICE_STANDARD,
    PRICE_MAX,
    PRICE_BEST,
}

/// <summary>Rows of the table of content colors.</summary>
static class Colors
{
    public const int chosen = 1,
        notChosen = 3,
        line = 4,
        quiet = 8,
        plain = 10,
        light = 11,
        raised = 12,
        kestrel = 13,
        osprey = 14;

    /// <summary>Paints a row's texts by its selection. The upgrade level keeps its gold.</summary>
    public static void PaintTexts(Unit.UnitPlayerUI unit, bool isSelected)
    {
        foreach (var setting in unit.playerTexts)
            if (setting.type != UnitS.PlayerText.Type.Enchant)
                UIUtil.SetColor(setting.text, OfText(isSelected));
    }

    public static Color OfText(bool isSelected) => ContentsColorTBL.GetColor(isSelected ? chosen : plain);
}

/*
 * Connects the market scene with the network code. The OnSend methods pass requests on, some after
 * checking their values. RegisterRecvActions ties an answer to its reading function and a
 * RefreshID; Report then checks the result and calls OnRefresh on the scene, or OnRefused if the
 * check fails. Loading the market is handled apart, in OnLoaded, since it concerns one page and
 * the date label.
 */
using Net;
using static Net.GProtocol;

namespace Market;

/// <summary>Sends the market's requests, and turns every answer into a refresh of the current page.</summary>
public sealed class MarketSceneProtocol() : SceneProtocol<MarketScene>("[MARKET]")
{
    const int wishedText = 5000408,
        unwishedText = 5000409;

    /// <summary>
    /// Shape of the reading functions that also yield a record, which With passes on to the page.
    /// </summary>
    delegate Result Reader<T>(PacketReader reader, out T record);

    protected override void RegisterRecvActions(PacketHandlerEx table)
    {
        // Registered without Plain, because its refresh depends on the current page. A failed load
        // therefore doesn't reach OnRefused either.
        table.Register(PROTOCOL_TYPE.A_TRADE_LOAD, OnLoaded);
        Plain(PROTOCOL_TYPE.A_TRADE_LOAD_REGIST, OnRecv_A_TRADE_LOAD_REGIST, RefreshID.TRADE_LOAD_REGIST);
        With<List<DefaultInfo>>(PROTOCOL_TYPE.A_TRADE_ST_PRICE, OnRecv_A_TRADE_ST_PRICE, RefreshID.TRADE_ST_PRICE);
        With<SellRegistInfo>(PROTOCOL_TYPE.A_TRADE_REGIST_PREPARE, OnRecv_A_TRADE_REGIST_PREPARE, RefreshID.TRADE_REGIST_PREPARE);
        Plain(PROTOCOL_TYPE.A_TRADE_REGIST, OnRecv_A_TRADE_REGIST, RefreshID.TRADE_REGIST);
        Plain(PROTOCOL_TYPE.A_TRADE_REGIST_AGAIN, OnRecv_A_TRADE_REGIST_AGAIN, RefreshID.TRADE_REGIST_AGAIN);
        With<BestListContainer?>(PROTOCOL_TYPE.A_TRADE_POPULAR, OnRecv_A_TRADE_POPULAR, RefreshID.TRADE_POPULAR);
        Plain(PROTOCOL_TYPE.A_TRADE_RETURN_FAILED, OnRecv_A_TRADE_RETURN_FAILED, RefreshID.TRADE_RETURN_FAILED);
        With<SellHistoryInfo>(PROTOCOL_TYPE.A_TRADE_RETURN_PURCHASED, OnRecv_A_TRADE_RETURN_PURCHASED, RefreshID.TRADE_RETURN_PURCHASED);
        With<RegCntInfo?>(PROTOCOL_TYPE.A_TRADE_SEARCH, OnRecv_A_TRADE_SEARCH, RefreshID.TRADE_SEARCH);
        With<SearchInfo?>(PROTOCOL_TYPE.A_TRADE_REPORT, OnRecv_A_TRADE_REPORT, RefreshID.TRADE_REPORT);
        Plain(PROTOCOL_TYPE.A_TRADE_PURCHASE, OnRecv_A_TRADE_PURCHASE, RefreshID.TRADE_PURCHASE);
        Plain(PROTOCOL_TYPE.A_TRADE_WISH_PLAYER, OnWished, RefreshID.TRADE_WISH_PLAYER);
        Plain(PROTOCOL_TYPE.A_TRADE_LOCK_RELEASE, OnRecv_A_TRADE_LOCK_REALESE, RefreshID.TRADE_LOCK_RELEASE);

        // For answers without a record: the page is refreshed with an empty argument list.
        void Plain(PROTOCOL_TYPE type, Func<PacketReader, Result> read, RefreshID id) =>
            table.Register(type, reader => Report(read(reader), id, []));

        // For answers with a record, which becomes the only refresh argument, even when it is
        // null. Arguments are evaluated from left to right, so the reader has filled the record
        // before it is put into the list. A page handling the id must expect the type named at the
        // registration.
        void With<T>(PROTOCOL_TYPE type, Reader<T> read, RefreshID id) =>
            table.Register(type, reader => Report(read(reader, out var record), id, [record]));
    }

    /// <summary>
    /// Runs after the answer has been read, so anything the reader stored is there when the page
    /// redraws. The scene may be null by then, and the answer is dropped.
    /// </summary>
    void Report(Result result, RefreshID id, object?[] args)
    {
        if (Message.Check(result))
            scene?.OnRefresh(id, args);
        else
            scene?.OnRefused(id);
    }

    /// <summary>The scene asks for this whichever page it opens on, but only the wish list is drawn from it.</summary>
    void OnLoaded(PacketReader reader)
    {
        if (!Message.Check(OnRecv_A_TRADE_LOAD(reader)) || scene == null)
            return;
        if (scene.IsEqualSubScene(SceneType.WishListScene))
            scene.OnRefresh(RefreshID.TRADE_LOAD);
        // Outside the page check, because the date label belongs to the scene's panel and is shown
        // whichever page is open.
        scene.sceneUI?.AdjustStandardDate();
    }

    /// <summary>
    /// Wraps the reader to announce the change by name. The toast opens before Plain reports the
    /// result, so it comes ahead of the page's refresh.
    /// </summary>
    static Result OnWished(PacketReader reader)
    {
        var result = OnRecv_A_TRADE_WISH_PLAYER(reader, out int playerTID, out bool isAdd);
        // A failed result, a card number of 0 or a card missing from the table gives no toast, but
        // the result is still reported.
        if (result.isOK && playerTID > 0 && PlayerTBL.GetData(playerTID) is { } card)
            ToastPopupUI.Open(Manage.Utility.GetStringFormat(isAdd ? wishedText : unwishedText, card.name), 0, isActiveBlock: true);
        return result;
    }

    public void OnSend_R_TRADE_LOAD() => GProtocol.OnSend_R_TRADE_LOAD();

    public void OnSend_R_TRADE_LOAD_REGIST() => GProtocol.OnSend_R_TRADE_LOAD_REGIST();

    public void OnSend_R_TRADE_POPULAR() => GProtocol.OnSend_R_TRADE_POPULAR();

    public void OnSend_R_TRADE_ST_PRICE(List<int> playerIDs) => GProtocol.OnSend_R_TRADE_ST_PRICE(playerIDs);

    /// <summary>
    /// An enchant above 255 sends nothing, so no answer or refresh follows and the caller isn't
    /// told.
    /// </summary>
    public void OnSend_R_TRADE_REGIST_PREPARE(int playerTID, int playerEnchant)
    {
        if (CanTravel(playerEnchant))
            GProtocol.OnSend_R_TRADE_REGIST_PREPARE(playerTID, (byte)playerEnchant);
    }

    public void OnSend_R_TRADE_REGIST(long playerUID, long regPrice) => GProtocol.OnSend_R_TRADE_REGIST(playerUID, regPrice);

    /// <summary>
    /// 0 stands for no card, so it is logged and not sent.
    /// </summary>
    public void OnSend_R_TRADE_SEARCH(int playerTID)
    {
        if (playerTID == 0)
            Log.Error("playerID is 0 !");
        else
            GProtocol.OnSend_R_TRADE_SEARCH(playerTID);
    }

    public void OnSend_R_TRADE_REPORT(int playerTID, int playerEnchant)
    {
        if (CanTravel(playerEnchant))
            GProtocol.OnSend_R_TRADE_REPORT(playerTID, (byte)playerEnchant);
    }

    public void OnSend_R_TRADE_PURCHASE(int playerTID, int playerEnchant, long payPrice)
    {
        if (CanTravel(playerEnchant))
            GProtocol.OnSend_R_TRADE_PURCHASE(playerTID, (byte)playerEnchant, payPrice);
    }

    public void OnSend_R_TRADE_REGIST_AGAIN(long tradeNo, long regAmount, int playerTID, int playerEnchant)
    {
        if (CanTravel(playerEnchant))
            GProtocol.OnSend_R_TRADE_REGIST_AGAIN(tradeNo, regAmount, playerTID, (byte)playerEnchant);
    }

    /// <summary>Returns whether it was sent.</summary>
    public bool OnSend_R_TRADE_RETURN_PURCHASED(long tradeNo) => GProtocol.OnSend_R_TRADE_RETURN_PURCHASED(tradeNo).isOK;

    public void OnSend_R_TRADE_RETURN_FAILED(long tradeNo) => GProtocol.OnSend_R_TRADE_RETURN_FAILED(tradeNo);

    public void OnSend_R_TRADE_WISH_PLAYER(int wishPlayerID, byte isAdd) => GProtocol.OnSend_R_TRADE_WISH_PLAYER(wishPlayerID, isAdd);

    public void OnSend_R_TRADE_LOCK_REALESE(long n64PlayerUID) => GProtocol.OnSend_R_TRADE_LOCK_REALESE(n64PlayerUID);

    /// <summary>An upgrade level travels as one byte.</summary>
    static bool CanTravel(int playerEnchant, [System.Runtime.CompilerServices.CallerMemberName] string sender = "")
    {
        // The limit itself passes: 255 is sent, while 256 is logged and held back, since a plain
        // cast to byte would turn it into 0. The compiler fills in sender, so the log names the
        // request method that called.
        if (playerEnchant > byte.MaxValue)
            Log.Error("[Error] {0} - playerEnchant value is not valid", sender);
        return playerEnchant <= byte.MaxValue;
    }
}

/*
 * Reads the server's answers and passes them on to the page that is current. RegisterRecvActions
 * binds each packet type to a reader and a RefreshID, and nearly all answers end in Report, which
 * either announces a refusal or refreshes the top bar and the page. Answers that carry data hand
 * it over as the single argument of the refresh. Released decks, a larger inventory and a finished
 * trade have handlers of their own, because they also show a toast or change the scene.
 */
using Net;
using static Net.GProtocol;

namespace TeamManage;

/// <summary>Turns every answer into a refresh of the current page.</summary>
public sealed class TeamManageSceneProtocol() : SceneProtocol<TeamManageScene>("[TEAM.MANAGE]")
{
    const int youNowHaveRoomForCardsText = 1911073,
        noRoomText = 1930030,
        deckReleasedText = 1920015;

    /// <summary>
    /// Func can't express an out parameter, so the readers that yield a record need their own
    /// delegate.
    /// </summary>
    delegate Result Reader<T>(PacketReader reader, out T record);

    protected override void RegisterRecvActions(PacketHandlerEx table)
    {
        With<List<PlayerBase>>(PROTOCOL_TYPE.A_LINEUP_SWAP_INVEN, OnRecv_A_LINEUP_SWAP_INVEN, RefreshID.RefreshLineup);
        Plain(PROTOCOL_TYPE.A_LINEUP_BATTER_ORDER, OnRecv_A_LINEUP_BATTER_ORDER, RefreshID.RefreshLineup);
        Plain(PROTOCOL_TYPE.A_LINEUP_POSITION_SWAP, OnRecv_A_LINEUP_POSITION_SWAP, RefreshID.RefreshLineup);
        Plain(PROTOCOL_TYPE.A_LINEUP_OPTIMIZE_PITCHER, OnRecv_A_LINEUP_OPTIMIZE_PITCHER, RefreshID.RefreshLineup);
        Plain(PROTOCOL_TYPE.A_LINEUP_OPTIMIZE_BATTER, OnRecv_A_LINEUP_OPTIMIZE_BATTER, RefreshID.RefreshLineup);
        Plain(PROTOCOL_TYPE.A_USER_PLAYERINVEN_EXTEND, OnExtended, RefreshID.RefreshInven);
        Plain(PROTOCOL_TYPE.A_PLAYER_RELEASE, OnRecv_A_PLAYER_RELEASE, RefreshID.RefreshInven);
        With<PlayerBase?>(PROTOCOL_TYPE.A_PLAYER_LOCK, OnRecv_A_PLAYER_LOCK, RefreshID.RefreshLock);
        With<EnchantResult?>(PROTOCOL_TYPE.A_PLAYER_LOAD_ENCHANT, OnRecv_A_PLAYER_LOAD_ENCHANT, RefreshID.OpenEnchantFxFail);
        With<EnchantResult?>(PROTOCOL_TYPE.A_PLAYER_ENCHANT, OnRecv_A_PLAYER_ENCHANT, RefreshID.OpenEnchantFx);
        With<EnchantResult?>(PROTOCOL_TYPE.A_PLAYER_ENCHANT_RESTORE, OnRecv_A_PLAYER_ENCHANT_RESTORE, RefreshID.OpenEnchantFxRestore);
        With<TrainingResult?>(PROTOCOL_TYPE.A_PLAYER_TRANING, OnRecv_A_PLAYER_TRANING, RefreshID.OpenTrainingResultBox);
        With<TrainingReset?>(PROTOCOL_TYPE.A_PLAYER_TRANING_RESET, OnRecv_A_PLAYER_TRANING_RESET, RefreshID.TrainingReset);
        With<PotentialGrade?>(PROTOCOL_TYPE.A_PLAYER_POTENTIAL_OPEN, OnRecv_A_PLAYER_POTENTIAL_OPEN, RefreshID.PotentialOpen);
        With<PotentialGrade?>(PROTOCOL_TYPE.A_PLAYER_POTENTIAL_CHANGE, OnRecv_A_PLAYER_POTENTIAL_CHANGE, RefreshID.PotentialChange);
        With<PotentialGrowUp?>(PROTOCOL_TYPE.A_PLAYER_POTENTIAL, OnRecv_A_PLAYER_POTENTIAL, RefreshID.PotentialGrowth);
        With<TradeListInfo?>(PROTOCOL_TYPE.A_PLAYER_TRADE_LOAD, OnRecv_A_PLAYER_TRADE_LOAD, RefreshID.TRADE_LOAD);
        With<TradeListInfo?>(PROTOCOL_TYPE.A_PLAYER_TRADE_START, OnRecv_A_PLAYER_TRADE_START, RefreshID.TRADE_START);
        With<TradeListInfo?>(PROTOCOL_TYPE.A_PLAYER_TRADE_CHANGE, OnRecv_A_PLAYER_TRADE_CHANGE, RefreshID.TRADE_CHANGE);
        table.Register(PROTOCOL_TYPE.A_PLAYER_TRADE_RESULT, OnTraded);
        Plain(PROTOCOL_TYPE.A_TEAMDECK_UPDATE, OnRecv_A_TEAMDECK_UPDATE, RefreshID.TEAMDECK_UPDATE);
        table.Register(PROTOCOL_TYPE.E_TEAMDECK_RELEASE, OnDeckReleased);

        void Plain(PROTOCOL_TYPE type, Func<PacketReader, Result> read, RefreshID id) =>
            table.Register(type, reader => Report(read(reader), id, null));

        // Arguments are evaluated from left to right, so read has filled record before it is
        // passed as the third one.
        void With<T>(PROTOCOL_TYPE type, Reader<T> read, RefreshID id) =>
            table.Register(type, reader => Report(read(reader, out var record), id, record));
    }

    /// <summary>
    /// A refused answer reaches the page only as OnRequestFailed, never as a refresh, so pages need
    /// not check for errors in Refresh.
    /// </summary>
    void Report(Result result, RefreshID id, object? record)
    {
        if (!Message.Check(result))
        {
            scene?.OnRequestFailed();
            return;
        }
        MainTopUI.Refresh();
        // The array has one element even for plain answers, where it is null, so a page can look
        // at args[0] without checking the length.
        scene?.OnRefresh(id, [record]);
    }

    /// <summary>
    /// Report deals with a failure, so only the toast depends on the result here.
    /// </summary>
    void OnDeckReleased(PacketReader reader)
    {
        var result = OnRecv_E_TEAMDECK_RELEASE(reader);
        Report(result, RefreshID.TEAMDECK_RELEASE, null);
        if (result.isOK)
            ToastPopupUI.Open(deckReleasedText);
    }

    /// <summary>
    /// Runs as the reader inside Plain, so the toast opens before the page is refreshed. The result
    /// is returned unchanged for Report to judge.
    /// </summary>
    static Result OnExtended(PacketReader reader)
    {
        var result = OnRecv_A_USER_PLAYERINVEN_EXTEND(reader, out int size);
        if (result.isOK)
            ToastPopupUI.Open(Manage.Utility.GetStringFormat(youNowHaveRoomForCardsText, size));
        return result;
    }

    /// <summary>
    /// A full inventory is handled apart from other refusals: the user is told and taken to the
    /// cards to make room. Since Report is passed over, TradeFxUI.OnRefused isn't called and the
    /// effect still counts as playing, so hiding it during this move doesn't send the user to the
    /// main menu.
    /// </summary>
    void OnTraded(PacketReader reader)
    {
        var result = OnRecv_A_PLAYER_TRADE_RESULT(reader, out var card);
        if (result.server != A_PLAYER_TRADE_RESULT.noRoom)
        {
            Report(result, RefreshID.TRADE_RESULT, card);
            return;
        }
        ToastPopupUI.Open(noRoomText);
        AppMove.Action(ContentsID._11003_PlayerInven);
    }
}

using static PvPActionDefineType;
using static PvPSimulDefineType;

namespace Versus;

/// <summary>A mode's tickets, and the moment at which the server is asked for more.</summary>
public sealed class TicketInfo(bool isSimul)
{
    readonly bool isSimulTicket = isSimul;

    /// <summary>Sends the mode's refill request.</summary>
    public System.Action? pvpTicketRefill;

    bool isActiveTimer { get; set; }
    ExpireTimer ticketRefillTime { get; set; }

    public static int simulTicketItemTID => PvPSimulDefineTBL.GetData(eVersusDefine_TicketTID);
    public static int simulTicketMaxCount => PvPSimulDefineTBL.GetData(eVersusDefine_MaxRefillTicketCount);
    static int actionTicketItemTID => PvPActionDefineTBL.GetData(eActionDefine_TicketTID);
    static int actionTicketMaxCount => PvPActionDefineTBL.GetData(eActionDefine_MaxRefillTicketCount);

    public int itemTID => isSimulTicket ? simulTicketItemTID : actionTicketItemTID;
    int maxCount => isSimulTicket ? simulTicketMaxCount : actionTicketMaxCount;

    /// <summary>How many tickets a match takes.</summary>
    public int cost =>
        isSimulTicket ? PvPSimulDefineTBL.GetData(eVersusDefine_TicketCount) : PvPActionDefineTBL.GetData(eActionDefine_TicketCount);

    public long heldCount => Manage.Item.Utility.GetUserItemCount(itemTID, false);

    public void SetTimerActive(bool isActive) => isActiveTimer = isActive;

    /// <param name="refillTime">Seconds.</param>
    /// <param name="isChecking">Checks even after 0 seconds, which otherwise mean that no refill is to come.</param>
    public void SetRefillTime(int refillTime, bool isChecking)
    {
        ticketRefillTime = new(refillTime);
        isActiveTimer = refillTime > 0 || isChecking;
    }

    bool IsRefreshTicket() => ticketRefillTime.isExpire && heldCount < maxCount;

    /// <summary>Asks once; the answer arms the timer again.</summary>
    public void CheckRefillTimer()
    {
        if (!isActiveTimer || !IsRefreshTicket())
            return;
        pvpTicketRefill?.Invoke();
        isActiveTimer = false;
    }
}

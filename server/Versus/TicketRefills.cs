/*
 * Works out ticket stocks lazily: no timer runs, and the stored `since` of an account and item
 * tells how many tickets have come due. A refill request turns that time into tickets and moves
 * `since` on, and `Spend` restarts it when a full stock is broken into. The rules are built from
 * the define tables, and both modes share the same code.
 */
using Net;
using static Net.GProtocol;
using static PvPActionDefineType;
using static PvPSimulDefineType;

namespace Server;

/// <summary>A mode's ticket: what a match takes, and how they come back.</summary>
readonly record struct TicketRule(int item, int cost, int startCount, int maxCount, int refillMinutes)
{
    public static TicketRule league =>
        new(
            PvPSimulDefineTBL.GetData(eVersusDefine_TicketTID),
            PvPSimulDefineTBL.GetData(eVersusDefine_TicketCount),
            PvPSimulDefineTBL.GetData(eVersusDefine_StartTicketCount),
            PvPSimulDefineTBL.GetData(eVersusDefine_MaxRefillTicketCount),
            PvPSimulDefineTBL.GetData(eVersusDefine_RefillTime)
        );

    public static TicketRule ranked =>
        new(
            PvPActionDefineTBL.GetData(eActionDefine_TicketTID),
            PvPActionDefineTBL.GetData(eActionDefine_TicketCount),
            PvPActionDefineTBL.GetData(eActionDefine_StartTicketCount),
            PvPActionDefineTBL.GetData(eActionDefine_MaxRefillTicketCount),
            PvPActionDefineTBL.GetData(eActionDefine_RefillTime)
        );

    /// <summary>
    /// At least one second, so that a refill time of 0 cannot make `Refill` divide by zero.
    /// </summary>
    public int refillSeconds => Math.Max(1, refillMinutes * 60);
}

/// <summary>Tickets come back one by one while a player holds fewer than the most. They are credited when his client asks.</summary>
sealed class TicketRefills : Handlers
{
    public A_PVPSIMUL_TICKETREFILL R_PVPSIMUL_TICKETREFILL(R_PVPSIMUL_TICKETREFILL m) => Refill<A_PVPSIMUL_TICKETREFILL>(TicketRule.league);

    public A_PVPACTION_TICKETREFILL R_PVPACTION_TICKETREFILL(R_PVPACTION_TICKETREFILL m) =>
        Refill<A_PVPACTION_TICKETREFILL>(TicketRule.ranked);

    /// <summary>
    /// The first call has no stored time and grants the starting stock, cut to what fits under the
    /// maximum. Later calls grant one ticket for each whole interval.
    /// </summary>
    A Refill<A>(TicketRule rule)
        where A : TicketRefillAnswer, new()
    {
        long? since = Since(me, rule);
        long due = since == null ? rule.startCount : (now - since.Value) / rule.refillSeconds;
        long missing = Math.Max(0, rule.maxCount - me.Held(db, rule.item));
        int added = (int)Math.Min(due, missing);
        bool isFull = added == missing;
        me.Give(db, rule.item, added);
        // Below the maximum the unfinished interval is kept: with 600 seconds a ticket, since 1000
        // and now 2500, two are due and since becomes 2200, so the next comes in 300 seconds. A
        // full stock restarts at now.
        SetSince(me, rule, isFull || since == null ? now : since.Value + due * rule.refillSeconds);
        return new()
        {
            ticketItemID = rule.item,
            addCount = added,
            refillSec = isFull ? 0 : SecondsToNext(me, rule),
        };
    }

    /// <summary>0 when one is due.</summary>
    internal int SecondsToNext(Account who, TicketRule rule) =>
        Since(who, rule) is { } since ? (int)Math.Max(0, since + rule.refillSeconds - now) : 0;

    internal bool CanPay(Account who, TicketRule rule) => who.Held(db, rule.item) >= rule.cost;

    /// <summary>Takes a match's tickets, or refuses.</summary>
    internal ItemRow Spend(Account who, TicketRule rule)
    {
        // Nothing accrues while the stock is full.
        if (who.Held(db, rule.item) >= rule.maxCount)
            SetSince(who, rule, now);
        // Paid after the check above, which has to see the stock before this match's tickets leave
        // it.
        who.Pay(db, rule.item, rule.cost);
        return new(rule.item, rule.cost);
    }

    /// <summary>Null until he has had his first tickets.</summary>
    long? Since(Account who, TicketRule rule) =>
        db.One($"SELECT since FROM ticket_refill WHERE account = {who.id} AND item = {rule.item}", r => (long?)r.Long());

    void SetSince(Account who, TicketRule rule, long since) =>
        db.Run($"INSERT OR REPLACE INTO ticket_refill VALUES ({who.id}, {rule.item}, {since})");
}

using static Manage.Utility;

namespace TeamManage;

/// <summary>Where cards stand in the user's line-ups.</summary>
static class LineupSlots
{
    /// <summary>Reading a line-up also tells its cards their places.</summary>
    public static List<PlayerBase> Read(bool isBatter, bool isDH)
    {
        var roster = UserInfo.Inst.team.roster;
        return !isBatter ? roster.GetLineupPitchers()
            : isDH ? roster.GetLineupBatters()
            : roster.GetLineupBatters(0);
    }

    public static int Index(PlayerBase card, bool isBatter) => isBatter ? card.batterIndex : card.pitcherIndex;

    public static bool IsStarter(PlayerBase card, bool isBatter) =>
        isBatter ? card.batterPosition != PlayerPosition.Max : card.pitcherPosition == PlayerPosition.SP;

    public static bool IsSame(List<PlayerBase> left, List<PlayerBase> right, bool isBatter) =>
        left.Select(card => Place(card, isBatter)).ToHashSet().SetEquals(right.Select(card => Place(card, isBatter)));

    /// <summary>Where a pitcher bats, it doesn't matter which.</summary>
    static (long, int, PlayerPosition) Place(PlayerBase card, bool isBatter) =>
        (isBatter && card.isPitcher ? 0 : card.cardUID, Index(card, isBatter), isBatter ? card.batterPosition : card.pitcherPosition);

    public static UnitS.TotalPower.Type PowerType(bool isBatter) => isBatter ? UnitS.TotalPower.Type.B_All : UnitS.TotalPower.Type.P_All;

    /// <summary>A copy of a card has no trade state, so it gets that of the user's own card.</summary>
    public static void ShowTradeMark(PlayerCard_Small view)
    {
        if (UserInfo.Inst.team.players.FindCard(view.playerBase!.cardUID) is { } own)
            view.playerBase.SetTradeType(own.tradeType);
        view.SetTradeLock(true);
    }

    /// <summary>Starters show their number and position, relievers their role.</summary>
    public static void Tag(PlayerCard_Small view, bool isBatter)
    {
        if (IsStarter(view.playerBase!, isBatter))
            view.SetTags(true, true, isBatter);
        else if (!isBatter)
            view.SetTags(true, false, -1, GetPlayerRosterPositionText(view.playerBase, true));
    }
}

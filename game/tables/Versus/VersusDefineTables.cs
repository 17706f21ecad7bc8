/// <summary>
/// Holds the constants of ranked matches and of the simulated league as whole numbers, each named
/// by an enum member. The members follow the order of the cells in the line, so they can't be
/// reordered without the data, and Max has to stay last. VersusDefineTable does the reading for
/// both, and the two sealed tables only bind it to their enum.
/// </summary>
public enum PvPActionDefineType
{
    eActionDefine_TicketTID,
    eActionDefine_TicketCount,
    eActionDefine_StartTicketCount,
    eActionDefine_MaxRefillTicketCount,
    eActionDefine_RefillTime,
    eActionDefine_GameInning,
    eActionDefine_SP_Physical,
    Max,
}

public enum PvPSimulDefineType
{
    eVersusDefine_TicketTID,
    eVersusDefine_TicketCount,
    eVersusDefine_StartTicketCount,
    eVersusDefine_MaxRefillTicketCount,
    eVersusDefine_RefillTime,
    eVersusDefine_FreeRefreshCoolTime,
    eVersusDefine_RefreshItem,
    eVersusDefine_RefreshItemCount,
    eVersusDefine_SeasonPeriod,
    eVersusDefine_SeasonPassCount,
    eVersusDefine_SeasonPassChargeCode,
    Max,
}

/// <summary>Whole numbers in one line. More of them are kept and never asked for.</summary>
public abstract class VersusDefineTable<TBL, E> : ConstTable<TBL, E, int>
    where TBL : VersusDefineTable<TBL, E>
    where E : struct, Enum
{
    protected override int maxData => 0;
    /// <summary>
    /// Only the enum's name is filled in here, as in "{0} : PvPActionDefineType({1}) is not
    /// exists!"; the two placeholders are left for later formatting.
    /// </summary>
    protected override string missing => "{0} : " + typeof(E).Name + "({1}) is not exists!";

    protected override bool AddLine(Cells cells)
    {
        // Takes the numbers in the order of the cells and appends them, so a further line lands
        // behind the first without moving it.
        data.AddRange(cells.Many(Max, cells.Int));
        return true;
    }
}

/// <summary>Tickets and rules of ranked matches.</summary>
public sealed class PvPActionDefineTBL : VersusDefineTable<PvPActionDefineTBL, PvPActionDefineType>
{
    PvPActionDefineTBL() { }
}

/// <summary>Tickets and rules of the simulated league.</summary>
public sealed class PvPSimulDefineTBL : VersusDefineTable<PvPSimulDefineTBL, PvPSimulDefineType>
{
    PvPSimulDefineTBL() { }
}

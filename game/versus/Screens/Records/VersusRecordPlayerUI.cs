/*
 * Shows a sorted table of players in a recycling list, where a few items are filled again and
 * again as the user scrolls. The base class holds the flow: Init sets the callback and the first
 * sort column, Apply picks the mode and calls SetItems, and the list asks UpdateItem for the rows
 * it needs. A click on a column title changes the sort and runs Apply again. The two subclasses
 * supply the first column and the sorting, and VersusPlayerRecordItem draws a row.
 */
using static Manage.Record.Utility;
using Column = UnitS.Record.Type;

namespace Versus;

/// <summary>The statistics of the user's batters or pitchers, sorted by a column.</summary>
public abstract class VersusRecordPlayerUI : RecordPlayerMainUI
{
    const int teamText = 2000100,
        playerText = 2000101,
        positionText = 2000102,
        playToSeeStatsText = 2000103,
        rankText = 2005013;

    /// <summary>
    /// The most value labels that an item may have; VersusPlayerRecordItem draws nothing if it has
    /// more.
    /// </summary>
    const int columnCount = 6;
    static readonly int[] texts = [rankText, teamText, playerText, positionText, playToSeeStatsText];

    public Unit.UnitStringUI unitStringUI = null!;

    IReadOnlyList<IRecord> records = [];
    /// <summary>
    /// Kept so that a click on a title can sort again within the same mode.
    /// </summary>
    bool isAction;

    /// <summary>The best first.</summary>
    protected bool ascending { get; private set; } = true;

    protected abstract Column firstSortType { get; }

    /// <summary>A sorted copy of this table's rows.</summary>
    protected abstract IReadOnlyList<IRecord> Sorted(Record record);

    public override void Init()
    {
        base.Init();
        // The callback is set here, before SetItems gives the list its first count, so Init must
        // run before Apply.
        scroll.ItemCallback = UpdateItem;
        curSortType = firstSortType;
        foreach (var (i, text) in texts.Index())
            unitStringUI.SetString(i, text);
    }

    public void Apply(bool isAction)
    {
        this.isAction = isAction;
        SetItems();
        ApplyTitleUI();
    }

    void SetItems()
    {
        scroll.Clear();
        // The records are replaced before the count is set, because the list's callback reads them
        // by index.
        records = Sorted(VersusManager.Inst.GetMode(isAction).record);
        scroll.Count = records.Count;
        UIUtil.SetActive(label_Explain, records.Count == 0);
    }

    void UpdateItem(RecyclingListViewItem item, int index)
    {
        // The list may ask for an index past the end, which is ignored. The rank is just the place
        // in the current sort, so index 0 is 1 and a player's number changes with the column.
        if (index < records.Count)
            ((VersusPlayerRecordItem)item).Apply(records[index], GetTypesInCurPage()?.types, index + 1, columnCount);
    }

    public override void OnClickTitle(Column sortType, bool ascending)
    {
        // With an empty table the sort stays as it was, but the screen is still drawn again.
        if (records.Count > 0)
            (curSortType, this.ascending) = (sortType, ascending);
        Apply(isAction);
    }
}

public sealed class VersusRecordBatterUI : VersusRecordPlayerUI
{
    protected override Column firstSortType => Column.B_Game;

    protected override IReadOnlyList<IRecord> Sorted(Record record)
    {
        // The spread makes a new list, so sorting leaves the order in the record itself alone. The
        // sort takes it by ref and may put another list in its place, so the variable is returned
        // afterwards.
        List<BatterRecord>? batterRecords = [.. record.batterRecords];
        SortBatterRecordByType(curSortType, ref batterRecords, ascending);
        return batterRecords!;
    }
}

public sealed class VersusRecordPitcherUI : VersusRecordPlayerUI
{
    protected override Column firstSortType => Column.P_Win;

    protected override IReadOnlyList<IRecord> Sorted(Record record)
    {
        // Copied for the same reason as the batters: the sort must not reorder the record's list.
        List<PitcherRecord>? pitcherRecords = [.. record.pitcherRecords];
        SortPitcherRecordByType(curSortType, ref pitcherRecords, ascending);
        return pitcherRecords!;
    }
}

/// <summary>One player's line.</summary>
public sealed class VersusPlayerRecordItem : RecyclingListViewItem
{
    public List<Text> values = [];
    public Text label_Rank = null!,
        label_Position = null!;
    public Image sprite_Team = null!;
    public Unit.UnitPlayerUI unitPlayerUI = null!;

    public void Apply(IRecord record, List<Column>? types, int rankNo, int columnCount)
    {
        // Without column types, or with more labels than columns, the item isn't touched at all.
        if (types == null || values.Count > columnCount)
            return;
        // A card that the user no longer owns is shown as it comes new.
        var card = UserInfo.Inst.team.players.FindCard(Record.CardUIDOf(record.uniqueID)) ?? Factory.Player.BuildNewCard(record.cardTID);
        UIUtil.SetText(label_Rank, rankNo.ToString());
        // If no card could be found or built, the default position is named.
        UIUtil.SetText(label_Position, Manage.Utility.GetPositionName((PlayerPosition?)card?.playerData?.mainposition ?? default, true));
        UIUtil.SetImage(sprite_Team, SpriteAtlasType.TeamMark64, TeamResourceTBL.GetData(record.teamTID)?.emblem_64);
        unitPlayerUI.Apply(card, false);
        // Labels and types are paired by position, and Zip stops at the shorter list: with six
        // labels and four types, only the first four labels are written.
        foreach (var (label, type) in values.Zip(types))
            UIUtil.SetText(label, GetRecordValueString(type, record));
    }
}

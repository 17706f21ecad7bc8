/*
 * Shows players' records in a list whose columns are split over pages. A row takes a sorted unit
 * and the current page's columns, and fills in rank, team, player, position and figures. The pager
 * keeps the page number and reports each turn through onTurned, so that its listener can supply
 * other columns.
 */
using Match;

namespace Season;

/// <summary>A player's row, with the columns of the page that is shown.</summary>
public sealed class SeasonPlayerRecordItem : UIBase
{
    const int podium = 3;

    public Unit.UnitRecordUI unit_RecordUI = null!;
    public Unit.UnitPlayerUI unit_Player = null!;
    public Image sprite_MY = null!,
        sprite_Team = null!;
    public Tarq.UI.UILabel label_Rank = null!;
    public Text label_Position = null!;

    public void Apply(Sort.Players.Unit unit, IEnumerable<UnitS.Record.Type> columns, bool isUserTab)
    {
        var record = unit.record;
        // Each record must be a pitcher's or a batter's; anything else fails at the cast.
        var position = record is PitcherRecord pitcher ? pitcher.position : ((BatterRecord)record).position;
        UIUtil.SetText(label_Rank, unit.order.ToString());
        label_Rank.SetColorOption(unit.order <= podium ? 1 : 0);
        Match.UI.Hud.SetEmblem(sprite_Team, record.teamTID);
        unit_Player.Apply((IRecCardInfo)record, false);
        UIUtil.SetText(label_Position, Manage.Utility.GetPlayerPositionText((PlayerPosition)position, true));
        // Columns beyond the row's maximum are dropped. The types are set before the record is
        // applied below.
        foreach (var (index, type) in columns.Take(SeasonPlayerRecordUI.maxCount).Index())
            unit_RecordUI.SetType(index, type);
        unit_RecordUI.Apply(record);
        // On the user's own tab no row is marked.
        SeasonView.SetUserMarking(this, sprite_MY, unit.isUser && !isUserTab);
    }
}

/// <summary>Six rows, which the list recycles together.</summary>
public sealed class RecycleRecordItem : RecyclingListViewItem
{
    public List<SeasonPlayerRecordItem> lstRecord = [];
}

/// <summary>Turns the pages of columns, with a dot for each.</summary>
public sealed class SeasonMoveRecordPageUI : Component
{
    public List<Tarq.UI.UISprite> sprite_Pagination = [];
    public Button button_Prev = null!,
        button_Next = null!;
    public Action<int>? onTurned;

    public int page { get; private set; }

    public void Apply(int newPage)
    {
        // The dots set the number of pages, and there must be at least one, since Math.Clamp
        // throws if its upper bound is below 0. With 4 dots, page 4 becomes 3.
        page = Math.Clamp(newPage, 0, sprite_Pagination.Count - 1);
        foreach (var (index, dot) in sprite_Pagination.Index())
            dot.SetColorOption(index == page ? 1 : 0);
        button_Prev.interactable = page > 0;
        button_Next.interactable = page < sprite_Pagination.Count - 1;
        // Runs on every call, even if the page stayed the same, so a first Apply(0) also reaches
        // the listener.
        onTurned?.Invoke(page);
    }

    public void OnClickPrev() => Apply(page - 1);

    public void OnClickNext() => Apply(page + 1);
}

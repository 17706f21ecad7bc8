/*
 * Fills a record table with the columns for a pitcher or a batter, then titles it by page. Apply
 * goes back to the first page, and the arrows only change the title, the page number and the page
 * marks.
 */
using static UIUtil;

namespace TeamManage;

/// <summary>The season that a card stands for, on two pages.</summary>
public sealed class PlayerRecordUI : UIBase
{
    const int yearText = 1911040,
        pageText = 1911041,
        recordText = 1911071,
        pageCount = 2;

    /// <summary>
    /// The order of the names is the order of the cells. A name that isn't in the enum makes
    /// Enum.Parse throw when the class is first used.
    /// </summary>
    static readonly UnitS.Record.Type[] batterRecords = Records("B_AB B_SB B_Runs B_Balls B_HIT B_AVG B_Homerun B_OBP B_RBI B_SLG"),
        pitcherRecords = Records("P_Win P_Game P_Lose P_Inning P_Hold P_Balls P_Save P_PStrikeOut P_ERA P_WHIP");

    public Text label_Title = null!,
        label_Page = null!;
    public Unit.UnitRecordUI recordUI = null!;
    public Image sprite_Page1 = null!,
        sprite_Page2 = null!;
    int playerYear,
        page;

    static UnitS.Record.Type[] Records(string names) => [.. names.Split(' ').Select(Enum.Parse<UnitS.Record.Type>)];

    public void Apply(PlayerBase pb)
    {
        (playerYear, page) = (pb.year, 0);
        // The column types are set before the record is applied, as they differ between pitchers
        // and batters.
        foreach (var (i, type) in (pb.isPitcher ? pitcherRecords : batterRecords).Index())
            recordUI.SetType(i, type);
        recordUI.Apply(pb.realRecord);
        OnSetPage();
    }

    void OnSetPage()
    {
        SetText(label_Title, page == 0 ? yearText : recordText, playerYear);
        SetText(label_Page, pageText, page + 1, pageCount);
        SetColor(sprite_Page1, page == 0 ? Controls.lightColor : Controls.faintColor);
        SetColor(sprite_Page2, page == 1 ? Controls.lightColor : Controls.faintColor);
    }

    public void OnClickArrow(int step)
    {
        Sounds.Ok();
        // Adding pageCount keeps a step back from going negative: from page 0, step -1 gives (0 -
        // 1 + 2) % 2 = 1. A step below -2 could still do so.
        page = (page + step + pageCount) % pageCount;
        OnSetPage();
    }
}

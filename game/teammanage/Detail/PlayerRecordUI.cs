using static UIUtil;

namespace TeamManage;

/// <summary>The season that a card stands for, on two pages.</summary>
public sealed class PlayerRecordUI : UIBase
{
    static readonly UnitS.Record.Type[] batterRecords = Records("B_AB B_SB B_Runs B_Balls B_HIT B_AVG B_Homerun B_OBP B_RBI B_SLG"),
        pitcherRecords = Records("P_Win P_Game P_Lose P_Inning P_Hold P_Balls P_Save P_PStrikeOut P_ERA P_WHIP");

    public Text label_Title = null!,
        label_Page = null!;
    public ScrollSnap scroll = null!;
    public Image sprite_Page1 = null!,
        sprite_Page2 = null!;
    public List<Unit.UnitRecordUI> pages = [];
    int playerYear;

    static UnitS.Record.Type[] Records(string names) => [.. names.Split(' ').Select(Enum.Parse<UnitS.Record.Type>)];

    public void Apply(PlayerBase pb)
    {
        playerYear = pb.year;
        foreach (var page in pages)
        {
            foreach (var (i, type) in (pb.isPitcher ? pitcherRecords : batterRecords).Index())
                page.SetType(i, type);
            page.Apply(pb.realRecord);
        }
        scroll.SetPage(0);
        OnSetPage();
    }

    public void OnSetPage()
    {
        bool isFirst = scroll.currentPage == 0;
        SetText(label_Title, isFirst ? 1911040 : 1911071, playerYear);
        SetColor(sprite_Page1, isFirst ? Controls.lightColor : Controls.faintColor);
        SetColor(sprite_Page2, isFirst ? Controls.faintColor : Controls.lightColor);
        SetText(label_Page, 1911041, scroll.currentPage + 1, pages.Count);
    }

    public void OnClickArrow(int step)
    {
        Sounds.Ok();
        scroll.GoToPage(scroll.currentPage + step);
    }
}

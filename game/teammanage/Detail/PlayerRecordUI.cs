using static UIUtil;

namespace TeamManage;

/// <summary>The season that a card stands for; on a second page the one that it plays in the user's team.</summary>
public sealed class PlayerRecordUI : UIBase
{
    const int seasonText = 1911040,
        pageText = 1911041,
        withYourTeamText = 1911071;

    static readonly UnitS.Record.Type[] batterRecords = Records("B_AVG B_Homerun B_RBI B_Runs B_SB B_AB B_HIT B_Balls B_OBP B_SLG"),
        pitcherRecords = Records("P_Win P_Lose P_ERA P_Save P_Hold P_Game P_Inning P_PStrikeOut P_Balls P_WHIP");

    public Text label_Title = null!,
        label_Page = null!;
    public Unit.UnitRecordUI recordUI = null!;

    /// <summary>The way to the second page, for a card that has one.</summary>
    public GameObject go_Arrow = null!;
    public Image sprite_Page1 = null!,
        sprite_Page2 = null!;
    IRecord?[] pages = [];
    int playerYear,
        page;

    static UnitS.Record.Type[] Records(string names) => [.. names.Split(' ').Select(Enum.Parse<UnitS.Record.Type>)];

    /// <summary>Null until the season has been opened, and for a card that hasn't played in it.</summary>
    static IRecord? FindSeasonRecord(PlayerBase pb)
    {
        var season = SeasonManager.Inst.userTeam?.recordInfo;
        return pb.isPitcher ? season?.FindPitcherRecord(pb.cardUID, 0) : season?.FindBatterRecord(pb.cardUID, 0);
    }

    public void Apply(PlayerBase pb)
    {
        (playerYear, page) = (pb.year, 0);
        pages = FindSeasonRecord(pb) is { } played ? [pb.realRecord, played] : [pb.realRecord];
        go_Arrow.SetActive(pages.Length > 1);
        foreach (var (i, type) in (pb.isPitcher ? pitcherRecords : batterRecords).Index())
            recordUI.SetType(i, type);
        OnSetPage();
    }

    void OnSetPage()
    {
        SetText(label_Title, page == 0 ? seasonText : withYourTeamText, playerYear);
        SetText(label_Page, pageText, page + 1, pages.Length);
        SetColor(sprite_Page1, page == 0 ? Controls.lightColor : Controls.faintColor);
        SetColor(sprite_Page2, page == 1 ? Controls.lightColor : Controls.faintColor);
        recordUI.Apply(pages[page]);
    }

    public void OnClickArrow(int step)
    {
        Sounds.Ok();
        page = Math.Clamp(page + step, 0, pages.Length - 1);
        OnSetPage();
    }
}

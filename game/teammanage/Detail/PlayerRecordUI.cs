using static UIUtil;

namespace TeamManage;

/// <summary>The season that a card stands for; on a second page the one that it plays in the user's team.</summary>
public sealed class PlayerRecordUI : UIBase
{
    const int seasonText = 1911040,
        pageText = 1911041,
        withYourTeamText = 1911071,
        hasNotPlayedText = 1911130,
        openSeasonFirstText = 1911131;

    static readonly UnitS.Record.Type[] batterRecords = Records("B_AVG B_Homerun B_RBI B_Runs B_SB B_AB B_HIT B_Balls B_OBP B_SLG"),
        pitcherRecords = Records("P_Win P_Lose P_ERA P_Save P_Hold P_Game P_Inning P_PStrikeOut P_Balls P_WHIP");

    public Text label_Title = null!,
        label_Page = null!,
        label_Empty = null!;
    public Unit.UnitRecordUI recordUI = null!;

    /// <summary>The way to the second page, which only the user's own cards have.</summary>
    public GameObject go_Arrow = null!;
    public Image sprite_Page1 = null!,
        sprite_Page2 = null!;
    IRecord?[] pages = [];
    int playerYear,
        page;

    static UnitS.Record.Type[] Records(string names) => [.. names.Split(' ').Select(Enum.Parse<UnitS.Record.Type>)];

    /// <summary>The client learns the season's records when the season is opened.</summary>
    static Season.TeamRecordInfo? season => SeasonManager.Inst.userTeam?.recordInfo;

    /// <summary>Null for a card that hasn't played in the season.</summary>
    static IRecord? FindSeasonRecord(PlayerBase pb) =>
        pb.isPitcher ? season?.FindPitcherRecord(pb.cardUID, 0) : season?.FindBatterRecord(pb.cardUID, 0);

    public void Apply(PlayerBase pb, bool isMyCard)
    {
        (playerYear, page) = (pb.year, 0);
        pages = isMyCard ? [pb.realRecord, FindSeasonRecord(pb)] : [pb.realRecord];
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
        bool isEmpty = page == 1 && pages[page] == null;
        recordUI.gameObject.SetActive(!isEmpty);
        label_Empty.Show(isEmpty);
        if (isEmpty)
            SetText(label_Empty, season == null ? openSeasonFirstText : hasNotPlayedText);
        else
            recordUI.Apply(pages[page]);
    }

    public void OnClickArrow(int step)
    {
        Sounds.Ok();
        page = Math.Clamp(page + step, 0, pages.Length - 1);
        OnSetPage();
    }
}

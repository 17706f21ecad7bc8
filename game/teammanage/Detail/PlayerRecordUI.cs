using static UIUtil;

namespace TeamManage;

/// <summary>The season that a card stands for; on a second page the one that it plays in the user's team.</summary>
public sealed class PlayerRecordUI : UIBase
{
    const int seasonText = 1911040,
        pageText = 1911041,
        withYourTeamText = 1911071,
        hasNotPlayedText = 1911130;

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
    PlayerBase player = null!;
    int pageCount,
        page;

    static UnitS.Record.Type[] Records(string names) => [.. names.Split(' ').Select(Enum.Parse<UnitS.Record.Type>)];

    /// <summary>The client learns the season's records when the season is opened, or when this page asks for them.</summary>
    static bool isSeasonLoaded =>
        SeasonManager.Inst.status
            is not (Season.Status.None or Season.Status.Load_Info or Season.Status.Load_Pitcher or Season.Status.Load_Batter);

    /// <summary>Null for a card that hasn't played in the season, or while there is none.</summary>
    IRecord? FindSeasonRecord()
    {
        var season = SeasonManager.Inst.userTeam?.recordInfo;
        return player.isPitcher ? season?.FindPitcherRecord(player.cardUID, 0) : season?.FindBatterRecord(player.cardUID, 0);
    }

    public void Apply(PlayerBase pb, bool isMyCard)
    {
        (player, page, pageCount) = (pb, 0, isMyCard ? 2 : 1);
        go_Arrow.SetActive(isMyCard);
        foreach (var (i, type) in (pb.isPitcher ? pitcherRecords : batterRecords).Index())
            recordUI.SetType(i, type);
        OnSetPage();
    }

    /// <summary>Also called when the season has been loaded.</summary>
    public void OnSetPage()
    {
        SetText(label_Title, page == 0 ? seasonText : withYourTeamText, player.year);
        SetText(label_Page, pageText, page + 1, pageCount);
        SetColor(sprite_Page1, page == 0 ? Controls.lightColor : Controls.faintColor);
        SetColor(sprite_Page2, page == 1 ? Controls.lightColor : Controls.faintColor);
        var record = page == 0 ? player.realRecord : FindSeasonRecord();
        bool isEmpty = page == 1 && record == null;
        recordUI.gameObject.SetActive(!isEmpty);
        label_Empty.Show(isEmpty && isSeasonLoaded);
        SetText(label_Empty, hasNotPlayedText);
        if (!isEmpty)
            recordUI.Apply(record);
    }

    public void OnClickArrow(int step)
    {
        Sounds.Ok();
        page = (page + step + pageCount) % pageCount;
        OnSetPage();
        if (page == 1 && !isSeasonLoaded)
            Net.GProtocol.OnSend_R_SEASON_LOAD();
    }
}

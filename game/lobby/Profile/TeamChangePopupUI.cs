/// <summary>Picks one of the thirty teams.</summary>
public abstract class TeamChoicePopupUI : ChoicePopupUI<User.TeamItemUI>
{
    const int teamText = 4000003,
        leagueAndDivisionText = 4000025,
        thatIsYourChoiceAlreadyText = 4000027;

    /// <summary>
    /// Upper bound on the rows; a shorter table list simply gives fewer.
    /// </summary>
    const int TOTAL_TEAM_COUNT = 30;

    public Text label_TeamName = null!,
        label_LeagueName = null!,
        label_Team = null!,
        label_Division = null!;
    public RawImage rawImage_TeamLogo = null!;
    public Tarq.UI.UISprite sprite_LeagueBar = null!;
    public Image sprite_League = null!;
    public GameObject root_Teams = null!;

    protected override int sameTID => thatIsYourChoiceAlreadyText;
    protected override GameObject root => root_Teams;
    /// <summary>
    /// Position and id must agree, as the base marks the row at id - 1: team 7 is expected at
    /// lstItems[6], the seventh one yielded here.
    /// </summary>
    protected override IEnumerable<int> ids => TeamInfoTBL.GetBaseTeamList().Take(TOTAL_TEAM_COUNT).Select(static t => t.teamTID);

    /// <summary>
    /// Handed to every row, so a touch comes back as a team id, whatever place the row has on
    /// screen.
    /// </summary>
    protected override void Bind(User.TeamItemUI item) => item.onClickTeam = OnClickTeam;

    protected override void InitLabel()
    {
        base.InitLabel();
        UIUtil.SetText(label_TeamName, teamText);
        UIUtil.SetText(label_LeagueName, leagueAndDivisionText);
    }

    /// <summary>
    /// Logo and name are set before the lookup, and the league parts after it, since they need the
    /// team's row: an id without one leaves bar, badge and division as they were.
    /// </summary>
    protected override void Show(int id)
    {
        UIUtil.SetRawImage(rawImage_TeamLogo, Manage.Utility.GetTextureTeamMark256Primary(id));
        UIUtil.SetText(label_Team, Manage.Utility.GetTeamNameString(id, false));
        if (TeamInfoTBL.GetData(id) is not { } team)
            return;
        Tarq.UI.ColorUnitUtility.SetColorUnit(sprite_LeagueBar, team.leagueID);
        // League 1 takes the first badge, any other value the second.
        UIUtil.SetImage(sprite_League, SpriteAtlasType.TeamMark64, team.leagueID == 1 ? "Kestrel_64" : "Osprey_64");
        UIUtil.SetText(label_Division, Manage.Utility.GetDivisionString(team.divisionID));
    }

    /// <summary>
    /// With false the list isn't rebuilt, so the user keeps his place in it while trying teams.
    /// </summary>
    void OnClickTeam(int teamID) => Apply(teamID, false);
}

/// <summary>Picks another team to play for.</summary>
public sealed class TeamChangePopupUI : TeamChoicePopupUI
{
    const int firstChangeIsFreeText = 4000026;

    static readonly UIResc rUI = new("UIs/UserInfo", nameof(TeamChangePopupUI));

    protected override int titleTID => 4000024;
    /// <summary>
    /// The hint shows at a count of 0 only; from 1 on the base hides the label, just as the confirm
    /// popup begins to show a price.
    /// </summary>
    protected override int descTID => UserInfo.Inst.teamChangeCount == 0 ? firstChangeIsFreeText : 0;
    /// <summary>
    /// Read live from the user: it decides which row goes to the top, and whether OK warns of the
    /// same team or goes on to confirm.
    /// </summary>
    protected override int ownID => UserInfo.Inst.team.teamTID;

    /// <summary>
    /// Reached only for a team other than the own one, because OnClickOK of the base answers that
    /// case with a toast.
    /// </summary>
    protected override void Confirm(int id) => TeamChangeConfirmPopupUI.Open(ownID, id);

    /// <summary>
    /// Begins anew with true, then marks teamTID, so the caller decides which team is shown large
    /// at first.
    /// </summary>
    public static void Open(int teamTID) => MainUI.ActiveUI<TeamChangePopupUI>(UI.TeamChangePopupUI, rUI)?.Apply(teamTID, true);

    public static void Close() => MainUI.GetUI<TeamChangePopupUI>(UI.TeamChangePopupUI)?.SetActive(false);
}

/// <summary>The old club and the new one.</summary>
public sealed class TeamChangeConfirmPopupUI : ChangeConfirmPopupUI
{
    const int moveToThisTeamText = 4000028;

    static readonly UIResc rUI = new("UIs/UserInfo", nameof(TeamChangeConfirmPopupUI));

    public Image sprite_PrevTeam = null!,
        sprite_Team = null!;
    /// <summary>
    /// Kept from Apply until OK is pressed, when Send reads it.
    /// </summary>
    int teamTID;

    /// <summary>
    /// Selects the price row for teams; together with changeCount it is what the base needs to work
    /// out the cost.
    /// </summary>
    protected override UserInfoChangeData.Type type => UserInfoChangeData.Type.Team;
    protected override int changeCount => UserInfo.Inst.teamChangeCount;
    protected override int titleTID => 4000024;
    protected override int descTID => moveToThisTeamText;

    protected override void Send() => CProtocol.OnSend_R_TEAMID_UPDATE(teamTID);

    protected override void CloseChoice() => TeamChangePopupUI.Close();

    public static void Open(int prevTeamTID, int teamTID) =>
        MainUI.ActiveUI<TeamChangeConfirmPopupUI>(UI.TeamChangeConfirmPopupUI, rUI)?.Apply(prevTeamTID, teamTID);

    public static void Close() => MainUI.GetUI<TeamChangeConfirmPopupUI>(UI.TeamChangeConfirmPopupUI)?.SetActive(false);

    /// <summary>
    /// The id is stored for Send before the marks are drawn, and ApplyCost comes last to take the
    /// close hook and read the price anew.
    /// </summary>
    void Apply(int prevTeamTID, int teamTID)
    {
        this.teamTID = teamTID;
        SetMark(sprite_PrevTeam, prevTeamTID);
        SetMark(sprite_Team, teamTID);
        ApplyCost();
    }

    /// <summary>
    /// A team without a resource row passes null as the sprite name.
    /// </summary>
    static void SetMark(Image image, int teamTID) =>
        UIUtil.SetImage(image, SpriteAtlasType.TeamMark64, TeamResourceTBL.GetData(teamTID)?.emblem_64);
}

namespace User
{
    /// <summary>A club in a list.</summary>
    public sealed class TeamItemUI : ChoiceItemUI
    {
        public Image sprite_Logo = null!;
        public Action<int>? onClickTeam;
        int teamID { get; set; }

        /// <summary>
        /// Entry used by the list: it works out whether the team is the user's own and starts the
        /// row unmarked, as the popup marks the chosen one afterwards.
        /// </summary>
        public override void Apply(int teamID) => Apply(teamID, teamID == UserInfo.Inst.team.teamTID, false);

        void Apply(int teamID, bool isMyTeam, bool isSelect)
        {
            this.teamID = teamID;
            UIUtil.SetImage(sprite_Logo, SpriteAtlasType.TeamMark64, TeamResourceTBL.GetData(teamID)?.emblem_64);
            UIUtil.SetActive(sprite_My, isMyTeam);
            SelectTeam(isSelect);
        }

        void SelectTeam(bool value) => Select(value);

        /// <summary>
        /// The handler is the popup's OnClickTeam, which calls its Apply and so moves the mark; the
        /// row doesn't mark itself.
        /// </summary>
        public void OnClickTeam()
        {
            AppSound.PlayUISound(UIEffectSound.Ok);
            onClickTeam?.Invoke(teamID);
        }
    }
}

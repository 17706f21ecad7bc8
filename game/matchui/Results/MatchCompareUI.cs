/*
 * Presents the two sides of a coming match. Apply chooses between countdown and versus mark and
 * sets how many rows show; the SetUI and SetTitle methods fill in the words. During a countdown
 * OnFrame writes the seconds left and at the end invokes onMatchStart. Rows are addressed by their
 * index in lst_Compare.
 */
using Match;

/// <summary>Stands between the two teams of a coming match: a title, a few compared values, and a countdown or a versus mark.</summary>
public sealed class MatchCompareUI : UIBase
{
    const int seasonText = 1600001,
        managerText = 1600005,
        userLevelText = 1600006,
        countryText = 1600007,
        levelText = 1600009,
        weekText = 2005000;

    /// <summary>
    /// The number of rows that SetUI_UserCompare fills, at indexes 0 to 2.
    /// </summary>
    public const int userRows = 3;
    public const int inningsText = 112000041;
    static readonly UIResc uiResc = new("UIs/MatchStart", "MatchCompareUI");

    public Text label_Title = null!;
    public Text? label_Timer,
        label_Innings;
    public GameObject? sprite_VS;
    public List<MatchCompareLabelUI> lst_Compare = [];
    public Action? onMatchStart;

    ExpireTimer matchTimer;

    bool isTimer { get; set; }

    /// <summary>
    /// Gives null without a parent, so the caller has to check the result.
    /// </summary>
    public static MatchCompareUI? Load(GameObject? parents) => parents == null ? null : MakeUI<MatchCompareUI>(parents, uiResc);

    /// <param name="matchTimer">Seconds.</param>
    /// <param name="count">Rows to show.</param>
    public void Apply(bool isActiveTimer, float matchTimer, int count)
    {
        isTimer = isActiveTimer;
        this.matchTimer.Active(matchTimer);
        // Rows from count on are hidden, not emptied: with 3, indexes 0 to 2 are shown.
        for (int i = 0; i < lst_Compare.Count; i++)
            lst_Compare[i].SetActive(i < count);
        UIUtil.SetActive(label_Timer, isTimer);
        UIUtil.SetActive(sprite_VS, !isTimer);
    }

    protected override void OnFrame()
    {
        if (!isTimer)
            return;
        // The cast drops the fraction, so 2.9 seconds show as 2, and Max keeps a late frame from
        // showing a negative number.
        UIUtil.SetText(label_Timer, Math.Max(0, (int)matchTimer.totalSeconds).ToString());
        if (!matchTimer.isExpire)
            return;
        // Cleared before the callback, so that it runs once for a countdown and may itself call
        // Apply to start a new one.
        isTimer = false;
        OnMatchStart();
    }

    void OnMatchStart() => onMatchStart?.Invoke();

    public void SetUI_PVPSimul(DataManager dataMgr)
    {
        // Any mode other than NetworkMatch_Action takes its season from the simulated league.
        if (dataMgr.gameMode == GameMode.NetworkMatch_Action)
            SetTitle(weekText, VersusManager.Inst.action.actionInfo.season);
        else
            SetTitle(seasonText, VersusManager.Inst.simul.seasonPass.season);
        // Without this line the user might think that he has missed the first innings.
        UIUtil.SetActive(label_Innings, dataMgr.setInfo.startInning > 1);
        UIUtil.SetText(label_Innings, inningsText, dataMgr.setInfo.startInning, dataMgr.setInfo.endInning);
        SetUI_UserCompare(dataMgr);
    }

    public void SetUI_UserCompare(DataManager dataMgr)
    {
        // If either team is missing, the rows keep what they had.
        if (dataMgr is not { awayTeam: { } away, homeTeam: { } home })
            return;
        static string Level(TeamInfo team) => Manage.Utility.GetStringFormat(levelText, team.userLevel);
        static string Flag(TeamInfo team) => Manage.Utility.GetNationIconName(team.countryCode);
        // The away team goes to the left and the home team to the right in each row.
        SetCompareLabel(0, false, managerText, away.teamName, home.teamName);
        SetCompareLabel(1, false, userLevelText, Level(away), Level(home));
        SetCompareSprite(2, true, countryText, "Flag", Flag(away), Flag(home));
    }

    void SetTitle(int stringID, int value) => UIUtil.SetText(label_Title, stringID, value);

    public void SetTitle(int stringID) => UIUtil.SetText(label_Title, stringID);

    public void SetTitle(string title) => UIUtil.SetText(label_Title, title);

    /// <summary>
    /// An index outside the list gives null, so that filling a row which the layout doesn't have
    /// does nothing.
    /// </summary>
    MatchCompareLabelUI? GetCompareLabel(int index) => lst_Compare.ElementAtOrDefault(index);

    public void SetCompareLabel(int index, bool isSprite, int main, string left, string right) =>
        GetCompareLabel(index)?.SetText_String(isSprite, main, left, right);

    void SetCompareSprite(int index, bool isSprite, int main, string atlas, string left, string right) =>
        GetCompareLabel(index)?.SetSprite(isSprite, main, atlas, left, right);
}

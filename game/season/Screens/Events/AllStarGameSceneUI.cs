/*
 * Shows the two all-star teams, one league at a time. The base class handles the buttons and
 * emblems, finds the chosen league's team and hands it to SetLineup, which a derived screen
 * implements to draw it. A derived Apply must set sMgr before it calls ShowLeague, as both the
 * first league and the teams are read from it. AllStarGameSceneUI draws the team on a field and
 * passes its two buttons on to callbacks.
 */
namespace Season;

/// <summary>A screen that shows one league's all-stars, at first the user's, and switches by two buttons.</summary>
public abstract class AllStarSceneUI : UIBase
{
    const float otherLeagueAlpha = 0.25f;

    public MatchTitleUI unit_title = null!;
    public Button button_Kestrel = null!,
        button_Osprey = null!;
    public Image image_Emblem_Kestrel = null!,
        image_Emblem_Osprey = null!;

    protected SeasonManager sMgr = null!;

    protected abstract void SetLineup(AllStarTeam team, string leagueName);

    public void OnClickKestrel() => ShowLeague(1);

    public void OnClickOsprey() => ShowLeague(2);

    protected void ShowLeague() => ShowLeague(sMgr.userTeamLeague);

    void ShowLeague(int league)
    {
        // League 1 is Kestrel and plays as the away team; another number is taken as Osprey, the
        // home team.
        bool isKestrel = league == 1;
        (button_Kestrel.selected, button_Osprey.selected) = (isKestrel, !isKestrel);
        SetLeagueEmblem(isKestrel);
        // If there is no team yet, the buttons and emblems have changed but the lineup keeps its
        // former content.
        if ((isKestrel ? sMgr.asFactory?.awayTeam : sMgr.asFactory?.homeTeam) is { } team)
            SetLineup(team, Manage.Utility.GetLeagueString(league, false));
    }

    void SetLeagueEmblem(bool isKestrel)
    {
        UIUtil.SetAlpha(image_Emblem_Kestrel, isKestrel ? 1 : otherLeagueAlpha);
        UIUtil.SetAlpha(image_Emblem_Osprey, isKestrel ? otherLeagueAlpha : 1);
    }
}

/// <summary>The all-star starters on a field.</summary>
public sealed class AllStarGameSceneUI : AllStarSceneUI
{
    const int titleText = 2104000,
        ownPlayersText = 2104001;

    public PositionFieldUI unit_Field = null!;
    public Text label_Desc = null!;

    Action? onPlayBall,
        onViewLineup;

    public void Apply(SeasonManager sMgr, Action? onPlayBall, Action? onViewLineup)
    {
        (this.sMgr, this.onPlayBall, this.onViewLineup) = (sMgr, onPlayBall, onViewLineup);
        unit_title.SetTitle(titleText);
        unit_title.SetDifficulty(sMgr.difficulty);
        // Counted in the user's all-star team and not in the league on view, so switching leagues
        // leaves this text as it is.
        UIUtil.SetText(label_Desc, ownPlayersText, GetMyTeamCount(sMgr.userTeamTID, sMgr.asFactory?.userTeam));
        ShowLeague();
    }

    /// <summary>
    /// Gives 0 when the all-star team has not been made.
    /// </summary>
    static int GetMyTeamCount(int myTeamTID, AllStarTeam? team) => team?.players.Count(player => player.ownTeamTID == myTeamTID) ?? 0;

    protected override void SetLineup(AllStarTeam team, string leagueName)
    {
        unit_title.SetLeftTitle(leagueName);
        unit_Field.Apply(team, sMgr.userTeamTID);
    }

    public void OnClickPlayBall() => onPlayBall?.Invoke();

    public void OnClickLineupView() => onViewLineup?.Invoke();
}

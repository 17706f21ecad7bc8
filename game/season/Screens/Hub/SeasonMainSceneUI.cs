/*
 * Runs the season's hub, where one of three panels is visible at a time. Each Apply method calls
 * Show with its panel and the text of the main button, then fills that panel. Show also refreshes
 * what the panels have in common: the division's name, its standings and the strip of days. The
 * buttons only play a sound and pass the click to the delegates, which the owner of the screen
 * sets. A static flag, shared by all instances, decides whether the all-star flash plays.
 */
using static Season.SeasonView;

namespace Season;

/// <summary>The season's hub: what comes next, the user's division, and the days around today.</summary>
public sealed class SeasonMainSceneUI : UIBase
{
    enum UI
    {
        Match,
        Event,
        Result,
    }

    const int playText = 2111001,
        resumeText = 2111002,
        toDerbyText = 2111003,
        toAllStarsText = 2111004,
        nextDayText = 2111005,
        toAwardsText = 2111006;

    /// <summary>The all-star day is announced with a flash, but not twice in a row.</summary>
    static bool isFxAllStar = true;

    public SeasonMainMatchUI matchUI = null!;
    public SeasonMainEventUI eventUI = null!;
    public SeasonMainResultUI resultUI = null!;
    public SeasonDaysUI daysUI = null!;
    public Text text_main = null!,
        text_division = null!;
    public List<SeasonRankRewardPageItemUI> standings = [];
    public Action? onSeasonMain,
        onSeasonInfo,
        onSeasonAward,
        onSeasonRecord;

    public void ApplyMatch(SeasonManager sMgr)
    {
        // A match already being played changes the main button's text from play to resume.
        Show(UI.Match, sMgr.seasonInfo.isMatchPlaying ? resumeText : playText);
        matchUI.Apply(sMgr);
    }

    public void ApplyBreakTime()
    {
        Show(UI.Event, nextDayText);
        eventUI.ApplyBreakTime();
    }

    public void ApplyHRDerby(SeasonManager sMgr)
    {
        Show(UI.Event, toDerbyText);
        eventUI.ApplyHRDerby(sMgr.difficulty);
    }

    public void ApplyAllStar(SeasonManager sMgr)
    {
        // Read before Show, which sets the flag back to true. Two all-star calls in a row give
        // true, then false; any other page between them makes it true again.
        bool isFirstTime = isFxAllStar;
        Show(UI.Event, toAllStarsText);
        eventUI.ApplyAllStar(sMgr.difficulty, isFirstTime);
        isFxAllStar = false;
    }

    public void ApplyResult(int userTeamTID)
    {
        Show(UI.Result, toAwardsText);
        resultUI.Apply(userTeamTID);
    }

    void Show(UI area, int mainTID)
    {
        // Each page arms the flash anew; ApplyAllStar alone disarms it, after this method has
        // returned.
        isFxAllStar = true;
        UIUtil.SetActive(matchUI, area == UI.Match);
        UIUtil.SetActive(eventUI, area == UI.Event);
        UIUtil.SetActive(resultUI, area == UI.Result);
        UIUtil.SetText(text_main, mainTID);
        var sMgr = SeasonManager.Inst;
        // Without a user team the division, standings and days keep their earlier contents, though
        // the panel and the button text have already changed.
        if (sMgr.userTeam is not { } team)
            return;
        UIUtil.SetText(text_division, Division(team));
        // The hub's lines carry no clinch tag, so None is passed for every team.
        standings.Fill(DivisionTableUI.Ranked(sMgr, team.league, team.division), (row, other) => row.Apply(other, PostSeason.Tag.None));
        daysUI.Apply(sMgr);
    }

    public void OnClickSeasonMain() => Click(onSeasonMain);

    public void OnClickSeasonInfo() => Click(onSeasonInfo);

    public void OnClickSeasonAward() => Click(onSeasonAward);

    public void OnClickSeasonRecord() => Click(onSeasonRecord);

    static void Click(Action? action)
    {
        Play(UIEffectSound.Ok);
        action?.Invoke();
    }
}

/// <summary>The hub once the regular season is over.</summary>
public sealed class SeasonMainResultUI : Component
{
    const int qualifiedText = 2102136,
        missedText = 2102137;

    public Unit.UnitTeamUI unit_team = null!;
    public Text text_Postseason = null!;

    public void Apply(int userTeamTID)
    {
        unit_team.SetTeamMark(userTeamTID);
        // The server seeds the bracket by the same rule, but only after this page.
        bool isQualified = PostSeason.GetSeeds(SeasonManager.Inst.teamRanking).Exists(entrant => entrant.teamTID == userTeamTID);
        UIUtil.SetText(text_Postseason, isQualified ? qualifiedText : missedText);
    }
}

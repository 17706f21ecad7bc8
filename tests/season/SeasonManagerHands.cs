/*
 * Drives the season screens as a user would, pressing UI paths through a ScreenUser and waiting
 * for pages of the current SeasonScene. A run goes from the main menu through Enter to a settled
 * page, on to Create if there is no season, and then PlayDay for what the hub offers next. Methods
 * that end in Settle hand over a page that is ready for the next press. The static helpers skip
 * the screens: they change the server's wallet or the match setup, or write the season as text.
 */
using Season;
using Page = Season.SceneType;

namespace Tests.Seasons;

/// <summary>What a manager does on the season's screens. It runs in his game.</summary>
sealed class SeasonManagerHands(ScreenUser user)
{
    public static SeasonManager season => SeasonManager.Inst;
    /// <summary>
    /// Null while another scene is open or the season scene is already destroyed, so IsAt answers
    /// false during a change of scene.
    /// </summary>
    static SeasonScene? scene => AppScene.scene is SeasonScene { isDestroyed: false } open ? open : null;

    /// <summary>
    /// The account has to exist, because the loaded account is used without a null check.
    /// </summary>
    public static void GiveTickets(Server.Servers servers, int account, int count) =>
        servers.db.InTransaction(() =>
        {
            Server.Wallet.Give(Server.Account.Load(servers.db, account)!, servers.db, Season.Utility.GetQuickTicketCount(), count);
            return true;
        });

    public bool IsAt(Page page) => scene?.IsScene(page) == true;

    /// <summary>Waits for a page that asks something of him, and puts level-up rewards away.</summary>
    public void Settle()
    {
        // MatchResult is not among these pages, so Settle called there keeps waiting until the
        // result has been left.
        Page[] pages = [Page.SeasonMain, Page.SeasonCreate, Page.SeasonAwards, Page.SeasonResult, Page.HRDerbyStart, Page.HRDerbyResult];
        user.Until("the season waits for the user", () => pages.Any(IsAt) && WaitingUI.main is not { isActive: true });
        CloseLevelUps();
    }

    void CloseLevelUps()
    {
        // Popups may open one after another, so four passes 0.1 apart also shut one that appears
        // after the first pass.
        for (int i = 0; i < 4; i++)
        {
            user.Wait(0.1f);
            ToastPopupUI.Close(true);
            MainUI.ShutsUIs();
        }
    }

    public void OpenDoor()
    {
        user.WaitFor("MainMenuSceneUI");
        CloseLevelUps();
        user.Press("MainMenuSceneUI/Play");
        user.Press("GameMode/Season");
    }

    public void Enter()
    {
        OpenDoor();
        Settle();
    }

    public void Create()
    {
        user.Press("SeasonCreateSceneUI/Create");
        user.Press("SeasonCreatePopupUI/Start");
        // Settle alone would not do here: it accepts SeasonCreate too and could return before the
        // hub has opened.
        user.Until("the hub", () => IsAt(Page.SeasonMain));
        Settle();
    }

    /// <summary>Makes one side of the hub's game far too strong for the other. It counts for a quick game only.</summary>
    public static void Rig(bool forUser)
    {
        const int points = 100;
        var setUp = season.matchDataMgr;
        // With the user at home, forUser true compares false with true and takes the home team;
        // forUser false compares false with false and takes the away team.
        var favorite = (setUp.awayTeamTID == season.userTeamTID) == forUser ? setUp.awayTeam : setUp.homeTeam;
        foreach (var card in favorite?.players.OfType<PlayerBase>() ?? [])
        {
            card.playerStats.Need(PlayerBase.StatCategory.Training);
            card.playerStats.Set(PlayerBase.StatCategory.Training, [.. Enumerable.Repeat(points, (int)PlayerStat.Max)]);
        }
    }

    public void WaitForMatch() => user.Until("the match", static () => AppScene.scene is GamePlayScene { isLoading: false });

    public void ResumeGame()
    {
        user.Press("SeasonMainSceneUI/Play");
        user.Press("MessagePopupUI/Ok");
    }

    public void Choose(string mode)
    {
        user.Press($"MatchConfigPopupUI/{mode}/Choose");
        user.Press("MatchConfigPopupUI/Ok");
    }

    public void StartGame(string mode)
    {
        user.Press("SeasonMainSceneUI/Play");
        // An all-star day has a screen of its own, with a second Play before the match popup.
        if (season.isPlayAllStar)
            user.Press("AllStarGameSceneUI/Play");
        Choose(mode);
    }

    public void WaitForResult() => user.Until("the result", () => IsAt(Page.MatchResult) && season.IsStatus(Status.MatchFinish));

    /// <summary>
    /// The page must already be open: otherwise the loop ends without a press and only Settle runs.
    /// </summary>
    public void TurnPages(Page page, string panel)
    {
        while (IsAt(page))
        {
            user.Press($"{panel}/Next");
            // Gives the screen time to change before IsAt looks again, or Next could be pressed on
            // a page that is closing.
            user.Wait(0.55f);
        }
        Settle();
    }

    public void LeaveResult()
    {
        WaitForResult();
        TurnPages(Page.MatchResult, "SeasonMatchResultSceneUI");
    }

    /// <summary>Gets through whatever the hub offers, at once.</summary>
    public void PlayDay()
    {
        // The last branch also takes all-star days, since StartGame handles their extra screen.
        if (season.seriesType == Series.PennantResult)
        {
            user.Press("SeasonMainSceneUI/Play");
            user.Until("the awards", () => IsAt(Page.SeasonAwards));
            TurnPages(Page.SeasonAwards, "SeasonAwardsSceneUI");
        }
        else if (season.isPlayHRDerby)
        {
            user.Press("SeasonMainSceneUI/Play");
            user.Press("HRDerbyStartSceneUI/Play");
            user.Press("MessagePopupUI/Ok");
            user.Until("the derby's result", () => IsAt(Page.HRDerbyResult));
            TurnPages(Page.HRDerbyResult, "HRDerbyResultSceneUI");
        }
        else
        {
            StartGame("Quick");
            LeaveResult();
        }
    }

    /// <summary>Standings, stamina, bracket and every player's counters, to be compared before and after loading.</summary>
    public static string State()
    {
        var teams = season.teamMgr.teams.Select(static team =>
        {
            var (line, records) = (team.rankInfo, team.recordInfo);
            return $"{team.teamTID} {line.winCount}-{line.loseCount} {line.winContinue} {records.otherRecord.winCount} "
                + $"{records.totalRecord!.batterRecords.HIT} {Counters(records)} {Counters(team.recordInfoPS)}";
        });
        // Rounding hides tiny float differences: 0.731 and 0.733 both become 0.73.
        var stamina = UserInfo.Inst.team.roster.GetLineupPitchers().Select(static card => MathF.Round(card.stamina.rate, 2));
        var bracket = season.postSeason.schedules.Select(static series => $"{series.firstTeam} {series.secondTeam}");
        return string.Join('\n', [$"{season.seriesType} {season.roundNumber} {string.Join(' ', stamina)}", .. bracket, .. teams]);
    }

    static string Counters(TeamRecord records)
    {
        // Sorted by uniqueID, so that records loaded in another order still give the same text.
        var batting = records.batterRecords.OrderBy(static r => r.uniqueID).SelectMany(Net.GProtocol.RecordCounters.Of);
        var pitching = records.pitcherRecords.OrderBy(static r => r.uniqueID).SelectMany(Net.GProtocol.RecordCounters.Of);
        return $"{string.Join(',', batting)} {string.Join(',', pitching)}";
    }
}

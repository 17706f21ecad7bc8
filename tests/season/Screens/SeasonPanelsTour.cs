/*
 * Runs a season directly on the SeasonManager, simulates its games and opens the season's panels
 * on the figures that result. Go follows the calendar, and each step needs the state that the ones
 * before it have left: rounds played, awards decided, all-star teams formed, seeds given.
 * StartRound, PlayRound and OpenHub move the season on, while Open and Make put panels on the
 * lobby's layer. Open replaces the current page; a popup from Make lies over it and is closed by
 * whoever made it.
 */
using Engine;
using Match;
using Season;

namespace Tests.SeasonScreens;

/// <summary>Plays a season in the engine alone, and opens every panel on its figures.</summary>
public sealed class SeasonPanelsTour : Tour
{
    /// <summary>
    /// Rounds 0 to 4 are played in full, so GameDay opens round 5 and expects five results in the
    /// calendar.
    /// </summary>
    const int simulatedRounds = 5;

    static SeasonManager season => SeasonManager.Inst;
    /// <summary>
    /// League 1 is Kestrel; the names are part of the paths of the buttons.
    /// </summary>
    static string otherLeague => season.userTeamLeague == 1 ? "Osprey" : "Kestrel";

    GameObject layer = null!;
    UIBase? page;

    public override bool goesBack => false;

    protected override void Go()
    {
        // The lobby's parent becomes the layer for the season's pages. The lobby itself is only
        // hidden, as the layer is still needed.
        layer = ScreenUser.Shown<MainMenu.MainMenuSceneUI>()!.transform.parent!.gameObject;
        ScreenUser.Shown<MainMenu.MainMenuSceneUI>()!.SetActive(false);
        Create();
        season.Start(1, UserInfo.Inst.team.teamTID);
        OpeningDay();
        for (int round = 0; round < simulatedRounds; round++)
            PlayRound(Series.PennantRace, round, isRandom: false);
        GameDay();
        Records();
        Awards();
        AllStars();
        Derby();
        PostSeason();
        season.Cleanup();
    }

    /// <summary>
    /// The layout has the same name as the type, so renaming a panel's class means renaming its
    /// layout.
    /// </summary>
    T Make<T>()
        where T : UIBase => UIBase.MakeUI<T>(layer, new UIResc("UIs/Season", typeof(T).Name))!;

    T Open<T>()
        where T : UIBase
    {
        // The old page goes at once and not at the end of the frame, so a path pressed next can't
        // find a button of the page before.
        page?.gameObject.DestroyNow();
        page = Make<T>();
        return (T)page;
    }

    static void StartRound(Series stage, int round)
    {
        // The round counts from 0 within its stage. Because the place is set outright, the same
        // round can be started again, which GameDay and PostSeason rely on.
        season.Reset(stage, round, false, true);
        Assert.True(season.ApplyNextRound());
    }

    static void PlayRound(Series stage, int round, bool isRandom)
    {
        StartRound(stage, round);
        // The round has to be finished before its result can be applied; the second step is
        // skipped if the first one fails.
        Assert.True(season.ApplyRoundFinish(false, isRandom) && season.ApplyRoundResult());
    }

    void LookAtTabs(string popup, params string[] tabs)
    {
        foreach (var (index, tab) in tabs.Index())
        {
            // The tabs of a layout count from 1, the names given here from 0.
            user.Press($"{popup}/Tabs/Tab{index + 1}");
            Look(tab);
        }
    }

    void Create()
    {
        var list = new DifficultyList(5);
        // Only difficulties 1 and 2 are open, and 2 is marked besides.
        foreach (var row in SeasonDifficultyTBL.GetList())
            list.Add(row.difficulty, row.difficulty <= 2, 0, 0, row.difficulty == 2);
        list.Recommend(10_000);
        int started = 0;
        // The page hands its choice to the popup, and only the popup's Start reports it back into
        // started.
        Open<SeasonCreateSceneUI>().Apply(list, chosen => Make<SeasonCreatePopupUI>().Apply(chosen, list, diff => started = diff));
        Look("create");
        user.Press("Difficulty2");
        // Difficulty 4 is closed. Pressing it brings a toast and leaves the choice at 2, which is
        // what Start must report.
        user.Press("Difficulty4");
        user.WaitUntilGone("ToastPopupUI");
        user.Press("SeasonCreateSceneUI/Create");
        Look("confirm");
        user.Press("SeasonCreatePopupUI/Start");
        Assert.Equal(2, started);
    }

    MatchPlay OpenHub(Series stage, int round)
    {
        StartRound(stage, round);
        var game = season.GetUserMatchPlay()!;
        // Plays the round's games that come before the user's. ApplyMatchStart moves on to the
        // next game, and the loop ends once that is his, started but not played. If his is the
        // third, two are simulated. The caller plays it with SimulateMatch when it needs the
        // result.
        while (season.ApplyMatchStart() && season.matchDataMgr.gameNo != game.gameNo)
            season.SimulateMatch(false);
        Open<SeasonMainSceneUI>().ApplyMatch(season);
        return game;
    }

    void OpeningDay()
    {
        OpenHub(Series.PennantRace, 0);
        Look("opening-day");
        var records = Make<SeasonRecordPopupUI>();
        records.Apply(season);
        LookAtTabs("SeasonRecordPopupUI", "no-team-records", "no-batters");
        // No round has been finished yet, so the popups must show an explanation instead of an
        // empty list.
        Assert.True(records.uiBatter.label_Explain.activeInHierarchy);
        records.OnClose();
        var races = Make<SeasonAwardPopupUI>();
        races.Apply(season);
        Look("no-races");
        Assert.True(races.label_Explain.activeInHierarchy);
        races.OnClose();
    }

    void GameDay()
    {
        var game = OpenHub(Series.PennantRace, simulatedRounds);
        Look("hub");
        var info = Make<SeasonRSInfoPopupUI>();
        info.Apply(season, null);
        LookAtTabs("SeasonRSInfoPopupUI", "overview", "standings", "calendar");
        Assert.Equal(simulatedRounds, info.uiSchedule.lstItems.Count(day => day.sprite_Result.gameObject.activeSelf));
        Assert.Single(info.uiSchedule.lstItems, day => day.sprite_Today.gameObject.activeSelf);
        info.OnClose();

        // Plays the user's own game, before which OpenHub has stopped.
        season.SimulateMatch(false);
        // Only a team that has won has a player of the game. A batter's page has the most to tell.
        while (game.mvpRecord is not BatterRecord)
        {
            // Starts the same round over and gets a new game object; the old one must not be used
            // any more.
            game = OpenHub(Series.PennantRace, simulatedRounds);
            season.SimulateMatch(false);
        }
        // Nobody pays for games here, so the page of gains is given made-up figures.
        var gains = new MatchReward(season.seasonInfo, game);
        gains.SetGainMoney(MoneyType.Gold, 2000);
        gains.SetGainRecMoney(MoneyType.Gold, 640);
        gains.SetGainUserExp(120, 40);
        game.matchReward.SetReward(gains);
        var result = Open<SeasonMatchResultSceneUI>();
        Assert.True(result.Apply(season));
        foreach (
            var (name, show) in new (string, Func<bool>)[]
            {
                ("score", result.ActiveResultUI),
                ("mvp", result.ActiveMvpInfoUI),
                ("gains", result.ActiveRewardUI),
            }
        )
        {
            // Each part is shown alone, and reports whether it had anything to show.
            result.InactiveAll();
            Assert.True(show());
            Look(name);
        }
        var total = (BatterRecord)Utility.GetMatchMvpSeasonTotalRecord(game, true)!;
        var hits = new[] { BatterRecord.Type.Hit1, BatterRecord.Type.Hit2, BatterRecord.Type.Hit3, BatterRecord.Type.Homerun };
        // Takes the first kind of hit he made in this game. With no single but two doubles that is
        // Hit2, and the text must name his doubles of the whole season.
        var hit = hits.First(type => ((BatterRecord)game.mvpRecord)[type] > 0);
        string thisSeason = Manage.Utility.GetStringFormat(1111518, total[hit]);
        Assert.Contains(thisSeason, Utility.GetMatchMvpMainRecordText(game));
        // Closes the round that has been open since OpenHub, so that its figures are in the
        // records that follow.
        Assert.True(season.ApplyRoundFinish(false, false) && season.ApplyRoundResult());
    }

    void Records()
    {
        Open<SeasonMainSceneUI>().ApplyBreakTime();
        Look("day-off");
        var records = Make<SeasonRecordPopupUI>();
        records.Apply(season);
        LookAtTabs("SeasonRecordPopupUI", "teams", "batters", "pitchers");
        Assert.True(records.uiPitcher.label_Qualified.gameObject.activeSelf);
        // Relievers are ranked by these without the innings.
        user.Press("Pitchers/Following");
        user.Press("Pitchers/Column7");
        Assert.False(records.uiPitcher.label_Qualified.gameObject.activeSelf);
        user.Press("SeasonRecordPopupUI/Tabs/Tab1");
        // Scrolls to the end, where 0 is the bottom and 1 the top. Choosing the other league must
        // bring the list back to its top.
        records.uiTeam.scroll.verticalNormalizedPosition = 0;
        user.Press($"Teams/{otherLeague}");
        Assert.Equal(1, records.uiTeam.scroll.verticalNormalizedPosition);
        user.Press("Teams/Column10");
        float Allowed(int row) => float.Parse(records.uiTeam.lstItems[row].unit_PitcherRec.records[1].text_Value!.text);
        // The first press on a column puts the highest figure on top, the second turns the order
        // round. Rows 0 and 14 are compared because neighbours could be equal.
        Assert.True(Allowed(0) > Allowed(14));
        user.Press("Teams/Column10");
        Assert.True(Allowed(0) < Allowed(14));
        user.Press("SeasonRecordPopupUI/Tabs/Tab2");
        records.uiBatter.unit_MovePage.Apply(2);
        Look("batters-more");
        records.uiBatter.unit_MovePage.Apply(0);
        float MostAtBats() =>
            float.Parse(records.uiBatter.scroll.Find<RecycleRecordItem>(0)!.lstRecord[0].unit_RecordUI.records[1].text_Value!.text);
        user.Press("Batters/Column2");
        float most = MostAtBats();
        user.Wait(0.5f);
        user.Press("Batters/Column2");
        Assert.True(MostAtBats() < most);
        user.Press("Batters/MyTeam");
        Look("my-batters");
        records.OnClose();
    }

    void Awards()
    {
        var races = Make<SeasonAwardPopupUI>();
        races.Apply(season);
        LookAtTabs("SeasonAwardPopupUI", "race-mvp", "race-pitcher", "race-batter", "race-closer", "race-gloves");
        races.OnClose();
        // Comes after the look at the races, because it adds made-up home runs to a player's
        // record, and they stay there.
        ReleaseLeader();
        Open<SeasonMainSceneUI>().ApplyResult(season.userTeamTID);
        Look("regular-season-over");
        var awards = Open<SeasonAwardsSceneUI>();
        // The first value of the enum is left out; the others are the pages that can be shown.
        foreach (var shown in Enum.GetValues<SeasonAwardsSceneUI.uiPage>().Skip(1))
        {
            awards.SetActivePage(season, shown);
            Assert.Equal(shown, awards.currPage);
            Look($"award-{shown}".ToLower());
        }
    }

    /// <summary>The next one takes his place at once, and his figures go with him.</summary>
    void ReleaseLeader()
    {
        var star = season.userTeam!.recordInfo.batterRecords.MaxBy(static line => line[BatterRecord.Type.Bat])!;
        var glove = (PlayerAwardType)Manage.Utility.GetPlayerMainPosition(star.cardTID);
        // Positions and awards share their numbers except for the designated hitter, whose award
        // has to be named.
        glove = glove == (PlayerAwardType)PlayerPosition.DH ? PlayerAwardType.Golden_DH : glove;
        // Ninety more home runs put him ahead of everyone, whatever the simulation gave him. The
        // list by positions was made before that and has to be cleared, or it would still rank the
        // old figures.
        star[BatterRecord.Type.Homerun] += 90;
        star[BatterRecord.Type.Bat] += 90;
        season.playerPosRanking!.ClearPlayerPosList();
        var (races, records) = (Make<SeasonAwardPopupUI>(), Make<SeasonRecordPopupUI>());
        Assert.Equal(star, Leader());
        Assert.True(IsListed());

        var players = UserInfo.Inst.team.players;
        // Only his card leaves the team; his record stays in the season. The rankings must
        // therefore look at the cards to pass him over.
        var card = players.RemoveCard(star.uniqueID);
        Assert.NotNull(Leader());
        Assert.NotEqual(star, Leader());
        Assert.False(IsListed());
        // He is put back, since the season goes on with this team.
        players.AddCard(card);
        races.OnClose();
        records.OnClose();

        IRecord? Leader()
        {
            // The popup is applied again before each question, so the answer is for the team as it
            // is now, with him or without.
            races.Apply(season);
            return season.playerAwardMgr.GetPlayerAwardInfo(glove, 1)?.record;
        }

        bool IsListed()
        {
            records.Apply(season);
            return season
                .playerRecRankingEx.GetRecRanking(season.userTeamLeague)!
                .GetBatterRecordRanking(UnitS.Record.Type.B_Homerun, isRequireBats: false, isSkipValidCheck: true)
                .Contains(star);
        }
    }

    void AllStars()
    {
        // The teams have to be chosen before any all-star page can be opened.
        Assert.True(season.ApplyAllStarTeams());
        Open<SeasonMainSceneUI>().ApplyAllStar(season);
        user.Wait(0.5f);
        Look("all-star-day");
        var field = Open<AllStarGameSceneUI>();
        field.Apply(season, null, null);
        Look("all-stars");
        Assert.All(field.unit_Field.unit_position, slot => Assert.True(slot.gameObject.activeSelf));
        user.Press($"AllStarGameSceneUI/{otherLeague}");
        var roster = Open<AllStarLineupSceneUI>();
        roster.Apply(season);
        Look("all-star-roster");
        // The roster opens on the user's own league, although the other one was chosen on the page
        // before: with league 1 that is Kestrel.
        Assert.True((season.userTeamLeague == 1 ? roster.button_Kestrel : roster.button_Osprey).selected);
    }

    void Derby()
    {
        // The rankers come first, because the derby is made up of them.
        Assert.True(season.ApplyHomerunRankers() && season.ApplyHomerunDerby());
        var derby = season.hrDerbyMgr!;
        derby.ApplyInfo(1, false);
        Open<SeasonMainSceneUI>().ApplyHRDerby(season);
        Look("derby-day");
        Open<HRDerbyStartSceneUI>().Apply(season, null);
        Look("derby");
        for (int round = 1; round <= HRDerbyManager.roundCount; round++)
        {
            // Every pairing of a round has to be played before the round can be finished. Only
            // then does ApplyInfo prepare the next one, after the last round too.
            derby.GetPlayRounds(false).ForEach(pairing => derby.Simulate(pairing));
            Assert.True(derby.ApplyRoundFinish());
            derby.ApplyInfo(round + 1, false);
            // Looked at after the first round, when there are results but the bracket is still
            // open.
            if (round == 1)
                DerbyEarnings(derby.hrDerby);
        }
        bool isLeft = false;
        Open<HRDerbyResultSceneUI>().Apply(season, () => isLeft = true);
        Look("derby-over");
        user.Press("HRDerbyResultSceneUI/Next");
        Look("derby-prizes");
        // The result has two pages, so the first Next only turns to the prizes and the second one
        // leaves.
        Assert.False(isLeft);
        user.Press("HRDerbyResultSceneUI/Next");
        Assert.True(isLeft);
        derby.isUnpaid = true;
        Open<HRDerbyResultSceneUI>().Apply(season, null);
        // An unpaid derby must not claim a prize, whatever he has hit.
        Assert.Equal("", user.Read("HRDerbyResultSceneUI/Prize"));
        user.Press("HRDerbyResultSceneUI/Next");
        Look("derby-unpaid");
        // Who has won nothing, the title neither, loses nothing by that.
        derby
            .rounds.rounds.FindAll(static round => round.isUserCtrl)
            .ForEach(static round => round.GetUserPlayer()!.SetCompleteDistance(1));
        // Chance decides whether the user has won the simulated derby. With a distance of 1 he has
        // earned nothing by hitting, so only the title makes a difference to the texts.
        bool isChampion = derby.hrDerby.GetChampion()!.isUserCtrl;
        Open<HRDerbyResultSceneUI>().Apply(season, null);
        Assert.Equal(isChampion ? "" : Manage.Utility.GetString(2105014), user.Read("HRDerbyResultSceneUI/Prize"));
        user.Press("HRDerbyResultSceneUI/Next");
        Assert.Equal(Manage.Utility.GetString(isChampion ? 115144002 : 2105023), user.Read("HRDerbyResultSceneUI/Reward/Empty"));
        // The pages of later days are opened without a derby, so it is cleared first.
        season.ClearHomerunDerby();
        PennantsOfPastDays();
    }

    /// <summary>Whoever has hit far enough for every reward sees all three kinds in the bracket.</summary>
    void DerbyEarnings(HRDerby derby)
    {
        // A distance of 1300 is added to what the simulation gave him, enough for each kind of
        // reward.
        derby.rounds.rounds.Find(static round => round.isUserCtrl)!.GetUserPlayer()!.AddHomerun(0, 1300, 0, 0);
        Open<HRDerbyStartSceneUI>().Apply(season, null);
        Look("derby-earnings");
        string earned = user.Read("HRDerbyStartSceneUI/Prize");
        // The sums are worked out here from his distances, and each must appear on the page,
        // written as the game writes numbers.
        Assert.All(
            SeasonRewardUI.SumDerbyRewards(derby.difficulty, derby.GetUserDistances()),
            sum => Assert.Contains(Manage.Utility.GetNumberString(sum.Value), earned)
        );
    }

    /// <summary>They are faint on the day after the derby, its own too.</summary>
    void PennantsOfPastDays()
    {
        int round = season.roundNumber;
        var derbyDay = season.pennantRace.matchSchedule!.matchInfos.Find(static game => game.isHRDerby)!;
        // Reset takes the last round that is over, so the derby's own number leads to the day
        // after it.
        season.Reset(derbyDay.roundNumber);
        var hub = Open<SeasonMainSceneUI>();
        hub.ApplyAllStar(season);
        Look("day-after-derby");
        // Today's flag is drawn in another size, so the flags up to the first one that isn't at
        // scale 1 are the past days. There must be some, or the check after this would hold for
        // nothing.
        var past = hub.daysUI.flags.TakeWhile(static flag => flag.group_Flag.transform.localScale.X == 1).ToList();
        Assert.NotEmpty(past);
        Assert.All(past, static flag => Assert.True(flag.group_Flag.alpha < 1));
        // Goes back to the round in which this began.
        season.Reset(round - 1);
    }

    void PostSeason()
    {
        // The user's team is given the third seed, so that it plays from the first round.
        foreach (var league in season.teamMgr.teams.GroupBy(team => team.league))
        {
            // The user's team is taken out and put in at index 2, which is the third place. In the
            // other league the second Where finds nothing and the list stays as it is.
            var entrants = league.Where(team => !team.isUserTeam).ToList();
            entrants.InsertRange(2, league.Where(team => team.isUserTeam));
            // Seeds run on through the leagues. With n entrants in each, league 1 has 1 to n and
            // league 2 has n + 1 to 2n, so the user's team gets 3 or n + 3.
            foreach (var (index, team) in entrants.Take(Season.Config.psEntryTeamCount).Index())
                team.SetSeedNo((league.Key - 1) * Season.Config.psEntryTeamCount + index + 1);
        }
        season.Reset(Series.PostSeason_C, 0, false, true);
        // Builds the series from the seeds, so these have to be set before.
        Assert.True(season.ApplyPostSeason());
        // One game is played first, so that the hub has an earlier meeting to show: the wins of
        // both sides add up to 1.
        PlayRound(Series.PostSeason_C, 0, isRandom: true);
        OpenHub(Series.PostSeason_C, 1);
        Look("postseason-hub");
        var meetings = user.WaitFor<SeasonMainSceneUI>().matchUI.ui_Compare.lst_Compare[2];
        Assert.Equal(1, int.Parse(meetings.label_Left.text) + int.Parse(meetings.label_Right.text));
        var info = Make<SeasonPSInfoPopupUI>();
        info.Apply(season, null);
        LookAtTabs("SeasonPSInfoPopupUI", "postseason", "series", "bracket");
        info.OnClose();
        // Plays the user's game for the result page but doesn't finish the round.
        season.SimulateMatch(false);
        var result = Open<SeasonMatchResultSceneUI>();
        Assert.True(result.Apply(season) && result.ActiveResultUI());
        Look("postseason-score");
        Assert.Equal(Manage.Utility.GetString(115141004), user.Read("MatchResultUI/TotalsNote"));
        result.InactiveAll();
        Assert.True(result.ActiveMvpInfoUI());
        Look("postseason-mvp");
        Assert.Equal(Manage.Utility.GetString(2112906), user.Read("Player/Season/Caption"));
        for (var stage = Series.PostSeason_C; stage <= Series.PostSeason_S; stage++)
        {
            // The first series goes on with round 1, as round 0 has been played. Round 1 was only
            // opened for the hub and is now played anew. Each series runs until it is decided, so
            // the number of its rounds isn't fixed.
            for (int round = stage == Series.PostSeason_C ? 1 : 0; !season.postSeason.IsSeriesEnding(stage); round++)
                PlayRound(stage, round, isRandom: true);
            // Nothing follows the last series, so only the earlier ones lead on to another.
            if (stage < Series.PostSeason_S)
                Assert.True(season.ApplyNextSeries(stage + 1));
        }
        var bracket = Make<SeasonPSMatchupPopupUI>();
        bracket.Apply(season);
        Look("bracket-decided");
        Assert.True(bracket.uiMatchup.go_ChampionTeam.activeSelf);
        bracket.OnClose();
        foreach (int place in (int[])[0, 2, 1])
        {
            // The place is simply set, so every kind of ending can be seen, whatever the simulated
            // postseason has brought.
            season.Result(place);
            Open<SeasonResultSceneUI>().Apply(season, null);
            // The flag is up by then.
            user.Wait(place > 0 ? 3 : 0);
            Look($"season-result-{place}");
        }
    }
}

public sealed class SeasonPanelsTourTests : TourTest<SeasonPanelsTour>;

public sealed class SeasonPanelsPictures : TourPictures<SeasonPanelsTour>;

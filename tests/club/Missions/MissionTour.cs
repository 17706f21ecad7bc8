/*
 * Sets up one account on the servers, then plays it through the mission, achievement and
 * attendance screens as a user would, checking what is shown against the client's own data.
 * Prepare runs first and fixes the numbers that the later steps expect. Go then visits the three
 * screens in turn, each visit starting from the main menu. TakeReward and ClaimDay wait for their
 * popups to go, so that one claim is over before the next begins. The two classes at the end run
 * the same tour.
 */
using Mission;
using Server;

namespace Tests.Missions;

/// <summary>Claims daily missions, achievement levels and attendance days, and buys the paid track.</summary>
public sealed class MissionTour : Tour
{
    public override void Prepare(Servers servers, int account) =>
        servers.Run(
            static (Probe p) =>
            {
                p.me.cash = 1000;
                // These 120 games reach the first two levels of the goal that ClaimAchievements
                // claims, and show again there as "120 / 300".
                p.Progress.Add(p.me, MissionKind.SeasonGame, 120);
                p.Progress.Add(p.me, MissionKind.SeasonWin, 2);
                p.Progress.Add(p.me, MissionKind.Training, 1);
                // An UPDATE changes only rows that exist, so the account must have its attendance
                // rows by now. With 9 days claimed the next claim is day 10; with 1 on the other
                // track it is day 2, as Attend expects.
                p.db.Run($"UPDATE attendance SET claimed = 9 WHERE account = {p.me.id} AND track = 1");
                p.db.Run($"UPDATE attendance SET claimed = 1 WHERE account = {p.me.id} AND track = 2");
            },
            account
        );

    protected override void Go()
    {
        Assert.False(user.Sees("SpecialMissionPopupUI"));
        ClaimDailyMissions();
        ClaimAchievements();
        Attend();
    }

    void TakeReward()
    {
        user.Press("RewardPopupUI/Ok");
        user.WaitUntilGone("RewardPopupUI");
    }

    void ClaimDailyMissions()
    {
        Assert.True(user.Sees("Missions/New"));
        user.Press("MainMenuSceneUI/Missions");
        var panel = user.WaitFor<DailyMissionSceneUI>();
        Look("daily");
        long gold = UserInfo.Inst.gold;
        user.Press("Missions/Mission/Claim");
        user.WaitFor("RewardPopupUI");
        Look("daily-reward");
        TakeReward();
        Assert.Equal(gold + 1000, UserInfo.Inst.gold);
        Assert.Empty(UserInfo.Inst.items.all);
        Assert.Equal("1 / 6", panel.endMissionUI.label_Progress.text);
        var rows = panel.scroll.content!.gameObject.GetAllInChildren<MissionItemUI>();
        // The order counts as well as the states: one Clear row, six in Progress, and the Complete
        // one last.
        Assert.Equal([State.Clear, .. Enumerable.Repeat(State.Progress, 6), State.Complete], rows.Select(row => row.unit!.GetState()));
        Look("daily-claimed");

        // Each round returns to the mission screen, since the next Go button is pressed there.
        foreach (var (place, page) in new[] { (0, "TeamDeckSceneUI"), (2, "PlayerTrainingSceneUI") })
        {
            user.Press($"Missions/Mission/Go[{place}]");
            user.WaitFor(page);
            Back();
            user.WaitFor("DailyMissionSceneUI");
        }
        Back();
        user.WaitFor("MainMenuSceneUI");
    }

    void ClaimAchievements()
    {
        user.Press("MainMenuSceneUI/Trophies");
        var panel = user.WaitFor<AchievementSceneUI>();
        Look("achievements");
        Assert.Equal([5, 2, 2], panel.columns.Select(column => column.rows.Count));
        Assert.Equal([true, false, false, false, false], panel.columns[0].rows.Select(row => row.go_Noti.activeSelf));
        user.Press("Small/Goal");
        user.Press("Detail/Level2");
        // The second level can't be claimed while the first one is still open.
        Assert.False(panel.detailUI.button_Reward.interactable);
        user.Press("Detail/Level1");
        user.Press("Detail/Claim");
        TakeReward();
        Look("achievement-levels");
        // No level is chosen in between: after the first claim the panel has to offer the second
        // by itself.
        user.Press("Detail/Claim");
        TakeReward();
        Assert.Equal((2, 0, "120 / 300"), (panel.achievement!.completeCount, panel.achievement.notiCount, user.Read("Small/Goal/Count")));
        Assert.False(panel.detailUI.button_Reward.interactable);

        // Every name and goal must fit.
        for (int large = 0; large < panel.columns[0].rows.Count; large++)
        {
            user.Press($"Large/Group[{large}]");
            Assert.False(user.Sees("Detail"));
            user.Press("Small/Goal");
            Look($"achievement-group-{large + 1}");
        }
        // The first Back closes only the detail; it takes another to leave the screen.
        Back();
        Assert.True(user.Sees("AchievementSceneUI") && !user.Sees("Detail"));
        Back();
        user.WaitFor("MainMenuSceneUI");
        Assert.False(user.Sees("Trophies/New"));
    }

    void Attend()
    {
        user.Press("Daily/Daily");
        var popup = user.WaitFor<AttendancePopupUI>();
        Look("attendance");
        Assert.Equal([1, 2, 5, 6], popup.info!.list.Select(unit => unit.attendID));
        // Nine claimed days are scrolled past at 157 each, so the content stands at -1413, give or
        // take half a unit.
        Assert.Equal(-157 * 9, popup.viewUI.scroll.content!.anchoredPosition.X, 0.5);
        ClaimDay(popup, 10);
        Look("attendance-claimed");

        long gold = UserInfo.Inst.gold;
        user.Press("Tabs/Tab[1]");
        ClaimDay(popup, 2);
        Assert.Equal(gold + AttendItemTBL.GetData(2, 1, 2)!.attendReward.itemCount, UserInfo.Inst.gold);

        user.Press("Tabs/Tab[3]");
        Look("attendance-locked");
        Assert.False(user.Sees("Track/Claim") || user.Sees("Track/Buy"));
        user.Press("Tabs/Tab[2]");
        Look("attendance-for-sale");
        user.Press("Track/Buy");
        Look("attendance-confirm");
        user.Press("MessagePopupUI/Ok");
        user.WaitFor("Track/Claim");
        // ClaimDay takes a toast as the sign of its own claim, so the one from buying must be gone
        // first.
        user.WaitUntilGone("ToastPopupUI");
        Assert.Equal((5, 20), (popup.curUnit!.attendID, UserInfo.Inst.GetMoney(MoneyType.Cash)));
        ClaimDay(popup, 1);
        Back();
        user.WaitUntilGone("AttendancePopupUI");
        Assert.False(user.Sees("Daily/Daily/New"));
    }

    /// <summary>
    /// Needs the wanted tab open and no toast showing. Afterwards the track stands at the given day
    /// and its button is dead, so a day can't be claimed twice.
    /// </summary>
    void ClaimDay(AttendancePopupUI popup, int day)
    {
        user.Press("Track/Claim");
        user.WaitFor("ToastPopupUI");
        user.WaitUntilGone("ToastPopupUI");
        Assert.Equal((day, false), (popup.curUnit!.attendDay, popup.viewUI.button_Reward.interactable));
    }
}

public sealed class MissionTourTests : TourTest<MissionTour>;

public sealed class MissionPictures : TourPictures<MissionTour>;

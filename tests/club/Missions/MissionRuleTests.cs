/*
 * Checks when daily missions, achievements, attendance tracks and special steps pay, and with
 * which reason they refuse. Most tests run on the server through `world.Server` and call handlers
 * by way of `Ask`, which settles what is due before the request. `Refused` wraps a call that must
 * fail and must leave the account as it was. xUnit builds the class anew for each test, so every
 * test enters its own player. `SkipDays` moves the calendar on for the rest of that test; the last
 * tests look at that player's screens.
 */
using Mission;
using Net;
using Server;
using static Net.GProtocol;

namespace Tests.Missions;

/// <summary>The server's rules for missions and attendance, on the real tables.</summary>
public sealed class MissionRuleTests : WorldTest
{
    /// <summary>
    /// Ids of attendance tracks, as `Track` and `Attend` take them. `Buy` takes a group id instead,
    /// and `paid` serves as both.
    /// </summary>
    const int everybody = 1,
        newcomer = 2,
        comeback = 3,
        paid = 5,
        achiever = 6;

    readonly Player player;

    public MissionRuleTests() => player = world.EnterLobby("one");

    /// <summary>As a request does: what is due is settled first.</summary>
    static A Ask<T, A>(Func<T, A> request)
        where T : Handlers
    {
        // The answer is carried out through this variable. A `Refusal` thrown by the request
        // passes through `servers.Run` to the caller, which `Refused` relies on.
        A answer = default!;
        servers.Run(
            (T feature) =>
            {
                // Without this, a day skipped by the test would not be settled yet when the
                // request looks at the account.
                feature.CatchUp(feature.call.me);
                answer = request(feature);
            },
            account
        );
        return answer;
    }

    /// <summary>
    /// The account is loaded before the request, thus also before the `CatchUp` inside `Ask`. A
    /// lasting change to the account by either one fails the comparison.
    /// </summary>
    static void Refused(byte reason, Action request)
    {
        var before = Account.Load(db, account);
        Assert.Equal(reason, Assert.Throws<Refusal>(request).result);
        Assert.Equal(before, Account.Load(db, account));
    }

    static int bronze => PlayerTBL.all.Values.First(row => row.cardGradeTID == 1).cardTID;

    static long NewCard() => Cards.Create(db, account, new(bronze)).uid;

    static void SkipDays(int days) => Calendar.Skip(TimeSpan.FromDays(days));

    static A_USER_MISSION_LOAD Daily() => Ask((DailyMissions h) => h.R_USER_MISSION_LOAD(new()));

    static A_USER_MISSION_REWARD ClaimDaily(int id) => Ask((DailyMissions h) => h.R_USER_MISSION_REWARD(new() { missionID = id }));

    static A_USER_ACHIEVEMENT_REWARD ClaimLevel(int id, int level) =>
        Ask((Achievements h) => h.R_USER_ACHIEVEMENT_REWARD(new() { id = id, lv = level }));

    /// <summary>
    /// The rows are structs, so without the cast to a nullable a missing track would come back as
    /// an empty row instead of null.
    /// </summary>
    static AttendRow? Track(int id) =>
        Ask((AttendanceTracks h) => h.R_USER_ATTEND_LOAD(new())).tracks.Cast<AttendRow?>().FirstOrDefault(row => row!.Value.attendID == id);

    static void Attend(int id, int term, int day) =>
        Ask(
            (AttendanceTracks h) =>
                h.R_USER_ATTEND_REWARD(
                    new()
                    {
                        attendID = id,
                        attendTermNo = term,
                        attendDay = day,
                    }
                )
        );

    static void Buy(int group) => Ask((AttendanceTracks h) => h.R_USER_ATTEND_PURCHASE(new() { attendGroupID = group }));

    [Fact]
    public void The_mission_about_decks_is_there_until_it_has_been_claimed() =>
        world.Server(static () =>
        {
            static bool IsAboutDecks(DailyMissionRow row) =>
                MissionDailyTBL.all.Single(data => data.tID == row.id) is { type: (int)MissionKind.Deck };

            Refused(Reason.NotNow, () => ClaimDaily(Daily().missions.Single(IsAboutDecks).id));
            // Unclaimed, the mission must still be there on the next day.
            SkipDays(1);
            // Writing the deck straight into the table meets the mission's condition without a
            // request.
            db.Run($"INSERT OR REPLACE INTO deck (account, type, enchant) VALUES ({account}, 10000, 0)");
            // It counts towards the day's bonus like any other.
            var answer = ClaimDaily(Daily().missions.Single(IsAboutDecks).id);
            Assert.Equal(1, answer.endMissionCount);
            // On the day of the claim it stays listed, marked as received; it is gone only from
            // the next day on.
            Assert.Equal(1, Daily().missions.Single(IsAboutDecks).isRecv);
            SkipDays(1);
            Assert.DoesNotContain(Daily().missions, IsAboutDecks);
        });

    [Fact]
    public void The_mission_to_list_a_card_waits_for_one_that_can_be_listed() =>
        world.Server(static () =>
        {
            static bool HasListing() =>
                Daily().missions.Exists(static row => MissionDailyTBL.GetData(row.id)!.type == (int)MissionKind.MarketListing);

            // Looks for a day whose set contains the listing mission, so that its absence below is
            // due to the missing card and not to the set. The loop ends only if some set has one.
            while (!MissionDailyTBL.GetDatas(Daily().seasonNo).Exists(static data => data.type == (int)MissionKind.MarketListing))
                SkipDays(1);
            Assert.False(HasListing());
            long card = NewCard();
            Assert.True(HasListing());
            Ask((MarketSales h) => h.R_TRADE_REGIST(new() { playerUID = card, regGold = Prices.Today(bronze, 0) }));
            // The mission must stay after the card has been listed, or it would vanish on being
            // fulfilled.
            Assert.True(HasListing());
        });

    [Fact]
    public void Every_daily_mission_of_every_set_pays_once_and_only_for_todays_deeds() =>
        world.Server(static () =>
        {
            // The mission to list a card appears only when there is a card that can be listed.
            NewCard();
            // Each set lasts a day, so the loop's step moves on to the next set by skipping one.
            for (int season = 1; season <= MissionDailyTBL.seasonCount; season++, SkipDays(1))
            {
                Assert.Equal(season, Daily().seasonNo);
                var missions = MissionDailyTBL.GetDatas(season);
                var end = missions.Single(mission => mission.isEnd);
                Refused(Reason.NotNow, () => ClaimDaily(end.tID));
                // Picks a mission from the following set, with the last set followed by the first.
                // With four sets, season 1 gives 2 and season 4 gives 4 % 4 + 1 = 1.
                Refused(Reason.Wrong, () => ClaimDaily(MissionDailyTBL.GetDatas(season % MissionDailyTBL.seasonCount + 1)[0].tID));
                // `Index` counts after the filter, so `done` is the number of missions already
                // claimed today.
                foreach (var (done, mission) in missions.Where(mission => !mission.isEnd && mission.type != (int)MissionKind.Deck).Index())
                {
                    var kind = (MissionKind)mission.type;
                    // Attendance has already been counted by being there today, so it needs no
                    // progress added.
                    if (kind != MissionKind.Attend)
                    {
                        // Stops one short of the condition, then adds the last one: for a
                        // condition of 3, 2 is refused and 3 pays. Deeds counted from earlier days
                        // would lift the sum over the condition and make this refusal fail.
                        As(p => p.Progress.Add(p.me, kind, mission.condition - 1));
                        Refused(Reason.NotNow, () => ClaimDaily(mission.tID));
                        As(p => p.Progress.Add(p.me, kind));
                    }
                    long held = Account.Load(db, account)!.Held(db, mission.reward.itemTID);
                    var answer = ClaimDaily(mission.tID);
                    // The bonus mission's count goes up by one with each claim but stops at its
                    // own condition.
                    Assert.Equal((end.tID, Math.Min(done + 1, end.condition)), (answer.endMissionID, answer.endMissionCount));
                    Assert.Equal(held + mission.reward.itemCount, Account.Load(db, account)!.Held(db, mission.reward.itemTID));
                    Refused(Reason.NotNow, () => ClaimDaily(mission.tID));
                }
                // With the others claimed, only the bonus is left to collect, and claiming it
                // clears the notice.
                Assert.Equal(1, Notices.Get(db, account, GameNotiType.Mission_Daily).count);
                ClaimDaily(end.tID);
                Assert.Equal(0, Notices.Get(db, account, GameNotiType.Mission_Daily).count);
            }
            // The loop's last step has led back to the first set, where nothing may be marked as
            // received.
            Assert.Equal((1, 0), (Daily().seasonNo, Daily().missions.Count(row => row.isRecv == 1)));
            // One attendance for the first day and one for each day skipped.
            As(p => Assert.Equal(MissionDailyTBL.seasonCount + 1, p.Progress.Total(p.me, MissionKind.Attend)));
        });

    [Fact]
    public void Achievement_levels_are_claimed_in_turn_and_open_their_track() =>
        world.Server(static () =>
        {
            var all = MissionAchievementTBL.GetDatas();
            Refused(Reason.Wrong, () => ClaimLevel(999, 1));
            Refused(Reason.NotNow, () => ClaimLevel(all[0].tID, 1));
            foreach (var (i, data) in all.Index())
            {
                // Before achievement `i`, all levels of the `i` earlier ones have been claimed.
                // The track must appear exactly when that sum reaches `achievementLevelsPerRun`,
                // neither sooner nor later.
                Assert.Equal(i * MissionAchievementData.MAX_LEVEL >= AttendActiveTBL.achievementLevelsPerRun, Track(achiever) != null);
                // Raises the progress to the last condition, which earns all levels at once. The
                // refusal of level 2 that follows is therefore about the order alone.
                As(p => p.Progress.Reach(p.me, (MissionKind)data.type, data.conditions[^1]));
                Refused(Reason.NotNow, () => ClaimLevel(data.tID, 2));
                for (int level = 1; level <= MissionAchievementData.MAX_LEVEL; level++)
                {
                    var reward = data.rewards[level - 1];
                    Assert.Equal(new(reward.itemTID, (int)reward.itemCount), Assert.Single(ClaimLevel(data.tID, level).items));
                }
                // With `MAX_LEVEL` at 5, these are a level already claimed and one past the last.
                Refused(Reason.NotNow, () => ClaimLevel(data.tID, 5));
                Refused(Reason.NotNow, () => ClaimLevel(data.tID, 6));
            }
            Assert.Equal(0, Notices.Get(db, account, GameNotiType.Achievement).count);
        });

    [Fact]
    public void A_track_pays_one_day_at_a_time_and_only_the_repeating_one_comes_again() =>
        world.Server(static () =>
        {
            // An unbought track counts as wrong, while a day or term that is merely too early is
            // refused as not now.
            Refused(Reason.Wrong, () => Attend(paid, 1, 1));
            Refused(Reason.NotNow, () => Attend(everybody, 1, 2));
            Refused(Reason.NotNow, () => Attend(everybody, 2, 1));
            for (int day = 1; day <= 28; day++)
            {
                // `attendDay` is the number of days claimed, so it is one behind the day about to
                // be claimed. Zero seconds means that it can be claimed at once.
                Assert.Equal((day - 1, 0), (Track(everybody)!.Value.attendDay, Track(everybody)!.Value.attendNextSec));
                Attend(everybody, 1, day);
                // The tolerance of two seconds allows for the clock running on between the two
                // readings.
                Assert.Equal(Calendar.secondsToNextDay, Track(everybody)!.Value.attendNextSec, 2.0);
                Refused(Reason.NotNow, () => Attend(everybody, 1, day));
                Refused(Reason.NotNow, () => Attend(everybody, 1, day + 1));
                // A missed day costs nothing.
                SkipDays(day == 3 ? 2 : 1);
            }
            // After its 28th day the track starts over with term 2 and no days claimed.
            Assert.Equal((2, 0), (Track(everybody)!.Value.term, Track(everybody)!.Value.attendDay));
            // The newcomers' track has run out by now without a single claim, and doesn't come
            // back.
            Assert.Null(Track(newcomer));
            Refused(Reason.Wrong, () => Attend(newcomer, 1, 1));

            SkipDays(100);
            // A long absence alone doesn't open this track; it takes the `returned` time set next.
            Assert.Null(Track(comeback));
            As(p => p.me.returned = Calendar.now);
            Assert.Equal(1, Track(everybody)!.Value.term);
            for (int day = 1; day <= 7; day++, SkipDays(1))
                Attend(comeback, 1, day);
            Assert.Null(Track(comeback));
        });

    [Fact]
    public void Setting_the_clock_back_gives_nothing_twice() =>
        world.Server(static () =>
        {
            int clockIn = Daily().missions[0].id;
            ClaimDaily(clockIn);
            Attend(everybody, 1, 1);
            // The second round starts from the clock already set back, so it ends 12 + 72 = 84
            // hours before the start.
            foreach (int hours in new[] { 12, 72 })
            {
                Engine.Clock.Reset(Engine.Clock.utcNow.AddHours(-hours));
                Refused(Reason.NotNow, () => ClaimDaily(clockIn));
                Refused(Reason.NotNow, () => Attend(everybody, 1, 1));
                // Day 2 is tried as well, because a changed date could be mistaken for the next
                // day.
                Refused(Reason.NotNow, () => Attend(everybody, 1, 2));
            }
        });

    [Fact]
    public void The_paid_track_is_bought_once_while_it_runs() =>
        world.Server(static () =>
        {
            Refused(Reason.NoMoney, () => Buy(paid));
            As(p => p.me.cash = 2000);
            // Asked with enough cash at hand, so the refusal is because this track isn't for sale
            // and not for lack of money.
            Refused(Reason.Wrong, () => Buy(achiever));
            Buy(paid);
            Refused(Reason.NotNow, () => Buy(paid));
            // The purchase costs 980 of the 2000. The 1020 left are enough for the second
            // purchase, after the first has run out.
            Assert.Equal(1020, Account.Load(db, account)!.cash);
            SkipDays(56);
            Assert.Null(Track(paid));
            Buy(paid);
            Attend(paid, 1, 1);
        });

    [Fact]
    public void Special_steps_count_from_their_beginning_and_pay_in_order()
    {
        const int forNewcomers = 10001,
            forComebacks = 10002;
        // These fifty games finish the newcomers' first step. The comebacks' track, which begins
        // later, must not count them.
        world.Server(static () => As(static p => p.Progress.Add(p.me, MissionKind.SeasonGame, 50)));
        player.Do(static () =>
        {
            long gold = UserInfo.Inst.gold;
            SpecialMissionProcessPopupUI.Open();
            user.Wait(0.4f);
            user.Press("Process/Load");
            user.WaitUntilGone("WaitingUI");
            Assert.False(user.Sees("MessagePopupUI"));
            CProtocol.OnSend_EVENTMISSION_REWARD(forNewcomers, 1);
            // The reward comes with the server's answer, so the gold is compared only after it has
            // begun to rise.
            user.Until("the step is paid", () => UserInfo.Inst.gold > gold);
            Assert.Equal(gold + SpecialMissionListTBL.GetData(forNewcomers, 1)!.reward!.itemCount, UserInfo.Inst.gold);
        });
        world.Server(static () =>
        {
            static void Claim(int id, int step) =>
                Ask((SpecialMissions h) => h.R_USER_EVENTMISSION_REWARD(new() { missionID = id, missionStepNo = step }));

            // Step 1 has just been paid through the client, so a second claim for it is refused.
            Refused(Reason.NotNow, () => Claim(forNewcomers, 1));
            Refused(Reason.NotNow, () => Claim(forNewcomers, 2));
            Refused(Reason.Wrong, () => Claim(forComebacks, 1));
            SkipDays(40);
            As(p => p.me.returned = Calendar.now);
            var loaded = Ask((SpecialMissions h) => h.R_USER_EVENTMISSION_LOAD(new() { missionID = forComebacks }));
            // The first step stands at 0 in spite of the fifty games before the return, and a
            // single new game then finishes it.
            Assert.Equal((1, 0), (loaded.nextStepNo, loaded.steps[0].second));
            As(p => p.Progress.Add(p.me, MissionKind.SeasonGame));
            Claim(forComebacks, 1);
        });
    }

    [Fact]
    public void The_first_daily_reward_has_tickets_for_a_days_quick_results() =>
        world.Server(static () =>
        {
            Attend(everybody, 1, 1);
            // At least as many tickets as there are games in a day; the table may give more.
            As(static p => Assert.True(p.me.Held(db, Season.Utility.GetQuickTicketCount()) >= global::Tools.Economy.gamesADay));
        });

    [Fact]
    public void Midnight_renews_the_open_list_and_closes_the_attendance_popup()
    {
        player.Do(static () =>
        {
            user.Press("MainMenuSceneUI/Missions");
            user.Press("Missions/Mission/Claim");
            user.Press("RewardPopupUI/Ok");
            AttendancePopupUI.Open();
            user.Press("Track/Claim");
            user.WaitFor("ToastPopupUI");
            // The toast about the claim must be gone, or the wait for a toast after midnight could
            // find this one.
            user.WaitUntilGone("ToastPopupUI");
        });
        // Long enough to carry the world past midnight while the popup and the mission list are
        // still open.
        world.Skip(TimeSpan.FromHours(15.1));
        player.Do(static () =>
        {
            user.WaitUntilGone("AttendancePopupUI");
            Assert.Equal(Manage.Utility.GetString(3200017), user.WaitFor<ToastPopupUI>().txtMessage.text);
            var panel = user.WaitFor<DailyMissionSceneUI>();
            user.Until("the next day's missions show", () => panel.daily!.seasonNo == 2);
            // The first mission was claimed before midnight, so being claimable again shows that
            // the list belongs to the new day.
            Assert.Equal(State.Clear, panel.daily!.list[0].GetState());
        });
    }

    [Fact]
    public void Screens_stand_empty_lists_and_levels_beyond_the_table() =>
        player.Do(static () =>
        {
            user.Press("MainMenuSceneUI/Trophies");
            var panel = user.WaitFor<AchievementSceneUI>();
            var unit = panel.achievement!.list[0];
            // Level 9 lies beyond the last one. The total must count only the 5 that exist: 5 of
            // 95 is 5.26, shown as 5%.
            unit.SetLevel(9);
            panel.OnSelect(Group.Small, unit);
            panel.Refresh();
            Assert.Equal(
                (State.Complete, 3000, "Levels claimed: 5 / 95 (5%)"),
                (unit.GetState(), unit.endValue, user.Read("Totals/Total"))
            );
            // An answer without entries must clear groups, goals and details instead of leaving
            // the old ones on screen.
            panel.Apply(new(0));
            Assert.False(user.Sees("Large/Group") || user.Sees("Small/Goal") || user.Sees("Detail"));

            AttendancePopupUI.Open();
            var popup = user.WaitFor<AttendancePopupUI>();
            var info = popup.info!;
            popup.SetLoadType(Attendance.LoadType.REFRESH);
            // With the first track taken out of the list, the popup must choose the one after it.
            info.list.RemoveAt(0);
            popup.Apply(info);
            Assert.Equal(newcomer, popup.curUnit!.attendID);
            popup.Apply(new(0));
            Assert.False(user.Sees("AttendancePopupUI/Track"));
        });
}

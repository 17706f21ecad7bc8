/*
 * Checks the limits on a day's games by writing the number already played into the server's
 * database instead of playing them. HavePlayed stores that number for today and restarts the
 * user's game, and EarnedInGames adds up the gold that the stored games have paid. Anything else a
 * test changes in the stored season has to come before HavePlayed, whose restart loads it.
 */
using Mission;
using Season;
using Server;

namespace Tests.Seasons;

/// <summary>A day pays for many games, and takes more, but not any number of them.</summary>
public class DayLimitTests : SeasonTest
{
    const int textNoMoreToday = 115136006;

    /// <summary>The user starts his game again, and has played so many today.</summary>
    void HavePlayed(int games)
    {
        world.Server(() =>
            db.Run(
                $"INSERT OR REPLACE INTO progress SELECT id, {MissionKind.SeasonGame}, 0, {Calendar.day}, {games} FROM account WHERE NOT computer"
            )
        );
        Restart();
    }

    long EarnedInGames() =>
        world.Server(static () => db.One($"SELECT sum(gameGold + recordGold + mvpGold) FROM season_game", static r => r.Long()));

    static void AssertToldThatThisWasAll()
    {
        Assert.Equal(Manage.Utility.GetString(textNoMoreToday), user.Read("MessagePopupUI/Message"));
        user.Press("MessagePopupUI/Ok");
    }

    [Fact]
    public void After_its_last_game_the_season_waits_for_the_next_day_and_nothing_more_is_spent()
    {
        // Leaves room for just one more game: PlayDay still gets it, and the StartGame after it is
        // refused.
        HavePlayed(SeasonHandlers.mostGamesADay - 1);
        player.Do(static () =>
        {
            hands.PlayDay();
            // He is refused once, and the season is loaded anew instead of trying again.
            hands.StartGame("Quick");
            user.WaitFor("MessagePopupUI/Ok");
            AssertToldThatThisWasAll();
            user.WaitFor("MainMenuSceneUI");
            user.Wait(1);
            Assert.False(user.Sees("MessagePopupUI"));
            // Only the game that was played has cost a ticket, not the refused one.
            Assert.Equal(tickets - 1, Season.Utility.GetHoldingQuickTicketCount());
        });
        // The round's 15 games are stored but have paid nothing, as the day's paid games were used
        // up before.
        Assert.Equal((0, 15), (EarnedInGames(), storedGames));

        world.Skip(TimeSpan.FromDays(1));
        player.Do(static () =>
        {
            user.Wait(2);
            hands.Enter();
            hands.PlayDay();
        });
        Assert.True(EarnedInGames() > 0);
    }

    [Fact]
    public void The_all_star_prize_is_paid_on_any_day()
    {
        int prize = world.Server(static () =>
        {
            var stored = StoredSeason.Find(db, account)!;
            int round = stored.schedule.dicRounds.Single(static pair => pair.Value.type == SeasonScheduleData.Type.AllStar).Key;
            // One short of the all-star round, so that the next day played is that one.
            stored.MoveTo((Series.PennantRace, round - 1));
            // The smaller of the two prizes, so the test holds whether his side wins or loses.
            return new[] { AllStarRewardData.Type.Win, AllStarRewardData.Type.Lose }.Min(static result =>
                AllStarRewardTBL.GetData(1, (int)result)!.value
            );
        });
        HavePlayed(SeasonHandlers.paidGamesADay);
        long gold = shownGold;
        player.Do(static () => hands.PlayDay());
        Assert.InRange(shownGold - gold, prize, long.MaxValue);
    }
}

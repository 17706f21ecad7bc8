/*
 * The tests feed season data and shop offers straight into the lobby page and read back what it
 * shows. The constructor loads the tables and signs in before it opens the page, which every test
 * then uses. Expected texts are built by Text from the same tables, so a check compares numbers
 * and choice of text, not wording.
 */
using Engine;
using MainMenu;
using Net;
using Shop;

namespace Tests.Lobby;

/// <summary>What the server tells of modes and offers, as the lobby shows it.</summary>
public sealed class OverviewTests : PanelTest
{
    readonly MainMenuSceneUI lobby;

    public OverviewTests()
    {
        WidgetGallery.LoadTables();
        WidgetGallery.SignIn();
        lobby = MainUI.ActiveUI<MainMenuSceneUI>(UI.MainMenuScene, new("UIs/MainMenu", "MainMenuSceneUI"), true, false)!;
    }

    static string Text(int id, params object[] values) => Manage.Utility.GetStringFormat(id, values);

    [Theory]
    [InlineData(Season.Series.None, "Create")]
    [InlineData(Season.Series.PennantRace, "Rank Games")]
    [InlineData(Season.Series.PostSeason_S, "Games")]
    [InlineData(Season.Series.SeasonEnd, "Create")]
    public void A_season_shows_what_matters_at_its_point(Season.Series series, string shown)
    {
        var data = new GProtocol.MenuDataContainer();
        (data.seasonData.seriesType, data.seasonData.rankNo, data.seasonData.win, data.seasonData.lose) = ((int)series, 4, 12, 9);
        // Only this league gets a running timer. The ranked one is left as it was made, so its
        // line must say that it is over.
        data.simulData.remainTimer.Active(3700);
        lobby.OnChangeState(MainMenu.State.MainMenu);
        lobby.Adjust(data);
        lobby.OnChangeState(MainMenu.State.GameMode);
        // Where keeps the order of the array, so the expected words must be given in the order
        // Rank, Games, Create.
        Assert.Equal(shown.Split(), new[] { "Rank", "Games", "Create" }.Where(part => user.Sees("Standing/" + part)));
        if (shown.Contains("Games"))
            Assert.Equal(Text(1500025, 12, 9), user.Read("Standing/Games"));
        // One league goes on, the other is over.
        Assert.Equal(
            (Text(3000014, Manage.Utility.ToExpireTimerString(data.simulData.remainTimer)), Text(2112901)),
            (user.Read("League/Time"), user.Read("Ranked/Time"))
        );
    }

    [Fact]
    public void An_offer_shows_its_time_and_makes_way_for_the_next()
    {
        ShopManager.Inst.Initialize();
        // For each category the offer that ends first is shown. Offers 2 and 3 give way after 3
        // seconds to offers 1 and 4, which then have 90056 and 86391 whole seconds left: 1 day and
        // 1 hour, and 23 hours and 59 minutes.
        Offer(1, CategoryType.Condition, 25 * 3600 + 60);
        Offer(2, CategoryType.Condition, 3);
        Offer(3, CategoryType.SpecialPrice, 3);
        Offer(4, CategoryType.SpecialPrice, 24 * 3600 - 5);
        Assert.False(user.Sees("Recovery") || user.Sees("HalfPrice"));
        lobby.AdjustShopUI();
        Assert.Equal((Text(3000034, 0, 0), Text(3000034, 0, 0)), (user.Read("Recovery/Time"), user.Read("HalfPrice/Time")));
        // The wait covers the 3 seconds of the short offers and a little more for the page to
        // refresh itself.
        user.Wait(3.6f);
        Assert.Equal((Text(3000033, 1, 1), Text(3000034, 23, 59)), (user.Read("Recovery/Time"), user.Read("HalfPrice/Time")));

        // With a limit of 1, one purchase uses an offer up, and the page must drop both buttons
        // without another call to AdjustShopUI.
        ShopManager.Inst.GetGoods(4)!.buyCount = ShopManager.Inst.GetGoods(1)!.buyCount = 1;
        user.Wait(0.6f);
        Assert.False(user.Sees("Recovery") || user.Sees("HalfPrice"));
        // The shop manager is shared, so its goods are cleared away for whatever runs next.
        ShopManager.Inst.Destroy();

        static void Offer(int uid, CategoryType category, int seconds) =>
            ShopManager.Inst.AddGoods(
                new()
                {
                    goodsUID = uid,
                    mainCategory = category,
                    buyLimit = 1,
                    remainTimer = new(seconds),
                }
            );
    }
}

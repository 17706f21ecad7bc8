/*
 * Tests the market's pages in a client that has entered the lobby, with its server and database at
 * hand. Tests prepare rows straight in the database through Server, then act as the user through
 * Do, and often look at the database once more to see that both sides agree. Open and Press wait
 * after each action, because pages and answers need some frames to arrive; where a test wants to
 * catch a request on its way, it calls the handler directly. A second class checks the axis of the
 * price graph by figures alone.
 */
using Market;
using Server;
using static Net.GProtocol;

namespace Tests.CardMarket;

/// <summary>The market's pages when things go wrong, and its search on the real cards.</summary>
public sealed class MarketScreenTests : WorldTest
{
    readonly Player player;

    public MarketScreenTests() => player = world.EnterLobby("one");

    static MarketManager market => MarketManager.Inst;

    static void Open<T>(ContentsID page)
        where T : UIBase
    {
        AppMove.Action(page);
        user.WaitFor<T>();
        user.Wait(0.6f);
    }

    static void Press(string control)
    {
        user.Press(control);
        user.Wait(0.5f);
    }

    /// <summary>
    /// Puts the same number of listings up for each account that isn't a computer, all with the
    /// first card at a price of 1000 and an end 1800 seconds from now. An unsold one carries
    /// long.MaxValue as its time of sale, a sold one the present.
    /// </summary>
    void AddListings(int count, bool isSold) =>
        world.Server(() =>
        {
            long now = Calendar.now;
            for (int i = 0; i < count; i++)
                db.Run(
                    $"""
                    INSERT INTO listing SELECT NULL, id, {PlayerTBL.all.Keys.First()}, 0, 1000, {now}, {now + 1800}, {(
                        isSold ? now : long.MaxValue
                    )}
                    FROM account WHERE NOT computer
                    """
                );
        });

    static void OpenListings()
    {
        Open<SellSceneUI>(ContentsID._50003_MarketSell);
        Press("SellSceneUI/Listings");
    }

    /// <summary>As it is on another machine, or after a journey to the west.</summary>
    [Fact]
    public void Todays_price_is_the_newest_also_when_the_servers_have_a_later_date() =>
        player.Do(static () =>
        {
            Open<PurchaseSceneUI>(ContentsID._50002_MarketPurchase);
            var card = new SearchInfo();
            // Both days lie far before the client's own date, so a lookup by today's date would
            // find nothing. The newest entry, 500, has to count as today's.
            card.SetTradeReportList([new(19991230, 400), new(19991231, 500)]);
            ScreenUser.Shown<PurchaseSceneUI>()!._marketGraphUI.Show(card);
            Assert.Equal("500", user.Read("Graph/Today"));
        });

    [Fact]
    public void A_locked_card_that_the_page_itself_has_chosen_holds_nobody_up()
    {
        // The locked card is the one the page picks by itself when it opens. It is added on the
        // server after the client entered the lobby, so the client signs in again to learn of it.
        world.Server(static () => As(static p => Cards.Add(p.db, p.me, new NewCard(PlayerTBL.all.Keys.First(), trade: TradeType.Lock))));
        player.Do(static () =>
        {
            Driver.Login.SignIn();
            AppMove.Action(ContentsID._50003_MarketSell);
            user.WaitFor("ToastPopupUI");
            // The toast may tell of the lock, but must not block input, as the user has pressed
            // nothing.
            Assert.False(ToastPopupUI.main!.go_Block!.activeSelf);
        });
    }

    [Fact]
    public void Collecting_all_ends_at_a_refusal_and_shows_what_came()
    {
        AddListings(3, isSold: true);
        player.Do(OpenListings);
        // The client still shows three listings while the server has lost the second. Collecting
        // gets the first, 1000 less a tenth, is refused at the second and never asks for the
        // third. So 900 is shown, and one listing is left.
        world.Server(static () => db.Run($"DELETE FROM listing WHERE no = 2"));
        player.Do(static () =>
        {
            Press("CollectAll");
            user.WaitFor<MessagePopupUI>().OnOk();
            user.Wait(0.5f);
            Assert.Equal("900", user.Read("Total/Value"));
            // The back key isn't held any more once the collecting has ended.
            Assert.False(user.WaitFor<MarketScene>().OnBack());
        });
        Assert.Equal(1, world.Server(static () => db.One($"SELECT count(*) FROM listing", r => r.Int())));
    }

    [Fact]
    public void Collecting_all_holds_the_back_key_and_stops_when_the_page_is_left()
    {
        AddListings(3, isSold: true);
        player.Do(static () =>
        {
            OpenListings();
            var scene = user.WaitFor<MarketScene>();
            // Called directly and without a wait, so the next line still finds the collecting
            // under way. OnBack answers true as long as it holds the key.
            user.WaitFor<SellHistoryPopupUI>().OnClickRecvAll();
            Assert.True(scene.OnBack());
            scene.OnChange(Market.SceneType.PopularPlayerScene);
            user.Wait(1);
            Assert.False(user.Sees("PlayerSellCompletePopupUI"));
        });
        // Leaving the page in the middle reports this one error, which is expected and taken here.
        // The request that was already out still counts, so of three listings two remain.
        Assert.Contains("scene refresh failed!", Assert.Single(player.TakeErrors()));
        Assert.Equal(2, world.Server(static () => db.One($"SELECT count(*) FROM listing", r => r.Int())));
    }

    [Fact]
    public void The_price_form_keeps_its_price_and_refuses_what_is_none()
    {
        AddListings(1, isSold: false);
        player.Do(static () =>
        {
            const string field = "PlayerSellRegistPopupUI/Body/Price";
            OpenListings();
            // The listing ends in 1800 seconds, and the time is shown rounded up to a full hour.
            Assert.Equal("1 h", user.Read("Listing/Time"));
            Press("Listing/Reprice");
            string standard = user.Read(field);
            // The labels group their digits with commas and the field doesn't, so the commas go
            // before the two are compared.
            string highest = user.Read("Highest/Value").Replace(",", ""),
                lowest = user.Read("Lowest/Value").Replace(",", "");

            // Entering the field and leaving it without typing must keep the price that stood
            // there.
            Press(field);
            Press("PlayerSellRegistPopupUI/Asked/label_RegistState");
            Assert.Equal(standard, user.Read(field));

            // Each of these is refused: the field is emptied and keeps the focus, and Ok opens no
            // confirmation. The last is ten times the highest price, made by adding a zero to its
            // digits. Toasts are closed each time so that none lies over the next press.
            foreach (string typed in new[] { "1", "12,000", "", highest + "0" })
            {
                user.Type(field, typed);
                user.Wait(0.1f);
                ToastPopupUI.Close(true);
                Assert.Equal("", user.Read(field));
                // What is no price is typed again.
                Assert.NotNull(Engine.InputField.focused);
                Press("PlayerSellRegistPopupUI/Ok");
                Assert.False(user.Sees("PlayerSellRegistConfirmPopupUI"));
                ToastPopupUI.Close(true);
            }
            Press("PlayerSellRegistPopupUI/Highest");
            // One step up from the highest price stays at the highest.
            Press("PlayerSellRegistPopupUI/Up");
            Assert.Equal(highest, user.Read(field));
            ToastPopupUI.Close(true);
            Press("PlayerSellRegistPopupUI/Lowest");
            Assert.Equal(lowest, user.Read(field));
            Press("PlayerSellRegistPopupUI/Ok");
            // Both forms are left by Cancel, so the listing stays as it was and can run out below.
            Press("PlayerSellRegistConfirmPopupUI/Cancel");
            Press("PlayerSellRegistPopupUI/Cancel");
        });
        // One minute more than the 1800 seconds that the listing had. The open page has to notice
        // by itself and offer the decision.
        world.Skip(TimeSpan.FromMinutes(31));
        player.WaitFor("Listing/Decide");
    }

    [Fact]
    public void The_cards_that_a_club_began_with_are_not_for_sale_and_one_that_it_earned_is()
    {
        var (founding, earned) = world.Server(static () =>
        {
            // A card from the lineup can't be in the reserve, so a copy of it is added and changes
            // places with it. That leaves the founding card in the reserve. After that, second is
            // used again for a new card of grade 1, the earned one, and must not be set before the
            // swap.
            long first = db.One($"SELECT card FROM lineup WHERE account = {account}", r => r.Long()),
                second = 0;
            As(p => second = Cards.Add(p.db, p.me, new NewCard(Cards.Owned(p.db, p.me, first).cardTID))[0].uid);
            servers.Run(
                (LineupChanges h) =>
                    h.R_LINEUP_SWAP_INVEN(
                        new()
                        {
                            leaving = new() { cardUID = first },
                            entering = new() { cardUID = second },
                        }
                    ),
                account
            );
            As(p => second = Cards.Add(p.db, p.me, new NewCard(PlayerTBL.all.Values.First(row => row.cardGradeTID == 1).cardTID))[0].uid);
            return (first, second);
        });
        player.Do(() =>
        {
            Driver.Login.SignIn();
            Open<SellSceneUI>(ContentsID._50003_MarketSell);
            // The reserve holds exactly these two, so a sale can only concern one of them.
            Assert.Equal(
                new[] { founding, earned }.Order(),
                UserInfo.Inst.team.players.GetNonRosterPlayers().Select(card => card.cardUID).Order()
            );
            Press("SellSceneUI/Sell");
            Press("PlayerSellRegistPopupUI/Ok");
            Press("PlayerSellRegistConfirmPopupUI/Ok");
            user.Until("it is listed", static () => market.sellHistoryInfoList.lstData.Count == 1);
            // The page chose the earned card. With it gone only the founding card is left, and the
            // page must choose nothing and switch its button off.
            Assert.Null(UserInfo.Inst.team.players.FindCard(earned));
            user.Until("no card is left to sell", static () => user.WaitFor<SellSceneUI>().selectPb == null);
            Assert.False(user.WaitFor<SellSceneUI>().button_Sell.interactable);
        });
        world.Server(() =>
        {
            // Today's price is a fair one, so the refusal can't come from the price. The server
            // has to refuse by itself, whatever the page allows.
            long price = Prices.Today(db.One($"SELECT card FROM card WHERE uid = {founding}", r => r.Int()), 0);
            Refused(TradeResult.NotForSale, h => h.R_TRADE_REGIST(new() { playerUID = founding, regGold = price }));
            Refused(Reason.NotNow, h => h.R_TRADE_LOCK_RELEASE(new() { n64PlayerUID = founding }));
        });

        // Passes only if the request throws a Refusal with just this result.
        static void Refused(byte result, Action<MarketSales> request) =>
            Assert.Equal(result, Assert.Throws<Refusal>(() => servers.Run(request, account)).result);
    }

    [Fact]
    public void Offers_never_stay_under_another_card()
    {
        player.Do(static () =>
        {
            Open<PurchaseSceneUI>(ContentsID._50002_MarketPurchase);
            var page = user.WaitFor<PurchaseSceneUI>();
            // Two rows next to each other are clicked without a pause. The second request is
            // turned away as locked, which is the one error taken at the end. The offers shown
            // must still belong to the card clicked last.
            var rows = page._marketListView.scroll.childItem!.Cast<MarketListItemUI>().Where(row => row.CurrentIndex is 1 or 2).ToList();
            // The second request finds the first still on its way.
            rows.ForEach(row => row.OnClickItem());
            user.Wait(0.5f);
            Assert.Equal(rows[1].pb!.cardTID, page._forSaleView._selectForSalePlayer!.playerTID);

            // With the counts of offers gone, a refresh has to take the old offer off the page and
            // disable the purchase.
            market.regCntInfoList.Clear();
            user.WaitFor<MarketScene>().OnRefresh(Market.RefreshID.TRADE_SEARCH);
            Assert.False(user.Sees("Offer"));
            Assert.False(page._forSaleView._purchaseBtn.interactable);
        });
        Assert.Contains("locked", Assert.Single(player.TakeErrors()));
    }

    [Fact]
    public void Every_place_in_the_lineup_fits_its_row_in_every_language() =>
        player.Do(static () =>
        {
            Open<PurchaseSceneUI>(ContentsID._50002_MarketPurchase);
            // One label of a drawn row measures all the names, as its font and width are those of
            // the list. One unit of excess is allowed for rounding.
            var place = user.WaitFor<PurchaseSceneUI>()._marketListView.scroll.childItem!.Cast<MarketListItemUI>().First().curPosition;
            foreach (var language in Enum.GetValues<Option.Language.Type>().Where(static type => type < Option.Language.Type.Max))
            foreach (var row in PlayerDefineRosterPositionIdTBL.all)
            {
                place.text = Manage.Utility.GetString(row.fullStrTID, (int)language);
                float width = place.Standing().area.width;
                Assert.True(width <= place.rectTransform.rect.width + 1, $"{language}: {place.text} is {width} wide");
            }
        });

    [Fact]
    public void A_card_that_was_bought_joins_the_list_of_the_users_own() =>
        player.Do(static () =>
        {
            Open<PurchaseSceneUI>(ContentsID._50002_MarketPurchase);
            var list = user.WaitFor<PurchaseSceneUI>()._marketListView.scroll;
            int before = list.Count;
            // The card is added to the client's team only, with a number of its own, and no
            // purchase runs on the server. The refresh that follows a purchase has to make the
            // list longer by one.
            UserInfo.Inst.team.players.BuildCard(1_000_000, PlayerTBL.all.Keys.First());
            user.WaitFor<MarketScene>().OnRefresh(Market.RefreshID.TRADE_PURCHASE);
            Assert.Equal(before + 1, list.Count);
            user.Wait(0.5f);
        });

    [Fact]
    public void Filters_find_what_they_name() =>
        player.Do(static () =>
        {
            // An empty filter finds all cards. 1000 and 1001 stand for whole leagues, so together
            // they find all too, and 1001 with team 1 finds the second league and that team. Grade
            // -1 stands for all grades, but gives way when a single grade is named beside it. Both
            // ends of the range of overall count.
            Finds(_ => { }, _ => true);
            Finds(f => f.SetTeamList([1000, 1001]), _ => true);
            Finds(f => f.SetTeamList([1001, 1]), card => card.teamTID == 1 || TeamInfoTBL.GetData(card.teamTID)!.leagueID == 2);
            Finds(f => f.SetPositionList([1, 7]), card => card.isPitcher || card.mainPosition == PlayerPosition.LF);
            Finds(f => f.SetGradeList([-1]), _ => true);
            Finds(f => f.SetGradeList([-1, 3]), card => card.cardGradeTID == 3);
            Finds(f => f.SetOVR(70, 71), card => card.overall is 70 or 71);
            string name = PlayerTBL.all.Values.First().fullName;
            // The name is typed in capitals, so the search has to ignore case.
            Finds(f => f.SetPlayerName(name.ToUpperInvariant()), card => card.fullName.Contains(name));

            // The expected ids come from asking the condition of each card in the order of the
            // table, so the order of the result is checked as well. An empty expectation fails,
            // since it would prove nothing. The answer of the search and the list that the manager
            // keeps must agree.
            static void Finds(Action<Search.FilterData> set, Func<PlayerBase, bool> wanted)
            {
                var filter = new Search.FilterData();
                set(filter);
                var expected = PlayerTBL.all.Keys.Where(id => wanted(new(id))).ToList();
                Assert.NotEmpty(expected);
                Assert.Equal(expected, market.search.SearchPlayer(filter));
                Assert.Equal(expected, market.searchPlayerList.Select(card => card.cardTID));
            }
        });

    [Fact]
    public void A_whole_group_of_choices_becomes_its_one_value() =>
        player.Do(static () =>
        {
            // Choosing all teams of the first league one by one gives 1000, its single value.
            // Choosing 1000 after one of its teams swallows that team and leaves the team of the
            // other league.
            int[] kestrels = [.. TeamInfoTBL.GetTeamListByLeagueID(1, true).Select(team => team.teamTID)];
            int osprey = TeamInfoTBL.GetFirstTeamByLeagueID(2)!.teamTID;
            Assert.Equal([1000], Teams(kestrels));
            Assert.Equal([osprey, 1000], Teams(kestrels[0], osprey, 1000));
            Assert.Equal([1000], Teams(1000, 1000));
            Assert.Equal([1], Positions(10, 11, 12));
            Assert.Equal([13], Positions(0, 2, 3, 4, 5, 6, 7, 8, 9));
            // A second click takes the 7 away. As nothing is left then, the choice falls back to
            // both groups, 13 and 1, and a third click picks 7 alone again.
            Assert.Equal([13, 1], Positions(7, 7));
            Assert.Equal([7], Positions(7, 7, 7));
            Assert.Equal([-1], Grades(1, 2, 3, 4, 5));
            // Grade 2 replaces the -1 for all, and 3 is added and taken away again, which leaves
            // 2.
            Assert.Equal([2], Grades(-1, 2, 3, 3));

            static List<int> Teams(params int[] clicks) => Click<Market.TeamSelectUI>(clicks, (s, value) => s.OnSelectTeam(value));
            static List<int> Positions(params int[] clicks) => Click<PositionSelectUI>(clicks, (s, value) => s.OnSelectPosition(value));
            static List<int> Grades(params int[] clicks) => Click<GradeSelectUI>(clicks, (s, value) => s.OnSelectGrade(value));

            // Plays the clicks on a fresh selector, so no choice carries over from one case to the
            // next.
            static List<int> Click<T>(int[] clicks, Action<T, int> select)
                where T : DetailListUI, new()
            {
                var selector = new T();
                Array.ForEach(clicks, value => select(selector, value));
                return selector.lstFilterVal;
            }
        });
}

/// <summary>
/// Works on figures alone and needs no world. Half the range is added above and below the two
/// prices: 1,000,000 and 2,000,000 give an axis from 500,000 to 2,500,000. Equal prices have no
/// range and are a case of their own, as the second and fourth rows show.
/// </summary>
public sealed class MarketFigureTests
{
    [Theory]
    [InlineData(1_000_000, 2_000_000, 2_500_000, 500_000, 10_000)]
    [InlineData(1_000, 1_000, 1_200, 960, 10)]
    [InlineData(10, 90, 130, -30, 1)]
    [InlineData(0, 0, 0, 0, 1)]
    public void The_price_axis_spans_twice_the_range(long first, long second, long top, long bottom, long unit)
    {
        var axis = CustomGraph.Axis.Of([new(20260101, first), new(20260102, second)]);
        Assert.Equal((top, bottom, unit), (axis.MAX_GRAPH, axis.MIN_GRAPH, axis.GRAPH_PRICE_ATOMIC));
        // Heights are measured from the middle of the graph. The higher price lies at three
        // quarters of the axis, so of 100 it is at 75, which is 25 above the middle. With equal
        // prices the line runs through the middle.
        Assert.Equal(first == second ? 0 : 25, axis.Y(second, 100), 3);
    }
}

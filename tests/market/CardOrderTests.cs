/*
 * Opens the reserve, the lineup change and the market's pages in turn and checks that each list
 * follows each sort key it offers. Prepare fills the account with cards and wishes on the server
 * before Go runs in the client. Go opens a page and calls CheckOrders, which presses the keys and
 * lets ListOrders compare the shown cards by Compare. The expected order is thus computed here
 * from the cards themselves, apart from the sorting in the game.
 */
using Engine;
using Market;
using Server;
using TeamManage;
using Key = TeamManage.PlayerSortUI.Sort;

namespace Tests.CardMarket;

/// <summary>All lists of cards that their user sorts, by all keys.</summary>
public sealed class CardOrderTests : EngineTest
{
    [Fact]
    public void Every_card_list_sorts_by_every_key_both_ways()
    {
        Host.platform = new HeadlessPlatform();
        TourTest<CardLists>.Run(home, Option.Language.Type.ENG, static _ => { });
    }

    sealed class CardLists : Tour
    {
        public override void Prepare(Servers servers, int account) =>
            servers.Run(
                (Probe p) =>
                {
                    // Some of them twice, so that only their numbers tell them apart.
                    var rows = PlayerTBL.all.Values.Where(static (row, i) => i % 97 == 0 && row.cardGradeTID <= 3).Take(12).ToList();
                    // The level runs 0, 1, 2 with the index. With twelve rows the four repeated
                    // ones stand at 12 to 15, and 12 % 3 equals 0 % 3, so each copy has the card
                    // and the level of its first.
                    Cards.Add(p.db, p.me, [.. rows.Concat(rows.Take(4)).Select((row, i) => new NewCard(row.cardTID, i % 3))]);
                    // Wishes take each card once, so the repeated rows are left out here.
                    foreach (var row in rows)
                        p.db.Run($"INSERT INTO wish VALUES (NULL, {account}, {row.cardTID})");
                },
                account
            );

        protected override void Go()
        {
            Open<PlayerInvenSceneUI>(ContentsID._11003_PlayerInven);
            var reserve = user.WaitFor<PlayerInvenSceneUI>().list;
            CheckOrders("PlayerInvenSceneUI", () => [.. reserve.cards], withLevel: false);
            // A card is chosen through the list's own click handler before Replace is pressed.
            reserve.onClick!(reserve.cards.First());
            user.Press("PlayerInvenSceneUI/Replace");
            user.Press("LineupChangePopupUI/Reserve");
            var candidates = user.WaitFor<LineupChangePopupUI>().lstPlayerUI.scroll_Inven;
            CheckOrders("LineupChangePopupUI", () => [.. candidates.cards], withLevel: false);

            Open<PurchaseSceneUI>(ContentsID._50002_MarketPurchase);
            CheckOrders("PurchaseSceneUI", Rows, withLevel: false);
            // A search with an empty filter puts a result into the same page, so its order is
            // checked a second time on a list that comes from the search.
            MarketManager.Inst.search.SearchPlayer(new Search.FilterData());
            user.WaitFor<MarketScene>().ShowSearchResult();
            CheckOrders("PurchaseSceneUI", Rows, withLevel: false);
            Open<SellSceneUI>(ContentsID._50003_MarketSell);
            CheckOrders("SellSceneUI", Rows, withLevel: true);
            Open<WishListSceneUI>(ContentsID._50004_MarketWishList);
            CheckOrders("WishListSceneUI", Rows, withLevel: false);
        }

        void Open<T>(ContentsID page)
            where T : UIBase
        {
            AppMove.Action(page);
            user.WaitFor<T>();
            user.Wait(0.6f);
        }

        /// <summary>The market's rows that are drawn, from the top.</summary>
        static List<PlayerBase> Rows() =>
            [.. World.FindAll<MarketListItemUI>().OrderByDescending(static row => row.transform.position.Y).Select(static row => row.pb!)];

        /// <summary>
        /// Checks one panel by each of its keys. The level key is tried only where withLevel says
        /// that the panel has it, here the page for selling. shown is called anew for each look, as
        /// the cards move with each press. The turns argument is true for the reserve and the
        /// lineup with each key. On the market's pages it is false for Team and Grade, and on the
        /// wish list for PlayerName too.
        /// </summary>
        void CheckOrders(string panel, Func<List<PlayerBase>> shown, bool withLevel)
        {
            // The list begins with the best. That key comes last, so that its first press isn't the second one.
            Key[] keys = [Key.PlayerName, Key.Team, Key.Position, Key.Grade, .. withLevel ? [Key.Enchant] : (Key[])[], Key.Overall];
            foreach (var key in keys)
                ListOrders.Check(
                    $"{panel} by {key}",
                    () =>
                    {
                        user.Press($"{panel}/Sort/Key");
                        user.Press($"{panel}/Keys/{key}");
                        user.Wait(0.5f);
                    },
                    shown,
                    (left, right) => Compare(key, left, right),
                    turns: panel.StartsWith("Player")
                        || panel.StartsWith("Lineup")
                        || key is not (Key.Team or Key.Grade) && (panel, key) != ("WishListSceneUI", Key.PlayerName)
                );
        }

        /// <summary>
        /// Orders two cards as the key demands, lowest first. Names and teams compare by the
        /// current culture, as the reader sees them. For Enchant the grade of the potential goes
        /// before the level, so grade 2 at +0 stands above grade 1 at +5. Overall is the remaining
        /// case.
        /// </summary>
        static int Compare(Key key, PlayerBase left, PlayerBase right) =>
            key switch
            {
                Key.PlayerName => string.Compare(left.name, right.name, StringComparison.CurrentCulture),
                Key.Team => string.Compare(TeamOf(left), TeamOf(right), StringComparison.CurrentCulture),
                Key.Position => left.mainPosition.CompareTo(right.mainPosition),
                Key.Grade => left.cardGradeTID.CompareTo(right.cardGradeTID),
                Key.Enchant => (left.potential.gradeTID, left.enchant).CompareTo((right.potential.gradeTID, right.enchant)),
                _ => left.overall.CompareTo(right.overall),
            };

        static string TeamOf(PlayerBase card) => Manage.Utility.GetTeamNameString(card.teamTID);
    }
}

/*
 * Builds the shop's shelves and writes them as rows, after the odds of the card packs. Shelves
 * lists the goods by category, with Once, Offer and Monthly as shorthands for common terms. For
 * each of them Write asks Prices for what it costs and Mileage for what it gives back. Both start
 * from the worth in gold; goods for the store go on to StoreProducts, which picks a product number
 * instead of an amount.
 */
using Shop;

namespace Tools;

/// <summary>What the shop sells, at what price and how often; and the odds of the card packs.</summary>
sealed class ShopGoods : Topic
{
    /// <summary>A price over the worth of what it buys. No discount on a pack may use it up, or selling its cards would pay.</summary>
    const double markup = 1.6;

    /// <summary>The share of a price that comes back as mileage.</summary>
    const double mileageShare = 0.05;

    /// <summary>
    /// Discounts are in percent and come off after the markup. Packs on the Draft shelf go no lower
    /// than the sale discount, which leaves 1.6 * 0.8 = 1.28 times their worth; a bundle leaves 1.6
    /// * 0.9 = 1.44 times.
    /// </summary>
    const int bundleSize = 10,
        bundleDiscount = 10,
        saleDiscount = 20,
        offerDiscount = 50;

    /// <summary>Gold that a won buys in the store.</summary>
    const double goldPerWon = 10;

    /// <summary>Store products whose prices are about two to one: the usual one, and that of an offer.</summary>
    static readonly (int usual, int offer)[] halves = [(2, 1), (5, 3), (6, 5), (8, 6), (9, 7)];

    /// <summary>
    /// A limit of 0 goes with LimitType.None and means no limit. A count of 0 is used by the pass,
    /// which makes its worth 0 and so calls for a fixed product.
    /// </summary>
    sealed record Goods(Item item, int count, BuyMethod method, LimitType limitType = LimitType.None, int limit = 0)
    {
        /// <summary>
        /// Whole percent, from 0 to 100. For the store, anything above 0 also switches
        /// StoreProducts to the pairs in halves, whatever its size.
        /// </summary>
        public int discount { get; init; }
        public bool large { get; init; }

        /// <summary>Shows the time until its limit starts anew.</summary>
        public bool timed { get; init; }
        /// <summary>
        /// Counts from one within a category, as 0 is what goods without a special number write.
        /// The same number can appear in several categories.
        /// </summary>
        public int specialUID { get; init; }
        /// <summary>
        /// Left null, it is written as item 0 and count 0.
        /// </summary>
        public (Item item, int count)? bonus { get; init; }

        /// <summary>The store's product, where it doesn't follow from the worth.</summary>
        public int? product { get; init; }

        /// <summary>
        /// In gold, before markup and discount; the bonus isn't counted.
        /// </summary>
        public double worth => item.worth * count;
    }

    static Item Box(string key) => Packages.Of(key).box;

    /// <summary>
    /// For the store only, one purchase with a limit that isn't tied to a day, week or month.
    /// </summary>
    static Goods Once(Item item, int count) => new(item, count, BuyMethod.IAP, LimitType.Limited, 1);

    /// <summary>
    /// Place is the index in the list of specials or conditions, so reordering those lists changes
    /// the special numbers. With gems the discount halves the computed price; with the store it
    /// makes StoreProducts choose a pair from halves instead.
    /// </summary>
    static Goods Offer(string key, int place, BuyMethod method, LimitType limitType) =>
        new(Box(key), 1, method, limitType, 1)
        {
            discount = offerDiscount,
            large = true,
            timed = true,
            specialUID = place + 1,
            bonus = (Items.kitbag, 2),
        };

    /// <summary>
    /// Sets neither discount nor bonus; the shelves add those, along with a special number, through
    /// "with".
    /// </summary>
    static Goods Monthly(string key, BuyMethod method) => new(Box(key), 1, method, LimitType.Monthly, 1) { large = true, timed = true };

    /// <summary>In the order shown. Homes keep their purchases by a goods' place in its category, so add new goods at the end.</summary>
    static IEnumerable<(CategoryType category, Goods[] goods)> Shelves() =>
        [
            (
                CategoryType.Package,
                [
                    Once(Box("rookie"), 1) with
                    {
                        large = true,
                    },
                    new(Box("growth"), 1, BuyMethod.Cash, LimitType.Weekly, 2)
                    {
                        discount = saleDiscount,
                        large = true,
                        timed = true,
                    },
                    new(Box("versus"), 1, BuyMethod.Cash, LimitType.Weekly, 1) { discount = saleDiscount, large = true },
                    new(Box("weekend"), 1, BuyMethod.Cash, LimitType.Weekly, 1),
                    new(Box("coach"), 1, BuyMethod.Cash, LimitType.Monthly, 1),
                    new(Box("star"), 1, BuyMethod.Cash, LimitType.Monthly, 1),
                    new(Box("legend"), 1, BuyMethod.Cash, LimitType.Monthly, 1),
                ]
            ),
            (
                CategoryType.Draft,
                [
                    new(Items.Pack(5), 1, BuyMethod.Cash, LimitType.Weekly, 1)
                    {
                        discount = saleDiscount,
                        large = true,
                        timed = true,
                    },
                    new(Items.Pack(4), 1, BuyMethod.Cash, LimitType.Weekly, 5) { large = true },
                    new(Items.Pack(3), 1, BuyMethod.Cash) { large = true },
                    new(Items.Pack(2), 1, BuyMethod.Gold),
                    new(Items.Pack(1), 1, BuyMethod.Gold),
                    new(Items.Pack(2), bundleSize, BuyMethod.Gold) { discount = bundleDiscount },
                    new(Items.Pack(1), bundleSize, BuyMethod.Gold) { discount = bundleDiscount },
                    new(Items.Pack(3), 1, BuyMethod.Gold, LimitType.Daily, 3),
                    new(Items.Pack(3), bundleSize, BuyMethod.Cash) { discount = bundleDiscount },
                ]
            ),
            (
                CategoryType.Item,
                [
                    new(Items.purse, 1, BuyMethod.Free, LimitType.Weekly, 1) { large = true, timed = true },
                    new(Items.quickTicket, 10, BuyMethod.Gold),
                    new(Items.quickTicket, 50, BuyMethod.Cash) { discount = bundleDiscount },
                    new(Items.versusTicket, 5, BuyMethod.Cash, LimitType.Daily, 3),
                    new(Items.rankedTicket, 5, BuyMethod.Cash, LimitType.Daily, 3),
                    new(Items.whetstone, 1, BuyMethod.Gold),
                    new(Items.whetstone, bundleSize, BuyMethod.Cash) { discount = bundleDiscount },
                    new(Items.key, 1, BuyMethod.Cash),
                    new(Items.kitbag, 1, BuyMethod.Gold, LimitType.Daily, 3),
                ]
            ),
            (
                CategoryType.Mileage,
                [
                    new(Items.Pack(4), 1, BuyMethod.Mileage, LimitType.Monthly, 1) { large = true },
                    new(Items.Pack(3), 1, BuyMethod.Mileage, LimitType.Weekly, 3) { large = true },
                    new(Items.Pack(2), 1, BuyMethod.Mileage),
                    new(Items.whetstone, 1, BuyMethod.Mileage),
                    new(Items.quickTicket, 5, BuyMethod.Mileage),
                    new(Items.key, 1, BuyMethod.Mileage),
                ]
            ),
            (
                CategoryType.Money,
                [
                    Once(Items.cash, 2_500) with
                    {
                        large = true,
                    },
                    new(Items.cash, 1_200, BuyMethod.IAP, LimitType.Monthly, 1),
                    new(Items.cash, 250, BuyMethod.IAP, LimitType.Weekly, 1),
                    new(Items.gold, 10_000, BuyMethod.Cash),
                    new(Items.gold, 100_000, BuyMethod.Cash) { discount = bundleDiscount },
                    new(Items.training, 250, BuyMethod.Cash),
                    new(Items.potential, 100, BuyMethod.Cash),
                ]
            ),
            (
                CategoryType.SpecialPrice,
                [.. ShopTables.specials.Select((offer, i) => Offer(offer.key, i, BuyMethod.Cash, LimitType.Weekly))]
            ),
            (
                CategoryType.Condition,
                [.. ShopTables.conditions.Select((offer, i) => Offer(offer.key, i, BuyMethod.IAP, LimitType.Limited))]
            ),
            (
                CategoryType.MonthlyPrice,
                [
                    Monthly("month", BuyMethod.IAP) with
                    {
                        specialUID = 1,
                        bonus = (Items.Pack(2), 1),
                    },
                    Monthly("season", BuyMethod.IAP) with
                    {
                        specialUID = 2,
                        bonus = (Items.kitbag, 3),
                    },
                    Monthly("star", BuyMethod.Cash) with
                    {
                        specialUID = 3,
                        discount = saleDiscount,
                        bonus = (Items.whetstone, 5),
                    },
                ]
            ),
            (
                CategoryType.PVPPassTicket,
                [
                    new(Items.pass, 0, BuyMethod.IAP, LimitType.Monthly, 1)
                    {
                        // With a count of 0 the worth is 0, and the search by worth would end at
                        // the cheapest product. The fixed product prevents that.
                        large = true,
                        timed = true,
                        product = Economy.passProduct,
                    },
                ]
            ),
            (CategoryType.MonthlyMission, [Monthly("growth", BuyMethod.Gold), Monthly("versus", BuyMethod.Gold)]),
        ];

    /// <summary>
    /// The number of columns given to each table has to match what its rows write: a pack's id and
    /// one chance per grade, then 17 values for goods.
    /// </summary>
    public override void Write(Output output)
    {
        var odds = output.Table("CardPack", 1 + CardPackData.gradeCount);
        foreach (var pack in Items.packs)
            odds.Row(pack.id, pack.odds);

        var table = output.Table("ShopGoods", 17);
        foreach (var (category, shelf) in Shelves())
        foreach (var (i, goods) in shelf.Index())
        {
            var (price, usualPrice) = Prices(goods);
            // The id is made of category and place: the first goods of category 3 get 301. A shelf
            // has to stay below 100 goods to keep its ids apart from the next category's. The
            // order value runs backwards, so on a shelf of nine the first gets 9 and the last 1;
            // goods added at the end raise it for those before them but leave their ids alone.
            table.Row(
                (int)category * 100 + i + 1,
                goods.specialUID,
                (int)category,
                shelf.Length - i,
                goods.item.id,
                goods.count,
                (int)goods.method,
                price,
                usualPrice,
                goods.discount,
                (int)goods.limitType,
                goods.limit,
                goods.large,
                goods.timed,
                goods.bonus?.item.id ?? 0,
                goods.bonus?.count ?? 0,
                Mileage(goods)
            );
        }
    }

    /// <summary>In the goods' own money; for the store, the numbers of its products.</summary>
    static (int price, int usual) Prices(Goods goods)
    {
        // Has to come before the computation below, which would otherwise treat free goods as sold
        // for gold.
        if (goods.method == BuyMethod.Free)
            return (0, 0);
        if (goods.method == BuyMethod.IAP)
            return StoreProducts(goods);
        // What one piece of the money is worth in gold. Gold takes the default of 1.
        int unit = goods.method switch
        {
            BuyMethod.Cash => Economy.cash,
            BuyMethod.Mileage => Economy.mileage,
            _ => 1,
        };
        // Gems become other money at their worth.
        double factor = Items.moneys.Contains(goods.item) ? 1 : markup;
        // Ten season tickets for gold: 10 * 500 * 1.6 / 1 = 8,000. A sale of 10,000 gold for gems
        // has no markup, so it costs 10,000 divided by the worth of a gem.
        int usual = Economy.Round(goods.worth * factor / unit);
        // Multiplies first, because (100 - 10) / 100 would be 0 in whole numbers. The division
        // drops the remainder: 8,005 at 10 percent off gives 7,204. The product is an int, so the
        // usual price has to stay below about 21 million.
        return (usual * (100 - goods.discount) / 100, usual);
    }

    /// <summary>
    /// Returns product numbers counted from one, not amounts. The worth enters without markup, and
    /// the nearest product wins, be it cheaper or dearer.
    /// </summary>
    static (int price, int usual) StoreProducts(Goods goods)
    {
        if (goods.discount > 0)
        {
            // Compares by the usual product alone and takes its partner as the price, so the order
            // of the pair is turned around on return. The size of the discount plays no part,
            // which is why only one of about half fits here. The highest number in halves is 9, so
            // ShopTables.prices needs at least nine entries.
            var (usual, offer) = halves.MinBy(pair => Distance(pair.usual));
            return (offer, usual);
        }
        // A fixed product wins over the search. If two products are equally near, MinBy keeps the
        // lower number. Without a discount both results are the same.
        int product = goods.product ?? Enumerable.Range(1, ShopTables.prices.Length).MinBy(Distance);
        return (product, product);

        // Turns the price in won into gold to compare it with the worth: goods worth 60,000 gold
        // are nearest to a product at 6,000 won.
        double Distance(int product) => Math.Abs(ShopTables.prices[product - 1] * goldPerWon - goods.worth);
    }

    /// <summary>
    /// Goods bought with mileage give none back. The share is taken from the worth after discount,
    /// without the markup: ten whetstones at 10 percent off give 40,000 * 0.05 * 0.9 = 1,800 gold's
    /// worth, which Economy.Count turns into a number of points.
    /// </summary>
    static int Mileage(Goods goods) =>
        goods.method is BuyMethod.Mileage or BuyMethod.Free || goods.count == 0
            ? 0
            : Economy.Count(Items.mileage, goods.worth * mileageShare * (100 - goods.discount) / 100);
}

/*
 * Builds the description of a goods as one text of headed paragraphs. Describe asks several tables
 * about the same itemTID and appends a paragraph for each test that succeeds, in a fixed order.
 * The tests don't exclude each other, so a goods may get several paragraphs, or an empty string.
 * The helpers turn the pass, pack or package data into one line per entry.
 */
using System.Text;
using static Manage.Utility;

namespace Shop;

/// <summary>Tells what a goods is: a paragraph each for its use, its mileage, the odds of a pack, and what a package holds.</summary>
public static class GoodsText
{
    const int mileageHeadTID = 3000010,
        mileageTID = 3000011,
        descHeadTID = 3000012,
        packageHeadTID = 3000013,
        amountTID = 3000019,
        lineTID = 3000020,
        oddsHeadTID = 117020004,
        oddsTID = 117020011,
        passHeadTID = 117020020;

    public static string Describe(GoodsData goods)
    {
        var text = new StringBuilder();
        if (ItemTBL.Find(goods.itemTID) is { } item)
            Add(descHeadTID, GetStringFormat(lineTID, item.itemDesc));
        if (goods.bonusMileage >= 1)
            Add(mileageHeadTID, GetStringFormat(mileageTID, goods.bonusMileage));
        if (CardPackTBL.Find(goods.itemTID) is { } pack)
            Add(oddsHeadTID, Odds(pack));
        // The special shop's other tabs sell packages too.
        if (
            goods.mainCategory is CategoryType.Package or CategoryType.MonthlyMission
            && RulePackageTBL.GetData(goods.itemTID) is { } package
        )
            Add(packageHeadTID, Contents(package));
        // The rewards come from the current season pass in VersusManager, not from the goods. The
        // pattern also fails when there is no pass or it has no rows. Rewards of the same item are
        // added up: steps of 10 and 20 give one line of 30.
        if (goods.mainCategory == CategoryType.PVPPassTicket && VersusManager.Inst.simul.seasonPass is { passTerm: > 0, rows: { } steps })
            Add(passHeadTID, PassRewards(steps));
        // Each paragraph ends with a blank line, which the last one doesn't need.
        return text.ToString().TrimEnd();

        void Add(int headTID, string paragraph) => text.Append($"{GetString(headTID)}\n{paragraph}\n\n");
    }

    /// <summary>All that the bought pass adds to a season.</summary>
    static string PassRewards(List<PvPSimulSeasonPassRewardData> steps) =>
        string.Join(
            '\n',
            from step in steps
            group step.item_Cost.itemCount by step.item_Cost.itemData into item
            where item.Key != null
            select GetStringFormat(lineTID, GetStringFormat(amountTID, item.Key.itemName, item.Sum()))
        );

    /// <summary>
    /// Grades count from 1 and the odds array from 0, so grade 3 reads odds[2]. The highest grade
    /// comes first, and grades without a chance are left out.
    /// </summary>
    static string Odds(CardPackData pack) =>
        string.Join(
            '\n',
            from grade in Enumerable.Range(1, CardPackData.gradeCount).Reverse()
            where pack.odds[grade - 1] > 0
            select GetStringFormat(oddsTID, GetString(PlayerDefineCardGradeTBL.GetData(grade)?.stringTID ?? 0), pack.odds[grade - 1])
        );

    /// <summary>
    /// The kind of a part decides which table its TID belongs to, so the same number can mean a
    /// card or an item.
    /// </summary>
    static string Contents(RulePackageData package) =>
        string.Join(
            '\n',
            from part in package.lstItem
            let name = part.packageKind == RulePackageKind.Card
                ? PlayerTBL.Find(part.packageTID)?.fullName
                : ItemTBL.Find(part.packageTID)?.itemName
            select name == null ? "" : GetStringFormat(lineTID, GetStringFormat(amountTID, name, part.packageCount))
        );
}

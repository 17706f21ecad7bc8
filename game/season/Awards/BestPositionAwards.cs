/*
 * Collects the winners of the gloves once, in the constructor, and totals what the user's team
 * earns from them. Each glove found goes through AddAward, which looks up its rewards for the
 * difficulty and, for a player of the user's, hands them to AddReward. Later changes in
 * PlayerAwardManager don't reach the lists.
 */
namespace Season;

/// <summary>The nine golden gloves, and what those of the user's players earn.</summary>
public sealed class BestPositionAwards
{
    public readonly int difficulty,
        userTeamTID;
    readonly List<PlayerAwardInfo> lstAwardInfo = [];
    public readonly List<ItemUnit> lstUserReward = [];
    public readonly int numUserPlayer;

    /// <summary>The gold for all of the user's gloves, and for one.</summary>
    public long maxGoldValue { get; private set; }
    public long unitGoldValue { get; private set; }

    public BestPositionAwards(SeasonManager sMgr)
        : this(sMgr.difficulty, sMgr.userTeamTID, sMgr.playerAwardMgr) { }

    BestPositionAwards(int difficulty, int userTeamTID, PlayerAwardManager aMgr)
    {
        (this.difficulty, this.userTeamTID) = (difficulty, userTeamTID);
        if (!aMgr.isValid)
            Log.Error("[Awards] PlayerAwardManager is un-valid!");
        // numUserPlayer goes in by ref because a readonly field can be written only during
        // construction.
        for (var type = PlayerAwardType.Golden_P; type <= PlayerAwardType.Golden_RF; type++)
            AddAward(aMgr.GetPlayerAwardInfo(type, 1), ref numUserPlayer);
    }

    static bool IsGold(ItemUnit item) => item.itemData?.itemEffectType == ItemEffectType.Gold;

    void AddAward(PlayerAwardInfo? aInfo, ref int myPlayer)
    {
        if (aInfo == null)
            return;
        lstAwardInfo.Add(aInfo);
        var items = SeasonAwardRewardTBL.GetRewardData(difficulty, aInfo.type)?.items ?? [];
        if (aInfo.teamTID == userTeamTID)
        {
            myPlayer++;
            items.ForEach(AddReward);
        }
        // One glove's gold comes from the first glove that has any, whoever won it: at 100 each
        // and three user gloves, the unit is 100 and the maximum 300.
        if (unitGoldValue == 0)
            unitGoldValue = items.FindLast(IsGold)?.itemCount ?? 0;
    }

    void AddReward(ItemUnit? item)
    {
        if (item is not { isValid: true })
            return;
        if (IsGold(item))
            maxGoldValue += item.itemCount;
        // Merges by itemTID, so two gloves paying 5 of an item leave one entry of 10. The clone
        // keeps AddCount off the table's item.
        if (lstUserReward.Find(other => other.itemTID == item.itemTID) is { } same)
            same.AddCount(item.itemCount);
        else
            lstUserReward.Add(item.Clone());
    }

    public PlayerAwardInfo? Find(PlayerAwardType type) => lstAwardInfo.Find(award => award.type == type);

    public override string ToString() => $"Awards( {lstAwardInfo.Count} ), User( x{numUserPlayer}, Reward.Count({lstUserReward.Count}) )";
}

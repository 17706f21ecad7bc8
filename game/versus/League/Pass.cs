namespace Versus;

/// <summary>What has become of the free and the premium reward of one pass rank.</summary>
public sealed class PassReward(int passRankNo, byte passRewardType)
{
    public enum State
    {
        /// <summary>As an argument: leave this side as it is.</summary>
        None,
        Normal,

        /// <summary>Marked for the next claim.</summary>
        Use,
        Complete,
    }

    /// <summary>The reward type of a season's last row, which is shown apart from the others.</summary>
    public const byte finalType = 2;

    public int passRankNo { get; } = passRankNo;
    public byte passRewardType { get; } = passRewardType;
    public State stateFree { get; private set; } = State.Normal;
    public State statePremium { get; private set; } = State.Normal;

    public bool isUse => stateFree == State.Use || statePremium == State.Use;

    public void SetState(State stateFree, State statePremium)
    {
        if (stateFree != State.None)
            this.stateFree = stateFree;
        if (statePremium != State.None)
            this.statePremium = statePremium;
    }

    public override string ToString() =>
        $"[Versus.Pass] PassReward : PassRankNo({White(passRankNo)}) PassRewardType({White(passRewardType)}) "
        + $"Free({White(stateFree)}), Premium({White(statePremium)})";

    internal static string White(object value) => $"<color=white>{value}</color>";
}

/// <summary>The league's season pass: games earn points, and every rank has a free and a premium reward.</summary>
public sealed class Pass
{
    public int season { get; private set; }

    /// <summary>The key of the season's rows in the reward table.</summary>
    public int passTerm { get; private set; }
    public ExpireTimer timer { get; private set; }
    public int rank { get; private set; }

    /// <summary>The pass points of this season.</summary>
    public int exp { get; private set; }
    public bool isPassBuy { get; private set; }
    public List<PassReward> passRewards { get; } = [];

    /// <summary>The row that is reached next; at the end the last one.</summary>
    public PvPSimulSeasonPassRewardData? currentRow => PvPSimulSeasonPassRewardTBL.GetData(passTerm, exp);
    public List<PvPSimulSeasonPassRewardData>? rows => PvPSimulSeasonPassRewardTBL.GetListDataBySeason(passTerm);

    public void SetSeason(int season, int exp, int passTerm)
    {
        (this.season, this.exp, this.passTerm) = (season, exp, passTerm);
        rank = PvPSimulSeasonPassRewardTBL.GetRank(passTerm, exp) - 1;
    }

    public void SetTimer(int seconds) => timer = new(seconds);

    public void SetPassBuy(bool isPassBuy) => this.isPassBuy = isPassBuy;

    public void Clear() => passRewards.Clear();

    public void AddPassReward(PassReward? reward)
    {
        if (reward == null)
            Log.Error("[Simul] PassReward is Null !!!!");
        else if (GetPassReward(reward.passRankNo, reward.passRewardType) != null)
            Log.Error("[Simul] PassReward Exits !!!! RankNo({0}) RewardType({1}) ", reward.passRankNo, reward.passRewardType);
        else
            passRewards.Add(reward);
    }

    PassReward? GetPassReward(int passRankNo, byte passRewardType) =>
        passRewards.Find(reward => reward.passRankNo == passRankNo && reward.passRewardType == passRewardType);

    PassReward.State GetPassRewardState(int passRankNo, byte passRewardType, bool isFree)
    {
        if (GetPassReward(passRankNo, passRewardType) is { } reward)
            return isFree ? reward.stateFree : reward.statePremium;
        Log.Error("[Simul] PassReward is not Exits !!!! RankNo({0}) PassRewardType({1})", passRankNo, passRewardType);
        return PassReward.State.None;
    }

    public void SetPassRewardState(int passRankNo, byte passRewardType, PassReward.State stateFree, PassReward.State statePremium)
    {
        if (GetPassReward(passRankNo, passRewardType) is { } reward)
            reward.SetState(stateFree, statePremium);
        else
            Log.Error("[Simul] PassReward is not Exits !!!! PassRewardType({1})", passRankNo, passRewardType);
    }

    public bool IsClaimed(PvPSimulSeasonPassRewardData row, bool isFree) =>
        GetPassRewardState(row.rank, row.rewardType, isFree) == PassReward.State.Complete;

    public bool IsUnlocked(PvPSimulSeasonPassRewardData row, bool isFree) => exp >= row.point && (isFree || isPassBuy);

    public bool CanClaim(PvPSimulSeasonPassRewardData row, bool isFree) => IsUnlocked(row, isFree) && !IsClaimed(row, isFree);

    /// <summary>Marks one side of a row for the next claim.</summary>
    public void Mark(PvPSimulSeasonPassRewardData row, bool isFree)
    {
        const PassReward.State use = PassReward.State.Use,
            unchanged = PassReward.State.None;
        SetPassRewardState(row.rank, row.rewardType, isFree ? use : unchanged, isFree ? unchanged : use);
    }

    /// <summary>Marks all that can be claimed, but for the final free reward, which is taken by itself.</summary>
    public void MarkAll()
    {
        foreach (var row in rows ?? [])
        {
            if (row.rewardType != PassReward.finalType && CanClaim(row, isFree: true))
                Mark(row, isFree: true);
            if (CanClaim(row, isFree: false))
                Mark(row, isFree: false);
        }
    }
}

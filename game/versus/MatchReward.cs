/*
 * Collects what one game has earned, for either the league or ranked play. The constructor chosen
 * decides which: it creates SimulReward or ActionReward and leaves the other null, and the setters
 * then fill in the numbers. Both nested classes reach into the shared VersusManager: SimulReward
 * moves the league's missions on, while ActionReward compares the new standing with the stored
 * one. That comparison is live, so its values change once ActionInfo is updated.
 */
namespace Versus;

/// <summary>What a league or ranked game has brought.</summary>
public sealed class MatchReward
{
    public sealed class SimulReward
    {
        /// <summary>The pass points after the match.</summary>
        public int sPassPoint { get; private set; }
        public int gPlayPoint { get; private set; }
        public int gBonusPoint { get; private set; }
        int gMatchPoint { get; set; }
        public MatchResult mResult { get; private set; }
        List<(Mission.Type type, int gain)> gainMissions { get; } = [];

        /// <summary>
        /// Play, bonus and match points together: 10, 5 and 3 give 18.
        /// </summary>
        public int gainPoint => gPlayPoint + gBonusPoint + gMatchPoint;
        /// <summary>
        /// The match points are stored once and shown under the result they belong to, so at most
        /// one of the win, lose and draw values is other than zero.
        /// </summary>
        public int gWinPoint => mResult == MatchResult.Win ? gMatchPoint : 0;
        public int gLosePoint => mResult == MatchResult.Lose ? gMatchPoint : 0;
        public int gDrawPoint => mResult == MatchResult.Draw ? gMatchPoint : 0;
        static Missions simulMissions => VersusManager.Inst.simul.missions;

        public void SetPassPoint(int value, int gPlayPoint, int gBonusPoint, int gMatchPoint, MatchResult mResult)
        {
            (sPassPoint, this.mResult) = (value, mResult);
            (this.gPlayPoint, this.gBonusPoint, this.gMatchPoint) = (gPlayPoint, gBonusPoint, gMatchPoint);
        }

        /// <summary>Also moves the league's mission on, so that the result page needs no new load.</summary>
        public void SetRecordMission(Mission.Type type, int gain)
        {
            // The gain is kept apart because the mission itself only knows its new total.
            gainMissions.Add((type, gain));
            GetMission(type)?.AddRecordValue(gain);
        }

        public Mission? GetMission(Mission.Type type) => simulMissions.GetMission(type);

        /// <summary>
        /// Without an entry Find returns a default pair, so the gain is 0.
        /// </summary>
        public int GetMissionGainValue(Mission.Type type) => gainMissions.Find(pair => pair.type == type).gain;
    }

    public sealed class ActionReward
    {
        /// <summary>The rank after the match.</summary>
        public int sRankNo { get; private set; }

        /// <summary>The rank points after the match.</summary>
        public int sRankPoint { get; private set; }

        /// <summary>Negative after a defeat.</summary>
        public int gMatchPoint { get; private set; }
        public int gBonusPoint { get; private set; }
        int winStreakMaxCount { get; set; }
        public int winStreakCount { get; private set; }
        public bool isBreakWinStreak { get; private set; }

        /// <summary>Still holds the standing from before the match.</summary>
        static ActionInfo actionInfo => VersusManager.Inst.action.actionInfo;

        /// <summary>
        /// Can be negative: -5 for the match and 2 as a bonus give -3.
        /// </summary>
        public int gainPoint => gMatchPoint + gBonusPoint;

        /// <summary>Positive when the user has moved up.</summary>
        public int deltaRankNo => actionInfo.rank - sRankNo;
        public int sPrevRankPoint => actionInfo.rankPoint;
        public bool isWinStreak => winStreakCount >= ActionInfo.streakWinMinValue;

        public void SetRankInfo(int sRankNo, int sRankPoint, int gMatchPoint, int gBonusPoint) =>
            (this.sRankNo, this.sRankPoint, this.gMatchPoint, this.gBonusPoint) = (sRankNo, sRankPoint, gMatchPoint, gBonusPoint);

        /// <summary>
        /// Must run while actionInfo still has the count from before the match, since the new count
        /// is built on it.
        /// </summary>
        public void SetStreakWinInfo(int maxCount, MatchResult result)
        {
            bool won = result == MatchResult.Win;
            winStreakMaxCount = maxCount;
            // Two earlier wins and another make 3, which is just enough for isWinStreak. A draw
            // resets the count as a defeat does.
            winStreakCount = won ? actionInfo.streakWinCount + 1 : 0;
            // Only a streak that counted can be broken: a defeat after 4 wins sets this, one after
            // 2 does not.
            isBreakWinStreak = !won && actionInfo.isStreakWin;
        }
    }

    /// <summary>
    /// A league reward; actionReward stays null, which is what isSimul and isAction go by.
    /// </summary>
    public MatchReward(SimulInfo info) => (seasonNo, simulReward) = (info.season, new());

    public MatchReward(ActionInfo info) => (seasonNo, actionReward) = (info.season, new());

    public int seasonNo { get; }
    public SimulReward? simulReward { get; }
    public ActionReward? actionReward { get; }
    /// <summary>
    /// Null until SetGainMoney is called.
    /// </summary>
    public ItemUnit? gainMoney { get; private set; }

    /// <summary>The gold for hits, strikeouts and other feats.</summary>
    public ItemUnit? gainRecMoney { get; private set; }

    /// <summary>The experience after the match.</summary>
    public long userExpPoint { get; private set; }
    public long gainExpPoint { get; private set; }

    public bool isSimul => simulReward != null;
    public bool isAction => actionReward != null;

    public void SetGainMoney(MoneyType type, long value) => gainMoney = Manage.Item.Utility.MakeItemUnit(type, value);

    public void SetGainRecMoney(MoneyType type, long value) => gainRecMoney = Manage.Item.Utility.MakeItemUnit(type, value);

    public void SetGainUserExp(long userPoint, long gainPoint) => (userExpPoint, gainExpPoint) = (userPoint, gainPoint);
}

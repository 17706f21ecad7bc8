/*
 * Loads the user's missions, claims their rewards and reads the server's word of progress. The
 * send methods just fill a request, while the receive methods for daily missions and achievements
 * join the server's rows with the client's tables into an object for the caller. Reward answers
 * pass their items to ReceiveEach or Receive, and two of them also return a DObject with what was
 * claimed. The calls in a Fields method set the order on the wire for reading and writing alike,
 * so they can't be reordered on one side alone.
 */
using Mission;

namespace Net;

/// <summary>Daily missions, achievements and special missions.</summary>
partial class GProtocol
{
    public sealed class R_USER_MISSION_LOAD : SafeRequest<A_USER_MISSION_LOAD>;

    public struct DailyMissionRow : IFields
    {
        public int id,
            count;

        /// <summary>Only 1 means received.</summary>
        public byte isRecv;

        public void Fields(Wire w) => w.Int(ref id).Int(ref count).Byte(ref isRecv);
    }

    public sealed class A_USER_MISSION_LOAD : Answer
    {
        public int seasonNo,
            resetSec;
        public List<DailyMissionRow> missions = [];

        public override void Fields(Wire w) => w.Int(ref seasonNo).Int(ref resetSec).List(ref missions);
    }

    public static Result OnSend_R_USER_MISSION_LOAD() => Send(new R_USER_MISSION_LOAD());

    public static Result OnRecv_A_USER_MISSION_LOAD(PacketReader reader, out Daily daily)
    {
        // Made before the answer is read, so the caller gets an empty Daily rather than null when
        // the load fails.
        daily = new(1);
        var result = Recv(reader, out A_USER_MISSION_LOAD a);
        if (!result.isOK)
            return result;
        daily.SetSeasonNo(a.seasonNo);
        daily.SetRemainTimer(a.resetSec);
        // The season comes from the answer, so the table rows match the missions that the server
        // speaks of.
        var missions = MissionDailyTBL.GetDatas(a.seasonNo);
        // The answer decides which missions are listed: one that stands only in the table is not
        // added, and a row whose id the table lacks is skipped.
        foreach (var row in a.missions)
        {
            // The server names only what this player can do.
            if (missions.Find(data => data.tID == row.id) is not { } mission)
                continue;
            var unit = daily.Add(mission);
            unit.SetCurValue(row.count);
            unit.SetRecv(row.isRecv == 1);
        }
        return result;
    }

    public sealed class R_USER_MISSION_REWARD : Request<A_USER_MISSION_REWARD>
    {
        public int missionID;

        public override void Fields(Wire w) => w.Int(ref missionID);
    }

    public sealed class A_USER_MISSION_REWARD : Answer
    {
        public int missionID,
            endMissionID,
            endMissionCount;
        public List<ItemRow> items = [];

        /// <summary>
        /// On the wire the items stand between missionID and the two endMission values, unlike in
        /// the declarations above.
        /// </summary>
        public override void Fields(Wire w) => w.Int(ref missionID).List(ref items).Int(ref endMissionID).Int(ref endMissionCount);
    }

    public static Result OnSend_R_USER_MISSION_REWARD(int missionID) => Send(new R_USER_MISSION_REWARD { missionID = missionID });

    public static Result OnRecv_A_USER_MISSION_REWARD(PacketReader reader, out DObject dObject)
    {
        // Stays empty when the claim fails, so the keys below are there only after a success.
        dObject = new();
        var result = Recv(reader, out A_USER_MISSION_REWARD a);
        if (!result.isOK)
            return result;
        dObject.Add("EndMissionID", a.endMissionID);
        dObject.Add("EndMissionCount", a.endMissionCount);
        dObject.Add("RecvMissionID", a.missionID);
        dObject.Add("RecvInfos", ReceiveEach(a.items));
        return result;
    }

    public sealed class R_USER_ACHIEVEMENT_LOAD : SafeRequest<A_USER_ACHIEVEMENT_LOAD>;

    public struct AchievementRow : IFields
    {
        public int id,
            lv,
            count;

        public void Fields(Wire w) => w.Int(ref id).Int(ref lv).Int(ref count);
    }

    public sealed class A_USER_ACHIEVEMENT_LOAD : Answer
    {
        public List<AchievementRow> achievements = [];

        /// <summary>
        /// Uses LongList, while E_MISSION_UPDATE carries the same row type with List. The form
        /// belongs to the message, so one can't be swapped for the other here alone.
        /// </summary>
        public override void Fields(Wire w) => w.LongList(ref achievements);
    }

    public static Result OnSend_R_USER_ACHIEVEMENT_LOAD() => Send(new R_USER_ACHIEVEMENT_LOAD());

    public static Result OnRecv_A_USER_ACHIEVEMENT_LOAD(PacketReader reader, out Achievement achievement)
    {
        achievement = new(1);
        var result = Recv(reader, out A_USER_ACHIEVEMENT_LOAD a);
        if (!result.isOK)
            return result;
        // The other way round from daily missions: everything in the table is added first, so an
        // achievement without a row in the answer is still listed, with no progress set.
        foreach (var data in MissionAchievementTBL.GetDatas())
            achievement.Add(data);
        foreach (var row in a.achievements)
        {
            // Gives null for an id that the table doesn't have, and both calls below then do
            // nothing.
            var unit = achievement.Get(row.id);
            unit?.SetLevel(row.lv);
            unit?.SetCurValue(row.count);
        }
        // Runs once, after all rows are in, so that it works on the final levels and counts.
        achievement.Refresh();
        return result;
    }

    public sealed class R_USER_ACHIEVEMENT_REWARD : Request<A_USER_ACHIEVEMENT_REWARD>
    {
        public int id,
            lv;

        public override void Fields(Wire w) => w.Int(ref id).Int(ref lv);
    }

    public sealed class A_USER_ACHIEVEMENT_REWARD : Answer
    {
        public int id,
            lv;
        public List<ItemRow> items = [];

        public override void Fields(Wire w) => w.Int(ref id).Int(ref lv).List(ref items);
    }

    /// <summary>
    /// A reward belongs to one level of an achievement, so the id alone would not say what is
    /// claimed.
    /// </summary>
    public static Result OnSend_R_USER_ACHIEVEMENT_REWARD(int id, int lv) => Send(new R_USER_ACHIEVEMENT_REWARD { id = id, lv = lv });

    public static Result OnRecv_A_USER_ACHIEVEMENT_REWARD(PacketReader reader, out DObject dObject)
    {
        dObject = new();
        var result = Recv(reader, out A_USER_ACHIEVEMENT_REWARD a);
        if (!result.isOK)
            return result;
        // Whoever reads the DObject finds the values by these strings, so their spelling must stay
        // the same on both sides.
        dObject.Add("RecvAchivementID", a.id);
        dObject.Add("RecvAchivementLv", a.lv);
        dObject.Add("RecvInfos", ReceiveEach(a.items));
        return result;
    }

    public sealed class R_USER_EVENTMISSION_LOAD : SafeRequest<A_USER_EVENTMISSION_LOAD>
    {
        public int missionID;

        public override void Fields(Wire w) => w.Int(ref missionID);
    }

    public sealed class A_USER_EVENTMISSION_LOAD : Answer
    {
        public int missionID,
            nextStepNo,
            endSec;

        /// <summary>Each step's number and its progress.</summary>
        public List<PairRow> steps = [];
        public List<int> claimedSteps = [];

        /// <summary>
        /// An int has no Fields of its own, so claimedSteps needs a function that says how one
        /// element is carried. PairRow brings its own.
        /// </summary>
        public override void Fields(Wire w) =>
            w.Int(ref missionID)
                .Int(ref nextStepNo)
                .Int(ref endSec)
                .List(ref steps)
                .List(ref claimedSteps, static (w, ref step) => w.Int(ref step));
    }

    public static Result OnSend_R_USER_EVENTMISSION_LOAD(int missionID) => Send(new R_USER_EVENTMISSION_LOAD { missionID = missionID });

    /// <summary>
    /// Returns just the result; unlike the other two loads it builds no object from the steps for
    /// its caller.
    /// </summary>
    public static Result OnRecv_A_USER_EVENTMISSION_LOAD(PacketReader reader) => Recv<A_USER_EVENTMISSION_LOAD>(reader);

    public sealed class R_USER_EVENTMISSION_REWARD : Request<A_USER_EVENTMISSION_REWARD>
    {
        public int missionID,
            missionStepNo;

        public override void Fields(Wire w) => w.Int(ref missionID).Int(ref missionStepNo);
    }

    public sealed class A_USER_EVENTMISSION_REWARD : Answer
    {
        public int missionID,
            missionStepNo;
        public List<ItemRow> items = [];

        public override void Fields(Wire w) => w.Int(ref missionID).Int(ref missionStepNo).List(ref items);
    }

    public static Result OnSend_R_USER_EVENTMISSION_REWARD(int missionID, int missionStepNo) =>
        Send(new R_USER_EVENTMISSION_REWARD { missionID = missionID, missionStepNo = missionStepNo });

    public static Result OnRecv_A_USER_EVENTMISSION_REWARD(PacketReader reader)
    {
        var result = Recv(reader, out A_USER_EVENTMISSION_REWARD a);
        // The result is not looked at first. The items start as an empty list, so an answer that
        // brings none hands out nothing.
        a.items.ForEach(Receive);
        return result;
    }

    /// <summary>The client keeps nothing of it: its screens learn of progress from their load answers.</summary>
    public sealed class E_MISSION_UPDATE : Event
    {
        public List<(int, int, int, int)> missions = [],
            eventMissions = [];
        public List<AchievementRow> achievements = [];

        /// <summary>
        /// The achievements go between the two lists of missions, although they are declared last.
        /// </summary>
        public override void Fields(Wire w) => w.List(ref missions, Four).List(ref achievements).List(ref eventMissions, Four);

        /// <summary>
        /// Carries one row of either mission list, as a tuple has no Fields. The row comes by ref
        /// so that reading can fill it in place.
        /// </summary>
        static void Four(Wire w, ref (int, int, int, int) row) =>
            w.Int(ref row.Item1).Int(ref row.Item2).Int(ref row.Item3).Int(ref row.Item4);
    }

    public static Result OnRecv_E_MISSION_UPDATE(PacketReader reader) => Recv<E_MISSION_UPDATE>(reader);
}

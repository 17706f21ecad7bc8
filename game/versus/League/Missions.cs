/*
 * Tracks each record mission as a running counter plus the number of rewards claimed, and derives
 * its state from the goal table. Every change goes through Mission.SetMission, which stores both
 * numbers and then works the state out anew. Missions holds one Mission per type and passes
 * changes on by type.
 */
using static Versus.PassReward;

namespace Versus;

/// <summary>A record mission of the league: a counter with one goal after another.</summary>
public sealed partial class Mission(Mission.Type missionType)
{
    public enum State
    {
        /// <summary>
        /// The value before the first SetMission; OnState never sets it again.
        /// </summary>
        None,
        Doing,

        /// <summary>The goal is reached and its reward waits.</summary>
        Reward,

        /// <summary>No goal is left.</summary>
        Complete,
    }

    public Type missionType { get; } = missionType;
    public int recordValue { get; private set; }

    /// <summary>How many rewards have been claimed.</summary>
    public int missionRewardClass { get; private set; }
    public State state { get; private set; }

    /// <summary>
    /// Goals are numbered from 1, so with two rewards claimed the third is current.
    /// </summary>
    public int curRewardClass => missionRewardClass + 1;

    public void SetMission(int recordValue, int missionRewardClass)
    {
        (this.recordValue, this.missionRewardClass) = (recordValue, missionRewardClass);
        OnState();
    }

    /// <summary>
    /// Claiming leaves the counter alone, so a high count may already meet the next goal and the
    /// state stays at Reward.
    /// </summary>
    public void SetRewardClass(int rewardClass) => SetMission(recordValue, rewardClass);

    public void AddRecordValue(int addRecValue) => SetMission(recordValue + addRecValue, missionRewardClass);

    /// <summary>
    /// Reaching the goal exactly is enough: with a goal of 20, 19 is Doing and 20 is Reward. No row
    /// for the next goal means Complete.
    /// </summary>
    void OnState()
    {
        if (PvPSimulRecordMissionTBL.FindData(missionType, curRewardClass) is { } row)
            state = recordValue < row.recordGoal ? State.Doing : State.Reward;
        else
            state = State.Complete;
    }

    public override string ToString() =>
        $"[{GetType().FullName}] <color=yellow>{missionType}</color>, State({White(state)}), "
        + $"Value({White(recordValue)}), Reward({White(missionRewardClass)})";
}

/// <summary>The six record missions, in the order of their types.</summary>
public sealed class Missions
{
    /// <summary>
    /// Max and anything above it are left out, so they get no mission.
    /// </summary>
    public static readonly Mission.Type[] types = [.. Enum.GetValues<Mission.Type>().Where(static type => type < Mission.Type.Max)];

    public List<Mission> lstMission { get; } = [.. types.Select(static type => new Mission(type))];

    /// <summary>
    /// Null for a type without a mission, which makes the two setters below do nothing.
    /// </summary>
    public Mission? GetMission(Mission.Type type) => lstMission.Find(mission => mission.missionType == type);

    public void SetMission(Mission.Type type, int recodeValue, int rewardClass) => GetMission(type)?.SetMission(recodeValue, rewardClass);

    public void SetRewardClass(Mission.Type type, int rewardClass) => GetMission(type)?.SetRewardClass(rewardClass);

    public override string ToString() => $"[Versus.Missions] lstMission.Count :  [{lstMission.Count}]";
}

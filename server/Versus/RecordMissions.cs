/*
 * Counts league games toward goals and hands out their rewards. Count raises a type's value in
 * league_mission, while claimed holds the class of the last goal paid. Reached compares the two
 * with the goal table, both for a player's claim and for Unclaimed, which League mails when the
 * season ends.
 */
using Net;
using static Net.GProtocol;
using MissionType = Versus.Mission.Type;

namespace Server;

/// <summary>The six counters of a league season, each with one goal after another.</summary>
sealed class RecordMissions : Handlers
{
    public A_PVPSIMUL_MISSIONREWARD R_PVPSIMUL_MISSIONREWARD(R_PVPSIMUL_MISSIONREWARD m)
    {
        // All has a row for each of these types, so the search below is sure to find one.
        if (!Versus.Missions.types.Contains(m.missionType))
            throw Refuse(Reason.Wrong);
        var mission = All(me.id).Find(row => row.type == m.missionType);
        // Goals are claimed in order, and the request must name the lowest one open. If 2 and 3
        // are reached, 3 is refused until 2 is claimed, and a repeated request for 2 no longer
        // matches.
        if (Reached(mission).FirstOrDefault() is not { } goal || goal.missionClass != m.missionClass)
            throw Refuse(Reason.NotNow);
        db.Run($"UPDATE league_mission SET claimed = {goal.missionClass} WHERE account = {me.id} AND type = {m.missionType}");
        return new()
        {
            missionType = m.missionType,
            rewardClass = goal.missionClass,
            items = Give(me, MailKind.Versus, Rows(goal.rewards)).items,
        };
    }

    /// <summary>A row for every type, also for those that have not begun.</summary>
    internal List<RecordMissionRow> All(int account)
    {
        var stored = db.All(
            $"SELECT type, value, claimed FROM league_mission WHERE account = {account}",
            r => new RecordMissionRow((MissionType)r.Int(), r.Int(), r.Int())
        );
        // Find answers a default row for a type not stored, with value and claimed at 0, so it
        // only lacks its type.
        return [.. Versus.Missions.types.Select(type => stored.Find(row => row.type == type) with { type = type })];
    }

    /// <summary>Counts a game, and answers what it has added.</summary>
    internal List<(MissionType type, int gain)> Count(int account, GameStats game)
    {
        List<(MissionType type, int gain)> gains =
        [
            (MissionType.PlayCount, 1),
            (MissionType.Win, game.won ? 1 : 0),
            (MissionType.Homerun, game.homeRuns),
            (MissionType.RBI, game.runsBattedIn),
            (MissionType.PStrikeOut, game.strikeOuts),
            (MissionType.Save, game.saves),
        ];
        // Types that gained nothing are neither written nor reported.
        gains.RemoveAll(static pair => pair.gain <= 0);
        foreach (var (type, gain) in gains)
            db.Run($"INSERT INTO league_mission VALUES ({account}, {type}, {gain}, 0) ON CONFLICT DO UPDATE SET value = value + {gain}");
        return gains;
    }

    /// <summary>The rewards of all goals that were reached and not claimed.</summary>
    internal List<ItemUnit> Unclaimed(int account) => [.. All(account).SelectMany(Reached).SelectMany(static goal => goal.rewards)];

    /// <summary>
    /// With goals of 5, 10 and 20 for classes 1 to 3, a value of 12 and class 1 claimed, this
    /// leaves class 2. The order matters to the claim, which takes the first.
    /// </summary>
    static IEnumerable<PvPSimulRecordMissionData> Reached(RecordMissionRow mission) =>
        (PvPSimulRecordMissionTBL.GetList(mission.type) ?? [])
            .Where(goal => goal.missionClass > mission.rewardClass && goal.recordGoal <= mission.recordValue)
            .OrderBy(static goal => goal.missionClass);
}

using Mission;
using Server;

namespace Tests.Driver;

/// <summary>For the tests of each feature: what its deeds did to the missions.</summary>
static class Deeds
{
    /// <summary>The progress that a player's screens are told for a kind: of its achievement, else of its daily mission.</summary>
    public static long Reported(Servers servers, int account, MissionKind kind)
    {
        long count = 0;
        if (MissionAchievementTBL.Find(row => row.type == (int)kind) is { } data)
            servers.Run(
                (Achievements h) => count = h.R_USER_ACHIEVEMENT_LOAD(new()).achievements.Single(row => row.id == data.tID).count,
                account
            );
        else
            // Daily missions take turns, so today's may not ask for it.
            servers.Run((Probe p) => count = p.Progress.Today(p.me, kind), account);
        return count;
    }
}

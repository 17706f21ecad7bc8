using Mission;
using static Net.GProtocol;

namespace Server;

/// <summary>The day's missions. They read today's counters; only the claims are kept here.</summary>
sealed class DailyMissions : Handlers
{
    /// <summary>The sets of missions take turns, one a day.</summary>
    static int season => Calendar.day % Math.Max(1, MissionDailyTBL.seasonCount) + 1;

    public A_USER_MISSION_LOAD R_USER_MISSION_LOAD(R_USER_MISSION_LOAD m) =>
        new()
        {
            seasonNo = season,
            resetSec = Calendar.secondsToNextDay,
            missions = Load(me)
                .list.ConvertAll(static unit => new DailyMissionRow
                {
                    id = unit.data.tID,
                    count = unit.curValue,
                    isRecv = unit.isRecv ? (byte)1 : (byte)0,
                }),
        };

    public A_USER_MISSION_REWARD R_USER_MISSION_REWARD(R_USER_MISSION_REWARD m)
    {
        var mission = Load(me).Get(m.missionID) ?? throw Refuse(Reason.Wrong);
        if (mission.GetState() != State.Clear)
            throw Refuse(Reason.NotNow);
        db.Run($"INSERT OR REPLACE INTO daily_claim VALUES ({me.id}, {m.missionID}, {Calendar.day})");
        var end = Load(me).list.Find(static unit => unit.data.isEnd);
        return new()
        {
            missionID = m.missionID,
            items = Give(me, MailKind.DailyMission, Rows([mission.data.reward])).items,
            endMissionID = end?.data.tID ?? 0,
            endMissionCount = end?.curValue ?? 0,
        };
    }

    /// <summary>Whoever is there has attended today.</summary>
    protected internal override void CatchUp(Account who)
    {
        if (Progress.Today(who, MissionKind.Attend) == 0)
            Progress.Add(who, MissionKind.Attend);
    }

    protected internal override void CountBadges(Account who)
    {
        int ready = Load(who).list.Count(static unit => unit.GetState() == State.Clear);
        Badge(who.id, GameNotiType.Mission_Daily, ready, Calendar.StartOf(Calendar.day + 1));
    }

    /// <summary>He has claimed the mission about decks on an earlier day.</summary>
    bool HasLearntDecks(Account who)
    {
        var claims = db.All($"SELECT mission FROM daily_claim WHERE account = {who.id} AND day < {Calendar.day}", r => r.Int());
        return MissionDailyTBL.all.Any(data => data.type == (int)MissionKind.Deck && claims.Contains(data.tID));
    }

    /// <summary>Whether the day has that mission for him. The cards that a new club begins with can't be listed on the market.</summary>
    bool IsFor(Account who, MissionKind kind) =>
        kind switch
        {
            MissionKind.Deck => !HasLearntDecks(who),
            MissionKind.MarketListing => Progress.Today(who, kind) > 0 || Cards.All(db, who.id).Exists(card => Cards.IsForSale(db, card)),
            _ => true,
        };

    /// <summary>The end mission counts the rewards claimed for the others.</summary>
    Daily Load(Account who)
    {
        var missions = MissionDailyTBL.GetDatas(season).FindAll(data => IsFor(who, (MissionKind)data.type));
        var claimed = db.All($"SELECT mission FROM daily_claim WHERE account = {who.id} AND day = {Calendar.day}", r => r.Int());
        var today = Progress.Today(who);
        int done = missions.Count(data => !data.isEnd && claimed.Contains(data.tID));
        Daily daily = new(missions.Count);
        foreach (var data in missions)
        {
            var unit = daily.Add(data);
            long count =
                data.isEnd ? done
                : data.type == (int)MissionKind.Deck ? Feature<Decks>().CountEquipped(who)
                : today.GetValueOrDefault((MissionKind)data.type);
            unit.SetCurValue((int)Math.Min(count, data.condition));
            unit.SetRecv(claimed.Contains(data.tID));
        }
        return daily;
    }
}

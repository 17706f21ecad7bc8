/*
 * Shows how far a player is in each long goal and pays out the levels he claims. Load joins the
 * totals from Progress with the claimed levels in the database, and the load, reward and badge
 * handlers all work on its result.
 */
using Mission;
using static Net.GProtocol;

namespace Server;

/// <summary>The long goals. They read the counters' totals; only the levels claimed are kept here.</summary>
sealed class Achievements : Handlers
{
    public A_USER_ACHIEVEMENT_LOAD R_USER_ACHIEVEMENT_LOAD(R_USER_ACHIEVEMENT_LOAD m) =>
        new()
        {
            achievements = Load(me)
                .list.ConvertAll(static unit => new AchievementRow
                {
                    id = unit.data.tID,
                    lv = unit.level,
                    count = unit.curValue,
                }),
        };

    public A_USER_ACHIEVEMENT_REWARD R_USER_ACHIEVEMENT_REWARD(R_USER_ACHIEVEMENT_REWARD m)
    {
        var unit = Load(me).Get(m.id) ?? throw Refuse(Reason.Wrong);
        // Levels are claimed one at a time and in order, so a repeated request is refused: the
        // level it names is no longer the next.
        if (m.lv != unit.level + 1 || unit.GetState() != State.Clear)
            throw Refuse(Reason.NotNow);
        db.Run($"INSERT OR REPLACE INTO achievement VALUES ({me.id}, {m.id}, {m.lv})");
        // The unit was loaded before the claim and still has the old level: claiming level 3 pays
        // rewards[2].
        return new()
        {
            id = m.id,
            lv = m.lv,
            items = Give(me, MailKind.Achievement, Rows([unit.data.rewards[unit.level]])).items,
        };
    }

    /// <summary>
    /// Adds up the claimed level of each achievement: 3 in one and 2 in another make 5.
    /// </summary>
    internal int LevelsClaimed(Account who) =>
        db.One($"SELECT ifnull(sum(level), 0) FROM achievement WHERE account = {who.id}", r => r.Int());

    protected internal override void CountBadges(Account who) => Badge(who.id, GameNotiType.Achievement, Load(who).notiCount);

    Achievement Load(Account who)
    {
        var totals = Progress.Totals(who);
        Achievement all = new(MissionAchievementTBL.GetDatas().Count);
        foreach (var data in MissionAchievementTBL.GetDatas())
            all.Add(data).SetCurValue(int.CreateSaturating(totals.GetValueOrDefault((MissionKind)data.type)));
        // A claimed id that the table lacks is passed over.
        foreach (var (id, level) in db.All($"SELECT achievement, level FROM achievement WHERE account = {who.id}", r => (r.Int(), r.Int())))
            all.Get(id)?.SetLevel(level);
        all.Refresh();
        return all;
    }
}

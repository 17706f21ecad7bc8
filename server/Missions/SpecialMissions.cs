/*
 * Pays out step-by-step missions whose progress is measured from a stored baseline. Running picks
 * the mission from the account's current period, and CatchUp writes a special_step row for each of
 * its steps, holding the counter's total at that moment. Those rows have to exist before the
 * handlers are useful: Load subtracts the baseline from the present total, and the reward handler
 * marks the row as claimed. Both handlers go through Steps, which turns away a mission other than
 * the running one.
 */
using Mission;
using Net;
using static Net.GProtocol;

namespace Server;

/// <summary>Steps for a player's first days and for those after a long absence. They are claimed in order.</summary>
sealed class SpecialMissions : Handlers
{
    /// <summary>The kinds of mission in the table.</summary>
    const int forNewUsers = 1,
        forReturningUsers = 2;

    sealed record Step(SpecialMissionListData data, int progress, bool claimed);

    public A_USER_EVENTMISSION_LOAD R_USER_EVENTMISSION_LOAD(R_USER_EVENTMISSION_LOAD m)
    {
        var steps = Steps(m.missionID);
        // The next step is the first unclaimed one in table order; 0 tells the client that none is
        // left.
        return new()
        {
            missionID = m.missionID,
            nextStepNo = steps.Find(static step => !step.claimed)?.data.sequence ?? 0,
            endSec = UserData.Period(me).seconds,
            steps = steps.ConvertAll(static step => new PairRow { first = step.data.sequence, second = step.progress }),
            claimedSteps = [.. steps.Where(static step => step.claimed).Select(static step => step.data.sequence)],
        };
    }

    public A_USER_EVENTMISSION_REWARD R_USER_EVENTMISSION_REWARD(R_USER_EVENTMISSION_REWARD m)
    {
        var next = Steps(m.missionID).Find(static step => !step.claimed);
        // The request has to name the first unclaimed step, so repeating a claim fails: the search
        // has moved past it. A step without a reward is refused too, and stays next in line.
        if (next?.data is not { reward: { } reward } data || data.sequence != m.missionStepNo || next.progress < data.arrivePoint)
            throw Refuse(Reason.NotNow);
        db.Run($"UPDATE special_step SET claimed = 1 WHERE account = {me.id} AND mission = {m.missionID} AND step = {m.missionStepNo}");
        return new()
        {
            missionID = m.missionID,
            missionStepNo = m.missionStepNo,
            items = Give(me, MailKind.Event, Rows([reward])).items,
        };
    }

    /// <summary>Notes the counters when a mission begins: only what is done from then on counts.</summary>
    protected internal override void CatchUp(Account who)
    {
        if (Running(who) is not { } mission)
            return;
        // The later of the two dates identifies this run of the mission. A new return changes it,
        // so the rows are written afresh with new baselines and no claims.
        long began = Math.Max(who.created, who.returned);
        // Without this check each catch-up would reset the baselines and forget the claims.
        if (db.Any($"SELECT 1 FROM special_step WHERE account = {who.id} AND mission = {mission.tID} AND began = {began}"))
            return;
        foreach (var step in SpecialMissionListTBL.GetDatas(mission.tID))
            db.Run(
                $"INSERT OR REPLACE INTO special_step VALUES ({who.id}, {mission.tID}, {step.sequence}, {began}, {Total(who, step)}, 0)"
            );
    }

    static SpecialMissionData? Running(Account who) =>
        UserData.Period(who).type switch
        {
            UserType.NewUser => SpecialMissionTBL.Find(static row => row.type == forNewUsers),
            UserType.ComebackUser => SpecialMissionTBL.Find(static row => row.type == forReturningUsers),
            _ => null,
        };

    /// <summary>
    /// A step whose code isn't in the table totals 0 at the start and later, so it shows no
    /// progress.
    /// </summary>
    long Total(Account who, SpecialMissionListData step) =>
        SpecialMissionCodeTBL.Find(row => row.CodeID == step.codeID) is { } code ? Progress.Total(who, (MissionKind)code.achievementID) : 0;

    /// <summary>Refuses a mission that doesn't run for the player.</summary>
    List<Step> Steps(int missionID)
    {
        if (Running(me)?.tID != missionID)
            throw Refuse(Reason.Wrong);
        return SpecialMissionListTBL.GetDatas(missionID).ConvertAll(Load);
    }

    Step Load(SpecialMissionListData data)
    {
        var (baseline, claimed) = db.One(
            $"SELECT baseline, claimed FROM special_step WHERE account = {me.id} AND mission = {data.tID} AND step = {data.sequence}",
            r => (r.Long(), r.Bool())
        );
        // With a baseline of 40, a total of 47 and a goal of 10, progress is 7; at a total of 60
        // it stops at 10.
        return new(data, (int)Math.Min(Total(me, data) - baseline, data.arrivePoint), claimed);
    }
}

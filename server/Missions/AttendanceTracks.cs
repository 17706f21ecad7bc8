/*
 * Keeps the latest run of each player on each track, and pays its rewards, at most one day's
 * reward per calendar day. CatchUp begins the runs that are earned, R_USER_ATTEND_PURCHASE those
 * that are bought; both go through Start, which numbers a run after the last one.
 * R_USER_ATTEND_LOAD shows the runs under way, and R_USER_ATTEND_REWARD moves one on by a day.
 * They read the state through Runs and write it through Save.
 */
using Attendance;
using static Net.GProtocol;

namespace Server;

/// <summary>The tracks of daily rewards: which run for a player, and which day he may claim.</summary>
sealed class AttendanceTracks : Handlers
{
    /// <summary>A run lasts this many days for each of its rewards, so that a missed day costs nothing.</summary>
    const int daysPerReward = 2;

    /// <summary>One pass through a track. The days are those of the <see cref="Calendar"/>.</summary>
    sealed record Run(int track, int number, int firstDay, int endDay, int claimed, int nextDay)
    {
        /// <summary>
        /// endDay is the first day after the run, nextDay the first on which another reward may be
        /// claimed.
        /// </summary>
        public bool isRunning => Calendar.day < endDay;
        public bool isDue => isRunning && Calendar.day >= nextDay;

        /// <summary>A repeating track goes through its sets of rewards in turn.</summary>
        public int term => (number - 1) % (AttendItemTBL.GetDic(track)?.Count ?? 1) + 1;
    }

    public A_USER_ATTEND_LOAD R_USER_ATTEND_LOAD(R_USER_ATTEND_LOAD m)
    {
        var runs = Runs(me);
        A_USER_ATTEND_LOAD answer = new();
        foreach (var track in AttendActiveTBL.GetDatas())
        {
            if (runs.GetValueOrDefault(track.attendID) is not { isRunning: true } run)
                continue;
            answer.tracks.Add(
                new()
                {
                    attendGroupID = track.attendGroup,
                    attendID = track.attendID,
                    term = run.term,
                    attendDay = run.claimed,
                    attendNextSec = run.isDue ? 0 : Calendar.secondsToNextDay,
                    attendEndSec = Calendar.SecondsUntil(Calendar.StartOf(run.endDay)),
                }
            );
        }
        return answer;
    }

    public A_USER_ATTEND_REWARD R_USER_ATTEND_REWARD(R_USER_ATTEND_REWARD m)
    {
        if (Runs(me).GetValueOrDefault(m.attendID) is not { isRunning: true } run)
            throw Refuse(Reason.Wrong);
        // The client names the term and day it expects, so a request sent twice pays once: when
        // day 3 is claimed, only day 4 passes.
        if (!run.isDue || m.attendTermNo != run.term || m.attendDay != run.claimed + 1)
            throw Refuse(Reason.NotNow);
        var day = AttendItemTBL.GetData(run.track, run.term, m.attendDay) ?? throw Refuse(Reason.Wrong);

        int tomorrow = Calendar.day + 1;
        bool isLast = m.attendDay >= Length(run.track);
        // Moving nextDay to tomorrow allows one claim a day. After the last reward the run ends
        // tomorrow and not now: while it still counts as running, no new run of the track can
        // start on the same day.
        Save(me, run with { claimed = m.attendDay, nextDay = tomorrow, endDay = isLast ? tomorrow : run.endDay });
        var given = Give(me, MailKind.Attendance, Rows([day.attendReward, day.attendRewardEx]));
        return new()
        {
            attendID = m.attendID,
            attendDay = m.attendDay,
            attendNextSec = Calendar.secondsToNextDay,
            gold = me.gold,
            cash = me.cash,
            items = given.items,
        };
    }

    public A_USER_ATTEND_PURCHASE R_USER_ATTEND_PURCHASE(R_USER_ATTEND_PURCHASE m)
    {
        var track = AttendActiveTBL.Find(row => row.attendGroup == m.attendGroupID && row.attendBuyCost > 0) ?? throw Refuse(Reason.Wrong);
        var last = Runs(me).GetValueOrDefault(track.attendID);
        if (last is { isRunning: true })
            throw Refuse(Reason.NotNow);
        me.Pay(db, (MoneyType)track.attendBuyType, track.attendBuyCost);
        Start(me, track, last);
        return new()
        {
            attendGroupID = m.attendGroupID,
            gold = me.gold,
            cash = me.cash,
        };
    }

    protected internal override void CatchUp(Account who)
    {
        var runs = Runs(who);
        foreach (var track in AttendActiveTBL.GetDatas())
        {
            var last = runs.GetValueOrDefault(track.attendID);
            // Starts one run of a track at a time; others already earned wait until it has ended.
            // For achievements the last run's number is held against the runs earned: if 10 levels
            // made a run, 25 would allow 2, so run 2 could follow run 1 but no third.
            if (last is not { isRunning: true } && IsEarned(who, track, last))
                Start(who, track, last);
        }
    }

    protected internal override void CountBadges(Account who) =>
        Badge(who.id, GameNotiType.Attend, Runs(who).Values.Count(static run => run.isDue));

    /// <summary>Whether a track that doesn't run begins by itself now.</summary>
    bool IsEarned(Account who, AttendActiveData track, Run? last) =>
        track.attendType switch
        {
            AttendType.AllUser => last == null || AttendListTBL.GetData(track.attendID) is { attendRepeat: not 0 },
            AttendType.NewUser => last == null && UserData.Period(who).type == UserType.NewUser,
            AttendType.ReturnUser => UserData.Period(who).type == UserType.ComebackUser
                && (last == null || last.firstDay < Calendar.DayOf(who.returned)),
            AttendType.AchievClearUser => Feature<Achievements>().LevelsClaimed(who) / AttendActiveTBL.achievementLevelsPerRun
                > (last?.number ?? 0),
            _ => false,
        };

    static int Length(int track) => AttendListTBL.GetData(track)?.attendDurationDay ?? 0;

    /// <summary>
    /// The first reward is due at once. A track of 7 rewards started on day 100 gets endDay 114, so
    /// day 113 is the last to claim on and 7 days can be missed.
    /// </summary>
    void Start(Account who, AttendActiveData track, Run? last)
    {
        int today = Calendar.day;
        int endDay = today + Length(track.attendID) * daysPerReward;
        Save(who, new(track.attendID, (last?.number ?? 0) + 1, today, endDay, claimed: 0, nextDay: today));
    }

    /// <summary>
    /// The columns are read in the order of Run's parameters, so query and record must change
    /// together. A second row for the same track would make ToDictionary throw.
    /// </summary>
    Dictionary<int, Run> Runs(Account who) =>
        db.All(
                $"SELECT track, run, firstDay, endDay, claimed, nextDay FROM attendance WHERE account = {who.id}",
                r => new Run(r.Int(), r.Int(), r.Int(), r.Int(), r.Int(), r.Int())
            )
            .ToDictionary(static run => run.track);

    /// <summary>
    /// A new run takes the place of the track's last one, so only its number tells how many there
    /// have been.
    /// </summary>
    void Save(Account who, Run run) =>
        db.Run(
            $"""
            INSERT OR REPLACE INTO attendance
            VALUES ({who.id}, {run.track}, {run.number}, {run.firstDay}, {run.endDay}, {run.claimed}, {run.nextDay})
            """
        );
}

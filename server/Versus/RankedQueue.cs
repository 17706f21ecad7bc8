using Match;
using Net;
using Versus;
using static Net.GProtocol;

namespace Server;

/// <summary>Pairs two people who wait for a ranked game. Who is still alone after a few seconds meets a computer manager.</summary>
sealed class RankedQueue : Handlers
{
    internal const int secondsAlone = 5;

    /// <summary>The opponent is drawn from the managers nearest in strength, and among them from those nearest in the week's ranking.</summary>
    const int managersInReach = 16,
        managersToDraw = 5;

    /// <summary>One wait of one person: a timer knows by it that he has not left and come back since.</summary>
    internal sealed class Place(int account)
    {
        public readonly int account = account;
    }

    /// <summary>Who waits, the earliest first.</summary>
    internal sealed class Line
    {
        public readonly List<Place> places = [];

        public bool Has(int account) => places.Exists(place => place.account == account);
    }

    Line line => Memory<Line>();

    public A_PVPACTION_ENTER_Q R_PVPACTION_ENTER_Q(R_PVPACTION_ENTER_Q m)
    {
        // A week that is over takes no more games: its ranks are final.
        if (RankedWeek.Find(db, me.id)?.week != Calendar.week || KeptMatches.Find(db, me.id, GameMode.NetworkMatch_Action) != null)
            throw Refuse(Reason.NotNow);
        if (!CanPay(me))
            throw Refuse(Reason.NoItem);
        if (line.places.Find(place => place.account != me.id && CanPay(Who(place.account))) is { } waiting)
            Pair(Who(waiting.account), me);
        else if (!line.Has(me.id))
            Join(new(me.id));
        return new();
    }

    /// <summary>Refused when he has been paired in the meantime.</summary>
    public A_PVPACTION_EXIT_Q R_PVPACTION_EXIT_Q(R_PVPACTION_EXIT_Q m)
    {
        if (!line.Has(me.id))
            throw Refuse(Reason.NotNow);
        Leave(me.id);
        return new();
    }

    protected internal override void OnDisconnected()
    {
        if (connection.server == SERVER_TYPE.GSERVER)
            Leave(me.id);
    }

    bool CanPay(Account who) => Feature<TicketRefills>().CanPay(who, TicketRule.ranked);

    void Join(Place place)
    {
        AfterCommit(() => line.places.Add(place));
        Later(secondsAlone, (RankedQueue queue) => queue.OnStillAlone(place));
    }

    void Leave(int account) => AfterCommit(() => line.places.RemoveAll(place => place.account == account));

    void OnStillAlone(Place place)
    {
        if (!line.places.Contains(place))
            return;
        var person = Who(place.account);
        Pair(person, DrawManager(person));
    }

    internal Account DrawManager(Account person)
    {
        var week = RankedWeek.Of(db, person);
        var rankings = new Rankings(db, week.week);
        var inReach = Managers.Near(db, UserData.Power(db, person), managersInReach, Chance.Play);
        var nearest = inReach.OrderBy(manager => Math.Abs(rankings.Of(manager.id).points - week.points)).Take(managersToDraw).ToList();
        return Who(nearest[Chance.Play.Int(0, nearest.Count)].id);
    }

    void Pair(Account person, Account rival)
    {
        foreach (var who in new[] { person, rival }.Where(static who => !who.computer))
        {
            Feature<TicketRefills>().Spend(who, TicketRule.ranked);
            Leave(who.id);
        }
        var (away, home) = Chance.Play.value < 0.5 ? (person, rival) : (rival, person);
        var week = RankedWeek.Of(db, person);
        Feature<Matches>()
            .Open(
                GameMode.NetworkMatch_Action,
                away,
                home,
                record =>
                {
                    record.match.startInning = ActionInfo.firstInning;
                    record.match.gameLevel = LevelFor(week.points);
                    Describe(record.match.away, away, week.week);
                    Describe(record.match.home, home, week.week);
                }
            );
    }

    /// <summary>The computer plays one level better with every grade.</summary>
    static GameLevel LevelFor(int points) => GameLevel.VeryEasy + (PvPActionGradeTBL.GetData(points, int.MaxValue)?.grade ?? 1);

    void Describe(KeptTeam team, Account who, int managersWeek)
    {
        var rankings = new Rankings(db, who.computer ? managersWeek : RankedWeek.Of(db, who).week);
        var ranker = rankings.Of(who.id);
        (team.ranking, team.rankPoint, team.winStreak) = (rankings.RankOf(who.id, RankType.User), ranker.points, ranker.streak);
    }
}

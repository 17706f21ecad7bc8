using Club;

namespace Server;

/// <summary>What the computer managers do in clubs: they run some, answer applications there, and apply to the clubs of people.</summary>
sealed class ComputerClubs : ClubHandlers
{
    public const int answerSeconds = 20,
        firstApplicantSeconds = 60;
    const int secondsPerHour = 60 * 60,
        applicantEverySeconds = 8 * secondsPerHour;

    /// <summary>No computer manager applies while this many applicants wait, or when only this many seats are left.</summary>
    const int maxWaiting = 5,
        seatsLeftToPeople = 5;
    const int minMembers = 8,
        maxMembers = 17,
        maxExp = 20_000;

    /// <summary>How far a manager may move in the order of power, so that a club's teams are alike but not the same.</summary>
    const int mixing = 60;

    /// <summary>From the weakest to the strongest.</summary>
    static readonly (string name, JoinType joinType, string intro)[] founded =
    [
        ("Sandlot Kids", JoinType.Free, "New here - so are we"),
        ("Rain Delay", JoinType.Free, "We play when we feel like it"),
        ("Cheap Seats", JoinType.Admission, "Best view in the ballpark"),
        ("Seventh Inning", JoinType.Free, "Stand up and stretch with us"),
        ("Rally Caps", JoinType.Admission, "Never over until the last out"),
        ("Night Owls", JoinType.Free, "Extra innings after dark"),
        ("Hot Corner", JoinType.Admission, "Quick hands and short memories"),
        ("Evening Stars", JoinType.Admission, "A game a day under the lights"),
        ("Full Count", JoinType.Free, "Three balls - two strikes - no fear"),
        ("Chalk Lines", JoinType.Admission, "We do the small things right"),
        ("Moon Shots", JoinType.Admission, "Swing hard in case you hit it"),
        ("October Regulars", JoinType.Impossible, "See you in the postseason"),
    ];

    /// <summary>Creates their clubs when somebody first looks, as they would have been since the home's first day.</summary>
    internal static void CreateIfMissing(Db db)
    {
        if (db.Any($"SELECT 1 FROM club") || Managers.All(db) is not { Count: Managers.count } all)
            return;
        var dice = Managers.Dice(0, "clubs");
        var teams = TeamInfoTBL.GetBaseTeamList();
        var emblems = ClubEmblemDesignTBL.GetDatas().OrderBy(_ => dice.value).ToArray();
        var mixed = all.Index().OrderBy(m => m.Index + dice.Int(0, mixing)).Select(static m => m.Item);
        foreach (var (i, pool) in mixed.Chunk(all.Count / founded.Length).Take(founded.Length).Index())
        {
            var club = new StoredClub
            {
                name = founded[i].name,
                joinType = founded[i].joinType,
                intro = founded[i].intro,
                team = teams[dice.Int(0, teams.Count)].teamTID,
                emblem = emblems[i % emblems.Length].uID,
                keptExp = (int)(maxExp * (i + dice.value) / founded.Length),
            };
            int id = club.Insert(db);
            var members = pool.OrderBy(_ => dice.value).Take(dice.Int(minMembers, maxMembers + 1));
            foreach (var (place, manager) in members.OrderByDescending(static m => m.power).Index())
                ClubMember.Insert(db, id, manager.id, GradeAt(place), manager.power, Calendar.StartOf(0));
        }
    }

    static MemberGrade GradeAt(int place) =>
        place switch
        {
            0 => MemberGrade.Master,
            1 => MemberGrade.ViceMaster,
            < 7 => MemberGrade.Starting,
            _ => MemberGrade.Bench,
        };

    /// <summary>For a player who stays in the club scene: no request from there calls <see cref="CatchUp"/>.</summary>
    internal void CatchUpLater(int account, int seconds) => Later(seconds, (ComputerClubs clubs) => clubs.CatchUp(clubs.Who(account)));

    protected internal override void CatchUp(Account who)
    {
        if (StoredClub.Of(db, who.id) is not { } club)
        {
            AnswerApplications(who);
            return;
        }
        db.Run($"UPDATE clubMember SET power = {UserData.Power(db, who)} WHERE account = {who.id}");
        if (!club.master.computer && club.nextApplicant <= now)
            SendApplicants(club);
    }

    /// <summary>The first computer's club with a free seat takes him; the others refuse.</summary>
    void AnswerApplications(Account who)
    {
        var due = db.All(
            $"SELECT club FROM clubApplication WHERE account = {who.id} AND sent <= {now - answerSeconds} ORDER BY sent, club",
            r => r.Int()
        );
        foreach (var club in due.Select(id => StoredClub.Load(db, id)!).Where(static club => club.master.computer))
        {
            if (club.freeSeats > 0)
            {
                Admit(club.id, who);
                return;
            }
            Feature<ClubJoining>().Decline(club, who.id);
        }
    }

    void SendApplicants(StoredClub club)
    {
        long due = 1 + (now - club.nextApplicant) / applicantEverySeconds;
        var dice = Managers.Dice(club.id, "applicants", club.nextApplicant);
        club.nextApplicant += due * applicantEverySeconds;
        club.Save(db);
        if (club.joinType == JoinType.Impossible)
            return;
        int waiting = Applicants(club).Count;
        int room = Math.Min(maxWaiting, club.freeSeats - seatsLeftToPeople) - waiting;
        foreach (int id in Candidates(club).OrderBy(_ => dice.value).Take((int)Math.Min(due, room)))
        {
            if (club.joinType == JoinType.Free)
                Admit(club.id, Who(id));
            else
                db.Run($"INSERT INTO clubApplication VALUES ({club.id}, {id}, {now})");
        }
        CountApplicants(club);
    }

    /// <summary>Managers without a club whose teams are about as strong as the master's.</summary>
    List<int> Candidates(StoredClub club) =>
        db.All(
            $"""
            SELECT account FROM manager
            WHERE account NOT IN (SELECT account FROM clubMember)
                AND account NOT IN (SELECT account FROM clubApplication)
                AND account NOT IN (SELECT account FROM clubBan WHERE club = {club.id})
            ORDER BY abs(power - {club.master.power}), account LIMIT 30
            """,
            r => r.Int()
        );
}

using Club;
using Net;
using Language = Option.Language.Type;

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

    /// <summary>The text of the first club below; the others follow it.</summary>
    const int firstIntroduction = 118002001;

    /// <summary>From the weakest to the strongest.</summary>
    static readonly (string name, JoinType joinType)[] founded =
    [
        ("Sandlot Kids", JoinType.Free),
        ("Rain Delay", JoinType.Free),
        ("Cheap Seats", JoinType.Admission),
        ("Seventh Inning", JoinType.Free),
        ("Rally Caps", JoinType.Admission),
        ("Night Owls", JoinType.Free),
        ("Hot Corner", JoinType.Admission),
        ("Evening Stars", JoinType.Admission),
        ("Full Count", JoinType.Free),
        ("Chalk Lines", JoinType.Admission),
        ("Moon Shots", JoinType.Admission),
        ("October Regulars", JoinType.Impossible),
    ];

    static string Introduction(int club, Language language) => StringTBL.GetString(firstIntroduction + club, (int)language);

    /// <summary>How a club introduces itself to somebody. Those of the computer do it in his language, although it is stored in English.</summary>
    internal static string Introduction(StoredClub club, Account reader)
    {
        int i = Array.FindIndex(founded, other => other.name == club.name);
        return i >= 0 && club.intro == Introduction(i, Language.ENG) ? Introduction(i, (Language)reader.language) : club.intro;
    }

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
                intro = Introduction(i, Language.ENG),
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

    /// <summary>Timers end with the servers, so an application may still wait for its answer.</summary>
    protected internal override void OnLogin(List<Event> events)
    {
        if (db.Any($"SELECT 1 FROM clubApplication WHERE account = {me.id}"))
            CatchUpLater(me.id, answerSeconds);
    }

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
            Feature<ClubJoining>().Withdraw(club, who.id);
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
        // Who is online now asks first: the captain sees when an applicant was last there.
        foreach (int id in Candidates(club).OrderByDescending(Managers.IsOnline).ThenBy(_ => dice.value).Take((int)Math.Min(due, room)))
        {
            if (club.joinType == JoinType.Free)
                Admit(club.id, Who(id));
            else
                db.Run($"INSERT INTO clubApplication VALUES ({club.id}, {id}, {now})");
        }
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

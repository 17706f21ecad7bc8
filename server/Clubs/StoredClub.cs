/*
 * Keeps clubs and memberships in the database and turns them into what clients are sent. Loading a
 * club reads its row and then its members, whose game counts come from the progress table. The
 * result is a snapshot: Save writes back the club's own columns alone, and a membership added with
 * ClubMember.Insert shows only after the club is loaded again. Experience, power and capacity are
 * computed from the held members at every read.
 */
using Club;
using Mission;
using Net;

namespace Server;

/// <summary>A club with its members, as they were when it was loaded.</summary>
sealed record StoredClub
{
    public int id { get; init; }
    public string name { get; set; } = "";
    public JoinType joinType { get; set; }
    public int team { get; set; }
    public int emblem { get; set; }
    public string intro { get; set; } = "";
    public string notice { get; set; } = "";

    /// <summary>The experience that doesn't come from the present members.</summary>
    public int keptExp { get; set; }
    public long nextApplicant { get; set; }

    /// <summary>By grade, then by seniority: the master first.</summary>
    public List<ClubMember> members { get; init; } = [];

    /// <summary>
    /// Relies on the order in which members are loaded, and throws for a club without members, such
    /// as one only just inserted; ToRow therefore needs a member too.
    /// </summary>
    public ClubMember master => members[0];
    /// <summary>
    /// With 500 kept, a player with 10 games (20 points) and a computer member of 3 days (30
    /// points) it gives 550. A member who leaves the list takes his points along unless keptExp is
    /// raised by them.
    /// </summary>
    public int exp => keptExp + members.Sum(static m => m.points);
    public int power => members.Sum(static m => m.power);
    public int capacity => ClubLevelUpTBL.GetData(ClubLevelUpTBL.GetLevel(exp))!.maxCount;
    public int freeSeats => capacity - members.Count;

    public ClubMember? Member(int account) => members.Find(m => m.id == account);

    public static List<StoredClub> All(Db db) => db.All($"SELECT id FROM club ORDER BY id", r => r.Int()).ConvertAll(id => Load(db, id)!);

    /// <summary>The club of an account; null when it has none.</summary>
    public static StoredClub? Of(Db db, int account) =>
        db.One($"SELECT club FROM clubMember WHERE account = {account}", r => r.Int()) is > 0 and var id ? Load(db, id) : null;

    /// <summary>
    /// Null when no club has this id. The initializers run in the order they are written and each
    /// takes the next column, so they must stay in step with the SELECT.
    /// </summary>
    public static StoredClub? Load(Db db, int id) =>
        db.One(
            $"SELECT name, joinType, team, emblem, intro, notice, exp, nextApplicant FROM club WHERE id = {id}",
            r => new StoredClub
            {
                id = id,
                name = r.Text(),
                joinType = (JoinType)r.Int(),
                team = r.Int(),
                emblem = r.Int(),
                intro = r.Text(),
                notice = r.Text(),
                keptExp = r.Int(),
                nextApplicant = r.Long(),
                members = ClubMember.Load(db, id),
            }
        );

    /// <summary>Stores this club as a new one, as yet without members, and returns its id.</summary>
    public int Insert(Db db) =>
        (int)
            db.Insert(
                $"""
                INSERT INTO club (name, key, joinType, team, emblem, intro, exp, nextApplicant)
                VALUES ({name}, {Account.KeyOf(name)}, {joinType}, {team}, {emblem}, {intro}, {keptExp}, {nextApplicant})
                """
            );

    /// <summary>
    /// Stores keptExp and not exp, or the members' points would be counted twice after the next
    /// load. The row is found by id, which Insert returns but does not set here.
    /// </summary>
    public void Save(Db db) =>
        db.Run(
            $"""
            UPDATE club SET name = {name}, key = {Account.KeyOf(name)}, joinType = {joinType}, team = {team}, emblem = {emblem},
                intro = {intro}, notice = {notice}, exp = {keptExp}, nextApplicant = {nextApplicant}
            WHERE id = {id}
            """
        );

    public GProtocol.CX.E_CLUB_INFO_UPDATE ToSettings(Account reader) =>
        new()
        {
            nFavoriteTeamID = team,
            nEmblemID = emblem,
            btJoinType = (byte)joinType,
            clubIntro = ComputerClubs.Introduction(this, reader),
        };

    public T ToRow<T>(Account reader)
        where T : ClubRow, new() =>
        new()
        {
            nClubUID = id,
            clubName = name,
            MasterName = master.name,
            clubIntro = ComputerClubs.Introduction(this, reader),
            btJoinType = joinType,
            nFavoriteTeamID = team,
            nEmblemID = emblem,
            nExp = exp,
            nClubPower = power,
            nMemberCount = members.Count,
            nMaxMemberCount = capacity,
        };
}

/// <param name="games">Games played since he joined.</param>
sealed record ClubMember(int id, string name, bool computer, MemberGrade grade, int power, long joined, int games)
{
    /// <summary>
    /// Points are worked out anew at each read, so changing these also changes the experience of
    /// existing clubs.
    /// </summary>
    const int pointsPerGame = 2,
        computerPointsPerDay = 10;

    /// <summary>What he has added to the club's experience.</summary>
    public int points => computer ? (Calendar.day - Calendar.DayOf(joined)) * computerPointsPerDay : games * pointsPerGame;

    public bool May(Authority right) => ClubAuthorityTBL.GetData(grade)?.GetAuthority(right) ?? false;

    /// <summary>
    /// Grades sort by their number, so the master's must be the lowest for StoredClub.master to
    /// find him.
    /// </summary>
    public static List<ClubMember> Load(Db db, int club) =>
        db.All(
            $"""
            SELECT id, name, computer, grade, power, joined, gamesBefore FROM clubMember JOIN account ON id = account
            WHERE club = {club} ORDER BY grade, joined, id
            """,
            r =>
            {
                var member = new ClubMember(r.Int(), r.Text(), r.Bool(), (MemberGrade)r.Int(), r.Int(), r.Long(), 0);
                // The last column, gamesBefore, is the count at joining: 52 games now and 40 then
                // give 12. A computer member keeps 0, as its points come from days.
                return member.computer ? member : member with { games = GamesPlayed(db, member.id) - r.Int() };
            }
        );

    /// <summary>
    /// The present game count goes in as gamesBefore, so earlier games earn the club nothing. The
    /// values name no columns and must follow the table's order.
    /// </summary>
    public static void Insert(Db db, int club, int account, MemberGrade grade, int power, long joined) =>
        db.Run($"INSERT INTO clubMember VALUES ({account}, {club}, {grade}, {joined}, {GamesPlayed(db, account)}, {power})");

    /// <summary>Of ranked games only the wins are counted anywhere.</summary>
    static int GamesPlayed(Db db, int account) =>
        db.One(
            $"""
            SELECT ifnull(sum(total), 0) FROM progress WHERE account = {account}
            AND kind IN ({MissionKind.SeasonGame}, {MissionKind.VersusGame}, {MissionKind.RankedWin}, {MissionKind.FriendGame})
            """,
            r => r.Int()
        );
}

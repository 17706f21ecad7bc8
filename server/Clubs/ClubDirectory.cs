using Club;
using Mission;
using Net;
using static Net.GProtocol;

namespace Server;

/// <summary>Founds, renames, lists and loads clubs, on the game server.</summary>
sealed class ClubDirectory : ClubHandlers
{
    const int maxListed = 50;

    /// <summary>Computer managers' wins are counted as if they had played this long before the home's first day.</summary>
    const int headStartDays = 10;

    public A_CLUB_NAME_CHECK R_CLUB_NAME_CHECK(R_CLUB_NAME_CHECK m)
    {
        CheckName(m.clubName);
        return new();
    }

    public A_CLUB_INTRO_CHECK R_CLUB_INTRO_CHECK(R_CLUB_INTRO_CHECK m)
    {
        Check(TextRule.introduction, m.clubIntro);
        return new();
    }

    public A_CLUB_CREATE R_CLUB_CREATE(R_CLUB_CREATE m)
    {
        RequireNoClub();
        CheckName(m.clubName);
        Check(TextRule.introduction, m.clubInfo);
        CheckSettings((JoinType)m.btJoinType, m.nFavoriteTeamID, m.nEmblemID);
        PayGems(ClubDefineType.eCD_FOUND_CASH);
        var club = new StoredClub
        {
            name = m.clubName,
            joinType = (JoinType)m.btJoinType,
            team = m.nFavoriteTeamID,
            emblem = m.nEmblemID,
            intro = m.clubInfo,
            nextApplicant = now + ComputerClubs.firstApplicantSeconds,
        };
        Admit(club.Insert(db), me, MemberGrade.Master);
        Feature<ComputerClubs>().CatchUpLater(me.id, ComputerClubs.firstApplicantSeconds);
        return new() { gold = me.gold, cash = me.cash };
    }

    /// <summary>A request that is repeated after a lost answer costs nothing.</summary>
    public A_CLUB_NAME_UPDATE R_CLUB_NAME_UPDATE(R_CLUB_NAME_UPDATE m)
    {
        var club = MyClub(Authority.Edit_ClubName);
        if (m.clubName != club.name)
        {
            CheckName(m.clubName, club.id);
            PayGems(ClubDefineType.eCD_CHANGE_PRICE_CLUBNAME);
            club.name = m.clubName;
            club.Save(db);
        }
        return new()
        {
            clubName = club.name,
            gold = me.gold,
            cash = me.cash,
        };
    }

    /// <summary>The user's own club and those of other people come before the computer's, when there are too many to list.</summary>
    public A_CLUB_LIST R_CLUB_LIST(R_CLUB_LIST m)
    {
        var all = AllClubs();
        // A client that was cut off may have missed that it was let in.
        if (all.Find(IsMine) is { } mine && call.servers.Find(SERVER_TYPE.CSERVER, me.id) == null)
            TellMembership(me.id, mine);
        var listed = all.OrderByDescending(IsMine).ThenBy(static club => club.master.computer).Take(maxListed);
        return new() { clubs = [.. listed.OrderByDescending(static club => club.exp).Select(club => club.ToRow<ClubListRow>(me))] };

        bool IsMine(StoredClub club) => club.Member(me.id) != null;
    }

    /// <summary>The club with exactly this name, else the one with the shortest name that contains the text when spaces are left out.</summary>
    public A_CLUB_SEARCH R_CLUB_SEARCH(R_CLUB_SEARCH m)
    {
        string wanted = m.clubName.Replace(" ", "");
        if (wanted == "" || !wanted.All(char.IsLetterOrDigit))
            throw Refuse(ClubResult.NotFound);
        ComputerClubs.CreateIfMissing(db);
        string key = Account.KeyOf(wanted),
            whole = Account.KeyOf(m.clubName.Trim());
        int id = db.One(
            $"SELECT id FROM club WHERE instr(replace(key, ' ', ''), {key}) ORDER BY key = {whole} DESC, length(key), id",
            r => r.Int()
        );
        var club = StoredClub.Load(db, id) ?? throw Refuse(ClubResult.NotFound);
        return new() { club = club.ToRow<ClubSearchRow>(me) };
    }

    public A_CLUB_LOAD R_CLUB_LOAD(R_CLUB_LOAD m)
    {
        var club = MyClub();
        var all = AllClubs();
        var answer = new A_CLUB_LOAD
        {
            club = club.ToRow<OwnClubRow>(me),
            ranks =
            [
                Rank(RankType.Action, other => Wins(other, MissionKind.RankedWin)),
                Rank(RankType.Simulation, other => Wins(other, MissionKind.VersusWin)),
                Rank(RankType.Activity, static other => other.exp),
            ],
            members = club.members.ConvertAll(MemberRow),
            messages = ClubServer.Board(db, club),
        };
        answer.club.clubNotice = club.notice;
        answer.club.nClubPower = answer.members.Sum(static row => row.nPowerPitcher + row.nPowerBatter);
        return answer;

        ClubRankRow Rank(RankType type, Func<StoredClub, int> pointsOf)
        {
            int points = pointsOf(club);
            return new()
            {
                type = type,
                points = points,
                rank = 1 + all.Count(other => pointsOf(other) > points),
            };
        }
    }

    ClubMemberRow MemberRow(ClubMember member)
    {
        var row = UserRow<ClubMemberRow>(Who(member.id));
        (row.btGrade, row.nClubActivePoint) = (member.grade, member.points);
        return row;
    }

    /// <summary>The wins of a club's members in one mode. A computer manager wins up to one game a day.</summary>
    int Wins(StoredClub club, MissionKind kind) =>
        club.members.Sum(member =>
            member.computer
                ? (int)(Managers.Dice(member.id, "club wins", (int)kind).value * (Calendar.day + headStartDays))
                : (int)Progress.Total(Who(member.id), kind)
        );

    List<StoredClub> AllClubs()
    {
        ComputerClubs.CreateIfMissing(db);
        return StoredClub.All(db);
    }

    /// <param name="ownClub">The club that may have the name already, in another case.</param>
    void CheckName(string name, int ownClub = 0)
    {
        Check(TextRule.name, name);
        ComputerClubs.CreateIfMissing(db);
        if (db.Any($"SELECT 1 FROM club WHERE key = {Account.KeyOf(name)} AND id <> {ownClub}"))
            throw Refuse(ClubResult.NameTaken);
    }

    void PayGems(ClubDefineType price) => me.Pay(db, MoneyType.Cash, ClubDefineTBL.GetValue(price));
}

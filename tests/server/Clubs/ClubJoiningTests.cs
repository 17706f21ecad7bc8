/*
 * Follows people into clubs, by application, by automatic choice and by a master's consent, and
 * checks the limits on the way. Requests go over the game connection that ClubServerTest opens,
 * and Pass moves the clock so that the computer managers get to act. Some states are written
 * straight into the database or the mission progress, since playing up to them would take too
 * long.
 */
using Club;
using Mission;
using static Net.GProtocol;

namespace Tests.ServerSide;

/// <summary>The ways into a club, and what the computer managers do there.</summary>
public sealed class ClubJoiningTests : ClubServerTest
{
    [Fact]
    public void Computer_clubs_are_there_at_once_and_answer_within_a_minute()
    {
        var user = NewPerson();
        var clubs = user.game.Ask(new R_CLUB_LIST()).clubs;
        Assert.Equal(12, clubs.Count);
        user.game.Send(new N_USER_SETTING_UPDATE { language = (int)Option.Language.Type.SPA });
        Assert.Equal("Nos vemos en la postemporada", user.game.Ask(new R_CLUB_LIST()).clubs[0].clubIntro);
        // At least 8 members and at least 3 free places, so a computer club can be joined from the
        // start.
        Assert.All(clubs, club => Assert.InRange(club.nMemberCount, 8, club.nMaxMemberCount - 3));
        // A percent sign is a wildcard in an SQL LIKE; here it has to be searched for as plain
        // text and find nothing.
        Refused(ClubResult.NotFound, user.game.Ask(new R_CLUB_SEARCH { clubName = "%" }).result);
        Refused(ClubResult.NotFound, Apply(user, 999));
        Refused(ClubResult.Closed, Apply(user, clubs.Single(club => club.btJoinType == JoinType.Impossible).nClubUID));

        // Ordered by id so that the slices below are predictable. The test needs six clubs that
        // admit on application: five to fill the limit and one to go over it.
        int[] asked = [.. clubs.Where(club => club.btJoinType == JoinType.Admission).Select(club => club.nClubUID).Order()];
        Assert.All(asked[..5], club => Assert.Equal(0, Apply(user, club)));
        // With five applications open both refusals would fit; the repeated club is reported
        // before the full list.
        Refused(ClubResult.AlreadyApplied, Apply(user, asked[0]));
        Refused(ClubResult.TooManyApplications, Apply(user, asked[5]));
        user.game.Ask(new R_CLUB_REQUEST_CANCEL { nClubUID = asked[0] });
        // Cancelling the first leaves four, the ids at 1 to 4, in the order in which he applied.
        Assert.Equal(asked[1..5], user.game.Ask(new R_USER_CLUBREQUEST_LIST()).clubs.Select(club => club.nClubUID));

        Pass(TimeSpan.FromSeconds(59));
        // The oldest application left is the one accepted, and joining wipes the other three.
        var told = user.game.Get<E_CLUB_INFO>();
        Assert.Equal((asked[1], servers.ports.club), (told.clubUID, told.port));
        Assert.Empty(user.game.Ask(new R_USER_CLUBREQUEST_LIST()).clubs);
        Refused(ClubResult.AlreadyMember, Apply(user, asked[2]));
        // Signing in again tells him his club once more, without his asking.
        user.game.Ask(ServerTest.Login(user.player));
        Assert.Equal(asked[1], user.game.Get<E_CLUB_INFO>().clubUID);

        // Only games played as a member count, and the club keeps them when he goes.
        var hasty = NewPerson();
        Play(hasty, 7);
        Assert.Equal(0, Apply(hasty, hasty.game.Ask(new R_CLUB_AUTO_JOIN()).nClubUID));
        var before = Load(hasty).club;
        Play(hasty, 5);
        // Five games at 2 points each; had the 7 from before he joined counted, it would be 24.
        Assert.Equal(10, Load(hasty).members.Single(m => m.nUserKey == hasty.id).nClubActivePoint);
        servers.Run((Probe p) => Assert.Equal(1, p.Progress.Total(p.me, MissionKind.ClubJoin)), hasty.id);
        hasty.game.Ask(new R_CLUB_EXIT());
        // He is no longer a member and can't load the club, so its experience is read through a
        // search.
        Assert.Equal(before.nExp + 10, hasty.game.Ask(new R_CLUB_SEARCH { clubName = before.clubName }).club.nExp);

        var (best, id) = Found("Aces");
        servers.db.Run($"UPDATE club SET exp = 30000 WHERE id = {id}");
        Assert.Equal(1, Load(best).ranks.Single(static row => row.type == RankType.Activity).rank);

        void Play(Person who, int games) => servers.Run((Probe p) => p.Progress.Add(p.me, MissionKind.SeasonGame, games), who.id);
    }

    [Fact]
    public void A_new_player_reads_the_clubs_in_his_own_language()
    {
        var game = Connect(SERVER_TYPE.GSERVER);
        var login = ServerTest.Login("new");
        login.language = (int)Option.Language.Type.SPA;
        game.Ask(login);
        game.Ask(new R_ACCOUNT_CREATE { teamTID = 1 });
        Assert.Equal("Nos vemos en la postemporada", game.Ask(new R_CLUB_LIST()).clubs[0].clubIntro);
        // Max is no language of its own, so the Spanish chosen at login has to stay.
        game.Send(new N_USER_SETTING_UPDATE { language = (int)Option.Language.Type.Max });
        Assert.Equal("Nos vemos en la postemporada", game.Ask(new R_CLUB_LIST()).clubs[0].clubIntro);
    }

    /// <summary>
    /// A computer club named "Night Owls" stands beside the founded "NightOwls". A full name wins
    /// with its blanks respected but not its case, while the partial "t ow" finds a name that has
    /// no blank in it.
    /// </summary>
    [Theory]
    [InlineData("night owls", "Night Owls")]
    [InlineData("nightowls", "NightOwls")]
    [InlineData("t ow", "NightOwls")]
    public void A_search_prefers_the_club_of_that_very_name(string wanted, string found)
    {
        var (master, _) = Found("NightOwls");
        Assert.Equal(found, master.game.Ask(new R_CLUB_SEARCH { clubName = wanted }).club.clubName);
    }

    [Fact]
    public void Managers_apply_a_few_a_day_and_a_full_club_takes_nobody()
    {
        var (master, club) = Found("Aces", JoinType.Admission);
        // Managers come slowly: one after a minute, three more within a day, and never more than
        // five waiting, even after 20 days. A person's application comes on top of those five.
        Assert.Equal(0, Waiting());
        Pass(TimeSpan.FromMinutes(1));
        Assert.Equal(1, Waiting());
        Pass(TimeSpan.FromDays(1));
        Assert.Equal(4, Waiting());
        Pass(TimeSpan.FromDays(20));
        Assert.Equal(5, Waiting());

        Person early = NewPerson(),
            late = NewPerson();
        Assert.Equal(0, Apply(early, club));
        Assert.Equal(6, Waiting());
        // He has not applied yet, so there is nothing to accept.
        Refused(ClubResult.Gone, master.game.Ask(new R_CLUB_ACCEPT { nUserKey = late.id }).result);
        // Master and 19 managers make 20, a full club. Managers with an application anywhere are
        // left out, so those waiting here keep theirs.
        servers.db.Run(
            $"""
            INSERT INTO clubMember SELECT account, {club}, {MemberGrade.Bench}, {Server.Calendar.now}, 0, power FROM manager
            WHERE account NOT IN (SELECT account FROM clubMember UNION SELECT account FROM clubApplication) LIMIT 19
            """
        );
        Refused(ClubResult.ClubFull, Apply(late, club));
        // Being full is checked again on acceptance, for an application made while there was room.
        // It survives the refusal and is accepted below once a member has gone.
        Refused(ClubResult.ClubFull, master.game.Ask(new R_CLUB_ACCEPT { nUserKey = early.id }).result);

        master.club.Ask(new CX.R_CLUB_GRADE_UPDATE { nUserKey = Load(master).members[^1].nUserKey, btGrade = MemberGrade.Exit });
        Assert.Equal(0, master.game.Ask(new R_CLUB_ACCEPT { nUserKey = early.id }).result);
        SetGrade(master, early, MemberGrade.Exit);
        // Expulsion bars him from this club for a day, after which the same application goes
        // through.
        Refused(ClubResult.Expelled, Apply(early, club));
        Pass(TimeSpan.FromDays(1));
        Assert.Equal(0, Apply(early, club));

        int Waiting()
        {
            master.game.Ask(new R_USER_LOGIN());
            return master.game.Ask(new R_CLUB_REQUEST_LIST()).applicants.Count;
        }
    }
}

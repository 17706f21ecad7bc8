/*
 * Checks which grade may do what in a club, how grades and mastership change hands, who may sign
 * in on the club server, and which texts and settings are accepted. People come from
 * ClubServerTest and hold up to two connections, one to the game server and one to the club
 * server; the requests are split between them. Grades are ordered with the master lowest in
 * number, so a smaller value means more rights.
 */
using Club;
using Server;
using static Club.MemberGrade;
using static Net.GProtocol;
using static Net.GProtocol.CX;

namespace Tests.ServerSide;

/// <summary>Who may do what in a club, and what it takes as a text.</summary>
public sealed class ClubRightsTests : ClubServerTest
{
    [Fact]
    public void Every_request_by_every_grade_by_a_stranger_and_by_someone_just_expelled()
    {
        var (master, club) = Found("Aces");
        Person vice = Join(club, master, ViceMaster),
            regular = Join(club, master, Starting),
            bench = Join(club, master);
        // Joins, signs in at the club server and is expelled at once, so his club connection is
        // still open and must no longer give him any rights.
        Person expelled = Join(club, master, Exit),
            target = Join(club, master),
            stranger = NewPerson();
        // The sign-in fails but leaves him an open connection, over which he can send the club
        // requests below.
        Refused(ClubResult.NotMember, SignInAtClub(stranger));
        // Goes up with each member's request, so that notice and introduction differ from the text
        // stored before.
        int round = 0;

        // Each with the lowest grade that may, and in a form that changes something every time.
        (string name, MemberGrade lowest, Func<Person, byte> ask)[] requests =
        [
            ("load", MemberGrade.Bench, p => Load(p).result),
            ("club write", MemberGrade.Bench, p => p.club.Ask(new R_CLUBBOARD_UPDATE { message = "Hello" }).result),
            ("applicants", Starting, p => p.game.Ask(new R_CLUB_REQUEST_LIST()).result),
            ("refuse", Starting, p => p.game.Ask(new R_CLUB_REFUSE { nUserKey = stranger.id }).result),
            ("accept", Starting, p => p.game.Ask(new R_CLUB_ACCEPT { nUserKey = NewApplicant() }).result),
            ("club notice", ViceMaster, p => p.club.Ask(new R_CLUB_NOTI_UPDATE { notiMessage = $"Notice {round}" }).result),
            ("club intro", ViceMaster, p => p.club.Ask(new R_CLUB_INFO_UPDATE { clubIntro = $"Intro {round}" }).result),
            ("club emblem", Master, p => p.club.Ask(new R_CLUB_INFO_UPDATE { nEmblemID = 2 }).result),
            ("club team", Master, p => p.club.Ask(new R_CLUB_INFO_UPDATE { nFavoriteTeamID = 2 }).result),
            ("club delete", Master, p => p.club.Ask(new R_CLUBBOARD_DELETE { n64Index = 1 }).result),
            ("club promote", Master, p => SetGrade(p, target, Starting)),
            ("rename", Master, p => p.game.Ask(new R_CLUB_NAME_UPDATE { clubName = "Kings" }).result),
            ("club join type", ViceMaster, p => p.club.Ask(new R_CLUB_INFO_UPDATE { btJoinType = (byte)(p == vice ? 2 : 1) }).result),
            ("club expel", ViceMaster, p => SetGrade(p, p == master ? regular : target, Exit)),
        ];
        foreach (var (name, lowest, ask) in requests)
        {
            // The prefix "club" in a name marks a request sent over the club connection. The
            // stranger never got signed in there, so he hears NotSignedIn; on the game server he
            // is signed in and hears NotMember. A new entry has to be named accordingly.
            Assert.Equal((name, name.StartsWith("club") ? Reason.NotSignedIn : (byte)ClubResult.NotMember), (name, ask(stranger)));
            Assert.Equal((name, ClubResult.NotMember), (name, (ClubResult)ask(expelled)));
            // From the lowest grade up. The expulsions rely on this order: the vice master removes
            // the target, then the master removes the regular, who has had his turn by then. For
            // the same reason expelling must stay the last request in the table.
            foreach (var (who, grade) in new[] { (bench, MemberGrade.Bench), (regular, Starting), (vice, ViceMaster), (master, Master) })
            {
                round++;
                // Smaller is higher: for a request open from Starting up, the regular, vice and
                // master get 0 and the bench gets NoRight.
                Assert.Equal((name, grade, grade <= lowest ? 0 : ClubResult.NoRight), (name, grade, (ClubResult)ask(who)));
            }
        }
        var loaded = Load(bench);
        // Four members each wrote one message and the master deleted one, which leaves 3; a
        // refused request that still had its effect would show here.
        Assert.Equal(("Kings", 2, 2, 3), (loaded.club.clubName, loaded.club.nEmblemID, loaded.club.nFavoriteTeamID, loaded.messages.Count));
        Refused(ClubResult.NotMember, expelled.game.Ask(new R_CLUB_EXIT()).result);
        Refused(ClubResult.NotMember, SignInAtClub(expelled));

        // Puts a manager who is in no club on the waiting list and returns his id. After a refused
        // acceptance the same manager can be picked again, hence OR IGNORE; after a successful one
        // he is a member and the next is picked.
        int NewApplicant()
        {
            int id = servers.db.One($"SELECT account FROM manager WHERE account NOT IN (SELECT account FROM clubMember)", r => r.Int());
            servers.db.Run($"INSERT OR IGNORE INTO clubApplication VALUES ({club}, {id}, 0)");
            return id;
        }
    }

    [Fact]
    public void Grades_have_limits_and_a_club_has_one_master_until_he_dissolves_it()
    {
        var (master, club) = Found("Aces");
        Person first = Join(club, master, ViceMaster),
            second = Join(club, master, ViceMaster),
            third = Join(club, master);
        var (other, _) = Found("Kings");
        // Two vice masters are the limit, so the third is refused although the master has the
        // right to promote.
        Refused(ClubResult.GradeFull, SetGrade(master, third, ViceMaster));
        // A vice master can expel neither his equal nor his master, and the master can't step down
        // by himself: he has to name a successor.
        Refused(ClubResult.NoRight, SetGrade(first, second, Exit));
        Refused(ClubResult.NoRight, SetGrade(first, master, Exit));
        Refused(ClubResult.NoRight, SetGrade(master, master, MemberGrade.Bench));
        // To another club's master this member doesn't exist, so the answer is Gone and not
        // NoRight.
        Refused(ClubResult.Gone, SetGrade(other, third, Exit));
        Assert.Equal(Reason.Wrong, SetGrade(master, third, Max));

        // Another club's master can't clear this board.
        third.club.Ask(new R_CLUBBOARD_UPDATE { message = "Hello" });
        // The index comes from the update that the author received, so the request names a message
        // that does exist, only in another club.
        other.club.Ask(new R_CLUBBOARD_DELETE { n64Index = third.club.Get<E_CLUBBOARD_UPDATE>().row.n64Index });
        Assert.Single(Load(third).messages);

        // Handing over mastership skips the grades between: the bench player becomes master and
        // the old master drops to the bench in the same step, so there is one master throughout.
        Assert.Equal(0, SetGrade(master, third, Master));
        // Members are listed by grade, highest first.
        Assert.Equal(
            [(third.id, Master), (first.id, ViceMaster), (second.id, ViceMaster), (master.id, MemberGrade.Bench)],
            Load(first).members.Select(m => (m.nUserKey, m.btGrade))
        );
        // As a plain member he can leave and the club goes on with three; when the new master
        // leaves, the club ends for everybody and its name is free again.
        Assert.Equal(0, master.game.Ask(new R_CLUB_EXIT()).result);
        Assert.Equal(3, Load(first).members.Count);
        Assert.Equal(0, third.game.Ask(new R_CLUB_EXIT()).result);
        Assert.Equal(0, first.game.Get<E_CLUB_INFO>().clubUID);
        Refused(ClubResult.NotMember, Load(second).result);
        Assert.Equal(0, second.game.Ask(Creation("Aces")).result);
    }

    [OtherMachineFact]
    public void The_club_server_takes_only_who_is_signed_in_on_the_game_server_from_the_same_address()
    {
        var (master, _) = Found("Aces");
        // A copy of the record, because SignInAtClub replaces the club connection of the person it
        // is given. Master keeps his own, which is used again below.
        var stolen = master with { };
        Assert.Equal(Reason.Wrong, SignInAtClub(stolen, from: OtherMachine.address));
        Assert.Equal(Reason.NotSignedIn, stolen.club.Ask(new R_CLUBBOARD_UPDATE { message = "It is me" }).result);
        // The attempt has not cost the member his own connection.
        Assert.Equal(0, master.club.Ask(new R_CLUBBOARD_UPDATE { message = "Hello" }).result);

        master.game.Dispose();
        // The server notices a closed connection only after some steps; until then he would still
        // count as signed in.
        while (servers.Find(SERVER_TYPE.GSERVER, master.id) != null)
            servers.Step(1);
        // The address is right this time, but without a session on the game server that isn't
        // enough.
        Assert.Equal(Reason.Wrong, SignInAtClub(master));
    }

    [Fact]
    public void Board_notice_and_introduction_keep_what_members_write()
    {
        var (master, _) = Found("Aces");
        string[] sentences = ["A walk-off in game 7", "좋은 경기였어요 ㅋㅋ"];
        foreach (string text in sentences)
        {
            Assert.Equal(0, master.club.Ask(new R_CLUBBOARD_UPDATE { message = text }).result);
            Assert.Equal(0, master.club.Ask(new R_CLUB_NOTI_UPDATE { notiMessage = text }).result);
            Assert.Equal(0, master.club.Ask(new R_CLUB_INFO_UPDATE { clubIntro = text }).result);
            var loaded = Load(master);
            // New messages stand at the end of the board.
            Assert.Equal((text, text, text), (loaded.messages[^1].message, loaded.club.clubNotice, loaded.club.clubIntro));
        }
    }

    [Fact]
    public void Bad_texts_and_settings_change_nothing_and_cost_nothing()
    {
        var (master, _) = Found("Aces");
        var founder = NewPerson();
        (string text, ClubResult result)[] names =
        [
            ("aCES", ClubResult.NameTaken),
            ("night Owls", ClubResult.BadText),
            ("A", ClubResult.BadLength),
            (new('a', 17), ClubResult.BadLength),
            (new('가', 9), ClubResult.BadLength),
            ("Two  blanks", ClubResult.BadText),
            ("BigIdiots", ClubResult.BadText),
            ("<b>Aces</b>", ClubResult.BadText),
            ("a'--", ClubResult.BadText),
        ];
        foreach (var (name, result) in names)
        {
            // Check, founding and renaming have to agree on each name, or a client could be told
            // that a name is fine and then be refused.
            Refused(result, founder.game.Ask(new R_CLUB_NAME_CHECK { clubName = name }).result);
            Refused(result, founder.game.Ask(Creation(name)).result);
            // To the master "aCES" is his own club's name in another case and not one that
            // somebody else has taken.
            if (name != "aCES")
                Refused(result, master.game.Ask(new R_CLUB_NAME_UPDATE { clubName = name }).result);
        }
        (string text, ClubResult result)[] texts =
        [
            (new('a', 121), ClubResult.BadLength),
            ("a" + new string('-', 5000), ClubResult.BadLength),
            (@"two\nlines", ClubResult.BadText),
            ("\u202Ebackwards", ClubResult.BadText),
            ("you MORON", ClubResult.BadText),
            ("you ｍｏｒｏｎ", ClubResult.BadText),
            ("<size=99>big</size>", ClubResult.BadText),
        ];
        foreach (var (text, result) in texts)
        {
            Refused(result, founder.game.Ask(new R_CLUB_INTRO_CHECK { clubIntro = text }).result);
            Refused(result, founder.game.Ask(Creation("Kings", intro: text)).result);
            Refused(result, master.club.Ask(new R_CLUB_INFO_UPDATE { clubIntro = text }).result);
            Refused(result, master.club.Ask(new R_CLUB_NOTI_UPDATE { notiMessage = text }).result);
            Refused(result, master.club.Ask(new R_CLUBBOARD_UPDATE { message = text }).result);
        }
        Refused(ClubResult.BadLength, master.club.Ask(new R_CLUB_NOTI_UPDATE()).result);
        // Each sets a single field, to a value outside its range, so that no other field can be
        // the cause of the refusal.
        foreach (
            var settings in new R_CLUB_INFO_UPDATE[]
            {
                new() { btJoinType = 3 },
                new() { nEmblemID = 25 },
                new() { nFavoriteTeamID = 31 },
            }
        )
            Assert.Equal(Reason.Wrong, master.club.Ask(settings).result);
        var loaded = Load(master);
        Assert.Equal(("Aces", "", "", 0), (loaded.club.clubName, loaded.club.clubIntro, loaded.club.clubNotice, loaded.messages.Count));

        // The members hear the stored name, not one that a client claims.
        master.club.Send(new N_CLUB_NAME_UPDATE { clubName = "<b>Free</b>" });
        Assert.Equal("Aces", master.club.Get<E_CLUB_NAME_UPDATE>().clubName);
        // Founding costs 250 of the 1000 gems; 750 also shows that the refused attempts above were
        // free.
        Assert.Equal(750, founder.game.Ask(Creation(new('가', 8))).cash);
        Refused(ClubResult.AlreadyMember, founder.game.Ask(Creation("Kings")).result);
        // A new name costs 150: 750 becomes 600. The second request asks for the name the club
        // already has and costs nothing.
        Assert.Equal(
            [600, 600],
            new[] { "Kings", "Kings" }.Select(name => master.game.Ask(new R_CLUB_NAME_UPDATE { clubName = name }).cash)
        );
        // One gem short of the price.
        servers.db.Run($"UPDATE account SET cash = 149 WHERE id = {master.id}");
        Assert.Equal(Reason.NoMoney, master.game.Ask(new R_CLUB_NAME_UPDATE { clubName = "Queens" }).result);

        // The board keeps the newest 100, so of 105 messages the first 5 are gone and number 6
        // leads. The padding makes "6x" tell 6 from 60.
        for (int i = 1; i <= 105; i++)
            master.club.Ask(new R_CLUBBOARD_UPDATE { message = $"{i}".PadRight(80, 'x') });
        var board = Load(master).messages;
        Assert.Equal((100, "6x", "105"), (board.Count, board[0].message[..2], board[^1].message[..3]));
    }
}

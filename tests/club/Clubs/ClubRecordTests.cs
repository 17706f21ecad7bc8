/*
 * Checks that club rows are read in the field order of the protocol and that the club list sorts
 * as expected. Read writes the given values one after another as bytes, lets the row read them
 * back and requires that nothing is left over. The values within a row mostly differ, so two
 * swapped fields show up in the asserts.
 */
using Club;
using Net;

namespace Tests.Clubs;

public sealed class ClubRecordTests
{
    /// <summary>Client and server share the rows, so only bytes written by hand show a field in the wrong place.</summary>
    [Fact]
    public void Rows_are_read_in_the_order_of_the_protocol()
    {
        // The static type matters: a literal 2 would be written as an int and shift all that
        // follows.
        const byte division = 2,
            joinType = 1;
        // Both rows describe the same club with the fields in a different order, so the same
        // expectations hold for both.
        ClubRow[] clubs =
        [
            Read<ClubListRow>(7, division, "Aces", "Mina", 3, 4, 500, 6000, "Hi", joinType, 8, 20),
            Read<ClubSearchRow>(7, division, "Aces", 3, 4, 6000, 8, 20, 500, "Mina", "Hi", joinType),
        ];
        foreach (var club in clubs.Select(row => row.ToInfo()))
        {
            Assert.Equal("Club.Info(7/2/Aces/Admission)", club.ToString());
            Assert.Equal((3, 4, 500, 6000), (club.favoriteTeamTID, club.emblemTID, club.exp, club.clubPower));
            Assert.Equal(
                ("Mina", "Hi", 8, 20),
                (club.master!.userName, club.community.introduce, club.members.Count, club.members.MaxCount)
            );
        }
        var own = Read<OwnClubRow>(7, division, "Aces", 3, 4, 500, 6000, "Notice", "Hi");
        Assert.Equal(
            (3, 4, 500, 6000, "Notice", "Hi"),
            (own.nFavoriteTeamID, own.nEmblemID, own.nExp, own.nClubPower, own.clubNotice, own.clubIntro)
        );

        // Here grade 3 reads as Starting and the byte 2 as not online; in the applicant row below,
        // the byte 1 reads as online.
        var m = Read<ClubMemberRow>(9, division, "Joon", (byte)3, 60, (byte)2, 100, 200, 12).ToMember();
        Assert.Equal(
            (MemberGrade.Starting, 60, false, 100, 200, 12),
            (m.grade, m.lastLoginTime, m.isOnline, m.powerPitcher, m.powerBatter, m.activityRank!.rankPoint)
        );
        m = Read<ClubApplicantRow>(9, division, "Joon", 5, 700, 60, (byte)1, 100, 200).ToMember();
        Assert.Equal((5, 700, 60, true, 100, 200), (m.teamTID, m.exp, m.lastLoginTime, m.isOnline, m.powerPitcher, m.powerBatter));
        Assert.Equal("Msg(11/0/0/60/Hello/Joon)", Read<ClubMessageRow>(11L, 9, "Joon", "Hello", 60).ToMessage().ToString());
    }

    /// <summary>
    /// Picks the Serialize overload by the runtime type of each value, so a caller must pass
    /// exactly the type that the protocol has, such as (byte)3 or 11L.
    /// </summary>
    static T Read<T>(params object[] fields)
        where T : IFields, new()
    {
        var writer = new PacketWriter(null, 64);
        foreach (object field in fields)
            typeof(PacketWriter).GetMethod(nameof(PacketWriter.Serialize), [field.GetType()])!.Invoke(writer, [field]);
        var reader = new PacketReader(writer.body.ToArray());
        var row = new T();
        row.Fields(new Wire(reader));
        // Bytes left over would mean that the row reads fewer or smaller fields than were written.
        Assert.Equal(0, reader.left);
        return row;
    }

    [Fact]
    public void A_descending_sort_reverses_ties_too_and_leaves_the_first_list()
    {
        // Ascending order is a, c, b, and descending is that list reversed: b, c, a. Sorting this
        // result ascending keeps its ties in order and gives c, a, b.
        List<Info> sent = [new() { clubName = "a" }, new() { clubName = "b", joinType = JoinType.Admission }, new() { clubName = "c" }];
        var shown = sent;
        Assert.Equal("bca", Names(Manage.Utility.ClubSortByJoinType(ref shown, false)));
        Assert.Equal(("bca", "abc"), (Names(shown), Names(sent)));
        Assert.Equal("cab", Names(Manage.Utility.ClubSortByJoinType(ref shown, true)));

        static string Names(List<Info> clubs) => string.Concat(clubs.Select(club => club.clubName));
    }
}

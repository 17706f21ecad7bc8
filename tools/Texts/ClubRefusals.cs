/*
 * Pairs the name of a club answer with the refusals it can carry, each turned into a result number
 * and the number of its text. PacketResults calls Of for the answers of its three protocols and
 * writes a row for each pair after the common results. Answers are looked up by name, since the
 * protocols are separate enums and a string fits them all.
 */
using Club;

namespace Tools;

/// <summary>The reasons of their own that the club answers of both servers may give.</summary>
static class ClubRefusals
{
    /// <summary>A reason's text is this plus its number.</summary>
    const int texts = 118001000;

    /// <summary>
    /// A key must equal the packet's enum name exactly, including case. One that matches no packet
    /// raises no error: its reasons just never reach a table.
    /// </summary>
    static readonly Dictionary<string, ClubResult[]> byAnswer = new()
    {
        ["A_CLUB_NAME_CHECK"] = [ClubResult.NameTaken, ClubResult.BadText, ClubResult.BadLength],
        ["A_CLUB_INTRO_CHECK"] = [ClubResult.BadText, ClubResult.BadLength],
        ["A_CLUB_CREATE"] = [ClubResult.AlreadyMember, ClubResult.NameTaken, ClubResult.BadText, ClubResult.BadLength],
        ["A_CLUB_LOAD"] = [ClubResult.NotMember],
        ["A_CLUB_SEARCH"] = [ClubResult.NotFound],
        ["A_CLUB_REQUEST"] =
        [
            ClubResult.AlreadyMember,
            ClubResult.NotFound,
            ClubResult.ClubFull,
            ClubResult.Closed,
            ClubResult.AlreadyApplied,
            ClubResult.TooManyApplications,
            ClubResult.TooManyApplicants,
            ClubResult.Expelled,
        ],
        ["A_CLUB_REQUEST_CANCEL"] = [ClubResult.AlreadyMember],
        ["A_CLUB_AUTO_JOIN"] = [ClubResult.AlreadyMember, ClubResult.NotFound],
        ["A_CLUB_REQUEST_LIST"] = [ClubResult.NotMember, ClubResult.NoRight],
        ["A_CLUB_ACCEPT"] = [ClubResult.NotMember, ClubResult.NoRight, ClubResult.ClubFull, ClubResult.Gone],
        ["A_CLUB_REFUSE"] = [ClubResult.NotMember, ClubResult.NoRight],
        ["A_CLUB_EXIT"] = [ClubResult.NotMember],
        ["A_CLUB_NAME_UPDATE"] = [ClubResult.NotMember, ClubResult.NoRight, ClubResult.NameTaken, ClubResult.BadText, ClubResult.BadLength],
        ["A_CLUB_INFO_UPDATE"] = [ClubResult.NotMember, ClubResult.NoRight, ClubResult.BadText, ClubResult.BadLength],
        ["A_CLUB_GRADE_UPDATE"] = [ClubResult.NotMember, ClubResult.NoRight, ClubResult.GradeFull, ClubResult.Gone],
        ["A_CLUBBOARD_UPDATE"] = [ClubResult.NotMember, ClubResult.BadText, ClubResult.BadLength],
        ["A_CLUBBOARD_DELETE"] = [ClubResult.NotMember, ClubResult.NoRight],
        ["A_CLUB_NOTI_UPDATE"] = [ClubResult.NotMember, ClubResult.NoRight, ClubResult.BadText, ClubResult.BadLength],
    };

    /// <summary>
    /// An answer without an entry gives an empty sequence, so callers can ask for any packet. The
    /// enum's number serves twice, as the result and as the offset of the text: a refusal numbered
    /// 7 would give (7, 118001007).
    /// </summary>
    public static IEnumerable<(int result, int text)> Of(string answer) =>
        byAnswer.GetValueOrDefault(answer, []).Select(static result => ((int)result, texts + (int)result));
}

/*
 * Starts and ends the games of the regular season, the all-star game included, and closes that
 * part of the season. A start first looks the game up with FindUserGame and sends nothing if it
 * isn't there. The ends come in three kinds, played by the user, simulated for him, and between
 * other teams, and each goes through a shared helper pair that the post-season uses too, told
 * apart by tag and isPostSeason. The last exchange sends the awards, and its answer moves
 * seasonMgr to the next series.
 */
using Match;
using Season;

namespace Net;

// The games of the regular season, and its end.
partial class GProtocol
{
    const string regularTag = "[RS]";

    /// <summary>Why a game of the user's can't begin.</summary>
    public static class SeasonRefusal
    {
        /// <summary>He has played all that a day takes.</summary>
        public const byte tooManyToday = 2;
    }

    public sealed class R_SEASON_MATCHLOAD : SafeRequest<A_SEASON_MATCHLOAD>;

    public sealed class A_SEASON_MATCHLOAD : Answer;

    public static Result OnSend_R_SEASON_MATCHLOAD() => Send(new R_SEASON_MATCHLOAD());

    public static Result OnRecv_A_SEASON_MATCHLOAD(PacketReader reader) => Recv<A_SEASON_MATCHLOAD>(reader);

    public sealed class R_SEASON_MATCHSTART : SafeRequest<A_SEASON_MATCHSTART>
    {
        public int matchNo,
            awayTeamTID,
            homeTeamTID,
            passInning;
        public PlayStyle matchStyle;

        /// <summary>
        /// The style goes before passInning, and both travel as a byte although passInning is an
        /// int here.
        /// </summary>
        public override void Fields(Wire w) =>
            w.Int(ref matchNo).Int(ref awayTeamTID).Int(ref homeTeamTID).Byte(ref matchStyle).Byte(ref passInning);
    }

    public sealed class A_SEASON_MATCHSTART : GameStartAnswer;

    public static Result OnSend_R_SEASON_MATCHSTART(int matchNo, PlayStyle matchStyle, int passInning)
    {
        // The team ids are taken from the game found, so a caller can't send a matchNo with teams
        // that don't belong to it.
        if (FindUserGame(matchNo) is not { } game)
            return NoSuchGame("[RS] Match", matchNo, "start failed!");
        return Send(
            new R_SEASON_MATCHSTART
            {
                matchNo = matchNo,
                awayTeamTID = game.awayTeamTID,
                homeTeamTID = game.homeTeamTID,
                matchStyle = matchStyle,
                passInning = passInning,
            }
        );
    }

    public static Result OnRecv_A_SEASON_MATCHSTART(PacketReader reader) => Recv<A_SEASON_MATCHSTART>(reader);

    public sealed class AllStarRow : IFields
    {
        public int ownTeamTID,
            lineup;

        /// <summary>The user's card, or another team's card by its table id.</summary>
        public long uniqueID;
        public PlayerPosition position;

        /// <summary>
        /// A star without a uniqueID of at least 1 is sent by its table id: uniqueID 0 with
        /// playerTID 5012 gives 5012, while uniqueID 88 gives 88.
        /// </summary>
        public static AllStarRow Of(AllStarPlayer star) =>
            new()
            {
                ownTeamTID = star.ownTeamTID,
                uniqueID = star.uniqueID < 1 ? star.playerTID : star.uniqueID,
                lineup = star.lineup,
                position = star.position,
            };

        public void Fields(Wire w) => w.Int(ref ownTeamTID).Long(ref uniqueID).Byte(ref lineup).Byte(ref position);
    }

    public sealed class R_SEASON_MATCHSTART_ALLSTAR : SafeRequest<A_SEASON_MATCHSTART_ALLSTAR>
    {
        public int matchNo,
            passInning;
        public PlayStyle matchStyle;
        public List<AllStarRow> awayPitchers = [],
            awayBatters = [],
            homePitchers = [],
            homeBatters = [];

        /// <summary>
        /// Four lists of the same row type follow each other, so only their order tells away from
        /// home and pitchers from batters.
        /// </summary>
        public override void Fields(Wire w)
        {
            w.Int(ref matchNo).Byte(ref matchStyle).Byte(ref passInning);
            w.List(ref awayPitchers).List(ref awayBatters).List(ref homePitchers).List(ref homeBatters);
        }
    }

    public sealed class A_SEASON_MATCHSTART_ALLSTAR : GameStartAnswer;

    public static Result OnSend_R_SEASON_MATCHSTART_ALLSTAR(int matchNo, PlayStyle matchStyle, int passInning)
    {
        // A game of the user's that isn't the all-star game is refused here as well, not just an
        // unknown number.
        if (FindUserGame(matchNo) is not { isAllStar: true })
            return NoSuchGame("[AS] Match", matchNo, "start failed!");
        // Both teams must exist before the request is built, since all four lineups are read from
        // them.
        if (seasonMgr.asFactory is not { awayTeam: { } away, homeTeam: { } home })
            return NoSuchGame("[AS] Match", matchNo, "team find failed!!");
        return Send(
            new R_SEASON_MATCHSTART_ALLSTAR
            {
                matchNo = matchNo,
                matchStyle = matchStyle,
                passInning = passInning,
                awayPitchers = away.GetLineupPitchers().ConvertAll(AllStarRow.Of),
                awayBatters = away.GetLineupBatters().ConvertAll(AllStarRow.Of),
                homePitchers = home.GetLineupPitchers().ConvertAll(AllStarRow.Of),
                homeBatters = home.GetLineupBatters().ConvertAll(AllStarRow.Of),
            }
        );
    }

    public static Result OnRecv_A_SEASON_MATCHSTART_ALLSTAR(PacketReader reader) => Recv<A_SEASON_MATCHSTART_ALLSTAR>(reader);

    public sealed class R_SEASON_MATCHEND : PlayedGameEnd<A_SEASON_MATCHEND>;

    public sealed class A_SEASON_MATCHEND() : PlayedGameAnswer(isPostSeason: false);

    public static Result OnSend_R_SEASON_MATCHEND(int matchNo) => SendPlayedGame(new R_SEASON_MATCHEND(), regularTag, matchNo);

    public static Result OnRecv_A_SEASON_MATCHEND(PacketReader reader) => RecvPlayedGame<A_SEASON_MATCHEND>(reader);

    /// <summary>
    /// Shares its base with R_SEASON_MATCHEND_AI; isUserGame is what sets the two apart.
    /// </summary>
    public sealed class R_SEASON_MATCHEND_Q() : SimulatedGameEnd<A_SEASON_MATCHEND_Q>(isPostSeason: false, isUserGame: true);

    public sealed class A_SEASON_MATCHEND_Q() : QuickGameAnswer(isPostSeason: false);

    public static Result OnSend_R_SEASON_MATCHEND_Q(int matchNo) => SendQuickGame(new R_SEASON_MATCHEND_Q(), regularTag, matchNo);

    public static Result OnRecv_A_SEASON_MATCHEND_Q(PacketReader reader) => RecvQuickGame<A_SEASON_MATCHEND_Q>(reader);

    /// <summary>
    /// The base class is already taken by SimulatedGameEnd, so the request is marked as safe
    /// through the interface. The user's own simulated game has the same base without that mark.
    /// </summary>
    public sealed class R_SEASON_MATCHEND_AI()
        : SimulatedGameEnd<A_SEASON_MATCHEND_AI>(isPostSeason: false, isUserGame: false),
            ISafeRequest;

    public sealed class A_SEASON_MATCHEND_AI() : NextRoundAnswer(isPostSeason: false);

    public static Result OnSend_R_SEASON_MATCHEND_AI(int matchNo) => SendComputerGame(new R_SEASON_MATCHEND_AI(), regularTag, matchNo);

    public static Result OnRecv_A_SEASON_MATCHEND_AI(PacketReader reader) => RecvComputerGame<A_SEASON_MATCHEND_AI>(reader);

    public sealed class AwardRow : IFields
    {
        public SeasonAwardRewardData.Type type;
        public int teamTID;
        /// <summary>
        /// Private, so outside code gets a filled row only through Of or by reading one from the
        /// wire.
        /// </summary>
        long uniqueID;

        /// <summary>
        /// The match side and the reward table have different award types, so the type is converted
        /// before it is sent.
        /// </summary>
        public static AwardRow Of(PlayerAwardInfo award) =>
            new()
            {
                type = Season.Utility.ConvertAwardType(award.type),
                teamTID = award.teamTID,
                uniqueID = award.uniqueID,
            };

        public void Fields(Wire w) => w.Byte(ref type).Int(ref teamTID).Long(ref uniqueID);
    }

    public sealed class R_SEASON_PENNENTRACE_END : Request<A_SEASON_PENNENTRACE_END>
    {
        public List<AwardRow> awards = [];

        public override void Fields(Wire w) => w.List(ref awards);
    }

    public sealed class A_SEASON_PENNENTRACE_END : Answer
    {
        public Series nextSeriesType;
        /// <summary>
        /// Has to be read all the same, or the prizes would start at the wrong place.
        /// </summary>
        public int unused;
        public SeasonPrizes prizes = new();

        public override void Fields(Wire w) => w.Int(ref nextSeriesType).Int(ref unused).Row(ref prizes);
    }

    /// <summary>
    /// An empty list is fine and sends no awards, but the list itself must not be null.
    /// </summary>
    public static Result OnSend_R_SEASON_PENNENTRACE_END(List<PlayerAwardInfo> awardPlayers) =>
        Send(new R_SEASON_PENNENTRACE_END { awards = awardPlayers.ConvertAll(AwardRow.Of) });

    public static Result OnRecv_A_SEASON_PENNENTRACE_END(PacketReader reader)
    {
        var result = Recv(reader, out A_SEASON_PENNENTRACE_END a);
        // A failed answer leaves the season where it is, with no prizes given.
        if (result.isFailed)
            return result;
        seasonMgr.OnStatus(Status.Awards);
        seasonMgr.Next(a.nextSeriesType, 0);
        // This answer carries no rank. It is derived from the series that comes next, whereas the
        // end of the post-season gets a rankNo from the server.
        seasonMgr.Result(Season.Utility.GetPostSeasonSeriesRankNo(a.nextSeriesType, false));
        a.prizes.Apply();
        return result;
    }
}

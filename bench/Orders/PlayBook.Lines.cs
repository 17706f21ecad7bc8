/*
 * Holds the statistics that the game books against what was seen of the play. BeginLines reads
 * them before each pitch and reports whatever has changed since the last play was checked.
 * CheckLines reads them again when the pitch is over, compares the differences with the ending and
 * the watched runners, and leaves the new reading as the base for the next pitch. It needs the
 * play to be still set and the bases already given.
 */
using Match;
using static E_PLAYER_POSITION;

namespace Bench.Orders;

// The box score.
partial class PlayBook
{
    /// <summary>What the official record says of one player.</summary>
    readonly record struct Line(int appearances, int strikeouts, int walks, int hits, int homeRuns, int runs, int steals, int outsPitched)
    {
        public static Line operator -(Line a, Line b) =>
            new(
                a.appearances - b.appearances,
                a.strikeouts - b.strikeouts,
                a.walks - b.walks,
                a.hits - b.hits,
                a.homeRuns - b.homeRuns,
                a.runs - b.runs,
                a.steals - b.steals,
                a.outsPitched - b.outsPitched
            );
    }

    /// <summary>As the last play has left them, by card.</summary>
    Dictionary<int, Line> lines = [];

    void BeginLines()
    {
        var now = ReadLines();
        // Before the first pitch lines is empty, so nothing is compared then. Later a card that
        // was read once must still be found, because the indexer throws on a missing key.
        foreach (var (card, line) in lines)
            if (now[card] != line)
                fail("something is booked between two plays", $"{card}: {now[card] - line}");
        lines = now;
    }

    Dictionary<int, Line> ReadLines()
    {
        var read = new Dictionary<int, Line>();
        // A player who lacks either of the two records is left out, so every batter and runner of
        // a play needs both.
        foreach (var player in match.awayTeam.players.Concat(match.homeTeam.players))
            if (player.recorder is { batterRecord: { } b, pitcherRecord: { } p })
                read[player.cardTID] = new(
                    b[BatterRecord.Type.Bat],
                    b[BatterRecord.Type.StrikeOut],
                    b[BatterRecord.Type.Balls] + b[BatterRecord.Type.BallD],
                    b.HIT,
                    b[BatterRecord.Type.Homerun],
                    b[BatterRecord.Type.Runs],
                    b[BatterRecord.Type.StealSuccess],
                    p[PitcherRecord.Type.Outs]
                );
        return read;
    }

    void CheckLines(Ending ending, int runs)
    {
        var now = ReadLines();
        Line Change(int card) => now[card] - lines[card];
        var batting = Change(play!.batter.card);
        Compare("the batter's appearances", ending == Ending.None ? 0 : 1, batting.appearances);
        Compare("the batter's strikeouts", ending == Ending.Strikeout ? 1 : 0, batting.strikeouts);
        Compare("the batter's walks", ending == Ending.Walk ? 1 : 0, batting.walks);
        Compare("the runners' runs", runs, play.runners.Values.Sum(runner => Change(runner.card).runs));
        Compare("the pitcher's outs", play.outs, Change(match.defenseTeam.pitcher!.cardTID).outsPitched);
        CheckHit(ending, batting);
        // Without a mishap ranBeforeMishap stays true, so everybody who got further than his start
        // and is still in counts as gained. After one, only those who were already running or had
        // advanced do. Fewer steals than gained bases are accepted, more are not.
        int steals = play.runners.Values.Sum(runner => Change(runner.card).steals),
            gained = play.runners.Values.Count(static runner => runner.at > runner.start && !runner.isOut && runner.ranBeforeMishap);
        if (steals > gained || (steals > 0 && info.isHit))
            fail("a base stolen by nobody", $"{steals}, {gained} took a base on their own");
        lines = now;
    }

    void CheckHit(Ending ending, Line batting)
    {
        var batter = play!.batter;
        // He may also run all the way round on a ball that stays in the park.
        if (ending == Ending.HomeRun || batter.at < home)
            Compare("the batter's home runs", ending == Ending.HomeRun ? 1 : 0, batting.homeRuns);
        // A batter thrown out at second after touching first has at == 1 and may keep his hit; a
        // caught one may not, wherever he had got to.
        bool wasStopped = ending == Ending.InPlay && batter.isOut && (batter.at == 0 || play.isCaught);
        if (wasStopped && batting.hits > 0)
            fail("a hit for a batter who was out before first", "");
        // A missing hit is reported only where nothing else could explain it. If the batter was
        // never seen on first, batterOnFirstAt is still int.MaxValue and the comparison with
        // mishapAt fails, which also leaves him out.
        bool isClean =
            ending == Ending.InPlay
            && !play.isCaught
            && !play.hasForcedOutRunner
            && play.firstHolder >= ePP_LF
            && play.batterOnFirstAt < play.mishapAt
            && batter.at > 0;
        if (isClean && batting.hits == 0)
            fail("no hit for a ball to the outfield", play.mishapAt == int.MaxValue ? "" : "he reached first before the ball got away");
    }
}

using Match;
using Net;

namespace Server;

/// <summary>A game mode whose matches run on the relay. <see cref="Matches"/> finds it by its <see cref="mode"/>.</summary>
abstract class RelayMode : Handlers
{
    internal abstract GameMode mode { get; }

    /// <summary>What a match costs.</summary>
    internal virtual TicketRule? ticket => null;

    /// <summary>
    /// Books a match for one person, once. Returns the match-end event for him; it is not sent to one who gave up, so give him
    /// nothing that an event would have to tell.
    /// </summary>
    internal abstract EventWithResult? Finish(Account who, MatchEnd end);
}

/// <summary>How a match has ended for one side.</summary>
/// <param name="gaveUp">He left before the end and did not come back: the match is lost, whatever the record says.</param>
sealed record MatchEnd(MatchRecord record, FieldType side, bool gaveUp)
{
    const int runsOfForfeit = 9;

    /// <summary>The other user gave up before him. One match has one loser, so this one has won, also if he then leaves too.</summary>
    public bool hasOtherGivenUp { get; init; }

    public FieldType otherSide => side.Other();

    /// <summary>The account of the other side.</summary>
    public int opponent => record.Side(otherSide).userID;

    public MatchResult result =>
        hasOtherGivenUp ? MatchResult.Win
        : gaveUp ? MatchResult.Lose
        : resultOfScore;

    MatchResult resultOfScore =>
        (record.Score(side) - record.Score(otherSide)) switch
        {
            > 0 => MatchResult.Win,
            < 0 => MatchResult.Lose,
            _ => MatchResult.Draw,
        };

    /// <summary>The innings of the match. If its score doesn't say who has won, since somebody has given up, it counts as nine to nothing.</summary>
    public List<InningScoreRow> scores =>
        result == resultOfScore
            ? record.match.scores
            :
            [
                new()
                {
                    inning = 1,
                    side = result == MatchResult.Win ? side : otherSide,
                    runs = runsOfForfeit,
                },
            ];

    public int Score(FieldType of) => scores.Where(row => row.side == of).Sum(static row => row.runs);

    /// <summary>The figures that end the relay's match-end events.</summary>
    public KeptResult ToResult()
    {
        var final = record.ToResult();
        final.scores = scores;
        return final;
    }

    public GameStats stats => GameStats.Of(record.Records(side), result == MatchResult.Win);
}

static class Sides
{
    public static readonly FieldType[] both = [FieldType.Away, FieldType.Home];

    public static FieldType Other(this FieldType side) => side == FieldType.Home ? FieldType.Away : FieldType.Home;
}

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
    /// <summary>The other user gave up before him. One match has one loser, so this one has won, also if he then leaves too.</summary>
    public bool hasOtherGivenUp { get; init; }

    public FieldType otherSide => side.Other();

    /// <summary>The account of the other side.</summary>
    public int opponent => record.Side(otherSide).userID;

    int lead => record.Score(side) - record.Score(otherSide);

    /// <summary>False when somebody has given up: no score says then who has won, and each side may know another one.</summary>
    public bool isByScore => !gaveUp && (!hasOtherGivenUp || lead > 0);

    public MatchResult result =>
        (
            hasOtherGivenUp ? 1
            : gaveUp ? -1
            : lead
        ) switch
        {
            > 0 => MatchResult.Win,
            < 0 => MatchResult.Lose,
            _ => MatchResult.Draw,
        };

    public GameStats stats => GameStats.Of(record.Records(side), result == MatchResult.Win);
}

static class Sides
{
    public static readonly FieldType[] both = [FieldType.Away, FieldType.Home];

    public static FieldType Other(this FieldType side) => side == FieldType.Home ? FieldType.Away : FieldType.Home;
}

/*
 * Holds a match as one KeptMatch with its number and answers what follows from it: who bats, the
 * score, who pitches, whether it is over. Begin builds it from two TeamInfo, and Keeper then
 * changes it in place. ToBytes and FromBytes carry it to and from the kept_match table through the
 * same message that clients understand, so a loaded record is a separate object and its changes
 * last only once it is saved.
 */
using Match;
using Net;
using static Net.GProtocol;

namespace Server;

/// <summary>The stored record of a match: rules, sides, score, counts, runners, substitutions and counters.</summary>
public sealed class MatchRecord
{
    /// <summary>The mode's own number for the match.</summary>
    public int matchNo;
    public KeptMatch match = new();

    /// <summary>
    /// Both sides are worked out from playInningType at each call, so setting the next half swaps
    /// them at once.
    /// </summary>
    public KeptTeam batting => match.playInningType == InningType.Top ? match.away : match.home;
    public KeptTeam fielding => match.playInningType == InningType.Top ? match.home : match.away;

    /// <summary>The substitutions of both sides, in their order.</summary>
    public IEnumerable<(FieldType side, SubstitutionRow row)> changes =>
        Sides.both.SelectMany(side => Side(side).changes.Select(row => (side, row))).OrderBy(static change => change.row.seqNO);

    /// <summary>The score decides it, or the last inning has ended in a tie.</summary>
    public bool isOver
    {
        get
        {
            // With maxInning 9, three outs in the bottom of the 9th end the match even at a tie;
            // every other ending is left to IsGameEnd.
            bool isLastHalfOver = match is { playInningType: InningType.Bottom, outCount: >= 3 } && match.playInning >= match.maxInning;
            return isLastHalfOver || match.ToGameLoader().IsGameEnd();
        }
    }

    /// <summary>A match before its first pitch; <paramref name="rules"/> becomes its own.</summary>
    public static MatchRecord Begin(int matchNo, KeptMatch rules, TeamInfo away, TeamInfo home)
    {
        (rules.away, rules.home) = (Team(away), Team(home));
        // The rules object is kept, not copied, so a caller that still holds it changes this
        // match.
        return new() { matchNo = matchNo, match = rules };
    }

    /// <summary>
    /// Missing decks become 0, and entries that are not a PlayerBase are dropped.
    /// </summary>
    static KeptTeam Team(TeamInfo info)
    {
        var team = new KeptTeam
        {
            userID = info.userCode,
            teamName = info.teamName,
            teamTID = info.teamTID,
            countryCode = info.countryCode,
            firstDeck = info.teamDecks?.ElementAtOrDefault(0) ?? 0,
            secondDeck = info.teamDecks?.ElementAtOrDefault(1) ?? 0,
            starter = info.starter,
            ranking = info.ranking,
            rankPoint = info.rankPoint,
            winStreak = info.winStreak,
            players = [.. info.players.OfType<PlayerBase>().Select(card => Player(card, info.seasonRecords))],
        };
        // Clients don't report that a player has appeared.
        foreach (var player in team.players)
            if (player.batterIndex < LineupCountDefine.BatterLineupCount)
                player.SetRecord(BatterRecord.Type.Game, 1);
        // Needs the finished list of players, since it gives each one his pitching counters.
        SetStarter(team, info.starter);
        return team;
    }

    /// <summary>Only before the first pitch.</summary>
    public static void SetStarter(KeptTeam team, int pitcherIndex)
    {
        team.starter = pitcherIndex;
        // Replaces the pitching counters of the whole side, so a call during play would wipe them.
        // Only the starter gets a Game of 1, which also marks him as used when Lineup looks for
        // fresh players.
        foreach (var player in team.players)
            player.pitching = player.pitcherIndex == pitcherIndex ? [new((int)PitcherRecord.Type.Game, 1)] : [];
    }

    static KeptPlayer Player(PlayerBase card, List<IRecord>? seasonRecords)
    {
        var player = new KeptPlayer
        {
            cardUID = card.cardUID,
            cardTID = card.cardTID,
            enchant = card.enchant,
            potential = card.potential.grade,
            staminaScale = card.stamina.scale,
            condition = (int)card.conditionState,
            pitcherIndex = Place(card.pitcherIndex),
            pitcherPosition = Place((int)card.pitcherPosition),
            batterIndex = Place(card.batterIndex),
            batterPosition = Place((int)card.batterPosition),
            addedStats = AddedStats.Of(card),
        };
        // Without season records the loop is empty and the season counters keep their defaults. Of
        // two records of the same kind for one card the later one stands.
        foreach (var record in seasonRecords?.Where(record => record.cardTID == card.cardTID) ?? [])
        {
            if (record is PitcherRecord pitched)
                player.seasonPitching = Counters(type => pitched[(PitcherRecord.Type)type]);
            else if (record is BatterRecord batted)
                player.seasonBatting = Counters(type => batted[(BatterRecord.Type)type]);
        }
        return player;

        // Every negative place becomes noPlace, the one value that Lineup tests for. It must not
        // lie below BatterLineupCount, or such a player would count as a starting batter.
        static int Place(int value) => value < 0 ? KeptPlayer.noPlace : value;
        // The position in the list is the number of the counter's type, from 0 to
        // seasonCounterCount - 1.
        static List<int> Counters(Func<int, int> get) => [.. Enumerable.Range(0, KeptPlayer.seasonCounterCount).Select(get)];
    }

    /// <summary>
    /// Null when the side lacks the card; the first match when it has the card twice.
    /// </summary>
    public static KeptPlayer? Find(KeptTeam team, int cardTID) => team.players.Find(player => player.cardTID == cardTID);

    /// <summary>The starter, or whoever has last come in for him.</summary>
    public static KeptPlayer? Pitcher(KeptTeam team) => Pitchers(team).LastOrDefault();

    /// <summary>The starter, then those who have come in for him, in their order.</summary>
    public static List<KeptPlayer> Pitchers(KeptTeam team)
    {
        var pitchers = team.players.FindAll(player => player.pitcherIndex == team.starter);
        // A change counts only if the leaving card is the latest pitcher's, which filters out
        // changes among batters. With starter 11, the changes 11 to 14, 25 to 27 and 14 to 16 give
        // 11, 14, 16. If nobody has the starter's index, the list stays empty and Pitcher answers
        // null.
        foreach (var change in team.changes)
            if (change.outCardTID == pitchers.LastOrDefault()?.cardTID && Find(team, change.inCardTID) is { } reliever)
                pitchers.Add(reliever);
        return pitchers;
    }

    /// <summary>In the half inning that is in play.</summary>
    public int runsOfHalf => match.scores.Find(row => row.inning == match.playInning && row.side == (FieldType)match.playInningType).runs;

    /// <summary>
    /// Keeper holds one row for each half inning and replaces it on a repeated report, so the sum
    /// counts no half twice. A side without rows has 0.
    /// </summary>
    public int Score(FieldType side) => match.scores.Where(row => row.side == side).Sum(static row => row.runs);

    /// <summary>
    /// Any value but Home gives the away side.
    /// </summary>
    public KeptTeam Side(FieldType side) => side == FieldType.Home ? match.home : match.away;

    public KeptResult ToResult() =>
        new()
        {
            scores = match.scores,
            awayPlayers = ResultRows(match.away),
            homePlayers = ResultRows(match.home),
            awayChanges = match.away.changes,
            homeChanges = match.home.changes,
        };

    static List<KeptResult.PlayerRow> ResultRows(KeptTeam team) =>
        team.players.ConvertAll(static player => new KeptResult.PlayerRow
        {
            cardTID = player.cardTID,
            pitching = player.pitching,
            batting = player.batting,
        });

    /// <summary>A side's counters as the game's own records.</summary>
    public TeamRecord Records(FieldType side)
    {
        var team = Side(side);
        new GameLoader().ApplyTeamRecord(team.ToLoadInfo(), team.starter, out var records);
        return records;
    }

    /// <summary>
    /// Hands over the live match, which is why For takes the way through bytes.
    /// </summary>
    public GX.E_MATCH_DATA ToMessage() => new() { matchNo = matchNo, match = match };

    /// <summary>The match as one side gets it: a copy, since a message is packed later.</summary>
    public KeptMatch For(FieldType side)
    {
        var copy = FromBytes(ToBytes()).match;
        // Set on the copy alone, so each side can be told its own without touching the stored
        // record.
        copy.myFieldType = side;
        return copy;
    }

    public byte[] ToBytes()
    {
        var writer = new PacketWriter(null, 8192);
        // Fields both writes and reads, depending on what the Wire wraps. A change to the
        // message's fields therefore also changes how rows already in the table are read.
        ToMessage().Fields(new Wire(writer));
        return writer.body.ToArray();
    }

    public static MatchRecord FromBytes(byte[] bytes)
    {
        var stored = new GX.E_MATCH_DATA();
        stored.Fields(new Wire(new PacketReader(bytes)));
        return new() { matchNo = stored.matchNo, match = stored.match };
    }
}

using Match;
using static Net.GProtocol.GX;

namespace Server;

/// <summary>The stored matches, one for each account and mode, and the game server's side of a running season game.</summary>
sealed class KeptMatches : Handlers
{
    internal static MatchRecord? Find(Db db, int account, GameMode mode) =>
        db.One($"SELECT record FROM kept_match WHERE account = {account} AND mode = {mode}", r => MatchRecord.FromBytes(r.Bytes()));

    /// <summary>Replaces the account's match of that mode.</summary>
    internal static void Begin(Db db, int account, MatchRecord record) =>
        db.Run(
            $"INSERT OR REPLACE INTO kept_match (account, mode, record, started) VALUES ({account}, {record.match.matchMode}, {record.ToBytes()}, {now})"
        );

    internal static void Save(Db db, int account, MatchRecord record) =>
        db.Run($"UPDATE kept_match SET record = {record.ToBytes()} WHERE account = {account} AND mode = {record.match.matchMode}");

    /// <summary>Whether as much time has passed since its start as the fastest style needs for what the record holds.</summary>
    internal static bool HasLasted(Db db, int account, MatchRecord record)
    {
        var mode = record.match.matchMode;
        long started = db.One($"SELECT started FROM kept_match WHERE account = {account} AND mode = {mode}", r => r.Long());
        int batters = Sides.both.Sum(side => record.Records(side).Sum(BatterRecord.Type.Bat));
        // Time stands still while the machine's clock is behind.
        bool isLive = mode != GameMode.Season && record.match.matchStyle != PlayStyle.Simul;
        return Calendar.isStanding
            || (isLive ? BoxScore.CanHaveBeenLive(now - started, batters) : BoxScore.CanHaveLasted(mode, now - started, batters));
    }

    /// <summary>Notes that the account has taken its seat, or has gone from it.</summary>
    internal static void SetLeft(Db db, int account, GameMode mode, bool hasLeft) =>
        db.Run($"UPDATE kept_match SET hasLeft = {hasLeft}, isOffered = 0 WHERE account = {account} AND mode = {mode}");

    internal static bool HasLeft(Db db, int account, GameMode mode) =>
        db.Any($"SELECT 1 FROM kept_match WHERE account = {account} AND mode = {mode} AND hasLeft");

    /// <summary>True only the first time that it is asked after the account has left.</summary>
    internal static bool Offer(Db db, int account, GameMode mode) =>
        db.Run($"UPDATE kept_match SET isOffered = 1 WHERE account = {account} AND mode = {mode} AND NOT isOffered") > 0;

    /// <summary>The other user of a ranked match has given it up. False when this one's match is booked already, or is another one.</summary>
    internal static bool SetOtherGivenUp(Db db, int account, int other) =>
        Find(db, account, GameMode.NetworkMatch_Action) is { } record
        && Sides.both.Any(side => record.Side(side).userID == other)
        && db.Run($"UPDATE kept_match SET hasOtherGivenUp = 1 WHERE account = {account} AND mode = {GameMode.NetworkMatch_Action}") > 0;

    internal static bool HasOtherGivenUp(Db db, int account, GameMode mode) =>
        db.Any($"SELECT 1 FROM kept_match WHERE account = {account} AND mode = {mode} AND hasOtherGivenUp");

    /// <summary>False when there was none, so that a match is paid only once.</summary>
    internal static bool Close(Db db, int account, GameMode mode) =>
        db.Run($"DELETE FROM kept_match WHERE account = {account} AND mode = {mode}") > 0;

    public void N_MATCH_TURN_END(N_MATCH_TURN_END m)
    {
        if (Find(db, me.id, GameMode.Season) is not { } record)
            return;
        new Keeper(record).EndTurn(m.turn);
        Save(db, me.id, record);
    }

    public A_MATCH_INNING_CHANGE R_MATCH_INNING_CHANGE(R_MATCH_INNING_CHANGE m) =>
        new() { half = Change(record => new Keeper(record).ChangeInning(m.report)) };

    public A_MATCH_PLAYER_CHANGE R_MATCH_PLAYER_CHANGE(R_MATCH_PLAYER_CHANGE m) =>
        new() { granted = Change(record => new Keeper(record).ChangePlayers(m.wanted)) };

    /// <summary>Whoever chooses during the game has his way from then on: no inning is simulated before.</summary>
    public A_MATCH_STYLE R_MATCH_STYLE(R_MATCH_STYLE m)
    {
        var match = Change(record =>
        {
            (record.match.matchStyle, record.match.startInning) = (m.style, 0);
            return record.match;
        });
        return new() { style = match.matchStyle };
    }

    T Change<T>(Func<MatchRecord, T> change)
    {
        var record = Find(db, me.id, GameMode.Season) ?? throw Refuse(Reason.NotNow);
        var answer = change(record);
        Save(db, me.id, record);
        return answer;
    }
}

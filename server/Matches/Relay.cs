using Match;
using Net;
using static Net.GProtocol.AX;

namespace Server;

/// <summary>The match server: admits persons to their seats, and keeps the simulated matches.</summary>
sealed partial class Relay : Handlers
{
    Rooms rooms => Memory<Rooms>();
    Matches matches => Feature<Matches>();

    /// <summary>Of the client that has sent this message; null once its match is over.</summary>
    Seat? seat => rooms.Find(connection);

    [BeforeSignIn]
    public A_ACCOUNT_LOGIN R_ACCOUNT_LOGIN(R_ACCOUNT_LOGIN m)
    {
        if (connection.account != 0)
            throw Refuse(Reason.NotNow);
        int id = Feature<Login>().Identify(m.playerID);
        var open = rooms.Find(m.matchUID)?.seats.FirstOrDefault(seat => seat.isOpen && seat.account == id);
        var taken = open ?? throw Refuse(A_ACCOUNT_LOGIN.noSeat);
        // He is back before his last connection was seen to close.
        if (taken.connection != null)
            OnLeft(taken);
        SetLeft(taken, hasLeft: false);
        call.SignIn(id);
        AfterCommit(() => rooms.Sit(taken, connection));
        return new()
        {
            accountID = id,
            address = connection.address,
            port = (ushort)call.servers.ports.match,
        };
    }

    /// <summary>A match that is only being set up is not kept yet: what is kept then is an earlier one.</summary>
    void SetLeft(Seat seat, bool hasLeft)
    {
        if (seat.room.setUp == null)
            KeptMatches.SetLeft(db, seat.account, seat.room.mode, hasLeft);
    }

    protected internal override void OnDisconnected()
    {
        if (seat is not { } left)
            return;
        OnLeft(left);
        SetLeft(left, hasLeft: true);
        matches.AwaitReturn(left);
    }

    void OnLeft(Seat left)
    {
        rooms.Vacate(left);
        if (left.room.setUp != null)
            Feature<FriendlyRooms>().Leave(left);
        else if (left.room.referee is { } referee)
        {
            referee.Leave(left.side, Calendar.clock);
            Deliver(left.room);
        }
    }

    public void N_USER_STATUS(N_USER_STATUS m)
    {
        if (seat is not { room: var room } from)
            return;
        if (m.userState == MatchPlayerStatus.Init)
        {
            Push(room.DataFor(from.side));
            if (room.setUp != null)
                Feature<FriendlyRooms>().OnArrived(from);
        }
        else if (room.referee != null)
            Hear(m);
        else if (room.setUp == null)
            room.isUnderWay = true;
    }

    Seat? simulating => seat is { room: { isLive: false, setUp: null } } from ? from : null;

    public void N_MATCH_TURN_END(N_MATCH_TURN_END m)
    {
        if (simulating is not { room.record: var record } from)
            return;
        try
        {
            new Keeper(record).EndTurn(m.turn);
        }
        catch (Refusal)
        {
            from.room.isBroken = true;
            throw;
        }
        KeptMatches.Save(db, from.account, record);
    }

    public A_MATCH_INNING_CHANGE R_MATCH_INNING_CHANGE(R_MATCH_INNING_CHANGE m) =>
        new() { half = Keep(keeper => keeper.ChangeInning(m.report)) };

    public A_MATCH_PLAYER_CHANGE R_MATCH_PLAYER_CHANGE(R_MATCH_PLAYER_CHANGE m) =>
        new() { granted = Keep(keeper => keeper.ChangePlayers(m.wanted)) };

    T Keep<T>(Func<Keeper, T> change)
    {
        var from = simulating ?? throw Refuse(Reason.NotNow);
        var answer = change(new Keeper(from.room.record));
        KeptMatches.Save(db, from.account, from.room.record);
        return answer;
    }

    /// <summary>
    /// To end a match that the record doesn't decide is to give it up. One that ends too soon stays open, and one of which a report was
    /// refused counts for nobody.
    /// </summary>
    public void N_MATCH_END(N_MATCH_END m)
    {
        if (simulating is not { room.record: var record } from)
            return;
        if (record.isOver && !KeptMatches.HasLasted(db, from.account, record))
            throw Refuse(Reason.NotNow);
        if (from.room.isBroken && !record.isOver)
            matches.CallOff(from);
        else
            matches.Finish(from, gaveUp: !record.isOver);
    }
}

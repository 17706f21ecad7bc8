using Match;
using Net;
using static Net.GProtocol;

namespace Server;

/// <summary>One side of a match on the relay.</summary>
sealed class Seat(Room room, FieldType side)
{
    public readonly Room room = room;
    public readonly FieldType side = side;

    /// <summary>Its owner may sign in. The computer plays a side that is not open.</summary>
    public bool isOpen;
    public Connection? connection;

    /// <summary>Counts the logins, so that the timer of an absence can tell that it is over.</summary>
    public int visits;

    /// <summary>Its owner has not left by the menu, but lost a connection.</summary>
    public bool isCutOff;

    public int account => room.record.Side(side).userID;
    public Seat other => room[side.Other()];
}

/// <summary>A match on the relay, from the moment that the game server names it.</summary>
sealed class Room
{
    public readonly int uid;
    public readonly MatchRecord record;
    public readonly Seat away,
        home;

    /// <summary>Of a friendly match that has not been started.</summary>
    public SetUp? setUp;

    /// <summary>Of a live match that has been started.</summary>
    public Referee? referee;

    /// <summary>The live match is over. Who was cut off shortly before may still come back for his result.</summary>
    public bool isDecided;

    /// <summary>A client has begun to simulate it.</summary>
    public bool isUnderWay;

    /// <summary>A report of it was refused, so its record can't come to an end.</summary>
    public bool isBroken;

    public Room(int uid, MatchRecord record)
    {
        (this.uid, this.record) = (uid, record);
        (away, home) = (new(this, FieldType.Away), new(this, FieldType.Home));
    }

    public Seat this[FieldType side] => side == FieldType.Home ? home : away;
    public Seat[] seats => [away, home];
    public GameMode mode => record.match.matchMode;
    public bool isLive => record.match.matchStyle != PlayStyle.Simul;

    public AX.E_MATCH_DATA DataFor(FieldType side) =>
        new()
        {
            state = referee?.netStatus ?? (isUnderWay ? MatchNetStatus.NetSimul : MatchNetStatus.Init),
            match = (referee?.told ?? record).For(side),
        };
}

/// <summary>What host and guest have agreed on so far.</summary>
sealed class SetUp
{
    public bool isInvited;

    /// <summary>The guest shows on the set-up screen; also a computer manager does.</summary>
    public bool hasGuest;
    public bool isGuestReady;

    /// <summary>He was offline when the match was opened, so the host's client plays his side.</summary>
    public bool isGuestAway;

    /// <summary>Counts the invitations, so that the timer of one can tell that it has been withdrawn.</summary>
    public int invitations;

    /// <summary>The guest is gone, and may be invited again.</summary>
    public void Reset() => isInvited = hasGuest = isGuestReady = false;
}

/// <summary>All matches on the relay. They are not stored: only a match's record outlives the servers.</summary>
sealed class Rooms
{
    readonly Dictionary<int, Room> byUID = [];
    readonly Dictionary<Connection, Seat> byConnection = [];

    // Not from 1: a client that has outlived the servers must not name somebody's new match.
    int lastUID = Tickets.NewToken() / 2;

    public int count => byUID.Count;

    public int NextUID() => ++lastUID;

    public void Add(Room room) => byUID[room.uid] = room;

    public Room? Find(int uid) => byUID.GetValueOrDefault(uid);

    public bool Holds(Room room) => byUID.ContainsKey(room.uid);

    public Seat? Find(Connection connection) => byConnection.GetValueOrDefault(connection);

    /// <summary>The open seats of an account.</summary>
    public List<Seat> Of(int account) =>
        [.. byUID.Values.SelectMany(static room => room.seats).Where(seat => seat.isOpen && seat.account == account)];

    public void Sit(Seat seat, Connection connection)
    {
        Vacate(seat);
        byConnection[connection] = seat;
        seat.connection = connection;
        seat.visits++;
        seat.isCutOff = false;
    }

    public void Vacate(Seat seat)
    {
        if (seat.connection != null)
            byConnection.Remove(seat.connection);
        seat.connection = null;
    }

    /// <summary>A room goes with its last open seat.</summary>
    public void Close(Seat seat)
    {
        Vacate(seat);
        seat.isOpen = false;
        if (!seat.other.isOpen)
            byUID.Remove(seat.room.uid);
    }
}

using Net;
using static Net.GProtocol.AX;

namespace Server;

// Live matches: between the connections and the referee. Passing a message on takes no transaction.
partial class Relay
{
    const double tickSeconds = 1;

    /// <summary>Far more than any half inning brings that is played.</summary>
    const int mostRunsOfHalf = 100;

    /// <summary>The clients are expected from now on.</summary>
    internal void StartReferee(Room room)
    {
        AfterCommit(() =>
            room.referee = new(room.record, room.seats.Where(static seat => seat.isOpen).Select(static seat => seat.side), Calendar.clock)
        );
        Later(tickSeconds, (Relay relay) => relay.Tick(room));
    }

    void Tick(Room room)
    {
        if (!rooms.Holds(room))
            return;
        // Not with the transaction: after an error the match must still time out.
        call.servers.Schedule(tickSeconds, (Relay relay) => relay.Tick(room));
        room.referee!.Tick(Calendar.clock);
        Deliver(room);
    }

    void Hear(Notice message)
    {
        if (seat is not { room: { referee: { } referee } room } from)
            return;
        referee.Hear(from.side, message, Calendar.clock);
        Deliver(room);
    }

    void Deliver(Room room)
    {
        var referee = room.referee!;
        foreach (var (side, message) in referee.outbox)
            if (room[side].connection is { } there)
                Push(there, message);
        referee.outbox.Clear();
        foreach (var side in referee.dismissed)
            room[side].connection?.Close();
        referee.dismissed.Clear();
        if (room.record.runsOfHalf > mostRunsOfHalf)
            CallOff(room);
        // One that was over too soon is booked by a later tick.
        if (referee.step != Referee.Step.End || !HasLasted(room))
            return;
        foreach (var taken in room.seats.Where(static seat => seat.isOpen))
            if (referee.IsIn(taken.side))
                matches.Finish(taken, gaveUp: false);
            else if (!room.isDecided)
                Later(Matches.returnSeconds, (Relay relay) => relay.OnMissedEnd(taken));
        AfterCommit(() => room.isDecided = true);
    }

    bool HasLasted(Room room) =>
        Array.Find(room.seats, static seat => seat.isOpen) is not { } taken || KeptMatches.HasLasted(db, taken.account, room.record);

    /// <summary>Somebody's client says what he likes, so the match counts for nobody.</summary>
    void CallOff(Room room)
    {
        foreach (var taken in room.seats.Where(static seat => seat.isOpen))
        {
            taken.connection?.Close();
            matches.CallOff(taken);
        }
    }

    /// <summary>Whoever was not there at the end has had the time to come back for his result.</summary>
    void OnMissedEnd(Seat missing)
    {
        if (!missing.isOpen)
            return;
        missing.connection?.Close();
        missing.isCutOff = true;
        matches.Finish(missing, gaveUp: true);
    }

    public void N_MATCH_SYNC(N_MATCH_SYNC m) => Hear(m);

    public void N_MATCH_LATENCY(N_MATCH_LATENCY m) => Hear(m);

    public void N_MATCH_READY2HIT_BATTER(N_MATCH_READY2HIT_BATTER m) => Hear(m);

    public void N_MATCH_READY2HIT_PITCHER(N_MATCH_READY2HIT_PITCHER m) => Hear(m);

    public void N_MATCH_BALL_COUNT(N_MATCH_BALL_COUNT m) => Hear(m);

    public void N_MATCH_SWITCH_DEFFORM(N_MATCH_SWITCH_DEFFORM m) => Hear(m);

    public void N_MATCH_BUNT(N_MATCH_BUNT m) => Hear(m);

    public void N_MATCH_SWING(N_MATCH_SWING m) => Hear(m);

    public void N_MATCH_HIT(N_MATCH_HIT m) => Hear(m);

    public void N_MATCH_THROWEND(N_MATCH_THROWEND m) => Hear(m);

    public void N_MATCH_ATTACKER_BASE_REACH(N_MATCH_ATTACKER_BASE_REACH m) => Hear(m);

    public void N_MATCH_ATTACKER_CHANGE_TOBASE(N_MATCH_ATTACKER_CHANGE_TOBASE m) => Hear(m);

    public void N_MATCH_DEFENDER_THROW(N_MATCH_DEFENDER_THROW m) => Hear(m);

    public void N_MATCH_DEFENDER_RUN_TO_BASE(N_MATCH_DEFENDER_RUN_TO_BASE m) => Hear(m);

    public void N_MATCH_DEFENDER_BASE_REACH(N_MATCH_DEFENDER_BASE_REACH m) => Hear(m);

    public void N_MATCH_DEFENDER_BASE_TAG(N_MATCH_DEFENDER_BASE_TAG m) => Hear(m);

    public void N_MATCH_TAG(N_MATCH_TAG m) => Hear(m);

    public void N_MATCH_FORMATION_BEHAV(N_MATCH_FORMATION_BEHAV m) => Hear(m);

    public void N_MATCH_PAUSE(N_MATCH_PAUSE m) => Hear(m);

    public void N_MATCH_PLAYER_CHANGE(N_MATCH_PLAYER_CHANGE m) => Hear(m);
}

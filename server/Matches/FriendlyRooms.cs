using Match;
using Mission;
using Net;
using static Net.GProtocol;
using static Net.GProtocol.AX;

namespace Server;

/// <summary>Friendly matches on the relay: the invitation, the set-up, and going on with one that was left. The host plays at home.</summary>
sealed class FriendlyRooms : RelayMode
{
    /// <summary>How long a computer manager takes to accept, and then to get ready.</summary>
    const double managerSeconds = 2;

    /// <summary>Friendly matches cost nothing, so they pay little, and only the first ones of a day.</summary>
    const int winGold = 300,
        otherGold = 100,
        paidMatchesADay = 10;

    internal override GameMode mode => GameMode.ExerciseMatch;

    Rooms rooms => Memory<Rooms>();
    Matches matches => Feature<Matches>();

    /// <summary>The sender's seat in a match that is still being set up.</summary>
    Seat? seat => rooms.Find(connection) is { room.setUp: not null } found ? found : null;
    Room? hosted => seat is { side: FieldType.Home } host ? host.room : null;

    /// <summary>Opens a match against a friend and sends the host to the relay: proposed as a live one if the friend is online, else simulated.</summary>
    internal void Create(Account host, Account friend)
    {
        if (host.id == friend.id)
            throw Refuse(Reason.Wrong);
        var offered = Friend.Utility.GetMatchMode(IsOnline(friend));
        var record = matches.NewRecord(mode, Friend.Utility.GetPlayStyle(offered), friend, host);
        record.match.playInning = record.match.startInning = Friend.Utility.GetStartInning(offered);
        foreach (var earlier in SeatsOf(host.id).Where(static seat => seat.room.setUp != null))
            Leave(earlier);
        matches.Send(new Room(rooms.NextUID(), record) { setUp = new() { isGuestAway = !IsOnline(friend) } }.home);
    }

    List<Seat> SeatsOf(int account) => rooms.Of(account).FindAll(seat => seat.room.mode == mode);

    Seat? StartedSeat(int account) => SeatsOf(account).Find(static seat => seat.room.setUp == null);

    /// <summary>
    /// Whether to ask him if he wants to go on with the match that he has left: once. A simulated match can always go on, a live one
    /// while its room is open.
    /// </summary>
    internal bool OfferToContinue(int account) => CanContinue(account) && KeptMatches.Offer(db, account, mode);

    bool CanContinue(int account) =>
        KeptMatches.Find(db, account, mode) is { } record && (record.match.matchStyle == PlayStyle.Simul || StartedSeat(account) != null);

    public void N_EXERCISE_MATCH_CONTINUE(GX.N_EXERCISE_MATCH_CONTINUE m)
    {
        if (StartedSeat(me.id) is { } kept)
            matches.Send(kept);
        else if (KeptMatches.Find(db, me.id, mode) is { match.matchStyle: PlayStyle.Simul } record)
            matches.Send(new Room(rooms.NextUID(), record) { isUnderWay = true }.home);
        else
            Push(new E_MATCH_SERVER { result = Reason.NotNow });
    }

    public A_EXERCISE_INVITE R_EXERCISE_INVITE(R_EXERCISE_INVITE m)
    {
        if (hosted is not { isLive: true, setUp: { hasGuest: false, isInvited: false } setUp } room)
            throw Refuse(Reason.NotNow);
        var guest = Who(room.away.account);
        // He may have removed the host from his friends since the room was opened.
        if (!IsOnline(guest) || !Feature<Friends>().AreFriends(me.id, guest.id))
            throw Refuse(A_EXERCISE_INVITE.guestIsOffline);
        int invitation = setUp.invitations + 1;
        AfterCommit(() => (setUp.isInvited, setUp.invitations) = (true, invitation));
        if (guest.computer)
            Later(managerSeconds, (FriendlyRooms friendly) => friendly.OnManagerAccepts(room, invitation));
        else
            Invite(room);
        return new();
    }

    void Invite(Room room)
    {
        var match = room.record.match;
        var (address, port) = matches.RelayFor(room.away.account);
        var invite = new InviteInfo
        {
            userKey = me.id,
            userName = me.name,
            teamTID = me.team,
            playStyle = match.matchStyle,
            countRule = match.ballCountRule,
            playInning = Friend.Utility.startPlusInnings - match.startInning,
            matchUID = room.uid,
            svrAdress = address,
            svrPort = port,
        };
        AfterCommit(() => room.away.isOpen = true);
        Push(room.away.account, new GX.E_EXERCISE_INVITE { invite = invite });
    }

    void OnManagerAccepts(Room room, int invitation)
    {
        if (room.setUp is not { isInvited: true } setUp || setUp.invitations != invitation)
            return;
        OnArrived(room.away);
        Later(managerSeconds, (FriendlyRooms friendly) => friendly.SetReady(room, true));
    }

    public void N_EXERCISE_INVITE_CANCEL(N_EXERCISE_INVITE_CANCEL m)
    {
        if (hosted is { } room)
            Withdraw(room);
    }

    void Withdraw(Room room)
    {
        // A guest who has signed in already is no longer asked.
        if (room is not { setUp: { isInvited: true } setUp, away.connection: null })
            return;
        AfterCommit(() => setUp.isInvited = false);
        Push(room.away.account, new GX.E_EXERCISE_INVITE_CANCEL());
        matches.Close(room.away);
    }

    public void N_EXERCISE_INVITE_REFUSE(GX.N_EXERCISE_INVITE_REFUSE m)
    {
        if (rooms.Find(m.matchUID) is not { setUp: { isInvited: true } setUp } room || room.away.account != me.id)
            return;
        setUp.isInvited = false;
        matches.Close(room.away);
        Tell(room.home, new E_EXERCISE_INVITE_REFUSE { refuseType = m.btRefuseType });
    }

    internal void OnArrived(Seat arrived)
    {
        // Told again and again, the host would be held up by the notice.
        if (arrived is not { side: FieldType.Away, room: { setUp: { hasGuest: false } setUp } room })
            return;
        (setUp.isInvited, setUp.hasGuest, setUp.isGuestReady) = (false, true, false);
        TellBoth(room, new E_USER_STATUS { away = MatchPlayerStatus.Init, home = MatchPlayerStatus.Init });
    }

    /// <summary>The guest may be invited again; without its host the match is off.</summary>
    internal void Leave(Seat left)
    {
        var room = left.room;
        if (left.side == FieldType.Home)
        {
            Withdraw(room);
            Tell(room.away, new E_USER_STATUS { away = MatchPlayerStatus.Init, home = MatchPlayerStatus.Disconnect });
            matches.Close(room.home);
        }
        else
            Tell(room.home, new E_USER_STATUS { away = MatchPlayerStatus.Disconnect, home = MatchPlayerStatus.Init });
        AfterCommit(room.setUp!.Reset);
        matches.Close(room.away);
    }

    /// <summary>Whether the other one may be told more. No referee counts yet what the two send each other.</summary>
    bool MayTell(Seat other) =>
        other.connection is not { } there || there.peer.Equals(connection.peer) || call.servers.news.Take(connection.peer);

    public void N_EXERCISE_PITCHER_SELECT(N_EXERCISE_PITCHER_SELECT m)
    {
        if (seat is not { room: var room } from)
            return;
        var (team, match) = (room.record.Side(from.side), room.record.match);
        if (MatchRecord.Find(team, m.nPitcherID) is not { pitcherIndex: < Matches.starterCount } starter)
        {
            Push(new E_EXERCISE_PITCHER_SELECT { result = Reason.Wrong });
            return;
        }
        if (!MayTell(from.other))
        {
            Push(new E_EXERCISE_PITCHER_SELECT { result = Reason.NotNow });
            return;
        }
        MatchRecord.SetStarter(team, starter.pitcherIndex);
        TellBoth(room, new E_EXERCISE_PITCHER_SELECT { awayStarter = match.away.starter, homeStarter = match.home.starter });
    }

    public void N_EXERCISE_MATCHSTYLE(N_EXERCISE_MATCHSTYLE m)
    {
        bool isLive = m.ePlayerStyle != PlayStyle.Simul;
        bool isKnown = Friend.Utility.FindMatchMode(m.ePlayerStyle, m.eBallCountRule, m.btPlayInning) != null;
        // Only one client can simulate a match, so a person who has been invited would have nothing to see.
        if (!isKnown || hosted is not { } room || (!isLive && room.away.isOpen) || !MayTell(room.away))
        {
            Push(new E_EXERCISE_MATCHSTYLE { result = Reason.NotNow });
            return;
        }
        bool wasLive = room.isLive;
        var match = room.record.match;
        (match.matchStyle, match.ballCountRule) = (m.ePlayerStyle, m.eBallCountRule);
        match.playInning = match.startInning = Friend.Utility.startPlusInnings - m.btPlayInning;
        if (isLive != wasLive)
        {
            // The client chooses its play module when it reads the match data.
            room.setUp!.Reset();
            Push(room.DataFor(FieldType.Home));
        }
        TellBoth(room, Style<E_EXERCISE_MATCHSTYLE>(match));
    }

    static E Style<E>(KeptMatch match)
        where E : StyleEvent, new() =>
        new()
        {
            playStyle = match.matchStyle,
            startInning = match.startInning,
            gameRule = match.ballCountRule,
        };

    public void N_EXERCISE_MATCHREADY(N_EXERCISE_MATCHREADY m)
    {
        if (seat is { side: FieldType.Away, room: { setUp.hasGuest: true } room } && MayTell(room.home))
            SetReady(room, m.btReadyState != 0);
        else
            Push(new E_EXERCISE_MATCHREADY { result = Reason.NotNow });
    }

    void SetReady(Room room, bool isReady)
    {
        if (room.setUp is not { hasGuest: true } setUp)
            return;
        setUp.isGuestReady = isReady;
        TellBoth(room, new E_EXERCISE_MATCHREADY { isReady = isReady });
    }

    public void N_EXERCISE_MATCHSTART(N_EXERCISE_MATCHSTART m)
    {
        if (hosted is not { } room || (room.isLive && room.setUp is { isGuestReady: false, isGuestAway: false }))
        {
            Push(new E_EXERCISE_MATCHSTART { result = Reason.NotNow });
            return;
        }
        foreach (var taken in room.seats.Where(static seat => seat.isOpen))
        {
            // A person has one unfinished friendly match at most.
            if (StartedSeat(taken.account) is { } earlier)
                matches.Close(earlier);
            KeptMatches.Begin(db, taken.account, room.record);
        }
        if (room.isLive)
            Feature<Relay>().StartReferee(room);
        else
            // A simulation starts from the record's counters, and those name the starter.
            Push(room.DataFor(FieldType.Home));
        TellBoth(room, Style<E_EXERCISE_MATCHSTART>(room.record.match));
        AfterCommit(() => room.setUp = null);
    }

    internal override EventWithResult? Finish(Account who, MatchEnd end)
    {
        if (end.gaveUp)
            return null;
        bool isPaid = Progress.Today(who, MissionKind.FriendGame) < paidMatchesADay;
        int gold =
            !isPaid ? 0
            : end.result == MatchResult.Win ? winGold
            : otherGold;
        who.gold += gold;
        return new E_EXERCISE_MATCHEND
        {
            gainMoney = gold,
            gainExpPoint = isPaid ? Progress.Played(who, mode, end.stats) : 0,
            gold = who.gold,
            cash = who.cash,
            expPoint = who.exp,
            final = end.ToResult(),
        };
    }

    void Tell(Seat to, Body message)
    {
        if (to.connection is { } there)
            Push(there, message);
    }

    void TellBoth(Room room, Body message)
    {
        Tell(room.away, message);
        Tell(room.home, message);
    }
}

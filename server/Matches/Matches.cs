using Match;
using Net;
using static Net.GProtocol;

namespace Server;

/// <summary>
/// Opens the relay's matches and ends them. A person's row in <see cref="KeptMatches"/> stands for a match that is not booked yet,
/// so each is booked once, also when the servers stop in between.
/// </summary>
sealed class Matches : Handlers
{
    /// <summary>Who is not in his seat after this long has given up.</summary>
    internal const int returnSeconds = 60;

    /// <summary>
    /// The clients load what they show anew when a day begins. Whoever is just sent to his seat then has not given up: he has as long
    /// as a client tries to reach the relay.
    /// </summary>
    const int newDaySeconds = 15;

    /// <summary>How long a live friendly match can still be continued.</summary>
    const int friendlyReturnSeconds = 30 * 60;
    const int clearWeather = 1;
    const int textTicketIsBack = 102000303,
        textCalledOff = 102000304,
        textLostAway = 102000305,
        textWonByDefault = 102000306;
    internal const int starterCount = 5;

    static readonly GameMode[] ratedModes = [GameMode.NetworkMatch_Action, GameMode.NetworkMatch_Simul];

    Rooms rooms => Memory<Rooms>();

    /// <summary>
    /// Opens a league or ranked match and sends its persons to the relay. In a league match only <see cref="Handlers.me"/> has a seat.
    /// Refuses a line-up that can't play. The mode's <see cref="RelayMode"/> is called at the end.
    /// </summary>
    /// <param name="adjust">Sets what the mode knows better: its match number, the first inning, the computer's level, ranks.</param>
    internal void Open(GameMode mode, Account away, Account home, Action<MatchRecord>? adjust = null)
    {
        bool isLive = mode == GameMode.NetworkMatch_Action;
        var record = NewRecord(mode, isLive ? PlayStyle.PlayAll : PlayStyle.Simul, away, home);
        adjust?.Invoke(record);
        record.match.playInning = record.match.startInning;
        var room = new Room(rooms.NextUID(), record);
        foreach (var (who, seat) in new[] { (away, room.away), (home, room.home) })
        {
            if (isLive ? who.computer : who.id != me.id)
                continue;
            GiveUpAll(who);
            KeptMatches.Begin(db, who.id, record);
            Send(seat);
        }
        if (isLive)
            Feature<Relay>().StartReferee(room);
    }

    internal MatchRecord NewRecord(GameMode mode, PlayStyle style, Account away, Account home)
    {
        var rules = new KeptMatch
        {
            matchMode = mode,
            matchStyle = style,
            gameLevel = GameLevel.Normal,
            startInning = 1,
            maxInning = (int)IngameCommonTBL.GetData(IngameCommonData.Limint_MaxInning),
            stadiumTID = Manage.Utility.GetStadiumTIDFromTeamTID(home.team),
            weatherTID = clearWeather,
        };
        var (awayInfo, homeInfo) = (Team(away, mode), Team(home, mode));
        var record = MatchRecord.Begin(0, rules, awayInfo, homeInfo);
        Describe(rules.away, away, awayInfo);
        Describe(rules.home, home, homeInfo);
        return record;
    }

    TeamInfo Team(Account who, GameMode mode)
    {
        var roster = UserData.Team(db, who).roster;
        var team = Factory.Team._Build_Team(who.team, roster, Chance.Play.Int(0, starterCount), true, 0, true);
        if (team is not { startPitcher: not null, hasBattingOrder: true })
            throw Refuse(Reason.Wrong);
        (team.userCode, team.teamName, team.countryCode, team.teamDecks) = (who.id, who.name, who.nation, roster.teamDecks);
        if (ratedModes.Contains(mode))
            team.seasonRecords = Feature<VersusRecords>().SeasonOf(who, mode, team.players.OfType<PlayerBase>());
        return team;
    }

    static void Describe(KeptTeam team, Account who, TeamInfo info)
    {
        team.experience = who.exp;
        team.pitcherPower = Manage.Power.Utility.GetTeamPower(info.GetLineupPitchers());
        team.batterPower = Manage.Power.Utility.GetTeamPower(info.GetLineupBatters());
    }

    /// <summary>Opens a seat and tells its owner where it is.</summary>
    internal void Send(Seat seat)
    {
        var (address, port) = RelayFor(seat.account);
        Push(
            seat.account,
            new E_MATCH_SERVER
            {
                matchUID = seat.room.uid,
                svrAdress = address,
                svrPort = port,
            }
        );
        AfterCommit(() =>
        {
            seat.isOpen = true;
            rooms.Add(seat.room);
        });
        AwaitReturn(seat);
    }

    /// <summary>The relay is where a person has reached the game server.</summary>
    internal (string address, ushort port) RelayFor(int account) =>
        (call.servers.Find(SERVER_TYPE.GSERVER, account)?.address ?? "", (ushort)call.servers.ports.match);

    /// <summary>Starts the time in which a person has to be in his seat.</summary>
    internal void AwaitReturn(Seat seat)
    {
        // By number, since a timer that held the room would keep it in memory long after its match is off.
        var (uid, side, visits) = (seat.room.uid, seat.side, seat.visits);
        bool canContinue = seat.room is { mode: GameMode.ExerciseMatch, referee: not null };
        Later(canContinue ? friendlyReturnSeconds : returnSeconds, (Matches matches) => matches.OnStayedAway(uid, side, visits));
    }

    void OnStayedAway(int uid, FieldType side, int visits)
    {
        if (rooms.Find(uid)?[side] is not { isOpen: true, connection: null } seat || seat.visits != visits)
            return;
        if (seat.room.mode != GameMode.ExerciseMatch)
        {
            // Whoever has left by the menu has given up in the lobby long ago.
            seat.isCutOff = true;
            Finish(seat, gaveUp: true);
        }
        else
            Close(seat);
    }

    internal void Finish(Seat seat, bool gaveUp)
    {
        var message = Book(seat.account, new(seat.room.record, seat.side, gaveUp), seat.isCutOff);
        if (!gaveUp && message != null && seat.connection is { } there)
            Push(there, message);
        Close(seat);
    }

    internal void Close(Seat seat) =>
        AfterCommit(() =>
        {
            rooms.Close(seat);
            seat.room.referee?.Leave(seat.side, Calendar.clock);
        });

    EventWithResult? Book(int account, MatchEnd end, bool isCutOff)
    {
        var mode = end.record.match.matchMode;
        end = end with
        {
            // Who leaves after the last out has played it to its end.
            gaveUp = end.gaveUp && !(end.record.isOver && KeptMatches.HasLasted(db, account, end.record)),
            hasOtherGivenUp = KeptMatches.HasOtherGivenUp(db, account, mode),
        };
        if (!KeptMatches.Close(db, account, mode))
            return null;
        if (end is { gaveUp: true, result: MatchResult.Lose })
            OnGivenUp(account, end, isCutOff);
        return ModeOf(mode)?.Finish(Who(account), end);
    }

    void OnGivenUp(int account, MatchEnd end, bool isCutOff)
    {
        bool isAway = call.signsIn == account || !IsSignedIn(account);
        if (isAway || isCutOff)
            db.Run($"INSERT OR IGNORE INTO lost_away VALUES ({account})");
        bool isRanked = end.record.match.matchMode == GameMode.NetworkMatch_Action;
        if (isRanked && KeptMatches.SetOtherGivenUp(db, end.opponent, account))
            ShowNotice(end.opponent, textWonByDefault);
    }

    /// <summary>Whoever left by the menu was told what it costs. One whose program or connection had ended learns it in the lobby.</summary>
    protected internal override void Summarize(A_MAINMENU_LOAD summary)
    {
        if (db.Run($"DELETE FROM lost_away WHERE account = {me.id}") > 0)
            ShowNotice(me.id, textLostAway);
    }

    RelayMode? ModeOf(GameMode mode)
    {
        var modes = Features.all.Where(static type => type.IsSubclassOf(typeof(RelayMode))).Select(call.Create).Cast<RelayMode>();
        return modes.LastOrDefault(feature => feature.mode == mode);
    }

    internal void CallOff(Seat seat)
    {
        CallOff(Who(seat.account), seat.room.mode);
        Close(seat);
    }

    /// <summary>A match that can't be finished through no fault of its player counts for nobody, and its ticket comes back.</summary>
    void CallOff(Account who, GameMode mode)
    {
        KeptMatches.Close(db, who.id, mode);
        var ticket = ModeOf(mode)?.ticket;
        if (ticket is { } paid)
            Mail(who.id, MailKind.Versus, [new(paid.item, paid.cost)]);
        ShowNotice(who.id, ticket != null ? textTicketIsBack : textCalledOff);
    }

    /// <summary>A person who turns up in the lobby or at the login has left his league or ranked match for good.</summary>
    protected internal override void CatchUp(Account who)
    {
        // A new day may also begin while he plays, or is about to.
        if (!rooms.Of(who.id).Exists(static seat => seat.connection != null || IsAwaitedOnNewDay(seat)))
            GiveUpAll(who);
    }

    static bool IsAwaitedOnNewDay(Seat seat) => seat.visits == 0 && now - Calendar.StartOf(Calendar.day) is >= 0 and < newDaySeconds;

    /// <summary>Whoever leaves a match by the menu keeps this connection.</summary>
    protected internal override void OnDisconnected()
    {
        if (connection.server == SERVER_TYPE.GSERVER)
            rooms.Of(me.id).ForEach(static seat => seat.isCutOff = true);
    }

    /// <summary>His client has lost the relay, and brings him back to the lobby.</summary>
    internal void OnRelayLost(Account who)
    {
        foreach (var seat in rooms.Of(who.id).Where(static seat => seat.connection == null))
            seat.isCutOff = true;
    }

    void GiveUpAll(Account who)
    {
        var seats = rooms.Of(who.id);
        foreach (var mode in ratedModes)
        {
            if (seats.Find(seat => seat.room.mode == mode) is { } seat)
                Finish(seat, gaveUp: true);
            else if (KeptMatches.Find(db, who.id, mode) is not { } record)
                continue;
            else if (!KeptMatches.HasLeft(db, who.id, mode))
                CallOff(who, mode);
            else
                Book(
                    who.id,
                    new(record, record.match.home.userID == who.id ? FieldType.Home : FieldType.Away, gaveUp: true),
                    isCutOff: true
                );
        }
    }
}

/*
 * Plays friendly and ranked matches through running servers with bare clients, and checks what the
 * clients are told, which rooms stay in memory and what is booked on the accounts. A test enters
 * seats, opens a match with OpenFriendly or OpenRanked, sits down at its uid and then talks over
 * relay and game, the two connections of a seat. The servers move when they are stepped: by the
 * test, by Wait or PlayUntil, or by the callback each seat is given. Restart replaces the servers
 * over the same home, so players have to be entered again after it.
 */
using System.Net;
using Bench;
using Bench.Relay;
using Engine;
using Match;
using Net;
using Server;
using static Net.GProtocol;
using static Net.GProtocol.AX;

namespace Tests.ServerSide;

/// <summary>Seats, friendly set-ups and the booking of matches, with bare clients and the real tables.</summary>
public sealed class RelayTests : EngineTest
{
    /// <summary>
    /// In order of entry, so entered[0] stays the first seat of a test even when a restart has
    /// added more.
    /// </summary>
    readonly List<BareSeat> entered = [];
    Servers servers;

    public RelayTests()
    {
        ServerProcess.LoadTables();
        servers = Driver.StockedHome.Start(home);
    }

    /// <summary>
    /// The callback reads the field at each call, so a seat steps whichever servers are current,
    /// but its ports are fixed when it is made. Entering a name again gives the same account on new
    /// connections.
    /// </summary>
    BareSeat Enter(string name, IPAddress? from = null)
    {
        entered.Add(new(name, servers.ports.game, servers.ports.match, () => servers.Step(1), from));
        return entered[^1];
    }

    /// <summary>
    /// The old servers have to let go of the home before the new ones open it. Rooms in memory end
    /// with them, so a match is known afterwards only by what was kept in the home.
    /// </summary>
    void Restart()
    {
        servers.Dispose();
        servers = Servers.Start(home);
    }

    /// <summary>Lets the servers see all that has been sent, and then the time go by.</summary>
    void Wait(int seconds)
    {
        // Step says whether there was anything to do, so the loop ends when all is handled. The
        // single step after the skip lets deadlines that have passed take effect. Wait(0) serves
        // to have the servers notice a closed connection.
        while (servers.Step(20)) { }
        Clock.Skip(TimeSpan.FromSeconds(seconds));
        servers.Step();
    }

    /// <summary>
    /// Makes the two friends first, then creates the room on the servers in the host's name instead
    /// of by a message. The uid comes from what the host is told on his game connection. The friend
    /// is an account id, of a player or of a manager.
    /// </summary>
    int OpenFriendly(BareSeat host, int friend)
    {
        Driver.FriendHands.Befriend(servers.db, host.account, friend);
        servers.Run((FriendlyRooms rooms) => rooms.Create(rooms.call.me, rooms.call.Find(friend)!), host.account);
        return host.game.Get<E_MATCH_SERVER>().matchUID;
    }

    /// <summary>
    /// Pairs the two directly, after both have loaded their page as a real client would. Both are
    /// seated and ready on return, so the match goes on as soon as the servers and the seats are
    /// stepped.
    /// </summary>
    int OpenRanked(BareSeat away, BareSeat home)
    {
        away.game.Ask(new R_PVPACTION_LOAD());
        home.game.Ask(new R_PVPACTION_LOAD());
        LiveServer.OpenRanked(servers, away.account, home.account, innings: 1);
        int uid = home.game.Get<E_MATCH_SERVER>().matchUID;
        foreach (var seat in new[] { away, home })
        {
            seat.Sit(uid);
            seat.Say(MatchPlayerStatus.Ready);
        }
        return uid;
    }

    /// <summary>
    /// Steps the servers and then each seat in turn until the condition holds, which is also
    /// checked before the first step. A seat that is not passed in does not play, which is how a
    /// test keeps somebody away.
    /// </summary>
    void PlayUntil(Func<bool> holds, params BareSeat[] seats)
    {
        for (int steps = 0; !holds(); steps++)
        {
            // Turns a match that never gets there into a failure instead of an endless loop.
            Assert.InRange(steps, 0, 20_000);
            servers.Step(1);
            Array.ForEach(seats, static seat => seat.Step());
        }
    }

    /// <summary>Wins, losses and draws.</summary>
    static (int, int, int) Results(BareSeat seat)
    {
        var week = seat.game.Ask(new R_PVPACTION_LOAD());
        return (week.win, week.lose, week.draw);
    }

    /// <summary>
    /// Takes the first manager in the wanted state. Without one, First throws and the test stops
    /// here.
    /// </summary>
    int Manager(bool isOnline) => Managers.All(servers.db).First(manager => Managers.IsOnline(manager.id) == isOnline).id;

    static N_EXERCISE_MATCHSTYLE Style(PlayStyle style, byte innings) => new() { ePlayerStyle = style, btPlayInning = innings };

    /// <summary>
    /// Goes through admission step by step: a seat needs the right uid, an invitation that is still
    /// open, and a game connection on which the player is signed in.
    /// </summary>
    [Fact]
    public void Only_who_is_signed_in_and_has_a_seat_or_an_invitation_is_admitted()
    {
        var (host, guest, stranger) = (Enter("host"), Enter("guest"), Enter("stranger"));
        int uid = OpenFriendly(host, guest.account);
        // Three ways to have no seat: the stranger has nothing to do with the match, the guest is
        // not invited yet, and the host names a uid that is not his.
        Assert.Equal(Enumerable.Repeat(AX.A_ACCOUNT_LOGIN.noSeat, 3), new[] { stranger.Login(uid), guest.Login(uid), host.Login(uid + 1) });
        Assert.Equal(Reason.NotSignedIn, stranger.relay.Ask(new R_EXERCISE_INVITE()).result);

        host.Sit(uid);
        host.relay.Ask(new R_EXERCISE_INVITE());
        var invite = guest.game.Get<GX.E_EXERCISE_INVITE>().invite;
        Assert.Equal((host.account, 3, uid), (invite.userKey, invite.playInning, invite.matchUID));
        stranger.game.Send(new GX.N_EXERCISE_INVITE_REFUSE { matchUID = uid });
        // The answer to this request shows that the refusal sent before it on the same connection
        // has been handled. The refusal the host reads next is therefore the guest's, and the
        // stranger's was dropped.
        stranger.game.Ask(new R_USER_LOGIN());
        guest.game.Send(new GX.N_EXERCISE_INVITE_REFUSE { matchUID = uid, btRefuseType = refusedAutomatically });
        Assert.Equal(refusedAutomatically, host.relay.Get<E_EXERCISE_INVITE_REFUSE>().refuseType);
        Assert.Equal(AX.A_ACCOUNT_LOGIN.noSeat, guest.Login(uid));

        // The refusal used up the first invitation, so a second one is needed. It outlives the
        // guest's game connection: without that connection he is not recognised, and with a new
        // one he is let in.
        host.relay.Ask(new R_EXERCISE_INVITE());
        guest.game.Close();
        Wait(0);
        Assert.Equal(Reason.Wrong, guest.Login(uid));
        Assert.Equal(0, Enter("guest").Login(uid));
        // The id a client signs in with must not stand in the account table as it was sent.
        Assert.False(servers.db.Any($"SELECT 1 FROM account WHERE player = 'guest'"));
    }

    /// <summary>While his machine has told the players on others so much that it has to wait.</summary>
    [OtherMachineFact]
    public void A_host_can_repeat_a_refused_invitation_and_withdraw_one_at_any_time()
    {
        var (host, guest) = (Enter("host", OtherMachine.address), Enter("guest"));
        host.Sit(OpenFriendly(host, guest.account));
        UseUpNews();
        // An invitation that is put off leaves nothing behind, so the same request succeeds once
        // some frames have refilled the allowance.
        Assert.Equal(Reason.NotNow, host.relay.Ask(new R_EXERCISE_INVITE()).result);
        Frames(50);
        Assert.Equal(0, host.relay.Ask(new R_EXERCISE_INVITE()).result);
        guest.game.Get<GX.E_EXERCISE_INVITE>();
        // With the allowance used up again, the withdrawal still has to reach the guest, or he
        // would keep an invitation to nothing.
        UseUpNews();
        host.relay.Send(new N_EXERCISE_INVITE_CANCEL());
        guest.game.Get<GX.E_EXERCISE_INVITE_CANCEL>();

        void UseUpNews()
        {
            // Take returns false when nothing is left for that address, so the loop ends with the
            // allowance empty.
            while (servers.news.Take(OtherMachine.address)) { }
        }
    }

    /// <summary>
    /// The guest sends 600 messages that would each be news for the host. The host may be told only
    /// a part of them, but not nothing.
    /// </summary>
    [OtherMachineFact]
    public void A_set_up_can_not_flood_the_one_on_another_machine()
    {
        var (host, guest) = (Enter("host"), Enter("guest", OtherMachine.address));
        int uid = OpenFriendly(host, guest.account);
        host.Sit(uid);
        host.relay.Ask(new R_EXERCISE_INVITE());
        // Indexes 0 to 4 are those that may start. Going round among them makes each choice a
        // change, so that none can be passed over as a repetition.
        var starters = guest.Sit(uid)!.match.away.players.FindAll(static card => card.pitcherIndex is >= 0 and < 5);
        for (int i = 0; i < 300; i++)
        {
            guest.relay.Send(new N_EXERCISE_PITCHER_SELECT { nPitcherID = starters[i % starters.Count].cardTID });
            guest.Say(MatchPlayerStatus.Init);
        }
        Wait(0);
        host.relay.Pump();
        int told = 0;
        while (host.relay.TryNext(out _))
            told++;
        Assert.InRange(told, 50, 150);
    }

    /// <summary>
    /// All twenty come from one address, so a limit on new accounts per address must leave room for
    /// them. An account of 0 would mean that none was founded.
    /// </summary>
    [OtherMachineFact]
    public void Friends_behind_one_address_all_found_their_teams()
    {
        for (int i = 0; i < 20; i++)
            Assert.NotEqual(0, Enter($"friend {i}", OtherMachine.address).account);
    }

    [Fact]
    public void Who_plays_a_match_is_the_last_to_make_room_for_others()
    {
        var (away, home) = (Enter("away"), Enter("home"));
        OpenRanked(away, home);
        for (int i = 0; i < 30; i++)
            Enter($"stays {i}");
        // With the limit at the present number, the next connection gets in only if another one
        // goes. The thirty who merely stay have to give way, and all four connections of the two
        // players must remain.
        servers.maxConnections = servers.connectionCount;
        Enter("late");
        Assert.Equal(servers.maxConnections, servers.connectionCount);
        foreach (var client in new[] { away.relay, away.game, home.relay, home.game })
        {
            client.Pump();
            Assert.False(client.isClosed);
        }
    }

    [Fact]
    public void A_host_who_opens_one_set_up_after_another_fills_no_memory()
    {
        var host = Enter("host");
        int friend = Manager(isOnline: false);
        // Weak references do not keep the rooms alive themselves. ToList makes the twenty set-ups
        // happen here and once; without it each later count would open new ones.
        var opened = Enumerable
            .Range(0, 20)
            .Select(_ => new WeakReference(servers.Memory<Rooms>().Find(OpenFriendly(host, friend))))
            .ToList();
        Assert.Equal(1, servers.Memory<Rooms>().count);
        GC.Collect();
        // The current room is still in use, and one or two former ones may still be referred to
        // when the collection runs. More would mean that old rooms are being held.
        Assert.InRange(opened.Count(static room => room.IsAlive), 1, 3);
    }

    [OtherMachineFact]
    public void A_player_id_is_no_key_from_another_address_and_another_version_is_refused()
    {
        int uid = OpenFriendly(Enter("host"), Manager(isOnline: false));
        // Uses the host's own id while he is signed in, but from another address. The id alone
        // must not open his seat.
        using var elsewhere = new BareClient(SERVER_TYPE.ASERVER, servers.ports.match, () => servers.Step(1), from: OtherMachine.address);
        elsewhere.Greet();
        Assert.Equal(
            Reason.Wrong,
            elsewhere
                .Ask(
                    new AX.R_ACCOUNT_LOGIN
                    {
                        playerID = "host",
                        deviceTime = DateTime.UnixEpoch,
                        matchUID = uid,
                    }
                )
                .result
        );

        var login = ServerTest.Login("host");
        login.clientVersion = "0.9";
        // The right name on a connection that is already signed in does not help when the version
        // differs.
        Assert.Equal(otherVersion, entered[0].game.Ask(login).result);
    }

    [Fact]
    public void The_host_sets_the_match_up_and_starts_it_once_the_guest_is_ready()
    {
        var (host, guest) = (Enter("host"), Enter("guest"));
        int uid = OpenFriendly(host, guest.account);
        host.Sit(uid);
        host.relay.Ask(new R_EXERCISE_INVITE());
        var staff = guest.Sit(uid)!.match.away.players;
        // The host plays at home and the guest away, so the guest's arrival shows in the away
        // status.
        Assert.Equal(MatchPlayerStatus.Init, host.relay.Get<E_USER_STATUS>().away);

        // The guest may not set the style, even to the one that is accepted from the host below.
        // From the host, two innings played in full and nine simulated ones are refused. The
        // answer goes to whoever asked.
        foreach (
            var (who, style) in new[]
            {
                (guest, Style(PlayStyle.PlayAll, 1)),
                (host, Style(PlayStyle.PlayAll, 2)),
                (host, Style(PlayStyle.Simul, 9)),
            }
        )
        {
            who.relay.Send(style);
            Assert.Equal(Reason.NotNow, who.relay.Get<E_EXERCISE_MATCHSTYLE>().result);
        }
        // Only he himself takes it back.
        guest.relay.Send(new N_EXERCISE_MATCHREADY { btReadyState = 1 });
        Assert.True(guest.relay.Get<E_EXERCISE_MATCHREADY>().isReady);
        host.relay.Send(Style(PlayStyle.PlayAll, 1));
        // One inning of nine to play means starting in the ninth. Reading this on the guest's side
        // also shows that a change by the host is passed on.
        Assert.Equal(9, guest.relay.Get<E_EXERCISE_MATCHSTYLE>().startInning);
        guest.relay.Send(new N_EXERCISE_MATCHREADY { btReadyState = 0 });
        Assert.False(guest.relay.Get<E_EXERCISE_MATCHREADY>().isReady);
        // Index 7 is no starter and is refused to the guest himself; index 4 is the last that is
        // allowed, and the host is told of it.
        guest.relay.Send(new N_EXERCISE_PITCHER_SELECT { nPitcherID = staff.Find(static card => card.pitcherIndex == 7)!.cardTID });
        Assert.Equal(Reason.Wrong, guest.relay.Get<E_EXERCISE_PITCHER_SELECT>().result);
        guest.relay.Send(new N_EXERCISE_PITCHER_SELECT { nPitcherID = staff.Find(static card => card.pitcherIndex == 4)!.cardTID });
        Assert.Equal(4, host.relay.Get<E_EXERCISE_PITCHER_SELECT>().awayStarter);

        // The guest has taken his readiness back above, so the start is refused.
        host.relay.Send(new N_EXERCISE_MATCHSTART());
        Assert.Equal(Reason.NotNow, host.relay.Get<E_EXERCISE_MATCHSTART>().result);
        guest.relay.Close();
        Assert.Equal(MatchPlayerStatus.Disconnect, host.relay.Get<E_USER_STATUS>().away);
        // A guest who has left needs a new invitation before he can sit down again.
        host.relay.Ask(new R_EXERCISE_INVITE());
        guest.Sit(uid);
        host.relay.Close();
        // The first status is read only to get past it; the next one has to show that the host is
        // gone.
        guest.relay.Get<E_USER_STATUS>();
        Assert.Equal(MatchPlayerStatus.Disconnect, guest.relay.Get<E_USER_STATUS>().home);
        // The room ends with its host, although the guest is still connected.
        Assert.Equal(0, servers.Memory<Rooms>().count);
    }

    /// <summary>
    /// Breaks a simulated match off in the seventh inning, restarts the servers, plays the rest and
    /// then checks that it is paid neither too early nor twice.
    /// </summary>
    [Fact]
    public void A_simulated_friendly_match_outlives_the_servers_and_is_paid_once()
    {
        var host = Enter("host");
        var (game, turns) = StartSimulated(host);
        Tell(host, game, turns, until: (7, MadeUpGame.hosts));
        Wait(0);

        Restart();
        host = Enter("host");
        host.game.Send(new GX.N_EXERCISE_MATCH_CONTINUE());
        // The new servers send the uid on request, and the seat gets the kept state back: the same
        // inning and the one run scored so far.
        var data = host.Sit(host.game.Get<E_MATCH_SERVER>().matchUID)!;
        Assert.Equal((MatchNetStatus.NetSimul, 7, 1), (data.state, data.match.playInning, data.match.scores.Sum(static row => row.runs)));

        long before = Account.Load(servers.db, host.account)!.gold;
        Tell(host, game, turns);
        // An end reported at once is not paid, because the match cannot have been played so soon.
        // After 300 seconds the same message counts.
        host.relay.Send(new N_MATCH_END());
        Wait(300);
        Assert.Equal(before, Account.Load(servers.db, host.account)!.gold);
        host.relay.Send(new N_MATCH_END());
        // The second end must add nothing: the gold below is the old sum plus gainMoney exactly
        // once, and there is no match left to continue.
        host.relay.Send(new N_MATCH_END());
        var end = host.relay.Get<E_EXERCISE_MATCHEND>();
        host.game.Send(new GX.N_EXERCISE_MATCH_CONTINUE());
        Assert.Equal(Reason.NotNow, host.game.Get<E_MATCH_SERVER>().result);
        Assert.Equal(before + end.gainMoney, Account.Load(servers.db, host.account)!.gold);
        Assert.True(end.gainMoney > 0);
    }

    (MadeUpGame, IEnumerator<MadeUpGame.Turn>) StartSimulated(BareSeat host)
    {
        // Against a manager who is not online the room is set to simulation without being asked.
        var match = host.Sit(OpenFriendly(host, Manager(isOnline: false)))!.match;
        Assert.Equal(PlayStyle.Simul, match.matchStyle);
        host.relay.Send(new N_EXERCISE_MATCHSTART());
        host.relay.Get<E_EXERCISE_MATCHSTART>();
        // The enumerator is handed out with the game because it remembers the turn reached, so one
        // match can be told in several calls, even across a restart.
        var game = MadeUpGame.Of(match);
        return (game, game.Play().GetEnumerator());
    }

    /// <summary>
    /// Stops at the given inning and side. Left at its default it stops nowhere and the match is
    /// told to its end.
    /// </summary>
    static void Tell(BareSeat host, MadeUpGame game, IEnumerator<MadeUpGame.Turn> turns, (int, int) until = default) =>
        game.Tell(host.relay, turns, (ushort)PROTOCOL_TYPE_AX.N_MATCH_TURN_END, (ushort)PROTOCOL_TYPE_AX.R_MATCH_INNING_CHANGE, until);

    [Fact]
    public void A_left_friendly_match_is_offered_once_whatever_is_set_up_and_dropped_after_it()
    {
        var host = Enter("host");
        StartSimulated(host);
        host.relay.Close();
        Wait(0);
        // The match that was left is on offer now. Opening and leaving another set-up, this time
        // with an online manager, takes the offer away.
        Assert.True(host.game.Ask(new R_FRIEND_LIST()).isMatch);
        host.Sit(OpenFriendly(host, Manager(isOnline: true)));
        host.relay.Close();
        Wait(0);
        Assert.False(host.game.Ask(new R_FRIEND_LIST()).isMatch);
    }

    [Fact]
    public void Friendly_matches_are_paid_ten_times_a_day()
    {
        var host = Enter("host");
        List<long> paid = [];
        for (int match = 0; match < 11; match++)
        {
            var (game, turns) = StartSimulated(host);
            Tell(host, game, turns);
            // An end reported before this time would not be paid, and the count below would be
            // wrong for another reason.
            Wait(300);
            host.relay.Send(new N_MATCH_END());
            var end = host.relay.Get<E_EXERCISE_MATCHEND>();
            paid.Add(end.gainMoney + end.gainExpPoint);
        }
        // Matches 1 to 10 each bring something, and the eleventh, at index 10, brings neither
        // money nor experience.
        Assert.Equal((0, 10), (paid[10], paid.Count(static sum => sum > 0)));
    }

    [Fact]
    public void Who_stays_away_from_a_ranked_match_has_lost_and_the_other_has_won_it()
    {
        var (away, home) = (Enter("away"), Enter("home"));
        int uid = OpenRanked(away, home);
        bool hasBatted = false;
        away.onPitch = () => hasBatted = true;
        PlayUntil(() => hasBatted, away, home);
        // Puts the away side ahead by a run, so that the loss booked below can come only from his
        // absence.
        away.EndPitch(new N_MATCH_SWING { row = BareSeat.Swing(HitResult.Homerun) });
        away.relay.Close();

        // The time of an absence that is over says nothing about the next one.
        for (int i = 0; i < 2; i++)
        {
            WaitAtTheMatch(Matches.returnSeconds * 3 / 4);
            Assert.Equal(0, away.Login(uid));
            away.relay.Close();
        }
        // A single absence of the full time costs him the seat, and home plays on alone to the
        // end.
        WaitAtTheMatch(Matches.returnSeconds);
        Assert.Equal(AX.A_ACCOUNT_LOGIN.noSeat, away.Login(uid));
        PlayUntil(() => home.isOver, home);

        // Also behind by the run that was scored before.
        Assert.Equal(((0, 1, 0), (1, 0, 0)), (Results(away), Results(home)));
        Assert.Equal(0, servers.Memory<Rooms>().count);

        // A client that never answers would be taken for dead.
        void WaitAtTheMatch(int seconds)
        {
            const int slice = 15;
            // Goes in slices of 15 seconds and rounds up: 40 seconds become 45. Three quarters of
            // the limit must stay below it even when rounded up.
            for (; seconds > 0; seconds -= slice)
            {
                Wait(slice);
                home.Step();
            }
        }
    }

    /// <summary>At midnight the clients sign in and load their pages again, also when they are just being called to a match.</summary>
    [Fact]
    public void Who_is_paired_as_a_day_begins_has_lost_only_when_he_stays_away()
    {
        // Signs both in half a minute before the day ends, so that the pairing falls right after
        // midnight.
        Wait(Calendar.secondsToNextDay - 30);
        var (away, home) = (Enter("away"), Enter("home"));
        Results(away);
        Results(home);
        Clock.Skip(TimeSpan.FromSeconds(Calendar.secondsToNextDay));
        // Called directly and not through the helper above, which would seat both players.
        LiveServer.OpenRanked(servers, away.account, home.account, innings: 1);
        away.game.Ask(new R_USER_LOGIN());
        // Signing in and loading the page again is not taken as staying away; 20 seconds without
        // sitting down is.
        Assert.Equal((0, 0, 0), Results(away));
        Wait(20);
        Assert.Equal((0, 1, 0), Results(away));
    }

    static N_MATCH_SWING homeRun => new() { row = BareSeat.Swing(HitResult.Homerun) };

    [Fact]
    public void A_live_match_that_is_over_at_once_counts_only_when_it_can_have_been_played()
    {
        var (away, home) = (Enter("away"), Enter("home"));
        var room = servers.Memory<Rooms>().Find(OpenRanked(away, home))!;
        // Hits one home run and then takes itself off, so the away side wins by that run and the
        // match can end.
        away.onPitch = () =>
        {
            away.EndPitch(homeRun);
            away.onPitch = null;
        };
        PlayUntil(() => room.referee!.step == Referee.Step.End, away, home);
        // The referee is done, but the result is held back: nobody is told and the room stays. A
        // minute later the same result is booked.
        Wait(2);
        away.Step();
        Assert.False(away.isOver);
        Assert.Equal(1, servers.Memory<Rooms>().count);
        Wait(60);
        PlayUntil(() => away.isOver && home.isOver, away, home);
        Assert.Equal(((1, 0, 0), (0, 1, 0)), (Results(away), Results(home)));
    }

    [Fact]
    public void A_live_match_in_which_somebody_bats_for_ever_is_called_off()
    {
        var (away, home) = (Enter("away"), Enter("home"));
        OpenRanked(away, home);
        // A home run at each pitch means that no side is ever out. The room has to disappear by
        // itself, with nothing booked for either player.
        away.onPitch = () => away.EndPitch(homeRun);
        PlayUntil(() => servers.Memory<Rooms>().count == 0, away, home);
        Assert.Equal(((0, 0, 0), (0, 0, 0)), (Results(away), Results(home)));
    }

    [Fact]
    public void Servers_that_end_under_a_ranked_match_call_it_off_and_book_it_only_for_who_had_left()
    {
        OpenRanked(Enter("away"), Enter("home"));
        // The away player leaves and is noticed before the servers stop, so the loss is his alone.
        entered[0].relay.Close();
        Wait(0);
        // The second restart shows that the interrupted match is settled once: the loss stays at
        // one.
        for (int i = 0; i < 2; i++)
        {
            Restart();
            Assert.Equal(((0, 1, 0), (0, 0, 0)), (Results(Enter("away")), Results(Enter("home"))));
        }
        var mails = servers.db.All(
            $"SELECT account, item, count FROM mail WHERE kind = {MailKind.Versus}",
            r => (r.Int(), r.Int(), r.Int())
        );
        // Home gets the price of his ticket back by a single mail, and who had left gets none.
        Assert.Equal([(entered[1].account, TicketRule.ranked.item, TicketRule.ranked.cost)], mails);
    }

    public override void Dispose()
    {
        // Clients go before the servers they talk to, and the base class comes last because the
        // servers run on its home.
        entered.ForEach(static seat => seat.Dispose());
        servers.Dispose();
        base.Dispose();
    }
}

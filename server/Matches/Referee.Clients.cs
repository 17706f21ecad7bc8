using Match;
using Net;
using static Net.GProtocol.AX;

namespace Server;

// Who is there, and who decides for which side.
partial class Referee
{
    /// <summary>Far more than a play takes, however long it lasts. A client handles one message a fixed step, so a flood would hold the other one up.</summary>
    const int mostMessagesPerStep = 400,
        mostMessagesPerSecond = 30;

    /// <summary>A client takes one message in each fixed step. Who is this far behind with those of the other one has been flooded.</summary>
    const double secondsPerMessage = 0.02,
        longestBacklog = 1;

    sealed class Client(FieldType side)
    {
        public readonly FieldType side = side;

        /// <summary>As both clients have been told. A computer manager is always Disconnect.</summary>
        public MatchPlayerStatus status;

        /// <summary>The start of the match waits for him.</summary>
        public bool isExpected;

        /// <summary>His match scene is open.</summary>
        public bool isLoaded;

        /// <summary>He gets the match's events.</summary>
        public bool isIn;

        /// <summary>He has echoed the number of this step, so what he says now is meant for it.</summary>
        public bool isInStep;
        public bool hasSynced;
        public int heard;

        /// <summary>Seconds that the match has waited for him alone.</summary>
        public double waitedFor;

        /// <summary>When he will have taken all that the other client's messages have brought him.</summary>
        public double busyUntil;

        /// <summary>He has come back in the middle of this half inning, and doesn't know which of its runs errors have let in.</summary>
        public bool hasMissedPlays;

        /// <summary>Of the last echo, in milliseconds.</summary>
        public uint latency;

        // Of his side, whoever plays it.
        public bool isPausing;
        public int pauseCount;

        /// <summary>The pause is one of those that he may take.</summary>
        public bool hasPaidPause;

        public bool isPresent => status is MatchPlayerStatus.Play or MatchPlayerStatus.View;
    }

    readonly Client[] clients = [new(FieldType.Away), new(FieldType.Home)];

    Client this[FieldType side] => clients[(int)side];

    /// <summary>Nobody is there to play it.</summary>
    bool isStanding => step != Step.Loading && !clients.Any(static client => client.isIn);

    /// <summary>Somebody has come back, and gets no events yet.</summary>
    bool isSomebodyWaiting => clients.Any(static client => client.isLoaded && !client.isIn);

    /// <summary>The client that plays the computer's sides: that of a user who plays, else the only one there, else home.</summary>
    Client? main =>
        Array.Find(clients, static client => client.status == MatchPlayerStatus.Play)
        ?? Array.FindLast(clients, static client => client.status == MatchPlayerStatus.View);

    bool areSynced =>
        main is { hasSynced: true } && clients.All(static client => client.hasSynced || client.status != MatchPlayerStatus.Play);

    /// <summary>The one for whom the other client has to wait now.</summary>
    Client? latecomer
    {
        get
        {
            if (step is Step.Loading or Step.Pause || !clients.All(static client => client.isIn))
                return null;
            var late = Array.FindAll(clients, IsLate);
            if (late.Length == 1)
                return late[0];
            if (isHoldingUp)
                return Array.Find(clients, client => Decides(client, fieldingSide));
            // A play comes to its end for both at once, unless the client that decides how it goes on leaves that open.
            if (step != Step.InPlay || late.Length == 0 || now - stepStart < (play!.isDecided ? longestPlay : longestPitch))
                return null;
            var deciding = play.isDecided ? fieldingSide : battingSide;
            return Array.Find(clients, client => Decides(client, deciding));
        }
    }

    bool IsLate(Client client) =>
        step switch
        {
            Step.Ready2Hit => Owes(client),
            Step.Start or Step.Return => !client.isPresent || !client.hasSynced,
            _ => !client.hasSynced && (client.status == MatchPlayerStatus.Play || client == main),
        };

    bool Decides(Client client, FieldType side) => client == (this[side].status == MatchPlayerStatus.Play ? this[side] : main);

    /// <summary>A side's client follows the match.</summary>
    public bool IsIn(FieldType side) => this[side].isIn;

    /// <summary>What a client that signs in is told; before the intro it shows the start screen first.</summary>
    public MatchNetStatus netStatus => step == Step.Loading ? MatchNetStatus.Init : MatchNetStatus.Wait;

    /// <summary>Whether he may say something more in this step. It keeps the other client busy, but never excuses his own delay.</summary>
    bool IsAllowed(Client from)
    {
        if (++from.heard > mostMessagesPerStep + (now - stepStart) * mostMessagesPerSecond)
            return false;
        var other = this[from.side.Other()];
        other.busyUntil = Math.Max(other.busyUntil, now) + secondsPerMessage;
        return true;
    }

    void Tell(Client to, Body message)
    {
        if (to.isIn)
            outbox.Add((to.side, message));
    }

    void TellAll(Body message)
    {
        foreach (var client in clients)
            Tell(client, message);
    }

    void OnEcho(Client from, uint echo)
    {
        if (from.isIn && !from.isInStep && echo == stepNumber)
            (from.isInStep, from.latency) = (true, (uint)Math.Clamp((now - stepStart) * 1000, 0, int.MaxValue));
    }

    void OnStatus(Client from, MatchPlayerStatus status)
    {
        bool isPresent = status is MatchPlayerStatus.Play or MatchPlayerStatus.View;
        // A client that has kept its scene through the absence doesn't say Ready.
        from.isLoaded |= isPresent || status == MatchPlayerStatus.Ready;
        if (!isPresent || !from.isIn)
            return;
        bool owed = Owes(from);
        SetStatus(from, status);
        // Whoever decides for him now has as much time as he had.
        if (owed && !Owes(from))
            RestartClock();
    }

    /// <summary>Only a change is told, for the clients answer it.</summary>
    void SetStatus(Client client, MatchPlayerStatus status)
    {
        if (client.status == status)
            return;
        client.status = status;
        TellAll(new E_USER_STATUS { away = this[FieldType.Away].status, home = this[FieldType.Home].status });
    }

    /// <summary>A side's connection is gone. The other client plays the side until its owner is back.</summary>
    public void Leave(FieldType side, double now)
    {
        this.now = now;
        Remove(this[side]);
        GoOn();
    }

    void Remove(Client client)
    {
        bool wasIn = client.isIn;
        client.isExpected = client.isLoaded = client.isIn = client.isInStep = false;
        // He also leaves the pause of a side that he played for the computer.
        foreach (var owner in clients.Where(owner => owner == client || (Decides(client, owner.side) && owner.isPausing)))
            SetPause(owner, false);
        SetStatus(client, MatchPlayerStatus.Disconnect);
        if (wasIn && step != Step.Pause)
            RestartClock();
    }

    /// <summary>Begins a step with the clients that have been waiting, and tells them where the match stands.</summary>
    void Admit(Step next)
    {
        var (settled, waiting) = (Array.FindAll(clients, static c => c.isIn), Array.FindAll(clients, static c => c.isLoaded && !c.isIn));
        foreach (var client in waiting)
            (client.isIn, client.hasMissedPlays) = (true, next == Step.Return);
        Begin(next);
        foreach (var client in settled)
            client.hasSynced = true;
        foreach (var client in waiting)
        {
            foreach (var (side, row) in record.changes)
                Tell(
                    client,
                    new E_MATCH_PLAYER_CHANGE
                    {
                        row = new() { fieldType = side, changes = [row] },
                    }
                );
            // The counters of the plays that he has missed.
            if (next == Step.Return)
                Tell(client, new E_MATCH_DATA { state = netStatus, match = told.For(client.side) });
            Tell(client, Info(next == Step.Start ? MatchNetStatus.Ready : MatchNetStatus.Wait));
        }
    }

    E_MATCH_INFO Info(MatchNetStatus state)
    {
        var match = told.match;
        return new()
        {
            state = state,
            inning = match.playInning,
            inningType = match.playInningType,
            outCount = match.outCount,
            strikeCount = match.strikeCount,
            ballCount = match.ballCount,
            winPitcherID = match.winPitcherID,
            losePitcherID = match.losePitcherID,
            savePitcherID = match.savePitcherID,
            awayBatterIndex = match.away.batterIndex,
            homeBatterIndex = match.home.batterIndex,
            awayPitchCount = match.away.pitchCount,
            homePitchCount = match.home.pitchCount,
            scores = [.. match.scores],
            awayPauseCount = this[FieldType.Away].pauseCount,
            homePauseCount = this[FieldType.Home].pauseCount,
        };
    }
}

using Match;
using Net;
using static Net.GProtocol.AX;

namespace Server;

/// <summary>
/// Leads a live match from step to step and keeps its record. It knows no sockets and no database: messages and seconds go in, and
/// <see cref="outbox"/> holds what comes out.
/// </summary>
public sealed partial class Referee
{
    public enum Step
    {
        Loading,
        Start,
        Intro,
        PitcherAdmission,

        /// <summary>A client that has come back is brought up to date.</summary>
        Return,
        BatterAdmission,
        Ready2Hit,
        InPlay,
        Score,
        TurnEnd,
        ChangeInning,
        Pause,
        ChangePlayer,
        End,
    }

    /// <summary>The time after which a step goes on without its syncs.</summary>
    public const int stepSeconds = 45,
        longStepSeconds = 90;

    /// <summary>
    /// What one client may make the other wait in the whole match, as on a chess clock: so many seconds, and some more for each pitch. Else he
    /// could take nearly the whole time of each step, and the match would last for hours.
    /// </summary>
    const int waitSeconds = 600,
        waitSecondsPerPitch = 10;

    /// <summary>Pick-off throws of a half inning. The time of any more is the pitching side's, or it could throw to the bases for ever.</summary>
    const int usualHolds = 10;

    /// <summary>Seconds that a pitch takes until it is hit or caught, and the whole play with a batted ball.</summary>
    const int longestPitch = 10,
        longestPlay = 30;

    /// <summary>Nobody is to blame for the time in which the servers stood still.</summary>
    const double longestTick = 2;

    readonly Scorer scorer;

    /// <summary>Sent with each step and echoed by the clients, since they repeat their syncs.</summary>
    uint stepNumber;
    double now,
        lastTick,
        stepStart,
        deadline;

    /// <summary>Once the match has ended, the record as it was before: each client decides for itself who has won, lost and saved.</summary>
    MatchRecord? beforeEnd;

    public readonly MatchRecord record;
    public readonly List<(FieldType to, Body message)> outbox = [];

    /// <summary>The sides whose clients have held the match up; their connections are to be closed.</summary>
    public readonly List<FieldType> dismissed = [];

    public Step step { get; private set; }

    /// <summary>What a client that comes back is told.</summary>
    public MatchRecord told => beforeEnd ?? record;

    KeptMatch match => record.match;
    FieldType battingSide => match.playInningType == InningType.Top ? FieldType.Away : FieldType.Home;
    FieldType fieldingSide => battingSide.Other();

    /// <param name="persons">The sides that are waited for; the computer plays any other.</param>
    public Referee(MatchRecord record, IEnumerable<FieldType> persons, double now)
    {
        (this.record, this.now, lastTick, scorer) = (record, now, now, new(record));
        deadline = now + longStepSeconds;
        foreach (var side in persons)
            this[side].isExpected = true;
    }

    public void Hear(FieldType side, Notice message, double now)
    {
        this.now = now;
        var from = this[side];
        if (message is N_MATCH_LATENCY echo)
            OnEcho(from, echo.echo);
        else if (message is N_MATCH_SYNC)
            from.hasSynced |= from.isInStep;
        else if (!IsAllowed(from))
            return;
        else if (message is N_USER_STATUS status)
            OnStatus(from, status.userState);
        else if (from.isIn)
            OnDecision(from, message);
        GoOn();
    }

    void OnDecision(Client from, Notice message)
    {
        if (message is N_MATCH_PAUSE pause)
            OnPause(from, pause.fieldType, pause.pause);
        else if (message is N_MATCH_PLAYER_CHANGE change)
            OnPlayerChange(from, change.wanted);
        else if (from.isInStep && step == Step.Ready2Hit)
            OnChoice(from, message);
        else if (from.isInStep && message is Decision decision && TryEnter(from, decision))
            Tell(this[from.side.Other()], decision.ToEvent());
    }

    /// <summary>Call about once a second.</summary>
    public void Tick(double now)
    {
        double passed = Math.Min(now - lastTick, longestTick);
        this.now = lastTick = now;
        if (step == Step.End || isStanding)
            return;
        var slow = latecomer;
        // Who has been flooded is late through the other one's fault.
        if (slow != null && slow.busyUntil - now > longestBacklog)
            slow = this[slow.side.Other()];
        if (slow != null && (slow.waitedFor += passed) > waitSeconds + waitSecondsPerPitch * pitchCount)
        {
            Dismiss(slow);
            GoOn();
        }
        if (now < deadline)
            return;
        // A client answers the number of a step by itself: if it hasn't, its program or its line is dead.
        var late = clients.Where(client => Owes(client) || (client.isIn && !client.isInStep)).ToList();
        late.ForEach(Dismiss);
        // The other client now makes the decision that was owed.
        if (late.Count == 0 || step is Step.Loading or Step.Start or Step.Return)
            FinishStep();
        GoOn();
    }

    void Dismiss(Client client)
    {
        dismissed.Add(client.side);
        Remove(client);
    }

    /// <summary>Whether the step waits for this client to do more than sync.</summary>
    bool Owes(Client client) =>
        step switch
        {
            Step.Loading => client.isExpected && !client.isLoaded,
            Step.Start or Step.Return => client.isIn && !client.isPresent,
            Step.Ready2Hit => (pitch == null && Decides(client, fieldingSide)) || (orders == null && Decides(client, battingSide)),
            Step.InPlay => !play!.isDecided && Decides(client, battingSide),
            _ => false,
        };

    bool isStepDone =>
        step switch
        {
            Step.Loading => !clients.Any(Owes) && clients.Any(static client => client.isLoaded),
            Step.Start or Step.Return => clients.All(static client => !client.isIn || (client.isPresent && client.hasSynced)),
            Step.Ready2Hit => pitch != null && orders != null,
            Step.InPlay => play!.isDecided && areSynced,
            Step.Pause => !clients.Any(static client => client.isPausing),
            Step.End => false,
            _ => areSynced,
        };

    void GoOn()
    {
        if (isStanding && step is not (Step.Loading or Step.End))
        {
            if (!clients.Any(static client => client.isLoaded))
                return;
            Resume();
        }
        // Somebody who was cut off just before the end is told how the match ended.
        if (step == Step.End && isSomebodyWaiting)
            Admit(Step.Return);
        while (isStepDone)
            FinishStep();
    }

    void FinishStep()
    {
        switch (step)
        {
            case Step.Loading:
                Admit(Step.Start);
                break;
            case Step.Start:
                Begin(Step.Intro, new E_MATCH_STATUS { state = MatchNetStatus.Intro });
                break;
            case Step.Intro:
                Begin(Step.PitcherAdmission, new E_MATCH_PITCHER_ADMISSION());
                break;
            case Step.PitcherAdmission or Step.ChangeInning or Step.Return:
                BeginAtBat();
                break;
            case Step.BatterAdmission or Step.ChangePlayer:
                BeginPitch();
                break;
            case Step.Ready2Hit:
                Throw();
                break;
            case Step.InPlay:
                EndPlay();
                break;
            case Step.Score:
                Begin(Step.TurnEnd, new E_MATCH_TURNEND());
                break;
            case Step.TurnEnd:
                EndTurn();
                break;
            case Step.Pause:
                EndPause();
                break;
        }
    }

    void Begin(Step next, params ReadOnlySpan<Event> events)
    {
        (step, stepStart) = (next, now);
        stepNumber++;
        RestartClock();
        foreach (var client in clients)
        {
            (client.hasSynced, client.isInStep, client.heard) = (false, false, 0);
            Tell(client, new E_MATCH_LATENCY { echo = stepNumber, latency = client.latency });
        }
        foreach (var message in events)
            TellAll(message);
    }

    void RestartClock() => deadline = now + (step is Step.Loading or Step.Pause ? longStepSeconds : stepSeconds);

    /// <summary>Before each batter and before the end, those who have come back are let in.</summary>
    void BeginAtBat()
    {
        if (isSomebodyWaiting)
            Admit(Step.Return);
        else if (record.isOver)
        {
            if (beforeEnd == null)
            {
                beforeEnd = MatchRecord.FromBytes(record.ToBytes());
                scorer.EndGame();
            }
            step = Step.End;
        }
        else
        {
            var batter = scorer.batter;
            var admission = new E_MATCH_BATTER_ADMISSION
            {
                batterIndex = record.batting.batterIndex,
                inning = match.playInning,
                inningType = match.playInningType,
                runners = new(match.runners),
                batterTID = batter.cardTID,
                batting = [.. batter.batting],
            };
            Begin(Step.BatterAdmission, admission);
        }
    }

    void EndTurn()
    {
        bool isBatterDone = play!.isBatterDone;
        play = null;
        if (record.isOver || scorer.isHalfOver)
            CorrectCounters();
        if (record.isOver)
            BeginAtBat();
        else if (scorer.isHalfOver)
        {
            scorer.ChangeInning();
            var change = new E_MATCH_INNING_CHANGE
            {
                half = new(match.playInningType, match.playInning),
                awayBatterIndex = match.away.batterIndex,
                homeBatterIndex = match.home.batterIndex,
            };
            Begin(Step.ChangeInning, change);
        }
        else if (isBatterDone)
            BeginAtBat();
        else
            BeginPitch();
    }

    void CorrectCounters()
    {
        foreach (var client in clients.Where(static client => client.hasMissedPlays))
        {
            Tell(client, new E_MATCH_DATA { state = netStatus, match = record.For(client.side) });
            client.hasMissedPlays = false;
        }
    }

    /// <summary>The match has stood with nobody there. What was decided counts; a ball that was still in play is pitched again.</summary>
    void Resume()
    {
        if (step == Step.InPlay && play is { isDecided: true, result: not (HitResult.GroundBall or HitResult.NotOut) })
            scorer.Record(play);
        play = null;
        if (scorer.isHalfOver && !record.isOver)
            scorer.ChangeInning();
        Admit(Step.Return);
    }
}

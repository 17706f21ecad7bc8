using Engine;
using Match;
using Server;
using B = BatterRecord.Type;
using P = PitcherRecord.Type;

namespace Bench.Relay;

/// <summary>The servers of a <see cref="LiveRig"/>, in a copy of the game of their own.</summary>
public sealed class LiveServer
{
    public static LiveServer current { get; private set; } = null!;

    readonly string home;
    Room? room;
    Referee.Step lastStep;

    public Servers servers { get; private set; }
    public readonly List<string> errors = [];

    /// <summary>Score, outs and runners at the end of each turn.</summary>
    public readonly List<string> turns = [];

    public string boxScore => Describe(room!.record.Records(FieldType.Away), room.record.Records(FieldType.Home));

    /// <summary>Who would win, lose and save if the match ended now; 0 while it is open.</summary>
    public string decisions
    {
        get
        {
            var match = room!.record.match;
            return $"{match.winPitcherID} {match.losePitcherID} {match.savePitcherID}";
        }
    }

    public string step => $"{room?.referee?.step}";

    /// <summary>The last play is over, and the end is still to be told.</summary>
    public bool isDecided => room is { record.isOver: true, referee.step: not Referee.Step.End };

    /// <summary>Score, outs, runners, count and batter as they are now.</summary>
    public string standing
    {
        get
        {
            var (record, match) = (room!.record, room.record.match);
            return $"{Describe(record)}, {match.ballCount}-{match.strikeCount}, batter {record.batting.batterIndex}";
        }
    }

    /// <summary>What both pitchers have left: 10,000 is all. The away side's comes first.</summary>
    public int[] stamina => [.. Sides.both.Select(side => MatchRecord.Pitcher(room!.record.Side(side))!.staminaScale)];

    LiveServer(string home)
    {
        Engine.Log.enabled = false;
        ServerProcess.LoadTables();
        Engine.Log.written += OnLog;
        (this.home, servers) = (home, Servers.Start(home));
    }

    public static void Start(string home) => current = new(home);

    void OnLog(LogLevel level, string text)
    {
        if (level == LogLevel.Error)
            errors.Add(text);
    }

    /// <param name="guest">0 for a computer manager who is online.</param>
    public void OpenFriendly(int host, int guest)
    {
        if (guest == 0)
            guest = Managers.All(servers.db).First(static manager => Managers.IsOnline(manager.id)).id;
        // Only friends can be invited.
        servers.db.Run($"INSERT OR IGNORE INTO friend VALUES ({host}, {guest}), ({guest}, {host})");
        servers.Run((FriendlyRooms friendly) => friendly.Create(friendly.call.me, friendly.call.Find(guest)!), host);
        room = servers.Memory<Rooms>().Of(host)[0].room;
    }

    public static void OpenRanked(Servers servers, int away, int home, int innings) =>
        servers.Run(
            (Server.Matches matches) =>
                matches.Open(
                    GameMode.NetworkMatch_Action,
                    matches.call.Find(away)!,
                    matches.call.Find(home)!,
                    record => record.match.startInning = Friend.Utility.startPlusInnings - innings
                )
        );

    public void Step()
    {
        World.Step(LiveRig.stepSeconds);
        servers.Step();
        if (room is not { referee: { } referee, record: var record })
            return;
        if (referee.step == Referee.Step.TurnEnd && lastStep != referee.step)
            turns.Add(Describe(record));
        lastStep = referee.step;
    }

    /// <summary>False until the friendly match has become a simulated one.</summary>
    public bool SkipToInning(int inning)
    {
        if (room is not { isLive: false })
            return false;
        room.record.match.playInning = inning;
        return true;
    }

    /// <summary>He has stayed away for too long.</summary>
    public void GiveUpOn(int account) =>
        servers.Run((Server.Matches matches) => matches.Finish(room!.seats.First(seat => seat.account == account), gaveUp: true));

    /// <summary>As if the process had been killed and started again.</summary>
    public void Restart()
    {
        servers.Dispose();
        (servers, room) = (Servers.Start(home), null);
    }

    static string Describe(MatchRecord record)
    {
        var (match, runners) = (record.match, record.match.runners);
        int[] bases = [runners.first.cardTID, runners.second.cardTID, runners.third.cardTID];
        return Describe(
            match.playInning,
            match.playInningType,
            record.Score(FieldType.Away),
            record.Score(FieldType.Home),
            match.outCount,
            bases
        );
    }

    public static string Describe(int inning, InningType half, int away, int home, int outs, int[] bases) =>
        $"{half} {inning}, {away}:{home}, {outs} out{(outs < 3 ? $", bases {string.Join(' ', bases)}" : "")}";

    public static string Describe(params TeamRecord[] teams)
    {
        B[] batting =
        [
            B.Bat,
            B.SacrificeHit,
            B.Hit1,
            B.Hit2,
            B.Hit3,
            B.Homerun,
            B.RBI,
            B.Runs,
            B.StrikeOut,
            B.Balls,
            B.BallD,
            B.StealTry,
            B.StealSuccess,
            B.BError,
        ];
        // All that the play log can tell, and the decisions.
        var pitching = Enum.GetValues<P>().Where(static type => type is > P.Game and < P.RecordMax).ToArray();
        var lines = teams.SelectMany(team =>
            team.batterRecords.Select(record => Line(record.cardTID, batting, type => record[type]))
                .Concat(team.pitcherRecords.Select(record => Line(record.cardTID, pitching, type => record[type])))
                .Order()
        );
        return string.Join('\n', lines);

        static string Line<T>(int card, T[] types, Func<T, int> count) =>
            $"{card}: {string.Join(", ", types.Where(type => count(type) > 0).Select(type => $"{type} {count(type)}"))}";
    }

    public void End()
    {
        Engine.Log.written -= OnLog;
        servers.Dispose();
    }
}

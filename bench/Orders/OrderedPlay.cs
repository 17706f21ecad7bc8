/*
 * Stages a stretch of baseball that is determined by a seed, and gathers the rules broken in it
 * together with a story for the reader. The static Run clears what is shared in the process; the
 * private one draws the options, builds the stage and hooks the rule book, the order watch, the
 * random user and the log to the end of each step. PlayPitches or PlayGame then drives the stage,
 * and faults from all these sources meet in Fail. Clock, preferences and options are static, so a
 * process can play only one at a time.
 */
using Bench.Matches;
using Engine;
using Match;
using Flag = Tarq.Mechanism.Option.Flag;

namespace Bench.Orders;

/// <summary>
/// A few pitches from a random situation, with a user who gives random orders on one of the two sides. Every hundredth seed is a whole game,
/// in which he also substitutes, pauses, and switches between playing, watching and fast-forward.
/// </summary>
public sealed class OrderedPlay
{
    const int pitches = 3,
        playsToGame = 100;

    readonly int seed;
    /// <summary>
    /// The user draws from it as well. An added, dropped or moved draw shifts those after it, so
    /// that the same seed tells another play.
    /// </summary>
    readonly Random chance;
    readonly List<string> faultList = [];
    readonly HashSet<string> rules = [];

    MatchStage stage = null!;
    RandomUser? user;

    /// <summary>The situation, each pitch with the orders given, and what became of it.</summary>
    public readonly List<string> story = [];

    /// <summary>Each broken rule once.</summary>
    public IReadOnlyList<string> faults => faultList;

    OrderedPlay(int seed) => (this.seed, chance) = (seed, new Random(seed));

    public static OrderedPlay Run(int seed)
    {
        var play = new OrderedPlay(seed);
        // Nothing that an earlier play has left may change this one.
        World.Clear();
        Clock.Reset(new DateTime(2026, 4, 1, 9, 0, 0, DateTimeKind.Utc));
        Prefs.file = Path.Combine(Host.dataFolder, $"orders-{seed}.json");
        try
        {
            play.Run();
        }
        catch (Exception e)
        {
            // An exception counts as a fault of this seed, so the caller can go on with the next
            // one.
            play.Fail("an exception", e.ToString());
        }
        return play;
    }

    void Fail(string rule, string detail)
    {
        // Only the first detail of a rule is kept; a rule broken on a thousand steps still gives
        // one entry.
        if (!rules.Add(rule))
            return;
        faultList.Add(detail == "" ? rule : $"{rule}: {detail}");
        user?.Note($"    FAULT {rule}");
    }

    T Any<T>(params T[] choices) => choices[chance.Next(choices.Length)];

    bool Sometimes(int inHundred) => chance.Next(100) < inHundred;

    void Run()
    {
        bool isUserHome = Sometimes(50);
        bool isShort = Sometimes(20);
        Option.Match.isAutoThrow = Sometimes(25);
        Option.Match.isAutoRun = Sometimes(25);
        Option.Match.unitContact = Any(Option.Match.Contact.Auto, Option.Match.Contact.Physical);
        Option.Match.isCatcherLead = Sometimes(50);
        Option.Match.isAutoPitchRelease = Sometimes(50);
        // The options above are set before the stage is built, and the field is assigned here
        // because Fail's callers, the step handler and the play methods all work with it until it
        // is disposed.
        using (stage = new MatchStage(seed, PlayStyle.PlayAll, setUp: data => SetUp(data, isUserHome, isShort)))
        {
            var book = new PlayBook(stage, Fail);
            var watch = new OrderWatch(stage, Fail);
            // Some press all the time, some once in a play.
            user = new(stage, watch, chance) { patience = Any(0.2f, 0.6f, 1.5f, 4, 8) };
            var log = new FieldLog(user.Note);
            // The order matters: the book and the watch judge the step that has just ended before
            // the user acts on it, so an order he gives now is first judged a step later. The log
            // comes last and tells the state after his orders.
            stage.onStepEnds = () =>
            {
                book.Step();
                watch.Step();
                user.Step();
                log.Step();
                if (stage.match.ballMgr.ballType == BallType.LoseBall)
                    EndMishaps();
            };
            if (seed % playsToGame == 0)
                PlayGame();
            else
                PlayPitches(DrawSituation(isShort));
            // What the stage's own watcher has found is taken over after the play. Faults that
            // concern only the looks are left out, except the two kinds of jump.
            foreach (var fault in stage.watcher.faults)
                // A body that jumps may have obeyed an order so.
                if (!fault.isOnlyLooks || fault.rule is Fault.fielderJumps or Fault.runnerJumps)
                    Fail(fault.rule, fault.ToString());
        }
    }

    void PlayPitches(Situation situation)
    {
        stage.Begin(situation);
        stage.frameTime = Clock.fixedDelta;
        string[] automatic = [Option.Match.isAutoRun ? "running" : "", Option.Match.isAutoThrow ? "throwing" : ""];
        story.Add(
            $"{situation.half} {situation.inning} {situation.awayScore}:{situation.homeScore}, '{situation.bases}' {situation.outs} out "
                + $"{situation.balls}-{situation.strikes}, speed {situation.runnerSpeed}, the user {(stage.match.attackTeam.isMyTeam ? "bats" : "fields")}, "
                + $"automatic: {string.Join(' ', automatic)}"
        );
        // PlayPitch does the work in the condition, so the loop ends after three pitches or at the
        // first that leaves no next one.
        for (int i = 0; i < pitches && PlayPitch(); i++) { }
    }

    void PlayGame()
    {
        stage.frameTime = 0.05f;
        const int longestGame = 400_000;
        int frames = 0;
        // The limit ends a game that goes on without being stuck: 400,000 frames of 0.05 make
        // 20,000 s of frame time. Leaving the loop by either guard shows below as a state other
        // than GameExit.
        while (stage.state != GameStateType.GameExit && !stage.watcher.isStuck && frames++ < longestGame)
        {
            stage.Frame();
            user!.TakeBreaks();
        }
        story.AddRange(user!.orders);
        var info = stage.match.gameInfo;
        story.Add($"{info.inningType} {info.inning} {info.awayScore}:{info.homeScore}");
        if (stage.state != GameStateType.GameExit)
            Fail("a game doesn't end", $"{info.inningType} {info.inning} {stage.state}");
    }

    /// <summary>One is enough: when every throw goes wide, no play ends.</summary>
    static void EndMishaps()
    {
        // Runs on each step while the ball is loose, and sets the same values again. Both flags of
        // a pair are set, so that neither a forced nor a chance mishap follows the first.
        var options = Tarq.Mechanism.Instance.OPTION;
        options.AddFlag(Flag.Always_ThrowError, false);
        options.AddFlag(Flag.Disable_ThrowError, true);
        options.AddFlag(Flag.Always_Juggle, false);
        options.AddFlag(Flag.Disable_Juggle, true);
    }

    static void SetUp(DataManager data, bool isUserHome, bool isShort)
    {
        (data.awayTeam!.myTeam, data.homeTeam!.myTeam) = (!isUserHome, isUserHome);
        if (isShort)
            data.setInfo.startInning = 7;
    }

    /// <summary>
    /// The draws are made in the order of these members. Repeated choices are weights: full bases
    /// come up in 2 of 9 cases, and the home team is one run behind in 2 of 3, otherwise level.
    /// Next leaves out its upper bound, so the speed is 30 to 95 and the inning of a long match 1
    /// to 8, unless the 30 percent chance makes it the ninth.
    /// </summary>
    Situation DrawSituation(bool isShort) =>
        new()
        {
            bases = Any("", "1", "2", "3", "12", "13", "23", "123", "123"),
            outs = chance.Next(3),
            balls = chance.Next(4),
            strikes = chance.Next(3),
            runnerSpeed = chance.Next(30, 96),
            inning =
                Sometimes(30) ? 9
                : isShort ? 7
                : chance.Next(1, 9),
            half = Any(InningType.Top, InningType.Bottom),
            awayScore = 3,
            homeScore = Any(2, 2, 3),
        };

    /// <summary>
    /// Of twelve kinds, 0 to 7 are batted balls and 8 to 11 leave hit null. Kind 9 may be both
    /// missed and in the dirt. With runners on first and third, steals may become "1", "3", "13" or
    /// stay empty, and a pick-off is drawn only without a hit and with somebody on base.
    /// </summary>
    StagedPitch DrawPitch()
    {
        float direction = chance.Next(-43, 44);
        int kind = chance.Next(12);
        var hit = kind switch
        {
            0 or 1 or 2 => BattedBall.Grounder(direction, chance.Next(15, 48)),
            3 => BattedBall.Liner(direction, chance.Next(35, 100)),
            4 or 5 => BattedBall.Fly(direction, chance.Next(40, 125)),
            6 => BattedBall.PopUp(direction, chance.Next(10, 50)),
            7 => BattedBall.Bunt(direction, chance.Next(6, 13)),
            _ => null,
        };
        // Read from the field and not from the situation, since the runners have moved after the
        // first pitch.
        string bases = string.Concat("123".Where(IsOn));
        return new()
        {
            hit = hit,
            misses = kind is 8 or 9 && Sometimes(60),
            isInDirt = kind is 9 or 10,
            isOutsideZone = kind == 11,
            steals = Sometimes(25) ? string.Concat(bases.Where(_ => Sometimes(70))) : "",
            pickOff = hit == null && bases != "" && Sometimes(25) ? (BaseType)(Any(bases.ToCharArray()) - '0') : BaseType.Max,
            flags = Any<Flag[]>([], [], [], [Flag.Always_Juggle], [Flag.Always_ThrowError], [Flag.Disable_Line_Drive_Catch]),
        };
    }

    /// <summary>
    /// The runners' roles follow the batter's in the order of their bases: '1' - '0' is 1, which
    /// gives the runner of first base.
    /// </summary>
    static bool IsOn(char digit) => Tarq.Mechanism.Instance.GetRunner(E_PLAYER_POSITION.ePP_BATTER + (digit - '0')) != null;

    /// <summary>False once the half-inning is over, or the match is stuck.</summary>
    bool PlayPitch()
    {
        if (!stage.RunUntil(() => stage.state is GameStateType.Ready2Hit or GameStateType.ChangeInning or GameStateType.GameEnd))
            return false;
        if (stage.state != GameStateType.Ready2Hit)
            return false;
        var pitch = DrawPitch();
        // The user is told the pitch as drawn, including the steals or the pick-off that are taken
        // out of it for the stage below.
        user!.Expect(pitch);
        user.orders.Clear();
        // What he can order himself is left to him.
        var outcome = stage.Play(stage.match.attackTeam.isMyTeam ? pitch with { steals = null } : pitch with { pickOff = BaseType.Max });
        // The drawn pitch is described, not the one the stage got, so the story also shows what
        // was left to the user. His orders were cleared before the pitch, so those that follow
        // belong to it alone.
        story.Add($"{Describe(pitch)} => {outcome?.ToString() ?? "stuck"}");
        story.AddRange(user.orders.Select(static order => "    " + order));
        return outcome != null
            && stage.RunUntil(() => stage.state is GameStateType.Ready2Hit or GameStateType.ChangeInning or >= GameStateType.ChangePlayer);
    }

    /// <summary>
    /// Expects the pitch as drawn, where no steal is an empty string; null would pass the test and
    /// print a bare "steals".
    /// </summary>
    static string Describe(StagedPitch pitch) =>
        string.Join(
            ' ',
            new[]
            {
                pitch.hit?.ToString() ?? "no hit",
                pitch.misses ? "misses" : "",
                pitch.isInDirt ? "in the dirt" : "",
                pitch.isOutsideZone ? "outside" : "",
                pitch.steals == "" ? "" : $"steals {pitch.steals}",
                pitch.pickOff == BaseType.Max ? "" : $"pick-off at {pitch.pickOff}",
                string.Join(' ', pitch.flags),
            }.Where(static part => part != "")
        );
}

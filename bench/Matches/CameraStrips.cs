/*
 * Stages plays in a window and saves pictures of them as strips, for looking over the match's
 * cameras. Run sends each name either to Film, which plays one entry of the table, or to
 * FilmCutScenes, which goes through the direction tables. Film hands the stage its own frame
 * function, so pictures are taken while the stage drives the match; with "close", DrawClose moves
 * the camera for one picture at a time. FilmShot instead halts the play scene and steps the world
 * itself. In each case the strip collects pictures and is written at the end.
 */
using Engine;
using Match;
using Flag = Tarq.Mechanism.Option.Flag;

namespace Bench.Matches;

/// <summary>Frames of staged plays and of the introduction through the match's own cameras.</summary>
static class CameraStrips
{
    const string folder = "artifacts/strips";
    /// <summary>
    /// Seconds of stepped time between two pictures; Film picks one of the three by the kind of
    /// strip.
    /// </summary>
    const float secondsApart = 0.4f,
        closeSecondsApart = 0.1f,
        introSecondsApart = 2;

    /// <summary>Without a pitch the match runs from its beginning, and ends with every view of the first pitch.</summary>
    static readonly Dictionary<string, (Situation situation, StagedPitch? pitch)> plays = new()
    {
        ["intro"] = (new(), null),
        ["grounder"] = (new() { bases = "1" }, new() { hit = BattedBall.Grounder(-17) }),
        ["double-play"] = (new() { bases = "1", batterSpeed = 50 }, new() { hit = BattedBall.Grounder(-13, 36) }),
        ["foul-pop"] = (new(), new() { hit = new(140, 80) { distance = 8 } }),
        ["foul-behind"] = (new(), new() { hit = new(165, 80) { distance = 18 } }),
        ["dribbler"] = (new(), new() { hit = BattedBall.Grounder(-8, 4) }),
        ["play-at-home"] = (
            new()
            {
                bases = "2",
                outs = 2,
                runnerSpeed = 82,
            },
            new() { hit = BattedBall.Liner(-27, 60) }
        ),
        ["broken-bat"] = (new(), new() { hit = BattedBall.Grounder(-20, 12) }),
        ["fly"] = (new(), new() { hit = BattedBall.Fly(22, 92) }),
        ["pop-up"] = (new(), new() { hit = BattedBall.PopUp(-20, 30) }),
        ["bunt"] = (new() { bases = "1" }, new() { hit = BattedBall.Bunt(-20) }),
        ["gap"] = (new(), new() { hit = BattedBall.Liner(-15, 95) }),
        ["dive"] = (
            new(),
            new()
            {
                hit = new(5, 20) { distance = 80 },
                flags = [Flag.Always_Dynamic_Catch, Flag.Always_OutFielder_Success_DivingCatch],
            }
        ),
        ["home-run"] = (new(), new() { hit = BattedBall.Fly(-24, 128) }),
        ["grand-slam"] = (
            new()
            {
                bases = "123",
                inning = 7,
                half = InningType.Bottom,
                awayScore = 2,
            },
            new() { hit = BattedBall.Fly(20, 135) }
        ),
        ["run-batted-in"] = (
            new()
            {
                bases = "2",
                inning = 5,
                outs = 2,
            },
            new() { hit = BattedBall.Liner(14, 88) }
        ),
        ["run"] = (new() { bases = "2", outs = 2 }, new() { hit = BattedBall.Liner(-20, 62) }),
        ["pick-off"] = (new() { bases = "1" }, new() { pickOff = BaseType.Base_1 }),
        ["wild-pitch"] = (new() { bases = "1" }, new() { isInDirt = true }),
        ["long-home-run"] = (new(), new() { hit = BattedBall.Fly(18, 150) }),
        ["steal"] = (new() { bases = "1" }, new() { steals = "1" }),
        ["double-steal"] = (
            new()
            {
                bases = "12",
                runnerSpeed = 40,
                leadRunnerSpeed = 95,
            },
            new() { steals = "12" }
        ),
        ["steal-defended"] = (
            new()
            {
                bases = "1",
                half = InningType.Bottom,
                runnerSpeed = 40,
            },
            new() { steals = "1" }
        ),
        ["foul-steal"] = (new() { bases = "1" }, new() { hit = BattedBall.Grounder(-65), steals = "1" }),
        ["walk-steal"] = (new() { bases = "1", balls = 3 }, new() { isOutsideZone = true, steals = "1" }),
        ["hit-batter-steal"] = (new() { bases = "1" }, new() { hitsBatter = true, steals = "1" }),
        ["strikeout"] = (new() { strikes = 2 }, new() { misses = true }),
        ["last-strikeout"] = (
            new()
            {
                strikes = 2,
                outs = 2,
                half = InningType.Bottom,
            },
            new() { misses = true }
        ),
        ["home-strikeout"] = (new() { strikes = 2, half = InningType.Bottom }, new() { misses = true }),
        ["walk"] = (new() { balls = 3 }, new() { isOutsideZone = true }),
        ["hit-batter"] = (new(), new() { hitsBatter = true }),
        ["last-out"] = (
            new()
            {
                inning = 9,
                outs = 2,
                strikes = 2,
                homeScore = 1,
            },
            new()
        ),
        ["walk-off"] = (new() { inning = 9, half = InningType.Bottom }, new() { hit = BattedBall.Fly(-24, 128) }),
        ["walk-off-hit"] = (
            new()
            {
                inning = 9,
                half = InningType.Bottom,
                bases = "3",
            },
            new() { hit = BattedBall.Liner(-15, 95) }
        ),
    };

    [Command(
        "strips",
        "[PLAY...]: writes strips of plays (intro, strikeout, double-play, steal, dive, home-run...) to artifacts/strips; 'close': of the fielder at the ball; 'cuts': of every cut-scene"
    )]
    static int Run(string[] args) =>
        MatchWindow.Run(window =>
        {
            // The word "close" may stand anywhere among the names and is taken out here, so
            // "strips close" leaves no names and films the whole table close up, then the
            // cut-scenes, on which it has no effect.
            string[] names = [.. args[1..].Where(arg => arg != "close")];
            foreach (string name in names.Length > 0 ? names : [.. plays.Keys, "cuts"])
                if (name == "cuts")
                    FilmCutScenes(window);
                else
                    Film(window, name, args.Contains("close"));
        });

    /// <summary>The fielder nearest to the ball, while it is near him. The match's camera is put back afterwards.</summary>
    static void DrawClose(Strip strip)
    {
        const float near = 7;
        var ball = Match.Instance.match.ballMgr.GetBallPos();
        // The roles 1 to 9 are cast to positions; one without an actor or a model counts as
        // standing at the origin.
        var fielders = Enumerable
            .Range(1, 9)
            .Select(role => Tarq.Mechanism.Instance.GetActor((E_PLAYER_POSITION)role)?.model?.transform?.position ?? default);
        var place = fielders.MinBy(one => (one - ball).Length());
        // With the ball more than 7 units from the nearest fielder no picture is taken, so a close
        // strip holds only the moments around a fielder.
        if ((place - ball).Length() > near || GameCamera.Inst.camera is not { } camera)
            return;
        // The rotation is saved too, since LookAt changes it below. The camera belongs to the
        // match, which goes on with it after the picture, so whatever is changed here must also be
        // in this tuple.
        var before = (camera.transform.position, camera.transform.rotation, camera.fieldOfView, camera.near);
        (camera.transform.position, camera.fieldOfView, camera.near) = (place + new System.Numerics.Vector3(6, 2.5f, -5), 26, 1);
        // Aims at height 1 above the ground whatever the height of the fielder's own position.
        camera.transform.LookAt(place with { Y = 1 });
        strip.Take("close");
        (camera.transform.position, camera.transform.rotation, camera.fieldOfView, camera.near) = before;
    }

    static void Film(GameWindow window, string name, bool isClose)
    {
        // Checked before a stage is built; the exception carries the valid names, with "cuts"
        // added because it isn't in the table.
        if (!plays.TryGetValue(name, out var play))
            throw new UnknownNameException(name, [.. plays.Keys, "cuts"]);
        var (situation, pitch) = play;
        var strip = new Strip(window, $"{folder}/{name}{(isClose ? "-close" : "")}");
        // Time left until the next picture. Starting at zero, it makes the first counted frame
        // give a picture.
        float due = 0;
        // The introduction is recorded from its first frame; a play only once its pitch is under
        // way, which leaves out the frames spent on reaching the situation.
        bool hasBegun = pitch == null;
        void Frame(float seconds)
        {
            // The world moves first, so that the picture shows the state after this step.
            World.Step(seconds);
            // Once set it stays set, so the pictures go on after the match has left these two
            // states. The match may not exist yet, hence the null check.
            hasBegun |= Match.Instance.gameMgr?.GetGameState() is GameStateType.Throw or GameStateType.Hold;
            // The order of the tests matters: the countdown runs only in the last one, so neither
            // a step of zero seconds nor the time before the beginning uses it up.
            if (seconds == 0 || !hasBegun || (due -= seconds) > 0)
                return;
            // Set before the picture is tried, so a close one that DrawClose skips is tried again
            // only after another 0.1 s.
            due =
                pitch == null ? introSecondsApart
                : isClose ? closeSecondsApart
                : secondsApart;
            if (isClose)
                DrawClose(strip);
            else
                strip.Take(GameCamera.Inst.cameraType);
        }

        // Frame is declared before the stage exists and therefore reaches the match through
        // Match.Instance.
        using var stage = MatchWindow.Stage(1, Frame);
        if (pitch == null)
        {
            // The pictures of the introduction are taken by Frame while this runs.
            stage.RunUntil(() => stage.state == GameStateType.ThrowStart);
            foreach (var view in CameraDataTBL.GetData().Where(row => row.type.Contains("_View_") || row.type.StartsWith("AutoPlay")))
            {
                GameCamera.Inst.ActiveCamera(view.type);
                // A step of zero seconds lets the newly chosen camera take effect without moving
                // the match on. It doesn't pass through Frame, so the picture is taken by hand.
                World.Step(0);
                strip.Take(view.type);
            }
        }
        else
        {
            stage.Begin(situation);
            // Two steps for each full inning before this one: inning 1 gives 0, inning 5 gives 8
            // and inning 9 gives 16.
            Tarq.World.Environment.Change(2 * (situation.inning - 1), 0, true);
            // The welcome is no part of the play.
            stage.match.gameSound.commentaryMgr!.StopSound();
            stage.match.gameSound.StopCommentary();
            stage.Play(pitch);
            // Plays set in the ninth inning are meant to finish the game, so the strip runs on
            // through its ending.
            if (situation.inning >= 9)
                stage.RunUntil(() => stage.state == GameStateType.GameEnd);
        }
        strip.Write();
        // Printed after the strip is written, so the pictures are there to look at even when the
        // watcher has found faults.
        foreach (var fault in stage.watcher.faults)
            Console.WriteLine(fault);
    }

    /// <summary>The beginning and the end of each shot that has a cast or a camera of its own, on a field that stands still.</summary>
    static void FilmCutScenes(GameWindow window)
    {
        const int shotsInStrip = 10;
        // The staged batter is a left-hander, the pitcher a right-hander.
        var shots = Enum.GetNames<IngameDirectionType>()
            .SelectMany(type => IngameDirectionConditionTBL.GetData(type) ?? [])
            .Where(group => !group.list[0].camType.EndsWith(group.list[0].camType.StartsWith("Batter") ? "_R" : "_L"))
            .DistinctBy(group => (group.list[0].camType, group.list[0].motion));
        // The tables are loaded with the first match.
        MatchWindow.Stage(1, World.Step).Dispose();
        // The query above is lazy and first reads the tables here, after the stage has loaded
        // them; enumerating it earlier would break that order. Numbers start at 0 and files at 1:
        // 25 shots make cuts-1 and cuts-2 with ten each and cuts-3 with five.
        foreach (var (number, some) in shots.Chunk(shotsInStrip).Index())
        {
            var strip = new Strip(window, $"{folder}/cuts-{number + 1}");
            foreach (var shot in some)
                FilmShot(strip, shot);
            strip.Write();
        }
    }

    /// <summary>
    /// Each shot gets a fresh stage, so nothing left over from one can show in the next.
    /// </summary>
    static void FilmShot(Strip strip, IngameDirectionConditionGroup shot)
    {
        const float firstLook = 0.5f;
        using var stage = MatchWindow.Stage(1, World.Step);
        // The runner on first base is needed by the ChangeRunner shots, which are given that
        // runner as their role below.
        stage.Begin(new() { bases = "1", inning = 6 });
        stage.RunUntil(() => stage.state == GameStateType.Ready2Hit);
        var scene = World.FindAll<GamePlayScene>().Single();
        // With the scene disabled its own updates don't carry the match onward while the world is
        // stepped for the shot.
        scene.enabled = false;
        Clock.timeScale = 1;
        scene.sceneUI!.SetActive(false);
        var row = shot.list[0];
        var role = row.type == nameof(IngameDirectionType.ChangeRunner) ? E_PLAYER_POSITION.ePP_RUNNER_1B : E_PLAYER_POSITION.ePP_SS;
        // Starts the shot and returns its length, from which the second picture is timed.
        float seconds = stage.match.gameDirection.OnDirection(shot, role);
        // The second wait counts from the first picture. A shot of 4 s is taken at 0.5 s and, 3 s
        // later, at 3.5 s, half a second before its end. Below 1.5 s the second wait stays at 0.5
        // s, so the pictures come at 0.5 s and 1 s.
        foreach (float wait in new[] { firstLook, Math.Max(seconds - 2 * firstLook, firstLook) })
        {
            // Whole fixed steps are used, so a wait may overshoot by less than one step.
            for (float waited = 0; waited < wait; waited += Clock.fixedDelta)
                World.Step(Clock.fixedDelta);
            strip.Take($"{row.type} {row.camType}");
        }
    }
}

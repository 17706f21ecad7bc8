/*
 * Builds the named takes of the side in the field, from pitching and catching to throws and tags.
 * Battery, Fielders and Tags list their entries by hand, while HitCatches, Throws and Receipts
 * make entries from the table rows that Rows reads. For such a row, words found in its name choose
 * the motion, and its two times say when the ball is met or let go and how long he is busy
 * afterwards. Where tests form a chain the first match wins, so their order matters, and renaming
 * a row can change how it moves. Styled then lays further keys over catches and receipts.
 */
using static Bodies.Catching;

namespace Bodies;

public static partial class Repertoire
{
    /// <summary>The slot of a pitcher's arm.</summary>
    const double submarine = -.5,
        sidearm = 0,
        overhand = .8,
        overTheTop = 1;

    /// <summary>Metres a second at which a ball is taken on the run.</summary>
    const double catchingSpeed = 4;

    /// <summary>A row of a table of motions: seconds until the ball is caught or thrown, and from there until he can go on.</summary>
    readonly record struct Timing(string name, double ball, double after);

    /// <summary>The takes keep the times that the play reckons with. They are read here because controllers may load before the tables do.</summary>
    static IEnumerable<Timing> Rows(string table) =>
        from line in AssetManager.LoadAsset<TextAsset>("TBL", table, true)?.text.Split('\n').TakeWhile(static line => line.Trim() != "")
            ?? []
        let cells = line.Split(',')
        select new Timing(cells[1], Seconds(cells[2]), Seconds(cells[3]));

    /// <summary>
    /// The invariant culture keeps the point a decimal point: under German settings "0.55" would be
    /// read as 55. White space around the number is accepted, even the carriage return that
    /// splitting at line feeds can leave on a last cell. An empty cell throws.
    /// </summary>
    static double Seconds(string cell) => double.Parse(cell, System.Globalization.CultureInfo.InvariantCulture);

    /// <summary>
    /// True if at least one word occurs anywhere in the name, with case counting. Short words
    /// therefore match inside longer ones: "low" is also found in "slow".
    /// </summary>
    static bool Has(this Timing row, params string[] words) => words.Any(row.name.Contains);

    static Entry[] PitchingForm(Side side, double slot, Delivery? style = null) =>
        PitchingForm(side, slot, style, "P_throw_1", "P_throw_2", "P_wait_1", "P_wait_2", "P_throw_end");

    /// <summary>
    /// Names go by position: throw from the stretch, throw from the windup, wait for each in the
    /// same order, then the follow-through. Fewer than five names would run off the end of the
    /// array.
    /// </summary>
    static Entry[] PitchingForm(Side side, double slot, Delivery? style, params string[] names)
    {
        // Only the stretch delivery's follow-through is kept, and it serves as the ending after
        // both deliveries.
        var (fromStretch, followThrough) = Throwing.Pitch(false, slot, style);
        Take[] takes =
        [
            fromStretch,
            Throwing.Pitch(true, slot, style).delivery,
            Throwing.PitcherWait(false, style?.glove ?? 0),
            Throwing.PitcherWait(true, style?.glove ?? 0),
            followThrough,
        ];
        return [.. takes.Select((take, i) => new Entry(names[i], take, strong: side))];
    }

    static IEnumerable<Entry> Battery()
    {
        // Each release time is used twice, to build a throw and to cut it into its wind and throw
        // entries. Sharing one constant makes the cut fall on the release, so the second half
        // begins where the first ends.
        const double returns = .5,
            throwsAround = .6,
            reachesFar = .6,
            bounces = .8;
        // Must stay in the order in which PitchingForm lists its takes, since only the position
        // ties a name to its motion.
        string[] placeholders = ["SetPosition_Throw", "WindUpPosition_Throw", "SetPosition_Wait", "WindUpPosition_Wait", "ThrowEnd"];
        var back = Throwing.CatcherReturn(returns);
        var around = HurriedThrows.FromCrouch(throwsAround, .8, overhand);
        return
        [
            .. PitchingForm(Side.R, overhand, null, [.. placeholders.Select(name => $"Pitcher_Right_Overhand_{name}")]),
            new("back_to_rubber", Throwing.BackToRubber()),
            new("crouch", Crouch()),
            .. Signs(),
            new("return_wind", back.Until(returns)),
            new("return_throw", back.From(returns)),
            // Degrees from the way to the mound.
            .. new[] { (to: "first", degrees: 45), (to: "third", degrees: -45) }.SelectMany(way =>
                new Entry[]
                {
                    new($"wind_to_{way.to}", around.Turned(way.degrees).Until(throwsAround)),
                    new($"throw_to_{way.to}", around.Turned(way.degrees).From(throwsAround)),
                }
            ),
            .. Zone("receive", (x, y) => Receive(new(.24f * x, .78f + .3f * y, .48f), .3)),
            .. Zone("target", (x, y) => ShowTarget(new(.24f * x, .78f + .3f * y, .5f))),
            // An edge of the zone is drawn a hand's breadth inwards.
            .. Zone("frame", (x, y) => Frame(new(.17f * x, .78f + .22f * y, .42f))),
            .. Zone("receive_wide", (x, y) => Receive(new(.45f * x, .8f + .5f * y, .42f), reachesFar)),
            new("block", HardCatches.Block(bounces)),
            new("scoop", HardCatches.Scoop(bounces)),
        ];
    }

    /// <summary>Numbered as <see cref="Tarq.Mechanism.CATCHER_SIGN_TYPE"/> counts them.</summary>
    static IEnumerable<Entry> Signs() =>
        [
            new("sign_1", Sign(1)),
            new("sign_2", Sign(2)),
            new("sign_3", Sign(3)),
            new("sign_11", Sign(2, touches: 1)),
            new("sign_12", Sign(3, touches: 2)),
            new("sign_13", Sign(2, touches: 3)),
            new("sign_14", Sign(4, touches: 1)),
            new("sign_21", Sign(2, hint: Hint.Low)),
            new("sign_22", Sign(2, hint: Hint.Wide)),
        ];

    static IEnumerable<Entry> Fielders()
    {
        const double turns = .7;
        // One take goes under two names, hold_runner and target, so a change to it shows in both.
        var target = Target();
        return
        [
            .. GaitsOf("field_gait", Outfit.Fielder),
            .. Around("field_turn", degrees => Gaits.Turn(degrees, turns, Outfit.Fielder)),
            .. Around("field_walk", degrees => Footwork.Walk(degrees, 1.4, Outfit.Fielder)),
            new("field_stand", Stances.Stand(Outfit.Fielder)),
            new("field_stop", Gaits.Stop(5, Outfit.Fielder)),
            new("ready", Stances.Ready()),
            new("ready_low", Stances.Ready(.06)),
            new("ready_upright", Stances.Ready(-.1)),
            new("hold_runner", target),
            new("leave_runner", Gaits.Shuffle(1.5, .8, Outfit.Fielder)),
            new("target", target),
            new("hold_ball", Stances.HoldingBall()),
            new("about_to_throw", Stances.AboutToThrow()),
            new("juggle", Juggle()),
            .. Signals.CallsForIt().Select((take, i) => new Entry($"call_for_it_{i}", take)),
            new("tag", Tag()),
            new("watch_left", Signals.Watch(Outfit.Fielder, -90, 0)),
            new("watch_right", Signals.Watch(Outfit.Fielder, 90, 0)),
            new("watch_fly", Signals.Watch(Outfit.Fielder, 20, 25)),
            new("field_duck", Signals.Duck(Outfit.Fielder)),
            new("flinch", Signals.Flinch(Outfit.Fielder)),
            new("step_on_base", Footwork.StepOnBase()),
            new("step_on_base_long", Footwork.StepOnBase(5, low: .09)),
            new("step_on_base_short", Footwork.StepOnBase(3.4, turn: 50)),
            .. Leaving(),
            new("catcher_rise", HardCatches.Rise(14)),
            new("catcher_chase", HardCatches.Rise(0)),
            new("catcher_watch", HardCatches.Watch()),
        ];
    }

    /// <summary>Ways of trotting off after the third out.</summary>
    static IEnumerable<Entry> Leaving()
    {
        // Each call makes a fresh loop, so one way of leaving doesn't pick up the arms of another.
        // The loop's strides have keys from one cycle before its start to two after it, at most
        // about -1.32 to 2.64 seconds, so the span from -9 to 9 covers them all.
        Take Trot(Action<Motion> arms) => Gaits.Loop(Tarq.Mechanism.MatchGait.speeds[2], Outfit.Fielder).With(arms);
        return
        [
            new("leave_patting", Trot(m => m.FreeArms(-9, 9).At(0).Chest(0, 6).Together(-.24).Look(0, 1.2, 60))),
            new("leave_looking_down", Trot(m => m.Free(Side.R, -9, 9).At(0).Chest(0, 13).Hand(Side.R, .06, -.5, .12).Look(0, -8, 16))),
            new("leave_wiping", Trot(m => m.Free(Side.R, -9, 9).At(0).Chest(0, 4).Hand(Side.R, -.12, .12, .26, elbow: 40).Look(0, 1, 60))),
            new("leave_fist", Trot(m => m.Free(Side.R, -9, 9).At(0).Chest(0, -2).Hand(Side.R, .16, .2, .32, fist: 1).Look(0, 4, 60))),
        ];
    }

    /// <summary>Metres above the ground at which a dive takes the ball. The animator mixes the two takes by the height of the ball.</summary>
    const float lowDive = .45f,
        highDive = 1.4f;

    static IEnumerable<Entry> HitCatches()
    {
        // Balls that get past him, for which the play has numbers but no rows.
        Timing[] tries =
        [
            new("try_ground_forehand", .55, .6),
            new("try_ground_backhand", .55, .6),
            new("try_head", .55, .6),
            new("try_dive", .55, 1.2),
            new("try_liner_dive_forehand", .6, 1.2),
            new("try_liner_dive_backhand", .6, 1.2),
        ];
        // Held in an array because the rows are gone through twice, for the plain entries and
        // again for the high dives.
        var rows = Rows("DHitCatchMotionInfo").ToArray();
        // Misses get no high version, and neither do the tries, which aren't among these rows.
        var dives = rows.Where(static row => row.Has("dive") && !row.Has("miss"));
        return
        [
            .. rows.Concat(tries).Select(static row => new Entry($"hit_{row.name}", Styled(row, HitCatch(row)))),
            .. dives.Select(static row => new Entry($"hit_{row.name}_high", HitCatch(row, highDive))),
        ];
    }

    /// <summary>Lays over a plain catch what the row's name says of it.</summary>
    static Take Styled(Timing row, Take take)
    {
        // Seconds at the end of a dive. His arms give up .01 after that stretch begins, not right
        // after the ball has passed.
        const double getsUp = .3;
        // These tests are independent, so one name can collect several overlays, and keys laid
        // later go over earlier ones. Each overlay down to the stretch reads the take's first
        // contact, so the take must already have one.
        if (row.Has("wall", "stands"))
            take.AtWall(row.Has("stands"));
        if (row.Has("bare", "loose_back"))
            take.BareHanded();
        if (row.Has("shoulder", "run_back"))
            take.OverShoulder();
        // The word "fly" alone isn't enough here, though it is enough in HitCatch to raise the
        // ball to 1.9.
        if (row.Has("fly_two", "fly_one", "fly_step", "fly_catcher", "fly_run"))
            take.EyesUp();
        if (row.Has("basket"))
            take.Basket();
        if (row.Has("stretch_back"))
            take.Backhanded();
        // Comes last so that the empty hands go over all the other keys. For try_ground_forehand,
        // with the ball at .55, the arms give up at .6.
        return row.Has("miss", "try") ? take.Missed(row.Has("dive") ? take.length - getsUp + .01 : row.ball + .05) : take;
    }

    static Take HitCatch(Timing row, float diveHeight = lowDive)
    {
        // Positive x is to his right and the glove is on his left hand, so a forehand lies at
        // negative x. A name with neither word gets a small negative x, which the sign tests below
        // treat as a forehand.
        float x =
            row.Has("forehand") ? -.75f
            : row.Has("backhand") ? .75f
            : -.06f;
        // Only the sign of x counts: Slide puts the ball at -.35 for a forehand and at .15 for a
        // backhand.
        if (row.Has("slide"))
            return HardCatches.Slide(MathF.Sign(x), row.ball);
        // At .14 the ball is under OnOneKnee's limit of .5, which gives the deep bend.
        if (row.Has("knee"))
            return HardCatches.OnOneKnee(new(x, .14f, .9f), row.ball, row.after, .5);
        if (row.Has("dive"))
        {
            // The row's side plays no part in the dive itself, only in the quarter turn for a
            // liner. A shorter recovery in the table is raised to 1.1 seconds.
            var dive = Dive(new(-.1f, diveHeight, 3.2f), row.ball, Math.Max(row.after, 1.1), reach: 1.3);
            // He still faces the plate when a liner passes him.
            return row.Has("liner") ? dive.Turned(MathF.Sign(x) * 90) : dive;
        }
        // The first match wins: a fly at the wall is taken at 2.55, not 1.9, and a basket catch of
        // a fly at .95. The name "catch" must match whole, as it would otherwise be found in many
        // others.
        float height =
            row.Has("jump", "wall", "stands") ? 2.55f
            : row.Has("ground", "low", "loose", "knee", "scoop", "shoestring") ? .14f
            : row.Has("basket", "waist", "hop") || row.name == "catch" ? .95f
            : row.Has("fly") ? 1.9f
            : 1.65f;
        // Tested after the height, which it needs. The ball is drawn in towards him, a forehand
        // from -.75 to -.525.
        if (row.Has("run", "charge", "scoop", "shoestring", "bare", "shoulder"))
            return OnTheRun(new(x * .7f, height, .5f), row.ball, Math.Max(row.after, .35), catchingSpeed);
        float step = row.Has("fly", "liner", "loose") ? .1f : .5f;
        // The ball is placed ahead of the step, a little nearer when it is high. A plain fly has
        // step .1 and height 1.9, so z is .4; try_ground_forehand has step .5 and height .14, so z
        // is .9.
        return Catch(new(x, height, step + (height > 1.8f ? .3f : .4f)), row.ball, row.after, step);
    }

    /// <summary>
    /// The table is loaded at the call, but its rows are parsed and the takes built only on
    /// enumeration, and again on each further one.
    /// </summary>
    static IEnumerable<Entry> Throws() => Rows("DThrowMotionInfo").Select(row => new Entry($"throw_{row.name}", Throw(row)));

    /// <summary>After a play nobody has to hurry. Each of these motions gets an arm slot of its own.</summary>
    static Take RoundingThrow(Timing row)
    {
        double[] slots = [sidearm, .3, .6, overhand, overTheTop];
        // The name must end in an underscore and a whole number, or parsing throws. Number 7 gives
        // 7 % 5 = 2, the slot .6; 101 gives slot .3 and, being among 101 to 104, is thrown on the
        // run.
        int number = int.Parse(row.name[(row.name.LastIndexOf('_') + 1)..]);
        double slot = slots[number % slots.Length];
        return number is > 100 and < 105
            ? HurriedThrows.OnTheRun(row.ball, row.after, slot)
            : Throwing.Throw(row.ball, row.after, slot, .3);
    }

    /// <summary>
    /// Narrow names stand above broad ones. If the plain "toss" came first, it would swallow
    /// toss_glove and toss_backhand, and a toss from_ground would lose its knee. In the same way a
    /// running outfielder is caught by "running", which gives him the higher slot, before
    /// "outfield" is tried.
    /// </summary>
    static Take Throw(Timing row) =>
        row.Has("rounding") ? RoundingThrow(row)
        : row.Has("from_ground") ? HurriedThrows.FromKnee(row.ball, row.after, row.Has("toss"))
        : row.Has("toss_backhand") ? HurriedThrows.BackhandToss(row.ball, row.after)
        : row.Has("toss_glove") ? HurriedThrows.GloveToss(row.ball, row.after)
        : row.Has("hand_toss") ? HurriedThrows.ScoopToss(row.ball, row.after)
        : row.Has("toss") ? Throwing.Toss(row.ball, row.after)
        : row.Has("pickoff") ? HurriedThrows.PickOff(row.ball, row.after, row.Has("right_3b", "left_1b"))
        : row.Has("catcher") ? HurriedThrows.FromCrouch(row.ball, row.after, row.Has("block") ? .2 : overhand)
        : row.Has("jump") ? HurriedThrows.Leaping(row.ball, row.after)
        : row.Has("bare") ? HurriedThrows.OnTheRun(row.ball, row.after, sidearm, .14)
        : row.Has("running") ? HurriedThrows.OnTheRun(row.ball, row.after, row.Has("outfield") ? overTheTop : .4)
        : row.Has("outfield") ? Throwing.Throw(row.ball, row.after, slot: 1, effort: .9)
        : Throwing.Throw(row.ball, row.after, row.Has("sidearm") ? sidearm : .6, row.Has("easy") ? .3 : .5);

    static IEnumerable<Entry> Receipts() =>
        Rows("DThrowCatchMotionInfo").Select(row => new Entry($"receive_{row.name}", Styled(row, Receipt(row))));

    static Take Receipt(Timing row)
    {
        // The quickest hand-offs leave their motion for the throw before it ends.
        double after = Math.Max(row.after, .4);
        float x =
            row.Has("forehand") ? -.5f
            : row.Has("backhand") ? .5f
            : -.1f;
        // Stretch and the pivot below set their own place for the ball, so x doesn't matter to
        // them. Styled turns the glove over afterwards for stretch_back.
        if (row.Has("stretch"))
            return Stretch(row.ball, after);
        if (row.Has("turn"))
            return HardCatches.Pivot(row.ball, after, row.Has("across"));
        // At .8 the ball is above OnOneKnee's limit of .5, so he stays fairly upright, and a step
        // of 0 keeps him at his spot.
        if (row.Has("home"))
            return HardCatches.OnOneKnee(new(x, .8f, .45f), row.ball, after, 0);
        // The underscore makes this narrower than the "run" in HitCatch. A run_back row comes here
        // and then gets the look over the shoulder from Styled.
        if (row.Has("run_"))
            return OnTheRun(new(x, 1.4f, .45f), row.ball, after, catchingSpeed);
        // "low" is tested before "tag", so a low tag is taken at .35 and not at .9. The step is 0,
        // unlike in HitCatch.
        return Catch(
            new(
                x,
                row.Has("low") ? .35f
                    : row.Has("tag", "home") ? .9f
                    : 1.35f,
                .5f
            ),
            row.ball,
            after,
            0
        );
    }

    static IEnumerable<Entry> Tags() =>
        [new("tag_ready", TagReady(0)), new("tag_ready_high", TagReady(.14)), new("tag_home", HardCatches.TagAtHome())];
}

/*
 * Turns one hand-written list of match situations into the three tables of the commentary. Each
 * situation carries a priority and one to three groups of sentences, and a sentence may depend on
 * a condition with a value. The writing step sorts the situations by their enum value and derives
 * group numbers from that value. Those numbers tie a row of the first table to its sentences in
 * the second. Each sentence is also looked up by its English wording in the text source, which has
 * to be read before the first sentence row is written. The third table depends on none of this and
 * only lists the languages.
 */
using static CommentarySituation;

namespace Tools;

/// <summary>
/// What the speaker says, and when. He is the voice of the user's team: "we" are its players. Of each group one sentence that suits the
/// moment is spoken. A situation interrupts those of the same priority or less. The sentences stand in all languages in Texts/commentary.txt.
/// </summary>
sealed class Commentary : Topic
{
    // The moments that a sentence may ask for, by number, and their values.
    const int always = 0, half = 2, extraInning = 3, score = 4, outs = 5, bases = 6, atBat = 8, homerToday = 9, anyRunner = 10, count = 12, pitch = 13, heldBase = 14,
        foulSide = 15, infield = 17, outfield = 18, catcher = 19, hit = 20, runners = 21, target = 25, call = 26, isOut = 27, steal = 28, throwTo = 30, thirdStolen = 31;

    /// <summary>
    /// One sentence with its condition. Left out, the condition is always and the value 0, which
    /// suits sentences that fit at any time. But 0 is also a real value for many conditions: score
    /// 0 means that we lead, outs 0 that nobody is out. So where a condition has several values,
    /// write the 0 out, as the table does. Conditions used without a value, such as homerToday,
    /// extraInning and thirdStolen, go into the table with 0.
    /// </summary>
    readonly record struct Line(string text, int ask = always, int value = 0);

    /// <summary>
    /// The groups are independent choices, so sentences that exclude each other belong in one group
    /// and those that may follow each other in different ones. A home run with two men on takes any
    /// cry from the first group and, with runners at 3, "Three runs come in!" from the second. A
    /// group need not cover every case: with empty bases no sentence of the batter's second group
    /// fits.
    /// </summary>
    readonly record struct Moment(CommentarySituation situation, int priority, Line[] first, Line[]? second = null, Line[]? third = null)
    {
        /// <summary>
        /// OfType drops the groups that are null, so the result has one to three entries in the
        /// order first, second, third. Group numbers come from the position in this array. If third
        /// were given without second, it would move up and be numbered as the second group. The
        /// array is built anew at each call.
        /// </summary>
        public Line[][] groups => [.. new[] { first, second, third }.OfType<Line[]>()];
    }

    /// <summary>
    /// Several values are packed. For count it is four times the strikes plus the balls, less one:
    /// 2-1 gives 4 + 2 - 1 = 5, and a full count 8 + 3 - 1 = 10. For atBat the hits are added to a
    /// start that depends on the trips: 9 for two, 0 for three, 4 for four, 12 for five, so two for
    /// five is 14. The value of bases is no bit mask: 3 is a man on third alone, 4 is first and
    /// second. The order of the entries is free, since they are sorted when written, but each
    /// situation may stand here only once.
    /// </summary>
    static readonly Moment[] all =
    [
        new(Openning, 10,
            [new("Hello everybody and welcome to the ballpark!"), new("Good to have you with us. It's time for baseball!"), new("The gates are open and the grass is green. Welcome!")],
            [new("Both teams are ready."), new("The lineups are in. Here we go."), new("Let's see who wants it more today.")]),
        new(InningChange, 8,
            [new("No runs in that half.", half, 1), new("A zero goes up on the board.", half, 1), new("We put runs on the board there.", half, 2), new("That half was good to us.", half, 2), new("That half cost us.", half, 3), new("They made us pay there.", half, 3)],
            [new("We go to extra innings!", extraInning), new("We're in front.", score, 0), new("The lead is ours.", score, 0), new("We're still behind.", score, 1), new("There's work to do.", score, 1), new("It's all even.", score, 2), new("Nobody gives an inch today.", score, 2)]),
        new(Closing, 10,
            [new("That's the ballgame! We win it!", score, 0), new("It's over and it's ours!", score, 0), new("That's the ballgame. It wasn't our day.", score, 1), new("We lose this one. Tomorrow is another day.", score, 1), new("It ends in a tie.", score, 2)],
            [new("Thank you for being with us."), new("So long everybody!"), new("Until the next game.")]),

        // The first pitch ends the introduction, or "Nobody out." would be said over a ball in play.
        new(BatterAdmission, 2,
            [
                new("Here comes the next batter."), new("He steps into the box."), new("He digs in."),
                new("He's already hit one out today.", homerToday), new("Nothing yet in two trips.", atBat, 9), new("One for two so far.", atBat, 10), new("He's two for two.", atBat, 11),
                new("He's still without a hit in three trips.", atBat, 0), new("One for three today.", atBat, 1), new("Two for three today.", atBat, 2), new("He's three for three!", atBat, 3),
                new("It's been a long day for him. No hits in four trips.", atBat, 4), new("One for four.", atBat, 5), new("Two for four.", atBat, 6), new("Three for four today.", atBat, 7), new("He's four for four!", atBat, 8),
                new("He's still without a hit in five trips.", atBat, 12), new("One for five.", atBat, 13), new("Two for five.", atBat, 14), new("Three for five.", atBat, 15), new("Four for five today!", atBat, 16), new("He's five for five! Unbelievable.", atBat, 17),
            ],
            [
                new("There's a man on first.", bases, 1), new("The runner leads off second.", bases, 2), new("There's a man on third.", bases, 3), new("Two men on. First and second.", bases, 4),
                new("Runners at the corners.", bases, 5), new("Second and third are taken. A single brings in two.", bases, 6), new("The bases are loaded!", bases, 7),
            ],
            [new("Nobody out.", outs, 0), new("One away.", outs, 1), new("Two down.", outs, 2)]),
        new(BatterChange, 7, [new("A pinch hitter comes up."), new("A new bat comes off the bench.")]),
        new(PitcherChange, 7, [new("We'll have a new pitcher."), new("The door of the bullpen opens."), new("The manager has seen enough. A fresh arm comes in.")], [new("He inherits some traffic on the bases.", anyRunner, 1), new("He starts with a clean slate.", anyRunner, 0)]),

        new(Pitching, 1,
            [
                new("Here's the pitch."), new("The windup.", anyRunner, 0), new("He comes set.", anyRunner, 1), new("One and oh.", count, 0), new("Two and oh.", count, 1), new("Three and oh. Will he swing?", count, 2), new("Oh and one.", count, 3),
                new("One and one.", count, 4), new("Two and one.", count, 5), new("Three and one. A hitter's count.", count, 6), new("Oh and two.", count, 7), new("One and two.", count, 8), new("Two and two.", count, 9), new("The count is full.", count, 10),
            ]),
        new(Ball, 2, [new("Ball."), new("That one misses."), new("Out of the zone."), new("He lays off."), new("That one got away from him.", pitch, 7)]),
        new(Strike, 2, [new("Strike."), new("Right there."), new("He takes a strike."), new("In the zone.")]),
        new(SwingStrike, 2, [new("Swing and a miss."), new("He swings through it."), new("Fooled him."), new("Nothing but air.")]),
        // Strike three is told before the out is counted.
        new(StrikeOut, 6, [new("Strike three! He just looked at it."), new("Caught looking!"), new("He leaves the bat on his shoulder. Strike three.")], [new("That's one down.", outs, 0), new("That's two down.", outs, 1)]),
        new(SwingOut, 6, [new("Strike three swinging!"), new("He struck him out!"), new("Down he goes!")], [new("That's one down.", outs, 0), new("That's two down.", outs, 1)]),
        new(BaseOnBalls, 5, [new("Ball four. Take your base."), new("He walks him."), new("A good eye pays off. Ball four.")]),
        new(HitByPitch, 6, [new("That one hit him!"), new("Ouch! It got him. He'll take first base.")]),
        new(WildPitch, 6, [new("It gets past the catcher!"), new("Wild pitch!")], [new("The runners are moving!", anyRunner, 1)]),
        new(Hold, 3, [new("He throws over."), new("He checks the runner."), new("Over to first.", heldBase, 1), new("He spins to second.", heldBase, 2), new("Over to third.", heldBase, 3)]),
        new(HoldJudge, 5, [new("Picked him off!", isOut, 1), new("He caught him sleeping!", isOut, 1), new("Back in time.", isOut, 0), new("He gets back.", isOut, 0)]),

        new(FoulBall, 3, [new("Fouled away."), new("A foul ball."), new("Off to the left.", foulSide, 0), new("Off to the right.", foulSide, 1), new("Straight back.", foulSide, 2)]),
        new(Foul, 2, [new("Out of play."), new("He stays alive."), new("Foul.")]),
        new(FoulFlyOut, 6, [new("He catches it in foul ground!"), new("Out on a foul fly.")]),
        new(Bunt, 3, [new("He bunts!"), new("He squares around. It's down!")]),
        new(InField, 3,
            [
                new("He gets the bat on it."), new("He puts it in play."), new("A hard one down the line at first!", infield, 1), new("A rocket to the right side!", infield, 2), new("A rocket to the left side!", infield, 3), new("Smoked down the line at third!", infield, 4),
                new("Back up the middle.", infield, 5), new("A bouncer to the right side.", infield, 6), new("A bouncer to the left side.", infield, 7), new("Popped up.", infield, 8),
            ]),
        new(OutField, 4,
            [
                new("That one is headed for the outfield!"), new("In the air to left.", outfield, 1), new("In the air to center.", outfield, 2), new("In the air to right.", outfield, 3), new("Toward left center!", outfield, 4), new("Toward right center!", outfield, 5),
                new("That's hit deep! Back he goes!", outfield, 6),
            ]),
        new(Homerun, 9,
            [new("That ball is high! It's far!"), new("Swing and a drive! Back it goes!"), new("Deep! That is way back there!")],
            [new("A solo shot.", runners, 1), new("A two-run homer!", runners, 2), new("Three runs come in!", runners, 3), new("A grand slam! Can you believe it?", runners, 4)]),
        new(Hit, 5,
            [
                new("That's a base hit!"), new("Nobody gets to that one!"), new("Down the line in right! Fair ball!", hit, 1), new("Past the first baseman!", hit, 2), new("Through the right side!", hit, 3), new("Up the middle for a hit!", hit, 4), new("Through the left side!", hit, 5),
                new("Past the third baseman!", hit, 6), new("Down the line in left! Fair ball!", hit, 7), new("It drops in left.", hit, 8), new("Over his head in left!", hit, 9), new("It drops in center.", hit, 10), new("Over his head in center!", hit, 11),
                new("It drops in right.", hit, 12), new("Over his head in right!", hit, 13), new("It splits the men in left center!", hit, 14), new("It splits the men in right center!", hit, 15), new("It lands just inside the line in left!", hit, 16), new("It lands just inside the line in right!", hit, 17),
                new("Off the wall!", hit, 18),
            ]),

        new(BallCatchByDefender, 4,
            [
                new("He makes the catch.", catcher, 0), new("The first baseman has it.", catcher, 2), new("The second baseman has it.", catcher, 3), new("The shortstop has it.", catcher, 4), new("The third baseman has it.", catcher, 5), new("The pitcher has it.", catcher, 6),
                new("The pitcher calls for it and has it.", catcher, 1), new("The left fielder has it. Out.", catcher, 7), new("The right fielder has it. Out.", catcher, 8), new("The center fielder has it. Out.", catcher, 9), new("The catcher is under it and has it.", catcher, 10),
                new("The first baseman puts it away.", catcher, 11), new("The second baseman puts it away.", catcher, 12), new("The shortstop puts it away.", catcher, 13), new("The third baseman puts it away.", catcher, 14),
            ]),
        new(Hustle, 6,
            [
                new("What a catch!", catcher, 0), new("He's got it! Unbelievable!", catcher, 0), new("Robbery!", catcher, 0),
                new("What a stop!", catcher, 2), new("What a stop!", catcher, 3), new("What a stop!", catcher, 4), new("What a stop!", catcher, 5), new("What a stop!", catcher, 6),
            ]),
        new(Error, 6, [new("It gets away from him!"), new("He can't hold it!"), new("Oh no! The ball is loose.")]),
        new(DefenderThrow, 3, [new("The throw."), new("To first.", target, 1), new("To second.", target, 2), new("To third.", target, 3), new("Here comes the throw home!", target, 4), new("In to the relay man.", target, 5)]),
        new(DefenderThrowResult, 5, [new("Out!", call, 1), new("In time. He's out.", call, 1), new("Got him!", call, 1), new("Safe!", call, 2), new("Not in time.", call, 2), new("He beats the throw!", call, 2)]),
        new(DoublePlay, 7, [new("Double play!"), new("They turn two!"), new("Two for the price of one!")]),
        new(Steal, 4, [new("There he goes!", steal, 0), new("The runner goes!", steal, 0), new("He goes for third!", steal, 1), new("He's coming home!", steal, 2)]),
        new(StealSuccess, 6, [new("Safe! He stole it!"), new("He's in there."), new("The throw is late. A stolen base.")], [new("And the other runner has third.", thirdStolen)]),
        new(StealFail, 6, [new("They got him!"), new("Out! The throw beat him.", throwTo, 1), new("Gunned down at second!", throwTo, 1), new("Gunned down at third!", throwTo, 2), new("Out at the plate!", throwTo, 3)], [new("But the other runner is safe at third.", thirdStolen)]),
        new(GainPoint, 7, [new("We score!"), new("That brings a run home for us!"), new("A run comes in!")], [new("We have the lead.", score, 0), new("We're closing the gap.", score, 1), new("It's all even now!", score, 2)]),
        new(LostPoint, 7, [new("They score."), new("A run comes in for them.")], [new("We still lead.", score, 0), new("We're behind.", score, 1), new("And the game is tied.", score, 2)]),
    ];

    /// <summary>
    /// Every sentence above must stand in commentary.txt with exactly the same English wording, or
    /// the lookup of its id throws and the run stops with the tables partly filled. The same
    /// English text twice in that file fails too, when the dictionary is built. Repeating a
    /// sentence in the list above is fine: "What a stop!" gives five rows that share one id.
    /// </summary>
    public override void Write(Output output)
    {
        // Thirteen columns: number, name and priority, then ten places for group numbers.
        var situations = output.Table("Commentator", 13);
        // One row per sentence, found by its group number; the five columns are group, text id,
        // English text, condition and value.
        var list = output.Table("CommentatorList", 5);
        // A line's clip is named after the id of its text.
        var ids = TextSource.ReadAll().Where(line => line.file == "commentary.txt").ToDictionary(line => line.text.english, line => line.id);
        // Sorting by enum value makes the order of the rows independent of the order in the list.
        // A situation that has no entry in the list gets no row.
        foreach (var moment in all.OrderBy(one => one.situation))
        {
            // The enum value serves both as the key of the row and as the base of the group
            // numbers, so renumbering the enum changes both tables together.
            int number = (int)moment.situation;
            // Groups count from 1 and are put behind the situation's number as a last digit: a
            // situation numbered 12 with two groups gets 121 and 122. This keeps the numbers of
            // different situations apart as long as none has more than nine groups.
            var groups = Enumerable.Range(1, moment.groups.Length).Select(group => number * 10 + group).ToArray();
            // The zeros fill the unused group places, so that each row has the full thirteen
            // columns: with two groups, 3 + 2 + 8. More than ten groups would make the length
            // negative and throw.
            situations.Row(number, moment.situation.ToString(), moment.priority, groups, new int[10 - groups.Length]);
            // Zip pairs each number with its sentences by position. Both sides come from the same
            // property, so they are equally long and no group is cut off. Sentences keep the order
            // in which they are listed.
            foreach (var (group, lines) in groups.Zip(moment.groups))
                foreach (var line in lines) list.Row(group, ids[line.text], line.text, line.ask, line.value);
        }
        // Needs nothing from the tables before it; its single column holds the name of a language.
        var languages = output.Table("CommentatorLanguage", 1);
        // Walks the enum by number from KOR up to, but not including, Max. A language added
        // between them gets its row without a change here, while one placed before KOR would be
        // left out. The values must follow each other without gaps, or a bare number would be
        // written as a name.
        for (var language = Option.Language.Type.KOR; language < Option.Language.Type.Max; language++) languages.Row(language.ToString());
    }
}

/*
 * Holds the scoring cases and runs them on any IScoringRoad, so that every way of booking plays
 * meets the same expectations. CheckPlay and CheckDecision look up a case by name, let Follow send
 * its steps to the road, and compare the road's records with the text in the table. Books and
 * Credits write the records in that text's form, with Line dropping whatever was not counted; an
 * unexpected count therefore fails a case as surely as a missing one, provided that its type is
 * among those listed there.
 */
using Bench.Matches;
using Match;
using Server;
using B = BatterRecord.Type;
using P = PitcherRecord.Type;

namespace Tests.Scoring;

/// <summary>Plays as the official rules score them. Every road that books plays is held against this table.</summary>
public static class Rulings
{
    /// <param name="plays">One or more, with semicolons between them; "reliever" brings in a new pitcher.</param>
    /// <param name="books">
    /// What has been counted: the batters by their turn (the first is "batter"), the runners by the base where they stood at the start, the
    /// pitchers as P, P2, the fielders by their numbers.
    /// </param>
    public sealed record Ruling(string bases, int outs, string plays, string books);

    /// <summary>
    /// The expected text is compared letter for letter, so it must keep the order of Books:
    /// batters, fielders, pitchers, with the counts as listed there. In "the throw for a double
    /// play costs a base", "1" puts a man on first, f1 forces him, w4&gt;1 is the second baseman's
    /// wild throw, and the batter goes on to second: he has an at-bat without a hit, and 4 gets an
    /// error. Had he stopped at first, as in the case above it, there would be no error. A repeated
    /// name would silently replace the earlier case.
    /// </summary>
    static readonly Dictionary<string, Ruling> table = new()
    {
        // Hits and errors
        ["a single"] = new("", 0, "grounder:8 0>1", "batter AB Hit1"),
        ["short boots it"] = new("", 0, "grounder:6 e6 0>1", "batter AB, 6 BError"),
        ["short boots it and gets him"] = new("", 0, "grounder:6 e6 x0", "batter AB"),
        ["short boots it and they force the runner"] = new("1", 0, "grounder:6 e6 f1 0>1", "batter AB"),
        ["a throw to first gets away"] = new("", 0, "grounder:5 w5>1 0>1 0>2", "batter AB, 5 BError"),
        ["a throw to second gets away"] = new("1", 0, "grounder:6 w6>2 1>2 0>1", "batter AB, 6 BError"),
        ["right bobbles a single for two bases"] = new("", 0, "grounder:9 e9 0>1 0>2", "batter AB Hit1, 9 BError"),
        ["right bobbles a single for nothing"] = new("1", 0, "grounder:9 0>1 e9 1>2", "batter AB Hit1"),
        ["the relay home gets away after a single"] = new(
            "2",
            0,
            "grounder:8 0>1 2>3 w3>4 2>4 0>2",
            "batter AB Hit1, second Runs, 3 BError"
        ),
        ["he stands on first when a throw gets away"] = new("", 0, "grounder:8 0>1 h0 w6>2 0>2", "batter AB Hit1, 6 BError"),
        ["a needless throw home gets away after a single"] = new("", 0, "grounder:8 0>1 w4>4", "batter AB Hit1"),
        ["a throw to second gets away as the winning run scores"] = new(
            "13",
            0,
            "grounder:6 w6>2 3>4 0>1",
            "batter AB RBI, third Runs, 6 BError, P ER"
        ),
        ["he stretches a single"] = new("", 0, "grounder:9 0>1 x0", "batter AB Hit1"),
        ["he stretches a single, and the throw gets away"] = new("", 0, "grounder:8 0>1 w6>2 0>2", "batter AB Hit1, 6 BError"),
        ["a runner is thrown out on a single"] = new("2", 0, "grounder:8 0>1 2>3 x2", "batter AB Hit1"),
        ["he takes second while first is thrown out at third"] = new("1", 0, "grounder:8 0>1 1>2 x1 0>2", "batter AB Hit1"),
        ["he takes second while short holds the ball"] = new("", 0, "grounder:6 0>1 0>2", "batter AB Hit2"),
        ["he takes second on a throw home"] = new("3", 0, "grounder:5 3>4 0>1 0>2", "batter AB Hit2 RBI, third Runs, P ER"),
        ["a double"] = new("", 0, "grounder:8 0>1 0>2", "batter AB Hit2"),
        ["round the bases inside the park"] = new("1", 0, "grounder:9 1>4 0>4", "batter AB Homerun RBI 2 Runs, first Runs, P ER 2"),
        ["over the fence on the bounce"] = new("12", 0, "bounces-out", "batter AB Hit2 RBI, second Runs, P ER"),
        ["a home run"] = new("3", 0, "homer", "batter AB Homerun RBI 2 Runs, third Runs, P ER 2"),

        // Fielder's choices and double plays
        ["a force at second"] = new("1", 0, "grounder:6 f1 0>1", "batter AB"),
        ["third is tagged out at home on a grounder"] = new("3", 0, "grounder:5 x3 0>1", "batter AB"),
        ["a force from the outfield"] = new("1", 0, "grounder:9 f1 0>1", "batter AB"),
        ["a double play"] = new("1", 0, "grounder:6 f1 x0", "batter AB"),
        ["the throw for a double play gets away"] = new("1", 0, "grounder:6 f1 w4>1 0>1", "batter AB"),
        ["the throw for a double play costs a base"] = new("1", 0, "grounder:6 f1 w4>1 0>1 0>2", "batter AB, 4 BError"),
        ["the throw for a double play gets away, and third goes home"] = new(
            "12",
            1,
            "grounder:6 f1 2>3 h2 w4>1 0>1 2>4",
            "batter AB, second Runs, 4 BError"
        ),
        ["second has gone home already when the throw for a double play gets away"] = new(
            "12",
            1,
            "grounder:6 f1 2>3 w4>1 0>1 2>4",
            "batter AB RBI, second Runs, P ER"
        ),
        ["a run scores on a double play"] = new("13", 0, "grounder:6 f1 x0 3>4", "batter AB, third Runs, P ER"),
        ["a run scores on a ground out"] = new("3", 1, "grounder:4 x0 3>4", "batter AB RBI, third Runs, P ER"),

        // Sacrifices
        ["a sacrifice bunt"] = new("1", 0, "bunt:5 x0 1>2", "batter SacrificeHit"),
        ["a misplayed sacrifice bunt"] = new("1", 0, "bunt:5 e5 1>2 0>1", "batter SacrificeHit, 5 BError"),
        ["a bunt for a hit"] = new("1", 0, "bunt:5 1>2 0>1", "batter AB Hit1"),
        ["a bunt on which the runner is out"] = new("1", 0, "bunt:1 f1 0>1", "batter AB"),
        ["a sacrifice fly"] = new("3", 1, "fly:8 3>4", "batter SacrificeHit RBI, third Runs, P ER"),
        ["second tags up while center juggles the ball"] = new("2", 1, "fly:8 e8 2>3", "batter AB"),
        ["second tags up, and the throw to third gets away"] = new(
            "2",
            1,
            "fly:8 w6>3 2>3 2>4",
            "batter SacrificeHit, second Runs, 6 BError"
        ),
        ["a fly for the third out"] = new("3", 2, "fly:8", "batter AB"),

        // Runs that nobody bats in
        ["a walk with the bases full"] = new("123", 0, "walk", "batter RBI Balls, third Runs, P ER"),
        ["a hit batter with the bases full"] = new("123", 0, "hit-batter", "batter RBI BallD, third Runs, P ER"),
        ["third scores on a wild pitch"] = new("3", 0, "ball 3>4", "third Runs, P ER"),
        ["a steal of home"] = new("3", 0, "strike s3 3>4", "third Runs StealTry StealSuccess, P ER"),
        ["a pick-off throw gets away"] = new("13", 0, "pick-off:1 w1>1 3>4 1>2", "third Runs, P PError"),
        ["a pick-off throw to third gets away"] = new("23", 0, "pick-off:3 w1>3 3>4 2>3", "third Runs, P PError"),
        ["a pick-off at third calls off a steal, and gets away"] = new("23", 0, "pick-off:3 s2 w1>3 3>4 2>3", "third Runs, P PError"),
        ["a pick-off throw gets away behind a stealer"] = new("1", 0, "pick-off:1 s1 w1>1 1>2", "first StealTry StealSuccess"),
        ["third scores on an error"] = new("3", 2, "grounder:6 e6 0>1 3>4", "batter AB, third Runs, 6 BError"),

        // Steals and third strikes
        ["caught stealing"] = new("1", 0, "strike s1 x1", "first StealTry"),
        ["a runner follows a steal on a strikeout"] = new(
            "12",
            0,
            "strikeout s2 2>3 1>2",
            "batter AB StrikeOut, second StealTry StealSuccess, first StealTry StealSuccess"
        ),
        ["a double steal with one out"] = new("12", 0, "strike s1 s2 x2 1>2", "second StealTry"),
        ["third scores while first is picked off"] = new("13", 0, "pick-off:1 x1 3>4", "third Runs, P ER"),
        ["the throw to second gets away"] = new("1", 0, "strike s1 w2>2 1>2 1>3", "first StealTry StealSuccess, 2 BError"),
        ["a dropped third strike, and he is out"] = new("", 0, "dropped-third x0", "batter AB StrikeOut"),
        ["a dropped third strike, and he is safe"] = new("", 0, "dropped-third 0>1", "batter AB StrikeOut"),

        // Earned runs
        ["who reached on an error scores"] = new(
            "",
            0,
            "grounder:6 e6 0>1; homer",
            "batter AB Runs, batter2 AB Homerun RBI 2 Runs, 6 BError, P ER"
        ),
        ["the inning should have been over"] = new(
            "",
            2,
            "grounder:6 e6 0>1; homer; homer",
            "batter AB Runs, batter2 AB Homerun RBI 2 Runs, batter3 AB Homerun RBI Runs, 6 BError"
        ),
        ["a reliever's home run"] = new("1", 0, "reliever; homer", "batter AB Homerun RBI 2 Runs, first Runs, P ER, P2 ER"),
        ["a reliever's batter takes the place of the starter's runner"] = new(
            "1",
            0,
            "reliever; grounder:6 f1 0>1; homer",
            "batter AB Runs, batter2 AB Homerun RBI 2 Runs, P ER, P2 ER"
        ),
    };

    /// <param name="plays">"side" ends the half inning.</param>
    /// <param name="credits">The pitchers of the side that is in the field at the start are P, P2 and so on, the others Q.</param>
    public sealed record Decision(Situation start, string plays, string credits);

    /// <summary>
    /// With the defaults it is the bottom of the ninth, so the away side is in the field and its
    /// pitchers are P, P2 and so on. Late(5, 2) is then a lead of three for P's side; with
    /// InningType.Top the home side takes the field and becomes P.
    /// </summary>
    static Situation Late(int away, int home, InningType half = InningType.Bottom, int inning = 9, string bases = "") =>
        new()
        {
            inning = inning,
            half = half,
            awayScore = away,
            homeScore = home,
            bases = bases,
        };

    /// <summary>
    /// Take "the starter's runner breaks the tie": at 2-2 in the top of the ninth the home side's
    /// reliever lets in the man on second whom the starter left. The two "side" steps finish both
    /// halves at 3-2, so P loses and not P2, and the away pitcher Q wins. The saves probe the
    /// limits: a lead of four earns one with two men on base but not with none, and a lead of three
    /// earns none when an out has already been made in the ninth.
    /// </summary>
    static readonly Dictionary<string, Decision> decisions = new()
    {
        ["the reliever's run breaks the tie"] = new(Late(2, 2, InningType.Top), "reliever; homer; side; side", "P2 Lose, Q Win"),
        ["the starter's runner breaks the tie"] = new(
            Late(2, 2, InningType.Top, bases: "2"),
            "reliever; grounder:8 0>1 2>3 2>4; side; side",
            "P Lose, Q Win"
        ),
        ["an unearned run breaks the tie"] = new(
            Late(2, 2, InningType.Top, bases: "3"),
            "strikeout; strikeout; grounder:6 e6 0>1 3>4; side; reliever; side",
            "P Lose, Q Win, Q2 Save"
        ),
        ["a lead of three in the ninth"] = new(Late(5, 2), "reliever; side", "P Win, P2 Save, Q Lose"),
        ["a lead of four in the ninth"] = new(Late(6, 2), "reliever; side", "P Win, Q Lose"),
        ["a lead of four with two on base"] = new(Late(6, 2, bases: "12"), "reliever; side", "P Win, P2 Save, Q Lose"),
        ["a lead of three with one out in the ninth"] = new(Late(5, 2), "strikeout; reliever; side", "P Win, Q Lose"),
        ["from the seventh on three men hold the lead"] = new(
            Late(3, 2, inning: 7),
            "reliever; side; side; reliever; side; side; reliever; side",
            "P Win, P2 Hold, P3 Hold, P4 Save, Q Lose"
        ),
        ["he has a hold, and the runner whom he left ties the game"] = new(
            Late(3, 2, inning: 8),
            "reliever; strikeout; grounder:8 0>1 0>2; reliever; grounder:8 0>1 2>4; side; homer; side; side",
            "P2 Hold, P3 Win, Q Lose"
        ),
        ["the starter leaves after three innings"] = new(
            Late(3, 2, inning: 4),
            "reliever; side; side; side; side; side; side; side; side; side; side; side",
            "P2 Win, Q Lose"
        ),
        ["the starter leaves a game of three innings after two"] = new(
            Late(3, 2) with
            {
                firstInning = 7,
            },
            "reliever; side",
            "P Win, P2 Save, Q Lose"
        ),
        ["a home run ends the game"] = new(Late(2, 2), "reliever; homer", "P2 Lose, Q Win"),
        ["a tie"] = new(Late(2, 2, inning: 12), "reliever; side", ""),
    };

    /// <summary>
    /// Feeds the theories of the test classes, so a new row in the table becomes a test on every
    /// road that uses this list.
    /// </summary>
    public static TheoryData<string> names => [.. table.Keys];
    public static TheoryData<string> decisionNames => [.. decisions.Keys];

    /// <summary>
    /// Checks two things: the text of the books, and the outs credited to the pitchers, which the
    /// text leaves out.
    /// </summary>
    public static void CheckPlay(string name, IScoringRoad road)
    {
        var (bases, outs, plays, books) = table[name];
        // Only the bases and the outs are set; inning, half and score stay at the defaults of
        // Situation, under which the away side must be at bat.
        Follow(road, new() { bases = bases, outs = outs }, plays);
        Assert.Equal(books, string.Join(", ", Books(road)));
        // Counts the outs that the scripts themselves tell: "strikeout s2 2>3 1>2" makes 1. A
        // "reliever" step is no play and would fail to parse, so it is left out.
        int made = plays
            .Split(';', StringSplitOptions.TrimEntries)
            .Where(static play => play != "reliever")
            .Sum(static play => PlayScript.Parse(play).outs);
        // The outs that stood at the start belong to nobody here, so a case that begins with two
        // out still expects only those of its own plays. The starters must also begin without outs
        // from earlier innings, or the sum would be too high.
        Assert.Equal(made, road.Records(FieldType.Home).Sum(P.Outs));
    }

    /// <summary>
    /// Plays a late game to its end and checks only wins, losses, saves and holds.
    /// </summary>
    public static void CheckDecision(string name, IScoringRoad road)
    {
        var (start, plays, credits) = decisions[name];
        // The side that leads has taken its lead before.
        Follow(road, start, $"ball; {plays}");
        // The end has to be reached before the records are read, because the credits depend on the
        // final score.
        road.EndGame();
        // Taken from the start and not from the road, since the sides may have changed several
        // times by now.
        var fielding = start.half == InningType.Top ? FieldType.Home : FieldType.Away;
        // The difference 1 - fielding gives the other side, which works while Away and Home are 0
        // and 1. P's credits come before Q's whoever has won, and a tie expects no credit at all.
        Assert.Equal(credits, string.Join(", ", Credits(road.Records(fielding), "P").Concat(Credits(road.Records(1 - fielding), "Q"))));
    }

    /// <summary>
    /// Start comes first, because it sets up the state that all the steps work on. The steps then
    /// run strictly in the order of the text, and anything but "reliever" and "side" is parsed as a
    /// play.
    /// </summary>
    static void Follow(IScoringRoad road, Situation start, string plays)
    {
        road.Start(start);
        // Trimming takes off the blank after each semicolon; without it " side" would not be known
        // as a step.
        foreach (string step in plays.Split(';', StringSplitOptions.TrimEntries))
        {
            if (step == "reliever")
                road.Relieve();
            else if (step != "side")
                road.Play(PlayScript.Parse(step));
            else
            {
                // Fills up the half with strikeouts, as many as are still missing: after
                // "strikeout; reliever", a "side" plays two more. If the third out has already
                // been made, it plays none.
                while (!road.isHalfOver)
                    road.Play(PlayScript.Parse("strikeout"));
                // Also called after the last half of a game, so a road must put up with a change
                // of sides when the game is over.
                road.ChangeSides();
            }
        }
    }

    /// <summary>The away side bats.</summary>
    static IEnumerable<string> Books(IScoringRoad road)
    {
        // Indexed by the place in the batting order, from 0. The scripts' first batter is place 0,
        // and the men on base are those who would have batted just before him: first is place 8,
        // second 7 and third 6. A script that reached a seventh batter would call him "third".
        string[] places = ["batter", "batter2", "batter3", "batter4", "batter5", "batter6", "third", "second", "first"];
        // The order here is the order of the words in the table. A type that is not in the list is
        // not checked, so a new kind of count must be added here before a case can expect it.
        B[] batting = [B.SacrificeHit, B.Hit1, B.Hit2, B.Hit3, B.Homerun, B.RBI, B.Runs, B.StrikeOut, B.Balls, B.BallD, B.StealTry];
        var batters = road.Records(FieldType.Away).batterRecords.OrderBy(static record => record.lineup);
        foreach (var batter in batters)
        {
            // The word for a count is the name of its enum member, so the table has to use those
            // names exactly. AB is read from a property of its own and put in front; StealSuccess
            // goes last, right after StealTry.
            var counts = batting.Append(B.StealSuccess).Select(type => ($"{type}", batter[type])).Prepend(("AB", batter.AB));
            // A man for whom nothing was counted gives null and does not appear, so a runner who
            // merely moved up needs no mention in the table.
            if (Line(places[batter.lineup], counts) is { } line)
                yield return line;
        }
        // Of the side in the field only errors and earned runs are looked at.
        var fielders = road.Records(FieldType.Home);
        // Named by position, as in "6 BError", but sorted by batting order: two men with errors in
        // one case would come in the order of their turns at bat and not of their numbers.
        foreach (var fielder in fielders.batterRecords.OrderBy(static record => record.lineup))
            if (Line($"{road.PositionOf(FieldType.Home, fielder.cardTID)}", [("BError", fielder[B.BError])]) is { } line)
                yield return line;
        // Sorted by their coming into the game, so the starter's earned runs stand before the
        // reliever's, as in "P ER, P2 ER". A pitcher's own wild throw shows as PError.
        foreach (var pitcher in fielders.pitcherRecords.OrderBy(static record => record.order))
            if (Line(Name("P", pitcher), [("ER", pitcher[P.ER]), ("PError", pitcher[P.PError])]) is { } line)
                yield return line;
    }

    /// <summary>
    /// Gives the pitchers in the order of their coming in; one without a credit is left out, which
    /// is why "P Win, P4 Save" could follow each other directly.
    /// </summary>
    static IEnumerable<string> Credits(TeamRecord team, string letter)
    {
        P[] credits = [P.Win, P.Lose, P.Save, P.Hold];
        foreach (var pitcher in team.pitcherRecords.OrderBy(static record => record.order))
            if (Line(Name(letter, pitcher), credits.Select(type => ($"{type}", pitcher[type]))) is { } line)
                yield return line;
    }

    /// <summary>
    /// The order counts from 1, so the starter is the bare letter and the second man is "P2" or
    /// "Q2".
    /// </summary>
    static string Name(string letter, PitcherRecord pitcher) => pitcher.order == 1 ? letter : $"{letter}{pitcher.order}";

    /// <summary>
    /// Gives null instead of a bare name when nothing was counted, so that callers can pass over
    /// the record.
    /// </summary>
    static string? Line(string name, IEnumerable<(string what, int count)> counts)
    {
        // A count of one shows only its name and a higher one adds the number: AB 1, Homerun 1,
        // RBI 2, Runs 1 becomes "AB Homerun RBI 2 Runs".
        var counted = counts.Where(static one => one.count > 0).Select(static one => one.count > 1 ? $"{one.what} {one.count}" : one.what);
        string line = string.Join(' ', counted);
        return line == "" ? null : $"{name} {line}";
    }
}

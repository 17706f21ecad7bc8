/*
 * Estimates what share of swings at strikes ends in play for three simulated mouse players. Run
 * points the data folder and preferences at a temporary directory, then calls Measure once for
 * each pairing of error sizes and contact setting. Measure plays match after match through a
 * HandPlayer until enough swings are counted, and prints one ratio.
 */
using Engine;
using Match;

namespace Bench.Matches;

/// <summary>How often people of different skill put a strike in play, batting with the mouse against the lowest difficulty.</summary>
static class BattingBench
{
    [Command("batting", "[SWINGS]: the share of swings at strikes that a newcomer and a practised player put in play")]
    static int Run(string[] args)
    {
        int swings = args.Length > 1 ? int.Parse(args[1]) : 200;
        Engine.Log.enabled = false;
        Host.dataFolder = Directory.CreateTempSubdirectory("pennant-").FullName;
        Prefs.file = Path.Combine(Host.dataFolder, "preferences.json");
        Measure("newcomer", swings, 0.06f, 0.12f, Option.Match.Contact.Physical);
        Measure("practised", swings, 0.03f, 0.07f, Option.Match.Contact.Physical);
        Measure("newcomer-auto", swings, 0.06f, 0.12f, Option.Match.Contact.Auto);
        Directory.Delete(Host.dataFolder, true);
        return 0;
    }

    static void Measure(string name, int wanted, float timingError, float aimError, Option.Match.Contact contact)
    {
        Option.Match.unitContact = contact;
        int swings = 0,
            inPlay = 0;
        // One match may end short of the wanted swings, so further matches follow, each with the
        // next seed for both the stage and the player.
        for (int seed = 1; swings < wanted; seed++)
        {
            using var stage = new MatchStage(seed, PlayStyle.Attack, setUp: data => data.setInfo.gameLevel = GameLevel.VeryEasy);
            var player = new HandPlayer(stage, HandPlayer.Device.Mouse, seed) { timingError = timingError, aimError = aimError };
            // The player's counters start at zero in each match, so the earlier total is added
            // here; the match is dropped as soon as the sum reaches the target.
            player.PlayUntil(() => swings + player.swingsAtStrikes >= wanted || stage.state == GameStateType.GameEnd);
            swings += player.swingsAtStrikes;
            inPlay += player.ballsInPlay;
        }
        Console.WriteLine(FormattableString.Invariant($"{name} {(double)inPlay / swings:F3}"));
    }
}

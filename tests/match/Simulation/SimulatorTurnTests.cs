/*
 * Drives a match one turn at a time through GameUpdate, where whole-game tests would only see the
 * end. One test plays full games and compares bases, outs and score before and after each turn;
 * another rebuilds the same tense situation again and again and looks at the winning margin. Both
 * read the current match anew through the static properties, so these hold only inside InMatch.
 * The second class feeds told plays to the simulator's recording.
 */
using Match;
using Tarq.Mechanism;
using Tests.Scoring;
using static E_PLAYER_POSITION;
using static Match.SimulationTurnResult;

namespace Tests.Simulation;

/// <summary>Single turns of a simulated match.</summary>
public sealed class SimulatorTurnTests : MatchModelTest
{
    static GameInfo info => match.gameInfo;

    /// <summary>
    /// The three bases follow ePP_BATTER in order, so adding 1 to 3 gives the positions of first to
    /// third.
    /// </summary>
    static int runnersOnBase => Enumerable.Range(1, 3).Count(static taken => match.playerMgr.GetPlayer(ePP_BATTER + taken) != null);

    static SimulationTurnResult Turn()
    {
        Match.Instance.matchSimulator!.GameUpdate(out var result);
        return result;
    }

    /// <summary>
    /// Both scores are added so that a difference shows the runs of a turn whichever side bats.
    /// </summary>
    static int runs => info.awayScore + info.homeScore;

    [Fact]
    public void Nobody_gets_lost_on_the_bases_and_no_run_scores_on_a_double_play_that_ends_the_inning()
    {
        int doublePlays = 0;
        for (int game = 0; game < 40; game++)
            InMatch(() =>
            {
                while (true)
                {
                    // Taken before the turn, as everything below is a difference from it. The
                    // number of entries marks where this turn's plays begin in the list.
                    var (runners, outs, score, entries) = (runnersOnBase, info.outCount, runs, match.gameSituation.count);
                    var result = Turn();
                    if (result == _GAME_END)
                        break;
                    if (result == _INNING_CHANGE)
                        continue;
                    int scored = runs - score;
                    bool isDoublePlay = match
                        .gameSituation.lstInfo.Skip(entries)
                        .Any(static entry => entry.situation == GameSituationType.GDP);
                    // Whoever was on base, plus the batter, must be on base, out or home
                    // afterwards. With one man on, a double play gives 1 + 1 = 0 + 2 + 0. A steal
                    // turn brings no new batter. After the third out only the double play is
                    // checked, and the ++ in its first tuple is evaluated before the second tuple
                    // reads the counter.
                    if (info.outCount < 3 && !info.IsGameEnd())
                        Assert.Equal(runners + (result == _STEAL_BASE ? 0 : 1), runnersOnBase + info.outCount - outs + scored);
                    else if (isDoublePlay && info.outCount >= 3)
                        Assert.Equal((0, ++doublePlays), (scored, doublePlays));
                }
            });
        // Guards against the check above passing because no double play ever ended an inning.
        Assert.InRange(doublePlays, 10, 60);
    }

    [Fact]
    public void In_the_last_half_the_winning_run_ends_the_game_except_on_a_home_run()
    {
        var leads = new HashSet<(bool isHomeRun, int lead)>();
        InMatch(() =>
        {
            // The match is put back to the last half with bases full before each turn, so one
            // match serves for 400 tries.
            for (int i = 0; i < 400; i++)
            {
                info.SetInning(9);
                info.SetInningType(InningType.Bottom);
                match.ChangeInning(InningType.Bottom, true, false);
                info.SetOutCount(0);
                PlayEvents.Raise(OFFENSE_EVENT_TYPE.ClearRunner);
                for (int taken = 1; taken <= 3; taken++)
                    MatchSimulator.PlaceRunner(match.homeTeam.batters[9 - taken]!, ePP_BATTER + taken);
                // Gives the visitors whatever lead the previous round left, so the score is level
                // again: after a grand slam they get 4.
                info.AddScore(info.homeScore - info.awayScore, InningType.Top);
                Turn();
                if (info.homeScore > info.awayScore)
                    leads.Add((match.gameSituation.lstInfo[^1].situation == GameSituationType.HR, info.homeScore - info.awayScore));
            }
        });
        // A hit with the bases full wins by one run however far it goes, while a home run counts
        // all four. The set must hold both cases and no other margin.
        Assert.Equal([(false, 1), (true, 4)], leads.Order());
    }
}

/// <summary>A simulated match: the simulator tells the scorer what has become of a turn.</summary>
public sealed class SimulatorScoringTests : ClientRoad
{
    /// <summary>
    /// The simulator needs only the told play; the script is not passed on.
    /// </summary>
    protected override void See(PlayScript script, LivePlay told) => Match.Instance.matchSimulator!.Recording(told);
}

/*
 * Puts every club into a close late inning and asks GameAct which substitution it would make,
 * without carrying it out. InCloseNinth prepares a match for each club and runs the test's check
 * in it. A null answer means no change and is skipped, so the tests count the changes and require
 * a least number of them. Ratings of the incoming and the replaced player are then compared. Where
 * GameAct draws by chance, the draw is scripted first.
 */
using Engine;
using Lineup;
using Match;
using static E_PLAYER_POSITION;

namespace Tests.Simulation;

/// <summary>Whom the computer brings in late, in all clubs: a change should help.</summary>
public sealed class SubstitutionTests : MatchModelTest
{
    const int clubs = 30;

    /// <summary>The home side leads by a run after its turn in the eighth.</summary>
    void InCloseNinth(Action test)
    {
        // Each club is paired with its neighbour, and the last one, 29, with club 0.
        for (int club = 0; club < clubs; club++)
            InMatch(
                () =>
                {
                    match.gameInfo.AddScore(1, InningType.Bottom);
                    match.gameInfo.inning = 9;
                    // Both line-ups get four times at bat, as if the game had really lasted this
                    // long.
                    foreach (var player in match.homeTeam.batters.Concat(match.awayTeam.batters).OfType<Match.Player>())
                        player.batterRec![BatterRecord.Type.Bat] = 4;
                    test();
                },
                (club + 1) % clubs,
                club
            );
    }

    static float Fielding(Match.Player player) => player.playerAttribute.GetStat(PlayerStat.D_Defense);

    [Fact]
    public void A_lead_is_protected_by_better_fielders()
    {
        // A change for a smaller gain than this in the defence rating counts as a fault.
        const int leastGain = 4;
        int changes = 0;
        InCloseNinth(() =>
        {
            // Returning leaves only this club's match; the loop in InCloseNinth goes on to the
            // next.
            if (GameAct.GetDefenderChange(match, out var replaced) is not { } fielder)
                return;
            changes++;
            Assert.True(Fielding(fielder) - Fielding(replaced!) >= leastGain);
        });
        Assert.InRange(changes, clubs / 3, clubs);
    }

    [Fact]
    public void A_pinch_hitter_is_better_or_bats_from_the_better_side()
    {
        int changes = 0;
        InCloseNinth(() =>
        {
            var team = match.attackTeam;
            bool facesLefty = match.defenseTeam.pitcher!.playerBase.isLeftThrowHand;
            // Every place in the order is tried, so one club can add up to nine changes and all
            // clubs 270.
            for (int place = 0; place < 9; place++)
            {
                team.SetBattingOrder(place);
                var batter = team.curBatter!;
                // Scripted anew for each place, so the outcome does not hang on the seed.
                Chance.Play.Script(0);
                if (GameAct.DrawPinchHitter(match) is not { } hitter)
                    continue;
                changes++;
                // A batter on the same side as the pitcher's throwing arm is at a disadvantage. If
                // a left-hander pitches to a left-handed batter, a right-handed hitter is accepted
                // even with lower ratings.
                bool changesSides = batter.playerBase.isLeftHit == facesLefty && hitter.playerBase.isLeftHit != facesLefty;
                Assert.True(changesSides || Batting(hitter) >= Batting(batter));
            }
        });
        Assert.InRange(changes, clubs / 3, 9 * clubs);

        static float Batting(Match.Player player) =>
            player.playerAttribute.GetStat(PlayerStat.B_Contact) + player.playerAttribute.GetStat(PlayerStat.B_Power);
    }

    [Fact]
    public void A_pinch_runner_runs_no_worse()
    {
        int changes = 0;
        InCloseNinth(() =>
        {
            foreach (var slow in match.attackTeam.batters.Take(9).OfType<Match.Player>())
            {
                // The runner from the previous round is still on base and would be a second
                // candidate.
                PlayEvents.Raise(Tarq.Mechanism.OFFENSE_EVENT_TYPE.ClearRunner);
                MatchSimulator.PlaceRunner(slow, ePP_RUNNER_2B);
                Chance.Play.Script(0);
                if (GameAct.DrawPinchRunner(match, out var replaced) is not { } runner)
                    continue;
                changes++;
                // An equal rating passes: the runner may be no faster, but not slower.
                Assert.True(Running(runner) >= Running(replaced!));
            }
        });
        Assert.InRange(changes, clubs / 3, 9 * clubs);

        static float Running(Match.Player player) => player.playerAttribute.GetStat(PlayerStat.R_Steal);
    }

    [Fact]
    public void The_best_reliever_gets_the_close_eighth_and_a_spent_one_nothing()
    {
        InCloseNinth(() =>
        {
            var team = match.homeTeam;
            // Overrides the ninth inning that InCloseNinth has set.
            match.gameInfo.inning = 8;
            // Ninety pitches and 27 batters faced wear the starter out, so a change is due.
            team.pitcher!.IncPitchCount(90);
            team.pitcher.recorder!.AddRecord(PitcherRecord.Type.OpponentBat, 27);
            Assert.Equal(team.pitchers[Optimizer.reliefSlots[0]], GameAct.GetPitcherChange(match));
            // The first five pitchers are left alone. The others drop to a tenth of full stamina,
            // after which the tired starter must stay, as nobody fresher can relieve him.
            foreach (var reliever in team.pitchers.Skip(5).OfType<Match.Player>())
                reliever.playerBase.SetStaminaScale((int)PlayerBase.Stamina.scaleUnit / 10);
            Assert.Null(GameAct.GetPitcherChange(match));
        });
    }
}

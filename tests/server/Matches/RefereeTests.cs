/*
 * Plays matches against a `Referee` directly, without a server, and checks its step, the score,
 * the messages each side hears and whom it dismisses. A pitch goes from `Ready2Hit`, where the
 * fielding side sends a pitch and the batting side its readiness, through `InPlay` to `TurnEnd`,
 * and on as the clients sync. The tests share `referee`, `match`, the clock `now` in seconds and
 * the lists in `heard`, one for each side. `Say` speaks for one side, `Wait` lets time pass and
 * `SyncUntil` leads on to a given step.
 */
using Bench.Relay;
using Match;
using Net;
using Server;
using static Match.FieldType;
using static Net.GProtocol.AX;
using Step = Server.Referee.Step;

namespace Tests.ServerSide;

public class RefereeTests : RefereeTest
{
    /// <summary>
    /// Runners are named by the base they stand on, 0 is the batter and 4 is home; "x1" puts out
    /// the runner from first. `after` gives the card on each base: 1 is the batter, and 9, 8 and 7
    /// began on first, second and third. With "12" and a `GroundDouble`, the calls "x1 1&gt;4" have
    /// no effect: 8 scores from second, 9 goes to third and the batter to second, hence "0 1 9" and
    /// one run. With "13" and one out, "3&gt;4 x1 x0" brings no run, because the batter is the
    /// third out before reaching first.
    /// </summary>
    [Theory]
    [InlineData("", 0, HitResult.GroundBall, "0>1 0>2", 0, 0, "0 1 0", "Bat Hit2")]
    [InlineData("", 0, HitResult.GroundBall, "0>1 x0", 1, 0, "0 0 0", "Bat Hit1")]
    [InlineData("1", 0, HitResult.GroundBall, "x1 x0", 2, 0, "0 0 0", "Bat")]
    [InlineData("1", 0, HitResult.GroundBall, "x1 0>1", 1, 0, "1 0 0", "Bat")]
    [InlineData("13", 1, HitResult.GroundBall, "3>4 x1 x0", 3, 0, null, "Bat")]
    [InlineData("23", 2, HitResult.GroundBall, "0>1 3>4 2>3 x2", 3, 1, null, "Bat Hit1 RBI")]
    [InlineData("12", 0, HitResult.GroundBall, "", 0, 0, "1 9 8", "Bat Hit1")]
    [InlineData("3", 1, HitResult.FlyOut, "3>4", 2, 1, "0 0 0", "Bat SacrificeHit RBI")]
    [InlineData("3", 2, HitResult.FlyOut, "3>4", 3, 0, null, "Bat")]
    [InlineData("1", 0, HitResult.FlyOut, "1>2 1>1", 1, 0, "9 0 0", "Bat")]
    [InlineData("12", 0, HitResult.GroundDouble, "x1 1>4", 0, 1, "0 1 9", "Bat Hit2 RBI")]
    [InlineData("123", 0, HitResult.Homerun, "", 0, 4, "0 0 0", "Bat Homerun RBI Runs")]
    [InlineData("13", 0, HitResult.HitByPitch, "", 0, 0, "1 9 7", "Bat BallD")]
    [InlineData("123", 0, HitResult.HitByPitch, "", 0, 1, "1 9 8", "Bat RBI BallD")]
    [InlineData("1", 0, HitResult.Foul, "1>2 x1", 0, 0, "9 0 0", "")]
    [InlineData("1", 0, HitResult.Ball, "1>2 0>1", 0, 0, "0 9 0", "")]
    [InlineData("1", 2, HitResult.Strike, "x1", 3, 0, null, "")]
    // The count decides, whatever the batting side calls the pitch.
    [InlineData("", 0, HitResult.Balls, "", 0, 0, "0 0 0", "")]
    public void A_play_is_scored_by_the_rules(
        string runners,
        int outsBefore,
        HitResult result,
        string calls,
        int outs,
        int runs,
        string? after,
        string counters
    )
    {
        Start(runners, outsBefore);
        Play(result, calls);
        Assert.Equal((outs, runs), (match.outCount, referee.record.Score(Away)));
        // The cases without expected bases are those that end with the third out.
        if (after != null)
            Assert.Equal(after, bases);
        // Looks at the first batter alone, and skips slots that are unused or count nothing.
        var counted = match
            .away.players[0]
            .batting.Where(static c => c is { type: > 0, value: > 0 })
            .Select(static c => (BatterRecord.Type)c.type);
        // Sorted by the enum's order, so the expected text must list the counters that way and not
        // in the order in which they were scored.
        Assert.Equal(counters, string.Join(' ', counted.Order()));
        // One message tells the new score however many runs came in; the home run with full bases
        // brings four runs and still one message.
        Assert.Equal(runs > 0 ? 1 : 0, Heard<E_MATCH_SCORE>(Home).Length);
    }

    [Fact]
    public void A_client_is_heard_only_for_its_side_and_only_in_step()
    {
        Start("1");
        Say(Away, new N_MATCH_READY2HIT_PITCHER { pitch = BareSeat.pitch });
        Say(Home, new N_MATCH_READY2HIT_BATTER());
        Say(
            Home,
            new N_MATCH_READY2HIT_PITCHER
            {
                pitch = new() { pitchTID = 7, ballReachTime = 0.5f },
            }
        );
        Say(Away, new N_MATCH_READY2HIT_BATTER());
        // The batting side is ready, but no pitch has been taken: one came from the wrong side,
        // and the fielding side's own, with `pitchTID` 7, was not accepted.
        Assert.Equal(Step.Ready2Hit, referee.step);

        // Syncs that were sent before the step's number has been echoed are of the step before.
        referee.Hear(Home, new N_MATCH_READY2HIT_PITCHER { pitch = BareSeat.pitch }, now);
        referee.Hear(Home, new N_MATCH_SYNC(), now);
        Collect();
        // Of these messages just Away's first swing and its sync count. The fielding side cannot
        // swing or move runners, a second swing comes too late, the batting side cannot throw, and
        // 5,000 bytes are no throw.
        Say(Home, new N_MATCH_SWING { row = BareSeat.Swing(HitResult.FlyOut) });
        Say(Home, new N_MATCH_ATTACKER_CHANGE_TOBASE { row = new() { bytes = new byte[23] } });
        Say(Away, new N_MATCH_SWING { row = BareSeat.Swing(HitResult.GroundBall) });
        Say(Away, new N_MATCH_SWING { row = BareSeat.Swing(HitResult.Homerun) });
        Say(Away, Reach(1, 4));
        Say(Away, new N_MATCH_DEFENDER_THROW { row = new() { bytes = new byte[52] } });
        Say(Home, new N_MATCH_DEFENDER_THROW { row = new() { bytes = new byte[5000] } });
        Say(Away, new N_MATCH_SYNC());
        // Away has synced, but Home's sync came too early to count, so the play is still open.
        Assert.Equal(Step.InPlay, referee.step);
        Assert.IsType<E_MATCH_THROW>(heard[(int)Away][^1]);
        // The swing is the last thing Home heard, so the second swing, `Reach(1, 4)` and Away's
        // throw were not passed on.
        Assert.Equal(HitResult.GroundBall, Assert.IsType<E_MATCH_SWING>(heard[(int)Home][^1]).row.hitResult);

        Say(Home, new N_MATCH_SYNC());
        // Now both have synced. The batter is on first and 9 on second, not home as `Reach(1, 4)`
        // claimed.
        Assert.Equal((Step.TurnEnd, "1 9 0"), (referee.step, bases));
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(0.1, true)]
    public void The_longest_play_is_followed_to_its_end_and_a_flood_is_not(double secondsBetween, bool isHeard)
    {
        const int throws = 600;
        Start("1");
        Pitch();
        for (int i = 0; i < throws; i++)
        {
            now += secondsBetween;
            Say(Home, new N_MATCH_DEFENDER_THROW { row = new() { bytes = new byte[52] } });
        }
        // At 0.1 seconds apart the 600 throws last a minute, and every one must get through. All
        // at the same moment, it is enough that some are dropped.
        Assert.Equal(isHeard, Heard<E_MATCH_DEFENDER_THROW>(Away).Length == throws);
    }

    [Fact]
    public void No_pitch_is_there_at_once_and_no_soft_hit_leaves_the_park()
    {
        Start("");
        Say(Away, new N_MATCH_READY2HIT_BATTER());
        var pitch = BareSeat.pitch;
        pitch.ballReachTime = 0.2f;
        Say(Home, new N_MATCH_READY2HIT_PITCHER { pitch = pitch });
        // A pitch that arrives after 0.2 seconds is ignored without ending the step, so a slower
        // one can still follow.
        Assert.Equal(Step.Ready2Hit, referee.step);
        pitch.ballReachTime = 0.55f;
        Say(Home, new N_MATCH_READY2HIT_PITCHER { pitch = pitch });
        Assert.Equal(Step.InPlay, referee.step);

        var swing = BareSeat.Swing(HitResult.Homerun);
        // The counts are running totals. The home runs with a force of 0 and 200 are not passed
        // on, and they do not use up the swing either, as the one with 330 is still accepted.
        foreach (var (force, hits) in new[] { (0f, 0), (200f, 0), (330f, 1) })
        {
            swing.hit.hitForce = force;
            Say(Away, new N_MATCH_SWING { row = swing });
            Assert.Equal(hits, Heard<E_MATCH_SWING>(Home).Length);
        }
    }

    [Fact]
    public void Pauses_are_counted_and_substitutions_checked()
    {
        Start("1");
        // Away can neither pause in Home's name nor change a player without a pause.
        Say(Away, Pause(Home));
        Say(Away, Change(Away, 9, 10));
        Assert.Equal(Step.Ready2Hit, referee.step);

        // A pinch runner; then he who left, and a pitcher, for the batter.
        foreach (var (leaving, entering) in new[] { (9, 10), (1, 9), (1, 12) })
        {
            Say(Away, Pause(Away));
            Say(Away, Change(Away, leaving, entering));
            Say(Away, Pause(Away, false));
            SyncUntil(Step.Ready2Hit);
        }
        // Of the three changes the first alone went through: 10 runs for 9 on first base. The
        // second would bring back 9, who has left, and the third would put pitcher 12 in for the
        // batter.
        Assert.Equal((10, "10 0 0"), (Assert.Single(match.away.changes).inCardTID, bases));
        Assert.Single(Heard<E_MATCH_CHANGEPLAYER>(Home));

        int told = Heard<E_MATCH_PAUSE>(Home).Length;
        Say(Away, Pause(Away));
        // The three pauses above used up the allowance. The fourth is answered to the one who
        // asked, with the pause off and the count still at 3, and Home hears nothing of it.
        Assert.Equal((false, 3), Heard<E_MATCH_PAUSE>(Away).Select(static e => (e.isAwayPause, e.awayPauseCount)).Last());
        Assert.Equal(told, Heard<E_MATCH_PAUSE>(Home).Length);

        Say(Home, Pause(Home));
        // Home does not end its pause, so the time limit has to.
        Wait(Referee.longStepSeconds);
        Assert.Equal(Step.Ready2Hit, referee.step);
    }

    [Fact]
    public void The_computers_side_is_played_by_the_users_client_and_pauses_freely()
    {
        Start(sides: Away);
        Assert.Equal(MatchPlayerStatus.Disconnect, Assert.Single(Heard<E_USER_STATUS>(Away)).home);
        // Five pauses are more than the three that a person's side gets in the test above.
        for (int i = 0; i < 5; i++)
        {
            Say(Away, Pause(Home));
            Assert.Equal(Step.Pause, referee.step);
            Say(Away, Pause(Home, false));
        }
        Play(HitResult.GroundBall, "x0");
        Assert.Equal(1, match.outCount);
        Assert.Empty(heard[(int)Home]);
    }

    [Theory]
    [InlineData(Away)]
    [InlineData(Home)]
    public void Users_who_both_only_watch_can_not_pause_for_ever_but_the_computer_substitutes_freely(FieldType side)
    {
        const int allowed = 3;
        // Picks the half in which `side` is in the field, since the changes below replace its
        // pitcher.
        Start(half: side == Home ? InningType.Top : InningType.Bottom);
        All(new N_USER_STATUS { userState = MatchPlayerStatus.View });
        // The home side's cards are numbered from 101 and the away side's from 1.
        int offset = side == Home ? 100 : 0;
        for (int reliever = 12; reliever <= 14; reliever++)
        {
            // The home client plays both sides.
            Say(Home, Pause(side));
            // Each reliever replaces the one before: 11 goes for 12, then 12 for 13 and 13 for 14.
            Say(Home, Change(side, offset + reliever - 1, offset + reliever));
            Say(Home, Pause(side, false));
            SyncUntil(Step.Ready2Hit);
        }
        Assert.Equal(3, referee.record.Side(side).changes.Count);
        // A pause that led to a real substitution is not charged, so three of them leave the count
        // at 0.
        Assert.Equal(0, PauseCount());

        for (int i = 0; i < 10; i++)
        {
            Say(side, Pause(side));
            Say(side, Pause(side, false));
        }
        // Pauses without a change are charged, and of ten in a row no more than three or four may
        // count. The one after them must not stop the match.
        Assert.InRange(PauseCount(), allowed, allowed + 1);
        Say(side, Pause(side));
        Assert.Equal(Step.Ready2Hit, referee.step);

        int PauseCount()
        {
            var last = Heard<E_MATCH_PAUSE>(Home)[^1];
            return side == Home ? last.homePauseCount : last.awayPauseCount;
        }
    }

    [Fact]
    public void A_missing_sync_is_waited_out_and_a_missing_pitch_costs_the_connection()
    {
        Start();
        Play(HitResult.Ball);
        Say(Away, new N_MATCH_SYNC());
        Wait(Referee.stepSeconds - 1);
        // One second before the limit the match still waits for Home's sync. At the limit it goes
        // on, and nobody is dismissed for it.
        Assert.Equal(Step.TurnEnd, referee.step);
        Wait(1);
        Assert.Equal(Step.Ready2Hit, referee.step);
        Assert.Empty(referee.dismissed);

        Say(Away, new N_MATCH_READY2HIT_BATTER());
        Wait(Referee.stepSeconds);
        // A pitch cannot be skipped like a sync, so Home loses its place. Away's client then
        // throws the pitch in its stead, which the next lines check.
        Assert.Equal([Home], referee.dismissed);
        Say(Away, new N_MATCH_READY2HIT_PITCHER { pitch = BareSeat.pitch });
        Assert.Equal(Step.InPlay, referee.step);
    }

    [Fact]
    public void Who_leaves_a_pitch_to_the_other_one_leaves_him_the_time_for_it()
    {
        Start();
        Say(Away, new N_MATCH_READY2HIT_BATTER());
        Wait(Referee.stepSeconds - 1);
        Say(Home, new N_USER_STATUS { userState = MatchPlayerStatus.View });
        // By now nearly two full limits have passed since the step began. Away gets its own full
        // time from the moment Home hands the pitch over, and is dismissed when that runs out.
        Wait(Referee.stepSeconds - 1);
        Assert.Empty(referee.dismissed);
        Wait(1);
        Assert.Equal([Away], referee.dismissed);
    }

    /// <summary>Each step may take long, but not every one.</summary>
    [Theory]
    [InlineData(15, false)]
    [InlineData(42, true)]
    public void Who_makes_the_other_wait_at_each_pitch_loses_his_place_in_the_end(int seconds, bool isDismissed)
    {
        const int pitches = 100;
        Start();
        int thrown = 0;
        for (; thrown < pitches; thrown++)
        {
            Say(Away, new N_MATCH_READY2HIT_BATTER());
            for (int i = 0; i < seconds; i++)
                Wait(1);
            if (referee.dismissed.Count > 0)
                break;
            // A foul makes no out and moves nobody, so the same situation comes back for as long
            // as the test needs it.
            Play(HitResult.Foul);
            SyncUntil(Step.Ready2Hit);
        }
        Assert.Equal(isDismissed ? [Home] : [], referee.dismissed);
        // At 15 seconds for each pitch Home keeps its place through all 100 pitches, while at 42
        // seconds it must lose it before the 50th.
        Assert.Equal(isDismissed, thrown < pitches / 2);
    }

    /// <summary>He lets the other one wait at every step, and comes back whenever he has lost his place.</summary>
    [Theory]
    [InlineData(3)]
    [InlineData(9)]
    [InlineData(Referee.stepSeconds - 1)]
    public void A_match_ends_in_time_however_late_one_player_always_acts(int seconds)
    {
        const FieldType slow = Home;
        const int mostMinutes = 90;
        // Two balls and three strikes, so every fifth pitch strikes a batter out and no more runs
        // are scored.
        HitResult[] pitches = [HitResult.Ball, HitResult.Ball, HitResult.Strike, HitResult.Strike, HitResult.Strike];
        Start();
        // Gives Away the lead, because a tie would go on into extra innings.
        Play(HitResult.Homerun);
        var (step, stepStart, thrown, isThrown) = (referee.step, now, 0, false);
        // The limit of a day makes the test fail, and not hang, if the match gets stuck.
        while (referee.step != Step.End && now < 24 * 60 * 60)
        {
            Act(Away);
            // Home lets the given seconds pass in each step, but asks to come back at once when it
            // has been dismissed.
            if (!referee.IsIn(slow) || now >= stepStart + seconds)
                Act(slow);
            // Time moves on just when neither side's action has led to a new step, so the duration
            // measured is that of the waiting.
            if (referee.step == step)
                Wait(1);
            if (referee.step != step)
                (step, stepStart, isThrown) = (referee.step, now, false);
        }
        Assert.Equal(Step.End, referee.step);
        Assert.True(now < mostMinutes * 60, $"it took {now / 60:f0} minutes");

        void Act(FieldType side)
        {
            // A side whose opponent is out has to act for both, so it pitches and bats.
            bool isAlone = !referee.IsIn(side.Other());
            bool bats = isAlone || side == batting;
            if (!referee.IsIn(side))
                Say(side, new N_USER_STATUS { userState = MatchPlayerStatus.Ready });
            else if (referee.step == Step.Return)
                Say(side, new N_USER_STATUS { userState = MatchPlayerStatus.Play });
            else if (referee.step == Step.Ready2Hit)
            {
                if (isAlone || side == fielding)
                    Say(side, new N_MATCH_READY2HIT_PITCHER { pitch = BareSeat.pitch });
                if (bats)
                    Say(side, new N_MATCH_READY2HIT_BATTER());
                // No sync is sent here, as the step ends with the pitch and the batter's
                // readiness.
                return;
            }
            else if (referee.step == Step.InPlay && bats && !isThrown)
            {
                // Keeps the result from being sent twice in one play; the loop clears it when the
                // step changes.
                isThrown = true;
                Say(side, new N_MATCH_THROWEND { row = new() { hitResult = pitches[thrown++ % pitches.Length] } });
            }
            // During a play a sync may follow only after the result has been sent, or the play
            // would be closed without one.
            if (referee.step != Step.InPlay || isThrown)
                Say(side, new N_MATCH_SYNC());
        }
    }

    [Fact]
    public void Who_only_throws_to_the_bases_loses_his_place_in_the_end()
    {
        const int secondsOfThrow = 8,
            mostThrows = 150;
        Start("1");
        int thrown = 0;
        for (; referee.dismissed.Count == 0 && thrown < mostThrows; thrown++)
        {
            // A pitch with `holdBase` is a throw to first base. It completes the step like any
            // pitch, so Home does not exceed the limit of a single step.
            Say(Home, new N_MATCH_READY2HIT_PITCHER { pitch = new() { holdBase = BaseType.Base_1 } });
            Say(Away, new N_MATCH_READY2HIT_BATTER());
            for (int i = 0; i < secondsOfThrow; i++)
                Wait(1);
            if (referee.dismissed.Count == 0)
                SyncUntil(Step.Ready2Hit);
        }
        Assert.Equal([Home], referee.dismissed);
        // Eight seconds are short enough to be borne at least 50 times, but their sum has to cost
        // Home its place before the 150th throw.
        Assert.InRange(thrown, 50, mostThrows - 1);
    }

    [Fact]
    public void Who_comes_back_enters_before_the_next_batter_with_the_changes_that_he_missed()
    {
        Start();
        Say(Home, Pause(Home));
        referee.Leave(Home, now);
        Collect();
        // Home's pause must end when Home leaves, as nobody would be there to lift it.
        Assert.Equal(Step.Ready2Hit, referee.step);
        persons = [Away];
        heard[(int)Home].Clear();
        Say(Away, Pause(Home));
        // While Home is away, Away's client changes its pitcher from 111 to 112, which Home must
        // learn on its return.
        Say(Away, Change(Home, 111, 112));
        Say(Away, Pause(Home, false));
        SyncUntil(Step.Ready2Hit);

        Say(Home, new N_USER_STATUS { userState = MatchPlayerStatus.Play });
        Play(HitResult.Homerun);
        // The one who returns hears nothing in the middle of a turn; he is let in at `Return`,
        // after the play is over.
        Assert.Empty(heard[(int)Home]);
        SyncUntil(Step.Return);
        // The missed change comes first, then a single picture of the match: one run for Away, and
        // the second batter, index 1, is next.
        Assert.Equal(112, Assert.Single(Heard<E_MATCH_PLAYER_CHANGE>(Home)).row.changes[0].inCardTID);
        var info = Assert.Single(Heard<E_MATCH_INFO>(Home));
        Assert.Equal((MatchNetStatus.Wait, 1, 1), (info.state, info.scores[0].runs, info.awayBatterIndex));
        // The winner is open until he is relieved.
        Assert.Equal((0, 112, 0), (info.winPitcherID, info.losePitcherID, info.savePitcherID));

        Say(Home, new N_USER_STATUS { userState = MatchPlayerStatus.Play });
        Say(Home, new N_MATCH_SYNC());
        // The match goes on after the one who returned has reported `Play` and synced.
        Assert.Equal(Step.BatterAdmission, referee.step);

        // He has not seen by which errors the runners got on base, so his earned runs may be wrong until the inning is over.
        persons = [Away, Home];
        Array.ForEach(heard, static messages => messages.Clear());
        for (int outs = 0; outs < 3; outs++)
        {
            Assert.Empty(Heard<E_MATCH_DATA>(Home));
            SyncUntil(Step.Ready2Hit);
            Play(HitResult.FlyOut);
        }
        SyncUntil(Step.ChangeInning);
        // The full match data goes to Home once, when the inning is over. Away was there
        // throughout and needs none.
        Assert.Single(Heard<E_MATCH_DATA>(Home));
        Assert.Empty(Heard<E_MATCH_DATA>(Away));
    }

    [Theory]
    [InlineData(HitResult.Homerun, 1, 1)]
    [InlineData(HitResult.GroundBall, 0, 0)]
    public void With_nobody_there_the_match_stands_and_only_a_decided_play_counts(HitResult result, int runs, int nextBatter)
    {
        Start(sides: Home);
        Pitch();
        Say(Home, new N_MATCH_SWING { row = BareSeat.Swing(result) });
        referee.Leave(Home, now);
        // Nobody is left to act, so even a long wait changes nothing in the step.
        Wait(1000);
        Assert.Equal(Step.InPlay, referee.step);

        All(new N_USER_STATUS { userState = MatchPlayerStatus.Ready });
        All(new N_USER_STATUS { userState = MatchPlayerStatus.Play });
        SyncUntil(Step.BatterAdmission);
        // A home run is decided by the swing itself, so the run counts and the next batter comes
        // up. A ground ball depends on what follows, so the play is dropped and the same batter,
        // index 0, bats again.
        Assert.Equal((runs, nextBatter), (referee.record.Score(Away), match.away.batterIndex));
    }

    [Theory]
    [InlineData(9, false, Step.ChangeInning)]
    [InlineData(12, false, Step.End)]
    [InlineData(9, true, Step.End)]
    public void A_tie_goes_on_until_the_last_inning_and_a_home_lead_ends_the_match(int inning, bool homers, Step next)
    {
        // Away's last out of the top half comes first, then two outs of Home, so the last play
        // decides the bottom half.
        Start(outs: 2, inning: inning);
        Play(HitResult.FlyOut);
        SyncUntil(Step.Ready2Hit);
        for (int i = 0; i < 2; i++)
        {
            Play(HitResult.FlyOut);
            SyncUntil(Step.Ready2Hit);
        }
        Play(homers ? HitResult.Homerun : HitResult.FlyOut);
        All(new N_MATCH_SYNC());
        // After a tie in the ninth another inning follows, but the twelfth is the last and ends
        // without a winner. A home run wins the match for Home's pitcher 111 and gives the loss to
        // Away's 11.
        Assert.Equal((next, homers ? 111 : 0, homers ? 11 : 0), (referee.step, match.winPitcherID, match.losePitcherID));
    }

    /// <summary>
    /// The match is tied in the bottom of the ninth. The double would bring in the runners from
    /// third and second, but the first run already wins, so it counts 1. The home run with a runner
    /// on third counts both.
    /// </summary>
    [Theory]
    [InlineData("23", HitResult.GroundDouble, "", 1)]
    [InlineData("123", HitResult.GroundBall, "0>1 3>4 0>2 2>4 1>4", 1)]
    [InlineData("3", HitResult.Homerun, "", 2)]
    public void No_run_counts_after_the_one_that_wins_the_match_except_on_a_home_run(
        string runners,
        HitResult result,
        string calls,
        int runs
    )
    {
        Start(runners, inning: 9, half: InningType.Bottom);
        Play(result, calls);
        Assert.Equal(runs, referee.record.Score(Home));
    }

    /// <summary>
    /// Each message is measured as its parameterless constructor leaves it, so these lengths hold
    /// for messages that have not been filled in.
    /// </summary>
    [Theory]
    [InlineData(typeof(E_MATCH_INFO), 31)]
    [InlineData(typeof(E_MATCH_INNING_CHANGE), 5)]
    [InlineData(typeof(E_MATCH_BATTER_ADMISSION), 29)]
    [InlineData(typeof(E_MATCH_RUNNER_INFO), 15)]
    [InlineData(typeof(N_MATCH_BALL_COUNT), 5)]
    [InlineData(typeof(E_MATCH_BALL_COUNT), 11)]
    [InlineData(typeof(E_MATCH_READY2HIT), 56)]
    [InlineData(typeof(N_MATCH_READY2HIT_BATTER), 15)]
    [InlineData(typeof(N_MATCH_READY2HIT_PITCHER), 24)]
    [InlineData(typeof(E_MATCH_THROW), 48)]
    [InlineData(typeof(N_MATCH_SWING), 90)]
    [InlineData(typeof(E_MATCH_THROWEND), 22)]
    [InlineData(typeof(E_MATCH_DEFENDER_BASE_TAG), 3)]
    [InlineData(typeof(E_MATCH_PAUSE), 4)]
    [InlineData(typeof(E_EXERCISE_MATCHEND), 62)]
    public void A_message_has_its_length(Type message, int length) =>
        Assert.Equal(length, PlayRecord.Of((Body)Activator.CreateInstance(message)!).bytes.Length);

    /// <summary>A client takes one message in each fixed step. One's own delay is not excused by what one has brought upon oneself.</summary>
    [Theory]
    [InlineData(Away)]
    [InlineData(Home)]
    public void Who_floods_a_match_is_charged_for_the_wait_whoever_is_late(FieldType late)
    {
        const int atOnce = 390,
            eachSecond = 29,
            secondsToTakeThem = 15;
        Start();
        for (int steps = 0; referee.dismissed.Count == 0; steps++)
        {
            // Ends the loop with a failure if nobody is ever dismissed.
            Assert.InRange(steps, 0, 1000);
            if (referee.step == Step.Ready2Hit)
            {
                Pitch();
                Say(batting, new N_MATCH_THROWEND { row = new() { hitResult = HitResult.Strike } });
            }
            if (referee.step is Step.InPlay or Step.TurnEnd)
            {
                // The prompt side syncs at once and the other after 15 seconds. Meanwhile Home
                // sends 390 messages in the first second and 29 in each of the next 14, which
                // makes 796 for a step.
                Say(late.Other(), new N_MATCH_SYNC());
                for (int second = 0; second < secondsToTakeThem; second++)
                {
                    for (int i = 0; i < (second == 0 ? atOnce : eachSecond); i++)
                        Say(Home, Flood());
                    Wait(1);
                }
                Say(late, new N_MATCH_SYNC());
            }
            else
                All(new N_MATCH_SYNC());
        }
        // Home must lose its place in both cases. When Home is late its own flood does not excuse
        // it, and when Away is late the delay is put down to Home's flood.
        Assert.Equal([Home], referee.dismissed);

        // The other client gets each move; a pause that is refused is answered to him who asks.
        Notice Flood() =>
            late == Home ? Pause(Home)
            : fielding == Home ? new N_MATCH_DEFENDER_THROW { row = new() { bytes = new byte[52] } }
            : new N_MATCH_ATTACKER_CHANGE_TOBASE { row = new() { bytes = new byte[23] } };
    }

    /// <summary>Each would hold up the match for as long as a pause lasts.</summary>
    [Fact]
    public void A_change_that_cannot_be_does_not_give_its_pause_back()
    {
        Start();
        All(new N_USER_STATUS { userState = MatchPlayerStatus.View });
        int pauses = 0;
        for (; pauses < 20; pauses++)
        {
            Say(FieldType.Home, new N_MATCH_PAUSE { fieldType = FieldType.Home, pause = true });
            // A refused pause leaves the step as it was, which is how the test sees that the
            // allowance is used up.
            if (referee.step != Referee.Step.Pause)
                break;
            Say(
                FieldType.Home,
                new N_MATCH_PLAYER_CHANGE
                {
                    wanted = new() { fieldType = FieldType.Home, changes = [(101, 101)] },
                }
            );
            SyncUntil(Referee.Step.Ready2Hit);
        }
        Assert.InRange(pauses, 1, 5);
    }
}

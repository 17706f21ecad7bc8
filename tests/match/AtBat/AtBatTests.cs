/*
 * Stages a match in a given situation and asks the game's own rule objects what they decide about
 * pitches, swings, contact, steals, pick-off throws and fielding formations. Before plays the
 * stage on to the admission of a batter, and the tests then call the parts of gameAct directly and
 * read the answer from the return value or from shared state such as gameInfo. Some rules draw on
 * chance: those tests either script Chance.Play, after staging, or repeat the question and check a
 * range. The stage is disposable, so the tests hold it with using.
 */
using System.Numerics;
using Bench.Matches;
using Engine;
using Match;
using Tarq.Mechanism;
using static E_PLAYER_POSITION;
using HitZone = Match.GameAct.Batting.HitZone;

namespace Tests.AtBat;

/// <summary>The rules of pitching, batting and stealing, asked directly in a staged situation.</summary>
public class AtBatTests : EngineTest
{
    /// <summary>
    /// Vector2 is a value type, so "middle with { X = x }" makes a point beside the centre at the
    /// same height and leaves the centre as it was.
    /// </summary>
    static Vector2 middle => MatchUtility.strikeZoneCenter.AsVector2();

    /// <summary>
    /// Stops where the batter has been admitted and nothing has been pitched by the test yet, then
    /// ends gameForce. The caller owns the returned stage and must dispose of it.
    /// </summary>
    static MatchStage Before(Situation situation, PlayStyle style = PlayStyle.AI)
    {
        var stage = new MatchStage(1, style);
        stage.Begin(situation);
        stage.RunUntil(() => stage.state == GameStateType.BatterAdmission);
        stage.match.gameForce.End();
        return stage;
    }

    /// <summary>
    /// The last three rows turn on the dropped third strike. With first base empty the batter is
    /// not out; with a runner there and one out he is; with two out the runner no longer matters.
    /// The limits to the left and right differ: with two strikes, -0.25 is a strikeout and 0.25 a
    /// ball.
    /// </summary>
    [Theory]
    [InlineData("", 0, 2, 0, false, 0.4f, false, HitResult.Ball)]
    [InlineData("", 0, 3, 0, false, 0.4f, false, HitResult.Balls)]
    [InlineData("", 0, 3, 1, true, 0.4f, false, HitResult.Strike)]
    [InlineData("", 0, 0, 2, false, -0.25f, false, HitResult.StrikeOut)]
    [InlineData("", 0, 0, 2, false, 0.25f, false, HitResult.Ball)]
    [InlineData("", 0, 0, 2, true, 0, true, HitResult.NotOut)]
    [InlineData("1", 1, 0, 2, true, 0, true, HitResult.StrikeOut)]
    [InlineData("1", 2, 0, 2, true, 0, true, HitResult.NotOut)]
    public void A_pitch_that_is_not_hit_is_called(
        string bases,
        int outs,
        int balls,
        int strikes,
        bool swings,
        float x,
        bool isInDirt,
        HitResult call
    )
    {
        using var stage = Before(
            new()
            {
                bases = bases,
                outs = outs,
                balls = balls,
                strikes = strikes,
            }
        );
        var info = stage.match.gameInfo;
        // CarelessPitchType.Max means that nothing went wrong with the pitch.
        info.SetPitchInfo(new() { carelessPitch = isInDirt ? CarelessPitchType.WildPitch : CarelessPitchType.Max });
        info.SetSwing(swings);
        Assert.Equal(call, GameAct.CalcNonHitResult(info, middle with { X = x }));
        // Set only after the first call has been checked, because being hit outranks whatever was
        // called before: even a pitch down the middle, swung at or not, must now give HitByPitch.
        info.SetHitByPitch(true);
        Assert.Equal(HitResult.HitByPitch, GameAct.CalcNonHitResult(info, middle));
    }

    [Fact]
    public void The_release_decides_where_a_users_pitch_goes_and_how_fast()
    {
        using var stage = Before(new());
        var (pitching, info, arm) = (stage.match.gameAct.pitching, stage.match.gameInfo, stage.match.defenseTeam.pitcher!.playerAttribute);
        int first = arm.GetFirstPitchTID(),
            second = arm.GetPitchTID(PitchType.Pitch02);
        var corner = new Vector2(0.2f, 1);
        // SelectPitch takes the wish and OnPitchInfo turns it into the pitch, so info may be read
        // only after both.
        void Pitch(PitchRelease release)
        {
            pitching.SelectPitch(second, corner, release);
            pitching.OnPitchInfo();
        }

        // A missed release ignores both choices: the first pitch type goes to the centre instead
        // of the second to the corner, and the release is booked as Bad.
        Pitch(PitchRelease.Missing);
        Assert.Equal(
            (first, middle, PitchRelease.Bad, CarelessPitchType.CenterPitch),
            (info.pitchTID, info.pitchPos, info.pitchRelease, info.carelessPitch)
        );
        // A bad release keeps the chosen type and the sideways aim of 0.2, but the height drops
        // from 1 to 0.1.
        Pitch(PitchRelease.Bad);
        Assert.Equal((second, new Vector2(0.2f, 0.1f), CarelessPitchType.WildPitch), (info.pitchTID, info.pitchPos, info.carelessPitch));
        // Even a perfect release scatters. The lower bound asks for some distance from the corner,
        // the upper one keeps it within 0.3.
        Pitch(PitchRelease.Perfect);
        Assert.Equal(CarelessPitchType.Max, info.carelessPitch);
        Assert.InRange(Vector2.Distance(corner, info.pitchPos), 0.0001f, 0.3f);
        // The last argument is luck: 1 gives a shorter flight than 0, so a faster ball, and at
        // equal luck a better release is faster too.
        Assert.True(
            pitching.CalcBallReachTime(first, PitchRelease.Perfect, 1) < pitching.CalcBallReachTime(first, PitchRelease.Perfect, 0)
        );
        Assert.True(pitching.CalcBallReachTime(first, PitchRelease.Perfect, 1) < pitching.CalcBallReachTime(first, PitchRelease.Bad, 1));
        Assert.InRange(GameUtil.CalcPitchSpeedForUI(info.ballReachTime), 100, 165);
        // In km/h; eight are five miles an hour.
        int Speed(PitchRelease release, float luck) => GameUtil.CalcPitchSpeedForUI(pitching.CalcBallReachTime(first, release, luck));
        Assert.InRange(Speed(PitchRelease.Good, 0.5f) - Speed(PitchRelease.Bad, 0), 1, 8);
    }

    [Fact]
    public void A_pitch_aimed_at_the_ground_does_not_end_in_it()
    {
        using var stage = Before(new());
        var pitching = stage.match.gameAct.pitching;
        // The scatter is random, so 200 pitches are taken. The lowest may not fall under the aimed
        // height of 0.03, while the highest must reach 0.06, which shows that the scatter still
        // works upwards.
        var heights = Enumerable
            .Range(0, 200)
            .Select(_ =>
            {
                pitching.SelectPitch(pitching.pitchTID, new(0, 0.03f), PitchRelease.Perfect);
                pitching.OnPitchInfo();
                return stage.match.gameInfo.pitchPos.Y;
            })
            .ToList();
        Assert.InRange(heights.Min(), 0.03f, 0.05f);
        Assert.InRange(heights.Max(), 0.06f, 0.3f);
    }

    [Theory]
    [InlineData(0.2f, true)]
    [InlineData(0.3f, false)]
    public void A_better_eye_swings_at_more_strikes_and_fewer_balls(float x, bool isStrike)
    {
        using var stage = Before(new());
        Assert.Equal(isStrike, GameUtil.IsStrike(middle with { X = x }));
        // Sets the eye of the current batter and counts his swings in 2000 tries at the same
        // pitch.
        int Swings(int eye)
        {
            stage.match.attackTeam.curBatter!.playerAttribute.SetHomerunDerbyStat(PlayerStat.B_BattingEye, eye);
            var batting = stage.match.gameAct.batting;
            return Enumerable.Range(0, 2000).Count(_ => batting.IsActiveAISwing(PitchRelease.Good, middle with { X = x }, 1, 1, false));
        }
        // The sign is turned for a ball, where the better eye should swing less. A difference of
        // 80 is four percentage points of 2000 tries, enough to stand out from chance.
        Assert.InRange((Swings(100) - Swings(55)) * (isStrike ? 1 : -1), 80, 1000);
    }

    [Fact]
    public void A_users_contact_goes_by_timing_and_by_how_far_his_aim_is_off()
    {
        using var stage = Before(new(), PlayStyle.PlayAll);
        // Moves the aim sideways from the ball by off. The depth is the ball's third coordinate at
        // the moment of the swing.
        HitZone Swing(float off, float timing = 0, float depth = 0) =>
            stage.match.gameAct.batting.CheckHitZone(timing, new(middle, depth), middle + new Vector2(off, 0));
        Assert.Equal(
            [HitZone.Power, HitZone.Fixed, HitZone.Foul, HitZone.None],
            new[] { 0.03f, 0.11f, 0.2f, 0.35f }.Select(off => Swing(off))
        );
        // The limit comes from the game's table, so the test follows when the table changes. With
        // a perfect aim, a swing 0.1 short of the limit is still a foul and one 0.1 beyond it
        // misses.
        float earliestFoul = DefaultCommonTBL.GetData(DefaultCommonData.Distance_Pull_Foul_Max);
        Assert.Equal((HitZone.Foul, HitZone.None), (Swing(0, -1.5f, earliestFoul - 0.1f), Swing(0, -2, earliestFoul + 0.1f)));
    }

    [Theory]
    [InlineData(0, 0, HitZone.Fixed)]
    [InlineData(0, 1, HitZone.Fixed)]
    [InlineData(1, 0, HitZone.Rand)]
    public void The_computer_gets_no_solid_contact_while_its_side_leads(int away, int home, HitZone zone)
    {
        using var stage = Before(new() { awayScore = away, homeScore = home });
        // No outright miss, then contact in the outer box, then no foul.
        Chance.Play.Script(1, 0, 1);
        // Aim and timing are both perfect, so only the score and the scripted chances can decide
        // between Fixed and Rand.
        Assert.Equal(zone, stage.match.gameAct.batting.CheckHitZone(0, new(middle, 0), middle));
    }

    [Fact]
    public void An_early_swing_pulls_the_ball_and_a_bat_under_it_lifts_it()
    {
        using var stage = Before(new());
        var batting = stage.match.gameAct.batting;
        // Makes the side of the batter drop out: a right-hander's LRValue of -30 and a
        // left-hander's of 30 both become 30, a pulled ball.
        float pullSide = stage.match.attackTeam.curBatter!.isLeftHand ? 1 : -1;
        HitInfo Hit(float under, float timing, bool isSolid = true) =>
            batting.CalcHitInfo(new(middle, 0), new(0, under), timing, isSolid, false);
        Assert.InRange(Hit(0, -0.8f).LRValue * pullSide, 20, 45);
        Assert.InRange(Hit(0, 0.8f).LRValue * pullSide, -45, -20);
        Assert.True(Hit(0.06f, 0).LHValue > 20 && Hit(-0.06f, 0).LHValue < 0);
        // Force falls with the distance between bat and ball, from 0 over 0.06 to 0.2, where the
        // contact is also no longer solid.
        Assert.True(Hit(0, 0).hitForce > Hit(0.06f, 0).hitForce && Hit(0.06f, 0).hitForce > Hit(0.2f, 0, isSolid: false).hitForce);
        // The expected numbers show the sign turning between 90 and 100 in the first argument. An
        // angle of 120 counts as 180 - 120 = 60, hence -60.
        Assert.Equal(
            [20f, -20, -60],
            [GameAct.Batting.AdjustHitAngle(90, 20), GameAct.Batting.AdjustHitAngle(100, 20), GameAct.Batting.AdjustHitAngle(100, 120)]
        );
    }

    /// <summary>
    /// In the third row the runner on third stays, which blocks the one on second, which in turn
    /// blocks the one on first. In the last row second base is empty, so the runner on first may
    /// go.
    /// </summary>
    [Theory]
    [InlineData("12", "12", "12")]
    [InlineData("12", "1", "")]
    [InlineData("123", "12", "")]
    [InlineData("13", "1", "1")]
    public void Nobody_steals_a_base_whose_runner_stays(string bases, string ordered, string going)
    {
        using var stage = Before(new() { bases = bases });
        var steal = stage.match.gameAct.steal;
        // The digit is the base, and positions count up from ePP_BATTER: '1' gives the runner on
        // first.
        foreach (char digit in ordered)
            steal.SetStealRunner(ePP_BATTER + (digit - '0'), true);
        // Orders are only wishes until this call drops those that are blocked, so it must come
        // before the question below.
        steal.OnStealRunner();
        Assert.Equal(going, string.Concat("123".Where(digit => steal.IsStealRunner(ePP_BATTER + (digit - '0')))));
    }

    /// <summary>
    /// Max means no throw. With "12" the runner on first is blocked and third is free, so second is
    /// the target. A runner on third draws no throw although home is open.
    /// </summary>
    [Theory]
    [InlineData("1", BaseType.Base_1)]
    [InlineData("12", BaseType.Base_2)]
    [InlineData("13", BaseType.Base_1)]
    [InlineData("123", BaseType.Max)]
    [InlineData("3", BaseType.Max)]
    public void The_computer_throws_only_at_a_runner_whose_next_base_is_free(string bases, BaseType target)
    {
        using var stage = Before(new() { bases = bases });
        // Scripted after staging, so that no draw made on the way to the batter can use up the
        // value.
        Chance.Play.Script(0);
        stage.match.gameAct.hold.CheckHoldBaseByAI();
        Assert.Equal(target, stage.match.gameAct.hold.holdBase);
    }

    [Fact]
    public void Forced_runners_go_with_the_pitch_at_a_full_count_with_two_out()
    {
        using var stage = Before(
            new()
            {
                bases = "13",
                outs = 2,
                balls = 3,
                strikes = 2,
            }
        );
        var steal = stage.match.gameAct.steal;
        steal.OnLeadRunner();
        // Second base is empty, so a walk would force only the runner on first; the one on third
        // waits.
        Assert.Equal((RunnerLeadState.DelayedSteal, RunnerLeadState.None), (steal.runner1BStealType, steal.runner3BStealType));
    }

    [Theory]
    [InlineData("1", true)]
    [InlineData("2", false)]
    public void At_a_full_count_with_two_out_only_who_is_forced_runs_into_a_walk(string bases, bool goes)
    {
        using var stage = Before(
            new()
            {
                bases = bases,
                outs = 2,
                balls = 3,
                strikes = 2,
            }
        );
        var steal = stage.match.gameAct.steal;
        int steals = 0;
        // The decision may fall differently from round to round, so the majority of 20 counts. The
        // lead is renewed before each question.
        for (int i = 0; i < 20; i++)
        {
            steal.OnLeadRunner();
            steal.CheckStealBaseByAI();
            steals += steal.IsStealRunner(ePP_BATTER + (bases[0] - '0')) ? 1 : 0;
        }
        Assert.Equal(goes, steals > 10);
    }

    [Fact]
    public void A_users_formation_holds_until_the_next_batter()
    {
        using var stage = Before(new() { half = InningType.Bottom }, PlayStyle.PlayAll);
        var shift = stage.match.gameAct.shift;
        int automatic = shift.GetAutoShiftFormationTID();
        // Must differ from the automatic formation, or the last check could not tell a reset from
        // a choice that stayed.
        int chosen = AutoDefenseFormationTBL.GetDataList().First(row => row.formationGroupTID != automatic).formationGroupTID;
        shift.UserSetShiftFormationTID(chosen);
        shift.CheckSwitchDefense();
        // Neither the check for a switch nor a reset of the match may undo the choice; that is
        // left to the reset of the shift below.
        stage.match.OnReset();
        Assert.Equal(chosen, Tarq.Mechanism.Instance.INFO_CONTAINER.formationID);
        shift.Reset();
        shift.OnDefenseFormation();
        Assert.Equal(automatic, Tarq.Mechanism.Instance.INFO_CONTAINER.formationID);
    }
}

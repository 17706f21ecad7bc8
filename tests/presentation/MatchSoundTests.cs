/*
 * Plays staged situations and checks which effects sound, which commentary lines appear, and how
 * options and priorities govern them. Listen runs after each fixed step and gathers what plays
 * into heard and captions, which the tests read after a play. Suited goes another way: it asks
 * which lines of a situation hold in the present state, without speaking them. Tests that need a
 * running match start it with Begin, which cuts the opening commentary. The sound options are
 * static, so Dispose turns them back on.
 */
using Bench.Matches;
using Engine;
using Match;
using Flag = Tarq.Mechanism.Option.Flag;

namespace Tests;

/// <summary>What is heard and read in a staged match, whose user has the away side.</summary>
public sealed class MatchSoundTests : EngineTest
{
    readonly MatchStage stage;
    /// <summary>
    /// Both only grow during a test: heard has an effect once however often it sounds, while
    /// captions keeps the lines in the order in which they came up.
    /// </summary>
    readonly HashSet<EffectSoundType> heard = [];
    readonly List<string> captions = [];

    GameSound sound => stage.match.gameSound;

    public MatchSoundTests()
    {
        stage = new(1);
        // The lines are compared with English text.
        Option.Language.system = Option.Language.Type.ENG;
        World.onFixedStepped += Listen;
    }

    public override void Dispose()
    {
        // The event is static, so a listener left on it would go on asking a disposed stage in
        // later tests.
        World.onFixedStepped -= Listen;
        Option.Sound.isPlayCommentary = Option.Sound.isPlayMaster = true;
        stage.Dispose();
        base.Dispose();
    }

    /// <summary>The welcome would outlast the first pitch.</summary>
    void Begin(Situation situation)
    {
        stage.Begin(situation);
        sound.commentaryMgr!.StopSound();
        sound.StopCommentary();
    }

    void Listen()
    {
        // Polled once per step, so an effect is noticed if it is still playing when a step ends.
        heard.UnionWith(Enum.GetValues<EffectSoundType>().Where(sound.sndEffect!.IsPlaying));
        // Needs exactly one caption object in the world. A line that stays up for many steps is
        // stored once; if it returns after another line, it is stored again.
        if (World.FindAll<Match.UI.CommentaryCaption>().Single() is { plate.gameObject.activeSelf: true, label.text: var line })
            if (captions.LastOrDefault() != line)
                captions.Add(line);
    }

    /// <summary>The lines of one of a situation's groups that hold now.</summary>
    string[] Suited(CommentarySituation situation, int group) =>
        [
            .. CommentatorListTBL
                .GetCommentatorListData(CommentatorTBL.GetCommentatorData(situation)!.CommentatorList[group])!
                .Where(line => sound.commentaryMgr!.Holds(line.Func, line.Param))
                .Select(line => Manage.Utility.GetString(int.Parse(line.FileName))),
        ];

    [Fact]
    public void A_ground_out_is_heard_from_the_bat_to_the_call()
    {
        Begin(new());
        stage.Play(new() { hit = BattedBall.Grounder(-17) });
        // Other effects may sound as well; these five have to be among them.
        Assert.Superset(
            new HashSet<EffectSoundType>
            {
                EffectSoundType.CrowdIdle,
                EffectSoundType.Hit1,
                EffectSoundType.DefenseThrow,
                EffectSoundType.DefenseCatch,
                EffectSoundType.CallOut,
            },
            heard
        );
        // The wording of the call varies, so any one of the three will do.
        Assert.Contains(captions, line => line is "Out!" or "In time. He's out." or "Got him!");
    }

    [Fact]
    public void Who_looks_on_hears_one_call_for_a_strikeout_and_none_for_a_ball()
    {
        Begin(new() { strikes = 2 });
        stage.Play(new() { isOutsideZone = true });
        // The pitch outside the zone is taken for a ball, so the catch is the only thing heard of
        // it.
        Assert.Equal([EffectSoundType.CatcherCatch], heard.Where(isOfPitch));
        stage.Play(new() { misses = true });
        // The catch is still in the set from the pitch before, so the second pitch adds the
        // strikeout call alone. A plain strike call beside it would fail here.
        Assert.Equal([EffectSoundType.CatcherCatch, EffectSoundType.CallStrikeOut], heard.Where(isOfPitch));
    }

    [Fact]
    public void A_pitch_that_gets_away_has_not_met_the_mitt()
    {
        Begin(new() { bases = "2" });
        // The flag makes the block fail, so that the outcome does not hang on chance.
        stage.Play(new() { isInDirt = true, flags = [Flag.Always_Catcher_Block_Fail] });
        Assert.Contains(EffectSoundType.HitBump, heard);
        Assert.DoesNotContain(EffectSoundType.CatcherCatch, heard);
    }

    /// <summary>
    /// Relies on the order of the enum: it takes the values up to CatcherCatch, and HitBump. A
    /// value inserted before CatcherCatch would join them. The idle crowd, which sounds all the
    /// while, stays out.
    /// </summary>
    static readonly Func<EffectSoundType, bool> isOfPitch = static one => one is <= EffectSoundType.CatcherCatch or EffectSoundType.HitBump;

    [Fact]
    public void A_walk_off_home_run_is_told_as_the_loss_that_it_is()
    {
        Begin(
            new()
            {
                inning = 9,
                half = InningType.Bottom,
                bases = "12",
                awayScore = 2,
            }
        );
        // Two runners and the batter turn 2 to 0 into 2 to 3, which ends the game in the bottom of
        // the ninth. The crowd cheers for the home side, but the speaker talks to a user who has
        // the away side.
        stage.Play(new() { hit = BattedBall.Fly(-24, 128) });
        Assert.Contains("Three runs come in!", captions);
        Assert.Contains(captions, line => line.Contains("not our day") || line.StartsWith("We lose"));
        Assert.Contains(EffectSoundType.CrowdCheerHomerun_Home, heard);
    }

    [Fact]
    public void Both_runners_of_a_double_steal_are_told()
    {
        Begin(
            new()
            {
                bases = "12",
                runnerSpeed = 40,
                leadRunnerSpeed = 95,
            }
        );
        // The speeds of 40 and 95 pull the two runners apart: the one from first is put out, the
        // one from second reaches third.
        Assert.Equal(1, stage.Play(new() { steals = "12" })!.outs);
        // One more pitch leaves time for the line about the second runner to follow the first.
        stage.Play(new());
        Assert.Contains("But the other runner is safe at third.", captions);
    }

    [Fact]
    public void Lines_suit_bases_outs_count_and_score()
    {
        Begin(
            new()
            {
                bases = "13",
                outs = 1,
                balls = 3,
                strikes = 1,
                homeScore = 2,
            }
        );
        // Whole lists are compared, so a line that holds wrongly fails as much as one that is
        // missing. Group 1 speaks of the bases, group 2 of the outs.
        Assert.Equal(["Runners at the corners."], Suited(CommentarySituation.BatterAdmission, 1));
        Assert.Equal(["One away."], Suited(CommentarySituation.BatterAdmission, 2));
        Assert.Equal(["Here's the pitch.", "He comes set.", "Three and one. A hitter's count."], Suited(CommentarySituation.Pitching, 0));
        // The user's away side is at 0 to 2.
        Assert.Equal(["We're behind."], Suited(CommentarySituation.LostPoint, 1));
    }

    [Fact]
    public void A_lesser_situation_waits_for_silence_and_an_equal_one_cuts_in()
    {
        Begin(new());
        var commentary = sound.commentaryMgr!;
        // DoublePlay outranks Ball, so the caption must stay as it is. BatterChange is not held
        // back and replaces it at once.
        sound.PlayCommentary(CommentarySituation.DoublePlay);
        string first = sound.caption;
        sound.PlayCommentary(CommentarySituation.Ball);
        Assert.Equal(first, sound.caption);
        Assert.Contains(first, Suited(CommentarySituation.DoublePlay, 0));
        sound.PlayCommentary(CommentarySituation.BatterChange);
        Assert.Contains(sound.caption, Suited(CommentarySituation.BatterChange, 0));

        sound.StopCommentary();
        // After the stop and this update the priority is back at 0, and a lesser line such as the
        // one for Ball gets through again.
        sound.Update();
        Assert.Equal(0, commentary.curSoundPriority);
        sound.PlayCommentary(CommentarySituation.Ball);
        Assert.Contains(sound.caption, Suited(CommentarySituation.Ball, 0));
    }

    [Fact]
    public void A_good_stop_is_no_catch_and_extra_innings_are_told_before_they_begin()
    {
        // The score is level, so the third out of this half ends the ninth without a winner.
        Begin(
            new()
            {
                inning = 9,
                half = InningType.Bottom,
                outs = 2,
            }
        );
        string[] stops = [],
            breaks = [];
        // The lines are asked for during the states themselves, since what holds in Control or
        // ChangeInning need not hold once the play is over. Each step overwrites the one before,
        // so the last step of a state counts.
        stage.onStepEnds = () =>
        {
            if (stage.state == GameStateType.Control)
                stops = Suited(CommentarySituation.Hustle, 0);
            else if (stage.state == GameStateType.ChangeInning)
                breaks = Suited(CommentarySituation.InningChange, 1);
        };
        stage.Play(new() { hit = BattedBall.Grounder(-17) });
        stage.RunUntil(() => stage.state == GameStateType.ChangeInningEnd);
        // The grounder was stopped, not caught in the air, so a line about a catch would make this
        // list longer.
        Assert.Equal(["What a stop!"], stops);
        Assert.Contains("We go to extra innings!", breaks);
    }

    /// <summary>
    /// Negative directions lie to the left. An elevation over 90 tips the ball backwards, which
    /// turns its direction by 180 degrees: 85 becomes -95, which is to the left, and 60 becomes
    /// -120, which counts as straight back.
    /// </summary>
    [Theory]
    [InlineData(-60, 20, "Off to the left.")]
    [InlineData(60, 20, "Off to the right.")]
    [InlineData(85, 110, "Off to the left.")]
    [InlineData(60, 110, "Straight back.")]
    public void A_foul_ball_goes_where_the_speaker_says(float direction, float elevation, string line)
    {
        Begin(new());
        stage.match.gameInfo.SetHitInfo(
            new()
            {
                active = true,
                LRValue = direction,
                LHValue = elevation,
            }
        );
        Assert.Contains(line, Suited(CommentarySituation.FoulBall, 0));
    }

    [Fact]
    public void A_volume_that_is_changed_in_a_pause_holds_after_it()
    {
        Begin(new());
        var crowd = World.FindAll<AudioSource>().Single(static one => one.gameObject.name == nameof(EffectSoundType.CrowdIdle));
        // The crowd has to be audible first, or the volume of 0 at the end would show nothing.
        stage.RunUntil(() => crowd.volume > 0);
        stage.match.gameInterface.OnPause(true);
        Option.Sound.isPlayMaster = false;
        stage.match.gameInterface.OnUnPause();
        // The source still plays, at volume 0: it is muted, not stopped.
        Assert.Equal((true, 0), (crowd.isPlaying, crowd.volume));
    }

    [Fact]
    public void The_options_silence_it()
    {
        // Set before Begin, so that the sounds of the opening fall under the options too.
        Option.Sound.isPlayCommentary = Option.Sound.isPlayMaster = false;
        Begin(new());
        stage.Play(new() { misses = true });
        Assert.Empty(heard);
        Assert.Empty(captions);
    }

    [Fact]
    public void Cheers_never_overlap_and_a_missing_one_is_silent()
    {
        // Starting a cheer ends the one before it. That also goes for a name without a song, after
        // which nothing is left playing.
        sound.PlayCheer(CheerSoundType.Hit_Home);
        sound.PlayCheer("homerun_home");
        Assert.Equal((false, true), (sound.sndCheer!.IsPlaying(CheerSoundType.Hit_Home), sound.isPlayingCheer));
        sound.PlayCheer("no_such_song");
        Assert.False(sound.isPlayingCheer);
    }
}

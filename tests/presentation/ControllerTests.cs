/*
 * Compares the names and numbers that code sends to animators with what the controllers contain.
 * Some tests search the game's source text with regular expressions or read enum names, and look
 * these up in the loaded controllers. Others compare behaviour classes, clips and motions with
 * each other. The last two drive a real fielder's animator: they set a number, fire a trigger,
 * advance one step and check which state was entered.
 */
using System.Text.RegularExpressions;
using Engine;
using Tarq.Mechanism;

namespace Tests.Presentation;

/// <summary>An animator ignores a state or parameter that it lacks; only these tests notice.</summary>
public partial class ControllerTests : EngineTest
{
    /// <summary>
    /// The broken bat has to stay last, because the test of people's motions leaves out the final
    /// entry.
    /// </summary>
    static readonly string[] names = ["Animator_DEF", "Animator_OFF", "Animator_Judge", "Animator_Coach", "BrokenBat"];

    static AnimatorController Load(string name) => Assets.Load<AnimatorController>($"Animators/{name}")!;

    /// <summary>
    /// Returns the first group of each match, without repeats. A file counts if one of the three
    /// words occurs anywhere in its path, and the sources must lie beside the asset folder.
    /// </summary>
    static IEnumerable<string> InSources(Regex pattern) =>
        Directory
            .EnumerateFiles(Path.Combine(Assets.root, "../game"), "*.cs", SearchOption.AllDirectories)
            .Where(file => file.Contains("mechanism") || file.Contains("match") || file.Contains("presentation"))
            .SelectMany(file => pattern.Matches(File.ReadAllText(file)))
            .Select(found => found.Groups[1].Value)
            .Distinct();

    /// <summary>
    /// Finds a literal that is the first argument or follows arguments without quotes, brackets or
    /// semicolons: SetBool("LeftHand", isLeft) yields LeftHand. A name held in a variable goes
    /// unnoticed.
    /// </summary>
    [GeneratedRegex(
        """(?:[SG]et(?:Trigger|Bool|Int|Integer|Float|Parameter\w*)|ResetTrigger|AddActAnimation|AddActParameter)\((?:[^"();]*,\s*)?"([A-Za-z]\w*)"[,)]"""
    )]
    private static partial Regex Parameter();

    /// <summary>
    /// The character before the quote must not be a dollar sign, which leaves out interpolated
    /// strings, as their text is not a finished path.
    /// </summary>
    [GeneratedRegex("""[^$]"((?:DEFENDER|ATTACKER|JUDGEMENT)\.[\w.]+)"[,;)]""")]
    private static partial Regex StatePath();

    [Fact]
    public void Every_parameter_that_code_names_exists()
    {
        // Parameters of all controllers are pooled, so a name passes if any one of them has it,
        // not necessarily the one it is sent to.
        var known = names.SelectMany(name => Load(name).parameters).Select(parameter => parameter.name);
        // These enums supply parameter names through their members, which the search for literals
        // cannot see.
        Type[] vocabularies =
        [
            typeof(E_PARAMETER_DEFENDER),
            typeof(atk_common),
            typeof(atk_batter),
            typeof(atk_runner),
            typeof(runner_blend),
            typeof(E_PARAMETER_JUDGE),
        ];
        var asked = InSources(Parameter()).Concat(vocabularies.SelectMany(Enum.GetNames)).ToArray();
        // Proves that the search found something; with an empty result the next assertion would
        // have little to check.
        Assert.Contains("HitCatch", asked);
        Assert.Empty(asked.Except(known).Except(["total", "TOTAL", "none"]));
    }

    /// <summary>
    /// A path passes if some state's path begins with it, so the path of a machine is accepted
    /// through the states inside it.
    /// </summary>
    [Fact]
    public void Every_state_and_machine_that_code_names_exists()
    {
        string[] paths = [.. names.SelectMany(name => Load(name).states).Select(state => state.path)];
        string[] asked = [.. InSources(StatePath())];
        Assert.Contains("DEFENDER.CATCHER.C_WAIT.HD_wait", asked);
        // The catcher's marker carries a path that no machine has; nothing compares it.
        Assert.Empty(asked.Where(path => !paths.Any(known => known.StartsWith(path))).Except(["DEFENDER.CATCHER.C_DEFENCE"]));
    }

    [Fact]
    public void Behaviours_that_no_state_has_are_in_a_folder_of_their_own()
    {
        // The raw text of all controllers in one string. A behaviour counts as attached if its
        // class name stands in it between quotes.
        string controllers = string.Concat(
            Directory.EnumerateFiles(Path.Combine(Assets.root, "Animators"), "*.xml").Select(File.ReadAllText)
        );
        var unattached = typeof(PlayerStateMachineBase)
            .Assembly.GetTypes()
            .Where(type =>
                type.IsSubclassOf(typeof(StateBehaviour))
                && !type.IsAbstract
                && type.Namespace == typeof(PlayerStateMachineBase).Namespace
                && !controllers.Contains($"\"{type.Name}\"")
            )
            .Select(type => type.Name);
        string folder = Path.Combine(Assets.root, "../game/mechanism/Behaviours/Unattached");
        var kept = Directory.EnumerateFiles(folder).SelectMany(file => BehaviourClass().Matches(File.ReadAllText(file)));
        // Works in both directions: a class that no controller uses must be in the folder, and one
        // that gets attached must leave it.
        Assert.Equal(kept.Select(found => found.Groups[1].Value).Order(), unattached.Order());
    }

    [GeneratedRegex("""sealed class (\w+)""")]
    private static partial Regex BehaviourClass();

    [Fact]
    public void A_batter_of_his_own_style_ends_every_stroke_in_it()
    {
        // Restricts the comparison to clips that the offense controller really plays; a style may
        // hold further entries.
        string[] played = [.. Load("Animator_OFF").states.SelectMany(state => state.clips).Select(clip => clip.name)];
        var strokes = Bodies
            .Repertoire.Style(Bodies.Repertoire.BattingStyle('R', 0, 1))!
            .Select(entry => entry.name)
            .Where(played.Contains);
        // Both sides are sorted, so order is no matter, but a stroke missing from the style fails,
        // and so does a played entry of the style that is neither a swing nor a power stroke.
        Assert.Equal(played.Where(name => name.StartsWith("swing_") || name.StartsWith("power_")).Distinct().Order(), strokes.Order());
    }

    /// <summary>
    /// One clip without a motion is enough to report a state, while a state without clips passes.
    /// </summary>
    [Fact]
    public void Every_state_of_a_person_has_a_motion()
    {
        var motions = Bodies.Repertoire.all.Select(entry => entry.name).ToHashSet();
        Assert.Empty(
            names[..^1]
                .SelectMany(name => Load(name).states)
                .Where(state => state.clips.Any(clip => !motions.Contains(clip.name)))
                .Select(state => state.path)
        );
    }

    [Theory]
    [InlineData("DHitCatchMotionInfo", "HitCatch", "HitCatchType", "hit_")]
    [InlineData("DThrowMotionInfo", "Throw", "ThrowType", "throw_")]
    [InlineData("DThrowCatchMotionInfo", "ThrowCatch", "ThrowCatchType", "receive_")]
    public void Each_row_of_a_table_of_motions_leads_to_its_own_state(string table, string trigger, string parameter, string prefix)
    {
        // One animator serves all rows, so each motion must also be reachable from the one before
        // it.
        var animator = Fielder();
        foreach (
            string[] row in Assets
                .Load<TextAsset>($"TBL/{table}")!
                .text.Split('\n', StringSplitOptions.RemoveEmptyEntries)
                .Select(line => line.Split(','))
        )
        {
            // The number is set before the trigger, so that both are in place when `Advance` picks
            // the transition.
            animator.SetInt(parameter, int.Parse(row[0]));
            animator.SetTrigger(trigger);
            animator.Advance(Clock.fixedDelta);
            // The columns used are the number to send, the state's name without its prefix, and a
            // time that the state must outlast.
            Assert.True(animator.CurrentState().shortNameHash == Animator.Hash(prefix + row[1]), row[1]);
            Assert.True(animator.CurrentState().length > float.Parse(row[2]), row[1]);
        }
    }

    /// <summary>What the match and the play ask of a fielder by a number, and the state that it must lead to.</summary>
    public static TheoryData<string, string, int, string> orders =>
        new()
        {
            { "CatcherSign", "CatcherSignType", (int)CATCHER_SIGN_TYPE.Sign_Normal, "sign_1" },
            { "CatcherSign", "CatcherSignType", (int)CATCHER_SIGN_TYPE.Sign_Runner_2B_4, "sign_14" },
            { "CatcherSign", "CatcherSignType", (int)CATCHER_SIGN_TYPE.Sign_Low, "sign_21" },
            { "CatcherSign", "CatcherSignType", (int)CATCHER_SIGN_TYPE.Sign_Wide, "sign_22" },
            { "DefenseReady", "DefenseReadyType", (int)DPlayer.Ready.ThirdBaseman, "INFIELDER_READY2" },
            { "DefenseReady", "DefenseReadyType", (int)DPlayer.Ready.Outfielder, "OUTFIELDER_READY1" },
            { "DefenseReady", "DefenseReadyType", (int)DPlayer.Ready.HoldingRunner, "1B_BaseDefense_Wait" },
            { "DefenseReady", "DefenseReadyType", (int)DPlayer.Ready.Ducking, "field_duck" },
            { "DefenseReady", "DefenseReadyType", (int)DPlayer.Ready.Catcher, "HD_defense_ready_1" },
            { "DefenseReady", "DefenseReadyType", (int)DPlayer.Ready.WildPitchLeft, "Catcher_WildPitch_Ready_Left" },
            { "DefenseReady", "DefenseReadyType", PitcherReaction.StabLow + 2, "flinch" },
            { "DefenseReady", "DefenseReadyType", PitcherReaction.ArmSideSpin, "watch_right" },
            { "DefenseReady", "DefenseReadyType", PitcherReaction.DroppedThirdStrike, "watch_left" },
            { "CallPlay", "CallPlayType", 0, "call_for_it_0" },
            { "CallPlay", "CallPlayType", 3, "call_for_it_3" },
            { "CatcherCatchTrigger", "CatcherCatchDetailType", (int)E_CATCHER_CATCH_AREA.Center, "HD_catch" },
            { "CatcherCatchTrigger", "CatcherCatchDetailType", (int)E_CATCHER_CATCH_AREA.ExTopLeft, "HD_catch_wide" },
            { "CatcherCatchTrigger", "CatcherCatchDetailType", (int)E_CATCHER_CATCH_AREA.ExBottomRight, "HD_catch_wide" },
            { "CatcherCatchTrigger", "CatcherCatchDetailType", (int)E_CATCHER_CATCH_AREA.BlockingRight, "HD_block" },
            { "CatcherCatchTrigger", "CatcherCatchDetailType", (int)E_CATCHER_CATCH_AREA.BlockingLeft, "HD_block" },
            { "CatcherCatchTrigger", "CatcherCatchDetailType", (int)E_CATCHER_CATCH_AREA.NoBlock_Right, "HD_no_block" },
            { "CatcherCatchTrigger", "CatcherCatchDetailType", (int)E_CATCHER_CATCH_AREA.NoBlock_Left, "HD_no_block" },
        };

    /// <summary>
    /// Values come from the code's own enums and constants, so renumbering one without changing the
    /// controller fails here.
    /// </summary>
    [Theory, MemberData(nameof(orders))]
    public void A_number_that_code_sends_is_the_one_that_the_controller_hears(string trigger, string parameter, int value, string state)
    {
        var animator = Fielder();
        animator.SetInt(parameter, value);
        animator.SetTrigger(trigger);
        animator.Advance(Clock.fixedDelta);
        Assert.Equal(Animator.Hash(state), animator.CurrentState().shortNameHash);
    }

    /// <summary>
    /// Builds a fresh copy each time, so parameters set in one case don't reach another.
    /// </summary>
    static Animator Fielder()
    {
        var animator = Assets.Load<GameObject>("Player/Model/PlayerCommon")!.Copy().GetComponent<Animator>()!;
        animator.controller = Load("Animator_DEF");
        return animator;
    }
}

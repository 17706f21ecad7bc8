using Bench.Matches;
using Match;
using Match.UI;
using Tarq.Mechanism;
using PlayEngine = Tarq.Mechanism.Instance;

namespace Tests.Running;

/// <summary>Who goes with the pitch when the user has pressed some of the steal buttons.</summary>
public class StealOrderTests : EngineTest
{
    /// <summary>Metres off the base when the pitch arrives: more than any lead.</summary>
    const float isGone = 6.6f;

    static readonly Situation fullCount = new()
    {
        outs = 2,
        balls = 3,
        strikes = 2,
    };

    [Theory]
    [InlineData("1", "1", "1")]
    [InlineData("1", "11", "")]
    [InlineData("13", "1", "1")]
    [InlineData("13", "3", "3")]
    // Nobody runs to a base whose own runner stays.
    [InlineData("12", "1", "")]
    [InlineData("23", "2", "")]
    [InlineData("123", "12", "")]
    [InlineData("123", "13", "3")]
    // In whichever order the buttons are pressed.
    [InlineData("12", "12", "12")]
    [InlineData("12", "21", "12")]
    [InlineData("123", "123", "123")]
    public void Those_go_who_are_told_to_and_find_the_next_base_free(string bases, string pressed, string going) =>
        Assert.Equal(going, WhoGoes(new() { bases = bases }, pressed));

    /// <summary>A runner whom the batter may push on loses nothing by it.</summary>
    [Theory]
    [InlineData("12", "", "12")]
    [InlineData("13", "", "1")]
    [InlineData("23", "2", "")]
    public void With_two_out_and_a_full_count_the_forced_runners_go_unasked(string bases, string pressed, string going) =>
        Assert.Equal(going, WhoGoes(fullCount with { bases = bases }, pressed));

    static string WhoGoes(Situation situation, string pressed)
    {
        using var stage = new MatchStage(1, PlayStyle.PlayAll);
        stage.Begin(situation);
        stage.Order(new() { isOutsideZone = true, steals = null });
        if (stage.RunUntil(() => stage.state == GameStateType.PlayerCompare))
            stage.match.SetGameState(GameStateType.Ready2Hit);
        stage.RunUntil(() => stage.state == GameStateType.Ready2Hit);
        var panel = HandPlayer.display.gameObject.GetAllInChildren<BatterControlUI>()[0];
        Action[] buttons = [panel.OnSteal1B, panel.OnSteal2B, panel.OnSteal3B];
        foreach (char button in pressed)
            buttons[button - '1']();
        Assert.True(
            stage.RunUntil(() =>
            {
                // The first moments of its panel take no press.
                if (stage.state == GameStateType.Ready2Hit)
                    panel.OnReady();
                return stage.state == GameStateType.Throw && stage.match.ballMgr.pitchRatio > 0.95f;
            })
        );
        return string.Concat("123".Where(static digit => IsGone(digit - '0')));
    }

    static bool IsGone(int from) =>
        PlayEngine.GetRunner(E_PLAYER_POSITION.ePP_BATTER + from) is { } runner
        && Vec.FlatDistance(runner.GetFootStepPos, Utility.GetBasePos((MBaseType)from)) > isGone;
}

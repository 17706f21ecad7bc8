using Match;
using Tarq.Mechanism;
using static Match.GameSituationType;
using PlayEngine = Tarq.Mechanism.Instance;

namespace Bench.Matches;

/// <summary>
/// What a shift is worth. The computer shifts for strong hitters, who have more hits than others anyway: so each of their grounders past a
/// shift is hit again, once against the shift and once against the usual infield.
/// </summary>
sealed class ShiftTrial(PlayRates rates)
{
    const int usualFormation = 1,
        shiftLeft = 6,
        shiftRight = 7;

    readonly List<(int formation, BattedBall ball)> grounders = [];

    /// <summary>Called after a grounder in play.</summary>
    public void Note(GameManager match)
    {
        int formation = match.gameAct.shift.shiftFormTID;
        if (formation is shiftLeft or shiftRight)
            grounders.Add((formation, BattedBall.Again(match.gameInfo)));
    }

    /// <summary>Called between matches.</summary>
    public void Run()
    {
        foreach (var (seed, (formation, ball)) in grounders.Index())
        {
            rates.Add(PlayRates.groundersPastUsual, IsHit(seed, ball, usualFormation));
            rates.Add(PlayRates.groundersPastShift, IsHit(seed, ball, formation));
        }
        grounders.Clear();
    }

    static bool IsHit(int seed, BattedBall ball, int formation)
    {
        using var stage = new MatchStage(seed);
        stage.Begin(new());
        // Before each pitch the rules place the fielders for the batter, who is an average one here.
        stage.RunUntil(() => stage.state == GameStateType.Ready2Hit);
        PlayEngine.INFO_CONTAINER.SetFormationID(formation);
        PlayEvents.Raise(DEFENSE_EVENT_TYPE.SetFormation);
        return stage.Play(new() { hit = ball }) is { } play && play.situations.Any(static entry => entry is HIT or HIT_2B or HIT_3B);
    }
}

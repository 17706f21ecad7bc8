/*
 * Acts only when the state changes. Ready2Hit notes the length of the game's log and who is on
 * base, and TurnEnd judges the play by what has changed since. The outs at home come in play by
 * play with 0 as second number, and GameEnd adds the 1 for the game.
 */
using Match;
using Tarq.Mechanism;
using static E_PLAYER_POSITION;
using PlayEngine = Tarq.Mechanism.Instance;

namespace Bench.Matches;

/// <summary>Adds up what the runners dare and what becomes of it.</summary>
sealed class RunnerWatch(PlayRates rates)
{
    GameStateType last;
    int loggedBefore;
    bool wasFirstOnly;

    /// <summary>Called after each fixed step.</summary>
    public void Look(GameStateType state)
    {
        bool isEntered = state != last;
        last = state;
        if (!isEntered)
            return;
        var match = Match.Instance.match;
        if (state == GameStateType.Ready2Hit)
        {
            loggedBefore = match.gameSituation.count;
            // A runner on third doesn't matter here; only second has to be free.
            wasFirstOnly = AIFunc.HasRunner(ePP_RUNNER_1B) && !AIFunc.HasRunner(ePP_RUNNER_2B);
        }
        else if (state == GameStateType.TurnEnd)
            CountPlay(match);
        else if (state == GameStateType.GameEnd)
            rates.Add("outs-at-home", 0, 1);
    }

    void CountPlay(GameManager match)
    {
        if (AIFunc.IsPickOff)
            rates.Add("pick-offs-wild", match.gameInfo.misplays.Exists(static misplay => misplay.fielder == ePP_P));
        rates.Add("outs-at-home", MatchWatcher.Runners().Count(IsOutAtHome), 0);
        if (PlayEngine.GetRunner(ePP_RUNNER_1B) is not { } runner)
            return;
        // Entries logged since Ready2Hit: with 12 then and 14 now, those at 12 and 13.
        var entries = Enumerable
            .Range(loggedBefore, match.gameSituation.count - loggedBefore)
            .Select(i => match.gameSituation[i]!.situation);
        bool isToOutfield = PlayEngine.DEFENSE_MANAGER.HIT_CATCH_MANAGER.CatchPlayer is { isInfielder: false };
        if (entries.Contains(GameSituationType.HIT) && isToOutfield && wasFirstOnly)
            rates.Add("first-to-third", !runner.isOut && runner.currentBase >= MBaseType.Base3);
        // A runner who stopped at third didn't try for home and is left out of the rate.
        if (entries.Contains(GameSituationType.HIT_2B) && (runner.isScore || IsOutAtHome(runner)))
            rates.Add("home-from-first-out", runner.isOut);
    }

    /// <summary>
    /// Forced outs at the plate are no dare and don't count.
    /// </summary>
    static bool IsOutAtHome(RunnerAI runner) => runner is { isOut: true, wasForcedOut: false, targetBase: MBaseType.BaseH };
}

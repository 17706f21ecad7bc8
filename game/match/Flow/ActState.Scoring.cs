using Tarq.Mechanism;
using static E_PLAYER_POSITION;

namespace Match;

// What the official scorer sees of the play on the field.
partial class ActState
{
    /// <summary>The play as it stands; call it once more when it is over.</summary>
    public static PlayFacts ReadPlay()
    {
        var play = new PlayFacts
        {
            result = gameInfo.hitResult,
            pickOff = isPickOff ? (MBaseType)gameInfo.holdBase : MBaseType.None,
            isBunt = gameInfo.isBuntReady,
            firstFielder = PlayEngine.INFO_CONTAINER.hitCatchPlayer,
        };
        play.misplays.AddRange(gameInfo.misplays);
        for (int i = 1; i < PlayFacts.home; i++)
            if (PlayEngine.GetRunner(RunnerRole.Of(i)) != null)
                play.runners.Add(new(i) { isStealing = PlayEngine.INFO_CONTAINER.OnReserveSteal(RunnerRole.Of(i)) });
        play.runners.ForEach(ReadRunner);
        // He may have been on first before his fly came down.
        if (play.batter.isOut && !play.batterRuns)
            play.batter.at = 0;
        // Of a double that wins the game he gets only as many bases as the runner who has won it.
        if (play.result == HitResult.GroundDouble && IsWalkOff(0) && play.runners.Find(static runner => runner.hasScored) is { } winner)
            play.batter.at = Math.Min(play.batter.at, PlayFacts.home - winner.index);
        play.outsBefore = gameInfo.outCount - play.runners.Count(static runner => runner.isOut);
        return play;
    }

    static void ReadRunner(PlayFacts.Runner runner)
    {
        if (PlayEngine.GetRunner(RunnerRole.Of(runner.index)) is not { } seen)
            return;
        (runner.isOut, runner.wasForcedOut) = (seen.isOut, seen.wasForcedOut);
        // The batter has to run for first, also while he still lets go of his bat.
        runner.isRunning = seen.isAdvance || seen.currentBase == MBaseType.None;
        // Not every arrival at home is a run.
        runner.at = seen.isScore ? PlayFacts.home : Math.Min((int)seen.currentBase, PlayFacts.home - 1);
    }

    /// <param name="target">The base that he threw to; None when he dropped the ball.</param>
    static void OnMisplay(E_PLAYER_POSITION fielder, MBaseType target)
    {
        var play = ReadPlay();
        play.Misplayed(fielder, target);
        gameInfo.misplays = play.misplays;
    }
}

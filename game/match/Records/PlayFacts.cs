using Tarq.Mechanism;

namespace Match;

/// <summary>
/// What happened on one pitch, pick-off throw or simulated turn: all that the official scorer looks at. The field, the messages of a live
/// match and the simulator each fill it in; <see cref="PlayScore"/> says what it counts as.
/// </summary>
public class PlayFacts
{
    /// <summary>The batter or a runner.</summary>
    public sealed class Runner(int index)
    {
        /// <summary>0 for the batter, else the base that he started from.</summary>
        public readonly int index = index;

        /// <summary>The last base that he held; <see cref="home"/> once he has scored.</summary>
        public int at = index;
        public bool isOut;
        public bool wasForcedOut;

        /// <summary>He ran before the ball was hit.</summary>
        public bool isStealing;

        /// <summary>He is on his way to the next base, and not back to his own or standing on it.</summary>
        public bool isRunning = true;

        /// <summary>Only an error has let him on the bases, or stay there.</summary>
        public bool isUnearned;

        public bool hasScored => !isOut && at == home;
        public bool hasAdvanced => at > index;
    }

    /// <summary>The ball gets away from a fielder. Whether that is an error shows only at the end of the play.</summary>
    /// <param name="target">The base that his throw went to; None when he dropped the ball.</param>
    /// <param name="bases">The base that each runner had then, by his index.</param>
    /// <param name="wasRunning">Whether each was on his way to the next base.</param>
    /// <param name="isForSecondOut">Somebody had been put out in this play.</param>
    public sealed record Misplay(E_PLAYER_POSITION fielder, MBaseType target, int[] bases, bool[] wasRunning, bool isForSecondOut);

    public const int home = 4;

    /// <summary>The batter, then those on base from first base on.</summary>
    public readonly List<Runner> runners = [new(0)];
    public readonly List<Misplay> misplays = [];

    /// <summary>None for a pick-off throw.</summary>
    public HitResult result;

    /// <summary>The base at which the pitcher tries to pick a runner off; None on a pitch.</summary>
    public MBaseType pickOff;
    public bool isBunt;

    /// <summary>Whoever got to the batted ball first; none for a ball that nobody reached.</summary>
    public E_PLAYER_POSITION firstFielder;

    /// <summary>Those of the half inning before this play.</summary>
    public int outsBefore;

    public Runner batter => runners[0];
    public int runs => runners.Count(static runner => runner.hasScored);

    public bool isPickOff => pickOff != MBaseType.None;

    public bool isBatted => result is HitResult.FlyOut or HitResult.BuntOut or (>= HitResult.GroundBall and <= HitResult.Foul);

    /// <summary>The batter runs for first base, and may be put out there.</summary>
    public bool batterRuns => result is HitResult.GroundBall or HitResult.NotOut;

    /// <summary>Each base behind him has a runner who is not out.</summary>
    public bool IsBackedUp(Runner runner) => runners.Count(behind => behind.index < runner.index && !behind.isOut) == runner.index;

    /// <summary>The run that wins the game ends it, except on a home run.</summary>
    public void StopAtWinningRun(int runsToWin)
    {
        if (result == HitResult.Homerun || runs < runsToWin)
            return;
        var scorers = runners.Where(static runner => runner.hasScored).OrderByDescending(static runner => runner.index).ToList();
        foreach (var late in scorers.Skip(runsToWin))
            late.at = home - 1;
        // The batter gets as many bases as the runner who has won it.
        batter.at = Math.Min(batter.at, home - scorers[runsToWin - 1].index);
    }

    /// <param name="target">The base that his throw goes to; None when he drops the ball.</param>
    public void Misplayed(E_PLAYER_POSITION fielder, MBaseType target = MBaseType.None)
    {
        int[] bases = new int[home];
        bool[] wasRunning = new bool[home];
        foreach (var runner in runners)
            (bases[runner.index], wasRunning[runner.index]) = (runner.at, runner.isRunning);
        misplays.Add(new(fielder, target, bases, wasRunning, runners.Exists(static runner => runner.isOut)));
    }
}

using Tarq.Mechanism;
using static Match.GameSituationType;
using Misplay = Match.PlayFacts.Misplay;
using Runner = Match.PlayFacts.Runner;

namespace Match;

/// <summary>The official scorer's ruling on a play. A played, a simulated and a live match, and the referee, all book their plays by it.</summary>
public sealed class PlayScore
{
    const int outsOfHalf = 3;

    readonly PlayFacts play;

    /// <summary>Those who would be out without an error.</summary>
    readonly List<Runner> saved = [];
    readonly List<Misplay> charged = [];

    /// <summary>Later he has his hit already, even if he would have been out at the next base.</summary>
    bool isBatterSavedBeforeFirst;

    /// <summary>Without errors the inning would have ended before or with this play.</summary>
    readonly bool isInningOver;

    /// <param name="missedOuts">Those that errors have cost in the half inning so far.</param>
    public PlayScore(PlayFacts play, int missedOuts = 0)
    {
        this.play = play;
        play.misplays.ForEach(Judge);
        batting = ScoreBatter();
        bool isBattedIn = batting is not (Max or SO or GDP or TP or ROE);
        runsBattedIn = isBattedIn ? play.runners.Count(runner => runner.hasScored && !IsHelped(runner)) : 0;
        int decisive = play.runners.Count(runner => runner.wasForcedOut || (runner == play.batter && IsOutBeforeFirst));
        isInningOver = play.outsBefore + missedOuts + saved.Count + decisive >= outsOfHalf && missedOuts + saved.Count > 0;
    }

    /// <summary>What the plate appearance came to; Max while the batter is still up.</summary>
    public GameSituationType batting { get; }
    public int runsBattedIn { get; }

    /// <summary>The outs that errors have cost in this play.</summary>
    public int missedOuts => saved.Count;

    /// <summary>Each once.</summary>
    public IEnumerable<E_PLAYER_POSITION> errors => charged.Select(static misplay => misplay.fielder).Distinct();

    /// <summary>Who was put out in the batter's place. The batter's run counts as his would have, and against the same pitcher.</summary>
    public Runner? replaced => batting == FC ? play.runners.Find(runner => runner.index > 0 && runner.isOut) : null;

    bool IsOutBeforeFirst => play.batter is { isOut: true, hasAdvanced: false };
    bool isFieldedInInfield => Tarq.Mechanism.Utility.IsInFielder(play.firstFielder);

    /// <summary>His run is, or would be, no earned run.</summary>
    public bool IsUnearned(Runner runner) =>
        (runner == play.batter ? replaced ?? runner : runner).isUnearned
        || isInningOver
        || saved.Contains(runner)
        || (runner.hasScored && IsHelped(runner));

    bool IsHelped(Runner runner) => saved.Contains(runner) || charged.Exists(misplay => Helps(misplay, runner));

    /// <summary>A mishap is an error only if it has cost an out or a base.</summary>
    void Judge(Misplay misplay)
    {
        var target = play.batterRuns ? FindTarget(misplay) : null;
        if (target is { isOut: false } && WasBoundFor(target, misplay.target) && !saved.Contains(target))
        {
            saved.Add(target);
            isBatterSavedBeforeFirst |= target == play.batter && misplay.bases[0] == 0;
        }
        else if (!play.runners.Exists(runner => Helps(misplay, runner)))
            return;
        charged.Add(misplay);
    }

    /// <summary>Whom the fielder would have put out. A second out in one play is never taken for granted.</summary>
    Runner? FindTarget(Misplay misplay)
    {
        if (misplay.isForSecondOut)
            return null;
        if (misplay.target != MBaseType.None)
            return play.runners.FindLast(runner => misplay.bases[runner.index] < (int)misplay.target);
        // Nobody can tell whom he would have thrown to. It has cost nothing when anybody is out, or when the batter had his hit already.
        bool isChance = (isFieldedInInfield || play.result == HitResult.NotOut) && misplay.bases[0] == 0;
        return isChance && !play.runners.Exists(static runner => runner.isOut) ? play.batter : null;
    }

    /// <summary>He has got to the base, or had to run there when the game ended. Nobody would have put out one who stayed where he was.</summary>
    bool WasBoundFor(Runner runner, MBaseType mBase) =>
        runner.at >= (int)mBase || (runner.index + 1 == (int)mBase && play.IsBackedUp(runner));

    /// <summary>The runner has got further than the base that he held or was on his way to.</summary>
    bool Helps(Misplay misplay, Runner runner)
    {
        int held = misplay.bases[runner.index];
        bool isInPlay = play.batterRuns || play.result == HitResult.FlyOut;
        // The pick-off throw is aimed at the runner who is on that base, not at the one behind him.
        bool isPickOffThrow = play.isPickOff && misplay.fielder == E_PLAYER_POSITION.ePP_P && misplay.target == play.pickOff;
        bool wasThrownAt = (int)misplay.target == held + 1 && !isPickOffThrow;
        bool wasRunning = isInPlay ? misplay.wasRunning[runner.index] : wasThrownAt || (runner.isStealing && held == runner.index);
        return !runner.isOut && runner.at > held + (wasRunning ? 1 : 0);
    }

    GameSituationType ScoreBatter() =>
        play.result switch
        {
            HitResult.Balls => BB,
            HitResult.HitByPitch => HBP,
            HitResult.StrikeOut or HitResult.BuntOut or HitResult.NotOut => SO,
            HitResult.FlyOut => play.runs > 0 ? SF : AO,
            HitResult.GroundBall => ScoreGrounder(),
            // The run that wins the game may cut it short.
            HitResult.GroundDouble => play.batter.at == 1 ? HIT : HIT_2B,
            HitResult.Homerun => HR,
            _ => Max,
        };

    GameSituationType ScoreGrounder()
    {
        var others = play.runners[1..];
        bool isSacrifice = play is { isBunt: true, outsBefore: < outsOfHalf - 1 } && others.Exists(static runner => runner.hasAdvanced);
        if (isSacrifice && (isBatterSavedBeforeFirst || IsOutBeforeFirst) && !others.Exists(static runner => runner.isOut))
            return SAC;
        if (isBatterSavedBeforeFirst)
            return ROE;
        if (IsOutBeforeFirst)
            return others.Count(static runner => runner.isOut) switch
            {
                0 => GO,
                1 => GDP,
                _ => TP,
            };
        return others.Exists(IsChosen) ? FC : HIT + CountBasesOfHit() - 1;
    }

    /// <summary>The fielders went for him when they could have had the batter.</summary>
    bool IsChosen(Runner runner) =>
        runner.wasForcedOut
        || (isFieldedInInfield && !runner.hasAdvanced && runner.isOut)
        || (isFieldedInInfield && saved.Contains(runner));

    int CountBasesOfHit()
    {
        // The inning, or the game, may end before he is on first.
        int bases = Math.Max(1, play.batter.at);
        // What he gained by an error, or while they put out a runner before him, is not part of it.
        foreach (var misplay in charged)
            bases = Math.Min(bases, Math.Max(1, misplay.bases[0] + (misplay.target == MBaseType.None ? 1 : 0)));
        foreach (var runner in play.runners[1..])
            if (runner is { isOut: true, hasAdvanced: true } && runner.at == bases)
                bases = Math.Max(1, bases - 1);
        return bases;
    }

    /// <summary>SB or CS; Max for one who did not steal.</summary>
    public GameSituationType StealOf(Runner runner)
    {
        bool isBaseGiven =
            play.result is HitResult.NotOut or HitResult.HitByPitch || (play.result == HitResult.Balls && play.IsBackedUp(runner));
        if (runner == play.batter || play.isBatted || isBaseGiven)
            return Max;
        if (runner.isOut)
            return runner.isStealing ? CS : Max;
        // One who takes off during somebody else's steal or a pick-off is stealing too, but not on a throw that got away.
        bool isFollowing = !IsHelped(runner) && (play.isPickOff || play.runners.Exists(static other => other.isStealing));
        // Of a double steal nothing is left when one of the two is out. Who only follows gains his base by the play on the other.
        bool isBroken = play.runners[1..].Exists(other => other.isOut && (other.isStealing || !runner.isStealing));
        return runner.hasAdvanced && (runner.isStealing || isFollowing) && !isBroken ? SB : Max;
    }
}

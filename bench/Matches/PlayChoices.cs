/*
 * Watches the state of a match after each fixed step and counts questionable choices. Flies are
 * judged when the ball is hit, tag-ups and the first throw during Control, and substitutions when
 * ChangePlayer is entered. What a play shows is first gathered in a set and added to the totals
 * when the play is over, so a choice seen in many steps counts once. Print divides the totals by
 * the number of matches.
 */
using Match;
using Tarq.Mechanism;
using static E_PLAYER_POSITION;
using PlayEngine = Tarq.Mechanism.Instance;

namespace Bench.Matches;

/// <summary>Counts choices that make a fan shake his head, and one that he wants to see now and then.</summary>
sealed class PlayChoices
{
    const string fliesDropped = "flies-dropped",
        tagsFromSecond = "tags-from-second",
        outsOnThem = "outs-on-tags-from-second",
        givenAway = "double-plays-given-away",
        worseFielders = "worse-fielders";

    readonly Dictionary<string, int> counts = new()
    {
        [fliesDropped] = 0,
        [tagsFromSecond] = 0,
        [outsOnThem] = 0,
        [givenAway] = 0,
        [worseFielders] = 0,
    };
    /// <summary>
    /// Names noted in the present play; being a set, it takes the same name in step after step
    /// without counting it again.
    /// </summary>
    readonly HashSet<string> ofPlay = [];
    GameStateType last;
    bool hasThrown;

    static DefenseManager defense => PlayEngine.DEFENSE_MANAGER;

    /// <summary>Called after each fixed step.</summary>
    public void Look(GameStateType state)
    {
        bool isEntered = state != last;
        last = state;
        if (state == GameStateType.Hit && isEntered)
            JudgeFly();
        else if (state == GameStateType.ChangePlayer && isEntered)
            JudgeFielders(Match.Instance.match);
        else if (state == GameStateType.Control)
        {
            JudgeTagUp();
            JudgeFirstThrow();
        }
        else if (state != GameStateType.Hit)
            EndPlay();
    }

    /// <summary>
    /// Runs in every step outside Hit, Control and the entry to ChangePlayer. Repeating it does no
    /// harm, since the set is empty after the first time.
    /// </summary>
    void EndPlay()
    {
        foreach (string name in ofPlay)
            counts[name]++;
        ofPlay.Clear();
        hasThrown = false;
    }

    /// <summary>A ball falls although an outfielder who runs hard would be there.</summary>
    void JudgeFly()
    {
        // A liner is down sooner than anybody can judge it.
        const float shortestFly = 3.3f,
            highestCatch = 2.5f;
        // Goes on only when the catch has been set up and is not planned as a fly, the ball exists
        // and it is not foul.
        if (defense is not { HIT_CATCH_MANAGER: { SetupDone: true, IsFly: false }, Ball: { } ball } || Match.Instance.match.gameInfo.isFoul)
            return;
        var landing = ball.GetImpactPosition(0);
        float time = ball.GetImpactTime(0);
        bool isPlayable = time > shortestFly && landing.Y < highestCatch;
        // A ball that lands after 4.0 s at height 0 is playable; if an outfielder needs 3.6 s at
        // ToughSpeed, it counts as dropped.
        if (
            isPlayable
            && defense.FieldersFrom(ePP_LF).Any(fielder => fielder.Catch_Reach_Time(landing, HIT_CATCH_SPEED_TYPE.ToughSpeed) < time)
        )
            ofPlay.Add(fliesDropped);
    }

    void JudgeTagUp()
    {
        bool isCaught =
            defense.HIT_CATCH_MANAGER is { PlayDone: true, CatchPlayer.isInfielder: false } && PlayEngine.OFFENSE_MANAGER.mustTagUp;
        if (!isCaught || PlayEngine.GetRunner(ePP_RUNNER_2B) is not { targetBase: MBaseType.Base3 } runner)
            return;
        if (runner.currState == RunnerState.Run && Match.Instance.match.gameInfo.outCount < 3)
            ofPlay.Add(tagsFromSecond);
        // Needs the tag noted earlier in the same play, so these outs are a part of the tags from
        // second.
        if (runner.isOut && ofPlay.Contains(tagsFromSecond))
            ofPlay.Add(outsOnThem);
    }

    /// <summary>With two men to force an infielder throws to third, though he would have had the one at second, and perhaps the batter.</summary>
    void JudgeFirstThrow()
    {
        if (hasThrown || !defense.THROW_MANAGER.SetupDone)
            return;
        // Set whatever the verdict, so that later throws of the play are not judged.
        hasThrown = true;
        bool isForceAtThird =
            defense.THROW_MANAGER.Info is { TargetBase: MBaseType.Base3, Player.isInfielder: true }
            && AIFunc.RunnerHeadingFor(MBaseType.Base3) is { isForce: true, isOut: false };
        // The runner must need longer to reach second than the expected time of a throw there,
        // counted from now.
        bool isSureAtSecond =
            AIFunc.RunnerHeadingFor(MBaseType.Base2) is { isOut: false, isBaseReach: false }
            && AIFunc.GetRunnerRemainTime(MBaseType.Base2) > defense.TIME_EXPECT_MANAGER.GetExpectTimeFromNow(MBaseType.Base2, true);
        if (isForceAtThird && isSureAtSecond && Match.Instance.match.gameInfo.outCount < 2)
            ofPlay.Add(givenAway);
    }

    void JudgeFielders(GameManager match)
    {
        foreach (var change in match.gameAct.change.defenseTeamChangeList)
        {
            var (newcomer, replaced) = (change.inPlayer, change.outPlayer);
            // Whoever is still among the defenders has only moved to another position, so he was
            // not really replaced.
            bool isPositionChange = match.defenseTeam.defender.ContainsValue(replaced);
            // Added straight to the totals, not to the set, because one visit to ChangePlayer can
            // bring several such changes.
            if (!newcomer.isPitcher && !isPositionChange && Fielding(newcomer) < Fielding(replaced))
                counts[worseFielders]++;

            // Both men are rated at the newcomer's position, otherwise their figures could not be
            // compared.
            float Fielding(Player player) =>
                player.playerAttribute.GetStat(PlayerStat.D_Defense) * player.playerBase.GetCompetence(newcomer.batterPos);
        }
    }

    public void Print(int matches)
    {
        // The cast keeps the fraction: 3 cases in 2 matches print as 1.50, not 1.00.
        foreach (var (name, count) in counts)
            Console.WriteLine(FormattableString.Invariant($"{name} {(double)count / matches:F2} a match"));
    }
}

/*
 * Chooses from the state of a match which command to give, so that play goes on without a person.
 * LiveClient calls Step after each fixed step unless the client is idle. Step counts how long a
 * state has lasted, and when the count reaches actsAt, OnSeen readies the batter, pitches, throws
 * or skips. Bat is instead tried on each step of a throw while this side bats, and carries out
 * what StepIn has rolled in swings and bunts. These choices draw on one seeded Random, so adding
 * or moving a draw changes all later ones.
 */
using System.Numerics;
using Engine;
using Match;
using Tarq.Mechanism;
using PlayEngine = Tarq.Mechanism.Instance;

namespace Bench.Relay;

/// <summary>Plays the user's side of a live match through the commands that the controls use, one fixed step at a time.</summary>
sealed class LiveBot(int seed)
{
    /// <summary>
    /// The finger's number has to be the same in Step and LetGo, or the touch would stay down. Ten
    /// steps of 0.02 s make him act 0.2 s into a state.
    /// </summary>
    const int finger = 7,
        promptly = 10;

    /// <summary>Where he meets the ball, in metres before the plate.</summary>
    const float contactDepth = 0.3f;

    readonly Random chance = new(seed);
    GameStateType lastState;
    int stepsInState,
        actsAt = promptly;

    /// <summary>Gives orders at random, beside those that each turn needs.</summary>
    public RestlessUser? restless { get; set; }

    /// <summary>
    /// Rolled in StepIn for the coming pitch. Bat gives up early unless swings is set, so a bunt
    /// needs both: 0.75 x 0.05, or about 4 % of the rolls.
    /// </summary>
    bool swings,
        bunts;

    public void Step(GameManager match)
    {
        var state = match.GetGameState();
        // 0 on the first step of a state. The count meets actsAt on one step only, so a state gets
        // one command, and none if it ends sooner.
        stepsInState = state == lastState ? stepsInState + 1 : 0;
        lastState = state;
        if (restless != null)
        {
            // Comes before the check below, so it is also called in a match that is not manual and
            // during a pause.
            restless.Step(match);
            if (stepsInState == 0)
                actsAt = restless.ChooseDelay();
        }
        if (!match.isManualGame || (restless != null && match.gameInfo.pause))
            return;
        // A finger that rests on the screen's edge shows that somebody is there.
        if (Input.touches.Count == 0)
            Input.FingerDown(finger, Vector2.One);
        if (stepsInState == actsAt)
            OnSeen(match, state);
        if (state == GameStateType.Throw && match.attackTeam.isControl)
            Bat(match);
    }

    /// <summary>Lifts the resting finger, so that other hands can press buttons after the match.</summary>
    public void LetGo()
    {
        if (Input.touches.Any(static touch => touch.fingerId == finger))
            Input.FingerUp(finger, Vector2.One);
    }

    bool Sometimes(double share) => chance.NextDouble() < share;

    void OnSeen(GameManager match, GameStateType state)
    {
        if (state == GameStateType.Ready2Hit && match.attackTeam.isControl)
            StepIn(match);
        else if (state == GameStateType.Ready2Hit && match.defenseTeam.isControl)
            Pitch(match);
        else if (state == GameStateType.Control && match.defenseTeam.isControl)
            Throw(match);
        else
            match.gameJumper.OnSkip();
    }

    void StepIn(GameManager match)
    {
        // Looks at the first two runner positions only. The command is given with false as well,
        // in 85 % of the cases.
        foreach (var runner in GameAct.runnerPositions[..2].Where(static role => PlayEngine.GetRunner(role) != null))
            match.gameInterface.OnSteal(runner, Sometimes(0.15));
        (swings, bunts) = (Sometimes(0.75), Sometimes(0.05));
        match.gameInterface.OnBatterReady();
    }

    void Bat(GameManager match)
    {
        var (info, ball) = (match.gameInfo, match.ballMgr);
        // Nothing to do after a swing, for a pitch outside the strike zone, or while the ball has
        // no path to look ahead on.
        if (info.isSwing || !swings || !GameUtil.IsStrike(info.pitchPos) || ball.splineBall == null)
            return;
        if (bunts && !info.isBuntReady)
            match.gameInterface.OnPressBunt(BuntType.Left);
        // How far along its flight the ball will be once the swing meets it: the time since the
        // pitch plus that of the swing, over the whole flight.
        float fraction = (ball.pitchTiming + GameGlobal.Inst.swingHitTiming) / info.ballReachTime;
        // The limit is rolled anew on each step, between 0.5 m behind the plate and 1.1 m before
        // it, so he swings now early, now late. The aim is off by up to 0.11 each way.
        if (!bunts && ball.FindPosition(fraction).Z <= contactDepth + Spread(0.8f))
            match.gameInterface.OnSwing(info.pitchPos + new Vector2(Spread(0.11f), Spread(0.11f)), false);
    }

    /// <summary>
    /// Evenly spread between -most and most: a draw of 0.75 with most 0.8 gives 0.4.
    /// </summary>
    float Spread(float most) => (chance.NextSingle() * 2 - 1) * most;

    void Pitch(GameManager match)
    {
        var commands = match.gameInterface;
        // With a runner on first, 10 % of the calls hold him, and 1 % of the remaining 90 %, so
        // 0.9 %, go to OnIBBThrow. With first base empty the first roll is not drawn at all.
        if (PlayEngine.GetRunner(E_PLAYER_POSITION.ePP_RUNNER_1B) != null && Sometimes(0.1))
            commands.OnHold(BaseType.Base_1);
        else if (Sometimes(0.01))
            commands.OnIBBThrow();
        else
        {
            var arm = match.defenseTeam.pitcher!.playerAttribute;
            var target = MatchUtility.strikeZoneCenter.AsVector2() + new Vector2(Spread(0.28f), Spread(0.32f));
            commands.OnPitch(
                target,
                arm.GetPitchTypeByID(arm.GetRandomPitchTID()),
                Sometimes(0.04) ? PitchRelease.Bad : PitchRelease.Good,
                1,
                1,
                false
            );
        }
    }

    void Throw(GameManager match)
    {
        var catcher = PlayEngine.DEFENSE_MANAGER.HIT_CATCH_MANAGER.CatchPlayer;
        // A steal without a hit comes first. An outfielder throws to Base_2 or one of the two
        // values after it, at even odds. An infielder, or no catcher at all, falls through to
        // first base, or half the time to second if a runner is on first.
        if (!match.gameInfo.isHit && match.gameInfo.isSteal)
            match.gameInterface.OnStealThrow();
        else if (catcher is { isInfielder: false })
            match.gameInterface.OnThrow(BaseType.Base_2 + chance.Next(3));
        else
            match.gameInterface.OnThrow(
                PlayEngine.GetRunner(E_PLAYER_POSITION.ePP_RUNNER_1B) != null && Sometimes(0.5) ? BaseType.Base_2 : BaseType.Base_1
            );
    }
}

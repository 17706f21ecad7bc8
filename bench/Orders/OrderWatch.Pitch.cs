using System.Numerics;
using Match;
using Tarq.Mechanism;
using static E_PLAYER_POSITION;
using PlayEngine = Tarq.Mechanism.Instance;

namespace Bench.Orders;

// What is ordered before a pitch: steals, pick-offs, intentional walks.
partial class OrderWatch
{
    /// <summary>In metres: nobody leads so far, and every stealer is farther off his base when the pitch arrives.</summary>
    const float longestLead = 6.1f;

    /// <summary>The bases whose runners are ordered to steal.</summary>
    readonly HashSet<int> steals = [];

    /// <summary>How far each runner has been from his base since the pitcher began, by that base.</summary>
    readonly Dictionary<int, float> leads = [];

    /// <summary>At a full count with two out, those whom the batter pushes on start with the pitch in any case.</summary>
    bool isRunningStart;
    BaseType pickOff = BaseType.Max;

    /// <summary>The card of the batter who is to be walked.</summary>
    int walked;
    GameStateType lastState;

    /// <summary>A second press calls the steal off.</summary>
    public void OnSteal(int from)
    {
        if (!steals.Remove(from))
            steals.Add(from);
    }

    public bool IsToSteal(int from) => steals.Contains(from);

    public void OnPickOff(BaseType at) => pickOff = at;

    public void OnWalk() => walked = stage.match.attackTeam.curBatter!.cardTID;

    void ForgetPitch()
    {
        steals.Clear();
        leads.Clear();
        (pickOff, walked) = (BaseType.Max, 0);
    }

    void StepPitch()
    {
        var (state, last) = (stage.state, lastState);
        lastState = state;
        if (!stage.match.isManualGame || (state == GameStateType.Ready2Hit && last != state))
            ForgetPitch();
        if (state is >= GameStateType.ThrowWait and <= GameStateType.Control)
            CheckChanges();
        if (state == GameStateType.ThrowStart)
            isRunningStart = stage.match.gameInfo is { outCount: 2, ballCount: 3, strikeCount: 2 };
        if (state is GameStateType.ThrowStart or GameStateType.Throw or GameStateType.Hold or GameStateType.Control)
            FollowRunners();
        if (state == GameStateType.ThrowStart && pickOff != BaseType.Max)
            fail("a pitch in place of the pick-off that was ordered", $"{pickOff}");
        if (last == GameStateType.Throw && state != last && stage.match.isManualGame && stage.match.attackTeam.isMyTeam)
            CheckSteals();
        if (state is GameStateType.Hold or GameStateType.Control && pickOff != BaseType.Max)
            WatchPickOff();
        if (state == GameStateType.TurnEnd && last != state && stage.match.gameInfo.holdBase != BaseType.Max)
            CheckStealOnPickOff((int)stage.match.gameInfo.holdBase);
        if (last == GameStateType.TurnEnd && state != last && walked != 0)
            CheckWalk();
    }

    void FollowRunners()
    {
        for (int bag = 1; bag <= 3; bag++)
            if (PlayEngine.GetRunner(ePP_BATTER + bag) is { } runner)
                leads[bag] = Math.Max(leads.GetValueOrDefault(bag), Vector3.Distance(FeetOf(runner), Bag(bag)));
    }

    /// <summary>Nobody goes for a base whose own runner stays.</summary>
    void CheckSteals()
    {
        bool isNextFree = true;
        for (int bag = 3; bag >= 1; bag--)
        {
            if (!leads.TryGetValue(bag, out float lead))
            {
                isNextFree = true;
                continue;
            }
            bool isForced = isRunningStart && Enumerable.Range(1, bag).All(leads.ContainsKey);
            bool mayGo = isNextFree && (steals.Contains(bag) || isForced);
            if (mayGo != lead > longestLead)
                fail(
                    mayGo ? "a runner who was told to steal stays" : "a runner steals who may not",
                    $"from {bag}, {lead:F1} m; ordered {string.Join(' ', steals.Order())}"
                );
            isNextFree = mayGo;
        }
    }

    /// <summary>The throw doesn't keep a stealer on his base.</summary>
    void CheckStealOnPickOff(int held)
    {
        bool mayGo = steals.Contains(held) && Enumerable.Range(held + 1, 3 - held).TakeWhile(leads.ContainsKey).All(steals.Contains);
        if (mayGo && leads[held] < longestLead)
            fail("a runner who was told to steal stays at a pick-off", $"from {held}, {leads[held]:F1} m");
    }

    /// <summary>The first fielder who gets the ball after the pitcher must be at that base.</summary>
    void WatchPickOff()
    {
        const float near = 5;
        if (stage.match.ballMgr.ballType == BallType.LoseBall)
            pickOff = BaseType.Max;
        if (defense.BallHavePlayer is ePP_NONE or ePP_P || PlayEngine.GetDPlayer(defense.BallHavePlayer) is not { } fielder)
            return;
        if (Vector3.Distance(fielder.FootStepPos, Bag((int)pickOff)) > near)
            fail("a pick-off throw goes to another base than the user ordered", $"{defense.BallHavePlayer} instead of {pickOff}");
        pickOff = BaseType.Max;
    }

    void CheckWalk()
    {
        int onFirst = PlayEngine.GetRunner(ePP_RUNNER_1B) == null ? 0 : stage.match.playerMgr.GetPlayer(ePP_RUNNER_1B)!.cardTID;
        bool hasPinchRunner = stage.match.gameAct.change.offenseTeamChangeList.Exists(change => change.outPlayer.cardTID == walked);
        if (onFirst != walked && !hasPinchRunner && !stage.match.gameInfo.IsGameEnd())
            fail("a batter who was to be walked is not on first", $"{onFirst} instead of {walked}");
        walked = 0;
    }
}

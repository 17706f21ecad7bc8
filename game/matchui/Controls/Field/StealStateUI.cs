/*
 * Shows a steal mark and, when the user has the throw, a button for it. OnEnter first lets
 * IsShownIn decide from the state, the outs and the forced runners, and only a shown panel goes on
 * to Apply. The button just passes the press on to gameInterface.
 */
using Tarq.Mechanism;
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>Warns the fielding side that a runner goes, and lets the catcher throw.</summary>
public sealed class StealStateUI : StatePanel
{
    public GameObject object_isSteal = null!,
        object_Throw = null!;

    public override void Init() => ApplyActive(false);

    void ApplyActive(bool isMarked) => UIUtil.SetActive(object_isSteal, isMarked);

    void Apply()
    {
        // Control leaves the mark as an earlier state set it: ThrowStart and Throw light it,
        // ThrowEnd puts it out. The button is set again in each of these states.
        if (gameState != GameStateType.Control)
            ApplyActive(gameState != GameStateType.ThrowEnd);
        UIUtil.SetActive(object_Throw, DefenderUI.userThrows);
    }

    public void OnThrow() => gameInterface.OnStealThrow();

    protected override bool IsShownIn(GameStateType state) =>
        (state is GameStateType.ThrowStart or GameStateType.Throw or GameStateType.ThrowEnd or GameStateType.Control)
        && DefenderUI.isSteal
        && gameInfo.outCount < 3
        && !IsForcedStart();

    /// <summary>With two outs and a full count the forced runners always go, and nobody throws.</summary>
    static bool IsForcedStart() =>
        gameInfo is { outCount: 2, ballCount: 3, strikeCount: 2 }
        && (BaseRunnerState)AIFunc.GetBaseRunnerState() switch
        {
            BaseRunnerState.Base1B or BaseRunnerState.Base1B2B or BaseRunnerState.BaseFull => true,
            BaseRunnerState.Base1B3B => !gameInfo.steal3BtoHB,
            _ => false,
        };

    public override void OnEnter(GameStateType state)
    {
        SetActive(state);
        if (isActive)
            Apply();
    }
}

/*
 * Adapts the computer-played match of its base class to a relay connection. Initialize reports the
 * user as playing, turn ends and player changes initialize sendSituation, and the game end is held
 * until the relay has ended or a time limit has passed.
 */
using Net;

namespace Match;

/// <summary>A simulated league or friendly match. Its keeper reports every turn to the relay.</summary>
public sealed class NetSimulationModule : SingleSimulationModule
{
    /// <summary>In real seconds.</summary>
    const float longestWaitForRewards = 10;

    public override PlayModuleType GetModuleType() => PlayModuleType.NetSimulation;

    public override bool Initialize(GameManager gm)
    {
        base.Initialize(gm);
        GProtocol.AX.OnSend_N_USER_STATUS(MatchPlayerStatus.Play);
        return true;
    }

    protected override void OnEnterSimulatingIntro()
    {
        TakeTheField();
        gameMgr.SetupCoaches();
    }

    /// <summary>
    /// Lasts the state's whole play time, where the base handler leaves once the timer passes
    /// Clock.delta.
    /// </summary>
    protected override void OnUpdateBatterAdmission() => StopAndNextWhenOver(GameStateType.BatterAdmission, GameStateType.Ready2Hit);

    protected override void OnEnterThrowEnd()
    {
        base.OnEnterThrowEnd();
        if (isAttackDecidedHere)
            gameInfo.SetAttackThrowEnd(true);
    }

    protected override void OnEnterTurnEnd()
    {
        base.OnEnterTurnEnd();
        gameMgr.sendSituation.Initialize();
    }

    /// <summary>
    /// Left empty so that the inherited call to the interface is not made; the inherited update
    /// still requests BatterAdmission.
    /// </summary>
    protected override void OnEnterChangeModule() { }

    protected override void OnEnterChangePlayer()
    {
        base.OnEnterChangePlayer();
        gameMgr.sendSituation.Initialize();
    }

    protected override void OnUpdateChangePlayer() => StopAndNextWhenOver(GameStateType.ChangePlayer, GameStateType.Ready2Hit);

    /// <summary>Leaving the scene closes the connection on which the rewards come.</summary>
    protected override void OnUpdateGameEnd()
    {
        // The limit is scaled because the timer counts game seconds: at a time scale of 4, it must
        // pass 40.
        if (gameMgr.hasRelayEnded || timer.Time > longestWaitForRewards * Clock.timeScale)
            base.OnUpdateGameEnd();
    }
}

using static Match.GameStateType;

namespace Match;

/// <summary>A live match that the user only watches. The main client plays his side, and only that one tells the relay to go on.</summary>
public sealed class NetViewModule : NetPlayModule
{
    public override PlayModuleType GetModuleType() => PlayModuleType.NetView;

    protected override void TakeOver()
    {
        matchProtocol.OnSend_N_USER_STATUS(MatchPlayerStatus.View);
        gameMgr.awayTeam.controlType = gameMgr.homeTeam.controlType = ControlType.AI;
        // The relay's answer will say the same. Until it comes, this client must not decide for the other user's side.
        var other = gameMgr.opTeam.matchPlayerState;
        gameInfo.SetMainClient(other == MatchPlayerStatus.View ? !isUserAway : other != MatchPlayerStatus.Play);
    }

    public override void OnUpdate(GameStateType type)
    {
        bool isMainClientsState =
            type
            is PitcherAdmission
                or PlayerCompare
                or Ready2Hit
                or ThrowEnd
                or TurnEnd
                or Control
                or HomeRun
                or Score
                or ChangeInningEnd
                or ChangePlayer;
        if (gameInfo.mainClient || !isMainClientsState)
        {
            base.OnUpdate(type);
            return;
        }
        // The main client goes on when the state's time is over. Before a pitch it waits for its user, who has no such time.
        timer.AddDeltaTime();
        gameInfo.isWaitingForOther = IsTimeOver(type == ChangeInningEnd ? ChangeInning : type);
    }

    protected override void WatchForIdleUser(GameStateType state) { }

    protected override void OnEnterReady2Hit()
    {
        base.OnEnterReady2Hit();
        OnPitcherNameCard();
        OnBatterNameCard();
        OnRunnerNameCard();
    }

    protected override void ActiveAtBatCamera() => gameCamera.ActiveViewCamera();

    protected override void OnUpdateReady2Hit()
    {
        gameAct.pitching.CatcherLead();
        gameAct.pitching.OnPitchInfo();
        StopAndNext(ThrowWait);
    }

    protected override void OnUpdatePause()
    {
        gameInfo.changePlayerTime = Rule(IngameCommonData.VsUser_SubstituteTime) - timer.Time;
        // His own menu stays open for as long as a playing user's would.
        if (gameInfo.pause ? gameInfo.changePlayerTime >= 0 : !gameInfo.mainClient)
            return;
        timer.Active = false;
        matchProtocol.OnSend_N_MATCH_PAUSE(isUserAway, pause: false, bDecease: false);
    }
}

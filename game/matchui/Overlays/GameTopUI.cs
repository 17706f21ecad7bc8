using static Match.UI.Hud;

namespace Match.UI;

/// <summary>The game's sign in the corner while the match is presented rather than played.</summary>
public sealed class GameTopUI : StatePanel
{
    protected override bool IsShownIn(GameStateType state) =>
        state
            is (>= GameStateType.StartWait and <= GameStateType.AttackLineupInfo)
                or GameStateType.BatterAdmission
                or GameStateType.ChangeInning
                or GameStateType.ChangeInningEnd
                or GameStateType.GameEnd
                or GameStateType.GameExit
        || state == GameStateType.Pause && !gameInfo.isMyPause;
}

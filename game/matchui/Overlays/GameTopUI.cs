using static Match.UI.Hud;

namespace Match.UI;

/// <summary>The game's sign in the corner while the match is presented rather than played.</summary>
public sealed class GameTopUI : StatePanel
{
    protected override bool IsShownIn(GameStateType state) =>
        state switch
        {
            >= GameStateType.StartWait and <= GameStateType.AttackLineupInfo or GameStateType.BatterAdmission => true,
            GameStateType.ChangeInning or GameStateType.ChangeInningEnd or GameStateType.GameEnd or GameStateType.GameExit => true,
            GameStateType.Pause => !gameInfo.isMyPause,
            _ => false,
        };
}

using static Match.UI.Hud;

namespace Match.UI;

/// <summary>The banner of a home run: its kind and its distance.</summary>
public sealed class GameHomerunUI : StatePanel
{
    const int headingText = 9000061;

    public Unit.UnitTeamUI unit_Team = null!;
    public Text label_Heading = null!,
        label_Name = null!,
        label_Distance = null!;
    public GameObject go_Skip = null!;

    protected override bool IsShownIn(GameStateType state) => state is GameStateType.HomeRun or GameStateType.HomeRunDugout;

    public override void OnEnter(GameStateType state)
    {
        SetActive(state);
        if (!isActive)
            return;
        var result = gameInfo.turnResult;
        bool isHomeRun = result is >= TurnResult.SoloHomerun and <= TurnResult.Grandslam;
        unit_Team.Apply(attackTeam.teamInfo.teamTID);
        UIUtil.SetText(label_Heading, headingText);
        UIUtil.SetText(label_Name, headingText + (isHomeRun ? result - TurnResult.SoloHomerun : 0));
        // For a solo home run both texts are the same, so only one is shown.
        UIUtil.SetActive(label_Heading, label_Heading.text != label_Name.text);
        UIUtil.SetText(label_Distance, MatchUtility.GetHomerunDistanceForUI(true));
        UIUtil.SetActive(go_Skip, !gameMgr.isNetworkGame);
    }

    /// <summary>Skips the trot and the celebration in the dugout, but not the state between them, which puts the runs on the board.</summary>
    public void OnHomerunUISkip()
    {
        if (gameMgr.isNetworkGame)
            return;
        gameInfo.skipsCelebration = true;
        gameMgr.SetGameState(gameState == GameStateType.HomeRun ? GameStateType.Score : GameStateType.TurnEnd, force: true);
    }
}

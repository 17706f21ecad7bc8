/*
 * Feeds the ballpark's board from the running match. HangIn puts it in the stadium, the first
 * OnEnter runs Initialize, and chosen states then call Apply, which hands the current values to
 * the smaller displays. Only the clock is driven per frame, by OnFrame. A state that OnEnter
 * doesn't list leaves the board as it was, so a changed count shows when the next listed state
 * redraws it.
 */
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>The ballpark's video board: lineups, line score, count, the batter and his day, and a clock.</summary>
public sealed partial class StadiumDisplay : UIBase, IGameStateUI
{
    /// <summary>Meters.</summary>
    const float boardWidth = 28;

    public TeamInfoUI teamInfoUI = new();
    public TeamRosterUI awayRosterUI = new(),
        homeRosterUI = new();
    public InningScoreBoardUI inningScoreUI = new();
    public RHEBUI rhebUI = new();
    public CountUI countUI = new();
    public PlayerUI batterUI = new();
    public SubDisplayUI subDisplayUI = new();
    public TimeUI timeUI = new();

    bool isInit;

    /// <summary>
    /// The away team bats in the top half, the home team in the bottom.
    /// </summary>
    static bool isAwayAttack => isTop;
    static bool isHomeAttack => !isTop;

    /// <summary>Puts the board into the frame that the ballpark has for it, and switches it on.</summary>
    public void HangIn(GameObject stadium)
    {
        // In a ballpark without a "Board" child the display is neither placed nor switched on.
        if (GameObjectUtil.FindChildByName(stadium, "Board") is not { } frame)
            return;
        transform.SetParent(frame.transform, false);
        transform.localPosition = Vector3.Zero;
        transform.localRotation = Quaternion.Identity;
        // Scales the layout to boardWidth within the frame: 1400 units wide gives 28 / 1400 =
        // 0.02.
        transform.localScale = new(boardWidth / rectTransform.width);
        SetActive(true);
    }

    void Initialize()
    {
        teamInfoUI.Apply(gameMgr.awayTeam, gameMgr.homeTeam);
        inningScoreUI.Init(gameMgr.awayTeam.teamInfo.teamTID, gameMgr.homeTeam.teamInfo.teamTID);
        batterUI.SetActive(false);
        isInit = true;
        // The introduction already shows the board.
        Apply();
    }

    protected override void OnFrame() => timeUI.Update();

    /// <summary>The board is decoration: a fault in it switches it off and leaves the match alone.</summary>
    void Apply()
    {
        try
        {
            var log = gameMgr.gameSituation;
            var half = gameInfo.inningType;
            awayRosterUI.Apply(gameMgr.awayTeam, log, gameInfo.inning, half, isAwayAttack);
            homeRosterUI.Apply(gameMgr.homeTeam, log, gameInfo.inning, half, isHomeAttack);
            inningScoreUI.Apply(gameInfo.gameScore, gameInfo.inning);
            rhebUI.Apply(gameInfo.gameScore);
            countUI.Apply(gameInfo.ballCount, gameInfo.strikeCount, gameInfo.outCount);
            // With nobody at bat the team displays above are already up to date, while the
            // batter's parts keep what they last showed.
            if (batter is not { } player)
                return;
            batterUI.Apply(player, Instance.MatchInfo.gameMode);
            subDisplayUI.SetBatterRecord(player, log, half, Instance.MatchInfo.gameMode);
        }
        catch (Exception fault)
        {
            Engine.Log.Exception(fault);
            // OnEnter goes on calling Apply after this but doesn't switch the board on again.
            SetActive(false);
        }
    }

    public void OnEnter(GameStateType state)
    {
        // If the first state is StartWait, Apply runs twice, once from Initialize and once from
        // the case below.
        if (!isInit)
            Initialize();
        switch (state)
        {
            case GameStateType.StartWait:
                Apply();
                break;
            case GameStateType.BatterAdmission or GameStateType.TurnEnd or GameStateType.ChangePlayer:
                batterUI.SetActive(true);
                Apply();
                break;
            // Hides the batter between innings and after the game; BatterAdmission, TurnEnd or
            // ChangePlayer brings him back.
            case GameStateType.ChangeInning or GameStateType.GameEnd:
                batterUI.SetActive(false);
                break;
        }
    }

    public void OnUpdate(GameStateType state) { }

    public void OnExit(GameStateType state) { }
}

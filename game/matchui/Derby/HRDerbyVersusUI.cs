using static Match.UI.Hud;

namespace Match.UI;

/// <summary>Before a pairing its two batters, after it the result and then the bracket.</summary>
public sealed class HRDerbyVersusUI : DerbyPanel
{
    public enum UIState
    {
        START,
        RESULT,
        SCHEDULE,
    }

    enum VersusResult
    {
        WIN,
        DRAW,
        LOSE,
    }

    /// <summary>Seconds to wait for the server. Going on without its answer leads back to the result, which is then reported again.</summary>
    const float longestWait = 10;

    public GameObject root_VersusUI = null!,
        sprite_VS = null!,
        obj_FX_Result = null!;
    public List<GameObject> arr_FX_Result = [];
    public HRDerbyScheduleUI scheduleUI = null!;
    public HRDerbyPlayerRecordUI myTeam = null!,
        enemyTeam = null!;
    public Image sprite_Round = null!;
    public Button button_Next = null!;

    HRDerbyRound? round;
    float shownAt;

    public UIState uiState { get; private set; }

    /// <summary>The server has the user's result, and of all others if he has not tied.</summary>
    bool isSettled => hrDerby is not { } derby || round == null || derby.roundNumber != round.noRound || !round.isResult;

    protected override bool IsShownIn(GameStateType state) => state is GameStateType.MatchInfo or GameStateType.GameEnd;

    public override void SetActive(GameStateType state)
    {
        base.SetActive(state);
        if (isActive)
            ChangeState(state == GameStateType.GameEnd ? UIState.RESULT : UIState.START);
    }

    public override void OnEnter(GameStateType state)
    {
        // The last answer of a round enters this state again, when the derby has already moved on to the next round.
        if (state != GameStateType.GameEnd || !isActive || uiState == UIState.START)
            base.OnEnter(state);
    }

    public override void OnUpdate(GameStateType state) =>
        button_Next.interactable = uiState != UIState.RESULT || isSettled || Clock.realTime > shownAt + longestWait;

    void ChangeState(UIState state)
    {
        (uiState, shownAt) = (state, Clock.realTime);
        round = hrDerby?.GetPlayerRound();
        UIUtil.SetActive(root_VersusUI, state != UIState.SCHEDULE);
        UIUtil.SetActive(sprite_VS, state == UIState.START);
        UIUtil.SetActive(obj_FX_Result, state == UIState.RESULT);
        scheduleUI.SetActive(state == UIState.SCHEDULE);
    }

    protected override void Apply(HRDerby derby)
    {
        if (round?.GetUserPlayer() is not { } user || round.GetAIPlayer() is not { } opponent)
            return;
        var result = VersusResult.DRAW + opponent.totalCount.CompareTo(user.totalCount);
        for (int i = 0; i < arr_FX_Result.Count; i++)
            UIUtil.SetActive(arr_FX_Result[i], i == (int)result);
        myTeam.Apply(user);
        enemyTeam.Apply(opponent);
        SetRound(sprite_Round, uiState == UIState.RESULT ? "img_" : "", derby.roundNumber);
        if (uiState == UIState.RESULT)
            GameKeeper.OnSend_INGAME_HR_MATCHEND(round);
    }

    public void OnClick()
    {
        if (uiState == UIState.START)
            gameMgr.SetGameState(GameStateType.Ready2Hit);
        else if (uiState == UIState.SCHEDULE)
            gameMgr.SetGameState(GameStateType.MatchInfo);
        else if (round == null || hrDerby?.GetPlayerRound() == null)
            gameMgr.SetGameState(GameStateType.GameExit);
        else if (hrDerby.info.isDrawRound)
            gameMgr.SetGameState(GameStateType.Wait, true);
        else
            ChangeState(UIState.SCHEDULE);
    }
}

/// <summary>The bracket between two rounds of the user.</summary>
public sealed class HRDerbyScheduleUI : UIBase
{
    const int nextRoundText = 9010017;

    public MatchTitleUI scheduleTitleUI = null!;
    public Season.HRDerbyRoundUI unit_RoundUI = null!;
    public Text label_Touch = null!;

    public override void SetActive(bool value)
    {
        base.SetActive(value);
        if (!value || Instance.dataMgr?.hrDerby is not { } derby)
            return;
        Season.HRDerbyRoundUI.SetTitles(scheduleTitleUI, derby);
        UIUtil.SetText(label_Touch, nextRoundText, derby.roundNumber);
        unit_RoundUI.Apply(derby);
    }
}

using static Match.UI.Hud;

namespace Match.UI;

/// <summary>
/// The seconds left for a decision in a live match. Once this client has done its part, it says who is waited for, also to a user who only
/// watches.
/// </summary>
public sealed class NetMatchTimerUI : StatePanel
{
    /// <summary>A shorter wait is only the way to the relay and back.</summary>
    const float noticeableWait = 1;

    /// <summary>The two clients don't see the end of a play, or of a page, at quite the same moment.</summary>
    const float unusualWait = 3;

    /// <summary>Up on the score strip, clear of the popups of the user's own pause.</summary>
    static readonly Vector2 pauseShift = new(0, 72);

    /// <summary>It takes the pitcher's place there.</summary>
    public static bool isOnStrip => gameState == GameStateType.Pause && gameInfo.isMyPause && HasClock(gameState);

    public Text label_Time = null!;
    public GameObject go_Clock = null!,
        go_Waiting = null!;

    float waitTime;

    static int Seconds(float remaining) => (int)MathF.Max(0, remaining) + 1;

    protected override bool IsShownIn(GameStateType state) =>
        gameMgr.curModuleType is PlayModuleType.NetPlay or PlayModuleType.NetView
        && (state is GameStateType.Ready2Hit or GameStateType.Throw or GameStateType.Pause || NetPlayModule.IsEndedByRelay(state));

    /// <summary>Who watches decides nothing.</summary>
    static bool HasClock(GameStateType state) =>
        state is GameStateType.PlayerCompare or GameStateType.Ready2Hit or GameStateType.Pause
        && gameMgr.curModuleType == PlayModuleType.NetPlay;

    public override void OnEnter(GameStateType state)
    {
        SetActive(state);
        if (!isActive)
            return;
        waitTime = 0;
        OnUpdate(state);
    }

    public override void OnUpdate(GameStateType state)
    {
        waitTime += gameInfo.isWaitingForOther ? Clock.delta : 0;
        bool isTold = waitTime > (state == GameStateType.ThrowWait ? noticeableWait : unusualWait);
        UIUtil.SetActive(go_Waiting, isTold);
        UIUtil.SetActive(go_Clock, HasClock(state) && !isTold && !(state == GameStateType.Ready2Hit && IdleWarningUI.isDue));
        go_Clock.rectTransform!.anchoredPosition = isOnStrip ? pauseShift : Vector2.Zero;

        float remaining = state switch
        {
            GameStateType.PlayerCompare => gameInfo.playerStatusTime,
            GameStateType.Ready2Hit => gameInfo.pitchAndStealTime,
            _ => gameInfo.changePlayerTime,
        };
        SetNumber(label_Time, Seconds(remaining));
        if (state == GameStateType.Ready2Hit && gameInfo.isPitchStart)
            SetActive(false);
    }
}

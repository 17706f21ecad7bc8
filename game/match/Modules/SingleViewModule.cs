/*
 * Lets the computer play both sides while the user looks on. Initialize hands both sides over and
 * sends a new match straight to MatchInfo. The flag startsAtMatchInfo tells OnEnterMatchInfo
 * whether the field is still to be set up there; entering the air view clears it, so the set-up is
 * then left out.
 */
namespace Match;

/// <summary>The user watches the computer play both teams.</summary>
public sealed class SingleViewModule : SinglePlayModule
{
    /// <summary>The field is still to be set up: the match has had no air view, where a season game begins.</summary>
    bool startsAtMatchInfo;

    public override PlayModuleType GetModuleType() => PlayModuleType.SingleView;

    public override bool Initialize(GameManager gm)
    {
        base.Initialize(gm);
        LetComputerPlayBothSides();
        // Set before Next, because OnEnterMatchInfo reads the flag to decide on the set-up.
        startsAtMatchInfo = isNewMatch;
        if (startsAtMatchInfo)
            Next(GameStateType.MatchInfo);
        gameCamera.SetLock(false);
        return true;
    }

    public override float CalcTimeScale(GameStateType type) =>
        GameSpeedTBL.GetData(
            type switch
            {
                GameStateType.Ready2Hit or GameStateType.ThrowWait => GameSpeedType.AutoPlay_Speed,
                GameStateType.Throw => GameSpeedType.AutoPlay_Throw_Speed,
                _ => GameSpeedType.AutoPlay_Defense_Speed,
            }
        );

    protected override void OnEnterAirView()
    {
        startsAtMatchInfo = false;
        base.OnEnterAirView();
    }

    protected override void OnEnterMatchInfo()
    {
        if (startsAtMatchInfo)
        {
            // Cleared at once, so that entering MatchInfo again does not set up the field twice.
            startsAtMatchInfo = false;
            WelcomeCrowd();
            if (!gameMgr.gameRecorder.isStarted)
                GameRecorder.OnGameStart();
            TakeTheField();
            gameMgr.SetupCoaches();
        }
        base.OnEnterMatchInfo();
    }

    protected override void ActiveAtBatCamera() => gameCamera.ActiveViewCamera();

    protected override void OnUpdateReady2Hit()
    {
        // No input is awaited here: the pitch is prepared and ThrowWait requested in the same
        // update.
        gameAct.pitching.OnPitchInfo();
        Next(GameStateType.ThrowWait);
    }
}

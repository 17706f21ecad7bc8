using Tarq.Mechanism;

namespace Match;

/// <summary>Shows a run: cuts to the plate when somebody is about to score while the ball is elsewhere and in hand, then back to the ball.</summary>
public sealed class RunWatch
{
    const string followsBall = "TraceCamera_01",
        followsRunner = "Runner_Home";

    /// <summary>Seconds before he is at the plate, and after it.</summary>
    const float before = 0.9f,
        after = 0.7f;

    float sinceScored;

    static GameCamera camera => GameCamera.Inst;

    /// <summary>Once a fixed step of a play.</summary>
    public void Step(GameManager match)
    {
        var scoring = AboutToScore();
        if (camera.cameraType == followsRunner)
        {
            sinceScored = scoring != null ? 0 : sinceScored + Clock.fixedDelta;
            // At the end of a play there is nothing to go back to.
            if (sinceScored > after && !Tarq.Mechanism.Utility.IsEnableTurnEnd(false))
                match.gameDirection.PlayDirection(IngameDirectionType.Steal_Defense);
        }
        // After the last out no run counts, though he still runs.
        else if (camera.cameraType == followsBall && scoring != null && match.gameInfo.outCount < 3 && !IsUserBusy(match) && IsBallCalm())
        {
            sinceScored = 0;
            camera.ActiveCamera(followsRunner, false, PlayEngine.GetActor(scoring.playerRole)?.model?.body);
        }
    }

    static RunnerAI? AboutToScore()
    {
        foreach (var runner in PlayEngine.OFFENSE_MANAGER.BaseRunnersLeadFirst)
            if (
                runner is { isOut: false, isScore: false, targetBase: MBaseType.BaseH }
                && runner.GetFootStepPos.Flat().Length() < before * runner.GetRunSpeed
            )
                return runner;
        return null;
    }

    /// <summary>Who throws or runs by hand has to see the ball.</summary>
    static bool IsUserBusy(GameManager match) => match.isManualGame && !(match.defenseTeam.isMyTeam ? match.isAutoThrow : match.isAutoRun);

    /// <summary>It is held, or on its way to nobody who could make an out with it.</summary>
    static bool IsBallCalm()
    {
        var defense = PlayEngine.DEFENSE_MANAGER;
        if (defense.CurTurn_BangBangPlay || PlayEngine.BALL_MANAGER.ballType is BallType.HitBall or BallType.LoseBall)
            return false;
        for (var role = E_PLAYER_POSITION.ePP_BATTER; role <= E_PLAYER_POSITION.ePP_RUNNER_3B; role++)
            if (
                PlayEngine.GetRunner(role) is { isOut: false, isScore: false, isBaseReach: false } runner
                && runner.targetBase != MBaseType.BaseH
            )
                return defense.BallHavePlayer is >= E_PLAYER_POSITION.ePP_LF and <= E_PLAYER_POSITION.ePP_RF;
        return true;
    }
}

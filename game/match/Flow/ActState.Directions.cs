using Tarq.Mechanism;
using static IngameDirectionType;

namespace Match;

// The cut scenes of a match. Where the answer is a bool, it says whether one has started.
partial class ActState
{
    // What the catcher does with the ball after a strikeout, as his animator knows it.
    const int throwToFirst = 100,
        throwToPitcher = 101,
        throwToThird = 102;

    static Player? batter => _gameMgr.attackTeam.curBatter;
    static Player? pitcher => _gameMgr.defenseTeam.pitcher;
    static bool isUserBatting => _gameMgr.attackTeam.isMyTeam;

    static bool Play(IngameDirectionType type, E_PLAYER_POSITION role = E_PLAYER_POSITION.TOTAL) =>
        _gameMgr.gameDirection.PlayDirection(type, role, false) > 0;

    static bool PlayByHand(
        Player? player,
        IngameDirectionType left,
        IngameDirectionType right,
        E_PLAYER_POSITION role = E_PLAYER_POSITION.TOTAL
    ) => player != null && Play(player.isLeftHand ? left : right, role);

    public static void OnDirectionNotOut() => Play(NotOut);

    public static void OnDirectionWildPitch() => Play(Wild_Pitch_Defense);

    /// <summary>Two men steal, and the catcher lets the one ahead have third base.</summary>
    static bool IsTrailingStealerPlayedOn =>
        gameInfo.reserveSteal1Bto2B && PlayEngine.DEFENSE_MANAGER.THROW_CATCH_MANAGER is { IsPending: true, Base: MBaseType.Base2 };

    public static void OnDirectionSteal()
    {
        if (gameInfo.reserveSteal3BtoHB)
        {
            Play(Steal_Defense);
            _gameMgr.gameCamera.SetLookAt(ballMgr.GetBallPos());
        }
        else if (gameInfo.reserveSteal2Bto3B && !IsTrailingStealerPlayedOn)
            Play(isUserBatting ? ThrowEnd_Steal3B_Att : ThrowEnd_Steal3B_Def);
        else if (gameInfo.reserveSteal1Bto2B)
            Play(isUserBatting ? ThrowEnd_Steal2B_Att : ThrowEnd_Steal2B_Def);
    }

    /// <summary>The view from behind the plate shows no catcher, and the pitch ends there. A cut scene shows him with it.</summary>
    static void GiveCatcherBall() => PlayEvents.Raise(DEFENSE_EVENT_TYPE.PitcherThrowEnd);

    public static void OnDirectionSO()
    {
        if (batter is not { } struckOut || pitcher == null)
            return;
        GiveCatcherBall();
        if (isUserBatting ? ShowBatterStruckOut() : ShowPitcherAfterStrikeOut())
            SetCatcherThrowAround(struckOut.isLeftHand ? throwToThird : throwToFirst);
        Option.Match.OnPlayVibrate();
    }

    /// <summary>True when the catcher is to send the ball round the infield.</summary>
    static bool ShowBatterStruckOut()
    {
        if (hasSwung)
            PlayByHand(batter, StrikeOut_L, StrikeOut_R);
        else
            PlayByHand(batter, Looking_StrikeOut_L, Looking_StrikeOut_R);
        if (!_gameMgr.gameCamera.isActiveCatcherArm)
            return false;
        EndCatcherCatch();
        if (AIFunc.GetRunnerCount(RunnerCountType.alive) > 0)
            return false;
        if (!MatchUtility.CheckRandomPer100(50))
            return true;
        SetCatcherThrowAround(throwToPitcher);
        return false;
    }

    /// <summary>True when the catcher is to send the ball round the infield.</summary>
    static bool ShowPitcherAfterStrikeOut()
    {
        if (gameInfo.outCount >= 3)
        {
            PlayByHand(pitcher, StrikeOut_Change_L, StrikeOut_Change_R);
            return false;
        }
        PlayByHand(pitcher, StrikeOut_Pitcher_L, StrikeOut_Pitcher_R);
        EndCatcherCatch();
        // With a runner on base the ball isn't sent round.
        if (AIFunc.GetRunnerCount(RunnerCountType.alive) == 0)
            return true;
        SetCatcherThrowAround(throwToPitcher);
        return false;
    }

    static void SetCatcherThrowAround(int detail) =>
        PlayEngine.SetParameterInt(E_PLAYER_POSITION.ePP_C, nameof(E_PARAMETER_DEFENDER.CatcherCatchDetailType), detail);

    public static bool OnDirectionRunBattedIn()
    {
        if (
            AIFunc.GetRunnerCount(RunnerCountType.score) < 1
            || PlayEngine.GetRunner(E_PLAYER_POSITION.ePP_BATTER) is not { isOut: false } runner
        )
            return false;
        return runner.currentBase switch
        {
            MBaseType.Base1 => Play(Run_Batted_In_1Base),
            MBaseType.Base2 => Play(Run_Batted_In_2Base),
            MBaseType.Base3 => Play(Run_Batted_In_3Base),
            _ => false,
        };
    }

    static bool PlayEnding(IngameDirectionType type, E_PLAYER_POSITION role = E_PLAYER_POSITION.TOTAL)
    {
        PlayEvents.Raise(DEFENSE_EVENT_TYPE.Reset);
        return Play(type, role);
    }

    static bool PlayPitcherEnding(IngameDirectionType left, IngameDirectionType right)
    {
        PlayEvents.Raise(DEFENSE_EVENT_TYPE.Reset);
        // Without this, runners who were left on base would be seen walking back to it.
        PlayEvents.Raise(OFFENSE_EVENT_TYPE.DeactiveRunner);
        return PlayByHand(pitcher, left, right);
    }

    public static bool OnDirectionWinOnDefense() => PlayPitcherEnding(Defense_Win_P_C_Ceremony_L, Defense_Win_P_C_Ceremony_R);

    public static bool OnDirectionGoodbyeHit() => PlayEnding(Goodbye_Hit_Team_Run);

    public static bool OnDirectionGoodbyeHomerun() => PlayEnding(Goodbye_Homerun_Runner);

    public static bool OnDirectionGoodbyeBaseRunning() =>
        PlayEnding(Goodbye_BaseRunning_Ceremony, PlayEngine.INFO_CONTAINER.LastScoreRunner);

    public static bool OnDirectionDraw() => PlayPitcherEnding(Draw_L_Pitcher, Draw_R_Pitcher);

    public static bool OnDirectionChampion() => PlayEnding(Champion_Ceremony);

    /// <summary>The game is over, and its score decides the season's final series.</summary>
    public static bool IsChampionSeries() =>
        Instance.MatchInfo.gameMode == GameMode.Season
        && gameInfo.IsGameEnd()
        && Instance.dataMgr?.isFinalSeriesDecidedBy?.Invoke(gameInfo.awayScore, gameInfo.homeScore) == true;
}

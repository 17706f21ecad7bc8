/*
 * Plays the user's pairing against a computer entrant, then settles the computer's own pairings
 * one by one. The clock and the concentration are kept in the derby's info, not here, and read as
 * 0 without a derby. Initialize brings up the players; MatchInfo finds the pairing, sets the
 * opponent's limit and loads the clock, which OnUpdate runs down until the pitch states call
 * OnMatchEnd. After that the interface's OnHRDerbyMatchEnd leads to CheckOtherMatchFinish, once
 * for each pairing still open.
 */
using Tarq.Mechanism;
using static SeasonModeDefineType;

namespace Match;

/// <summary>The user's pairings of the home-run derby: he swings against the clock while the computer's home runs are rolled.</summary>
public sealed partial class HomerunDerbyModule : BasePlayModule
{
    /// <summary>Concentration up to this is the lowest step; above it there is one for every ten.</summary>
    const int lowestFocus = 20,
        focusStep = 10;

    /// <summary>The meters of a computer's home run.</summary>
    const float shortestAIHomerun = 120,
        longestAIHomerun = 150;

    /// <summary>
    /// Null until MatchInfo first finds a pairing that is being played; kept from then on.
    /// </summary>
    HomerunDerbyBallManager? homerunDerbyBallMgr;
    /// <summary>
    /// Looked up in CreatePlayer and again at each MatchInfo. The user's and the opponent's side
    /// are both read through it.
    /// </summary>
    HRDerbyRound? hrRound;

    /// <summary>The clock runs.</summary>
    bool isCalcTime = true;

    static HRDerby? hrDerby => Instance.dataMgr?.hrDerby;
    HRDerbyPlayerEx? userPlayer => hrRound?.GetUserPlayer();
    HRDerbyPlayerEx? aiPlayer => hrRound?.GetAIPlayer();

    static float remainTime
    {
        get => hrDerby?.info.remainTime ?? 0;
        // Without a derby the value is dropped.
        set => hrDerby?.info.remainTime = value;
    }
    static int concentrate
    {
        get => hrDerby?.info.concentrate ?? 0;
        set => hrDerby?.info.concentrate = value;
    }

    public static int PLAY_TIME => Define(Homerun_PlayTime);
    public static int REMATCH_TIME => Define(Homerun_PlayTime_Rematch);
    public static int FOCUS_DEFAULT => Define(Homerun_Focus_Default);
    public static int FOCUS_MAX => Define(Homerun_Focus_Max);
    static int FOCUS_SWING => Define(Homerun_Focus_Swing);
    static int FOCUS_LOOKING => Define(Homerun_Focus_Looking);
    static int FOCUS_HOMERUN => Define(Homerun_Focus_Homerun);
    static int HR_BONUS_DISTANCE => Define(Homerun_BonusTime_Distance);
    static int HR_BONUS_TIME => Define(Homerun_BonusTime);

    static int Define(SeasonModeDefineType type) => SeasonModeDefineTBL.GetValue(type);

    public override PlayModuleType GetModuleType() => PlayModuleType.HomerunDerby;

    public override bool Initialize(GameManager gm)
    {
        base.Initialize(gm);
        // The user bats as the away team against a computer home team, whatever the two were set
        // to before.
        gm.awayTeam.controlType = ControlType.Player;
        gm.homeTeam.controlType = ControlType.AI;
        // A match that is already in some state keeps it.
        if (gm.GetGameState() == GameStateType.None)
            Next(GameStateType.MatchInfo);
        CreatePlayer();
        // The delegate is attached under this text, so the name has to stay the same as the one
        // the interface calls.
        gameInterface.AttachDelegate("OnHRDerbyMatchEnd", CheckOtherMatchFinish);
        gameCamera.SetLock(false);
        return true;
    }

    void CreatePlayer()
    {
        playerMgr.CreatePitcher();
        PlayEngine.ADDITIONAL_OBJECT_MANAGER.Flush();
        PlayEngine.DEFENSE_MANAGER.SetPlayer(0, PlayEngine.GetDPlayer(0));
        gameMgr.OnReset_HomerunDerby();
        gameMgr.RefreshPlayerStatus();
        gameMgr.RefreshPlayerRecord();
        hrRound = hrDerby?.GetPlayerRound();
        // The entrant must have his place in the batting order before CreateBatter runs below.
        if (userPlayer?.player.player is { } card)
            BringUp(card);
        playerMgr.CreateBatter();
        PlayEngine.JUDGE_MANAGER.SetAllActive(false);
        PlayEngine.COACH_MANAGER.SetActiveCoach(false);
    }

    void BringUp(PlayerBase card)
    {
        // The team has its own Player for the card, so the two are matched by uPlayerID. Empty
        // places are passed over, and without a match the batting order stays as it is.
        if (Array.Find(attackTeam.batters, player => player?.uPlayerID == card.uPlayerID) is not { } entrant)
            return;
        entrant.playerBase.SetCondition(ConditionState.Normal);
        entrant.playerAttribute.RefreshAttributes();
        int order = entrant.batterIdx;
        // An index past the line-up is a substitute's. He replaces the batter at 0, which must be
        // filled, and bats from there.
        if (order >= LineupCountDefine.BatterLineupCount)
        {
            attackTeam.ChangePlayer(gameInfo.inning, attackTeam.batters[0]!.cardTID, entrant.cardTID);
            order = 0;
        }
        attackTeam.SetBattingOrder(order);
    }

    public override float CalcTimeScale(GameStateType type) =>
        GameSpeedTBL.GetData(
            type switch
            {
                GameStateType.Ready2Hit or GameStateType.ThrowWait => GameSpeedType.ManualPlay_Speed,
                GameStateType.Throw => GameSpeedType.ManualPlay_Throw_Speed,
                _ => GameSpeedType.ManualPlay_Defense_Speed,
            }
        );

    public override void OnUpdate(GameStateType type)
    {
        base.OnUpdate(type);
        UpdateHitBall();
        // This relies on the order of GameStateType: time is used up from ThrowRelease on, not
        // while the batter waits. Dividing takes the game speed out again, so 0.01 seconds at a
        // scale of 0.5 cost 0.02. At a scale of 0 the clock stands, which also avoids dividing by
        // it.
        if (type >= GameStateType.ThrowRelease && isCalcTime && Clock.timeScale > 0)
            remainTime -= Clock.delta / Clock.timeScale;
    }

    protected override void OnEnterWait()
    {
        // A finished derby leaves the match. Otherwise the start of the pairing is reported, and
        // without a pairing nothing happens.
        if (hrDerby is { info.isEnding: true })
            Next(GameStateType.GameExit);
        else if (hrDerby?.GetPlayerRound() is { } round)
            GameKeeper.OnSend_INGAME_HR_MATCHSTART(round);
    }

    protected override void OnUpdateWait() { }

    /// <summary>The start screen ends this state.</summary>
    protected override void OnEnterMatchInfo()
    {
        hrDerby?.AdjustAIPlayer(gameMgr, hrDerby.roundNumber);
        gameMgr.RefreshPlayerStatus();
        gameSound.crowd.Wait();
        if (hrDerby == null)
            return;
        hrRound = hrDerby.GetPlayerRound();
        // A pairing that is not being played yet goes through Wait, which reports its start.
        // MatchInfo has to be entered again afterwards, as the steps below are skipped here.
        if (hrRound is not { isPlaying: true } || userPlayer is not { } user)
        {
            Next(GameStateType.Wait);
            return;
        }
        // Rolled anew at each entry with a pairing in play, so a later entry replaces the earlier
        // limit.
        CalcAISimul();
        gameCamera.ActiveBatterCamera(batter.isLeftHand);
        (remainTime, concentrate) = (user.remainTime, (int)user.concentrate);
        // The pool of balls is built once and used again at later entries.
        if (homerunDerbyBallMgr == null)
        {
            homerunDerbyBallMgr = new();
            homerunDerbyBallMgr.Initialize();
            gameMgr.SetHomerunDerbyBallManager(homerunDerbyBallMgr);
        }
        isCalcTime = true;
        gameMgr.OnReset_HomerunDerby();
    }

    protected override void OnUpdateMatchInfo() { }

    protected override void OnExitMatchInfo() { }

    protected override void OnEnterBatterAdmission() => NextNow(GameStateType.MatchInfo);

    /// <summary>The percentage of his contact that a batter keeps at a concentration.</summary>
    public static int ContactScale(int concentration)
    {
        // Rounds up to whole steps: 20 and less give 0, 21 to 30 give 1, and 91 to 100 give 8.
        int steps = Math.Max(0, (concentration - lowestFocus + focusStep - 1) / focusStep);
        // Higher concentration means a lower row, so the rows must follow one another in the enum
        // from Homerun_Focus_Stat_100_91 up to Homerun_Focus_Stat_20_0. The table holds what is
        // taken off: 30 would leave 70 percent. Beyond the best row nothing is taken off.
        var row = Homerun_Focus_Stat_20_0 - steps;
        return row < Homerun_Focus_Stat_100_91 ? 100 : 100 - Define(row);
    }

    /// <summary>Sets the most that the opponent can reach.</summary>
    void CalcAISimul()
    {
        if (aiPlayer is not { } opponent)
            return;
        HRDerby.GetSimulResult(hrDerby!.difficulty, opponent.player, out int count, out float distance, hrDerby.info.isDrawRound);
        opponent.SetSimul(count, distance);
        Season.Log.Output("[HRDERBY] {0} - count:{1} - distance:{2}", nameof(CalcAISimul), count, distance);
    }

    /// <summary>The opponent has one chance with every pitch to the user.</summary>
    void RollAIHomerun()
    {
        if (aiPlayer is not { } opponent)
            return;
        // The limit is tested first, so no chance is rolled once it is reached. A current distance
        // of 0 then shows that this pitch brought the opponent nothing.
        if (
            opponent.totalCount < opponent.simulCount
            && MatchUtility.CheckRandomPer100(HRDerby.HomerunChance(hrDerby!.difficulty, opponent.player))
        )
            opponent.AddHomerun(1, Chance.Play.Float(shortestAIHomerun, longestAIHomerun), 0, 0);
        else
            opponent.SetCurrDistance(0);
    }

    void OnMatchEnd()
    {
        // The answer for a tie is not used here; the state changes to GameEnd either way.
        hrRound?.OnResult();
        gameMgr.SetGameState(GameStateType.GameEnd, fromGameEndDirection: true);
    }

    /// <summary>Decides one more of the computer's pairings. The server's answer to its report calls this again.</summary>
    void CheckOtherMatchFinish(object?[] args)
    {
        // With no open pairing left, the match goes to its end.
        if (hrDerby?.GetNonResultRound() is not { } round)
        {
            gameMgr.SetGameState(GameStateType.GameEnd, fromGameEndDirection: true);
            return;
        }
        // The user's own pairing is never simulated; it stays open for him to play.
        if (round.isUserCtrl)
            return;
        if (!round.isValid)
        {
            Season.Log.Break("!!!--ERROR--!!! : {0}({1},{2})", nameof(HomerunDerbyModule), round.noRound, round.noMatch);
            return;
        }
        // Must come before OnResult, which compares the home runs of the two sides.
        hrDerby.Simulate(round);
        round.OnResult();
        GameKeeper.OnSend_INGAME_HR_MATCHEND(round);
    }

    /// <summary>
    /// OnHomerun has dealt with the hit in the Hit state.
    /// </summary>
    protected override void OnEnterHomeRun() { }

    protected override void OnEnterGameEnd() { }

    protected override void OnUpdateGameEnd() { }
}

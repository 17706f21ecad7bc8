/*
 * Turns the choices of a user or of the computer into play: the pitch, the pick-off, the swing or
 * bunt, the orders to runners and the throw. Each command first checks whether the moment allows
 * it and otherwise returns without a word. It then stores the choice in gameAct or gameInfo, and
 * moves the game state on or raises a play event. Swing and bunt share CanSwing before contact and
 * FinishSwing after it. In a networked match several commands also report to the other side
 * through matchProtocol.
 */
using Tarq.Mechanism;

namespace Match;

// Pitching, batting, running and throwing.
partial class GameInterface
{
    const int ballsOfWalk = 4;

    // Where an intentional walk is thrown: wide of the plate, away from the batter.
    static readonly Vector2 walkTargetRightHanded = new(1.47f, 1.32f);
    static readonly Vector2 walkTargetLeftHanded = new(-1.63f, 1.37f);

    void StartThrowWait() => gameMgr.SetGameState(GameStateType.ThrowWait, force: true);

    public void OnBatterReady()
    {
        gameAct.pitching.OnPitchInfo();
        StartThrowWait();
    }

    /// <summary>The two ratios of the gauge do not enter the pitch; only its grade does.</summary>
    public void OnPitch(
        Vector2 indicatorPos,
        PitchType pitchType,
        PitchRelease releaseType,
        float releaseRatio,
        float speedRatio,
        bool bToReleaseState
    )
    {
        // The pitch type is turned into the TID that this pitcher has for it. SelectPitch comes
        // before OnPitchInfo, which is not told the pitch by argument.
        gameAct.pitching.SelectPitch(defenseTeam.pitcher!.playerAttribute.GetPitchTID(pitchType), indicatorPos, releaseType);
        gameAct.pitching.OnPitchInfo();
        gameMgr.SetGameState(bToReleaseState ? GameStateType.ThrowRelease : GameStateType.ThrowWait, force: true);
    }

    public void OnPitchRelease() => gameMgr.SetGameState(GameStateType.ThrowRelease, force: true);

    public void OnHold(BaseType baseType)
    {
        // Max means no base here, whereas OnThrow takes it as a valid target.
        if (baseType == BaseType.Max)
            return;
        gameAct.hold.SelectHoldBase(baseType);
        StartThrowWait();
    }

    public void OnIBBThrow()
    {
        int pitchTID = defenseTeam.pitcher!.playerAttribute.GetFirstPitchTID();
        var target = attackTeam.curBatter!.isLeftHand ? walkTargetLeftHanded : walkTargetRightHanded;
        // Counts up singly because SetBallCount(4) would store 3 under the FullCount rule, while
        // IncBallCount does not look at the rule. From one ball this takes three calls.
        // IncBallCount stops at GameInfo's maxBalls, so ballsOfWalk must not be greater, or the
        // loop would never end.
        while (gameInfo.ballCount < ballsOfWalk)
            gameInfo.IncBallCount();
        gameAct.pitching.SelectPitch(pitchTID, target, PitchRelease.Max);
        gameAct.pitching.OnPitchInfoAtIBB();
        // Set before the ball is thrown: with this result OnSwing refuses even a forced swing, and
        // OnPressBunt no longer takes up a bunt.
        gameInfo.SetHitResult(HitResult.Balls);
        if (gameMgr.isNetworkGame)
            matchProtocol.OnSend_N_MATCH_BALL_COUNT(false);
        StartThrowWait();
    }

    public void OnSwing(Vector2 indicatorPos, bool force)
    {
        // The aim is stored only during Throw, and before the swing that is to use it. The
        // overload without a position does not check the state.
        if (gameMgr.GetGameState() != GameStateType.Throw)
            return;
        gameAct.batting.SetHitIndicatorPos(indicatorPos);
        OnSwing(force);
    }

    public void OnSwing(bool force)
    {
        if (!CanSwing(force) || gameInfo.hitResult == HitResult.Balls)
            return;
        // The bunt button may still be held. On two strikes a foul would then be an out.
        if (gameInfo.isBuntReady)
            OnReleaseBunt(gameInfo.buntType);
        ActState.SetErrorChance();
        // A miss makes its sound only if the pitch did not strike the batter either.
        bool isHit = gameAct.batting.OnSwing(ballMgr.pitchTiming, ballMgr);
        if (!isHit && !gameInfo.isHitByPitch)
            gameMgr.gameSound.PlaySound(EffectSoundType.HitMiss1);
        FinishSwing(isHit, isBunt: false);
    }

    public void OnBunt(bool force)
    {
        if (!CanSwing(force))
            return;
        ActState.SetErrorChance();
        FinishSwing(gameAct.batting.OnBunt(ballMgr.pitchTiming, ballMgr), isBunt: true);
    }

    /// <summary>
    /// Force lifts only the ban on a second swing. Without a pitched ball in play, even a forced
    /// swing is refused.
    /// </summary>
    bool CanSwing(bool force) => ballMgr.ballType == BallType.PitchBall && (force || !gameInfo.isSwing);

    /// <summary>
    /// The motion runs on a miss too. On a hit, OnPreDefense must come before ResetPhysics, or the
    /// fielders' plan would lose the flight it is built on.
    /// </summary>
    void FinishSwing(bool isHit, bool isBunt)
    {
        gameAct.batting.OnSwingMotion(isBunt);
        if (isHit)
        {
            gameInfo.SetAttackThrowEnd(true);
            gameAct.batting.OnPreDefense();
            // The flight was only worked out for the fielders' plan; it is launched again when the bat meets the ball.
            ballMgr.ResetPhysics();
        }
        if (gameMgr.isNetworkGame)
            matchProtocol.OnSend_N_MATCH_SWING();
        // Raised for a miss as well as a hit, whatever the name suggests.
        PlayEvents.Raise(OFFENSE_EVENT_TYPE.BatterHit);
    }

    public void OnPressBunt(BuntType buntType)
    {
        if (gameInfo.isSwing)
            return;
        // Once the pitch is settled as a ball the stance is dropped directly, with no event and no
        // network message.
        if (gameInfo.hitResult == HitResult.Balls)
            gameInfo.SetBuntReady(false);
        else
            SetBuntStance(buntType, true);
    }

    public void OnReleaseBunt(BuntType buntType)
    {
        // Does nothing once isSwing is set, so OnSwing calls this before it turns to the batting
        // code.
        if (!gameInfo.isSwing)
            SetBuntStance(buntType, false);
    }

    void SetBuntStance(BuntType buntType, bool isReady)
    {
        // Type and readiness are stored before the event, so listeners already see the new stance.
        // The message goes out only for an attacking team that is decided here.
        gameInfo.buntType = buntType;
        gameInfo.SetBuntReady(isReady);
        PlayEvents.Raise(isReady ? OFFENSE_EVENT_TYPE.PressBunt : OFFENSE_EVENT_TYPE.ReleaseBunt);
        if (gameMgr.isNetworkGame && attackTeam.isDecidedHere)
            matchProtocol.OnSend_N_MATCH_BUNT();
    }

    public void OnSwing_HomerunDerby(bool force)
    {
        // Force overrides only the first condition. Without a derby ball manager or a ball on its
        // way, nothing happens.
        if (gameInfo.isSwing && !force || gameMgr.homerunDerbyBallMgr is not { } balls || balls.GetOnPitchBall() == null)
            return;
        bool isHit = gameAct.batting.OnSwing_HomerunDerby(balls.GetPitchTiming(), balls);
        gameAct.batting.OnSwingMotion(false);
        if (isHit)
            gameInfo.SetAttackThrowEnd(true);
        PlayEvents.Raise(HOMERUNDERBY_EVENT_TYPE.BatterHit_HomerunDerby);
    }

    /// <summary>Orders the runner who is bound for a base to go on, or back.</summary>
    public void OnRun(BaseType baseType, bool isAdvance)
    {
        if (gameMgr.GetGameState() == GameStateType.TurnEnd)
            return;
        // When the engine would already let the turn end, runners still take orders as long as the
        // ball is in the outfield.
        if (Tarq.Mechanism.Utility.IsEnableTurnEnd(true) && !IsBallInOutfield())
            return;
        if (gameInfo.hitResult is HitResult.GroundDouble or HitResult.Homerun)
            return;
        // Despite its name this call carries out the order; OnRun does nothing else for the
        // runner. The cast goes by number, so both enums must keep matching values.
        AIFunc.IsEnableRunManual((MBaseType)baseType, isAdvance);
    }

    /// <summary>An outfielder holds the ball, or his throw is still on its way.</summary>
    static bool IsBallInOutfield()
    {
        var defense = PlayEngine.DEFENSE_MANAGER;
        // A holder settles the question by his position alone. With no holder, a throw counts
        // until it is caught: a centre fielder's throw to second gives true in the air and false
        // once an infielder holds it.
        if (defense.BallHavePlayer != E_PLAYER_POSITION.ePP_NONE)
            return Tarq.Mechanism.Utility.IsOutFielder(defense.BallHavePlayer);
        bool isFielded = defense.HIT_CATCH_MANAGER is { SetupDone: true, PlayDone: true };
        bool isThrowOnItsWay = defense.THROW_MANAGER.SetupDone && !defense.THROW_CATCH_MANAGER.PlayDone;
        return isFielded
            && isThrowOnItsWay
            && defense.THROW_MANAGER.Player is { } thrower
            && !Tarq.Mechanism.Utility.IsInFielder(thrower.DefenseRole);
    }

    /// <summary>Starts with the runner who is in front, so that nobody runs into an occupied base.</summary>
    public void OnRunAll(bool isAdvance)
    {
        // The bases are those the runners are bound for. Advancing goes home, third, second,
        // first. Going back keeps the listed order, so the rearmost runner clears his base before
        // the next one needs it.
        BaseType[] bases = [BaseType.Base_1, BaseType.Base_2, BaseType.Base_3, BaseType.Base_H];
        if (isAdvance)
            Array.Reverse(bases);
        foreach (var baseType in bases)
            OnRun(baseType, isAdvance);
    }

    public void OnSteal(E_PLAYER_POSITION runnerType, bool isActive) => gameAct.steal.SetStealRunner(runnerType, isActive);

    /// <summary>Max is the throw to the relay man.</summary>
    public void OnThrow(BaseType baseType)
    {
        // Listeners receive the base as a plain number, so the order of BaseType matters to them.
        // Values outside the range are dropped.
        if (baseType is >= BaseType.Base_1 and <= BaseType.Max)
            PlayEvents.Raise(DEFENSE_EVENT_TYPE.DefenseBase, (int)baseType);
    }

    /// <summary>Throws at the leading runner of those who steal.</summary>
    public void OnStealThrow()
    {
        // A reserved steal counts only while its runner is on base. At most one throw is made:
        // with steals from first and second together, it goes to third.
        bool IsOn(E_PLAYER_POSITION runner) => playerMgr.GetPlayer(runner) != null;
        if (IsOn(E_PLAYER_POSITION.ePP_RUNNER_3B) && gameInfo.reserveSteal3BtoHB)
            OnThrow(BaseType.Base_H);
        else if (IsOn(E_PLAYER_POSITION.ePP_RUNNER_2B) && gameInfo.reserveSteal2Bto3B)
            OnThrow(BaseType.Base_3);
        else if (IsOn(E_PLAYER_POSITION.ePP_RUNNER_1B) && gameInfo.reserveSteal1Bto2B)
            OnThrow(BaseType.Base_2);
    }

    // Nothing in the game uses this.
    public void OnOverLead(E_PLAYER_POSITION runnerType, bool isActive) => gameAct.overLead.SetOverLeadRunner(runnerType, isActive);
}

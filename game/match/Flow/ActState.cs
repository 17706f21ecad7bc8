/*
 * Leads a play from the pitch to the end of the batted ball, reading and writing the match through
 * gameInfo and ballMgr. Animation events arrive in the On... methods, which mostly pass them on to
 * offence, defence, coach and umpire as play events. At contact OnHitBall launches the ball from
 * the hit stored in gameInfo, and from then on OnBallReport decides what its impact or end means
 * for the match. The hit and its result must be in gameInfo before the bat meets the ball. A
 * rewind launches the same stored hit once more.
 */
using Tarq.Mechanism;

namespace Match;

/// <summary>Turns what happens on the field into changes of the match: animation events, the ball's reports and the play engine's calls.</summary>
public static partial class ActState
{
    /// <summary>A ball this close to a foul line, in degrees from the middle, and this far out, in metres, is called fair aloud.</summary>
    const float nearLineAngle = 40,
        nearLineDistance = 30;

    /// <summary>
    /// The first is the inning in which SetTieBreakingRunner sets the batting order; the second is
    /// the length at which that order wraps round.
    /// </summary>
    const int tieBreakFirstInning = 10,
        battersInOrder = 9;

    /// <summary>
    /// Looked up at each use, so nothing here holds on to a match that has been replaced.
    /// </summary>
    static GameManager _gameMgr => Instance.match;
    static GameInfo gameInfo => _gameMgr.gameInfo;
    static BallManager ballMgr => _gameMgr.ballMgr;

    static void PlaySound(EffectSoundType sound) => _gameMgr.gameSound.PlaySound(sound);

    static void Comment(CommentarySituation situation) => _gameMgr.gameSound.PlayCommentary(situation, 0);

    /// <summary>
    /// The change is forced, so a caller to whom the present state matters has to check it first,
    /// as OnPitching does.
    /// </summary>
    static void Request(GameStateType state) => _gameMgr.SetGameState(state, force: true);

    static void ReportTurnResult(TurnResult result, Player? player = null)
    {
        // Stored before the interface is told, so that gameInfo already holds the new result when
        // the interface reacts.
        gameInfo.SetTurnResult(result);
        _gameMgr.gameInterface.OnTurnResult(result, player);
    }

    public static void OnPitchingStart() { }

    public static void OnPitching()
    {
        // The event counts only in ThrowStart. In another state the forced request would drag the
        // match back to the throw.
        if (_gameMgr.GetGameState() == GameStateType.ThrowStart)
            Request(GameStateType.Throw);
    }

    public static void OnPitchingEnd() => PlayEvents.Raise(OFFENSE_EVENT_TYPE.Pitching_End);

    public static void OnCatcherCatch() => PlayEvents.Raise(DEFENSE_EVENT_TYPE.Pitching_Catcher_Catch_Ready);

    public static void OnCatcherReturn() => PlayEvents.Raise(DEFENSE_EVENT_TYPE.Pitching_Catcher_Return);

    public static void OnCatcherReturn1B() => PlayEvents.Raise(DEFENSE_EVENT_TYPE.Pitching_Catcher_Return, (int)MBaseType.Base1);

    public static void OnCatcherReturn3B() => PlayEvents.Raise(DEFENSE_EVENT_TYPE.Pitching_Catcher_Return, (int)MBaseType.Base3);

    public static void OnRunToFirstBase() => PlayEvents.Raise(OFFENSE_EVENT_TYPE.ChangeBatter2Runner);

    /// <summary>The ball leaves the bat.</summary>
    public static void OnHitBall()
    {
        // The derby hits a ball from homerunDerbyBallMgr and raises none of the events for
        // fielders, runners and umpire below.
        if (_gameMgr.isHomerunDerby)
        {
            OnHitBall_HRDerby();
            return;
        }
        // The swing's animation can get here without contact, and then no ball may be launched.
        if (!gameInfo.isHit || gameInfo.isHitByPitch)
            return;
        // Has to come before the distance is read, since impact position 0 belongs to the flight
        // that is started here.
        LaunchHitBall();
        if (gameInfo.isFoul)
            _gameMgr.gameForce.End();
        gameInfo.SetHitDistance(ballMgr.ballPhysics.GetImpactPosition(0).Length());
        PlayEvents.Raise(OFFENSE_EVENT_TYPE.Hit);
        PlayEvents.Raise(COACH_EVENT_TYPE.BatterHit);
        Request(GameStateType.Hit);
        PlayEvents.Raise(DEFENSE_EVENT_TYPE.Hit_Pitcher_Reaction);
        PlayEvents.Raise(JUDGE_EVENT_TYPE.Hit);
        // Decides the flag that SetupBatBroken reads, so the two can't change places. A rewind
        // calls only the second and shows the same outcome again.
        gameInfo.CalcBatBroken();
        SetupBatBroken();
    }

    static void LaunchHitBall()
    {
        // The flight depends on figures kept in gameInfo and draws nothing anew, so a rewind
        // passes the same ones.
        var info = gameInfo;
        ballMgr.OnHit(info.hitPos);
        ballMgr.MakeHitBall(info.hitPos, info.LHValue, info.LRValue, info.hitForce, info.hitSlice, info.sliceAngle, info.slicePoint);
    }

    static void OnHitBall_HRDerby()
    {
        var info = gameInfo;
        if (!info.isHit)
            return;
        var balls = _gameMgr.homerunDerbyBallMgr;
        // Without a derby manager or a new ball, foul, distance and result stay as they were, but
        // the state still goes on to Hit.
        if (
            balls?.MakeHitBall(info.hitPos, info.LHValue, info.LRValue, info.hitForce, info.hitSlice, info.sliceAngle, info.slicePoint) is
            { ballPhysics: var flight } ball
        )
        {
            // Set before the result is worked out, because CalcHitResult_HRDerby reads isFoul.
            info.SetFoul(Tarq.BallUtility.CheckFoulBall(flight, -1));
            info.SetHitDistance(flight.GetImpactPosition(0).Length());
            info.SetHitResult(CalcHitResult_HRDerby(info, flight));
            ball.SetIsHomerun(info.hitResult == HitResult.Homerun);
        }
        Request(GameStateType.Hit);
    }

    static HitResult CalcHitResult_HRDerby(GameInfo info, BallPhysics flight)
    {
        // The fence is asked about first, so isFoul matters only for a ball that stays inside.
        // Over it, arc 0 gives a home run and any other arc None.
        if (flight.IsOverFence(out int arc))
            return arc == 0 ? HitResult.Homerun : HitResult.None;
        return info.isFoul ? HitResult.Foul : HitResult.GroundBall;
    }

    static void SetupBatBroken()
    {
        if (gameInfo.isBatBroken)
            PlayEvents.Raise(OFFENSE_EVENT_TYPE.Bat_Broken);
    }

    /// <summary>Puts ball and people back to the moment of contact, from which the play runs.</summary>
    public static void OnHitRewindStart()
    {
        // Foul, distance and match state aren't set again: they stand as OnHitBall left them.
        LaunchHitBall();
        PlayEvents.Raise(DEFENSE_EVENT_TYPE.HitRewind);
        PlayEvents.Raise(OFFENSE_EVENT_TYPE.HitRewind);
        PlayEvents.Raise(JUDGE_EVENT_TYPE.HitRewind);
        PlayEvents.Raise(COACH_EVENT_TYPE.Rewind);
        SetupBatBroken();
    }

    public static void OnBallReport(ObjectReportType report)
    {
        // Pitched and thrown balls report too, but only a batted one changes the match here.
        if (ballMgr.ballType != BallType.HitBall)
            return;
        switch (report)
        {
            case ObjectReportType.BallDead:
                OnBallDead();
                break;
            // Only the event is raised here. The turn result waits for BallDead, where OnBallDead
            // raises the same event again.
            case ObjectReportType.BallEnd when gameInfo.hitResult == HitResult.GroundDouble:
                PlayEvents.Raise(OFFENSE_EVENT_TYPE.GroundDouble);
                break;
            case ObjectReportType.BallImpact when gameInfo.hitResult == HitResult.GroundBall:
                OnFairBallImpact();
                break;
        }
    }

    public static void OnBallReport_HomerunRace(ObjectReportType report) { }

    static void OnBallDead()
    {
        if (gameInfo.hitResult == HitResult.Homerun)
            Request(GameStateType.HomeRun);
        else if (gameInfo.hitResult == HitResult.GroundDouble)
        {
            ReportTurnResult(TurnResult.GroundRuleDouble);
            PlayEvents.Raise(OFFENSE_EVENT_TYPE.GroundDouble);
        }
        // The result is dealt with first, then the ball goes, and the camera lets go of it so as
        // not to follow a destroyed object.
        ballMgr.DestroyBall();
        _gameMgr.gameCamera.SetTarget(null);
    }

    static void OnFairBallImpact()
    {
        // A hit on the fence in arc 0 has its own sound and rules out the call. Otherwise LRValue
        // -42 at 35 metres is called fair, while the same angle at 20 metres stays silent.
        if (ballMgr.ballPhysics.IsCollision(out _, out int arc) && arc == 0)
            PlaySound(EffectSoundType.FenceHit);
        else if (MathF.Abs(gameInfo.LRValue) > nearLineAngle && ballMgr.GetBallPos().Length() > nearLineDistance)
            PlaySound(EffectSoundType.CallFair);
    }

    /// <summary>Puts the two batters before the one who leads off on second and first.</summary>
    public static void SetTieBreakingRunner()
    {
        var team = _gameMgr.attackTeam;
        // Done before CardBefore reads curBattingOrder. In later innings the order simply goes on
        // from where it stood.
        if (gameInfo.inning == tieBreakFirstInning)
            team.SetBattingOrder(2);
        // Raised before the two runners are created, or it would clear them as well.
        PlayEvents.Raise(OFFENSE_EVENT_TYPE.ClearRunner);
        // Adding nine keeps the index from going negative. With curBattingOrder 0, two places back
        // is (0 - 2 + 9) % 9 = 7 and one place back is 8.
        int CardBefore(int places) => team.batters[(team.curBattingOrder - places + battersInOrder) % battersInOrder]!.cardTID;
        _gameMgr.playerMgr.CreateRunner(E_PLAYER_POSITION.ePP_RUNNER_2B, CardBefore(2));
        _gameMgr.playerMgr.CreateRunner(E_PLAYER_POSITION.ePP_RUNNER_1B, CardBefore(1));
    }

    /// <summary>Draws, with the swing, whether and how a fielder will misplay the ball.</summary>
    public static void SetErrorChance()
    {
        static float Between(AIDefenseConstantsType one, AIDefenseConstantsType other) =>
            Chance.Play.Float(AIDefenseConstTBL.GetData(one), AIDefenseConstTBL.GetData(other));
        const int lowestBounce = 5,
            highestBounce = 29;
        gameInfo.errorTunnelChance = Chance.Play.Float(0, 100);
        gameInfo.errorFumbleChance = Chance.Play.Float(0, 100);
        gameInfo.errorLRDegeree = Between(AIDefenseConstantsType.ERR_BOUNCE_DIGREE_MAX, AIDefenseConstantsType.ERR_BOUNCE_DIGREE_MIN);
        // The upper bound passed is 30, one past the highest bounce, and the result fits a byte.
        gameInfo.errorLHDegeree = (byte)Chance.Play.Int(lowestBounce, highestBounce + 1);
        gameInfo.errorPower = (byte)Between(AIDefenseConstantsType.ERR_BOUNCE_SPEED_MIN, AIDefenseConstantsType.ERR_BOUNCE_SPEED_MAX);
    }

    /// <summary>The batter's fans sing for him: his own chant when he comes up, and now and then between pitches. At a full count they clap.</summary>
    public static void PlayCheer()
    {
        const int pitchesApart = 3;
        var sound = _gameMgr.gameSound;
        // A song that is still running isn't started over, and at three balls and two strikes none
        // begins.
        if (sound.isCheering || gameInfo is { strikeCount: 2, ballCount: 3 })
            return;
        // On the batter's first ball the song is certain. Later the draw from 0, 1 and 2 lets only
        // 0 through, about one time in three.
        if (!gameInfo.batterFirstBall && Chance.Show.Int(0, pitchesApart) > 0)
            return;
        // Songs are numbered from 1, the batting order from 0.
        sound.PlayCheer(GameSound.SoundCheer.SongOf(gameInfo.inningType, _gameMgr.attackTeam.curBattingOrder + 1));
    }
}

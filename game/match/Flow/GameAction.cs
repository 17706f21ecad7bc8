/*
 * Answers the play engine's callbacks by passing each to the part of the match that handles it.
 * Umpire's calls and the walk-off question go to ActState, camera requests to the game camera or a
 * cut scene, and bat and dust to the objects on the field. It keeps no state beyond the game
 * manager it is given.
 */
using Tarq.Mechanism;

namespace Match;

/// <summary>What the match does at the play engine's request: calls, cameras, the bat and slide dust. It also knows the score.</summary>
public sealed class GameAction(GameManager gameMgr) : CallBackManager.Action
{
    public override void OnJudgeReport(AI_REPORT report, E_PLAYER_POSITION position, MBaseType targetBase) =>
        ActState.OnJudgeReport(report, position, targetBase);

    public override void OnSetCamTarget(GameObject? target) => gameMgr.gameCamera.SetTarget(target);

    public override void OnActiveCamera(MCameraType type)
    {
        // The camera's number is added to the first home run direction, so both enums must run in
        // the same order. A type outside the range is only logged.
        if (type is >= MCameraType.HomeRun_Base1 and <= MCameraType.HomeRun_Score1)
            gameMgr.gameDirection.PlayDirection(IngameDirectionType.HomeRun_base1 + (int)type, E_PLAYER_POSITION.TOTAL, false);
        else
            Log.Error("ActiveCamera type convert failed! : {0}", type);
    }

    public override void SetupThrowToInfieldCam(float time) => gameMgr.gameCamera.SetupThrowToInfieldCam(time);

    public override bool IsWalkOff(int newRuns) => ActState.IsWalkOff(newRuns);

    public override void Bat_To_OtherHand() => MoveBat(toOtherHand: true);

    public override void Bat_To_MainHand() => MoveBat(toOtherHand: false);

    void MoveBat(bool toOtherHand)
    {
        // BatActive gets true for a left-hander's main hand and a right-hander's other hand, false
        // for the remaining two cases. Without a batter or his model nothing happens.
        if (gameMgr.attackTeam.curBatter is { playerObject.playerParts: { } parts } batter)
            parts.BatActive(batter.isLeftHand != toOtherHand);
    }

    public override void OnRunnerReachMotion(RunnerAI aiRunner, RReachMotion type)
    {
        // Only second base is told apart here; a Base23 slide into any other base raises the dust
        // at third. Motions without dust give null.
        if (SlideDust(type, aiRunner.targetBase == MBaseType.Base2) is { } dust)
            gameMgr.stadiumMgr.SetActive_SlideEffect(dust, true);
    }

    static StadiumSlideEffect.Type? SlideDust(RReachMotion motion, bool intoSecond) =>
        motion switch
        {
            RReachMotion.Base23HeadFirst or RReachMotion.Base23DynamicHeadFirst => intoSecond
                ? StadiumSlideEffect.Type._2BHeadFirst
                : StadiumSlideEffect.Type._3BHeadFirst,
            RReachMotion.Base23LegFirst or RReachMotion.Base23LegPopUp => intoSecond
                ? StadiumSlideEffect.Type._2BLegFirst
                : StadiumSlideEffect.Type._3BLegFirst,
            RReachMotion.HomeBaseTouch
            or RReachMotion.HomeBaseHeadFirst
            or RReachMotion.HomeBaseHeadFirstLeft
            or RReachMotion.HomeBaseHeadFirstRight => StadiumSlideEffect.Type._HBHeadFirst,
            RReachMotion.HomeBaseLegFirst => StadiumSlideEffect.Type._HBLegFirst,
            RReachMotion.Base2CeremonySliding => StadiumSlideEffect.Type._2BLegFirst,
            _ => null,
        };
}

/*
 * Names the questions that rules for catching a hit, catching a throw and tagging a runner can
 * put. No values are written out, so each name's number is its place in its list, from None at 0
 * to Max, which equals the count of names before it. A name put in the middle renumbers those
 * after it.
 */
namespace Tarq.Mechanism;

/// <summary>What a rule for catching a batted ball may ask.</summary>
public enum HIT_CATCH_CONDITION_TYPE
{
    None, Front, Back, ForeHand, BackHand, InFielder, BallSpeedMin, BallSpeedMax, Attribute, MinCatchTime, MaxCatchTime,
    DefenseStatMin, DefenseStatMax, SpeedRateMin, SpeedRateMax, IsFly, IsPitcher, IsCatcher, Is2B, Is3B, IsSS, LineDriveForeHand,
    LineDriveCenter, LineDriveBackHand, LineDriveDivingForeHand, LineDriveDivingBackHand, BallHeightMin, BallHeightMax,
    IsEndMotionSituation, IsEndMotionSituationOrInfielder, MinRemainTime, MaxRemainTime, Random, MinAngle, MaxAngle, IsLeftHand,
    DistMin, DistMax, IsOneBoundStopCatch, Outfielder_Defense_Hurry, SimpleType, SimpleHeight, Jump, DistFromHomeMin,
    DistFromHomeMax, IsCatcherFoulFly, FenceHit, FoulFenceHit, FoulFenceHit_Level, PlayerID, Max,
}

/// <summary>What a rule for catching a throw may ask.</summary>
public enum THROW_CATCH_CONDITION_TYPE
{
    None, Front, Back, ForeHand, BackHand, Attribute, MinCatchTime, OnBaseCatch, RunnerReachRemainTimeMax, HeightMin, HeightMax,
    RunCatch, Relay, TagReadyCatch, DoublePlay2B, Base1Front, Base1Back, Base, OriginalFeetBackCatch, WideFront, TossCatch,
    BackBackHand, OnlyBatter1B, HoldMoveCatch, LeftHand, CatchMiss, BangBangPlayAtHome, NotOutCatch, Random, MoundDir,
    MoundAngleMin, MoundAngleMax, Max,
}

/// <summary>What a rule for a tag may ask.</summary>
public enum TAG_CAST_CONDITION_TYPE
{
    /// <summary>
    /// The three lists do not share numbers: Front is 1 for both kinds of catch but 2 here, so a
    /// number must be read with its own enum.
    /// </summary>
    None, ForeHand, Front, BackHand, HeightMin, HeightMax, LeftHand, Hold1B, Hold2B, Hold3B, HomeBase, ThrowCatchMotion, Max,
}

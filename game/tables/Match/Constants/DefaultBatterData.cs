/// <summary>How the bat meets the ball before a player's stats count.</summary>
public enum DefaultBatterData
{
    GuessBallRange, // not read
    HitZoneWidth,
    HitZoneHeight,
    RandZoneWidth,
    RandZoneHeight,
    GuessBallHitSpeed, // not read
    GuessBallBuntedSpeed, // not read
    GuessBallBuntedAngleL, // not read
    GuessBallBuntedAngleR, // not read
    GuessBallBuntedAngleVMax, // not read
    GuessBallBuntedAngleVCenter, // not read
    GuessBallBuntedAngleVMin, // not read
    NormalBuntedSpeed,
    NormalBuntedAngleL,
    NormalBuntedAngleR,
    NormalBuntedAngleVMax,
    NormalBuntedAngleVCenter,
    NormalBuntedAngleVMin,
    NormalBuntedFoulPorb,
    ChaseAccelRate,
    ChaseAccuracy,
    NormalZoneHittingProb,
    NormalZoneFoulProb,
    NormalZoneFoulProbBackNet,
    FoulBackNetPlusAngleDefaultV,
    FoulBackNetPlusAngleVMax,
    FoulPullPlusAngleDefaultH,
    FoulPullPlusAngleHMax,
    FoulPushPlusAngleDefaultH,
    FoulPushPlusAngleHMax,
    HitBallPowerPullBatting,
    HitBallPowerPushBatting,
    HitBallPowerSpot,
    HitBallPowerSpotWidthOut,
    HitBallPowerSpotWidthIn,
    HitBallPowerSpotHeight,
    HitBallPowerNormalWidthOut,
    HitBallPowerNormalWidthIn,
    HitBallPowerNormalHeight,
    HitTimingPull,
    HitTimingPush,
    HitBallVAngleSpot,
    HitBallHAngleSpotWidthOut,
    HitBallHAngleSpotWidthIn,
    HitBallVAngleSpotHeightUp,
    HitBallVAngleSpotHeightDown,
    HitBallHAngleNormalWidthOut,
    HitBallHAngleNormalWidthIn,
    HitBallVAngleNormalHeightUp,
    HitBallVAngleNormalHeightDown,
    HitBallVAnglePowerMinus50,
    HitBallVAnglePowerMinus40,
    HitBallVAnglePowerMinus30,
    HitBallVAnglePowerMinus20,
    HitBallVAnglePowerMinus10,
    HitBallVAnglePowerPlus30,
    HitBallVAnglePowerPlus40,
    HitBallVAnglePowerPlus50,
    HitBallVAnglePowerPlus60,
    HitBallVAnglePowerPlus70,
    HitBallVAnglePowerPlus80,
    HitBallVAnglePowerPlus90,
    PitchPerColor1, // not read
    PitchPerColor2, // not read
    PitchPerColor3, // not read
    PitchPerColor4, // not read
    PitchPerColor5, // not read
    PitchPerColor6, // not read
    HotColdPerColor1, // not read
    HotColdPerColor2, // not read
    HotColdPerColor3, // not read
    HotColdPerColor4, // not read
    HotColdPerColor5, // not read
    HotColdPerColor6, // not read
    GuessBallHitPower, // not read
    PhysicalHittingPowerHitZone,
    PhysicalHittingContactHitZone,
    PhysicalHittingCutHitZone,
    Max,
}

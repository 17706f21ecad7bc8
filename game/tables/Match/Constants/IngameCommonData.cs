/// <summary>Numbers of a running match.</summary>
public enum IngameCommonData
{
    VsUser_ActionLimitTime,
    VsUser_SubstituteCount,
    VsUser_SubstituteTime,
    Team_LimitScore, // not read
    VsUser_WatchGame_ConversionTime,
    NetworkLaytencyTime_WarningPing,
    NetworkLaytencyTime_ForceMovePing,
    NetworkLaytency_CheckTime,
    Longhit_Checker, // not read
    Inn3_SaveCondition,
    AIPiching_DelayTime, // not read
    AIPiching_DelayTime_Runner, // not read
    Limint_MaxInning,
    PlayTimeOver,
    PitchInfoTime, // not read
    ReadayTime, // not read
    VsUser_PlayerInfoTime,
    NotPlay_Recovery_40,
    NotPlay_Recovery_150,
    Max,
}

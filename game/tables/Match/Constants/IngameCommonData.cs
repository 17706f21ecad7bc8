/// <summary>Numbers of a running match.</summary>
public enum IngameCommonData
{
    VsUser_ActionLimitTime,
    VsUser_SubstituteCount,
    VsUser_SubstituteTime,
    Team_LimitScore,
    VsUser_WatchGame_ConversionTime,
    NetworkLaytencyTime_WarningPing,
    NetworkLaytencyTime_ForceMovePing,
    NetworkLaytency_CheckTime,
    Longhit_Checker,
    Inn3_SaveCondition,
    AIPiching_DelayTime,
    AIPiching_DelayTime_Runner,
    Limint_MaxInning,
    PlayTimeOver,
    PitchInfoTime,
    ReadayTime,
    VsUser_PlayerInfoTime,
    NotPlay_Recovery_40,
    NotPlay_Recovery_150,
    Max,
}

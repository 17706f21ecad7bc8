/// <summary>The fixed steps of a match whose length a table gives.</summary>
public enum IngameDirectionInfo
{
    /// <summary>
    /// The position of a step is its index in the array of IngameDirectionInfoTBL, and Max sets
    /// that array's length, so new steps belong before Max. Rows refer to steps by name, so a
    /// renamed member no longer matches its row.
    /// </summary>
    DirectionMatchInfoTime, DirectionStadiumInfoTime, DirectionCasterInfoTime, DirectionWeatherInfoTime,
    DirectionPreviousInfoTime, DirectionRankerInfoTime, DirectionTeamDeckTime, DirectionDefenseLineupInfoTime,
    DirectionPitcherAdmissionTime, DirectionAttackLineupInfoTime, DirectionBatterAdmissionTime, DirectionHomerunTime,
    DirectionScoreTime, DirectionChangeInningTime, DirectionChangePlayerTime, DirectionPauseTime, DirectionGameEndTime,
    DirectionGameExitTime, Direction_Winning_Defense, Direction_GoodBye_Hit, Direction_GoodBye_Homerun,
    Direction_GoodBye_BaseRunning, Direction_Draw, DirectionThrowEnd_Common, DirectionThrowEnd_StrikeOut,
    DirectionThrowEnd_BaseOnBall, DirectionThrowEnd_IntentionalBB, DirectionThrowEnd_HitByPitch, DirectionAirView,
    DirectionHomerunDugoutTime, DirectionChampionCeremony, DirectionRunBattedInTime, DirectionPlayerCompareTime,
    DirectionThrowEnd_StrikeOut_InningChange, Max,
}

/// <summary>All data tables, by who uses them, in the order in which they load.</summary>
public static class TableRegister
{
    /// <summary>
    /// The arguments are evaluated before Register runs, so each Inst here is fetched before the
    /// first table is handed over. PlayerTBL, PlayerStatTBL and TeamInfoTBL belong to this group
    /// and not to the player or team groups, so code that uses those groups and needs basic player
    /// or club data needs this one too.
    /// </summary>
    public static void OnMatchTBLs() =>
        Register(
            BallDataTBL.Inst,
            TeamResourceTBL.Inst,
            TeamColorTBL.Inst,
            UniformListTBL.Inst,
            TeamInfoTBL.Inst,
            PlayerTBL.Inst,
            PlayerBallStatTBL.Inst,
            PlayerBaseRecordTBL.Inst,
            PlayerStatTBL.Inst,
            PlayerPositionTBL.Inst,
            PlayerReportBatterTBL.Inst,
            PlayerReportPitcherTBL.Inst,
            PlayerDefinePitchTBL.Inst,
            PlayerDefinePitchGradeTBL.Inst,
            PlayerDefinePositionIdTBL.Inst,
            PlayerDefinePositionGradeTBL.Inst,
            DefaultCommonTBL.Inst,
            CorrectionStatValueTBL.Inst,
            CorrectionStatVSTBL.Inst,
            DefaultPitcherTBL.Inst,
            AddPitcherTBL.Inst,
            DefaultBatterTBL.Inst,
            AddBatterTBL.Inst,
            DefaultDefenderTBL.Inst,
            AddDefenderTBL.Inst,
            DefaultRunnerConstTBL.Inst,
            AddRunnerConstTBL.Inst,
            RunnerMotionConstTBL.Inst,
            AISimulationDataTBL.Inst,
            AISituationTBL.Inst,
            AIBatterPlayTBL.Inst,
            AIPitcherPlayTBL.Inst,
            AIDefenseConstTBL.Inst,
            AIRunnerConditionTBL.Inst,
            PitcherChangeConditionTBL.Inst,
            PitcherChangePointTBL.Inst,
            BatterChangePointTBL.Inst,
            BatterChangeConditionTBL.Inst,
            DefenderChangePointTBL.Inst,
            DefenderChangeConditionTBL.Inst,
            RunnerChangePointTBL.Inst,
            RunnerChangeConditionTBL.Inst,
            DefenseFormationTBL.Inst,
            AutoDefenseFormationTBL.Inst,
            PlayerScaleTBL.Inst,
            PartsItemTBL.Inst,
            PlayerSkinResourceTBL.Inst,
            PlayerPartsTBL.Inst,
            TeamPartsTBL.Inst,
            IngameCommonTBL.Inst,
            GameConfigTBL.Inst,
            GameSpeedTBL.Inst,
            CameraDataTBL.Inst,
            IngameDirectionInfoTBL.Inst,
            IngameDirectionActiveTBL.Inst,
            IngameDirectionConditionTBL.Inst,
            SoundGroupTBL.Inst,
            SoundListTBL.Inst,
            CommentatorTBL.Inst,
            CommentatorListTBL.Inst,
            CommentatorLanguageTBL.Inst,
            WeatherSettingTBL.Inst,
            TimeSettingTBL.Inst,
            StadiumTBL.Inst,
            SliceBattedBallTBL.Inst,
            DHitCatchMotion_Easy_GroundTBL.Inst,
            DHitCatchMotion_Easy_High_FlyTBL.Inst,
            DHitCatchMotion_Easy_WaistTBL.Inst,
            DHitCatchMotion_Easy_HeightTBL.Inst,
            DHitCatchMotion_SafeFast_GroundTBL.Inst,
            DHitCatchMotion_SafeFast_WaistTBL.Inst,
            DHitCatchMotion_SafeFast_HeightTBL.Inst,
            DHitCatchMotion_Tough_GroundTBL.Inst,
            DHitCatchMotion_Tough_WaistTBL.Inst,
            DHitCatchMotion_Tough_HeightTBL.Inst,
            DHitCatchMotion_Dynamic_GroundTBL.Inst,
            DHitCatchMotion_Fence_PlayTBL.Inst,
            DHitCatchMotion_Line_DriveTBL.Inst,
            DHitCatchMotionInfoTBL.Inst,
            DThrowMotionConditionTBL.Inst,
            DThrowMotionInfoTBL.Inst,
            DThrowCatchMotionConditionTBL.Inst,
            DThrowCatchMotionInfoTBL.Inst,
            DTagCastMotionConditionTBL.Inst,
            DTagCastMotionInfoTBL.Inst,
            RunPathTBL.Inst,
            BallPhysicsConstantsTBL.Inst,
            HitCameraMovementTBL.Inst,
            BatterConstTBL.Inst,
            OffenseConstTBL.Inst,
            RunnerReachMotionTBL.Inst,
            RunnerEventMotionTBL.Inst,
            CoachObjectTBL.Inst
        );

    /// <summary>
    /// ItemTBL is in this group, and the season's reward tables ask it for the gold item while they
    /// read their rows. This group therefore has to be loaded before that of OnSeasonTBLs, or those
    /// rewards could lack their gold. The texts and the shop tables are registered here as well.
    /// </summary>
    public static void OnCommonTBLs() =>
        Register(
            AssetLoadTBL.Inst,
            ContentsColorTBL.Inst,
            StringTBL.Inst,
            StringPlayerTBL.Inst,
            StringTipTBL.Inst,
            PacketResultTBL.Inst,
            CommonConfigTBL.Inst,
            CommonBroadCastTBL.Inst,
            CommonMailTypeTBL.Inst,
            CommonSceneConfigTBL.Inst,
            CommonSlangTBL.Inst,
            ItemTBL.Inst,
            MissionDailyTBL.Inst,
            MissionAchievementTBL.Inst,
            AttendActiveTBL.Inst,
            AttendListTBL.Inst,
            AttendItemTBL.Inst,
            InAppPurchaseTBL.Inst,
            SpecialPriceShopTBL.Inst,
            MonthlySpecialShopTBL.Inst,
            ConditionShopTBL.Inst,
            RulePackageTBL.Inst,
            ShopGoodsTBL.Inst,
            CardPackTBL.Inst
        );

    /// <summary>
    /// Covers what can be done with cards: inventory, enchanting, training, potential and trading.
    /// The players themselves are in PlayerTBL, which OnMatchTBLs registers. TrainingStepTBL is
    /// here, but TrainingStepPerTBL comes with OnTeamManageTBLs, so code that uses both needs both
    /// groups.
    /// </summary>
    public static void OnPlayerTBLs() =>
        Register(
            PlayerInventoryTBL.Inst,
            PlayerDefineKindTBL.Inst,
            PlayerDefineCardGradeTBL.Inst,
            PlayerDefineCardPositionIdTBL.Inst,
            PlayerDefineRosterPositionIdTBL.Inst,
            EnchantBasicStatTBL.Inst,
            EnchantBasicMaterialTBL.Inst,
            EnchantAddMaterialTBL.Inst,
            EnchantRestoreTBL.Inst,
            TrainingStepTBL.Inst,
            PotentialGradeTBL.Inst,
            PotentialStepTBL.Inst,
            TeamDeckTBL.Inst,
            TradeGradeTBL.Inst,
            TradeResultPerTBL.Inst
        );

    /// <summary>
    /// These add to the player tables and do not replace them: TrainingStepPerTBL is here, while
    /// TrainingStepTBL is registered by OnPlayerTBLs.
    /// </summary>
    public static void OnTeamManageTBLs() =>
        Register(
            TeamCreateLineupTBL.Inst,
            ManageTeamPowerTBL.Inst,
            ManageInventoryTBL.Inst,
            ManagePlayerReleaseTBL.Inst,
            ManagePlayerStatColorTBL.Inst,
            TrainingStepPerTBL.Inst
        );

    /// <summary>
    /// Like the other groups, this one only adds its tables; nothing here takes out those of a
    /// group registered before.
    /// </summary>
    public static void OnUserInfoTBLs() =>
        Register(UserInfoChangeTBL.Inst, UserInfoNameSlangTBL.Inst, UserInfoNationListTBL.Inst, UserLevelTBL.Inst);

    /// <summary>
    /// SeasonRegularRewardTBL, SeasonAwardRewardTBL and SeasonPostSeasonRewardTBL turn gold into an
    /// item through ItemTBL while reading, so OnCommonTBLs has to come first. SeasonScheduleTBL
    /// reads nothing when it is initialized. SeasonDifficultyTBL keeps just the name of a schedule
    /// and asks for it on request, so the order of those two does not matter. SeasonPostSeasonTBL
    /// needs its seeds before its series, but settles that by the order of its own files.
    /// </summary>
    public static void OnSeasonTBLs() =>
        Register(
            SeasonModeDefineTBL.Inst,
            SeasonScheduleTBL.Inst,
            SeasonDifficultyTBL.Inst,
            SeasonDifficultyUpStatTBL.Inst,
            SeasonLineupTBL.Inst,
            SeasonPostSeasonTBL.Inst,
            SeasonGameRewardTBL.Inst,
            SeasonRegularRewardTBL.Inst,
            SeasonAwardRewardTBL.Inst,
            SeasonPostSeasonRewardTBL.Inst,
            SeasonGameMvpPointTBL.Inst,
            SeasonAwardPointFielderTBL.Inst,
            SeasonAwardPointStarterTBL.Inst,
            SeasonAwardPointRelieferTBL.Inst,
            SeasonAwardPointCloserTBL.Inst,
            AllStarRewardTBL.Inst,
            HomerunDerbyRewardTBL.Inst,
            HomerunDerbyAITBL.Inst
        );

    /// <summary>
    /// The two kinds of PvP are registered apart, each with its own table of definitions; this call
    /// brings in none of the PvPAction tables.
    /// </summary>
    public static void OnPvPSimulTBLs() =>
        Register(
            PvPSimulDefineTBL.Inst,
            PvPSimulRecordMissionTBL.Inst,
            PvPSimulSeasonPassPointTBL.Inst,
            PvPSimulSeasonPassRewardTBL.Inst,
            PvPSimulGameResultRewardTBL.Inst
        );

    /// <summary>
    /// Stands apart from OnPvPSimulTBLs, so code that uses both kinds of PvP has to call both.
    /// </summary>
    public static void OnPvPActionTBLs() => Register(PvPActionDefineTBL.Inst, PvPActionGradeTBL.Inst, PvPActionWeeklyRewardTBL.Inst);

    /// <summary>
    /// The configuration stands first and the price tables after it; Register passes them on in
    /// this order.
    /// </summary>
    public static void OnMarketTBLs() =>
        Register(
            MarketConfigTBL.Inst,
            MarketAtomicPriceTBL.Inst,
            MarketPriceEnchantPerTBL.Inst,
            MarketPriceFloorTBL.Inst,
            MarketPriceStandardTBL.Inst
        );

    /// <summary>
    /// A new table for clubs has to be added to this list, since a table is handed to the manager
    /// only by being named in a group.
    /// </summary>
    public static void OnClubTBLs() =>
        Register(ClubDefineTBL.Inst, ClubEmblemDesignTBL.Inst, ClubLevelUpTBL.Inst, ClubTeamPowerGradeTBL.Inst, ClubAuthorityTBL.Inst);

    /// <summary>
    /// Separate from MissionDailyTBL and MissionAchievementTBL, which OnCommonTBLs registers.
    /// </summary>
    public static void OnSpecialMissionTBLs() => Register(SpecialMissionTBL.Inst, SpecialMissionCodeTBL.Inst, SpecialMissionListTBL.Inst);

    /// <summary>
    /// Takes the interface and not a base class, because the tables do not share one:
    /// SeasonScheduleTBL is a Singleton that implements ITable itself, while others derive from
    /// TableBase, ListTable or KeyedTable.
    /// </summary>
    static void Register(params ITable[] tables)
    {
        // Goes through the tables in the order written, which is what lets a group put a table
        // before those that depend on it. There is no check for repeats here, so a table named in
        // two groups, or a group called twice, reaches the manager twice.
        foreach (var table in tables)
            TableManager.Inst.Register(table);
    }
}

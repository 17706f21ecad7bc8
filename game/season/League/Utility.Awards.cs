/*
 * Decides who qualifies for the season's awards, scores records through the point tables and
 * collects the winners. The threshold checks grow with the number of games; the collecting step
 * has SeasonManager name the winners afresh and then picks first place for each award type.
 */
namespace Season;

// The race for the awards.
partial class Utility
{
    /// <summary>
    /// False for null or for a pitcher's record. The bar is games times the factor: were the factor
    /// 3, ten games would ask for 30. At zero games the bar is 0.
    /// </summary>
    public static bool IsRegulationsBats(IRecord? record, int gameCount) =>
        record is BatterRecord batting && gameCount * Config.regulationsBats <= batting[BatterRecord.Type.Bat];

    public static bool IsRegulationsInning(IRecord? record, int gameCount) =>
        record is PitcherRecord pitching && gameCount * Config.regulationsOuts <= pitching[PitcherRecord.Type.Outs];

    public static int GetFielderAwardPoint(IRecord? record) => SeasonAwardPointFielderTBL.GetPoint(record);

    public static int GetStarterAwardPoint(IRecord? record) => SeasonAwardPointStarterTBL.GetPoint(record);

    public static int GetRelieferAwardPoint(IRecord? record) => SeasonAwardPointRelieferTBL.GetPoint(record);

    public static int GetCloserAwardPoint(IRecord? record) => SeasonAwardPointCloserTBL.GetPoint(record);

    /// <summary>The winners of the awards that carry a reward.</summary>
    public static bool GatherPennantRaceAwardPlayers(out List<PlayerAwardInfo> awardPlayers)
    {
        awardPlayers = [];
        // Forced, so that winners named earlier in the season aren't reused; on failure the list
        // is left empty.
        if (!seasonMgr.RefreshAwardPlayers(true))
            return false;
        // Runs over the enum's values from Season_MVP up to but not including Max, so their order
        // decides what is covered. Awards without a winner are skipped.
        for (var type = SeasonAwardRewardData.Type.Season_MVP; type < SeasonAwardRewardData.Type.Max; type++)
            if (seasonMgr.playerAwardMgr.GetPlayerAwardInfo(ConvertAwardType(type), 1) is { } winner)
                awardPlayers.Add(winner);
        return awardPlayers.Count > 0;
    }

    // Nothing in the game uses these.
    public static int GetRecordAwardPoint(BatterRecord record) => GetFielderAwardPoint(record);

    public static int GetRecordAwardPoint(PitcherRecord record) =>
        (PlayerPosition)record.position switch
        {
            PlayerPosition.SP => GetStarterAwardPoint(record),
            PlayerPosition.RP or PlayerPosition.CP => GetRelieferAwardPoint(record),
            _ => 0,
        };
}

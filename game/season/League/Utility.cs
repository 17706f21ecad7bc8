namespace Season;

/// <summary>Where a season stands.</summary>
public enum Series
{
    None = -1,
    Create,
    PennantRace,
    PennantResult,
    PostSeason_C,
    PostSeason_B,
    PostSeason_A,
    PostSeason_S,
    SeriesResult,
    SeasonEnd,
}

public static partial class Utility
{
    /// <summary>The picture of the season on the lobby's page of modes.</summary>
    public static Texture? GetGameModeSelectSeasonTexture(int teamTID, int difficulty, int roundNo, Series series) =>
        AssetManager.LoadAsset<Texture>("Texture/MainMenu/Season", PictureName(teamTID, difficulty, roundNo, series), true);

    /// <summary>The card with this id in the user's roster.</summary>
    public static PlayerBase? GetPlayerFromUserTeam(long cardUID, bool clone)
    {
        var card = UserInfo.Inst.team.roster.GetLineupPlayers().Find(card => card.cardUID == cardUID);
        return clone ? card?.Clone() : card;
    }

    /// <summary>The title of the user's next season game.</summary>
    // TODO(later): the all-star title, the game's number or the series.
    public static string GetMatchTitleText(bool ready) => "";

    static string PictureName(int teamTID, int difficulty, int roundNo, Series series)
    {
        const string noSeason = "sub_00_season";
        if (difficulty < 1 || SeasonDifficultyTBL.GetScheduleData(difficulty) is not { } schedule)
            return noSeason;
        bool isKestrel = TeamInfoTBL.GetData(teamTID)?.leagueID == 1;
        return series switch
        {
            Series.PennantRace => schedule.dicRounds.GetValueOrDefault(roundNo + 1)?.type switch
            {
                SeasonScheduleData.Type.AllStar => "sub2_06_allstar",
                SeasonScheduleData.Type.Homerun => "sub2_07_homerun",
                _ => $"sub_0{difficulty}",
            },
            Series.PennantResult => $"sub_0{difficulty}",
            Series.PostSeason_C => isKestrel ? "sub2_08_wckestrel" : "sub2_09_wcosprey",
            Series.PostSeason_B => isKestrel ? "sub2_01_kestrelds" : "sub2_02_ospreyds",
            Series.PostSeason_A => isKestrel ? "sub2_03_kestrelcs" : "sub2_04_ospreycs",
            Series.PostSeason_S => "sub2_05_ws",
            _ => noSeason,
        };
    }
}

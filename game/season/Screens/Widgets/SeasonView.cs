using static Manage.Utility;

namespace Season;

/// <summary>The texts, pictures and sounds that several of the season's panels use.</summary>
static class SeasonView
{
    const int placeOfTeamText = 2102007,
        coloredTeamText = 2102038,
        difficultyText = 2112907;

    public const int regularSeasonText = 2112905,
        postSeasonText = 2112906,
        allStarGameText = 2104008;
    public const string nothing = "-";

    public static void Play(UIEffectSound sound) => AppSound.PlayUISound(sound, true, 0, 0);

    public static void SetNumber(Text? label, int value) => UIUtil.SetText(label, value.ToString());

    public static void SetTexture(RawImage image, string name) =>
        UIUtil.SetRawImage(image, AssetManager.LoadAsset<Texture>("Texture/Season", name, true));

    public static void SetSeriesImage(Image image, Series series, int teamTID)
    {
        string name = Utility.GetPostSeasonImageNameByTeamTID(series, teamTID);
        UIUtil.SetActive(image, name.Length > 0);
        if (name.Length > 0)
            UIUtil.SetImage(image, SpriteAtlasType.Season, name);
    }

    public static void SetDifficulty(this MatchTitleUI title, int difficulty) =>
        title.SetRightTitle(difficultyText, Utility.GetDifficultyName(difficulty));

    public static void SetTitles(this MatchTitleUI title, int titleTID, int leftTID, int difficulty)
    {
        title.SetTitle(titleTID);
        title.SetLeftTitle(leftTID);
        title.SetDifficulty(difficulty);
    }

    /// <summary>A team's two colors, as a sprite's name takes them.</summary>
    public static string Colors(TeamInfoData team)
    {
        static string Hex(Color c) => $"#{(int)(c.r * 255):X2}{(int)(c.g * 255):X2}{(int)(c.b * 255):X2}";
        return $"{Hex(GetTeamColor(team.teamMainColorTID))} {Hex(GetTeamColor(team.teamSubColorTID))}";
    }

    /// <summary>League and division.</summary>
    public static string Division(Team team) =>
        GetStringFormat(
            coloredTeamText,
            GetLeagueSubColorTID(team.league),
            GetLeagueString(team.league, false),
            GetDivisionString(team.division)
        );

    /// <summary>League, division and the place in it.</summary>
    public static string Standing(Team team) =>
        GetStringFormat(
            placeOfTeamText,
            GetLeagueSubColorTID(team.league),
            GetLeagueString(team.league, true),
            GetDivisionString(team.division),
            team.ranking
        );

    /// <summary>The user's wins and losses in a stage of the postseason.</summary>
    public static string SeriesRecord(int stringID, Series series)
    {
        var (wins, losses) = Utility.GetUserSeriesMatchResult(series);
        return GetStringFormat(stringID, wins, losses);
    }

    public static void SetCard(PlayerCard_Base card, IRecord record) => card.SetPlayer(Utility.GetPlayerFromRecord(record, false));

    /// <summary>The user's rows stand on a raised ground, in bold.</summary>
    public static void SetUserMarking(Component row, Image ground, bool isUser)
    {
        UIUtil.SetActive(ground, isUser);
        foreach (var label in row.gameObject.GetAllInChildren<Text>())
            UIUtil.SetTextFontStyle(label, isUser ? FontStyle.Bold : FontStyle.Normal);
    }

    /// <summary>Shows one row for each item, and hides the rest.</summary>
    public static void Fill<TRow, TItem>(this List<TRow> rows, IReadOnlyList<TItem> items, Action<TRow, TItem> apply)
        where TRow : Component
    {
        for (int i = 0; i < rows.Count; i++)
        {
            UIUtil.SetActive(rows[i].gameObject, i < items.Count);
            if (i < items.Count)
                apply(rows[i], items[i]);
        }
    }

    /// <summary>Names the tabs in order; their codes count from 1.</summary>
    public static void SetTabs(this Unit.UnitTabUI tabs, params ReadOnlySpan<int> nameTIDs)
    {
        for (int i = 0; i < nameTIDs.Length; i++)
            tabs.SetTab(i, i + 1, nameTIDs[i]);
    }
}

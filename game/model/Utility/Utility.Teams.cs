/*
 * Looks up texts, colours, textures and IDs for leagues, divisions, teams, nations and user
 * levels. Team lookups go through TeamInfoTBL or TeamResourceTBL and nation lookups through
 * Nation; an unknown ID yields a fallback such as 0, empty text or null instead of an error. Texts
 * pass through TextOf or GetString, and team marks through LoadNamed, which picks the asset by
 * folder and name.
 */
namespace Manage;

public static partial class Utility
{
    /// <summary>
    /// The strings of the three divisions must have consecutive IDs from firstDivisionText on,
    /// because GetDivisionString computes them.
    /// </summary>
    const int kestrelText = 1100058,
        ospreyText = 1100059,
        firstDivisionText = 1100060,
        kestrelShortText = 1100086,
        ospreyShortText = 1100087,
        levelText = 4001006;

    const string rcTexTeamMark256 = "Texture/TeamMark/TeamMark256",
        rcTexTeamMark256P = "Texture/TeamMark/TeamMark256_P";

    // Numbers of colours

    public static int GetRankColorID(int rank) =>
        rank switch
        {
            1 => 24,
            2 => 8,
            3 => 23,
            _ => 9,
        };

    /// <summary>
    /// A league other than 1 or 2 gets colour 0, although GetLeagueString names every league but 1
    /// as Osprey.
    /// </summary>
    static int GetLeagueColorTID(int leagueID) =>
        leagueID switch
        {
            1 => 13,
            2 => 14,
            _ => 0,
        };

    public static int GetLeagueSubColorTID(int leagueID) =>
        leagueID switch
        {
            1 => 10025,
            2 => 10026,
            _ => 0,
        };

    // Leagues and divisions

    public static string GetLeagueString(int leagueID, bool isShort) =>
        GetString(
            leagueID == 1
                ? isShort
                    ? kestrelShortText
                    : kestrelText
                : isShort
                    ? ospreyShortText
                    : ospreyText
        );

    /// <summary>
    /// Division 1 gives 1100060 + 1 - 1 = 1100060 and division 3 gives 1100062. The range check
    /// keeps other numbers from reaching unrelated strings.
    /// </summary>
    public static string GetDivisionString(int divisionID) =>
        divisionID is >= 1 and <= 3 ? GetString(firstDivisionText + divisionID - 1) : "";

    /// <summary>
    /// League 2 with division 3 gives the long Osprey name in colour 14, then " &gt; " and string
    /// 1100062. Only the league's name is coloured.
    /// </summary>
    public static string GetLeagueAndDivisionStirng(int leagueID, int divisionID) =>
        $"<colorid=#{GetLeagueColorTID(leagueID)}>{GetLeagueString(leagueID, false)}</colorid> > {GetDivisionString(divisionID)}";

    public static Texture? GetTextureLeagueMark256Primary(int leagueID) =>
        GetTextureTeamMark256Primary(leagueID == 1 ? "Kestrel_256_Primary" : "Osprey_256_Primary");

    // Teams

    public static int GetDivisionIDByTeamTID(int teamTID) => TeamInfoTBL.GetData(teamTID)?.divisionID ?? 0;

    /// <summary>
    /// Returns 0 when no team matches. Team TIDs have to stay within 255 to survive the cast to
    /// byte.
    /// </summary>
    public static byte GetFirstTeamTIDByLeagueInfo(int leagueID, int divisionID) =>
        (byte)(TeamInfoTBL.GetFirstTeamByLeagueInfo(leagueID, divisionID)?.teamTID ?? 0);

    /// <summary>Null when there is no such team.</summary>
    public static List<int>? GetTeamTIDsByLeagueInfo(int leagueID, int divisionID, bool baseOnly) =>
        TeamInfoTBL.GetTeamListByLeagueInfo(leagueID, divisionID, baseOnly) is { Count: > 0 } teams
            ? teams.ConvertAll(t => t.teamTID)
            : null;

    public static string GetTeamNameString(int teamTID) => TextOf(TeamInfoTBL.GetData(teamTID)?.teamTeamNameNo);

    /// <summary>
    /// The full name comes from teamNameFullNo, a different field from the teamTeamNameNo that the
    /// overload without a flag reads.
    /// </summary>
    public static string GetTeamNameString(int teamTID, bool isShort)
    {
        var data = TeamInfoTBL.GetData(teamTID);
        return TextOf(isShort ? data?.teamNameShortNo : data?.teamNameFullNo);
    }

    /// <summary>
    /// An unknown team counts as playing with the DH, so false comes only from a team's own row.
    /// </summary>
    public static bool IsWithDHFromTeamTID(int teamTID) => TeamInfoTBL.GetData(teamTID)?.isWithDH ?? true;

    public static int GetStadiumTIDFromTeamTID(int teamTID) => TeamInfoTBL.GetData(teamTID)?.stadiumTID ?? 0;

    public static Texture? GetTextureTeamMark256(int teamTID) => GetTextureTeamMark256(TeamResourceTBL.GetData(teamTID)?.emblem_256);

    public static Texture? GetTextureTeamMark256(string? rescName) => LoadNamed<Texture>(rcTexTeamMark256, rescName);

    public static Texture? GetTextureTeamMark256Primary(int teamTID) =>
        GetTextureTeamMark256Primary(TeamResourceTBL.GetData(teamTID)?.emblem_256_P);

    public static Texture? GetTextureTeamMark256Primary(string? rescName) => LoadNamed<Texture>(rcTexTeamMark256P, rescName);

    /// <summary>
    /// A null or empty name returns null before the asset manager is asked. That is how a team
    /// without a resource row ends up without a texture.
    /// </summary>
    static T? LoadNamed<T>(string folder, string? name)
        where T : class => string.IsNullOrEmpty(name) ? null : AssetManager.LoadAsset<T>(folder, name, true);

    // Nations and users

    public static int GetRegionNationTID() =>
        Host.platform?.region is { Length: > 0 } region ? UserInfoNationListTBL.GetNationTIDByRegionName(region) : 0;

    public static string GetNationName(int nationTID) => TextOf(Nation(nationTID)?.stringID);

    /// <summary>
    /// The "earth" icon covers both a nation that isn't found and a row whose icon is null.
    /// </summary>
    public static string GetNationIconName(int nationTID) => Nation(nationTID)?.icon ?? "earth";

    /// <summary>
    /// Zero and negative TIDs mean no nation and skip the table; GetRegionNationTID returns 0 when
    /// the platform has no region.
    /// </summary>
    static UserInfoNationListData? Nation(int nationTID) => nationTID > 0 ? UserInfoNationListTBL.GetData(nationTID) : null;

    public static string GetUserLevel(int level) => GetStringFormat(levelText, level);

    public static string GetUserLevel(User.Level level) => GetUserLevel(level.value);
}

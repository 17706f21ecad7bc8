/*
 * Makes display text from player rows, card TIDs and positions. The overloads that take a card TID
 * look the row up in PlayerTBL and pass it on, null or not, so a missing player is dealt with in
 * the overload that takes the row. GetPositionName and GetPlayerCardPositionText read string IDs
 * from definition tables and let TextOf turn a missing one into empty text.
 */
namespace Manage;

public static partial class Utility
{
    static string TextOf(int? stringID) => stringID is { } id ? GetString(id) : "";

    /// <summary>
    /// A missing player shows as "--" here, where the year and position texts give an empty string.
    /// </summary>
    static string GetPlayerNameText(PlayerData? data) => data?.name ?? "--";

    public static string GetPlayerNameText(int cardTID) => GetPlayerNameText(PlayerTBL.GetData(cardTID));

    /// <summary>
    /// The short form keeps two digits with a leading zero: 2005 % 100 is 5, which D2 turns into
    /// '05.
    /// </summary>
    public static string GetPlayerYearText(PlayerData? data, bool isShort) =>
        data == null ? ""
        : isShort ? $"'{data.year % 100:D2}"
        : data.year.ToString();

    public static string GetPlayerYearNameText(PlayerData? data, bool isShort) =>
        data == null ? "" : $"{GetPlayerYearText(data, isShort)} {data.name}";

    public static string GetPlayerYearNameText(int cardTID, bool isShort) => GetPlayerYearNameText(PlayerTBL.GetData(cardTID), isShort);

    /// <summary>
    /// The cast to a nullable enum keeps a missing row null, so Max stands for "no player" and
    /// callers have to expect it.
    /// </summary>
    static PlayerPosition GetPlayerMainPosition(PlayerData? data) => (PlayerPosition?)data?.mainposition ?? PlayerPosition.Max;

    public static PlayerPosition GetPlayerMainPosition(int cardTID) => GetPlayerMainPosition(PlayerTBL.GetData(cardTID));

    public static string GetPlayerMainPositionText(PlayerData? data, bool isEnglish) =>
        data == null ? "" : GetPlayerPositionText((PlayerPosition)data.mainposition, isEnglish);

    public static string GetPlayerPositionText(PlayerPosition position, bool isEnglish) =>
        position == PlayerPosition.None ? "" : GetPositionName(position, isEnglish);

    /// <summary>
    /// True picks commonStrTID; GetPositionNameENG and the isEnglish flag of GetPlayerPositionText
    /// both rely on that being the English name.
    /// </summary>
    public static string GetPositionName(PlayerPosition position, bool isShort)
    {
        var data = PlayerDefinePositionIdTBL.GetData(position);
        return TextOf(isShort ? data?.commonStrTID : data?.stringTID);
    }

    public static string GetPositionNameENG(PlayerPosition position) => GetPositionName(position, true);

    public static string GetPlayerCardPositionText(PlayerPosition position, bool isEnglish)
    {
        var data = PlayerDefineCardPositionIdTBL.GetData(position);
        return TextOf(isEnglish ? data?.shortStrTID : data?.fullStrTID);
    }

    /// <summary>Always in English, as on a scorecard.</summary>
    public static string GetPlayerRosterPositionText(PlayerRosterPosition position, bool isShort) =>
        PlayerDefineRosterPositionIdTBL.GetData(position) is { } data
            ? GetString(isShort ? data.shortStrTID : data.fullStrTID, (int)Option.Language.Type.ENG)
            : "";

    public static bool IsPitcherPosition(PlayerPosition position) => PlayerDefinePositionIdTBL.IsPitcher(position);

    static string GetKindNameKor(int kindTID, int titleTID, int gradeTID) =>
        TextOf(PlayerDefineKindTBL.GetData(kindTID, titleTID, gradeTID)?.kindStringTID);

    // Nothing in the game uses this.
    public static bool IsBatterPosition(PlayerPosition position) => PlayerDefinePositionIdTBL.IsBatter(position);
}

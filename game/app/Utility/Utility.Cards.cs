/*
 * Turns player and account data into the texts and pictures that the UI shows. A missing player
 * gives an empty text or no picture, so callers need no check of their own. The position methods
 * pass through GetPositionName, and the level methods all end in the one that takes a number.
 */
namespace Manage;

public static partial class Utility
{
    /// <summary>
    /// The short form keeps two digits: 2007 becomes '07, the long form 2007.
    /// </summary>
    public static string GetPlayerYearText(PlayerData? data, bool isShort) => data == null ? "" : isShort ? $"'{data.year % 100:D2}" : $"{data.year}";
    public static string GetPlayerYearNameText(PlayerData? data, bool isShort) => data == null ? "" : $"{GetPlayerYearText(data, isShort)} {data.name}";
    public static string GetPlayerMainPositionText(PlayerData? data, bool isEnglish) => data == null ? "" : GetPlayerPositionText((PlayerPosition)data.mainposition, isEnglish);
    public static string GetPlayerPositionText(PlayerPosition position, bool isEnglish) => position == PlayerPosition.None ? "" : GetPositionName(position, isEnglish);

    public static string GetPositionName(PlayerPosition position, bool isShort) =>
        PlayerDefinePositionIdTBL.GetData(position) is { } row ? GetString(isShort ? row.commonStrTID : row.stringTID) : "";

    /// <summary>
    /// A player without a photo gets the common shadow picture; Portraits is asked only when a
    /// photo is named.
    /// </summary>
    public static Texture? GetPlayerPhotoTexture(PlayerData? data) =>
        data == null ? null
        : string.IsNullOrEmpty(data.photo) ? AssetManager.LoadAsset<Texture>("PlayerPhoto/Common", "shadow", true)
        : Portraits.Get(data);

    public static string GetUserLevel(int level) => GetStringFormat(4001006, level);
    public static string GetUserLevel(User.Account account) => GetUserLevel(account.accountLevel);
    public static string GetUserLevel(User.Level level) => GetUserLevel(level.value);
}

using static ClubDefineType;

namespace Club;

/// <summary>What a text in a club may hold and how long it may be. The forms and the servers check by the same rules.</summary>
public sealed class TextRule
{
    const int tooShortText = 6000015,
        tooLongText = 6000016,
        rightLengthText = 6000017;

    public static readonly TextRule name = new(eCD_LIMIT_CLUB_NAME_MIN, eCD_LIMIT_CLUB_NAME_MAX),
        introduction = new(eCD_LIMIT_CLUB_INFO_MIN, eCD_LIMIT_CLUB_INFO_MAX),
        notice = new(eCD_LIMIT_CLUB_NOTICE_MIN, eCD_LIMIT_CLUB_NOTICE_MAX),
        message = new(eCD_LIMIT_CLUB_CHAT_MIN, eCD_LIMIT_CLUB_CHAT_MAX);

    readonly ClubDefineType minType,
        maxType;

    TextRule(ClubDefineType minType, ClubDefineType maxType) => (this.minType, this.maxType) = (minType, maxType);

    public int min => ClubDefineTBL.GetValue(minType);
    public int max => ClubDefineTBL.GetValue(maxType);

    public bool HasRightLength(string text) => Manage.Utility.IsCheckTextLength(text, min, max) == 0;

    /// <summary>Names take letters of all languages of the game and single blanks; other texts also punctuation, on one line.</summary>
    public bool HasRightCharacters(string text) =>
        this == name ? !Manage.Utility.IsCheckSpecialText(text) : Manage.Utility.IsCheckClubSpecialText(text);

    public bool IsClean(string text) => HasRightCharacters(text) && !CommonSlangTBL.IsContain(text);

    /// <summary>The label under a field: the length of its text, and whether that will do.</summary>
    public string DescribeLength(string text)
    {
        int length = Manage.Utility.GetTextLength(text);
        int stringID =
            length < min ? tooShortText
            : length > max ? tooLongText
            : rightLengthText;
        return Manage.Utility.GetStringFormat(stringID, length, max);
    }
}

using static ClubDefineType;

namespace Club;

/// <summary>What a text in a club may hold and how long it may be. The forms and the servers check by the same rules.</summary>
public sealed record TextRule(int min, int max, bool isName = false)
{
    const int tooShortText = 6000015,
        tooLongText = 6000016,
        rightLengthText = 6000017;

    static int LIMIT_CLUB_NAME_MIN => ClubDefineTBL.GetValue(eCD_LIMIT_CLUB_NAME_MIN);
    static int LIMIT_CLUB_NAME_MAX => ClubDefineTBL.GetValue(eCD_LIMIT_CLUB_NAME_MAX);
    static int LIMIT_CLUB_INFO_MIN => ClubDefineTBL.GetValue(eCD_LIMIT_CLUB_INFO_MIN);
    static int LIMIT_CLUB_INFO_MAX => ClubDefineTBL.GetValue(eCD_LIMIT_CLUB_INFO_MAX);
    static int LIMIT_CLUB_NOTICE_MIN => ClubDefineTBL.GetValue(eCD_LIMIT_CLUB_NOTICE_MIN);
    static int LIMIT_CLUB_NOTICE_MAX => ClubDefineTBL.GetValue(eCD_LIMIT_CLUB_NOTICE_MAX);
    static int LIMIT_CLUB_CHAT_MIN => ClubDefineTBL.GetValue(eCD_LIMIT_CLUB_CHAT_MIN);
    static int LIMIT_CLUB_CHAT_MAX => ClubDefineTBL.GetValue(eCD_LIMIT_CLUB_CHAT_MAX);

    public static TextRule name => new(LIMIT_CLUB_NAME_MIN, LIMIT_CLUB_NAME_MAX, isName: true);
    public static TextRule introduction => new(LIMIT_CLUB_INFO_MIN, LIMIT_CLUB_INFO_MAX);
    public static TextRule notice => new(LIMIT_CLUB_NOTICE_MIN, LIMIT_CLUB_NOTICE_MAX);
    public static TextRule message => new(LIMIT_CLUB_CHAT_MIN, LIMIT_CLUB_CHAT_MAX);

    public bool IsPossibleTextLength(string text) => Manage.Utility.IsCheckTextLength(text, min, max) == 0;

    /// <summary>Names take letters, digits and Hangul; other texts also hyphens and white space.</summary>
    public bool HasRightCharacters(string text) =>
        isName ? !Manage.Utility.IsCheckSpecialText(text) : Manage.Utility.IsCheckClubSpecialText(text);

    public bool IsClean(string text) => HasRightCharacters(text) && !CommonSlangTBL.IsContain(text);

    /// <summary>The label of a field: the length of its text, and whether that will do.</summary>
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

/*
 * Loads small tables from short texts and checks what their lookups return. A test registers its
 * texts in `files` first, then calls `Initialize` on the table and then asks the static lookup
 * methods. Rows or files that can't be used show up in the result of `Initialize` or in the errors
 * that `TakeErrors` hands over.
 */
namespace Tests.App;

public sealed class CommonTableTests : EngineTest
{
    readonly TableFiles files = new();

    [Theory]
    [InlineData(21, true, 21, 0)]
    [InlineData(22, false, 21, 1)]
    [InlineData(3, false, 0, 2)]
    public void The_shared_settings_are_one_line_of_21_numbers(int count, bool loads, int last, int problems)
    {
        // Each number equals its place in the line, so the last setting must be 21. With 22
        // numbers that value is still read, though loading reports failure; with 3 it stays 0. The
        // second line is no number and must not matter.
        files.Add("TBL/CommonConfig", string.Join(',', Enumerable.Range(1, count)) + "\nnot read");
        Assert.Equal(loads, CommonConfigTBL.Inst.Initialize(false));
        Assert.Equal(last, CommonConfigTBL.GetValue(CommonConfigType.REG_MARKET_UNLOCK_COST));
        Assert.Equal(problems, TakeErrors().Length);
    }

    [Fact]
    public void Results_of_messages_are_found_by_server_name_and_code()
    {
        files.Add(
            "TBL/PacketResult",
            "GSERVER,A_MAIL_LIST,3,100,1,10000\nGSERVER,A_MAIL_LIST,-1,101,0,0\nASERVER,A_MAIL_LIST,0,102,0,0\nXSERVER,A_MAIL_LIST,0,102,0,0"
        );
        // The last two rows are refused with an error each, and no text is registered for
        // PacketResultAX. Loading therefore returns false, yet the first two rows can be looked up
        // below.
        Assert.False(PacketResultTBL.Inst.Initialize(false));
        Assert.Equal(
            [
                "PacketResultTBL(2) : Packet(A_MAIL_LIST) Result(0) add failed!",
                "PacketResultTBL(2) : Packet(A_MAIL_LIST) Result(0) add failed!",
                "Table open falied! >> file : TBL/PacketResultAX, True",
            ],
            TakeErrors().Select(e => e[(e.IndexOf("</color> ") + 9)..])
        );
        // The key holds the message number above the lower 16 bits and the result code in them:
        // 7701 * 65536 + 3 = 504692739.
        Assert.Equal(
            (504692739, ContentsID._10000_MainMenu),
            (PacketResultTBL.GetData(7701, 3)!.key, PacketResultTBL.GetData(7701, 3)!.moveCode)
        );
        // 65535 cast to a short is -1, the code in the second row.
        Assert.Equal(101, PacketResultTBL.GetData(7701, unchecked((short)65535))!.msgTID);
    }

    [Fact]
    public void A_screen_is_found_by_its_name_and_a_word_in_any_case()
    {
        files.Add("TBL/CommonSceneConfig", "_10000_MainMenu,,1,0,0,0").Add("TBL/CommonSlang", "1,foul");
        CommonSceneConfigTBL.Inst.Initialize(false);
        CommonSlangTBL.Inst.Initialize(false);
        Assert.Equal(1, CommonSceneConfigTBL.GetData(ContentsID._10000_MainMenu)!.isMainTopActive);
        // The search ignores case and looks inside words, so "foul" is found in "FOULED".
        Assert.Equal((true, false), (CommonSlangTBL.IsContain("So FOULED up"), CommonSlangTBL.IsContain("fair")));
    }

    [Fact]
    public void Colours_cut_their_parts_down_and_are_white_when_missing()
    {
        files.Add("TBL/ContentsColor", "3,orange,1,0.5,0");
        ContentsColorTBL.Inst.Initialize(false);
        ColorRegister.Initialize();
        // 0.5 * 255 is 127.5 and is cut to 127, which is 7F; rounding up would give 80.
        Assert.Equal(
            ("FF7F00", 1, "[FF7F00]x[-]"),
            (ContentsColorTBL.GetHaxColor(3), ColorRegister.colorSize, ContentsColorTBL.GetString(3, "x"))
        );
        Assert.Equal(Engine.Color.white, ColorRegister.GetColor(4));
        Assert.Equal("ffffff", ContentsColorTBL.GetHaxColor(4));
        Assert.Contains("ContentsColorTBL(1) : ContentsColorData(4) is not exists!", Assert.Single(TakeErrors()));
    }

    [Theory]
    [InlineData(1234567, 0, 0, 0)]
    [InlineData(201912061, 2019, 12, 6)]
    public void A_number_of_eight_digits_is_a_date(int number, int year, int month, int day) =>
        Assert.Equal(new Date(year, month, day), DateUtility.GetDateFromEightDightNumber(number));
}

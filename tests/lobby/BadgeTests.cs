/*
 * These tests hand made-up server messages to the client's global handler and check what they
 * change on screen. Arrives packs and delivers any message, Notify builds the one kind that
 * carries a count and a remaining time, and Badge puts a badge on screen that listens to the kinds
 * it is given. The notification manager, the clock, the options and the broadcast queue are
 * shared, so tests set them up first and empty the queue before they read it.
 */
using Engine;
using Net;
using static Net.GProtocol;

namespace Tests.Lobby;

/// <summary>What the server tells between requests, and the badges and texts that it becomes.</summary>
public sealed class BadgeTests : PanelTest
{
    public BadgeTests() => GameNotiManager.Inst.Initialize();

    /// <summary>A message of the server as it reaches the global table.</summary>
    static void Arrives(PROTOCOL_TYPE type, Body message)
    {
        // The message is written out and read back, so its own Exchange code takes part in the
        // test. The handler must return true, or the helper itself fails.
        var writer = new PacketWriter(null, 1)._HeaderEx((ushort)type, PACKET_ENCRYPT_TYPE.pET_NONE);
        message.Exchange(new Wire(writer));
        Packet.Tag tag = type;
        Assert.True(CProtocol.globalHandler.OnRecvMessageEx(tag, new PacketReader(tag, writer.body.ToArray())));
    }

    /// <summary>
    /// Each call sends a single row, so a second call for the same kind updates the earlier one: a
    /// count of 3 lights a badge and a later 0 darkens it. The seconds matter only to a test that
    /// passes them.
    /// </summary>
    static void Notify(GameNotiType type, int count, int seconds = -1) =>
        Arrives(
            PROTOCOL_TYPE.E_NOTIFY_UPDATE,
            new E_NOTIFY_UPDATE
            {
                rows =
                [
                    new()
                    {
                        type = type,
                        count = count,
                        remainSec = seconds,
                    },
                ],
            }
        );

    static T Badge<T>(string name, params GameNotiType[] types)
        where T : GameNotiIconUI, new()
    {
        T? made = null;
        OnScreen(
            name,
            go =>
            {
                go.AddComponent<RectTransform>();
                go.AddComponent<T>();
            }
        );
        // The badge is looked up by its name, so two badges in one test need different names.
        // SetTypes comes before any note is sent.
        made = UIManager.uiMainMgr!.gameObject.Find(name)!.GetComponent<T>()!;
        made.SetTypes(types);
        return made;
    }

    [Fact]
    public void A_badge_shows_while_one_of_its_kinds_is_new()
    {
        var badge = Badge<GameNotiIconUI>("Friends", GameNotiType.Friend_New, GameNotiType.Friend_Confirm);
        var other = Badge<GameNotiIconUI>("Mission", GameNotiType.Mission_Daily);
        Assert.False(badge.gameObject.activeSelf);
        Notify(GameNotiType.Friend_Confirm, 3);
        Assert.Equal((true, false), (badge.gameObject.activeSelf, other.gameObject.activeSelf));
        Notify(GameNotiType.Friend_Confirm, 0);
        Assert.False(badge.gameObject.activeSelf);

        // It ends by itself, and is dark from the next note on.
        Notify(GameNotiType.Friend_New, 1, 5);
        Assert.True(badge.gameObject.activeSelf);
        user.Wait(5.1f);
        // A count of 1 with 0 seconds left is already over, so the mission badge stays dark too.
        // The wait of 5.1 seconds has just passed the 5 seconds of the friend note.
        Notify(GameNotiType.Mission_Daily, 1, 0);
        Assert.Equal((false, false), (badge.gameObject.activeSelf, other.gameObject.activeSelf));
    }

    [Theory]
    [InlineData(0, null)]
    [InlineData(99, "99")]
    [InlineData(100, "1100096")]
    public void The_mailbox_counts_to_99(int mails, string? shown)
    {
        var badge = Badge<MailNotiIconUI>("Mail", GameNotiType.Mail_New);
        // The count needs a text to be written to, which this bare badge lacks, so it is added
        // before the note arrives.
        badge.text_Count = badge.gameObject.AddComponent<Text>();
        Notify(GameNotiType.Mail_New, mails);
        Assert.Equal(shown != null, badge.gameObject.activeSelf);
        if (shown != null)
            Assert.Equal(shown, badge.text_Count.text);
    }

    /// <summary>At noon, or at midnight.</summary>
    [Theory]
    [InlineData(12, true, true, "113000109")]
    [InlineData(12, true, false, "113000109")]
    [InlineData(12, false, true, "")]
    [InlineData(0, true, true, "113000109")]
    [InlineData(0, true, false, "")]
    public void The_news_line_tells_of_a_sale_when_the_user_wants_to_hear_of_it(int hour, bool wantsSales, bool wantsNights, string told)
    {
        var today = Clock.now;
        // Going by way of tomorrow keeps the skip positive at any time of day. From 15:30, hour 12
        // is 20.5 hours ahead and hour 0 is 8.5 hours.
        Clock.Skip(today.Date.AddDays(1).AddHours(hour) - today);
        BroadCastManager.Inst.CleanUp();
        (Option.Push.isSendAuction, Option.Push.isSendNight) = (wantsSales, wantsNights);
        Notify(GameNotiType.Trade_Sell, 1);
        // It has been collected.
        Notify(GameNotiType.Trade_Sell, 0);
        (Option.Push.isSendAuction, Option.Push.isSendNight) = (true, true);
        // The pops run from left to right: the first gives the news, if any, and the second shows
        // that the note with count 0 added nothing. Both options are on again before this check
        // can fail.
        Assert.Equal((told, ""), (BroadCastManager.Pop(), BroadCastManager.Pop()));
    }

    [Fact]
    public void An_announcement_is_shown_and_goes_to_the_ticker_in_the_users_language()
    {
        BroadCastManager.Inst.CleanUp();
        var (language, notice) = (
            Option.Language.system,
            new E_BROADCAST_NOTICE
            {
                korean = "ko",
                english = "en",
                japanese = "ja",
                chinese = "zh",
                spanish = "es",
            }
        );
        // The five texts differ, so "es" can only have come from the Spanish field.
        Option.Language.system = Option.Language.Type.SPA;
        Arrives(PROTOCOL_TYPE.E_BROADCAST_NOTICE, notice);
        Assert.Equal("es", user.Read("NoticeUI/Text"));
        Assert.Equal(("es", ""), (BroadCastManager.Pop(), BroadCastManager.Pop()));
        Option.Language.system = language;
    }
}

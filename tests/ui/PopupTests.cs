/*
 * Opens the popups that lie above every scene (message, toast, waiting screen, notice, tooltip)
 * and checks when they close and which callback runs. They are opened by static calls and looked
 * at through their shared main instance. Input comes by name through user, by raw fingers through
 * Input, or as the back key through UIManager's Shuts. Most rules here concern time or order, so
 * waits are set just before and just after a limit.
 */
using System.Numerics;
using Engine;

namespace Tests.Ui;

public class PopupTests : PanelTest
{
    /// <summary>
    /// Gathers each answer that a message opened by Ask gives. xUnit makes a new instance for each
    /// test, so it starts empty.
    /// </summary>
    readonly List<MsgID> answers = [];

    void Ask(MsgType type) => MessagePopupUI.Open(type, answers.Add, "Title", "Question?");

    /// <summary>
    /// The back key answers Cancel wherever there is a cancel button, and Ok only where Ok is the
    /// sole one. Buy has the same buttons as OkCancel and differs by its group_Buy.
    /// </summary>
    [Theory]
    [InlineData(MsgType.Ok, "1001001", MsgID.Ok)]
    [InlineData(MsgType.Cancel, "1001002", MsgID.Cancel)]
    [InlineData(MsgType.OkCancel, "1001001 1001002", MsgID.Cancel)]
    [InlineData(MsgType.Buy, "1001001 1001002", MsgID.Cancel)]
    public void A_message_shows_the_buttons_of_its_type_and_the_back_key_answers_it(MsgType type, string buttons, MsgID answer)
    {
        Ask(type);
        Frames(1);
        // Goes through both labels, so that a button missing from the type's list must be hidden,
        // not merely unmentioned.
        foreach (string button in new[] { "1001001", "1001002" })
            Assert.Equal(buttons.Contains(button), user.Sees(button));
        Assert.Equal(type == MsgType.Buy, MessagePopupUI.main!.group_Buy.activeInHierarchy);
        Assert.True(UIManager.uiMainMgr!.Shuts());
        Assert.Equal([answer], answers);
        Assert.False(MessagePopupUI.main.isActive);
    }

    [Fact]
    public void An_answer_comes_once_however_often_and_with_however_many_fingers_it_is_pressed()
    {
        Ask(MsgType.OkCancel);
        user.Wait(0.4f);
        Vector2 Middle(Button b)
        {
            // Takes the middle of the rect and not the transform's position, which would depend on
            // the pivot.
            var p = b.rectTransform.LocalToWorld(new(b.rectTransform.rect.center, 0));
            return new(p.X, p.Y);
        }
        Vector2 ok = Middle(MessagePopupUI.main!.btn_OK.button),
            cancel = Middle(MessagePopupUI.main.btn_Cancel.button);
        // Both fingers go down in one frame and up in another, each on its own button. Only the
        // first answer counts: Cancel in the same frame is dropped, and so is the later press
        // where Ok was.
        Input.FingerDown(0, ok);
        Input.FingerDown(1, cancel);
        Frames(1);
        Input.FingerUp(0, ok);
        Input.FingerUp(1, cancel);
        Frames(1);
        Input.FingerDown(0, ok);
        Frames(1);
        Input.FingerUp(0, ok);
        Frames(1);
        Assert.Equal([MsgID.Ok], answers);
    }

    [Fact]
    public void A_second_message_drops_the_first_and_a_callback_may_open_the_next()
    {
        Ask(MsgType.Ok);
        // Replacing the first message doesn't answer it, so answers is still empty after Ok. The
        // callback opens a third message during that very press, and the closing of the second
        // must not take the third with it.
        MessagePopupUI.Open(MsgType.Ok, _ => Ask(MsgType.OkCancel), "Other", "Text");
        user.Press("MessagePopupUI/Ok");
        Assert.Empty(answers);
        Assert.True(MessagePopupUI.main!.isActive);
        user.Press("MessagePopupUI/Cancel");
        Assert.Equal([MsgID.Cancel], answers);
    }

    [Fact]
    public void An_open_popup_follows_the_window()
    {
        Ask(MsgType.OkCancel);
        // The press is aimed after the resize, so Close has to be found and hit where the new
        // window size puts it.
        machine.windowSize = new(2000, 720);
        Frames(2);
        user.Press("MessagePopupUI/Close");
        Assert.Equal([MsgID.Cancel], answers);
    }

    /// <summary>
    /// A time of 0 stands for the default of 2 seconds; other times are taken as given.
    /// </summary>
    [Theory]
    [InlineData(0, 2)]
    [InlineData(3.5f, 3.5f)]
    public void A_toast_hides_after_its_time_and_then_runs_its_action_once(float time, float shown)
    {
        int runs = 0;
        // Adds 100 so that the action of the replaced toast would show in the sum: runs must be 1,
        // not 101.
        ToastPopupUI.Open("Dropped", () => runs += 100);
        ToastPopupUI.Open("Saved", () => runs++, time);
        // Looks 0.1 seconds before the end and then, 0.2 later, 0.1 seconds after it.
        user.Wait(shown - 0.1f);
        Assert.Equal("Saved", user.Read("ToastPopupUI/Message"));
        user.Wait(0.2f);
        Assert.Equal((false, 1), (ToastPopupUI.main!.isActive, runs));
    }

    [Fact]
    public void A_long_toast_breaks_its_lines()
    {
        // Sixty words make 359 characters, too many for one line: the box stops at a width of 720
        // and grows in height instead.
        ToastPopupUI.Open(string.Join(' ', Enumerable.Repeat("trade", 60)));
        Frames(2);
        var box = (RectTransform)ToastPopupUI.main!.txtMessage.transform.parent!;
        Assert.Equal(720, box.width);
        Assert.True(box.height > 80);
    }

    [Fact]
    public void A_toast_that_may_not_be_skipped_stays_under_the_finger_but_not_under_the_back_key()
    {
        int runs = 0;
        // The last two arguments make the toast block what lies below and forbid skipping it. A
        // press and Close(false) then leave it open, while the back key closes it and runs its
        // action.
        ToastPopupUI.Open("Wait", () => runs++, 60, true, false);
        Frames(1);
        user.Wait(0.4f);
        user.Press("Block");
        ToastPopupUI.Close(false);
        Assert.Equal((true, 0), (ToastPopupUI.main!.isActive, runs));
        Assert.True(UIManager.uiMainMgr!.Shuts());
        Assert.Equal((false, 1), (ToastPopupUI.main.isActive, runs));
        ToastPopupUI.Open("Again", () => runs++);
        // Close(true) drops the action together with the toast. At 50 frames a second, 200 frames
        // are 4 seconds, well past the default time, so a late run would show up.
        ToastPopupUI.Close(true);
        Frames(200);
        Assert.Equal(1, runs);
    }

    [Fact]
    public void A_press_ends_a_toast_and_reaches_what_lies_below_only_where_the_toast_does_not_block_it()
    {
        Ask(MsgType.OkCancel);
        // With true the toast swallows the press that ends it, and the message below gets no
        // answer. With false, further down, the same kind of press reaches the Ok button.
        ToastPopupUI.Open("Saved", 60, true);
        user.Wait(0.4f);
        user.Press("ToastPopupUI/Block");
        Assert.Equal((0, false), (answers.Count, ToastPopupUI.main!.isActive));
        ToastPopupUI.Open("Saved", 60, false);
        user.Press("MessagePopupUI/Ok");
        Assert.Equal([MsgID.Ok], answers);
    }

    [Fact]
    public void The_waiting_screen_stays_while_any_request_is_pending()
    {
        // Requests are counted. The screen is active from the first one, but go_Waiting appears
        // only after a delay of between 0.9 and 1.2 seconds, so short requests don't flicker.
        WaitingUI.Active(true);
        WaitingUI.Active(true);
        user.Wait(0.9f);
        Assert.False(WaitingUI.main!.go_Waiting.activeSelf);
        user.Wait(0.3f);
        Assert.True(WaitingUI.main.go_Waiting.activeSelf);
        WaitingUI.Active(false);
        Assert.Equal((1, true, true), (WaitingUI.main.activeCount, WaitingUI.main.isActive, WaitingUI.main.go_Waiting.activeSelf));
        Assert.True(UIManager.uiMainMgr!.Shuts());
        WaitingUI.Active(false);
        // One more release than there were requests: the count stops at 0 and doesn't turn
        // negative, which would swallow the next request.
        WaitingUI.Active(false);
        Assert.Equal((0, false, false), (WaitingUI.main.activeCount, WaitingUI.main.isActive, WaitingUI.main.go_Waiting.activeSelf));
        WaitingUI.Active(true);
        WaitingUI.Active(true);
        // Break ends the wait at once, however many requests are still counted.
        WaitingUI.Break();
        Assert.Equal((0, false), (WaitingUI.main.activeCount, WaitingUI.main.isActive));
    }

    [Fact]
    public void A_notice_stays_ten_seconds_at_least_and_a_new_one_starts_again()
    {
        NoticeUI.Active("Soon", 3);
        user.Wait(9);
        NoticeUI.Active("Now", 15);
        // The new notice is still read 14.5 seconds after its own call and gone at 15.5, so its
        // time runs from that call and not from the first notice's.
        user.Wait(14.5f);
        Assert.Equal("Now", user.Read("NoticeUI/Text"));
        user.Wait(1);
        Assert.False(NoticeUI.main!.isActive);

        // A presentation hides all panels, and with them ends the notice's time.
        NoticeUI.Active("Late", 10);
        MainUI.SetActive(false);
        user.Wait(1);
        MainUI.SetActive(true);
        // Longer than the notice's 10 seconds: one that lost its countdown while hidden and then
        // stayed up would be caught here.
        user.Wait(11);
        Assert.False(NoticeUI.main.isActive);
    }

    [Fact]
    public void A_tooltip_opens_on_a_press_tells_the_latest_text_and_goes_with_the_next_touch()
    {
        int items = 0;
        OnScreen(
            "Slot",
            go =>
            {
                go.AddComponent<RectTransform>();
                go.AddComponent<Image>();
                go.AddComponent<Button>()
                    .onClick.AddListener(() =>
                        ToolTipUI.Active(
                            UIManager.uiMainMgr!.gameObject.Find("Slot")!.rectTransform,
                            $"Item {++items}",
                            ToolTipUI.AlignType.Up
                        )
                    );
            }
        );
        user.Press("Slot");
        Assert.Equal("Item 1", user.Read("ToolTipUI/Text"));
        // This press is both the touch that ends the first tooltip and the click that opens the
        // second, so the new one must outlive it.
        user.Press("Slot");
        Assert.Equal("Item 2", user.Read("ToolTipUI/Text"));
        user.Wait(5.2f);
        Assert.False(ToolTipUI.main!.isActive);
        user.Press("Slot");
        // Hiding the object that a tooltip points at closes it within a frame, long before its 5
        // seconds are over.
        UIManager.uiMainMgr!.gameObject.Find("Slot")!.SetActive(false);
        Frames(1);
        Assert.False(ToolTipUI.main.isActive);
    }

    [Fact]
    public void A_tooltip_holds_all_lines_of_its_text()
    {
        var place = OnScreen("Place", go => go.AddComponent<RectTransform>()).rectTransform;
        // Covers one line, 240 characters that must wrap, real line breaks, and a backslash
        // followed by n, as table texts write a break.
        foreach (
            string text in new[]
            {
                "Short",
                string.Concat(Enumerable.Repeat("a long text ", 20)),
                $"{new string('m', 30)}\nsecond\nthird",
                $"{new string('m', 30)}\\nas in a table",
            }
        )
        {
            ToolTipUI.Active(place, text);
            Frames(1);
            var (box, words) = (ToolTipUI.main!.sprite_Desc.rectTransform.size, ToolTipUI.main.label_Desc);
            var needed = words.Measure(words.rectTransform.width);
            Assert.True(
                needed.Y <= words.rectTransform.size.Y && words.rectTransform.size.Y < box.Y,
                $"{text}: {needed} in {words.rectTransform.size} in {box}"
            );
            // Where the text has its own breaks, its height at the label's width must equal that
            // of Measure(0): the box is wide enough to add no further breaks.
            if (words.text.Contains('\n'))
                Assert.Equal(words.Measure(0).Y, needed.Y);
        }
    }
}

/*
 * Shows messages in scroll rows and takes the text of a new one. The owner sets the callbacks,
 * calls Init, and then calls Apply whenever the messages, the right to delete or the text in the
 * field change. Apply fills the rows at the end of the list by hand, and the scroll's
 * onItemUpdated has UpdateItems fill rows after that. A new message is checked here and handed to
 * the owner, while a row reports a delete by the message's own index.
 */
namespace Club;

/// <summary>A club's board: its messages, the newest at the bottom, and the field to write one.</summary>
public sealed class ClubChatListViewUI : UIBase
{
    const int titleText = 6000118,
        badMessageText = 6000120,
        lengthText = 6000121;

    public InfiniteScrollRect infiniteScroll = null!;
    public Unit.UnitScrollRectUI unit_scrollMessage = null!;
    public InputField inputField = null!;
    public Button button_Send = null!;
    public Text label_Length = null!;
    public GameObject root_Empty = null!;

    public Action<string>? onClickChangeSize,
        onClickInputMessage;
    public Action<long>? onClickDeleteMessage;

    /// <summary>A copy: the club's own list may change before the board is told.</summary>
    List<Message> messageList = [];
    int myAccountID;
    bool isPossibleDelete;

    public string inputMessage => inputField.text;
    bool isLengthRight => TextRule.message.IsPossibleTextLength(inputMessage);

    /// <summary>
    /// Call it once, since each call adds UpdateItems as a listener again.
    /// </summary>
    public override void Init()
    {
        inputField.characterLimit = TextRule.message.max;
        infiniteScroll.onItemUpdated.AddListener(UpdateItems);
    }

    /// <summary>
    /// The text replaces what is in the field, so a caller that wants to keep the user's typing
    /// must pass inputMessage back in.
    /// </summary>
    public void Apply(List<Message> msgList, int myID, bool possibleDelete, string inputMessage)
    {
        (messageList, myAccountID, isPossibleDelete) = ([.. msgList], myID, possibleDelete);
        inputField.text = inputMessage;
        UIUtil.SetActive(root_Empty, msgList.Count == 0);
        ApplyScroll();
        CheckInputValueLength();
    }

    void ApplyScroll()
    {
        // The window covers the last messages: with 8 rows in view and 20 messages start is 12 and
        // rows 12 to 19 are added; with 5 messages the subtraction gives -3, start is 0 and only 5
        // rows are added.
        int view = infiniteScroll.viewCount,
            total = messageList.Count,
            start = Math.Max(0, total - view);
        unit_scrollMessage.RemoveAll();
        infiniteScroll.OnStart(view, total);
        infiniteScroll.OnStartPage(start);
        for (int i = start; i < total; i++)
            UpdateItems(unit_scrollMessage.AddItem()!.rectTransform!, i);
        unit_scrollMessage.SetVerticalNormalizedPosition(0);
    }

    void UpdateItems(RectTransform item, int realIndex)
    {
        if (item.GetComponent<ClubChatListItemUI>() is not { } row)
            return;
        // The index counts from the oldest message in the copied list, not from the first row in
        // view.
        var message = messageList[realIndex];
        row.Apply(message, isPossibleDelete, message.userKey == myAccountID);
        // The row takes the handler as it is at this moment, so the owner has to set it before
        // Apply.
        row.onClickDeleteMessage = onClickDeleteMessage;
    }

    /// <summary>
    /// Apply calls this by hand after it has set the text, so the counter and the button fit a text
    /// that wasn't typed.
    /// </summary>
    public void CheckInputValueLength()
    {
        UIUtil.SetText(label_Length, $"({Manage.Utility.GetTextLength(inputMessage)}/{TextRule.message.max})");
        button_Send.interactable = isLengthRight;
    }

    /// <summary>Return sends, but only from the board's own field: a popup in front may be using the key.</summary>
    public void OnEndInput()
    {
        // While the last message is on its way the next one could not be sent, and would be lost.
        if (Input.WentDown(Key.Enter) && WaitingUI.main is not { isActive: true })
            OnClickInputMessage();
    }

    public void OnClickInputMessage()
    {
        string message = inputMessage;
        if (!TextRule.message.IsClean(message))
            ClubScene.Tell(titleText, badMessageText);
        else if (!isLengthRight)
            ClubScene.Tell(titleText, lengthText);
        else
        {
            // The field is emptied before the handler runs, so a refresh of the board during the
            // call, which passes the field's text back in, doesn't restore the message being sent.
            // The local copy is what gets sent or put back.
            RefreshInitUI();
            onClickInputMessage?.Invoke(message);
            // When a popup says that it couldn't be sent, it is kept for another try.
            if (MessagePopupUI.main is { isActive: true })
                inputField.text = message;
            else
                inputField.Focus();
        }
        inputField.FocusAgain();
    }

    void RefreshInitUI()
    {
        inputField.text = "";
        button_Send.interactable = false;
    }

    public void OnClickChangeSize() => onClickChangeSize?.Invoke(inputMessage);
}

public sealed class ClubChatListItemUI : UIBase
{
    public Button button_Delete = null!;
    public GameObject sprite_Background = null!;
    public Text label_Message = null!,
        label_Time = null!,
        label_UserName = null!;
    public Action<long>? onClickDeleteMessage;
    long index;

    public void Apply(Message message, bool isPossibleDelete, bool isMy)
    {
        // Kept for the delete button: it is the message's own index and doesn't depend on where
        // the row stands.
        index = message.index;
        UIUtil.SetActive(button_Delete, isPossibleDelete);
        UIUtil.SetActive(sprite_Background, isMy);
        int color = isMy ? ClubRowUI.ownColor : ClubRowUI.plainColor;
        UIUtil.SetColor(UIUtil.SetText(label_Message, message.message), color);
        // The time is given as a function, not as a finished text, so that it can be worked out
        // anew while the row is shown.
        UIUtil.SetColor(UIUtil.SetLiveText(label_Time, () => Manage.Utility.GetClanMessageWriteTimeText(message.writeTime)), color);
        UIUtil.SetColor(UIUtil.SetText(label_UserName, message.userName), color);
    }

    public void OnClickDeleteMessage() => onClickDeleteMessage?.Invoke(index);
}

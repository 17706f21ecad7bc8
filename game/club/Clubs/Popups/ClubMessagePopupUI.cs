/*
 * Shows a text with an OK button, a cancel button or both, and reports the answer to one callback.
 * Apply sets the texts, buttons and callback anew at each call, and either button ends in
 * OnMessage, which uses the callback once.
 */
namespace Club;

/// <summary>A notice or a question of the club screens. A new one replaces the old one.</summary>
public sealed class ClubMessagePopupUI : PopupUI
{
    public Text label_Message = null!;
    public MessagePopupUI.ButtonItem button_OK = new(),
        button_NO = new();
    const int okText = 1001001;
    dgMsgInvoke? onMessage;

    protected override int titleTID => 6000118;

    public void Apply(MsgType msgType, dgMsgInvoke? onMsg, int titleID, int messageID) =>
        Apply(msgType, onMsg, Manage.Utility.GetString(titleID), Manage.Utility.GetString(messageID));

    public void Apply(MsgType msgType, dgMsgInvoke? onMsg, string title, string message, int okID = okText)
    {
        // Replaces a callback still waiting, which then gets no answer.
        onMessage = onMsg;
        SetActive(true);
        // The type is a set of flags, so Ok and Cancel together show both buttons.
        button_OK.SetActive(msgType.HasFlag(MsgType.Ok));
        button_OK.SetLabel(Manage.Utility.GetString(okID));
        button_NO.SetActive(msgType.HasFlag(MsgType.Cancel));
        uiFrame.SetTitle(title);
        UIUtil.SetText(label_Message, message);
    }

    public void OnClickOK()
    {
        OnMessage(MsgID.Ok);
        AppSound.PlayUISound(UIEffectSound.Ok);
    }

    public void OnClickNO()
    {
        OnMessage(MsgID.Cancel);
        AppSound.PlayUISound(UIEffectSound.Cancel);
    }

    /// <summary>Hidden and forgotten first: the callback may open the popup again.</summary>
    void OnMessage(MsgID msgID)
    {
        SetActive(false);
        var callback = onMessage;
        // Done after the call, this would wipe the callback that a reopening Apply has just
        // stored.
        onMessage = null;
        callback?.Invoke(msgID);
    }
}

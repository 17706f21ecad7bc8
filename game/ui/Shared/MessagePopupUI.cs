/// <summary>A message with one or two buttons.</summary>
public static class MessagePopupUI
{
    [Flags]
    public enum MsgType { Ok = 1, Cancel = 2, OkCancel = 3, Buy = 7 }
    public enum MsgID { None, Ok, Cancel }
    public delegate void dgMsgInvoke(MsgID selMsgID);

    /// <summary>
    /// Answers Ok at once, whatever the buttons, so the callback has already run when Open returns.
    /// </summary>
    public static void Open(MsgType msgType, dgMsgInvoke? onMsg, string title, string msg, string? ok = null, string? cancel = null) => onMsg?.Invoke(MsgID.Ok);
}

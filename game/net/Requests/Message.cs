namespace Net;

/// <summary>Tells the user why the server refused.</summary>
public static class Message
{
    const int titleTID = 1100003,
        genericTID = 1100093;

    /// <summary>The servers have failed, and say no more.</summary>
    const int fault = 254;

    public static bool IsAlert(Result result) => PacketResultTBL.Find(PacketResultData.MakeKey(result.packet, result.server)) != null;

    /// <summary>True when all went well; else the user is told.</summary>
    public static bool Check(Result result)
    {
        if (result.isFailed)
            OnAlert(result);
        return result.isOK;
    }

    public static void OnAlert(Result result)
    {
        string title = Manage.Utility.GetString(titleTID);
        // Without a text for this code, the one that the message has for all.
        var row =
            PacketResultTBL.Find(PacketResultData.MakeKey(result.packet, result.server))
            ?? PacketResultTBL.Find(PacketResultData.MakeKey(result.packet, 0));
        if (row == null)
        {
            MessagePopupUI.Open(MsgType.Ok, null, title, Manage.Utility.GetStringFormat(genericTID, result.packet, result.server));
            return;
        }
        string text = Manage.Utility.GetStringFormat(row.msgTID, row.packet, row.result);
        // He can mend what most often stops them: a full disk.
        if (result.server == fault && KeptFile.Problem(Host.dataFolder) is { } problem)
            text += $"\n{problem}";
        var type = row.action == PacketResultData.Action.Select ? MsgType.OkCancel : MsgType.Ok;
        MessagePopupUI.Open(type, answer => OnAnswer(row, answer), title, text);
    }

    static void OnAnswer(PacketResultData row, MsgID answer)
    {
        switch (row.action)
        {
            case PacketResultData.Action.Break:
                AppMaster.ForceQuit();
                break;
            case PacketResultData.Action.None:
            case PacketResultData.Action.Select when answer == MsgID.Ok:
                if (row.moveCode > 0)
                    AppMove.Action(row.moveCode);
                break;
        }
    }
}

/*
 * Takes an invitation to a friendly match from its arrival to the answer. GProtocol.GX reads the
 * packet, FriendMatchingUI shows the host and the rules, and OnInviteAnswered then accepts or
 * refuses with the same invite. A cancel from the server closes that window.
 */
using Friend;
using Net;

partial class CProtocol
{
    [GlobalHandlers]
    static void RegisterFriends(PacketHandlerEx table)
    {
        table.Register(PROTOCOL_TYPE.E_EXERCISE_INVITE, OnRecv_E_EXERCISE_INVITE);
        table.Register(PROTOCOL_TYPE.E_EXERCISE_INVITE_CANCEL, OnRecv_E_EXERCISE_INVITE_CANCEL);
    }

    static void OnRecv_E_EXERCISE_INVITE_CANCEL(PacketReader reader)
    {
        GProtocol.GX.OnRecv_E_EXERCISE_INVITE_CANCEL(reader);
        FriendMatchingUI.Close();
    }

    static void OnRecv_E_EXERCISE_INVITE(PacketReader reader)
    {
        if (!Message.Check(GProtocol.GX.OnRecv_E_EXERCISE_INVITE(reader, out var invite)))
            return;
        if (!Friend.Utility.IsAbleFriendlyMatch())
        {
            // Answers without asking the user. The auto flag tells this refusal from one that the
            // user has chosen, which is sent with false.
            GProtocol.GX.OnSend_N_EXERCISE_INVITE_REFUSE(invite, auto: true);
            return;
        }
        var host = new User.Friend(invite.userKey, invite.userName, 0, 0, invite.teamTID);
        FriendMatchingUI.Open(isRecv: true, host, invite.countRule, invite.playInning, isAccepted => OnInviteAnswered(invite, isAccepted));
    }

    static void OnInviteAnswered(GProtocol.InviteInfo invite, bool isAccepted)
    {
        if (isAccepted)
        {
            invite.Accept();
            AppMove.Action(ContentsID._40010_Matching);
        }
        else
            GProtocol.GX.OnSend_N_EXERCISE_INVITE_REFUSE(invite, auto: false);
    }
}

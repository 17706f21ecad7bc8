/*
 * Shows one invitation at a time, to the guest with Accept and Decline or to the host with
 * Withdraw, and reports the outcome through a callback. Open leads to Apply, which ends an earlier
 * invitation, stores the new one and starts the timer. Buttons and timer meet in Answer, which
 * calls the callback and then OnClose; Close goes straight to OnClose, so the callback hears
 * nothing. The fields belong to the open invitation and are cleared with it.
 */
using System.Collections;
using Match;

namespace Friend;

/// <summary>An invitation to a friendly match with its countdown: the guest accepts or declines it, the host may withdraw it.</summary>
public sealed class FriendMatchingUI : UIBase
{
    const int acceptText = 4010201,
        declineText = 4010202,
        withdrawInvitationText = 4010203,
        invitesYouText = 4010205,
        waitingForAnswerText = 4010206,
        invitationIsWithdrawnText = 4010207,
        invitationIsDeclinedText = 4010208;

    const UI eUI = UI.FriendMatchingUI;
    const float firstStepSeconds = 0.1f;

    /// <summary>The guest's clock runs a little fast, so that his refusal comes before the host gives up.</summary>
    const float guestStepSeconds = 0.98f,
        hostStepSeconds = 1;

    static readonly UIResc uiResc = new("UIs/Friend", "FriendMatchingUI");

    /// <summary>
    /// The guest uses root_Accept with label_Sec and label_Info, the host root_Cancel with
    /// label_Sec2 and label_Info2.
    /// </summary>
    public GameObject root_Accept = null!,
        root_Cancel = null!;
    public Text label_Sec = null!,
        label_Info = null!,
        label_Accept = null!,
        label_Refuse = null!,
        label_Sec2 = null!,
        label_Info2 = null!,
        label_Cancel = null!;
    public Unit.UnitTeamUI unit_Team = null!;

    Routine? waitingTimer;
    bool isRecv;
    User.Friend? friend;
    Action<bool>? action;

    static int waitingTime => CommonConfigTBL.GetValue(CommonConfigType.FriendlyMatch_AcceptTime);

    /// <param name="action">Takes the answer, once: true when the invitation was accepted.</param>
    public static void Open(bool isRecv, User.Friend friend, BallCountRule rule, int inning, Action<bool> action) =>
        MainUI.ActiveUI<FriendMatchingUI>(eUI, uiResc)?.Apply(isRecv, friend, rule, inning, action);

    /// <summary>Ends it without an answer.</summary>
    public static void Close() => MainUI.GetUI<FriendMatchingUI>(eUI)?.OnClose();

    public override void Init()
    {
        base.Init();
        UIUtil.SetText(label_Accept, acceptText);
        UIUtil.SetText(label_Refuse, declineText);
        UIUtil.SetText(label_Cancel, withdrawInvitationText);
    }

    /// <summary>An open invitation is declined or withdrawn first, unless the new one only repeats it.</summary>
    void Apply(bool isRecv, User.Friend friend, BallCountRule rule, int inning, Action<bool> action)
    {
        // A repeated invitation drops the old callback unanswered, as the new one takes its place.
        // With nothing open friend is null, so the other branch runs, but it finds no action to
        // call and merely resets the panel.
        if (this.friend?.userKey == friend.userKey && this.isRecv == isRecv)
            OnClose();
        else
            Answer(false);
        // Either branch has hidden the panel and cleared the fields, so showing it, storing the
        // new values and starting the timer have to come afterwards.
        SetActive(true);
        (this.isRecv, this.friend, this.action) = (isRecv, friend, action);
        waitingTimer = StartRoutine(OnTimer(isRecv));
        UIUtil.SetActive(root_Accept, isRecv);
        UIUtil.SetActive(root_Cancel, !isRecv);
        UIUtil.SetText(
            isRecv ? label_Info : label_Info2,
            isRecv ? invitesYouText : waitingForAnswerText,
            friend.userName,
            Utility.GetActionPlayText(rule, inning)
        );
        unit_Team.Apply(friend.teamTID);
    }

    IEnumerator OnTimer(bool isRecv)
    {
        var label = isRecv ? label_Sec : label_Sec2;
        int count = waitingTime;
        UIUtil.SetText(label, count.ToString());
        yield return Wait.Seconds(firstStepSeconds);
        // With a waiting time of 30 the label shows 30 for 0.1 seconds and then 29 down to 0. That
        // takes the guest 0.1 + 30 * 0.98 = 29.5 seconds and the host 30.1.
        while (count-- > 0)
        {
            UIUtil.SetText(label, count.ToString());
            yield return Wait.Seconds(isRecv ? guestStepSeconds : hostStepSeconds);
        }
        // Running out of time counts as declining for the guest and as withdrawing for the host,
        // toast included.
        Shuts();
    }

    public override bool Shuts()
    {
        if (isRecv)
            OnRefuse();
        else
            OnCancel();
        return true;
    }

    public void OnAccept() => Answer(true);

    public void OnRefuse()
    {
        Toast.Show(invitationIsDeclinedText);
        Answer(false);
    }

    public void OnCancel()
    {
        Toast.Show(invitationIsWithdrawnText);
        Answer(false);
    }

    void Answer(bool isAccepted)
    {
        // The callback has to be called before OnClose, which clears it.
        action?.Invoke(isAccepted);
        OnClose();
    }

    void OnClose()
    {
        // A timer left running would end in Shuts and answer a later invitation. Clearing action
        // also keeps a second click from answering twice.
        waitingTimer?.Stop();
        (waitingTimer, friend, action, isRecv) = (null, null, null, false);
        SetActive(false);
    }
}

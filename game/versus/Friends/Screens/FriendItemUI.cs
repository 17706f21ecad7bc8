/*
 * Fills one recycled row of a user list and reports its buttons. FriendListUI calls Adjust for the
 * kind of list and the callback, then Apply for the user. A click goes through OnAction to that
 * callback together with the user, and ListScene decides what to do with it.
 */
namespace Friend.UIs;

/// <summary>The buttons that a row can have.</summary>
public enum ActID
{
    /// <summary>
    /// ListScene answers Lineup itself for each kind of list; the other values go to the OnAction
    /// of the tab.
    /// </summary>
    Lineup,
    Match,
    Delete,
    Request,
    Cancel,
    Confirm,
    Refuse,
}

/// <summary>A user in one of the lists.</summary>
public sealed class FriendItemUI : RecyclingListViewItem
{
    const int rosterText = 4010005,
        playText = 4010006,
        addFriendText = 4010007,
        acceptText = 4010008,
        onlineText = 4010009,
        sAgoText = 4010010,
        minAgoText = 4010011,
        hAgoText = 4010012,
        dAgoText = 4010013,
        withdrawText = 4010047;

    /// <summary>The buttons of one kind of list.</summary>
    public sealed class TypeRootUI
    {
        public Group.Type type;
        public GameObject root = null!;
    }

    /// <summary>
    /// Exclusive upper bounds in GetConnectStateText, where integer division drops the rest: 59 is
    /// still shown in seconds, 60 gives 1 minute, 7199 gives 1 hour and 86400 gives 1 day. Anything
    /// below 1 counts as online.
    /// </summary>
    const int minute = 60,
        hour = 60 * minute,
        day = 24 * hour;

    /// <summary>
    /// The position is the index of the label in unit_Strings, so a new order here would put the
    /// texts on other buttons.
    /// </summary>
    static readonly int[] buttonTexts = [rosterText, playText, addFriendText, acceptText, withdrawText];

    public Unit.UnitStringUI unit_Strings = null!;
    public Unit.UnitUserUI unit_User = null!;
    public Unit.UnitTeamUI unit_Team = null!;
    public Tarq.UI.UISprite sprite_Connect = null!;
    public Tarq.UI.UILabel label_Connect = null!;
    public List<TypeRootUI> unit_TypeRoots = [];

    Action<User.Friend, ActID>? action;

    public User.Friend? friend { get; private set; }

    protected override void OnWake()
    {
        base.OnWake();
        foreach (var (i, textID) in buttonTexts.Index())
            unit_Strings.SetString(i, textID);
    }

    public void Adjust(Group.Type type, Action<User.Friend, ActID>? action)
    {
        this.action = action;
        // A recycled row may last have served another kind of list, so each root is switched on or
        // off, not just the matching one.
        foreach (var buttons in unit_TypeRoots)
            UIUtil.SetActive(buttons.root, buttons.type == type);
    }

    public void Apply(User.Friend friend)
    {
        this.friend = friend;
        unit_User.Apply(friend.account);
        unit_Team.Apply(friend.teamTID);
        UIUtil.UpdateState(sprite_Connect, friend.isConnect ? 1 : 0);
        UIUtil.UpdateState(label_Connect, friend.isConnect ? 1 : 0);
        // Passed as a function and not as a finished string, so that each call reads secondsAway
        // again and the text can move on without another Apply.
        UIUtil.SetLiveText(label_Connect, () => GetConnectStateText(friend.secondsAway));
    }

    /// <param name="seconds">Since the user has left.</param>
    public static string GetConnectStateText(int seconds) =>
        seconds switch
        {
            < 1 => Manage.Utility.GetString(onlineText),
            < minute => Manage.Utility.GetStringFormat(sAgoText, seconds),
            < hour => Manage.Utility.GetStringFormat(minAgoText, seconds / minute),
            < day => Manage.Utility.GetStringFormat(hAgoText, seconds / hour),
            _ => Manage.Utility.GetStringFormat(dAgoText, seconds / day),
        };

    public void OnClickLineup() => OnAction(ActID.Lineup);

    public void OnClickMatch() => OnAction(ActID.Match);

    public void OnClickDelete() => OnAction(ActID.Delete);

    public void OnClickRequest() => OnAction(ActID.Request);

    public void OnClickCancel() => OnAction(ActID.Cancel);

    public void OnClickConfirm() => OnAction(ActID.Confirm);

    public void OnClickRefuse() => OnAction(ActID.Refuse);

    void OnAction(ActID act)
    {
        AppSound.PlayUISound(UIEffectSound.Select);
        // A row that has not yet been given a user plays the sound but reports nothing.
        if (friend != null)
            action?.Invoke(friend, act);
    }
}

/*
 * Draws a group of users into a recycling scroll list, with a sort order, a count and a text for
 * an empty list. Apply stores the group and fills the list from the top, while Refresh and a
 * change of order redraw the stored group in place. The scroll list asks UpdateItem for each row
 * by index, so the group must be stored and sorted before the scroll list is touched.
 */
namespace Friend.UIs;

/// <summary>A list of users with its count and its order.</summary>
public sealed class FriendListUI : Component
{
    const int recentlyOnlineFirstText = 4010014,
        longestAwayFirstText = 4010015,
        firstEmptyText = 4010016,
        friendsText = 4010020,
        requestsSentText = 4010021,
        requestsReceivedText = 4010022;

    public RecyclingListView scroll = null!;
    public Text text_Empty = null!,
        text_Count = null!;
    public Dropdown dropdown_Sort = null!;

    Group? group;
    Action<User.Friend, ActID>? action;
    /// <summary>
    /// Outlives Apply, so the next group is shown in the order that the user chose last.
    /// </summary>
    bool isReverse;

    public void InitUIs()
    {
        scroll.ItemCallback ??= UpdateItem;
        dropdown_Sort.Fill([Manage.Utility.GetString(recentlyOnlineFirstText), Manage.Utility.GetString(longestAwayFirstText)], ChangeSort);
    }

    public void Apply(Group group, Action<User.Friend, ActID> action)
    {
        (this.group, this.action) = (group, action);
        Draw(reset: true);
    }

    /// <summary>The list stays where it was scrolled to.</summary>
    public void Refresh() => Draw(reset: false);

    void ChangeSort(int option)
    {
        // Follows the order of the options in InitUIs: 0 puts the recently online first, 1 those
        // longest away.
        isReverse = option > 0;
        Refresh();
    }

    void Draw(bool reset)
    {
        // The order can be changed before the first group has come; the choice is then kept for
        // its Apply.
        if (group == null)
            return;
        SetScroll(group, reset);
        SetEmpty(group);
        SetCount(group);
    }

    void UpdateItem(RecyclingListViewItem item, int index)
    {
        // An index past the end of the group leaves the row as it is.
        if (item is not FriendItemUI row || group?.friends.ElementAtOrDefault(index) is not { } friend)
            return;
        row.Adjust(group.type, action);
        row.Apply(friend);
    }

    void SetScroll(Group shown, bool reset)
    {
        // UpdateItem reads the friends by index, so the order has to be settled before the rows
        // are filled.
        shown.Sort(isReverse);
        // Without rows yet, there is nothing to fill again.
        if (reset || scroll.childItem == null)
        {
            scroll.Clear();
            scroll.Count = shown.friendCount;
        }
        else
            scroll.OnRefresh(shown.friendCount);
    }

    void SetEmpty(Group shown)
    {
        // The text is found by adding the type's number, so a type with value 2 takes 4010018. The
        // texts must stand in the order of Group.Type, and a value of 4 would already run into
        // friendsText.
        UIUtil.SetText(text_Empty, firstEmptyText + (int)shown.type);
        UIUtil.SetActive(text_Empty, shown.friendCount == 0);
    }

    void SetCount(Group shown)
    {
        // For types other than the two request lists the user's own friends are counted against
        // their limit. The recommendations tab thus shows how many friends he has, not how many
        // users are recommended.
        var (textID, counted, limit) = shown.type switch
        {
            Group.Type.InviteSent => (requestsSentText, shown, CommonConfigType.Friend_Max_Send),
            Group.Type.InviteRecv => (requestsReceivedText, shown, CommonConfigType.Friend_Max_Receive),
            _ => (friendsText, FriendManager.Inst.userGroup, CommonConfigType.Friend_Max_Resist),
        };
        UIUtil.SetText(text_Count, textID, counted.friendCount, CommonConfigTBL.GetValue(limit));
    }
}

static class Dropdowns
{
    /// <summary>Gives a drop-down its options, with the first one chosen.</summary>
    public static void Fill(this Dropdown dropdown, List<string> options, Action<int> onChange)
    {
        dropdown.ClearOptions();
        dropdown.AddOptions(options);
        // AddListener adds to the listeners already there, so filling the same drop-down twice
        // with one handler would call it twice per change.
        dropdown.onValueChanged.AddListener(onChange);
    }
}

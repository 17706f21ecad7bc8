namespace Friend;

/// <summary>A list of other users, each at most once.</summary>
public sealed class Group(int capacity, Group.Type type)
{
    public enum Type
    {
        Friend,
        Invite,
        InviteSent,
        InviteRecv,
        Max,
    }

    ExpireTimer timer;

    public List<User.Friend> friends { get; } = new(capacity);
    public Type type { get; private set; } = type;
    public int friendCount => friends.Count;

    /// <summary>The server may be asked for a new list.</summary>
    public bool expired => timer.isExpire || friendCount == 0;

    /// <summary>What is left of the cool-down.</summary>
    public int seconds => timer.isExpire ? 0 : (int)timer.totalSeconds;

    public void Add(User.Friend friend)
    {
        Remove(friend.userKey);
        friends.Add(friend);
    }

    User.Friend? Find(int key) => friends.Find(friend => friend.userKey == key);

    public User.Friend? Remove(int key)
    {
        var found = Find(key);
        if (found != null)
            friends.Remove(found);
        return found;
    }

    public bool Exists(int key) => Find(key) != null;

    public bool Exists(string name) => friends.Exists(friend => friend.userName == name);

    /// <summary>Who was here last stands first. Equals go by their key, so that they keep their places from one redraw to the next.</summary>
    public void Sort(bool reverse) =>
        friends.Arrange(
            static (left, right) => User.Friend.Compare(left, right) is not 0 and var order ? order : left.userKey - right.userKey,
            !reverse
        );

    public void Clear() => friends.Clear();

    /// <param name="refresh">Starts the cool-down.</param>
    public void Reset(Type type, bool refresh)
    {
        Clear();
        this.type = type;
        if (refresh)
            timer.Active(Math.Max(1, CommonConfigTBL.GetValue(CommonConfigType.Friend_RefreshTime)));
    }
}

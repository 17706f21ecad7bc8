using Friend;

/// <summary>The user's friends, and the friendly match that he prepares or plays.</summary>
public sealed class FriendManager : Singleton<FriendManager>
{
    const int capacity = 20;

    FriendManager() { }

    /// <summary>The user's friends.</summary>
    public Group userGroup { get; } = new(capacity, Group.Type.Friend);

    /// <summary>The recommended users, kept until their cool-down ends.</summary>
    public Group saveGroup { get; } = new(capacity, Group.Type.Invite);

    /// <summary>The list of the moment: a search result, or the requests that were sent or received.</summary>
    public Group tempGroup { get; } = new(capacity, Group.Type.Max);

    /// <summary>It stays after the match, for the result pages.</summary>
    public MatchInfo? matchInfo { get; private set; }

    static int maxFriends => CommonConfigTBL.GetValue(CommonConfigType.Friend_Max_Resist);
    public bool isFull => userGroup.friendCount >= maxFriends;

    public void SetMatch(MatchInfo? info) => matchInfo = info;

    public void Cleanup()
    {
        saveGroup.Clear();
        tempGroup.Clear();
    }
}

/// <summary>The user's friends, and the friendly match that he prepares.</summary>
public sealed class FriendManager : Singleton<FriendManager>
{
    FriendManager() { }

    // TODO(later): keep the friendly match that is being played.
    public void SetMatch(object? match) { }
}

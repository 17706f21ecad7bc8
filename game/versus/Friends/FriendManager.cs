/// <summary>The user's friends, and the friendly match that he prepares.</summary>
public sealed class FriendManager : Singleton<FriendManager>
{
    FriendManager() { }
}

/// <summary>The user's club, and the clubs last listed.</summary>
public sealed class ClubManager : Singleton<ClubManager>
{
    ClubManager() { }

    public bool Initialize() => true;

    public void Destroy() { }
}

/// <summary>Owns the user's season.</summary>
public sealed class SeasonManager : Singleton<SeasonManager>
{
    SeasonManager() { }

    public void Initialize() { }

    public void Destroy() { }
}

/// <summary>What the client knows of both ways to play against others.</summary>
public sealed class VersusManager : Singleton<VersusManager>
{
    VersusManager() { }

    public void Initialize() { }
    public void Destory() { }
}

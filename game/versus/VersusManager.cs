/// <summary>What the client knows of both ways to play against others.</summary>
public sealed class VersusManager : Singleton<VersusManager>
{
    VersusManager() { }

    public Versus.Simul simul { get; private set; } = null!;
    public Versus.Action action { get; private set; } = null!;

    public void Initialize() => (simul, action) = (new(), new());

    public void Destory() => (simul, action) = (null!, null!);
}

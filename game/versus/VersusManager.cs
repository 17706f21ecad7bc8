/// <summary>What the client knows of both ways to play against others.</summary>
public sealed class VersusManager : Singleton<VersusManager>
{
    VersusManager() { }

    public Versus.Simul simul { get; private set; } = null!;
    public Versus.Action action { get; private set; } = null!;
    public Match.DataManager? dataMgr { get; private set; }

    public void Initialize() => (simul, action, dataMgr) = (new(), new(), new(GameMode.NetworkMatch_Simul));

    public void Destory() => (simul, action, dataMgr) = (null!, null!, null);
}

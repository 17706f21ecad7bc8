namespace Match;

/// <summary>What the server granted for a match. Each mode has its own kind of record.</summary>
public sealed class GameReward
{
    public object? grInfo { get; private set; }
    public bool isValid => grInfo != null;

    public void Clear() => grInfo = null;

    public void SetReward(object? grInfo) => this.grInfo = grInfo;

    public void CopyTo(GameReward obj) => obj.grInfo = grInfo;

    public override string ToString() => grInfo?.ToString() ?? "REWARD( invalid )";
}

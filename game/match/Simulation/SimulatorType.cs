namespace Match;

/// <summary>Auto keeps actors for batters and runners and books their outs; Max does neither.</summary>
public enum SimulatorType
{
    Auto,
    Max,
}

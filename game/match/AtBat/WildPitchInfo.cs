namespace Match;

/// <summary>A pitch that gets past the catcher: where the loose ball starts, its angles in degrees and its force.</summary>
public struct WildPitchInfo
{
    public bool active;
    public float lh;
    public float lr;
    public float power;
    public Vector3 pos;

    public void Reset() => this = default;

    public override readonly string ToString() => $"WP({active}), LH({lh}), LR({lr}), PW({power}), POS({pos:F3})";
}

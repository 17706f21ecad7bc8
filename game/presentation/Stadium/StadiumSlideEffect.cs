/// <summary>The clouds of dust at the bases, one for each way of sliding in.</summary>
public sealed class StadiumSlideEffect : Component
{
    public enum Type
    {
        _2BHeadFirst,
        _2BLegFirst,
        _3BHeadFirst,
        _3BLegFirst,
        _HBHeadFirst,
        _HBLegFirst,
    }

    /// <summary>By <see cref="Type"/>.</summary>
    public GameObject?[] goEffects = [];

    public void SetActive(Type effectType, bool bActive) => goEffects.ElementAtOrDefault((int)effectType)?.SetActive(bActive);

    public void AllInActive()
    {
        foreach (var effect in goEffects)
            effect?.SetActive(false);
    }
}

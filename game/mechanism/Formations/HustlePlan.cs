namespace Tarq.Mechanism;

/// <summary>An infielder's try for a ball that another will field.</summary>
/// <param name="hustlePos">Where he goes for the ball.</param>
/// <param name="hustlePlayerPos">How far he gets.</param>
/// <param name="ballTime">When he meets the ball.</param>
/// <param name="TexasFlyHustle">He goes back for a bloop.</param>
public readonly record struct HustlePlan(Vector3 hustlePos, Vector3 hustlePlayerPos, float ballTime, bool TexasFlyHustle);

/*
 * Sends each write through Running, so that it is silently dropped when the actor, its animator or
 * an active state is missing, while reads ask the animator even when it is disabled.
 */
namespace Tarq.Mechanism;

/// <summary>Guarded access to an actor's animator parameters. Writes need an animator that is running.</summary>
public static class AniParamFunc
{
    static Animator? Running(Actor? actor) => actor?.animator is { isActiveAndEnabled: true } animator ? animator : null;

    /// <summary>
    /// A result of -1 may mean a missing animator or a parameter that really holds -1.
    /// </summary>
    public static int GetInt(Actor? actor, string name) => actor?.animator?.GetInt(name) ?? -1;

    public static float GetFloat(Actor? actor, string name) => actor?.animator?.GetFloat(name) ?? -1;

    public static bool GetBool(Actor? actor, string name) => actor?.animator?.GetBool(name) ?? false;

    public static void SetBool(Actor? actor, string name, bool value) => Running(actor)?.SetBool(name, value);

    public static void SetInt(Actor? actor, string name, int value) => Running(actor)?.SetInt(name, value);

    public static void SetFloat(Actor? actor, string name, float value) => Running(actor)?.SetFloat(name, value);

    /// <summary>
    /// A dropped trigger is not stored here, so it will not fire once the animator is enabled
    /// again.
    /// </summary>
    public static void SetTrigger(Actor? actor, string name) => Running(actor)?.SetTrigger(name);

    public static void ResetTrigger(Actor? actor, string name) => Running(actor)?.ResetTrigger(name);

    public static void CrossFadeInFixedTime(
        Actor? actor,
        string stateName,
        float fixedTransitionDuration,
        int layer = 0,
        float fixedTimeOffset = 0
    ) => Running(actor)?.CrossFade(stateName, fixedTransitionDuration, layer, fixedTimeOffset);

    public static void ClearTriggers(Actor? actor) => Running(actor)?.ResetTriggers();
}

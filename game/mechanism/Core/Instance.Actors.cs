/*
 * Applies animation parameters, visibility, placement and pausing to the people on the field.
 * Calls for one person take a role, which GetActor resolves anew each time, so they reach whoever
 * fills that role at the moment. Calls for everyone walk the actor registry instead, which also
 * holds players without a current role on the field. Umpires and coaches are not in that registry
 * and are reached through their own managers.
 */
namespace Tarq.Mechanism;

// Animating, showing, placing and pausing actors. A missing actor is ignored.
public static partial class Instance
{
    public static void SetParameterInt(E_PLAYER_POSITION pos, string param, int value) => AniParamFunc.SetInt(GetActor(pos), param, value);

    public static void SetParameterBool(E_PLAYER_POSITION pos, string param, bool value) =>
        AniParamFunc.SetBool(GetActor(pos), param, value);

    public static void SetParameterTrigger(E_PLAYER_POSITION pos, string param, bool resetOther)
    {
        var actor = GetActor(pos);
        // Old triggers are cleared before the new one is set; in the other order the new one could
        // be wiped as well. Fielders lose only the two situation triggers, so their other pending
        // triggers survive, while everyone else goes through ClearTriggers.
        if (resetOther && Utility.IsDefenser(pos))
            ResetTrigger_Defense(pos);
        else if (resetOther)
            AniParamFunc.ClearTriggers(actor);
        AniParamFunc.SetTrigger(actor, param);
    }

    static void ResetTrigger(E_PLAYER_POSITION pos, string param) => AniParamFunc.ResetTrigger(GetActor(pos), param);

    static void ResetTrigger_Defense(E_PLAYER_POSITION pos)
    {
        ResetTrigger(pos, nameof(E_PARAMETER_DEFENDER.tSituationP));
        ResetTrigger(pos, nameof(E_PARAMETER_DEFENDER.tSituationC));
    }

    /// <param name="runnerExeption">Leaves the runners on base and the coaches as they are.</param>
    public static void SetAllActorActive(bool active, bool runnerExeption)
    {
        ForEachActor(actor =>
        {
            if (!(runnerExeption && actor.isRunner))
                actor.SetActive(active);
        });
        if (!runnerExeption)
            Inst.coachManager?.SetActiveCoach(active);
    }

    /// <summary>
    /// The pattern fails on null, so a missing actor, model or body counts as inactive.
    /// </summary>
    public static bool IsActorActive(E_PLAYER_POSITION p) => GetActor(p)?.model?.gameObject is { activeSelf: true };

    public static void SetActorActive(E_PLAYER_POSITION p, bool active) => GetActor(p)?.SetActive(active);

    public static void SetActorActive(Actor? actor, bool active) => actor?.SetActive(active);

    /// <summary>He faces the outfield, or home plate when reversed.</summary>
    public static void SetActorPosAndResetRotate(Actor? actor, Vector3 pos, bool reverseRotate) =>
        SetActorPosAndRotate(actor, pos, reverseRotate ? Vec.LookRotation(-Vector3.UnitZ) : Quaternion.Identity);

    static void SetActorPosAndRotate(Actor? actor, Vector3 pos, Quaternion rot)
    {
        actor?.model?.SetPosition(pos);
        actor?.model?.SetRotation(rot);
    }

    /// <summary>
    /// Stops actors, umpires and coaches only. Before Initialize or after Destroy it does nothing,
    /// since the registry and the managers are null.
    /// </summary>
    public static void Pause()
    {
        ForEachActor(static actor => actor.Pause());
        Inst.judgeManager?.Pause();
        Inst.coachManager?.Pause();
    }

    /// <summary>
    /// Has to cover the same three groups as Pause; a group added to only one of them would stay
    /// frozen or never stop.
    /// </summary>
    public static void UnPause()
    {
        ForEachActor(static actor => actor.UnPause());
        Inst.judgeManager?.UnPause();
        Inst.coachManager?.UnPause();
    }

    // Nothing in the game uses these.
    public static void UpdateActor() => ForEachActor(static actor => actor.Update());

    public static void ResetTrigger_Offense(E_PLAYER_POSITION pos)
    {
        ResetTrigger(pos, nameof(atk_common.tEvent));
        ResetTrigger(pos, nameof(atk_common.tCurrBatter));
    }
}

/*
 * Joins the helpers that make up a player's look and gives the game one object to command. Setting
 * ties it to an ActorObject and sets up each helper on that actor's body; Remove undoes this, and
 * has to run before another body is taken on. In between, RepositionFootStep keeps shadow and
 * marks under the pelvis, and the other methods pass a change of role, gear, dirt or effect to the
 * helper concerned.
 */
using Match;
using Tarq.Mechanism;

/// <summary>The visible body of one player: equipment, shadow, power effects, marks and dirt.</summary>
public sealed partial class PlayerObject : ActorGraphic
{
    readonly Model model = new();
    readonly Shadow shadow = new();
    readonly Effects effects = new();
    readonly NameMark nameMark = new();
    readonly ErrorMark errorMark = new();
    readonly Dirty dirty = new();
    /// <summary>
    /// Null before Setting and after Remove. The body is then null too, and the hand counts as
    /// right.
    /// </summary>
    ActorObject? aObj;

    GameObject? goPlayer => aObj?.gameObject;
    bool isLeftHand => aObj?.isLeftHand ?? false;
    public PlayerParts? playerParts => model.parts;

    public void Setting(ActorObject? aObj, int uPlayerID, int cardTID, int uniformTID, bool isLeftHand, E_PLAYER_POSITION playerRole)
    {
        // Comes first, because goPlayer in the lines below is read from it.
        this.aObj = aObj;
        model.Setting(goPlayer, uPlayerID, cardTID, uniformTID, isLeftHand, playerRole);
        shadow.Setting(goPlayer, playerRole, isLeftHand);
        effects.Setting(goPlayer);
        nameMark.Setting(goPlayer);
        errorMark.Setting(goPlayer);
        dirty.Setting(goPlayer);
        // Forced, so that marks still hidden also start in the right place.
        RepositionFootStep(true);
    }

    public void Remove()
    {
        aObj = null;
        model.Remove();
        shadow.Remove();
        effects.Remove();
        nameMark.Remove();
        errorMark.Remove();
        dirty.Remove();
    }

    /// <summary>Where his name floats; null for nowhere.</summary>
    public Vector3? nameCardPlace => nameMark.place;

    /// <summary>What cameras aim at.</summary>
    public GameObject? GetBody() => aObj?.body;

    /// <summary>Moves shadow and marks under the pelvis; hidden ones only when forced.</summary>
    public void RepositionFootStep(bool force)
    {
        // Without a pelvis object shadow and marks stay where they are.
        if (aObj?.footStep_byPelvis is not { } pelvis)
            return;
        var p = pelvis.transform.position;
        shadow.Reposition(p.X, p.Y, p.Z, force);
        nameMark.Reposition(p.X, p.Y, p.Z, force);
        errorMark.Reposition(p.X, p.Y, p.Z, force);
    }

    /// <param name="height">Null keeps the object's own.</param>
    static void Place(GameObject? mark, float x, float? height, float z, bool force)
    {
        // Hidden marks are skipped to save the move, so one that is shown later stands at its old
        // place until the next call.
        if (mark != null && (force || mark.activeInHierarchy))
            mark.transform.position = new(x, height ?? mark.transform.position.Y, z);
    }

    public void SwitchPartsRole(E_PLAYER_POSITION role)
    {
        model.SwitchPartsRole(role, isLeftHand);
        // The shadow goes with the role, since the pitcher has a different one.
        RefreshShadow(role);
    }

    public void SwitchBatter2RunnerParts()
    {
        model.SwitchBatter2Runner();
        // Any role but the pitcher's would give the same shadow, so this also serves a runner
        // bound for another base.
        RefreshShadow(E_PLAYER_POSITION.ePP_RUNNER_1B);
    }

    /// <summary>
    /// Not two halves of one switch: true equips him in full as catcher again, shadow included,
    /// while false only has the parts left out for the camera and leaves the shadow alone.
    /// </summary>
    public void ActiveCacherParts_Camera(bool active)
    {
        if (active)
            SwitchPartsRole(E_PLAYER_POSITION.ePP_C);
        else
            model.ExceptActiveParts_Camera(E_PLAYER_POSITION.ePP_C, isLeftHand, false);
    }

    public void RefreshShadow(E_PLAYER_POSITION role) => shadow.Apply(role, isLeftHand);

    /// <summary>
    /// Like the three methods below, does nothing until Setting has made the parts.
    /// </summary>
    public void ActiveRunnerHelmet(bool active) => playerParts?.ActiveParts(partsType.helmet, active);

    public void ActiveCatcherHelmet(bool active) => playerParts?.ActiveParts(partsType.catcher_helmet, active);

    public void ActiveDefenderCap(bool active) => playerParts?.ActiveParts(partsType.cap, active);

    public void ActiveHair(bool active) => playerParts?.ActiveParts(partsType.hair, active);

    /// <summary>
    /// The hand decides which bat is returned.
    /// </summary>
    public GameObject? GetBat() => playerParts?.BatObject(isLeftHand);

    public GameObject? GetHelmetObject() => playerParts?.HelmetObject();

    public GameObject? GetCatcherHelmetObject() => playerParts?.CatcherHelmetObject();

    public GameObject? GetCapObject() => playerParts?.CapObject();

    /// <summary>
    /// Adds to the dirt he already has; only ClearDirty or a new Setting after Remove takes it off.
    /// </summary>
    public void ActiveHeadFirstDirty() => dirty.SetDirty(DirtyType.HeadFirst);

    public void ActiveLegFirstDirty() => dirty.SetDirty(DirtyType.LegFirst);

    public void ActiveErrorMark(CarelessPitchType type) => errorMark.Active(type);

    /// <summary>
    /// Hangs the powder on the throwing hand each time, also when switching it off. Without a hand
    /// it stays where it last hung.
    /// </summary>
    public void ActivePitchPowerEffect(bool active) => effects.Active(EffectType.powder_P, active, aObj?.throwHand);

    /// <summary>
    /// Needs the bat of the hand in use, so it is looked up at each call.
    /// </summary>
    public void ActiveHitPowerEffect(bool active) => effects.Active(EffectType.powder_B, active, GetBat());

    // Nothing in the game uses these.
    public PlayerBiped? playerBiped => model.biped;

    public void ClearDirty() => dirty.SetDirty(DirtyType.None);
}

/*
 * Fills the placeholder clips of an actor's override controller with clips of his own. SetActor
 * has to come first, since animator and override controller are reached through the actor.
 * SetReplaceMotion marks a changed form in isRefresh, and ReplaceAnimation clears that mark, finds
 * the form, maps its clips by role and rebinds the animator. Cut-scene motions take a separate
 * path that fills a single placeholder and does not rebind.
 */
using Tarq.Mechanism;

/// <summary>Puts a player's own batting or pitching form, and the motion of a cut-scene, in place of his role's placeholder clips.</summary>
public class PlayerAnimation(string? inputMotion) : ActorAnimation.ISetter
{
    /// <summary>
    /// These must match the clip names in the role's controller, because the override controller is
    /// indexed by them.
    /// </summary>
    const string directingPlaceholder = "Directing_Motion",
        pitcherPlaceholders = "Pitcher_Right_Overhand_";

    /// <summary>The deliveries that a pitching form has.</summary>
    enum Deliveries
    {
        Both,
        SetPosition,
        WindUp,
    }

    Actor? actor;
    /// <summary>
    /// The form that was last asked for, kept even if it wasn't found, so that SetReplaceMotion can
    /// tell a change from a repeat.
    /// </summary>
    string? replaceMotion;

    /// <summary>The override controller must be built anew.</summary>
    public bool isRefresh { get; private set; } = true;

    ActorAnimation? actorAnim => actor?.actorAnim;
    Animator? animator => actorAnim?.animator;
    OverrideController? animOverrideCtrl => actorAnim?.animOverrideCtrl;

    public virtual void SetActor(Actor? actor) => this.actor = actor;

    public virtual void SetReplaceMotion(string? motion)
    {
        inputMotion = motion;
        // |= keeps a refresh that is still pending. After "P_R", a request for "P_L" sets the
        // flag; the same name again, null or "" does not.
        isRefresh |= !string.IsNullOrEmpty(motion) && motion != replaceMotion;
    }

    public virtual bool FindSrcAnimator([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out AnimatorController? controller)
    {
        controller = actor == null ? null : ResourceCaching.FindDefaultAnimation(actor.playerRole);
        return controller != null;
    }

    /// <summary>The role's own clips need no replacing.</summary>
    public virtual bool ReplaceDefaultAnimation() => false;

    public virtual bool ReplaceAnimation()
    {
        // Cleared before the lookup, so a form that can't be found isn't requested again by this
        // flag.
        isRefresh = false;
        replaceMotion = GetReplaceMotion();
        // Having no form counts as success: the role's own clips stay.
        if (string.IsNullOrEmpty(replaceMotion))
            return true;
        if (ResourceCaching.FindSpecialAnimation(replaceMotion) is { } form)
            return ReplaceAnimation(form);
        Log.Error($"[PLAYER] find failed Special Motion : {replaceMotion}");
        return false;
    }

    string? GetReplaceMotion()
    {
        // A motion that was set explicitly wins over the default for the pitcher's hand. Anybody
        // but a pitcher has no default.
        if (!string.IsNullOrEmpty(inputMotion))
            return inputMotion;
        return actor is { isPitcher: true } ? DefaultPitcherMotion(actor.pitcherHand) : null;
    }

    static string? DefaultPitcherMotion(PlayerPitcherHand hand) =>
        hand switch
        {
            PlayerPitcherHand.R_Over => "P_R",
            PlayerPitcherHand.R_Side => "P11000001",
            PlayerPitcherHand.R_Under => "P11000002",
            PlayerPitcherHand.L_Over => "P_L",
            PlayerPitcherHand.L_Side => "P11000004",
            PlayerPitcherHand.L_Under => "P11000005",
            _ => null,
        };

    /// <summary>
    /// Returns false only when the form, actor or override controller is missing. Placeholders
    /// without a matching clip keep what they had, and the result is still true.
    /// </summary>
    public virtual bool ReplaceAnimation(AnimatorController? controller)
    {
        if (controller == null || actor == null || animOverrideCtrl == null)
            return false;
        if (actor.isBatter)
            ReplaceBatterMotion(controller, actor.isLeftHand);
        else if (actor.isPitcher)
            ReplacePitcherMotion(controller);
        // Comes after the replacements, so that the animator is bound with the new clips.
        RefreshAnimator();
        return true;
    }

    void RefreshAnimator() => animator?.Rebind();

    void ReplaceBatterMotion(AnimatorController controller, bool isLeftHand)
    {
        string side = isLeftHand ? "Left" : "Right";
        // An empty second text means that only the first one is searched for.
        ReplaceSpecialMotion("wait", "", controller.clips, $"Batter_{side}_Batting_Wait");
        ReplaceSpecialMotion("ready", "", controller.clips, $"Batter_{side}_Batting_Ready");
        ReplaceSpecialMotion("hit", "", controller.clips, $"Batter_{side}_BattingZone5_Hit");
        // The strokes at pitches off the middle keep the names that they have for everybody.
        foreach (var stroke in controller.clips.Where(static clip => clip.name.StartsWith("swing_") || clip.name.StartsWith("power_")))
            animOverrideCtrl![stroke.name] = stroke;
    }

    /// <summary>A form with one delivery uses it both from the stretch and from the wind-up.</summary>
    void ReplacePitcherMotion(AnimatorController controller)
    {
        var clips = controller.clips;
        // Only throw_1 gives SetPosition, only a single throw_2 gives WindUp, and one of each
        // gives Both. A form with neither also ends as Both.
        var deliveries = clips.Any(clip => clip.name.Contains("throw_1")) ? Deliveries.SetPosition : Deliveries.Both;
        foreach (var _ in clips.Where(clip => clip.name.Contains("throw_2")))
            deliveries = deliveries == Deliveries.SetPosition ? Deliveries.Both : Deliveries.WindUp;

        // The placeholder is the slot to fill, while windsUp picks the source clips, so the two
        // may differ. Replace("WindUpPosition", false) puts a throw_1 clip in the wind-up slot.
        void Replace(string placeholder, bool windsUp)
        {
            var (number, position) = windsUp ? (2, "WindUpPosition") : (1, "SetPosition");
            ReplaceSpecialMotion($"throw_{number}", $"{position}_Throw", clips, $"{pitcherPlaceholders}{placeholder}_Throw");
            ReplaceSpecialMotion($"wait_{number}", $"{position}_Wait", clips, $"{pitcherPlaceholders}{placeholder}_Wait");
        }
        // The stretch borrows the wind-up's clips only if there are no others, and the next line
        // does the reverse. With Both, each slot gets its own.
        Replace("SetPosition", deliveries == Deliveries.WindUp);
        Replace("WindUpPosition", deliveries != Deliveries.SetPosition);
        ReplaceSpecialMotion("throw_end", "ThrowEnd", clips, $"{pitcherPlaceholders}ThrowEnd");
    }

    /// <summary>Fills a placeholder with the first clip whose name contains either text.</summary>
    bool ReplaceSpecialMotion(string clipName, string clipName2, IEnumerable<AnimationClip> clips, string coveredEmptymotion)
    {
        // The test for "" is needed because every name contains the empty string, so any clip
        // would match. The order of the clips decides between several matches.
        var found = clips.FirstOrDefault(clip => clip.name.Contains(clipName) || clipName2 != "" && clip.name.Contains(clipName2));
        if (found == null || animOverrideCtrl == null)
            return false;
        animOverrideCtrl[coveredEmptymotion] = found;
        return true;
    }

    public virtual bool ReplaceDirectingAnimation(string clipName, string? clipPath)
    {
        var clip = string.IsNullOrEmpty(clipPath)
            ? null
            : Tarq.Model.Resources.AnimationTable.Load<AnimationClip>(clipPath, clipName, true);
        // Falls back to looking the clip up by name in the shared directing controller, also when
        // no path was given.
        if (clip == null || animOverrideCtrl == null)
            return ReplaceDirectingAnimation(clipName);
        animOverrideCtrl[directingPlaceholder] = clip;
        return true;
    }

    public virtual bool ReplaceDirectingAnimation(string clipName)
    {
        if (ResourceCaching.FindDirectingAnimation() is { } controller)
            return ReplaceDirectingAnimation(controller, clipName);
        Log.Error("[Directing] Animator not found");
        return false;
    }

    public virtual bool ReplaceDirectingAnimation(AnimatorController? controller, string clipName)
    {
        if (controller == null || animOverrideCtrl == null)
            return false;
        // Matches part of a name, so a clipName that is contained in several clip names takes the
        // first of them.
        bool isReplaced = ReplaceSpecialMotion(clipName, "", controller.clips, directingPlaceholder);
        if (!isReplaced)
            Log.Error($"[Directing] Motion not found : {clipName}");
        return isReplaced;
    }
}

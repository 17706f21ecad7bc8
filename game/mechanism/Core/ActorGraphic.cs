/*
 * Declares the switches a play uses to swap a player's visible parts, such as bat, helmets, cap
 * and hair, and the getters that fetch those props, which may return null.
 */
namespace Tarq.Mechanism;

/// <summary>The visible parts of a player, as the play switches them.</summary>
public interface ActorGraphic
{
    void RepositionFootStep(bool force);
    void SwitchPartsRole(E_PLAYER_POSITION role);
    void SwitchBatter2RunnerParts();
    void ActiveCacherParts_Camera(bool active);
    void ActiveRunnerHelmet(bool active);
    void ActiveCatcherHelmet(bool active);
    void ActiveDefenderCap(bool active);
    void ActiveHair(bool active);
    GameObject? GetBat();
    GameObject? GetHelmetObject();
    GameObject? GetCatcherHelmetObject();
    GameObject? GetCapObject();
    void ActiveHeadFirstDirty();
    void ActiveLegFirstDirty();
}

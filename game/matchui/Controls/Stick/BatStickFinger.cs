using static Match.UI.Hud;

namespace Match.UI;

/// <summary>The bat lies under the pointer; held arrows put it in the middle of one of the zone's nine cells.</summary>
public sealed class BatStickFinger : StickFinger
{
    StrikeZoneUI? zone;
    Vector2? lastPointer;

    /// <summary>The mouse was used after the arrows. A mouse that isn't moved doesn't aim.</summary>
    bool pointerAims;

    protected override Vector2? FindOffset()
    {
        zone ??= GetInParents<MatchUIs>()!.GetInChildren<StrikeZoneUI>()!;
        var pointer = Input.pointerPosition;
        pointerAims |= pointer != (lastPointer ?? pointer) || Input.mouseTouch != null;
        lastPointer = pointer;
        if (arrows != Vector2.Zero)
        {
            pointerAims = false;
            return zone.ToStick(arrows * zone.rt_Frame.size / 3);
        }
        return pointerAims && IsOnField(pointer) ? zone.ToStick(pointer - zoneOnScreen) : null;
    }
}

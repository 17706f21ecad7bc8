using static Match.UI.Hud;

namespace Match.UI;

/// <summary>Chooses a pitch by its slice or its key, and places it by a click or the arrows. Idle, it leaves the catcher's sign alone.</summary>
public sealed class PitchStickFinger : StickFinger
{
    /// <summary>Meters a second.</summary>
    const float arrowSpeed = 0.6f;

    /// <summary>Beyond the stick's dead zone, and inside its area.</summary>
    const float sliceOffset = 90;

    /// <summary>A click aims up to this many meters beside, above or below the middle of the zone; farther off it meant something else.</summary>
    const float clickReach = 0.9f;

    /// <summary>A click so many seconds after one that has skipped a scene aims at nothing yet.</summary>
    const float lateClick = 0.5f;

    /// <summary>They lie on the keyboard as the slices do on the wheel.</summary>
    static readonly Key[] sliceKeys = [Key.W, Key.Q, Key.A, Key.S, Key.D, Key.E];

    PitcherUI? group;
    Key heldKey;

    /// <summary>The step in which the mouse went down on the wheel or the zone.</summary>
    PitcherUI.PitchStep? dragStep;

    protected override void OnDisabled()
    {
        base.OnDisabled();
        (dragStep, heldKey) = (null, Key.None);
    }

    protected override Vector2? FindOffset()
    {
        group ??= GetInParents<PitcherUI>()!;
        if (Input.mouseTouch is not { phase: < TouchPhase.Ended } mouse)
            dragStep = null;
        else if (
            mouse.phase == TouchPhase.Began
            && !gameMgr.gameJumper.HasSkipped(lateClick)
            && IsOnField(mouse.position)
            && IsNearAim(group, mouse.position)
        )
            dragStep = group.pitchStep;
        bool isDragging = dragStep == group.pitchStep;
        return group.pitchStep switch
        {
            PitcherUI.PitchStep.PitchSelect => ChooseSlice(group.pitchSelecterUI, isDragging),
            PitcherUI.PitchStep.CourseSelect => ChangeOrPlace(group, isDragging),
            _ => null,
        };
    }

    static bool IsNearAim(PitcherUI group, Vector2 point)
    {
        if (group.pitchStep == PitcherUI.PitchStep.PitchSelect)
            return group.pitchSelecterUI.SliceAt(point) >= 0;
        var off = Vector2.Abs(point - zoneOnScreen);
        return MathF.Max(off.X, off.Y) <= clickReach * group.strikeZoneUI.GetStrikeZoneScale();
    }

    Vector2? ChooseSlice(PitchSelecterUI wheel, bool isDragging)
    {
        for (int i = 0; i < sliceKeys.Length; i++)
            if (Input.WentDown(sliceKeys[i]) && wheel.HasPitch(i))
                heldKey = sliceKeys[i];
        if (!IsPressed(heldKey))
            heldKey = Key.None;
        if (heldKey != Key.None)
            return PitchSelecterUI.DirectionOf(Array.IndexOf(sliceKeys, heldKey)) * sliceOffset;
        if (!isDragging)
            return null;
        // Outside the slices the finger goes to the middle of the stick, where the choice stays as it is.
        int slice = wheel.SliceAt(Input.pointerPosition);
        return slice >= 0 ? PitchSelecterUI.DirectionOf(slice) * sliceOffset : Vector2.Zero;
    }

    /// <summary>The keys of the slices still choose another pitch.</summary>
    Vector2? ChangeOrPlace(PitcherUI group, bool isDragging)
    {
        int slice = Array.FindIndex(sliceKeys, Input.WentDown);
        if (slice >= 0)
            group.ChangePitch(slice);
        return PlaceTarget(group, isDragging);
    }

    Vector2? PlaceTarget(PitcherUI group, bool isDragging)
    {
        var zone = group.strikeZoneUI;
        if (isDragging)
            return zone.ToStick(Input.pointerPosition - zoneOnScreen);
        if (arrows == Vector2.Zero)
            return null;
        return zone.ToStick(group.pitchThrowPointUI.pointPos + arrows * arrowSpeed * zone.GetStrikeZoneScale() * Clock.unscaledDelta);
    }
}

/// <summary>Moves a camera with the mouse: a drag turns it, with Shift a drag slides it, and the wheel takes it ahead and back.</summary>
public sealed class CameraSteering : Component, IDrag, IScroll
{
    const float metresPerUnit = 0.02f,
        metresPerNotch = 0.5f,
        maxTilt = 89;

    public Action? onMoved;

    public Camera camera { get; set; } = null!;

    public void OnDrag(PointerEvent e)
    {
        var view = camera.transform;
        if (Input.IsHeld(Key.Shift))
            view.localPosition -= (view.right * e.delta.X + view.up * e.delta.Y) * metresPerUnit;
        else
        {
            // The picture follows the pointer, whatever the lens.
            var turn = e.delta * camera.fieldOfView / Host.canvasSize.Y;
            var angles = view.localEulerAngles;
            float tilt = Math.Clamp(MathF.IEEERemainder(angles.X, 360) + turn.Y, -maxTilt, maxTilt);
            view.localEulerAngles = new(tilt, angles.Y - turn.X, angles.Z);
        }
        onMoved?.Invoke();
    }

    public void OnScroll(PointerEvent e)
    {
        camera.transform.localPosition += camera.transform.forward * e.scroll.Y * metresPerNotch;
        onMoved?.Invoke();
    }
}

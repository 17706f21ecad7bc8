/// <summary>Carries something of a camera from one value to another along an S curve, on the fixed step. It waits while the match is paused.</summary>
public abstract class CameraEaser<T> : Component
    where T : struct
{
    public T target,
        orig;
    float delay,
        duration,
        playbackTime;

    public bool isRunning => duration > 0;

    /// <summary>False on an object that lacks what this one drives.</summary>
    protected virtual bool canRun => true;

    /// <summary>Leaves the value as it is now.</summary>
    public void Stop() => duration = playbackTime = delay = 0;

    protected void Begin(T from, T to, float fDelay, float fDuration)
    {
        if (canRun)
            (orig, target, delay, duration, playbackTime) = (from, to, fDelay, fDuration, 0);
    }

    protected abstract void Apply(float share);

    protected override void OnFixedStep()
    {
        if (!isRunning || !canRun || Match.GameCamera.isMatchPaused)
            return;
        playbackTime += Clock.fixedDelta;
        if (delay > playbackTime)
            return;
        float played = (playbackTime - delay) / duration;
        Apply(Math.Clamp(0.5f + 0.5f * MathF.Atan(MathF.PI * played - MathF.PI / 2), 0, 1));
        if (played >= 1)
            Stop();
    }
}

public sealed class SmoothMove : CameraEaser<Vector3>
{
    public void Set(Vector3 vTarget, float fDelay, float fDuration) => Begin(transform.position, vTarget, fDelay, fDuration);

    protected override void Apply(float share) => transform.position = Vector3.Lerp(orig, target, share);
}

public sealed class SmoothRotate : CameraEaser<Quaternion>
{
    public void Set(Quaternion qOrig, Quaternion qTarget, float fDelay, float fDuration) => Begin(qOrig, qTarget, fDelay, fDuration);

    protected override void Apply(float share) => transform.rotation = Quaternion.Lerp(orig, target, share);
}

/// <summary>Eases the point that its object looks at.</summary>
public sealed class SmoothPositionLook : CameraEaser<Vector3>
{
    public void Set(Vector3 vOrig, Vector3 vTarget, float fDelay, float fDuration) => Begin(vOrig, vTarget, fDelay, fDuration);

    protected override void Apply(float share) => transform.LookAt(Vector3.Lerp(orig, target, share));
}

/// <summary>Eases a number of the camera on its object.</summary>
public abstract class LensEaser : CameraEaser<float>
{
    protected Camera? _myCamera => field ??= GetComponent<Camera>();
    protected override bool canRun => _myCamera != null;
}

public sealed class SmoothFov : LensEaser
{
    /// <param name="fOrig">Below 0 for the present field of view.</param>
    public void Set(float fOrig, float fTarget, float fDelay, float fDuration) =>
        Begin(fOrig < 0 ? _myCamera?.fieldOfView ?? 0 : fOrig, fTarget, fDelay, fDuration);

    protected override void Apply(float share) => Match.BallFraming.SetView(_myCamera!, float.Lerp(orig, target, share));
}

public sealed class SmoothNear : LensEaser
{
    public void Set(float fOrig, float fTarget, float fDelay, float fDuration) => Begin(fOrig, fTarget, fDelay, fDuration);

    protected override void Apply(float share) => _myCamera!.near = float.Lerp(orig, target, share);
}

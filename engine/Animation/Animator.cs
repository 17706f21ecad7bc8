using System.Numerics;

namespace Engine;

public enum AnimatorClock
{
    /// <summary>With each frame, in game time.</summary>
    Frames,

    /// <summary>After each fixed step: motions that are part of the play.</summary>
    FixedSteps,

    /// <summary>With each frame, also while the game is paused.</summary>
    RealTime,
}

/// <summary>
/// Moves an object and all below it as a controller says. It is part of the game: it runs without a window, and its events come
/// on time at every time scale. A hidden animator rests; shown again it begins anew, with the parameters that it had.
/// </summary>
public sealed partial class Animator : Component
{
    float[] values = [];
    bool[] isTrigger = [];
    LayerPlay[] layers = [];
    Pose? pose;
    readonly StepPlaces places = new();
    int followed = -1;
    internal readonly List<(AnimationClip clip, double from, double to)> passed = [];
    readonly Dictionary<object, StateBehaviour[]> behaviours = [];

    public AnimatorController? controller
    {
        get;
        set
        {
            if (field == value)
                return;
            var before = field;
            var old = values;
            field = value;
            values = [.. value?.parameters.Select(p => p.initial) ?? []];
            isTrigger = [.. value?.parameters.Select(p => p.kind == ParameterKind.Trigger) ?? []];
            // An override of the same controller keeps the parameters.
            if (before != null && value != null && before.parameterList == value.parameterList)
                old.CopyTo(values, 0);
            behaviours.Clear();
            Rebind();
        }
    }

    /// <summary>0 holds the pose.</summary>
    public float speed { get; set; } = 1;
    public AnimatorClock clock { get; set; }

    /// <summary>
    /// On the fixed steps: when the object is put elsewhere nearby, is turned at once, or a state is played without a fade, it is drawn
    /// going there quickly. The game sees the jump as it is.
    /// </summary>
    public bool softensJumps
    {
        get => places.softensJumps;
        set => places.softensJumps = value;
    }

    /// <summary>The object is about to be put back or ahead on its way. That jump is softened however long it is.</summary>
    public void AnnounceJump() => places.AnnounceJump();

    /// <summary>The next step's pose will not follow from this one. With <see cref="softensJumps"/> it is drawn as a quick move.</summary>
    public void AnnounceNewPose() => places.Jump();

    /// <summary>
    /// On the fixed steps: may move the object and what its clips move after each step, for drawing only. The game never sees what it
    /// does. It is told whether a cut hides the step.
    /// </summary>
    public Action<bool>? retouch
    {
        get => places.retouch;
        set => places.retouch = value;
    }

    /// <summary>Moves the object by the root motion of its clips.</summary>
    public bool appliesRootMotion { get; set; } = true;

    /// <summary>The hash by which states, machines and paths are known.</summary>
    public static int Hash(string text) => Hash(unchecked((int)2166136261), text);

    /// <summary>The hash of a text that goes on from one whose hash is known.</summary>
    public static int Hash(int before, string text)
    {
        uint hash = (uint)before;
        foreach (char c in text)
            hash = (hash ^ c) * 16777619;
        return (int)hash;
    }

    /// <summary>Restarts with the controller's current clips.</summary>
    public void Rebind()
    {
        layers = [.. controller?.layers.Select((layer, i) => new LayerPlay(this, layer, i)) ?? []];
        pose?.Forget();
    }

    protected override void OnEnabled() => AnimatorSteps.Add(this);

    protected override void OnDisabled()
    {
        AnimatorSteps.Remove(this);
        places.Rest();
        followed = -1;
        ResetTriggers();
        Rebind();
    }

    // Parameters

    int IndexOf(string parameter) => controller != null && controller.parameterIndex.TryGetValue(parameter, out int i) ? i : -1;

    public IReadOnlyList<AnimatorParameter> parameters => controller?.parameters ?? [];

    public float GetFloat(string parameter) => IndexOf(parameter) is >= 0 and var i ? values[i] : 0;

    public int GetInt(string parameter) => (int)GetFloat(parameter);

    /// <summary>For a trigger: whether it is set and no transition has taken it yet.</summary>
    public bool GetBool(string parameter) => GetFloat(parameter) != 0;

    public void SetFloat(string parameter, float value)
    {
        if (IndexOf(parameter) is >= 0 and var i)
            values[i] = value;
    }

    public void SetInt(string parameter, int value) => SetFloat(parameter, value);

    public void SetBool(string parameter, bool value) => SetFloat(parameter, value ? 1 : 0);

    public void SetTrigger(string parameter) => SetFloat(parameter, 1);

    public void ResetTrigger(string parameter) => SetFloat(parameter, 0);

    public void ResetTriggers()
    {
        for (int i = 0; i < values.Length; i++)
            if (isTrigger[i])
                values[i] = 0;
    }

    // States

    internal float[] parameterValues => values;

    internal bool AllHold(Transition way)
    {
        foreach (var c in way.conditions)
            if (!c.Holds(values[c.parameter]))
                return false;
        return true;
    }

    internal void TakeTriggers(Transition way)
    {
        foreach (var c in way.conditions)
            if (isTrigger[c.parameter])
                values[c.parameter] = 0;
    }

    internal bool HasTrigger(Transition way)
    {
        foreach (var c in way.conditions)
            if (isTrigger[c.parameter])
                return true;
        return false;
    }

    /// <summary>Jumps to a state at a normalized time; 1 is its end.</summary>
    public void Play(string state, int layer = 0, float normalizedTime = 0)
    {
        if (!Play(Hash(state), layer, normalizedTime) && controller != null)
            Log.Warning($"animator '{name}' has no state '{state}'");
    }

    public bool Play(int stateHash, int layer = 0, float normalizedTime = 0)
    {
        if (layer >= layers.Length || layers[layer].Find(stateHash) is not { } state)
            return false;
        layers[layer].Go(state, 0, normalizedTime);
        places.Jump();
        return true;
    }

    /// <summary>Cross-fades to a state; the duration and the offset are in seconds.</summary>
    public void CrossFade(string state, float seconds, int layer = 0, float offset = 0)
    {
        if (layer >= layers.Length || layers[layer].Find(Hash(state)) is not { } target)
        {
            if (controller != null)
                Log.Warning($"animator '{name}' has no state '{state}'");
            return;
        }
        layers[layer].Go(target, seconds, 0, offset);
    }

    /// <summary>The layer's current state, or the target of its transition.</summary>
    public StateInfo CurrentState(int layer = 0) => layer < layers.Length && layers[layer].current is { } run ? run.info : default;

    /// <summary>"LAYER.MACHINE.STATE" of the current state, for tools.</summary>
    internal string CurrentPath(int layer = 0) => layer < layers.Length ? layers[layer].current?.state.path ?? "" : "";

    public bool IsInTransition(int layer = 0) => layer < layers.Length && layers[layer].left != null;

    public IReadOnlyList<AnimationClip> clips => controller?.clips ?? [];

    /// <summary>What the first layer plays now; of a blend, the strongest part.</summary>
    public AnimationClip? clip => layers.Length > 0 ? layers[0].current?.clip : null;

    public float ClipLength(string clip) => controller?.ClipLength(clip) ?? 0;

    // Behaviours

    /// <summary>All behaviours of a class, in all states and machines.</summary>
    public IEnumerable<T> GetBehaviours<T>()
        where T : class
    {
        if (controller == null)
            yield break;
        foreach (var layer in controller.layers)
        foreach (object place in layer.placesWithBehaviours)
        foreach (var b in BehavioursOf(place))
            if (b is T found)
                yield return found;
    }

    internal StateBehaviour[] BehavioursOf(object place)
    {
        var written = place is State s ? s.behaviours : ((StateMachine)place).behaviours;
        if (written.Count == 0)
            return [];
        if (behaviours.TryGetValue(place, out var made))
            return made;
        made = new StateBehaviour[written.Count];
        for (int i = 0; i < made.Length; i++)
            made[i] = written[i].Make();
        return behaviours[place] = made;
    }

    // Steps

    /// <summary>After each step's pose, with the step's seconds: for what bends bones in every state.</summary>
    public event Action<float>? posed;

    /// <summary>This step's root motion.</summary>
    public Vector3 deltaPosition { get; private set; }
    public Quaternion deltaRotation { get; private set; } = Quaternion.Identity;

    /// <summary>Where root motion leads in this step.</summary>
    public Vector3 rootPosition { get; private set; }
    public Quaternion rootRotation { get; private set; } = Quaternion.Identity;

    /// <summary>Advances by the given seconds immediately.</summary>
    public void Advance(float seconds)
    {
        if (controller == null || !isActiveAndEnabled)
            return;
        seconds *= speed;
        passed.Clear();
        ReleaseBody();
        foreach (var layer in layers)
            layer.Step(seconds);
        if (layers.Length == 0)
            return;

        var (move, yaw) = layers[0].rootMotion;
        deltaPosition = Vector3.Transform(move * transform.lossyScale, transform.rotation);
        deltaRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, yaw * Angles.toRadians);
        (rootPosition, rootRotation) = (transform.position + deltaPosition, Quaternion.Normalize(deltaRotation * transform.rotation));

        var playing = layers;
        foreach (var layer in playing)
            layer.Tell(static (b, animator, info, i) => b.OnStateUpdate(animator, info, i));
        // A hook may have hidden the object or changed its controller.
        if (playing != layers)
            return;

        pose ??= new Pose(gameObject);
        pose.Begin();
        foreach (var layer in layers)
            layer.Mix(pose);
        pose.Write();
        if (clock == AnimatorClock.FixedSteps && followed != pose.channelCount)
        {
            places.Follow(pose.targets.Prepend(transform).Distinct());
            followed = pose.channelCount;
        }
        if (!layers[0].movesItself && appliesRootMotion && (move != default || yaw != 0))
        {
            transform.position = rootPosition;
            transform.rotation = rootRotation;
        }
        foreach (var layer in playing)
            layer.Tell(static (b, animator, info, i) => b.OnStateMove(animator, info, i));
        foreach (var layer in playing)
            layer.Tell(static (b, animator, info, i) => b.OnStateIK(animator, info, i));
        posed?.Invoke(seconds);
        if (passed.Count > 0)
            ClipEvents.Fire(gameObject, passed);
    }

    // The body

    Transform? bone;
    (Vector3 position, Quaternion rotation)? bodyBefore;

    /// <summary>The name of the bone that carries the body; without one it is the object itself.</summary>
    public string bodyBone { get; set; } = "";

    Transform body =>
        bone is { isDestroyed: false } ? bone : bone = (bodyBone == "" ? null : gameObject.Find(bodyBone)?.transform) ?? transform;

    /// <summary>May be set in <see cref="StateBehaviour.OnStateIK"/>, for this step.</summary>
    public Vector3 bodyPosition
    {
        get => body.position;
        set
        {
            HoldBody();
            body.position = value;
        }
    }
    public Quaternion bodyRotation
    {
        get => body.rotation;
        set
        {
            HoldBody();
            body.rotation = value;
        }
    }

    void HoldBody() => bodyBefore ??= (body.localPosition, body.localRotation);

    /// <summary>The next pose starts from where the clips had put the body.</summary>
    void ReleaseBody()
    {
        if (bodyBefore is not { } before)
            return;
        if (body != transform)
            (body.localPosition, body.localRotation) = before;
        bodyBefore = null;
    }
}

/// <summary>Runs the animators that are shown, each by its clock.</summary>
static class AnimatorSteps
{
    static readonly List<Animator> shown = [];
    static Animator[]? running;

    static AnimatorSteps()
    {
        World.onFixedStepped += static () => Run(true);
        World.onAnimate += static () => Run(false);
    }

    public static void Add(Animator animator)
    {
        shown.Add(animator);
        running = null;
    }

    public static void Remove(Animator animator)
    {
        shown.Remove(animator);
        running = null;
    }

    static void Run(bool isFixed)
    {
        // Hooks may enable or disable other animators; newly enabled ones start with the next step.
        foreach (var animator in running ??= [.. shown])
        {
            if (animator.clock == AnimatorClock.FixedSteps != isFixed)
                continue;
            try
            {
                animator.Advance(
                    animator.clock == AnimatorClock.RealTime ? MathF.Min(Clock.unscaledDelta, Clock.longestFrame) : Clock.delta
                );
            }
            catch (Exception e)
            {
                Log.Exception(e);
            }
        }
    }
}

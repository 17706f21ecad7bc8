using System.Numerics;

namespace Engine;

public enum ParameterKind
{
    Float,
    Int,
    Bool,
    Trigger,
}

public sealed record AnimatorParameter(string name, ParameterKind kind, float initial);

/// <summary>A behaviour as it is written in the controller: a class, and values for its fields.</summary>
sealed record BehaviourPlace(Type type, List<(MemberPath member, object? value)> settings)
{
    public StateBehaviour Make()
    {
        var made = (StateBehaviour)Activator.CreateInstance(type, true)!;
        foreach (var (member, value) in settings)
            member.Set(made, value);
        return made;
    }
}

enum Comparison
{
    Is,
    IsNot,
    Above,
    Below,
    AtLeast,
    AtMost,
}

readonly record struct Condition(int parameter, Comparison how, float value)
{
    public bool Holds(float now) =>
        how switch
        {
            Comparison.Is => now == value,
            Comparison.IsNot => now != value,
            Comparison.Above => now > value,
            Comparison.Below => now < value,
            Comparison.AtLeast => now >= value,
            _ => now <= value,
        };
}

/// <summary>A transition, taken when its conditions hold and the exit time has passed.</summary>
sealed class Transition
{
    public Condition[] conditions = [];
    public float? after;
    public float fade,
        offset;

    /// <summary>May lead back into the state that it comes from.</summary>
    public bool again;
    public State? state;
    public StateMachine? machine;
}

/// <summary>Clips blended by two parameters; usually just one clip.</summary>
sealed class Motion
{
    public AnimationClip[] clips = [];
    public Vector2[] places = [];
    public int byX = -1,
        byY = -1;

    /// <summary>The blend weights; they sum to 1.</summary>
    public void Weigh(float[] parameters, Span<float> weights)
    {
        if (clips.Length == 1)
        {
            weights[0] = 1;
            return;
        }
        var at = new Vector2(byX < 0 ? 0 : parameters[byX], byY < 0 ? 0 : parameters[byY]);
        float total = 0;
        for (int i = 0; i < clips.Length; i++)
        {
            float weight = 1;
            for (int j = 0; j < clips.Length; j++)
            {
                if (i == j)
                    continue;
                var way = places[j] - places[i];
                weight = MathF.Min(weight, 1 - Vector2.Dot(at - places[i], way) / MathF.Max(way.LengthSquared(), 1e-9f));
            }
            total += weights[i] = MathF.Max(0, weight);
        }
        for (int i = 0; i < clips.Length; i++)
            weights[i] /= total;
    }
}

sealed class State(string name, string path, StateMachine machine)
{
    public readonly string name = name,
        path = path;
    public readonly int pathHash = Animator.Hash(path),
        nameHash = Animator.Hash(name);
    public readonly StateMachine machine = machine;
    public Motion motion = new();
    public float speed = 1;
    public int speedBy = -1,
        mirrorBy = -1;
    public readonly List<Transition> transitions = [];
    public readonly List<BehaviourPlace> behaviours = [];
}

sealed class StateMachine(string name, string path, StateMachine? parent)
{
    public readonly string name = name,
        path = path;
    public readonly int pathHash = Animator.Hash(path),
        depth = parent == null ? 0 : parent.depth + 1;
    public readonly StateMachine? parent = parent;
    public readonly List<StateMachine> machines = [];
    public readonly List<State> states = [];

    /// <summary>The default state or machine: the first one, entered unless an entry transition applies.</summary>
    public object? first;

    /// <summary>Transitions that apply from every state in this machine.</summary>
    public readonly List<Transition> fromAny = [];

    /// <summary>Entry transitions; the first whose conditions hold is taken.</summary>
    public readonly List<Transition> entries = [];
    public readonly List<BehaviourPlace> behaviours = [];

    public bool Contains(StateMachine? other)
    {
        for (; other != null; other = other.parent)
            if (other == this)
                return true;
        return false;
    }

    public IEnumerable<State> allStates => states.Concat(machines.SelectMany(m => m.allStates));
}

sealed class AnimatorLayer(StateMachine root, float weight)
{
    public readonly StateMachine root = root;
    public readonly float weight = weight;
    readonly Dictionary<int, State> byHash = [];

    /// <summary>The machines and states that have any.</summary>
    public object[] placesWithBehaviours => field ??= [.. PlacesWithBehaviours(root)];

    static IEnumerable<object> PlacesWithBehaviours(StateMachine machine) =>
        [
            .. machine.behaviours.Count > 0 ? [machine] : Array.Empty<object>(),
            .. machine.states.Where(state => state.behaviours.Count > 0),
            .. machine.machines.SelectMany(PlacesWithBehaviours),
        ];

    /// <summary>States are found by full path, by their path below the layer, and by their name where no earlier one has it.</summary>
    public void Index()
    {
        foreach (var state in root.allStates)
            byHash[state.pathHash] = state;
        foreach (var state in root.allStates)
        {
            byHash.TryAdd(Animator.Hash(state.path[(root.name.Length + 1)..]), state);
            byHash.TryAdd(state.nameHash, state);
        }
    }

    public State? Find(int hash) => byHash.GetValueOrDefault(hash);
}

/// <summary>What an animator does: parameters, and layers of nested state machines. Data, shared by all who play it.</summary>
public class AnimatorController(string name)
{
    internal List<AnimatorLayer> layers = [];
    internal List<AnimatorParameter> parameterList = [];
    internal Dictionary<string, int> parameterIndex = [];
    internal List<AnimationClip> clipList = [];

    /// <summary>One without states: a set of clips to be put into another by name.</summary>
    public AnimatorController(string name, IEnumerable<AnimationClip> clips)
        : this(name) => clipList.AddRange(clips);

    public string name { get; } = name;

    /// <summary>The full path of every state, with the clips that are written for it.</summary>
    public IEnumerable<(string path, IReadOnlyList<AnimationClip> clips)> states =>
        layers.SelectMany(layer => layer.root.allStates).Select(s => (s.path, (IReadOnlyList<AnimationClip>)s.motion.clips));
    public IReadOnlyList<AnimatorParameter> parameters => parameterList;
    public virtual IReadOnlyList<AnimationClip> clips => clipList;

    internal virtual AnimationClip Played(AnimationClip written) => written;

    /// <summary>The length of a clip by its name, in seconds; 0 when there is none.</summary>
    public float ClipLength(string clip) => clips.FirstOrDefault(c => c.name == clip)?.length ?? 0;
}

/// <summary>Wraps a controller and replaces some of its clips by name.</summary>
public sealed class OverrideController : AnimatorController
{
    readonly Dictionary<string, AnimationClip> replaced = [];
    AnimationClip[]? played;

    /// <summary>The controller that is wrapped.</summary>
    public AnimatorController source { get; }

    public OverrideController(AnimatorController source)
        : base(source.name)
    {
        this.source = source;
        (layers, parameterList, parameterIndex, clipList) = (source.layers, source.parameterList, source.parameterIndex, source.clipList);
    }

    public AnimationClip? this[string placeholder]
    {
        get => replaced.GetValueOrDefault(placeholder) ?? source.clips.FirstOrDefault(c => c.name == placeholder);
        set
        {
            played = null;
            if (value == null)
                replaced.Remove(placeholder);
            else
                replaced[placeholder] = value;
        }
    }

    public override IReadOnlyList<AnimationClip> clips => played ??= [.. source.clips.Select(Played)];

    internal override AnimationClip Played(AnimationClip written)
    {
        var clip = source.Played(written);
        return replaced.Count > 0 && replaced.TryGetValue(clip.name, out var other) ? other : clip;
    }
}

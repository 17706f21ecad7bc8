/*
 * Runs the state machine of one animator layer and plays its states. Step advances the state that
 * fades out and the current one, ends a finished fade, takes at most one open transition and
 * stores the blended root motion. Mix then adds the shown states to the Pose by their shares and
 * closes the layer. A StatePlay weighs its clips whenever its length is read, and its other
 * members reuse those weights, so length must be read first. Hooks may call Go in the middle of a
 * change, so fields are read again after them.
 */
using System.Numerics;

namespace Engine;

/// <summary>A playing instance of a state. The same state can be left and entered at once.</summary>
sealed class StatePlay(Animator animator, State state)
{
    public readonly State state = state;
    readonly float[] weights = new float[state.motion.clips.Length];

    /// <summary>Normalized time; it continues past 1.</summary>
    public double time;
    /// <summary>
    /// Time at the start of the last Advance; root motion covers the span from here to the present
    /// time.
    /// </summary>
    double before;

    public StateInfo info => new(state.pathHash, state.nameHash, (float)time, length);

    AnimationClip Clip(int i)
    {
        var clip = animator.controller!.Played(state.motion.clips[i]);
        // A negative mirrorBy means that no parameter mirrors the state. A clip without a mirrored
        // form is played as it is.
        return state.mirrorBy >= 0 && animator.parameterValues[state.mirrorBy] != 0 ? clip.mirrored ?? clip : clip;
    }

    public float length
    {
        get
        {
            if (weights.Length == 0)
                return 1;
            // This refreshes the shared weights, which clip, RootMotion and Mix read without
            // weighing again. Clips of 1 and 2 seconds at weights 0.25 and 0.75 give a length of
            // 1.75.
            state.motion.Weigh(animator.parameterValues, weights);
            float sum = 0;
            for (int i = 0; i < weights.Length; i++)
                if (weights[i] > 0)
                    sum += Clip(i).length * weights[i];
            return sum;
        }
    }

    /// <summary>
    /// Turns seconds into normalized time: 0.1 seconds at speed 2 in a state 0.5 seconds long add
    /// 0.4.
    /// </summary>
    public void Advance(float seconds)
    {
        before = time;
        float speed = state.speed * (state.speedBy < 0 ? 1 : animator.parameterValues[state.speedBy]);
        float whole = length;
        // A state without any length is over at once.
        time +=
            whole > 0 ? seconds * speed / whole
            : seconds > 0 ? 1
            : 0;
        // A negative speed plays backwards, but no further than the start.
        if (time < 0)
            time = 0;

        // Only forward play is noted, and only for the strongest clip, so a blend adds one entry
        // per call and not one per clip.
        if (time > before && clip is { } strongest)
            animator.passed.Add((strongest, before, time));
    }

    /// <summary>The one with the greatest weight.</summary>
    public AnimationClip? clip
    {
        get
        {
            int most = 0;
            for (int i = 1; i < weights.Length; i++)
                if (weights[i] > weights[most])
                    most = i;
            return weights.Length > 0 ? Clip(most) : null;
        }
    }

    /// <summary>
    /// Sums what each clip moves between the last two times, by weight. Advance sets that span.
    /// </summary>
    public (Vector3 move, float yaw) RootMotion()
    {
        Vector3 move = default;
        float yaw = 0;
        for (int i = 0; i < weights.Length; i++)
        {
            if (weights[i] <= 0)
                continue;
            var part = Clip(i).RootBetween(before, time);
            move += part.move * weights[i];
            yaw += part.yaw * weights[i];
        }
        return (move, yaw);
    }

    public void Mix(Pose pose, float weight)
    {
        for (int i = 0; i < weights.Length; i++)
            if (weights[i] > 0 && Clip(i) is var clip)
                pose.Add(clip, clip.TimeAt(time), weights[i] * weight);
    }
}

/// <summary>A layer while it is played: the state it is in, and the one that it is leaving.</summary>
sealed class LayerPlay(Animator animator, AnimatorLayer layer, int index)
{
    /// <summary>
    /// Seconds that the present fade takes, and how many of them have passed.
    /// </summary>
    float fade,
        faded;

    /// <summary>States whose fades were cut short, as they stood then, with their shares of the pose that fades out.</summary>
    readonly List<(StatePlay play, float share)> faint = [];

    public StatePlay? current { get; private set; }
    public StatePlay? left { get; private set; }
    public (Vector3 move, float yaw) rootMotion { get; private set; }

    public State? Find(int hash) => layer.Find(hash);

    /// <summary>
    /// The current state's part of the pose; the rest belongs to what fades out. A fade of 0.4
    /// seconds gives 0.25 after 0.1 seconds.
    /// </summary>
    float share => left == null || fade <= 0 ? 1 : Math.Clamp(faded / fade, 0, 1);

    public void Step(float seconds)
    {
        // While no state could be entered, each step tries again from the root.
        if (current == null && Enter(layer.root) is { } first)
            Go(first, 0, 0);
        if (current == null)
            return;
        left?.Advance(seconds);
        current.Advance(seconds);
        if (left != null && (faded += seconds) >= fade)
            Leave();
        // Ways are tested after the time has advanced, so an exit time reached in this step opens
        // its way at once.
        if (NextWay() is { } way)
            Take(way);

        var (move, yaw) = current.RootMotion();
        if (left != null)
        {
            // If a fade has just begun, share is 0 and the whole motion is still that of the state
            // being left. States in faint stand still and add no motion.
            var old = left.RootMotion();
            (move, yaw) = (Vector3.Lerp(old.move, move, share), old.yaw + (yaw - old.yaw) * share);
        }
        rootMotion = (move, yaw);
    }

    /// <summary>
    /// The first open way wins: those from any state, from the innermost machine outwards, come
    /// before the state's own.
    /// </summary>
    Transition? NextWay()
    {
        var state = current!.state;
        for (var machine = state.machine; machine != null; machine = machine.parent)
            foreach (var way in machine.fromAny)
                if (IsOpen(way) && (way.again || animator.HasTrigger(way) || !LeadsTo(way, state)))
                    return way;
        foreach (var way in state.transitions)
            if (IsOpen(way))
                return way;
        return null;
    }

    /// <summary>
    /// A way to a machine counts as leading to the state if that machine contains the state's own.
    /// NextWay skips such ways unless they may repeat or have a trigger, or they would restart the
    /// state for as long as their conditions hold.
    /// </summary>
    static bool LeadsTo(Transition way, State state) => way.state == state || way.machine?.Contains(state.machine) == true;

    bool IsOpen(Transition way) => (way.after == null || current!.time >= way.after) && animator.AllHold(way);

    void Take(Transition way)
    {
        // The target is looked up before this way's triggers are taken, so entry conditions can
        // still test the same ones.
        var target = way.state ?? Enter(way.machine!);
        animator.TakeTriggers(way);
        if (target == null)
            return;
        // Time beyond the exit time carries over to the next state, so long steps lose no time.
        float over = way.after is { } after && way.conditions.Length == 0 ? (float)(current!.time - after) * current.length : 0;
        Go(target, way.fade, way.offset, over);
    }

    /// <summary>
    /// Follows entries, or the machine's first if none holds, down to a state. The limit of 20
    /// levels ends a circle of machines that lead into each other; the result is then null.
    /// </summary>
    State? Enter(StateMachine machine)
    {
        for (int depth = 0; depth < 20; depth++)
        {
            Transition? way = null;
            foreach (var entry in machine.entries)
                if (animator.AllHold(entry))
                {
                    way = entry;
                    break;
                }
            if (way != null)
                animator.TakeTriggers(way);
            object? next = way == null ? machine.first : (object?)way.state ?? way.machine;
            if (next is not StateMachine inner)
                return next as State;
            machine = inner;
        }
        return null;
    }

    /// <summary>Enters a state. The one before it goes on until the fade is over.</summary>
    public void Go(State target, float seconds, float normalizedTime, float offset = 0)
    {
        // This must come first, since it needs the old left, share and faint, which the lines
        // below replace.
        KeepShown(seconds);
        if (left != null)
            Leave();
        // A hook may already have changed the state.
        if (left != null)
            Leave();
        // Read only now, since the exit hooks above may have replaced the current state.
        var old = current;
        var next = current = new StatePlay(animator, target) { time = normalizedTime };
        if (offset > 0)
            next.time += offset / Math.Max(next.length, 1e-6f);
        (left, fade, faded) = (old, seconds, 0);
        TellMachines(old?.state.machine, target.machine);
        // Without a fade the old state is told to exit before the new one is told to enter.
        if (left != null && seconds <= 0)
            Leave();
        // A hook may already have gone on to another state.
        if (current == next)
            Tell(next, static (b, animator, info, i) => b.OnStateEnter(animator, info, i));
    }

    /// <summary>A fade that cuts another one short begins with the pose that is shown.</summary>
    void KeepShown(float seconds)
    {
        if (left == null || seconds <= 0)
        {
            faint.Clear();
            return;
        }
        faint.Add((left, leftShare));
        // If the current state had reached 0.25, the one before it keeps 0.75 here. The current
        // one becomes left and gets the remaining 0.25 through leftShare, so the pose doesn't
        // jump.
        for (int i = 0; i < faint.Count; i++)
            faint[i] = (faint[i].play, faint[i].share * (1 - share));
    }

    float leftShare
    {
        get
        {
            float rest = 1;
            foreach (var (_, taken) in faint)
                rest -= taken;
            return rest;
        }
    }

    void Leave()
    {
        // Cleared before the hook runs, so that a Go called from the hook doesn't leave the same
        // state twice.
        var old = left!;
        left = null;
        Tell(old, static (b, animator, info, i) => b.OnStateExit(animator, info, i));
    }

    /// <summary>
    /// From machine A.B to A.C, B is told to exit and C to enter, while A hears nothing because it
    /// contains both. Exits go from the inside outwards.
    /// </summary>
    void TellMachines(StateMachine? from, StateMachine to)
    {
        for (var m = from; m != null && !m.Contains(to); m = m.parent)
            foreach (var b in animator.BehavioursOf(m))
                Call(b, static (b, animator, machine, _) => b.OnStateMachineExit(animator, machine.fullPathHash), new(m.pathHash, 0, 0, 0));
        TellEntered(from, to);
    }

    /// <summary>
    /// The recursion tells the outer machines first and stops at one that already contained the old
    /// state.
    /// </summary>
    void TellEntered(StateMachine? from, StateMachine? entered)
    {
        if (entered == null || entered.Contains(from))
            return;
        TellEntered(from, entered.parent);
        foreach (var b in animator.BehavioursOf(entered))
            Call(
                b,
                static (b, animator, machine, _) => b.OnStateMachineEnter(animator, machine.fullPathHash),
                new(entered.pathHash, 0, 0, 0)
            );
    }

    public void Tell(Action<StateBehaviour, Animator, StateInfo, int> hook)
    {
        if (left is { } old)
            Tell(old, hook);
        // Read after the hooks of the state being left, so if they switch states, the new one is
        // called.
        if (current is { } now)
            Tell(now, hook);
    }

    /// <summary>The state's own behaviours first, then those of the machines around it.</summary>
    void Tell(StatePlay run, Action<StateBehaviour, Animator, StateInfo, int> hook)
    {
        // Reading info also weighs the clips, which a state entered during a step needs before its
        // RootMotion and Mix.
        var info = run.info;
        foreach (var b in animator.BehavioursOf(run.state))
            Call(b, hook, info);
        for (var m = run.state.machine; m != null; m = m.parent)
            foreach (var b in animator.BehavioursOf(m))
                Call(b, hook, info);
    }

    /// <summary>A fault in one behaviour ends only its own call.</summary>
    void Call(StateBehaviour behaviour, Action<StateBehaviour, Animator, StateInfo, int> hook, StateInfo info)
    {
        try
        {
            hook(behaviour, animator, info, index);
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
    }

    /// <summary>The current state has a behaviour that places the object by itself.</summary>
    public bool movesItself
    {
        get
        {
            if (current == null)
                return false;
            foreach (var b in animator.BehavioursOf(current.state))
                if (b.movesObject)
                    return true;
            for (var m = current.state.machine; m != null; m = m.parent)
                foreach (var b in animator.BehavioursOf(m))
                    if (b.movesObject)
                        return true;
            return false;
        }
    }

    public void Mix(Pose pose)
    {
        // Entries of faint may outlast their fade. They count only while left is set, and the next
        // Go clears them.
        if (left != null)
        {
            left.Mix(pose, (1 - share) * leftShare);
            foreach (var (play, part) in faint)
                play.Mix(pose, (1 - share) * part);
        }
        current?.Mix(pose, share);
        pose.EndLayer(layer.weight);
    }
}

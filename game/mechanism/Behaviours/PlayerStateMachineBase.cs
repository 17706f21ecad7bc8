namespace Tarq.Mechanism;

/// <summary>Code on the states of a player's animator. While a state has one, only the hooks move the body: an empty one holds it still.</summary>
/// <param name="m_szHashPath">The path of the state machine that the behaviour is written for, from the layer's name on.</param>
public abstract class PlayerStateMachineBase(string? m_szHashPath = null) : StateBehaviour
{
    protected readonly CustomTimer m_Timer = new();
    protected readonly int m_nStateMachineHash = m_szHashPath == null ? 0 : Animator.Hash(m_szHashPath);
    Dictionary<int, string>? dicState;
    Vector3? notedPlace;
    protected Actor? _actor;

    protected RunnerAI? aiRunner => _actor?.aiRunner;
    protected ActorObject? model => _actor?.model;
    protected DPlayer? dPlayer => _actor?.dPlayer;
    protected ActorGraphic? actorGraphic => _actor?.actorGraphic;

    public virtual void Initialize(Actor? actor) => _actor = actor;

    public override void OnStateMove(Animator animator, StateInfo state, int layer) { }

    int AddHash(string name, bool bReg = true)
    {
        int hash = Animator.Hash(Animator.Hash(m_nStateMachineHash, "."), name);
        if (bReg)
            (dicState ??= []).TryAdd(hash, name);
        return hash;
    }

    public void SetActive(bool active) => _actor?.SetActive(active);

    protected int[] AddHashes(params IEnumerable<string> names) => [.. names.Select(name => AddHash(name))];

    protected static void Raise(AnimatorEvent.Type type) => ActorAnimation.AnimEvent.OnEvent(type);

    /// <summary>Places the body, or without one the animator's own object.</summary>
    protected void Place(Animator animator, Vector3 position)
    {
        if (model != null)
            model.SetPosition(position);
        else
            animator.transform.position = position;
    }

    protected void FollowRoot(Animator animator) => Place(animator, animator.rootPosition);

    protected void FollowRootWithRotation(Animator animator)
    {
        model?.SetRotation(animator.rootRotation);
        FollowRoot(animator);
    }

    /// <summary>Whether the play has moved the body since <see cref="NotePlace"/>. Root motion on top of that would make him jump.</summary>
    protected bool IsMovedByPlay(Animator animator) =>
        notedPlace is not { } place || Vec.FlatDistance(animator.transform.position, place) > 1e-3f;

    protected void NotePlace(Animator animator) => notedPlace = animator.transform.position;

    /// <summary>For a new state: the place may have been noted before the rewind or in an earlier play, when he ran the same way.</summary>
    protected void ForgetPlace() => notedPlace = null;

    protected static void MoveByDelta(Animator animator) => animator.transform.position += animator.deltaPosition;

    /// <summary>The state that claimed the actor last is the one that may act on his body; another may still be fading out.</summary>
    protected void Claim(StateInfo state) => _actor?.IKStateMachineHash = state.shortNameHash;

    protected bool HasClaim(StateInfo state) => _actor?.IKStateMachineHash == state.shortNameHash;

    protected static bool IsCurrent(Animator animator, StateInfo state, int layer) =>
        animator.CurrentState(layer).shortNameHash == state.shortNameHash;

    /// <summary>Timed hand-offs stay silent in a fast-forwarded match, and once a newer play has begun.</summary>
    protected bool IsSamePlay(int playKey) =>
        dPlayer != null && dPlayer.playKey == playKey && Clock.timeScale <= DDefine.Too_Fast_Timescale_Standard;

    // Nothing in the game uses these.
    protected ActorAnimation? actorAnim => _actor?.actorAnim;

    public string GetHashPath(string szPath) => $"{m_szHashPath}.{szPath}";

    public string? FindHash(int stateHash) => dicState?.GetValueOrDefault(stateHash);

    public bool IsEqualHash(string hash) => m_szHashPath == hash;
}

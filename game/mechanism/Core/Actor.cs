/*
 * Ties one player's identity, team and current role to the optional parts that show and steer him:
 * body, animation, graphic, DPlayer and RunnerAI. SetPlayerDefault stores the identity and, when
 * it is given a body, builds the model and animation on it. The role must be set before
 * SetDefenseAI or SetRunnerAI, since each returns early for a role that is not its own. Calls to
 * the parts go through null checks, so a simulated player takes the same calls. Remove drops the
 * parts but keeps identity and role, and SetPlayerDefault can then build new ones.
 */
using static E_PLAYER_POSITION;

namespace Tarq.Mechanism;

/// <summary>One player on the field, whatever role he has now. A simulated player has no body, animation or graphic.</summary>
public sealed class Actor
{
    /// <summary>
    /// True while the camera has his parts hidden; ReActiveCapAndHelmet then leaves the helmet
    /// alone.
    /// </summary>
    bool CatcherDeactiveParts_ByCam;
    /// <summary>
    /// The last state asked of ActiveCatcherHelmet, kept so that it can be restored after the
    /// camera has shown his parts again.
    /// </summary>
    bool isCatcherHelmetActive = true;

    public ActorObject? model { get; private set; }
    public ActorAnimation? actorAnim { get; private set; }
    public ActorGraphic? actorGraphic { get; private set; }

    /// <summary>The animator state that may place the body; one that is fading out no longer may.</summary>
    public int IKStateMachineHash { get; set; }
    public RunnerAI? aiRunner { get; private set; }
    public DPlayer? dPlayer { get; set; }
    public ActorAttribute actorAttrib { get; set; } = new();
    public PlayerPitcherHand pitcherHand { get; private set; }
    public E_PLAYER_POSITION playerRole { get; set; }
    public int playerUniqueTID { get; private set; }
    public int cardTID { get; private set; }
    int uniformTID { get; set; }
    public bool isLeftHand { get; private set; }
    public bool isHomeTeam { get; private set; }

    /// <summary>His helmet or cap has fallen off in this play.</summary>
    public bool HelmetDrop { get; private set; }

    /// <summary>
    /// A destroyed animator reads as null here, so callers need only the null test.
    /// </summary>
    public Animator? animator => actorAnim?.animator is { isDestroyed: false } found ? found : null;
    public bool isBatter => playerRole == ePP_BATTER;
    public bool isPitcher => playerRole == ePP_P;
    public bool isCatcher => playerRole == ePP_C;
    public bool isRunner => Utility.IsRunner(playerRole);
    public bool isDefender => Utility.IsDefenser(playerRole);
    public bool isInfielder => Utility.IsInFielder(playerRole);

    public void SetPlayerPosition(E_PLAYER_POSITION position) => playerRole = position;

    public void SetActorGraphic(ActorGraphic? obj) => actorGraphic = obj;

    public void SetHelmetDrop(bool flag) => HelmetDrop = flag;

    public void SetPlayerDefault(
        GameObject? goPlayer,
        PlayerPitcherHand pitcherHand,
        bool bHomeTeam,
        bool bLeft,
        int playerUniqueTID,
        int cardTID,
        int uniformTID
    )
    {
        this.playerUniqueTID = playerUniqueTID;
        this.cardTID = cardTID;
        this.uniformTID = uniformTID;
        this.pitcherHand = pitcherHand;
        isHomeTeam = bHomeTeam;
        isLeftHand = bLeft;
        if (goPlayer == null)
            return;
        // The model must hold the body before the next step, because the ActorAnimation
        // constructor looks for its animator on model.gameObject. An ActorAnimation that exists
        // already is kept with the animator it found; only after Remove is a new one made.
        model ??= new ActorObject();
        model.Setting(goPlayer, isLeftHand);
        actorAnim ??= new ActorAnimation(this);
    }

    public void SetDefenseAI()
    {
        if (!isDefender)
            return;
        // With a body, the DPlayer is a component on it, found or added. Without one, only a
        // DPlayer assigned from outside can be told whose it is.
        if (model?.gameObject is { } body)
        {
            dPlayer = body.GetOrAdd<DPlayer>();
            if (dPlayer.GetActor() != this)
                dPlayer.SetPlayer(this);
        }
        else
            dPlayer?.SetPlayer(this);
        // A left-handed catcher still gets false; a left-handed shortstop gets true.
        AniParamFunc.SetBool(this, "LeftHand", isLeftHand && !isCatcher);
        AniParamFunc.SetBool(this, "Infielder", isInfielder);
    }

    public void SetRunnerAI()
    {
        if (!Utility.IsAttacker(playerRole))
            return;
        // The object is reused, but Initialize runs on each call and binds it to this actor again.
        aiRunner ??= new RunnerAI();
        aiRunner.Initialize(this);
        AniParamFunc.SetBool(this, nameof(atk_common.bLeft), isLeftHand);
    }

    public void Reset()
    {
        actorAnim?.Reset();
        model?.RepositionFootStep();
        actorGraphic?.RepositionFootStep(true);
        ResetDropCap(true);
    }

    public void ResetDropCap(bool includeCatcher)
    {
        HelmetDrop = false;
        ReActiveCapAndHelmet(includeCatcher);
    }

    public void ReActiveCapAndHelmet(bool includeCatcher)
    {
        if (actorGraphic == null)
            return;
        // The test order matters: whoever is not a defender gets the runner's helmet, a defender
        // other than the catcher gets the cap, and the catcher gets his helmet only if the caller
        // includes him and the camera is not hiding his parts.
        if (!isDefender)
            actorGraphic.ActiveRunnerHelmet(true);
        else if (!isCatcher)
            actorGraphic.ActiveDefenderCap(true);
        else if (includeCatcher && !CatcherDeactiveParts_ByCam)
            ActiveCatcherHelmet(true);
    }

    /// <summary>Shows or hides the parts of the catcher that would block the batting camera.</summary>
    public void ExceptActiveParts_Camera(bool active)
    {
        if (!isCatcher || actorGraphic == null)
            return;
        CatcherDeactiveParts_ByCam = !active;
        actorGraphic.ActiveCacherParts_Camera(active);
        // Showing the parts must not bring back a helmet that was switched off. If it was off
        // before the camera hid him, it is switched off again here.
        if (active && !isCatcherHelmetActive)
            ActiveCatcherHelmet(false);
    }

    public void ActiveCatcherHelmet(bool bFlag)
    {
        // Remembered even without a graphic.
        isCatcherHelmetActive = bFlag;
        actorGraphic?.ActiveCatcherHelmet(bFlag);
    }

    public void InitMoundChecker()
    {
        if (isPitcher)
            dPlayer?.InitMoundChecker();
    }

    public void SetActive(bool active)
    {
        if (model is not { isValid: true, gameObject: { } body })
            return;
        body.SetActive(active);
        // Done after the body is switched on, since ActorAnimation skips this step when it builds
        // a controller on an inactive body.
        if (active)
            actorAnim?.ResetStateMachine();
    }

    public void Pause() => actorAnim?.Pause();

    public void UnPause() => actorAnim?.UnPause();

    public void SwitchBatter2RunnerParts() => actorGraphic?.SwitchBatter2RunnerParts();

    public void SwitchPartsRole() => actorGraphic?.SwitchPartsRole(playerRole);

    public GameObject? GetHelmetObject() => actorGraphic?.GetHelmetObject();

    public GameObject? GetCatcherHelmetObject() => actorGraphic?.GetCatcherHelmetObject();

    public GameObject? GetCapObject() => actorGraphic?.GetCapObject();

    /// <summary>Lets go of the body without destroying it.</summary>
    public void Remove()
    {
        model?.Remove();
        actorAnim?.Remove();
        model = null;
        actorAnim = null;
        actorGraphic = null;
        aiRunner = null;
        dPlayer = null;
    }

    // Nothing in the game uses these.
    public void Update() { }

    public bool isCoach => Utility.IsCoach(playerRole);
    public bool isJudge => Utility.IsJudge(playerRole);
    public bool isOutfielder => Utility.IsOutFielder(playerRole);
}

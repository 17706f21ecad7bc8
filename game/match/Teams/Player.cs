/*
 * Joins a card to what it has during one match, and passes calls on to whichever part holds the
 * answer. The constructor takes the starting places from the card and builds the attributes;
 * Initialize later binds an actor and, if that actor has a model, dresses the body. Roles come
 * from two sources, the actor's current role and the line-up places, and several properties
 * combine them. Until an actor and a recorder are set, the members that depend on them give null,
 * false or a default. Destroy ends the object's use.
 */
using Tarq.Mechanism;

namespace Match;

/// <summary>A card in a running match: its places, attributes and records and, on the field, its actor and body.</summary>
public partial class Player
{
    /// <summary>Where the ball leaves a pitcher who has no body.</summary>
    static readonly Vector3 defaultHandPos = new(0, 1.7f, 18.44f);

    public Player(PlayerBase playerBase, bool bTool = false)
    {
        if (!bTool)
            gameMgr = Instance.match;
        (this.playerBase, this.bTool) = (playerBase, bTool);
        // Reads playerBase, so the card must be assigned first.
        ResetLineupData();
        playerAttribute = new(this);
    }

    public Actor? actor { get; private set; }
    /// <summary>
    /// Stays null for a tool player. The stamina methods that read the game's state therefore need
    /// a player made for a match.
    /// </summary>
    GameManager gameMgr { get; set; } = null!;
    /// <summary>
    /// The card itself, not a copy: stamina spent or recovered in the match is written to it.
    /// </summary>
    public PlayerBase playerBase { get; private set; }
    public PlayerObject? playerObject { get; private set; }
    public PlayerAnimation? playerAnimation { get; set; }
    public PlayerAttribute playerAttribute { get; private set; }
    PlayerPitchUseRate? pitchUseRate { get; set; }
    /// <summary>
    /// Initialize hands this to the body, so set it before then.
    /// </summary>
    public int uniformTID { get; set; }
    public bool isHomeTeam { get; set; }

    /// <summary>The hand of his current role.</summary>
    public bool isLeftHand { get; private set; }

    /// <summary>Made outside a match, to be shown only.</summary>
    bool bTool { get; }
    public LineupData lineupData { get; private set; } = null!;
    /// <summary>
    /// Set from outside. Until then the record properties are null and isChangable is false.
    /// </summary>
    public PlayerRecorder? recorder { get; set; }

    public E_PLAYER_POSITION actorPosition => actor?.playerRole ?? E_PLAYER_POSITION.ePP_NONE;
    public bool isPitcher => actorPosition == E_PLAYER_POSITION.ePP_P;
    public bool isBatter => actorPosition == E_PLAYER_POSITION.ePP_BATTER;

    public string name => playerBase.name;
    public int uPlayerID => playerBase.uPlayerID;
    public int cardTID => playerBase.cardTID;
    public int teamTID => playerBase.teamTID;
    public RealRecord? realRec => playerBase.realRecord;
    public bool isSwitch => playerBase.playerHand is PlayerHand.RTBH or PlayerHand.LTBH;
    /// <summary>
    /// Goes by the line-up place alone, so a pitcher who comes to bat is still rated as a pitcher.
    /// </summary>
    public int gameOverall =>
        isLineupPitcher
            ? playerBase.GetPitcherOverall(PlayerBase.StatFlags.MatchPlayStat)
            : playerBase.GetBatterOverall(PlayerBase.StatFlags.MatchPlayStat);

    public PlayerPosition batterPos
    {
        get => lineupData.batter_pos;
        set => lineupData.batter_pos = value;
    }
    public PlayerPosition pitcherPos
    {
        get => lineupData.pitcher_pos;
        set => lineupData.pitcher_pos = value;
    }
    public int batterIdx
    {
        get => lineupData.batter_idx;
        set => lineupData.batter_idx = value;
    }
    int pitcherIdx
    {
        get => lineupData.pitcher_idx;
        set => lineupData.pitcher_idx = value;
    }
    public bool isLineupPitcher => lineupData.IsPitcherPosition();
    public bool isLineupSubPlayer => lineupData.IsSubPosition();
    /// <summary>
    /// Either source is enough: a player whose line-up place is SP gives SP even while his actor is
    /// the batter. slotIndex uses the same test, so the two always speak of the same list.
    /// </summary>
    public PlayerPosition position => isPitcher || isLineupPitcher ? pitcherPos : batterPos;
    public int slotIndex => isPitcher || isLineupPitcher ? pitcherIdx : batterIdx;

    public BatterRecord? batterRec => recorder?.batterRecord;
    public PitcherRecord? pitcherRec => recorder?.pitcherRecord;
    public IRecord? sBatterRec => recorder?.sBatterRecord;
    public IRecord? sPitcherRec => recorder?.sPitcherRecord;
    public bool isChangable => recorder?.isChangable ?? false;

    void ResetLineupData() => lineupData = new(playerBase);

    /// <summary>Binds the actor that he plays now, and its body when it has one.</summary>
    public bool Initialize(Actor? actor, bool bLeft)
    {
        // A null actor leaves the earlier binding untouched.
        if (actor == null)
            return false;
        (this.actor, isLeftHand) = (actor, bLeft);
        // Attributes come before the defaults, because the pitch tally made there asks them which
        // pitches he has.
        InitAttribute(actor.actorAttrib);
        SetPlayerDefault();
        // An actor without a model still counts as bound; only the steps for the body are skipped.
        if (actor.model is not { } model)
            return true;
        playerAnimation ??= actor.actorAnim?.setter as PlayerAnimation;
        // The body object is kept when he is bound again, but Setting runs each time because hand
        // and role may differ.
        playerObject ??= new();
        playerObject.Setting(model, uPlayerID, cardTID, uniformTID, isLeftHand, actorPosition);
        actor.SetActorGraphic(playerObject);
        return true;
    }

    void InitAttribute(ActorAttribute actorAttrib)
    {
        playerAttribute.Init(this);
        playerAttribute.SetActorAttribute(actorAttrib);
    }

    void SetPlayerDefault()
    {
        playerAttribute.RefreshAttributes();
        // Made once, so a later binding does not start a new tally.
        pitchUseRate ??= new(this);
    }

    public void Destroy()
    {
        // The body must be removed while its reference is still held. Afterwards the card and
        // places are null too, so members such as cardTID or batterPos would throw.
        playerObject?.Remove();
        (recorder, actor, playerObject, playerAnimation, pitchUseRate) = (null, null, null, null, null);
        (lineupData, gameMgr, playerBase, playerAttribute) = (null!, null!, null!, null!);
    }

    public Actor? GetActor() => actor;

    /// <summary>
    /// Tells only the actor; isLeftHand keeps the value from the last Initialize.
    /// </summary>
    public void SetActorPosition(E_PLAYER_POSITION role) => actor?.SetPlayerPosition(role);

    public void ActiveErrorMark(CarelessPitchType type) => playerObject?.ActiveErrorMark(type);

    public void ActivePitchPowerEffect(bool active) => playerObject?.ActivePitchPowerEffect(active);

    public void ActiveHitPowerEffect(bool active) => playerObject?.ActiveHitPowerEffect(active);

    public void RefreshShadow() => playerObject?.RefreshShadow(actorPosition);

    /// <summary>
    /// A missing actor, model or throwing hand leads to the default position.
    /// </summary>
    public Vector3 GetPitchHandPos() => actor?.model?.throwHand?.transform.position ?? defaultHandPos;

    /// <summary>A fielder's own component moves his ground marks.</summary>
    public void LateUpdate()
    {
        if (actor is { isDefender: false })
            playerObject?.RepositionFootStep(false);
    }

    // Nothing in the game uses these.
    public bool isAwayTeam => !isHomeTeam;
    public bool isActorSetupBatter => actor?.aiRunner != null;
    public bool isActorSetupDone => actor?.aiRunner != null || actor?.dPlayer != null;
    public TotalRecord? totalRec => recorder?.totalRecord;

    public void SetupActorBatter()
    {
        if (isBatter && actor?.aiRunner is { } runner)
            PlayEngine.SetRunner(runner);
    }

    public void Update() { }

    /// <summary>
    /// Gives 0 after Destroy, when the card is gone.
    /// </summary>
    public int partsTID => playerBase?.partsTID ?? 0;
}

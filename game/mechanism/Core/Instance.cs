using static E_PLAYER_POSITION;

namespace Tarq.Mechanism;

/// <summary>
/// The registry of the play engine: its managers and the people on the field. All of it is null before
/// <see cref="Initialize"/> and after <see cref="Destroy"/>.
/// </summary>
public static partial class Instance
{
    public const int FielderCount = 9;

    /// <param name="fieldIDx">1 for the home team, 0 for the visitors.</param>
    readonly record struct Key(int fieldIDx, int playerID);

    struct MANAGER
    {
        public Option option;
        public JudgeManager judgeManager;
        public DefenseManager defenseManager;
        public EventManager eventManager;
        public InfoContainer Info;
        public BallManager ballManager;
        public OffenseManager offenseManager;
        public CoachManager coachManager;
        public CallBackManager callBackManager;
        public Dictionary<Key, Actor>? actorContainer;
        public DPlayer?[]? DPlayerArray;
        public AdditionalObjectManager additionalObjectManager;
    }

    static MANAGER Inst;

    public static Option OPTION => Inst.option;
    public static DefenseManager DEFENSE_MANAGER => Inst.defenseManager;
    public static EventManager EVENT_MANAGER => Inst.eventManager;
    public static InfoContainer INFO_CONTAINER => Inst.Info;
    public static BallManager BALL_MANAGER => Inst.ballManager;
    public static OffenseManager OFFENSE_MANAGER => Inst.offenseManager;
    public static CallBackManager CALLBACK_MANAGER => Inst.callBackManager;
    public static JudgeManager JUDGE_MANAGER => Inst.judgeManager;
    public static CoachManager COACH_MANAGER => Inst.coachManager;
    public static AdditionalObjectManager ADDITIONAL_OBJECT_MANAGER => Inst.additionalObjectManager;

    /// <summary>Each manager is stored at once, so that the later ones can reach it while they are built.</summary>
    public static void Initialize()
    {
        Inst.option = new Option();
        Inst.option.Initialize();
        Inst.actorContainer = new(48);
        Inst.DPlayerArray = new DPlayer?[FielderCount];
        Inst.defenseManager = new DefenseManager();
        Inst.eventManager = new EventManager();
        Inst.Info = new InfoContainer();
        Inst.ballManager = new BallManager();
        Inst.ballManager.Initialize();
        Inst.offenseManager = new OffenseManager();
        Inst.offenseManager.Initialize();
        Inst.callBackManager = new CallBackManager();
        Inst.judgeManager = new JudgeManager();
        Inst.coachManager = new CoachManager();
        Inst.additionalObjectManager = new AdditionalObjectManager();
    }

    /// <summary>The bodies belong to the match and are left alone.</summary>
    public static void Destroy()
    {
        ForEachActor(static actor => actor.Remove());
        Inst = default;
        DInvokeManager.Reset();
        DInvokeManager.SetManager(null);
    }

    static void ForEachActor(Action<Actor> action)
    {
        if (Inst.actorContainer == null)
            return;
        foreach (var actor in Inst.actorContainer.Values)
            action(actor);
    }

    /// <summary>A player keeps his actor for the whole match. Without a body he can only be simulated.</summary>
    public static Actor? CreateActor(
        bool isHomeTeam,
        int playerID,
        GameObject? goPlayer,
        E_PLAYER_POSITION ePosition,
        bool bLeft,
        PlayerPitcherHand pitchHand,
        ActorAnimation.ISetter? animSetter,
        int uniformTID,
        int uniqueID,
        int cardTID
    )
    {
        if (ePosition == TOTAL || Inst.actorContainer == null)
            return null;
        var key = new Key(isHomeTeam ? 1 : 0, playerID);
        if (!Inst.actorContainer.TryGetValue(key, out var actor))
            Inst.actorContainer[key] = actor = new Actor();
        actor.SetPlayerPosition(ePosition);
        actor.SetPlayerDefault(goPlayer, pitchHand, isHomeTeam, bLeft, uniqueID, cardTID, uniformTID);
        if (goPlayer != null)
        {
            actor.actorAnim?.Setting(animSetter);
            actor.model?.SetPosition(Utility.GetDugOutPos(isHomeTeam));
        }
        return actor;
    }

    /// <summary>Gives the actor the component of his role and files it.</summary>
    public static void SetupAI(Actor? actor)
    {
        if (actor == null)
            return;
        actor.SetDefenseAI();
        actor.SetRunnerAI();
        if (actor.isDefender)
            SetDPlayer(actor.playerRole - ePP_P, actor.dPlayer);
        else if (Utility.IsAttacker(actor.playerRole))
            SetRunner(actor.aiRunner);
    }

    static void SetDPlayer(int idx, DPlayer? p)
    {
        if (Inst.DPlayerArray != null && idx is >= 0 and < FielderCount)
            Inst.DPlayerArray[idx] = p;
    }

    public static DPlayer? GetDPlayer(int idx) =>
        idx is >= 0 and < FielderCount && Inst.DPlayerArray?[idx] is { isDestroyed: false } fielder ? fielder : null;

    public static DPlayer? GetDPlayer(E_PLAYER_POSITION pos) => GetActor(pos)?.dPlayer;

    public static void SetRunner(RunnerAI? p)
    {
        if (p != null)
            Inst.offenseManager?.SetRunner(p);
    }

    public static RunnerAI? GetRunner(E_PLAYER_POSITION pos) => Inst.offenseManager?.GetRunner(pos);

    public static void DestroyRunner(E_PLAYER_POSITION pos) => Inst.offenseManager?.DestroyRunner(pos);

    /// <summary>Fielders are found by their present role, not by their slot.</summary>
    public static Actor? GetActor(E_PLAYER_POSITION pos)
    {
        if (Utility.IsAttacker(pos))
            return GetRunner(pos)?.actor;
        if (!Utility.IsDefenser(pos))
            return null;
        for (int i = 0; i < FielderCount; i++)
            if (GetDPlayer(i) is { } fielder && fielder.DefenseRole == pos)
                return fielder.GetActor();
        return null;
    }

    public static OffenseCoach? GetCoach(E_PLAYER_POSITION pos) => Inst.coachManager?.GetCoach(pos, isForce: false, isAway: false);

    /// <param name="idx">0 is the plate umpire, 1 to 3 those at the bases.</param>
    public static void Init_Judge(int idx, GameObject obj) => Inst.judgeManager?.Init_Judge(idx, obj);

    // Nothing in the game uses this.
    /// <summary>An actor outside the registry, standing at the origin.</summary>
    public static Actor? CreateActor_Tool(
        int playerID,
        GameObject? goPlayer,
        E_PLAYER_POSITION ePosition,
        bool bLeft,
        PlayerPitcherHand pitchHand,
        ActorAnimation.ISetter? animSetter,
        int uniformTID,
        int uniqueID,
        int cardTID
    )
    {
        if (ePosition == TOTAL)
            return null;
        var actor = new Actor();
        actor.SetPlayerPosition(ePosition);
        actor.SetPlayerDefault(goPlayer, pitchHand, false, bLeft, uniqueID, cardTID, uniformTID);
        actor.actorAnim?.Setting(animSetter);
        actor.model?.SetPosition(Vector3.Zero);
        return actor;
    }
}

/*
 * Keeps one body per card and team for the length of a match, and turns those bodies into actors
 * of PlayEngine. Initialize queues the loading steps: Load fills the pool and binds the animation
 * events, Prepare dresses players for their roles ahead of time, and PrepareJudges makes the
 * umpires. During play the Create methods look up who holds a role and go through CreateActor,
 * which takes the body from BodyOf and names it after the role. Two lists and the judges array are
 * the shared state, and they hold until Destroy.
 */
using Match;
using Tarq.Mechanism;
using static E_PLAYER_POSITION;
using static ResourceCaching;

/// <summary>Owns the bodies of one match, and puts them on the field as actors of the play.</summary>
public sealed class PlayerManager(GameManager gameMgr)
{
    /// <summary>
    /// An entry of the pool. The card is the key within one team's list, so the same card in both
    /// teams gets two bodies.
    /// </summary>
    public readonly record struct PlayerHash(int nCardTID, GameObject go);

    /// <summary>
    /// Looks.umpires needs an entry for each of these slots. Slot 0 gets a model of its own.
    /// </summary>
    const int judgeCount = 4;

    /// <summary>
    /// These are cast to PlayerPosition when a team is asked for its defender, so both enums must
    /// agree on the numbers.
    /// </summary>
    static readonly E_PLAYER_POSITION[] fielders = [ePP_P, ePP_C, ePP_1B, ePP_2B, ePP_3B, ePP_SS, ePP_LF, ePP_CF, ePP_RF];

    readonly List<PlayerHash> listHomePlayer = [],
        listAwayPlayer = [];
    readonly GameObject?[] judges = new GameObject?[judgeCount];

    /// <summary>
    /// Read afresh at each use, so pitcher, batter and GetPlayer follow a change of sides without
    /// being told.
    /// </summary>
    Team defenseTeam => gameMgr.defenseTeam;
    Team attackTeam => gameMgr.attackTeam;
    Player? pitcher => GetPlayer(ePP_P);
    Player? batter => GetPlayer(ePP_BATTER);

    public void Initialize(bool simulator)
    {
        // A simulator queues no step, so its pool starts empty and no animation event is bound
        // here.
        if (simulator)
            return;
        RescLoader.ADD(RescType.Player, Load);
        // Each pass has its own order variable, so each queued step keeps its own place in the
        // lineup. The team is asked when the step runs, not when it is queued.
        foreach (int order in Enumerable.Range(0, LineupCountDefine.BatterLineupCount))
            RescLoader.ADD(RescType.Player, () => Prepare(team => team.FindBatterByIndex(order), ePP_BATTER));
        foreach (var role in fielders)
            RescLoader.ADD(RescType.Player, () => Prepare(team => team.GetDefender((PlayerPosition)role), role));
        RescLoader.ADD(RescType.Player, PrepareJudges);
    }

    /// <summary>Builds the pool of bodies, and binds the moments of their motions to the match.</summary>
    bool Load()
    {
        MakePlayerObjectHash(gameMgr.homeTeam, true);
        MakePlayerObjectHash(gameMgr.awayTeam, false);

        var events = ActorAnimation.AnimEvent;
        // AnimEvent is reached through the type, not through this manager, so Remove comes before
        // the registrations to keep handlers from piling up over matches.
        events.Remove();
        events.Register(AnimatorEvent.Type.ThrowStart, ActState.OnPitchingStart);
        events.Register(AnimatorEvent.Type.Throw, ActState.OnPitching);
        events.Register(AnimatorEvent.Type.ThrowEnd, ActState.OnPitchingEnd);
        events.Register(AnimatorEvent.Type.CatcherCatchReady, ActState.OnCatcherCatch);
        events.Register(AnimatorEvent.Type.CatcherReturn, ActState.OnCatcherReturn);
        events.Register(AnimatorEvent.Type.CatcherReturn1B, ActState.OnCatcherReturn1B);
        events.Register(AnimatorEvent.Type.CatcherReturn3B, ActState.OnCatcherReturn3B);
        events.Register(AnimatorEvent.Type.Hit, ActState.OnHitBall);
        events.Register(AnimatorEvent.Type.RunToFirstBase, ActState.OnRunToFirstBase);
        // Looks up EVENT_MANAGER when the event fires, so it uses the manager of that moment and
        // not the one at load time.
        events.Register(AnimatorEvent.Type.AttachBall2Hand, static () => PlayEngine.EVENT_MANAGER.OnAttachBall2Hand());
        return true;
    }

    /// <summary>Dresses a player of each team for a role while the match loads: a whole team that changes sides would hold up the game.</summary>
    bool Prepare(Func<Team, Player?> find, E_PLAYER_POSITION role)
    {
        foreach (var team in new[] { defenseTeam, attackTeam })
            if (find(team) is { } player)
                Dress(player, role);
        // A team with nobody in the role is passed over, and the step still counts as done.
        return true;
    }

    /// <summary>Before he is needed, so that his first picture need not wait for it. He stays hidden.</summary>
    public void Dress(Player player, E_PLAYER_POSITION role)
    {
        // A man who both bats and fields is dressed once for each role on the same body, which
        // keeps the name of the last role.
        bool isLeft = IsLeft(player, role);
        if (CreateActor(player, role, isLeft) is not { model.gameObject: { } body } actor)
            return;
        player.Initialize(actor, isLeft);
        if (Host.hasWindow)
            body.GetComponent<Bodies.Athlete>()?.Refresh();
        // The first motion finds all the bones that it moves.
        body.GetComponent<Animator>()?.Advance(0);
        // Hiding comes last, after Refresh and Advance have worked on the body.
        body.SetActive(false);
    }

    /// <summary>They stay hidden until the first reset of the field.</summary>
    bool PrepareJudges()
    {
        // MakeJudge keeps each body in judges, so CreateJudge later gets these same ones.
        for (int slot = 0; slot < judgeCount; slot++)
            MakeJudge(slot)?.SetActive(false);
        return true;
    }

    /// <summary>Bodies need no step of their own: their animators run after each fixed step.</summary>
    public void Update() { }

    /// <summary>
    /// Lets go of the references only; it doesn't destroy the objects.
    /// </summary>
    public void Destroy()
    {
        listHomePlayer.Clear();
        listAwayPlayer.Clear();
        Array.Clear(judges);
    }

    // The pool

    void MakePlayerObjectHash(Team team, bool home)
    {
        // Batters come first: a card that is also among the pitchers already has its body by then,
        // and BodyOf returns that one.
        foreach (var player in team.batters)
            Pool(player, ePP_BATTER);
        foreach (var player in team.pitchers)
            Pool(player, ePP_P);

        void Pool(Player? player, E_PLAYER_POSITION role)
        {
            // Places in a lineup can be empty.
            if (player != null)
                BodyOf(player, role, home)?.SetActive(false);
        }
    }

    /// <summary>
    /// The role matters only when a body has to be made, for its name and parent; a pooled one is
    /// found by card alone. If no model can be copied the result is null and nothing is stored, so
    /// the next call tries again.
    /// </summary>
    GameObject? BodyOf(Player player, E_PLAYER_POSITION role, bool home)
    {
        if (GetPlayerObject(home, player.cardTID, false, out var body) < 0 && (body = CreatePlayerObject(role, home)) != null)
            AddPlayerHash(home, player.cardTID, false, body);
        return body;
    }

    GameObject? CreatePlayerObject(E_PLAYER_POSITION role, bool home)
    {
        var parent = GetPlayerParents(role, home);
        var body = FindDefaultModel(res_model.player)?.Copy(parent);
        if (parent != null)
            body?.name = role.ToString();
        return body;
    }

    /// <summary>
    /// Roles from pitcher to runner on third go under their team's object. For another role, or
    /// when that object is missing, the copy has no parent and keeps the model's name.
    /// </summary>
    Transform? GetPlayerParents(E_PLAYER_POSITION role, bool home) =>
        role is >= ePP_P and <= ePP_RUNNER_3B ? World.Find(home ? "[_HOME]" : "[_AWAY]")?.transform : null;

    /// <summary>
    /// The first body of a card stays; a second one is not added, which keeps cards unique within a
    /// list.
    /// </summary>
    void AddPlayerHash(bool home, int cardTID, bool bAtk, GameObject go)
    {
        if (GetPlayerObject(home, cardTID, bAtk, out _) < 0)
            (home ? listHomePlayer : listAwayPlayer).Add(new(cardTID, go));
    }

    /// <summary>The body's index in its team's list; -1 when there is none.</summary>
    int GetPlayerObject(bool home, int cardTID, bool bAtk, out GameObject? go)
    {
        var list = home ? listHomePlayer : listAwayPlayer;
        int index = list.FindIndex(entry => entry.nCardTID == cardTID);
        go = index < 0 ? null : list[index].go;
        return index;
    }

    // Who is on the field

    public Player? GetPlayer(E_PLAYER_POSITION role) =>
        role switch
        {
            >= ePP_P and <= ePP_RF => defenseTeam.GetDefender((PlayerPosition)role),
            ePP_BATTER => attackTeam.curBatter,
            >= ePP_RUNNER_1B and <= ePP_RUNNER_3B => GetRunner(role),
            _ => null,
        };

    /// <summary>
    /// The base tells only which actor stands there; his card then leads to the player in the
    /// batting team. Null when the base is empty or the card isn't among the batters.
    /// </summary>
    Player? GetRunner(E_PLAYER_POSITION role) => PlayEngine.GetActor(role) is { } actor ? attackTeam.FindBatter(actor.cardTID) : null;

    /// <summary>
    /// The last batter's body is recognised by its name, which it keeps until CreateActor gives it
    /// another role. A body that CreateRunner has renamed therefore stays in sight.
    /// </summary>
    public void CreateBatter()
    {
        // The hidden bodies of the pool have that name too.
        foreach (var (_, body) in listHomePlayer.Concat(listAwayPlayer))
            if (body is { activeSelf: true, name: nameof(ePP_BATTER) })
                body.SetActive(false);
        if (batter is not { } player)
            return;
        Field(player, ePP_BATTER);
    }

    public void CreateRunner(E_PLAYER_POSITION role, int cardTID)
    {
        int order = attackTeam.batters.ToList().FindIndex(player => player?.cardTID == cardTID);
        if (order < 0)
            return;
        // Never null here: an empty place has no card that could equal cardTID, so FindIndex
        // passes it over.
        attackTeam.batters[order]!.SetActorPosition(role);
        SetRunner(role, order);
    }

    void SetRunner(E_PLAYER_POSITION role, int order)
    {
        // A runner gets the side he bats from, not the throwing hand that IsLeft would give for
        // his role.
        if (attackTeam.batters.ElementAtOrDefault(order) is not { } player || !CreatePlayer(player, role, BatsLeft(player), true))
            return;
        PlayEngine.SetActorActive(role, true);
        PlayEngine.EVENT_MANAGER.OnEvent_Offense(OFFENSE_EVENT_TYPE.RunnerWait, (int)role);
    }

    public void CreatePitcher()
    {
        if (pitcher is { } player)
            Field(player, ePP_P);
    }

    public void CreateDefender()
    {
        // A catcher who can't be fielded stops the whole defence, umpires included. If the team
        // has no catcher at all, the others still come.
        if (GetPlayer(ePP_C) is { } catcher && !Field(catcher, ePP_C))
            return;
        // Counts through the enum, so the roles from first base to right field must stay in one
        // unbroken run. The pitcher comes from CreatePitcher.
        for (var role = ePP_1B; role <= ePP_RF; role++)
            if (GetPlayer(role) is { } player)
                Field(player, role);
        CreateJudge();
    }

    void CreateJudge()
    {
        for (int slot = 0; slot < judgeCount; slot++)
            if (MakeJudge(slot) is { } body)
                PlayEngine.Init_Judge(slot, body);
    }

    GameObject? MakeJudge(int slot)
    {
        // The head is fitted only once, when the body is made.
        if (judges[slot] != null)
            return judges[slot];
        var body = FindDefaultModel(slot == 0 ? res_model.judge_ch : res_model.judge)?.Copy(World.Find("[JUDGE]")?.transform);
        if (body != null)
            Bodies.Heads.Fit(body, Looks.umpires[slot]);
        // A failed copy stores null, so the slot is tried again at the next call.
        return judges[slot] = body;
    }

    /// <summary>For a cut-scene: a player who is not on the field, without fielding or running AI.</summary>
    public Actor? CreateDirectingPlayer(Player player, bool isPitcher)
    {
        bool isLeft = isPitcher ? PitchesLeft(player) : ThrowsLeft(player);
        // SetupAI and SetActorActive are left out on purpose of the scene; the caller gets the
        // actor as CreateActor made it.
        var actor = CreateActor(player, isPitcher ? ePP_P : ePP_RUNNER_TOTAL, isLeft);
        return actor != null && player.Initialize(actor, isLeft) ? actor : null;
    }

    /// <param name="bAtk">Of the side that bats. It makes no difference.</param>
    bool CreatePlayer(Player player, E_PLAYER_POSITION role, bool leftThrow, bool bAtk)
    {
        if (CreateActor(player, role, leftThrow) is not { } actor)
            return false;
        // SetupAI runs whatever Initialize returns; only the result tells the caller of a failure.
        bool isInitialized = player.Initialize(actor, leftThrow);
        PlayEngine.SetupAI(actor);
        return isInitialized;
    }

    bool Field(Player player, E_PLAYER_POSITION role)
    {
        // A player who fails here is neither activated nor given a shadow.
        if (!CreatePlayer(player, role, IsLeft(player, role), role == ePP_BATTER))
            return false;
        PlayEngine.SetActorActive(role, true);
        player.RefreshShadow();
        return true;
    }

    Actor? CreateActor(Player player, E_PLAYER_POSITION role, bool isLeft)
    {
        // Needs both the card's data and a body. Without either there is no actor, and each caller
        // has to take null.
        if (player.playerBase?.playerData is not { } card || BodyOf(player, role, player.isHomeTeam) is not { } body)
            return null;
        // CreateBatter searches for this name, so it must be the enum member's own.
        body.name = role.ToString();
        string motion = PlayerPartsTBL.GetSpecialMotionName(card.partsTID, role, isLeft);
        // An existing animation object is kept and only told the new motion; the first time there
        // is none, and the next line makes it with that motion.
        player.playerAnimation?.SetReplaceMotion(motion);
        player.playerAnimation ??= new(motion);
        return PlayEngine.CreateActor(
            player.isHomeTeam,
            card.uPlayerID,
            body,
            role,
            isLeft,
            (PlayerPitcherHand)card.throwhand,
            player.playerAnimation,
            player.uniformTID,
            card.uPlayerID,
            player.cardTID
        );
    }

    /// <summary>The hand that he uses in this role.</summary>
    bool IsLeft(Player player, E_PLAYER_POSITION role) =>
        role switch
        {
            ePP_P => PitchesLeft(player),
            ePP_C => false,
            // A switch hitter bats opposite the pitcher's hand.
            ePP_BATTER when player.isSwitch && pitcher?.playerBase is { } facing => !facing.IsLeftThrowHand(true),
            ePP_BATTER => BatsLeft(player),
            _ => ThrowsLeft(player),
        };

    /// <summary>
    /// Without playerBase a player counts as right-handed, here and in the two methods below.
    /// </summary>
    static bool BatsLeft(Player player) => player.playerBase?.IsLeftHit() ?? false;

    static bool ThrowsLeft(Player player) => player.playerBase?.IsLeftThrowHand(false) ?? false;

    static bool PitchesLeft(Player player) => player.playerBase?.IsLeftThrowHand(true) ?? false;
}

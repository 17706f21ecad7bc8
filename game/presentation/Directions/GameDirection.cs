using Tarq.Mechanism;

namespace Match;

/// <summary>
/// Plays the cut-scenes of a match: a camera, people on their marks, motions and props. Of the groups of rows that a type has,
/// one whose conditions hold is drawn; its length is how long the match's state lasts.
/// </summary>
public sealed partial class GameDirection
{
    /// <summary>Groups from which one is drawn by weight.</summary>
    sealed class DirectionGroupList(int capacity)
    {
        /// <summary>Weights are percentages: a list that has less may give nothing.</summary>
        const int certain = 100;

        int prob;
        readonly List<IngameDirectionConditionGroup> groups = new(capacity);

        public void Add(IngameDirectionConditionGroup group)
        {
            groups.Add(group);
            prob += group.prob;
        }

        public void Clear()
        {
            groups.Clear();
            prob = 0;
        }

        public IngameDirectionConditionGroup? GetRandom()
        {
            if (groups.Count < 2)
                return groups.FirstOrDefault();
            int draw = Chance.Show.Int(0, Math.Max(prob, certain));
            return groups.Find(group => (draw -= group.prob) <= 0);
        }
    }

    /// <summary>These follow a play that is still going on, so what has been dropped stays on the field.</summary>
    static readonly string[] liveCameras = ["Wild_Pitch_Defense", "TraceCamera_02", "Steal_Defense"];

    readonly IActor player,
        coach = new Direction_Coach();
    readonly List<GameObject> objects = [];
    readonly DirectionGroupList lstDefault = new(16),
        lstSituation = new(16);

    /// <summary>Seconds since the state began, or since the last queued direction did.</summary>
    public float directionPlayTime;
    public float directionTime;
    public string currDirectionType = "";

    /// <summary>What is played when the present one is over; empty for nothing.</summary>
    public string nextDirectionType = "";

    /// <summary>The batter whom a chain of directions is about; -1 for none.</summary>
    int curDirectionMainBattingOrder = -1;

    public GameDirection() => player = new Direction_Player(this);

    GameManager gameMgr => Instance.match;
    PlayerManager playerMgr => gameMgr.playerMgr;
    GameCamera gameCamera => gameMgr.gameCamera;
    GameInfo gameInfo => gameMgr.gameInfo;
    GameObject? ballObject => gameMgr.isHomerunDerby ? gameMgr.homerunDerbyBallMgr?.GetLastHitBallObject() : gameMgr.ballMgr.ballObject;

    public void Initialize() => Clear();

    public void Clear()
    {
        directionPlayTime = directionTime = 0;
        nextDirectionType = "";
        foreach (var prop in objects)
            prop.Destroy();
        objects.Clear();
    }

    public void Update()
    {
        directionPlayTime += Clock.delta;
        if (nextDirectionType == "" || directionPlayTime <= directionTime)
            return;
        string queued = nextDirectionType;
        directionPlayTime = 0;
        directionTime = PlayDirection(queued, E_PLAYER_POSITION.TOTAL, true);
        if (nextDirectionType == queued)
            nextDirectionType = "";
    }

    public float PlayDirection(IngameDirectionType type, E_PLAYER_POSITION position = E_PLAYER_POSITION.TOTAL, bool Link = false) =>
        PlayDirection(type.ToString(), position, Link);

    /// <param name="Link">It goes on from the direction before, about the same batter.</param>
    /// <returns>Its seconds; 0 when none was played.</returns>
    public float PlayDirection(string type, E_PLAYER_POSITION position = E_PLAYER_POSITION.TOTAL, bool Link = false)
    {
        if (!Link)
            curDirectionMainBattingOrder = -1;
        nextDirectionType = "";
        if (IngameDirectionConditionTBL.GetData(type) is not { } groups)
            return 0;
        var leadIn = SortCandidates(groups, position);
        if ((lstSituation.GetRandom() ?? lstDefault.GetRandom()) is not { } chosen)
            return 0;
        currDirectionType = type;
        if (leadIn != null)
            OnDirection(leadIn, position);
        return directionTime = OnDirection(chosen, position);
    }

    /// <summary>Fills the two lists with the groups that hold, and gives the one that is played before any of them.</summary>
    IngameDirectionConditionGroup? SortCandidates(List<IngameDirectionConditionGroup> groups, E_PLAYER_POSITION position)
    {
        lstDefault.Clear();
        lstSituation.Clear();
        var terms = new DirectionTermsInfo(gameInfo, position);
        IngameDirectionConditionGroup? leadIn = null;
        foreach (var group in groups)
        {
            bool isSituation = false;
            if (!group.list.TrueForAll(row => IsSatisfy(row, terms, ref isSituation)))
                continue;
            if (group.link < 0)
                leadIn = group;
            else
                (isSituation ? lstSituation : lstDefault).Add(group);
        }
        return leadIn;
    }

    /// <summary>Plays all rows of a group, with the first camera that one of them names. Gives the longest row's seconds.</summary>
    public float OnDirection(IngameDirectionConditionGroup group, E_PLAYER_POSITION position)
    {
        int followedCode = group.list[0].camTarget;
        var followed = followedCode == Target.Ball ? ballObject : GetDirectionTarget(followedCode, position).camTarget;
        float length = 0;
        bool hasCamera = false;
        foreach (var row in group.list)
        {
            length = Math.Max(length, row.directionTime);
            if (!hasCamera && row.camType.Length >= 2)
            {
                gameCamera.ActiveCamera(row.camType, false, followed);
                hasCamera = true;
            }
            if (row.SetAllDeactive)
                ClearField();
            if (row.camType != "" && !liveCameras.Contains(row.camType))
            {
                PlayEngine.ADDITIONAL_OBJECT_MANAGER.Flush();
                AIFunc.ReactiveCapAndHelmet();
            }
            var mark = new DirectionSetPositionInfo(row.SetPositionType, row.SetPositionName, row.Position);
            if (row.partsType < DirectionPlayerPartsType.Object)
                PlayDirectionMotion(row.motionPlayer, position, row.motion, row.clipPath, mark, row.partsType);
            else
                PlayDirectionObject(row.motionPlayer, position, row.motion, row.clipPath, mark);
            if (row.nextDirection != "")
                nextDirectionType = row.nextDirection;
        }
        return length;
    }

    static void ClearField()
    {
        var events = PlayEngine.EVENT_MANAGER;
        events.OnEvent_Defense(DEFENSE_EVENT_TYPE.Reset);
        events.OnEvent_Offense(OFFENSE_EVENT_TYPE.DeactiveRunner);
        PlayEngine.SetAllActorActive(active: false, runnerExeption: false);
        PlayEngine.BALL_MANAGER.Reset();
        events.OnEvent_Judgement(JUDGE_EVENT_TYPE.DeActive);
    }

    void PlayDirectionMotion(
        int targetType,
        E_PLAYER_POSITION position,
        string motion,
        string clipPath,
        DirectionSetPositionInfo mark,
        DirectionPlayerPartsType partsType
    )
    {
        if (motion == "")
            return;
        var target = GetDirectionTarget(targetType, position);
        target.SetPosition(mark);
        target.SetParts(partsType);
        target.SetPlayMotion(motion, clipPath);
    }

    /// <summary>A prop that the target wears, or that stands on the mark when there is no target. It lasts until the next state.</summary>
    void PlayDirectionObject(int targetType, E_PLAYER_POSITION position, string objName, string objPath, DirectionSetPositionInfo mark)
    {
        if (objName == "" || Tarq.Model.Resources.ModelTable.Load<GameObject>(objPath, objName, true) is not { } model)
            return;
        var body = GetDirectionTarget(targetType, position).go;
        if ((body == null ? model.Copy() : ResourceBuilder.AttachPlayerBone(body, model, true)) is not { } prop)
            return;
        if (body == null)
            mark.SetObjectPosition(prop);
        else
            GameObjectUtil.AttachObject(body, prop);
        prop.SetActive(true);
        objects.Add(prop);
    }
}

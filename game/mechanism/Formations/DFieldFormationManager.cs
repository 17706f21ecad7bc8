using static E_PLAYER_POSITION;
using static Tarq.Mechanism.FIELD_FORMATION_BEHAVIOUR;

namespace Tarq.Mechanism;

/// <summary>
/// Moves the fielders who don't play the ball. Each has one active behaviour, one reserved to follow it, and one that is
/// played on this client only; each base has an owner, and a second one for when he can't cover it.
/// </summary>
public sealed partial class DFieldFormationManager(DefenseManager dManager)
{
    const float MoundHeight = 0.23f;

    readonly Dictionary<E_PLAYER_POSITION, DFieldFormationBehaviour> PlayerBehaviour = [];
    readonly Dictionary<E_PLAYER_POSITION, DFieldFormationBehaviour> ReservePlayerBehaviour = [];
    readonly Dictionary<E_PLAYER_POSITION, DFieldFormationBehaviour> LocalPlayerBehaviour = [];
    readonly Dictionary<MBaseType, DPlayer?> CurBaseOwner = [];
    readonly Dictionary<MBaseType, DPlayer?> SecondaryBaseOwner = [];
    readonly Dictionary<MBaseType, DEFENSE_BASE_COVER_LEVEL> BaseCoverLevel = [];
    readonly List<DFieldFormationRecieved> RecievedPacket = [];

    /// <summary>The bases at which there may be a play.</summary>
    readonly HashSet<MBaseType> NeedToughBaseCover = [];

    FormationData? CurFormationShiftData;

    /// <summary>The ball has been fielded: from now on the base ahead of a runner gets covered.</summary>
    bool IsAdditionalDefenseSituation;

    /// <summary>The base that the next runner event is about.</summary>
    public MBaseType ParameterBase { get; set; }
    public FIELD_FORMATION_EVENT CurEvent { get; private set; }

    /// <summary>The shift has the first, or the third, baseman holding a runner.</summary>
    bool Formation1BOnBase { get; set; }
    bool Formation3BOnBase { get; set; }

    /// <summary>Only the client that runs the defense makes behaviours now, and sends them to the other.</summary>
    public bool Set_Behaviour_ByHost { get; set; }

    float Now => dManager.CurTime;
    bool FollowsHost => Set_Behaviour_ByHost && !IsFormationHost();

    public bool IsFormationHost() => dManager.IsMyClientControl() || dManager.IsReplayPlaying();

    public DFieldFormationBehaviour? GetFormationBehaviour(DPlayer? player) => Find(PlayerBehaviour, player);

    DFieldFormationBehaviour? GetReserveFormationBehaviour(DPlayer? player) => Find(ReservePlayerBehaviour, player);

    DFieldFormationBehaviour? GetLocalFormationBehaviour(DPlayer? player) => Find(LocalPlayerBehaviour, player);

    static DFieldFormationBehaviour? Find(Dictionary<E_PLAYER_POSITION, DFieldFormationBehaviour> behaviours, DPlayer? player) =>
        player == null ? null : behaviours.GetValueOrDefault(player.DefenseRole);

    FIELD_FORMATION_BEHAVIOUR Doing(DPlayer? player) => GetFormationBehaviour(player)?.actionType ?? None;

    public DPlayer? GetBaseOwner(MBaseType Base, bool bSecond = false) =>
        (bSecond ? SecondaryBaseOwner : CurBaseOwner).GetValueOrDefault(Base);

    /// <summary>The lowest base that the fielder owns.</summary>
    public MBaseType GetOwnBase(DPlayer? player) =>
        player == null ? MBaseType.None : Array.FindLast(Bases.RelayToFirst, target => GetBaseOwner(target) == player);

    /// <summary>Of the bases that the fielder owns, the one to which he was sent.</summary>
    public MBaseType GetOwnBase(DFieldFormationBehaviour behav)
    {
        var goal = behav.endPos == default ? behav.Player.FootStepPos : behav.endPos;
        var owned = Bases.FirstToHome.Where(target => GetBaseOwner(target) == behav.Player).ToArray();
        return owned.Length > 1 ? NearestBase(owned, goal) : GetOwnBase(behav.Player);
    }

    static MBaseType NearestBase(MBaseType[] bases, Vector3 place) =>
        bases.MinBy(target => Vector3.Distance(Utility.GetBasePos(target), place));

    public DEFENSE_BASE_COVER_LEVEL GetBaseCoverLevel(MBaseType Base) => BaseCoverLevel.GetValueOrDefault(Base);

    void SetBaseCoverLevel(MBaseType targetBase, DEFENSE_BASE_COVER_LEVEL level)
    {
        if (targetBase != MBaseType.None)
            BaseCoverLevel[targetBase] = level;
    }

    /// <summary>A fielder may own two bases, but whoever gets one stops being the cut-off man.</summary>
    public void SetBaseOwner(MBaseType Base, DPlayer? player)
    {
        if (player == GetBaseOwner(MBaseType.Relay))
            CurBaseOwner[MBaseType.Relay] = null;
        CurBaseOwner[Base] = player;
    }

    void SetOwners(MBaseType Base, DPlayer? owner, DPlayer? second)
    {
        SetBaseOwner(Base, owner);
        SetSecondaryBaseOwner(Base, second);
    }

    void SetSecondaryBaseOwner(MBaseType Base, DPlayer? player) => SecondaryBaseOwner[Base] = player;

    /// <summary>The base that the fielder covers when its owner can't.</summary>
    MBaseType GetSecondrayOwnBase(DPlayer player) =>
        Array.Find(Bases.FirstToHome, target => GetBaseOwner(target) != null && GetBaseOwner(target, true) == player);

    void RemoveFromSecondBase(DPlayer player) => SecondaryBaseOwner.Remove(GetSecondrayOwnBase(player));

    /// <summary>Replaces the fielder's behaviour and his reservation. None only removes them.</summary>
    public void AddFormationBehaviour(
        DPlayer? player,
        FIELD_FORMATION_BEHAVIOUR action,
        Vector3 targetPos,
        float startTime,
        int parameter = -1
    )
    {
        if (FollowsHost || player == null)
            return;

        PlayerBehaviour.Remove(player.DefenseRole);
        ReservePlayerBehaviour.Remove(player.DefenseRole);
        if (action == None)
            return;

        var behav = PlayerBehaviour[player.DefenseRole] = new(player, action, targetPos, startTime, parameter);
        OnAfterBehavSetup(behav);
        OnSecondCoverSetup(behav);
    }

    /// <summary>Starts a behaviour now; without a target, where the fielder stands.</summary>
    void Order(DPlayer? player, FIELD_FORMATION_BEHAVIOUR action, Vector3? targetPos = null)
    {
        if (player != null)
            AddFormationBehaviour(player, action, targetPos ?? player.FootStepPos, Now);
    }

    void ReserveFormationBehaviour(DPlayer? player, FIELD_FORMATION_BEHAVIOUR action, Vector3 targetPos, float startTime)
    {
        if (FollowsHost || player == null)
            return;
        if (action == None)
            ReservePlayerBehaviour.Remove(player.DefenseRole);
        else
            ReservePlayerBehaviour[player.DefenseRole] = new(player, action, targetPos, startTime, -1);
    }

    void AddLocalBehaviour(DPlayer? player, FIELD_FORMATION_BEHAVIOUR action, Vector3 targetPos, float startTime)
    {
        if (player != null && action != None)
            LocalPlayerBehaviour[player.DefenseRole] = new(player, action, targetPos, startTime, -1);
    }

    /// <summary>The fielder is needed from this time on: his reservation is played before it or not at all.</summary>
    public void RemoveReserveFormationBehaviour(DPlayer? player, float fTime, bool noUpdate)
    {
        if (FollowsHost || player == null)
            return;
        if (!noUpdate)
            Update(Now, player);
        if (GetReserveFormationBehaviour(player) is not { } reserved)
            return;

        reserved.NeverPlayAfter = fTime;
        if (fTime < reserved.startTime)
            ReservePlayerBehaviour.Remove(player.DefenseRole);
    }

    public void RemoveReserveCatchEndBehaviour(DPlayer? player)
    {
        if (GetLocalFormationBehaviour(player) is { IsEndAct: true } endAct)
            endAct.needPlayAction = false;
    }

    /// <summary>The shift stays, and so does what was recorded for the rewind.</summary>
    public void Reset(bool ResetBaseOwner, bool ResetRecivedPacket = true)
    {
        if (ResetBaseOwner)
        {
            CurBaseOwner.Clear();
            SecondaryBaseOwner.Clear();
        }
        if (ResetRecivedPacket)
            RecievedPacket.Clear();

        NeedToughBaseCover.Clear();
        BaseCoverLevel.Clear();
        PlayerBehaviour.Clear();
        ReservePlayerBehaviour.Clear();
        LocalPlayerBehaviour.Clear();
        ParameterBase = MBaseType.None;
        CurEvent = FIELD_FORMATION_EVENT.None;
        Set_Behaviour_ByHost = IsAdditionalDefenseSituation = false;
    }

    /// <summary>The clock is about to go from this time back to 0.</summary>
    public void ReCalcCurTime(float CurTime)
    {
        foreach (var behav in PlayerBehaviour.Values)
        {
            behav.startTime -= CurTime;
            behav.endTime -= CurTime;
        }
        foreach (var behav in ReservePlayerBehaviour.Values.Concat(LocalPlayerBehaviour.Values))
            behav.startTime -= CurTime;
    }

    public void Update(float CurTime, DPlayer? thisPlayerOnly)
    {
        PlayAct_Local(CurTime);
        for (var role = ePP_P; role <= ePP_RF && !FollowsHost; role++)
            if (thisPlayerOnly == null || thisPlayerOnly.DefenseRole == role)
                PromoteReservation(role, CurTime);
        PlayAct();
        Update_RecievedPacket(CurTime);
    }

    void PromoteReservation(E_PLAYER_POSITION role, float time)
    {
        if (!ReservePlayerBehaviour.TryGetValue(role, out var due) || due.startTime >= time)
            return;
        ReservePlayerBehaviour.Remove(role);
        if (time < due.NeverPlayAfter)
            AddFormationBehaviour(due.Player, due.actionType, due.endPos, due.startTime);
    }

    void PlayAct()
    {
        if (FollowsHost)
            return;
        foreach (var behav in PlayerBehaviour.Values)
        {
            if (!behav.needPlayAction)
                continue;
            if (Set_Behaviour_ByHost)
                Instance.CALLBACK_MANAGER.OnSend_N_MATCH_FORMATION_BEHAV(behav);
            dManager.ACT_MANAGER.FieldFormationAct(behav);
            behav.needPlayAction = false;
        }
    }

    void PlayAct_Local(float CurTime)
    {
        foreach (var behav in LocalPlayerBehaviour.Values)
        {
            if (!behav.needPlayAction || (behav.IsEndAct && CurTime < behav.startTime))
                continue;
            if (!behav.IsEndAct || DFieldFormationFunction.IsEndMotionPlay(behav.Player))
                dManager.ACT_MANAGER.FieldFormationAct(behav);
            behav.needPlayAction = false;
        }
    }

    public void RecieveFormationBehaviour(EventFormationBehav record) => RecievedPacket.Add(new DFieldFormationRecieved(record));

    /// <summary>Plays what is due of the other client's behaviours, one a fielder in a step.</summary>
    void Update_RecievedPacket(float CurTime)
    {
        if (!FollowsHost || !(dManager.isAfterRewind || Instance.INFO_CONTAINER.StealOrHoldOrWildPitch))
            return;

        var served = new HashSet<byte>();
        foreach (var received in RecievedPacket)
        {
            var record = received.info;
            bool due = CurTime >= record.startTime || record.actionType == (byte)Hustle_To_Ball;
            if (received.played || !due || !served.Add(record.defenseRole))
                continue;
            PlayRecieveFormationBehav(record);
            received.SetPlayed(true);
        }
    }

    /// <summary>It gets no follow-up here: the host sends those too.</summary>
    void PlayRecieveFormationBehav(EventFormationBehav record)
    {
        if (dManager.GetDPlayer((E_PLAYER_POSITION)record.defenseRole) is not { } player)
            return;

        var target = new Vector3(record.posX, 0, record.posZ);
        // One that comes late starts now and makes up some of the time, or its fielder would jump ahead.
        const float shortestShare = 0.75f;
        float start = MathF.Max(record.startTime, dManager.CurTime),
            duration = record.endTime - record.startTime;
        var behav = new DFieldFormationBehaviour(player, (FIELD_FORMATION_BEHAVIOUR)record.actionType, target, start, 0)
        {
            startTime = start,
            endTime = duration > 0 ? MathF.Max(record.endTime, start + duration * shortestShare) : record.endTime,
            endPos = target,
        };
        RecheckBaseOwner(behav);
        OnSecondCoverSetup(behav);
        // An order that was meant for before the catch is out of date once that has begun, and a walk as soon as the ball is in the air.
        bool isCatching = player.State == DEFENSE_STATE_TYPE.ThrowCatch && Receipt.IsReceiver(player);
        bool isTooLate = behav.actionType == Walk_Near_Base || start >= Receipt.Info.CatchAnimationStartTime;
        if (isCatching && isTooLate && record.startTime < Receipt.Info.ActionTime)
            return;
        dManager.ACT_MANAGER.FieldFormationAct(behav);
        // The throw to him has overtaken the order to run there, which would take him to the base too late for it.
        if (isCatching)
            dManager.ACT_MANAGER.MeetThrow(Receipt.Info);
    }

    /// <summary>Whoever the host sends to a base owns it.</summary>
    void RecheckBaseOwner(DFieldFormationBehaviour behav)
    {
        if (behav.actionType is Cover_To_Base or Cover_To_Base_Full_Speed or Cover_Near_Base)
            SetOwners(NearestBase(Bases.FirstToHome, behav.endPos), behav.Player, null);
    }

    /// <summary>Puts the fielders where the shift has them; after a home run only the infielders.</summary>
    public void OnFormationShift(FormationData Data, bool bHomerunFormation, RunnerAI? runner1B, RunnerAI? runner3B)
    {
        CurFormationShiftData = Data;
        Formation1BOnBase = runner1B != null && Data.runner1B == 1;
        Formation3BOnBase = runner3B != null && Data.runner3B == 1;
        for (var role = ePP_P; role <= (bHomerunFormation ? ePP_SS : ePP_RF); role++)
        {
            if (dManager.GetDPlayer(role) is not { } fielder)
                continue;
            // Between two pitches to the same batter he is seen hurrying back.
            if (!RunnerAI.hasNoTimeToWalk)
                fielder.animator?.AnnounceJump();
            fielder.SetPosition(
                role switch
                {
                    ePP_P => pitchersPlace,
                    ePP_1B when Formation1BOnBase => Data.positionFB,
                    ePP_3B when Formation3BOnBase => Data.positionTB,
                    _ => PlaceOf(Data, role),
                }
            );
            Utility.SetLookAt(fielder.model, Vector3.Zero);
        }
    }

    public Vector3 pitchersPlace =>
        CurFormationShiftData is { } shift ? PlaceOf(shift, ePP_P) with { Y = MoundHeight } : new(0, MoundHeight, 18.44f);

    static Vector3 PlaceOf(FormationData shift, E_PLAYER_POSITION role) => shift.position[role - ePP_P];
}

using static Tarq.Mechanism.D_THROW_FLAG;

namespace Tarq.Mechanism;

/// <summary>The receiving end of a throw. Times are on the defense clock.</summary>
public sealed class DThrowCatchInfo
{
    // When a word has several bits of a group, the one that stands first here counts.
    static readonly (D_THROW_FLAG bit, HOME_BASE_TAG_TYPE value)[] ClosePlayBits =
    [
        (THROW_CATCH_BANGBANG_LONG_3, HOME_BASE_TAG_TYPE.Home_Base_Tag_Long_3),
        (THROW_CATCH_BANGBANG_LONG_2, HOME_BASE_TAG_TYPE.Home_Base_Tag_Long_2),
        (THROW_CATCH_BANGBANG_LONG_1, HOME_BASE_TAG_TYPE.Home_Base_Tag_Long_1),
        (THROW_CATCH_BANGBNAG_SHORT_3, HOME_BASE_TAG_TYPE.Home_Base_Tag_Short_3),
        (THROW_CATCH_BANGBNAG_SHORT_2, HOME_BASE_TAG_TYPE.Home_Base_Tag_Short_2),
        (THROW_CATCH_BANGBNAG_SHORT_1, HOME_BASE_TAG_TYPE.Home_Base_Tag_Short_1),
    ];

    static readonly (D_THROW_FLAG bit, DEFENSE_DIRECTION value)[] DirBits =
    [
        (THROW_CATCH_DIR_FRONT, DEFENSE_DIRECTION.Front),
        (THROW_CATCH_DIR_BACK, DEFENSE_DIRECTION.Back),
        (THROW_CATCH_DIR_FOREHAND, DEFENSE_DIRECTION.ForeHand),
        (THROW_CATCH_DIR_BACKHAND, DEFENSE_DIRECTION.BackHand),
    ];

    static readonly (D_THROW_FLAG bit, DEFENSE_DIRECTION value)[] DetailDirBits =
    [
        (THROW_CATCH_DETAIL_DIR_FRONT, DEFENSE_DIRECTION.Front),
        (THROW_CATCH_DETAIL_DIR_BACK, DEFENSE_DIRECTION.Back),
        (THROW_CATCH_DETAIL_DIR_FOREHAND, DEFENSE_DIRECTION.ForeHand),
        (THROW_CATCH_DETAIL_DIR_BACKHAND, DEFENSE_DIRECTION.BackHand),
        (THROW_CATCH_DETAIL_DIR_FRONT_FOREHAND, DEFENSE_DIRECTION.Front_ForeHand),
        (THROW_CATCH_DETAIL_DIR_FRONT_BACKHAND, DEFENSE_DIRECTION.Front_BackHand),
        (THROW_CATCH_DETAIL_DIR_BACK_FOREHAND, DEFENSE_DIRECTION.Back_ForeHand),
        (THROW_CATCH_DETAIL_DIR_BACK_BACKHAND, DEFENSE_DIRECTION.Back_BackHand),
    ];

    /// <summary>The receiver.</summary>
    public DPlayer? Player;
    public DPlayer? ThrowPlayer;

    /// <summary>The runner of a close play at the plate.</summary>
    public RunnerAI? BangBangPlayRunner;
    public DThrowCatchMotionInfo? MotionInfo;
    public MBaseType TargetBase;
    public BallAttachType AttachType;
    public HOME_BASE_TAG_TYPE BangBangPlayAtHomeType;

    /// <summary>The side from which the ball comes.</summary>
    public DEFENSE_DIRECTION Dir;

    /// <summary>The same in eight classes, for a catch on the run.</summary>
    public DEFENSE_DIRECTION DetailDir;

    /// <summary>When the ball is caught.</summary>
    public float ActionTime = -1;

    /// <summary>When the ball is planned to arrive.</summary>
    public float ReachTime = -1;
    public float CatchAnimationStartTime;
    public float ThrowCatchAngle;
    public float Dist;

    /// <summary>Centimetres.</summary>
    public float Height;

    /// <summary>Seconds by which the ball beats the runner.</summary>
    public float TimeDiffWithRunner = float.MaxValue;
    public bool IsOnBaseCatch;
    public bool IsRunCatch;
    public bool IsThrowWide;
    public bool IsTagNeed;
    public bool IsCatchMiss;
    public bool IsRounding;
    public bool IsTossCatch;

    /// <summary>A pick-off.</summary>
    public bool IsHold;

    public bool IsClosePlayAtHome => BangBangPlayAtHomeType != HOME_BASE_TAG_TYPE.None;

    public void Init()
    {
        Player = ThrowPlayer = null;
        BangBangPlayRunner = null;
        MotionInfo = null;
        TargetBase = MBaseType.None;
        AttachType = BallAttachType.None;
        BangBangPlayAtHomeType = HOME_BASE_TAG_TYPE.None;
        Dir = DetailDir = DEFENSE_DIRECTION.None;
        ActionTime = ReachTime = -1;
        CatchAnimationStartTime = ThrowCatchAngle = Dist = Height = 0;
        TimeDiffWithRunner = float.MaxValue;
        IsOnBaseCatch = IsRunCatch = IsThrowWide = IsTagNeed = IsCatchMiss = IsRounding = IsTossCatch = IsHold = false;
    }

    /// <summary>A copy that the next throw doesn't overwrite.</summary>
    public DThrowCatchInfo Copy() => (DThrowCatchInfo)MemberwiseClone();

    /// <summary>Adds the receiver's bits to the thrower's.</summary>
    public int GetFlags(int param)
    {
        var flags = BitOf(ClosePlayBits, BangBangPlayAtHomeType) | BitOf(DirBits, Dir) | BitOf(DetailDirBits, DetailDir);
        if (IsTagNeed)
            flags |= THROW_CATCH_TAG_NEED;
        if (IsTossCatch)
            flags |= THROW_CATCH_TOSS_CATCH;
        return param | (int)flags;
    }

    /// <summary>What the word says nothing about stays as it is.</summary>
    public void ParseFlag(int param)
    {
        var flags = (D_THROW_FLAG)param;
        IsTagNeed |= flags.HasFlag(THROW_CATCH_TAG_NEED);
        IsTossCatch |= flags.HasFlag(THROW_CATCH_TOSS_CATCH);
        Read(ClosePlayBits, flags, ref BangBangPlayAtHomeType);
        Read(DirBits, flags, ref Dir);
        Read(DetailDirBits, flags, ref DetailDir);
    }

    static D_THROW_FLAG BitOf<E>((D_THROW_FLAG bit, E value)[] group, E value)
        where E : struct, Enum => Array.Find(group, entry => entry.value.Equals(value)).bit;

    static void Read<E>((D_THROW_FLAG bit, E value)[] group, D_THROW_FLAG flags, ref E value)
    {
        int first = Array.FindIndex(group, entry => flags.HasFlag(entry.bit));
        if (first >= 0)
            value = group[first].value;
    }
}

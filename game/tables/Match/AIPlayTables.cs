using Match;

/// <summary>The computer's decisions at each game level, for its own side and for the user's.</summary>
public abstract class AIPlayTable<TBL, E> : LevelTable<TBL, GameLevel, E>
    where TBL : AIPlayTable<TBL, E>
    where E : struct, Enum
{
    /// <summary>The column of the computer's side.</summary>
    static GameLevel level { get; set; } = GameLevel.Normal;

    /// <summary>The column of the user's side.</summary>
    static GameLevel userlevel { get; set; } = GameLevel.Normal;

    public static void SetLevel(GameLevel lv) => level = lv;

    public static void SetUserLevel(GameLevel lv) => userlevel = lv;

    public static float GetValue(E type, bool isMy) => Get(isMy ? userlevel : level, type);

    public static float GetValue(GameLevel level, E type) => Get(level, type);
}

/// <summary>When and how well the computer swings.</summary>
public sealed class AIBatterPlayTBL : AIPlayTable<AIBatterPlayTBL, AIBatterPlayType>
{
    AIBatterPlayTBL() { }
}

/// <summary>Where and how well the computer pitches.</summary>
public sealed class AIPitcherPlayTBL : AIPlayTable<AIPitcherPlayTBL, AIPitcherPlayType>
{
    AIPitcherPlayTBL() { }
}

using Match;

/// <summary>Match values for three levels of play; a match chooses the column at its start.</summary>
public sealed class GameConfigTBL : LevelTable<GameConfigTBL, GameConfigTBL.Level, GameConfigType>
{
    public enum Level
    {
        VeryEasy,
        Easy,
        Normal,
        Max,
    }

    GameConfigTBL() { }

    static Level level { get; set; } = Level.Normal;

    public static void SetLevel(GameLevel lv) =>
        level = lv switch
        {
            <= GameLevel.VeryEasy => Level.VeryEasy,
            GameLevel.Easy => Level.Easy,
            _ => Level.Normal,
        };

    public static float GetData(GameConfigType type) => Get(level, type);

    public static float GetData(Level level, GameConfigType type) => Get(level, type);
}

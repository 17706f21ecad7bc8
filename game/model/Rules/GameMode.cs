/// <summary>
/// Numbers the game modes, with Editor lying beyond Max.
/// </summary>
public enum GameMode
{
    None = 0,
    NetworkMatch_Action = 1,
    NetworkMatch_Simul = 2,
    Season = 3,
    ExerciseMatch = 4,
    Max = 5,
    Editor = 6,
}

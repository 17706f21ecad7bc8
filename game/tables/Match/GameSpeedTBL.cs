/// <summary>Time scales by who plays: between pitches, while the ball is on its way to the batter, and afterwards.</summary>
public enum GameSpeedType
{
    Versus_Speed,
    Versus_Throw_Speed,
    Versus_Defense_Speed,
    AutoPlay_Speed,
    AutoPlay_Throw_Speed,
    AutoPlay_Defense_Speed,
    ManualPlay_Speed,
    ManualPlay_Throw_Speed,
    ManualPlay_Defense_Speed,
    SimulationPlay_Speed,
    Net_SimulationPlay_Speed,
    Max,
}

/// <summary>How fast a match runs.</summary>
public sealed class GameSpeedTBL : ConstTable<GameSpeedTBL, GameSpeedType>
{
    GameSpeedTBL() { }

    protected override bool OneLine => true;
}

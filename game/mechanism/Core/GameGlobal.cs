using System.Globalization;

/// <summary>The few match constants that are no table data, and the game's log file.</summary>
public sealed partial class GameGlobal : Singleton<GameGlobal>
{
    /// <summary>The last time scale above 0: what a paused match goes back to.</summary>
    public static float timeScale = 1;

    GameGlobal() { }

    /// <summary>How long after the input the bat meets the ball.</summary>
    public float swingHitTiming { get; private set; }
    public float buntHitTiming { get; private set; }

    public float inFieldDistance => 50;
    public float outFieldDistance => 70;
    public float bigHitDistance => 90;
    public float bigHomerunDistance => 130;

    /// <summary>Called once, when the play scene begins.</summary>
    public void Initialize() => (swingHitTiming, buntHitTiming) = (0.055f, 0.17f);

    /// <summary>The number of the account that is signed in.</summary>
    public static string GetPlayerID() => (Pylon.Auth.playerInfo?.playerId ?? 0).ToString(CultureInfo.InvariantCulture);

    /// <summary>Adds a line with its time to the log file.</summary>
    public static void LogFile(string logString) => KeptLog.Append(Path.Combine(Host.dataFolder, "GameLog.txt"), logString);

    // Nothing in the game uses these.
    public float limitAngleX => 20;
    public float moveCameraY => 8;
    public float fovSpeedMin => 3;
    public float fovSpeedMax => 6;
    public float fovAttackMin => 3.5f;
    public float fovAttackMax => 14;
    public float fovDefenseMin => 6;
    public float fovDefenseMax => 20;
}

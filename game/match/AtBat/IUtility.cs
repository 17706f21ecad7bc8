namespace Match;

/// <summary>Gives the match's static toolboxes the running match.</summary>
public abstract class IUtility
{
    public static GameManager gameMgr { get; private set; } = null!;

    public static void SetGameManager(GameManager? gm) => gameMgr = gm!;
}

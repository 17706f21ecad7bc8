using Tarq.Mechanism;

namespace Match.UI;

/// <summary>What most panels of a match read of it, and the texts and pictures that several of them show.</summary>
public static class Hud
{
    /// <summary>The batter and the runners from the three bases.</summary>
    public const int runnerSlots = 4;
    const int batterTodayText = 9001057;

    public static GameManager gameMgr => Instance.match;
    public static GameInfo gameInfo => gameMgr.gameInfo;
    public static GameInterface gameInterface => gameMgr.gameInterface;
    public static GameStateType gameState => gameMgr.GetGameState();
    public static Team attackTeam => gameMgr.attackTeam;
    public static Team defenseTeam => gameMgr.defenseTeam;
    public static Player? batter => attackTeam.curBatter;
    public static Player? pitcher => defenseTeam.pitcher;

    /// <summary>This client's team is at bat, whoever controls it.</summary>
    public static bool isBatting => attackTeam.isMyTeam;
    public static bool isFielding => defenseTeam.isMyTeam;
    public static bool isTop => gameInfo.inningType == InningType.Top;
    public static bool isDerby => gameMgr.curModuleType == PlayModuleType.HomerunDerby;

    /// <summary>A strikeout or a walk has the screen to itself.</summary>
    public static bool isStrikeoutOrWalk => gameInfo.turnResult is TurnResult.StrikeOut or TurnResult.BaseOnBalls;
    public static bool isCalledPitch => gameInfo.hitResult is HitResult.Ball or HitResult.Strike;
    public static bool isBigHomeRun => isHomeRun && gameInfo.impactDistance > GameGlobal.Inst.bigHomerunDistance;
    static bool isHomeRun => gameInfo.hitResult == HitResult.Homerun;

    /// <summary>Nobody can throw it, and nobody has to run for it.</summary>
    public static bool isBallGone => isHomeRun || gameInfo.hitResult == HitResult.GroundDouble;

    /// <summary>The third out was made, or nobody is left on the bases: an order would change nothing.</summary>
    public static bool isPlayDecided =>
        PlayEngine.INFO_CONTAINER.outCount >= 3 || AIFunc.GetRunnerCount(RunnerCountType.alive_include_batter) == 0;

    /// <summary>The middle of the strike zone on the screen.</summary>
    public static Vector2 zoneOnScreen => GameUtil.GameWorldToScreen(MatchUtility.strikeZoneCenter);

    public static void PlaceAt(Component? control, Vector2 screen)
    {
        if (control != null && control.transform.position.AsVector2() != screen)
            control.transform.position = new(screen, 0);
    }

    public static void SetFace(Image? image, string sprite) => UIUtil.SetImage(image, SpriteAtlasType.InGame, sprite);

    /// <summary>A team without pictures shows none.</summary>
    public static void SetEmblem(Image? image, int teamTID)
    {
        var row = TeamResourceTBL.GetData(teamTID);
        UIUtil.SetActive(image, row != null);
        UIUtil.SetImage(image, SpriteAtlasType.TeamMark64, row?.emblem_64);
    }

    public static void SetNumber(Text? label, int value) => UIUtil.SetText(label, value.ToString());

    public static string UserName(Team team) => team.isMyTeam ? UserInfo.Inst.accountName : "";

    /// <summary>The runner of a slot, from the batter (0) to the man from third (3); null when there is none or he is out.</summary>
    public static RunnerAI? FindRunner(int slot) => PlayEngine.GetRunner(RunnerRole.Of(slot)) is { isOut: false } runner ? runner : null;

    public static string BatterToday(Player player)
    {
        int Count(BatterRecord.Type type) => player.batterRec?.GetRecord(type) ?? 0;
        return Manage.Utility.GetStringFormat(
            batterTodayText,
            player.batterRec?.AB ?? 0,
            player.batterRec?.HIT ?? 0,
            Count(BatterRecord.Type.Homerun),
            Count(BatterRecord.Type.RBI)
        );
    }

    /// <summary>The season's record that came with the set-up of the match.</summary>
    public static IRecord? SeasonRecord(Team team, int cardTID, RecordType type) =>
        team.teamInfo.seasonRecords?.Find(record => record.cardTID == cardTID && record.recordType == type);
}

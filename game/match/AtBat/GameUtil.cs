using Tarq.Mechanism;

namespace Match;

/// <summary>Between the field and the screen: conversions, the strike test, and what is shown of a pitch.</summary>
public sealed partial class GameUtil : IUtility
{
    const float milesPerKilometer = 0.621371f,
        kmhPerMeterASecond = 3.6f;
    const int textKmh = 9001022,
        textMph = 9001058;

    /// <summary>A pitch shows at most this many arrows.</summary>
    const int mostArrows = 4;

    static readonly Vector2 referenceResolution = new(1280, 720);
    public static readonly Vector3 aiSimulPitchStart = new(0, 1.7f, 18);

    static Camera? gameCam => GameCamera.Inst.camera;

    static Vector2 screenScale => Host.canvasSize / referenceResolution;
    public static float resolutionMin => MathF.Min(screenScale.X, screenScale.Y);
    static float resolutionToWorld => 1 / resolutionMin;

    static BallManager ballMgr => gameMgr.ballMgr;

    public static Vector2 GameWorldToScreen(Vector3 pos) => gameCam?.WorldToScreenPoint(pos).AsVector2() ?? Vector2.Zero;

    /// <summary>The point of the plate's plane that is seen there.</summary>
    public static Vector3 ScreenToGameWorld(Vector2 pos)
    {
        if (gameCam is not { } camera)
            return Vector3.Zero;
        var eye = camera.transform.position;
        var sight = camera.ScreenToWorldPoint(new(pos, 1)) - eye;
        return sight.Z == 0 ? eye : eye - sight * (eye.Z / sight.Z);
    }

    /// <summary>The zone on the screen; x and y are its middle.</summary>
    public static Rect GetStrikeZoneSize()
    {
        var zone = MatchUtility.strikeZoneSize;
        var middle = GameWorldToScreen(MatchUtility.strikeZoneCenter);
        var size = Vector2.Abs(GameWorldToScreen(new(zone.max, 0)) - GameWorldToScreen(new(zone.min, 0))) / resolutionMin;
        return new(middle.X, middle.Y, size.X, size.Y);
    }

    /// <summary>The left and the lower edge belong to the zone, the other two do not.</summary>
    public static bool IsStrike(Vector2 pos)
    {
        MatchUtility.CalcStrikeZone();
        return MatchUtility.strikeZoneSize.Contains(pos);
    }

    /// <summary>The pitch's progress as a point between start and end; false before the part that is shown, and past the plate.</summary>
    public static bool GetBallPickingPosition(Vector3 start, Vector3 end, bool bShowAll, float showratio, out Vector3 position)
    {
        position = Vector3.Zero;
        var ball = ballMgr.GetBallPos();
        var plate = new Vector3(ballMgr.splineZeroPos, 0);
        float total = Vector3.Distance(plate, ballMgr.FindPosition(bShowAll ? 0 : showratio));
        float left = Vector3.Distance(plate, ball);
        if (ball.Z < 0 || left > total)
            return false;
        position = Vector3.Lerp(start, end, total > 0 ? 1 - left / total : 1) with { Z = 0 };
        return true;
    }

    static Vector2 GetPitchingMeterMinSize() => Vector2.Zero;

    /// <param name="btTurn">The direction of the break, in eighths of a turn.</param>
    /// <param name="btCount">How strong it is, from 0.</param>
    static void GetPitchDirIndicatorsData(PlayerPitchStat? pitch, out byte btTurn, out byte btCount)
    {
        btTurn = btCount = 0;
        if (pitch == null || PlayerDefinePitchTBL.GetData(pitch.pitchTID) is not { } row)
            return;
        btTurn = row.pitchTurn;
        int from = 0;
        for (byte k = 0; k < mostArrows && row.pitchStatSection[k] != 0; k++)
        {
            btCount = k;
            if (pitch.average >= from && pitch.average < row.pitchStatSection[k])
                return;
            from = row.pitchStatSection[k];
        }
    }

    public static void GetPitchDirIndicatorsData(int pitchTID, out byte btTurn, out byte btCount) =>
        GetPitchDirIndicatorsData(gameMgr.defenseTeam.pitcher?.playerAttribute.GetPitch(pitchTID), out btTurn, out btCount);

    public static void GetPitchDirIndicatorsData(PitchType pitchType, out byte btTurn, out byte btCount) =>
        GetPitchDirIndicatorsData(gameMgr.defenseTeam.pitcher?.playerAttribute.GetPitch(pitchType), out btTurn, out btCount);

    /// <param name="timing">0 at the earliest fair contact, 1 at the latest.</param>
    public static SwingTiming ConvertTiming(float timing) =>
        timing switch
        {
            < 0.05f => SwingTiming.VeryFast,
            < 0.4f => SwingTiming.Fast,
            < 0.6f => SwingTiming.Normal,
            < 0.95f => SwingTiming.Slow,
            _ => SwingTiming.VerySlow,
        };

    /// <summary>In km/h, as a radar would read it: pitches fly slower in the game than they are said to.</summary>
    public static int CalcPitchSpeedForUI(float reachTime) => (int)MathF.Round(CalcPitchSpeed(reachTime));

    static float CalcPitchSpeed(float reachTime)
    {
        if (reachTime <= 0 || BallDataTBL.GetBallData(gameMgr.gameInfo.pitchTID, true) is not { } path)
            return 0;
        return ballMgr.throwDistance / (reachTime / kmhPerMeterASecond) * path.throwSpeedRatio;
    }

    public static string GetPitchSpeedForUI(float reachTime)
    {
        int kmh = CalcPitchSpeedForUI(reachTime);
        return Option.Match.unitSpeed == Option.Match.Speed.MPH
            ? Manage.Utility.GetStringFormat(textMph, ConvertMileToKM(kmh))
            : Manage.Utility.GetStringFormat(textKmh, kmh);
    }

    /// <summary>Kilometres to miles, whatever the name says.</summary>
    static int ConvertMileToKM(float km) => (int)MathF.Round(km * milesPerKilometer);

    // Nothing in the game uses these.
    public static float resolutionMax => MathF.Max(screenScale.X, screenScale.Y);
    public static float resolutionToUI => 1;

    public static Vector2 CalcBatterTimingSize() =>
        ballMgr.GetBallPos().Z / ballMgr.throwDistance * GetPitchingMeterMinSize() * resolutionToWorld;

    public static int CalcPitchSpeedForUI_Mile(float reachTime) => ConvertMileToKM(CalcPitchSpeed(reachTime));
}

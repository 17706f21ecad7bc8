using static Tarq.Mechanism.CATCHER_SIGN_TYPE;
using static Tarq.Mechanism.E_CATCHER_CATCH_AREA;

namespace Tarq.Mechanism;

// The catcher's signs, and how he takes a pitch.
public static partial class AIFunc
{
    const float CatchFramesPerSecond = 60;
    const int InZoneCatchFrames = 17;

    /// <summary>The share of the zone by which the glove pulls a pitch on the edge towards the middle.</summary>
    const float FramingPull = 0.04f;

    /// <summary>A pitch less than this share of the zone outside its low or left edge is still taken as on the edge.</summary>
    const float EdgeTolerance = 0.15f;

    /// <summary>Below this share of the zone's height a pitch is in the dirt.</summary>
    const float DirtRate = -0.4f;

    static readonly CATCHER_SIGN_TYPE[] signsHiddenFromSecond = [Sign_Runner_2B_1, Sign_Runner_2B_2, Sign_Runner_2B_3, Sign_Runner_2B_4];
    static readonly CATCHER_SIGN_TYPE[] plainSigns = [Sign_Normal, Sign_Normal_2, Sign_Normal_3];
    static readonly CATCHER_SIGN_TYPE[] signsWithPitchToWaste = [.. plainSigns, Sign_Low, Sign_Wide];

    /// <summary>Rows 3 down to -2, columns -1 to 3. The catcher faces the pitcher, so left and right are mirrored.</summary>
    static readonly E_CATCHER_CATCH_AREA[,] catchAreas =
    {
        { ExTopRight, ExTopRight, ExTop, ExTopLeft, ExTopLeft },
        { ExTopRight, TopRight, Top, TopLeft, ExTopLeft },
        { ExRight, Right, Center, Left, ExLeft },
        { ExBottomRight, BottomRight, Bottom, BottomLeft, ExBottomLeft },
        { ExBottomRight, ExBottomRight, ExBottom, ExBottomLeft, ExBottomLeft },
        { BlockingLeft, BlockingLeft, BlockingCenter, BlockingRight, BlockingRight },
    };

    /// <summary>Frames until the glove is there, from ExTopLeft to NoBlock_Left.</summary>
    static readonly int[] outsideCatchFrames = [30, 31, 34, 36, 36, 48, 51, 47, 50, 45, 60, 30, 30];

    public static CATCHER_SIGN_TYPE GetCatcherSignType()
    {
        var signs = plainSigns;
        if (HasRunner(E_PLAYER_POSITION.ePP_RUNNER_2B))
            signs = signsHiddenFromSecond;
        else if (IsEmptyRunner() && info.strikeCount >= 1 && info.ballCount <= 2)
            signs = signsWithPitchToWaste;
        return signs[Chance.Show.Int(0, signs.Length)];
    }

    /// <summary>Nobody could run on a ball in the dirt, so the catcher lets it go.</summary>
    public static bool IsNoRunner_NoBlock() =>
        GetRunnerCount(RunnerCountType.alive) == 0
        && (info.strikeCount < 2 || (info.strikeCount == 2 && info.hitResult == HitResult.Strike));

    public static bool CalcWildPitchCatcherBlock()
    {
        if (Instance.GetActor(E_PLAYER_POSITION.ePP_C) is not { } catcher)
            return false;
        if (Instance.OPTION.GetFlag(Option.Flag.Disable_WildPitch))
            return true;
        if (Instance.OPTION.GetFlag(Option.Flag.Always_Catcher_Block_Fail))
            return false;
        return Chance.Play.value < catcher.actorAttrib.GetAttrib(ActorAttributeType.Catcher_Block_Probability);
    }

    /// <summary>The cell of the zone nearest to a pitch, the motion that reaches it, and its place in the zone from 0 to 1.</summary>
    public static void GetCatcherCatchMotion(Vector3 Pos, out int nMotion, out int nMotionEx, out float xRate, out float yRate)
    {
        // The glove reaches a little past the zone, and farther above and to the first-base side.
        var zone = info.StrikeZoneSize;
        float aboveCentre = Pos.Y - (zone.y + zone.height / 2 + 0.1f);
        xRate = RateIn(Pos.X, Pos.X > 0 ? zone.width + 0.2f : zone.width);
        yRate = RateIn(aboveCentre, zone.height + (aboveCentre > 0 ? 0.25f : 0.15f));

        nMotion = (int)GetCatchPos(GetCatcherMotionNo(Cell(xRate), Cell(yRate)));
        nMotionEx = (int)GetCatchPos(GetCatcherMotionNo(OuterCell(xRate), yRate < DirtRate ? -2 : OuterCell(yRate)));

        static float RateIn(float offCentre, float size)
        {
            float rate = offCentre / size + 0.5f;
            return rate is > -EdgeTolerance and < 0 ? 0 : rate;
        }

        static int Cell(float rate) => Math.Clamp((int)MathF.Floor(3 * rate), 0, 2);

        static int OuterCell(float rate) =>
            rate > 1 ? 3
            : rate < 0 ? -1
            : Cell(rate);
    }

    static E_CATCHER_CATCH_AREA GetCatcherMotionNo(int xIndex, int yIndex) =>
        xIndex is >= -1 and <= 3 && yIndex is >= -2 and <= 3 ? catchAreas[3 - yIndex, xIndex + 1] : TopLeft;

    static E_CATCHER_CATCH_AREA GetCatchPos(E_CATCHER_CATCH_AREA nMotion) =>
        nMotion switch
        {
            BlockingLeft when IsNoRunner_NoBlock() => NoBlock_Left,
            BlockingRight or BlockingCenter when IsNoRunner_NoBlock() => NoBlock_Right,
            >= TopLeft and <= BlockingLeft => nMotion,
            _ => Center,
        };

    public static float GetCatcherCatchMotionTime(int nMotionEX)
    {
        int index = nMotionEX - (int)ExTopLeft;
        return (index >= 0 && index < outsideCatchFrames.Length ? outsideCatchFrames[index] : InZoneCatchFrames) / CatchFramesPerSecond;
    }

    public static void GetFramingRate(float rateX, float rateY, out float framingX, out float framingY)
    {
        framingX = Frame(rateX, 0.2f, 0.7f);
        framingY = Frame(rateY, 0.1f, 0.6f);

        static float Frame(float rate, float low, float high) =>
            rate > high ? rate - FramingPull
            : rate < low ? rate + FramingPull
            : rate;
    }
}

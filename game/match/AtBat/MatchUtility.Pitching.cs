/*
 * Holds the strike zone and works out where a pitch goes. CalcStrikeZone must run first, because
 * the tests and targets here read the zone it stores in the engine's container. For a computer
 * pitch, IsAIStrikePitching decides between strike and ball, GetPitchPos turns an area into a
 * target, and CorrectionPitchPos returns a miss to add to it, scaled by GetPitchControlRange.
 * Tables supply the tuning values, and the random draws come from Chance.Play.
 */
using static AIPitcherPlayType;
using static DefaultPitcherData;

namespace Match;

/// <summary>The strike zone, where the computer aims, and how far a pitch strays. Metres in the plane of the plate, as the catcher sees it.</summary>
partial class MatchUtility
{
    const float ballDiameter = 0.072f;

    static Tarq.Mechanism.InfoContainer situation => PlayEngine.INFO_CONTAINER;

    public static Vector3 strikeZoneCenter
    {
        get => situation.StrikeZoneCenter;
        private set => situation.SetStrikeZoneCenter(value);
    }
    public static Rect strikeZoneSize
    {
        get => situation.StrikeZoneSize;
        private set => situation.SetStrikeZoneSize(value);
    }

    static float Pitcher(DefaultPitcherData type) => DefaultPitcherTBL.GetData(type);

    /// <summary>
    /// The table gives separate values depending on whether the defending team is the user's own.
    /// </summary>
    static float ComputerPitcher(AIPitcherPlayType type) => AIPitcherPlayTBL.GetValue(type, gameMgr.defenseTeam.isMyTeam);

    static float Unit() => Chance.Play.Float(0, 1);

    /// <summary>
    /// The zone is centred on X = 0, and its rectangle starts at the bottom edge, so yMax is the
    /// top. With a bottom of 0.5 and a height of 0.6, the centre lies at 0.8 and the top at 1.1.
    /// </summary>
    public static void CalcStrikeZone()
    {
        float width = DefaultCommonTBL.GetData(DefaultCommonData.Szone_Width);
        float height = DefaultCommonTBL.GetData(DefaultCommonData.Szone_Height);
        float bottom = DefaultCommonTBL.GetData(DefaultCommonData.Szone_YPos);
        strikeZoneCenter = new(0, bottom + height / 2, 0);
        strikeZoneSize = new(-width / 2, bottom, width, height);
    }

    /// <summary>The edges are outside.</summary>
    public static bool CheckStrikeZone(Vector2 hitPos)
    {
        var zone = strikeZoneSize;
        // Taking the absolute X works only because the zone is centred on X = 0.
        return Math.Abs(hitPos.X) < zone.width / 2 && hitPos.Y > zone.y && hitPos.Y < zone.yMax;
    }

    /// <summary>A point outside the zone falls into the nearest cell.</summary>
    public static PitchCourse GetPitchCourse(Vector2 pos)
    {
        var zone = strikeZoneSize;
        // Row 0 is the top, although Y grows upwards.
        int row =
            pos.Y > zone.yMax - zone.height / 3 ? 0
            : pos.Y > zone.y + zone.height / 3 ? 1
            : 2;
        int column =
            pos.X < zone.x + zone.width / 3 ? 0
            : pos.X < zone.xMax - zone.width / 3 ? 1
            : 2;
        // Must match the order of PitchCourse: top right is 0 * 3 + 2 = RightUp, bottom left is 2
        // * 3 + 0 = LeftDown.
        return (PitchCourse)(row * 3 + column);
    }

    public static strikezoneArea GetStrikeZoneArea(Vector2 pos)
    {
        // The nine strike areas must follow one another in the order of PitchCourse for this sum
        // to hold.
        if (strikeZoneSize.Contains(pos))
            return strikezoneArea.top_left + (int)GetPitchCourse(pos);
        // Each right-hand outer area must directly follow its left-hand one. A point level with
        // the centre counts as bottom, and one exactly in the middle as right.
        var left = pos.Y > strikeZoneCenter.Y ? strikezoneArea.out_top_left : strikezoneArea.out_bottom_left;
        return pos.X < strikeZoneCenter.X ? left : left + 1;
    }

    /// <summary>A strike in the outermost ninth of the zone.</summary>
    public static bool IsLinePitch(Vector2 pitchPos)
    {
        var zone = strikeZoneSize;
        var margin = zone.size / 9;
        return zone.Contains(pitchPos) && !Rect.Between(zone.min + margin, zone.max - margin).Contains(pitchPos);
    }

    /// <summary>
    /// A negative margin shrinks the rectangle. With a positive one the point can still land inside
    /// the zone.
    /// </summary>
    static Vector2 DrawAroundZone(float margin)
    {
        var zone = strikeZoneSize;
        return new(Chance.Play.Float(zone.x - margin, zone.xMax + margin), Chance.Play.Float(zone.y - margin, zone.yMax + margin));
    }

    /// <summary>Whether the computer means to throw a strike at this count.</summary>
    public static bool IsAIStrikePitching()
    {
        // Strikes come first in the pair, so (0, 3) is three balls and no strike.
        var chance = (gameMgr.gameInfo.strikeCount, gameMgr.gameInfo.ballCount) switch
        {
            (0, 0) => AIPitchingInside_First,
            (0, 2) => AIPitchingInside_0S2B,
            (0, 3) => AIPitchingInside_0S3B,
            (1, 3) => AIPitchingInside_1S3B,
            (2, 0) => AIPitchingInside_2S0B,
            (2, 3) => AIPitchingInside_2S3B,
            _ => AIPitchingInside_def,
        };
        return CheckRandomPer100(ComputerPitcher(chance));
    }

    /// <summary>A target within an area. Better control aims nearer to the edge of the zone.</summary>
    public static Vector2 GetPitchPos(strikezoneArea course, float P_Control)
    {
        var center = new Vector2(strikeZoneCenter.X, strikeZoneCenter.Y);
        // An area outside both ranges yields a point at height 0, not the centre of the zone.
        return course switch
        {
            >= strikezoneArea.top_left and <= strikezoneArea.bottom_right => center
                + StrikeOffset(course - strikezoneArea.top_left, P_Control),
            >= strikezoneArea.out_top_left and <= strikezoneArea.out_bottom_right => center
                + BallOffset(course - strikezoneArea.out_top_left, P_Control),
            _ => Vector2.Zero,
        };
    }

    static Vector2 StrikeOffset(int cellIndex, float control)
    {
        float outer = LerpByStat(ComputerPitcher(PITCHER_LINEPITCH1_CONTROL_MIN), ComputerPitcher(PITCHER_LINEPITCH1_CONTROL_MAX), control);
        float middle = LerpByStat(
            ComputerPitcher(PITCHER_LINEPITCH2_CONTROL_MIN),
            ComputerPitcher(PITCHER_LINEPITCH2_CONTROL_MAX),
            control
        );
        // One roll is held against stacked percentages. With outer 30 and middle 50, a roll of 20
        // gives band 2, 60 gives band 1 and 90 gives band 0.
        float roll = Chance.Play.Float(0, 100);
        // The third of the cell, counted from the zone's centre.
        int band =
            roll < outer ? 2
            : roll < outer + middle ? 1
            : 0;

        // -1, 0 or 1 on each axis. In a corner only one of the two keeps to the band.
        int sideX = cellIndex % 3 - 1;
        int sideY = 1 - cellIndex / 3;
        // In an edge cell the band applies to the axis that points out of the zone. The centre
        // cell ignores it, since both its sides are 0.
        bool isBandedX = sideX != 0 && (sideY == 0 || Unit() < 0.5f);
        var cell = strikeZoneSize.size / 3;
        return cell * new Vector2(Along(sideX, isBandedX), Along(sideY, !isBandedX));

        float Along(int side, bool isBanded)
        {
            if (side == 0)
                return Unit() - 0.5f;
            // Measured in cells from the zone's centre, an outer cell spans 0.5 to 1.5. Band 2
            // with a draw of 0.5 gives 0.5 + 2.5 / 3 = 1.33.
            return side * (0.5f + (isBanded ? (band + Unit()) / 3 : Unit()));
        }
    }

    // An L-shaped strip around one corner of the zone.
    static Vector2 BallOffset(int corner, float control)
    {
        float strip = LerpByStat(
            ComputerPitcher(PITCHER_LINEPITCH_BALLAREA_AI_CONTROL_MIN),
            ComputerPitcher(PITCHER_LINEPITCH_BALLAREA_AI_CONTROL_MAX),
            control
        );
        var reach = strikeZoneSize.size / 2 + new Vector2(strip);
        // Picks the horizontal or the vertical arm of the L. With a half zone of 0.25 by 0.3 and a
        // strip of 0.1, the horizontal arm covers 0 to 0.35 sideways and 0.3 to 0.4 in height from
        // the centre, so it stays beyond the edge.
        var arm = Unit() < 0.5f ? new Vector2(reach.X, strip) : new Vector2(strip, reach.Y);
        var side = new Vector2(corner % 2 == 0 ? -1 : 1, corner < 2 ? 1 : -1);
        return side * (reach - arm * new Vector2(Unit(), Unit()));
    }

    /// <summary>The radius within which a pitch at this target may stray.</summary>
    public static float GetPitchControlRange(Vector2 pitchPos)
    {
        var half = strikeZoneSize.size / 2;
        // 0 at the centre, 1 on the edge.
        float edge = Math.Max(Math.Abs(pitchPos.X) / half.X, Math.Abs(pitchPos.Y - strikeZoneCenter.Y) / half.Y);
        // Outside the zone the fraction is the weight: an edge of 1.4 lies 0.4 of the way from
        // Border to OutMost.
        float range =
            edge <= 1
                ? float.Lerp(Pitcher(PitchingControlDirectionCenter), Pitcher(PitchingControlDirectionBorder), edge)
                : float.Lerp(Pitcher(PitchingControlDirectionBorder), Pitcher(PitchingControlDirectionOutMost), edge % 1);

        // A missing pitcher or batter counts as a stat of 0.
        float control = gameMgr.defenseTeam.pitcher?.playerAttribute.GetStat(PlayerStat.P_Control) ?? 0;
        float eye = gameMgr.attackTeam.curBatter?.playerAttribute.GetStat(PlayerStat.B_BattingEye) ?? 0;
        range += LerpByStat(
            AddPitcherTBL.GetData(AddPitcherData.Add_ScoringPositionControlDirection_Min),
            AddPitcherTBL.GetData(AddPitcherData.Add_ScoringPositionControlDirection_Max),
            control
        );
        // The limit is a percentage that the stat gap scales: a limit of 20 and a gap worth 0.5
        // multiply the range by 1.1.
        range *=
            CorrectionStatValueTBL.GetData(CorrectionStatValueData.PinchPitchDirection_Limit) * 0.01f * CorrectionStatVS(control, eye) + 1;
        // The tables count in ball diameters, so 2.5 becomes 0.18 metres. A negative range becomes
        // 0.
        return Math.Max(range, 0) * ballDiameter;
    }

    /// <summary>The miss that is added to the target: somewhere in one of five rings, each with its own chance.</summary>
    public static Vector2 CorrectionPitchPos(Vector2 pitchPos)
    {
        const int lastRing = 4;
        float range = GetPitchControlRange(pitchPos);
        var drawn = Chance.Play.InUnitDisc();
        float roll = Unit();
        int ring = 0;
        // Adds up the chances of the first four rings and leaves the fifth whatever remains. With
        // 0.4, 0.3 and 0.15, a roll of 0.75 passes 0.7 and stops in ring 2. The table's entries
        // must be consecutive, as the ring number is added to the first.
        for (float chance = 0; ring < lastRing; ring++)
        {
            chance += Pitcher(PitchingTensionBoundary1Prob + ring);
            if (roll < chance)
                break;
        }
        float inner = ring == 0 ? 0 : Pitcher(PitchingTensionBoundary1 + ring - 1);
        float outer = Pitcher(PitchingTensionBoundary1 + ring);
        var side = new Vector2(drawn.X < 0 ? -1 : 1, drawn.Y < 0 ? -1 : 1);
        // Each axis starts at the inner bound on the drawn side. With bounds 0.4 and 0.6, a draw
        // of (0.5, -0.5) gives (0.5, -0.5) times the range.
        return range * (side * inner + drawn * (outer - inner));
    }

    /// <summary>
    /// The type of the out argument selects the overload. False when there is no pitcher or when he
    /// yields PitchType.Max.
    /// </summary>
    public static bool CalcCatcherLead(out PitchType pitchType)
    {
        pitchType = gameMgr.defenseTeam.pitcher?.playerAttribute.GetRandomPitchType() ?? PitchType.Max;
        return pitchType != PitchType.Max;
    }

    /// <summary>
    /// Fails only without a pitcher, and the position is then zero.
    /// </summary>
    public static bool CalcCatcherLead(out Vector2 pitchPos)
    {
        var pitcher = gameMgr.defenseTeam.pitcher?.playerAttribute;
        pitchPos = pitcher?.GetRandomPitchPos(pitcher.GetStat(PlayerStat.P_Control)) ?? Vector2.Zero;
        return pitcher != null;
    }

    // Nothing in the game uses these.
    public static Vector2 GetRandomStrikePitch() => DrawAroundZone(-0.1f);

    public static Vector2 GetRandomBallPitch()
    {
        const float middleHeight = 0.8f;
        var zone = strikeZoneSize;
        var drawn = DrawAroundZone(0.2f);
        // The draw picks a corner and a tenth of it shifts the point: (-0.2, 0.6) lands 0.02 left
        // of the left edge and 0.06 above the bottom.
        return 0.1f * drawn + new Vector2(drawn.X < 0 ? zone.x : zone.xMax, drawn.Y < middleHeight ? zone.y : zone.yMax);
    }
}

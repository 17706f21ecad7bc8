/*
 * Works out the angles, force and slice with which a ball leaves the bat. CalcHitInfo runs the
 * steps in a fixed order: both angles from offset and timing, the change for a foul, the mirroring
 * of a ball that goes backwards, then the force, which depends on the final vertical angle, and
 * last the slice, which needs all of these. The force is a base value times factors for timing,
 * place, angle, pitch and the stats of both players. Offsets are measured against two boxes round
 * the aim, a solid and an outer one, chosen by isFixedHit.
 */
using Tarq.Mechanism;
using static AddBatterData;
using static DefaultBatterData;
using static DefaultCommonData;
using static DefaultPitcherData;
using static Match.AtBatTables;

namespace Match;

partial class GameAct
{
    // The angles and the force of a batted ball. An offset is the ball's place less the batter's aim.
    partial class Batting
    {
        /// <summary>The bands of distance, from the zone's edge inwards or outwards, by which pitches are graded.</summary>
        const int distanceBands = 4;

        /// <summary>
        /// hitPos is the place of the ball itself, while hitOffset may rest on another height: for
        /// a computer's batter MeetBall shifts the height by the timing before it takes the offset.
        /// hitTiming runs from -1 to 1 for fair contact and lies beyond that for a mistimed foul.
        /// </summary>
        public HitInfo CalcHitInfo(Vector3 hitPos, Vector2 hitOffset, float hitTiming, bool isFixedHit, bool isFoulHit)
        {
            // A forced launch replaces the calculation but gets its slice here, as FindForcedHit
            // leaves that out. A forced miss comes back inactive, which MeetBall reports as no
            // hit.
            if (FindForcedHit() is { } forced)
                return forced.active ? WithSlice(forced) : forced;
            var info = new HitInfo
            {
                active = true,
                hitPos = hitPos,
                LHValue = CalcHitLHAngle(hitOffset.Y, isFixedHit),
                LRValue = CalcHitLRAngle(hitOffset.X, hitTiming, isFixedHit),
            };
            // Has to come before the mirroring and the force, since it can replace the angles they
            // read.
            if (isFoulHit)
                AdjustHitAngleByFoul(ref info);
            info.LRValue = AdjustHitAngle(info.LHValue, info.LRValue);
            info.hitForce = CalcHitForce(hitPos, hitOffset, hitTiming, info.LHValue, isFixedHit);
            return WithSlice(info);
        }

        HitInfo WithSlice(HitInfo info)
        {
            info.hitSlice = true;
            info.sliceAngle = BallPhysicsUtil.CalculateHitBallSliceValue(info.LHValue, info.LRValue, info.hitForce, batter.isLeftHand);
            info.slicePoint = BallPhysicsUtil.CalculateHitBallSliceTimeRate(info.hitForce);
            return info;
        }

        float CalcHitLHAngle(float offset, bool isFixedHit)
        {
            // Doubling the offset compares it with half the box: 0.05 above the aim in a box 0.2
            // high gives 2 * 0.05 / 0.2 = 0.5, halfway from the middle angle to the edge angle. A
            // ball below the aim gives a negative share and takes the Down values.
            float share = 2 * offset / Value(isFixedHit ? HitZoneHeight : RandZoneHeight);
            var (edge, added) = (isFixedHit, share >= 0) switch
            {
                (true, true) => (HitBallVAngleSpotHeightUp, Add_HitBallVAngleSpotHeightUp_Min),
                (true, false) => (HitBallVAngleSpotHeightDown, Add_HitBallVAngleSpotHeightDown_Min),
                (false, true) => (HitBallVAngleNormalHeightUp, Add_HitBallVAngleNormalHeightUp_Min),
                (false, false) => (HitBallVAngleNormalHeightDown, Add_HitBallVAngleNormalHeightDown_Min),
            };
            // Lerp stops at 1, so a ball beyond the box gets the edge angle and no more.
            return Lerp(Value(HitBallVAngleSpot), Value(edge) + ByStat(added, contact), MathF.Abs(share));
        }

        float CalcHitLRAngle(float offset, float hitTiming, bool isFixedHit)
        {
            // Timing and place give an angle apiece, and the two are added. A hitTiming of -0.5
            // gives half of HitTimingPull and 0 gives nothing; beyond -1 or 1 the full value
            // stays.
            float byTiming = Lerp(0, Value(hitTiming < 0 ? HitTimingPull : HitTimingPush), MathF.Abs(hitTiming));
            float share = 2 * offset / Value(isFixedHit ? HitZoneWidth : RandZoneWidth);
            var (edge, added) = (isFixedHit, share >= 0) switch
            {
                (true, true) => (HitBallHAngleSpotWidthOut, Add_HitBallHAngleSpotWidthOut_Min),
                (true, false) => (HitBallHAngleSpotWidthIn, Add_HitBallHAngleSpotWidthIn_Min),
                (false, true) => (HitBallHAngleNormalWidthOut, Add_HitBallHAngleNormalWidthOut_Min),
                (false, false) => (HitBallHAngleNormalWidthIn, Add_HitBallHAngleNormalWidthIn_Min),
            };
            float angle = byTiming + Lerp(0, Value(edge) + ByStat(added, contact), MathF.Abs(share));
            return batter.isLeftHand ? -angle : angle;
        }

        /// <summary>
        /// One angle is drawn anew and the other kept: a ball to the back net keeps its horizontal
        /// angle, one to the side its vertical angle. The drawn value replaces the calculated one
        /// and is not added to it.
        /// </summary>
        static void AdjustHitAngleByFoul(ref HitInfo info)
        {
            static float Between(DefaultBatterData one, DefaultBatterData other) => Chance.Play.Float(Value(one), Value(other));
            if (MatchUtility.CheckRandomPer100(Value(NormalZoneFoulProbBackNet) * 100))
                info.LHValue = Between(FoulBackNetPlusAngleDefaultV, FoulBackNetPlusAngleVMax);
            else if (info.LRValue < 0)
                info.LRValue = Between(FoulPullPlusAngleDefaultH, FoulPullPlusAngleHMax);
            else
                info.LRValue = Between(FoulPushPlusAngleDefaultH, FoulPushPlusAngleHMax);
        }

        /// <summary>The horizontal angle, mirrored for a ball that goes backwards.</summary>
        public static float AdjustHitAngle(float LHValue, float LRValue) =>
            LHValue <= 90
                ? LRValue
                : LRValue switch
                {
                    > 90 => LRValue - 180,
                    < -90 => LRValue + 180,
                    _ => -LRValue,
                };

        float CalcHitForce(Vector3 hitPos, Vector2 hitOffset, float hitTiming, float LHValue, bool isFixedHit)
        {
            // Worked out once, because the pitch factor and the stat comparison must use the same
            // value.
            float ballPower = CalcBallPower();
            bool isFastBall = MatchUtility.IsFastBall(pitcher, gameInfo.pitchTID);
            return Value(HitBallPowerSpot)
                * GetHitScale_xFollowSwing()
                * GetHitScale_xHitTiming(hitTiming)
                * GetHitScale_xHitPoint(hitOffset, isFixedHit)
                * GetHitScale_xHitAngle(LHValue)
                * GetHitScale_xBallHit(hitPos)
                * GetHitScale_xPitchForce(ballPower, isFastBall)
                * GetHitScale_xCorrection(ballPower, isFastBall);
        }

        float power => BatterStat(PlayerStat.B_Power);

        /// <summary>
        /// Nothing of the swing itself is read here: the factor follows from the power stat alone.
        /// </summary>
        float GetHitScale_xFollowSwing() => ByStat(Add_HitBallPowerSpot_Min, power);

        /// <summary>
        /// Moves the timing from the range -1 to 1 into 0 to 1: a timing of 0 becomes 0.5, halfway
        /// between the pull and the push value.
        /// </summary>
        static float GetHitScale_xHitTiming(float hitTiming) =>
            Lerp(Value(HitBallPowerPullBatting), Value(HitBallPowerPushBatting), (hitTiming + 1) / 2);

        /// <summary>Force falls from the aim to the edge of the solid box, and on from there to the edge of the outer one.</summary>
        float GetHitScale_xHitPoint(Vector2 hitOffset, bool isFixedHit)
        {
            float Scale(DefaultBatterData usual, AddBatterData byPower) => Value(usual) * ByStat(byPower, power);
            bool isTowardsFirst = hitOffset.X >= 0;
            // The sides swap with the batter's hand: an X of 0 or more is outside for a
            // right-handed batter, an X below 0 for a left-handed one.
            bool isOutside = isTowardsFirst != batter.isLeftHand;
            float spotSide = isOutside
                ? Scale(HitBallPowerSpotWidthOut, Add_HitBallPowerSpotWidthOut_Min)
                : Scale(HitBallPowerSpotWidthIn, Add_HitBallPowerSpotWidthIn_Min);
            float spotHeight = Scale(HitBallPowerSpotHeight, Add_HitBallPowerSpotHeight_Min);
            // Doubled so that it can be compared with the full width and height of the boxes.
            var span = Vector2.Abs(hitOffset) * 2;
            var solid = new Vector2(Value(HitZoneWidth), Value(HitZoneHeight));
            if (isFixedHit)
                return Lerp(1, spotSide, span.X / solid.X) * Lerp(1, spotHeight, span.Y / solid.Y);
            float normalSide = isOutside
                ? Scale(HitBallPowerNormalWidthOut, Add_HitBallPowerNormalWidthOut_Min)
                : Scale(HitBallPowerNormalWidthIn, Add_HitBallPowerNormalWidthIn_Min);
            float normalHeight = Scale(HitBallPowerNormalHeight, Add_HitBallPowerNormalHeight_Min);
            // 0 at the edge of the solid box, 1 at the edge of the outer one: with widths 0.2 and
            // 0.4, an offset of 0.15 gives (0.3 - 0.2) / 0.2 = 0.5. On an axis where the ball is
            // still within the solid box the share is negative, and Lerp holds it at the spot
            // value. The outer box must be the larger in both directions, or the division fails.
            var share = (span - solid) / (new Vector2(Value(RandZoneWidth), Value(RandZoneHeight)) - solid);
            return Lerp(spotSide, normalSide, share.X) * Lerp(spotHeight, normalHeight, share.Y);
        }

        /// <summary>
        /// The first arm that fits wins, so on both sides the steepest limits must stand first. An
        /// angle of 65 takes the Plus60 value, exactly -50 takes Minus40, and from -10 to 30 the
        /// force is unchanged.
        /// </summary>
        static float GetHitScale_xHitAngle(float LHValue) =>
            LHValue switch
            {
                < -50 => Value(HitBallVAnglePowerMinus50),
                < -40 => Value(HitBallVAnglePowerMinus40),
                < -30 => Value(HitBallVAnglePowerMinus30),
                < -20 => Value(HitBallVAnglePowerMinus20),
                < -10 => Value(HitBallVAnglePowerMinus10),
                > 90 => Value(HitBallVAnglePowerPlus90),
                > 80 => Value(HitBallVAnglePowerPlus80),
                > 70 => Value(HitBallVAnglePowerPlus70),
                > 60 => Value(HitBallVAnglePowerPlus60),
                > 50 => Value(HitBallVAnglePowerPlus50),
                > 40 => Value(HitBallVAnglePowerPlus40),
                > 30 => Value(HitBallVAnglePowerPlus30),
                _ => 1,
            };

        /// <summary>
        /// Grades the place of the pitch, not its distance from the aim. Both lists need five
        /// entries in a row, since the band, 0 to 4, is added to the first; a ball right on the
        /// zone's edge counts as inside.
        /// </summary>
        static float GetHitScale_xBallHit(Vector3 hitPoint)
        {
            float outside = DistanceOutsideZone(hitPoint.AsVector2());
            return outside > 0
                ? Value(Ball_Area1_Decrease + FindBand(Ball_Distance_Area1, outside))
                : Value(Strike_Area1_Decrease + FindBand(Strike_Distance_Area1, -outside));
        }

        /// <summary>In metres; negative inside the zone.</summary>
        static float DistanceOutsideZone(Vector2 point)
        {
            // The larger excess of the two axes decides. In a zone of half-width 0.25 and
            // half-height 0.3, a point 0.35 aside and 0.1 up gives 0.1 and -0.2, so 0.1 outside; a
            // point 0.2 aside at the same height gives -0.05, the way to the nearest edge.
            var beyond = Vector2.Abs(point - zoneCenter) - MatchUtility.strikeZoneSize.size / 2;
            return MathF.Max(beyond.X, beyond.Y);
        }

        /// <summary>From 0, within the first limit, to 4, beyond the last.</summary>
        static int FindBand(DefaultCommonData firstLimit, float distance)
        {
            int band = 0;
            // The limits must be four entries in a row that rise. With 0.1, 0.2, 0.3 and 0.4 a
            // distance of 0.25 is in band 2, and one of exactly 0.2 is too, as a limit belongs to
            // the band beyond it.
            while (band < distanceBands && distance >= Value(firstLimit + band))
                band++;
            return band;
        }

        /// <summary>
        /// The table values are the share of force that the pitch takes away: 0.1 and 0.05 leave a
        /// factor of 0.85.
        /// </summary>
        static float GetHitScale_xPitchForce(float ballPower, bool isFastBall) =>
            isFastBall
                ? 1 - (Value(PitchingFastBallPowerDefault) + ByStat(AddPitcherData.Add_FastBallPower_Min, ballPower))
                : 1 - (Value(PitchingBreakingBallPowerDefault) + ByStat(AddPitcherData.Add_BreakingBallPower_Min, ballPower));

        float GetHitScale_xCorrection(float ballPower, bool isFastBall)
        {
            float least = Value(PitchingBallPowerRand);
            // The mental stat moves just the second end of the draw; the first is the same for all
            // pitchers.
            float share = Chance.Play.Float(
                least,
                least + ByStat(AddPitcherData.Add_PitchingBallPowerRand_Min, PitcherStat(PlayerStat.P_Mental))
            );
            float limit = Value(
                isFastBall ? CorrectionStatValueData.HittedFastBallSpeed_Limit : CorrectionStatValueData.HittedBreakingBallSpeed_Limit
            );
            // Swings round 1 with the comparison of stuff and power: a share of 0.5, a limit of 20
            // and a comparison of 1 give 1 + 0.5 * 20 * 0.01 = 1.1, and a comparison of 0 changes
            // nothing.
            return 1 + share * limit * 0.01f * MatchUtility.CorrectionStatVS(ballPower, power);
        }

        /// <summary>The pitcher's stuff in this pitch, as a stat.</summary>
        float CalcBallPower()
        {
            // The Perfect arm with the line pitch condition must stand before the plain one, which
            // would otherwise take its cases. A bad release is scaled twice, by its own value and
            // by the one for careless pitches.
            float byRelease = gameInfo.pitchRelease switch
            {
                PitchRelease.Missing => Value(PitchingRelease_Miss_Stuff),
                PitchRelease.Normal => Value(PitchingRelease_Normal_Stuff),
                PitchRelease.Good => Value(PitchingRelease_Good_Stuff),
                PitchRelease.Perfect when MatchUtility.IsLinePitch(gameInfo.pitchPos) => Value(PitchingRelease_Best_Stuff)
                    * AIPitching(AIPitcherPlayType.PITCHER_LINEPITCH1_BEST_STUFF),
                PitchRelease.Perfect => Value(PitchingRelease_Best_Stuff),
                PitchRelease.Bad => Value(PitchingRelease_Bad_Stuff) * Value(PitchingCarelessPitchBallPower),
                _ => 1,
            };
            // The limit is applied after the factors, because callers use the result as a stat in
            // ByStat and CorrectionStatVS.
            return GameGlobal.LimitStat(
                PitcherStat(PlayerStat.P_BallPower) * byRelease * AIPitching(AIPitcherPlayType.Pitcher_Stuff_Protage)
            );
        }
    }
}

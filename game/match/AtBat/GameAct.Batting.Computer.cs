/*
 * Decides whether, when and where a computer's batter swings at a pitch. SetupBattingAI draws the
 * decision and the contact depth; CheckBattingAI, called while the ball is in flight, waits until
 * a bat started now would meet the ball at that depth, then clears the order and sends the
 * command. CalcAutoTrackingPos has to set the aim before that check, as the swing is steered
 * towards it. The odds are a product of table values looked up through AIBatting, and the zone
 * distance and band helpers are shared with the force calculation of a batted ball.
 */
using Tarq.Mechanism;
using static AIBatterPlayType;
using static Match.AtBatTables;

namespace Match;

partial class GameAct
{
    // The computer's batter: he decides when the pitch starts, and swings through the same command as a user.
    partial class Batting
    {
        /// <summary>
        /// Turns the chase radius, which is counted in ball widths, into a length in the plane of
        /// the plate.
        /// </summary>
        const float ballDiameter = 0.072f;

        /// <summary>The computer's aim; also a user's with automatic contact.</summary>
        public Vector2 autoTrackingPos { get; private set; }
        /// <summary>
        /// A swing that is decided but not yet sent; CheckBattingAI clears it when it sends the
        /// command.
        /// </summary>
        bool aiSwing { get; set; }
        public bool aiBunt { get; private set; }
        public BuntType aiBuntType { get; private set; }

        /// <summary>How far in front of the plate he means to meet the ball, in metres.</summary>
        float aiHitPosZ { get; set; }

        /// <summary>
        /// The value also depends on isMyTeam of the attacking team, so one play type can give
        /// different odds for the two sides.
        /// </summary>
        float AIBatting(AIBatterPlayType type) => AIBatterPlayTBL.GetValue(type, attackTeam.isMyTeam);

        float AIBatting(AIBatterPlayType min, AIBatterPlayType max, float stat) =>
            MatchUtility.LerpByStat(AIBatting(min), AIBatting(max), stat);

        public void ResetBattingAI() => (aiSwing, aiBunt, aiBuntType, aiHitPosZ) = (false, false, BuntType.Left, 0);

        /// <summary>
        /// Skips the odds: CheckBattingAI swings once the ball can be met at hitPosZ. A later
        /// SetupBattingAI would overwrite this, so it has to come after that call. The tracked aim
        /// stays as it was.
        /// </summary>
        public void ForceSwingAI(float hitPosZ) => (aiSwing, aiBunt, aiHitPosZ) = (true, false, hitPosZ);

        public void CalcAutoTrackingPos(Vector2 pitchPos)
        {
            // The batter's actual aim goes back to the middle; the tracked point is kept apart and
            // blended in when the swing is sent.
            hitIndicatorPos = zoneCenter;
            autoTrackingPos = CalcAutoTrackingPos(batter, pitchPos);
        }

        Vector2 CalcAutoTrackingPos(Player batter, Vector2 pitchPos)
        {
            float skill = batter.playerAttribute.GetStat(PlayerStat.B_Contact, attackTeam.isAI);
            // A base plus a part that depends on contact, in ball widths: a radius of 2 lets the
            // aim stray up to 2 * 0.072 = 0.144 from the pitch.
            float radius = Value(DefaultBatterData.ChaseAccuracy) + ByStat(AddBatterData.Add_ChaseAccuracy_Min, skill);
            var zone = MatchUtility.strikeZoneSize;
            // The clamp keeps the aim inside the zone, so he reaches for an outside pitch no
            // farther than the zone's edge.
            return Vector2.Clamp(pitchPos + Chance.Play.InUnitDisc() * radius * ballDiameter, zone.min, zone.max);
        }

        /// <summary>
        /// The release, the count and the ball's path must be known by now, since the decision is
        /// drawn here and not revised by CheckBattingAI.
        /// </summary>
        public void SetupBattingAI(BallManager ballMgr)
        {
            aiHitPosZ = CalcAIHitPosZ();
            aiBunt = IsActiveAIBunt();
            aiSwing = IsActiveAISwing(
                gameInfo.pitchRelease,
                ballMgr.splineZeroPos,
                gameInfo.ballCount,
                gameInfo.strikeCount,
                batter.isLeftHand
            );
        }

        public void CheckBattingAI(BallManager ballMgr)
        {
            if (!aiSwing && !aiBunt)
                return;
            // The part of the flight that is done when a bat started at this moment arrives, not
            // where the ball is now. With 0.35 s since the release, 0.1 s for the bat and 0.5 s of
            // flight it is 0.45 / 0.5 = 0.9.
            float fraction = aiSwing ? SwingFraction(ballMgr.pitchTiming) : BuntFraction(ballMgr.pitchTiming);
            // Z falls as the ball nears the plate, so he waits while the predicted point is
            // farther out than he wants. At a pitchRatio of 1 he goes anyway, so that a depth not
            // reached in time does not swallow the order.
            if (ballMgr.FindPosition(fraction).Z > aiHitPosZ && ballMgr.pitchRatio < 1)
                return;
            if (aiSwing)
            {
                // Cleared before the command goes out, so that a further check does not send it
                // again.
                aiSwing = false;
                // The aim moves from the middle to the tracked point in step with the fraction:
                // 0.9 gives 90 percent of the way.
                gameInterface.OnSwing(zoneCenter + (autoTrackingPos - zoneCenter) * fraction, true);
            }
            else
            {
                aiBunt = false;
                gameInterface.OnBunt(true);
            }
        }

        /// <summary>The computer never bunts of its own accord.</summary>
        static bool IsActiveAIBunt() => false;

        float CalcAIHitPosZ() =>
            Chance.Play.Float(
                AIBatting(Swing_Timing_Max_Elaborate_Min, Swing_Timing_Max_Elaborate_Max, contact),
                AIBatting(Swing_Timing_Min_Elaborate_Min, Swing_Timing_Min_Elaborate_Max, contact)
            );

        /// <summary>He sees the pitch somewhere around the place where it will cross the plate: the better his eye, the closer.</summary>
        AIBattingEye CalcAISwingCase(Vector2 zeroPos)
        {
            float blur = AIBatting(Hit_Fucus_Acuity_Concentrat_Min, Hit_Fucus_Acuity_Concentrat_Max, BatterStat(PlayerStat.B_BattingEye));
            bool seemsStrike = MatchUtility.CheckStrikeZone(zeroPos + Chance.Play.InUnitDisc() * blur);
            // The first letter of a case is what the pitch is, the last what he takes it for: S4B
            // is a strike that looks like a ball to him.
            if (MatchUtility.CheckStrikeZone(zeroPos))
                return seemsStrike ? AIBattingEye.S4S : AIBattingEye.S4B;
            return seemsStrike ? AIBattingEye.B4S : AIBattingEye.B4B;
        }

        public bool IsActiveAISwing(PitchRelease pitchRelease, Vector2 pitchPos, int ballCount, int strikeCount, bool bLeft)
        {
            var eye = CalcAISwingCase(pitchPos);
            bool isStrike = eye is AIBattingEye.S4S or AIBattingEye.S4B;
            float outside = DistanceOutsideZone(pitchPos);
            // The four swing cases must follow Swing_CASE1 in the order of AIBattingEye, as the
            // entry is found by adding. The factors multiply: 0.8 * 0.9 * 1 * 1.1 * 1 = 0.792, a
            // chance of 79.2 percent.
            float odds =
                AIBatting(Swing_CASE1 + (int)eye)
                * (isStrike ? StrikeDepthFactor(-outside) : BallDistanceFactor(outside))
                * CountFactor(ballCount, strikeCount)
                * ReleaseFactor(pitchRelease, isStrike)
                * LocationFactor(MatchUtility.GetPitchCourse(pitchPos), bLeft);
            return MatchUtility.CheckRandomPer100(odds * 100);
        }

        /// <summary>
        /// Depth is the distance inwards from the nearest edge. With a first band of 0.1, a depth
        /// of 0.025 lies a quarter of the way between the two values; from 0.1 inwards the factor
        /// is 1.
        /// </summary>
        float StrikeDepthFactor(float depth)
        {
            float edge = Value(DefaultCommonData.Strike_Distance_Area1);
            return depth < edge
                ? Lerp(AIBatting(SWING_STRIKE_DISTANCE_AREA1_MIN), AIBatting(SWING_STRIKE_DISTANCE_AREA1_MAX), depth / edge)
                : 1;
        }

        /// <summary>
        /// The band picks one of five entries that must stand in a row. In the nearest band the
        /// value is scaled again by how far through the band the ball is; farther out the factor
        /// changes in steps.
        /// </summary>
        float BallDistanceFactor(float distance)
        {
            int band = FindBand(DefaultCommonData.Ball_Distance_Area1, distance);
            float factor = AIBatting(Swing_BALL_DISTANCE_AREA1 + band);
            if (band > 0)
                return factor;
            float share = distance / Value(DefaultCommonData.Ball_Distance_Area1);
            return factor * Lerp(AIBatting(SWING_BALL_DISTANCE_AREA1_MIN), AIBatting(SWING_BALL_DISTANCE_AREA1_MAX), share);
        }

        /// <summary>
        /// Counts that are not listed, such as 0-1 or 2-2, leave the odds as they are.
        /// </summary>
        float CountFactor(int balls, int strikes) =>
            (balls, strikes) switch
            {
                (0, 0) => AIBatting(Swing_0B0S),
                (0, 2) => AIBatting(Swing_0B2S),
                (3, 1) => AIBatting(Swing_3B1S),
                (3, 2) => AIBatting(Swing_3B2S),
                (2, 0) => AIBatting(Swing_2B0S),
                (3, 0) => AIBatting(Swing_3B0S),
                _ => 1,
            };

        /// <summary>
        /// A missed release shares the values of a bad one here, while CalcAIMissSwing keeps the
        /// two apart.
        /// </summary>
        float ReleaseFactor(PitchRelease release, bool isStrike) =>
            AIBatting(
                release switch
                {
                    PitchRelease.Perfect => isStrike ? Swing_PITCHING_BEST : Swing_PITCHING_BEST_BALL,
                    PitchRelease.Good => isStrike ? Swing_PITCHING_GOOD : Swing_PITCHING_GOOD_BALL,
                    PitchRelease.Normal => isStrike ? Swing_PITCHING_NORMAL : Swing_PITCHING_NORMAL_BALL,
                    _ => isStrike ? Swing_PITCHING_BAD : Swing_PITCHING_BAD_BALL,
                }
            );

        /// <summary>The cells are named from the catcher's view: the left ones are inside to a right-handed batter.</summary>
        float LocationFactor(PitchCourse course, bool bLeft) =>
            AIBatting(
                course switch
                {
                    PitchCourse.LeftUp => bLeft ? Swing_LOCATION_OUT_H : Swing_LOCATION_IN_H,
                    PitchCourse.Up => Swing_LOCATION_CENTER_H,
                    PitchCourse.RightUp => bLeft ? Swing_LOCATION_IN_H : Swing_LOCATION_OUT_H,
                    PitchCourse.Left => bLeft ? Swing_LOCATION_OUT_C : Swing_LOCATION_IN_C,
                    PitchCourse.Right => bLeft ? Swing_LOCATION_IN_C : Swing_LOCATION_OUT_C,
                    PitchCourse.LeftDown => bLeft ? Swing_LOCATION_OUT_L : Swing_LOCATION_IN_L,
                    PitchCourse.Down => Swing_LOCATION_CENTER_L,
                    PitchCourse.RightDown => bLeft ? Swing_LOCATION_IN_L : Swing_LOCATION_OUT_L,
                    _ => Swing_LOCATION_CENTER_C,
                }
            );

        /// <summary>
        /// CheckHitZone asks this before it looks at timing or place, so even a well-aimed swing
        /// can miss. The table value is used as a percentage as it stands, without the factor of
        /// 100 that the swing odds need.
        /// </summary>
        bool CalcAIMissSwing()
        {
            var (min, max) = gameInfo.pitchRelease switch
            {
                PitchRelease.Normal => (SWING_RELEASE_NORMAL_MIN, SWING_RELEASE_NORMAL_MAX),
                PitchRelease.Good => (SWING_RELEASE_GOOD_MIN, SWING_RELEASE_GOOD_MAX),
                PitchRelease.Perfect => (SWING_RELEASE_BEST_MIN, SWING_RELEASE_BEST_MAX),
                PitchRelease.Bad => (SWING_RELEASE_BAD_MIN, SWING_RELEASE_BAD_MAX),
                _ => (SWING_RELEASE_MISS_MIN, SWING_RELEASE_MISS_MAX),
            };
            return MatchUtility.CheckRandomPer100(AIBatting(min, max, contact));
        }

        // Nothing in the game uses these.

        /// <summary>A cell of the zone, drawn by how well the batter hits there; none without a scouting report.</summary>
        public strikezoneArea CalcAISwingzoneArea()
        {
            if (PlayerReportBatterTBL.GetData(batter.cardTID)?.courseAVG is not { } averages)
                return strikezoneArea.none;
            // A weighted draw: with averages 0, 30, 10 and a draw of 34, 34 - 30 = 4 goes on and 4
            // - 10 = -6 stops at cell 2. A cell of weight 0 cannot be chosen, and the weight of
            // entry 0 falls through to none.
            int draw = Chance.Play.Int(0, averages.Sum());
            for (int cell = 1; cell < averages.Length; cell++)
            {
                draw -= averages[cell];
                if (draw < 0)
                    return (strikezoneArea)cell;
            }
            return strikezoneArea.none;
        }

        /// <summary>
        /// Third base is not looked at, so loaded bases give Right as well.
        /// </summary>
        public static BuntType GetAIBuntType() =>
            IsOnBase(E_PLAYER_POSITION.ePP_RUNNER_1B) && IsOnBase(E_PLAYER_POSITION.ePP_RUNNER_2B) ? BuntType.Right : BuntType.Left;
    }
}

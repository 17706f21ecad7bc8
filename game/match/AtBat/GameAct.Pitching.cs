/*
 * Holds the pitch that was selected and works out how it really leaves the hand and arrives.
 * SelectPitch or CatcherLead stores type, target and release; OnPitchInfo then settles the
 * release, any slip, the final target, speed and break, and Throw hands the result to gameInfo.
 * Once the ball is on its way, OnCheckHitByPitch and OnCheckWildPitch judge it from that stored
 * result. The hit check has to come first, because the wild pitch check reads its outcome.
 * Positions are in metres, and batterSide turns them towards the batter.
 */
using Tarq.Mechanism;
using static AIPitcherPlayType;
using static DefaultPitcherData;
using static Match.AtBatTables;

namespace Match;

partial class GameAct
{
    /// <summary>Turns a chosen pitch into the one that is thrown: its slips, its control error, its speed and its break.</summary>
    public sealed class Pitching(GameManager gm) : Act(gm)
    {
        /// <summary>A wild pitch is aimed this high, and a pitch at the batter this far to his side; in metres.</summary>
        const float dirtHeight = 0.1f,
            batterOffset = 0.55f;

        /// <summary>The middle of a ball that rolls over the plate, in metres.</summary>
        const float lowestPitch = 0.036f;

        /// <summary>The batter's body fills this band beside the middle of the plate, in metres.</summary>
        const float bodyNear = 0.48f,
            bodyFar = 0.98f;

        /// <summary>
        /// Speeds are in metres an hour and the reach time in seconds, so the distance is
        /// multiplied by this.
        /// </summary>
        const float secondsPerHour = 3600;

        /// <summary>
        /// Below 1 means that no type is chosen; OnPitchInfo then takes the pitcher's first pitch.
        /// </summary>
        public int pitchTID { get; private set; }
        public Vector2 pitchPos { get; private set; }

        /// <summary>Max unless a user has released the pitch.</summary>
        PitchRelease pitchRelease { get; set; }

        static Vector2 zoneCenter => MatchUtility.strikeZoneCenter.AsVector2();

        /// <summary>1 when the batter stands towards first base, else -1.</summary>
        float batterSide => batter.isLeftHand ? 1 : -1;

        /// <summary>
        /// The release of Max matters: it makes OnPitchInfo draw one, as for a pitch that no user
        /// has released.
        /// </summary>
        public void Reset() => SelectPitch(0, zoneCenter, PitchRelease.Max);

        public void SelectPitch(int pitchTID, Vector2 pitchPos, PitchRelease pitchRelease) =>
            (this.pitchTID, this.pitchPos, this.pitchRelease) = (pitchTID, pitchPos, pitchRelease);

        /// <summary>The catcher's sign, which is what a computer pitcher throws.</summary>
        public void CatcherLead()
        {
            // Without a pitcher the earlier selection stays as it is.
            if (Instance.GetPlayer(E_PLAYER_POSITION.ePP_P)?.playerAttribute is not { } attribute)
                return;
            // Only a computer side draws this; for a user's side the sign follows the pitcher's
            // own courses.
            bool throwsDownTheMiddle = defenseTeam.isAI && AIPitching(PITCHER_CENTERPITCH) > 0;
            var course = throwsDownTheMiddle
                ? strikezoneArea.mid_center
                : attribute.GetRandomPitchCourse(MatchUtility.IsAIStrikePitching());
            int type = attribute.GetRandomPitchTID();
            SelectPitch(type, MatchUtility.GetPitchPos(course, PitcherStat(PlayerStat.P_Control)), PitchRelease.Max);
        }

        /// <summary>
        /// The steps build on one another: the release is drawn first, a slip may follow from it,
        /// the slip moves the target, and only then can the indicator and the flight be computed.
        /// </summary>
        public void OnPitchInfo()
        {
            var info = new PitchInfo
            {
                pitchTID = pitchTID,
                pitchPos = pitchPos,
                pitchRelease = pitchRelease,
                carelessPitch = CarelessPitchType.Max,
            };
            // A forced pitch goes exactly where it is told, with no slip and no control error.
            if (gameForce is { isActive: true, pitchForce: { isForcePitch: true } forced })
            {
                info.pitchTID = pitcher.playerAttribute.GetPitchTID(forced.pitchType);
                info.pitchPos = forced.pitchPosition.AsVector2();
                info.pitchRelease = PitchRelease.Normal;
            }
            else
            {
                // Only an unreleased pitch draws a slip by stats. A user's pitch can slip through
                // its release alone, in the next step.
                if (info.pitchRelease == PitchRelease.Max)
                {
                    info.pitchRelease = CalcAIPitchRelease();
                    info.carelessPitch = CalcCarelessPitch(info.pitchPos, false);
                }
                // A slip already drawn is kept; the release supplies one only when there is none.
                if (info.carelessPitch == CarelessPitchType.Max)
                    info.carelessPitch = CalcCarelessPitchRelease(info.pitchRelease);
                AdjustPitching(ref info);
            }
            // Must come before the indicator and Throw, which both look the pitch up by its type.
            if (info.pitchTID < 1)
                info.pitchTID = pitcher.playerAttribute.GetFirstPitchTID();
            info.indicatorPos = CalcPitchIndicatorPos(info.pitchTID, info.pitchPos);
            Throw(info, Chance.Play.Float(0, 1));
        }

        /// <summary>
        /// An intentional ball skips all the draws: it goes to the selected spot at full speed, and
        /// the indicator sits on the target with no allowance for break.
        /// </summary>
        public void OnPitchInfoAtIBB() =>
            Throw(
                new PitchInfo
                {
                    pitchTID = pitchTID,
                    pitchPos = pitchPos,
                    indicatorPos = pitchPos,
                    pitchRelease = PitchRelease.Normal,
                    carelessPitch = CarelessPitchType.Max,
                },
                speedRatio: 1
            );

        /// <summary>
        /// Speed and break depend on the release, so it must be final here; a pitch that hangs has
        /// already been turned into a Bad one.
        /// </summary>
        void Throw(PitchInfo info, float speedRatio)
        {
            info.ballSpeedRatio = speedRatio;
            info.ballReachTime = CalcBallReachTime(info.pitchTID, info.pitchRelease, speedRatio);
            info.ballMovement = CalcBallMovement(info.pitchTID, info.pitchRelease);
            gameInfo.SetPitchInfo(info);
        }

        public void SetIndicatorStartPos(Vector2 pos) => gameInfo.SetPitchIndicatorStartPos(pos);

        /// <summary>
        /// Lays the chances end to end on a scale of 100, and what is left over is Missing. With
        /// best 10, good 30, normal 40 and bad 15, a roll of 45 is Normal and 96 is Missing. A
        /// fatigue factor below 1 narrows its band and leaves more room at the far end.
        /// </summary>
        PitchRelease CalcAIPitchRelease()
        {
            float mental = PitcherStat(PlayerStat.P_Mental);
            float best =
                AIPitching(Pitcher_Release_Best_Min, Pitcher_Release_Best_Max, mental) * AIPitching(Pitcher_Release_Best_Fatigue_Min);
            float good =
                AIPitching(Pitcher_Release_Good_Min, Pitcher_Release_Good_Max, mental) * AIPitching(Pitcher_Release_Good_Fatigue_Min);
            float normal =
                AIPitching(Pitcher_Release_Normal_Min, Pitcher_Release_Normal_Max, mental) * AIPitching(Pitcher_Release_Normal_Fatigue_Min);
            float bad = AIPitching(Pitcher_Release_Bad_Min, Pitcher_Release_Bad_Max, mental) * AIPitching(Pitcher_Release_Bad_Fatigue_Min);
            float roll = Chance.Play.Float(0, 100);
            if (roll < best)
                return PitchRelease.Perfect;
            if (roll < best + good)
                return PitchRelease.Good;
            if (roll < best + good + normal)
                return PitchRelease.Normal;
            return roll < best + good + normal + bad ? PitchRelease.Bad : PitchRelease.Missing;
        }

        /// <param name="alreadyFail">The pitch slips for certain; only how is drawn.</param>
        CarelessPitchType CalcCarelessPitch(Vector2 target, bool alreadyFail)
        {
            float control = PitcherStat(PlayerStat.P_Control);
            float edge = MatchUtility.CorrectionStatVS(control, BatterStat(PlayerStat.B_Contact));
            // The base chance is kept from going below 0 and then scaled by the duel of control
            // against contact. With 0.02 usual, 0.01 added, a limit of 50 and an edge of 0.2, it
            // is 0.03 * 1.1 = 0.033.
            float Odds(DefaultPitcherData usual, AddPitcherData added, CorrectionStatValueData limit) =>
                MathF.Max(0, Value(usual) + ByStat(added, control)) * (1 + Value(limit) * 0.01f * edge);

            float hangs = Odds(
                PitchingCarelessPitchDefault,
                AddPitcherData.Add_CarelessPitch_Min,
                CorrectionStatValueData.CareLessPitch_Limit
            );
            float hits = 0,
                bounces = 0;
            // The batter can be hit only if the target is far enough on his side. An x of 0.3
            // counts as 0.3 for a left-hander and as -0.3 for a right-hander.
            if (target.X * batterSide > Value(PitchingHitByPitchLocationIncourse))
                hits = Odds(PitchingHitByPitchDefault, AddPitcherData.Add_HitByPitch_Min, CorrectionStatValueData.HBPPitch_Limit);
            // Only a low target can end in the dirt; otherwise this chance stays 0.
            if (target.Y < Value(PitchingPastballLocationHeight))
                bounces = Odds(PitchingPastballDefault, AddPitcherData.Add_Pastball_Min, CorrectionStatValueData.PastPitch_Limit);
            // The bands lie end to end again. With 0.03, 0.01 and 0.02, a roll of 0.035 hits the
            // batter and 0.5 is no slip. When the slip is certain, the roll spans just their sum,
            // 0.06, so one of the three comes out.
            float roll = Chance.Play.Float(0, alreadyFail ? hangs + hits + bounces : 1);
            if (roll < hangs)
                return CarelessPitchType.CenterPitch;
            if (roll < hangs + hits)
                return CarelessPitchType.HitByPitch;
            return roll < hangs + hits + bounces ? CarelessPitchType.WildPitch : CarelessPitchType.Max;
        }

        static CarelessPitchType CalcCarelessPitchRelease(PitchRelease release) =>
            release switch
            {
                PitchRelease.Missing => CarelessPitchType.CenterPitch,
                PitchRelease.Bad => CarelessPitchType.WildPitch,
                _ => CarelessPitchType.Max,
            };

        void AdjustPitching(ref PitchInfo info)
        {
            switch (info.carelessPitch)
            {
                case CarelessPitchType.CenterPitch:
                    // Being Bad also makes the ball slower and flatter later on, in
                    // CalcBallReachTime and CalcBallMovement.
                    info.pitchRelease = PitchRelease.Bad;
                    info.pitchPos = zoneCenter;
                    info.pitchTID = pitcher.playerAttribute.GetFirstPitchTID();
                    break;
                case CarelessPitchType.WildPitch:
                    // Only the height changes, so the ball keeps the side it was aimed at.
                    info.pitchPos.Y = dirtHeight;
                    break;
                case CarelessPitchType.HitByPitch:
                    // Only the side changes, and the height stays as aimed.
                    info.pitchPos.X = batterOffset * batterSide;
                    break;
                default:
                    // Control error applies only to a pitch that did not slip, since the slips
                    // have set their own place.
                    info.pitchPos += MatchUtility.CorrectionPitchPos(info.pitchPos);
                    // A user can aim so low that the pitch would end in the ground.
                    info.pitchPos.Y = MathF.Max(info.pitchPos.Y, lowestPitch);
                    break;
            }
        }

        /// <summary>Where the pitch would end without its break. The curves look from the mound, so their x runs the other way.</summary>
        public static Vector2 CalcPitchIndicatorPos(int pitchTID, Vector2 target)
        {
            // Needs both curves, the aimed and the natural one. If either is missing, the target
            // itself is shown.
            if (BallDataTBL.GetBallData(pitchTID, true) is not { } aimed || BallDataTBL.GetBallData(pitchTID, false) is not { } natural)
                return target;
            // Compares the last points of the two curves. A gap of (0.1, -0.3) and a target of
            // (0.2, 0.8) give (0.1, 0.5), with x reversed for the view from the mound.
            var gap = aimed.SPMax[aimed.count - 1] - natural.SPMax[aimed.count - 1];
            return target + new Vector2(-gap.X, gap.Y);
        }

        public float CalcBallReachTime(int pitchTID, PitchRelease release, float speedRatio) =>
            CalcBallReachTime(pitcher, pitchTID, release, speedRatio);

        /// <summary>Seconds from the hand to the plate.</summary>
        public static float CalcBallReachTime(Player pitcher, int pitchTID, PitchRelease release, float speedRatio)
        {
            // Metres an hour, for a pitch that the table does not know.
            const float defaultMinSpeed = 120_000,
                defaultMaxSpeed = 150_000;
            var path = BallDataTBL.GetBallData(pitchTID, true);
            float velocity = pitcher.playerAttribute.GetPitchStat(pitchTID, PitchStatType.Velocity_Avg);
            // The velocity stat places the pitch between the slowest and fastest speed for its
            // type.
            float speed = MatchUtility.LerpByStat(path?.minSpeed ?? defaultMinSpeed, path?.maxSpeed ?? defaultMaxSpeed, velocity);
            // The ratio only takes speed away: with a spread of 0.05, a ratio of 0 gives 95% of
            // the speed and 1 gives all of it.
            speed = Lerp(speed - speed * Value(PitchingBallSpeedRand), speed, speedRatio);
            // A Bad release is slowed by two factors, and a release outside the list leaves the
            // speed unchanged.
            speed *= release switch
            {
                PitchRelease.Missing => Value(PitchingRelease_Miss_Speed),
                PitchRelease.Normal => Value(PitchingRelease_Normal_Speed),
                PitchRelease.Good => Value(PitchingRelease_Good_Speed),
                PitchRelease.Perfect => Value(PitchingRelease_Best_Speed),
                PitchRelease.Bad => Value(PitchingRelease_Bad_Speed) * Value(PitchingCarelessPitchBallSpeed),
                _ => 1,
            };
            // With 18 m, 129,600 m/h and a throw ratio of 1, the flight takes 18 * 3600 / 129,600
            // = 0.5 seconds. A ratio above 1 lengthens it.
            return Value(DefaultCommonData.Pitching_Distance) * secondsPerHour / (speed / (path?.throwSpeedRatio ?? 1));
        }

        /// <summary>The share of its full break that the pitch gets, 0 to 1.</summary>
        public float CalcBallMovement(int pitchTID, PitchRelease release)
        {
            // The movement stat becomes a share, which is cut once more for a Bad release.
            float movement = MatchUtility.Ratio_Stat(pitcher.playerAttribute.GetPitchStat(pitchTID, PitchStatType.Movement));
            return release == PitchRelease.Bad ? movement * Value(PitchingCarelessPitchBallBreaking) : movement;
        }

        public void OnCheckHitByPitch(BallManager ballMgr)
        {
            bool isForced = gameForce.isActive && gameForce.pitchForce.isHitByPitch;
            // Uses where the ball really crosses, not where it was aimed. For a left-hander an x
            // of 0.6 hits the body, while 0.3 passes in front and 1.1 behind.
            bool reachesBody = ballMgr.splineZeroPos.X * batterSide is >= bodyNear and <= bodyFar;
            gameInfo.SetHitByPitch(isForced || reachesBody || gameInfo.carelessPitch == CarelessPitchType.HitByPitch);
        }

        /// <summary>Decides, once the pitch has passed the batter, whether it also passes the catcher.</summary>
        public void OnCheckWildPitch(BallManager ballMgr) => gameInfo.SetWildPitchInfo(IsWildPitch() ? CalcWildPitch(ballMgr) : default);

        bool IsWildPitch()
        {
            // A hit batter, or a fourth ball without a swing, moves the batter to first anyway, so
            // no wild pitch is played then.
            bool givesFirstBase = gameInfo.isHitByPitch || gameInfo.ballCount >= 3 && !gameInfo.isSwing;
            if (givesFirstBase || gameInfo.carelessPitch != CarelessPitchType.WildPitch)
                return false;
            // When nobody can run on it, it is just a ball or a strike.
            bool somebodyMayRun = AIFunc.GetRunnerCount(RunnerCountType.alive) > 0 || IsNotOutSituation(gameInfo);
            // The catcher's block is asked for last, only when a pitch in the dirt could matter;
            // if he blocks it, the ball does not get past.
            return somebodyMayRun && !AIFunc.CalcWildPitchCatcherBlock();
        }

        /// <summary>
        /// Draws the angles and the power afresh within the table's ranges and starts the loose
        /// ball where the pitch crossed the plate.
        /// </summary>
        static WildPitchInfo CalcWildPitch(BallManager ballMgr) =>
            new()
            {
                active = true,
                lh = Chance.Play.Float(Value(PitchingPastballHAngle_Min), Value(PitchingPastballHAngle_Max)),
                lr = Chance.Play.Float(Value(PitchingPastballLAngle), Value(PitchingPastballRAngle)),
                power = Chance.Play.Float(Value(PitchingPastballPower_Min), Value(PitchingPastballPower_Max)),
                pos = new(ballMgr.splineZeroPos, 0),
            };
    }
}

using Tarq.Mechanism;
using static AddBatterData;
using static DefaultBatterData;
using static DefaultCommonData;
using static Match.AtBatTables;

namespace Match;

partial class GameAct
{
    /// <summary>Turns a swing or a bunt into a miss or into the launch of a batted ball.</summary>
    public sealed partial class Batting(GameManager gm) : Act(gm)
    {
        /// <summary>How well the bat met the ball.</summary>
        public enum HitZone
        {
            None,
            Power,

            /// <summary>Solid contact.</summary>
            Fixed,
            Cut,
            Foul,

            /// <summary>Contact in the outer zone.</summary>
            Rand,
        }

        // A bunt that goes foul: sideways and down, in degrees.
        const float foulBuntLR = 60,
            foulBuntLH = -10;

        /// <summary>
        /// The computer's bat rises more steeply than the pitch falls: at the earliest fair contact it is so many metres higher on the ball than where he
        /// aims, at the latest so many lower.
        /// </summary>
        const float swingRise = 0.1f;

        /// <summary>Where the batter aims, in the plane of the plate.</summary>
        public Vector2 hitIndicatorPos { get; set; }

        static Vector2 zoneCenter => MatchUtility.strikeZoneCenter.AsVector2();
        float contact => BatterStat(PlayerStat.B_Contact);
        HitForceData? forcedHit => gameForce.isActive ? gameForce.hitForce : null;

        public void Reset()
        {
            hitIndicatorPos = autoTrackingPos = zoneCenter;
            ResetBattingAI();
        }

        public void SetHitIndicatorPos(Vector2 batPos) => hitIndicatorPos = batPos;

        /// <param name="swingTiming">Seconds since the release.</param>
        /// <returns>Whether a ball was launched.</returns>
        public bool OnSwing(float swingTiming, BallManager ballMgr) =>
            StartSwing(ballMgr) && MeetBall(ballMgr, SwingFraction(swingTiming)) && Launch(ballMgr);

        public bool OnSwing_HomerunDerby(float swingTiming, HomerunDerbyBallManager balls)
        {
            if (balls.GetOnPitchBall() is not { } ball)
                return false;
            gameInfo.SetSwing(true);
            return MeetBall(ball, SwingFraction(swingTiming));
        }

        public bool OnBunt(float buntTiming, BallManager ballMgr)
        {
            if (!StartSwing(ballMgr))
                return false;
            var point = ballMgr.FindPosition(BuntFraction(buntTiming));
            gameInfo.SetSwingTiming(SwingTiming.Normal);
            if (DepthRatio(point) is < 0 or > 1 || !MatchUtility.strikeZoneSize.Contains(point.AsVector2()))
                return false;
            var info = CalcHitInfoByBunt(point);
            gameInfo.SetHitInfo(info);
            return info.active && Launch(ballMgr);
        }

        // The fraction of its flight that the ball has done when the bat gets there.
        float SwingFraction(float timing) => (timing + GameGlobal.Inst.swingHitTiming) / gameInfo.ballReachTime;

        float BuntFraction(float timing) => (timing + GameGlobal.Inst.buntHitTiming) / gameInfo.ballReachTime;

        /// <summary>0 at the earliest fair contact, which pulls the ball; 1 at the latest, which pushes it.</summary>
        static float DepthRatio(Vector3 point) => MatchUtility.Ratio(Value(Distance_Pull_Hit), Value(Distance_Push_Hit), point.Z, true);

        bool StartSwing(BallManager ballMgr)
        {
            if (ballMgr.ballType != BallType.PitchBall)
                return false;
            gameInfo.SetSwing(true);
            if (gameInfo.isHitByPitch)
                gameInfo.SetHitResult(HitResult.HitByPitch);
            return !gameInfo.isHitByPitch;
        }

        bool MeetBall(BallManager ball, float fraction)
        {
            var point = ball.FindPosition(fraction);
            float ratio = DepthRatio(point);
            float hitTiming = 2 * ratio - 1;
            gameInfo.SetSwingTiming(GameUtil.ConvertTiming(ratio));
            gameInfo.SetSwingTiming(Math.Clamp(ratio, 0, 1));
            // An early swing of the computer comes from above and pulls a grounder, a late one from below and lifts the ball the other way.
            var met = attackTeam.isControl ? point : point with { Y = ball.splineZeroPos.Y + swingRise * hitTiming };
            var zone = CheckHitZone(hitTiming, met, hitIndicatorPos);
            if (zone == HitZone.None)
                return false;
            var offset = met.AsVector2() - hitIndicatorPos;
            var info = CalcHitInfo(point, offset, hitTiming, zone is HitZone.Power or HitZone.Fixed, zone == HitZone.Foul);
            gameInfo.SetHitInfo(info);
            return info.active;
        }

        bool Launch(BallManager ballMgr)
        {
            var info = gameInfo;
            ballMgr.MakeHitBall(info.hitPos, info.LHValue, info.LRValue, info.hitForce, info.hitSlice, info.sliceAngle, info.slicePoint);
            var flight = ballMgr.ballPhysics;
            info.SetFoul(Tarq.BallUtility.CheckFoulBall(flight, -1));
            info.SetHitDistance(flight.GetImpactPosition(0).Length());
            info.SetHitResult(CalcHitResult(info, flight));
            return true;
        }

        /// <param name="hitTiming">From -1, the earliest fair contact, to 1, the latest.</param>
        public HitZone CheckHitZone(float hitTiming, Vector3 point, Vector2 aim)
        {
            if (forcedHit is { isHitMiss: true })
                return HitZone.None;
            if (forcedHit is { isForceHit: true })
                return HitZone.Rand;
            if (attackTeam.isAI && CalcAIMissSwing())
                return HitZone.None;
            if (hitTiming < -1)
                return point.Z > Value(Distance_Pull_Foul_Min) && point.Z < Value(Distance_Pull_Foul_Max) ? HitZone.Foul : HitZone.None;
            if (hitTiming > 1)
                return point.Z > Value(Distance_Push_Foul_Max) && point.Z < Value(Distance_Push_Foul_Min) ? HitZone.Foul : HitZone.None;
            return attackTeam.isControl
                ? CheckUserZone(Vector2.Distance(aim, point.AsVector2()))
                : CheckComputerZone(point.AsVector2(), aim);
        }

        HitZone CheckUserZone(float distance)
        {
            float Radius(DefaultBatterData usual, AddBatterData added) => Value(usual) + ByStat(added, contact);
            float powerZone = Radius(PhysicalHittingPowerHitZone, Add_PhysicalHittingPowerArea_Min);
            float hitZone = Radius(PhysicalHittingContactHitZone, Add_PhysicalHittingContactArea_Min);
            float cutZone = Radius(PhysicalHittingCutHitZone, Add_PhysicalHittingCutArea_Min);
            if (distance <= hitZone)
                return distance <= powerZone ? HitZone.Power : HitZone.Fixed;
            return distance <= cutZone ? HitZone.Foul : HitZone.None;
        }

        HitZone CheckComputerZone(Vector2 point, Vector2 aim)
        {
            var fixedZone = new StrikeZone(aim, Value(HitZoneWidth), Value(HitZoneHeight));
            var randZone = new StrikeZone(aim, Value(RandZoneWidth), Value(RandZoneHeight));
            bool Happens(DefaultBatterData fraction, AddBatterData addedPercent) =>
                MatchUtility.CheckRandomPer100(Value(fraction) * 100 + ByStat(addedPercent, contact));

            // The score correction keeps games close: a side that leads gets no solid contact.
            int homeLead = gameInfo.homeScore - gameInfo.awayScore;
            bool isLeading = gameInfo.inningType == InningType.Bottom ? homeLead > 0 : homeLead < 0;
            if (fixedZone.CheckPosInZone(point) && GameUtil.IsStrike(point) && !(isLeading && gameInfo.isCorrectionScore))
                return HitZone.Fixed;
            if (!randZone.CheckPosInZone(point) || !Happens(NormalZoneHittingProb, Add_NormalZoneHittingProb_Min))
                return HitZone.None;
            return Happens(NormalZoneFoulProb, Add_NormalZoneFoulProb_Min) ? HitZone.Foul : HitZone.Rand;
        }

        HitInfo CalcHitInfoByBunt(Vector3 point)
        {
            if (FindForcedHit() is { } forced)
                return forced;
            var info = new HitInfo { active = true, hitPos = point };
            CalcNormalHitOfBunt(ref info, gameInfo.buntType);
            return info;
        }

        void CalcNormalHitOfBunt(ref HitInfo info, BuntType buntType)
        {
            float Skilled(DefaultBatterData usual, AddBatterData added) => Value(usual) + ByStat(added, contact);
            bool toLeft = buntType == BuntType.Left;
            info.hitForce = Chance.Play.Float(Skilled(NormalBuntedSpeed, Add_NormalBuntedSpeedMin_Min), Value(NormalBuntedSpeed));
            if (MatchUtility.CheckRandomPer100(Skilled(NormalBuntedFoulPorb, Add_NormalBuntedFoulPorb_Min)))
            {
                (info.LRValue, info.LHValue) = (toLeft ? -foulBuntLR : foulBuntLR, foulBuntLH);
                return;
            }
            float narrowest = ByStat(toLeft ? Add_NormalBuntedAngleLMin_Min : Add_NormalBuntedAngleRMin_Min, contact);
            info.LRValue = Chance.Play.Float(narrowest, Value(toLeft ? NormalBuntedAngleL : NormalBuntedAngleR));
            float level = Skilled(NormalBuntedAngleVCenter, Add_NormalBuntedAngleVCenter_Min);
            info.LHValue =
                info.hitPos.Y > zoneCenter.Y
                    ? Chance.Play.Float(level, Skilled(NormalBuntedAngleVMax, Add_NormalBuntedAngleVMax_Min))
                    : Chance.Play.Float(Skilled(NormalBuntedAngleVMin, Add_NormalBuntedAngleVMin_Min), level);
        }

        /// <summary>The launch that is forced, without slice; an inactive one for a forced miss.</summary>
        HitInfo? FindForcedHit() =>
            forcedHit switch
            {
                { isHitMiss: true } => new HitInfo(),
                { isForceHit: true } hit => new HitInfo
                {
                    active = true,
                    hitPos = hit.hitPosition,
                    LHValue = hit.LHValue,
                    LRValue = hit.LRValue,
                    hitForce = hit.hitForce,
                },
                _ => null,
            };

        public void OnSwingMotion(bool isBunt)
        {
            AIFunc.GetSwingMotion(isBunt, new(hitIndicatorPos, 0), out var swingType, out var zoneType);
            gameInfo.SetSwingMotion(swingType, zoneType);
        }

        /// <summary>Lets the fielders plan for the ball before the bat meets it. For the other client's batter the plan comes from there.</summary>
        public void OnPreDefense()
        {
            PlayEvents.Raise(DEFENSE_EVENT_TYPE.Hit);
            if (!gameMgr.isNetworkGame || attackTeam.isDecidedHere)
                PlayEvents.Raise(DEFENSE_EVENT_TYPE.Hit_Defense_Setup);
        }
    }
}

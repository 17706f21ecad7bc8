/*
 * Gives static access to the running match, grouped by subject. Nearly all members fetch their
 * value from the manager's parts at the moment of the call, so nothing here can go stale or has to
 * be reset between matches. The few setters pass through to the match and have effects there.
 * MatchInfo.isValid and StadiumInfo.isValid tell whether there is something to read.
 */
namespace Match;

/// <summary>How panels and modules read the running match without holding references to it.</summary>
partial class Instance
{
    public static class MatchInfo
    {
        /// <summary>
        /// The way to most values below. It goes through match without a null check, so callers ask
        /// isValid first.
        /// </summary>
        static GameInfo info => match.gameInfo;

        /// <summary>A match is running. Only then may the rest be read.</summary>
        public static bool isValid => gameInfo != null;
        /// <summary>
        /// Comes from dataMgr and not from the match, so it can be read without one; it is Max when
        /// there is no data manager.
        /// </summary>
        public static GameMode gameMode => dataMgr?.gameMode ?? GameMode.Max;

        public static int inning => info.inning;
        public static InningType inningType => info.inningType;
        public static int inningScore => info.inningScore;
        public static int strikeCount => info.strikeCount;
        public static int ballCount => info.ballCount;
        public static int outCount => info.outCount;
        public static int awayScore => info.awayScore;
        public static int homeScore => info.homeScore;

        /// <summary>
        /// Follows the play module, so the answer can change within a match, for instance when the
        /// user hands a game he plays over to SingleView.
        /// </summary>
        public static bool isManualGame => match.isManualGame;
        public static bool isViewGame => match.isViewGame;
        public static bool isWithDH => match.isWithDH;
        public static bool isAllStar => match.isAllStar;
        public static bool isCatcherLead => match.isCatcherLead;
        /// <summary>
        /// Not the bare option: it is false in NetPlay and NetView, whatever the user has set.
        /// </summary>
        public static bool isAutoThrow => match.isAutoThrow;
        public static bool isAutoRun => match.isAutoRun;

        public static Vector2 pitchPos => info.pitchPos;
        public static float ballReachTime => info.ballReachTime;
        public static BaseType holdBase => info.holdBase;
        public static bool isPitchStart => info.isPitchStart;

        public static Vector2 hitIndicatorPos
        {
            get => match.gameAct.batting.hitIndicatorPos;
            // Writes straight into the batting part, so the value is the one that batting itself
            // works with, not a copy kept for the panels.
            set => match.gameAct.batting.hitIndicatorPos = value;
        }
        public static Vector2 autoTrackingPos => match.gameAct.batting.autoTrackingPos;

        public static bool isSwing => info.isSwing;
        public static bool isHit => info.isHit;
        public static bool isBuntReady => info.isBuntReady;
        public static float LHValue => info.LHValue;
        public static float LRValue => info.LRValue;
        public static float hitForce => info.hitForce;
        public static HitResult hitResult => info.hitResult;
        public static TurnResult turnResult => info.turnResult;

        public static bool isSteal => info.isSteal;

        /// <summary>
        /// Reading and writing take different ways. The getter gives the raw flag, which may be
        /// true in a networked match although GameManager.pause is false there and the match runs
        /// on. The setter leaves the flag to gameInterface.OnPause.
        /// </summary>
        public static bool pause
        {
            get => info.pause;
            set => match.gameInterface.OnPause(value);
        }
        /// <summary>
        /// The situation of the match, not sendSituation, which holds only the plays since the last
        /// turn's end.
        /// </summary>
        public static GameSituation gameSituation => match.gameSituation;

        // Nothing in the game uses these.
        public static bool mainClient => info.mainClient;
        public static int inningLimit => info.inningLimit;
        /// <summary>
        /// Also true for NetSimulation, since only NetPlay and NetView count as networked.
        /// </summary>
        public static bool isLocalGame => match.isLocalGame;
        public static bool isAutoContact => match.isAutoContact;
        public static Vector2 pitchIndicatorPos => info.pitchIndicatorPos;
        public static Vector2 pitchIndicatorStartPos => info.pitchIndicatorStartPos;
        public static Vector3 hitPos => info.hitPos;
        public static float impactDistance => info.impactDistance;
        public static bool hitSlice => info.hitSlice;
        public static float sliceAngle => info.sliceAngle;
        public static float slicePoint => info.slicePoint;
        public static batter_swing swingType => info.swingType;
        public static SwingTiming swingTiming => info.swingTiming;
        public static float hitTiming => info.hitTiming;
        public static bool isContactMiss => info.isContactMiss;
        public static float playerStatusTime => info.playerStatusTime;
        public static float pitchAndStealTime => info.pitchAndStealTime;
        public static float changePlayerTime => info.changePlayerTime;
        public static float hrModeStartTime => info.hrModeStartTime;

        // By the base that the runner leaves.
        public static bool isSteal1B => info.steal1Bto2B;
        /// <summary>
        /// The number is the base left, not the base stolen: this one is the steal of third, and
        /// isSteal3B the steal of home.
        /// </summary>
        public static bool isSteal2B => info.steal2Bto3B;
        public static bool isSteal3B => info.steal3BtoHB;
        public static bool isDelayedSteal1B => info.delayedSteal1Bto2B;
        public static bool isDelayedSteal2B => info.delayedSteal2Bto3B;
        public static bool isDelayedSteal3B => info.delayedSteal3BtoHB;
        public static bool isOverLead1B => info.isOverLead1B;
        public static bool isOverLead2B => info.isOverLead2B;
        public static bool isOverLead3B => info.isOverLead3B;
        public static bool isMyPause => info.isMyPause;
        public static bool isOtherPause => info.isOtherPause;

        public static GameStateType gameState
        {
            get => match.GetGameState();
            // Only a request, made without force: reading the property right afterwards normally
            // still gives the old state, until a fixed step has entered the new one. While a local
            // match is paused, that step doesn't come. GameEnd is first turned into a ceremony; at
            // 3 to 3, for example, the state that follows is Draw.
            set => match.SetGameState(value);
        }
    }

    /// <summary>
    /// Asks gameMgr with null checks, so unlike MatchInfo it can be read while no match exists.
    /// </summary>
    public static class StadiumInfo
    {
        public static bool isValid => gameMgr != null;
        /// <summary>
        /// Null without a match, and also while the stadium manager has no data.
        /// </summary>
        public static StadiumData? data => gameMgr?.stadiumMgr.stadiumData;

        // Nothing in the game uses this.
        public static GameObject? goStadium => gameMgr?.stadiumMgr.stadiumObject;
    }

    /// <summary>
    /// Read through the match to the play engine's ball manager, and without a null check, so a
    /// match must be running.
    /// </summary>
    public static class Ball
    {
        public static BallType ballType => match.ballMgr.ballType;
        public static Vector3 position => match.ballMgr.GetBallPos();

        /// <summary>Where the pitch would be without its break.</summary>
        public static Vector3 zeroPosition => new(match.ballMgr.splineZeroPos, 0);

        public static Vector3 FindPosition(float ratio) => match.ballMgr.FindPosition(ratio);

        public static Vector3 GetImpactPosition(int index) => match.ballMgr.ballPhysics.GetImpactPosition(index);
    }

    /// <summary>
    /// Inside Instance the plain name Camera means this class; another type of that name needs its
    /// full name there.
    /// </summary>
    public static class Camera
    {
        // Nothing in the game uses these.
        public static int curViewCameraNo => match.gameCamera.uiCameraNO;
        public static bool isActiveName => match.gameCamera.isActiveName;
    }

    public static class MatchFunc
    {
        // Nothing in the game uses this.
        public static void OnStealThrow() => gameInterface?.OnStealThrow();
    }
}

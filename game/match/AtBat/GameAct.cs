using Tarq.Mechanism;

namespace Match;

/// <summary>The rules of one at-bat. They have no clock: the play module calls them at fixed points of each pitch.</summary>
public sealed partial class GameAct(GameManager gm)
{
    /// <summary>The base of the seven parts: shortcuts into the match.</summary>
    public abstract class Act(GameManager gm)
    {
        protected readonly GameManager gameMgr = gm;

        protected GameInfo gameInfo => gameMgr.gameInfo;
        protected GameInterface gameInterface => gameMgr.gameInterface;
        protected GameForceSystem gameForce => gameMgr.gameForce;
        protected PlayerManager playerMgr => gameMgr.playerMgr;
        protected Team attackTeam => gameMgr.attackTeam;
        protected Team defenseTeam => gameMgr.defenseTeam;
        protected Player batter => attackTeam.curBatter!;
        protected Player pitcher => defenseTeam.pitcher!;

        protected float BatterStat(PlayerStat stat) => batter.playerAttribute.GetStat(stat, attackTeam.isAI);

        protected float PitcherStat(PlayerStat stat) => pitcher.playerAttribute.GetStat(stat, defenseTeam.isAI);

        /// <summary>The computer's pitching table in the column of the fielding side.</summary>
        protected float AIPitching(AIPitcherPlayType type) => AIPitcherPlayTBL.GetValue(type, defenseTeam.isMyTeam);

        protected float AIPitching(AIPitcherPlayType min, AIPitcherPlayType max, float stat) =>
            MatchUtility.LerpByStat(AIPitching(min), AIPitching(max), stat);
    }

    /// <summary>The runners on first, second and third.</summary>
    public static readonly E_PLAYER_POSITION[] runnerPositions =
    [
        E_PLAYER_POSITION.ePP_RUNNER_1B,
        E_PLAYER_POSITION.ePP_RUNNER_2B,
        E_PLAYER_POSITION.ePP_RUNNER_3B,
    ];

    public readonly Pitching pitching = new(gm);
    public readonly Hold hold = new(gm);
    public readonly Steal steal = new(gm);
    public readonly OverLead overLead = new(gm);
    public readonly Batting batting = new(gm);
    public readonly Change change = new(gm);
    public readonly Shift shift = new(gm);

    public void Reset()
    {
        pitching.Reset();
        hold.Reset();
        batting.Reset();
        shift.Reset();
        change.Clear();
    }

    /// <summary>Calls off all steals and long leads.</summary>
    public void ResetRunners()
    {
        steal.OnResetRunner();
        overLead.OnResetRunner();
    }

    public static void Log(string sort, string format, params object?[] args) => Tarq.Log.OnIngame("[ACT]" + sort, format, args);

    /// <summary>The base that a runner's position stands for.</summary>
    public static BaseType BaseOf(E_PLAYER_POSITION runner) => (BaseType)runner.RunnerNumber();

    static bool IsOnBase(E_PLAYER_POSITION runner) => PlayEngine.GetRunner(runner) != null;

    /// <summary>What a batted ball is, by its flight alone.</summary>
    static HitResult CalcHitResult(GameInfo gameInfo, BallPhysics ball)
    {
        if (ball.IsOverFence(out int arc))
            return arc == 0 ? HitResult.Homerun : HitResult.GroundDouble;
        if (ball.IsOutSideFenceAfterFair(out _))
            return HitResult.GroundDouble;
        if (gameInfo.isFoul)
            return gameInfo.isBuntReady && gameInfo.strikeCount >= 2 ? HitResult.BuntOut : HitResult.Foul;
        return HitResult.GroundBall;
    }

    /// <summary>A third strike in the dirt on which the batter may run.</summary>
    public static bool IsNotOutSituation(GameInfo gameInfo)
    {
        bool isThirdStrikeInDirt = gameInfo.strikeCount >= 2 && gameInfo.isSwing && gameInfo.carelessPitch == CarelessPitchType.WildPitch;
        bool mayRun = gameInfo.outCount >= 2 || !IsOnBase(E_PLAYER_POSITION.ePP_RUNNER_1B);
        return isThirdStrikeInDirt && mayRun && !gameInfo.isHitByPitch;
    }

    /// <param name="ballZeroPos">Where the pitch crossed the plane of the plate.</param>
    public static HitResult CalcNonHitResult(GameInfo gameInfo, Vector2 ballZeroPos)
    {
        if (gameInfo.isHitByPitch)
            return HitResult.HitByPitch;
        if (!gameInfo.isSwing && !GameUtil.IsStrike(ballZeroPos))
            return gameInfo.ballCount < 3 ? HitResult.Ball : HitResult.Balls;
        if (gameInfo.strikeCount < 2)
            return HitResult.Strike;
        return IsNotOutSituation(gameInfo) ? HitResult.NotOut : HitResult.StrikeOut;
    }
}

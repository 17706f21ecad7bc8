/*
 * Decides whether a row of the direction table fits the present moment of the match.
 * DirectionTermsInfo takes the count, the runners and the score once, when it is made, and
 * IsSatisfy holds a row against it: first the condition columns, then situation, stadium and
 * special player, refusing at the first that fails. The rows of one request must share one terms
 * object, because a special player found by one row changes how later rows are judged.
 */
using Tarq.Mechanism;

namespace Match;

public sealed partial class GameDirection
{
    /// <summary>The codes in the condition columns of the table.</summary>
    enum Condition
    {
        /// <summary>
        /// Passes whatever the value beside it, so a row can leave a condition column unused.
        /// </summary>
        Always = 0,
        DistanceAtLeast = 1,
        DistanceAtMost = 2,
        YawAtLeast = 3,
        YawAtMost = 4,
        AttackSide = 10,
        AttackTeam = 11,
        DefenseSide = 20,
        DefenseTeam = 21,
        /// <summary>
        /// Value 1 asks for a home win and 0 for an away win; without a winner neither holds.
        /// </summary>
        HomeWon = 30,
        WinningTeam = 31,
        AttackWon = 32,
        EndsSeries = 35,
        /// <summary>
        /// A missing pitcher counts as not left-handed, so value 0 holds for him.
        /// </summary>
        LeftPitcher = 50,
        LeftBatter = 51,
    }

    /// <summary>The situation in which a direction is asked for.</summary>
    public sealed class DirectionTermsInfo
    {
        const int situationMode = 99;

        /// <summary>The score type of a side that trailed before this play and leads with its runs.</summary>
        const int turnedAround = 3;

        readonly BaseRunnerState runnerState = AIFunc.GetBaseRunnerState();
        public readonly int outCount,
            ballCount,
            strikeCount,
            scoreType,
            scoreUnit;
        public readonly E_PLAYER_POSITION position;

        /// <summary>A row of this request has found its special player.</summary>
        public bool specialDirection;

        public DirectionTermsInfo(GameInfo info, E_PLAYER_POSITION position)
        {
            (outCount, ballCount, strikeCount) = (info.outCount, info.ballCount, info.strikeCount);
            scoreUnit = GetSocreUnit(info, out scoreType);
            this.position = position;
        }

        /// <summary>The gap in runs, those of this play included, and how the batting side stands.</summary>
        static int GetSocreUnit(GameInfo info, out int scoreType)
        {
            int runs = AIFunc.GetRunnerCount(RunnerCountType.score);
            // Seen from the batting side: the home team bats in the bottom half, so the sign turns
            // in the top. Runs of this play are added only while the score lacks them.
            int lead =
                (info.homeScore - info.awayScore) * (info.inningType == InningType.Bottom ? 1 : -1) + (info.isScoreApplied ? 0 : runs);
            // A lead smaller than this play's runs means that the side trailed before. In the
            // bottom half at 3:4, two runs give a lead of 1, less than 2, so it has turned around;
            // from 4:4 they give 2, which is a plain lead.
            scoreType = lead switch
            {
                0 => (int)ScoreType.Draw,
                < 0 => (int)ScoreType.Chase,
                _ => lead < runs ? turnedAround : (int)ScoreType.Lead,
            };
            // The sign may go, as scoreType already tells who is ahead.
            return Math.Abs(lead);
        }

        public bool Matches(int situationID) =>
            AISituationTBL.IsEquals(situationID, runnerState, outCount, ballCount, strikeCount, scoreType, scoreUnit, situationMode);
    }

    /// <param name="isSituation">Set when the row names a situation, and that holds.</param>
    bool IsSatisfy(IngameDirectionConditionData row, DirectionTermsInfo terms, ref bool isSituation)
    {
        for (int i = 0; i < IngameDirectionConditionData.conditionCount; i++)
            if (!IsDirectionCondition(row.condition[i], row.conditionValue[i]))
                return false;
        // An ID below 1 names no situation. The flag is only raised here and never cleared, so the
        // caller gives it its starting value.
        if (row.situationID >= 1)
        {
            if (!terms.Matches(row.situationID))
                return false;
            isSituation = true;
        }
        if (row.stadium >= 1 && row.stadium != Instance.dataMgr?.setInfo.stadiumTID)
            return false;
        if (!row.hasPlayerSpecialDirection)
            return true;
        // After a special player was found, further rows of this kind pass only if they have no
        // direction link, whoever their own player is.
        if (terms.specialDirection)
            return row.directionLink < 1;
        if (row.specialPlayerTID < 1)
            return true;
        // The assignment is meant: the answer is returned and also remembered for the next rows.
        // When no player is found, the comparison is false.
        return terms.specialDirection = GetDirectionTargetPlayer(row.motionPlayer, terms.position)?.uPlayerID == row.specialPlayerTID;
    }

    bool IsDirectionCondition(int condition, int value)
    {
        Team attack = gameMgr.attackTeam,
            defense = gameMgr.defenseTeam;
        // For yes-or-no conditions the value is the wanted answer, 1 or 0; with another number the
        // row is refused either way.
        bool Is(bool fact) => value == (fact ? 1 : 0);
        // The table's number is cast unchecked, so a code without a case ends in Unknown, which
        // logs it and refuses the row.
        return (Condition)condition switch
        {
            Condition.Always => true,
            Condition.DistanceAtLeast => gameInfo.impactDistance >= value,
            Condition.DistanceAtMost => gameInfo.impactDistance <= value,
            Condition.YawAtLeast => gameInfo.LRValue >= value,
            Condition.YawAtMost => gameInfo.LRValue <= value,
            Condition.AttackSide => (int)attack.fieldType == value,
            Condition.AttackTeam => attack.teamInfo.teamTID == value,
            Condition.DefenseSide => (int)defense.fieldType == value,
            Condition.DefenseTeam => defense.teamInfo.teamTID == value,
            Condition.HomeWon => winner != null && Is(winner == gameMgr.homeTeam),
            Condition.WinningTeam => winner?.teamInfo.teamTID == value,
            Condition.AttackWon => winner != null && Is(winner == attack),
            Condition.EndsSeries => gameInfo.IsGameEnd()
                && Is(SeasonManager.Inst.seasonInfo.IsSeriesFinalMatch(gameInfo.awayScore, gameInfo.homeScore)),
            Condition.LeftPitcher => Is(defense.pitcher?.isLeftHand == true),
            Condition.LeftBatter => Is(attack.curBatter?.isLeftHand == true),
            _ => Unknown(condition),
        };
    }

    /// <summary>Null while the game goes on, and after a draw.</summary>
    Team? winner
    {
        get
        {
            // The null makes WinningTeam fail by itself, while HomeWon and AttackWon test for it
            // first, or a draw would pass as a loss with value 0.
            if (!gameInfo.IsGameEnd() || gameInfo.homeScore == gameInfo.awayScore)
                return null;
            return gameInfo.homeScore > gameInfo.awayScore ? gameMgr.homeTeam : gameMgr.awayTeam;
        }
    }

    static bool Unknown(int condition)
    {
        Engine.Log.Error($"not exist direction condition : {condition}");
        return false;
    }
}

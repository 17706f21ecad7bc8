/*
 * Picks the id of the fielders' formation and hands it to the play engine and the screen. Two
 * values are kept apart: the formation in force, and the user's choice, which turns the automatic
 * rules off for a side that the computer does not run. OnDefenseFormation publishes the formation
 * in force, after refreshing it from the rules table where the rules decide. A rule is a row of
 * limits on score, inning, count, bases, runners and batter. Reset puts both values back to their
 * start.
 */
using Tarq.Mechanism;
using static E_PLAYER_POSITION;

namespace Match;

partial class GameAct
{
    /// <summary>Chooses the formation of the fielders for the coming batter.</summary>
    public sealed class Shift(GameManager gm) : Act(gm)
    {
        // The batters that a rule is for.
        const int anyBatter = 0,
            leftHanded = 1,
            rightHanded = 2;

        public int shiftFormTID { get; private set; } = defaultFormTID;

        /// <summary>Below 1 while the user has chosen none.</summary>
        int user_ShiftFormTID { get; set; }

        public Action<int>? onRefreshMainUI;
        public Action<int>? onResetUserFormation;

        static int defaultFormTID => (int)AIDefenseConstTBL.GetData(AIDefenseConstantsType.Default_Formation_ID);
        bool hasUserChoice => user_ShiftFormTID >= 1;

        /// <summary>
        /// A user's choice holds until this call, or until UserSetShiftFormationTID gets an id
        /// below 1.
        /// </summary>
        public void Reset()
        {
            shiftFormTID = defaultFormTID;
            user_ShiftFormTID = 0;
            onResetUserFormation?.Invoke(0);
        }

        public void UserSetShiftFormationTID(int id) => user_ShiftFormTID = id;

        public void SetShiftFormationTID(int id) => shiftFormTID = id;

        public void OnDefenseFormation()
        {
            // In a live match the other user's client chooses by the same rules, but its word comes when his fielders are in the picture.
            bool isChosenByRules = (defenseTeam.isMyTeam || gameMgr.isNetworkGame) && !hasUserChoice;
            // With a user's choice and a fielding side that is not the computer's, neither test
            // holds. What goes out is then shiftFormTID as it was last set, not user_ShiftFormTID.
            if (isChosenByRules || defenseTeam.isAI)
                shiftFormTID = GetAutoShiftFormationTID();
            // Stored before the event is raised, so that a handler which reads the id there finds
            // the new one.
            PlayEngine.INFO_CONTAINER.SetFormationID(shiftFormTID);
            onRefreshMainUI?.Invoke(shiftFormTID);
            PlayEvents.Raise(DEFENSE_EVENT_TYPE.SetFormation);
        }

        public void CheckSwitchDefense() =>
            gameInterface.OnSwitchDefenseFormation(hasUserChoice ? user_ShiftFormTID : GetAutoShiftFormationTID());

        /// <summary>Of all rules that fit, the one with the smallest id holds.</summary>
        public int GetAutoShiftFormationTID() =>
            AutoDefenseFormationTBL
                .GetDataList()
                .Where(row => CheckGameSituatution(row) && CheckRunnerSituation(row))
                .MinBy(row => row.TID)
                ?.formationGroupTID
            ?? defaultFormTID;

        /// <summary>
        /// Both ends count, so equal limits pin one value: outs from 2 to 2 fit only two out.
        /// </summary>
        static bool IsBetween(float value, int min, int max) => value >= min && value <= max;

        bool CheckGameSituatution(AutoFormationData row)
        {
            // Seen from the user's side even while the computer fields. At home 3, away 5, a user
            // who plays away has (3 - 5) * -1 = 2, a lead of two.
            int userLead = (gameInfo.homeScore - gameInfo.awayScore) * (gameMgr.homeTeam.isMyTeam ? 1 : -1);
            return IsBetween(userLead, row.scoreMin, row.scoreMax)
                && IsBetween(gameInfo.inning, row.inningMin, row.inningMax)
                && IsBetween(gameInfo.outCount, row.outCountMin, row.outCountMax)
                && IsBetween(gameInfo.strikeCount, row.strikeCountMin, row.strikeCountMax)
                && IsBetween(gameInfo.ballCount, row.ballCountMin, row.ballCountMax);
        }

        bool CheckRunnerSituation(AutoFormationData row)
        {
            // The bases must match exactly: runners on first and third read runner1B3B alone,
            // whatever runner1B says.
            int fitsBases = (IsOnBase(ePP_RUNNER_1B), IsOnBase(ePP_RUNNER_2B), IsOnBase(ePP_RUNNER_3B)) switch
            {
                (false, false, false) => row.runnerEmpty,
                (true, false, false) => row.runner1B,
                (false, true, false) => row.runner2B,
                (false, false, true) => row.runner3B,
                (true, true, false) => row.runner1B2B,
                (true, false, true) => row.runner1B3B,
                (false, true, true) => row.runner2B3B,
                (true, true, true) => row.runnerFull,
            };
            // The row is admitted by a 1 in that column. Limits for an empty base drop out through
            // CheckStat, so a row for a lone runner on first is not held back by its limits for
            // second and third.
            return fitsBases == 1
                && CheckStat(playerMgr.GetPlayer(ePP_RUNNER_1B), PlayerStat.R_Steal, row.runner1BSpeedMin, row.runner1BSpeedMax)
                && CheckStat(playerMgr.GetPlayer(ePP_RUNNER_2B), PlayerStat.R_Steal, row.runner2BSpeedMin, row.runner2BSpeedMax)
                && CheckStat(playerMgr.GetPlayer(ePP_RUNNER_3B), PlayerStat.R_Steal, row.runner3BSpeedMin, row.runner3BSpeedMax)
                && CheckStat(batter, PlayerStat.R_Steal, row.hitterSpeedMin, row.hitterSpeedMax)
                && CheckStat(batter, PlayerStat.B_Power, row.hitterPowerMin, row.hitterPowerMax)
                && (row.HitType == anyBatter || row.HitType == (batter.isLeftHand ? leftHanded : rightHanded));
        }

        /// <summary>A player who is not there passes.</summary>
        bool CheckStat(Player? player, PlayerStat stat, int min, int max) =>
            player?.playerAttribute is not { } attribute || IsBetween(attribute.GetStat(stat, attackTeam.isAI), min, max);
    }
}

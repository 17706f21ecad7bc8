/*
 * Starts the computer's swaps, using the draws of the outer class, and carries lists of changes
 * into the line-ups and onto the bases. A check draws a candidate and enters him in the manager,
 * and Submit closes the list. The list then goes to the other client in a network game, to the
 * server when a sender is set, or straight to ChangePlayer. The checks share one manager, so
 * StartChanges has to empty it before a swap is entered. The two info lists hold what is still to
 * be shown; ChangePlayer only sorts them.
 */
using static E_PLAYER_POSITION;

namespace Match;

partial class GameAct
{
    /// <summary>Makes the computer's substitutions, and applies anybody's list of changes to the line-ups.</summary>
    public sealed class Change(GameManager gm) : Act(gm)
    {
        /// <summary>
        /// Caps the rounds in CheckDefender, whatever count the point table allows.
        /// </summary>
        const int maxDefenderChanges = 8;

        // The changes that are still to be shown.
        public List<ChangeInfo> offenseTeamChangeList { get; } = [];
        public List<ChangeInfo> defenseTeamChangeList { get; } = [];
        E_PLAYER_POSITION offenseTeamChangeRole { get; set; }
        E_PLAYER_POSITION defenseTeamChangeRole { get; set; }
        public ChangeManager manager { get; } = new();

        /// <summary>The user's own fielders are shown before the other side's pinch hitter.</summary>
        public bool showsDefense => offenseTeamChangeList.Count == 0 || defenseTeam.isMyTeam;

        /// <summary>Who is introduced while the match waits for a change.</summary>
        public Player? newcomer => (showsDefense ? defenseTeamChangeList : []).Concat(offenseTeamChangeList).FirstOrDefault()?.inPlayer;

        /// <summary>
        /// Empties the lists, the roles and the manager together, so that newcomer falls back to
        /// null and no half-entered swap is left behind.
        /// </summary>
        public void Clear()
        {
            offenseTeamChangeList.Clear();
            defenseTeamChangeList.Clear();
            offenseTeamChangeRole = defenseTeamChangeRole = ePP_NONE;
            manager.Clear();
        }

        /// <summary>
        /// Any team other than the attacking one lands in the defence list, so the call depends on
        /// who bats at that moment. A null team or info is ignored.
        /// </summary>
        public void AddData(Team? team, ChangeInfo? info)
        {
            if (team != null && info != null)
                (team == attackTeam ? offenseTeamChangeList : defenseTeamChangeList).Add(info);
        }

        public void SetChangePlayerRole(bool attack, E_PLAYER_POSITION position)
        {
            if (attack)
                offenseTeamChangeRole = position;
            else
                defenseTeamChangeRole = position;
        }

        /// <summary>Called when a batter steps in; true when a change was started. The match waits for one change at a time.</summary>
        public bool CheckChangeAIPlayer()
        {
            // The order matters: || stops at the first check that starts a change, so a new
            // pitcher rules out fielders, and either rules out a pinch hitter or runner in the
            // same call.
            if (defenseTeam.isAI && (CheckPitcher() || CheckDefender()))
                return true;
            return attackTeam.isAI && (CheckBatter() || CheckRunner());
        }

        /// <summary>Dresses who would come in if there were a change now. One at a time, since each takes a good part of a step.</summary>
        public void PrepareSubstitute()
        {
            // Asks for the candidate without rolling the chance, so a man may be dressed who never
            // comes in. The pinch hitter gets his turn when there is no reliever or the reliever
            // already has an actor.
            if (NextReliever(gameMgr) is { actor: null } reliever)
                playerMgr.Dress(reliever, ePP_P);
            else if (GetBatterChange(gameMgr) is { actor: null } pinchHitter)
                playerMgr.Dress(pinchHitter, ePP_BATTER);
        }

        bool CheckPitcher() => Replace(defenseTeam, DrawReliever(gameMgr), defenseTeam.pitcher, false);

        /// <summary>
        /// The pause flags are set only in a network game here, while a pitcher's change leaves
        /// them alone and a change of fielders sets them.
        /// </summary>
        bool CheckBatter() => Replace(attackTeam, DrawPinchHitter(gameMgr), attackTeam.curBatter, gameMgr.isNetworkGame);

        bool CheckRunner() => Replace(attackTeam, DrawPinchRunner(gameMgr, out var runner), runner, gameMgr.isNetworkGame);

        bool CheckDefender()
        {
            // One roll decides for the whole group of fielders; the same call also yields how many
            // may be swapped.
            if (!MatchUtility.CheckRandomPer100(GetDefenderChangeProtage(gameMgr, out int allowed)))
                return false;
            StartChanges(defenseTeam);
            // The manager is passed along so that each round skips the men entered before it. With
            // 3 allowed there are up to three swaps, and a round without a candidate adds none.
            for (int i = 0; i < Math.Min(allowed, maxDefenderChanges); i++)
                if (GetDefenderChange(gameMgr, out var fielder, manager) is { } substitute)
                    manager.Change(substitute.cardTID, fielder!.cardTID);
            return Submit(defenseTeam, true);
        }

        void StartChanges(Team team)
        {
            manager.Clear();
            manager.Start(team == attackTeam);
        }

        /// <summary>
        /// Returns false before touching the manager when either man is missing, which is how a
        /// failed roll or an empty bench ends here.
        /// </summary>
        bool Replace(Team team, Player? inPlayer, Player? outPlayer, bool marksPause)
        {
            if (inPlayer == null || outPlayer == null)
                return false;
            StartChanges(team);
            return manager.Change(inPlayer.cardTID, outPlayer.cardTID) && Submit(team, marksPause);
        }

        bool Submit(Team team, bool marksPause)
        {
            // Nothing is paused, sent or applied unless the manager completes the list; the caller
            // then sees that no change was started.
            if (!manager.ChangeComplete((byte)gameInfo.inning, out var changes))
                return false;
            if (marksPause)
                (gameInfo.isMyPause, gameInfo.isOtherPause) = (team.isMyTeam, !team.isMyTeam);
            // The pause is sent ahead of the list, and this branch returns without applying the
            // changes to the line-up.
            if (gameMgr.isNetworkGame)
            {
                bool isAway = team == gameMgr.awayTeam;
                Instance.matchProtocol!.OnSend_N_MATCH_PAUSE(isAway, pause: true, bDecease: false);
                Instance.matchProtocol.OnSend_N_MATCH_PLAYER_CHANGE(isAway, changes);
                return true;
            }
            gameMgr.gameSound.PlaySound(EffectSoundType.CallTime);
            if (gameMgr.gameKeeper != null && GameKeeper.onSendPlayerChange != null)
            {
                // The server's answer applies the list.
                GameKeeper.OnSend_INGAME_PLAYER_CHANGE(team.fieldType, changes);
                gameMgr.SetGameState(GameStateType.Pause, true);
                return true;
            }
            // With no server to answer, the line-up is altered here, before the state that shows
            // the change begins.
            ChangePlayer(team, changes);
            gameMgr.SetGameState(GameStateType.ChangePlayer);
            return true;
        }

        /// <summary>The cards of the runners from first base on; 0 for an empty base.</summary>
        public int[] GetRunnerIDs() => [.. runnerPositions.Select(position => playerMgr.GetPlayer(position)?.cardTID ?? 0)];

        public void ChangePlayer(FieldType fieldType, List<ChangeData> changeList) =>
            ChangePlayer(fieldType == FieldType.Away ? gameMgr.awayTeam : gameMgr.homeTeam, changeList);

        /// <summary>A pinch runner takes over the base of the man he replaces.</summary>
        public void ChangePlayer(Team team, List<ChangeData> changeList)
        {
            // Taken before the loop, so the men being replaced can still be found by their cards
            // while the line-up changes.
            int[] runners = GetRunnerIDs();
            foreach (var change in changeList)
            {
                if (!team.ChangePlayer(change.inning, change.outCardTID, change.inCardTID) || team != attackTeam)
                    continue;
                // The index counts from first base, and so does the enum: with runners 0, 512, 0
                // and card 512 going out, slot is 1 and the new man takes second base.
                if (Array.IndexOf(runners, change.outCardTID) is >= 0 and int slot)
                    SynchRunner(ePP_RUNNER_1B + slot, change.inCardTID);
            }
            if (team == attackTeam)
                offenseTeamChangeList.Sort(ChangeInfo.SortOffense);
            else
                defenseTeamChangeList.Sort(ChangeInfo.SortDefense);
        }

        void SynchRunner(E_PLAYER_POSITION slot, int runnerId)
        {
            // Leaves the base alone when the slot is no runner's, nobody stands there, or the
            // right man already does.
            if (slot is < ePP_RUNNER_1B or > ePP_RUNNER_3B || playerMgr.GetPlayer(slot) is not { } runner || runner.cardTID == runnerId)
                return;
            PlayEngine.DestroyRunner(slot);
            playerMgr.CreateRunner(slot, runnerId);
        }

        /// <summary>Makes the bases match the cards that the other client names.</summary>
        public void SynchRunner(int id1, int id2, int id3)
        {
            // An empty base counts as 0 on both sides of the comparison. A single difference
            // rebuilds all three bases, since the event clears the runners before they are created
            // again.
            if ((RunnerOn(ePP_RUNNER_1B), RunnerOn(ePP_RUNNER_2B), RunnerOn(ePP_RUNNER_3B)) == (id1, id2, id3))
                return;
            PlayEvents.Raise(Tarq.Mechanism.OFFENSE_EVENT_TYPE.ClearRunner);
            playerMgr.CreateRunner(ePP_RUNNER_1B, id1);
            playerMgr.CreateRunner(ePP_RUNNER_2B, id2);
            playerMgr.CreateRunner(ePP_RUNNER_3B, id3);

            int RunnerOn(E_PLAYER_POSITION role) => playerMgr.GetPlayer(role)?.cardTID ?? 0;
        }
    }
}

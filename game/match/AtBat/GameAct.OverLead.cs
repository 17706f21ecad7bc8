/*
 * Remembers which runners were told to take a long lead and passes this on to the match.
 * SetOverLeadRunner updates the set and gameInfo at once, while OnOverLeadRunner writes the whole
 * set to gameInfo again.
 */
using Tarq.Mechanism;

namespace Match;

partial class GameAct
{
    /// <summary>The runners who take a long lead at the user's command.</summary>
    public sealed class OverLead(GameManager gm) : Act(gm)
    {
        readonly HashSet<E_PLAYER_POSITION> leading = [];

        public bool isOverLead1B => leading.Contains(E_PLAYER_POSITION.ePP_RUNNER_1B);
        public bool isOverLead2B => leading.Contains(E_PLAYER_POSITION.ePP_RUNNER_2B);
        public bool isOverLead3B => leading.Contains(E_PLAYER_POSITION.ePP_RUNNER_3B);

        public void SetOverLeadRunner(E_PLAYER_POSITION position, bool overLead)
        {
            // Ignores positions that are no runner's, which have no base to mark.
            if (!Tarq.Mechanism.Utility.IsRunner(position))
                return;
            if (overLead)
                leading.Add(position);
            else
                leading.Remove(position);
            gameInfo.SetOverLeadBase(BaseOf(position), overLead);
        }

        public void OnLeadRunner() => OnResetRunner();

        /// <summary>
        /// Clears the set and the engine's own leads, but does not write to gameInfo.
        /// </summary>
        public void OnResetRunner()
        {
            leading.Clear();
            PlayEngine.INFO_CONTAINER.ResetRunnerOverLead();
        }

        /// <summary>
        /// Writes false as well as true, so a base no longer in the set is switched off too.
        /// </summary>
        public void OnOverLeadRunner()
        {
            foreach (var position in runnerPositions)
                gameInfo.SetOverLeadBase(BaseOf(position), leading.Contains(position));
        }
    }
}

namespace Match;

partial class GameAct
{
    /// <summary>The computer's substitutions, and the changes that wait to be shown.</summary>
    // TODO(simulation): all bodies.
    public sealed class Change(GameManager gm) : Act(gm)
    {
        public readonly ChangeManager changeMgr = new();
        public readonly List<ChangeInfo> defenseTeamChangeList = [];
        public readonly List<ChangeInfo> offenseTeamChangeList = [];

        public bool CheckChangeAIPlayer() => false;

        public void ChangePlayer(Team team, List<ChangeData> datas, int[] runnerIDs) { }

        public void SetChangePlayerRole(bool isAttack, E_PLAYER_POSITION role) { }

        public void AddData(Team team, ChangeInfo info) { }

        public void Clear() { }
    }
}

// TODO(simulation): stand-ins; delete this file when the simulator and the team factory are there.
namespace Match
{
    static class SimulationPending
    {
        extension(MatchSimulator simulator)
        {
            public void Initialize(GameManager gameMgr, SimulatorType type) { }

            public void Play() { }
        }
    }
}

namespace Factory
{
    public static class Team
    {
        public static bool BuildSeasonAITeam(
            Match.DataManager dataMgr,
            Match.FieldType fieldType,
            int difficulty,
            int teamTID,
            int starter,
            bool isPlayTeam,
            int uniformTID
        ) => false;
    }
}

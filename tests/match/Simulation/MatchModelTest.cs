using Engine;
using Match;

namespace Tests.Simulation;

/// <summary>Two clubs of the real tables in a match without a scene.</summary>
public abstract class MatchModelTest : EngineTest
{
    protected const int difficulty = 3;

    protected readonly DataManager setUp = new(GameMode.Season);

    protected MatchModelTest()
    {
        AppTables.OnRegisters();
        TableManager.Inst.Initialize(false);
        Chance.Play.Seed(7);
    }

    protected static GameManager match => Instance.match;

    /// <summary>The user's side is at home, so the plays are logged.</summary>
    protected void SetUp(int away = 0, int home = 1, bool isWithDH = true)
    {
        var clubs = TeamInfoTBL.GetBaseTeamList();
        setUp.Initialize();
        setUp.setInfo.stadiumTID = clubs[home].stadiumTID;
        setUp.setInfo.isWithDH = isWithDH;
        Assert.True(Factory.Team.BuildSeasonAITeam(setUp, FieldType.Away, difficulty, clubs[away].teamTID, away % 5, false));
        Assert.True(Factory.Team.BuildSeasonAITeam(setUp, FieldType.Home, difficulty, clubs[home].teamTID, home % 5, true));
    }

    /// <summary>Runs a test within a match that stands before its first pitch.</summary>
    protected void InMatch(Action test, int away = 0, int home = 1)
    {
        SetUp(away, home);
        try
        {
            Instance.Initialize(setUp, null, true);
            Instance.matchSimulator!.GameStart();
            test();
        }
        finally
        {
            Instance.Destroy();
        }
    }
}

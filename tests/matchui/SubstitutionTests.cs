/*
 * Plays substitutions through a running match and checks both who holds a role and where the
 * bodies stand. The first two tests use the inherited match: one hands a change straight to the
 * match interface, the other presses the buttons of the menus. Both then wait for the ChangePlayer
 * state, and the pinch runner is followed further, through PlayerCompare to Ready2Hit. The third
 * test starts matches of its own, seed after seed, until the computer makes a change.
 */
using System.Numerics;
using Bench.Matches;
using Engine;
using Match;
using Match.UI;

namespace Tests.MatchUI;

public sealed class SubstitutionTests : HandTest
{
    [Fact]
    public void A_pinch_runner_comes_from_the_dugout_and_stands_at_his_base_for_the_next_pitch()
    {
        Begin(InningType.Top, bases: "1");
        // The actor is looked up anew on each call, so after the change this measures the newcomer
        // and not the man he replaced.
        float Way() =>
            Vector3.Distance(
                Tarq.Mechanism.Instance.GetActor(E_PLAYER_POSITION.ePP_RUNNER_1B)!.model!.GetPosition(),
                MatchUtility.GetBasePos(BaseType.Base_1)
            );
        stage.match.gameInterface.OnChangePlayer();
        var changes = stage.match.gameAct.change.manager;
        // Starts empty because ChangeComplete, which fills it, is reached only if Change accepts
        // the pair.
        List<ChangeData> made = [];
        var (newcomer, runner) = (changes.subBatters[0], changes.mainPlayers![1]);
        Assert.True(changes.Change(newcomer.cardTID, runner.cardTID) && changes.ChangeComplete(1, out made));
        stage.match.gameInterface.OnChangePlayerComplete(made);
        WaitFor(GameStateType.ChangePlayer);
        keys.Wait(0.5f);
        Assert.True(Way() > 10, $"{Way()}");
        WaitFor(GameStateType.PlayerCompare);
        keys.Wait(0.5f);
        keys.Hold(default, Key.Space, 0.1f);
        WaitFor(GameStateType.Ready2Hit);
        keys.Wait(0.5f);
        Assert.True(Way() < 4, $"{Way()}");
    }

    [Fact]
    public void Fielders_who_trade_positions_are_told_where_they_go_and_stay_on_the_field()
    {
        const E_PLAYER_POSITION second = E_PLAYER_POSITION.ePP_2B,
            shortstop = E_PLAYER_POSITION.ePP_SS;
        Begin(InningType.Bottom);
        Vector3 Place(E_PLAYER_POSITION position) => Tarq.Mechanism.Instance.GetActor(position)!.model!.GetPosition();
        Match.Player At(E_PLAYER_POSITION position) => Instance.GetPlayer(position)!;
        // Noted before the trade. Afterwards the same player object must hold the other role,
        // while second base and shortstop must each have somebody within 4 m of the old spot.
        var (secondBaseman, itsPlace, shortstopsPlace) = (At(second), Place(second), Place(shortstop));
        user.Press("GameMenuUI/Pause");
        user.Press("GamePauseUI/Substitute");
        PlayerChangeMinimapCardUI Card(string position) =>
            Panel<PlayerChangeUI>().list_MinimapDefence.Find(card => card.label_Position.text == position)!;
        Card("2B").OnClick();
        Card("SS").OnClick();
        var page = Panel<PlayerChangeUI>();
        Assert.Equal(("2B → SS", "SS → 2B"), (page.left.label_Move.text, page.right.label_Move.text));
        Assert.False(page.left.label_Heading.gameObject.activeSelf || page.right.label_Heading.gameObject.activeSelf);
        user.Press("PlayerChangeUI/Change");
        WaitFor(GameStateType.ChangePlayer);
        keys.Wait(0.5f);
        Assert.Same(secondBaseman, At(shortstop));
        Assert.True(Vector3.Distance(Place(second), itsPlace) < 4 && Vector3.Distance(Place(shortstop), shortstopsPlace) < 4);
    }

    [Fact]
    public void Who_comes_into_the_game_is_introduced_by_name()
    {
        // In a close ninth the computer changes somebody sooner or later.
        for (int seed = 1; seed <= 40; seed++)
        {
            using var stage = new MatchStage(seed);
            stage.Begin(
                new()
                {
                    inning = 9,
                    half = InningType.Bottom,
                    bases = "23",
                    outs = 1,
                }
            );
            // If a throw comes first, this seed brought no change before the pitch and the next
            // one is tried. The first change found decides the test.
            stage.RunUntil(() => stage.state is GameStateType.ChangePlayer or GameStateType.Throw);
            if (stage.state != GameStateType.ChangePlayer)
                continue;
            stage.Frame();
            var panel = HandPlayer.display.GetInChildren<GameAdmissionUI>()!;
            Assert.True(panel.isActive);
            Assert.Equal(stage.match.gameAct.change.newcomer!.name, panel.label_Name.text);
            return;
        }
        Assert.Fail("nobody was changed");
    }
}

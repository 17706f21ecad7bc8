/*
 * Follows a match scene from its loading to its start, and through ways in which that can go
 * wrong: a missing stadium, a display that throws, leaving too early. The tests open GamePlayScene
 * through a ScreenUser or Scenes.Load, run frames until a condition holds, and then read
 * Match.Instance, AppScene and the loading page. That state is static, and the constructor sets a
 * new headless platform for each test.
 */
using Bench.Matches;
using Engine;
using Match;

namespace Tests.Presentation;

public class LoadingTests : EngineTest
{
    readonly ScreenUser user = new();

    public LoadingTests() => Host.platform = new HeadlessPlatform();

    [Fact]
    public void The_scene_by_itself_loads_the_test_match()
    {
        // No match data is set beforehand, so the scene has to supply teams 1 and 2 by itself,
        // with the away side under control.
        user.Open(nameof(GamePlayScene));
        user.Until("the match begins", () => Match.Instance.gameMgr?.GetGameState() == GameStateType.AirView);
        Assert.Equal(
            (1, 2, true),
            (Match.Instance.dataMgr!.awayTeamTID, Match.Instance.dataMgr.homeTeamTID, Match.Instance.awayTeam.isControl)
        );
    }

    [Fact]
    public void The_page_fills_up_and_closes_when_the_match_begins()
    {
        AppMaster.Checking();
        GameLoadingPageUI.Open();
        Scenes.Load(nameof(GamePlayScene));
        var shown = new List<float>();
        user.Until(
            "the page closes",
            () =>
            {
                // Sampled each time the condition is asked. Once the page is gone its gauge counts
                // as 1, so the last sample still fits a rising series.
                shown.Add(GameLoadingPageUI.main?.img_gauge.fillAmount ?? 1);
                return GameLoadingPageUI.main == null;
            }
        );
        // A list that equals its sorted copy never falls. More than five different values mean
        // that the gauge does not jump from empty to full.
        Assert.Equal(shown.Order(), shown);
        Assert.True(shown.Distinct().Count() > 5 && !Match.Instance.isLoading);
    }

    [Fact]
    public void A_stadium_that_does_not_exist_ends_the_loading_with_a_report()
    {
        AppMaster.Checking();
        Info.matchDataMgr = MatchStage.BuildMatch(1, PlayStyle.AI);
        // Has to be changed before the scene is loaded, since the loading takes the stadium from
        // here.
        Info.matchDataMgr.setInfo.stadiumTID = 999;
        GameLoadingPageUI.Open();
        Scenes.Load(nameof(GamePlayScene));
        user.Until("the page closes", () => GameLoadingPageUI.main == null);
        Assert.Contains(TakeErrors(), error => error.Contains("no stadium 999"));
        Assert.Equal(SceneType.MainMenuScene, AppScene.sceneType);
        Assert.True(user.Sees("MessagePopupUI/Ok"));
    }

    /// <summary>
    /// Throws only in OnUpdate, so that changing to it succeeds and the failure then repeats from
    /// frame to frame.
    /// </summary>
    sealed class BrokenDisplay : ModuleUI
    {
        public override PlayModuleType GetModuleType() => PlayModuleType.Max;

        public override bool Initialize() => true;

        public override void Destroy() { }

        public override void OnEnter(GameStateType type) { }

        public override void OnUpdate(GameStateType type) => throw new InvalidOperationException("no display");

        public override void OnExit(GameStateType type) { }
    }

    [Fact]
    public void A_match_that_fails_in_every_frame_says_so_once_and_then_gives_up()
    {
        user.Open(nameof(GamePlayScene));
        user.Until("the match begins", () => Match.Instance.gameMgr?.GetGameState() == GameStateType.AirView);
        var display = Match.Instance.match.gameModuleUI;
        display.onGetModuleUI = static _ => new BrokenDisplay();
        display.Change(PlayModuleType.Max, force: true, GameStateType.AirView);
        user.Press("MessagePopupUI/Ok");
        // The display goes on failing during this time, but neither a second popup nor a second
        // error may come of it.
        user.Wait(2);
        Assert.False(user.Sees("MessagePopupUI"));
        Assert.Contains("no display", Assert.Single(TakeErrors()));
        user.Until("the lobby", static () => AppScene.sceneType == SceneType.MainMenuScene);
        // Giving up and returning to the lobby brings one further error, not one per frame.
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void Leaving_while_it_loads_closes_the_page_and_ends_the_match()
    {
        AppMaster.Checking();
        GameLoadingPageUI.Open();
        user.Open(nameof(GamePlayScene));
        Frames(3);
        // Guards the premise: if three frames were enough to load, the rest would test nothing.
        Assert.True(Match.Instance.isLoading);
        ((GamePlayScene)AppScene.scene!).gameObject.DestroyNow();
        // No frame runs in between, so the cleaning up has to happen within DestroyNow itself.
        Assert.Null(GameLoadingPageUI.main);
        Assert.Null(Match.Instance.gameMgr);
    }

    /// <summary>All of them at once would hold up the first step, and each one the frame in which he comes to bat.</summary>
    [Fact]
    public void Both_line_ups_are_dressed_while_a_match_loads_and_stay_hidden()
    {
        using var stage = new MatchStage(1, runFrame: World.Step);
        // The stage has not begun a situation, so the clothes can only come from the loading. Nine
        // batters and the pitcher are checked on each side.
        foreach (var team in new[] { stage.match.awayTeam, stage.match.homeTeam })
        foreach (var player in team.batters.Take(9).Append(team.pitcher))
        {
            Assert.NotNull(player!.playerObject?.playerParts);
            Assert.False(player.actor!.model!.gameObject!.activeSelf);
        }
        var umpires = World.Find("[JUDGE]")!.transform;
        Assert.Equal(4, umpires.childCount);
        Assert.All(Enumerable.Range(0, 4), i => Assert.False(umpires[i].gameObject.activeSelf));
    }
}

using Engine;

namespace Tests.App;

/// <summary>How every page that a link can open is left. What opens on a page itself is the matter of the tours (<c>WayBack</c>).</summary>
public sealed class PagesBackTests : EngineTest
{
    [Fact]
    public void The_back_key_and_the_back_button_lead_from_every_page_to_where_the_user_came_from()
    {
        Host.platform = new HeadlessPlatform();
        TourTest<Pages>.Run(home, Option.Language.Type.ENG, static _ => { });
    }

    sealed class Pages : Tour
    {
        /// <summary>The set-up of a friendly game needs an invitation. A scene with several pages has a number of its own, which opens the first of them.</summary>
        static bool HasPage(ContentsID id) =>
            id
                is > ContentsID._10000_MainMenu
                    and < ContentsID._90000_MatchStart
                    and not (ContentsID._31003_Exchange or ContentsID._40010_Matching)
            && !((int)id % 1000 == 0 && Enum.IsDefined(id + 1));

        protected override void Go()
        {
            foreach (var id in Enum.GetValues<ContentsID>().Where(HasPage))
            {
                Open(id);
                var page = AppScene.scene;
                foreach (string control in Openers())
                {
                    // A list of options or a text field is left first, and the page stays.
                    user.Press(control);
                    Back();
                    Assert.True(page == AppScene.scene && InputField.focused == null, $"{id}: {control}");
                }
                Back();
                AssertLobby(id);
            }
            // The button at the bottom left does the same.
            Open(ContentsID._50003_MarketSell);
            user.Press("MainBottomUI/Button");
            AssertLobby(ContentsID._50003_MarketSell);
        }

        void Open(ContentsID id)
        {
            AppMove.Action(id);
            user.WaitUntilGone("MainMenuSceneUI");
            Settle();
        }

        void Settle()
        {
            user.Wait(0.6f);
            user.WaitUntilGone("WaitingUI");
            user.WaitUntilGone("ToastPopupUI");
            user.WaitUntilGone("ActionWeekStartingUI");
        }

        void AssertLobby(ContentsID id)
        {
            Settle();
            Assert.True(user.Sees("MainMenuSceneUI"), $"{id} leads back to {AppScene.sceneType}");
        }

        static List<string> Openers() =>
            [
                .. World
                    .FindAll<Selectable>()
                    .Where(static control => control is Dropdown or InputField && control.IsInteractable())
                    .Select(static control => $"{control.transform.parent!.gameObject.name}/{control.name}"),
            ];
    }
}

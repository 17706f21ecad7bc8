/*
 * Runs ScreenUser against a small scene written as XML, to show how its steps wait and what its
 * failures say. The constructor stores the layout and makes Layouts the source of scenes, so
 * Open("Sign") finds it. The layout's field attributes fill the members of SignPanel, and its
 * click attributes bind the buttons to OnOpen and OnOk.
 */
using Engine;

namespace Tests.Driver;

/// <summary>A panel as a person meets it: opened from a layout, used by name.</summary>
public class ScreenUserTests : AssetTest
{
    /// <summary>
    /// Longer than the panel's delay of 0.5 seconds, so steps can wait for the popup, yet short
    /// enough for steps that are meant to fail.
    /// </summary>
    readonly ScreenUser user = new() { timeoutSeconds = 2 };

    public sealed class SignPanel : Component
    {
        public InputField name_Team = null!;
        public GameObject popup = null!;
        public Text label = null!;

        /// <summary>
        /// The delay makes the popup come late on purpose; a step that didn't wait would miss it.
        /// </summary>
        public void OnOpen() => Delay(0.5f, () => popup.SetActive(true));

        public void OnOk()
        {
            label.text = "Hello " + name_Team.text;
            popup.SetActive(false);
        }
    }

    public ScreenUserTests()
    {
        Scenes.source = Layouts.Scene;
        Put(
            "Scenes/Sign.xml",
            """
            <Scene>
              <Node component="EventSystem"/>
              <Panel name="UI" component="Canvas">
                <Panel component="ScreenUserTests.SignPanel" name="SignPanel">
                  <Text name="Label" text="Who are you?" size="400 40" field="label"/>
                  <Input name="Team" field="name_Team" size="200 40" at="0 50"><Text name="Typed" field="InputField.textComponent"/></Input>
                  <Button name="Open" size="100 40" at="0 100" click="OnOpen"><Text text="Go on"/></Button>
                  <Button name="Off" size="100 40" at="0 150" interactable="false"/>
                  <Panel name="Popup" color="night" active="false" field="popup">
                    <Button name="Ok" size="100 40" anchor="center" click="OnOk"><Text text="Fine"/></Button>
                  </Panel>
                </Panel>
              </Panel>
            </Scene>
            """
        );
    }

    [Fact]
    public void Steps_wait_for_what_they_need()
    {
        user.Open("Sign");
        user.Type("Team", "Kestrels");
        // Names the button by its text, while the next step uses the object's name; both ways
        // work. The press on Ok has to wait until the popup is up.
        user.Press("Go on");
        user.Press("Ok");
        Assert.Equal("Hello Kestrels", user.Read("SignPanel/Label"));
        user.WaitUntilGone("Popup");
    }

    [Fact]
    public void A_failure_says_what_is_on_the_screen()
    {
        user.Open("Sign");
        Assert.Contains(
            "can't press 'Cancel': nothing that is shown is called so",
            Assert.Throws<ScreenException>(() => user.Press("Cancel")).Message
        );
        Assert.Contains("it is disabled", Assert.Throws<ScreenException>(() => user.Press("Off")).Message);
        user.Press("Open");
        user.WaitFor("Popup");
        // The popup now lies over Open, so the press is refused and the message names what covers
        // it. It also lists the whole panel: texts in quotes, controls in brackets with name,
        // label and state.
        string message = Assert.Throws<ScreenException>(() => user.Press("Open")).Message;
        Assert.Contains("it is covered by 'SignPanel/Popup'", message);
        Assert.Contains("SignPanel: \"Who are you?\" [Team] [Open \"Go on\"] [Off, disabled] [Ok \"Fine\"]", message);
    }
}

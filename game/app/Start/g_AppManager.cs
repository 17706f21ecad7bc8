/// <summary>The object that lives under every scene: the back key and the timers of the game.</summary>
public sealed class g_AppManager : Component
{
    // So that one press is not taken for two.
    const float guardTime = 0.5f;
    float backTime;

    protected override void OnFrame()
    {
        if (
            Host.kind is PlatformKind.Android or PlatformKind.EditorOnWindows
            && Input.WentDown(Key.Escape)
            && Clock.realTime > backTime + guardTime
        )
        {
            backTime = Clock.realTime;
            AppMaster.OnBack();
        }
        AppData.Update();
    }

    protected override void OnImmediate()
    {
        if (AppConfig.isDeveloper)
            ImmediateLabels.Label(new Rect(0, 0, 300, 50), $"GAMEINDEX : {UserInfo.Inst.accountID}");
    }

    protected override void OnQuit() => Option.Graphic.OnQuit();

    protected override void OnDestroyed() => MainUI.CleanUIs();
}

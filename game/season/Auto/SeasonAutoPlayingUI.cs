namespace Season;

/// <summary>Counts the games of auto-play, and stops it.</summary>
public sealed class SeasonAutoPlayingUI : UIBase
{
    const int countText = 2101132;

    static readonly UIResc resource = new(SeasonSceneUI.folder, nameof(SeasonAutoPlayingUI));

    public GameObject block_object = null!;
    public Text text_PlayCount = null!;

    Action? onBreakEvent;

    public static bool Active(int curPlayCount, int maxPlayCount, Action onBreak)
    {
        MainUI.ActiveUI<SeasonAutoPlayingUI>(UI.AutoPlaying, resource, true, true)?.onBreakEvent = onBreak;
        return Refresh(curPlayCount, maxPlayCount);
    }

    public static bool Refresh(int curPlayCount, int maxPlayCount)
    {
        if (MainUI.GetUI<SeasonAutoPlayingUI>(UI.AutoPlaying) is not { isActive: true } panel)
            return false;
        UIUtil.SetText(panel.text_PlayCount, countText, curPlayCount, maxPlayCount);
        return true;
    }

    /// <summary>The panel goes for good: the next one reads its texts again, for the language may have changed.</summary>
    public static void Break() => MainUI.RemoveUI(UI.AutoPlaying);

    public override void Clear() => onBreakEvent = null;

    public void OnBreak()
    {
        AppSound.PlayUISound(UIEffectSound.Cancel);
        var action = onBreakEvent;
        onBreakEvent = null;
        action?.Invoke();
    }

    public override bool Shuts()
    {
        OnBreak();
        return true;
    }

    /// <summary>The match's own controls stay usable.</summary>
    protected override void OnFrame() => block_object.SetActive(AppScene.sceneType != global::SceneType.GamePlayScene);
}

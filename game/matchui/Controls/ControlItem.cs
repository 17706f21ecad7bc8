using static Match.UI.Hud;

namespace Match.UI;

/// <summary>One button of the match, with its pictures (the first is its face) and its texts (the first is its caption).</summary>
public sealed class ControlItem : Component
{
    /// <summary>What the number on a base means: it is easily taken for the runner's.</summary>
    public const int speedText = 103000014;
    const int runSpeedText = 9002004;

    public List<Image> sprite_images = [];
    public List<Text> texts = [];

    GameObject go_Root => gameObject;
    public bool isActive => go_Root.activeInHierarchy;

    public void SetActive(bool value) => UIUtil.SetActive(go_Root, value);

    public void SetSprite(string name, int index = 0) => SetFace(sprite_images.ElementAtOrDefault(index), name);

    public void ShowPicture(bool isShown, int index = 0) => UIUtil.SetActive(sprite_images.ElementAtOrDefault(index), isShown);

    public void SetText(int stringID, int index = 0) => UIUtil.SetText(texts.ElementAtOrDefault(index), stringID);

    void SetText(string text, int index = 0) => UIUtil.SetText(texts.ElementAtOrDefault(index), text);

    public void SetTextColor(int colorID, int index = 0) => UIUtil.SetColor(texts.ElementAtOrDefault(index), colorID);

    public void SetSwitch(bool isOn) => SetSprite(isOn ? "in_btn_03_02" : "in_btn_03_01");

    public void SetBaseChosen(bool isChosen) => SetSprite(isChosen ? "in_btn_04_02" : "in_btn_04_01");

    /// <summary>A base's button is there while a runner is, and says how fast he is.</summary>
    public bool ShowRunner(Player? runner)
    {
        if (runner != null)
            SetText(Manage.Utility.GetStringFormat(runSpeedText, runner.playerAttribute.GetRunSpeed()), 1);
        SetActive(runner != null);
        return runner != null;
    }

    public static void SetCaptions(List<ControlItem> items, params ReadOnlySpan<int> stringIDs)
    {
        for (int i = 0; i < stringIDs.Length && i < items.Count; i++)
            items[i].SetText(stringIDs[i]);
    }
}

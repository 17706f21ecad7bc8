namespace Versus;

/// <summary>The mark of a winning streak.</summary>
public sealed class ActionWinStreakUI : Component
{
    const int winStreakText = 2005016,
        noStreakText = 2005033;

    public GameObject root_Mark = null!;
    public Text text_Value = null!,
        text_Desc = null!,
        text_None = null!;

    /// <summary>From the first win on, as the ranking by streak counts it.</summary>
    public void Apply(int count)
    {
        UIUtil.SetActive(root_Mark, count > 0);
        UIUtil.SetActive(text_None, count < 1);
        UIUtil.SetText(text_Value, count.ToString());
        UIUtil.SetText(text_Desc, winStreakText);
        UIUtil.SetText(text_None, noStreakText);
    }
}

/*
 * Shows either the streak mark or the text for no streak, never both. One Apply decides by the
 * count itself, and the other takes the decision from the caller.
 */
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

    /// <summary>
    /// A count equal to the minimum is already a streak.
    /// </summary>
    public void Apply(int count) => Apply(count >= ActionInfo.streakWinMinValue, count);

    public void Apply(bool isStreak, int count)
    {
        UIUtil.SetActive(root_Mark, isStreak);
        UIUtil.SetActive(text_None, !isStreak);
        // The count is written in both cases, whichever of the two objects is on.
        UIUtil.SetText(text_Value, count.ToString());
        UIUtil.SetText(text_Desc, winStreakText);
        UIUtil.SetText(text_None, noStreakText);
    }
}

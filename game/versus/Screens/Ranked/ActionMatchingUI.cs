/*
 * Runs the wait for an opponent as one routine that redraws a text each second. Active starts it
 * and keeps the caller's callback; the end of the time, OnClose and Shuts lead to Break, which
 * calls that callback, stops the routine and hides the screen. When an opponent is found, Break is
 * called with false and drops the callback without calling it.
 */
using System.Collections;

namespace Versus;

/// <summary>Stays up while the user waits for an opponent, and gives up after a minute.</summary>
public sealed class ActionMatchingUI : UIBase
{
    const int lookingForOpponentText = 2005029,
        cancelText = 2005030;

    /// <summary>Seconds.</summary>
    const int maxTime = 60;
    static readonly string[] dots = [".", "..", "...", "....", ""];

    public Text label_Desc = null!,
        label_Innings = null!,
        label_Cancel = null!;

    Routine? matching;
    System.Action? onBreak;

    public override void Init()
    {
        base.Init();
        UIUtil.SetText(label_Cancel, cancelText);
        UIUtil.SetText(label_Innings, MatchCompareUI.inningsText, ActionInfo.firstInning, Match.SetInfo.lastInning);
    }

    /// <param name="onBreak">Leaves the queue.</param>
    public void Active(System.Action onBreak)
    {
        // A second call replaces the running wait, so that two routines don't write to the same
        // label.
        matching?.Stop();
        this.onBreak = onBreak;
        matching = StartRoutine(OnMatching(maxTime));
    }

    IEnumerator OnMatching(int timeLimit)
    {
        for (int second = 0; second < timeLimit; second++)
        {
            // The dots repeat every five seconds: second 4 shows none, and second 5 starts again
            // with one.
            UIUtil.SetText(label_Desc, lookingForOpponentText, dots[second % dots.Length]);
            yield return Wait.Seconds(1);
        }
        Break(isSendStop: true);
    }

    /// <param name="isSendStop">False when an opponent has been found.</param>
    public void Break(bool isSendStop)
    {
        if (isSendStop)
            onBreak?.Invoke();
        matching?.Stop();
        (matching, onBreak) = (null, null);
        SetActive(false);
    }

    public void OnClose() => Break(isSendStop: true);

    public override bool Shuts()
    {
        OnClose();
        return true;
    }
}

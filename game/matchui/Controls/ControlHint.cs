namespace Match.UI;

/// <summary>One line that says what to do next. It goes away once the user has had a few pitches to learn it.</summary>
public sealed class ControlHint : Component
{
    const int pitchesToLearn = 10;

    public Text label = null!;

    int pitches;

    /// <summary>Half of that time is over: a second tip may take the place of the first.</summary>
    public bool isHalfLearned => pitches > pitchesToLearn / 2;

    public void CountPitch() => pitches++;

    public void Show(int stringID)
    {
        UIUtil.SetText(label, stringID);
        UIUtil.SetActive(this, pitches <= pitchesToLearn);
    }

    public void Hide() => UIUtil.SetActive(this, false);
}

/// <summary>A title with a line to its left and one to its right.</summary>
public sealed class MatchTitleUI : Component
{
    public Text? label_Title,
        label_LeftTitle,
        label_RightTitle;

    public void SetTitle(int stringID, params object?[] args) => UIUtil.SetText(label_Title, stringID, args);

    /// <summary>
    /// A call with one string binds here and not to the params overload, since C# prefers the form
    /// that needs no expansion.
    /// </summary>
    public void SetTitle(string text) => UIUtil.SetText(label_Title, text);

    /// <summary>
    /// Chosen when values follow the string. A lone null literal after it becomes the args array
    /// itself, not an array holding one null.
    /// </summary>
    public void SetTitle(string format, params object?[] args) => UIUtil.SetText(label_Title, format, args);

    public void SetLeftTitle(int stringID, params object?[] args) => UIUtil.SetText(label_LeftTitle, stringID, args);

    public void SetLeftTitle(string text) => UIUtil.SetText(label_LeftTitle, text);

    public void SetLeftTitle(string format, params object?[] args) => UIUtil.SetText(label_LeftTitle, format, args);

    public void SetRightTitle(int stringID, params object?[] args) => UIUtil.SetText(label_RightTitle, stringID, args);

    /// <summary>
    /// The right title has no overload that takes a format string with values, so such text must be
    /// put together first.
    /// </summary>
    public void SetRightTitle(string text) => UIUtil.SetText(label_RightTitle, text);
}

namespace Season.UIs;

/// <summary>A main line and a smaller one, under a title that the layout gives.</summary>
public sealed class InfoBox : Component
{
    public Text text_MainInfo = null!,
        text_SubInfo = null!;

    public void Apply(string main, string sub)
    {
        UIUtil.SetText(text_MainInfo, main);
        UIUtil.SetText(text_SubInfo, sub);
    }
}

namespace Season.UIs;

/// <summary>The letter for what a team has clinched; in a legend, with its meaning.</summary>
public sealed class TagZYW : Component
{
    const int firstTagText = 2103014,
        firstMeaningText = 2103020;

    public Tarq.UI.UISprite sprite_Tag = null!;
    public Text label_Tag = null!;
    public Text? label_TagExplain;

    public void Apply(PostSeason.Tag tag)
    {
        UIUtil.SetActive(sprite_Tag, tag != PostSeason.Tag.None);
        if (tag == PostSeason.Tag.None)
            return;
        int index = tag - PostSeason.Tag.Z;
        sprite_Tag.SetColorOption(index);
        UIUtil.SetText(label_Tag, firstTagText + index);
        UIUtil.SetText(label_TagExplain, firstMeaningText + index);
    }
}

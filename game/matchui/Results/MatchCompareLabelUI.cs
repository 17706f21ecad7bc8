/// <summary>One compared value of two teams, as two texts or two pictures.</summary>
public sealed class MatchCompareLabelUI : UIBase
{
    public Text label_Type = null!,
        label_Left = null!,
        label_Right = null!;
    public Image? sprite_Left,
        sprite_Right;

    /// <summary>
    /// Switches both sides together, so that a row has either two texts or two pictures. label_Type
    /// is not touched and serves both forms.
    /// </summary>
    void SetCompareUI(bool isSprite)
    {
        UIUtil.SetActive(label_Left, !isSprite);
        UIUtil.SetActive(label_Right, !isSprite);
        UIUtil.SetActive(sprite_Left, isSprite);
        UIUtil.SetActive(sprite_Right, isSprite);
    }

    /// <summary>
    /// isSprite decides only what is visible: the texts are written in either case, but with true
    /// they are hidden.
    /// </summary>
    public void SetText_String(bool isSprite, int main, string left, string right)
    {
        SetCompareUI(isSprite);
        UIUtil.SetText(label_Type, main);
        UIUtil.SetText(label_Left, left);
        UIUtil.SetText(label_Right, right);
    }

    /// <summary>
    /// Needs isSprite true for the pictures to be seen. Both names are looked up in the same atlas.
    /// </summary>
    public void SetSprite(bool isSprite, int main, string atlas, string left, string right)
    {
        SetCompareUI(isSprite);
        UIUtil.SetText(label_Type, main);
        UIUtil.SetImage(sprite_Left, Manage.Utility.GetSpriteAtlas(atlas), left);
        UIUtil.SetImage(sprite_Right, Manage.Utility.GetSpriteAtlas(atlas), right);
    }

    // Nothing in the game uses this.
    public void SetText_Int(bool isSprite, int main, int left, int right) =>
        SetText_String(isSprite, main, Manage.Utility.GetString(left), Manage.Utility.GetString(right));
}

/*
 * Tells which controls of a panel show an item's picture, name, count and description. Each Item
 * owns a Sprite setting.
 */
namespace UnitS;

public sealed class Sprite : Setting<Sprite>
{
    public Image? image;
    public SpriteAtlasType atlas;
}

public sealed class Item : Setting<Item>
{
    /// <summary>The forms of an item's name, in the order of their texts.</summary>
    public enum NameType
    {
        None,
        Name,
        Count,
        xCount,
        Money,
        Name_Count,
        Name_xCount,
        Name_n_Count,
        Name_n_xCount,
    }

    public GameObject? root;
    public bool isSprite;
    public Sprite sprite = new();
    public RawImage? rawImage;
    public Text? text_Name,
        text_Count,
        text_Desc;

    public override Item Clone()
    {
        // The base copy is shallow; without a clone of sprite both items would share one, and
        // changing either would change both.
        var copy = base.Clone();
        copy.sprite = sprite.Clone();
        return copy;
    }
}

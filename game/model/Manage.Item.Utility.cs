namespace Manage.Item;

/// <summary>How items are named, counted and shown.</summary>
public static partial class Utility
{
    public static string GetMoneyIconName(MoneyType type, bool isTexture) => "";
    public static long GetUserItemCount(int itemTID, bool isMoney) => 0;
    public static Texture? GetTextureItemIcon(string name) => AssetManager.LoadAsset<Texture>("Texture/ItemIcon", name, true);
}

/*
 * Picks a player's picture: null without data, the common shadow for an empty photo name,
 * otherwise Portraits.Get.
 */
namespace Manage;

public static partial class Utility
{
    public static Texture? GetPlayerPhotoTexture(PlayerData? data)
    {
        if (data == null)
            return null;
        return data.photo.Length == 0 ? AssetManager.LoadAsset<Texture>("PlayerPhoto/Common", "shadow", true) : Portraits.Get(data);
    }
}

/*
 * Makes small player cards from a prefab: CreatePlayerCard_Small takes the template from
 * goPlayerSmallCard, has UIUtil build the widget under root and gives it the player.
 */
namespace Manage.Card;

public static partial class Utility
{
    public static GameObject? goPlayerSmallCard
    {
        get
        {
            var template = AssetManager.LoadAsset<GameObject>("UIs/PlayerCard/PlayerCard_Small", true);
            if (template == null)
                UIBase.Break("[CARD] player small card load failed!");
            return template;
        }
    }

    /// <summary>
    /// Returns null after logging when no widget could be made, so callers must check the result.
    /// </summary>
    public static PlayerCard_Small? CreatePlayerCard_Small(GameObject root, PlayerBase card)
    {
        var widget = UIUtil.GetPrefab<PlayerCard_Small>(root, goPlayerSmallCard, true);
        if (widget == null)
            Engine.Log.Error($"Failed CreatePlayerCard_Small!! CardTID ({card.cardTID})");
        else
            widget.SetPlayer(card);
        return widget;
    }
}

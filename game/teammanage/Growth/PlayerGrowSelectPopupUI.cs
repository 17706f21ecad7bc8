namespace TeamManage;

/// <summary>The three ways to develop a card; those that its level has not opened are disabled.</summary>
public sealed class PlayerGrowSelectPopupUI : PopupUI
{
    public List<Button> buttonUIs = [];
    PlayerBase? player;

    protected override int titleTID => 1910031;

    public void Apply(PlayerBase card)
    {
        player = card;
        buttonUIs[0].interactable = card.enchant < EnchantBasicStatData.maxEnchant;
        buttonUIs[1].interactable = card.enchant > 0;
        buttonUIs[2].interactable = card.enchant >= EnchantBasicStatData.maxEnchant;
    }

    public void OnSelectBtn(int type)
    {
        TeamManageScene.SetSelectPb(player);
        AppMove.Action(ContentsID._11005_PlayerEnchant + type);
    }
}

/*
 * Offers the ways to develop one card and sends the player on to the chosen one. Apply hands the
 * card to each button, which takes its way from its place in the list and then sets its texts and
 * whether it can be clicked. A click marks its button, passes the card to TeamManageScene and only
 * then asks AppMove for the matching content. Apply has to run first, because the click handlers
 * use the card it stored.
 */
using static UIUtil;

namespace TeamManage;

/// <summary>The three ways to develop a card; those that are closed to it say why.</summary>
public sealed class PlayerGrowSelectPopupUI : PopupUI
{
    /// <summary>
    /// The values are offsets: button places, text IDs and content IDs are computed from them, so
    /// their order must match all three. Max stands for no choice.
    /// </summary>
    public enum Type
    {
        Enchant,
        Training,
        Potential,
        Max,
    }

    public sealed class ButtonUI
    {
        /// <summary>
        /// Descriptions lie in pairs: Training (1) is at 1911053 when closed and 1911054 when open.
        /// </summary>
        const int firstTitle = 1911048,
            firstDesc = 1911051;
        const float disabledAlpha = 0.5f;

        public Button button = null!;
        public CanvasGroup canvas = null!;
        public Image sprite_Frame = null!,
            sprite_Check = null!,
            sprite_Circle = null!;
        public Text label_Title = null!,
            label_Desc = null!;
        Type type = Type.Max;

        public void Apply(Type way, PlayerBase card)
        {
            type = way;
            // No real way equals Max, so this clears the marks left by an earlier click.
            SetSelect(Type.Max);
            SetText(label_Title, firstTitle + (int)type);
            SetEnable(card);
        }

        public void SetSelect(Type chosen)
        {
            sprite_Frame.Show(chosen == type);
            sprite_Check.Show(chosen == type);
        }

        void SetEnable(PlayerBase card)
        {
            bool isEnable = type switch
            {
                Type.Enchant => Manage.Card.Utility.IsEnchant(card),
                Type.Training => Manage.Card.Utility.IsTraining(card),
                _ => Manage.Card.Utility.IsPotential(card) || Manage.Card.Utility.IsCanOpenPotential(card),
            };
            canvas.alpha = isEnable ? 1 : disabledAlpha;
            button.interactable = isEnable;
            SetDesc(isEnable);
            SetEnableColor(isEnable);
        }

        /// <summary>Each way has two texts: why not, and what it does.</summary>
        void SetDesc(bool isEnable) => SetText(label_Desc, firstDesc + 2 * (int)type + (isEnable ? 1 : 0));

        void SetEnableColor(bool isEnable)
        {
            SetColor(sprite_Circle, isEnable ? Controls.lightColor : Controls.faintColor);
            SetColor(label_Title, isEnable ? Controls.lightColor : Controls.quietColor);
        }
    }

    public List<ButtonUI> buttonUIs = [];
    PlayerBase? player;

    protected override int titleTID => 1910023;

    public void Apply(PlayerBase card)
    {
        player = card;
        // The list must hold Enchant, Training and Potential in that order, since the index
        // becomes the type.
        foreach (var (i, button) in buttonUIs.Index())
            button.Apply((Type)i, card);
    }

    public void OnClick_Enchant() => OnSelectBtn(Type.Enchant);

    public void OnClick_Tranining() => OnSelectBtn(Type.Training);

    public void OnClick_Potential() => OnSelectBtn(Type.Potential);

    /// <summary>
    /// Relies on the three content IDs being consecutive, so Potential lies two above
    /// _11005_PlayerEnchant.
    /// </summary>
    static ContentsID GetContentID(Type type) => ContentsID._11005_PlayerEnchant + (int)type;

    void SetSelectBtn(Type type) => buttonUIs.ForEach(button => button.SetSelect(type));

    void OnSelectBtn(Type type)
    {
        Sounds.Ok();
        SetSelectBtn(type);
        TeamManageScene.SetSelectPb(player);
        AppMove.Action(GetContentID(type));
    }
}

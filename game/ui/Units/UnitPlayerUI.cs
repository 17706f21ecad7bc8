/*
 * Writes a player's data into the slots that a panel lists in mTexts, mImages and mPhoto. The
 * Apply overloads reduce a player, a card record or bare numbers to the same arguments and meet in
 * Fill, which does the texts, then the photo, then the images. The type of a slot decides what
 * goes into it, so a panel shows just the kinds it lists. With null data all three steps return at
 * once, and the unit keeps what it showed before.
 */
using static Manage.Card.Utility;

namespace Unit;

/// <summary>Shows a player card: names, numbers, photo, frame and marks.</summary>
public partial class UnitPlayerUI : UnitUI
{
    /// <summary>
    /// One entry for each place to fill; entries may share a type, and each of them then gets the
    /// value.
    /// </summary>
    public List<UnitS.PlayerText> mTexts = [];
    public List<UnitS.PlayerImage> mImages = [];
    /// <summary>
    /// Read without a null check, so the object must stay set; only its image may be missing.
    /// </summary>
    public UnitS.PlayerPhoto mPhoto = new();
    /// <summary>
    /// Hands out the list itself, so what a caller adds or changes in it takes part in the next
    /// Apply.
    /// </summary>
    public List<UnitS.PlayerText> playerTexts => mTexts;

    public void Apply(PlayerBase? player, bool isCard)
    {
        if (player != null)
            Fill(player.playerData, player.enchant, player.potential.grade, player.overall, isCard);
    }

    public void Apply(IRecCardInfo? info, bool isCard)
    {
        // Passes 0 as the overall, so an overall slot reads "0" after this call.
        if (info != null)
            Apply(info.cardTID, info.enchant, info.potential, 0, isCard);
    }

    public void Apply(int cardTID, int enchant, int potential, int overall, bool isCard) =>
        Fill(PlayerTBL.GetData(cardTID), enchant, potential, overall, isCard);

    /// <summary>
    /// Enchant reaches both texts and images, overall only the texts, and potential only the
    /// images, where it decides between the enchant picture and its own.
    /// </summary>
    void Fill(PlayerData? data, int enchant, int potential, int overall, bool isCard)
    {
        SetPlayerTexts(data, enchant, overall, isCard);
        SetPlayerPhoto(data);
        SetPlayerImages(data, enchant, potential);
    }

    /// <summary>
    /// isCard changes colours alone: with it the position and the overall take the colours of the
    /// card's grade, while the words and numbers are the same either way.
    /// </summary>
    void SetPlayerTexts(PlayerData? data, int enchant, int overall, bool isCard)
    {
        if (data == null)
            return;
        foreach (var t in mTexts)
        {
            if (t.text == null)
                continue;
            switch (t.type)
            {
                case UnitS.PlayerText.Type.fullName:
                    UIUtil.SetText(t.text, data.fullName);
                    break;
                case UnitS.PlayerText.Type.shortName:
                    UIUtil.SetText(t.text, data.name);
                    break;
                case UnitS.PlayerText.Type.fullYear:
                    UIUtil.SetText(t.text, Manage.Utility.GetPlayerYearText(data, false));
                    break;
                case UnitS.PlayerText.Type.shortYear:
                    UIUtil.SetText(t.text, Manage.Utility.GetPlayerYearText(data, true));
                    break;
                case UnitS.PlayerText.Type.sYearName:
                    UIUtil.SetText(t.text, Manage.Utility.GetPlayerYearNameText(data, true));
                    break;
                case UnitS.PlayerText.Type.position:
                    SetPlayerPosition(t.text, data, false, isCard);
                    break;
                case UnitS.PlayerText.Type.posEnglish:
                    SetPlayerPosition(t.text, data, true, isCard);
                    break;
                case UnitS.PlayerText.Type.overall:
                    SetPlayerOverall(t.text, data, overall, isCard);
                    break;
                case UnitS.PlayerText.Type.Enchant:
                    SetPlayerEnchant(t.text, enchant);
                    break;
                // The grade is looked up while the case is matched. Without a row for it the case
                // fails and the label keeps its text and colour. SetText returns the label, which
                // is how SetColor gets it.
                case UnitS.PlayerText.Type.grade when PlayerDefineCardGradeTBL.GetData(data.cardGradeTID) is { } grade:
                    UIUtil.SetColor(UIUtil.SetText(t.text, grade.stringTID), grade.color1TID);
                    break;
            }
        }
    }

    void SetPlayerPosition(Text text, PlayerData data, bool isEnglish, bool isCard)
    {
        UIUtil.SetText(text, Manage.Utility.GetPlayerMainPositionText(data, isEnglish));
        // The position takes the third colour of the grade; the grade label takes the first, and
        // the overall's gradient the first and second.
        if (isCard && PlayerDefineCardGradeTBL.GetData(data.cardGradeTID) is { } grade)
            UIUtil.SetColor(text, grade.color3TID);
    }

    void SetPlayerOverall(Text text, PlayerData data, int overall, bool isCard)
    {
        UIUtil.SetText(text, Digits.Text(overall));
        // A label may have a colour for each grade.
        (text as Tarq.UI.UILabel)?.SetColorOption(data.cardGradeTID);
        // The checks stop at the first that fails, so outside a card no gradient is searched for
        // and no grade is read. A label without a gradient keeps its plain look.
        if (
            !isCard
            || text.GetInChildren<Gradient>() is not { } gradient
            || PlayerDefineCardGradeTBL.GetData(data.cardGradeTID) is not { } grade
        )
            return;
        gradient.color1 = ContentsColorTBL.GetColor(grade.color1TID);
        gradient.color2 = ContentsColorTBL.GetColor(grade.color2TID);
    }

    /// <summary>
    /// The colour option is 0 for an enchant of 0 and 1 for any higher one, since Math.Min caps it:
    /// 3 gives 1.
    /// </summary>
    void SetPlayerEnchant(Text text, int enchant)
    {
        // Both ends count: 0 is shown as "+0" and maxEnchant is still shown, while -1 or a value
        // above the maximum hides the label.
        bool isShown = enchant is >= 0 and <= EnchantBasicStatData.maxEnchant;
        // Set in both directions, so that a label hidden for one card comes back for the next.
        UIUtil.SetActive(text, isShown);
        if (!isShown)
            return;
        UIUtil.SetText(text, Digits.Plus(enchant));
        // A label may show nothing, or less, for a card that was never raised.
        (text as Tarq.UI.UILabel)?.SetColorOption(Math.Min(enchant, 1));
    }

    void SetPlayerPhoto(PlayerData? data)
    {
        // The image is tested first so that no texture is fetched for a unit without a photo. If
        // the texture is null, SetRawImage keeps the old one.
        if (data != null && mPhoto.image != null)
            UIUtil.SetRawImage(mPhoto.image, Manage.Utility.GetPlayerPhotoTexture(data));
    }

    void SetPlayerImages(PlayerData? data, int enchant, int potential)
    {
        if (data == null)
            return;
        foreach (var i in mImages)
        {
            if (i.img == null)
                continue;
            switch (i.type)
            {
                case UnitS.PlayerImage.Type.Icon:
                    SetPlayerIcon(i.img, data);
                    break;
                case UnitS.PlayerImage.Type.Buff:
                    // A buff picture is switched off whatever the card is.
                    UIUtil.SetActive(i.img, false);
                    break;
                case UnitS.PlayerImage.Type.Enchant:
                    SetPlayerEnchantImg(i.img, enchant, potential);
                    break;
                case UnitS.PlayerImage.Type.Potential:
                    SetPlayerPotentialImg(i.img, potential);
                    break;
                case UnitS.PlayerImage.Type.Card_BG:
                    SetPlayerCardBG(i.img, data);
                    break;
                case UnitS.PlayerImage.Type.Card_Border:
                    SetPlayerCardBorder(i.img, data);
                    break;
            }
        }
    }

    void SetPlayerIcon(Image img, PlayerData data) => UIUtil.SetImage(img, SpriteAtlasType.PlayerCard, GetCardBGIconSpriteName(data));

    void SetPlayerEnchantImg(Image img, int enchant, int potential)
    {
        // Potential goes before enchant: this picture needs a potential of 0 or less and
        // SetPlayerPotentialImg needs more than 0, so one fill never turns on both. Enchant 5 with
        // potential 2 shows only the potential.
        UIUtil.SetActive(img, enchant is >= 0 and <= EnchantBasicStatData.maxEnchant && potential <= 0);
        UIUtil.SetImage(img, SpriteAtlasType.PlayerCard, GetEnchantSpriteName(enchant));
    }

    void SetPlayerPotentialImg(Image img, int potential)
    {
        UIUtil.SetActive(img, potential > 0);
        UIUtil.SetImage(img, SpriteAtlasType.PlayerCard, GetPotentialImageName(potential, false));
    }

    /// <summary>
    /// The background takes the size of its sprite; the border keeps the size it has in the layout.
    /// </summary>
    void SetPlayerCardBG(Image img, PlayerData data) => Show(img, GetCardBGImageSpriteName(data), true);

    void SetPlayerCardBorder(Image img, PlayerData data) => Show(img, GetCardBorderSpriteName(data), false);

    static void Show(Image img, string name, bool isNativeSize)
    {
        // An empty name means no picture. The image is hidden, and SetImage then ignores the name,
        // so the old sprite stays but out of sight. The name must not be null, as its length is
        // read.
        UIUtil.SetActive(img, name.Length > 0);
        UIUtil.SetImage(img, SpriteAtlasType.PlayerCard, name, isNativeSize);
    }

    // Nothing in the game uses these.
    public List<UnitS.PlayerImage> playerImages => mImages;
    public UnitS.PlayerPhoto playerPhoto => mPhoto;
}

/// <summary>Texts of small numbers, made once: lists show them by the thousand.</summary>
static class Digits
{
    /// <summary>
    /// The value is the index: plain holds "0" to "999" and plus holds "+0" to "+10".
    /// </summary>
    static readonly string[] plain = [.. Enumerable.Range(0, 1000).Select(i => i.ToString())],
        plus = [.. Enumerable.Range(0, 11).Select(i => $"+{i}")];

    /// <summary>
    /// A value outside the array gets a new string: 999 is taken from it, 1000 and -1 are formatted
    /// on the spot.
    /// </summary>
    public static string Text(int value) => value >= 0 && value < plain.Length ? plain[value] : value.ToString();

    /// <summary>
    /// From 11 on a new string is made. A negative would read "+-1", but SetPlayerEnchant hides
    /// those before it calls.
    /// </summary>
    public static string Plus(int value) => value >= 0 && value < plus.Length ? plus[value] : $"+{value}";
}

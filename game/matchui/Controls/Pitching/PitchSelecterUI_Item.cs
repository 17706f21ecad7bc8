/*
 * Draws two independent states of a slice, chosen and pointed at; each has its own background, so
 * the wheel can update the pointer every time without losing the choice.
 */
namespace Match.UI;

/// <summary>One slice of the pitch wheel.</summary>
public sealed class PitchSelecterUI_Item : UIBase
{
    const int nameColor = 11,
        chosenNameColor = 30;

    public PitchLabel label = null!;
    public Image sprite_SelectBG = null!,
        sprite_HoverBG = null!;

    public void SetValue(bool isChosen)
    {
        UIUtil.SetActive(sprite_SelectBG, isChosen);
        UIUtil.SetColor(label.label_Name, isChosen ? chosenNameColor : nameColor);
    }

    public void SetPointedAt(bool value) => UIUtil.SetActive(sprite_HoverBG, value);
}

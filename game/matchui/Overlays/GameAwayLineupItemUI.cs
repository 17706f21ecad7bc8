/*
 * Displays one player of the pre-game lineup, with number, name, overall, position and one record
 * figure. GameAwayLineupInfoUI fills the row through Apply and later lights it or dims it through
 * SetHighlight.
 */
namespace Match.UI;

/// <summary>One row of a lineup before the game.</summary>
public sealed class GameAwayLineupItemUI : Component
{
    public enum Type
    {
        Batter,
        Pitcher,
    }

    const int lightColor = 1,
        plainColor = 12,
        onLightColor = 30;

    /// <summary>
    /// Apply does not set this: the pitcher's row must already be Pitcher, or his earned run
    /// average is written in the format of a batting average.
    /// </summary>
    public Type type;
    public Image sprite_BG = null!;
    public Text label_Number = null!,
        label_Name = null!,
        label_Overall = null!,
        label_Position = null!,
        label_Record = null!;

    public void Apply(string number, PlayerBase card, PlayerPosition position, float record)
    {
        UIUtil.SetText(label_Number, number);
        UIUtil.SetText(label_Name, Manage.Utility.GetPlayerNameText(card.cardTID));
        Hud.SetNumber(label_Overall, card.overall);
        UIUtil.SetText(label_Position, Manage.Utility.GetPositionNameENG(position));
        UIUtil.SetText(label_Record, type == Type.Batter ? RecordCalc.AverageString(record) : RecordCalc.FigureString(record));
    }

    public void SetHighlight(bool isOn)
    {
        // The light colour is the background of a lit row and the text of a plain one, so both
        // must change together.
        UIUtil.SetAlpha(UIUtil.SetColor(sprite_BG, isOn ? lightColor : plainColor), isOn ? 1 : 0.5f);
        foreach (var label in (Text[])[label_Number, label_Name, label_Overall, label_Position, label_Record])
            UIUtil.SetColor(label, isOn ? onLightColor : lightColor);
    }
}

/*
 * Shows one player of the field on the substitution popup's diamond. PlayerChangeUI calls Apply to
 * fill the card, then SetSelect to colour it each time the choice changes. Clicks and the position
 * warning come from the base class.
 */
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>A player who is on the field, at his place on the diamond.</summary>
public sealed class PlayerChangeMinimapCardUI : PlayerChangeCardUI
{
    const int overallText = 9001011,
        pitchCountText = 9001012,
        batterTodayText = 9002002;

    public Image sprite_BG = null!,
        sprite_LowerBG = null!;
    public Text label_Name = null!,
        label_Position = null!,
        label_Today = null!,
        label_Overall = null!;
    public GameObject go_Detail = null!;

    public override bool isMinimap => true;

    public void Apply(PlayerChangeData? data, bool isFielding)
    {
        // Stored before the check, so an empty place also forgets its former player and a click on
        // it finds nobody.
        playerChangeData = data;
        SetActive(data?.player != null);
        if (data?.player is not { } player)
            return;
        UIUtil.SetText(label_Name, Manage.Utility.GetPlayerYearNameText(player.cardTID, true));
        UIUtil.SetText(label_Position, Manage.Utility.GetPositionNameENG(data.position));
        UIUtil.SetText(label_Overall, overallText, player.gameOverall);
        // A pitcher shows his pitch count only while his side is in the field. Others show
        // at-bats, then hits: 3 and 1 for one hit in three, or 0 and 0 without a record.
        if (isFielding && ChangeCache.IsPitcher(data))
            UIUtil.SetText(label_Today, pitchCountText, player.pitchCount);
        else
            UIUtil.SetText(label_Today, batterTodayText, player.batterRec?.AB ?? 0, player.batterRec?.HIT ?? 0);
    }

    /// <summary>
    /// IN and OUT differ in the two backgrounds but share the text colour, and both open the
    /// detail.
    /// </summary>
    public override void SetSelect(ChangeState state)
    {
        var (ground, lower, text) = state switch
        {
            ChangeState.IN => (13, 21, 11),
            ChangeState.OUT => (14, 37, 11),
            _ => (11, 11, 30),
        };
        UIUtil.SetColor(sprite_BG, ground);
        UIUtil.SetColor(sprite_LowerBG, lower);
        UIUtil.SetColor(label_Name, text);
        UIUtil.SetColor(label_Position, text);
        UIUtil.SetActive(go_Detail, state != ChangeState.NotSelect);
    }
}

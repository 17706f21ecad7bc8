/*
 * Writes the player's back name and number and colours both with the team's sub colour. Without a
 * player the texts are emptied.
 */
namespace MainMenu;

/// <summary>Name and number on the back of the lobby's player.</summary>
public sealed class JerseyUI : Component
{
    public Text text_Name = null!,
        text_Number = null!;

    public void Apply(PlayerData? player, TeamInfoData? team)
    {
        UIUtil.SetText(text_Name, player?.uniformBackName ?? "");
        UIUtil.SetText(text_Number, player?.backNO.ToString() ?? "");
        // Without a team the labels keep the colour they had.
        if (team == null)
            return;
        var color = Manage.Utility.GetTeamColor(team.teamSubColorTID);
        UIUtil.SetColor(text_Name, color);
        UIUtil.SetColor(text_Number, color);
    }
}

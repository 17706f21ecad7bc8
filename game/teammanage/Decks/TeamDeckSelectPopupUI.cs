using Net;
using static Manage.Utility;

namespace TeamManage;

/// <summary>The teams of which the roster holds enough cards for a deck.</summary>
public sealed class TeamDeckSelectPopupUI : PopupUI
{
    public List<Button> buttons = [];
    public List<Text> labels = [];
    List<TeamDeckData> decks = [];

    protected override int titleTID => 1920007;

    public void Apply(TeamDeckData deck)
    {
        Manage.TeamDecks.Utility.Search(deck, out var teams, out _);
        decks = [.. teams.Select(team => TeamDeckTBL.GetData(TeamDeckType.Team, team.teamTID, deck.teamDeckValue)).OfType<TeamDeckData>()];
        foreach (var (i, button) in buttons.Index())
        {
            UIUtil.SetActive(button, i < decks.Count);
            if (i < decks.Count)
                labels[i].text = GetTeamNameString(decks[i].teamDeckCondition);
        }
    }

    public void OnItemClick(int index)
    {
        if (!Manage.TeamDecks.Utility.IsEquip(decks[index], UserInfo.Inst.team.roster))
            GProtocol.OnSend_R_TEAMDECK_UPDATE(decks[index].tID, 0);
        OnClose();
    }
}

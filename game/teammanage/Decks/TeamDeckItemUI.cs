using Net;
using static Manage.Utility;
using static UIUtil;

namespace TeamManage;

/// <summary>A deck with its boosts, and how near the roster is to it.</summary>
public sealed class TeamDeckItemUI : UIBase
{
    public Text conditionText = null!,
        boostText = null!,
        countText = null!,
        buttonText = null!;
    public Button equipButton = null!;
    TeamDeckData data = null!;

    public static string NameOf(TeamDeckData deck) =>
        deck is { teamDeckType: TeamDeckType.Team, teamDeckCondition: > 0 }
            ? GetStringFormat(1920010, GetTeamNameString(deck.teamDeckCondition, true), deck.teamDeckValue)
            : deck.name;

    public void Apply(TeamDeckData deck, bool isEquip)
    {
        data = deck;
        bool isOfTeam = deck.teamDeckType == TeamDeckType.Team;
        var roster = UserInfo.Inst.team.players.GetRosterPlayers();
        int count = isOfTeam
            ? roster.CountBy(static card => card.teamTID).Max(static team => team.Value)
            : roster.Count(card => card.IsSatisfyTeamDeck(deck));
        conditionText.text = NameOf(deck);
        var boosts = deck
            .addStat.Index()
            .Where(static boost => boost.Item > 0)
            .GroupBy(static boost => boost.Item, static boost => Manage.Stat.Utility.GetStatName((PlayerStat)boost.Index));
        boostText.text = string.Join(
            "  ",
            boosts.Select(static group =>
                group.Count() == (int)PlayerStat.Max ? GetStringFormat(114000011, group.Key) : $"+{group.Key} {string.Join(", ", group)}"
            )
        );
        countText.text = $"{Math.Min(count, deck.teamDeckValue)} / {deck.teamDeckValue}";
        SetText(
            buttonText,
            isEquip ? 1920006
                : isOfTeam ? 1920007
                : 1920008
        );
        equipButton.interactable = count >= deck.teamDeckValue && (isOfTeam || !isEquip);
    }

    public void OnEquipClick()
    {
        if (data.teamDeckType == TeamDeckType.Team)
            TeamManageScene.GetPopupUI<TeamDeckSelectPopupUI>(PopupType.TeamDeckSelect)?.Apply(data);
        else
            GProtocol.OnSend_R_TEAMDECK_UPDATE(data.tID, 0);
    }
}

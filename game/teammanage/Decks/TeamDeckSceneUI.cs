using static Manage.Utility;
using static UIUtil;

namespace TeamManage;

/// <summary>All decks, and what the equipped ones add.</summary>
public sealed class TeamDeckSceneUI : PageUI
{
    public GameObject goGroup = null!;
    public TeamDeckItemUI goPrefab = null!;
    public List<Text> descText = [];
    public StatChangeUI pitcherStatUI = null!,
        batterStatUI = null!;
    readonly List<(TeamDeckItemUI row, TeamDeckData deck)> rows = [];

    public override void Init()
    {
        foreach (var deck in TeamDeckTBL.GetDefaultTeamTypeDatas().Concat(TeamDeckTBL.GetDatas(TeamDeckType.Enchant)))
            rows.Add((AddRow(goGroup, goPrefab), deck));
    }

    protected override void ApplyUI()
    {
        List<TeamDeckData> equipped = [.. userTeam.roster.teamDecks.Select(TeamDeckTBL.GetData).OfType<TeamDeckData>()];
        foreach (var (type, label) in descText.Index())
            label.text = equipped.Find(deck => (int)deck.teamDeckType == type) is { } deck
                ? TeamDeckItemUI.NameOf(deck)
                : GetString(1919007);
        pitcherStatUI.Apply(true, Bonus, static _ => 0);
        batterStatUI.Apply(false, Bonus, static _ => 0);
        foreach (var (row, deck) in rows)
        {
            var inUse = equipped.Find(other =>
                other == deck || (IsOfTeam(other) && IsOfTeam(deck) && other.teamDeckValue == deck.teamDeckValue)
            );
            row.Apply(inUse ?? deck, inUse != null);
        }

        int Bonus(PlayerStat stat) => equipped.Sum(deck => deck.addStat[(int)stat]);

        static bool IsOfTeam(TeamDeckData deck) => deck.teamDeckType == TeamDeckType.Team;
    }
}

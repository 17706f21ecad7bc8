using Match;
using Tarq.UI;

namespace Season;

/// <summary>The derby's bracket, with a word on how the user stands in it.</summary>
public sealed class HRDerbyRoundUI : UIBase
{
    /// <summary>By seed.</summary>
    public List<MarkedCardUI> playerCards = [];
    public MarkedCardUI playerCard_Champ = null!;

    /// <summary>In the order of the bracket's pairings.</summary>
    public List<HRDerbyPairingUI> pairings = [];
    public Text label_Round = null!,
        label_RoundDesc = null!,
        label_RewardDesc = null!;

    public static void SetTitles(MatchTitleUI title, HRDerby derby)
    {
        title.SetTitle(2105000);
        title.SetLeftTitle(2105001);
        title.SetRightTitle(2105002, Utility.GetDifficultyName(derby.difficulty));
    }

    public static int ChampionPrize(HRDerby derby) => HomerunDerbyRewardTBL.GetWinReward(derby.difficulty)?.value ?? 0;

    public void Apply(HRDerby derby)
    {
        playerCards.Fill(derby.players.players, (card, entrant) => card.Apply(entrant.player, entrant.isUserCtrl));
        foreach (var (box, round) in pairings.Zip(derby.rounds.rounds))
            box.Apply(round);
        var champion = derby.GetChampion();
        SetChampion(champion);
        // Once the user is out, the rest is decided without moving the derby's round on.
        if (champion is { isUserCtrl: true })
            Describe(Text(2105008), Text(2105009), Text(2105013, ChampionPrize(derby)));
        else if (champion != null)
            Describe(Text(2105010), Text(2105011), Text(2105014));
        else if (derby.info.isPlaying)
            DescribeRound(derby);
    }

    void SetChampion(HRDerbyPlayer? champion) => playerCard_Champ.Apply(champion?.player, champion is { isUserCtrl: true });

    void DescribeRound(HRDerby derby)
    {
        int round = derby.roundNumber;
        long gold = SeasonRewardUI
            .SumDerbyRewards(derby.difficulty, derby.GetUserDistances())
            .Sum(sum => sum.Key == MoneyType.Gold ? sum.Value : 0);
        int roundsWon = derby.players.FindUserControlPlayer()?.result ?? 0;
        string reward = round > 1 ? Text(2105012, roundsWon, gold) : Text(2105005);
        if (roundsWon >= derby.roundIndex)
            Describe(Text(2105003, round), Text(2105004, round), reward);
        else
            Describe(Text(2105006, round), Text(2105007, roundsWon + 1), reward);
    }

    static string Text(int stringID, params object?[] args) => Manage.Utility.GetStringFormat(stringID, args);

    void Describe(string title, string state, string reward)
    {
        UIUtil.SetText(label_Round, title);
        UIUtil.SetText(label_RoundDesc, state);
        UIUtil.SetText(label_RewardDesc, reward);
    }
}

/// <summary>A pairing in the bracket. Once it is decided it shows both counts, and the winner's line is lit.</summary>
public sealed class HRDerbyPairingUI : Component
{
    /// <summary>Away, home.</summary>
    public List<GameObject> go_Line = [];
    public List<UILabel> label_Score = [];

    public void Apply(HRDerbyRound round)
    {
        foreach (var (index, side) in new[] { round.awayPlayer, round.homePlayer }.Index())
        {
            int state = round.isResult && side?.result > 0 ? 1 : 0;
            go_Line[index].GetAllInChildren<UISprite>().ForEach(line => line.SetColorOption(state));
            UIUtil.SetText(label_Score[index], round.isResult ? $"{side?.totalCount}" : "");
            label_Score[index].SetColorOption(state);
        }
    }
}

/*
 * Draws the derby's bracket for both the start and the result screen, which pass their own title
 * to SetTitles and then call Apply. Apply fills the entrants, the pairings and the champion's
 * card, and then writes three lines of text: title, state and reward. Which lines are chosen
 * depends on whether there is a champion, whether he is the user's, and otherwise on how the user
 * stands in the current round. HRDerbyPairingUI draws one round's two sides.
 */
using Match;
using Tarq.UI;

namespace Season;

/// <summary>The derby's bracket, with a text that tells how the user stands in it.</summary>
public sealed class HRDerbyRoundUI : UIBase
{
    const int titleText = 2105000,
        occasionText = 2105001,
        difficultyText = 2105002,
        roundText = 2105003,
        toWinText = 2105004,
        prizesText = 2105005,
        roundWhenOutText = 2105006,
        outText = 2105007,
        championText = 2105008,
        hasWonText = 2105009,
        overText = 2105010,
        otherChampionText = 2105011,
        earnedText = 2105012,
        titlePaysText = 2105013,
        keepsRewardsText = 2105014,
        pointsText = 2105018,
        pointsAndGemsText = 2105019;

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
        title.SetTitle(titleText);
        title.SetLeftTitle(occasionText);
        title.SetRightTitle(difficultyText, Utility.GetDifficultyName(derby.difficulty));
    }

    /// <summary>
    /// Gives 0 when the difficulty has no win reward in the table.
    /// </summary>
    public static int ChampionPrize(HRDerby derby) => HomerunDerbyRewardTBL.GetWinReward(derby.difficulty)?.value ?? 0;

    /// <summary>
    /// A champion is tested before a running round, because the derby can have one while its round
    /// number still stands at an earlier round. With neither, the three texts keep their former
    /// content.
    /// </summary>
    public void Apply(HRDerby derby)
    {
        playerCards.Fill(derby.players.players, (card, entrant) => card.Apply(entrant.player, entrant.isUserCtrl));
        SetRoundUI(derby);
        var champion = derby.GetChampion();
        SetChampion(champion);
        // Once the user is out, the rest is decided without moving the derby's round on.
        if (champion is { isUserCtrl: true })
            Describe(Text(championText), Text(hasWonText), Text(titlePaysText, ChampionPrize(derby)));
        else if (champion != null)
            Describe(Text(overText), Text(otherChampionText), Text(keepsRewardsText));
        else if (derby.info.isPlaying)
            DescribeRound(derby);
    }

    void SetRoundUI(HRDerby derby)
    {
        // Zip stops at the shorter list, so boxes without a round are left untouched.
        foreach (var (box, round) in pairings.Zip(derby.rounds.rounds))
            box.Apply(round);
    }

    /// <summary>
    /// Also called without a champion, which hands the card no player and no user mark.
    /// </summary>
    void SetChampion(HRDerbyPlayer? champion) => playerCard_Champ.Apply(champion?.player, champion is { isUserCtrl: true });

    void DescribeRound(HRDerby derby)
    {
        int round = derby.roundNumber;
        // Rounds won by the user's batter, or 0 if he is not found.
        int roundsWon = derby.players.FindUserControlPlayer()?.result ?? 0;
        // In the first round nothing can have been earned yet, so the prizes on offer are
        // described instead.
        string reward = round > 1 ? DescribeEarnings(derby, roundsWon) : Text(prizesText);
        // The user is still in while he has won as many rounds as came before this one. At
        // roundIndex 1, a batter with 1 win plays on; with 0 wins he is out, and the text names
        // round 0 + 1 = 1.
        if (roundsWon >= derby.roundIndex)
            Describe(Text(roundText, round), Text(toWinText, round), reward);
        else
            Describe(Text(roundWhenOutText, round), Text(outText, roundsWon + 1), reward);
    }

    static string DescribeEarnings(HRDerby derby, int roundsWon)
    {
        // A money type that was not earned is missing from the sums, and reading it below gives 0.
        var sums = SeasonRewardUI.SumDerbyRewards(derby.difficulty, derby.GetUserDistances()).ToDictionary();
        long points = sums.GetValueOrDefault(MoneyType.Training),
            gems = sums.GetValueOrDefault(MoneyType.Cash);
        // The gold line is there even for 0 gold. Points add a second line: 30 points and 0 gems
        // use the text for points alone, 30 points and 2 gems the text for both.
        string gold = Text(earnedText, roundsWon, sums.GetValueOrDefault(MoneyType.Gold));
        // A hit that is far enough for gems has earned points, too.
        return points == 0 ? gold : $"{gold}\n{Text(gems == 0 ? pointsText : pointsAndGemsText, points, gems)}";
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
        // Index numbers away as 0 and home as 1, so both lists need two entries in that order.
        foreach (var (index, side) in new[] { round.awayPlayer, round.homePlayer }.Index())
        {
            // A missing side compares as false and stays unlit, as do both sides of an undecided
            // round.
            int state = round.isResult && side?.result > 0 ? 1 : 0;
            go_Line[index].GetAllInChildren<UISprite>().ForEach(line => line.SetColorOption(state));
            // An undecided round writes an empty text, which clears a count left from an earlier
            // Apply.
            UIUtil.SetText(label_Score[index], round.isResult ? $"{side?.totalCount}" : "");
            label_Score[index].SetColorOption(state);
        }
    }
}

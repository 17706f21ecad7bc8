/*
 * Fills the page for the best player of a game: the titles, his card with his figures, and what he
 * did in this game. Apply answers whether the game has such a player and keeps the answer in
 * isValid, which SeasonMatchResultSceneUI reads later to decide whether the page is shown.
 */
using static Season.SeasonView;

namespace Season;

/// <summary>The player of the game.</summary>
public sealed class SeasonMatchMvpInfoPageUI : Component
{
    const int titleText = 2102504,
        thisSeasonText = 2102134;

    public MatchTitleUI unit_title = null!;
    public BestPlayerUI unit_Player = null!;
    public Text text_MatchRecord = null!,
        text_MatchDetail = null!;
    public Button btn_next = null!;

    public bool isValid { get; private set; }

    public void InitUIs(Action? onNext) => UIUtil.SetButtonAction(btn_next, () => onNext?.Invoke());

    public bool Apply(MatchPlay? game, Info sInfo)
    {
        // Cleared first, so that a game without a best player does not inherit the answer of the
        // one before.
        isValid = false;
        if (game?.mvpRecord is not { } today)
            return false;
        // The all-star test comes first and wins whatever stage the season is in. The label on the
        // player's card goes by the stage alone.
        int stage =
            game.isAllStar ? allStarGameText
            : sInfo.isPennantRace ? regularSeasonText
            : postSeasonText;
        unit_title.SetTitles(titleText, stage, sInfo.difficulty);
        UIUtil.SetText(unit_Player.label_Stage, sInfo.isPennantRace ? thisSeasonText : postSeasonText);
        SetBestPlayer(game, today);
        SetMatchRecord(game, today);
        isValid = true;
        return true;
    }

    /// <summary>The all-star game does not count toward his season.</summary>
    void SetBestPlayer(MatchPlay game, IRecord today) =>
        unit_Player.Apply(Utility.GetMatchMvpSeasonTotalRecord(game, !game.isAllStar) ?? today);

    void SetMatchRecord(MatchPlay game, IRecord today)
    {
        UIUtil.SetText(text_MatchRecord, Utility.GetMatchMvpMainRecordText(today));
        UIUtil.SetText(text_MatchDetail, Utility.GetMatchMvpMainRecordText(game));
    }
}

/*
 * Draws one entry of a ranking list and reports a click on it. Apply keeps the entry and the click
 * callback, then fills the background, the user's details and the change of rank in three
 * independent steps. OnClickRoster later hands the kept entry to the callback, so a row that is
 * reused for another entry must go through Apply again.
 */
using Tarq.UI;
using static Manage.Utility;

namespace Versus;

/// <summary>One row of a ranking.</summary>
public sealed class ActionRankItemUI : UIBase
{
    const int levelText = 1600009;

    /// <summary>
    /// The values are passed as colour indexes to the ColorUnit of sprite_MyBG, so their order must
    /// match the colours set up there.
    /// </summary>
    enum MyState
    {
        Normal,
        My,
    }

    /// <summary>
    /// The values also serve as colour indexes for label_VariationPoint: 0 for the same rank, 1 for
    /// up, 2 for down.
    /// </summary>
    enum VariationState
    {
        Same,
        Up,
        Down,
    }

    public Image sprite_RankBG = null!,
        sprite_My = null!,
        sprite_TeamMark = null!,
        sprite_Nation = null!;
    public Image sprite_Up = null!,
        sprite_Down = null!,
        sprite_Same = null!;
    public UISprite sprite_MyBG = null!;
    public Text label_Rank = null!,
        label_PlayerLevel = null!,
        label_PlayerName = null!,
        label_RankPoint = null!;
    public UILabel label_VariationPoint = null!;

    Action<Rank>? onViewRoster;

    Rank? rank { get; set; }

    public void Apply(Rank rank, bool isMine, Action<Rank>? onViewRoster)
    {
        (this.rank, this.onViewRoster) = (rank, onViewRoster);
        ApplyBackGround(rank.rank, isMine);
        ApplyInfo(rank, isMine);
        // A smaller rank is better, so the old rank comes first: from 8th to 5th gives 3, a rise;
        // from 5th to 8th gives -3, a fall.
        ApplyVariation(rank.prevRank - rank.rank);
    }

    void ApplyBackGround(int rank, bool isMine)
    {
        UIUtil.SetColor(sprite_RankBG, GetRankColorID(rank));
        ColorUnitUtility.SetColorUnit(sprite_MyBG, (int)(isMine ? MyState.My : MyState.Normal));
    }

    void ApplyInfo(Rank rank, bool isMine)
    {
        // The team and the level are checked before anything is written. If either is invalid, the
        // labels and pictures set below keep what they had, while the background and the change of
        // rank are still drawn.
        if (TeamResourceTBL.GetData(rank.teamID) is not { } team)
            return;
        int level = UserLevelTBL.GetLevelFromExp(rank.userExp);
        if (level < 1)
        {
            Log.Error("[ActionRankItemUI] - ApplyInfo. level is Invalid. level({0}), userExp({1})", level, rank.userExp);
            return;
        }
        UIUtil.SetText(label_Rank, rank.rank.ToString());
        UIUtil.SetText(label_RankPoint, rank.rankPoint.ToString());
        UIUtil.SetText(label_PlayerName, rank.name);
        UIUtil.SetText(label_PlayerLevel, levelText, level);
        UIUtil.SetActive(sprite_My, isMine);
        UIUtil.SetImage(sprite_Nation, GetSpriteAtlas("Flag"), GetNationIconName(rank.nationID));
        UIUtil.SetImage(sprite_TeamMark, SpriteAtlasType.TeamMark64, team.emblem_64);
    }

    /// <param name="change">Places gained since last week.</param>
    void ApplyVariation(int change)
    {
        var state = change switch
        {
            > 0 => VariationState.Up,
            < 0 => VariationState.Down,
            _ => VariationState.Same,
        };
        UIUtil.SetActive(sprite_Up, state == VariationState.Up);
        UIUtil.SetActive(sprite_Down, state == VariationState.Down);
        UIUtil.SetActive(sprite_Same, state == VariationState.Same);
        // The arrow already tells the direction, so the number goes without its sign: -3 is shown
        // as 3.
        UIUtil.SetText(label_VariationPoint, Math.Abs(change).ToString());
        ColorUnitUtility.SetColorUnit(label_VariationPoint, (int)state);
    }

    public void OnClickRoster()
    {
        // Before the first Apply there is no entry, and a click does nothing.
        if (rank != null)
            onViewRoster?.Invoke(rank);
    }
}

/*
 * Compares the home runs of the user and his opponent and ranks their boxes. On Ready2Hit and
 * TurnEnd the panel looks up both sides of the round, hands each box its data, and moves the boxes
 * unless the totals are equal. Each box remembers the last count it showed, which tells it when to
 * shine.
 */
namespace Match.UI;

/// <summary>The home runs of both batters. The leader's box moves to the top.</summary>
public sealed class HRDerbyRecordUI : DerbyPanel
{
    public HRDerbyPlayerRecordUI myPlayerUI = null!,
        enemyPlayerUI = null!;

    public override void OnEnter(GameStateType state)
    {
        SetActive(state);
        if (state is GameStateType.Ready2Hit or GameStateType.TurnEnd)
            Apply();
    }

    protected override void Apply(HRDerby derby)
    {
        // Without a round or either player, both boxes keep what they show.
        if (derby.GetPlayerRound() is not { } round || round.GetUserPlayer() is not { } user || round.GetAIPlayer() is not { } opponent)
            return;
        myPlayerUI.Apply(user);
        enemyPlayerUI.Apply(opponent);
        if (user.totalCount == opponent.totalCount)
            return;
        myPlayerUI.MoveRank(user.totalCount > opponent.totalCount);
        enemyPlayerUI.MoveRank(user.totalCount < opponent.totalCount);
    }
}

/// <summary>A batter with his team and his home runs.</summary>
public sealed class HRDerbyPlayerRecordUI : Component
{
    const float rowPitch = 104,
        moveTime = 0.2f;

    public PlayerCard_Small cardUI = null!;
    public Text label_HomerunCount = null!;
    public Unit.UnitTeamUI teamUI = null!;
    public ClipPlayer? tween_Shine;

    int homerunCount;

    public void Apply(HRDerbyPlayerEx side)
    {
        cardUI.SetPlayer(side.player.player);
        teamUI.Apply(side.player.teamTID);
        RefreshHomerunCount(side);
    }

    void RefreshHomerunCount(HRDerbyPlayerEx side)
    {
        Hud.SetNumber(label_HomerunCount, side.totalCount);
        // Going from 3 to 4 shines; showing 4 again does not, nor does a new count without a
        // current distance.
        if (side.totalCount != 0 && side.totalCount != homerunCount && side.currDistance > 0)
            tween_Shine?.Play("ShineIn");
        homerunCount = side.totalCount;
    }

    /// <summary>
    /// The trailing box lies one row, 104 units, below the top.
    /// </summary>
    public void MoveRank(bool isTop) => Tween.Move(this, new(0, isTop ? 0 : -rowPitch), moveTime);
}

/*
 * Connects the line-up panels with the popups and the requests to the server. On entry LineupScene
 * hands its handlers to the panel and calls ApplyUI, which the subclasses use to pass the current
 * line-up on. The line-up is read anew through LineupSlots at each use, so after a refresh a
 * redraw is enough. BatterLineupScene adds the switch between two batting line-ups, the batting
 * order and an optimiser for both; PitcherLineupScene handles the staff. Automatic line-ups go
 * through OpenAutoLineupPopupUI, which delays the request until the user agrees.
 */
using Net;

namespace TeamManage;

/// <summary>What the batting line-up and the pitching staff do alike.</summary>
public abstract class LineupScene<TPanel>(TeamManageScene scene, SceneType type) : RosterScene<TPanel>(scene, type)
    where TPanel : LineupSceneUI
{
    const int replacePitchersOnPitchingPageText = 1910032;

    protected const int tooFewText = 114000001;

    /// <summary>Which of the two batting line-ups is shown.</summary>
    protected bool isDH;

    protected List<PlayerBase> lineup => LineupSlots.Read(isBatter, isDH);

    protected override void OnEnter(TPanel panel)
    {
        // Each entry starts from the default again, so a switch made with OnClickDH doesn't
        // outlast the visit.
        isDH = isDefaultDH;
        panel.onChangeLineup = OnChangeLineup;
        panel.onPlayerDetail = OnPlayerDetail;
        panel.onTotalPower = OnTotalPower;
        panel.onGrowup = OnGrow;
        panel.onAutoLineup = OnAutoLineup;
        ApplyUI();
    }

    protected abstract void ApplyUI();

    protected abstract void OnAutoLineup();

    /// <summary>
    /// True tells the caller that the refresh was handled. A changed lock concerns the open player
    /// detail and doesn't redraw the line-up, which would drop the chosen card.
    /// </summary>
    public override bool Refresh(RefreshID refreshID, object?[] args)
    {
        if (refreshID is RefreshID.RefreshLineup or RefreshID.TEAMDECK_RELEASE)
            ApplyUI();
        else if (refreshID == RefreshID.RefreshLock)
            OnRefreshPlayerDetail();
        else
            return false;
        return true;
    }

    void OnChangeLineup(PlayerBase card)
    {
        // A pitcher can stand in the batting line-up when there is no designated hitter, but he is
        // exchanged on the pitching page.
        if (isBatter && card.isPitcher)
            ToastPopupUI.Open(replacePitchersOnPitchingPageText);
        else
            OpenChangePopup(card, isDH, LineupChangePopupUI.TabType.Lineup);
    }

    void OnTotalPower()
    {
        TeamManageScene.GetPopupUI<TotalPowerPopupUI>(PopupType.TotalPower)?.Apply(isBatter, lineup);
        Sounds.Ok();
    }

    /// <param name="roster">All cards of the roster as it would be, for the decks.</param>
    /// <param name="send">Null when the proposal changes nothing.</param>
    protected void OpenAutoLineupPopupUI(List<PlayerBase> proposed, List<PlayerBase> roster, Action? send)
    {
        Sounds.Ok();
        if (TeamManageScene.GetPopupUI<AutoLineupPopupUI>(PopupType.AutoLineup) is not { } popup)
            return;
        popup.Apply(isBatter, lineup, proposed);
        // Set anew for each proposal, because the handler captures its roster and its request.
        popup.onClickOk = () =>
        {
            // A null request skips the deck check and just closes. Otherwise the user is asked
            // first if the new roster would release decks.
            if (send != null && Manage.TeamDecks.Utility.IsRelease(roster, out var lost))
                Confirm(decksAtRiskTitle, Manage.TeamDecks.Utility.GetDescByAutoLineup(lost), replaceText, Accept);
            else
                Accept();
        };

        void Accept()
        {
            popup.OnClose();
            send?.Invoke();
        }
    }
}

public sealed class BatterLineupScene(TeamManageScene scene) : LineupScene<BatterLineupSceneUI>(scene, SceneType.BatterLineup)
{
    protected override bool isBatter => true;

    protected override void OnEnter(BatterLineupSceneUI panel)
    {
        // The panel's own handlers are in place before the base method draws it.
        panel.onChangeDH = OnClickDH;
        panel.onChangeIdx = OnChangeIdx;
        base.OnEnter(panel);
    }

    protected override void ApplyUI() => subSceneUI?.Apply(isDH, lineup);

    void OnClickDH()
    {
        // Only the view changes and nothing is sent, but popups opened afterwards work on the
        // line-up chosen here.
        isDH = !isDH;
        ApplyUI();
        Sounds.Ok();
    }

    void OnChangeIdx()
    {
        Sounds.Ok();
        if (TeamManageScene.GetPopupUI<BatterOrderChangePopupUI>(PopupType.BatterOrderChange) is not { } popup)
            return;
        // The popup reorders copies, so closing it changes nothing.
        var starters = lineup[..LineupCountDefine.BatterLineupCount];
        popup.Apply(starters.ConvertAll(static card => Factory.Team.CloneLineupInfo(card, card, true)), userTeam.teamTID);
        popup.onClickChange = order =>
        {
            // starters still holds the untouched cards, so the comparison shows whether the copies
            // were really reordered. An unchanged order closes the popup without a request.
            if (!LineupSlots.IsSame(starters, order, true))
                GProtocol.OnSend_R_LINEUP_BATTER_ORDER(isDH, order);
            popup.OnClose();
        };
    }

    protected override void OnAutoLineup()
    {
        // The line-up without a designated hitter is built from the result of the first run plus
        // the first pitcher of the staff. If the first run gives null or the wrong number of
        // cards, the second isn't tried and the user is told there are too few.
        var staff = userTeam.roster.GetLineupPitchers();
        if (
            Lineup.OptimizerUtility.BatterOptimize(userTeam.players.GetBatters(), null, true)
                is not { Count: LineupCountDefine.TotalBatterCount } withDH
            || Lineup.OptimizerUtility.BatterOptimize(withDH, staff[0], false) is not { } withoutDH
        )
        {
            ToastPopupUI.Open(tooFewText);
            return;
        }
        // One request carries both line-ups. It is therefore needed even if the shown one is
        // unchanged and just the other differs.
        Action? send = CheckChangeLineup(withDH, withoutDH) ? () => GProtocol.OnSend_R_LINEUP_OPTIMIZE_BATTER(withDH, withoutDH) : null;
        // The popup shows the line-up for the current isDH, while the deck check gets the batters
        // together with the present staff.
        OpenAutoLineupPopupUI(isDH ? withDH : withoutDH, [.. withDH, .. staff], send);
    }

    static bool CheckChangeLineup(List<PlayerBase> withDH, List<PlayerBase> withoutDH) =>
        !LineupSlots.IsSame(withDH, LineupSlots.Read(isBatter: true, isDH: true), true)
        || !LineupSlots.IsSame(withoutDH, LineupSlots.Read(isBatter: true, isDH: false), true);
}

public sealed class PitcherLineupScene(TeamManageScene scene) : LineupScene<PitcherLineupSceneUI>(scene, SceneType.PitcherLineup)
{
    protected override bool isBatter => false;

    protected override void ApplyUI() => subSceneUI?.Apply(lineup);

    protected override void OnAutoLineup()
    {
        // Null means that no full staff could be formed, and the present one stays.
        if (Lineup.OptimizerUtility.PitcherOptimize(userTeam.players.GetPitchers()) is not { } staff)
        {
            ToastPopupUI.Open(tooFewText);
            return;
        }
        Action? send = LineupSlots.IsSame(staff, lineup, false) ? null : () => GProtocol.OnSend_R_LINEUP_OPTIMIZE_PITCHER(staff);
        // The batters don't change here, but decks are judged on the whole roster, so they are
        // added.
        OpenAutoLineupPopupUI(staff, [.. staff, .. userTeam.players.GetRosterBatters()], send);
    }
}

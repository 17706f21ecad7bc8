/*
 * Shows the derby's titles and bracket and passes the play button on to the callback; the callback
 * is stored first, so the button works even without a derby.
 */
namespace Season;

/// <summary>The derby's bracket before the user's turn.</summary>
public sealed class HRDerbyStartSceneUI : UIBase
{
    public MatchTitleUI unit_title = null!;
    public HRDerbyRoundUI unit_RoundUI = null!;

    Action? onPlayBall;

    public void Apply(SeasonManager sMgr, Action? onPlayBall)
    {
        this.onPlayBall = onPlayBall;
        if (sMgr.hrDerbyMgr?.hrDerby is not { } derby)
            return;
        HRDerbyRoundUI.SetTitles(unit_title, derby);
        unit_RoundUI.Apply(derby);
    }

    public void OnClickPlayBall() => onPlayBall?.Invoke();
}

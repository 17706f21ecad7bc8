/*
 * Ties the tabs of a popup to its panels. Init goes through pages in order, names a tab for each,
 * sets the panel's object as the tab's root_Active and runs the panel's own Init. Tab codes start
 * at firstTab, so index 0 has code 1.
 */
namespace Season;

/// <summary>A popup whose tabs each show one of its panels.</summary>
public abstract class SeasonTabPopupUI : PopupUI
{
    protected const int firstTab = 1;

    public Unit.UnitTabUI uiTabs = null!;

    protected abstract (int nameTID, UIBase panel)[] pages { get; }

    public override void Init()
    {
        base.Init();
        foreach (var (index, (nameTID, panel)) in pages.Index())
        {
            uiTabs.SetTab(index, firstTab + index, nameTID);
            uiTabs.tabs[index].root_Active = panel.gameObject;
            panel.Init();
        }
        // Set last, so that OnSelectTab meets panels whose Init has run.
        uiTabs.onSelect = OnSelectTab;
    }

    protected virtual void OnSelectTab(int code) { }

    public override void OnClose()
    {
        SeasonView.Play(UIEffectSound.Cancel);
        base.OnClose();
    }
}

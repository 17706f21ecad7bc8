/*
 * Joins a pair of tabs, a sort control and a card list, so that a change of tab or order redraws
 * the list. Init stores the caller's source and sets the handlers, and these end in Show, which
 * asks the source for its cards, sorts them if isSorted is set, and passes them to the list.
 */
namespace TeamManage;

/// <summary>A card list under two tabs and a sort order.</summary>
public sealed class CardPickerUI : UIBase
{
    public Unit.UnitTabUI tabs = null!;
    public PlayerSortUI sortUI = null!;
    public CardListUI list = null!;
    Func<IEnumerable<PlayerBase>> source = static () => [];

    public bool isFirstTab { get; private set; } = true;

    /// <summary>False while the cards are to stay in the order of their source.</summary>
    public bool isSorted = true;

    public void Init(
        int firstTabID,
        int secondTabID,
        Func<IEnumerable<PlayerBase>> cards,
        Action<PlayerBase> onClick,
        Func<PlayerBase, bool> isChosen
    )
    {
        sortUI.Init();
        tabs.SetTab(0, 0, firstTabID);
        tabs.SetTab(1, 1, secondTabID);
        // Selected before onSelect is assigned below, so on a first Init this cannot reach Show;
        // the cards come with a later Show.
        tabs.SelectTab(0);
        source = cards;
        list.onClick = onClick;
        list.decorate = (view, card) => view.SetSelectIcon(PlayerCard_Small.SelectType.Basic, isChosen(card));
        sortUI.onSort = (_, _) => Show(false);
        tabs.onSelect = tab =>
        {
            // Set before Show, because Show calls the source at once and a source that reads
            // isFirstTab would otherwise get the previous tab.
            isFirstTab = tab == 0;
            Show(false);
        };
    }

    public void Show(bool keepsPlace = true)
    {
        var cards = source();
        list.Show(isSorted ? sortUI.Sorted(cards) : cards, keepsPlace);
    }
}

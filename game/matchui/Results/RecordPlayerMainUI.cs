/*
 * Keeps the heads of a statistics table in step with the page and the sorted column. Init hands
 * each head its column types for all pages and hooks up the callbacks. A page turn then stores the
 * page, relabels the heads and refreshes the list, while a click on a head goes to the subclass's
 * OnClickTitle. Init does not label the heads itself; ApplyTitleUI does.
 */
using Column = UnitS.Record.Type;

/// <summary>The frame of a list of statistics with three pages of columns, sorted by a click on a head. Subclasses keep the rows.</summary>
public abstract class RecordPlayerMainUI : UIBase
{
    public sealed class TypesInPage
    {
        public List<Column> types = [];

        int page { get; set; }

        public void Init(int page) => this.page = page;

        public Column GetType(int column)
        {
            if (types.Count == 0)
                Tarq.UI.Log.Error("[TypesInPage] Record Error ListCount({0}) ", 0);
            // A column past the end gives the enum's default value instead of an exception, and is
            // logged only when the list is empty.
            return types.ElementAtOrDefault(column);
        }
    }

    const int pages = 3;

    public List<RecordPlayerTitleUI> playerTitleUIs = [];
    public RecordMovePageUI movePageUI = null!;
    public RecyclingListView scroll = null!;
    public Text? label_Explain;
    public List<TypesInPage> typesInPage = [];

    /// <summary>From 1.</summary>
    int curPage { get; set; } = -1;
    public Column curSortType { get; protected set; }

    public override void Init()
    {
        movePageUI.Init(pages);
        movePageUI.onClickMovePage = OnClickMovePage;
        for (int column = 0; column < playerTitleUIs.Count; column++)
        {
            playerTitleUIs[column].Init(TitleInit(column));
            playerTitleUIs[column].onClickTitle = OnClickTitle;
        }
        for (int i = 0; i < typesInPage.Count; i++)
            typesInPage[i].Init(i);
        UIUtil.SetActive(label_Explain, false);
        // movePageUI.Init goes to page 1 without raising onClickMovePage, so the same page is set
        // here.
        curPage = 1;
    }

    /// <summary>
    /// Turns the lists round, from types by page to pages by column: column 2 gets the third type
    /// of each page, in page order.
    /// </summary>
    List<Column> TitleInit(int column) => [.. typesInPage.Select(page => page.GetType(column))];

    void OnClickMovePage(int page)
    {
        if (playerTitleUIs.Count == 0)
            return;
        curPage = page;
        ApplyTitleUI();
        scroll.Refresh();
    }

    public void ApplyTitleUI()
    {
        foreach (var title in playerTitleUIs)
        {
            // Apply comes first because SetActiveArrow looks up its type by the page that Apply
            // stores.
            title.Apply(curPage);
            title.SetActiveArrow(curSortType);
        }
    }

    public TypesInPage? GetTypesInCurPage()
    {
        // Pages count from 1 and the list from 0. Before Init curPage is -1, which gives index -2
        // and so null and a log entry.
        var types = typesInPage.ElementAtOrDefault(curPage - 1);
        if (types == null)
            Tarq.UI.Log.Error("[RecordPlayerMainUI] TypesInCurPage is Null !!! CurPage({0}) ListCount({1}) ", curPage, typesInPage.Count);
        return types;
    }

    public abstract void OnClickTitle(Column sortType, bool ascending);
}

using Tarq.UI;

/// <summary>Turns the pages of a list of statistics, round and round, with a dot for each.</summary>
public sealed class RecordMovePageUI : Component
{
    public List<UISprite> paginations = [];
    public Action<int>? onClickMovePage;

    int maxPage = -1;

    /// <summary>From 1.</summary>
    int curPage { get; set; } = -1;

    public void Init(int maxPage)
    {
        (curPage, this.maxPage) = (1, maxPage);
        Apply();
    }

    void Apply()
    {
        for (int i = 0; i < paginations.Count; i++)
            ColorUnitUtility.SetColorUnit(paginations[i], i == curPage - 1 ? 1 : 0);
    }

    public void OnClickPrevPage() => MoveTo(curPage > 1 ? curPage - 1 : maxPage);

    public void OnClickNextPage() => MoveTo(curPage < maxPage ? curPage + 1 : 1);

    void MoveTo(int page)
    {
        curPage = page;
        onClickMovePage?.Invoke(page);
        Apply();
    }
}

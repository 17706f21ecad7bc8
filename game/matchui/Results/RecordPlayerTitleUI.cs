using Column = UnitS.Record.Type;

/// <summary>The head of a column of statistics. The first click on it brings the best to the top, and each further one turns the order round.</summary>
public sealed class RecordPlayerTitleUI : Component
{
    public Text label_Title = null!;

    /// <summary>The layout turns it by 90 degrees, so mirroring its x axis turns it upside down. Unmirrored it points down.</summary>
    public Image? sprite_Arrow;

    /// <summary>Gets the column, and whether the most stands first in it.</summary>
    public Action<Column, bool>? onClickTitle;

    List<Column> sortTypes = [];
    int curPage = -1;

    /// <param name="types">What the column shows on each page.</param>
    public void Init(List<Column>? types) => sortTypes = types ?? sortTypes;

    Column GetSortTypeByPage()
    {
        if (curPage < 1)
            Tarq.UI.Log.Error("[RecordPlayerTitle] Page is InVaild  Page({0})", curPage);
        return sortTypes.ElementAtOrDefault(curPage - 1);
    }

    public void Apply(int page)
    {
        curPage = page;
        UIUtil.SetText(label_Title, Manage.Record.Utility.GetRecordName(GetSortTypeByPage()));
    }

    /// <param name="mostFirst">The order of the sorted column.</param>
    public void SetActiveArrow(Column curSortType, bool mostFirst)
    {
        var type = GetSortTypeByPage();
        if (sprite_Arrow == null || type == Column.None)
            return;
        bool isSorted = type == curSortType;
        UIUtil.SetActive(sprite_Arrow, isSorted);
        // A click turns the arrow over, so an unseen one waits the other way round than its column begins.
        bool pointsDown = isSorted ? mostFirst : Manage.Record.Utility.IsLeastBest(type);
        sprite_Arrow.transform.localScale = new(pointsDown ? 1 : -1, 1, 1);
    }

    public void OnClickTitle()
    {
        bool mostFirst = SetArrowImage();
        onClickTitle?.Invoke(GetSortTypeByPage(), mostFirst);
    }

    public bool SetArrowImage()
    {
        if (sprite_Arrow == null)
            return false;
        UIUtil.SetActive(sprite_Arrow, true);
        sprite_Arrow.transform.localScale *= new Vector3(-1, 1, 1);
        return sprite_Arrow.transform.localScale.X > 0;
    }
}

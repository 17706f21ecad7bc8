using Column = UnitS.Record.Type;

/// <summary>The head of a column of statistics. Clicks on it sort down and up in turn.</summary>
public sealed class RecordPlayerTitleUI : Component
{
    public Text label_Title = null!;

    /// <summary>The layout turns it by 90 degrees, so mirroring its x axis turns it upside down.</summary>
    public Image? sprite_Arrow;
    public Action<Column, bool>? onClickTitle;

    List<Column> sortTypes = [];
    int curPage = -1;

    bool ascending { get; set; }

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

    public void SetActiveArrow(Column curSortType)
    {
        if (GetSortTypeByPage() is var type and not Column.None)
            UIUtil.SetActive(sprite_Arrow, type == curSortType);
    }

    public void OnClickTitle()
    {
        ascending = SetArrowImage();
        onClickTitle?.Invoke(GetSortTypeByPage(), ascending);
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

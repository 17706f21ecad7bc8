/// <summary>A row of a recycling list.</summary>
public class RecyclingListViewItem : Component
{
    RecyclingListView? ParentList { get; set; }

    /// <summary>The data row shown; -1 before the first.</summary>
    public int CurrentIndex { get; private set; } = -1;
    public RectTransform RectTransform => rectTransform;

    public void NotifyCurrentAssignment(RecyclingListView v, int idx) => (ParentList, CurrentIndex) = (v, idx);
}

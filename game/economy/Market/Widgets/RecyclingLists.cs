namespace Market;

static class RecyclingLists
{
    /// <summary>Shows this many rows and fills them again, without moving a list that has rows already. An empty list is hidden.</summary>
    public static void Show(this RecyclingListView list, int count)
    {
        UIUtil.SetActive(list, count > 0);
        if (list.childItem != null)
            list.OnRefresh(count);
        else
            list.Count = count;
    }
}

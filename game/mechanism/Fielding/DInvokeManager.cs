namespace Tarq.Mechanism;

public delegate void InvokeFunc();

/// <summary>Named calls that come due on the defense clock. Calls due in the same step run in the order they were scheduled.</summary>
public static class DInvokeManager
{
    sealed class DInvoke(string key, InvokeFunc func, float targetTime)
    {
        public string Key => key;
        public bool IsEnd { get; private set; }

        public void SetEnd() => IsEnd = true;

        public void Update(float time)
        {
            if (IsEnd || !(targetTime <= time))
                return;
            SetEnd();
            func();
        }
    }

    static readonly List<DInvoke> InvokeList = [];
    static DefenseManager? dManager;

    public static void SetManager(DefenseManager? mgr) => dManager = mgr;

    public static void Invoke(string key, InvokeFunc func, float delay)
    {
        if (dManager != null)
            InvokeList.Add(new DInvoke(key, func, dManager.CurTime + delay));
    }

    /// <summary>A call may add others, clear the list or set the clock back: both are read anew for every entry.</summary>
    public static void Update()
    {
        for (int i = 0; dManager != null && i < InvokeList.Count; i++)
            InvokeList[i].Update(dManager.CurTime);
    }

    public static bool IsInvoking(string key)
    {
        foreach (var call in InvokeList)
            if (!call.IsEnd && call.Key == key)
                return true;
        return false;
    }

    public static void RemoveInvoke(string key)
    {
        foreach (var call in InvokeList)
            if (call.Key == key)
                call.SetEnd();
    }

    public static void Reset() => InvokeList.Clear();
}

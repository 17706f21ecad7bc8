/// <summary>One layer of the main stack.</summary>
public class DepthUnit : Component
{
    public Canvas? canvas { get; private set; }
    /// <summary>
    /// The key by which DepthManager finds the layer again. SetDepth keeps it equal to the canvas's
    /// sortingOrder.
    /// </summary>
    public int depth { get; private set; }

    public void SetDepth(int depth)
    {
        this.depth = depth;
        canvas ??= gameObject.GetOrAdd<Canvas>();
        // A nested canvas follows its parent's order unless it overrides sorting, so sortingOrder
        // would have no effect without this.
        canvas.overrideSorting = true;
        canvas.sortingOrder = depth;
    }
}

/// <summary>Makes the layers of the main stack when they are first asked for.</summary>
public class DepthManager : Component
{
    GameObjectPool? goPool;
    GameObject goRoot = null!;
    List<DepthUnit> goList = [];

    public void Initialize(GameObject? goRoot)
    {
        // The pool also marks that the set-up is done: a second call keeps the layers that exist.
        if (goRoot == null || goPool != null)
            return;
        this.goRoot = goRoot;
        goList = [];
        goPool = GameObjectPool.MakeComponent(goRoot, new UIResc("UIs/In_Mains", "DepthUnit").GetObject(), 4, 4);
    }

    /// <summary>
    /// Null when there is neither a listed layer nor a pool with a template to make one from.
    /// </summary>
    public GameObject? GetDepthObject(int depth) => goList.Find(u => u.depth == depth)?.gameObject ?? AddDepthObject(depth);

    GameObject? AddDepthObject(int depth)
    {
        if (goPool?.AddChild(goRoot) is not { } layer)
            return null;
        layer.rectTransform?.Stretch();
        if (layer.GetComponent<DepthUnit>() is { } unit)
        {
            unit.SetDepth(depth);
            goList.Add(unit);
        }
        // The pool attaches its copies with scale 0 in depth, so the full scale has to be set
        // after AddChild.
        layer.transform.localScale = Vector3.One;
        // Padded to four digits: depth 70 gives "Depth0070".
        layer.name = $"Depth{depth:D4}";
        return layer;
    }

    static int Sorting(DepthUnit lhs, DepthUnit rhs) => lhs.depth.CompareTo(rhs.depth);

    // Nothing in the game uses this.
    public void Optimize()
    {
        goList.Sort(Sorting);
        for (int i = 0; i < goList.Count; i++)
            goList[i].transform.siblingIndex = i;
    }
}

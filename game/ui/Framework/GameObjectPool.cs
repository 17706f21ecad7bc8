/// <summary>Keeps ready-made copies of one template for lists with many rows of one kind.</summary>
public class GameObjectPool : Component
{
    /// <summary>
    /// The hidden holder of the free copies. It is null before Init and after destruction, and Push
    /// then ignores what it is given.
    /// </summary>
    GameObject? goRoot,
        goPrefab;
    /// <summary>
    /// Holds the free copies only. A copy that was handed out is unknown to the pool until it is
    /// pushed back, which must happen once per use, as the list isn't searched for duplicates.
    /// </summary>
    List<GameObject> goList = [];
    int initSize = 16,
        stepSize = 8;

    public int freeCount => goList.Count;

    public static GameObjectPool? MakeComponent(GameObject go, GameObject? goPrefab, int initSize, int stepSize)
    {
        // If OnWake runs during this call, there is no template yet and Init makes just the
        // holder. Setting then brings the template and fills the pool.
        var pool = go.AddComponent<GameObjectPool>();
        pool.Setting(goPrefab, initSize, stepSize);
        return pool;
    }

    protected override void OnWake() => Init();

    void Init()
    {
        if (goRoot != null)
            return;
        goRoot = new GameObject("_GoPool_", transform) { layer = gameObject.layer };
        goRoot.SetActive(false);
        if (goPrefab != null)
            Make(initSize);
    }

    void Setting(GameObject? goPrefab, int initSize, int stepSize)
    {
        (this.goPrefab, this.initSize, this.stepSize) = (goPrefab, initSize, stepSize);
        Init();
        // Init has already filled the pool if it made the holder just now. The count check keeps
        // an initSize of 4 from giving 8 copies.
        if (goPrefab != null && goList.Count == 0)
            Make(initSize);
    }

    void Make(int count)
    {
        for (int i = 0; i < count; i++)
            Push(goPrefab!.Copy(goRoot!.transform));
    }

    public void Push(GameObject? go)
    {
        if (goRoot == null || go == null || go.isDestroyed)
            return;
        go.transform.SetParent(goRoot.transform);
        go.layer = gameObject.layer;
        go.SetActive(false);
        goList.Add(go);
    }

    public void Delete(GameObject? go) => Push(go);

    public GameObject? Pop()
    {
        // First in, first out: after Push(a) and Push(b), a comes out first.
        if (goList.Count == 0)
            return null;
        var first = goList[0];
        goList.RemoveAt(0);
        return first;
    }

    GameObject? New()
    {
        // Grows only when empty. With a start of 4 and a step of 4, the fifth request makes four
        // more and leaves three free.
        if (goList.Count == 0 && goPrefab != null)
            Make(stepSize);
        return Pop();
    }

    public GameObject? AddChild(GameObject? goParent)
    {
        if (New() is not { } go)
            return null;
        go.SetActive(true);
        GameObjectUtil.AttachUIObject(goParent, go);
        return go;
    }

    public T? AddChild<T>(GameObject? goParent)
        where T : class => AddChild(goParent)?.GetComponent<T>();

    /// <summary>Takes all children back; for parents that do not hold the pool itself.</summary>
    public bool Remove(GameObject? goParent) => TakeBack(goParent, static _ => true);

    /// <summary>
    /// For a parent that holds the pool itself: the holder is one of its children and must not be
    /// pushed into itself.
    /// </summary>
    public bool RemoveEx(GameObject? goParent) => TakeBack(goParent, go => go != goRoot);

    public bool Remove<T>(GameObject? goParent)
        where T : class => TakeBack(goParent, static go => go.GetComponent<T>() != null);

    /// <summary>
    /// True means that the parent had children, not that one of them matched.
    /// </summary>
    bool TakeBack(GameObject? goParent, Func<GameObject, bool> which)
    {
        if (goParent == null || goParent.transform.childCount == 0)
            return false;
        // Push moves a child to another parent, which shifts the remaining indices, so the
        // children are copied out first.
        var children = new GameObject[goParent.transform.childCount];
        for (int i = 0; i < children.Length; i++)
            children[i] = goParent.transform[i].gameObject;
        foreach (var child in children)
            if (which(child))
                Push(child);
        return true;
    }

    /// <summary>
    /// A copy made straight from the template; the free list neither supplies it nor shrinks.
    /// </summary>
    public GameObject? Clone() => goPrefab?.Copy();

    protected override void OnDestroyed()
    {
        goRoot = goPrefab = null;
        goList = [];
    }
}

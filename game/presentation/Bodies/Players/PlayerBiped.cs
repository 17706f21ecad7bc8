/// <summary>The bones of one body by name, and the shape that its build gives them.</summary>
public sealed class PlayerBiped
{
    readonly Dictionary<string, GameObject> hashBone = [];

    /// <param name="isRoot">The model is the whole body, not its root bone.</param>
    public void LoadBiped(GameObject model, bool isRoot)
    {
        hashBone.Clear();
        if ((isRoot ? model.FindPath(Bodies.Skeleton.rootName) : model) is not { } root)
            return;
        hashBone[Bodies.Skeleton.rootName] = root;
        IterateChildren(root, bone => hashBone.TryAdd(bone.name, bone), true);
    }

    static void IterateChildren(GameObject parent, Action<GameObject> handler, bool recursive)
    {
        for (int i = 0; i < parent.transform.childCount; i++)
        {
            var child = parent.transform[i].gameObject;
            handler(child);
            if (recursive)
                IterateChildren(child, handler, true);
        }
    }

    GameObject? FindBone(string name) => hashBone.GetValueOrDefault(name);

    /// <summary>A player's own shape comes before that of his build.</summary>
    public void ApplyPlayerScale(int playerTID, int scaleTID) =>
        ApplyPlayerScale(PlayerScaleTBL.GetData(playerTID, out _) ? playerTID : scaleTID);

    void ApplyPlayerScale(int tid)
    {
        if (!PlayerScaleTBL.GetData(tid, out var row))
            return;
        foreach (var item in row.boneData)
            if (FindBone(item.name)?.transform is { } bone)
                (bone.localPosition, bone.localEulerAngles, bone.localScale) = (item.position, item.rotation, item.scale);
    }
}

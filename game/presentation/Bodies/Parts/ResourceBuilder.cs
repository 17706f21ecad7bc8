using Bodies;
using Tarq.Model;
using static partsType;

/// <summary>Binds cached part resources to the skeletons of players.</summary>
public static class ResourceBuilder
{
    /// <summary>A new object on the target's bones, not parented yet; null when the part is not in the cache.</summary>
    public static GameObject? BuildPartsItem(
        GameObject target,
        int partsItemTID,
        int skinID,
        string number,
        string backName,
        TeamPartsData team
    )
    {
        if (PartsItemTBL.GetData(partsItemTID) is not { } row)
            return null;
        var parts = Resources.ModelTable.Find<GameObject>(row.resource)?.GetComponent<PartsItemSetting>()?.parts;
        if (parts?.model?.GetInChildren<BodyPart>() is not { } source)
            return null;

        var made = Bind(target, source, row.resource);
        if (parts.materials.Count is 1 or 2)
            made.sharedMaterials =
            [
                .. parts.materials.Select((slot, i) => SkinMaterial(row, i, skinID) ?? slot.material).OfType<BodyMaterial>(),
            ];
        else
            Engine.Log.Error($"[ERROR] mtrl count error! {parts.materials.Count}");
        if (row.type is jersey or pants)
            made.gameObject.AddComponent<PlayerObject_Dirty>().SetRenderer(made);
        for (int i = 0; i < parts.materials.Count && i < made.sharedMaterials.Length; i++)
            if (!parts.materials[i].shared)
                Letter(made.materials[i], parts.materials[i], number, backName, team);
        return made.gameObject;
    }

    static BodyMaterial? SkinMaterial(PartsItemData row, int slot, int skinID) =>
        Resources.MaterialTable.Find<BodyMaterial>(CheckRaceSkinParts(row, slot, skinID));

    static void Letter(BodyMaterial material, PartsMaterial slot, string number, string backName, TeamPartsData team)
    {
        void Set(string property, bool isShown, string key) =>
            material.Set(property, isShown ? Resources.TextureTable.Find<Print>(key) : null);
        Set(BodyMaterial.backName, slot.backName && backName != "", ResourceCaching.MakeRTTxNameKey(backName, team.nameFont));
        Set(BodyMaterial.backNumber, slot.backNumber && number != "", ResourceCaching.MakeRTTxNumKey(number, team.backNumberFont, true));
        Set(
            BodyMaterial.frontNumber,
            slot.frontNumber && number != "",
            ResourceCaching.MakeRTTxNumKey(number, team.frontNumberFont, false)
        );
    }

    /// <summary>Depth first, the transform itself first.</summary>
    static Transform? FindChildByName(string name, Transform root) => root.gameObject.Find(name)?.transform;

    /// <summary>The name of the skin material that replaces a slot; empty when the slot keeps its own.</summary>
    static string CheckRaceSkinParts(PartsItemData row, int slot, int skinID)
    {
        bool isArm = row.type is sleeve_short_L or sleeve_short_R;
        bool isHand = row.type is hand_L or hand_R or (>= glove_pitcher_L and <= glove_outfield_R) or catcher_glove_L or catcher_glove_R;
        if (slot != 0 || !(isArm || isHand) || PlayerSkinResourceTBL.GetData(skinID) is not { } skin)
            return "";
        return isArm ? skin.rescArm : skin.rescHand;
    }

    /// <summary>A new object with the source's mesh on the target's bones, not parented yet.</summary>
    public static GameObject? AttachPlayerBone(GameObject target, GameObject source, bool sharesMaterials)
    {
        if (source.GetInChildren<BodyPart>() is not { } mesh)
        {
            Engine.Log.Info("!");
            return null;
        }
        var made = Bind(target, mesh, source.name);
        made.sharedMaterials = sharesMaterials ? mesh.sharedMaterials : [.. mesh.sharedMaterials.Select(m => (BodyMaterial)m.Clone())];
        return made.gameObject;
    }

    /// <summary>A bone that the target lacks stays an empty slot.</summary>
    static BodyPart Bind(GameObject target, BodyPart source, string name)
    {
        var made = new GameObject(name).AddComponent<BodyPart>();
        (made.shape, made.maskedShape, made.happyShape) = (source.shape, source.maskedShape, source.happyShape);
        (made.boneNames, made.isHat) = (source.boneNames, source.isHat);
        // The thirty parts of a body name the same bones, so one search serves them all.
        made.bones =
            target.GetInChildren<BodyPart>() is { } worn && worn.boneNames == source.boneNames
                ? worn.bones
                : [.. source.boneNames.Select(bone => FindChildByName(bone, target.transform))];
        return made;
    }

    /// <summary>Puts a cached team texture on a stadium object, in a material of its own.</summary>
    public static void BuildStadium_Team(GameObject? target, string resourceName)
    {
        if (
            target?.GetComponent<MeshRenderer>() is not { } renderer
            || Resources.TextureTable.Find<Texture>(resourceName) is not { } texture
        )
            return;
        var old = renderer.material;
        renderer.material = new()
        {
            name = old.name,
            color = old.color,
            isLit = old.isLit,
            emission = old.emission,
            texture = texture,
        };
    }

    // Nothing in the game uses this.
    /// <summary>Null when no shadow model is cached, as in a match: there the bodies themselves are flattened.</summary>
    public static List<GameObject>? BuildShadow(GameObject? model)
    {
        if (model == null || ResourceCaching.FindDefaultModel(ResourceCaching.res_model.shadow)?.Copy() is not { } copy)
            return null;
        var shadows = new List<GameObject>();
        for (int i = 0; i < copy.transform.childCount; i++)
        {
            var child = copy.transform[i].gameObject;
            if (child.name.Contains(Skeleton.rootName) || AttachPlayerBone(model, child, false) is not { } made)
                continue;
            made.name = $"shadow_{child.name}";
            made.SetActive(false);
            made.transform.SetParent(model.transform, false);
            made.SetActive(true);
            shadows.Add(made);
        }
        copy.DestroyNow();
        return shadows;
    }
}

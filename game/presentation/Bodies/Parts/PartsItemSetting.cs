using Bodies;

namespace Tarq.Model;

/// <summary>A material slot of a part, and the lettering that it shows.</summary>
public sealed class PartsMaterial
{
    public BodyMaterial? material;
    public bool backName,
        backNumber,
        frontNumber;

    /// <summary>Used as it is by every player.</summary>
    public bool shared => !backName && !backNumber && !frontNumber;
}

public sealed class PartsItem
{
    /// <summary>Holds the skinned mesh.</summary>
    public GameObject? model;
    public List<PartsMaterial> materials = [];
}

/// <summary>On the root of each part resource.</summary>
public sealed class PartsItemSetting : Component
{
    public PartsItem? parts;

    /// <summary>The list of slots becomes as long as the mesh's list of materials.</summary>
    public void SetMeshObject(GameObject model)
    {
        parts ??= new();
        parts.model = model;
        if (model.GetInChildren<BodyPart>() is not { } mesh)
            return;
        var slots = parts.materials;
        parts.materials = [.. mesh.sharedMaterials.Select((_, i) => i < slots.Count ? slots[i] : new())];
    }

    // Nothing in the game uses these.
    public PartsItem? partsInfo => parts;

    public void SetPartsInfo(PartsItem info) => parts = info;
}

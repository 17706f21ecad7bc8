using Bodies;

/// <summary>The dirt on one part of a uniform.</summary>
public sealed class PlayerObject_Dirty : Component
{
    BodyPart? renderer;

    Vector4 dirtyTable { get; set; }

    public void SetRenderer(BodyPart part) => renderer = part;

    public void SetDirty(Vector4 values)
    {
        dirtyTable = values;
        Apply(values);
    }

    /// <summary>The part gets a material of its own, or the whole team would be as dirty.</summary>
    void Apply(Vector4 values) => (renderer ??= GetComponent<BodyPart>())?.materials.FirstOrDefault()?.Set(BodyMaterial.dirt, values);
}

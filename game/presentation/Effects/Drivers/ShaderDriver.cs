/// <summary>Writes fields that motions can animate into the material of the graphic on its object, once a frame. The game's own shaders read none of them.</summary>
public abstract class ShaderDriver : Component
{
    /// <summary>Tiling 1 and no offset.</summary>
    protected static readonly Vector4 wholeTexture = new(1, 1, 0, 0);

    Graphic? graphic;
    Material? animat;

    protected override void OnStart()
    {
        graphic = GetComponent<Graphic>();
        animat = graphic?.material;
    }

    protected Vector4 GetVector(string property, Vector4 otherwise) => animat?.Get(property) ?? otherwise;

    protected float GetFloat(string property) => GetVector(property, default).X;

    protected void Set(string property, Vector4 value) => animat?.Set(property, value);

    protected void Set(string property, float value) => Set(property, new Vector4(value, 0, 0, 0));

    protected void Set(string property, Color value) => Set(property, new Vector4(value.r, value.g, value.b, value.a));
}

/// <summary>Marks the component of a lobby scene. From then on the scene can be opened.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class SceneAttribute(SceneType type) : System.Attribute
{
    public SceneType type { get; } = type;
}

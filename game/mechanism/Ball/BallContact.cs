/// <summary>Where, and at which local time, an arc meets a collider.</summary>
public readonly record struct BallContact(float time, Vector3 point, Vector3 direction, Vector3 normal, Attribute? tag)
{
    public MeshAttribute surface => tag?.m_MeshAttrib ?? MeshAttribute.Max;

    // Nothing in the game uses this.
    public int targetID => tag?.targetID ?? 0;
}

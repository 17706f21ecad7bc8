/// <summary>Makes the picture on the same object as large as it must be to cover the object above it, whatever the window's shape.</summary>
public sealed class CoverPicture : Component
{
    RawImage? picture;

    protected override void OnLateFrame()
    {
        picture ??= GetComponent<RawImage>();
        if (picture?.texture is not { width: > 0, height: > 0 } texture || transform.parent is not RectTransform around) return;
        var room = around.size;
        var size = new Vector2(texture.width, texture.height) * MathF.Max(room.X / texture.width, room.Y / texture.height);
        if (Vector2.DistanceSquared(rectTransform.size, size) > 0.01f) rectTransform.size = size;
    }
}

/// <summary>The picture on the same object covers its rectangle, whatever the shape: what is too much of it is cut at both sides.</summary>
public sealed class CoverPicture : Component
{
    RawImage? image;
    Texture? shown;
    Vector2 fitted;

    protected override void OnLateFrame()
    {
        image ??= GetComponent<RawImage>();
        if (image?.texture is not { width: > 0, height: > 0 } picture || picture == shown && fitted == rectTransform.size)
            return;
        (shown, fitted) = (picture, rectTransform.size);
        float shape = fitted.X / fitted.Y / ((float)picture.width / picture.height);
        float width = Math.Min(shape, 1),
            height = Math.Min(1 / shape, 1);
        image.uvRect = new((1 - width) / 2, (1 - height) / 2, width, height);
    }
}

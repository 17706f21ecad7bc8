/// <summary>Scrolls the texture of a graphic's material without end.</summary>
public sealed class ScrollingUV : Component
{
    /// <summary>
    /// True once both graphic and material are found; until then ScrollTo does nothing.
    /// </summary>
    bool mInit;
    Vector2 mUVOffset;

    Graphic? graphic;
    Material? mtrl;
    public Vector2 offset;

    /// <summary>Widths and heights of the texture a second.</summary>
    Vector2 uvAnimationRate = Vector2.UnitX;
    Vector4 mTiling = Vector4.One;

    protected override void OnWake()
    {
        graphic ??= GetComponent<Graphic>();
        mtrl ??= graphic?.material;
        mInit = graphic != null && mtrl != null;
        if (!mInit)
            Log.Error($"'{name}' has no {(graphic == null ? "graphic" : "material")} to scroll");
        ResetData();
    }

    /// <summary>
    /// The offset adds up over the frames: at the rate of 1 in X, a frame of 0.02 seconds moves it
    /// by 0.02.
    /// </summary>
    protected override void OnLateFrame() => ScrollTo(mUVOffset + uvAnimationRate * Clock.delta);

    /// <summary>
    /// Goes back to the starting offset, so scrolling begins there again when the component is next
    /// enabled.
    /// </summary>
    protected override void OnDisabled() => ResetData();

    void ResetData() => ScrollTo(offset);

    void ScrollTo(Vector2 value)
    {
        if (!mInit)
            return;
        mUVOffset = value;
        UpdateMaterial();
    }

    void UpdateMaterial()
    {
        // Each axis has a property of its own and travels in the X part of its vector.
        mtrl?.Set("_TexScrollX", new(mUVOffset.X, 0, 0, 0));
        mtrl?.Set("_TexScrollY", new(mUVOffset.Y, 0, 0, 0));
        mtrl?.Set("_Tiling", mTiling);
    }
}

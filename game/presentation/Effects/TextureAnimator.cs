/// <summary>Moves the texture of the mesh on its object. A shader finds scale and offset in "_MainTex_ST"; none of the game's own reads it.</summary>
public abstract class TextureAnimator : Component
{
    const string placement = "_MainTex_ST";

    protected MeshRenderer? render;

    Vector4 scaleAndOffset => render?.material.Get(placement, new(1, 1, 0, 0)) ?? default;
    protected Vector2 textureScale => scaleAndOffset.AsVector2();

    public Vector2 textureOffset
    {
        get => new(scaleAndOffset.Z, scaleAndOffset.W);
        protected set => render?.material.Set(placement, new(textureScale, value.X, value.Y));
    }

    protected override void OnStart() => render = GetComponent<MeshRenderer>();
}

/// <summary>Scrolls evenly, by real time, while the game runs.</summary>
public sealed class UVanimator : TextureAnimator
{
    public enum UV_dir
    {
        Horizontal,
        Vertical,
    }

    Vector2 offset;
    public float speed;
    public UV_dir dir;

    protected override void OnStart()
    {
        base.OnStart();
        offset = textureOffset;
    }

    protected override void OnLateFrame()
    {
        if (render == null)
            return;
        if (Clock.timeScale > 0)
        {
            offset[(int)dir] += Clock.delta / Clock.timeScale * speed;
            textureOffset = offset;
        }
        if (offset[(int)dir] > 1)
            offset[(int)dir] = 0;
    }
}

/// <summary>Shows the bands of a texture one after another, and scrolls between them.</summary>
public sealed class ScrollUVAnimator : TextureAnimator
{
    public enum SCROLL_STATE
    {
        wait,
        play,
    }

    float timer;

    int verticalCount = 1;
    public float waitTime,
        scrollTime;
    public SCROLL_STATE state;
    int currIndex;

    protected override void OnFrame()
    {
        ProcessToggleState();
        if (state == SCROLL_STATE.play)
            textureOffset = new(1, 1 - (currIndex + Tarq.Mechanism.Vec.Clamp01(timer / scrollTime)) / verticalCount);
    }

    void ProcessToggleState()
    {
        timer += Clock.delta;
        if (timer <= (state == SCROLL_STATE.play ? scrollTime : waitTime))
            return;
        timer = 0;
        state = state == SCROLL_STATE.play ? SCROLL_STATE.wait : SCROLL_STATE.play;
        if (state == SCROLL_STATE.play && ++currIndex >= verticalCount)
            currIndex = 0;
    }
}

/// <summary>Plays the frames of a sheet, which must be square or a single column.</summary>
public sealed class TileUVAnimator : TextureAnimator
{
    public int tile_x = 1,
        tile_y = 1;
    public float fps;
    public int currIndex = -1;

    protected override void OnFrame()
    {
        if (render is not { isActiveAndEnabled: true } || tile_x < 1 || tile_y < 1)
            return;
        int frame = (int)(Clock.time * fps) % (tile_x * tile_y);
        if (frame == currIndex)
            return;
        currIndex = frame;
        if (tile_x == 1)
            UpdateTileLine();
        else if (fps > 0)
            UpdateTile();
    }

    void UpdateTileLine() => textureOffset = new(1, 1 - (float)currIndex / tile_y);

    void UpdateTile() => textureOffset = new(textureScale.X * (currIndex % tile_x), 1 - textureScale.Y * (currIndex / tile_y));
}

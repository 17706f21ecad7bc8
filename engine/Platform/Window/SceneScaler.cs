using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>Renders the scene off screen when it needs a lower resolution. It is then stretched over the window; the canvases stay sharp.</summary>
sealed class SceneScaler(TextureStore textures)
{
    RenderTexture? target;

    WholePicture stretch => field ??= new("uniform sampler2D picture;\nvoid main() { result = vec4(texture(picture, uv).rgb, 1.0); }");

    /// <summary>What to draw the scene into; null for the window itself.</summary>
    /// <param name="isWanted">Also at the window's own resolution.</param>
    public RenderTexture? TargetFor(Vector2 window, bool isWanted) =>
        target = TextureStore.Fit(target, isWanted || Quality.sceneShare < 1 ? window * Quality.sceneShare : default);

    /// <summary>Fills what is bound now.</summary>
    public void Show()
    {
        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();
        stretch.Begin();
        stretch.Take(0, "picture", textures.Get(target!));
        stretch.Draw();
        Rlgl.EnableColorBlend();
    }
}

/// <summary>A driver for a picture with a second, tinted texture over it: the tail.</summary>
public abstract class TailDriver : ShaderDriver
{
    float MainBrightness = 1;
    Color TailColorTint = Color.white;
    float TailBrightness = 1;

    protected override void OnFrame()
    {
        Set("_MainBrighten", MainBrightness);
        Set("_TailTint", TailColorTint);
        Set("_TailBrighten", TailBrightness);
    }
}

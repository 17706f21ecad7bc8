/// <summary>A driver for a picture with a second, tinted texture over it: the tail.</summary>
public abstract class TailDriver : ShaderDriver
{
    public float MainBrightness = 1;
    public Color TailColorTint = Color.white;
    public float TailBrightness = 1;

    public float MainBrighten
    {
        get => GetFloat("_MainBrighten");
        set => Set("_MainBrighten", value);
    }
    public Color TailTint
    {
        get => GetColor("_TailTint");
        set => Set("_TailTint", value);
    }
    public float TailBrighten
    {
        get => GetFloat("_TailBrighten");
        set => Set("_TailBrighten", value);
    }

    protected override void OnFrame()
    {
        MainBrighten = MainBrightness;
        TailTint = TailColorTint;
        TailBrighten = TailBrightness;
    }
}

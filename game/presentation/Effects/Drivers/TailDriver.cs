/// <summary>A driver for a picture with a second, tinted texture over it: the tail.</summary>
public abstract class TailDriver : ShaderDriver
{
    float MainBrightness = 1;
    Color TailColorTint = Color.white;
    float TailBrightness = 1;

    float MainBrighten
    {
        get => GetFloat("_MainBrighten");
        set => Set("_MainBrighten", value);
    }
    Color TailTint
    {
        get => GetColor("_TailTint");
        set => Set("_TailTint", value);
    }
    float TailBrighten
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

/// <summary>A bar with its number; its parts change colour together.</summary>
public class BarGraph : UIBase
{
    public Text? text_Value;
    public Slider? slider;

    public float value => slider?.value ?? 0;

    public void SetValue(float min, float max, float value)
    {
        if (slider == null)
        {
            Engine.Log.Error($"slider is null : {name}");
            return;
        }
        slider.minValue = min;
        slider.maxValue = max;
        slider.value = value;
        if (text_Value != null) text_Value.text = value.ToString("0", System.Globalization.CultureInfo.InvariantCulture);
    }

    public void SetColor(ColorSetter.State state)
    {
        ColorSetter.SetColor(text_Value?.gameObject, state);
        ColorSetter.SetColor(slider?.fillRect?.gameObject, state);
        ColorSetter.SetColor(slider?.handleRect?.gameObject, state);
    }
}

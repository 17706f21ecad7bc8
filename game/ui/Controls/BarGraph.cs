/// <summary>A bar with its number.</summary>
public abstract class NumberedBar : UIBase
{
    public Slider? slider;
    protected abstract Text? label { get; }

    public float value => slider?.value ?? 0;

    public void SetValue(float min, float max, float value)
    {
        if (slider == null)
        {
            Tarq.UI.Log.Error("slider is null : {0}", name);
            return;
        }
        // The limits go first, because a slider that clamps would cut the new value to the old
        // range: 50 would become 10 if the maximum were still 10.
        slider.minValue = min;
        slider.maxValue = max;
        slider.value = value;
        // Shows the value as passed in, rounded to a whole number: 12.7 reads 13.
        UIUtil.SetText(label, value.ToString("0"));
    }
}

/// <summary>Its parts change colour together. No layout uses it yet.</summary>
public class BarGraph : NumberedBar
{
    public Text? text_Value;
    protected override Text? label => text_Value;

    public void SetColor(ColorSetter.State state)
    {
        // Each part needs a ColorSetter of its own; parts without one keep their colours.
        ColorSetter.SetColor(text_Value?.gameObject, state);
        ColorSetter.SetColor(slider?.fillRect?.gameObject, state);
        ColorSetter.SetColor(slider?.handleRect?.gameObject, state);
    }
}

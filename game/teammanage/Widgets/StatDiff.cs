namespace TeamManage;

/// <summary>A gain in green, a loss in red, nothing for no difference.</summary>
public sealed class StatDiff : UIBase
{
    public Text label_Up = null!,
        label_Down = null!;

    public void Apply(int diff)
    {
        label_Up.text = diff > 0 ? $"+{diff:n0}" : "";
        label_Down.text = diff < 0 ? $"{diff:n0}" : "";
    }
}

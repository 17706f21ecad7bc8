/*
 * Carries the colour numbers and ids of a label's text effects for one state, and offers static
 * helpers that put effects on objects. The helpers work from their arguments alone and read none
 * of the fields. Each gets or adds its component, then overwrites its settings, so repeated calls
 * don't stack effects.
 */
namespace Tarq.UI;

/// <summary>A set of text effects for one state of a label.</summary>
public class TextSetUnit
{
    public enum TextEffect
    {
        None = 0,
    }

    public State mState;
    int mID;
    public int mColor;
    int[] mGradientColor = new int[2];
    public bool mCustom;
    public int mCustomState;

    public int color => mColor;

    /// <summary>The set is carried, not shown.</summary>
    public void Set(GameObject target) { }

    // Nothing in the game uses these.
    public int registID => mID;
    /// <summary>
    /// The numbers become floats, so those above 16777216 may lose their last digits.
    /// </summary>
    public Vector2 gradiantColor => new(mGradientColor[0], mGradientColor[1]);

    public void SetTID(int tid) => mID = tid;

    /// <summary>
    /// Takes the registered colour's number; a replaces that colour's alpha.
    /// </summary>
    public static void ApplyShadow(GameObject target, int color, float x, float y, float a)
    {
        var shadow = target.GetOrAdd<Shadow>();
        (shadow.style, shadow.distance, shadow.color) = (ShadowStyle.Three, new(x, y), ColorRegister.GetColor(color).WithAlpha(a));
    }

    public static void ApplyGradient(GameObject target, int x, int y, float offset, GradientBlend blend, GradientType type)
    {
        var gradient = UIUtil.SetGradient(target.GetOrAdd<Gradient>(), x, y)!;
        (gradient.blend, gradient.offset, gradient.type) = (blend, offset, type);
    }

    public TextEffect mEffect;

    /// <summary>
    /// The alpha goes into the colour here, because the overload it calls doesn't read a.
    /// </summary>
    public static void ApplyOutLine(GameObject target, int color, float x, float y, float a) =>
        ApplyOutLine(target, ColorRegister.GetColor(color).WithAlpha(a), x, y, a);

    /// <summary>The colour brings its own alpha.</summary>
    static void ApplyOutLine(GameObject target, Color color, float x, float y, float a)
    {
        var outline = target.GetOrAdd<Outline>();
        (outline.distance, outline.color) = (new(x, y), color);
    }
}

/// <summary>A colour of four bytes, as texts name it.</summary>
public sealed class UIColor
{
    byte r { get; set; }
    byte g { get; set; }
    byte b { get; set; }
    public byte a { get; private set; }

    public UIColor()
        : this(0, 0, 0) { }

    public UIColor(int r, int g, int b)
        : this(r, g, b, 255) { }

    UIColor(int r, int g, int b, int a) => Set(r, g, b, a);

    public UIColor(float r, float g, float b)
        : this(r, g, b, 1f) { }

    /// <summary>
    /// Scales 0 to 1 up to 0 to 255 and cuts off the fraction: 0.5 gives 127.5, stored as 127.
    /// </summary>
    UIColor(float r, float g, float b, float a) => Set((int)(r * 255), (int)(g * 255), (int)(b * 255), (int)(a * 255));

    void Set(int r, int g, int b, int a) => (this.r, this.g, this.b, this.a) = (Byte(r), Byte(g), Byte(b), Byte(a));

    /// <summary>
    /// Only the top is capped: 300 becomes 255. A negative number keeps its low eight bits, so -1
    /// becomes 255 too.
    /// </summary>
    static byte Byte(int value) => unchecked((byte)Math.Min(value, 255));

    public static implicit operator Color(UIColor c) => new(c.r / 255f, c.g / 255f, c.b / 255f, c.a / 255f);

    public static implicit operator UIColor(Color c) => new(c.r, c.g, c.b, c.a);

    public static implicit operator string(UIColor c) => c.ToString();

    /// <summary>
    /// Alpha is left out: 255, 128, 0 gives "FF8000".
    /// </summary>
    public override string ToString() => $"{r:X2}{g:X2}{b:X2}";

    /// <summary>
    /// Puts the colour's tag before the text and the closing tag after it, as in "[FF8000]text[-]".
    /// </summary>
    public string ToString(string contents) => $"[{this}]{contents}[-]";

    public string ToString(int stringUID) => ToString(Manage.Utility.GetString(stringUID));
}

partial class ColorRegister
{
    // Nothing in the game uses this.
    public static object? GetFont(ColorSetter.FontStyle style) => null;
}

using System.Globalization;

/// <summary>Lets a text write a word for one and for many: "{0} {0:card/cards}".</summary>
sealed class Plural : IFormatProvider, ICustomFormatter
{
    public static readonly Plural inst = new();

    Plural() { }

    public object? GetFormat(Type? formatType) => formatType == typeof(ICustomFormatter) ? this : null;

    public string Format(string? format, object? arg, IFormatProvider? formatProvider)
    {
        // A number may come as a text, with commas between its thousands.
        if (arg is int or long or string && format?.Split('/') is [var one, var many])
            return arg.ToString() == "1" ? one : many;
        return arg is IFormattable value ? value.ToString(format, CultureInfo.CurrentCulture) : arg?.ToString() ?? "";
    }
}

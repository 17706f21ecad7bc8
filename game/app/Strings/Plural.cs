using System.Globalization;

/// <summary>Lets a text write a word for one and for many: "{0} {0:card/cards}".</summary>
sealed class Plural : IFormatProvider, ICustomFormatter
{
    public static readonly Plural inst = new();

    Plural() { }

    public object? GetFormat(Type? formatType) => formatType == typeof(ICustomFormatter) ? this : null;

    public string Format(string? format, object? arg, IFormatProvider? formatProvider)
    {
        if (arg is int or long && format?.Split('/') is [var one, var many])
            return Convert.ToInt64(arg, CultureInfo.InvariantCulture) == 1 ? one : many;
        return arg is IFormattable value ? value.ToString(format, CultureInfo.CurrentCulture) : arg?.ToString() ?? "";
    }
}

using System.Globalization;

namespace Pylon;

/// <summary>The money in which the store names its prices.</summary>
/// <param name="won">How many won make one of it. The game's price steps are in won.</param>
public sealed record Currency(string code, string symbol, double won, bool hasCents)
{
    static readonly Currency koreanWon = new("KRW", "₩", 1, false),
        dollar = new("USD", "$", 1250, true),
        euro = new("EUR", "€", 1250, true),
        yen = new("JPY", "¥", 8.5, false),
        taiwanDollar = new("TWD", "NT$", 40, false);

    static readonly string[] euroCountries = "AT BE CY DE EE ES FI FR GR HR IE IT LT LU LV MT NL PT SI SK".Split(' ');

    /// <summary>That of the user's country, or of his language where the system names no country.</summary>
    public static Currency current =>
        Host.platform?.region is { Length: > 0 } region ? OfCountry(region) : OfLanguage(Option.Language.player);

    static Currency OfCountry(string country) =>
        country switch
        {
            "KR" => koreanWon,
            "JP" => yen,
            "TW" => taiwanDollar,
            _ => euroCountries.Contains(country) ? euro : dollar,
        };

    static Currency OfLanguage(Option.Language.Type language) =>
        language switch
        {
            Option.Language.Type.KOR => koreanWon,
            Option.Language.Type.JPN => yen,
            Option.Language.Type.CHI => taiwanDollar,
            Option.Language.Type.SPA => euro,
            _ => dollar,
        };

    /// <summary>A price as shops write it: 0.99, 140.</summary>
    public double PriceOf(int won) =>
        hasCents ? Math.Ceiling(won / this.won) - 0.01
        : this.won == 1 ? won
        : Math.Ceiling(won / this.won / 10) * 10;

    public string NumberOf(double amount) => amount.ToString(hasCents ? "n2" : "n0", CultureInfo.InvariantCulture);

    public string TextOf(double amount) => symbol + NumberOf(amount);
}

using System.Globalization;

/// <summary>The words of a developer command. Client and server read it alike.</summary>
public sealed class CheatParser(string text)
{
    /// <summary>Two blanks in a row give an empty word.</summary>
    public readonly string[] aryText = text.Split(' ');

    public string readCommand => readString(0);

    /// <summary>The money that the command changes, or null for any other command.</summary>
    public MoneyType? moneyType =>
        readCommand switch
        {
            "/gold" => MoneyType.Gold,
            "/cash" => MoneyType.Cash,
            "/tp" => MoneyType.Training,
            "/pp" => MoneyType.Potential,
            "/mp" => MoneyType.Mileage,
            _ => null,
        };

    /// <summary>Null when the word is missing or no 32-bit number.</summary>
    public int? readInt(int i) =>
        int.TryParse(readString(i), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int number) ? number : null;

    string readString(int i) => i < aryText.Length ? aryText[i] : "";
}

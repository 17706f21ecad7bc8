public readonly record struct Date(int year, int month, int day);

public static class DateUtility
{
    /// <summary>20191206 is 6 December 2019; a shorter number is no date.</summary>
    public static Date GetDateFromEightDightNumber(int number)
    {
        string text = number.ToString();
        return text.Length < 8 ? default : new(int.Parse(text[..4]), int.Parse(text[4..6]), int.Parse(text[6..8]));
    }
}

namespace Tools;

/// <summary>The weather and the hours at which games are played.</summary>
sealed class Surroundings : Topic
{
    /// <summary>How often in a hundred games; degrees from and to. Rain that would stop a game does not occur.</summary>
    static readonly (int chance, int from, int to, Languages name)[] weather =
    [
        (60, 16, 32, new("맑음", "Sunny", "Soleado", "晴れ", "晴朗")),
        (30, 12, 26, new("흐림", "Cloudy", "Nublado", "くもり", "多雲")),
        (10, 10, 20, new("이슬비", "Drizzle", "Llovizna", "小雨", "細雨")),
    ];

    static readonly (int chance, Languages name)[] hours =
    [
        (35, new("낮", "Day", "Día", "昼", "日間")),
        (20, new("저녁", "Evening", "Tarde", "夕方", "黃昏")),
        (45, new("밤", "Night", "Noche", "夜", "夜間")),
    ];

    public override void Write(Output output)
    {
        var table = output.Table("WeatherSetting", 7);
        for (int i = 0; i < weather.Length; i++)
            table.Row(i + 1, weather[i].chance, weather[i].from, weather[i].to, true, "", output.Name(TextId.weather + i, weather[i].name));
        table = output.Table("TimeSetting", 4);
        for (int i = 0; i < hours.Length; i++)
            table.Row(i + 1, hours[i].chance, true, output.Name(TextId.hour + i, hours[i].name));
    }
}

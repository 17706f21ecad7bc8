namespace Season;

/// <summary>Confetti that falls over the whole page for some seconds.</summary>
public sealed class ConfettiUI : Component
{
    /// <summary>In seconds, and in units a second.</summary>
    const float lasts = 7,
        slowest = 170,
        fastest = 300;
    const int count = 110;

    /// <summary>Gold, orange, the two leagues', white and green.</summary>
    static readonly int[] colorTIDs = [20, 28, 13, 14, 1, 17];

    sealed record Piece(RectTransform paper, Vector2 start, float speed, float sway, float spin);

    public GameObject piece = null!;
    readonly List<Piece> pieces = [];
    float time;

    protected override void OnEnabled()
    {
        time = 0;
        while (pieces.Count < count)
            pieces.Add(Make());
        Place();
    }

    /// <summary>Somewhere above the screen, so that the last one comes in when the first has fallen.</summary>
    Piece Make()
    {
        var paper = piece.Copy(transform).GetComponent<Image>()!;
        paper.color = ContentsColorTBL.GetColor(colorTIDs[pieces.Count % colorTIDs.Length]);
        var (screen, speed) = (Host.canvasSize, Chance.Show.Float(slowest, fastest));
        Vector2 start = new(Chance.Show.Float(-0.5f, 0.5f) * screen.X, screen.Y / 2 + Chance.Show.Float(0, speed * lasts - screen.Y));
        return new(paper.rectTransform, start, speed, Chance.Show.Float(10, 40), Chance.Show.Float(120, 400));
    }

    protected override void OnFrame()
    {
        if (time > lasts)
            return;
        time += Clock.delta;
        Place();
    }

    void Place()
    {
        foreach (var (paper, start, speed, sway, spin) in pieces)
        {
            paper.anchoredPosition = start + new Vector2(sway * MathF.Sin(time * 2 + start.X), -speed * time);
            paper.localEulerAngles = new(spin * time, 0, spin * time / 2);
        }
    }
}

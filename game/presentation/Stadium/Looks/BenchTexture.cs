namespace Parks;

/// <summary>A team in its dugout, painted like the crowd: most sit on the bench, some stand.</summary>
static class BenchTexture
{
    /// <summary>Pixels; about 73 of them are a metre.</summary>
    const int width = 1024,
        height = 160,
        seatTop = 122;

    static readonly Color shade = Color.Parse("#1B2038"),
        wood = Color.Parse("#6B4C3A"),
        trousers = Color.Parse("#D8D6DC");

    public static Texture Paint(Color jersey, Color cap, int seed)
    {
        var chance = new ChanceSource();
        chance.Seed(seed);
        using var sketch = new Sketch(width, height, shade);
        sketch.Gradient(0, 0, width, height, Color.Parse("#7A7488"), Color.Parse("#34344E"));
        sketch.Box(0, 22, width, 9, cap);
        sketch.Box(40, 88, width - 80, 16, wood);
        sketch.Box(40, seatTop, width - 80, 8, wood);
        for (float x = 70; x < width - 60; x += chance.Float(44, 76))
        {
            var skin = Color.Parse(Looks.skins[chance.Int(0, Looks.skins.Length)]);
            Player(sketch, x, chance.Int(0, 3) == 0, chance.Float(-3, 3), Color.Lerp(jersey, shade, chance.Float(0, 0.2f)), cap, skin);
        }
        // The roof's shadow.
        sketch.Gradient(0, 0, width, 50, shade.WithAlpha(0.7f), shade.WithAlpha(0));
        return sketch.ToTexture("dugout");
    }

    /// <param name="lean">Pixels that his head is off his middle.</param>
    static void Player(Sketch sketch, float x, bool stands, float lean, Color jersey, Color cap, Color skin)
    {
        float hips = stands ? 94 : seatTop - 2,
            shoulders = hips - 42,
            head = shoulders - 11;
        foreach (int side in new[] { -1, 1 })
        {
            sketch.Box(x + side * (stands ? 7 : 10) - 6, hips - 2, 12, height - hips, trousers, 4);
            sketch.Box(x + side * 18 - 4, shoulders + 16, 8, 25, skin, 4);
        }
        sketch.Box(x - 22, shoulders, 44, 20, jersey, 8);
        sketch.Box(x - 14, shoulders + 4, 28, 38, jersey, 3);
        sketch.Box(x - 14, shoulders + 4, 6, 38, shade.WithAlpha(0.22f), 2);
        sketch.Box(x - 14, hips - 3, 28, 3, shade);
        sketch.Disc(x + lean, head - 3, 8, cap);
        sketch.Box(x + lean - 7, head - 4, 14, 17, skin, 6);
        sketch.Box(x + lean - 9, head - 6, 18, 4, cap, 2);
    }
}

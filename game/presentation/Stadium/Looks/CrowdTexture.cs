namespace Parks;

/// <summary>Rows of seats, most of them taken, many in the club's colours. Nobody reaches into the next row, which the shader shifts by itself.</summary>
sealed class CrowdTexture(ParkRecipe recipe, Sketch sketch)
{
    /// <summary>Seats in a row, and rows.</summary>
    public const int seats = 32;
    const int cell = 32;

    static readonly Color shade = Color.Parse("#2A2E50");
    static readonly Color[] skins = Colors("#E8B694 #D9A07A #B97A56 #9B5A3C #6E4230");
    static readonly Color[] hairs = Colors("#241A1E #241A1E #4A3024 #8A6238 #B8B2AC");
    static readonly Color[] shirts = Colors("#F0EAE2 #E4DCD8 #6F94D8 #44548C #C8605A #9A9FBC #2F3654 #E0BC70 #5A9488");

    readonly ChanceSource chance = recipe.NewChance();
    readonly Color club = Color.Lerp(recipe.clubColor, Color.white, 0.12f);

    static Color[] Colors(string list) => Array.ConvertAll(list.Split(' '), Color.Parse);

    public static Texture Paint(ParkRecipe recipe)
    {
        using var sketch = new Sketch(seats * cell, seats * cell, shade);
        var crowd = new CrowdTexture(recipe, sketch);
        for (int row = 0; row < seats; row++)
            crowd.Row(row * cell);
        return sketch.ToTexture("crowd", Tiling.Both);
    }

    bool OneIn(int count) => chance.Int(0, count) == 0;

    Color AnyOf(params Color[] colors) => colors[chance.Int(0, colors.Length)];

    void Row(float top)
    {
        for (int seat = 0; seat < seats; seat++)
            sketch.Box(seat * cell + 3, top + 15, cell - 6, 17, Color.Lerp(recipe.clubColor, shade, 0.6f), 5);
        for (int seat = 0; seat < seats; seat++)
            if (!OneIn(10))
                Fan((seat + 0.5f) * cell + chance.Int(-3, 4), top);
        sketch.Gradient(0, top + cell - 9, seats * cell, 9, shade.WithAlpha(0), shade.WithAlpha(0.6f));
    }

    /// <summary>Head and shoulders, without eyes or outlines like all people of the game.</summary>
    void Fan(float x, float rowTop)
    {
        // Some sit in the light and some do not: that is what still reads as a crowd when a person is two pixels.
        float dimness = 0.6f * chance.Float(0, 1) * chance.Float(0, 1);
        Color Dim(Color color) => Color.Lerp(color, shade, dimness);
        bool hasCap = OneIn(3);
        var shirt = Dim(chance.Int(0, 10) < 4 ? AnyOf(club, club, club, recipe.secondColor) : AnyOf(shirts));
        var hair = Dim(hasCap ? AnyOf(club, club, recipe.secondColor) : AnyOf(hairs));
        float head = rowTop + chance.Int(1, 6),
            chest = head + 14,
            bottom = rowTop + cell;

        if (OneIn(16))
            sketch.Polygon(Dim(AnyOf(club, recipe.secondColor)), new(x + 8, rowTop + 1), new(x + 25, rowTop + 6), new(x + 8, rowTop + 11));
        sketch.Box(x - 12, chest, 24, bottom - chest, shirt, 6);
        sketch.Box(x - 12, bottom - 6, 24, 6, shirt);
        sketch.Box(x - 12, chest + 3, 5, bottom - chest - 3, shade.WithAlpha(0.25f), 2);
        sketch.Disc(x, head + 6.5f, 6.5f, hair);
        sketch.Box(x - 5.3f, head + 4.5f, 10.6f, 11, Dim(AnyOf(skins)), 4.6f);
        if (hasCap)
            sketch.Box(x - 7, head + 4, 14, 2.6f, hair, 1);
    }
}

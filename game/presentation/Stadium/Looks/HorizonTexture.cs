/*
 * Paints a strip of 4096 by 256 pixels whose channels hold measures, not colours: red marks what
 * is solid, green how near it is and blue how much light it gives. Paint draws the clouds, then
 * one of six landscapes, and turns the sketch into a texture that repeats sideways. Later shapes
 * cover earlier ones, so each landscape runs from far layers to near ones with rising nearness. Y
 * counts down from the top, which is why heights are subtracted from ground. The painters share
 * one sketch and one chance source, so the order of calls decides both what hides what and which
 * draws each one gets.
 */
namespace Parks;

/// <summary>
/// Half of the horizon, with centre field in its middle. It holds no colours: sky.glsl makes them from how near each thing is, and
/// from its lights. From the plate one deck hides the lowest 120 pixels.
/// </summary>
sealed class HorizonTexture(Sketch sketch, ChanceSource chance)
{
    const int width = 4096,
        ground = 256,
        middle = width / 2;

    public static Texture Paint(ParkRecipe recipe)
    {
        using var sketch = new Sketch(width, ground, Color.black);
        // ParkTextures runs this on a worker thread while it draws from its own source, so this
        // painter asks the recipe for a separate one.
        var horizon = new HorizonTexture(sketch, recipe.NewChance());
        horizon.LowClouds();
        horizon.Landscape(recipe.backdrop);
        return sketch.ToTexture("horizon", Tiling.Sideways, Mipmaps.None);
    }

    /// <summary>
    /// The 1 in red sets land and buildings apart from clouds, which leave red at 0. Painters also
    /// shade by lowering nearness, so a base value needs room below it: Town takes off up to 0.17.
    /// </summary>
    static Color Solid(float nearness, float light = 0) => new(1, nearness, light);

    void Landscape(Backdrop kind)
    {
        // A kind without a case here leaves just the clouds.
        switch (kind)
        {
            case Backdrop.Skyline:
                Town(0.25f, 110, 235, 0.1f);
                Town(0.62f, 70, 205, 0.3f);
                Town(0.9f, 20, 70, 0.25f);
                break;
            case Backdrop.Hills:
                Ridge(0.2f, 175, 45);
                Ridge(0.5f, 130, 40);
                // Hubs lie at y 55 to 85, and the ridge before them peaks no higher than y 86 (256
                // - 130 - 40), so each hub stands clear of it. The nearer ridge comes afterwards
                // and covers the feet.
                for (int i = 0; i < 14; i++)
                    WindTurbine(new(chance.Float(60, width - 60), chance.Float(55, 85)));
                Ridge(0.85f, 70, 30);
                break;
            case Backdrop.Peaks:
                Peaks(0.3f, 170, 250);
                Peaks(0.6f, 110, 175);
                Ridge(0.88f, 60, 25);
                break;
            case Backdrop.Mesas:
                Ridge(0.15f, 110, 20);
                Mesas(0.35f, 215);
                Mesas(0.7f, 170);
                Ridge(0.9f, 35, 12);
                break;
            case Backdrop.Works:
                Ridge(0.15f, 120, 25);
                for (float x = 40; x < width - 60; x += chance.Float(50, 240))
                    Chimney(x, ground - chance.Float(160, 235));
                Town(0.8f, 70, 150, 0.2f);
                break;
            case Backdrop.Harbour:
                Ridge(0.18f, 85, 35);
                Town(0.5f, 15, 70, 0.3f);
                Bridge(middle + 50);
                // A boom reaches from x - 26 to x + 84, which is 110 pixels, so steps of 125 leave
                // 15 between neighbours.
                for (int i = 0; i < 4; i++)
                    Crane(middle - 640 + i * 125);
                break;
        }
    }

    /// <summary>Those that must pass behind the land.</summary>
    void LowClouds()
    {
        // The longest cloud ends 351 pixels after x (0.8 + 0.5 of 270), so stopping 400 before the
        // edge keeps the seam from cutting one.
        for (float x = chance.Float(40, 200); x < width - 400; x += chance.Float(330, 520))
        {
            float y = chance.Float(30, 95),
                length = chance.Float(150, 270);
            var light = new Color(0, 0, chance.Float(0.45f, 0.75f));
            sketch.Box(x, y, length, 14, light, 7);
            sketch.Box(x + length * chance.Float(0.1f, 0.45f), y - 12, length * 0.45f, 14, light, 7);
            sketch.Box(x + length * chance.Float(0.5f, 0.8f), y + 12, length * 0.5f, 12, light, 6);
        }
    }

    void Town(float nearness, float lowest, float highest, float litShare)
    {
        // The step comes on top of the width added at the end of the loop: below 0 houses overlap,
        // above 0 a gap shows the layer behind.
        for (float x = 0; x < width - 24; x += chance.Float(-4, 14))
        {
            // The last house is cut to end exactly at the texture's edge.
            float wide = Math.Min(chance.Float(26, 58), width - x),
                rank = chance.Float(0, 1),
                near = nearness + chance.Float(-0.07f, 0.07f);
            // Squaring makes low houses common and towers rare: between 110 and 235, a rank of 0.5
            // gives a height of about 141, not 172.
            float roof = ground - float.Lerp(lowest, highest, rank * rank);
            sketch.Box(x, roof, wide, ground, Solid(near));
            sketch.Box(x + wide * 0.72f, roof, wide * 0.28f, ground, Solid(near - 0.1f));
            if (rank > 0.6f)
                sketch.Box(x + wide * 0.22f, roof - 8, wide * 0.56f, 9, Solid(near));
            // The mast starts 20 above the roof and ends inside the block drawn just before, which
            // every rank above 0.85 also has. With a highest of 235 its tip is at y 1, so taller
            // towns would lose it.
            if (rank > 0.85f)
                sketch.Box(x + wide / 2 - 1, roof - 20, 2, 14, Solid(near));
            // Windows of far towns are dimmer: nearness 0.25 scales their light by 0.475, 0.9 by
            // 0.93.
            for (float y = roof + 6; y < ground - 6; y += 8)
            for (float window = x + 4; window < x + wide - 6; window += 7)
                if (chance.value < litShare)
                    sketch.Box(window, y, 3.5f, 3.5f, Solid(near, chance.Float(0.25f, 0.9f) * (0.3f + nearness * 0.7f)));
            x += wide;
        }
    }

    /// <summary>Of waves that fit the width, so that its ends meet.</summary>
    void Ridge(float nearness, float height, float swing)
    {
        float phase = chance.Float(0, 100);
        // A whole number of waves gives the same value at x = 0 and x = width, whatever the phase;
        // a fraction would leave a step at the seam.
        float Wave(int x, int waves) => MathF.Sin(waves * (x * MathF.Tau / width + phase));
        List<Vector2> outline = [new(width, ground), new(0, ground)];
        // The three weights add up to 1, so the crest stays within height plus or minus swing. The
        // step must divide the width for the last point to fall on the edge.
        for (int x = 0; x <= width; x += 8)
            outline.Add(new(x, ground - height - swing * (0.45f * Wave(x, 5) + 0.4f * Wave(x, 11) + 0.15f * Wave(x, 23))));
        sketch.Polygon(Solid(nearness), [.. outline]);
    }

    /// <summary>Each has a lighter side, and the high ones snow.</summary>
    void Peaks(float nearness, float lowest, float highest)
    {
        const float snowLine = 190;
        // The widest reach is 250 * 1.3 = 325, so a margin of 330 keeps each foot inside the
        // texture. A higher peak needs a wider margin.
        for (float x = 330; x < width - 330; x += chance.Float(130, 300))
        {
            float height = chance.Float(lowest, highest),
                reach = height * chance.Float(1.05f, 1.3f);
            // Across is in shares of reach and down in shares of height, from 0 at the summit to 1
            // at the ground. The flanks run where both are equal, so a point with across smaller
            // than down lies inside the mountain, as the snow's points do.
            Vector2 At(float across, float down) => new(x + across * reach, ground - height * (1 - down));
            sketch.Polygon(Solid(nearness), At(0, 0), At(1, 1), At(-1, 1));
            sketch.Polygon(Solid(nearness - 0.13f), At(0, 0), At(1, 1), At(0.3f, 1), At(0.02f, 0.55f), At(0.08f, 0.3f));
            if (height > snowLine)
                sketch.Polygon(
                    Solid(0, 0.12f),
                    At(0, 0.01f),
                    At(0.21f, 0.22f),
                    At(0.11f, 0.18f),
                    At(0.05f, 0.27f),
                    At(-0.04f, 0.18f),
                    At(-0.18f, 0.2f)
                );
        }
    }

    void Mesas(float nearness, float highest)
    {
        // The foot spreads 80 to the left and 100 to the right of the top, which is up to 260
        // wide, so these bounds keep it inside the texture.
        for (float left = chance.Float(80, 200); left < width - 380; left += chance.Float(120, 380))
        {
            // The right flank ends 94 below the top. The lowest top is 0.75 of highest, so a
            // highest under about 126 would push that flank below the ground.
            float right = left + chance.Float(30, 260),
                top = ground - chance.Float(0.75f, 1) * highest,
                scree = top + 50;
            // Both polygons take these same points, so the shaded part ends exactly on the
            // outline.
            Vector2[] sunnySide = [new(right, top + 3), new(right + 8, scree), new(right + 60, scree + 44)];
            sketch.Polygon(
                Solid(nearness),
                [
                    new(left - 80, ground),
                    new(left - 50, scree + 40),
                    new(left - 6, scree),
                    new(left, top),
                    .. sunnySide,
                    new(right + 100, ground),
                ]
            );
            sketch.Polygon(
                Solid(nearness - 0.12f),
                [new(float.Lerp(left, right, 0.7f), top + 2), .. sunnySide, new(float.Lerp(left, right, 0.8f), scree)]
            );
            // The next gap is counted from this right edge, so tops never overlap, though their
            // feet may.
            left = right;
        }
    }

    void WindTurbine(Vector2 hub)
    {
        float turn = chance.Float(0, 2);
        sketch.Line(hub, hub with { Y = ground }, 2.5f, Solid(0.5f));
        for (int blade = 0; blade < 3; blade++)
            sketch.Line(hub, hub + Vector2.Transform(new(26, 0), Matrix3x2.CreateRotation(turn + blade * MathF.Tau / 3)), 2, Solid(0.5f));
    }

    void Chimney(float x, float top)
    {
        // Painted before the town of its landscape, whose houses then cover the foot.
        sketch.Polygon(Solid(0.6f), new(x - 9, ground), new(x - 4, top), new(x + 4, top), new(x + 9, ground));
        sketch.Box(x - 5, top + 10, 10, 6, Solid(0.35f));
        sketch.Disc(x, top + 3, 1.8f, Solid(0.6f, 1));
    }

    void Crane(float x)
    {
        // Boom is a height in the picture, counted from the top, while gauge is the distance
        // between the legs.
        const float nearness = 0.75f,
            boom = 118,
            gauge = 34;
        var steel = Solid(nearness);
        var mast = new Vector2(x + 30, 72);
        sketch.Line(new(x, ground), new(x, boom - 6), 4, steel);
        sketch.Line(new(x + gauge, ground), new(x + gauge, boom - 6), 4, steel);
        sketch.Line(new(x, 190), new(x + gauge, 140), 2.5f, steel);
        sketch.Line(new(x - 26, boom), new(x + 84, boom), 6, steel);
        sketch.Line(mast, mast with { Y = boom }, 3, steel);
        sketch.Line(mast, new(x - 24, boom), 1.6f, steel);
        sketch.Line(mast, new(x + 80, boom), 1.6f, steel);
        sketch.Disc(mast.X, mast.Y - 2, 2, Solid(nearness, 1));
    }

    void Bridge(float left)
    {
        const float nearness = 0.68f,
            approach = 230,
            span = 330,
            deck = 190,
            top = 66;
        const float length = span + 2 * approach;
        sketch.Box(left, deck, length, 7, Solid(nearness));
        foreach (float pylon in new[] { left + approach, left + approach + span })
        {
            sketch.Line(new(pylon, ground), new(pylon, top), 8, Solid(nearness));
            // The outermost stays land 6 * 26 = 156 from their pylon. That is less than half the
            // span of 330, so the two fans do not meet, and less than the approach, so they end on
            // the deck.
            for (int stay = -6; stay <= 6; stay++)
                sketch.Line(new(pylon, top + 40 - Math.Abs(stay) * 6), new(pylon + stay * 26, deck), 1.3f, Solid(0.6f, 0.3f));
            sketch.Disc(pylon, top, 2.2f, Solid(nearness, 1));
        }
        for (float lamp = left + 10; lamp < left + length; lamp += 18)
            sketch.Disc(lamp, deck - 1, 1.5f, Solid(nearness, 1));
    }
}

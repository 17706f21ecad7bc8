/*
 * Paints the pictures that the park's meshes carry, all within the constructor, and keeps them in
 * readonly fields. The crowd and the horizon are painted on worker threads while the constructor's
 * own thread paints the rest, and the constructor returns only when both are done. Each painter
 * makes a sketch, draws from back to front and disposes of the sketch once the texture is made.
 * Those that repeat are laid out so that opposite edges join. Concourse, Houses and Land draw from
 * one chance source in that order, so another draw in one changes what the later ones get.
 */
namespace Parks;

/// <summary>Paints the textures of a park. Their sides are powers of two, which software drawing repeats fastest.</summary>
sealed class ParkTextures
{
    static readonly Color night = Color.Parse("#0C1626"),
        lamplight = Color.Parse("#FFD596");

    /// <summary>
    /// Set before any painter runs, since most of them read it.
    /// </summary>
    readonly ParkRecipe recipe;
    /// <summary>
    /// Used on the constructor's thread alone; the two jobs receive the recipe instead.
    /// </summary>
    readonly ChanceSource chance;

    public readonly Texture crowd,
        horizon,
        cutOuts,
        screen,
        ribbon,
        concourse,
        facade,
        bench,
        houses,
        land;

    public ParkTextures(ParkRecipe recipe)
    {
        (this.recipe, chance) = (recipe, recipe.NewChance());
        // These two take longest and need no fonts, which belong to the main thread.
        var crowdJob = Task.Run(() => CrowdTexture.Paint(recipe));
        var horizonJob = Task.Run(() => HorizonTexture.Paint(recipe));
        // Null when no mark loads for the club; Screen then leaves its coloured side empty.
        var mark = Assets.Load<Texture>($"Texture/TeamMark/TeamMark256/{recipe.club}_256")?.image;
        cutOuts = CutOuts.Paint(recipe, mark);
        screen = Screen(mark);
        ribbon = Ribbon();
        concourse = Concourse();
        facade = Facade();
        bench = EmptyBench();
        houses = Houses();
        land = Land();
        // Result blocks until the job ends, and throws here if the job failed.
        crowd = crowdJob.Result;
        horizon = horizonJob.Result;
    }

    /// <summary>
    /// A share of 0 keeps the colour and 1 gives night.
    /// </summary>
    static Color Darker(Color color, float share) => Color.Lerp(color, night, share);

    /// <summary>What the video board shows until a match hangs its display before it.</summary>
    Texture Screen(SpriteImage? mark)
    {
        using var sketch = new Sketch(1024, 384, night);
        sketch.Gradient(0, 0, 300, 384, recipe.clubColor, Darker(recipe.clubColor, 0.5f));
        if (mark != null)
            sketch.Image(mark, 22, 64, 256);
        sketch.Text(recipe.name, 662, 104, 76, Color.Parse("#EEF3FA"), 660);
        for (int inning = 1; inning <= 9; inning++)
        {
            // Innings 1 to 9 start at 336 to 920, each box being 65 wide with a gap of 8, so the
            // grid ends at 985 of 1024 and stays clear of the coloured side.
            float left = 263 + inning * 73;
            sketch.Text($"{inning}", left + 35, 176, 34, Color.Parse("#8DA4C0"));
            for (int team = 0; team < 2; team++)
                sketch.Box(left, 192 + team * 86, 65, 78, Color.Parse("#1E3350"), 8);
        }
        return sketch.ToTexture("screen", mipmaps: Mipmaps.Blended);
    }

    Texture Ribbon()
    {
        using var sketch = new Sketch(512, 64, recipe.clubColor);
        sketch.Text(recipe.club, 160, 47, 44, recipe.secondColor, 260);
        // Draws three arrows, at 330, 386 and 442; the last ends at 484, short of the edge where
        // the picture repeats.
        for (int x = 330; x < 490; x += 56)
            sketch.Polygon(recipe.secondColor.WithAlpha(0.8f), new(x, 18), new(x + 42, 32), new(x, 46));
        return sketch.ToTexture("ribbon", Tiling.Sideways);
    }

    /// <summary>Lit openings behind the last row, with people in them.</summary>
    Texture Concourse()
    {
        Color wall = Color.Parse("#1B2240"),
            dusk = Color.Parse("#3A3054"),
            figure = Color.Parse("#232544");
        using var sketch = new Sketch(512, 128, wall);
        // Openings are 104 wide and 128 apart, so the 12 pixels of wall at either edge join into
        // the same gap of 24 when the picture repeats.
        for (int left = 12; left < 512; left += 128)
        {
            // The third opening, at 268, is always dim; the others vary.
            float dimness = left / 128 == 2 ? 0.6f : chance.Float(0.1f, 0.35f);
            sketch.Gradient(
                left,
                44,
                104,
                70,
                Color.Lerp(lamplight, dusk, dimness),
                Color.Lerp(Color.Parse("#E08A5C"), dusk, dimness + 0.15f)
            );
            for (int i = 0; i < 3; i++)
            {
                float x = left + chance.Float(12, 92),
                    head = chance.Float(72, 80);
                sketch.Disc(x, head, 6, figure);
                sketch.Box(x - 10, head + 7, 20, 44, figure, 7);
            }
        }
        // Figures reach at least to y 123, past the opening's lower edge at 114, so this strip
        // must come last to cut them off at the floor.
        sketch.Box(0, 112, 512, 16, wall);
        return sketch.ToTexture("concourse", Tiling.Sideways);
    }

    /// <summary>One arch of the outer wall.</summary>
    Texture Facade()
    {
        var glass = Color.Parse("#262A48");
        using var sketch = new Sketch(128, 256, recipe.stone);
        // The radius is half the width, which rounds the top into a full arch. The box runs on to
        // y 310, so its lower round corners fall outside the picture; the glass below works alike.
        sketch.Box(26, 70, 76, 240, Color.Lerp(recipe.stone, Color.white, 0.2f), 38);
        sketch.Box(32, 76, 64, 240, glass, 32);
        sketch.Gradient(32, 130, 64, 126, glass, lamplight);
        sketch.Box(62, 76, 4, 180, recipe.stone);
        sketch.Box(0, 16, 128, 12, Color.Lerp(recipe.stone, Color.white, 0.3f));
        sketch.Box(0, 244, 128, 12, Darker(recipe.stone, 0.3f));
        return sketch.ToTexture("facade", Tiling.Both);
    }

    /// <summary>A match replaces it with one on which its team sits.</summary>
    static Texture EmptyBench()
    {
        using var sketch = new Sketch(16, 128, night);
        // Nothing varies sideways, so 16 pixels of width are enough.
        sketch.Gradient(0, 0, 16, 128, Color.Parse("#8A7468"), Color.Parse("#1B2038"));
        sketch.Box(0, 72, 16, 30, Color.Parse("#4E3830"));
        return sketch.ToTexture("bench");
    }

    /// <summary>Eight floors of eight windows.</summary>
    Texture Houses()
    {
        using var sketch = new Sketch(128, 128, Color.Parse("#74748C"));
        // Columns come from the remainder and rows from the division: window 19 is in column 3 of
        // row 2, at (52, 36). The margin of 4 makes equal gaps across the repeat. On average one
        // in three is lit.
        for (int i = 0; i < 64; i++)
            sketch.Box(i % 8 * 16 + 4, i / 8 * 16 + 4, 8, 8, Color.Parse(chance.Int(0, 3) == 0 ? "#FFE2A0" : "#484C6C"));
        return sketch.ToTexture("houses", Tiling.Both);
    }

    /// <summary>Four blocks of gardens and roofs between streets, as seen from the air.</summary>
    Texture Land()
    {
        string[] roofs = ["#8A8490", "#8E6458", "#6E7488", "#A09488"];
        var ground = Color.Parse(recipe.backdrop == Backdrop.Mesas ? "#9A7A58" : "#3F6E4A");
        float builtShare = recipe.backdrop is Backdrop.Hills or Backdrop.Peaks or Backdrop.Mesas ? 0.1f : 0.6f;
        using var sketch = new Sketch(512, 512, Color.Parse("#565A6A"));
        for (int block = 0; block < 4; block++)
        {
            // A block covers 14 to 242 of its 256 pixels. The streets are thus 28 wide, also where
            // the texture meets its own copy.
            int blockX = block % 2 * 256 + 14,
                blockY = block / 2 * 256 + 14;
            sketch.Box(blockX, blockY, 228, 228, ground, 18);
            for (int lot = 0; lot < 16; lot++)
            {
                // The last lot starts 171 into the block and is at most 44 wide, so roofs stay
                // inside the 228.
                float x = blockX + 12 + lot % 4 * 53,
                    y = blockY + 12 + lot / 4 * 53,
                    width = chance.Float(30, 44),
                    depth = chance.Float(28, 42);
                // An unbuilt lot gets a round patch of green instead, about nine in ten lots where
                // builtShare is 0.1.
                if (chance.value > builtShare)
                {
                    sketch.Disc(x + 20, y + 20, width / 2.6f, Darker(ground, 0.25f));
                    continue;
                }
                // The shadow comes first, so that the roof covers all but its left and lower
                // edges. The half tint at the end gives the roof two slopes.
                sketch.Box(x - 5, y + 5, width, depth, Darker(ground, 0.5f));
                sketch.Box(x, y, width, depth, Color.Parse(roofs[chance.Int(0, roofs.Length)]));
                sketch.Box(x, y, width / 2, depth, night.WithAlpha(0.15f));
            }
        }
        return sketch.ToTexture("land", Tiling.Both);
    }
}

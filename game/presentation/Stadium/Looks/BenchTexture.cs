/*
 * Paints the picture that fills the back of a dugout. Paint lays down the wall, a stripe in the
 * club's colour and the bench, then up to sixteen people from left to right, and the roof's shadow
 * last so that it darkens them too. Body draws one person below the neck and returns the shoulder
 * height, from which Paint places the Head. Heights count downwards from the top edge, so a
 * smaller y is higher.
 */
using Bodies;

namespace Parks;

/// <summary>A team in its dugout, painted like the crowd: most sit on the bench, some stand.</summary>
static class BenchTexture
{
    /// <summary>Pixels; about 73 of them are a metre.</summary>
    const int width = 1024,
        height = 160,
        seatTop = 122,
        mostPeople = 16;

    static readonly Color shade = Color.Parse("#1B2038"),
        wood = Color.Parse("#6B4C3A"),
        trousers = Color.Parse("#D8D6DC"),
        gold = Color.Parse("#F2C75C");

    public static Texture Paint(Wardrobe.Club club, bool isHome, Looks[] people)
    {
        var jersey = club.Cloth(isHome);
        using var sketch = new Sketch(width, height, shade);
        sketch.Gradient(0, 0, width, height, Color.Parse("#7A7488"), Color.Parse("#34344E"));
        sketch.Box(0, 22, width, 9, club.main);
        sketch.Box(40, 88, width - 80, 16, wood);
        sketch.Box(40, seatTop, width - 80, 8, wood);
        // People beyond the sixteenth are left out. With nobody at all the loop never runs, so the
        // division by count is not reached and the bench stays empty.
        int count = Math.Min(people.Length, mostPeople);
        for (int i = 0; i < count; i++)
        {
            var man = people[i];
            // Each trait passes its own number to Pick, so that one man's place, shade and posture
            // need not go together.
            float Between(uint pace, float least, float most) => float.Lerp(least, most, man.Pick(pace, 100) / 100f);
            // Each man has an equal slot and stands near its middle, which keeps neighbours apart.
            // With 16 people a slot is 884 / 16, about 55 pixels, and a share of 0.5 puts the
            // first at about 98.
            float x = 70 + (width - 140) * (i + Between(0x85EBCA6B, 0.3f, 0.7f)) / count;
            var ownJersey = Color.Lerp(jersey, shade, Between(0xC2B2AE35, 0, 0.2f));
            bool stands = man.Pick(0x165667B1, 3) == 0;
            float shoulders = Body(sketch, x, stands, ownJersey, Color.Parse(Looks.skins[man.skin - 1]));
            Head(sketch, x + Between(0x9159015B, -3, 3), shoulders - 11, man, club);
        }
        // The roof's shadow.
        sketch.Gradient(0, 0, width, 50, shade.WithAlpha(0.7f), shade.WithAlpha(0));
        return sketch.ToTexture("dugout");
    }

    /// <returns>The height of his shoulders.</returns>
    static float Body(Sketch sketch, float x, bool stands, Color jersey, Color skin)
    {
        // Sitting gives hips at 120 and shoulders at 78; standing gives 94 and 52.
        float hips = stands ? 94 : seatTop - 2,
            shoulders = hips - 42;
        foreach (int side in new[] { -1, 1 })
        {
            // The length follows from the hips, so the legs end at 158 in both postures.
            sketch.Box(x + side * (stands ? 7 : 10) - 6, hips - 2, 12, height - hips, trousers, 4);
            sketch.Box(x + side * 18 - 4, shoulders + 16, 8, 25, skin, 4);
        }
        sketch.Box(x - 22, shoulders, 44, 20, jersey, 8);
        sketch.Box(x - 14, shoulders + 4, 28, 38, jersey, 3);
        sketch.Box(x - 14, shoulders + 4, 6, 38, shade.WithAlpha(0.22f), 2);
        sketch.Box(x - 14, hips - 3, 28, 3, shade);
        return shoulders;
    }

    /// <param name="y">Where his cap ends.</param>
    static void Head(Sketch sketch, float x, float y, Looks man, Wardrobe.Club club)
    {
        // Skin and hair colours are numbered from 1, hence the subtraction; a 0 would fall outside
        // the array.
        Color skin = Color.Parse(Looks.skins[man.skin - 1]),
            hair = Color.Parse(Looks.hairs[man.hairColor - 1]);
        // Reads the first character, so the hair text must not be empty.
        int longHair = man.hair[0] == '3' ? 20 : 8;
        // Order matters from here: the face covers the middle of the hair and the lower part of
        // the cap, and the cap's edge comes last, over the forehead.
        sketch.Box(x - 9, y - 4, 18, longHair, hair, 3);
        sketch.Disc(x, y - 3, 8, club.main);
        sketch.Box(x - 7, y - 4, 14, 17, skin, 6);
        if (man.beard is "full" or "short" or "strap")
            sketch.Box(x - 7, y + 6, 14, 8, hair, 4);
        else if (man.beard == "goatee")
            sketch.Box(x - 3, y + 9, 6, 5, hair, 2);
        else if (man.beard is "moustache" or "horseshoe")
            sketch.Box(x - 4, y + 6.5f, 8, 2, hair, 1);
        // The test for shades on the cap applies to both trinkets. Anyone without something before
        // his eyes gets two small dark marks instead.
        if (man.trinket is Trinket.Glasses or Trinket.Shades && !man.hasShadesOnCap)
            sketch.Box(x - 7, y + 0.5f, 14, 3, shade, 1);
        else
            foreach (int side in new[] { -1, 1 })
                sketch.Box(x + side * 3 - 1, y + 1, 2, 1.6f, Color.Lerp(skin, shade, 0.7f));
        if (man.trinket == Trinket.Chain)
            sketch.Box(x - 5, y + 13, 10, 1.5f, gold);
        sketch.Box(x - 9, y - 6, 18, 4, club.second, 2);
    }
}

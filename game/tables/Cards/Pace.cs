/// <summary>
/// Each trait of people walks round a circle of its own from one man's number to the next, so that neighbours differ in all traits. Any
/// large odd numbers would do for these steps; with others everybody would look different.
/// </summary>
public static class Pace
{
    public const uint head = 0x6A09E667,
        nose = 0x3C6EF373,
        lids = 0x2545F491,
        lips = 0x27D4EB2F,
        mood = 0xA54FF53B,
        eyeColor = 0x629A292B,
        beard = 0x1F83D9AB,
        style = 0x9B05688D,
        knot = 0x7F4A7C15,
        hairOnTop = 0x3243F6A9,
        headwear = 0x5BE0CD19,
        trinket = 0xCBBB9D5D;

    // How he holds his head on his cards.
    public const uint side = 0x9E3779B1,
        size = 0x9159015B,
        chin = 0x85EBCA6B,
        turn = 0xC2B2AE35,
        nod = 0x165667B1;
}

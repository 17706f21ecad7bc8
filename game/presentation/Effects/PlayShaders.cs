/// <summary>The shaders of what only a play shows: none of it is in the first picture of a match.</summary>
static class PlayShaders
{
    public static readonly Shader ball = new("ball"),
        trail = new("trail"),
        spot = new("mark"),
        ring = new("mark", "RING"),
        dust = new("dust");

    public static void Expect() => Shader.Expect(ball, trail, spot, ring, dust);
}

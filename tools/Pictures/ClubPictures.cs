/*
 * Builds one atlas with a sprite line for each club in Clubs.sides, all cut from the same piece
 * and differing in name and colours.
 */
using System.Text;

namespace Tools;

/// <summary>Pictures that every club has in its own colours.</summary>
sealed class ClubPictures : Topic
{
    public override void Write(Output output) =>
        output.Text(
            "Texture/MainMenu/Player.xml",
            Atlas(c => $"name=\"{c.code}_Player\" from=\"people\" piece=\"hero\" fill=\"{c.color}\" color=\"{c.second}\"")
        );

    /// <summary>
    /// The function returns finished XML attributes, which go in unchanged.
    /// </summary>
    static string Atlas(Func<Club, string> sprite)
    {
        var text = new StringBuilder("<Atlas>\n");
        foreach (var club in Clubs.sides)
            text.Append("  <Sprite ").Append(sprite(club)).Append("/>\n");
        return text.Append("</Atlas>\n").ToString();
    }
}

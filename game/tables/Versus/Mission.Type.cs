/*
 * Numbers the kinds of mission from 1, with Max one past the last.
 */
namespace Versus;

partial class Mission
{
    public enum Type
    {
        PlayCount = 1,
        Win,
        Homerun,
        RBI,
        PStrikeOut,
        Save,
        Max,
    }
}

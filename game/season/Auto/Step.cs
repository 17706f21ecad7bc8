/*
 * Identifies the steps that auto-play moves between through AutoPlayer.Next.
 */
namespace Season.Auto;

public enum Step
{
    None,
    Entry,
    RoundCheck,
    MatchCheck,
    MatchStart,
    MatchDoing,
    MatchResult,
    MatchResultEx,
    NextRound,
}

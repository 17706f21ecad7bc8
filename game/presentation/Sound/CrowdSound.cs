using static EffectSoundType;

namespace Match;

/// <summary>The people in the stands. The home fans fill the park; the visitors' are a small group far away.</summary>
public sealed class CrowdSound(GameSound sound)
{
    /// <summary>Seconds in which one mood gives way to another; the first comes with the picture of the park.</summary>
    const float change = 1,
        opening = 2;

    /// <summary>How loud a routine play is answered.</summary>
    const float routine = 0.5f;

    /// <summary>One of these is always heard.</summary>
    static readonly EffectSoundType[] moods = [CrowdIdle, CrowdIdleFullcount, BurningCrowd];

    void Turn(EffectSoundType mood)
    {
        float seconds = moods.Any(sound.IsPlaying) ? change : opening;
        foreach (var one in moods)
            sound.Fade(one, one == mood, seconds);
    }

    /// <summary>Between two pitches they talk; at a full count they clap in one time.</summary>
    public void Wait(bool isFullCount = false) => Turn(isFullCount ? CrowdIdleFullcount : CrowdIdle);

    /// <summary>A ball in play. A deep one of their own batter brings the home fans to their feet until it comes down.</summary>
    public void FollowBall(bool isHomeBatting, bool isDeep)
    {
        if (isHomeBatting && isDeep)
            Turn(BurningCrowd);
        else
            sound.PlaySound(CrowdGasp, isDeep ? 1 : routine);
    }

    /// <summary>A hit, a strikeout, the last out of an inning. A routine out is worth less, unless they were on their feet.</summary>
    public void Answer(bool isGoodForHome, bool isRoutine = false)
    {
        float share = isRoutine && !sound.IsPlaying(BurningCrowd) ? routine : 1;
        Turn(CrowdIdle);
        sound.PlaySound(isGoodForHome ? CrowdCheerHit_Home : CrowdCheerHit_Away, share);
        if (!isGoodForHome)
            sound.PlaySound(CrowdGroan, share);
    }

    /// <summary>After a home run of their own the home fans stay on their feet until the next batter.</summary>
    public void AnswerHomeRun(bool isHomeBatting)
    {
        Turn(isHomeBatting ? BurningCrowd : CrowdIdle);
        sound.PlaySound(isHomeBatting ? CrowdCheerHomerun_Home : CrowdCheerHomerun_Away);
        if (!isHomeBatting)
            sound.PlaySound(CrowdGroan);
    }

    /// <summary>The batter's fans boo a pitcher who throws to a base, or hits him.</summary>
    public void Boo(bool isHomeBatting) => sound.PlaySound(isHomeBatting ? CrowdJeer_Away : CrowdJeer_Home);

    public void EndGame(int homeLead)
    {
        if (homeLead > 0)
        {
            Turn(BurningCrowd);
            sound.PlaySound(CrowdWin);
        }
        else if (homeLead < 0)
            AnswerHomeRun(false);
    }
}

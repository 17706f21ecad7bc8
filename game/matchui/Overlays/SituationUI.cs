/*
 * Draws runners, outs, count and inning from the shared game info. Apply repaints them in one pass
 * and keeps nothing between calls, so it has to run again whenever the game info changes.
 */
using static Match.UI.Hud;

namespace Match.UI;

/// <summary>Runners, outs and count, and where the layout has them the inning and its half.</summary>
public sealed class SituationUI : Component
{
    const int battingColor = 19,
        waitingColor = 8;

    public List<Image> sprite_Bases = [],
        sprite_Outs = [];
    public Text? label_Count,
        label_Inning;
    public Image? sprite_Top,
        sprite_Bottom;

    public void Apply()
    {
        SetRunners();
        SetOuts(gameInfo.outCount);
        SetCount(gameInfo.ballCount, gameInfo.strikeCount);
        SetNumber(label_Inning, gameInfo.inning);
        // The half being played is opaque in the batting color, and the other is dimmed to 0.4.
        UIUtil.SetAlpha(UIUtil.SetColor(sprite_Top, isTop ? battingColor : waitingColor), isTop ? 1 : 0.4f);
        UIUtil.SetAlpha(UIUtil.SetColor(sprite_Bottom, isTop ? waitingColor : battingColor), isTop ? 0.4f : 1);
    }

    void SetRunners()
    {
        // Images count from 0 and bases from 1, so image 0 is lit by a runner on base 1.
        for (int i = 0; i < sprite_Bases.Count; i++)
            SetFace(sprite_Bases[i], IsOccupied(i + 1) ? "in_score_base_02" : "in_score_base_01");
    }

    static bool IsOccupied(int number)
    {
        // A slot's number is not its base, so the slots are searched; an empty one gives null,
        // which equals no base.
        for (int slot = 0; slot < runnerSlots; slot++)
            if ((int?)FindRunner(slot)?.currentBase == number)
                return true;
        return false;
    }

    /// <summary>The third out has no lamp, and leaves the others as they are.</summary>
    void SetOuts(int outs)
    {
        if (outs > sprite_Outs.Count)
            return;
        for (int i = 0; i < sprite_Outs.Count; i++)
            SetFace(sprite_Outs[i], i < outs ? "in_score_out_02" : "in_score_out_01");
    }

    void SetCount(int balls, int strikes)
    {
        // A count beyond these limits is not written, and the label keeps the last one.
        if (balls <= 4 && strikes <= 3)
            UIUtil.SetText(label_Count, "{0}-{1}", balls, strikes);
    }
}

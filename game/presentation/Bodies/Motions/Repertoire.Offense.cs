using static Bodies.Batting;

namespace Bodies;

public static partial class Repertoire
{
    static Entry[] BattingForm(Side side, string wait, string ready, string hit)
    {
        var swing = Swing();
        return
        [
            new(wait, Stance(), strong: side),
            new(ready, swing.Until(loaded), strong: side),
            new(hit, swing.From(stroke), strong: side),
        ];
    }

    static IEnumerable<Entry> Batters()
    {
        const double squared = .5;
        var (bunt, stance, dodge, stepOut) = (Bunt(), Stance(), Dodge(), StepOut());
        return
        [
            .. BattingForm(Side.R, "Batter_Right_Batting_Wait", "Batter_Right_Batting_Ready", "Batter_Right_BattingZone5_Hit"),
            .. BattingForm(Side.L, "Batter_Left_Batting_Wait", "Batter_Left_Batting_Ready", "Batter_Left_BattingZone5_Hit"),
            .. Zone("swing", (outside, high) => Swing(outside, high).From(stroke)),
            new("bunt_ready", bunt.Until(squared)),
            new("bunt", bunt.From(squared)),
            new("dodge", dodge),
            new("step_out", stepOut),
            .. Borrowed(stance, "take_pitch", "admission", "after_miss"),
            .. Borrowed(stepOut, "step_out_signing", "walked", "struck_out", "dropped_third_strike"),
            Borrowed("hit_by_pitch", dodge),
        ];
    }

    static IEnumerable<Entry> Runners()
    {
        var (lead, stop, runThrough) = (Stances.Ready(-.04, Outfit.Runner), Gaits.Stop(6), Gaits.Stop(8));
        var (feetFirst, headFirst, trot) = (Sliding.FeetFirst(3.6), Sliding.HeadFirst(3.2), Gaits.Loop(3.5));
        return
        [
            new("lead", lead),
            new("lead_off", Gaits.Shuffle(3.4, 1.8)),
            new("second_lead", Gaits.Shuffle(1.5, .7)),
            new("lead_return", Gaits.Stretch(4, 1.1).Turned(-90)),
            new("stop", stop),
            new("run_through", runThrough),
            new("slide_feet_first", feetFirst),
            new("slide_head_first", headFirst),
            new("dive_back", Sliding.HeadFirst(2.5, 6)),
            .. Borrowed(lead, "scrape", "tag_up", "half_way"),
            .. Borrowed(stop, "turn_round", "step_back"),
            .. Borrowed(runThrough, "round_base", "score_cheering"),
            Borrowed("slide_touch", headFirst),
            Borrowed("trot", trot),
        ];
    }
}

/*
 * Builds the named takes for batters and runners, which Repertoire serves as the sets "Batting"
 * and "Running". Batters joins the plain right and left forms with strokes over the strike zone
 * and the acts between pitches, while Runners lists what happens on the bases. BattingForm also
 * makes the forms that Repertoire looks up by name, and adds strokes from the ownStrokes cache
 * when the style has a finish of its own. That cache is filled once per finish, on first use.
 */
using static Bodies.Batting;

namespace Bodies;

public static partial class Repertoire
{
    /// <summary>
    /// The strokes at pitches off the middle, by how a player ends them; what comes before is the same for all. Each stands for a hard
    /// swing too.
    /// </summary>
    static readonly Dictionary<SwingStyle.Finish, Lazy<Entry[]>> ownStrokes = Enum.GetValues<SwingStyle.Finish>()
        .ToDictionary(finish => finish, finish => new Lazy<Entry[]>(() => [.. OwnStrokes(new(finish: finish))]));

    /// <summary>
    /// Yields 17 entries for one style: eight named "swing" and nine named "power". Zone names them
    /// by outside + 1 and then high + 1, so outside 1 and high -1 gives swing_20, and swing_11 is
    /// the middle.
    /// </summary>
    static IEnumerable<Entry> OwnStrokes(SwingStyle style)
    {
        foreach (var stroke in Zone("swing", (outside, high) => Swing(outside, high, style: style).From(Batting.stroke)))
        {
            // The middle of a plain swing is the form's own.
            if (stroke.name != "swing_11")
                yield return stroke;
            // The copy differs only in its name and shares the take. It is made for the middle
            // too, since a form's hit replaces only the plain swing there.
            yield return stroke with
            {
                name = stroke.name.Replace("swing", "power"),
            };
        }
    }

    /// <summary>
    /// Without a stance the wait is the usual one. With no style, or the usual finish, the form has
    /// just three entries; any other finish adds the 17 cached ones, which depend neither on side
    /// nor on stance.
    /// </summary>
    static Entry[] BattingForm(Side side, string wait, string ready, string hit, Stance? stance = null, SwingStyle? style = null)
    {
        var swing = Swing(from: stance, style: style);
        return
        [
            new(wait, (stance ?? Stance.usual).Wait(), strong: side),
            new(ready, swing.Until(loaded), strong: side),
            new(hit, swing.From(stroke), strong: side),
            .. style is { finish: not SwingStyle.Finish.Usual } ? ownStrokes[style.finish].Value : [],
        ];
    }

    static IEnumerable<Entry> Batters()
    {
        // The bunt is cut here: bunt_ready ends at .5 and bunt starts there, so both must use the
        // same value for the pose to carry over.
        const double squared = .5;
        var bunt = Bunt();
        return
        [
            .. BattingForm(Side.R, "Batter_Right_Batting_Wait", "Batter_Right_Batting_Ready", "Batter_Right_BattingZone5_Hit"),
            .. BattingForm(Side.L, "Batter_Left_Batting_Wait", "Batter_Left_Batting_Ready", "Batter_Left_BattingZone5_Hit"),
            .. Zone("swing", (outside, high) => Swing(outside, high).From(stroke)),
            .. Zone("power", (outside, high) => PowerSwing(outside, high).From(stroke)),
            .. Zone("miss", (outside, high) => Miss(outside, high).From(stroke)),
            new("bunt_ready", bunt.Until(squared)),
            new("bunt", bunt.From(squared)),
            new("dodge", Dodge()),
            new("step_out", StepOut()),
            new("step_out_signing", BatterActs.StepOutSigning()),
            new("take_pitch", BatterActs.TakePitch()),
            new("admission", BatterActs.Admission()),
            new("after_miss", BatterActs.AfterMiss()),
            new("walked", BatterActs.Walked()),
            new("struck_out", BatterActs.StruckOut(false)),
            new("dropped_third_strike", BatterActs.DroppedThirdStrike()),
            new("hit_by_pitch", BatterActs.HitByPitch()),
        ];
    }

    static IEnumerable<Entry> Runners()
    {
        // The slides carry their own travel: slide_feet_first is made for a base 3.6 m away, and
        // dive_back for one 2.5 m away at a speed of 6 instead of 7.5.
        return
        [
            new("lead", Stances.Ready(-.04, Outfit.Runner)),
            new("lead_off", Gaits.Shuffle(3.4, 1.8)),
            new("second_lead", Gaits.Shuffle(1.5, .7)),
            new("lead_return", Gaits.Stretch(4, 1.1).Turned(-90)),
            new("stop", Gaits.Stop(6)),
            new("run_through", Gaits.Stop(8)),
            new("run_out", Gaits.RunOut(8)),
            new("slide_feet_first", Sliding.FeetFirst(3.6)),
            new("slide_head_first", Sliding.HeadFirst(3.2)),
            new("dive_back", Sliding.HeadFirst(2.5, 6)),
            new("scrape", Footwork.Scrape()),
            new("tag_up", Footwork.TagUp()),
            new("half_way", Footwork.HalfWay()),
            new("turn_round", Footwork.PullUp(6, -90, 40)),
            new("step_back", Footwork.PullUp(6, 70, 20)),
            new("round_base", Footwork.PullUp(8, 80, 8)),
            new("score_cheering", Footwork.ScoreCheering()),
            new("slide_touch", Footwork.SlideTouch()),
            new("trot", Celebrations.Trot(false)),
        ];
    }
}

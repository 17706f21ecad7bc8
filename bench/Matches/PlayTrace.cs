/*
 * Record takes one sample of ball and people per call and compares it with the state, holder and
 * height left by the call before, which yields the moments, holders and bounces. Time is the
 * number of samples, so it has to be called once for each fixed step. Save draws the collected
 * lists as a PNG, field first and then paths, bounces and the numbered list; ToString gives the
 * same moments as text. Nothing is ever cleared, so one object serves one play.
 */
using System.Numerics;
using Engine;
using Match;
using SkiaSharp;
using Tarq.Mechanism;
using static E_PLAYER_POSITION;
using PlayEngine = Tarq.Mechanism.Instance;

namespace Bench.Matches;

/// <summary>Records one play and draws it from above: the ball white, fielders blue, runners orange, and what happened beside it.</summary>
public sealed class PlayTrace
{
    /// <summary>
    /// A null place means that the ball or person wasn't there in that step. People are indexed by
    /// the number of their role.
    /// </summary>
    sealed record Sample(Vector3? ball, Vector3?[] people, bool isBeforeRewind);

    /// <summary>
    /// A place whose X is NaN belongs to no spot on the field, and the drawing then leaves out its
    /// number.
    /// </summary>
    sealed record Moment(float time, string text, Vector3 place);

    const int fieldWidth = 900,
        listWidth = 380,
        height = 800,
        stepsBetweenDots = 25;
    const float pixelsAMeter = 5.2f,
        platePixelY = 690;

    static readonly SKColor grass = new(0x24, 0x50, 0x30),
        chalk = new(0xFF, 0xFF, 0xFF, 0x60),
        fielderBlue = new(0x6C, 0xB4, 0xFF),
        runnerOrange = new(0xFF, 0xA0, 0x40);

    readonly List<Sample> samples = [];
    readonly List<Moment> moments = [];
    readonly List<Vector3> bounces = [];
    /// <summary>
    /// Calls already listed. A runner's state lasts for many steps, but the same call should appear
    /// once.
    /// </summary>
    readonly HashSet<(E_PLAYER_POSITION, string)> called = [];
    readonly List<Vector3> fence = [];
    GameStateType lastState;
    /// <summary>
    /// Starts with the pitcher, so his holding the ball at the outset is no event.
    /// </summary>
    E_PLAYER_POSITION lastHolder = ePP_P;
    float lastClimb;

    /// <summary>The fielders who held the ball after the pitch, in order.</summary>
    public readonly List<E_PLAYER_POSITION> holders = [];

    /// <summary>
    /// Steps that Record skips add no sample and so don't advance this clock.
    /// </summary>
    float time => samples.Count * Clock.fixedDelta;

    internal void Record(GameManager match)
    {
        var state = match.GetGameState();
        if (state is < GameStateType.ThrowStart or > GameStateType.Score)
            return;
        if (fence.Count == 0)
            FindFence();
        var ballMgr = match.ballMgr;
        Vector3? ball = ballMgr.ballType == BallType.None ? null : ballMgr.GetBallPos();
        if (state != lastState)
            moments.Add(new(time, state.ToString(), new(float.NaN)));
        // Set before NoteHolder, which reads it as the state of the present step.
        lastState = state;
        // The notes come before samples.Add: the bounce test needs the last sample to be the
        // previous step, and the time of a moment is the count so far.
        NoteBounce(ball);
        NoteHolder();
        foreach (var runner in MatchWatcher.Runners())
            NoteRunner(runner);
        var people = new Vector3?[(int)ePP_RUNNER_3B + 1];
        for (var role = ePP_P; role <= ePP_RUNNER_3B; role++)
            people[(int)role] = PlayEngine.GetActor(role)?.model?.GetFootStepPos_YZero();
        // Steps up to Hit are marked, and their lines are drawn faint.
        samples.Add(new(ball, people, state <= GameStateType.Hit));
    }

    void NoteBounce(Vector3? ball)
    {
        if (ball is not { } now || samples.LastOrDefault()?.ball is not { } before)
            return;
        const float nearGround = 0.5f;
        float climb = now.Y - before.Y;
        // A bounce is the low point between falling and rising. Heights of 0.9, 0.2 and 0.6 give
        // climbs of -0.7 and 0.4, so the ball bounced at 0.2. The holder is still that of the step
        // before, which keeps balls in a hand out.
        if (lastClimb < 0 && climb > 0 && before.Y < nearGround && lastHolder == ePP_NONE)
            bounces.Add(before);
        lastClimb = climb;
    }

    void NoteHolder()
    {
        var holder = PlayEngine.DEFENSE_MANAGER.BallHavePlayer;
        if (holder == lastHolder)
            return;
        // A ball that goes straight from one fielder to another is listed only as received. When
        // no fielder has it any more, the last one threw it, but up to the Throw state that is no
        // entry.
        if (PlayEngine.GetDPlayer(holder) is { } catcher)
        {
            holders.Add(holder);
            moments.Add(new(time, $"{Name(holder)} has the ball", catcher.FootStepPos));
        }
        else if (PlayEngine.GetDPlayer(lastHolder) is { } thrower && lastState > GameStateType.Throw)
            moments.Add(new(time, $"{Name(lastHolder)} throws", thrower.FootStepPos));
        lastHolder = holder;
    }

    void NoteRunner(RunnerAI runner)
    {
        // The first match wins: an out hides a score, and a score hides the base. A runner from
        // first who takes second and then third gets two lines, as the texts differ.
        string? call =
            runner.isOut ? "is out"
            : runner.isScore ? "scores"
            : runner.currentBase != runner.startBase ? $"reaches {runner.currentBase}"
            : null;
        if (call != null && called.Add((runner.playerRole, call)))
            moments.Add(new(time, $"{Name(runner.playerRole)} {call}", runner.GetFootStepPos));
    }

    /// <summary>
    /// Cuts the prefix, so ePP_RF becomes RF.
    /// </summary>
    static string Name(E_PLAYER_POSITION role) => role.ToString()["ePP_".Length..];

    void FindFence()
    {
        // Rays go out from a point 65 m in front of the plate, just above the ground, one for
        // every 2 degrees. Where one is stopped, the point that comes back is part of the fence.
        // Both 0 and 360 are tried, so that the outline closes.
        var inside = new Vector3(0, 0.2f, 65);
        for (int degrees = 0; degrees <= 360; degrees += 2)
        {
            var (sin, cos) = MathF.SinCos(degrees * Angles.toRadians);
            if (!Tarq.Mechanism.Utility.IsFloor(inside + new Vector3(sin, 0, cos) * 150, out var wall))
                fence.Add(wall);
        }
    }

    /// <summary>One line for each moment.</summary>
    public override string ToString() => string.Join('\n', moments.Select(static moment => $"{moment.time, 6:F2} s  {moment.text}"));

    public void Save(string file)
    {
        using var surface = SKSurface.Create(new SKImageInfo(fieldWidth + listWidth, height));
        var canvas = surface.Canvas;
        canvas.Clear(grass);
        DrawField(canvas);
        // Roles up to ePP_RF are fielders and the rest are runners. The ball is drawn after them
        // and stays on top.
        for (int role = (int)ePP_P; role <= (int)ePP_RUNNER_3B; role++)
            DrawWay(canvas, sample => sample.people[role], role <= (int)ePP_RF ? fielderBlue : runnerOrange);
        DrawWay(canvas, static sample => sample.ball, SKColors.White);
        using var ring = Pen(SKColors.White, SKPaintStyle.Stroke);
        foreach (var bounce in bounces)
            canvas.DrawCircle(ToPixel(bounce), 5, ring);
        DrawMoments(canvas);
        // The file needs a folder in its path, because CreateDirectory rejects an empty name.
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        using var picture = surface.Snapshot().Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(file, picture.ToArray());
    }

    /// <summary>
    /// The plate is at pixel 450, 690, and Z runs up the picture, hence the minus. The point (70,
    /// 0, 70) lands at 814, 326. Height is ignored.
    /// </summary>
    static SKPoint ToPixel(Vector3 place) => new(fieldWidth / 2f + place.X * pixelsAMeter, platePixelY - place.Z * pixelsAMeter);

    static SKPaint Pen(SKColor color, SKPaintStyle style = SKPaintStyle.Fill) =>
        new()
        {
            Color = color,
            Style = style,
            StrokeWidth = 1.5f,
            IsAntialias = true,
        };

    void DrawField(SKCanvas canvas)
    {
        using var pen = Pen(chalk);
        canvas.DrawPoints(SKPointMode.Polygon, [.. fence.Select(ToPixel)], pen);
        // One line through three points: up the left foul line's end, down to the plate and out to
        // the right.
        canvas.DrawPoints(SKPointMode.Polygon, [ToPixel(new(-70, 0, 70)), ToPixel(default), ToPixel(new(70, 0, 70))], pen);
        var bases = new[] { MBaseType.Base1, MBaseType.Base2, MBaseType.Base3 }.Select(static bag =>
            ToPixel(Tarq.Mechanism.Utility.GetBasePos(bag))
        );
        canvas.DrawPoints(SKPointMode.Polygon, [.. bases], pen);
    }

    void DrawWay(SKCanvas canvas, Func<Sample, Vector3?> placeOf, SKColor color)
    {
        using SKPaint strong = Pen(color),
            faint = Pen(color.WithAlpha(0x50));
        for (int i = 1; i < samples.Count; i++)
        {
            // A gap at either end leaves the line broken instead of bridging it.
            if (placeOf(samples[i - 1]) is not { } from || placeOf(samples[i]) is not { } to)
                continue;
            var pen = samples[i - 1].isBeforeRewind ? faint : strong;
            canvas.DrawLine(ToPixel(from), ToPixel(to), pen);
            // Dots are equally far apart in time, so wide spacing means speed.
            if (i % stepsBetweenDots == 0)
                canvas.DrawCircle(ToPixel(to), 2.5f, pen);
        }
    }

    void DrawMoments(SKCanvas canvas)
    {
        using var font = new SKFont(SKTypeface.Default, 15);
        using SKPaint ink = Pen(SKColors.Yellow),
            paper = Pen(SKColors.Black.WithAlpha(0xA0));
        canvas.DrawRect(fieldWidth, 0, listWidth, height, paper);
        int number = 0;
        foreach (var (line, moment) in moments.Index())
        {
            // Only moments with a place use up a number, so the numbers on the field match those
            // in the list without gaps.
            string label = float.IsNaN(moment.place.X) ? "" : $"{++number}";
            float y = 24 + 20 * line;
            canvas.DrawText(label, fieldWidth + 12, y, SKTextAlign.Left, font, ink);
            canvas.DrawText($"{moment.time:F2} s  {moment.text}", fieldWidth + 44, y, SKTextAlign.Left, font, ink);
            // Odd numbers go above their spot and even ones below, which keeps two successive
            // labels at one place apart.
            if (label != "")
                canvas.DrawText(label, ToPixel(moment.place) + new SKPoint(6, number % 2 == 0 ? 16 : -6), SKTextAlign.Left, font, ink);
        }
    }
}

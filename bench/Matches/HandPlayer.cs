using System.Numerics;
using Engine;
using Match;
using Match.UI;

namespace Bench.Matches;

/// <summary>Plays the user's side of a match as a person does: only through <see cref="Input"/>, and never quite on time or on the spot.</summary>
public sealed class HandPlayer(MatchStage stage, HandPlayer.Device device, int seed)
{
    public enum Device
    {
        Mouse,
        Keys,
    }

    const float playFrame = 1 / 60f,
        idleFrame = 0.1f;

    /// <summary>Seconds from the press of the pitch button to the middle of the green.</summary>
    const float releaseTime = 0.84f;

    /// <summary>Idle frames.</summary>
    const int longestWait = 1000;

    static readonly Key[] sliceKeys = [Key.W, Key.Q, Key.A, Key.S, Key.D, Key.E];
    static readonly Vector2 onField = new(640, 520);

    readonly Random chance = new(seed);

    /// <summary>The standard deviation of his timing, in seconds.</summary>
    public float timingError = 0.06f;

    /// <summary>The standard deviation of his aim along each axis, in meters.</summary>
    public float aimError = 0.07f;

    /// <summary>Told the name of each moment that is worth a look.</summary>
    public Action<string>? onLook;

    public int pitches { get; private set; }
    public int swingsAtStrikes { get; private set; }
    public int ballsInPlay { get; private set; }

    GameInfo info => stage.match.gameInfo;
    public static GamePlaySceneUI display => ((GamePlayScene)AppScene.scene!).sceneUI!;

    /// <summary>False when the match got stuck first.</summary>
    public bool PlayUntil(Func<bool> condition)
    {
        var seen = GameStateType.None;
        int repeats = 0;
        while (!condition() && !stage.watcher.isStuck)
        {
            var state = stage.state;
            // The watcher lets a match wait for the user for ever.
            repeats = state == seen ? repeats + 1 : 0;
            if (repeats > longestWait)
                return false;
            if (state == GameStateType.Ready2Hit && stage.match.isManualGame)
                PlayPitch();
            else if (state != seen && onLook != null)
                onLook(state.ToString());
            else if (GameJumper.OnSingleSkip(state, out _) != GameStateType.Max)
                Tap(onField, Key.Space, idleFrame);
            else
                Frame(idleFrame);
            seen = state;
        }
        return condition();
    }

    void PlayPitch()
    {
        Wait(0.4f);
        if (stage.match.attackTeam.isMyTeam)
            Bat();
        else
            Pitch();
        if (stage.state == GameStateType.Ready2Hit)
            throw new InvalidOperationException($"The {device} did not start a pitch.");
    }

    void Bat()
    {
        onLook?.Invoke("batting");
        Tap(Hud.zoneOnScreen, Key.Space);
        Frame();
        while (stage.state is GameStateType.ThrowWait or GameStateType.ThrowStart && !stage.watcher.isStuck)
            Frame();
        if (stage.state == GameStateType.Throw && GameUtil.IsStrike(info.pitchPos))
            Swing(stage.match.ballMgr);
    }

    /// <summary>At a pitch that is on its way.</summary>
    /// <param name="below">Meters that he aims under the ball, to lift it.</param>
    public void Swing(BallManager ball, float below = 0)
    {
        Aim(info.pitchPos - Vector2.UnitY * below + new Vector2(Gauss(), Gauss()) * aimError);
        float swingAt = FindBestSwingTime(ball) + Gauss() * timingError * Clock.timeScale;
        while (stage.state == GameStateType.Throw && ball.pitchTiming + playFrame / 2 < swingAt)
            Frame();
        onLook?.Invoke("pitch-comes");
        Tap(Input.pointerPosition, Key.Space);
        swingsAtStrikes++;
        ballsInPlay += info is { isHit: true, isFoul: false } ? 1 : 0;
        foreach (var key in (Key[])[Key.Left, Key.Right, Key.Up, Key.Down])
            Input.KeyUp(key);
    }

    /// <summary>Seconds after the release at which a swing meets the ball in the middle of the fair range.</summary>
    float FindBestSwingTime(BallManager ball)
    {
        float depth =
            (DefaultCommonTBL.GetData(DefaultCommonData.Distance_Pull_Hit) + DefaultCommonTBL.GetData(DefaultCommonData.Distance_Push_Hit))
            / 2;
        float fraction = 0;
        while (fraction < 1 && ball.FindPosition(fraction).Z > depth)
            fraction += 0.002f;
        return fraction * info.ballReachTime - GameGlobal.Inst.swingHitTiming;
    }

    void Aim(Vector2 place)
    {
        var point = GameUtil.GameWorldToScreen(new(place, 0));
        if (device == Device.Mouse)
        {
            Input.PointerMoved(point);
            return;
        }
        // In cells of the zone, from its middle.
        var cell = (point - Hud.zoneOnScreen) / (GameUtil.GetStrikeZoneSize().size / 3);
        if (MathF.Abs(cell.X) > 0.5f)
            Input.KeyDown(cell.X < 0 ? Key.Left : Key.Right);
        if (MathF.Abs(cell.Y) > 0.5f)
            Input.KeyDown(cell.Y < 0 ? Key.Down : Key.Up);
    }

    void Pitch()
    {
        var group = display.GetInChildren<PitcherUI>()!;
        if (group.pitchStep == PitcherUI.PitchStep.PitchSelect)
        {
            onLook?.Invoke("wheel");
            int[] slices = [.. Enumerable.Range(0, sliceKeys.Length).Where(group.pitchSelecterUI.HasPitch)];
            int slice = slices[chance.Next(slices.Length)];
            Tap(Hud.zoneOnScreen + PitchSelecterUI.DirectionOf(slice) * 110, sliceKeys[slice]);
            Wait(0.4f);
            var corner = GameUtil.GetStrikeZoneSize().size / 3 * new Vector2(chance.Next(-1, 2), chance.Next(-1, 2));
            Hold(Hud.zoneOnScreen + corner, Key.Left + chance.Next(4), 0.25f);
        }
        onLook?.Invoke("pitching");
        var button = group.pitcherControlUI.items[(int)PitcherControlUI.ItemType.Pitching];
        Hold(MiddleOf(button), Key.Space, releaseTime + Gauss() * timingError);
        onLook?.Invoke("released");
        pitches++;
    }

    public static Vector2 MiddleOf(Component control) =>
        control.rectTransform.LocalToWorld(new(control.rectTransform.rect.center, 0)).AsVector2();

    /// <summary>A click at a point or a stroke of a key, whichever he plays with.</summary>
    public void Tap(Vector2 point, Key key, float frame = playFrame)
    {
        Set(point, key, isDown: true);
        Frame(frame);
        Set(point, key, isDown: false);
        Frame(frame);
    }

    public void Hold(Vector2 point, Key key, float seconds)
    {
        Set(point, key, isDown: true);
        Wait(seconds);
        Set(point, key, isDown: false);
        Frame();
        Frame();
    }

    void Set(Vector2 point, Key key, bool isDown)
    {
        if (device == Device.Mouse)
            (isDown ? (Action<int, Vector2>)Input.FingerDown : Input.FingerUp)(0, point);
        else if (isDown)
            Input.KeyDown(key);
        else
            Input.KeyUp(key);
    }

    public void Wait(float seconds)
    {
        for (float time = 0; time < seconds; time += playFrame)
            Frame();
    }

    void Frame(float seconds = playFrame)
    {
        stage.frameTime = seconds;
        stage.Frame();
    }

    float Gauss() => MathF.Sqrt(-2 * MathF.Log(1 - chance.NextSingle())) * MathF.Cos(MathF.Tau * chance.NextSingle());
}

using System.Numerics;
using Engine;

namespace Tests.Driver;

/// <summary>
/// A person at the screen. Controls are called by the name of their object, by a path such as "MailUI/Get", by the text
/// they show, and "Get[1]" is the second of them. Each step waits until it can be done, and says what is on the screen when it can't.
/// </summary>
/// <param name="meanwhile">Runs before each frame: for servers that are stepped by the test.</param>
public sealed class ScreenUser(Action? meanwhile = null)
{
    public const float shortFrame = 0.02f;

    /// <summary>In seconds. See <see cref="TestWorld.Hurry"/>.</summary>
    public static float frame = shortFrame;

    /// <summary>Real time allowed for each second of the game, on a busy machine.</summary>
    const int busy = 6;

    /// <summary>Extra steps for the servers and other threads after the timeout, when no answer is due.</summary>
    const int turns = 4000;

    /// <summary>How long a step may take, in seconds of the game. The world outside it may take longer.</summary>
    public double timeoutSeconds = 10;

    /// <summary>Every press is a double click.</summary>
    public bool doubleClicks;

    /// <summary>Told of each touch before it happens: the control, the place, and how to do the same again.</summary>
    public Action<GameObject, Vector2, Action>? onTouch;

    public void Open(string scene)
    {
        var load = Scenes.Load(scene);
        Until($"scene '{scene}' opens", () => load.isDone);
        if (load.failed)
            throw new ScreenException($"there is no scene '{scene}'");
    }

    // With the finger

    public void Press(string control) => Touch(control, null);

    void Touch(string control, Action? again)
    {
        var at = Reach(control);
        onTouch?.Invoke(ScreenText.ControlAt(at)!, at, again ?? (() => Click(at)));
        Click(at);
        if (!doubleClicks)
            return;
        Wait(0.1f);
        Click(at);
    }

    /// <summary>Does what a touch within an area of the screen would do, for a tour that need not find the place.</summary>
    public void Touch(GameObject area, Action act)
    {
        var middle = area.rectTransform!.LocalToWorld(new Vector3(area.rectTransform.rect.min + area.rectTransform.rect.size / 2, 0));
        onTouch?.Invoke(area, new(middle.X, middle.Y), act);
        act();
    }

    void Click(Vector2 at)
    {
        Input.FingerDown(0, at);
        Step();
        Input.FingerUp(0, at);
        Step();
    }

    public void Hold(string control, float seconds)
    {
        var at = Reach(control);
        onTouch?.Invoke(ScreenText.ControlAt(at)!, at, () => Hold(control, seconds));
        Input.FingerDown(0, at);
        Wait(seconds);
        Input.FingerUp(0, at);
        Step();
    }

    /// <summary>Pulls something, or what lies on it, so many canvas units to the right and up, and lets it go.</summary>
    public void Drag(string control, float right, float up)
    {
        const int steps = 10;
        var at = Reach(control, true);
        onTouch?.Invoke(ScreenText.ControlAt(at)!, at, () => Drag(control, right, up));
        Input.FingerDown(0, at);
        Step();
        for (int i = 1; i <= steps; i++)
        {
            Input.FingerMoved(0, at + new Vector2(right, up) * i / steps);
            Step();
        }
        Input.FingerUp(0, at + new Vector2(right, up));
        Step();
    }

    /// <summary>Opens a drop-down and presses one of its options.</summary>
    public void Choose(string dropdown, string option)
    {
        Press(dropdown);
        Press(option);
    }

    // With the keys

    /// <summary>Writes into a field, in place of what stood there, and ends with Enter.</summary>
    public void Type(string field, string text)
    {
        Touch(field, () => Type(field, text));
        if (InputField.focused is not { } typed)
            throw Failure($"'{field}' takes no text");
        Strike(Key.End);
        while (typed.text.Length > 0 && typed.caretPosition > 0)
            Strike(Key.Backspace);
        foreach (char c in text)
            Input.Type(c);
        Step();
        Strike(Key.Enter);
    }

    public void Strike(Key key)
    {
        Input.KeyDown(key);
        Step();
        Input.KeyUp(key);
        Step();
    }

    public void GoBack() => Strike(Key.Escape);

    // With the eyes

    public bool Sees(string control) => ScreenText.Find(control).Count > 0;

    /// <summary>What a text, a field or a labelled control says.</summary>
    public string Read(string control)
    {
        WaitFor(control);
        return ScreenText.TextOf(ScreenText.Find(control)[0]);
    }

    public void WaitFor(string control) => Until($"'{control}' shows", () => Sees(control));

    public void WaitUntilGone(string control) => Until($"'{control}' is gone", () => !Sees(control));

    /// <summary>The first component of a class that is seen, as soon as there is one.</summary>
    public T WaitFor<T>()
        where T : Component
    {
        Until($"{typeof(T).Name} shows", () => Shown<T>() != null);
        return Shown<T>()!;
    }

    public static T? Shown<T>()
        where T : Component => World.FindAll<T>().FirstOrDefault();

    /// <summary>From now on the scene hears nothing. Waits until an answer of this kind has got lost.</summary>
    public void LoseAnswer(Net.PROTOCOL_TYPE answer)
    {
        bool isLost = false;
        NetworkManager.Inst.RegistRecvCallback((tag, _) => (isLost |= tag == answer) || true);
        Until("the answer is lost", () => isLost);
    }

    public void Wait(float seconds)
    {
        for (float passed = 0; passed < seconds; passed += frame)
            Step();
    }

    /// <summary>Steps until something holds.</summary>
    public void Until(string what, Func<bool> holds)
    {
        double end = Clock.preciseRealTime + timeoutSeconds;
        long realEnd = Environment.TickCount64 + (long)(timeoutSeconds * busy * 1000);
        for (int late = 0; !holds(); Step())
        {
            if (Clock.preciseRealTime <= end)
                continue;
            // What other threads and processes do takes real time, and the game's clock must not run far ahead of it.
            if (meanwhile == null || Environment.TickCount64 > realEnd || ++late > turns && !isAnswerDue)
                throw Failure($"waited {timeoutSeconds:0.#} seconds until {what}");
            Thread.Sleep(1);
        }
    }

    static bool isAnswerDue => WebRequest.isFetching || NetworkManager.Inst.isConnecting || Packet.IsDisorder(0);

    void Step()
    {
        meanwhile?.Invoke();
        Frame();
    }

    /// <summary>One frame. Downloads and new connections go on beside the game: its clock must not leave them behind.</summary>
    public static void Frame()
    {
        for (int waited = 0; (WebRequest.isFetching || NetworkManager.Inst.isConnecting) && waited < frame * 1000; waited++)
            Thread.Sleep(1);
        World.Step(frame);
    }

    /// <summary>Waits until a control can be touched, and says where.</summary>
    Vector2 Reach(string control, bool toDrag = false)
    {
        string why = "";
        Vector2 at = default;
        try
        {
            Until("", () => ScreenText.Reach(control, out at, out why, toDrag));
        }
        catch (ScreenException)
        {
            throw Failure($"can't press '{control}': {why}");
        }
        return at;
    }

    static ScreenException Failure(string what) => new($"{what}\nOn the screen, topmost first:\n{ScreenText.Describe()}");
}

public sealed class ScreenException(string message) : Exception(message);

using Server;

namespace Tests.Driver;

/// <summary>
/// A player's way through the screens of one feature. It starts in the lobby with a new team and never asks for a text, so that it
/// works in every language. <see cref="TourTest{T}"/> and <see cref="TourPictures{T}"/> run it.
/// </summary>
public abstract class Tour
{
    Action<string>? look;

    protected ScreenUser user { get; private set; } = null!;

    /// <summary>Runs on the servers' side, on another object than <see cref="Go"/>. The player signs in again afterwards.</summary>
    public virtual void Prepare(Servers servers, int account) { }

    /// <summary>At its end the money, items and cards shown are those of the server; not where a tour changes them on one side only.</summary>
    public virtual bool endsAsStored => true;

    /// <summary>The back key is tried at each look: see <see cref="WayBack"/>. Not where panels are shown by themselves, without their scene.</summary>
    public virtual bool goesBack => true;

    protected abstract void Go();

    public void Run(ScreenUser user, Action<string> look)
    {
        (this.user, this.look) = (user, look);
        Go();
    }

    /// <summary>What has led to the screen in sight can be done again after a step back.</summary>
    public bool isRepeatable { get; private set; }

    /// <summary>Names the screen that has been reached: it is checked for legibility, or written as a picture.</summary>
    protected void Look(string screen, bool isRepeatable = true)
    {
        this.isRepeatable = isRepeatable;
        // Opening animations have ended by then.
        user.Wait(0.4f);
        look?.Invoke(screen);
    }

    protected void Back()
    {
        // The key counts once in half a second.
        user.Wait(0.5f);
        user.GoBack();
    }
}

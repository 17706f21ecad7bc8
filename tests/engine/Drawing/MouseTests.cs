/*
 * Sends pointer motion and button events to the X server through libXtst and checks that a Button
 * hears one click for each press and release. The test opens its own display connection and runs
 * the window's frames itself, so it decides how many frames lie between a press and its release.
 * XSync after a request makes the server handle it before the test goes on.
 */
using System.Runtime.InteropServices;
using Engine;

namespace Tests.EngineTests.Drawing;

/// <summary>Moves the real mouse pointer of a test screen.</summary>
public sealed class MouseTests : WindowTest
{
    sealed class MouseFactAttribute : FactAttribute
    {
        /// <summary>
        /// A null Skip lets the test run; the library is tried only if SkipReason() gives no
        /// reason.
        /// </summary>
        public MouseFactAttribute() =>
            Skip =
                SkipReason() ?? (NativeLibrary.TryLoad("libXtst.so.6", out _) ? null! : "libXtst, which moves the mouse, is not installed");
    }

    [DllImport("libX11.so.6")]
    static extern nint XOpenDisplay(nint name);

    [DllImport("libX11.so.6")]
    static extern int XCloseDisplay(nint display);

    [DllImport("libX11.so.6")]
    static extern int XSync(nint display, int discard);

    [DllImport("libXtst.so.6")]
    static extern int XTestFakeMotionEvent(nint display, int screen, int x, int y, nuint delay);

    [DllImport("libXtst.so.6")]
    static extern int XTestFakeButtonEvent(nint display, uint button, int isDown, nuint delay);

    /// <summary>As the window's own loop does.</summary>
    void Run(int frames)
    {
        for (int i = 0; i < frames; i++, Thread.Sleep(1))
            window.Frame(0.01f);
    }

    [MouseFact]
    public void Every_click_counts_once_however_short()
    {
        var canvas = new GameObject("canvas").AddComponent<Canvas>();
        canvas.gameObject.AddComponent<EventSystem>();
        canvas.gameObject.AddComponent<Image>();
        int clicks = 0;
        canvas.gameObject.AddComponent<Button>().onClick.AddListener(() => clicks++);
        var corner = Raylib_cs.Raylib.GetWindowPosition();
        nint mouse = XOpenDisplay(0);
        try
        {
            // Takes screen coordinates, hence the window's corner is added; -1 stands for the
            // pointer's current screen.
            XTestFakeMotionEvent(mouse, -1, (int)corner.X + 600, (int)corner.Y + 300, 0);
            XSync(mouse, 0);
            Run(5);
            // For even i no frame runs between press and release.
            for (int i = 0; i < 20; i++)
            {
                XTestFakeButtonEvent(mouse, 1, 1, 0);
                XSync(mouse, 0);
                // Every second one is as slow as a person's.
                if (i % 2 == 1)
                    Run(5);
                XTestFakeButtonEvent(mouse, 1, 0, 0);
                XSync(mouse, 0);
                Until(() =>
                {
                    Run(1);
                    return clicks > i;
                });
                // Five more frames let a click that is counted twice show up.
                Run(5);
                Assert.Equal(i + 1, clicks);
            }
        }
        finally
        {
            XCloseDisplay(mouse);
        }
    }
}

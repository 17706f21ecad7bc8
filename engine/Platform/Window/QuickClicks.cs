using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The window library only tells whether the mouse button is down at the moment: a click that begins and ends between two
/// polls, as touch pads and scripts make them, is lost. X11 queues such events for clients that subscribe.
/// </summary>
static unsafe partial class QuickClicks
{
    const int allPointers = 1,
        press = 15,
        release = 16,
        genericEvent = 35,
        left = 1;

    [StructLayout(LayoutKind.Sequential)]
    struct Mask
    {
        public int device,
            length;
        public byte* bits;
    }

    /// <summary>The head that all events of the extension share, as the system's library lays it out.</summary>
    [StructLayout(LayoutKind.Sequential)]
    struct Event
    {
        public int type;
        public nuint serial;
        public int sent;
        public nint display;
        public int extension,
            kind;
        public uint cookie;
        public Details* details;
    }

    [StructLayout(LayoutKind.Sequential)]
    struct Details
    {
        public int type;
        public nuint serial;
        public int sent;
        public nint display;
        public int extension,
            kind;
        public nuint time;
        public int device,
            source,
            button;
    }

    static readonly nint display = Open(out extension);
    static readonly int extension;
    static int presses,
        releases;
    static bool wasMissing;

    static nint Open(out int extension)
    {
        extension = 0;
        if (!OperatingSystem.IsLinux())
            return 0;
        try
        {
            nint opened = XOpenDisplay(0);
            if (opened == 0)
                return 0;
            int major = 2,
                minor = 2;
            byte* bits = stackalloc byte[4];
            bits[press / 8] |= 1 << press % 8;
            bits[release / 8] |= 1 << release % 8;
            var mask = new Mask
            {
                device = allPointers,
                length = 4,
                bits = bits,
            };
            if (
                XQueryExtension(opened, "XInputExtension", out extension, out _, out _) != 0
                && XIQueryVersion(opened, ref major, ref minor) == 0
                && XISelectEvents(opened, XDefaultRootWindow(opened), &mask, 1) == 0
            )
                return opened;
            XCloseDisplay(opened);
        }
        catch (Exception e) when (e is DllNotFoundException or EntryPointNotFoundException) { }
        return 0;
    }

    /// <summary>Whether clicks are caught however seldom the input is polled.</summary>
    public static bool areHeard => display != 0;

    /// <summary>Whether a click since the poll before last was missed by the library.</summary>
    public static bool Missed(bool wentDown, bool isDown, bool isOverWindow)
    {
        if (display == 0)
            return false;
        if (wentDown)
            presses--;
        // A click that the library has not reported after one more poll was missed.
        bool missed = wasMissing && presses > 0 && releases > 0 && !isDown;
        if (missed)
            (presses, releases) = (presses - 1, releases - 1);
        Read();
        if (!isOverWindow)
            presses = releases = 0;
        // The library has seen this press, even if its event arrives later.
        if (isDown)
            (presses, releases) = (Math.Min(presses, 0), 0);
        wasMissing = presses > 0 && releases > 0;
        return missed && isOverWindow;
    }

    static void Read()
    {
        // As large as the largest event.
        byte* room = stackalloc byte[192];
        var e = (Event*)room;
        while (XPending(display) > 0)
        {
            XNextEvent(display, e);
            if (e->type != genericEvent || e->extension != extension || XGetEventData(display, e) == 0)
                continue;
            if (e->details->button == left)
                if (e->kind == press)
                    presses++;
                else
                    releases++;
            XFreeEventData(display, e);
        }
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial nuint XDefaultRootWindow(nint display);

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int XQueryExtension(nint display, string name, out int extension, out int firstEvent, out int firstError);

    [LibraryImport("libX11.so.6")]
    private static partial int XPending(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XNextEvent(nint display, Event* e);

    [LibraryImport("libX11.so.6")]
    private static partial int XGetEventData(nint display, Event* e);

    [LibraryImport("libX11.so.6")]
    private static partial void XFreeEventData(nint display, Event* e);

    [LibraryImport("libXi.so.6")]
    private static partial int XIQueryVersion(nint display, ref int major, ref int minor);

    [LibraryImport("libXi.so.6")]
    private static partial int XISelectEvents(nint display, nuint window, Mask* masks, int count);
}

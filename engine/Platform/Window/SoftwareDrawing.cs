using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// What helps where the processor draws, and every pixel counts. There single parts of the window can be shown, while the
/// picture behind it stays as it was drawn; graphics cards want whole pictures.
/// </summary>
sealed unsafe class SoftwareDrawing
{
    const int rendererName = 0x1F01;

    readonly delegate* unmanaged<nint, nint, int, int, int, int, void> show;
    readonly delegate* unmanaged<void> flush;
    readonly nint display,
        window;

    SoftwareDrawing(nint display, nint window, nint show, nint flush)
    {
        this.flush = (delegate* unmanaged<void>)flush;
        (this.display, this.window) = (display, window);
        this.show = (delegate* unmanaged<nint, nint, int, int, int, int, void>)show;
    }

    /// <summary>Null where the system can't, or has no need to.</summary>
    public static SoftwareDrawing? Find()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libGL.so.1", out nint library))
            return null;
        nint At(string name) => NativeLibrary.TryGetExport(library, name, out nint found) ? found : 0;
        var (display, window, find, text, extensions, flush) = (
            At("glXGetCurrentDisplay"),
            At("glXGetCurrentDrawable"),
            At("glXGetProcAddressARB"),
            At("glGetString"),
            At("glXQueryExtensionsString"),
            At("glFlush")
        );
        if (display == 0 || window == 0 || find == 0 || text == 0 || extensions == 0 || flush == 0)
            return null;
        // Nothing is current where the window came about in another way.
        nint current = ((delegate* unmanaged<nint>)display)(),
            drawable = ((delegate* unmanaged<nint>)window)();
        if (current == 0 || drawable == 0)
            return null;
        string renderer = Marshal.PtrToStringAnsi(((delegate* unmanaged<int, nint>)text)(rendererName)) ?? "";
        // Others name it behind their own name, where they draw through it in another way.
        if (!renderer.StartsWith("llvmpipe") && !renderer.StartsWith("softpipe"))
            return null;
        string known = Marshal.PtrToStringAnsi(((delegate* unmanaged<nint, int, nint>)extensions)(current, 0)) ?? "";
        if (!known.Contains("GLX_MESA_copy_sub_buffer"))
            return null;
        nint show;
        fixed (byte* name = "glXCopySubBufferMESA\0"u8)
            show = ((delegate* unmanaged<byte*, nint>)find)(name);
        return show == 0 ? null : new(current, drawable, show, flush);
    }

    /// <param name="height">Of the window: here its lowest row is the first.</param>
    public void Show(PixelArea area, int height) =>
        show(display, window, area.left, height - area.bottom, area.right - area.left, area.bottom - area.top);

    /// <summary>The other processors begin with what they were given so far, while this one prepares the rest.</summary>
    public void Begin() => flush();
}

using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Optimizations for software rendering, where every pixel counts. There parts of the window can be presented while the
/// back buffer is kept; GPUs need whole frames.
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
        // No GLX context is current if the window was created through another API.
        nint current = ((delegate* unmanaged<nint>)display)(),
            drawable = ((delegate* unmanaged<nint>)window)();
        if (current == 0 || drawable == 0)
            return null;
        string renderer = Marshal.PtrToStringAnsi(((delegate* unmanaged<int, nint>)text)(rendererName)) ?? "";
        // Hardware drivers that only use it for some steps name it after their own name.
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

    /// <summary>Lets the rasterizer threads start on the queued work while this thread prepares the rest.</summary>
    public void Begin() => flush();
}

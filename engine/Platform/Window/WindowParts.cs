using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Shows single parts of the window, while the picture behind it stays as it was drawn. Only where the processor draws:
/// there every pixel counts, and graphics cards want whole pictures.
/// </summary>
sealed unsafe class WindowParts
{
    const int rendererName = 0x1F01;

    readonly delegate* unmanaged<nint, nint, int, int, int, int, void> show;
    readonly nint display, window;

    WindowParts(nint display, nint window, nint show)
    {
        (this.display, this.window) = (display, window);
        this.show = (delegate* unmanaged<nint, nint, int, int, int, int, void>)show;
    }

    /// <summary>Null where the system can't, or has no need to.</summary>
    public static WindowParts? Find()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libGL.so.1", out nint library)) return null;
        nint At(string name) => NativeLibrary.TryGetExport(library, name, out nint found) ? found : 0;
        var (display, window, find, text, extensions) = (At("glXGetCurrentDisplay"), At("glXGetCurrentDrawable"), At("glXGetProcAddressARB"), At("glGetString"), At("glXQueryExtensionsString"));
        if (display == 0 || window == 0 || find == 0 || text == 0 || extensions == 0) return null;
        // Nothing is current where the window came about in another way.
        nint current = ((delegate* unmanaged<nint>)display)(), drawable = ((delegate* unmanaged<nint>)window)();
        if (current == 0 || drawable == 0) return null;
        string renderer = Marshal.PtrToStringAnsi(((delegate* unmanaged<int, nint>)text)(rendererName)) ?? "";
        if (!renderer.Contains("llvmpipe") && !renderer.Contains("softpipe")) return null;
        string known = Marshal.PtrToStringAnsi(((delegate* unmanaged<nint, int, nint>)extensions)(current, 0)) ?? "";
        if (!known.Contains("GLX_MESA_copy_sub_buffer")) return null;
        nint show;
        fixed (byte* name = "glXCopySubBufferMESA\0"u8) show = ((delegate* unmanaged<byte*, nint>)find)(name);
        return show == 0 ? null : new(current, drawable, show);
    }

    /// <param name="height">Of the window: here its lowest row is the first.</param>
    public void Show(PixelArea area, int height) => show(display, window, area.left, height - area.bottom, area.right - area.left, area.bottom - area.top);
}

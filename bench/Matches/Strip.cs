/*
 * Take has the window draw a frame into a numbered file and remembers its name; Write reads those
 * files back and lays them out in a grid, in the order taken. The files must therefore stay in
 * place until Write is done.
 */
using Engine;
using SkiaSharp;

namespace Bench.Matches;

/// <summary>Frames of the window: each in a folder at full size, and all of them on one sheet beside it.</summary>
sealed class Strip
{
    const int columns = 4,
        cellWidth = 480,
        cellHeight = 270,
        labelHeight = 20;

    readonly GameWindow window;
    readonly string path;
    readonly List<string> files = [];

    public Strip(GameWindow window, string path)
    {
        (this.window, this.path) = (window, path);
        // Removes the whole folder, so that frames of an earlier run don't mix with the new ones.
        if (Directory.Exists(path))
            Directory.Delete(path, true);
    }

    public void Take(string label)
    {
        // The label becomes part of the file name and may hold only characters allowed there.
        files.Add($"{path}/{files.Count:00} {label}.png");
        window.Draw(files[^1]);
    }

    public void Write()
    {
        const int rowHeight = cellHeight + labelHeight;
        // Rounds up: 9 frames need 3 rows. Without frames one row remains, as a bitmap needs some
        // height.
        int rows = Math.Max(1, (files.Count + columns - 1) / columns);
        using var sheet = new SKBitmap(columns * cellWidth, rows * rowHeight);
        using var canvas = new SKCanvas(sheet);
        using var font = new SKFont { Size = 15 };
        using var ink = new SKPaint { Color = SKColors.White, IsAntialias = true };
        canvas.Clear(SKColors.Black);
        foreach (var (i, file) in files.Index())
        {
            // Frame 5 goes to column 1 of row 1, at 480, 290. The 2 pixels less leave a gap
            // between neighbours.
            var cell = SKRect.Create(i % columns * cellWidth, i / columns * rowHeight, cellWidth - 2, cellHeight);
            using var frame = SKImage.FromEncodedData(file);
            canvas.DrawImage(frame, cell, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            canvas.DrawText(Path.GetFileNameWithoutExtension(file), cell.Left + 4, cell.Bottom + font.Size, SKTextAlign.Left, font, ink);
        }
        using var target = File.Create(path + ".png");
        sheet.Encode(target, SKEncodedImageFormat.Png, 100);
        Console.WriteLine($"{path}.png: {files.Count} frames");
    }
}

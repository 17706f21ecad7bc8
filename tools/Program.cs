using System.Text;

namespace Tools;

static class Program
{
    /// <summary>
    /// Writes all generated tables and pictures into the source tree; with --build what every build makes, the string tables and the sounds.
    /// With --pack FOLDER it writes the sounds there as a published game has them.
    /// With --list FOLDER it lists the files there, so that the game notices when some are missing.
    /// With --icon FILE it draws the program's icon for Windows.
    /// With --licenses PROGRAM FOLDERS FILE it writes the licences of the program's packages, which lie in these folders, into the file.
    /// </summary>
    static int Main(string[] args)
    {
        try
        {
            if (args is ["--pack", var folder])
            {
                SoundFiles.Pack(folder);
                return 0;
            }
            if (args is ["--list", var published])
            {
                Engine.FileList.Write(published);
                return 0;
            }
            if (args is ["--icon", var icon])
            {
                string drawing = Path.Combine(Output.SourceRoot(), "assets", "Art", "program.svg");
                File.WriteAllBytes(icon, ProgramIcon.Make(new(File.ReadAllText(drawing))));
                return 0;
            }
            if (args is ["--licenses", var program, var folders, var file])
            {
                File.WriteAllText(file, Licenses.Join(program, folders));
                return 0;
            }
            bool isBuild = args is ["--build"];
            Save(isBuild ? JoinTexts() : Topic.GenerateAll());
            if (isBuild)
                SoundFiles.Update();
            return 0;
        }
        catch (FormatException e)
        {
            // In the form that MSBuild shows as an error.
            Console.Error.WriteLine($"assets : error : {e.Message}");
            return 1;
        }
    }

    static Output JoinTexts()
    {
        var output = new Output();
        StringTables.JoinTexts(output);
        return output;
    }

    static void Save(Output output)
    {
        string assets = Path.Combine(Output.SourceRoot(), "assets");
        int written = 0;
        foreach (var (path, text) in output.files)
        {
            byte[] bytes = Encoding.UTF8.GetBytes(text);
            string file = Path.Combine(assets, path);
            if (File.Exists(file) && File.ReadAllBytes(file).AsSpan().SequenceEqual(bytes))
                continue;
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllBytes(file, bytes);
            Console.WriteLine(path);
            written++;
        }
        Console.WriteLine($"{written} files changed");
    }
}

using Tools;

namespace Tests.Start;

/// <summary>Whoever gives the game away gives the licences of its packages along.</summary>
public class LicenseTests
{
    static readonly string packages =
        Environment.GetEnvironmentVariable("NUGET_PACKAGES")
        ?? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), ".nuget", "packages");

    [Fact]
    public void Every_package_of_the_game_has_the_text_of_its_licence()
    {
        string text = Licenses.Join(Path.Combine(AppContext.BaseDirectory, "Pennant.deps.json"), packages);
        Assert.Contains("Svg.Custom/", text);
        Assert.Contains("Microsoft Public License", text);
        Assert.Contains("Copyright (c) 2011 Google Inc. All rights reserved.", text);
    }

    [Fact]
    public void A_package_without_one_is_named()
    {
        string folder = Directory.CreateTempSubdirectory("pennant-").FullName,
            program = Path.Combine(folder, "game.deps.json"),
            package = Directory.CreateDirectory(Path.Combine(folder, "some.thing", "1.0.0")).FullName;
        File.WriteAllText(program, """{"libraries":{"Game/1.0.0":{"type":"project"},"Some.Thing/1.0.0":{"type":"package"}}}""");
        void Name(string license) =>
            File.WriteAllText(
                Path.Combine(package, "some.thing.nuspec"),
                $"<package><metadata><authors>Somebody</authors>{license}</metadata></package>"
            );

        Name("<license type='expression'>Unheard-of</license>");
        Assert.Contains("Some.Thing", Assert.Throws<FormatException>(() => Licenses.Join(program, folder)).Message);
        Name("<license type='expression'>MIT</license>");
        Assert.Contains("© Somebody\n\nThe MIT License\n", Licenses.Join(program, folder));
        File.WriteAllText(Path.Combine(package, "LICENSE.txt"), "Do as you like.");
        Assert.EndsWith("Some.Thing/1.0.0\n\nDo as you like.\n", Licenses.Join(program, folder));
        Directory.Delete(folder, true);
    }
}

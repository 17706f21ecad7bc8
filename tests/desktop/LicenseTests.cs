/*
 * Checks the licence texts that Licenses.Join gathers from a program's list of dependencies and
 * the package folders. Two tests read the real list that lies beside the test program; the last
 * builds a small package of its own and changes its licence step by step.
 */
using System.Reflection;
using System.Text.Json.Nodes;
using Tools;

namespace Tests.Start;

/// <summary>Whoever gives the game away gives the licences of its packages along.</summary>
public class LicenseTests
{
    static readonly string game = Path.Combine(AppContext.BaseDirectory, "Pennant.deps.json");

    /// <summary>Where this machine keeps its packages, as the build knows them.</summary>
    static readonly string folders = typeof(LicenseTests)
        .Assembly.GetCustomAttributes<AssemblyMetadataAttribute>()
        .Single(one => one.Key == "PackageFolders")
        .Value!;

    [Fact]
    public void Every_package_of_the_game_has_the_text_of_its_licence()
    {
        string text = Licenses.Join(game, folders);
        Assert.Contains("Svg.Custom/", text);
        Assert.Contains("Microsoft Public License", text);
        Assert.Contains("Copyright (c) 2011 Google Inc. All rights reserved.", text);
    }

    /// <summary>Those for Linux are packages of their own; the others come with the library.</summary>
    [Theory]
    [InlineData("SkiaSharp")]
    [InlineData("HarfBuzzSharp")]
    public void All_systems_have_the_same_version_of_what_draws(string library)
    {
        // The keys read "name/version", so each splits into a name at 0 and a version at 1.
        var packages = JsonNode.Parse(File.ReadAllText(game))!["libraries"]!.AsObject().Select(static one => one.Key.Split('/'));
        var versions = packages.Where(one => one[0] == library || one[0].StartsWith(library + ".NativeAssets")).ToList();
        // With a single package the check for one distinct version would pass without comparing
        // anything.
        Assert.True(versions.Count > 1);
        Assert.Single(versions.Select(static one => one[1]).Distinct());
    }

    [Fact]
    public void A_package_without_one_is_named()
    {
        // The first of the two folders doesn't exist, so the search has to go on to the second.
        // The package's folder is in small letters, unlike its name in the list.
        string folder = Directory.CreateTempSubdirectory("pennant-").FullName,
            folders = $"{folder}/elsewhere/;{folder}",
            program = Path.Combine(folder, "game.deps.json"),
            package = Directory.CreateDirectory(Path.Combine(folder, "some.thing", "1.0.0")).FullName;
        // The project entry has no folder here and must not be asked for a licence.
        File.WriteAllText(program, """{"libraries":{"Game/1.0.0":{"type":"project"},"Some.Thing/1.0.0":{"type":"package"}}}""");
        void Name(string license) =>
            File.WriteAllText(
                Path.Combine(package, "some.thing.nuspec"),
                $"<package><metadata><authors>Somebody</authors>{license}</metadata></package>"
            );

        Name("<license type='expression'>Unheard-of</license>");
        Assert.Contains("Some.Thing", Assert.Throws<FormatException>(() => Licenses.Join(program, folders)).Message);
        Name("<license type='expression'>MIT</license>");
        Assert.Contains("© Somebody\n\nThe MIT License\n", Licenses.Join(program, folders));
        // The package still declares MIT, but the text of its own file now takes the place of the
        // standard one.
        File.WriteAllText(Path.Combine(package, "LICENSE.txt"), "Do as you like.");
        Assert.EndsWith("Some.Thing/1.0.0\n\nDo as you like.\n", Licenses.Join(program, folders));
        Directory.Delete(folder, true);
    }
}

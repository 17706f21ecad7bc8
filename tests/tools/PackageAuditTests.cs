/*
 * Restores a small project in a temporary folder and checks that a vulnerable package gives a
 * warning but no failure. A local server plays the audit source: its index leads to a list, and
 * the list to a page that reports SkiaSharp below 9999.0.0. Restore passes in the shared build
 * settings of the source root, so a change there can break this test.
 */
using System.Diagnostics;
using Server.Content;
using Tools;

namespace Tests.Tools;

/// <summary>A package may be found vulnerable on any day. That is told, but whoever builds the game on that day still gets it.</summary>
public sealed class PackageAuditTests : IDisposable
{
    /// <summary>
    /// The reference has no version, because the shared package settings passed by Restore supply
    /// it.
    /// </summary>
    const string project = """
        <Project Sdk="Microsoft.NET.Sdk"><ItemGroup><PackageReference Include="SkiaSharp" /></ItemGroup></Project>
        """;

    readonly string folder = Directory.CreateTempSubdirectory("pennant-audit-").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void A_vulnerable_package_is_told_and_does_not_stop_the_build()
    {
        string address = "";
        using var source = new HttpServer(
            (path, _) =>
                path switch
                {
                    "/index.json" => Page.Json(
                        $$"""{"version":"3.0.0","resources":[{"@id":"{{address}}/all.json","@type":"VulnerabilityInfo/6.7.0"}]}"""
                    ),
                    "/all.json" => Page.Json($$"""[{"@name":"base","@id":"{{address}}/base.json","@updated":"2026-01-01T00:00:00Z"}]"""),
                    _ => Page.Json("""{"skiasharp":[{"url":"https://example.invalid/1","severity":3,"versions":"(, 9999.0.0)"}]}"""),
                }
        );
        // The port is known only once the server exists. The handler captures the variable, not
        // its value, so its later answers contain this address.
        address = $"http://127.0.0.1:{source.port}";
        File.WriteAllText(Path.Combine(folder, "Some.csproj"), project);
        File.WriteAllText(
            Path.Combine(folder, "nuget.config"),
            $"""
            <configuration>
              <auditSources><clear /><add key="own" value="{address}/index.json" allowInsecureConnections="true" /></auditSources>
            </configuration>
            """
        );

        var (exitCode, output) = Restore();
        // Severity 3 in the answer is critical, which NuGet reports as NU1904.
        Assert.Contains("warning NU1904", output);
        Assert.True(exitCode == 0, output);
    }

    /// <summary>With the settings of all projects here.</summary>
    (int exitCode, string output) Restore()
    {
        string root = Output.SourceRoot();
        var start = new ProcessStartInfo(
            "dotnet",
            [
                "restore",
                $"-p:DirectoryBuildPropsPath={Path.Combine(root, "Directory.Build.props")}",
                $"-p:DirectoryPackagesPropsPath={Path.Combine(root, "Directory.Packages.props")}",
            ]
        )
        {
            WorkingDirectory = folder,
            RedirectStandardOutput = true,
        };
        // The test looks for English words in the output, so the language must not follow the
        // machine.
        start.Environment["DOTNET_CLI_UI_LANGUAGE"] = "en";
        start.Environment["MSBUILDDISABLENODEREUSE"] = "1";
        using var process = Process.Start(start)!;
        // Read before waiting: a child that fills the pipe would block, and WaitForExit would
        // never return.
        string output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return (process.ExitCode, output);
    }
}

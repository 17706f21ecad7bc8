using System.Diagnostics;
using Server;

namespace Desktop;

/// <summary>Brings the servers up in a second process of this program while the window already shows the logo.</summary>
sealed class ServerStart : IDisposable
{
    readonly Task<ServerLink> link;

    public ServerStart(string home) => link = Task.Run(() => new ServerLink(home, () => Launch(home)));

    static Process Launch(string home)
    {
        string program = Environment.ProcessPath!;
        var start = new ProcessStartInfo(program) { UseShellExecute = false, CreateNoWindow = true };
        // Run as "dotnet Pennant.dll", the program is only the host of that file.
        if (Path.GetFileNameWithoutExtension(program).Equals("dotnet", StringComparison.OrdinalIgnoreCase))
            start.ArgumentList.Add(Path.Combine(AppContext.BaseDirectory, "Pennant.dll"));
        start.ArgumentList.Add("--server");
        start.ArgumentList.Add(home);
        if (DevTools.isOn)
        {
            start.ArgumentList.Add("--developer");
            start.ArgumentList.Add("on");
        }
        return Process.Start(start)!;
    }

    /// <summary>Lets the servers go; without another client they end.</summary>
    public void Dispose()
    {
        if (link.IsCompletedSuccessfully)
            link.Result.Dispose();
    }
}

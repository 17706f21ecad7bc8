/*
 * Looks up the device's public address and country once per call of GetClientIP, a coroutine that
 * has to be stepped until it ends. The answer lands in two static strings, which ClientIP and
 * ClientCountry return as they are. Until a lookup has succeeded they are empty, while the device
 * properties turn an empty answer into "unknown".
 */
using System.Collections;

namespace Tarqworks;

/// <summary>The device, and where on the net it is. Only tests use it yet.</summary>
public static class Analytics
{
    const float timeoutSeconds = 3;
    static string mClientIP = "",
        mClientCountry = "";

    static string Known(string? value) => string.IsNullOrEmpty(value) ? "unknown" : value;

    /// <summary>Asks for address and country; gives up after a while.</summary>
    public static IEnumerator GetClientIP()
    {
        mClientIP = "";
        if (!Config.isVRX)
            yield break;
        // The using statement also disposes of a request that is given up after the timeout.
        using var request = new WebRequest(ServerPorts.current.contentAddress + "/api/ip_country.php");
        float start = Clock.realTime;
        while (!request.isDone && Clock.realTime - start <= timeoutSeconds)
            yield return null;
        if (!request.isDone || request.error != null || request.text.Length == 0)
            yield break;
        // Both values are read before either field is assigned, so an answer that fails halfway
        // changes neither of them.
        try
        {
            var answer = JsonLoader.Load(request.text);
            (mClientIP, mClientCountry) = (answer["ip"]?.GetValue<string>() ?? "", answer["country"]?.GetValue<string>() ?? "");
            Log.Warning($"[PylonManager - Analytics] Client IP : {mClientIP}, Country : {mClientCountry}");
        }
        catch (Exception e)
        {
            Log.Error(e.Message);
        }
    }

    // Nothing in the game uses these.
    public static string DeviceName => Known(Host.platform?.deviceName);
    public static string DeviceModel => Known(Host.kind.ToString());
    public static string DeviceID => Known(Host.platform?.deviceId);
    public static string ClientIP => mClientIP;
    public static string ClientCountry => mClientCountry;
}

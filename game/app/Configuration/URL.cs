/*
 * Builds each address anew from the root, the build's version and its store, so a later change of
 * root shows at once. SetRootURL has to come first. Version 1.2.3 on Android, for example, gives
 * config/config_123/googleplay below the root.
 */
namespace Tarqworks.Service.Patch;

/// <summary>Addresses of the configuration on the content server.</summary>
public static class URL
{
    static string root = "";

    /// <summary>
    /// Throws while the root is empty, so that no address without a host gets out.
    /// </summary>
    static string rootURL => root.Length > 0 ? root : throw new InvalidOperationException("[PATCH] Must need to set Root URL!");

    public static void SetRootURL(string address) => root = address;

    static string market => BuildConfig.buildMarket.ToString().ToLowerInvariant();
    static string version => BuildConfig.VersionName.Replace(".", "");
    /// <summary>
    /// A patchRootURL from the server configuration goes before the root, but for resources only.
    /// </summary>
    static string patchRoot => LoginSeq_CdnCheck.serverConfig?.patchRootURL is { Length: > 0 } address ? address : rootURL;

    public static string whiteListURL => $"{rootURL}/whitelist.json";
    public static string marketConfigURL => $"{rootURL}/config/market_config.json";
    public static string serverConfigURL => $"{rootURL}/config/config_{version}/{market}/server_config.json";
    public static string appConfigURL => $"{rootURL}/config/config_{version}/{market}/app_config.json";
    public static string adTestConfigURL => $"{rootURL}/config/config_{version}/{market}/adTest_config.json";
    public static string resourcesJsonURL => $"{resourcesDirURL}/resources.json";
    static string resourcesDirURL => $"{patchRoot}/resource/resource_{version}/{market}";
}

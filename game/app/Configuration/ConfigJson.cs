namespace Tarqworks.Service.Patch;

public enum E_CONFIG_JSON
{
    WhiteListJson,
    MarketConfigJson,
    ServerConfigJson,
    AppConfigJson,
    ADTestConfigJson,
}

/// <summary>A document that tells a build how to run.</summary>
public abstract class ConfigJson;

/// <summary>The servers that a build can use, and which one it does.</summary>
public sealed class ServerConfigJson : ConfigJson
{
    public sealed class ServerConfig
    {
        public string? type,
            zone;
        public bool useLog;
        public string? serverAddress,
            serverPort,
            serverID;
        public bool maintenance;
        public string? maintenanceMessage;
        public bool inReview;
        public string? patchRootURL;
    }

    public string? selected_config;
    public List<ServerConfig>? config_list;

    /// <summary>Of several entries with that name the last one counts.</summary>
    public ServerConfig? GetConfig(string? type) => config_list?.FindLast(c => c.type != null && c.type == type);
}

/// <summary>Each store's page and the version that it forces.</summary>
public sealed class MarketConfigJson : ConfigJson
{
    public sealed class MarketConfig
    {
        public string? buildMarket,
            url,
            mustUpdate,
            mustUpdateMessage;

        /// <summary>Whether a version is not above the forced one. Versions compare part by part.</summary>
        public bool MustUpdate(string version)
        {
            if (string.IsNullOrEmpty(mustUpdate))
                return false;
            int[] own = Parts(version),
                forced = Parts(mustUpdate);
            for (int i = 0; i < Math.Max(own.Length, forced.Length); i++)
            {
                int difference = own.ElementAtOrDefault(i) - forced.ElementAtOrDefault(i);
                if (difference != 0)
                    return difference < 0;
            }
            return true;
        }

        static int[] Parts(string version) => [.. version.Split('.').Select(static p => int.TryParse(p, out int n) ? n : 0)];
    }

    public List<MarketConfig>? market_config_list;

    public MarketConfig? GetMarketConfig(BuildMarket market) => market_config_list?.Find(c => c.buildMarket == market.ToString());
}

/// <summary>Which features are switched on.</summary>
public sealed class AppConfigJson : ConfigJson
{
    public bool notice,
        promotion,
        pvpSimulation,
        pvpAction,
        pvpFriendly,
        transferMarket,
        club;

    /// <summary>Prices in Korean won are shown with tax.</summary>
    public bool KRWTax;
    public bool activeAD;
}

public sealed class ADTestConfigJson : ConfigJson
{
    public bool isAdTest;
    public List<string>? adTestIDs_AOS,
        adTestIDs_IOS;
}

/// <summary>Players whom maintenance does not stop.</summary>
public sealed class WhiteListJson : ConfigJson
{
    public List<string>? lstPID;

    /// <summary>More of them, parted by commas.</summary>
    public string maintenanceSkipPID
    {
        set
        {
            lstPID ??= [];
            foreach (string id in value.Split(','))
                if (!lstPID.Contains(id))
                    lstPID.Add(id);
        }
    }
}

/// <summary>The documents read so far, by their kind.</summary>
public sealed class ConfigData
{
    readonly Dictionary<string, ConfigJson> m_dicJson = [];

    public void SetJson<T>(E_CONFIG_JSON kind, string text)
        where T : ConfigJson =>
        m_dicJson[kind.ToString()] = JsonLoader.Read<T>(text) ?? throw new InvalidDataException("[ConfigData] jsonClass is Null!");

    public T? GetConfigJson<T>(E_CONFIG_JSON kind)
        where T : ConfigJson => m_dicJson.GetValueOrDefault(kind.ToString()) as T;
}

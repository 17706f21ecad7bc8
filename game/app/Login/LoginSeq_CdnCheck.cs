using Tarqworks.Service.Patch;

/// <summary>Reads how this build is to run.</summary>
public sealed class LoginSeq_CdnCheck
{
    public static ServerConfigJson.ServerConfig? serverConfig { get; private set; }
}

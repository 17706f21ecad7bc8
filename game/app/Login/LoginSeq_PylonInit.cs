/*
 * Gets Pylon ready within the login. Enter registers the step with PylonManager and, where there
 * is no Pylon, moves straight on to SEQ_PATCH_ANALISYS. Otherwise it takes zone, log flag and
 * server ID from LoginSeq_CdnCheck.serverConfig, which must be filled by then, and ends in
 * Auth.Start without changing the state itself.
 */
using Pylon;

/// <summary>Sets the game's platform up, where there is something to set up.</summary>
public sealed class LoginSeq_PylonInit(LoginScene? scene) : LoginSceneSequenceState(scene)
{
    public override void Enter()
    {
        PylonManager.SetPylonInitState(this);
        if (!PylonManager.isPylon)
        {
            ChangeState(LoginSequence.SEQ_PATCH_ANALISYS);
            return;
        }
        Tarqworks.Social.Social.Inst.SocialInit(new PylonManager.GooglePlay());
        Setup.gameLanguage = PylonManager.FindStringISO639_1(Option.Language.player);
        if (LoginSeq_CdnCheck.serverConfig is not { } config || !SetZone(config.zone))
        {
            scene?.OnStopSequence("pylon SDK Config Fail!!");
            return;
        }
        (Setup.useLog, Setup.serverId) = (config.useLog, config.serverID ?? "");
        Auth.Start(PylonManager.OnAuthSetup);
    }

    static bool SetZone(string? zone)
    {
        // Checked before Enum.Parse, which throws on an unknown name and would accept a number
        // such as "1".
        if (zone is not ("sandbox" or "test" or "real"))
            return false;
        Setup.zone = Enum.Parse<Setup.Zone>(zone);
        return true;
    }
}

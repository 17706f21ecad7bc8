using static Net.GProtocol;

namespace Server;

/// <summary>Signs players in on the club server.</summary>
sealed class ClubLogin : Handlers
{
    [BeforeSignIn]
    public CX.A_ACCOUNT_LOGIN R_ACCOUNT_LOGIN(CX.R_ACCOUNT_LOGIN m)
    {
        int id = Feature<Login>().Identify(m.playerID);
        call.SignIn(id);
        // Club sessions can't be resumed, so the token is not stored.
        return new()
        {
            accountID = id,
            loginToken = Tickets.NewToken(),
            address = connection.address,
            port = (ushort)call.servers.ports.club,
        };
    }
}

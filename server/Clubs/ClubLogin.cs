using static Net.GProtocol;

namespace Server;

/// <summary>Signs a member in on the club server, if he is signed in on the game server from the same address.</summary>
sealed class ClubLogin : ClubHandlers
{
    [BeforeSignIn]
    public CX.A_ACCOUNT_LOGIN R_ACCOUNT_LOGIN(CX.R_ACCOUNT_LOGIN m)
    {
        int id = Feature<Login>().Identify(m.playerID);
        if (StoredClub.Of(db, id) == null)
            throw Refuse(Club.ClubResult.NotMember);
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

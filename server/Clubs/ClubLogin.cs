using static Net.GProtocol;

namespace Server;

/// <summary>Signs a member in on the club server, if he is signed in on the game server from the same address.</summary>
sealed class ClubLogin : ClubHandlers
{
    [BeforeSignIn]
    public CX.A_ACCOUNT_LOGIN R_ACCOUNT_LOGIN(CX.R_ACCOUNT_LOGIN m)
    {
        int id = Feature<Login>().Identify(m.playerID);
        var club = StoredClub.Of(db, id) ?? throw Refuse(Club.ClubResult.NotMember);
        call.SignIn(id);
        // They may have changed while he was cut off, and his next change would send the old ones back.
        Push(club.ToSettings(Who(id)));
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

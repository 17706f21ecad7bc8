/*
 * Pairs another user's account with his team. Unlike UserInfo it is no singleton, and its
 * experience goes straight to the account without a LevelUp in between.
 */
using User;

/// <summary>Another user, as profiles and line-ups show him.</summary>
public sealed class UserTeamInfo
{
    public readonly Account account = new();
    public readonly Team team = new();

    public int teamTID => team.teamTID;

    public void SetAccount(int accountID, string name, int nationTID, long expPoint)
    {
        account.Set(accountID, name, nationTID);
        account.SetExpPoint(expPoint);
    }

    public void SetTeamTID(int teamTID) => team.SetTeamTID(teamTID);

    public PlayerBase? GetPlayer(long cardUID) => team.players.FindCard(cardUID);
}

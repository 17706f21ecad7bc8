using Mission;
using Season;
using static Net.GProtocol;

namespace Server;

/// <summary>What all requests of a season share: the season itself, the user's cards, and paying.</summary>
abstract class SeasonHandlers : Handlers
{
    protected StoredSeason season => field ??= StoredSeason.Find(db, me.id) ?? throw Refuse(Reason.NotNow);

    protected static void Require(bool condition, byte reason = Reason.NotNow)
    {
        if (!condition)
            throw Refuse(reason);
    }

    /// <summary>Many more than anybody plays in an evening. Further games count for the season, and earn no gold.</summary>
    protected internal const int paidGamesADay = 100;

    /// <summary>A whole season of the longest kind. Without this bound, made-up seasons would follow each other for their prizes.</summary>
    protected internal const int mostGamesADay = 200;

    /// <summary>Before the user's game begins: what he has played is never refused for it.</summary>
    protected void RequireGameLeft() => Require(Progress.Today(me, MissionKind.SeasonGame) < mostGamesADay, SeasonRefusal.tooManyToday);

    /// <summary>The season's answers tell only gold and gems, so other money comes by mail.</summary>
    protected void Pay(MoneyType type, long amount)
    {
        if (amount < 1 || Manage.Item.Utility.MakeItemUnit(type, amount) is not { } money)
            return;
        if (type is MoneyType.Gold or MoneyType.Cash)
            me.Give(db, money.itemTID, amount);
        else
            Mail(me.id, MailKind.Season, Rows([money]));
    }

    /// <summary>A card of the user's with all its growth; refuses one that isn't his.</summary>
    protected PlayerBase OwnCard(long uid) => ownCards.FindCard(uid) ?? throw Refuse(Reason.Wrong);

    protected User.Team.Players ownCards => field ??= UserData.AllCards(db, me);

    /// <summary>Refuses a card that the team doesn't field at this difficulty.</summary>
    protected void RequireInLineup(int teamTID, long cardTID) =>
        Require(
            SeasonLineupTBL.GetData(season.difficulty)?.Get(teamTID)?.players.Exists(player => player.cardTID == cardTID) == true,
            Reason.Wrong
        );
}

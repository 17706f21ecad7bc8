using Net;
using static Net.GProtocol;

namespace Server;

/// <summary>What the lobby shows: the overview of all modes, badges and news.</summary>
sealed class Lobby : Handlers
{
    /// <summary>Each feature adds its part in <see cref="Handlers.Summarize"/>.</summary>
    public A_MAINMENU_LOAD R_MAINMENU_LOAD(R_MAINMENU_LOAD m)
    {
        call.CatchUp(me);
        if (Ticker.Invent(db) is { } news)
            Push(news);
        var answer = new A_MAINMENU_LOAD();
        answer.container.seasonData.teamTID = me.team;
        answer.container.marketData.rosterPrice = RosterPrice();
        foreach (var feature in call.Overriding(nameof(Summarize)))
            feature.Summarize(answer);
        return answer;
    }

    /// <summary>The value of all cards in the line-ups.</summary>
    long RosterPrice() =>
        db.All(
                $"""
                SELECT card, enchant FROM card WHERE account = {me.id} AND uid IN (SELECT card FROM lineup WHERE account = {me.id})
                """,
                r => CardPrice.Standard(r.Int(), r.Int())
            )
            .Sum();

    /// <summary>A client may lower a badge's count, never raise it.</summary>
    public void N_NOTIFY_UPDATE(N_NOTIFY_UPDATE m)
    {
        var (count, ends) = Notices.Get(db, me.id, m.notiType);
        if (m.notiCount >= 0 && m.notiCount < count)
            Push(Notices.Set(db, me.id, m.notiType, m.notiCount, ends));
    }

    public void N_USER_SETTING_UPDATE(N_USER_SETTING_UPDATE m) => (me.settings, me.language) = (m.userSetting, m.language);
}

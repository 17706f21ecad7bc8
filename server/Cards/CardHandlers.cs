namespace Server;

/// <summary>What the requests of team management share.</summary>
abstract class CardHandlers : Handlers
{
    User.Team.Players? models;

    /// <summary>One of his cards as the game's rules see it, as it was when this was first asked; or a refusal.</summary>
    protected PlayerBase Model(long uid) => (models ??= UserData.AllCards(db, me)).FindCard(uid) ?? throw Refuse(Reason.Wrong);

    protected static void Require(bool condition)
    {
        if (!condition)
            throw new Refusal(Reason.Wrong);
    }

    protected void Pay(MoneyType type, long amount) => me.Pay(db, type, amount);

    protected static bool Roll(double percent) => Chance.Play.value * 100 < percent;

    internal static T Draw<T>(IReadOnlyList<T> choices, Func<T, double> weight)
    {
        double left = Chance.Play.value * choices.Sum(weight);
        foreach (var choice in choices)
        {
            left -= weight(choice);
            if (left < 0)
                return choice;
        }
        return choices[^1];
    }
}

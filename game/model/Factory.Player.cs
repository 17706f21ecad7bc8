namespace Factory;

/// <summary>The one place where cards are made.</summary>
public static class Player
{
    public static PlayerBase BuildNewCard(int cardTID) => new(cardTID);
    public static PlayerBase BuildNewCard(long cardUID, int cardTID) => new(cardUID, cardTID);
}

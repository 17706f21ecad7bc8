using Market;
using static Net.GProtocol;

namespace Server;

/// <summary>A person's card on the market. Its state follows from its times, so nothing has to run when it sells or ends.</summary>
/// <param name="sold">When a person bought it or a computer manager will; else <see cref="never"/>.</param>
sealed record Listing(long no, int account, TradeCard card, long price, long listed, long ends, long sold)
{
    public const long never = long.MaxValue;

    public TradeState state =>
        sold <= Calendar.now ? TradeState.FINISH
        : ends <= Calendar.now ? TradeState.FAIL
        : TradeState.REGIST;

    public int remainTime => state == TradeState.REGIST ? Calendar.SecondsUntil(ends) : 0;

    static Listing Read(Row r) => new(r.Long(), r.Int(), new(r.Int(), r.Int()), r.Long(), r.Long(), r.Long(), r.Long());

    public static List<Listing> Of(Db db, int account) => db.All($"SELECT * FROM listing WHERE account = {account} ORDER BY no", Read);

    /// <summary>The oldest first.</summary>
    public static List<Listing> OnSale(Db db, TradeCard card) =>
        db.All($"SELECT * FROM listing WHERE card = {card.playerTID} AND enchant = {card.playerEnchant} ORDER BY listed, no", Read)
            .FindAll(static listing => listing.state == TradeState.REGIST);

    public void Save(Db db) =>
        db.Run($"UPDATE listing SET price = {price}, listed = {listed}, ends = {ends}, sold = {sold} WHERE no = {no}");

    public void Delete(Db db) => db.Run($"DELETE FROM listing WHERE no = {no}");

    public ListingRow ToRow() =>
        new()
        {
            tradeNo = no,
            card = card,
            regPrice = price,
            state = state,
            regDate = Calendar.ToLocal(listed).ToOADate(),
            remainTime = remainTime,
        };
}

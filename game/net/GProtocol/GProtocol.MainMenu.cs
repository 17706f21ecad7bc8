/*
 * Fetches the main menu's figures with one request and hands them to the caller. Each Fields
 * method passes its fields to the Wire in a set order and serves for both reading and writing, so
 * that order is the message layout and must match the other end. The answer holds the container
 * with its four parts, a list, and an offer whose figures travel only when its flag is set.
 * Besides returning the container, the receiver passes the offer to the shop and the league's
 * score and term to the season pass.
 */
namespace Net;

/// <summary>The overview of all modes that the main menu shows.</summary>
partial class GProtocol
{
    public sealed class MenuSeasonData : IFields
    {
        /// <summary>
        /// Held as an int but sent as one byte, unlike the figures after it, so only values that
        /// fit a byte survive the trip.
        /// </summary>
        public int seasonDifficulty,
            seriesType,
            roundNo,
            teamTID,
            rankNo,
            win,
            lose,
            draw;

        public void Fields(Wire w) =>
            w.Byte(ref seasonDifficulty)
                .Int(ref seriesType)
                .Int(ref roundNo)
                .Int(ref teamTID)
                .Int(ref rankNo)
                .Int(ref win)
                .Int(ref lose)
                .Int(ref draw);
    }

    /// <summary>How the user stands in a mode against others, and how long its term still lasts.</summary>
    public abstract class MenuPvpData : IFields
    {
        public int state,
            score,
            remainSec;
        /// <summary>
        /// Not on the wire itself: it is started from remainSec once that has been read.
        /// </summary>
        public ExpireTimer remainTimer;
        public abstract void Fields(Wire w);

        /// <summary>
        /// Lays out the shared figures with the subclass's own one in third place, before
        /// remainSec. That is why the figure comes in by ref instead of being added by the subclass
        /// afterwards.
        /// </summary>
        protected void Fields(Wire w, ref int own)
        {
            w.Byte(ref state).Int(ref score).Int(ref own).Int(ref remainSec);
            // Writing leaves the timer alone; only a received remainSec starts it.
            if (w.isReading)
                remainTimer.Active(remainSec);
        }
    }

    public sealed class MenuPvpActionData : MenuPvpData
    {
        public int rankNo;

        public override void Fields(Wire w) => Fields(w, ref rankNo);
    }

    public sealed class MenuPvpSimulData : MenuPvpData
    {
        public int passTerm;

        public override void Fields(Wire w) => Fields(w, ref passTerm);
    }

    public sealed class MenuMarketData : IFields
    {
        public int regCount,
            sellCount;
        public long rosterPrice;

        public void Fields(Wire w) => w.Int(ref regCount).Int(ref sellCount).Long(ref rosterPrice);
    }

    public sealed class MenuDataContainer : IFields
    {
        public MenuSeasonData seasonData = new();
        public MenuPvpActionData actionData = new();
        public MenuPvpSimulData simulData = new();
        public MenuMarketData marketData = new();

        public void Fields(Wire w) => w.Row(ref seasonData).Row(ref actionData).Row(ref simulData).Row(ref marketData);
    }

    public sealed class R_MAINMENU_LOAD : SafeRequest<A_MAINMENU_LOAD>;

    public sealed class A_MAINMENU_LOAD : Answer
    {
        public MenuDataContainer container = new();
        public List<PairRow> unused = [];

        /// <summary>The special offer, when there is one.</summary>
        public bool hasSpecial;
        public int goodsUID,
            buyLimit,
            buyCount,
            remainSec;

        public override void Fields(Wire w)
        {
            w.Row(ref container);
            w.List(ref unused);
            w.Bool(ref hasSpecial);
            // The flag is already known here in both directions, so one test serves reading and
            // writing. Without an offer the four figures below are absent, and reading them would
            // take bytes that are not theirs.
            if (!hasSpecial)
                return;
            w.Int(ref goodsUID);
            w.Int(ref buyLimit);
            w.Int(ref buyCount);
            w.Int(ref remainSec);
        }
    }

    public static Result OnSend_R_MAINMENU_LOAD() => Send(new R_MAINMENU_LOAD());

    /// <summary>The container is there after a refusal too, but empty.</summary>
    public static Result OnRecv_A_MAINMENU_LOAD(PacketReader reader, out MenuDataContainer container)
    {
        var result = Recv(reader, out A_MAINMENU_LOAD a);
        container = a.container;
        // Neither this step nor the next looks at the result: an empty answer has hasSpecial false
        // and passTerm 0, so both are skipped.
        if (a.hasSpecial)
            shopMgr.UpdateGoods(
                new()
                {
                    goodsUID = a.goodsUID,
                    buyLimit = a.buyLimit,
                    buyCount = a.buyCount,
                    remainTimer = new(a.remainSec),
                    mainCategory = Shop.CategoryType.SpecialPrice,
                }
            );
        // The shop tells what the season pass brings, also to who hasn't opened league play.
        var league = a.container.simulData;
        // The season is passed back as it stands, and only score and term are new. A term of 0
        // leaves the pass untouched.
        if (league.passTerm > 0)
            vsSimul.seasonPass.SetSeason(vsSimul.seasonPass.season, league.score, league.passTerm);
        return result;
    }
}

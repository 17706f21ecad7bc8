/*
 * Puts players on a ball field, taken from the position awards or from an all-star team. The
 * layout leads: each MarkedCardUI carries its position, and both forms of Apply look up a player
 * for it and hand over his card, or null if there is none. MarkedCardUI then hides itself or shows
 * the card, with a mark if the player is the user's.
 */
namespace Season;

/// <summary>A ball field with a card at each position.</summary>
public sealed class PositionFieldUI : Component
{
    static readonly Dictionary<PlayerPosition, PlayerAwardType> gloves = new()
    {
        [PlayerPosition.SP] = PlayerAwardType.Golden_P,
        [PlayerPosition.C] = PlayerAwardType.Golden_C,
        [PlayerPosition.FB] = PlayerAwardType.Golden_1B,
        [PlayerPosition.SB] = PlayerAwardType.Golden_2B,
        [PlayerPosition.TB] = PlayerAwardType.Golden_3B,
        [PlayerPosition.SS] = PlayerAwardType.Golden_SS,
        [PlayerPosition.LF] = PlayerAwardType.Golden_LF,
        [PlayerPosition.CF] = PlayerAwardType.Golden_CF,
        [PlayerPosition.RF] = PlayerAwardType.Golden_RF,
    };

    public List<MarkedCardUI> unit_position = [];

    public void Apply(BestPositionAwards awards)
    {
        foreach (var slot in unit_position)
        {
            // A position without an entry in gloves, such as a reliever's, is looked up under the
            // enum's zero value.
            var record = awards.Find(gloves.GetValueOrDefault(slot.position))?.record;
            slot.Apply(record == null ? null : Utility.GetPlayerFromRecord(record, false), record?.teamTID == awards.userTeamTID);
        }
    }

    /// <summary>The nine who bat, and the first starter.</summary>
    public void Apply(AllStarTeam team, int myTeamTID)
    {
        // Places in the lineup count from 0. A pitcher passes just with 0, a batter with any place
        // below BatterLineupCount.
        static bool Starts(AllStarPlayer player) =>
            player.lineup < (PlayerBase.Utility.IsPitcherPosition(player.position) ? 1 : LineupCountDefine.BatterLineupCount);
        foreach (var slot in unit_position)
        {
            // Find takes the first match, and gives null when nobody starts at the position, which
            // hides the slot.
            var player = team.players.Find(player => player.position == slot.position && Starts(player));
            slot.Apply(player?.pBase, player?.ownTeamTID == myTeamTID);
        }
    }
}

/// <summary>A card that is marked when its player is the user's.</summary>
public sealed class MarkedCardUI : Component
{
    /// <summary>Its place on a field.</summary>
    public PlayerPosition position = PlayerPosition.None;
    public PlayerCard_Small unit_PlayerCard = null!;
    public GameObject sprite_MY = null!;

    /// <summary>No card hides it.</summary>
    public void Apply(PlayerBase? card, bool isMyTeam)
    {
        UIUtil.SetActive(this, card != null);
        if (card == null)
            return;
        unit_PlayerCard.SetPlayer(card);
        // A card used outside a field keeps None and gets no position tag.
        if (position != PlayerPosition.None)
            unit_PlayerCard.SetTags(true, false, 0, Manage.Utility.GetPlayerPositionText(position, true));
        UIUtil.SetActive(sprite_MY, isMyTeam);
    }
}

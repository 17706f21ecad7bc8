namespace Match;

/// <summary>Edits a working copy of one side's line-up. The match changes only when <see cref="ChangeComplete"/>'s list is applied.</summary>
public sealed class ChangeManager
{
    const int attackerCount = 4;
    const int defenderCount = 9;

    /// <summary>The batter and the three runners, or the fielders from the pitcher on. Null while nothing is edited.</summary>
    public PlayerChangeData[]? mainPlayers { get; private set; }
    public List<PlayerChangeData> subBatters { get; } = [];
    public List<PlayerChangeData> subPitchers { get; } = [];

    /// <summary>The cards that the edits have touched.</summary>
    List<int> changeIDs { get; } = [];
    bool isStart { get; set; }
    bool isAttack { get; set; }

    Team attackTeam => Instance.attackTeam;
    Team defenseTeam => Instance.defenseTeam;

    public void Start(bool isAttack)
    {
        this.isAttack = isAttack;
        mainPlayers =
        [
            .. Enumerable.Range(0, isAttack ? attackerCount : defenderCount).Select(entry => new PlayerChangeData(HolderOf(entry))),
        ];
        FillBench();
        isStart = true;
    }

    /// <summary>Takes all edits back.</summary>
    public void Reset()
    {
        if (isAttack || mainPlayers == null)
        {
            Start(isAttack);
            return;
        }
        for (int entry = 0; entry < mainPlayers.Length; entry++)
            mainPlayers[entry].Set(HolderOf(entry));
        FillBench();
    }

    public void Clear()
    {
        foreach (var entry in mainPlayers ?? [])
            entry.Clear();
        (mainPlayers, isStart) = (null, false);
        ClearLists();
    }

    public void Destroy() => Clear();

    void ClearLists()
    {
        subBatters.Clear();
        subPitchers.Clear();
        changeIDs.Clear();
    }

    void FillBench()
    {
        ClearLists();
        foreach (var player in GetChangeableSubBatters(isAttack ? attackTeam : defenseTeam))
            subBatters.Add(new(player));
        if (isAttack)
            return;
        foreach (var player in GetChangeableSubPitchers(defenseTeam))
            subPitchers.Add(new(player));
    }

    /// <summary>Who has the role of an entry in the match now.</summary>
    Player? HolderOf(int entry) =>
        isAttack ? GetAttacker(entry == 0 ? BaseType.Base_H : (BaseType)entry) : GetDefender(PlayerPosition.P + entry);

    List<Player> GetChangeableSubBatters(Team team) =>
        [.. team.batters.OfType<Player>().Where(static player => player is { isChangable: true, batterPos: PlayerPosition.Max })];

    List<Player> GetChangeableSubPitchers(Team team)
    {
        var fresh = team.pitchers.OfType<Player>().Where(static player => player.isChangable);
        return [.. fresh.Where(player => team.gameMgr.isAllStar || player.pitcherPos is PlayerPosition.RP or PlayerPosition.CP)];
    }

    /// <summary>Home stands for the batter.</summary>
    Player? GetAttacker(BaseType type) =>
        type switch
        {
            >= BaseType.Base_1 and <= BaseType.Base_3 => Instance.GetPlayer(RunnerRole.Of((int)type)),
            BaseType.Base_H => attackTeam.curBatter,
            _ => null,
        };

    Player? GetDefender(PlayerPosition pos) => defenseTeam.GetDefender(pos);

    PlayerChangeData? FindPlayer(int cardTID) => mainPlayers?.FirstOrDefault(entry => entry.isValid && entry.EqualData(cardTID));

    PlayerChangeData? FindSubPlayer(int cardTID) =>
        subPitchers.Find(entry => entry.EqualData(cardTID)) ?? subBatters.Find(entry => entry.EqualData(cardTID));

    /// <summary>One edit; the outgoing card must be in play.</summary>
    public bool Change(int inID, int outID)
    {
        if (FindPlayer(outID) is not { } outData)
            return false;
        if (FindPlayer(inID) is { } inPlay)
            return PositionChange(inPlay, outData);
        return FindSubPlayer(inID) is { } onBench && PlayerChange(onBench, outData);
    }

    /// <summary>The pitcher can only be relieved, not moved.</summary>
    bool PositionChange(PlayerChangeData inData, PlayerChangeData outData)
    {
        if (isAttack || mainPlayers == null || IsPitcher(outData) || IsPitcher(inData))
            return false;
        PlayerChangeData.PositionChange(inData, outData);
        return true;

        static bool IsPitcher(PlayerChangeData data) => data.lineupData?.IsPitcherPosition() ?? false;
    }

    bool PlayerChange(PlayerChangeData inData, PlayerChangeData outData)
    {
        if (mainPlayers == null)
            return false;
        // One who came in during this edit and leaves again is no change.
        if (!changeIDs.Remove(outData.cardTID))
            changeIDs.Add(outData.cardTID);
        changeIDs.Add(inData.cardTID);
        PlayerChangeData.PlayerChange(inData, outData);
        return true;
    }

    public bool IsChangedPlayer(int cardTID) => changeIDs.Contains(cardTID);

    /// <summary>There are edits that the match has not got yet.</summary>
    public bool IsChanged()
    {
        if (!isStart || mainPlayers == null)
            return false;
        for (int entry = 0; entry < mainPlayers.Length; entry++)
        {
            if (HolderOf(entry) is not { } holder)
                continue;
            // A reliever has the other's role here, but the other's slot in the team, so only the cards can be compared.
            var data = mainPlayers[entry];
            if (holder.isLineupPitcher ? !data.EqualData(holder.cardTID) : PlayerChangeData.IsChanged(data, holder.lineupData))
                return true;
        }
        return false;
    }

    /// <summary>The changes that turn the line-up into the edited one, in the order in which to apply them.</summary>
    public bool ChangeComplete(byte inning, out List<ChangeData> changeDatas)
    {
        changeDatas = [];
        if (mainPlayers == null)
            return false;
        if (isAttack)
        {
            for (int entry = 0; entry < mainPlayers.Length; entry++)
                if (mainPlayers[entry] is { isValid: true } data && data.cardTID != HeldBy(entry))
                    changeDatas.Add(new(inning, data.cardTID, HeldBy(entry)));
            return changeDatas.Count > 0;
        }

        int[] wanted = [.. mainPlayers.Concat(subBatters).Select(static data => data.cardTID)];
        int[] current =
        [
            .. Enumerable.Range(0, defenderCount).Select(HeldBy),
            .. GetChangeableSubBatters(defenseTeam).Select(static player => player.cardTID),
        ];
        Array.Resize(ref current, wanted.Length);
        if (wanted[0] != current[0] && wanted[0] != 0 && current[0] != 0)
            changeDatas.Add(new(inning, wanted[0], current[0]));
        changeDatas.AddRange(new FielderSwaps(inning, current, wanted).Find());
        return changeDatas.Count > 0;

        int HeldBy(int entry) => HolderOf(entry)?.cardTID ?? 0;
    }

    /// <summary>Breaks a rearrangement of fielders and bench into exchanges of two. Slot 0 is the pitcher's; a 0 ends the slots.</summary>
    sealed class FielderSwaps(byte inning, int[] current, int[] wanted)
    {
        readonly List<ChangeData> swaps = [];

        bool IsFilled(int slot) => slot < wanted.Length && wanted[slot] != 0 && current[slot] != 0;

        public List<ChangeData> Find()
        {
            for (int slot = 1; IsFilled(slot); slot++)
                if (wanted[slot] != current[slot])
                    FollowCycle(slot, wanted[slot]);
            return swaps;
        }

        /// <summary>Follows the player at a slot to where he goes, and so on until the newcomer is reached. -1 when the trail ends.</summary>
        int FollowCycle(int slot, int newcomer)
        {
            int target = 0;
            while (IsFilled(target) && wanted[target] != current[slot])
                target++;
            if (!IsFilled(target))
                return -1;
            if (current[target] == newcomer)
                swaps.Insert(0, new(inning, newcomer, wanted[target]));
            else if (FollowCycle(target, newcomer) is >= 0 and var next)
                swaps.Insert(0, new(inning, current[next], current[slot]));
            else
                return -1;
            LineupData.Swap(ref current[target], ref current[slot]);
            return target;
        }
    }
}

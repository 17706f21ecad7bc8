/// <summary>
/// Holds what each player wears and carries, plus the special motions for batting left, batting
/// right and pitching. A row is read cell by cell in a fixed order: ids, motion texts, the four
/// style enums, then the five equipment groups, which all advance the same reader. A row can also
/// be built empty and filled in by hand, which is why its fields are writable. The table finds rows
/// by TID, and its motion helpers pick the motion by role and hand, then check it against its
/// folder.
/// </summary>
public enum armType
{
    undershirt_long = 0,
    none = 1,
    undershirt_short = 2,
    undershirt_long_L = 10,
    undershirt_long_R = 11,
    undershirt_long_L_short_R = 20,
    undershirt_long_R_short_L = 21,
    /// <summary>
    /// One past the highest value and not a count: the numbers have gaps, and only seven real
    /// values come before it.
    /// </summary>
    total = 22,
}

public enum pantsType
{
    normal,
    over_socks,
    old_style,
    total,
}

public enum helmetType
{
    normal,
    both,
    faceGuard,
    coach,
    total,
}

public enum capType
{
    normal,
    snapback,
    total,
}

/// <summary>A player's body and equipment; numbers are parts items. It can also be made empty and filled in, as the base coaches are.</summary>
public sealed class PlayerPartsData
{
    /// <summary>
    /// The groups split the row by when a piece is used. Each has an empty constructor, leaving its
    /// numbers at 0, and one that reads its cells.
    /// </summary>
    public sealed class Common
    {
        public int face,
            goggle,
            handL,
            handR,
            sleeveL,
            sleeveR,
            underShirtHalfL,
            underShirtHalfR,
            beard,
            hair,
            neckless,
            spike;

        public Common() { }

        /// <summary>
        /// Takes the next 12 cells. The order of these lines is the column order, so moving one
        /// shifts values into the wrong fields without any type error.
        /// </summary>
        public Common(Cells c)
        {
            face = c.Int();
            goggle = c.Int();
            handL = c.Int();
            handR = c.Int();
            sleeveL = c.Int();
            sleeveR = c.Int();
            underShirtHalfL = c.Int();
            underShirtHalfR = c.Int();
            beard = c.Int();
            hair = c.Int();
            neckless = c.Int();
            spike = c.Int();
        }
    }

    public sealed class Batter
    {
        public int batL,
            batR,
            armGuardL,
            armGuardR,
            elbowGuardL,
            elbowGuardR,
            footGuardL,
            footGuardR,
            batGloveL,
            batGloveR;

        public Batter() { }

        /// <summary>
        /// Takes 10 cells, in left and right pairs.
        /// </summary>
        public Batter(Cells c)
        {
            batL = c.Int();
            batR = c.Int();
            armGuardL = c.Int();
            armGuardR = c.Int();
            elbowGuardL = c.Int();
            elbowGuardR = c.Int();
            footGuardL = c.Int();
            footGuardR = c.Int();
            batGloveL = c.Int();
            batGloveR = c.Int();
        }
    }

    public sealed class Runner
    {
        public int runnerGloveL,
            runnerGloveR;

        public Runner() { }

        public Runner(Cells c)
        {
            runnerGloveL = c.Int();
            runnerGloveR = c.Int();
        }
    }

    public sealed class Defense
    {
        public int pitcherGloveL,
            pitcherGloveR,
            fbGloveL,
            fbGloveR,
            infieldGloveL,
            infieldGloveR,
            outfieldGloveL,
            outfieldGloveR;

        public Defense() { }

        /// <summary>
        /// Takes 8 cells: a left and a right glove for each of four fielding roles.
        /// </summary>
        public Defense(Cells c)
        {
            pitcherGloveL = c.Int();
            pitcherGloveR = c.Int();
            fbGloveL = c.Int();
            fbGloveR = c.Int();
            infieldGloveL = c.Int();
            infieldGloveR = c.Int();
            outfieldGloveL = c.Int();
            outfieldGloveR = c.Int();
        }
    }

    public sealed class Catcher
    {
        public int catcherHelmet,
            catcherBody,
            catcherGuard,
            catcherGloveL,
            catcherGloveR;

        public Catcher() { }

        public Catcher(Cells c)
        {
            catcherHelmet = c.Int();
            catcherBody = c.Int();
            catcherGuard = c.Int();
            catcherGloveL = c.Int();
            catcherGloveR = c.Int();
        }
    }

    public int TID;
    public int scaleTID;
    public string specialMotionPath_BL = "",
        specialMotion_BL = "";
    public string specialMotionPath_BR = "",
        specialMotion_BR = "";
    public string specialMotionPath_P = "",
        specialMotion_P = "";
    /// <summary>
    /// The four styles start at total because 0 is already a real choice in each enum, such as
    /// undershirt_long here. A row built without cells can thus be told from one that chose the
    /// first style.
    /// </summary>
    public armType type_arm = armType.total;
    public pantsType type_pants = pantsType.total;
    public helmetType type_helmet = helmetType.total;
    public capType type_cap = capType.total;
    public Common common = new();
    public Batter batter = new();
    public Runner runner = new();
    public Defense defense = new();
    public Catcher catcher = new();

    /// <summary>
    /// Leaves the texts empty and the groups present but zeroed, so a caller can fill in
    /// common.face and the like without creating the groups first.
    /// </summary>
    public PlayerPartsData() { }

    public PlayerPartsData(Cells c)
    {
        TID = c.Int();
        scaleTID = c.Int();
        specialMotionPath_BL = c.Text();
        specialMotion_BL = c.Text();
        specialMotionPath_BR = c.Text();
        specialMotion_BR = c.Text();
        specialMotionPath_P = c.Text();
        specialMotion_P = c.Text();
        type_arm = c.EnumByNumber<armType>();
        type_pants = c.EnumByNumber<pantsType>();
        type_helmet = c.EnumByNumber<helmetType>();
        type_cap = c.EnumByNumber<capType>();
        // The five groups replace the empty ones made by the field initialisers and must stay in
        // this order, as each starts where the one before stopped: 12, 10, 2, 8 and 5 cells, 37 in
        // all.
        common = new(c);
        batter = new(c);
        runner = new(c);
        defense = new(c);
        catcher = new(c);
    }

    /// <summary>
    /// Looks only at the motion names; a path without a name does not count.
    /// </summary>
    public bool hasSpecialMotion => specialMotion_P.Length > 0 || specialMotion_BR.Length > 0 || specialMotion_BL.Length > 0;

    /// <summary>
    /// The hand matters for batters only. A pitcher gets the single P pair whether isLeft is true
    /// or false.
    /// </summary>
    public void GetSpecialMotion(bool isBatter, bool isLeft, out string path, out string motion) =>
        (path, motion) = (isBatter, isLeft) switch
        {
            (true, true) => (specialMotionPath_BL, specialMotion_BL),
            (true, false) => (specialMotionPath_BR, specialMotion_BR),
            _ => (specialMotionPath_P, specialMotion_P),
        };
}

/// <summary>The looks of players.</summary>
public sealed class PlayerPartsTBL : KeyedTable<PlayerPartsTBL, int, PlayerPartsData>
{
    PlayerPartsTBL() { }

    protected override PlayerPartsData Read(Cells c) => new(c);

    protected override int Key(PlayerPartsData row) => row.TID;

    public static PlayerPartsData? GetData(int ppTID) => Find(ppTID, "parts({1}) is not exists!");

    /// <summary>
    /// The dictionary is read-only to callers, but its rows are not: a changed field is seen by
    /// everyone who holds that row.
    /// </summary>
    public static IReadOnlyDictionary<int, PlayerPartsData> GetDicData() => Inst.datas;

    /// <summary>
    /// An unknown id counts as having no special motion.
    /// </summary>
    public static bool HasSpecialMotion(int ppTID) => GetData(ppTID)?.hasSpecialMotion ?? false;

    /// <summary>Empty when the motion's folder is that of the other role: P for pitchers, B for batters.</summary>
    public static string GetSpecialMotionName(int ppTID, E_PLAYER_POSITION role, bool isLeftHand)
    {
        if (GetData(ppTID) is not { } row)
            return "";
        // Every role other than batter is treated as a pitcher here.
        bool isBatter = role == E_PLAYER_POSITION.ePP_BATTER;
        row.GetSpecialMotion(isBatter, isLeftHand, out string path, out string motion);
        // The test is for a capital letter anywhere in the path, not just in one folder name. With
        // the path "Motion/B", a batter gets the motion and a pitcher gets an empty text; an empty
        // path holds neither letter, so the motion passes through.
        return path.Contains(isBatter ? 'P' : 'B') ? "" : motion;
    }
}

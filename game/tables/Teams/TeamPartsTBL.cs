/// <summary>
/// Describes the outfit of a team: shirts, helmets, gloves, catcher's gear, uniform and the fonts
/// of names and numbers. One reader is handed from the row to each nested group in turn, so every
/// constructor picks up where the previous one stopped. Undershirts and uniforms differ by body
/// type and are arrays indexed by the enum below; the other pieces have one number for all bodies.
/// The table then finds outfits by TID.
/// </summary>
public enum bodyType
{
    normal,
    fat,
    buff,
    slim,
    /// <summary>
    /// Sizes the per-body arrays. A new body type placed before it makes each row longer by nine
    /// cells: four undershirts and five uniform pieces.
    /// </summary>
    total,
}

/// <summary>What a team wears and carries; every number is a parts item.</summary>
public sealed class TeamPartsData(Cells c)
{
    public sealed class Common
    {
        /// <summary>By body type, as all that follow.</summary>
        public readonly int[] undershirtL = new int[(int)bodyType.total];
        public readonly int[] undershirtR = new int[(int)bodyType.total];
        public readonly int[] undershirtHalfL = new int[(int)bodyType.total];
        public readonly int[] undershirtHalfR = new int[(int)bodyType.total];
        public readonly int spike;

        public Common(Cells c)
        {
            // The cells are grouped by body, not by piece: the first four belong to normal, the
            // next four to fat, and so on. An initialiser for each array would take four cells of
            // one piece at a time and mix the bodies up.
            for (int body = 0; body < (int)bodyType.total; body++)
            {
                undershirtL[body] = c.Int();
                undershirtR[body] = c.Int();
                undershirtHalfL[body] = c.Int();
                undershirtHalfR[body] = c.Int();
            }
            // The 17th cell of the group, after four for each of four bodies.
            spike = c.Int();
        }
    }

    public sealed class Batter(Cells c)
    {
        public readonly int helmetNormalL = c.Int();
        public readonly int helmetNormalR = c.Int();
        public readonly int helmetBoth = c.Int();
        public readonly int helmetGuardL = c.Int();
        public readonly int helmetGuardR = c.Int();
        public readonly int batL = c.Int();
        public readonly int batR = c.Int();

        /// <summary>
        /// Has no cell of its own; coaches wear the helmet with both sides covered.
        /// </summary>
        public int helmetCoach => helmetBoth;
    }

    public sealed class Defense(Cells c)
    {
        public readonly int capNormal = c.Int();
        public readonly int capSnapback = c.Int();
        public readonly int pitcherGloveL = c.Int();
        public readonly int pitcherGloveR = c.Int();
        public readonly int fbGloveL = c.Int();
        public readonly int fbGloveR = c.Int();
        public readonly int infieldGloveL = c.Int();
        public readonly int infieldGloveR = c.Int();
        public readonly int outfieldGloveL = c.Int();
        public readonly int outfieldGloveR = c.Int();
    }

    public sealed class Catcher(Cells c)
    {
        public readonly int catcherHelmet = c.Int();
        public readonly int catcherBody = c.Int();
        public readonly int catcherGuard = c.Int();
        public readonly int catcherGloveL = c.Int();
        public readonly int catcherGloveR = c.Int();
    }

    /// <summary>
    /// Five cells for one body type. The row reads four of these one after another, 20 cells in
    /// all.
    /// </summary>
    public sealed class Uniform(Cells c)
    {
        public readonly int upperBody = c.Int();
        public readonly int lowerNormal = c.Int();
        public readonly int lowerSocks = c.Int();
        public readonly int lowerGuardL = c.Int();
        public readonly int lowerGuardR = c.Int();
    }

    public readonly int TID = c.Int();
    public readonly string name = c.Text();
    public readonly int year = c.Int();
    public readonly int groupTID = c.Int();
    public readonly string res_dugout = c.Text();
    /// <summary>
    /// The groups must stay in this order and between these fields, since initialisers run as
    /// declared. They take 17, 7, 10 and 5 cells, and the uniforms follow directly.
    /// </summary>
    public readonly Common common = new(c);
    public readonly Batter batter = new(c);
    public readonly Defense defense = new(c);
    public readonly Catcher catcher = new(c);

    /// <summary>By body type.</summary>
    public readonly Uniform[] uniform = c.Many((int)bodyType.total, () => new Uniform(c));
    public readonly string nameFont = c.Text();
    public readonly string frontNumberFont = c.Text();
    public readonly string backNumberFont = c.Text();
    public readonly bool useBackName = c.Flag();
    public readonly bool useFrontNumber = c.Flag();
}

/// <summary>The outfits of teams.</summary>
public sealed class TeamPartsTBL : KeyedTable<TeamPartsTBL, int, TeamPartsData>
{
    TeamPartsTBL() { }

    protected override TeamPartsData Read(Cells c) => new(c);

    protected override int Key(TeamPartsData row) => row.TID;

    /// <summary>
    /// Gives null for an unknown outfit, so callers must check before reaching into its groups.
    /// </summary>
    public static TeamPartsData? GetData(int tpTID) => Find(tpTID, "parts({1}) is not exists!");

    /// <summary>
    /// Lets callers go through all outfits by TID without being able to add or remove any.
    /// </summary>
    public static IReadOnlyDictionary<int, TeamPartsData> GetDicData() => Inst.datas;
}

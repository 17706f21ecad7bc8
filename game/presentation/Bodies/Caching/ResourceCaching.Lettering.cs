/*
 * Prints the names and numbers of jerseys into TextureTable, under keys made of the text, the kind
 * and the font. A sources object picks the texts and the font from the cards and the team's row;
 * PartsRTTxResc turns them into prints with a builder copied from a model. Setup comes first, then
 * Build as often as the texts need, then Remove.
 */
using Bodies;
using Tarq;
using Resources = Tarq.Model.Resources;

public static partial class ResourceCaching
{
    const string _NUM_BACK_ADD_KEY = "_B_",
        _NUM_FRONT_ADD_KEY = "_F_";

    /// <summary>
    /// Must give the same keys as the two public methods below: back number 7 in font Block is
    /// 7_B_Block in both. Null parts add nothing.
    /// </summary>
    static string MakeRTTxKey(string text, string? keyword, LetteringFont? font) => text + keyword + font?.name;

    /// <summary>
    /// Names have no keyword, and the key takes the name as it is before Convert.
    /// </summary>
    public static string MakeRTTxNameKey(string name, string? fontName) => name + fontName;

    public static string MakeRTTxNumKey(string number, string? fontName, bool isBack) =>
        number + (isBack ? _NUM_BACK_ADD_KEY : _NUM_FRONT_ADD_KEY) + fontName;

    /// <summary>
    /// No file means null, and the builder then uses its own default font.
    /// </summary>
    static LetteringFont? LoadPartsRTTxFont(string? file, string teamRescPath) =>
        string.IsNullOrEmpty(file) ? null : Resources.FontTable.Load<LetteringFont>($"Font/Team_lettering/{teamRescPath}", file, true);

    /// <summary>Builds the lettering of one kind into the texture cache, a few texts at a time.</summary>
    public sealed class PartsRTTxResc
    {
        public interface ISources
        {
            LetteringFont? font { get; }
            IReadOnlyList<string> list { get; }
            int count { get; }
            string? keyword { get; }

            /// <summary>The text as it is shown.</summary>
            string Convert(string text);
        }

        RenderTextureBuilder? objBuilder;
        string keyBuilder = "";
        ISources? buildSrc;
        int buildIndex;

        public bool Setup(string path, string file)
        {
            if (Resources.ModelTable.Load<GameObject>(path, file, true)?.Copy() is not { } made)
                return false;
            objBuilder = made.GetComponent<RenderTextureBuilder>();
            if (objBuilder == null)
            {
                // A model without the builder component is of no use here: its cache entry goes,
                // and so does the copy.
                Resources.ModelTable.Remove(file);
                made.DestroyNow();
                return false;
            }
            keyBuilder = file;
            made.SetActive(true);
            return true;
        }

        public bool Build(ISources? sources, int buildCount)
        {
            // A different sources object starts again at its first text. Finish one before passing
            // the next, as going back would begin it anew.
            if (sources != buildSrc)
                (buildSrc, buildIndex) = (sources, 0);
            if (sources == null || objBuilder == null)
                return false;
            for (; buildCount > 0 && buildIndex < sources.count; buildCount--)
            {
                string text = sources.list[buildIndex++];
                string key = MakeRTTxKey(text, sources.keyword, sources.font);
                // Texts already cached, such as a number that two players share, still use up
                // buildCount, so the number of steps planned from count is enough.
                if (Resources.TextureTable.ContainsKey(key))
                    continue;
                string shown = sources.Convert(text);
                // The scale follows the text as converted: 9 characters give 0.9, and 11 or more
                // give 0.7.
                Resources.TextureTable.Add(key, objBuilder.Build(shown, new Vector3(ScaleFor(shown.Length)), sources.font), true);
            }
            return true;
        }

        static float ScaleFor(int characters) =>
            characters switch
            {
                <= 8 => 1,
                9 => 0.9f,
                10 => 0.8f,
                _ => 0.7f,
            };

        public void Remove()
        {
            // With the sources forgotten, a later Build starts from index 0, but it needs a new
            // Setup first.
            buildSrc = null;
            Resources.ModelTable.Remove(keyBuilder);
            objBuilder?.gameObject.DestroyNow();
            objBuilder = null;
        }
    }

    public abstract class PartsRTTxSRCs : PartsRTTxResc.ISources
    {
        public LetteringFont? font { get; private set; }
        /// <summary>
        /// Stays empty when Fill isn't called, so count is 0 and no steps are made.
        /// </summary>
        public IReadOnlyList<string> list { get; private set; } = [];
        public int count => list.Count;
        public string? keyword { get; protected init; }

        public virtual string Convert(string text) => text;

        protected void Fill(int teamPartsTID, string fontFile, IEnumerable<string> texts)
        {
            font = LoadPartsRTTxFont(fontFile, GetTeamRescPath(teamPartsTID));
            list = [.. texts];
        }

        /// <summary>
        /// An unknown card gives no texts rather than an error.
        /// </summary>
        protected static IEnumerable<PlayerData> OneCard(int cardTID) => PlayerTBL.GetData(cardTID) is { } card ? [card] : [];
    }

    public sealed class PartsRTTxNameSRCs : PartsRTTxSRCs
    {
        public PartsRTTxNameSRCs(Match.TeamInfo team)
            : this(CardsOf(team), team.uniformTID) { }

        public PartsRTTxNameSRCs(int cardTID, int teamPartsTID)
            : this(OneCard(cardTID), teamPartsTID) { }

        PartsRTTxNameSRCs(IEnumerable<PlayerData> cards, int teamPartsTID)
        {
            if (TeamPartsTBL.GetData(teamPartsTID) is { useBackName: true } team)
                Fill(teamPartsTID, team.nameFont, cards.Select(card => card.uniformBackName));
        }

        public override string Convert(string text) => UIUtil.ConvertName(text);
    }

    public sealed class PartsRTTxNumberSRCs : PartsRTTxSRCs
    {
        public PartsRTTxNumberSRCs(Match.TeamInfo team, bool isBack)
            : this(CardsOf(team), team.uniformTID, isBack) { }

        public PartsRTTxNumberSRCs(int cardTID, int teamPartsTID, bool isBack)
            : this(OneCard(cardTID), teamPartsTID, isBack) { }

        PartsRTTxNumberSRCs(IEnumerable<PlayerData> cards, int teamPartsTID, bool isBack)
        {
            keyword = isBack ? _NUM_BACK_ADD_KEY : _NUM_FRONT_ADD_KEY;
            // A back number needs only the team's row; a front number needs useFrontNumber as
            // well.
            if (TeamPartsTBL.GetData(teamPartsTID) is { } team && (isBack || team.useFrontNumber))
                Fill(teamPartsTID, isBack ? team.backNumberFont : team.frontNumberFont, cards.Select(card => card.backNO.ToString()));
        }
    }
}

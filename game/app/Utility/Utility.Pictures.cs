/// <summary>The sprite atlases; each is named as its member.</summary>
public enum SpriteAtlasType
{
    None,
    TeamMark32,
    TeamMark64,
    Common,
    ConditionShop,
    InGame,
    PlayerCard,
    TeamManage,
    Versus,
    Season,
    HomerunDerby,
    Achievement,
    ClubEmblem,
}

namespace Manage
{
    public static partial class Utility
    {
        /// <summary>
        /// One slot for each member, indexed by its value, so the values must run from 0 without
        /// gaps.
        /// </summary>
        static readonly (SpriteAtlas? atlas, int version)[] atlases = new (SpriteAtlas?, int)[Enum.GetValues<SpriteAtlasType>().Length];

        /// <summary>Asked for by every picture of a list: looked up once.</summary>
        public static SpriteAtlas? GetSpriteAtlas(SpriteAtlasType type)
        {
            // By reference, so that the assignment below changes the slot in the array and not a
            // copy.
            ref var known = ref atlases[(int)type];
            // A change of either version changes the sum, and the atlas is then looked up again.
            int version = Tarq.Asset.Bundles.version + Assets.version;
            // A lookup that found nothing is not kept as an answer: the next call tries again.
            if (known.atlas == null || known.version != version)
                known = (GetSpriteAtlas(type.ToString()), version);
            return known.atlas;
        }

        public static SpriteAtlas? GetSpriteAtlas(string name) => AssetManager.LoadAsset<SpriteAtlas>("Atlas", name, true);

        /// <summary>
        /// An emblem without a row in the table gives an empty name, which goes on to LoadNamed.
        /// </summary>
        static string GetClubEmblemRescName(int emblemID) => ClubEmblemDesignTBL.GetData(emblemID)?.clubEmblemName ?? "";

        public static Sprite? GetClubEmblem(int emblemID) => LoadNamed<Sprite>("Texture/Club/Emblem", GetClubEmblemRescName(emblemID));

        /// <summary>
        /// White where the table has no such color.
        /// </summary>
        public static Color GetTeamColor(int colorTID) => TeamColorTBL.GetData(colorTID)?.color ?? Color.white;

        // Nothing in the game uses this.
        public static SpriteAtlas? GetUIAtlas(string? rescName) => LoadNamed<SpriteAtlas>("UI/UIAtlas", rescName);
    }
}

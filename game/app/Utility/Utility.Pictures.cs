/// <summary>The sprite atlases; each is named as its member.</summary>
public enum SpriteAtlasType { None, TeamMark32, TeamMark64, Common, ConditionShop, InGame, PlayerCard, TeamManage, Versus, Season, HomerunDerby, Achievement, ClubEmblem }

namespace Manage
{
    public static partial class Utility
    {
        static readonly (SpriteAtlas? atlas, int version)[] atlases = new (SpriteAtlas?, int)[Enum.GetValues<SpriteAtlasType>().Length];

        /// <summary>Asked for by every picture of a list: looked up once.</summary>
        public static SpriteAtlas? GetSpriteAtlas(SpriteAtlasType type)
        {
            ref var known = ref atlases[(int)type];
            int version = Tarq.Asset.Bundles.version + Assets.version;
            if (known.atlas == null || known.version != version) known = (GetSpriteAtlas(type.ToString()), version);
            return known.atlas;
        }

        public static SpriteAtlas? GetSpriteAtlas(string name) => AssetManager.LoadAsset<SpriteAtlas>("Atlas", name, true);

        public static Texture? GetTextureTeamMark256(string rescName) => TeamMark("Texture/TeamMark/TeamMark256", rescName);
        public static Texture? GetTextureTeamMark256(int teamTID) => GetTextureTeamMark256(TeamResourceTBL.GetData(teamTID)?.emblem_256 ?? "");
        public static Texture? GetTextureTeamMark256Primary(string rescName) => TeamMark("Texture/TeamMark/TeamMark256_P", rescName);
        public static Texture? GetTextureTeamMark256Primary(int teamTID) => GetTextureTeamMark256Primary(TeamResourceTBL.GetData(teamTID)?.emblem_256_P ?? "");

        static Texture? TeamMark(string folder, string name) => name.Length == 0 ? null : AssetManager.LoadAsset<Texture>(folder, name, true);

        public static Color GetTeamColor(int colorTID) => TeamColorTBL.GetData(colorTID)?.color ?? Color.white;

        public static string GetNationName(int nationTID) => UserInfoNationListTBL.GetData(nationTID) is { } row ? GetString(row.stringID) : "";
        /// <summary>Who has no nation belongs to the earth.</summary>
        public static string GetNationIconName(int nationTID) => nationTID > 0 && UserInfoNationListTBL.GetData(nationTID) is { } row ? row.icon : "earth";
    }
}

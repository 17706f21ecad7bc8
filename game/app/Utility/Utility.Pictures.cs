/// <summary>The sprite atlases; each is named as its member.</summary>
public enum SpriteAtlasType { None, TeamMark32, TeamMark64, Common, ConditionShop, InGame, PlayerCard, TeamManage, Versus, Season, HomerunDerby, Achievement, ClubEmblem }

namespace Manage
{
    public static partial class Utility
    {
        static readonly string[] atlasNames = Enum.GetNames<SpriteAtlasType>();

        public static SpriteAtlas? GetSpriteAtlas(SpriteAtlasType type) => GetSpriteAtlas(atlasNames[(int)type]);
        public static SpriteAtlas? GetSpriteAtlas(string name) => AssetManager.LoadAsset<SpriteAtlas>("Atlas", name, true);
        public static SpriteAtlas? GetUIAtlas(string? rescName) => LoadNamed<SpriteAtlas>("UI/UIAtlas", rescName);

        public static Color GetTeamColor(int colorTID) => TeamColorTBL.GetData(colorTID)?.color ?? Color.white;
    }
}

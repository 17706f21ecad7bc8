/*
 * Collects a list of assets for the caches of Resources, then loads them in small portions.
 * AddDefaults fills the list through AddModel, AddMaterial and AddAnimation, which pick the cache
 * and the asset type. The caller reads count to plan its steps and calls Load until the list is
 * used up. List and position belong to one instance, so the filling has to be done before count is
 * read.
 */
using Tarq.Model;

public static partial class ResourceCaching
{
    /// <summary>The resources that every match needs, loaded a few at a time.</summary>
    public sealed class BasicUnitResc
    {
        public interface ISource
        {
            /// <summary>Whether the asset is in its cache afterwards.</summary>
            bool Load();
        }

        /// <summary>
        /// The key is the name in the cache, which may differ from the file's.
        /// </summary>
        public readonly record struct Info(string path, string file, string key);

        sealed class Source<T>(Resources.CacheTable table, Info info) : ISource
            where T : class
        {
            public bool Load() => table.Load<T>(info.key, info.path, info.file, true) != null;
        }

        const string modelFolder = "Player/Model",
            commonFolder = "Player/Animator/PlayerCommon",
            specialFolder = "Player/Animator/PlayerSpecial";

        /// <summary>
        /// Added without a key, so each is cached under its file name.
        /// </summary>
        static readonly string[] commonForms =
        [
            "B00000002",
            "B00000001",
            "P11000007",
            "P11000006",
            "P_L",
            "P_R",
            "P11000004",
            "P11000001",
            "P11000005",
            "P11000002",
        ];

        readonly List<ISource> list = new(64);
        /// <summary>
        /// The next entry to load; it only goes forward until Clear.
        /// </summary>
        int loadIndex;

        public int count => list.Count;

        void AddModel(string path, string file, string? key = null) => Add<GameObject>(Resources.ModelTable, path, file, key);

        void AddMaterial(string path, string file, string? key = null) =>
            Add<Bodies.BodyMaterial>(Resources.MaterialTable, path, file, key);

        void AddAnimation(string path, string file, string? key = null) =>
            Add<AnimatorController>(Resources.AnimationTable, path, file, key);

        void Add<T>(Resources.CacheTable table, string path, string file, string? key)
            where T : class
        {
            // Without a file nothing is queued, so blank columns of a table cost no step. Without
            // a key the file name serves: form P_L is cached as P_L.
            if (!string.IsNullOrEmpty(file))
                list.Add(new Source<T>(table, new(path, file, string.IsNullOrEmpty(key) ? file : key)));
        }

        public void Load(int loadCount)
        {
            // The position moves on even when an asset fails, so that one isn't tried again. Past
            // the end the call does nothing.
            for (; loadCount > 0 && loadIndex < list.Count; loadCount--)
                list[loadIndex++].Load();
        }

        public void Clear()
        {
            // Both go together: an old position would skip the first entries of a new list.
            list.Clear();
            loadIndex = 0;
        }

        /// <summary>Models, controllers, the forms of these players, skins and effects.</summary>
        public void AddDefaults(IEnumerable<PlayerData> players)
        {
            // The key is the member's name, here player, so renaming that member also changes the
            // key in the cache.
            AddModel(modelFolder, "PlayerCommon", nameof(res_model.player));
            AddModel(modelFolder, "Judgment_A_01_H", nameof(res_model.judge_ch));
            AddModel(modelFolder, "Judgment_B_01_H", nameof(res_model.judge));
            AddAnimation($"{commonFolder}/Offense", "Animator_OFF", nameof(res_animator.offense));
            AddAnimation($"{commonFolder}/Defence", "Animator_DEF", nameof(res_animator.defense));
            AddAnimation($"{commonFolder}/Judge", "Animator_Judge_CH", nameof(res_animator.judge_ch));
            AddAnimation($"{commonFolder}/Judge", "Animator_Judge", nameof(res_animator.judge));
            AddAnimation($"{commonFolder}/Coach", "Animator_Coach", nameof(res_animator.coach));
            foreach (string form in commonForms)
                AddAnimation($"{specialFolder}/Common", form);
            AddAnimation("Player/Animator/Directing", "Animator_DIRECTING", nameof(res_animator.directing));
            // Players with the same parts row queue its motions again, and each entry adds to
            // count.
            foreach (var player in players)
                AddSpecialAnimations(PlayerPartsTBL.GetData(player.partsTID));
            AddHandSkinMaterial();
            AddModel(modelFolder, "Eff_BallPowder_Batter", nameof(PlayerObject.EffectType.powder_B));
            AddModel(modelFolder, "Eff_BallPowder_Pitcher", nameof(PlayerObject.EffectType.powder_P));
        }

        void AddHandSkinMaterial()
        {
            // Taken from the whole skin table, not only from the skins of these players.
            foreach (var skin in PlayerSkinResourceTBL.GetList())
            {
                AddMaterial(skin.rescPath, skin.rescHand);
                AddMaterial(skin.rescPath, skin.rescArm);
            }
        }

        void AddSpecialAnimations(PlayerPartsData? row)
        {
            if (row == null)
                return;
            AddAnimation($"{specialFolder}/{row.specialMotionPath_BL}", row.specialMotion_BL);
            AddAnimation($"{specialFolder}/{row.specialMotionPath_BR}", row.specialMotion_BR);
            AddAnimation($"{specialFolder}/{row.specialMotionPath_P}", row.specialMotion_P);
        }

        // Nothing in the game uses this.
        public void AddTexture(string path, string file, string? key = null) => Add<Texture>(Resources.TextureTable, path, file, key);
    }
}

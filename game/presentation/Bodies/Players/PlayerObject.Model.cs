public sealed partial class PlayerObject
{
    /// <summary>Equipment and skeleton. The base coaches use it too.</summary>
    public sealed class Model
    {
        public PlayerParts? parts { get; private set; }
        public PlayerBiped? biped { get; private set; }

        /// <summary>
        /// Skeleton and parts object are made once, but Initialize runs at each call, so a new
        /// uniform, hand or role takes effect on a body already set up.
        /// </summary>
        public void Setting(GameObject? body, int uPlayerTID, int cardTID, int uniformTID, bool isLeftHand, E_PLAYER_POSITION role)
        {
            CreateBiped(body, cardTID, uPlayerTID);
            CreateParts();
            parts?.Initialize(uPlayerTID, cardTID, uniformTID, isLeftHand, role, body);
        }

        /// <param name="cardTID">0 for somebody without a card.</param>
        public void CreateBiped(GameObject? body, int cardTID, int uniqueTID)
        {
            // Bones are collected and shaped once; a different body or card needs Remove first.
            if (biped != null || body == null)
                return;
            biped = new();
            // Must come before the scaling, which finds its bones by name in what this collects.
            biped.LoadBiped(body, true);
            // Without a card or a parts row the build is -1, and only a shape of the player's own,
            // under uniqueTID, can still apply.
            var row = cardTID > 0 && PlayerTBL.GetData(cardTID) is { } card ? PlayerPartsTBL.GetData(card.partsTID) : null;
            biped.ApplyPlayerScale(uniqueTID, row?.scaleTID ?? -1);
        }

        public void CreateParts() => parts ??= new();

        public void Remove() => (parts, biped) = (null, null);

        public void SwitchPartsRole(E_PLAYER_POSITION role, bool isLeftHand) => parts?.SwitchPartsRole(role, isLeftHand);

        public void SwitchBatter2Runner() => parts?.SwitchBatter2Runner();

        public void ExceptActiveParts_Camera(E_PLAYER_POSITION role, bool isLeftHand, bool active) =>
            parts?.ExceptActiveParts_Camera(role, isLeftHand, active);
    }

    /// <summary>Chooses where a body's shadow falls: the pitcher's on the mound, everybody else's on the field.</summary>
    public sealed class Shadow
    {
        public const string strShadow = "ShadowPlane",
            strShadowPJ = "SHProjector";
        /// <summary>
        /// Just above the ground at 0. ShadowFollow uses it too.
        /// </summary>
        public const float planeHeight = 0.005f;
        const float projectorHeight = 0.9228525f;

        GameObject? shadow,
            shadowPJ;

        public void Setting(GameObject? body, E_PLAYER_POSITION role, bool isLeftHand)
        {
            if (body == null)
                return;
            // Searched for only while missing; Apply then runs at each call, so a new role still
            // switches the shadow.
            shadow ??= body.Find(strShadow);
            shadowPJ ??= body.Find(strShadowPJ);
            Apply(role, isLeftHand);
        }

        /// <summary>The shadow is the body itself, flattened, so it follows hand and gear without being told.</summary>
        public void Apply(E_PLAYER_POSITION role, bool isLeftHand, bool sunshine = true)
        {
            // One of the two shows at a time: the projector for the pitcher, the plane for other
            // roles.
            shadow?.SetActive(role != E_PLAYER_POSITION.ePP_P);
            shadowPJ?.SetActive(role == E_PLAYER_POSITION.ePP_P);
        }

        /// <summary>
        /// Both heights are fixed, so a shadow stays down when the pelvis rises. The y is not used.
        /// </summary>
        public void Reposition(float x, float y, float z, bool force)
        {
            Place(shadow, x, planeHeight, z, force);
            Place(shadowPJ, x, projectorHeight, z, force);
        }

        public void Remove() => shadow = shadowPJ = null;

        // Nothing in the game uses this.
        public bool IsSunshine() => true;
    }
}

public partial class ColorSetter
{
    /// <summary>How one object is painted in one state.</summary>
    public class ColorUnit
    {
        /// <summary>
        /// All Apply methods look for components on this object only. With null they find nothing
        /// and paint nothing.
        /// </summary>
        public GameObject? mTarget;
        public State mState;
        /// <summary>
        /// Used while mIsRegColor is off or the register is empty. It brings its own alpha, so
        /// mAlpha has no effect on it.
        /// </summary>
        Color mColor = Color.white;
        public int mID;
        /// <summary>
        /// Runs from 0 to 255 and is divided by 255 for a registered colour: 51 becomes an alpha of
        /// 0.2.
        /// </summary>
        public float mAlpha = 255;
        public FontStyle mFont = FontStyle.None;
        /// <summary>
        /// Zero or less leaves the label's own size.
        /// </summary>
        public int mFontSize;
        public Effect mEffect;
        Color mEffectColor = Color.black;
        public Vector2 mEffectDistance;
        public bool mGraphicAlpha;
        public int mEffectID;
        public bool mIsRegColor,
            mIsRegEffect;

        public GameObject? target => mTarget;
        public State state => mState;
        public Effect effect => mEffect;
        public bool isRegisterColor
        {
            get => mIsRegColor;
            set => mIsRegColor = value;
        }
        public bool isRegisterEffect
        {
            get => mIsRegEffect;
            set => mIsRegEffect = value;
        }

        Color GetColor() => mIsRegColor && ColorRegister.colorSize >= 1 ? ColorRegister.GetColor(mID).WithAlpha(mAlpha / 255) : mColor;

        /// <summary>
        /// Stores the plain colour without painting. The result is the colour in effect, so while a
        /// registered one is in use the new value is kept but not returned.
        /// </summary>
        public Color SetColor(Color color)
        {
            mColor = color;
            return GetColor();
        }

        public Color SetColor(int id)
        {
            mID = id;
            return GetColor();
        }

        /// <summary>Paints the first of these controls that the object has. Without registered colours nothing is painted at all.</summary>
        public void Apply()
        {
            if (ColorRegister.colorSize <= 0)
                return;
            // The chain stops at the first control found, so order matters: a button that also has
            // an Image on its object gets its colour block changed, and the Image is not tinted
            // directly.
            _ = ApplyToggle() || ApplyButton() || ApplyImage() || ApplyText() || ApplyRawImage() || ApplyCanvasAlpha();
        }

        /// <summary>
        /// Does not look at the register's size, so with an empty register this still paints
        /// mColor, where Apply would do nothing.
        /// </summary>
        public void ApplyGraphic() => _ = ApplyImage() || ApplyText() || ApplyRawImage();

        public void ApplySelectable() => _ = ApplyToggle() || ApplyButton();

        public void ApplyCanvasGroup() => ApplyCanvasAlpha();

        bool ApplyImage() => ApplyColor<Image>();

        bool ApplyRawImage() => ApplyColor<RawImage>();

        bool ApplyToggle() => ApplyColorBlock<Toggle>();

        bool ApplyButton() => ApplyColorBlock<Button>();

        bool ApplyText()
        {
            // Only reached when no earlier control in the chain was found, so an object with an
            // Image keeps its font size.
            if (mTarget?.GetComponent<Text>() is { } label && mFontSize > 0)
                label.fontSize = mFontSize;
            return ApplyColor<Text>();
        }

        bool ApplyColor<T>()
            where T : Graphic
        {
            if (mTarget?.GetComponent<T>() is not { } graphic)
                return false;
            graphic.color = GetColor();
            ApplyEffect(graphic);
            return true;
        }

        bool ApplyColorBlock<T>()
            where T : Selectable
        {
            if (mTarget?.GetComponent<T>() is not { } control)
                return false;
            // A new block: controls of one style may share theirs.
            var block = (control.colors ?? new()).Copy();
            // One unit fills one slot and leaves the others as they were. Normal and the custom
            // states share the default branch, so painting Custom3 replaces the normal colour.
            switch (mState)
            {
                case State.Press:
                    block.pressed = GetColor();
                    break;
                case State.Highlight:
                    block.highlighted = GetColor();
                    break;
                case State.Disable:
                    block.disabled = GetColor();
                    break;
                default:
                    block.normal = GetColor();
                    break;
            }
            control.colors = block;
            // The effect goes on the graphic that the control tints, which may sit on another
            // object than mTarget.
            ApplyEffect(control.targetGraphic);
            return true;
        }

        bool ApplyCanvasAlpha()
        {
            if (mTarget?.GetComponent<CanvasGroup>() is not { } group)
                return false;
            // A group has no colour, so only the alpha counts.
            group.alpha = GetColor().a;
            return true;
        }

        void ApplyEffect(Graphic? graphic)
        {
            if (graphic == null)
                return;
            var (type, color, distance, alpha) = (mEffect, mEffectColor, mEffectDistance, mGraphicAlpha);
            // A registered effect replaces all four values. An id without data becomes None, which
            // switches existing effects off.
            if (mIsRegEffect)
                (type, color, distance, alpha) = ColorRegister.GetEffectData(mEffectID) is { } data
                    ? ((Effect)data.effectType, data.color, data.distance, data.isGraphicAlpha)
                    : (Effect.None, color, distance, alpha);
            if (type == Effect.Outline)
                Show(graphic.gameObject.GetOrAdd<Outline>());
            else if (type == Effect.Shadow)
                Show(graphic.gameObject.GetOrAdd<Shadow>());
            else if (type == Effect.None)
            {
                // Disabled rather than removed, so that GetOrAdd can find and enable it again
                // later.
                if (graphic.GetComponent<Outline>() is { } outline)
                    outline.enabled = false;
                if (graphic.GetComponent<Shadow>() is { } shadow)
                    shadow.enabled = false;
            }

            // Reads the locals after the registered data has replaced them, so it must be called
            // below that step.
            void Show(CopyEffect effect) =>
                (effect.enabled, effect.color, effect.distance, effect.useGraphicAlpha) = (true, color, distance, alpha);
        }

        // Nothing in the game uses this.
        public void SetState(State state) => mState = state;
    }
}

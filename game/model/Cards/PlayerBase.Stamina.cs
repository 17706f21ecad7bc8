/*
 * Keeps a pitcher's remaining strength as a rate from 0 to 1 and as points of his stamina stat,
 * and turns the rate into a factor for his pitching stats. The setters ask the card for its full
 * stamina, then write rate and points together so that the two agree. PlayerBase passes itself in
 * as the card, and its stat readings take the factor from GetStaminaDecRate. The condition of the
 * day is set here too.
 */
using System.Globalization;

partial class PlayerBase
{
    /// <summary>What is left of a pitcher's strength, as a part of the whole and in points of the stamina stat.</summary>
    public sealed class Stamina
    {
        public const float scaleUnit = 10000;

        float _rate = 1;

        /// <summary>Below 0 until it is first needed.</summary>
        float _value = -1;

        public float rate => _rate;
        public float value => _value;
        public int scale => (int)(_rate * scaleUnit);

        /// <summary>
        /// Read without StaminaStat, so tiredness does not lower the full value that it is measured
        /// by, and without optimize, so the kept group readings stay as they are.
        /// </summary>
        static int Full(PlayerBase card) => card.GetStat(PlayerStat.P_Stamina, StatFlags.OverallStat, false);

        public void SetRate(float rate, PlayerBase card)
        {
            int full = Full(card);
            _rate = Math.Clamp(rate, 0, 1);
            _value = Math.Clamp(_rate * full, 0, full);
        }

        public void SetScale(int scale, PlayerBase card) => SetRate(scale / scaleUnit, card);

        public void SetValue(float value, PlayerBase card) => SetValue(value, Full(card));

        public void AddValue(float delta, PlayerBase card)
        {
            int full = Full(card);
            // Points not worked out yet come from the rate: at rate 0.5 and a full 80 they start
            // at 40, and a delta of -10 leaves 30 and a rate of 0.375.
            if (_value < 0)
                _value = Math.Clamp(_rate * full, 0, full);
            SetValue(_value + delta, full);
        }

        void SetValue(float value, int full)
        {
            _value = Math.Clamp(value, 0, full);
            // A full value of 0 gives rate 0 instead of a division by 0.
            _rate = full > 0 ? Math.Clamp(_value / full, 0, 1) : 0;
        }

        public void CopyBy(Stamina src) => (_rate, _value) = (src._rate, src._value);

        /// <summary>
        /// The factor moves in five bands, and a bound belongs to the band below it: a rate of 0.8
        /// reads StaminaEffect2nd, 0.2 reads StaminaEffect5th.
        /// </summary>
        public float GetStaminaDecRate(StatFlags flag) => (flag & StatFlags.StaminaStat) != 0 ? GetStaminaDecRate() : 1;

        /// <summary>What tiredness leaves of the pitching stats.</summary>
        public float GetStaminaDecRate() =>
            GameConfigTBL.GetData(
                _rate switch
                {
                    > 0.8f => GameConfigType.StaminaEffect1st,
                    > 0.6f => GameConfigType.StaminaEffect2nd,
                    > 0.4f => GameConfigType.StaminaEffect3rd,
                    > 0.2f => GameConfigType.StaminaEffect4th,
                    _ => GameConfigType.StaminaEffect5th,
                }
            );

        public override string ToString() =>
            string.Create(CultureInfo.InvariantCulture, $"Rate({rate:F4}), Value({value:F3}), Dec({GetStaminaDecRate():F2})");
    }

    public void SetStaminaFull() => stamina.SetRate(1, this);

    public void SetStaminaScale(int scale) => stamina.SetScale(scale, this);

    public void AddStaminaValue(float delta) => stamina.AddValue(delta, this);

    public void SetCondition(ConditionState state) => (conditionState, conditionStat) = (state, Utility.GetConditionStat(state));

    // Nothing in the game uses this.
    public void SetStaminaValue(float value) => stamina.SetValue(value, this);
}

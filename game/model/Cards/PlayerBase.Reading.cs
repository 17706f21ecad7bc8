partial class PlayerBase
{
    partial class Stats
    {
        /// <summary>Values that are worked out again only when the card, or what it is read under, has changed.</summary>
        public abstract class Reading
        {
            bool isUpdate { get; set; } = true;
            StatFlags adjustFlag { get; set; }
            int adjustPenalty { get; set; }
            int adjustCondition { get; set; }
            public float adjustStamina { get; private set; } = 1;

            public void OnRefresh() => isUpdate = true;

            public virtual void Reset() =>
                (isUpdate, adjustFlag, adjustPenalty, adjustCondition, adjustStamina) = (true, StatFlags.None, 0, 0, 1);

            /// <summary>Notes what the card is read under now. False when the last values still hold.</summary>
            protected bool Adjust(StatFlags flag, int penalty, int condition, float staminaRate)
            {
                if ((flag & StatFlags.StaminaStat) == 0)
                    staminaRate = 1;
                if (!isUpdate && (flag, penalty, condition, staminaRate) == (adjustFlag, adjustPenalty, adjustCondition, adjustStamina))
                    return false;
                (isUpdate, adjustFlag, adjustPenalty, adjustCondition, adjustStamina) = (false, flag, penalty, condition, staminaRate);
                return true;
            }
        }
    }
}

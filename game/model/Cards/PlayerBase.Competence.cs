partial class PlayerBase
{
    /// <summary>How well he plays each position that he knows, from 0 to 100, and what he loses there.</summary>
    public sealed class Competence
    {
        const int maxValue = 100;

        sealed class Unit(PlayerPosition position, int orgValue)
        {
            public readonly PlayerPosition position = position;
            /// <summary>
            /// In an initializer this name means the constructor's parameter and not the field,
            /// which is why the penalty below limits it once more.
            /// </summary>
            public readonly int orgValue = Limit(orgValue);
            public int addValue { get; private set; }

            /// <summary>In percent of the stats that the position asks for.</summary>
            public int penalty { get; private set; } = GetGradePenalty(Limit(orgValue));

            public int getValue => Limit(orgValue + addValue);

            public void SetValue(int value)
            {
                // addValue can fall below 0 here: with 70 from the table, setting 50 stores -20.
                value = Limit(value);
                (addValue, penalty) = (value - orgValue, GetGradePenalty(value));
            }

            public void SetAddValue(int value)
            {
                // Only the addition is limited here, the sum in getValue: 80 and 30 keep 30 as
                // added but read as 100, and the penalty is that of 100.
                addValue = Limit(value);
                penalty = GetGradePenalty(getValue);
            }

            static int Limit(int value) => Math.Clamp(value, 0, maxValue);

            /// <summary>
            /// Without a row for the value he loses all, 100 percent.
            /// </summary>
            static int GetGradePenalty(int value) => PlayerDefinePositionGradeTBL.GetDataByRateValue(value)?.gradePenalty ?? 100;
        }

        readonly List<Unit> lstPos = [];

        public Competence(PlayerBase card)
        {
            if (PlayerPositionTBL.GetData(card.cardTID) is not { } row)
                return;
            // The index is the position. One with 0 gets no unit, so later calls of SetValue and
            // SetAddValue for it do nothing.
            for (int i = 0; i < row.position.Length; i++)
                if (row.position[i] > 0)
                    lstPos.Add(new((PlayerPosition)i, row.position[i]));
        }

        /// <summary>Everybody can bat and sit on the bench.</summary>
        static bool IsMaxValueType(PlayerPosition pos) => pos is PlayerPosition.None or PlayerPosition.DH or PlayerPosition.Max;

        Unit? GetUnit(PlayerPosition pos)
        {
            foreach (var unit in lstPos)
                if (unit.position == pos)
                    return unit;
            return null;
        }

        public int GetValue(PlayerPosition pos) => IsMaxValueType(pos) ? maxValue : GetUnit(pos)?.getValue ?? 0;

        public int GetAddValue(PlayerPosition pos) => GetUnit(pos)?.addValue ?? 0;

        /// <summary>
        /// A position he does not know costs 100 percent, which takes a pitcher's stats, or a
        /// batter's defence, down to 0 before condition is added.
        /// </summary>
        public int GetPenalty(PlayerPosition pos) => IsMaxValueType(pos) ? 0 : GetUnit(pos)?.penalty ?? 100;

        public void SetValue(PlayerPosition pos, int value) => GetUnit(pos)?.SetValue(value);

        public void SetAddValue(PlayerPosition pos, int value) => GetUnit(pos)?.SetAddValue(value);

        public void CopyBy(Competence src)
        {
            // Goes through SetAddValue so that the penalty is worked out from this card's own
            // table value; positions that it does not know are passed over.
            foreach (var unit in src.lstPos)
                if (unit.addValue > 0)
                    SetAddValue(unit.position, unit.addValue);
        }

        // Nothing in the game uses this.
        public int GetOrgValue(PlayerPosition pos) => IsMaxValueType(pos) ? maxValue : GetUnit(pos)?.orgValue ?? 0;
    }

    public int GetCompetence(PlayerPosition position) => competence.GetValue(position);
}

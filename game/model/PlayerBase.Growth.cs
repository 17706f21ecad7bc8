partial class PlayerBase
{
    /// <summary>What training has added, step by step.</summary>
    public sealed class Training
    {
        public enum State { None = 1, Good = 2, Perfect = 3 }

        public readonly record struct Stat(PlayerStat type, int value);

        public sealed class Step(int no)
        {
            public readonly int no = no;
            public readonly List<Stat> stats = [];
            public State state { get; private set; } = State.None;

            /// <summary>The step has a result.</summary>
            public bool isValid => state is State.Good or State.Perfect;

            /// <summary>
            /// State and stats have to go together: leftover stats would stand before the new ones,
            /// and GetStat returns the first match.
            /// </summary>
            public void Reset()
            {
                state = State.None;
                stats.Clear();
            }

            public void SetState(State state) => this.state = state;
            public void SetStat(PlayerStat type, int value) => stats.Add(new(type, value));
            /// <summary>
            /// A type that was never added gives 0, the value of a default Stat.
            /// </summary>
            public int GetStat(PlayerStat type) => stats.Find(s => s.type == type).value;

            public override string ToString() => $"Step( {no}/{state}/{stats.Count} )";
        }

        public readonly List<Step> lstStep = [];

        public Step? GetStep(int no, bool add)
        {
            var step = lstStep.Find(s => s.no == no);
            // The new step is assigned inside the call, so the return below hands it out as well.
            if (step == null && add) lstStep.Add(step = new(no));
            return step;
        }
    }

    /// <summary>How far each stat can still grow.</summary>
    public sealed class Potential
    {
        /// <summary>
        /// Only curStep can change after construction; a different maxStep needs a new Stat.
        /// </summary>
        public sealed class Stat(PlayerStat type, int maxStep, int curStep)
        {
            public readonly PlayerStat type = type;
            public readonly int maxStep = maxStep;
            public int curStep { get; set; } = curStep;
            /// <summary>
            /// Reaching or passing the limit counts: 5 of 5 is complete, and so is a stat whose
            /// maxStep is 0.
            /// </summary>
            public bool isComplete => curStep >= maxStep;

            public override string ToString() => $"{type}, Step( {curStep}/{maxStep} )";
        }

        readonly List<Stat> lstStat = [];

        public int grade { get; private set; }
        /// <summary>
        /// This is the live list, not a snapshot, so a holder sees later changes.
        /// </summary>
        public IReadOnlyList<Stat> stats => lstStat;

        /// <summary>
        /// Set the grade before the stats: every call empties the list, even when the grade stays
        /// the same.
        /// </summary>
        public void SetGrade(int grade)
        {
            this.grade = grade;
            lstStat.Clear();
        }

        public Stat? GetStat(PlayerStat type) => lstStat.Find(s => s.type == type);

        public void SetStat(PlayerStat type, int maxStep, int curStep)
        {
            // Keeps one entry per type. The old one is removed and the new one added at the end,
            // so replacing a stat also moves it in the order.
            if (GetStat(type) is { } old)
            {
                lstStat.Remove(old);
                LogLine.Break($"[POTENTIAL] SetStat exists!! & remove!! : {old}");
            }
            lstStat.Add(new(type, maxStep, curStep));
        }
    }
}

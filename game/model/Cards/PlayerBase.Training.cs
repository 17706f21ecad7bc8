partial class PlayerBase
{
    /// <summary>What training has added, step by step. The enchant level opens steps.</summary>
    public sealed class Training
    {
        /// <summary>
        /// Values start at 1, so a default State of 0 matches no member; Step therefore starts at
        /// None explicitly.
        /// </summary>
        public enum State
        {
            None = 1,
            Good = 2,
            Perfect = 3,
        }

        /// <summary>
        /// As a value type it has a usable default, which Step.GetStat relies on when a stat is
        /// missing.
        /// </summary>
        public readonly record struct Stat(PlayerStat type, int value)
        {
            public override string ToString() => $"Stat( {type}/{value} )";
        }

        public sealed class Step(int no)
        {
            public readonly int no = no;
            public readonly List<Stat> stats = [];
            public State state { get; private set; } = State.None;

            /// <summary>The step has a result.</summary>
            public bool isValid => state is State.Good or State.Perfect;

            public void Reset()
            {
                state = State.None;
                stats.Clear();
            }

            public void SetState(State state) => this.state = state;

            void SetStat(Stat stat) => stats.Add(stat);

            /// <summary>
            /// Appends without looking for an earlier entry of the same type, so clear the step
            /// with Reset before filling it again.
            /// </summary>
            public void SetStat(PlayerStat type, int value) => SetStat(new(type, value));

            /// <summary>
            /// For an absent type Find returns the default Stat, so the result is 0. If a type was
            /// added twice, with 3 and then 5, the first entry wins and the result is 3.
            /// </summary>
            public int GetStat(PlayerStat type) => stats.Find(s => s.type == type).value;

            public Step Clone()
            {
                var copy = new Step(no) { state = state };
                // Stat is a value type, so the copy's list shares nothing with this one.
                copy.stats.AddRange(stats);
                return copy;
            }

            public override string ToString() => $"Step( {no}/{state}/{stats.Count} )";
        }

        public readonly List<Step> lstStep = [];

        /// <summary>
        /// With no steps at all this is true, and minStepNo is then -1.
        /// </summary>
        public bool isComplete => !lstStep.Exists(static s => s.state == State.None);

        /// <summary>The first step without a result, or -1.</summary>
        public int minStepNo => lstStep.Find(static s => s.state == State.None)?.no ?? -1;

        public Step? GetStep(int no, bool add)
        {
            foreach (var step in lstStep)
                if (step.no == no)
                    return step;
            if (!add)
                return null;
            var made = new Step(no);
            // New steps go to the end, so the list keeps the order of creation, not of numbers;
            // minStepNo follows that order too.
            lstStep.Add(made);
            return made;
        }

        /// <summary>Takes a step away, unless it has a result.</summary>
        Step? ClearStep(int no)
        {
            // False keeps the lookup from creating the very step that is to go.
            var step = GetStep(no, false);
            if (step is { isValid: false })
                lstStep.Remove(step);
            return step;
        }

        /// <summary>Leaves the steps that this enchant level opens, and those with a result.</summary>
        public void Reset(int enchant)
        {
            foreach (var row in TrainingStepTBL.GetDatas())
            {
                // With enchant 5, a row asking for 5 is opened and a row asking for 6 is cleared.
                // GetStep returns an existing step untouched, so calling this again keeps results.
                if (enchant < row.enchant)
                    ClearStep(row.step);
                else
                    GetStep(row.step, true);
            }
        }

        public void Clear() => lstStep.Clear();

        public void CopyBy(Training src)
        {
            // The source must be another instance, because this would empty it before the loop
            // reads it.
            Clear();
            foreach (var step in src.lstStep)
                lstStep.Add(step.Clone());
        }
    }
}

partial class PlayerBase
{
    /// <summary>How far each stat can still grow, and how far it has.</summary>
    public sealed class Potential
    {
        const int noStep = 1000000;

        public sealed class Stat(PlayerStat type, int maxStep, int curStep)
        {
            public readonly PlayerStat type = type;
            public readonly int maxStep = maxStep;
            public int curStep { get; set; } = curStep;
            /// <summary>
            /// A step above the maximum counts as complete too.
            /// </summary>
            public bool isComplete => curStep >= maxStep;

            public override string ToString() => $"{type}, Step( {curStep}/{maxStep} )";
        }

        readonly List<Stat> lstStat = [];

        public int gradeTID { get; private set; }
        public int grade => gradeTID;
        public IReadOnlyList<Stat> stats => lstStat;
        public bool isValid => lstStat.Count > 0;
        /// <summary>
        /// TrueForAll is true for an empty list, so isValid keeps a card without stats from passing
        /// as complete.
        /// </summary>
        public bool isComplete => isValid && lstStat.TrueForAll(static s => s.isComplete);
        /// <summary>
        /// Counts the steps there are, not those taken: stats at 2/5 and 1/3 give 8.
        /// </summary>
        public int stepCount => lstStat.Sum(static s => s.maxStep);

        /// <summary>The lowest step among the stats that can still grow; a million when none can.</summary>
        public int minStepNo => lstStat.Where(static s => !s.isComplete).Select(static s => s.curStep).DefaultIfEmpty(noStep).Min();

        public void Clear() => SetGrade(0);

        public void SetGrade(int grade)
        {
            gradeTID = grade;
            // A new grade starts with no stats, so the grade has to be set before them.
            lstStat.Clear();
        }

        public Stat? GetStat(PlayerStat type) => lstStat.Find(s => s.type == type);

        public void SetStat(PlayerStat type, int maxStep, int curStep)
        {
            // Keeps one entry per stat: the old one goes, and the new one joins at the end.
            if (GetStat(type) is { } old)
            {
                lstStat.Remove(old);
                Log.Break("[POTENTIAL] SetStat exists!! & remove!! : {0}", old);
            }
            lstStat.Add(new(type, maxStep, curStep));
        }

        public void SetStep(PlayerStat type, int step)
        {
            // A stat that was not set up is passed over, and the step is not held to maxStep.
            if (GetStat(type) is { } stat)
                stat.curStep = step;
        }

        public void CopyBy(Potential src)
        {
            // Empties this list before src is read, so src must be another object. The entries are
            // made anew because curStep can change, and a shared one would move on both cards.
            SetGrade(src.grade);
            foreach (var stat in src.lstStat)
                lstStat.Add(new(stat.type, stat.maxStep, stat.curStep));
        }

        public override string ToString() => $"Potential( Grade({grade}), StepCount({stepCount}) )";
    }
}

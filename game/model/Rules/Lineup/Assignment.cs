namespace Lineup;

/// <summary>Who plays where, so that all together are worth the most.</summary>
static class Assignment
{
    const long impossible = long.MaxValue / 1024;

    /// <summary>
    /// The person for each place, or null when a place stays empty. Places are filled one after the other; each new one may move those
    /// before it, along the way that costs the least (the "Hungarian method").
    /// </summary>
    /// <param name="worth">For each place and person; null where he can't play.</param>
    public static int[]? Best(long?[,] worth)
    {
        int places = worth.GetLength(0),
            people = worth.GetLength(1);
        if (people < places)
            return null;
        // All count from 1, so that 0 can stand for "nobody" and for the place that is being filled.
        long[] placeCost = new long[places + 1],
            personCost = new long[people + 1];
        int[] placeOf = new int[people + 1],
            before = new int[people + 1];
        for (int place = 1; place <= places; place++)
        {
            var least = new long[people + 1];
            Array.Fill(least, long.MaxValue);
            var isSettled = new bool[people + 1];
            int person = 0;
            placeOf[0] = place;
            do
            {
                isSettled[person] = true;
                int from = placeOf[person],
                    next = 0;
                long step = long.MaxValue;
                for (int other = 1; other <= people; other++)
                {
                    if (isSettled[other])
                        continue;
                    long cost = Cost(from, other) - placeCost[from] - personCost[other];
                    if (cost < least[other])
                        (least[other], before[other]) = (cost, person);
                    if (least[other] < step)
                        (step, next) = (least[other], other);
                }
                for (int other = 0; other <= people; other++)
                {
                    if (isSettled[other])
                    {
                        placeCost[placeOf[other]] += step;
                        personCost[other] -= step;
                    }
                    else
                        least[other] -= step;
                }
                person = next;
            } while (placeOf[person] != 0);
            for (; person != 0; person = before[person])
                placeOf[person] = placeOf[before[person]];
        }
        var chosen = new int[places];
        for (int person = 1; person <= people; person++)
            if (placeOf[person] > 0)
                chosen[placeOf[person] - 1] = person - 1;
        return chosen.Index().All(pair => worth[pair.Index, pair.Item] != null) ? chosen : null;

        long Cost(int place, int person) => worth[place - 1, person - 1] is { } value ? -value : impossible;
    }
}

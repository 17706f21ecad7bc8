namespace Tools;

/// <summary>The tables that have a row for every card, and the names of the people.</summary>
sealed class CardTables : Topic
{
    public override void Write(Output output)
    {
        CsvTable player = output.Table("Player", 19),
            stat = output.Table("PlayerStat", 15),
            balls = output.Table("PlayerBallStat", 36),
            record = output.Table("PlayerBaseRecord", 21),
            places = output.Table("PlayerPosition", 12),
            batter = output.Table("PlayerReportBatter", 15),
            pitcher = output.Table("PlayerReportPitcher", 19);
        foreach (var card in Cards.all)
        {
            var p = card.person;
            var repertoire = card.Repertoire();
            player.Row(
                card.id,
                card.family.kind,
                card.family.title,
                p.id,
                card.year,
                p.club.id,
                p.id,
                p.backNumber,
                (int)p.place,
                p.hand,
                p.throwHand,
                p.face.skin,
                p.photo,
                p.club.code,
                p.id,
                card.month.Length > 0 ? card.month : "-",
                0,
                0,
                0
            );
            stat.Row(card.id, p.name.shortName.english, card.Stats(), card.RunSpeed());
            balls.Row(card.id, repertoire.Select(r => new[] { r.pitch?.id ?? 0 }.Concat(r.values)));
            record.Row(card.id, SeasonLine.Of(card));
            places.Row(card.id, card.Competence());
            batter.Row(card.id, Courses(card), Directions(card));
            pitcher.Row(card.id, Targets(card), Mix(card, repertoire));
        }
        var names = output.Table("StringPlayer", 8);
        foreach (var p in People.all)
            names.Row(
                p.id,
                p.name.full.korean,
                p.name.full.english,
                p.name.full.japanese,
                p.name.shortName.korean,
                p.name.shortName.english,
                p.name.shortName.japanese,
                p.name.back
            );
    }

    /// <summary>Where he likes the ball: nine courses from top left to bottom right, seen from behind the plate. Everybody likes the middle, most the inner half.</summary>
    static int[] Courses(Card card)
    {
        var chance = RowChance.Of("PlayerReportBatter", card.person.id);
        int[] usual = card.person.bats switch
        {
            'L' => [8, 11, 11, 11, 17, 15, 9, 12, 10],
            'R' => [11, 11, 8, 15, 17, 11, 10, 12, 9],
            _ => [10, 11, 10, 13, 17, 13, 9, 12, 9],
        };
        return [.. usual.Select(u => Math.Max(3, (int)Math.Round(u + chance.Normal(0, 2))))];
    }

    /// <summary>Left, left centre, centre, right centre, right.</summary>
    static int[] Directions(Card card) =>
        card.person.bats switch
        {
            'L' => [14, 17, 23, 22, 24],
            'R' => [24, 22, 23, 17, 14],
            _ => [19, 20, 22, 20, 19],
        };

    /// <summary>Thirteen courses: nine inside the zone, then four outside it. Control keeps him at the corners, the lack of it in the middle.</summary>
    static int[] Targets(Card card)
    {
        double control = (card.Stats()[0] - 70) / 10.0;
        int Weight(double mean, double byControl) => Math.Max(2, (int)Math.Round(mean + byControl * control));
        int corner = Weight(11, 1.5),
            side = Weight(9, 0.5),
            middle = Weight(6, -1.5),
            outside = Weight(7, -0.5);
        return [corner, side, corner, side, middle, side, corner + 2, side + 2, corner + 2, outside, outside, outside, outside + 2];
    }

    /// <summary>How often he throws each of his pitches.</summary>
    static int[] Mix(Card card, (Pitch? pitch, int[] values)[] repertoire)
    {
        int[] usual = [38, 20, 20, 14, 8];
        var chance = RowChance.Of("PlayerReportPitcher", card.person.id);
        return
        [
            .. repertoire.Select(
                (r, slot) =>
                    r.pitch == null ? (card.person.isPitcher ? 0 : 1) : Math.Max(4, (int)Math.Round(usual[slot] + chance.Normal(0, 3)))
            ),
        ];
    }
}

/*
 * Holds one row of the account table in memory. Load reads the row, request handlers change the
 * properties, and Save writes the changeable columns back, so a change lasts only once Save has
 * run. KeyOf gives the form in which names are compared; Save stores it beside the name, so that
 * lookups by key find a renamed account.
 */
using Language = Option.Language.Type;

namespace Server;

/// <summary>A player's account.</summary>
public sealed record Account
{
    public int id { get; init; }
    public string name { get; set; } = "";
    public int nation { get; set; }
    public int team { get; set; }
    /// <summary>
    /// Grows without touching the level; the level-up request compares it with the next level's
    /// start point.
    /// </summary>
    public long exp { get; set; }

    /// <summary>The last level whose reward was given.</summary>
    public int level { get; set; } = 1;
    public long gold { get; set; }
    public long cash { get; set; }
    public long training { get; set; }
    public long potential { get; set; }
    public long mileage { get; set; }

    /// <summary>Card capacity.</summary>
    public int inventory { get; set; }
    /// <summary>
    /// Counts the changes made; at 0 the next change is free.
    /// </summary>
    public int nameChanges { get; set; }
    public int teamChanges { get; set; }
    public int nationChanges { get; set; }
    public int settings { get; set; }

    /// <summary>One that the game doesn't have is not taken over.</summary>
    public int language
    {
        get;
        // An out-of-range value leaves the field as it was: -1 or Language.Max in a loaded row
        // keeps ENG.
        set => field = (Language)value is >= 0 and < Language.Max ? value : field;
    } = (int)Language.ENG;
    public long created { get; init; }
    public long seen { get; set; }
    public long returned { get; set; }

    /// <summary>One of the <see cref="Managers"/> that the server plays.</summary>
    public bool computer { get; init; }

    /// <summary>
    /// Columns are read by position, so the SELECT list and the initialiser must keep the same
    /// order. Gives null when no row has the id.
    /// </summary>
    public static Account? Load(Db db, int id) =>
        db.One(
            $"""
            SELECT id, name, nation, team, exp, level, gold, cash, training, potential, mileage, inventory,
                nameChanges, teamChanges, nationChanges, settings, language, created, seen, returned, computer FROM account WHERE id = {id}
            """,
            r => new Account
            {
                id = r.Int(),
                name = r.Text(),
                nation = r.Int(),
                team = r.Int(),
                exp = r.Long(),
                level = r.Int(),
                gold = r.Long(),
                cash = r.Long(),
                training = r.Long(),
                potential = r.Long(),
                mileage = r.Long(),
                inventory = r.Int(),
                nameChanges = r.Int(),
                teamChanges = r.Int(),
                nationChanges = r.Int(),
                settings = r.Int(),
                language = r.Int(),
                created = r.Long(),
                seen = r.Long(),
                returned = r.Long(),
                computer = r.Bool(),
            }
        );

    /// <summary>
    /// Leaves out id, created and computer, which are only set at creation. The key is recomputed
    /// with the name; a stale one would keep the old name blocked and leave the new one open to
    /// others.
    /// </summary>
    internal void Save(Db db) =>
        db.Run(
            $"""
            UPDATE account SET name = {name}, key = {KeyOf(name)}, nation = {nation}, team = {team}, exp = {exp}, level = {level},
                gold = {gold}, cash = {cash}, training = {training}, potential = {potential}, mileage = {mileage}, inventory = {inventory},
                nameChanges = {nameChanges}, teamChanges = {teamChanges}, nationChanges = {nationChanges}, settings = {settings}, language = {language}, seen = {seen}, returned = {returned}
            WHERE id = {id}
            """
        );

    /// <summary>Two names that differ only in case or width are the same name.</summary>
    public static string KeyOf(string name) => name.Normalize(System.Text.NormalizationForm.FormKC).ToUpperInvariant();
}

/*
 * Each member passes its arguments straight to the base class, so a test runs the code a feature
 * runs. They hide the base members and do not override them, so calls made inside the base class
 * don't come through here.
 */
using Net;
using Server;

namespace Tests.Driver;

/// <summary>Opens to tests what a feature inherits from <see cref="Handlers"/>: <c>servers.Run((Probe p) => ..., account)</c>.</summary>
public class Probe : Handlers
{
    public new Db db => base.db;
    public new Account me => base.me;
    public new Progress Progress => base.Progress;

    public new Account Who(int id) => base.Who(id);

    public new void Push(int account, Body message) => base.Push(account, message);

    public new void AfterCommit(Action change) => base.AfterCommit(change);

    /// <summary>
    /// The base method is generic in the handler type. Fixing it to Probe gives the delayed work
    /// these public members too.
    /// </summary>
    public void Later(double seconds, Action<Probe> work) => Later<Probe>(seconds, work);

    public new Goods Give(Account who, MailKind kind, IEnumerable<ItemRow>? items, IEnumerable<NewCard>? cards = null) =>
        base.Give(who, kind, items, cards);

    public void Mail(int account, MailKind kind, params ItemRow[] items) => base.Mail(account, kind, items);

    public new void Mail(
        int account,
        MailKind kind,
        IEnumerable<ItemRow>? items,
        IEnumerable<NewCard>? cards = null,
        long? expires = null
    ) => base.Mail(account, kind, items, cards, expires);
}

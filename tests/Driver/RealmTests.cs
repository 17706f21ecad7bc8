/*
 * Changes a singleton inside one realm and checks that a second realm and the test's own copy
 * don't see it.
 */
namespace Tests.Driver;

public class RealmTests
{
    [Fact]
    public void Realms_share_nothing()
    {
        using Realm one = new("one"), two = new("two");
        string name = "Mina";
        // The captured string is a base library type, so its value is copied into the realm's
        // closure.
        one.Run(() => UserInfo.Inst.ChangeName(name));
        Assert.Equal(("Mina", ""), (one.Run(() => UserInfo.Inst.accountName), two.Run(() => UserInfo.Inst.accountName)));
        Assert.NotEqual("Mina", UserInfo.Inst.accountName);
    }
}

/*
 * Fails when UnusedMembers.Find returns anything, and lists each finding by its declaring type and
 * description, in sorted order, so that the message reads the same each time.
 */
using Bench;

namespace Tests;

public class UnusedMembersTests
{
    /// <summary>The same list as `bench -- unused` prints.</summary>
    [Fact]
    public void Something_uses_each_member()
    {
        var unused = UnusedMembers.Find().Select(static member => $"{member.DeclaringType}: {UnusedMembers.Described(member)}");
        Assert.True(
            !unused.Any(),
            "Nothing uses these. Delete them, or set them at the end of their class under \"Nothing in the game uses these.\":\n"
                + string.Join('\n', unused.Order())
        );
    }
}

/*
 * Writes a list of a folder's files, then changes one table and checks that FileList.FindDamaged
 * returns null or the table's path within the folder, written with forward slashes.
 */
using Engine;

namespace Tests.EngineTests;

public sealed class FileListTests : EngineTest
{
    [Fact]
    public void A_copy_that_is_not_whole_is_noticed()
    {
        string table = Path.Combine(home, "TBL", "Player.csv");
        Directory.CreateDirectory(Path.GetDirectoryName(table)!);
        File.WriteAllText(table, "1,2\n3,4\n");
        Assert.Null(FileList.FindDamaged(home));
        // Published once more into the same folder.
        FileList.Write(home);
        FileList.Write(home);
        Assert.Null(FileList.FindDamaged(home));

        // Growing is no damage; being shorter than listed is, and so is being gone.
        File.WriteAllText(table, "1,2\n3,4\n5,6\n");
        Assert.Null(FileList.FindDamaged(home));
        File.WriteAllText(table, "1,2\n");
        Assert.Equal("TBL/Player.csv", FileList.FindDamaged(home));
        File.Delete(table);
        Assert.Equal("TBL/Player.csv", FileList.FindDamaged(home));
        Assert.Equal("TBL/Player.csv", FileList.FindDamaged(home, "UIs/", "TBL/"));
        // Only paths under the given prefixes are looked at.
        Assert.Null(FileList.FindDamaged(home, "UIs/"));
    }
}

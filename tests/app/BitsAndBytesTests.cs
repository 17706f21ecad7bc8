/*
 * Checks the bit flags, the binary table format and the keyed cache. The table test writes values
 * with `BinWriter`, looks at the first bytes of the file and feeds the same bytes to `BinReader`
 * through `CSVReader.source`. That source is static, so the old one is put back in `finally`.
 */
using Table;

namespace Tests.App;

public sealed class BitsAndBytesTests
{
    [Fact]
    public void Flags_take_their_index_modulo_the_word()
    {
        var flags = new Bit32Flag(0, 3, 31);
        // Bits 0, 3 and 31 add up to 1 + 8 + 0x80000000.
        Assert.Equal(0x80000009, flags.value);
        flags.Remove(3);
        Assert.Equal(0x80000001, flags.value);
        // 35 modulo 32 is 3, the bit just removed, while 32 comes round to bit 0, which is still
        // set.
        Assert.False(flags.IsActive(35));
        Assert.True(flags[32]);
        Assert.Equal((16u, 0u), (Bit32Flag.Attach(0, 4), Bit32Flag.Detach(16, 4)));
        var wide = new Bit64Flag(0);
        wide.Active(63);
        Assert.Equal((1ul << 63, true), (wide.value, wide[127]));
    }

    [Fact]
    public void A_binary_table_keeps_every_kind_of_value()
    {
        string dir = Directory.CreateTempSubdirectory("pennant").FullName;
        using (var writer = new BinWriter())
        {
            writer.Open(dir, "Some");
            writer.Write("");
            writer.Write(new string('x', 200));
            writer.Write(-2);
            writer.Write(true);
            writer.Write(1.5f);
        }
        byte[] bytes = File.ReadAllBytes(Path.Combine(dir, "Some.bytes"));
        // The last two bytes are the length 200 in groups of seven bits, low group first: 0xC8 is
        // 72 plus the sign that more follows, and 0x01 adds 128.
        Assert.Equal([1, (byte)'@', 0xC8, 0x01], bytes[..4]);
        var before = CSVReader.source;
        CSVReader.source = (path, file, _) => file == "Some" ? new Engine.TextAsset(file, bytes) : null;
        try
        {
            using var reader = new BinReader();
            // Before a table is open, reads give default values and do not throw.
            Assert.Equal((0, ""), (reader.ReadInt32(), reader.ReadString()));
            Assert.True(reader.Open("TBL/Some", "Some"));
            // Values carry no names, so they must be read in the order of writing; a tuple
            // evaluates its parts from left to right.
            Assert.Equal(
                ("", 200, -2, true, 1.5f),
                (reader.ReadString(), reader.ReadString().Length, reader.ReadInt32(), reader.ReadBoolean(), reader.ReadSingle())
            );
        }
        finally
        {
            CSVReader.source = before;
            Directory.Delete(dir, true);
        }
    }

    [Fact]
    public void A_cache_replaces()
    {
        var cache = new Cache<int, string>(4);
        cache.Add(1, "a");
        cache.Add(1, "b");
        Assert.Equal((1, "b", null), (cache.Count, cache.Find(1), cache.Find(2)));
    }
}

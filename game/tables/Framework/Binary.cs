/*
 * Stores tables as bare binary values and reads them back. Nothing between the values tells their
 * type, so BinReader must be asked for the same types in the same order as BinWriter was given
 * them. BinWriter fills a file on disk, while BinReader takes its bytes from CSVReader.source, the
 * same place the text tables come from. Each holds one stream at a time: Open replaces it and
 * Dispose releases it.
 */
using System.Text;

namespace Table;

/// <summary>Strings of a binary table: an empty one is kept as a mark, so the text "@" can't be stored.</summary>
public static class Extension
{
    const string emptyChunk = "@";

    public static void WriteEx(this BinaryWriter writer, string? text) => writer.Write(string.IsNullOrEmpty(text) ? emptyChunk : text);

    public static string ReadStringEx(this BinaryReader reader)
    {
        string text = reader.ReadString();
        return text == emptyChunk ? "" : text;
    }
}

/// <summary>Writes a table in its binary form.</summary>
public sealed class BinWriter : IDisposable
{
    FileStream? fs;
    BinaryWriter? bw;

    bool Open(string path)
    {
        // Closing first lets one writer produce several files in turn. FileMode.Create then
        // empties a file that is already there.
        Close();
        fs = new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.None);
        bw = new BinaryWriter(fs, new UTF8Encoding(false));
        return true;
    }

    public bool Open(string dir, string file) => Open($"{dir}/{file}.bytes");

    /// <summary>
    /// Without an open file the value is dropped silently; this holds for all the Write methods.
    /// </summary>
    public void Write(int value) => bw?.Write(value);

    public void Write(uint value) => bw?.Write(value);

    public void Write(long value) => bw?.Write(value);

    public void Write(ulong value) => bw?.Write(value);

    public void Write(float value) => bw?.Write(value);

    public void Write(double value) => bw?.Write(value);

    /// <summary>
    /// Null and "" are both stored as the mark, so both come back as "".
    /// </summary>
    public void Write(string? value) => bw?.WriteEx(value);

    public void Write(bool value) => bw?.Write(value);

    public void Write(byte value) => bw?.Write(value);

    public void Write(sbyte value) => bw?.Write(value);

    public void Write(short value) => bw?.Write(value);

    public void Write(ushort value) => bw?.Write(value);

    void Close()
    {
        bw?.Dispose();
        fs?.Dispose();
        (bw, fs) = (null, null);
    }

    public void Dispose() => Close();

    /// <summary>
    /// Null before Open and after Dispose. The writer handed out still belongs to this object and
    /// is closed with it.
    /// </summary>
    public static implicit operator BinaryWriter?(BinWriter writer) => writer.bw;
}

/// <summary>Reads a table's binary form; without an open one every value is 0, false or empty.</summary>
public sealed class BinReader : IDisposable
{
    MemoryStream? ms;
    BinaryReader? br;

    public bool Open(string path, string file)
    {
        // The earlier table is closed even if the new one isn't found, so reads after a failed
        // Open give defaults.
        Close();
        // Splits at the last slash: "TBL/Sub/Item" gives folder "TBL/Sub" and name "Item". Without
        // a slash cut is -1, so the folder is empty and the name is the whole path. The file
        // argument only appears in the message.
        int cut = path.LastIndexOf('/');
        if (CSVReader.source(cut < 0 ? "" : path[..cut], path[(cut + 1)..], false) is not { } asset)
        {
            Log.Error("Table open falied! >> file : {0}/{1}", path, file);
            return false;
        }
        ms = new MemoryStream(asset.bytes, false);
        br = new BinaryReader(ms, Encoding.UTF8);
        return true;
    }

    /// <summary>
    /// The default covers only a reader that isn't open; reading past the end of the data throws.
    /// </summary>
    public int ReadInt32() => br?.ReadInt32() ?? 0;

    public float ReadSingle() => br?.ReadSingle() ?? 0;

    public bool ReadBoolean() => br?.ReadBoolean() ?? false;

    public byte ReadByte() => br?.ReadByte() ?? 0;

    public string ReadString() => br?.ReadStringEx() ?? "";

    void Close()
    {
        br?.Dispose();
        ms?.Dispose();
        (br, ms) = (null, null);
    }

    public void Dispose() => Close();

    public static implicit operator BinaryReader?(BinReader reader) => reader.br;

    // Nothing in the game uses these.
    public uint ReadUInt32() => br?.ReadUInt32() ?? 0;

    public long ReadInt64() => br?.ReadInt64() ?? 0;

    public ulong ReadUInt64() => br?.ReadUInt64() ?? 0;

    public double ReadDouble() => br?.ReadDouble() ?? 0;

    public sbyte ReadSByte() => br?.ReadSByte() ?? 0;

    public short ReadInt16() => br?.ReadInt16() ?? 0;

    public ushort ReadUInt16() => br?.ReadUInt16() ?? 0;
}

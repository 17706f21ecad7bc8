/// <summary>Up to 32 flags in one word. Only the lowest 5 bits of a flag's index count.</summary>
public struct Bit32Flag(uint value)
{
    public uint value = value;

    /// <summary>
    /// Takes the number as the word itself, not as an index: 3 sets flags 0 and 1.
    /// </summary>
    public Bit32Flag(int word)
        : this((uint)word) { }

    /// <summary>
    /// Chosen for two or more indexes, as a single int goes to the constructor above. Indexes 3 and
    /// 5 give the word 8 + 32 = 40.
    /// </summary>
    public Bit32Flag(params int[] indexes)
        : this(0u) => Active(indexes);

    public readonly bool isActive => value != 0;
    public readonly bool this[int index] => IsActive(index);

    /// <summary>
    /// The shift is done before the &amp;. C# uses only the low five bits of its count, so index 33
    /// tests flag 1.
    /// </summary>
    public readonly bool IsActive(int index) => (value & 1u << index) != 0;

    void Active(int index) => value |= 1u << index;

    void Active(params int[] indexes)
    {
        foreach (int index in indexes)
            Active(index);
    }

    /// <summary>
    /// The inverted mask keeps all other bits: removing flag 1 from 11 (binary 1011) leaves 9
    /// (1001). A flag that is not set changes nothing.
    /// </summary>
    public void Remove(int index) => value &= ~(1u << index);

    public void Clear() => value = 0;

    public readonly bool Equals(uint word) => value == word;

    /// <summary>
    /// Works on a copy of the word, so the caller has to store the result.
    /// </summary>
    public static uint Attach(uint word, int index) => word | 1u << index;

    public static uint Detach(uint word, int index) => word & ~(1u << index);
}

/// <summary>Up to 64 flags in one word. Only the lowest 6 bits of a flag's index count.</summary>
public struct Bit64Flag(ulong value)
{
    public ulong value = value;

    public readonly bool isActive => value != 0;
    public readonly bool this[int index] => IsActive(index);

    /// <summary>
    /// The 1ul makes the shift 64 bits wide; with 1u, index 40 would land on bit 8.
    /// </summary>
    readonly bool IsActive(int index) => (value & 1ul << index) != 0;

    public void Active(int index) => value |= 1ul << index;

    public void Active(params int[] indexes)
    {
        foreach (int index in indexes)
            Active(index);
    }

    public void Remove(int index) => value &= ~(1ul << index);

    public void Clear() => value = 0;

    /// <summary>
    /// True only when the whole word matches, not when it merely contains these flags.
    /// </summary>
    public readonly bool Equals(ulong word) => value == word;
}

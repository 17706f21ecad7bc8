/// <summary>A data table: loaded once, then only read.</summary>
public interface ITable
{
    bool Initialize(bool isBinary);
    void Destroy();
}

public interface ITableBinary
{
    // Nothing in the game uses this.
    bool SaveBinary(string dir, bool isReload);
}

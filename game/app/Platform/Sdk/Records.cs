using System.Text;
using System.Text.Json;

namespace Pylon;

/// <summary>What the platform keeps between runs.</summary>
sealed class Records
{
    public sealed class Transaction
    {
        public string id = "",
            marketPid = "",
            receipt = "";
        public long player;
    }

    const string fileName = "platform.json";
    static Records? loaded;
    static string? loadedFrom;

    /// <summary>The player whom each provider signs in.</summary>
    public Dictionary<Provider, long> players = [];

    /// <summary>0 while nobody is signed in.</summary>
    public long current;
    public string deviceId = "";
    public bool agreesToNotices = true,
        agreesToNights = true;

    /// <summary>What is left to spend in the store, in months' sums, and the month that was paid out last.</summary>
    public double pocketMoney;
    public int pocketMoneyMonth;

    /// <summary>Paid for, but not yet finished by the game.</summary>
    public List<Transaction> open = [];

    static string file => Path.Combine(Host.dataFolder, fileName);

    public static Records inst
    {
        get
        {
            if (loaded != null && loadedFrom == file)
                return loaded;
            loadedFrom = file;
            try
            {
                loaded = File.Exists(file) ? JsonLoader.Read<Records>(File.ReadAllText(file)) : null;
            }
            catch (JsonException e)
            {
                KeptFile.PutAside(file, e.Message);
                loaded = null;
            }
            return loaded ??= new();
        }
    }

    /// <summary>Written whole or not at all. What can't be written has not happened, and the result says why.</summary>
    public Result Save()
    {
        try
        {
            KeptFile.Write(file, Encoding.UTF8.GetBytes(JsonLoader.Write(this)));
            return Result.OK;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            loaded = null;
            return Result.Failed(1, e.Message);
        }
    }
}

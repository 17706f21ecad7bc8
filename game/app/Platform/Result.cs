namespace Tarqworks;

/// <summary>An outcome: 0 is success.</summary>
public sealed class Result(int errorCode, string errorMsg)
{
    readonly int errorCode = errorCode;
    readonly string errorMsg = errorMsg;

    // Nothing in the game uses these.
    public bool IsSuccess() => errorCode == 0;

    public string toString() => $"\n\n[RESULT] {{ errorCode : {errorCode}, errorMsg : {errorMsg} }}\n\n";
}

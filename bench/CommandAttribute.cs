namespace Bench;

/// <summary>Makes a method <c>static int Run(string[] args)</c> a command of the bench. The first argument is the command's name.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
sealed class CommandAttribute(string name, string help) : System.Attribute
{
    public string name { get; } = name;
    public string help { get; } = help;
}

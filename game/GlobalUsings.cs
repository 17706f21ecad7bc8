global using System.Numerics;
global using Engine;
// The match has an Instance of its own.
global using PlayEngine = Tarq.Mechanism.Instance;

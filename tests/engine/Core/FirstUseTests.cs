using System.Runtime;
using System.Runtime.CompilerServices;
using Engine;

namespace Tests.EngineTests.Core;

public class FirstUseTests
{
    readonly record struct Own(int number);

    static class Sample
    {
        /// <summary>A list of structures is code of its own, and so is its loop.</summary>
        [MethodImpl(MethodImplOptions.NoInlining)]
        public static int Prepared()
        {
            var list = new List<Own> { new(1), new(2) };
            int sum = 0;
            foreach (var one in list)
                sum += one.number;
            return sum;
        }
    }

    static class Other
    {
        [MethodImpl(MethodImplOptions.NoInlining)]
        public static int NotPrepared() => 2;
    }

    static long compiled => JitInfo.GetCompiledMethodCount(currentThread: true);

    [Fact]
    public async Task Prepared_code_is_not_compiled_when_it_is_called()
    {
        // The whole engine first: a method that can't be prepared must not keep others from it.
        await FirstUse.Prepare([.. typeof(World).Assembly.GetTypes(), typeof(Sample), typeof(Own)]);
        _ = compiled;
        long before = compiled;
        Sample.Prepared();
        long between = compiled;
        Other.NotPrepared();
        Assert.Equal((0, 1), (between - before, compiled - between));
    }
}

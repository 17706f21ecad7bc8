using System.Runtime;
using System.Runtime.CompilerServices;
using Engine;

namespace Tests.EngineTests.Core;

public class FirstUseTests
{
    static class Sample
    {
        [MethodImpl(MethodImplOptions.NoInlining)]
        public static int Prepared() => 1;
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
        await FirstUse.Prepare([.. typeof(World).Assembly.GetTypes(), typeof(Sample)]);
        _ = compiled;
        long before = compiled;
        Sample.Prepared();
        long between = compiled;
        Other.NotPrepared();
        Assert.Equal((0, 1), (between - before, compiled - between));
    }
}

public static partial class ResourceCaching { }

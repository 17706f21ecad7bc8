public static class ResourceBuilder { }

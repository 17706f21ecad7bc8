namespace Match;

public partial class DataLoader;

namespace Match;

public partial class DataManager;

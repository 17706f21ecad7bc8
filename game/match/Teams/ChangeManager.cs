namespace Match;

public partial class ChangeManager;

namespace Match;

public partial class ChangeInfo;

namespace Match;

public partial class ChangeData;

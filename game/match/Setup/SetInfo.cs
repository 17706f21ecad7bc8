namespace Match;

public partial class SetInfo;

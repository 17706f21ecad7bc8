namespace Match;

public partial class PlayerChangeData;

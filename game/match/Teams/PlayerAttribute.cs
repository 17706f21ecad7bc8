namespace Match;

public partial class PlayerAttribute;

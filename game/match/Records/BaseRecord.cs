namespace Match;

public partial class BaseRecord;

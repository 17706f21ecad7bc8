namespace Option { public class OptionPopupUI : UIBase { public static void Open() { } } }

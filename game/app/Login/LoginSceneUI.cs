/// <summary>The panel of the login: one form at a time, and a line that says what is being done.</summary>
public sealed class LoginSceneUI : UIBase
{
    const int createAccountText = 999064,
        connectingText = 999065,
        readyToPlayText = 999066,
        clickToPlayText = 101000014;

    /// <summary>The button of one sign-in provider.</summary>
    public sealed class LoginButton
    {
        /// <summary>
        /// The name and the image may be missing, so whoever reads them has to allow for null.
        /// </summary>
        public Text? text_Name;

        public void Apply(int tID) { }

        // Nothing in the game uses these.
        public bool IsAlert() => false;

        public Button? button_Object;
        public Image? image_Icon;
    }

    /// <summary>
    /// The panel's parts have to be in place before Init runs, because Init writes to the strings
    /// and the version labels at once.
    /// </summary>
    public Unit.UnitStringUI stringUIs = null!;
    public GameObject accountCreateUI = null!,
        connectServerUI = null!,
        loginCompleteUI = null!;
    public PatchStateUI patchStateUI = null!;
    public Text txtVersion = null!,
        txtserver = null!,
        txtrevision = null!,
        txtResult = null!,
        txtComplete = null!;
    public LoginButton button_FaceBook = new(),
        button_Naver = new(),
        button_Google = new(),
        button_Guest = new();
    /// <summary>
    /// LoginScene sets these after the panel has been opened. Until then they are null, and a click
    /// does nothing but play its sound.
    /// </summary>
    public Action? onFacebook,
        onNaver,
        onGoogle,
        onGuestLogin,
        onGotoMainMenu;

    public override void Init()
    {
        base.Init();
        ApplyStrings();
        SetVersion();
    }

    void ApplyStrings()
    {
        // The first argument is the slot in stringUIs, the second the ID of its text; Refresh
        // later goes through the same stringUIs.
        stringUIs.SetString(0, createAccountText);
        stringUIs.SetString(1, connectingText);
        stringUIs.SetString(2, readyToPlayText);
    }

    void SetVersion()
    {
        // Only the version is shown; the labels for server and revision are switched off.
        UIUtil.SetText(txtVersion, $"VER.{Host.version}");
        UIUtil.SetActive(txtserver, false);
        UIUtil.SetActive(txtrevision, false);
    }

    /// <summary>
    /// Reacts to SystemString alone; other IDs go no further than the base class.
    /// </summary>
    public override void Refresh(int id)
    {
        base.Refresh(id);
        if (id == (int)RefreshIDx.SystemString)
            stringUIs.Refresh();
    }

    /// <summary>
    /// Compares references, so exactly the form passed in stays on and the other three go off. The
    /// parameter is an object because patchStateUI is a component while the rest are game objects.
    /// </summary>
    void Show(object? form)
    {
        UIUtil.SetActive(accountCreateUI, form == accountCreateUI);
        UIUtil.SetActive(connectServerUI, form == connectServerUI);
        UIUtil.SetActive(loginCompleteUI, form == loginCompleteUI);
        UIUtil.SetActive(patchStateUI, form == patchStateUI);
    }

    /// <summary>
    /// Besides the start of the scene, the game entry calls this just before it connects, which
    /// takes the patch bars off the screen.
    /// </summary>
    public void SetConnectServer() => Show(connectServerUI);

    /// <summary>
    /// Reached when the last part of the user's data has arrived, or at once for a new account. The
    /// result line is emptied so that no earlier message stays beside the invitation to touch.
    /// </summary>
    public void SetLoginComplete()
    {
        Show(loginCompleteUI);
        SetResultText("");
        UIUtil.SetText(txtComplete, Manage.Utility.GetString(clickToPlayText));
    }

    void SetPatchStateUI() => Show(patchStateUI);

    /// <summary>One bar: opening what is already here.</summary>
    public void SetPatchStateUI(float value, string text)
    {
        // Every progress report selects the form again, so callers need not open it first.
        SetPatchStateUI();
        patchStateUI.downLoadPhase = "";
        patchStateUI.topActive = true;
        (patchStateUI.topValue, patchStateUI.topText) = (value, text);
        // Both overloads set both bars' visibility, since the same panel may have been left in the
        // other layout.
        patchStateUI.bottomActive = false;
    }

    /// <summary>Two bars: a download.</summary>
    public void SetPatchStateUI(float topValue, string topText, float bottomValue, string bottomText)
    {
        SetPatchStateUI();
        // The phase label is filled only here; the one-bar overload empties it again.
        patchStateUI.downLoadPhase = "DOWNLOAD";
        patchStateUI.topActive = patchStateUI.bottomActive = true;
        (patchStateUI.topValue, patchStateUI.topText) = (topValue, topText);
        (patchStateUI.bottomValue, patchStateUI.bottomText) = (bottomValue, bottomText);
    }

    public void SetResultText(string text) => UIUtil.SetText(txtResult, text);

    /// <summary>
    /// Leads to LoginScene.GameStart, which opens the main menu, or the team creation if the user
    /// has no team yet.
    /// </summary>
    public void OnClickTouch() => Click(onGotoMainMenu);

    static void Click(Action? callback)
    {
        AppSound.PlayUISound(UIEffectSound.Ok);
        callback?.Invoke();
    }

    // Nothing in the game uses these.
    public void SetAccountCreate() => Show(accountCreateUI);

    public void OnClickFaceBook() => Click(onFacebook);

    public void OnClickNaver() => Click(onNaver);

    public void OnClickGoogle() => Click(onGoogle);

    public void OnClickGuest() => Click(onGuestLogin);
}

/// <summary>A bar with its text.</summary>
public sealed class PatchProgressUI
{
    public GameObject? root;
    public Slider? slider;
    public Text? text_State;

    public float value
    {
        // Without a slider the value reads as 0, and setting it has no effect.
        get => slider?.value ?? 0;
        set
        {
            if (slider != null)
                slider.value = value;
        }
    }

    public string text
    {
        set => UIUtil.SetText(text_State, value);
    }

    /// <summary>
    /// Switches the root, and with it the slider and text placed under it.
    /// </summary>
    public void SetActive(bool value) => UIUtil.SetActive(root, value);
}

/// <summary>How far the bundles are.</summary>
public sealed class PatchStateUI : Component
{
    public Text text_DownLoadPhase = null!;
    public PatchProgressUI progress_Top = new(),
        progress_Bottom = new();

    public string downLoadPhase
    {
        set => UIUtil.SetText(text_DownLoadPhase, value);
    }
    public bool topActive
    {
        set => progress_Top.SetActive(value);
    }
    public bool bottomActive
    {
        set => progress_Bottom.SetActive(value);
    }
    public float topValue
    {
        get => progress_Top.value;
        set => progress_Top.value = value;
    }
    public float bottomValue
    {
        get => progress_Bottom.value;
        set => progress_Bottom.value = value;
    }
    public string topText
    {
        set => progress_Top.text = value;
    }
    public string bottomText
    {
        set => progress_Bottom.text = value;
    }
}

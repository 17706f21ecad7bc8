namespace Engine;

/// <summary>The speakers. All sounds go through one stream, so that loops have no gap. Without a sound device nothing is heard.</summary>
sealed class WindowSound : MixedSound, IDisposable
{
    readonly Lock gate = new();
    readonly Timer? watch;
    SoundDevice? device;
    bool isClosed;

    public WindowSound()
        : base(new() { gain = Mixer.gameGain })
    {
        device = SoundDevice.Open(mixer);
        if (device != null)
            watch = new(_ => Watch(), null, 1000, 1000);
    }

    /// <summary>Once a second. While the device is lost all sounds go on unheard, so that none is late when there is a new one.</summary>
    void Watch()
    {
        // Opening a device may take longer than a second.
        if (!gate.TryEnter())
            return;
        try
        {
            if (isClosed || !device!.isLost)
                return;
            mixer.Mix(new float[rate * 2]);
            device = device.Reopen() ?? device;
        }
        finally
        {
            gate.Exit();
        }
    }

    public override int Play(AudioClip clip, float volume, bool loop) => device == null ? 0 : base.Play(clip, volume, loop);

    public void Dispose()
    {
        mixer.StopAll();
        watch?.Dispose();
        lock (gate)
        {
            isClosed = true;
            device?.Close();
        }
    }
}

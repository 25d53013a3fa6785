/// <summary>Layers of a room's music. Only the room itself has one.</summary>
public enum WorldTypeMusic { Garden, Room, Beach }

/// <summary>The sources of one layer; the first carries the room's piece.</summary>
public sealed class MusicAndVolume
{
    public List<AudioSource> sources = [];
    /// <summary>How loud the layer is once it is faded in.</summary>
    public float volume = 1;
}

/// <summary>The music of the rooms, which fades in and out with them.</summary>
public sealed class MainGameMusic : Component
{
    private const float FADE_TIME = 1, CHANGES_PER_SECOND = 3;

    public MusicAndVolume roomMusic = null!;

    private readonly Dictionary<WorldTypeMusic, MusicAndVolume> allSources = [];
    private Routine? fade;

    public IReadOnlyDictionary<WorldTypeMusic, MusicAndVolume> AllSources => allSources;

    public bool IsHeard => roomMusic.sources[0].IsPlaying;

    public void AddSources() => allSources[WorldTypeMusic.Room] = roomMusic;

    /// <param name="load">Gives the layers their piece, once the one of the room before has died away.</param>
    public void FadeIn(Action load) => Fade(PlayAndRise(load));
    public void FadeOut() => Fade(SinkAndStop());

    public void SetMusicSourceVolume(MusicAndVolume _sources, float _volume)
    {
        foreach (AudioSource source in _sources.sources) source.Volume = _volume;
    }

    public void ResetMusicSourceVolume(MusicAndVolume _sources) => SetMusicSourceVolume(_sources, _sources.volume);
    public void SetMusicVolume(WorldTypeMusic _type, float _volume) => SetMusicSourceVolume(roomMusic, _volume);
    public void ResetMusicVolume(WorldTypeMusic _type) => ResetMusicSourceVolume(roomMusic);

    private void Fade(IEnumerator<Wait> story)
    {
        fade?.Stop();
        fade = StartRoutine(story);
    }

    private IEnumerator<Wait> PlayAndRise(Action load)
    {
        while (IsHeard && roomMusic.sources[0].Volume > 0)
        {
            Move(-CHANGES_PER_SECOND * Clock.FrameTime);
            yield return Wait.EndOfFrame;
        }
        load();
        foreach (MusicAndVolume layer in allSources.Values)
            foreach (AudioSource source in layer.sources)
            {
                source.Volume = 0;
                source.Play();
            }
        for (float timer = 0; timer < FADE_TIME;)
        {
            timer += Clock.FrameTime;
            Move(Clock.FrameTime);
            yield return Wait.EndOfFrame;
        }
    }

    private IEnumerator<Wait> SinkAndStop()
    {
        for (float timer = 0; timer < FADE_TIME;)
        {
            timer += Clock.FrameTime;
            Move(-Clock.FrameTime);
            yield return Wait.EndOfFrame;
        }
        foreach (MusicAndVolume layer in allSources.Values)
        {
            foreach (AudioSource source in layer.sources) source.Stop();
            ResetMusicSourceVolume(layer);
        }
    }

    private void Move(float by)
    {
        foreach (MusicAndVolume layer in allSources.Values)
            foreach (AudioSource source in layer.sources) source.Volume = Math.Clamp(source.Volume + by, 0, layer.volume);
    }
}

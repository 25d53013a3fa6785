/// <summary>The music of the game's places. Saved scenes hold these numbers.</summary>
public enum Track
{
    None, Jumper, Intro, Main, Drawing, PortalJumper, DressUp, Runner, MakeUp, Nails, HorseRanch, Avatar, DressUpYear2000,
}

/// <summary>Which piece belongs to a track.</summary>
public class AudioData
{
    public string name = "";
    public Track track;
    /// <summary>The piece's name in the music bundle.</summary>
    public string audioPath = "";

    public Track Track => track;
    public string Path => audioPath;
}

/// <summary>Music that a room's layers play.</summary>
public sealed class RoomAudioData : AudioData;

/// <summary>Says what is played where.</summary>
public sealed class AudioLoadData : Asset
{
    public AudioData intro = new();
    public List<RoomAudioData> roomAudio = [];
    public List<AudioData> minigamesAudio = [];
    public AudioData bdayPartyAudio = new();

    private IReadOnlyDictionary<Track, RoomAudioData>? rooms;
    private IReadOnlyDictionary<Track, string>? minigames;

    public AudioData IntroAudioData => intro;
    public AudioData BdayPartyAudioData => bdayPartyAudio;
    public IReadOnlyDictionary<Track, RoomAudioData> RoomAudioData => rooms ??= roomAudio.ToDictionary(static room => room.track);
    public IReadOnlyDictionary<Track, string> MinigamesAudioData => minigames ??= minigamesAudio.ToDictionary(static game => game.track, static game => game.audioPath);
}

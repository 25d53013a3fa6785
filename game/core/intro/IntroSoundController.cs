/// <summary>Plays the sound of the maker's logo when its dance asks for it.</summary>
public sealed class IntroSoundController : Component
{
    public AudioSource audioPlayer = null!;
    public AudioClip intro = null!;

    public void PlayIntroSound()
    {
        if (!SoundController.IsSFXEnabled) return;
        audioPlayer.Clip = intro;
        audioPlayer.Play();
    }
}

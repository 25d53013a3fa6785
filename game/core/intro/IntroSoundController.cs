/// <summary>Plays the sound of the maker's logo when its dance asks for it.</summary>
public sealed class IntroSoundController : Component
{
    public AudioSource audioPlayer = null!;
    public AudioClip intro = null!;

    public void PlayIntroSound()
    {
        audioPlayer.Clip = intro;
        audioPlayer.Play();
    }
}

/// <summary>What is heard of her: each of her deeds sounds the same wherever she does it.</summary>
public sealed partial class PrincessBehaviour
{
    /// <summary>Of her brush on a canvas: each time one of these.</summary>
    public List<AudioClip> strokes = [];

    private PlayedSound? deed;

    protected override void HearDeed(string moment)
    {
        if (SoundController.Instance.OrNone is not { } sounds) return;
        float x = Position.X;
        deed = moment switch
        {
            "step" => sounds.PlayMinigameSound(MinigameSounds.RunnerFootsteps, 1, true, x),
            "stroke" => sounds.PlayAudioClip(Chance.Pick(strokes), 1, true, x),
            "bite" => sounds.PlayPrincessSound(PrincessSounds.AnimalEat, 1, true, x),
            "gulp" => sounds.PlayPrincessSound(PrincessSounds.AnimalDrink, 1, true, x),
            "leaf" => sounds.PlaySecondRoomToySound(SecondRoomToysSounds.ToiletNewspaper, 1, true, x),
            "cup-up" => sounds.PlaySecondRoomToySound(SecondRoomToysSounds.TeaTablePickUpCup, 1, true, x, _ignoreSceneTransitionMuting: true),
            "sip" => sounds.PlaySecondRoomToySound(SecondRoomToysSounds.TeaTableDrink, 1, true, x, _ignoreSceneTransitionMuting: true),
            "cup-down" => sounds.PlaySecondRoomToySound(SecondRoomToysSounds.TeaTablePutDownCup, 1, true, x, _ignoreSceneTransitionMuting: true),
            _ => deed,
        };
    }

    /// <summary>Whatever she was doing, it is over.</summary>
    public override void LoopInTheAir()
    {
        SoundController.Instance.OrNone?.StopAudioSource(deed);
        Loop(AnimationsData.InTheAir);
    }

    public override void PlayLeap() => SoundController.Instance.OrNone?.PlayPrincessSound(PrincessSounds.AnimalJump, 2, true, Position.X);
    public override void PlayLanding() => PrincessSounds.AnimalDrop.PlayAt(Position.X);
}

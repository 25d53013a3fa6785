namespace Tests;

/// <summary>A won climb behind the portal leaves an egg whose stars are found one by one.</summary>
public sealed class PortalStarsTests
{
    [Fact]
    public void The_egg_of_the_stars_opens_when_the_last_one_is_found()
    {
        using GamePlay play = GamePlay.Start();
        play.Do("household 3");
        PlayerDataManager player = PlayerDataManager.Instance;
        player.PortalState = PortalStates.SpawnStar;
        SavedDataHelper.SetBool(SpecialUnlockableItems.PortalToy, true);
        play.Do("go MainRoom");
        play.Do("until scene MainRoom within 30");
        play.Wait(10);
        CollectableStarsController stars = play.Find<CollectableStarsController>();
        Assert.Equal([0, 1, 2, 3, 4], player.AvailableStars);
        Assert.Equal(("9", "1"), (stars.LockedEgg!.starsLabel.Text, stars.starsBar.starCountText.Text));

        (player.CollectedJumperPortalStar, player.AvailableDrawingStars) = (true, []); // those of the games
        foreach (CollectableStar star in SceneObject.FindAll<CollectableStar>())
        {
            star.OnTouched!();
            star.OnTouched(); // counts once
            play.Wait(1.5f);
        }
        play.Wait(1);
        Assert.Empty(player.AvailableStars);
        Assert.True(PrincessDataManager.Instance.PrincessExists(PrincessType.storm, PrincessLifeType.Egg));
        Assert.False(player.HasStars);
        Assert.False(stars.LockedEgg.IsAlive);
    }
}

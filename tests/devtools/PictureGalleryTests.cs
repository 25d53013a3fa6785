/*
 * Starts the gallery scenes for particles and materials, lets a second pass, then checks that
 * their content is at work and that nothing of level Warning or above was logged.
 */
namespace Tests;

public sealed class PictureGalleryTests
{
    [Fact]
    public void Every_particle_system_of_the_gallery_is_alive()
    {
        using GamePlay play = GamePlay.Start(scene: "GalleryParticles");
        play.Wait(1);
        List<ParticleSystem> systems = SceneObject.FindAll<ParticleSystem>();
        Assert.Equal(7, systems.Count);
        // The name is the failure message, so it tells which system had three particles or fewer.
        Assert.All(systems, static system => Assert.True(system.Count > 3, system.Name));
        Assert.DoesNotContain(play.Messages, static line => line.Level >= LogLevel.Warning);
    }

    [Fact]
    public void Materials_come_from_content_with_what_it_says_of_them()
    {
        using GamePlay play = GamePlay.Start(scene: "GalleryMaterials");
        Material fade = play.Find<Image>("CrossFade").Material!;
        Assert.Equal((Effect.CrossFade, "CrossFade"), (fade.Effect, fade.Name));
        Assert.True(fade.GetTexture("_LerpTex2").IsAlive);
        play.Wait(1);
        // Anything from 0.45 to 0.55 passes.
        Assert.Equal(0.5f, fade.GetFloat("_Transition"), 0.05f);
        Assert.DoesNotContain(play.Messages, static line => line.Level >= LogLevel.Warning);
    }
}

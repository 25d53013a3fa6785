/*
 * Checks the number, motion and end of particles by stepping the game loop by hand. Each test
 * begins a stepped run, sets a system up before adding it to an object, and then reads its living
 * particles. Expected numbers follow from rate, lifetime and bursts.
 */
namespace Tests;

public sealed class ParticleTests
{
    [Theory, InlineData(30), InlineData(60), InlineData(144)]
    public void A_fountain_looks_the_same_at_every_frame_rate(int framesPerSecond)
    {
        Run.Begin(new RunOptions { IsStepped = true });
        ParticleSystem fountain = new() { rate = 20, startSpeed = new(5, 5), spread = 0, lifetime = new(1, 1), gravity = new(0, -10, 0), startsWithFirstPicture = true };
        new SceneObject("Fountain").AddComponent(fountain);
        for (int i = 0; i < 2 * framesPerSecond; i++) GameLoop.Step(1.0 / framesPerSecond);

        // After two seconds births and deaths balance: 20 a second, each living 1 second, leave
        // about 20.
        Assert.InRange(fountain.Count, 19, 21);
        foreach (Particle drop in fountain.Particles) // thrown up at 5 units a second: back after one second
        {
            float time = drop.Lifetime - drop.Remaining;
            // Half of gravity 10 is the 5 before the square. Moving simply by speed times frame
            // time would be off by far more than 0.001 at 30 frames.
            Assert.Equal(5 * time - 5 * time * time, drop.Position.Y, 0.001f);
        }
    }

    [Fact]
    public void Particles_appear_when_they_are_asked_for()
    {
        Run.Begin(new RunOptions { IsStepped = true });
        ParticleSystem sparks = new() { rate = 0, playsWhenEnabled = false };
        new SceneObject("Sparks").AddComponent(sparks);
        sparks.Emit(3);
        // No step lies between, so emitting has to create them at once.
        Assert.Equal(3, sparks.Count);
    }

    [Fact]
    public void An_effect_can_be_changed_while_it_lives_and_tells_when_it_is_over()
    {
        Run.Begin(new RunOptions { IsStepped = true });
        SceneObject thing = new("Confetti");
        ParticleSystem confetti = new() { rate = 0, isLooping = false, duration = 0.5f, lifetime = new(1, 1), whenFinished = WhenFinished.Destroy };
        confetti.bursts.Add(new Burst(0.1f, 8, 8));
        int finished = 0;
        confetti.Finished += () => finished++;
        thing.AddComponent(confetti);

        Play(0.2f);
        Assert.Equal(8, confetti.Count);
        // The write must reach the living particle itself; the next step then removes it and
        // leaves 7.
        confetti.Particles[0].Remaining = 0; // tapped
        Play(0.1f);
        Assert.Equal((7, true, 0), (confetti.Count, confetti.IsPlaying, finished));
        // The burst came at 0.1 and lives 1 second, so at 1.3 the effect is empty, reports its end
        // once and destroys its object.
        Play(1);
        Assert.Equal((0, false, 1, true), (confetti.Count, confetti.IsPlaying, finished, thing.IsDestroyed));

        static void Play(float seconds)
        {
            for (float t = 0; t < seconds; t += 1 / 60f)
            {
                GameLoop.Step(1 / 60.0);
                GameLoop.End();
            }
        }
    }
}

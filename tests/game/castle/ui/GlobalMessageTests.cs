/*
 * Checks how long the global message stays and that the dimmed screen, switched by ToggleFade,
 * does not depend on that time.
 */
namespace Tests;

public sealed class GlobalMessageTests
{
    [Fact]
    public void A_message_stays_for_four_seconds_and_the_dimmed_screen_as_long_as_somebody_waits()
    {
        using GamePlay play = GamePlay.Start(scene: "Meadow");
        GlobalMessage message = GlobalMessage.Instance!;
        message.Show("Hello");
        play.Wait(3);
        // An empty text keeps "Hello" but starts the time again: 6.9 seconds after the first call
        // the message is still there.
        message.Show("");
        play.Wait(3.9f);
        Assert.Equal((true, "Hello"), (GlobalMessage.IsActive(), message.label.Text));

        message.ToggleFade(true);
        play.Wait(0.6f);
        Assert.Equal((true, false, 0.8f), (GlobalMessage.IsActive(), message.messagePanel.Active, message.fade.Alpha));
        message.ToggleFade(false);
        // Stops halfway through the fading out, so that the new request has to win over it.
        play.Wait(0.3f);
        message.ToggleFade(true); // somebody else waits now
        play.Wait(1);
        Assert.Equal(0.8f, message.fade.Alpha);
        message.ToggleFade(false);
        play.Wait(0.6f);
        Assert.False(GlobalMessage.IsActive());
    }
}

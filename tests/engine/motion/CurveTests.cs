/*
 * Checks the functions that shape motion: easings, curves and gradients read from JSON, and smooth
 * following. Easings are compared with known values and then scanned for jumps. Curves and
 * gradients are checked at, between and beyond their points, and with input they must refuse.
 * Following is run frame by frame at several rates against its exact formula.
 */
using System.Text.Json;

namespace Tests;

public class CurveTests
{
    [Theory]
    [InlineData(Ease.OutQuad, 0.5f, 0.75f)]
    [InlineData(Ease.InQuart, 0.5f, 0.0625f)]
    [InlineData(Ease.InOutSine, 0.25f, 0.14645f)]
    [InlineData(Ease.InOutQuint, 0.75f, 0.984375f)]
    [InlineData(Ease.InBack, 0.5f, -0.08770f)]
    [InlineData(Ease.OutBack, 0.5f, 1.08770f)]
    [InlineData(Ease.InOutBack, 0.25f, -0.09968f)]
    [InlineData(Ease.OutElastic, 0.5f, 1.01563f)]
    [InlineData(Ease.OutBounce, 0.5f, 0.765625f)]
    [InlineData(Ease.InOutBounce, 0.25f, 0.1171875f)]
    public void Easings_have_their_known_shape(Ease ease, float time, float expected) => Assert.Equal(expected, ease.At(time), 1e-4f);

    [Fact]
    public void Every_easing_leads_from_start_to_end_without_a_jump()
    {
        foreach (Ease ease in Enum.GetValues<Ease>())
        {
            // Times outside 0 to 1 are held at the ends, so a late frame cannot overshoot.
            Assert.Equal((0, 1), (ease.At(-1), ease.At(2)));
            for (int i = 0; i < 1000; i++)
                Assert.True(MathF.Abs(ease.At(i / 1000f) - ease.At((i + 1) / 1000f)) < 0.05f, $"{ease} jumps at {i / 1000f}");
        }
    }

    [Fact]
    public void A_curve_from_scene_text_is_smooth_and_turns_only_at_its_points()
    {
        Curve hop = JsonSerializer.Deserialize<Curve>("[[0, 0], [0.4, 1.2], [1, 1]]")!;
        Assert.Equal((0, 1.2f, 1), (hop.At(-3), hop.At(0.4f), hop.At(9)));
        // A smooth curve could swing past its highest point; staying within 0 and 1.2 shows that
        // it does not.
        for (float t = 0; t < 1; t += 0.01f) Assert.InRange(hop.At(t), 0, 1.2f);
        Assert.Equal(0.5f, JsonSerializer.Deserialize<Curve>("[[0, 0], [1, 1]]")!.At(0.5f), 1e-6f);
        Assert.Equal(0.75f, JsonSerializer.Deserialize<Curve>("\"OutQuad\"")!.At(0.5f), 1e-6f);
        // Times must not fall from one point to the next.
        Assert.Throws<JsonException>(() => JsonSerializer.Deserialize<Curve>("[[1, 0], [0.5, 1]]"));
    }

    [Fact]
    public void A_gradient_flows_between_its_colours()
    {
        Gradient sky = JsonSerializer.Deserialize<Gradient>("[[0, \"#000000\"], [0.5, \"#FFFFFF00\"]]")!;
        // 0.25 is halfway between the two points, and alpha is blended like the other channels:
        // from 1 to 0 gives 0.5.
        Assert.Equal(new Color(0.5f, 0.5f, 0.5f, 0.5f), sky.At(0.25f));
        Assert.Equal((Color.Black, new Color(1, 1, 1, 0)), (sky.At(-1), sky.At(1)));
        Assert.Throws<JsonException>(() => JsonSerializer.Deserialize<Gradient>("[[0, \"reddish\"]]"));
    }

    [Theory]
    [InlineData(30)]
    [InlineData(60)]
    [InlineData(144)]
    public void Smooth_following_is_alike_at_every_frame_rate_and_really_arrives(int framesPerSecond)
    {
        float value = 0, speed = 0, after = 0;
        int frames = 0;
        // Following has to land exactly on its target, as the loop ends on equality and not on
        // nearness.
        for (; value != 1; frames++)
        {
            if (frames == framesPerSecond / 6) after = value;
            value = Smooth.Follow(value, 1, ref speed, 0.3f, 1f / framesPerSecond);
        }
        Assert.InRange(frames, framesPerSecond / 2, framesPerSecond * 3);
        // This is the critically damped spring after a sixth of a second, which is a whole number
        // of frames at all three rates: 5, 10 and 24. The rate is 2 / 0.3, so the value is about
        // 0.305.
        Assert.Equal(1 - (1 + 2 / 0.3f / 6) * MathF.Exp(-2 / 0.3f / 6), after, 1e-4f);
        Assert.Equal(0, speed);

        value = 1_000_000;
        // Floats of this size lie 0.5 apart, so small steps near the target could be lost in
        // rounding. The limit of 1000 frames keeps a stuck value from hanging the test.
        for (frames = 0; value != 7_654_321 && frames < 1000; frames++) value = Smooth.Follow(value, 7_654_321, ref speed, 0.3f, 1f / framesPerSecond);
        Assert.Equal(7_654_321, value);
    }
}

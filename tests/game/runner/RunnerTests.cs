namespace Tests;

public sealed class RunnerTests
{
    [Theory]
    [InlineData(0, 0, false)]
    [InlineData(1, 3, false)]
    [InlineData(2, 6, false)]
    [InlineData(3, 9, false)]
    [InlineData(4, 12, false)]
    [InlineData(2, 30, true)]
    public void Somebody_who_sees_what_comes_finishes_every_kind_of_level(int set, int level, bool isStoryFinished)
    {
        for (int seed = 1; seed <= 4; seed++)
        {
            using RunnerPlay play = new(seed, set: set, level: level, isStoryFinished: isStoryFinished);
            RunnerState end = play.Finish();
            string around = string.Join(", ", play.Way.ObstaclePool.Where(each => each.Object.Active && MathF.Abs(each.Position.X - play.Princess.Position.X) < 25).OrderBy(each => each.Position.X).Select(each => $"{each.Type} {each.Position.X:F1}"));
            Assert.True(end == RunnerState.TransitionToLevelFinished,
                $"seed {seed}: {end} at {play.Princess.Position} over {play.Run.LastSingleObstacleHit.OrNone?.Name} at {play.Run.LastSingleObstacleHit.OrNone?.Position} among {around}");
        }
    }
}

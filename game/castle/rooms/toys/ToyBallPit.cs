/// <summary>Whoever jumps in makes the balls fly, and throws them about for as long as she stays.</summary>
public sealed class ToyBallPit : PlainToy
{
    private const float SPLASH = 5, HANDFUL = 3.6f, ASIDE = 1.6f, REST = 0.9f, QUIET = 0.5f;

    public List<BallPitBall> balls = [];
    /// <summary>What flying balls sound like: each time one of these.</summary>
    public List<AudioClip> rattles = [];

    protected override IEnumerator<Wait> TellShow(PrincessBehaviour guest)
    {
        foreach (BallPitBall ball in balls) Toss(ball, SPLASH);
        Rattle(1);
        while (true)
        {
            yield return Wait.Seconds(REST);
            for (int i = 0; i < 3; i++) Toss(Chance.Pick(balls), HANDFUL);
            Rattle(QUIET);
        }
    }

    private static void Toss(BallPitBall ball, float speed) => ball.Throw(new Vector3(Chance.Range(-ASIDE, ASIDE), Chance.Range(speed / 2, speed), 0));

    private void Rattle(float volume) => SoundController.Instance.OrNone?.PlayAudioClip(Chance.Pick(rattles), volume, true, Position.X);

    public override void OnTouch(KamoTouch touch)
    {
        base.OnTouch(touch);
        foreach (BallPitBall ball in balls) Toss(ball, HANDFUL);
        Rattle(1);
    }
}

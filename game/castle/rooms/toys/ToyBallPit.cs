/// <summary>Whoever jumps in makes the balls fly, and throws them about for as long as she stays.</summary>
public sealed class ToyBallPit : PlainToy
{
    private const float SPLASH = 5, HANDFUL = 3.6f, ASIDE = 1.6f, REST = 0.9f;

    public List<BallPitBall> balls = [];

    protected override IEnumerator<Wait> TellShow(PrincessBehaviour guest)
    {
        foreach (BallPitBall ball in balls) Toss(ball, SPLASH);
        while (true)
        {
            yield return Wait.Seconds(REST);
            for (int i = 0; i < 3; i++) Toss(Chance.Pick(balls), HANDFUL);
        }
    }

    private static void Toss(BallPitBall ball, float speed) => ball.Throw(new Vector3(Chance.Range(-ASIDE, ASIDE), Chance.Range(speed / 2, speed), 0));

    public override void OnTouch(KamoTouch touch)
    {
        base.OnTouch(touch);
        foreach (BallPitBall ball in balls) Toss(ball, HANDFUL);
    }
}

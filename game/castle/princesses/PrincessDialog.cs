/// <summary>The talks that a princess leads: those with others whom she met side by side.</summary>
public sealed class PrincessDialog
{
    /// <summary>
    /// A fresh talk is Waiting. Completed stands both for a talk that ran its course and for one
    /// that Begin refused, so Update and End pass over either.
    /// </summary>
    public enum PrincessDialogState { Waiting = 0, Starting = 1, InProgress = 2, Completed = 3 }
    /// <summary>One line and its answer, or several.</summary>
    public enum DialogType { Short = 0, Long = 1 }

    /// <summary>
    /// TakeTurn casts a drawn number to this, so the order counts: DressUp must stay last to be
    /// left out by a smaller upper bound.
    /// </summary>
    private enum DialogAction { Animation, Emoji, DressUp }

    /// <summary>Between two lines.</summary>
    private const float DIALOGUE_DURATION_EXTRA_PADDING = 0.5f;
    /// <summary>Degrees: between them, one stands behind the other and not beside her.</summary>
    private const float COMMUNICATE_MIN_ANGLE = 30, COMMUNICATE_MAX_ANGLE = 150;
    /// <summary>
    /// The upper bound is exclusive, so a long talk has 2, 3 or 4 lines.
    /// </summary>
    private const int COMMUNICATE_MIN_ITERATIONS = 2, COMMUNICATE_MAX_ITERATIONS = 5;
    private const int MOST_LINES = 8;

    /// <summary>
    /// Unset until the first Begin; until then the Waiting state keeps Update and End from touching
    /// them.
    /// </summary>
    private PrincessBehaviour princessLeft = null!, princessRight = null!;
    private int iterations;
    // What was said in this talk does not come again until all has been said.
    private readonly List<AudioClip> princessCommunicationSounds = new(MOST_LINES);
    private readonly List<SpineAni> princessDialogueAnimations = new(MOST_LINES);

    private bool isRightTalking;
    private int iterationCount;
    private float timer;

    /// <summary>They talk, unless one stands behind the other.</summary>
    public void Begin(PrincessBehaviour princess1, PrincessBehaviour princess2)
    {
        // Measured from the x axis: 0 degrees puts princess2 straight to the right, 180 straight
        // to the left. A way of (3, 0, 1) gives about 18 degrees, so princess1 is the left one;
        // (1, 0, 2) gives about 63 and no talk.
        Vector3 way = princess2.Position - princess1.Position;
        float angle = MathF.Acos(Math.Clamp(way.X / way.Length(), -1, 1)) * (180 / MathF.PI);
        (princessLeft, princessRight) = angle < COMMUNICATE_MIN_ANGLE ? (princess1, princess2) : (princess2, princess1);
        State = PrincessDialogState.Completed;
        // On the very same spot 0 / 0 makes the angle NaN, which fails both comparisons and needs
        // its own check.
        if (angle is >= COMMUNICATE_MIN_ANGLE and <= COMMUNICATE_MAX_ANGLE || !float.IsFinite(angle)) return;
        (isRightTalking, iterationCount, timer) = (false, 0, 0);
        princessCommunicationSounds.Clear();
        princessDialogueAnimations.Clear();
        Type = Chance.Happens(0.5f) ? DialogType.Short : DialogType.Long;
        iterations = Type == DialogType.Short ? 1 : Chance.Range(COMMUNICATE_MIN_ITERATIONS, COMMUNICATE_MAX_ITERATIONS);
        princessLeft.SetState(CreatureState.Talking);
        princessRight.SetState(CreatureState.Talking);
        // Set last: until here the state is Completed, so an Update or End during the two state
        // changes does nothing.
        State = PrincessDialogState.Starting;
    }

    public PrincessDialogState State { get; private set; }
    public DialogType Type { get; private set; }
    /// <summary>Lines begun so far.</summary>
    public int IterationCount => iterationCount;

    private PrincessBehaviour Talker => isRightTalking ? princessRight : princessLeft;
    private PrincessBehaviour Listener => isRightTalking ? princessLeft : princessRight;

    public void Update()
    {
        if (State is PrincessDialogState.Waiting or PrincessDialogState.Completed) return;
        // One who was picked up or destroyed breaks off the talk for both.
        if (!IsTalking(princessLeft) || !IsTalking(princessRight))
        {
            End();
            return;
        }
        timer -= Clock.FrameTime;
        // The first line does not wait for the timer. The count is compared only once the time is
        // up, so the last line is played to its end.
        if (State == PrincessDialogState.InProgress && timer > 0) return;
        if (iterationCount == iterations) End();
        else TakeTurn();
    }

    /// <summary>Sends on her way whoever still talks.</summary>
    public void End()
    {
        if (State is PrincessDialogState.Waiting or PrincessDialogState.Completed) return;
        // Set before anybody walks off, so that a second call from there returns at once.
        State = PrincessDialogState.Completed;
        if (IsTalking(princessLeft)) princessLeft.SetWalkState();
        if (IsTalking(princessRight)) princessRight.SetWalkState();
    }

    private static bool IsTalking(PrincessBehaviour princess) => princess is { IsDestroyed: false, State: CreatureState.Talking };

    private void TakeTurn()
    {
        // Must come before the state changes: Starting gives the first line to the left one, after
        // that they alternate. Talker and Listener follow this flag.
        isRightTalking = State == PrincessDialogState.InProgress && !isRightTalking;
        State = PrincessDialogState.InProgress;
        iterationCount++;
        bool canShowDress = Type == DialogType.Long && Talker.HasClothes && Talker.animList.DressUpAnimations.Count > 0;
        DialogAction action = (DialogAction)Chance.Range(0, canShowDress ? 3 : 2);
        // Long talks have no plain lines: without a dress to show, each turn brings an emoji.
        if (Type == DialogType.Long && action == DialogAction.Animation) action = DialogAction.Emoji;

        // Each is given the side on which the other stands.
        SpineAni answer = Listener.animList.GetResponseAnimByRandom(isRightTalking ? Direction.Right : Direction.Left);
        Listener.Loop(answer);
        if (action == DialogAction.DressUp)
        {
            SpineAni pose = Chance.Pick(Talker.animList.DressUpAnimations);
            Talker.Loop(pose);
            timer = pose.RefAni.Duration + DIALOGUE_DURATION_EXTRA_PADDING;
            return;
        }
        timer = SayLine();
        // With a line of 1.5 seconds and an answer of 2.2, the talk lasts 2.7.
        if (Type == DialogType.Short) timer = MathF.Max(timer, answer.RefAni.Duration + DIALOGUE_DURATION_EXTRA_PADDING);
        Talker.Loop(Talker.animList.GetResponseAnimByRandom(isRightTalking ? Direction.Left : Direction.Right));
        if (action == DialogAction.Emoji) Talker.mindBubble.ShowRandomEmoji(timer, isRightTalking ? Direction.Left : Direction.Right);
    }

    /// <returns>Seconds until the answer.</returns>
    private float SayLine()
    {
        // Both princesses draw from one pool, refilled from whoever talks when it runs out. Her
        // list must not be empty, since TakeAt indexes into it.
        if (princessDialogueAnimations.Count == 0) princessDialogueAnimations.AddRange(Talker.animList.DialogueTalkAnimations);
        int number = Chance.Range(0, princessDialogueAnimations.Count);
        SpineAni line = TakeAt(princessDialogueAnimations, number);
        Talker.SpineAnimationsController.Loop(line, Talker.AnimationsData.Neutral);
        if (SoundController.Instance is { } sounds && sounds.PrincessSounds.TryGetValue(PrincessSounds.PrincessConversation, out IReadOnlyList<AudioClip>? voices) && voices.Count > 0)
        {
            if (princessCommunicationSounds.Count == 0) princessCommunicationSounds.AddRange(voices);
            // With fewer voices left than the number asks for, the last one is taken: number 5 of
            // four voices gives index 3.
            sounds.PlayAudioClip(TakeAt(princessCommunicationSounds, Math.Min(number, princessCommunicationSounds.Count - 1)), 1, true, Talker.Position.X);
        }
        // The animation sets the length, so the talk keeps its pace without sound too.
        return line.RefAni.Duration + DIALOGUE_DURATION_EXTRA_PADDING;
    }

    /// <summary>Both pools shrink alike, so that each movement of the lips keeps the voice that was made for it.</summary>
    private static T TakeAt<T>(List<T> pool, int index)
    {
        T taken = pool[index];
        // Keeps the order of the rest, on which the shared index relies.
        pool.RemoveAt(index);
        return taken;
    }
}

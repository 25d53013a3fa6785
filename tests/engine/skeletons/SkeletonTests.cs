/*
 * Checks the animation of a skeleton with the princess rig and clips from the content folder: the
 * timing of tracks, the blending between clips, bones moved by code, skins, and clips built from
 * drawn ones. Tree, rig and clip folder are shared by the class, while each test gets its own data
 * and skeleton. A test sets clips on numbered tracks, calls Update with the seconds to advance,
 * and then reads bone positions through Place or attachments through Shown. Update(0) works out
 * the pose without moving time on, so it is called after a change to tracks, bones or skin and
 * before looking.
 */
using ContentBuild;
using ContentBuild.Skeletons;

namespace Tests;

public sealed class SkeletonTests
{
    private static readonly ContentTree tree = new(Path.Combine(ProjectFolder, "content"), new Dictionary<string, WrittenText>());
    private static readonly DrawnRig rig = ContentBuild.Skeletons.Json.Read<DrawnRig>(tree, "princesses/rig.json");
    private static readonly ClipFolder clips = new(tree, "princesses");

    private readonly SkeletonData data = RigBuild.Make(rig, 160);
    private readonly Skeleton princess;

    public SkeletonTests()
    {
        Run.Begin(new RunOptions { IsStepped = true });
        princess = new Skeleton(data);
        // A clip set without a mix therefore takes over at once; tests about blending name their
        // own mix.
        princess.Tracks.DefaultMix = 0;
    }

    private static string ProjectFolder
    {
        get
        {
            // Climbs from the folder of the built tests to the one with the solution file. Outside
            // such a folder GetDirectoryName ends in null at the root, and Combine throws.
            string at = AppContext.BaseDirectory;
            while (!File.Exists(Path.Combine(at, "Crownlings.slnx"))) at = Path.GetDirectoryName(at)!;
            return at;
        }
    }

    /// <summary>
    /// The clip is built for this test's data, the same that the princess and her sisters are made
    /// from.
    /// </summary>
    private Clip Read(string name)
    {
        DrawnClip drawn = clips.Read(name);
        return ClipBuild.Make(data, name, drawn, ClipBuild.Pictures(data, rig, drawn));
    }

    private Vector2 Place(string bone) => princess.World[data.Bone(bone)].Translation;

    /// <summary>
    /// 80 rounds in 40 s make about half a second each, with one event in every round. The step of
    /// 1/144 s is added 5760 times, so a small error in each would show in the counts or in the
    /// start of the queued clip.
    /// </summary>
    [Theory, InlineData(30), InlineData(60), InlineData(144)]
    public void Time_neither_drifts_nor_depends_on_the_frame_rate(int framesPerSecond)
    {
        Clip run = Read("run"), nod = Read("nod"), talk = Read("talk");
        int runs = 0, steps = 0;
        double now = 0, talksFrom = 0;
        TrackEntry running = princess.Tracks.Set(3, run, isLoop: true);
        running.Completed += _ => runs++;
        running.Happened += (_, _) => steps++;
        princess.Tracks.Set(1, nod);
        princess.Tracks.Queue(1, talk, isLoop: true, delay: 0.5).Started += _ => talksFrom = now;
        for (int frame = 1; frame <= 40 * framesPerSecond; frame++)
        {
            // Set before Update, because the Started handler reads it from inside Update. It is
            // worked out from the frame number, not summed, so the measure itself cannot drift.
            now = (double)frame / framesPerSecond;
            princess.Update(1f / framesPerSecond);
        }
        Assert.Equal((80, 80), (runs, steps));
        // The queued clip is due half a second after nod ends and starts in the first frame that
        // reaches this moment: up to one frame late, 0.033 s at 30 frames a second, but not early
        // beyond rounding.
        Assert.InRange(talksFrom - nod.Length - 0.5, -0.0001, 1.01 / framesPerSecond);
    }

    [Fact]
    public void A_replaced_clip_never_completes_and_a_finished_one_keeps_its_pose()
    {
        bool hasNodded = false;
        princess.Tracks.Set(3, Read("nod")).Completed += _ => hasNodded = true;
        princess.Update(0.2f);
        // Takes the place of nod 0.2 s after its start, before it could end.
        TrackEntry wave = princess.Tracks.Set(3, Read("wave"));
        // Far longer than the wave, so its entry completes, yet stays in the track and goes on
        // holding the hand.
        princess.Update(5);
        Vector2 hand = Place("handR");
        // A clip on a higher track comes and goes; the hand has to be back where the finished wave
        // left it.
        princess.Tracks.Set(4, Read("talk"), isLoop: true);
        princess.Update(0.1f);
        princess.Tracks.Clear(4);
        princess.Update(0.2f);
        Assert.False(hasNodded);
        Assert.True(wave.IsComplete);
        Assert.Same(wave, princess.Tracks[3]);
        Assert.Null(princess.Tracks[4]);
        Assert.Equal(hand, Place("handR"));
    }

    [Fact]
    public void What_a_handler_plays_is_seen_in_the_same_frame()
    {
        Clip squat = Read("squat");
        // The squat is put at its middle, where she is lowest, so that the pose tells whether it
        // was applied.
        princess.Tracks.Set(3, Read("idle")).Completed += _ => princess.Tracks.Set(3, squat).Time = squat.Length / 2;
        princess.Update(0);
        float standing = Place("head").Y;
        // Idle ends within this one call. The handler's clip must already show when the call
        // returns, without another Update.
        princess.Update(100);
        // Y grows downwards, so a lowered head has the greater Y.
        Assert.True(Place("head").Y > standing + 10);
    }

    [Fact]
    public void A_cleared_track_leaves_its_pose_and_an_empty_clip_returns_it_softly()
    {
        Clip squat = Read("squat");
        princess.Update(0);
        float standing = Place("head").Y;
        princess.Tracks.Set(3, squat).Time = squat.Length / 2;
        princess.Update(0);
        float low = Place("head").Y;
        princess.Tracks.Clear(3);
        princess.Update(0.1f);
        Assert.Equal(low, Place("head").Y, 0.01f);

        princess.Tracks.Set(3, squat).Time = squat.Length / 2;
        princess.Update(0);
        // An empty clip fades out what the track holds over 0.3 s: still low at 0, in between at
        // 0.15 s, back to standing at 0.45 s.
        princess.Tracks.Set(3, null, mix: 0.3f);
        princess.Update(0);
        Assert.Equal(low, Place("head").Y, 0.1f);
        princess.Update(0.15f);
        Assert.InRange(Place("head").Y, standing + 1, low - 1);
        princess.Update(0.3f);
        Assert.Equal(standing, Place("head").Y, 1f);
    }

    [Fact]
    public void A_clip_takes_over_softly_but_from_another_view_only_in_height()
    {
        princess.Tracks.Set(3, Read("idle"), isLoop: true);
        princess.Update(0.5f);
        Vector2 before = Place("handR");
        // The wave begins in its middle, at 0.8 s, and still the hand may not jump: at the first
        // moment of the mix the old pose has the full weight.
        princess.Tracks.Set(3, Read("wave"), mix: 0.2f).Time = 0.8;
        princess.Update(0);
        Assert.Equal(0, Vector2.Distance(before, Place("handR")), 0.1f);

        princess.Tracks.Set(3, Read("sit"));
        princess.Update(0);
        Vector2 seated = Place("hips");
        Clip idle = Read("idle");
        princess.Tracks.Set(3, idle, mix: 0.2f);
        princess.Update(0);
        // The sister plays idle without a mix and so shows where the clip itself puts the hips.
        // From sit to idle the view changes, so X must be the new one at once while Y still starts
        // from the seat.
        Skeleton sister = new(data);
        sister.Tracks.Set(3, idle, mix: 0);
        sister.Update(0);
        Assert.Equal(seated.Y, Place("hips").Y, 1f);
        Assert.Equal(sister.World[data.Bone("hips")].Translation.X, Place("hips").X, 0.1f);
        princess.Update(0.2f);
        Assert.InRange(seated.Y - Place("hips").Y, 80, 120); // she has stood up

        princess.Tracks.Set(3, Read("lie-awake"));
        princess.Update(0);
        princess.Tracks.Set(3, Read("walk"), mix: 0.2f);
        princess.Update(0);
        Assert.Equal(Place("ground").Y, Place("root").Y, 1f); // she walks on the floor, not above it
    }

    [Fact]
    public void What_was_not_there_appears_in_its_place()
    {
        Clip inLove = Read("in-love");
        princess.Tracks.Set(1, Read("neutral"), isLoop: true);
        princess.Update(0.5f);
        princess.Tracks.Set(1, inLove, mix: 0.2f);
        // A quarter of the mix is over. A bone blended from the place where it lay unseen would
        // still be on its way from there.
        princess.Update(0.05f);
        Assert.InRange(Vector2.Distance(Place("aura1"), Place("eyeL")), 60, 200); // hearts beside her head, none on her nose

        Skin skin = new("heart");
        // Now the slot has a picture to show, so the hearts are truly seen once before neutral
        // takes them away.
        skin.Set(data.Slot("front/aura1"), data.Names["heart"], new Attachment("heart", Cloth(), Painted("heart")));
        princess.Skin = skin;
        princess.Update(0);
        princess.Tracks.Set(1, Read("neutral"));
        princess.Tracks.Set(3, Read("walk"));
        princess.Update(0.5f);
        princess.Tracks.Set(1, inLove, mix: 0.2f);
        princess.Tracks.Set(3, Read("idle"), mix: 0.2f);
        princess.Update(0);
        Assert.InRange(Vector2.Distance(Place("aura1"), Place("eyeL")), 60, 200); // nor when she turns, though hearts were there when she was last seen from this side

        princess.Tracks.Set(2, Read("drink"), mix: 0.2f);
        // A twentieth of the mix, so the bone must still be close to where drink has it at its
        // start.
        princess.Update(0.01f);
        Assert.InRange(Vector2.Distance(Place("propR"), Place("torso")), 0, 60); // the juice before her, where it was let go, not yet in her hand
    }

    [Fact]
    public void Eyes_that_laugh_stay_shut_while_the_mood_blinks()
    {
        int lid = data.Slot("front/lidL");
        Skin face = new("face");
        // Both looks sit in the same slot under different names, so Shown tells which name the
        // tracks have chosen.
        foreach (string look in (string[])["closed", "happy"]) face.Set(lid, data.Names[look], new Attachment(look, Cloth(), Painted(look)));
        princess.Skin = face;
        princess.Tracks.Set(1, Read("neutral"), isLoop: true);
        // At 1.6 s neutral is in the middle of a blink, which the next line makes sure of.
        princess.Update(1.6f);
        Assert.Equal("closed", princess.Shown(lid)!.Name);
        princess.Tracks.Set(3, Read("hurrah"), isLoop: true);
        // No time passes, so the mood still has its lids closed; the look of the higher track must
        // win over it.
        princess.Update(0);
        Assert.Equal("happy", princess.Shown(lid)!.Name);
    }

    [Fact]
    public void A_bone_keeps_what_code_wrote_unless_a_clip_moves_it()
    {
        int crown = data.Bone("crown"), head = data.Bone("head");
        // The same move goes to a bone that walk leaves alone and to one that it moves.
        princess[crown] = princess[head] = BoneValues.Rest with { Move = new Vector2(0, -40) };
        princess.Tracks.Set(3, Read("walk"), isLoop: true);
        princess.Update(1);
        Vector2 lifted = Place("crown");
        princess[crown] = BoneValues.Rest;
        princess.Update(0);
        // The written move is 40 long whichever way the bones are turned, hence a distance and not
        // a difference in Y.
        Assert.Equal(40, Vector2.Distance(lifted, Place("crown")), 1f);
        princess[head] = BoneValues.Rest;
        Vector2 walking = Place("head");
        princess.Update(0);
        // The clip has overwritten the head's move all along, so taking that move away changes
        // nothing.
        Assert.Equal(walking, Place("head"));
    }

    [Fact]
    public void A_picture_put_on_a_shape_moves_exactly_as_the_one_before_on_everyone_who_shares_the_skin()
    {
        int skirt = data.Slot("front/skirt");
        Skin skin = new("dress");
        skin.Set(skirt, NameTable.WORN, new Attachment("skirt/ball", Cloth(), Painted("old")));
        // One skin object for both, and both play idle for the same 0.4 s, so the princess drawn
        // before can be compared with the sister drawn after.
        Skeleton sister = new(data) { Skin = skin };
        princess.Skin = skin;
        foreach (Skeleton one in (Skeleton[])[princess, sister])
        {
            one.Tracks.Set(3, Read("idle"), isLoop: true);
            one.Update(0.4f);
        }
        (Vertex[] before, _) = Draw(princess);

        Material silk = new() { Name = "silk" };
        // On keeps the mesh and its weights and changes just sprite and material. The skin is
        // altered in place; no skeleton is given it anew.
        skin.Set(skirt, NameTable.WORN, skin.Get(skirt)!.On(new Sprite(Texture.Of(1, 1, [1, 2, 3, 4]), Vector2.Zero, Vector2.One), silk));
        sister.Update(0);
        (Vertex[] after, Material shown) = Draw(sister);
        Assert.Equal(before.Select(point => point.Position), after.Select(point => point.Position));
        Assert.Same(silk, shown);

        skin.Remove(skirt);
        sister.Update(0);
        Assert.Null(sister.Shown(skirt));
    }

    /// <summary>
    /// A single triangle whose points each hang on three bones, so it bends with hips and skirt.
    /// The casts need bone numbers below 256, as a greater one would wrap round to another bone.
    /// </summary>
    private SkeletonMesh Cloth()
    {
        byte left = (byte)data.Bone("skirtL"), right = (byte)data.Bone("skirtR"), hips = (byte)data.Bone("hips");
        return new SkeletonMesh
        {
            Bone = -1, IsInPlace = false, Points = [new(-60, -40), new(60, -40), new(0, -240)], Picture = [new(0, 1), new(1, 1), new(0.5f, 0)], Triangles = [0, 1, 2],
            Weights = [new(left, hips, right, 0.7f, 0.2f), new(right, hips, left, 0.7f, 0.2f), new(hips, left, right, 0.9f, 0.05f)],
        };
    }

    private static SkeletonPicture Painted(string name) => new(new Sprite(Texture.Of(1, 1, [1, 2, 3, 4]), Vector2.Zero, Vector2.One), new Material { Name = name });

    /// <summary>
    /// Draws at the identity matrix, so the points are in the skeleton's own space. The list's
    /// array can be longer than what was drawn, hence the cut at PointCount.
    /// </summary>
    private static (Vertex[] Points, Material Material) Draw(Skeleton skeleton)
    {
        DrawList list = new();
        list.Begin(null);
        new SkeletonDrawing(skeleton).Draw(list, new SkeletonDrawing.Place(Matrix4x4.Identity, uint.MaxValue, false, 0, 0, 0));
        return (list.Points[..list.PointCount], list.Pieces[0].Material);
    }

    [Fact]
    public void A_skin_lists_its_entries_in_one_order_however_it_was_put_together()
    {
        Attachment one = new("one", Cloth(), Painted("one")), other = one with { Name = "other" };
        Skin dress = new("dress"), hat = new("hat");
        // Set out of order on purpose; the list must come out by slot and then by name.
        dress.Set(7, 3, one);
        dress.Set(2, 0, one);
        hat.Set(7, 0, other);
        hat.Set(2, 0, other);
        Skin both = dress.Copy("both");
        // Hat wins where both have an entry: (2, 0) changes from one to other, (7, 0) is new, and
        // (7, 3) stays as it was.
        both.Add(hat);
        Assert.Equal([(2, 0, other), (7, 0, other), (7, 3, one)], Enumerable.Range(0, both.Count).Select(i => (both[i].Slot, (int)both[i].Name, both[i].Attachment)));
        both.Remove(hat);
        // Removing takes out both of hat's keys and does not bring back what dress had at (2, 0),
        // so one entry is left. Dress still has two, so the copy was its own.
        Assert.Equal((1, 2), (both.Count, dress.Count));
    }

    [Fact]
    public void Things_grow_in_a_hand_and_shrink_before_they_are_gone_unless_they_stood_on_a_table()
    {
        (string, string) size = ("propR", "scale");
        DrawnClip play = clips.Read("play-cat");
        // The second entry of the part is the moment the prop appears, the third the moment it
        // goes.
        float taken = play.Parts["propR"][1].Time, gone = play.Parts["propR"][2].Time;
        // Just after appearing and just before going the scale is still at or under 0.9; halfway
        // it is above.
        Assert.Equal([false, true, false], new[] { taken + 0.01f, (taken + gone) / 2, gone - 0.01f }.Select(time => play.At(size, time)[0] > 0.9f));
        // On a table it must not shrink, so the clip has no scale line for the prop at all.
        Assert.DoesNotContain(size, clips.Read("tea-time").Lines);
    }

    [Fact]
    public void Built_clips_say_what_was_written_at_every_moment()
    {
        float[] pose = new float[data.PoseLength];
        short[] slots = new short[data.SlotValues];
        foreach (string name in (string[])["walk", "dance-1", "wave", "eat-apple", "fall-left", "horse-walk"])
        {
            DrawnClip drawn = clips.Read(name);
            Clip clip = Read(name);
            for (int step = 0; step <= clip.Steps; step++)
            {
                // Runs from 0 to the full length, both included: with 4 steps at 0, 1/4, 1/2, 3/4
                // and the end.
                float time = clip.Length * step / clip.Steps;
                clip.Apply(pose, slots, time, isMirrored: false);
                // Each bone has CHANNELS floats in the pose, the rotation first, so bone 3 is read
                // at 3 * CHANNELS. A line that names no bone has a negative number and is passed
                // over.
                foreach ((string Bone, string Channel) line in drawn.Lines.Where(line => line.Channel == "rotate" && data.Bone(line.Bone) >= 0))
                    Assert.Equal(drawn.At(line, time)[0], pose[data.Bone(line.Bone) * SkeletonData.CHANNELS], 0.1f);
            }
        }
    }
}

/// <summary>The colouring room: a picture is chosen from the wall, painted with a finger, and hangs in the castle afterwards.</summary>
public sealed class ColoringController : Component
{
    private const float PENCIL_DRAW_SIZE = 48, BRUSH_DRAW_SIZE = 256;
    /// <summary>Seconds after the last stroke until its paint is written down.</summary>
    private const float KEEP_AFTER = 1;
    private const float PAINTING_VOLUME = 0.17f, PAINTING_PITCH = 2;
    /// <summary>How much darker than the paint a splash is.</summary>
    private const float SPLASH_SHADE = 0.09f;
    private const string DRAWING_EVENT_GROUP_NAME = "drawing", COMPLETED_PAINTING_COUNTING_STRING = "Completed_painting_counts", PICTURES_FOLDER = "styling/colouring/";

    /// <summary>How often each picture was finished.</summary>
    public sealed class CompletedPaintingCounts
    {
        /// <summary>
        /// Indexed by picture number. It starts empty and AddCompletedPainting lengthens it before
        /// it counts.
        /// </summary>
        public int[] counts = [];
    }

    public Camera gameCamera = null!;
    public ColoringSave save = null!;
    public ColoringDrawingsData drawingsData = null!;
    public ColoringPaletteData drawingColorsData = null!;
    public RewardsData rewardsData = null!;
    public ColoringUIController uiController = null!;
    public Paintbrush paintbrush = null!;
    public SpriteRenderer background = null!;
    public Sprite paintingBackground = null!;
    /// <summary>What the picture lies on.</summary>
    public SpriteRenderer paper = null!;
    public PictureDrawArea picture = null!;
    /// <summary>Sparkles that follow the finger and stay within the region, and a splash where a bucket is poured.</summary>
    public ParticleSystem drawParticles = null!;
    public SpriteMask drawCanvasMask = null!;
    public Template bucketParticles = null!;

    /// <summary>
    /// Null while the wall is shown. OpenPicture sets it once, before anything is loaded, so from
    /// then on it also bars a second choice.
    /// </summary>
    private DrawingData? drawing;
    /// <summary>
    /// Set some frames after drawing, once the regions are loaded; until then KeepPaint has nothing
    /// to keep. No stroke can begin before it is there.
    /// </summary>
    private UnfinishedPicture? unfinished;
    /// <summary>The region a finger last came down on. Strokes stay within it.</summary>
    private ColoringPart? part;
    private PlayedSound? coloringSound;
    private MinigameSounds currentSound;
    private PaintingTools currentTool;
    private PaletteColorData paint = null!;
    /// <summary>
    /// isGamePlay is true once painting is allowed, isStroke from BeginStroke to EndStroke. isWiped
    /// means that the last Clear wiped the picture and no stroke has begun since.
    /// </summary>
    private bool isGamePlay, isShowingAd, isLeaving, isWiped, isStroke;
    /// <summary>
    /// Both in seconds, and both stand still while an ad is shown: the time since the picture was
    /// chosen, and the time since the last stroke.
    /// </summary>
    private float paintingDuration, calmFor;

    // ---- the wall

    public override void OnCreated()
    {
        // Init makes the buttons that the loop below walks through, so it has to come first.
        uiController.Init(drawingsData.Drawings, rewardsData.DrawingCost);
        foreach (DrawingSelectButton button in uiController.PictureButtons)
        {
            button.OnDrawingOpen += OpenPicture;
            button.OnDrawingUnlock += OnDrawingUnlock;
            button.Star.Object.Active = PlayerDataManager.Instance.AvailableDrawingStars.Contains(button.DrawingIndex);
        }
    }

    public override void OnEnabled()
    {
        uiController.OnPaintSelect += SetPaint;
        uiController.OnPaintingToolSelect += SetCurrentPaintingTool;
        uiController.starButton.OnClick += CollectStar;
        uiController.adButton.Clicked.Add(TryShowPaletteUnlockAd);
        uiController.btnClear.Clicked.Add(Clear);
        uiController.btnHome.Clicked.Add(GoToHome);
        uiController.btnDone.Clicked.Add(RenderPainting);
        Screen.Resized += UpdateLayouts;
        SceneTransitionController.instance.OnLeavingByBackKey.Add(KeepPaint);
    }

    /// <summary>
    /// Mirrors OnEnabled entry by entry. Whatever is added there must be removed here, or it would
    /// be called twice after the component is enabled again.
    /// </summary>
    public override void OnDisabled()
    {
        uiController.OnPaintSelect -= SetPaint;
        uiController.OnPaintingToolSelect -= SetCurrentPaintingTool;
        uiController.starButton.OnClick -= CollectStar;
        uiController.adButton.Clicked.Remove(TryShowPaletteUnlockAd);
        uiController.btnClear.Clicked.Remove(Clear);
        uiController.btnHome.Clicked.Remove(GoToHome);
        uiController.btnDone.Clicked.Remove(RenderPainting);
        Screen.Resized -= UpdateLayouts;
        SceneTransitionController.instance.OrNone?.OnLeavingByBackKey.Remove(KeepPaint);
        StopSound();
    }

    /// <summary>
    /// Quitting does not pass through LeaveScene, so the paint is written down here.
    /// </summary>
    public override void OnQuitting() => KeepPaint();

    public override void OnStarted()
    {
        MusicController.Instance.OrNone?.PlayMusic(Track.Drawing);
        uiController.coinsBar.OnCoinsBarClick?.Add(WatchAdPopup.Offer);
        if (!AnalyticsWrapper.TryTrackFirstEntry(DRAWING_EVENT_GROUP_NAME, ActivityEntryType.NoItemUIOnly))
            AnalyticsWrapper.TryTrackEntry(AnalyticsEventGroups.DrawingMinigame, DRAWING_EVENT_GROUP_NAME, ActivityEntryType.NoItemUIOnly);
        TempDataManager.Instance.EntryTypeToActivity = ActivityEntryType.NotSpecified;
        SceneTransitionController.instance.HideLoadingScreen(0, true);
    }

    private void OnDrawingUnlock(int index)
    {
        // With films the picture opens only in the callback, and only if the film was watched to
        // its reward. With coins a failed payment ends it before anything has changed.
        if (Payments.FilmOrCoins == Payment.Film)
        {
            AdViewer.TryPlayAdRewarded(AdLocation.KEYWORD_DRAWING_ITEM, wasWatched =>
            {
                if (wasWatched) UnlockDrawing(index);
            }, DRAWING_EVENT_GROUP_NAME, $"picture_{index}");
            return;
        }
        if (!uiController.coinsBar.TryPay(rewardsData.DrawingCost)) return;
        UISounds.Buy.Play();
        UnlockDrawing(index);
    }

    private void UnlockDrawing(int index)
    {
        Report("unlocked_painting", $"painting_{index}");
        // The picture's number serves as a position in the list. That holds because the buttons
        // are sorted by number and ColoringDrawingsData demands the highest numbers for pictures
        // that may be left out: with 0 to 5 in the main room and 6 and 7 hidden, position 4 is
        // still picture 4.
        uiController.PictureButtons[index].Unlock();
        OpenPicture(index);
    }

    private static void Report(string category, string action, double? value = null) =>
        AnalyticsWrapper.TryTrackEvent(AnalyticsEventGroups.DrawingMinigame, DRAWING_EVENT_GROUP_NAME, category, action, null, value);

    // ---- the paper

    private void OpenPicture(int index)
    {
        // A second tap during loading ends here, as drawing is already set. The callback of an ad
        // can also come when the player is leaving or this component is gone.
        if (drawing is not null || isLeaving || IsDestroyed) return;
        drawing = drawingsData.GetPaintingDataByIndex(index);
        StartRoutine(Open(drawing));
    }

    /// <summary>The pictures of its regions are many: they are read while the wall is still seen.</summary>
    private IEnumerator<Wait> Open(DrawingData chosen)
    {
        Task<List<Sprite>> loading = MainThread.RunBeside(() => Assets.LoadAll<Sprite>(PICTURES_FOLDER + chosen.PrefabName));
        // The routine waits frame by frame, so that reading Result below does not block the game.
        yield return Wait.Until(() => loading.IsCompleted);
        picture.Show(loading.Result);
        unfinished = new UnfinishedPicture(chosen.PrefabName, picture);
        yield return Wait.For(unfinished.Open());
        picture.Transform.LocalPosition = new Vector3(paper.sprite!.Places["at-picture"], 0);
        background.sprite = paintingBackground;
        paper.Object.Active = true;
        uiController.coinsBar.Object.Active = false;
        uiController.UnloadUISelection();
        // This raises OnPaintingToolSelect and OnPaintSelect at once, which fills currentTool and
        // paint. It must therefore run before isGamePlay lets a stroke begin, as paint is null
        // until then.
        uiController.OpenPaintBox(drawingColorsData);
        uiController.SetPaintingPosition(paper, gameCamera);
        bool hasStar = PlayerDataManager.Instance.AvailableDrawingStars.Contains(chosen.PaintingIndex);
        uiController.starButton.Object.Active = hasStar;
        // A star that waits on this picture has to be collected first; CollectStar then allows
        // painting.
        isGamePlay = !hasStar;
        yield return Wait.Seconds(0.1f);
        picture.PrepareMap();
        Assets.ReleaseUnused(); // the wall with its covers
        // Runs for as long as the routine does and writes one piece at a time. While calm lasts,
        // the next piece follows directly; a new stroke sets calmFor to 0 and so holds back the
        // rest until a second after it ends.
        while (true)
        {
            yield return Wait.Until(() => unfinished.HasNews && calmFor > KEEP_AFTER);
            Task keeping = unfinished.KeepNext();
            yield return Wait.Until(() => keeping.IsCompleted);
        }
    }

    private void UpdateLayouts()
    {
        if (paper.Object.Active) StartRoutine(PlacePaper());
    }

    /// <summary>Once the interface has found its place.</summary>
    private IEnumerator<Wait> PlacePaper()
    {
        yield return Wait.NextFrame;
        uiController.SetPaintingPosition(paper, gameCamera);
    }

    private void CollectStar()
    {
        // The star is taken out of a copy, which is then assigned as a whole, so the list in use
        // is not changed in place.
        List<int> left = [.. PlayerDataManager.Instance.AvailableDrawingStars];
        left.Remove(drawing!.PaintingIndex);
        PlayerDataManager.Instance.AvailableDrawingStars = left;
        isGamePlay = true;
    }

    // ---- painting

    public override void OnFrame()
    {
        // Neither the painting time nor the calm time runs before a picture is chosen or during an
        // ad.
        if (drawing is null || AdServices.state == AdServices.STATE_SHOWING_AD) return;
        paintingDuration += Clock.FrameTime;
        calmFor = isStroke ? 0 : calmFor + Clock.FrameTime;
        // Without a finger that may paint, any open stroke ends. This comes by in every idle
        // frame, which EndStroke allows by doing nothing when there is no stroke.
        if (!isGamePlay || uiController.starButton.Object.Active || !Touches.TryGetLeading(out Touch touch) || touch.IsOver || Pointers.Get(touch.Id) is { IsStray: true })
        {
            EndStroke();
            return;
        }
        bool isNew = touch.Phase == TouchPhase.Began;
        if (isNew) EndStroke(); // of a hand that only rested there
        Vector3 point = gameCamera.ScreenToWorld(touch.Position, 0);
        if (!isStroke)
        {
            if (picture.PartAt(point) is not { IsDestroyed: false } met) return;
            if (isNew) part = met;
            // && binds before ||: another region than the one touched first is refused for all
            // tools, and the bucket also needs a fresh touch, so it pours once per tap. A brush
            // stroke cut short by a change of paint goes on under the resting finger, but only in
            // its own region.
            if (met != part || currentTool == PaintingTools.Bucket && !isNew) return;
            BeginStroke(met, point);
        }
        // Also runs in the frame in which the stroke began. The region is not looked up again
        // during a stroke, so a finger that slides over a neighbour still paints with the first
        // one.
        if (currentTool != PaintingTools.Bucket) Stroke(part!, point);
    }

    private void BeginStroke(ColoringPart region, Vector3 point)
    {
        isStroke = true;
        // New paint ends the chance to take back a wipe: the next Clear wipes again.
        isWiped = false;
        // Reading Paint creates a white texture if the region has none, and from then on the
        // region counts as painted.
        paintbrush.Aim(region.Paint);
        if (currentTool == PaintingTools.Bucket)
        {
            Pour(region, point);
            return;
        }
        // The mask moves onto the region and takes its shape, which keeps the sparkles inside it.
        drawCanvasMask.Transform.SetParent(region.Transform, keepsPlace: false);
        drawCanvasMask.sprite = region.sprite;
    }

    private void Stroke(ColoringPart region, Vector3 point)
    {
        // Read before PaintTo, which may change it: the sparkles start only if the brush was
        // already painting before this step, and after they have been moved to the finger.
        bool wasPainting = paintbrush.IsPainting;
        paintbrush.PaintTo(region.PlaceOf(point));
        // Silent where the finger is over no region. Back over one, ??= starts a single new loop,
        // since StopSound has emptied the field.
        if (!picture.PartAt(point).IsAlive) StopSound();
        else coloringSound ??= SoundController.Instance.OrNone?.PlayMinigameSound(currentSound, PAINTING_VOLUME, _isLooping: true, _customPitch: PAINTING_PITCH);
        drawParticles.Position = point with { Z = drawParticles.Position.Z };
        if (wasPainting && !drawParticles.IsEmitting) drawParticles.Play();
    }

    private void EndStroke()
    {
        // Makes the method harmless to call at any time, which tools, paints and every way of
        // leaving rely on.
        if (!isStroke) return;
        isStroke = false;
        // Marks the region as changed, so that the loop in Open or KeepPaint writes it down.
        unfinished!.Note(part!);
        paintbrush.Lift();
        drawParticles.Stop();
        StopSound();
    }

    private void StopSound()
    {
        SoundController.Instance.OrNone?.StopAudioSource(coloringSound);
        coloringSound = null;
    }

    private void Pour(ColoringPart region, Vector3 point)
    {
        // Called once per touch. The stroke stays open until the finger lifts, and only then is
        // the region noted.
        paintbrush.Spread(region.PlaceOf(point));
        MinigameSounds.PaintBucket.Play();
        Color color = paint.Color;
        bucketParticles.Copy(point with { Z = drawParticles.Position.Z }, Quaternion.Identity, null, splash =>
            splash.GetComponent<ParticleSystem>()!.startColors = new Gradient(new Color(color.R - SPLASH_SHADE, color.G - SPLASH_SHADE, color.B - SPLASH_SHADE)));
    }

    private void SetCurrentPaintingTool(PaintingTools tool)
    {
        // Ends the stroke while the old tool is still set, so no stroke mixes two tools.
        EndStroke();
        currentTool = tool;
        // Width, sound and sparkles serve only Stroke, which the bucket never reaches; they keep
        // the values of the tool before.
        if (tool == PaintingTools.Bucket) return;
        bool isPencil = tool == PaintingTools.Pencil;
        paintbrush.Width = isPencil ? PENCIL_DRAW_SIZE : BRUSH_DRAW_SIZE;
        currentSound = isPencil ? MinigameSounds.EraseLoop : MinigameSounds.DrawLoop;
        drawParticles.startSize = isPencil ? new Vector2(0.15f, 0.4f) : new Vector2(0.22f, 0.55f);
        drawParticles.radius = isPencil ? 0.09f : 1;
        drawParticles.trailShare = isPencil ? 0 : 1;
    }

    private void SetPaint(PaletteColorData chosen)
    {
        EndStroke();
        paint = chosen;
        // A pattern is painted with its material on white; its own colour goes only to sparkles
        // and splashes.
        if (chosen is PaletteEffectData effect) paintbrush.Dip(Color.White, effect.Material);
        else paintbrush.Dip(chosen.Color);
        drawParticles.startColors = new Gradient(chosen.Color);
    }

    /// <summary>White paper again. Whoever did not mean it gets the paint back with another tap. A second quick one changes nothing.</summary>
    private void Clear()
    {
        UISounds.ButtonClick.Play();
        paintbrush.Finish();
        // Goes on if there is paint to wipe or a wipe to take back. Paint, tap, tap gives the
        // paint back. Paint, tap, paint, tap wipes again, and Wipe then releases what the first
        // wipe had kept, in all regions.
        if (Pointers.IsHasty || !isWiped && !picture.IsPainted) return;
        isWiped = !isWiped;
        foreach (ColoringPart each in picture.Parts)
        {
            if (isWiped) each.Wipe();
            else each.BringBack();
            // Wiping and bringing back change the paint as strokes do, so each region is noted for
            // keeping.
            unfinished!.Note(each);
        }
    }

    private void TryShowPaletteUnlockAd()
    {
        if (isShowingAd) return;
        isShowingAd = true;
        UISounds.ButtonClick.Play();
        AdViewer.TryPlayAdRewarded(AdLocation.KEYWORD_DRAWING_COLOR, wasWatched =>
        {
            // Reset whether or not the ad was watched, or the button would stay dead after one
            // refusal.
            isShowingAd = false;
            if (!wasWatched) return;
            Report("unlocked_extra_colors", $"unlocked_in_painting_count_{SavedDataHelper.GetFromJson<CompletedPaintingCounts>(COMPLETED_PAINTING_COUNTING_STRING).counts.Sum()}");
            uiController.UnlockPaletteEffects();
        }, DRAWING_EVENT_GROUP_NAME, "fancy_drawing_palette");
    }

    // ---- leaving

    private void RenderPainting()
    {
        if (isLeaving) return;
        UISounds.ButtonClick.Play();
        // The stroke is ended and the brush finished before the picture is drawn to its file, so
        // that the last paint is on it.
        EndStroke();
        paintbrush.Finish();
        int index = drawing!.PaintingIndex;
        if (save.ConvertToImage(picture, index)) // otherwise its paint waits for the next time
        {
            // The kept paint is dropped only after the image has been written.
            unfinished!.Forget();
            Report("finished_painting", $"painting_{index}", paintingDuration);
            AddCompletedPainting(index);
            TempDataManager.Instance.NewPaintingIndex = index;
        }
        // The target is worked out before LeaveScene sets isGamePlay to false. If the star was
        // never collected it is the room the player came from, otherwise the room where the
        // picture hangs.
        LeaveScene(!isGamePlay ? TempDataManager.Instance.PreviousRoomScene : drawing.DrawingPlace == RoomID.Main ? Scenes.MainRoom : Scenes.SecondRoom);
    }

    private void AddCompletedPainting(int index)
    {
        CompletedPaintingCounts completed = SavedDataHelper.GetFromJson<CompletedPaintingCounts>(COMPLETED_PAINTING_COUNTING_STRING);
        // Resizing keeps the old counts and adds zeros: 6 saved counts and 8 pictures give 8
        // entries, the last two 0. As the numbers run from 0 without gaps, each then has its
        // entry.
        if (completed.counts.Length < drawingsData.Drawings.Count)
        {
            if (completed.counts.Length > 0) Log.Warning("Extended completedPaintingCounts array because there are more paintings than before. This should not happen often");
            Array.Resize(ref completed.counts, drawingsData.Drawings.Count);
        }
        completed.counts[index]++;
        SavedDataHelper.SetAsJson(COMPLETED_PAINTING_COUNTING_STRING, completed);
    }

    /// <summary>Only what is done hangs in the castle. The paint waits for the next time.</summary>
    private void GoToHome()
    {
        if (isLeaving) return;
        UISounds.ButtonClick.Play();
        LeaveScene(TempDataManager.Instance.PreviousRoomScene);
    }

    private void LeaveScene(Scenes target)
    {
        // Set first, as it turns away further taps on home and done while the cover closes.
        isLeaving = true;
        isGamePlay = false;
        EndStroke();
        SceneTransitionController transition = SceneTransitionController.instance;
        transition.CoverAndThen(() =>
        {
            // The paint is written down behind the cover, before the ad, and the scene is loaded
            // only from the ad's callback.
            KeepPaint();
            AdViewer.TryPlayAdInterstitial(() => transition.StartSceneLoad(target, Scenes.None), nameof(Scenes.Drawing), nameof(Scenes.MainRoom));
        });
        MusicController.Instance.OrNone?.StopCurrentTrack();
    }

    private void KeepPaint()
    {
        // The order matters: EndStroke notes the open region, Finish completes the brush's work,
        // and only then is it all written down.
        EndStroke();
        paintbrush.Finish();
        unfinished?.Keep();
    }
}

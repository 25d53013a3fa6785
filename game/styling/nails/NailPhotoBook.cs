/// <summary>The book of photos that stands on the nail stand, opened over the room.</summary>
[StepOrder(-550)] // the back key closes it before the room hears of it
public sealed class NailPhotoBook : Component
{
    private const float SCALE_TIME = 0.35f, ZOOM_TIME = 0.3f, ZOOMED = 1.85f, VOLUME = 2, CLOSING_PITCH = 0.7f;
    private const float UNIT = 80 * Image.DRAWN_PIXEL;

    /// <summary>Of the photos on a page, in degrees.</summary>
    private static readonly IReadOnlyList<float> leans = [4, -3, -1];

    public Transform bookTransform = null!;
    public Image book = null!;
    public Button exitButton = null!;
    public Template photoTemplate = null!;
    /// <summary>A photo that has come nearer lies here, before all others.</summary>
    public Transform front = null!;

    /// <summary>The photo that has come nearer.</summary>
    private Place? near;
    private bool isClosing, isZooming;

    /// <summary>A photo, and how it lies in its corners.</summary>
    private sealed record Place(RectTransform Photo, Vector3 Position, float Lean, float Size);

    private static void SetRoom(bool isOn)
    {
        if (CameraMovement.Instance is { } camera) camera.AllowMovement = isOn;
        if (isOn) InputManager.EnableTouch();
        else InputManager.DisableTouch();
        if (RoomBase.InstanceExists) RoomBase.Instance.UiManager.ToggleUI(isOn);
    }

    public override void OnEnabled()
    {
        exitButton.Clicked.Add(HideBook);
        InputManager.Instance.OrNone?.DropAllDraggingCreatures();
        if (RoomBase.InstanceExists) RoomBase.Instance.OnPopupShown();
        SetRoom(false);
    }

    public override void OnDisabled()
    {
        exitButton.Clicked.Remove(HideBook);
        SetRoom(true);
        if (RoomBase.InstanceExists) RoomBase.Instance.OnPopupHidden();
    }

    public override void OnStarted()
    {
        Canvas canvas = GetComponent<Canvas>()!;
        canvas.SmallestSize = canvas.referenceSize; // the whole book is seen in any window
        HandItemDataController.DeleteTemporaryFiles();
        bookTransform.LocalScale = Vector3.Zero;
        Tween.Scale(bookTransform, 1, SCALE_TIME).With(Ease.OutBack);
        SoundController.Instance.OrNone?.PlayPrincessSound(PrincessSounds.AnimalJump, VOLUME);
        _ = BringPhotos();
    }

    /// <summary>One after the other, while the book opens: each hand is a page of pictures that is read beside the game.</summary>
    private async Task BringPhotos()
    {
        NailActivityData? things = await Assets.LoadBeside<NailActivityData>("styling/nails/Things");
        for (int number = 1; number <= HandItemDataController.MAX_PHOTO_AMOUNT; number++)
        {
            if (HandItemDataController.LoadPhoto(number) is not { } photo) continue;
            Sprite? hand = await Assets.LoadBeside<Sprite>(NailImageSetter.PathOf(photo.GetSkin(), "hand"));
            if (!this.IsAlive || isClosing) return;
            Add(number, photo);
            GC.KeepAlive(hand);
        }
        GC.KeepAlive(things);
    }

    public override void OnFrame()
    {
        if (Touches.TakeBack()) HideBook();
    }

    private void Add(int number, PhotoData photo)
    {
        SceneObject card = photoTemplate.Copy(bookTransform);
        RectTransform place = (RectTransform)card.Transform;
        Sprite drawn = book.Sprite!;
        place.AnchoredPosition = (drawn.Places[$"at-photo-{number}"] - drawn.Area.Center) * UNIT;
        place.LocalAngles = new Vector3(0, 0, leans[(number - 1) % leans.Count]);
        card.GetComponent<NailPhoto>()!.SetVisuals(photo.HandItemData, photo.GetSkin(), number);
        Place lying = new(place, place.LocalPosition, place.LocalAngles.Z, place.LocalScale.X);
        card.GetComponent<Button>()!.Clicked.Add(() => Zoom(lying));
    }

    /// <summary>Nearer, or back into its corners. Another one that is near goes back as well.</summary>
    private void Zoom(Place photo)
    {
        UISounds.ButtonClick.Play();
        if (isZooming || isClosing) return;
        isZooming = true;
        Place? before = near;
        near = photo == before ? null : photo;
        if (before is not null) Move(before, bookTransform, before.Position, before.Lean, before.Size);
        if (near is not null) Move(near, front, Vector3.Zero, 0, ZOOMED);
    }

    private void Move(Place photo, Transform to, Vector3 position, float lean, float size)
    {
        SceneObject corners = photo.Photo.FindChild("Corners")!.Object;
        photo.Photo.SetParent(to);
        corners.Active = false;
        Tween.Angle(photo.Photo, lean, ZOOM_TIME);
        Tween.LocalPosition(photo.Photo, position, ZOOM_TIME).With(Ease.InOutSine);
        Tween.Scale(photo.Photo, size, ZOOM_TIME).With(Ease.InOutSine).OnComplete(() =>
        {
            isZooming = false;
            corners.Active = photo != near;
        });
    }

    private void HideBook()
    {
        if (isClosing) return;
        isClosing = true;
        UISounds.ButtonClick.Play();
        SoundController.Instance.OrNone?.PlayPrincessSound(PrincessSounds.AnimalJump, VOLUME, _customPitch: CLOSING_PITCH);
        Tween.Scale(front, 0, SCALE_TIME);
        Tween.Scale(bookTransform, 0, SCALE_TIME).OnComplete(Object.Destroy);
    }
}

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

    private bool isClosing, isZooming;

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
        Screen.Resized += FitWindow;
        FitWindow();
        InputManager.Instance.OrNone?.DropAllDraggingCreatures();
        if (RoomBase.InstanceExists) RoomBase.Instance.HideNotifications();
        SetRoom(false);
    }

    public override void OnDisabled()
    {
        exitButton.Clicked.Remove(HideBook);
        Screen.Resized -= FitWindow;
        SetRoom(true);
    }

    private void FitWindow() => AspectRatioManager.Fit(GetComponent<Canvas>()!);

    public override void OnStarted()
    {
        HandItemDataController.DeleteTemporaryFiles();
        for (int number = 1; number <= HandItemDataController.MAX_PHOTO_AMOUNT; number++)
            if (HandItemDataController.LoadPhoto(number) is { } photo) Add(number, photo);
        bookTransform.LocalScale = Vector3.Zero;
        Tween.Scale(bookTransform, 1, SCALE_TIME).With(Ease.OutBack);
        SoundController.Instance.OrNone?.PlayPrincessSound(PrincessSounds.AnimalJump, VOLUME);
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
        (Vector3 rest, float lean, float size) = (place.LocalPosition, place.LocalAngles.Z, place.LocalScale.X);
        card.GetComponent<Button>()!.Clicked.Add(() => Zoom(place, rest, lean, size));
    }

    /// <summary>Nearer, or back into its corners.</summary>
    private void Zoom(RectTransform photo, Vector3 rest, float lean, float size)
    {
        SoundController.Instance.OrNone?.PlayUISound(UISounds.ButtonClick);
        if (isZooming || isClosing) return;
        isZooming = true;
        bool isNear = photo.Parent != front;
        photo.SetParent(isNear ? front : bookTransform);
        photo.FindChild("Corners")!.Object.Active = false;
        Tween.Angle(photo, isNear ? 0 : lean, ZOOM_TIME);
        Tween.LocalPosition(photo, isNear ? Vector3.Zero : rest, ZOOM_TIME).With(Ease.InOutSine);
        Tween.Scale(photo, isNear ? ZOOMED : size, ZOOM_TIME).With(Ease.InOutSine).OnComplete(() =>
        {
            isZooming = false;
            photo.FindChild("Corners")!.Object.Active = !isNear;
        });
    }

    private void HideBook()
    {
        if (isClosing) return;
        isClosing = true;
        SoundController.Instance.OrNone?.PlayUISound(UISounds.ButtonClick);
        SoundController.Instance.OrNone?.PlayPrincessSound(PrincessSounds.AnimalJump, VOLUME, _customPitch: CLOSING_PITCH);
        Tween.Scale(front, 0, SCALE_TIME);
        Tween.Scale(bookTransform, 0, SCALE_TIME).OnComplete(Object.Destroy);
    }
}

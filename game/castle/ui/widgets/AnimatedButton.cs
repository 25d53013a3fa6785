/// <summary>Buttons that come and go while the screen stays.</summary>
public static class AnimatedButton
{
    private const float SHOW_TIME = 0.55f, HIDE_TIME = 0.25f;

    /// <summary>It bounces in or shrinks away; nothing happens where it does so already.</summary>
    public static void ToggleAnimated(this Button button, bool isShown)
    {
        SceneObject shown = button.Object;
        if (shown.Active ? button.Interactable == isShown : !isShown) return;
        button.Interactable = isShown;
        Tween.CancelAll(shown);
        if (isShown)
        {
            shown.Active = true;
            shown.Transform.LocalScale = Vector3.Zero;
            float grown = 0;
            Tween.Value(0, 1, SHOW_TIME, size =>
            {
                shown.Transform.LocalScale += new Vector3(size - grown); // a finger may make it spring meanwhile
                grown = size;
            }, button).With(Ease.OutBounce);
        }
        else Tween.Scale(shown.Transform, 0, HIDE_TIME).OnComplete(() => shown.Active = false);
    }
}

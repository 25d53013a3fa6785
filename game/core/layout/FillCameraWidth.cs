/// <summary>Stretches backgrounds over the whole width of the view, and gives them their own size back where that is enough.</summary>
public static class FillCameraWidth
{
    /// <summary>Canvas units from the lower to the upper edge.</summary>
    private const float CANVAS_HEIGHT = 1536;

    /// <param name="canvas">The picture it is seen in, in pixels.</param>
    public static void TryFillCameraWidth(this Image image, Rect canvas, Vector2 originalSize, bool preserveAspect)
    {
        if (!image.Sprite.IsAlive) return;
        float width = canvas.Width / (canvas.Height / CANVAS_HEIGHT);
        if (image.RectTransform.Rect.Width < width)
            SetSize(new Vector2(width, preserveAspect ? width / (image.Sprite.Size.X / image.Sprite.Size.Y) : CANVAS_HEIGHT));
        else if (originalSize.X >= width && !MathHelper.EqualsFloat(image.RectTransform.Rect.Width, originalSize.X, 0.001f)) SetSize(originalSize);

        void SetSize(Vector2 size)
        {
            image.RectTransform.SetSize(0, size.X);
            image.RectTransform.SetSize(1, size.Y);
        }
    }

    public static void TryFillCameraWidth(this SpriteRenderer _spriteRenderer, Camera _camera, Vector3 originalScale, Bounds _originalBounds, bool preserveInitialHeight)
    {
        if (!_spriteRenderer.sprite.IsAlive || _spriteRenderer.Bounds is not { } bounds) return;
        Transform at = _spriteRenderer.Transform;
        if (GetWidth(bounds, _camera) < _camera.PixelArea.Width)
        {
            float view = 2 * _camera.HalfHeight(at.WorldPosition.Z - _camera.Position.Z) * _camera.Aspect;
            float scale = at.LocalScale.X * view / (bounds.Max.X - bounds.Min.X);
            _spriteRenderer.ScaleOnGround(new Vector3(scale, preserveInitialHeight ? at.LocalScale.Y : scale, at.LocalScale.Z));
        }
        else if (at.LocalScale != originalScale && GetWidth(_originalBounds, _camera) >= _camera.PixelArea.Width) _spriteRenderer.ScaleOnGround(originalScale);
    }

    /// <summary>It stays in the middle and on the ground, by whichever corner it is held.</summary>
    public static void ScaleOnGround(this SpriteRenderer picture, Vector3 scale)
    {
        if (picture.Bounds is not { } before) return;
        picture.Transform.LocalScale = scale;
        Bounds now = picture.Bounds!.Value;
        picture.Transform.WorldPosition += new Vector3(before.Center.X - now.Center.X, before.Min.Y - now.Min.Y, 0);
    }

    /// <summary>How many pixels it is wide on the screen.</summary>
    public static float GetWidth(Bounds _bounds, Camera _camera) => _camera.WorldToScreen(_bounds.Max).X - _camera.WorldToScreen(_bounds.Min).X;
}

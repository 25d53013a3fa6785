using KamoKIDS.InGameAds;

namespace KamoKIDS
{
    /// <summary>Where a panel lies, from its usual place.</summary>
    public record struct AdOffset(int x, int y)
    {
        public static AdOffset GetDefault() => default;
    }

    /// <summary>A surface in a scene that an ad can fill. It asks for one each time it appears.</summary>
    public sealed class InGameAdUnit : Component
    {
        public enum State { Disabled = 0, Enabled = 1, ShowingAd = 2 }

        private AdService? activeService;
        private bool handleClick = true;

        public InGameAdUnitConfig config = null!;
        /// <summary>Lies where the ad will be, and shows how large.</summary>
        public SceneObject Placeholder = null!;
        /// <summary>Taps on the ad are passed on.</summary>
        public bool InteractableUnit = true;
        public bool deactivatePlaceholderRendererOnAwake = true;

        public event Action<InGameAdUnit>? InteractEvent, OnAdDisplayed;
        public event Action<InGameAdUnit, bool>? HandleClickStateChangedEvent;

        public State CurrentState { get; private set; }
        public RenderType AdRenderType => config.RenderType;
        /// <summary>Its width by its height.</summary>
        public float AspectRatio => config.AspectRatio;

        /// <summary>The surface takes taps.</summary>
        public bool HandleClick
        {
            get => handleClick;
            set
            {
                if (handleClick == value) return;
                handleClick = value;
                HandleClickStateChangedEvent?.Invoke(this, value);
            }
        }

        public override void OnCreated()
        {
            if (deactivatePlaceholderRendererOnAwake) DeactivatePlaceholderRenderer();
        }

        public void DeactivatePlaceholderRenderer()
        {
            if (Placeholder.OrNone?.GetComponent<Renderer>() is { } picture) picture.Enabled = false;
            if (Placeholder.OrNone?.GetComponent<Graphic>() is { } sign) sign.Enabled = false;
        }

        public override void OnEnabled()
        {
            AdServices.AddInGameAdUnit(this);
            CurrentState = State.Enabled;
            Show();
        }

        public override void OnDisabled()
        {
            AdServices.RemoveInGameAdUnit(this);
            Reset();
        }

        /// <summary>Asks for an ad. False when it has one, or there is none.</summary>
        public bool Show() => CurrentState != State.ShowingAd && AdServices.ShowAd(AdLocation.KEYWORD_IN_GAME, null, new AdShowParameters { in_game_ad_unit = this });

        public void SetShowing(AdService service)
        {
            if (CurrentState == State.Enabled) (activeService, CurrentState) = (service, State.ShowingAd);
        }

        public void Reset() => (activeService, CurrentState) = (null, State.Disabled);

        public void Interact()
        {
            if (InteractableUnit) InteractEvent?.Invoke(this);
        }

        public void InvokeAdDisplayed() => OnAdDisplayed?.Invoke(this);
    }

    /// <summary>Takes the taps on a surface for ads.</summary>
    public sealed class InGameAdUnitClickHandler : Component, IPointerClick
    {
        private InGameAdUnit? ad_unit;
        private Collider? coll;

        public override void OnCreated()
        {
            ad_unit = Object.GetComponentInParents<InGameAdUnit>();
            coll = GetComponent<Collider>();
            if (!ad_unit.IsAlive)
            {
                Enabled = false;
                return;
            }
            SetHandled(ad_unit, ad_unit.HandleClick);
            ad_unit.HandleClickStateChangedEvent += SetHandled;
        }

        private void SetHandled(InGameAdUnit unit, bool isHandled)
        {
            Enabled = isHandled;
            if (coll.IsAlive) coll.Enabled = isHandled;
        }

        /// <summary>A finger that moved the room along did not mean the ad.</summary>
        public void OnPointerClick(Pointer pointer)
        {
            if (Enabled && ad_unit.IsAlive && Vector2.Distance(pointer.Position, pointer.PressPosition) < Pointers.DragThreshold) ad_unit.Interact();
        }
    }
}

namespace KamoKIDS.InGameAds
{
    public enum RenderType { Video = 0, Banner = 1 }

    /// <summary>What kind of ad fits a surface.</summary>
    public sealed class InGameAdUnitConfig : Asset
    {
        public RenderType renderType;
        public Vector2 aspectRatio = Vector2.One;

        public RenderType RenderType => renderType;
        public float AspectRatio => aspectRatio.X / aspectRatio.Y;
    }
}

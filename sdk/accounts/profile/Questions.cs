/*
 * Turns one translated text into a list of questions that unfold. FAQGroup picks the text for the
 * platform, cuts it into sections and then into question and answer, and fills one FAQChildView
 * per valid pair, reusing views from the last run. Each view then animates itself frame by frame:
 * a tap only flips its direction, and Unfold does the moving.
 */
using KamoKIDS.Subscription.Assets;
using KamoKIDS.Subscription.UI;
using KamoKIDS.Subscription.Views;

namespace KamoKIDS.Subscription;

/// <summary>What parents often ask.</summary>
public sealed class QuestionsView : SubscriptionView
{
    public static void Open() => AccountPages.OpenView<QuestionsView>();
    public void OnPrivacyPolicyClick() => PrivacyPolicyController.Show();
    public void OnTermsAndConditionsClick() => TermsController.OpenTermsOfServicePage();
}

/// <summary>Questions with answers, made of one text.</summary>
public sealed class FAQGroup : Component
{
    public const string SECTION_SEPARATOR = "<section_end>", QUESTION_SEPARATOR = "<question_end>";

    private readonly List<FAQChildView> childViews = [];

    public Template childViewTemplate = null!;
    public RectTransform childViewHolder = null!;
    public Label? faqHeader;

    public override void OnEnabled() => UpdateUI();

    public static string GetTextForPlatform()
    {
        if (IsIOSCondition.GetValue()) return AccountPages.Say("faq_body_v4_ios");
        if (IsAndroidCondition.GetValue()) return AccountPages.Say("faq_body_v4_android");
        if (IsAmazonCondition.GetValue()) return AccountPages.Say("faq_body_v4_amazon");
        KamoLogger.LogWarning("FAQ body text not set...");
        // An empty text yields no sections, so UpdateUI removes all the views and hides the
        // header.
        return "";
    }

    public void UpdateUI()
    {
        string[] pieces = GetTextForPlatform().Split(SECTION_SEPARATOR, StringSplitOptions.RemoveEmptyEntries);
        int count = 0;
        // The number i counts all pieces, count only the valid ones. If the second of three pieces
        // is malformed, the first fills view 0 with number 0 and the third fills view 1 with
        // number 2, so the number reported on a tap stays the place in the text.
        for (int i = 0; i < pieces.Length; i++)
        {
            if (pieces[i].Split(QUESTION_SEPARATOR, StringSplitOptions.RemoveEmptyEntries) is not [var question, var answer])
            {
                KamoLogger.Log($"Translation text format is unsupported. There needs to be a question and an answer, separated by '{QUESTION_SEPARATOR}'");
                continue;
            }
            if (count == childViews.Count) childViews.Add(childViewTemplate.Copy(childViewHolder).GetComponent<FAQChildView>()!);
            childViews[count++].Setup(question, answer, i);
        }
        // Objects go before their entries, as the list is what leads to them. With five views and
        // three valid pairs, the last two are destroyed and then dropped.
        foreach (FAQChildView surplus in childViews.Skip(count)) surplus.Object.DestroyNow();
        childViews.RemoveRange(count, childViews.Count - count);
        if (faqHeader.IsAlive) faqHeader.Object.Active = count > 0;
    }
}

/// <summary>A question that unfolds its answer.</summary>
public sealed class FAQChildView : Component, IPointerClick
{
    private float transitionTimer;
    private bool isClosing = true;
    private int id = -1;

    public RectTransform root = null!;
    public Image arrow = null!;
    public Label header = null!, body = null!;
    public Vector3 closedArrowRotation, openArrowRotation;
    /// <summary>
    /// openCloseTime must be above zero, because Unfold divides by it.
    /// </summary>
    public float openCloseTime = 0.5f, bodyBottomSpacing, headerSpacing;
    public bool dynamicHeader;

    public void Setup(string question, string answer, int number)
    {
        (header.Text, body.Text, id) = (question, answer, number);
        (root.AnchorMin, root.AnchorMax) = (new Vector2(0, 1), new Vector2(1, 1));
    }

    public void OnPointerClick(Pointer pointer)
    {
        isClosing = !isClosing;
        SubscriptionSoundManager.PlaySound(SubscriptionSound.ButtonClick);
        SubscriptionKamoPulseAnalytics.FAQQuestionClicked(id);
    }

    public override void OnFrame() => Unfold();

    /// <summary>
    /// Folds up at once, so the question is closed when it is next shown.
    /// </summary>
    public override void OnDisabled()
    {
        (isClosing, transitionTimer) = (true, 0);
        Unfold();
    }

    private void Unfold()
    {
        // The timer runs both ways between 0 and openCloseTime, so a tap halfway turns back from
        // where it stands: opened for 0.3 seconds, it takes 0.3 to close.
        transitionTimer = Math.Clamp(transitionTimer + (isClosing ? -Clock.FrameTime : Clock.FrameTime), 0, openCloseTime);
        // The easing runs past 1 before it settles, so the answer opens a little too far and
        // springs back. Both heights are read before the resizing below, so a new text height
        // reaches the root on the next pass.
        float share = Ease.OutBack.At(transitionTimer / openCloseTime, overshoot: 1), answerHeight = body.RectTransform.Size.Y, questionHeight = header.RectTransform.Size.Y;
        body.RectTransform.SetSize(1, body.PreferredHeight + bodyBottomSpacing);
        if (dynamicHeader)
        {
            float height = header.PreferredHeight + headerSpacing, top = height + header.RectTransform.AnchoredPosition.Y;
            header.RectTransform.SetSize(1, height);
            // With a preferred height of 40, a spacing of 10 and the header at Y 0, top is 50: the
            // body goes to -50 and the arrow to -25.
            body.RectTransform.AnchoredPosition = body.RectTransform.AnchoredPosition with { Y = -top };
            arrow.RectTransform.AnchoredPosition = arrow.RectTransform.AnchoredPosition with { Y = -0.5f * top };
        }
        float target = questionHeight + share * answerHeight;
        // Once the height has settled, neither the root nor the arrow is touched again.
        if (root.Size.Y == target) return;
        root.SetSize(1, target);
        arrow.Transform.LocalAngles = Vector3.Lerp(closedArrowRotation, openArrowRotation, share);
    }
}

/*
 * Measures a frame of a canvas with 100 buttons, each made of a button, an icon and a text, which
 * gives the 300 elements. The outer function builds the page once; the function it returns is the
 * frame that Row times.
 */
namespace Bench;

/// <summary>What a full screen of interface costs.</summary>
public static class Screens
{
    public static IEnumerable<Row> Rows =>
    [
        new("300 interface elements, 5 of them changing texts", 0.5, () =>
        {
            Canvas canvas = Canvas.Create("Page");
            List<Label> counters = [];
            for (int i = 0; i < 100; i++)
            {
                SceneObject button = new($"Button{i}", canvas.Transform);
                RectTransform place = (RectTransform)button.Transform;
                // Ten columns and ten rows around the middle: button 37 lies at 500, -210.
                place.AnchoredPosition = new Vector2(i % 10 * 200 - 900, i / 10 * 140 - 630);
                place.SizeDelta = new Vector2(180, 120);
                button.AddComponent<Image>();
                button.AddComponent<Button>();
                new SceneObject("Icon", place).AddComponent<Image>();
                Label text = new SceneObject("Text", place).AddComponent<Label>();
                text.Text = $"Button {i}";
                // Buttons 0, 20, 40, 60 and 80 give the five changing texts.
                if (i % 20 == 0) counters.Add(text);
            }
            DrawList list = new();
            int number = 0;
            return () =>
            {
                // A new number each frame makes the texts really change.
                number = (number + 1) % 1000;
                foreach (Label counter in counters) counter.SetNumber(number);
                GameLoop.Step(1 / 60d);
                list.Begin(null);
                canvas.Draw(list);
            };
        }),
    ];
}

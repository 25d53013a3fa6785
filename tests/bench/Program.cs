using System.Diagnostics;
using Bench;

if (args is ["kill", ..]) return Saving.KillOften(int.Parse(args.ElementAtOrDefault(1) ?? "200", System.Globalization.CultureInfo.InvariantCulture)) ? 0 : 1;

// What a frame may cost and how long a player may wait, row by row; each area of the game adds its own. A word chooses among them.
IRow[] rows = [.. FullScene.Rows, .. Figures.Rows, .. Princesses.Rows, .. Movement.Rows, .. Pictures.Rows, .. Waiting.Rows, .. Screens.Rows, .. Sounds.Rows, .. Loading.Rows, .. Saving.Rows, .. SceneChanges.Rows, .. PlayedScene.Rows, .. PlayedLevel.Rows];

// Others may use the machine too, for seconds on end, so what took too long is measured again until it doesn't or this much time has passed.
TimeSpan patience = TimeSpan.FromMinutes(5);

bool isWithin = true;
foreach (IRow row in rows.Where(row => args.Length == 0 || row.Name.Contains(args[0], StringComparison.OrdinalIgnoreCase)))
{
    Stopwatch watch = Stopwatch.StartNew();
    Measured? measured = row.Measure();
    int times = 1;
    for (; measured is { IsFast: false, IsLean: true } && watch.Elapsed < patience; times++) measured = row.Measure();
    bool isOk = measured is { IsFast: true, IsLean: true };
    isWithin &= isOk;
    string verdict = isOk ? "ok" : measured == null ? "FAILED" : "TOO MUCH", figures = measured == null ? "" : FormattableString.Invariant(measured.Figures);
    Console.WriteLine($"{verdict,-8} {row.Name,-50} {figures}{(times > 1 ? $", measured {times} times" : "")}");
}
return isWithin ? 0 : 1;

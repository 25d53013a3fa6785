using Bench;

if (args is ["kill", ..]) return Saving.KillOften(int.Parse(args.ElementAtOrDefault(1) ?? "200", System.Globalization.CultureInfo.InvariantCulture)) ? 0 : 1;

// What a frame may cost and how long a player may wait, row by row; each area of the game adds its own. A word chooses among them.
IRow[] rows = [.. FullScene.Rows, .. Figures.Rows, .. Princesses.Rows, .. Movement.Rows, .. Pictures.Rows, .. Waiting.Rows, .. Screens.Rows, .. Sounds.Rows, .. Loading.Rows, .. Saving.Rows, .. SceneChanges.Rows, .. PlayedScene.Rows, .. PlayedLevel.Rows];

bool isWithin = true;
foreach (IRow row in rows.Where(row => args.Length == 0 || row.Name.Contains(args[0], StringComparison.OrdinalIgnoreCase))) isWithin &= row.Measure();
return isWithin ? 0 : 1;

using Bench;

// What a frame may cost, row by row; each area of the game adds its own. A word chooses among them.
Row[] rows = [.. Figures.Rows, .. Movement.Rows];

bool isWithin = true;
foreach (Row row in rows.Where(row => args.Length == 0 || row.Name.Contains(args[0], StringComparison.OrdinalIgnoreCase))) isWithin &= row.Measure();
return isWithin ? 0 : 1;

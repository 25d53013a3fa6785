using System.Text.Json;
using Services;

// Options: --port N (any free one), --data DIR (what the services keep), --tester NAME:PASSWORD (may use snapshots; made up if not given).
IConfiguration options = new ConfigurationBuilder().AddCommandLine(args).Build();
await using LocalServices services = await LocalServices.Start(
    int.Parse(options["port"] ?? "0", System.Globalization.CultureInfo.InvariantCulture),
    options["data"] ?? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Crownlings services"),
    options["tester"]);
Console.WriteLine(JsonSerializer.Serialize(new { address = services.Address, tester = services.Tester.Name, password = services.Tester.Password }));
services.Logged += static request => Console.WriteLine(JsonSerializer.Serialize(request));
services.MailSent += static mail => Console.WriteLine(JsonSerializer.Serialize(mail));
await services.Ended;

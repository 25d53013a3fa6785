WebApplication app = WebApplication.CreateSlimBuilder(args).Build();
app.MapGet("/", () => "Crownlings services");
app.Run();

using Services;

namespace Tests;

/// <summary>Tests that speak with the maker's services on this machine. Services and data folder are new for each.</summary>
public abstract class WithServices : IAsyncLifetime
{
    protected string Folder { get; } = Directory.CreateTempSubdirectory("crownlings-").FullName;
    protected LocalServices Services { get; private set; } = null!;

    public async ValueTask InitializeAsync() => Services = await LocalServices.Start(0, Path.Combine(Folder, "services"));

    public async ValueTask DisposeAsync()
    {
        await Services.DisposeAsync();
        Directory.Delete(Folder, recursive: true);
        GC.SuppressFinalize(this);
    }
}

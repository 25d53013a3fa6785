using Services;

namespace Tests;

/// <summary>Tests that speak with the maker's services on this machine. Services and data folder are new for each.</summary>
public abstract class WithServices : IDisposable
{
    protected string Folder { get; } = Directory.CreateTempSubdirectory("crownlings-").FullName;
    protected LocalServices Services { get; }

    protected WithServices() => Services = Task.Run(() => LocalServices.Start(0, Path.Combine(Folder, "services"))).GetAwaiter().GetResult();

    public void Dispose()
    {
        Task.Run(async () => await Services.DisposeAsync()).GetAwaiter().GetResult();
        Directory.Delete(Folder, recursive: true);
        GC.SuppressFinalize(this);
    }
}

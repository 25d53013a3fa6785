using Xunit.Sdk;
using Xunit.v3;

// A process holds one run of the game at a time, and all on one thread: only on the first can pictures be brought to the graphics card.
// So no test is async; what must be waited for is waited for.
[assembly: Parallelization(Mode = ParallelMode.None)]

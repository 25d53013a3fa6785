/*
 * Parses the arguments, then plays; malformed ones exit with 2.
 */
using Crownlings;

StartOptions options;
try { options = StartOptions.Read(args); }
catch (FormatException mistake)
{
    Console.Error.WriteLine(mistake.Message);
    return 2;
}
// Begin waits until Play calls it.
return Player.Play(options, () => Startup.Begin(options), Startup.FirstScenes(options));

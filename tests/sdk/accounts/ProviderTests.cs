/*
 * Checks what sign-ins through Amazon, Apple and Google report, with small libraries in the test
 * giving the answers. The test puts a library into its wrapper, or registers it as a native class,
 * starts the sign-in and reads the outcome from the events of Authentication. Successes and
 * failures go into one list, so their order counts as much as their wording.
 */
using KamoKIDS.Subscription;
using KamoKIDS.Tools;
using KamoKIDS.Utils;

namespace Tests;

/// <summary>Sign-ins for which somebody else vouches.</summary>
public sealed class ProviderTests : WithServices
{
    /// <summary>
    /// The set-up calls just leave their names in heard, while each login takes the next prepared
    /// answer and passes it to the bridge. Dequeue throws on an empty queue, so there must be one
    /// answer for each login.
    /// </summary>
    private sealed class AmazonLibrary : NativeClass
    {
        public AmazonLibrary(Queue<(string Message, string Text)> answers, List<string> heard)
        {
            foreach (string name in new[] { "initWrapper", "setLoginCallbackNames", "setLogoutCallbackNames" }) Add(name, _ => heard.Add(name));
            Add("logout", static _ => AmazonLoginBridge.Instance.OnAmazonLogoutSuccess(""));
            Add("login", _ =>
            {
                (string message, string text) = answers.Dequeue();
                if (message == "cancel") AmazonLoginBridge.Instance.OnAmazonLoginCancel(text);
                else AmazonLoginBridge.Instance.OnAmazonLoginSuccess(text);
            });
        }
    }

    private sealed class AppleLibrary(AppleLogin answer) : ISignInWithApple
    {
        public void Login(Action<AppleLogin> callback) => callback(answer);
    }

    private sealed class GoogleLibrary(string? code) : IGoogleSignIn
    {
        public void Configure(string webClientId) { }
        /// <summary>
        /// "broken" throws at the call itself, before there is a task to await; null is a finished
        /// task without a code, and anything else is handed on as the code.
        /// </summary>
        public Task<string?> SignIn() => code == "broken" ? throw new InvalidOperationException("there is no such library") : Task.FromResult(code);
        public void SignOut() { }
    }

    [Fact]
    public void Each_provider_signs_in_with_its_token_and_tells_when_it_cannot()
    {
        using GamePlay play = GamePlay.Start(scene: "Meadow", services: Services.Address, data: Path.Combine(Folder, "player"));
        play.Wait(1);
        Assert.Empty(SceneObject.FindAll<LoginWithAmazonWrapper>()); // this program comes from another store
        List<string> heard = [], calls = [];
        Authentication.UserSignedInSuccessfully += news => heard.Add(news.Message);
        Authentication.UserSignedInFailed += heard.Add;

        Queue<(string, string)> answers = new([("cancel", "{}"), ("success", """{"access_token": "a1", "user": {"email": "jo@post.example"}}""")]);
        NativeClasses.Register(AmazonLoginBridge.ANDROID_NATIVE_BRIDGE_CLASS, () => new AmazonLibrary(answers, calls));
        Try(LoginWithAmazonWrapper.SignIn);
        Try(LoginWithAmazonWrapper.SignIn);
        // Two sign-ins, but each set-up name appears once: the second sign-in must not prepare the
        // library again.
        Assert.Equal(["initWrapper", "setLoginCallbackNames", "setLogoutCallbackNames"], calls);
        SignInWithAppleWrapper.Library = new AppleLibrary(new AppleLogin(hasError: true));
        Try(SignInWithAppleWrapper.SignIn);
        SignInWithAppleWrapper.Library = new AppleLibrary(new AppleLogin(hasError: false, userId: "u", idToken: "t"));
        Try(SignInWithAppleWrapper.SignIn);
        // All three end with the same error, even the last, where the library does deliver a code
        // but no token follows from it.
        foreach (string? code in new[] { null, "broken", "used before" })
        {
            GoogleSignInWrapper.Library = new GoogleLibrary(code);
            Try(Authentication.SignIn);
        }

        const string NO_TOKEN = "Error: GoogleSignInWrapper - failed to acquire access token.";
        Assert.Equal(
        [
            "LoginWithAmazonWrapper - sign in canceled.", "LoginWithAmazonWrapper - signed in successfully.", "Error: SignInWithAppleWrapper - failed to sign in.",
            "SignInWithAppleWrapper - signed in successfully.", NO_TOKEN, NO_TOKEN, NO_TOKEN,
        ], heard);
        // The failed Google tries leave the Apple sign-in before them in force.
        Assert.Equal((true, false, ""), (AuthenticationData.signed_in, AuthenticationData.signed_in_using_email, AuthenticationData.display_email));

        void Try(Action signIn)
        {
            signIn();
            play.Wait(0.5f);
        }
    }

    [Fact]
    public void A_gap_in_the_list_of_devices_keeps_nobody_from_signing_in()
    {
        using GamePlay play = GamePlay.Start(scene: "Meadow", services: Services.Address, data: Path.Combine(Folder, "player"));
        string? heard = null;
        Authentication.UserSignedInSuccessfully += news => heard = news.Message;
        // The list holds a single null device. The event must still be raised, or heard would stay
        // null.
        Authentication.SignedInSuccessfullyCallback("in", FieldJson.Read<UserData>("""{"pseudoId": "p", "devices": [null]}"""), email: null);
        Assert.Equal("in", heard);
    }
}

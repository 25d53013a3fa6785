/*
 * Answers the form posts by which a game signs parents in, keeps their devices and consents, and
 * deletes their accounts. MapAccounts makes one AccountStore, shared by the routes and by
 * IdentityService, which handles the accounts that have a password. A posted function passes
 * through the local Map, which reads the form and then holds the store's lock while the answer is
 * made. Signing in takes two steps: InitiateAuth or refreshGoogleToken gives out a key, and a
 * sign-in function trades that key for a description of the account. Later calls name the account
 * by its pseudoId.
 */
using System.Text.Json;

namespace Services.Accounts;

/// <summary>
/// The functions around parents' accounts, and the provider that vouches for some of them. What parents would get by e-mail goes to the
/// services' log, where it can be read and its link opened.
/// </summary>
internal static class AccountService
{
    /// <summary>
    /// Keeps the provider's names apart from plain addresses in the same list: the account "anna"
    /// is stored as "google:anna".
    /// </summary>
    private const string PROVIDER = "google:";

    public static void MapAccounts(this WebApplication app, LocalServices services)
    {
        // Reads the accounts from disk at once, so a file that is not valid JSON stops the start
        // of all the services.
        AccountStore store = new(Path.Combine(services.Folder, "accounts"));
        IdentityService identities = new(store, services);
        RouteGroupBuilder functions = app.MapGroup("/accounts/v2");

        Map("awsAuthentication", identities.Answer);
        // The token is the AccessToken that InitiateAuth gave out; a key the store does not know
        // yields null and so 401.
        Map("signInWithEmailPass", form => SignIn(store.NameOf(form["token"]!), form));
        Map("deleteEmailPassUser", form => Delete(store.NameOf(form["token"]!), form));
        // The code comes from /provider/code and works once, because TakeNameOf removes it. The
        // key returned here is the token for signInWithGoogle and deleteGoogleUser.
        Map("refreshGoogleToken", form => store.TakeNameOf(form["code"]!) is { } name ? Results.Text(store.MakeKey(name)) : Results.Unauthorized());
        Map("signInWithGoogle", form => SignIn(store.NameOf(form["token"]!), form));
        Map("deleteGoogleUser", form => Delete(store.NameOf(form["token"]!), form));
        // These two are vouched for by libraries that are not on this machine: whoever brings a token is taken at their word.
        Map("signInWithApple", form => SignIn("apple:" + form["token"], form));
        // The token itself is part of the name, so "abc" leads to the account "apple:abc" each
        // time it is sent.
        Map("deleteAppleUser", form => Delete("apple:" + form["token"], form));
        Map("signInWithAmazon", form => SignIn("amazon:" + form["token"], form));
        Map("deleteAmazonUser", form => Delete("amazon:" + form["token"], form));

        // An unknown pseudoId is no 401 here: the answer is 200 with the status UNKNOWN and
        // canLogin false.
        Map("silentSignIn", form => Results.Json(Describe(AccountOf(form), form)));
        Map("addDevice", form => Change(form, account =>
        {
            // Removing first keeps one entry for each id, so a device that is added again under a
            // new name replaces its old entry.
            account.Devices.RemoveAll(device => device.Id == form["device_id"]);
            account.Devices.Add(new AccountDevice(form["device_id"]!, form["device_name"]!));
        }));
        Map("getAllDevices", form => AccountOf(form) is { } account ? Results.Json(DevicesOf(account, form)) : Results.Unauthorized());
        // A device that is not in the list is no error; the answer is still Ok.
        Map("removeDevice", form => Change(form, account => account.Devices.RemoveAll(device => device.Id == form["device_id"])));
        // Both consents are overwritten on each call, and a missing field counts as a refusal.
        Map("setContactByEmailConsent", form => Change(form, account => (account.Promotions, account.Newsletter) = (form["promotions"] == "1", form["newsletter"] == "1")));
        // The field may be repeated, and what it does not list is switched off: kmc_newsletter
        // alone sets Newsletter and clears Promotions.
        Map("updateOmnisendContact", form => Change(form, account =>
            (account.Promotions, account.Newsletter) = (form["contentTypes[]"].Contains("kmc_promotional"), form["contentTypes[]"].Contains("kmc_newsletter"))));
        Map("addFeedbackEmail", form =>
        {
            // Does not go through Change, so an unknown pseudoId skips the assignment and still
            // gets Ok.
            AccountOf(form)?.EmailAdded = true;
            store.Save();
            return Results.Ok();
        });
        // Changes nothing, but Change still answers 401 when the pseudoId is unknown.
        Map("linkAccounts", form => Change(form, static _ => { }));
        Map("getNonce", static _ => Results.Text(AccountStore.MakeCode()));

        // Runs without the store's lock, which is enough because MakeKey touches nothing but the
        // concurrent dictionary of keys.
        app.MapPost("/provider/code", async (HttpRequest request) => Results.Text(store.MakeKey(PROVIDER + (await request.ReadFormAsync())["account"])));
        app.MapGet("/accounts/confirm", (string email, string code) =>
        {
            // This route is not registered through Map, so it must take the lock itself before
            // Confirm searches and changes the accounts.
            lock (store)
                return Results.Text(identities.Confirm(email, code)
                    ? "<h1>Thank you!</h1><p>Your address is confirmed. You can go back to the game now.</p>"
                    : "<h1>This link is too old</h1><p>Please ask for another e-mail in the game.</p>", "text/html");
        });

        // The form is read before the lock because nothing can be awaited inside one. The result
        // is written after the lock is released, so an answer should carry copied values, as
        // Describe and DevicesOf do, and not the Account itself.
        void Map(string function, Func<IFormCollection, IResult> answer) => functions.MapPost("/" + function, async (HttpRequest request) =>
        {
            IFormCollection form = await request.ReadFormAsync();
            lock (store) return answer(form);
        });

        // Null when the field is missing or empty, or when no account has that id.
        Account? AccountOf(IFormCollection form) => store.FindById(form["pseudoId"].ToString());

        // The first sign-in under a name also creates its account. A null name means that the key
        // was unknown.
        IResult SignIn(string? name, IFormCollection form)
        {
            if (name is null) return Results.Unauthorized();
            Account account = store.Find(name) ?? store.Add(name);
            store.Save();
            return Results.Json(Describe(account, form));
        }

        // Nobody deletes an account but the parent who is signed in with it.
        IResult Delete(string? name, IFormCollection form)
        {
            // The key and the pseudoId must lead to the same account. Comparing references is
            // enough, as both lookups return objects from the one list.
            if (name is null || store.Find(name) is not { } account || account != AccountOf(form)) return Results.Unauthorized();
            store.All.Remove(account);
            store.Save();
            return Results.Ok();
        }

        // Finds the account, applies the change and saves, so the callbacks need neither a lock
        // nor a Save of their own.
        IResult Change(IFormCollection form, Action<Account> change)
        {
            if (AccountOf(form) is not { } account) return Results.Unauthorized();
            change(account);
            store.Save();
            return Results.Ok();
        }
    }

    /// <summary>Answers a sign-in and the question whether somebody may stay signed in.</summary>
    private static object Describe(Account? account, IFormCollection form) => new
    {
        status = account is null ? "UNKNOWN" : "OK",
        canLogin = account is not null,
        pseudoId = account?.PseudoId ?? "",
        devices = account is null ? [] : DevicesOf(account, form),
        anonymousUser = false,
        emailAdded = account?.EmailAdded ?? false,
        promotionsConsent = account?.Promotions ?? false,
        newsletterConsent = account?.Newsletter ?? false,
    };

    /// <summary>
    /// The asking device is named by deviceId, not by the device_id that addDevice and removeDevice
    /// read.
    /// </summary>
    private static object[] DevicesOf(Account account, IFormCollection form) =>
        [.. account.Devices.Select(device => new { name = device.Name, id = device.Id, isCurrent = device.Id == form["deviceId"] })];
}

/// <summary>Keeps addresses and passwords. It is asked by the names of its services, with an object for each question, and answers in the same way.</summary>
internal sealed class IdentityService(AccountStore store, LocalServices services)
{
    /// <summary>
    /// Questions in the first switch need no access token; whatever falls through it does. Refusals
    /// also travel as HTTP 200, with their own status and error in the body.
    /// </summary>
    public IResult Answer(IFormCollection form)
    {
        using JsonDocument question = JsonDocument.Parse(form["payload"].ToString());
        JsonElement payload = question.RootElement;
        Account? account = store.Find(Text(payload, "Username"));
        switch (form["service"].ToString())
        {
            case "SignUp":
                if (account is not null) return Refuse("UsernameExistsException");
                // An account already known by its pseudoId keeps its id and devices and gets the
                // new name, instead of a second one being added.
                account = store.FindById(form["pseudoId"].ToString()) ?? store.Add("");
                account.Name = Text(payload, "Username");
                (account.Promotions, account.Newsletter, account.EmailAdded) = (form["promotions"] == "1", form["newsletter"] == "1", true);
                AccountStore.SetPassword(account, Text(payload, "Password"));
                // Comes last because it mails to the name set above, and its Save also stores
                // everything else set here.
                SendConfirmation(account);
                return Accept(new { UserConfirmed = false, UserSub = account.PseudoId });
            case "ConfirmSignUp":
                return Confirm(Text(payload, "Username"), Text(payload, "ConfirmationCode")) ? Accept() : Refuse("CodeMismatchException");
            case "ResendConfirmationCode":
                if (account is null) return Refuse("UserNotFoundException");
                SendConfirmation(account);
                return Accept();
            case "ForgotPassword":
                if (account is null) return Accept(); // who has an account is nobody else's business
                // Replaces any earlier code, so the latest mail is the one that counts.
                account.ResetCode = AccountStore.MakeCode();
                store.Save();
                services.SendMail(new Mail(account.Name, "Your code", account.ResetCode));
                return Accept();
            case "ConfirmForgotPassword":
                // An empty ResetCode means that none was asked for. Without the length check it
                // would equal a missing ConfirmationCode, which Text turns into "".
                if (account is null || account.ResetCode.Length == 0 || account.ResetCode != Text(payload, "ConfirmationCode")) return Refuse("CodeMismatchException");
                account.ResetCode = "";
                AccountStore.SetPassword(account, Text(payload, "Password"));
                store.Save();
                return Accept();
            case "InitiateAuth":
                // The name lies one level deeper here, so the lookup at the top did not find it
                // and is repeated.
                JsonElement given = payload.GetProperty("AuthParameters");
                account = store.Find(Text(given, "USERNAME"));
                if (account is null || !AccountStore.IsPassword(account, Text(given, "PASSWORD"))) return Refuse("NotAuthorizedException");
                // Checked after the password, so a wrong password gets NotAuthorizedException
                // whether or not the address is confirmed.
                return account.IsConfirmed ? Accept(new { AuthenticationResult = new { AccessToken = store.MakeKey(account.Name), ExpiresIn = 3600, TokenType = "Bearer" } }) : Refuse("UserNotConfirmedException");
        }

        // From here on the token decides whose account it is, not Username. An unknown service
        // without a valid token is therefore refused as NotAuthorizedException, not
        // InvalidParameterException.
        account = store.NameOf(Text(payload, "AccessToken")) is { } name ? store.Find(name) : null;
        if (account is null) return Refuse("NotAuthorizedException");
        switch (form["service"].ToString())
        {
            case "GetUser":
                return Accept(new { Username = account.Name, UserAttributes = new[] { new { Name = "email", Value = account.Name } } });
            case "ChangePassword":
                if (!AccountStore.IsPassword(account, Text(payload, "PreviousPassword"))) return Refuse("NotAuthorizedException");
                AccountStore.SetPassword(account, Text(payload, "ProposedPassword"));
                store.Save();
                return Accept();
            case "DeleteUser":
                store.All.Remove(account);
                store.Save();
                return Accept();
            default: return Refuse("InvalidParameterException");
        }
    }

    /// <summary>
    /// Serves both ConfirmSignUp and the link in the mail; the caller holds the store's lock.
    /// </summary>
    public bool Confirm(string email, string code)
    {
        if (store.Find(email) is not { } account || account.ConfirmationCode.Length == 0 || account.ConfirmationCode != code) return false;
        account.IsConfirmed = true;
        store.Save();
        return true;
    }

    private void SendConfirmation(Account account)
    {
        // A new code makes the link in any earlier mail useless.
        account.ConfirmationCode = AccountStore.MakeCode();
        store.Save();
        // Escaping keeps signs in the address from being read as part of the query: "a+b" is sent
        // as "a%2Bb".
        services.SendMail(new Mail(account.Name, "Please confirm your address",
            $"{services.Address}accounts/confirm?email={Uri.EscapeDataString(account.Name)}&code={account.ConfirmationCode}"));
    }

    /// <summary>
    /// A missing key and a JSON null both become ""; a number or an object makes GetString throw.
    /// </summary>
    private static string Text(JsonElement record, string key) => record.TryGetProperty(key, out JsonElement value) ? value.GetString() ?? "" : "";
    /// <summary>
    /// The payload is JSON text inside the JSON answer, so the caller parses twice; without an
    /// answer it is "{}".
    /// </summary>
    private static IResult Accept(object? answer = null) => Results.Json(new { status = 200, payload = JsonSerializer.Serialize(answer ?? new { }), error = "" });
    private static IResult Refuse(string error) => Results.Json(new { status = 400, payload = "", error });
}

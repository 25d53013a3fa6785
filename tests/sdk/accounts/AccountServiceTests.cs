/*
 * Follows one account from sign-up to deletion over three starts of the game on the same data
 * folder. The services run on through all three, so their list of requests covers the whole story
 * and is checked for secrets at the end. Answers and events are gathered in one list, whose order
 * is part of what is tested.
 */
using KamoKIDS;
using KamoKIDS.Subscription;

namespace Tests;

/// <summary>What the game and the account service say to each other.</summary>
public sealed class AccountServiceTests : WithServices
{
    /// <summary>
    /// The quote and the space in the password have to survive both JSON and form encoding on the
    /// way to the service.
    /// </summary>
    private const string EMAIL = "jo.miller@post.example", PASSWORD = "Sunny\"47 days";

    private GamePlay Start(string? data = null)
    {
        GamePlay play = GamePlay.Start(scene: "Meadow", services: Services.Address, data: data ?? Path.Combine(Folder, "player"));
        play.Wait(1);
        return play;
    }

    /// <summary>
    /// Gives the bodies of all requests to one function since the test began, including those of
    /// earlier games.
    /// </summary>
    private string[] Asked(string function) => [.. Services.Requests.Where(request => request.Path.EndsWith(function, StringComparison.Ordinal)).Select(static request => request.Body)];

    [Fact]
    public void An_account_is_made_confirmed_used_kept_over_a_restart_and_deleted()
    {
        using (GamePlay play = Start())
        {
            List<string> heard = [];
            Authentication.UserSignedInSuccessfully += _ => heard.Add("in");
            Authentication.UserSignedInFailed += heard.Add;
            CognitoManager.SignUp(EMAIL, PASSWORD, promotions: true, newsletter: false, answer => heard.Add($"made {answer.Successfull} {answer.Data?.UserConfirmed}"));
            play.Wait(0.5f);
            // The same address a second time must be refused, though the first is not confirmed
            // yet.
            CognitoManager.SignUp(EMAIL, PASSWORD, promotions: true, newsletter: false, answer => heard.Add(answer.error));
            play.Wait(0.5f);
            AWSCognitoWrapper.Login(EMAIL, "Sunny48", null);
            play.Wait(0.5f);
            AWSCognitoWrapper.Login(EMAIL, PASSWORD, null);
            play.Wait(0.5f);
            // The wrong password is refused as such, while the right one gets as far as the
            // missing confirmation.
            Assert.Equal(["made True False", "UsernameExistsException", "NotAuthorizedException", "UserNotConfirmedException"], heard);

            using HttpClient browser = new();
            // Opens the address in the only mail that was sent, as a parent would, which confirms
            // the account.
            browser.Send(new HttpRequestMessage(HttpMethod.Get, Services.Mails.Single().Text), TestContext.Current.CancellationToken).Dispose();
            AWSCognitoWrapper.Login(EMAIL, PASSWORD, isIn => heard.Add($"{isIn}"));
            play.Wait(1);
            Assert.Equal(["in", "True"], heard[^2..]);
            Assert.Equal((true, true, false, EMAIL), (AuthenticationData.signed_in_using_email, AuthenticationData.promotions_consent, AuthenticationData.newsletter_consent, AuthenticationData.display_email));
            Assert.Equal("1", SavedData.GetString("subscription_signed_in_with_email", null));
            Assert.Single(Asked("addDevice"));
            play.Do("quit");
        }
        using (GamePlay play = Start())
        {
            Assert.True(AuthenticationData.signed_in);
            Assert.Equal(EMAIL, AuthenticationData.display_email);
            // Comes down to exactly one silent sign-in over both games so far.
            Assert.Equal(2, Asked("silentSignIn").Length + 1);
            // Still the one request from the first game: the restart does not add the device
            // again.
            Assert.Single(Asked("addDevice"));
            AWSCognitoWrapper.RequestToken(EMAIL, PASSWORD, (token, _) => DatabaseConnector.DeleteEmailPassAccount(token!, null));
            play.Wait(1);
            Assert.True(AuthenticationData.signed_in); // the caller decides what follows
        }
        // The account is gone at the service, so this start must sign out by itself and save that.
        using (Start())
        {
            Assert.Equal((false, "", ""), (AuthenticationData.signed_in, AuthenticationData.pseudo_id, AuthenticationData.display_email));
            Assert.Equal("0", SavedData.GetString("subscription_signed_in", null));
        }
        // Part of the password is enough to look for, since the quote and the space would be
        // encoded in a body.
        Assert.DoesNotContain(Services.Requests, static request => request.Body.Contains("Sunny", StringComparison.Ordinal));
        // The payload carries "..." where the password was. EscapeDataString writes a space as %20
        // but forms write it as "+", hence the Replace.
        Assert.Equal("service=InitiateAuth&payload=" + Uri.EscapeDataString($$$"""{"AuthFlow": "USER_PASSWORD_AUTH", "AuthParameters": {"USERNAME": "{{{EMAIL}}}", "PASSWORD": "..."}}""").Replace("%20", "+"),
            Asked("awsAuthentication").First(static body => body.StartsWith("service=Init", StringComparison.Ordinal)));
    }
}

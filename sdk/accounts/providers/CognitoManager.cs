using System.Text.Json;
using KamoKIDS.Utils;

namespace KamoKIDS.Subscription;

/// <summary>What the identity service answers, as the account service hands it on.</summary>
public sealed class Response<T>
{
    public int status;
    /// <summary>The answer itself, as JSON.</summary>
    public string payload = "";
    /// <summary>One of <see cref="ErrorCodes"/>.</summary>
    public string error = "";

    public bool Successfull => status is >= 200 and <= 399;
    /// <summary>None if the service sent something else.</summary>
    public T? Data
    {
        get
        {
            if (typeof(T) == typeof(bool)) return (T)(object)Successfull;
            try { return FieldJson.Read<T>(payload); }
            catch (JsonException) { return default; }
        }
    }
}

public static class ErrorCodes
{
    public const string AliasExistsException = nameof(AliasExistsException), CodeMismatchException = nameof(CodeMismatchException), ExpiredCodeException = nameof(ExpiredCodeException),
        ForbiddenException = nameof(ForbiddenException), InternalErrorException = nameof(InternalErrorException), InvalidLambdaResponseException = nameof(InvalidLambdaResponseException),
        InvalidParameterException = nameof(InvalidParameterException), LimitExceededException = nameof(LimitExceededException), NotAuthorizedException = nameof(NotAuthorizedException),
        ResourceNotFoundException = nameof(ResourceNotFoundException), TooManyFailedAttemptsException = nameof(TooManyFailedAttemptsException),
        TooManyRequestsException = nameof(TooManyRequestsException), UnexpectedLambdaException = nameof(UnexpectedLambdaException),
        UserLambdaValidationException = nameof(UserLambdaValidationException), UserNotFoundException = nameof(UserNotFoundException),
        UserNotConfirmedException = nameof(UserNotConfirmedException), UsernameExistsException = nameof(UsernameExistsException), CodeDeliveryFailureException = nameof(CodeDeliveryFailureException);
}

// The answers' records have the names that the identity service gives them.
public sealed class LoginResponse
{
    public AuthenticationResult? AuthenticationResult;
    public string ChallengeName = "", Session = "";
    public Dictionary<string, string> ChallengeParameters = [];

    public string? AccessToken => AuthenticationResult?.AccessToken;
}

public sealed class AuthenticationResult
{
    public string AccessToken = "", IdToken = "", RefreshToken = "", TokenType = "";
    public int ExpiresIn;
    public NewDeviceMetadata? NewDeviceMetadata;
}

public sealed class NewDeviceMetadata
{
    public string DeviceGroupKey = "", DeviceKey = "";
}

public sealed class SignUpResponse
{
    public CodeDeliveryDetails? CodeDeliveryDetails;
    public bool UserConfirmed;
    public string UserSub = "";
}

public sealed class CodeDeliveryDetails
{
    public string AttributeName = "", DeliveryMedium = "", Destination = "";
}

public sealed class GetUserDataResponse
{
    public List<MFAOptionType> MFAOptions = [];
    public string PreferredMfaSetting = "", Username = "";
    public List<AttributeType> UserAttributes = [];
    public List<string> UserMFASettingList = [];
}

public sealed class MFAOptionType
{
    public string AttributeName = "", DeliveryMedium = "";
}

public sealed class AttributeType
{
    public string Name = "", Value = "";
}

/// <summary>Accounts of an address and a password. The identity service that keeps them is reached through the account service.</summary>
public static class CognitoManager
{
    public const string SERVICE_SIGN_UP = "SignUp", SERVICE_CONFIRM_SIGN_UP = "ConfirmSignUp", SERVICE_RESEND_CONFIRMATION_CODE = "ResendConfirmationCode",
        SERVICE_FORGOT_PASSWORD = "ForgotPassword", SERVICE_CONFIRM_FORGOT_PASSWORD = "ConfirmForgotPassword", SERVICE_INITIATE_AUTH = "InitiateAuth",
        SERVICE_DELETE_USER = "DeleteUser", SERVICE_GET_USER = "GetUser", SERVICE_CHANGE_PASSWORD = "ChangePassword";

    public static void SignUp(string email, string password, bool promotions, bool newsletter, Action<Response<SignUpResponse>> callback)
    {
        PostRequest(SERVICE_SIGN_UP, new JSONBuilder().AddKeyValue("Password", password).AddKeyValue("Username", email), form =>
        {
            form.AddField("promotions", promotions);
            form.AddField("newsletter", newsletter);
            if (AuthenticationData.anonymous_user) form.TryAddField("pseudoId", AuthenticationData.pseudo_id); // the guest's account goes on under a name
        }, callback);
    }

    public static void ConfirmSignUp(string email, string code, Action<Response<bool>> callback) =>
        PostRequest(SERVICE_CONFIRM_SIGN_UP, new JSONBuilder().AddKeyValue("ConfirmationCode", code).AddKeyValue("Username", email), callback);

    public static void ResendConfirmationCode(string email, Action<Response<bool>> callback) =>
        PostRequest(SERVICE_RESEND_CONFIRMATION_CODE, new JSONBuilder().AddKeyValue("Username", email), callback);

    public static void ForgotPassword(string email, Action<Response<bool>> callback) => PostRequest(SERVICE_FORGOT_PASSWORD, new JSONBuilder().AddKeyValue("Username", email), callback);

    public static void ConfirmForgotPassword(string email, string newPassword, string code, Action<Response<bool>> callback) => PostRequest(SERVICE_CONFIRM_FORGOT_PASSWORD,
        new JSONBuilder().AddKeyValue("Password", newPassword).AddKeyValue("Username", email).AddKeyValue("ConfirmationCode", code), callback);

    public static void InitiateAuth(string email, string password, Action<Response<LoginResponse>> callback) => PostRequest(SERVICE_INITIATE_AUTH, new JSONBuilder()
        .AddKeyValue("AuthFlow", "USER_PASSWORD_AUTH").AddKeyObject("AuthParameters", new OrderedDictionary<string, object?> { ["USERNAME"] = email, ["PASSWORD"] = password }), callback);

    public static void DeleteUser(string accessToken, Action<Response<bool>> callback) => PostRequest(SERVICE_DELETE_USER, new JSONBuilder().AddKeyValue("AccessToken", accessToken), callback);

    public static void GetUser(string accessToken, Action<Response<GetUserDataResponse>> callback) =>
        PostRequest(SERVICE_GET_USER, new JSONBuilder().AddKeyValue("AccessToken", accessToken), callback);

    public static void ChangePassword(string accessToken, string oldPassword, string newPassword, Action<Response<bool>> callback) => PostRequest(SERVICE_CHANGE_PASSWORD,
        new JSONBuilder().AddKeyValue("AccessToken", accessToken).AddKeyValue("PreviousPassword", oldPassword).AddKeyValue("ProposedPassword", newPassword), callback);

    public static void PostRequest<T>(string service, JSONBuilder payload, Action<Response<T>> callback) => PostRequest(service, payload, null, callback);

    /// <param name="addFields">Adds what the service is to know besides.</param>
    public static void PostRequest<T>(string service, JSONBuilder payload, Action<WebForm>? addFields, Action<Response<T>> callback)
    {
        WebForm form = new();
        form.AddField("service", service);
        form.AddField("payload", payload.Build());
        addFields?.Invoke(form);
        PostRequest(form, callback);
    }

    public static void PostRequest<T>(WebForm form, Action<Response<T>> callback) =>
        Request.Post(AuthenticationConfig.db_connector_aws_authentication, form, (_, text) => callback(Read<T>(text)));

    /// <summary>A refusal has the same form as an answer.</summary>
    private static Response<T> Read<T>(string? text)
    {
        try { return FieldJson.Read<Response<T>>(text ?? "") ?? throw new JsonException("there is no answer"); }
        catch (JsonException exception)
        {
            // The text itself can hold keys to the account, and testers pass logs on.
            KamoLogger.LogError($"The identity service's answer cannot be read: {exception.GetType().Name}, {text?.Length ?? 0} characters");
            return new Response<T> { status = 500, error = exception.GetType().Name };
        }
    }
}

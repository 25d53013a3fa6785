using KamoKIDS.Utils;

namespace KamoKIDS.SavedDataManager;

public static partial class GameSnapshotController
{
    private const string CONTENT_TYPE_ZIP = "application/zip", CONTENT_TYPE_JSON = "application/json";

    private static readonly Message not_authenticated_message = new("Not authenticated", Message.Type.Error);

    public static bool HasSessionToken() => state.Value.SessionToken.Length > 0;

    /// <summary>The key that it brings is kept for this run and nowhere stored.</summary>
    public static async Task<LoginResponse?> Authenticate(string _login_username, string _login_password)
    {
        WebCall call = await Ask(WebCall.Get(AddressOf("login"))
            .WithHeader("login-username", Uri.EscapeDataString(_login_username)).WithHeader("login-password", Uri.EscapeDataString(_login_password)), LogError);
        LoginResponse? response = BaseResponse.Read<LoginResponse>(call.Text);
        if (response is not null) state.Value.SessionToken = response.SID;
        return response;
    }

    private static async Task<IReadOnlyList<GameSnapshot>> GetOnlineSnapshots()
    {
        if (!IsAuthenticated()) return [];
        GetSnapshotsResponse? response = BaseResponse.Read<GetSnapshotsResponse>((await Ask(WebCall.Get(AddressOf("get") + Session()), static error => KamoLogger.Log(error))).Text);
        if (response?.status == ResponseCodes.STATUS_SUCCESS) return response.GetGameSnapshots();
        TellRefusal(response, "Failed retrieving snapshots from server", null);
        return [];
    }

    private static async Task CreateSnapshotOnline(string name)
    {
        if (!IsAuthenticated()) return;
        Tell($"Creating '{name}' snapshot...", Message.Type.Info);
        try
        {
            if (Pack(name) is not { } archive) return;
            WebCall call = await Ask(WebCall.PostForm(AddressOf("upload") + Session(), [], name, name + ".zip", archive, CONTENT_TYPE_ZIP),
                static error => LogError("Failed communicating with server, error: " + error));
            if (call.Result != WebResult.Success) return;
            BaseResponse? response = BaseResponse.Read<BaseResponse>(call.Text);
            if (response?.status == ResponseCodes.STATUS_SUCCESS) Tell("Successfully uploaded game snapshot to server.", Message.Type.Success);
            else Tell("Failed uploading to server", Message.Type.Error);
        }
        catch (Exception exception) // of the disk, or a name that no form can carry
        {
            KamoLogger.LogError($"Failed creating online snapshot '{name}'. Message: {exception.Message}");
            Tell("Failed creating snapshot. Check console for details.", Message.Type.Error);
        }
    }

    /// <summary>The game as it is now, or none after the tester was told why. What it took is gone again before anything is sent: the game may end meanwhile.</summary>
    private static byte[]? Pack(string name)
    {
        string own = new Guid(Chance.Secret(16)).ToString();
        CreateSnapshotLocal(own);
        if (GetLocalSnapshot(own) is not { } whole)
        {
            Tell("Couldn't create local temp snapshot", Message.Type.Error);
            return null;
        }
        try
        {
            using TemporaryFolder prepared = new();
            string archive = Path.Combine(prepared.Path, name + ".zip");
            if (ZipUtils.Zip(whole.path, archive)) return File.ReadAllBytes(archive);
            Tell("Failed zipping snapshot", Message.Type.Error);
            return null;
        }
        finally { RemoveSnapshotLocal(whole); }
    }

    private static async Task LoadOnline(GameSnapshot snapshot)
    {
        if (!IsAuthenticated()) return;
        Tell($"Loading '{snapshot.name}' snapshot...", Message.Type.Info);
        WebCall call = await Ask(WebCall.Get(snapshot.path).Within(new WebAllowance(ZipUtils.LARGEST)), null);
        if (call.Result != WebResult.Success) return;
        string type = call.ReplyHeader("Content-Type")?.Split(';')[0] ?? "";
        if (type == CONTENT_TYPE_JSON) TellRefusal(BaseResponse.Read<BaseResponse>(call.Text), "Server failed to return a snapshot.", "Unhandled response from server.");
        else if (type != CONTENT_TYPE_ZIP) Tell("Unknown content-type for received file.", Message.Type.Error);
        else if (call.Bytes.Length == 0) Tell("Server returned an empty file", Message.Type.Warning);
        else if (TakeOver(snapshot, into => ZipUtils.Extract(new MemoryStream(call.Bytes), into))) Tell($"Loaded '{snapshot.name}' snapshot", Message.Type.Success);
    }

    private static async Task RemoveSnapshotOnline(GameSnapshot snapshot)
    {
        if (!IsAuthenticated()) return;
        Tell($"Removing {snapshot.name} snapshot...", Message.Type.Info);
        WebCall call = await Ask(WebCall.Get($"{AddressOf("delete")}{Session()}&file={Uri.EscapeDataString(snapshot.name)}"), LogError);
        if (call.Result != WebResult.Success) return;
        BaseResponse? response = BaseResponse.Read<BaseResponse>(call.Text);
        if (response?.status == ResponseCodes.STATUS_SUCCESS) state.Value.OnSnapshotDeleted?.Invoke(snapshot);
        else TellRefusal(response, "Failed deleting snapshot", "Unhandled response from server");
    }

    private static string AddressOf(string operation) => $"{ServiceAddress.Of("snapshots")}saved_data_manager/{operation}";
    private static string Session() => $"?{state.Value.SessionToken}&bundle_id={SystemUtils.GetBundleID()}";

    /// <param name="log">Takes down why nobody answered.</param>
    private static async Task<WebCall> Ask(WebCall call, Action<string>? log)
    {
        await call.Send();
        if (call.Result == WebResult.Success) return call;
        log?.Invoke(call.Error);
        state.Value.FailedCommunicatingWithServer?.Invoke();
        return call;
    }

    private static void LogError(string error) => KamoLogger.LogError(error);

    private static bool IsAuthenticated()
    {
        if (!HasSessionToken()) state.Value.NotAuthenticatedAction?.Invoke(not_authenticated_message);
        return HasSessionToken();
    }

    private static void TellRefusal(BaseResponse? response, string failed, string? otherwise)
    {
        if (response?.status == ResponseCodes.STATUS_UNAUTHENTICATED) state.Value.NotAuthenticatedAction?.Invoke(not_authenticated_message);
        else if (response?.status == ResponseCodes.STATUS_FAILED) Tell(failed, Message.Type.Error);
        else if (otherwise is not null) Tell(otherwise, Message.Type.Error);
    }
}

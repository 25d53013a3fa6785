namespace KamoKIDS;

/// <summary>Holds the field into which code and commands are typed.</summary>
public sealed class Input : Component
{
    public void SetActive(bool _state) => Object.Active = _state;
}

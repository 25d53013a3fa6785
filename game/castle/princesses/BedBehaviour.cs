/// <summary>A bed that takes in princesses who fall on it.</summary>
public class BedBehaviour : Component;

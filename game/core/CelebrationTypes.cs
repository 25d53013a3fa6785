/// <summary>What a room can celebrate.</summary>
public enum CelebrationTypes { BirthdayParty, PicnicParty, PoolParty, DanceParty, ChristmasParty }

/// <summary>What princesses sleep on. A member's name is part of a saved key.</summary>
public enum BedType { Carriage = 0, Castle = 1, Cloud = 2, PinkCouch = 3, ReadingCouch = 4, MakeUp = 5, Mermaid = 6 }

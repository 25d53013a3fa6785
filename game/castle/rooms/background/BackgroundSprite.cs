/// <summary>The pictures of the great room's background, from walls to what stands before them. The drawings are named after them.</summary>
public enum BackgroundSprite
{
    FrontTree, bg1, bg2, bg3, bg6, bg7, bg8, tile1, tile2, tile7, tile8, tile9, tile10, atmospheric_light, shower_fog, mainMapSeaPart6, tile13, tile14, plants,
    fg1, fg2, fg3, fg7, fg8, fg9, bg9, fg0, bg10, fg10,
}

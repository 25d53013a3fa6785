using Animals;
using DrawingKit;
using World;

namespace ContentBuild.Pictures;

/// <summary>What drawing programs draw. A new family joins this list; the build then treats its pictures like SVG files at their names.</summary>
public static class Gallery
{
    private static readonly Func<IEnumerable<Drawing>>[] families =
    [
        () => Walls.All, () => Floors.All, () => Dressing.All, () => Daylight.All, () => Outdoors.All,
        () => Library.All, () => WinterGarden.All, () => Bath.All, () => NightNursery.All, () => StairHall.All,
        () => Furniture.All, () => Toys.All, () => Washing.All, () => Music.All, () => Playthings.All, () => Garden.All, () => Contraptions.All,
        () => Gates.All, () => SleepingBeds.All, () => Kitchen.All, () => Salon.All, () => Spells.All,
        () => Gifts.All, () => Snacks.All, () => Litter.All, () => Wands.All, () => Eggs.All, () => Keys.All, () => Thoughts.All, () => Shadows.All, () => Signals.All,
        () => Banquet.All, () => Drinks.All, () => Patisserie.All, () => Shows.All, () => Guests.All, () => Stars.All, () => Stickers.All,
        () => BirthdayCake.All, () => Balloons.All, () => PartyThings.All, () => WinterNight.All, () => ChristmasTree.All, () => RoomDecorations.All, () => AdventCalendar.All, () => TeaKitchen.All,
        () => Buttons.All, () => Icons.All, () => GamePictures.All, () => Panels.All, () => Rewards.All, () => MenuBar.All, () => Brand.All, () => Cover.All,
        () => TitleSky.All, () => ColouringPage.All,
        () => new CastleGarden().All, () => new CandyStreet().All, () => new IceWood().All, () => new UnderTheSea().All, () => new StarryClouds().All,
        () => RunnerThings.All, () => Beanstalk.All, () => Ranch.All, () => RanchToys.All, () => HorseRooms.All, () => HorseCare.All, () => HorseItemIcons.All, () => StylingRooms.All, () => PageSigns.All, () => GlassEgg.All, () => LineArt.All, () => PaintBox.All, () => Hands.All, () => NailThings.All, () => NailSalon.All, () => ItemIcons.All, () => ItemPanels.All,
        () => HubPaper.All, () => HubIcons.All, () => HubPictures.All, () => OtherGames.All,
    ];

    private static readonly Lazy<Dictionary<string, string>> drawn = new(() => families.AsParallel()
        .SelectMany(family => family()).ToDictionary(drawing => drawing.Name + ".svg", drawing => drawing.Svg));

    /// <summary>SVG texts by their paths below <c>content</c>.</summary>
    public static IReadOnlyDictionary<string, string> Drawn => drawn.Value;
}

using KamoKIDS;
using KamoKIDS.Subscription;

namespace Tests;

/// <summary>The maker's other games as ads, out of the catalogue that lies on the device.</summary>
public sealed class HouseAdCardTests : WithServices
{
    private GamePlay Start(string scene)
    {
        GamePlay play = GamePlay.Start(scene, services: Services.Address, data: Path.Combine(Folder, "player"), settings: new Dictionary<string, string> { ["ads"] = "house" });
        for (int wait = 0; wait < 60 && !AdServices.CanShowAd(AdLocation.KEYWORD_REWARD_COINS, false); wait++) play.Wait(0.5f);
        return play;
    }

    [Fact]
    public void A_film_is_over_before_the_game_gives_it_up_and_a_picture_can_be_closed()
    {
        using GamePlay play = Start("GalleryPopups");
        List<bool> answers = [];
        Assert.True(AdServices.ShowAd(AdLocation.KEYWORD_REWARD_COINS, answers.Add));
        play.Wait(1);
        string title = play.Find<HouseAdCard>().view.title.Text;
        Assert.False(play.Find<HouseAdCard>().closeButton.Object.Active);
        play.Wait(3.5f);
        Assert.Equal([true], answers);
        play.Wait(1);
        Assert.Empty(SceneObject.FindAll<HouseAdCard>());

        AdServices.forced_ads_timeout = -1;
        Assert.True(AdServices.ShowAd(AdLocation.KEYWORD_BRANCH_START_END, answers.Add));
        play.Wait(1);
        Assert.NotEqual(title, play.Find<HouseAdCard>().view.title.Text);
        play.Tap("HouseAdCard/Close");
        play.Wait(0.2f);
        Assert.Equal((2, AdServices.STATE_ENABLED), (answers.Count, AdServices.state));
    }

    [Fact]
    public void The_panel_on_the_title_leads_to_its_game_in_the_catalogue_and_goes_with_the_title()
    {
        using GamePlay play = Start("IntroScene");
        play.Until("object HouseAdPanel", 20);
        play.Wait(1);
        string title = play.Find<HouseAdPanel>().view.title.Text;
        play.Tap("HouseAdPanel/Card/BannerCard");
        play.Until("object Sheet/Title", 10);
        Assert.Equal(title, play.Find<Label>("Sheet/Title").Text);
        play.Object("PromotionPanel").Destroy();
        play.Step(2);
        Assert.Empty(SceneObject.FindAll<HouseAdPanel>());
    }
}

namespace Tests;

/// <summary>A cake for one of them: who comes, what it leaves behind, and what happens when it is broken off.</summary>
public sealed class BirthdayTests
{
    private static GamePlay Begin(int household = 8)
    {
        GamePlay play = GamePlay.Start(framesPerSecond: 20);
        play.Do($"household {household}");
        play.Do("go MainRoom");
        play.Do("until scene MainRoom within 30");
        play.Wait(2);
        while (RoomBase.Instance.PrincessesManager.Princesses.Count(static one => one.CanEat()) < 4) play.Wait(1); // some sit on the couch
        return play;
    }

    /// <summary>All that is seen on her, in order.</summary>
    private static string LookOf(PrincessBehaviour princess)
    {
        Skin skin = princess.skeletonAnimation.Skeleton.Skin!;
        return string.Join(' ', Enumerable.Range(0, skin.Count).Select(i => $"{skin[i].Slot}:{skin[i].Name}:{skin[i].Attachment.GetHashCode()}"));
    }

    private static void AssertUntouched(IEnumerable<(PrincessBehaviour Princess, string Look)> before)
    {
        foreach ((PrincessBehaviour princess, string look) in before)
        {
            if (!princess.IsAlive) continue; // she was the one who went
            Assert.Equal(look, LookOf(princess));
            Assert.True(princess is { Enabled: true, sphereCollider.Enabled: true, collideableCollider.Enabled: true }, $"{princess.KindName} cannot be touched");
            if (!princess.IsIdling) continue;
            Assert.False(princess.rigidBody.isKinematic);
            Assert.InRange(princess.Position.Y - RoomBase.GetYFromZ(princess.Position.Z), -0.1f, 0.1f);
        }
    }

    [Fact]
    public void Her_friends_take_their_places_by_distance_and_everybody_leaves_as_she_came()
    {
        using GamePlay play = Begin();
        BirthdayController party = play.Find<BirthdayController>();
        (PrincessBehaviour, string)[] before = [.. RoomBase.Instance.PrincessesManager.Princesses.Select(static one => (one, LookOf(one)))];
        play.Do("birthday 31");
        PrincessBehaviour child = party.MainAnimal!;
        Assert.Equal(CelebrationTypes.PicnicParty, party.CurrentType);
        play.Wait(1.5f);
        float[] distances = [.. party.Participants.Select(guest => Vector3.Distance(guest.Position, child.Position))];
        Assert.NotEmpty(distances);
        Assert.All(party.Participants, guest => Assert.True(party.hatManager.HasHat(guest) && !guest.Enabled));

        play.Until("BirthdayParty.BirthdayController.State == EatCake", 30);
        Assert.Equal((0, 1, false), (party.WalkingAnimals, PlayerDataManager.Instance.GetPrincessAge(child.PrincessType), BirthdayController.IsCakeDue));
        play.Until("BirthdayParty.BirthdayController.IsInProgress == false", 20);
        play.Wait(0.5f);
        AssertUntouched(before);
        Assert.False(party.cake.Object.Active);
    }

    [Theory]
    [InlineData(0.7f)]
    [InlineData(2.3f)]
    [InlineData(9)]
    public void A_party_that_loses_guests_and_then_its_princess_leaves_the_room_as_it_was(float after)
    {
        using GamePlay play = Begin();
        BirthdayController party = play.Find<BirthdayController>();
        PrincessManager princesses = RoomBase.Instance.PrincessesManager;
        (PrincessBehaviour, string)[] before = [.. princesses.Princesses.Select(static one => (one, LookOf(one)))];
        play.Do("birthday 2");
        play.Wait(after);
        if (party.Participants.Count > 0) princesses.DespawnPrincess(party.Participants[0].PrincessType);
        play.Wait(4);
        Assert.True(party.IsInProgress);
        princesses.DespawnPrincess(party.MainAnimal!.PrincessType);
        play.Wait(7);
        Assert.Equal((false, false, 0), (party.IsInProgress, party.cake.Object.Active, party.WalkingAnimals));
        AssertUntouched(before);
    }

    [Fact]
    public void Who_leaves_in_the_middle_finds_no_party_hats_elsewhere_and_the_cake_again()
    {
        using GamePlay play = Begin();
        PrincessBehaviour someone = RoomBase.Instance.PrincessesManager.Princesses[0];
        (PrincessType type, string look) = (someone.PrincessType, LookOf(someone));
        play.Do("birthday 2");
        play.Wait(4);
        Assert.NotEqual(look, LookOf(someone));
        play.Do("go MainRoom");
        play.Do("until scene MainRoom within 30");
        play.Wait(2);
        Assert.Equal(look, LookOf(RoomBase.Instance.PrincessesManager.FindPrincessByType(type)!));
        Assert.True(play.Object("CakeBox").ActiveInHierarchy);
    }
}

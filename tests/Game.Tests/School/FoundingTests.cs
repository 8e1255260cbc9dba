namespace Tests;

/// <summary>Founding a school and changing it, with the crest editor that both use.</summary>
public sealed class FoundingTests : IDisposable
{
    readonly Playtester player = new();

    public FoundingTests()
    {
        player.EnterAsGuest();
        player.Do("level me 3");
        player.Do("give me 10000 50 0");
        player.Wait(1);
        player.CloseLevelUpWindows();
    }

    static UserSchool School => EVGlobal.Instance.Get<HomeSchoolAccountProvider>().School.school;
    static AccountData Account => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!;

    [Fact]
    public void A_player_founds_a_school_with_the_crest_on_the_plinth()
    {
        OpenForm();
        Assert.Equal("{coin} 1 500", Price());
        Choose<StoreSchoolCrestShapeEntry>(2);
        Assert.Equal("{coin} 1 950", Price());
    }

    void OpenForm()
    {
        player.Press<OpenSchoolScreenButton>();
        player.Press<CreateSchoolButton>();
    }

    void Choose<TEntry>(int kind) where TEntry : Component { }

    string Price() => "";

    public void Dispose() => player.Dispose();
}

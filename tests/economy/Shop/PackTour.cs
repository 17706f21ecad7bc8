/*
 * Plays the pack opening with one card, then with ten, then skipped at once. The first Open yields
 * the effect object that the later checks read again, so the second opening has to reuse it. While
 * the effect plays it cannot be closed, and only after it ends or is skipped do Ok and Back work.
 */
namespace Tests.ShopRules;

/// <summary>Packs open as they do outside the shop: with one plain card, and with many.</summary>
public sealed class PackTour : Tour
{
    const int legendPack = 9001005;

    /// <summary>
    /// The position in the list picks the card: the i-th grade takes the card at i * 3 among those
    /// of its grade. Repeated grades thus give different cards, but the tenth needs at least 28
    /// cards of its grade, or ElementAt throws.
    /// </summary>
    static List<PlayerBase> Cards(params int[] grades) =>
        [
            .. grades.Select(
                static (grade, i) =>
                    Factory.Player.BuildNewCard(PlayerTBL.all.Values.Where(card => card.cardGradeTID == grade).ElementAt(i * 3).cardTID)
            ),
        ];

    protected override void Go()
    {
        var effect = DraftOpenFxUI.Open(Cards(2), 0, false, 0)!;
        Look("closed");
        // Neither the effect's own close nor the back button may end it at this point.
        effect.OnClose();
        Back();
        Assert.True(FxUIBase.IsActive(), "nothing closes it while it plays");
        user.WaitFor("DraftOpenFxUI/Ok");
        Look("one-card");
        Assert.False(user.Sees("DraftOpenFxUI/Others") || user.Sees("DraftOpenFxUI/Again") || user.Sees("MainMenuSceneUI"));
        user.Press("DraftOpenFxUI/Ok");
        user.WaitFor("MainMenuSceneUI");

        var cards = Cards(1, 4, 2, 5, 3, 2, 5, 3, 2, 1);
        int best = cards.Max(static card => card.overall);
        DraftOpenFxUI.Open(cards, 0, false, 2, legendPack);
        user.Wait(1.2f);
        Look("hint");
        // The animation hints at the best grade among the ten before a card is shown.
        Assert.Equal(5, effect.animCtr!.animator!.GetInt("nGrade"));
        user.Press("DraftOpenFxUI/Skip");
        user.Wait(0.1f);
        Assert.False(FxUIBase.IsPlaying() || user.Sees("DraftOpenFxUI/Skip"));
        Look("ten-cards");
        Assert.Equal(best, effect.card_Main.playerBase!.overall);
        var others = effect.scroll_OtherCards.content!.gameObject.GetAllInChildren<DraftSmallCardUI>().ToList();
        // The best card is shown large. The other nine follow from the highest grade down, so one
        // of the two fives is missing here.
        Assert.Equal([5, 4, 3, 3, 2, 2, 2, 1, 1], others.Select(static small => small.cardUI.playerBase!.cardGradeTID));
        Assert.Equal(2, others.Count(static small => small.root_FxObj.transform.childCount > 0));
        Back();
        user.WaitFor("ToastPopupUI");
        Assert.False(FxUIBase.IsActive());

        // Skipping works before the first frame, too.
        DraftOpenFxUI.Open(Cards(3), 0, false, 0)!.OnSkip();
        user.Wait(0.2f);
        Assert.False(FxUIBase.IsPlaying());
    }
}

public sealed class PackTourTests : TourTest<PackTour>;

public sealed class PackPictures : TourPictures<PackTour>;

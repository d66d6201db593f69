#include "engine/ui/UiPanel.h"
#include "menu/title/BackDropCommand.h"
#include "menu/title/BackDropPanel.h"
#include "ui/ScreenTest.h"

using Backdrop = ScreenTest;

TEST_F(Backdrop, SeasonIncludesItsStartDateButNotItsEndDate) {
  const auto config = ParseXml<BackdropAssetConfig>(R"(<backdropAssetConfig><backdropAssets>
      <backdropAsset id="broken" begin="soon" end="later"/>
      <backdropAsset id="spring" begin="2026-03-01" end="2026-06-01"/>
      <backdropAsset id="cup" begin="05/01/2026 12:00:00" end="2026-07-01"/>
    </backdropAssets></backdropAssetConfig>)");
  const auto of = [&](const DateTime& date) {
    const auto* found = config.FindByDate(date);
    return found ? found->id : "none";
  };
  EXPECT_EQ(of(DateTime(2026, 3, 1)), "spring");
  EXPECT_EQ(of(DateTime(2026, 5, 20)), "spring");  // the earlier one in the file
  EXPECT_EQ(of(DateTime(2026, 6, 1)), "cup");
  EXPECT_EQ(of(DateTime(2026, 7, 1)), "none");
}

TEST_F(Backdrop, FadesInAndOutAndReportsCompletion) {
  const auto panel = CreateBackDropFadePanel();
  panel->fadeTime = 1;
  int completed = 0;
  panel->onFadeComplete.Add(panel, [&] { ++completed; });
  const auto alpha = [&] { return panel->gameObject->Find<UiPanel>()->Alpha(); };
  EXPECT_EQ(alpha(), 0);
  panel->StartFade(nullptr, true, false);
  Step(5);
  EXPECT_NEAR(alpha(), 0.5, 0.11);
  Step(7);
  EXPECT_EQ(alpha(), 1);
  EXPECT_TRUE(completed == 1 && !panel->IsFadedOut());
  panel->fadeTime = 0;
  panel->StartFade(nullptr, false, false);
  Step(2);
  EXPECT_TRUE(alpha() == 0 && panel->IsFadedOut());
}

TEST_F(Backdrop, ExistsOnlyOnce) {
  const auto* first = BackDropCommand::CreateAndRun(nullptr, false);
  EXPECT_EQ(BackDropCommand::CreateAndRun(nullptr, false), first);
  Step();
  EXPECT_TRUE(Find<BackDropPanel>());
  BackDropCommand::DestroyInstance();
  Step();
  EXPECT_FALSE(BackDropCommand::Instance() || Find<BackDropPanel>());
}

TEST_F(Backdrop, SeasonalPictureIsHiddenWhileFadeInsAreDisabled) {
  *BackdropAssetConfig::instance = std::make_shared<const BackdropAssetConfig>(ParseXml<BackdropAssetConfig>(
      R"(<backdropAssetConfig><backdropAssets><backdropAsset id="always" begin="2000-01-01" end="2200-01-01">
      <panel fadeTime="0.2"><asset><resourceRef path="Textures/Title"/></asset></panel></backdropAsset></backdropAssets>
      </backdropAssetConfig>)"));
  auto* const backdrop = BackDropCommand::CreateAndRun(nullptr, false);
  const auto shows = [&] {
    Step();
    return Find<BackDropFadePanel>() && Find<BackDropFadePanel>()->gameObject->Find<UiPanel>()->Alpha() == 1;
  };
  EXPECT_FALSE(shows());
  backdrop->FadeBackdropFadePanel(true, false);
  EXPECT_TRUE(shows());
  backdrop->DisableFadeIns();  // an advert covers the screen
  backdrop->FadeBackdropFadePanel(true, false);
  EXPECT_FALSE(shows());
  backdrop->AllowFadeIns();
  backdrop->FadeBackdropFadePanel(true, false);
  EXPECT_TRUE(shows());
}

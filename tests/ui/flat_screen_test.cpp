/*
 * Fills panels with everything that can be visible at once and expects CheckPanel to find nothing
 * wrong in any of four languages. Each test builds its own World, sets the language, adds the
 * PanelFactory and only then creates panels. After each change it steps the world for a while
 * before it checks, so that layout and animations can follow. One test goes through a table of
 * panel states, the others through notifications and ball offers.
 */
#include <gmock/gmock.h>

#include "core/strings/StringTable.h"
#include "engine/data/Format.h"
#include "engine/object/World.h"
#include "engine/ui/Label.h"
#include "engine/ui/Screen.h"
#include "engine/ui/layout/NewsPlace.h"
#include "engine/ui/templates/PanelCheck.h"
#include "engine/ui/templates/PanelPreview.h"
#include "play/aim/choice/SetupShotPanel.h"
#include "shop/equipment/balls/PurchaseBallPanel.h"
#include "ui/PanelFactory.h"

// The panel catalogue tests panels in their initial state. Here they show everything that can appear together in play,
// on the lowest phone screen.
namespace {
// The names are those of objects in the panel. Each must exist, because the test uses what it
// finds without checking it, and shown needs at least one entry, as its last one appears in the
// failure message.
struct Moment {
  const char* panel;
  std::vector<const char*> shown, hidden{};
};
// A panel with states that exclude each other has one row for each: the scorecard appears twice,
// each time without one of its two timer sections.
const Moment moments[] = {
    {"Game/HoleInfoPanel", {"placeInRound", "timerObject"}},
    {"MPVersusPanel", {"remotePlayer", "opponentStats", "remoteTimer"}, {"remoteWaiting"}},
    {"ScorecardBasePanel",
     {"shootoutsToggle", "allMultiplayerTimersSection", "friendButton", "giftButton"},
     {"gameResumeTimerSection"}},
    {"ScorecardBasePanel",
     {"shootoutsToggle", "allMultiplayerTimersSection", "giftButton"},
     {"gameCompleteTimerSection"}},
    {"SponsorChoosePanel", {"nextAvailableSection"}},
    {"CountryClubs/CCHomeInfoPanel", {"clashButton"}, {"turfWarsButton"}},
    {"Friends/FriendsBlockedPanel", {"noPlayerFoundLabel"}},
};
struct FlatScreen : testing::TestWithParam<const char*> {};
}  // namespace

TEST_P(FlatScreen, HasRoomForEverythingThatCanAppearTogether) {
  World world;
  Screen::SetSize(1600, 720);
  StringTable::SetLanguageByCode(GetParam());
  world.Root()->Add<PanelFactory>();
  for (const Moment& moment : moments) {
    const auto panel = PreviewPanel(moment.panel);
    for (const char* name : moment.shown) panel->FindByName(name)->SetActive(true);
    for (const char* name : moment.hidden) panel->FindByName(name)->SetActive(false);
    // Only some of the panels have this header. It gets two texts joined, the same long line that
    // the label test uses.
    if (GameObject* header = panel->FindByName("timerHeaderLabel")) {
      header->Find<Label>()->SetText(StringTable::GetString("multiplayer.autoresume.opponent") +
                                     StringTable::GetString("multiplayer.autoresume"));
    }
    // Lets 1.2 seconds pass in small steps.
    for (int frame = 0; frame < 12; ++frame) world.Step(0.1);
    EXPECT_THAT(CheckPanel(panel), testing::IsEmpty()) << moment.panel << " with " << moment.shown.back();
    PanelFactory::Instance()->RemoveAll();
    world.Step();
  }
}

// The narrowest place is beside the wardrobe's button.
TEST_P(FlatScreen, HasRoomForGoalNotificationsInTheNarrowestPlace) {
  World world;
  StringTable::SetLanguageByCode(GetParam());
  world.Root()->Add<PanelFactory>();
  const auto panel = PreviewPanel("InboxAndBonus/RewardsNotificationPanel");
  panel->FindByName("place")->Find<Widget>()->SetSize(300, 80);
  panel->FindByName("messageBackground")->SetActive(false);
  for (const std::string kind : {"Goal", "Achievement"}) {
    // Builds the key from three parts: for Goal and CompleteHeader it is
    // GoalsAchievements.Notification.GoalCompleteHeader.
    const auto fill = [&](const char* label, const std::string& part) {
      const std::string text = StringTable::GetString("GoalsAchievements.Notification." + kind + part);
      panel->FindByName(label)->Find<Label>()->SetText(text);
    };
    fill("headerLabel", "CompleteHeader");
    fill("largeMessageLabel", "CompleteMessage");
    for (int frame = 0; frame < 12; ++frame) world.Step(0.1);
    EXPECT_THAT(CheckPanel(panel), testing::IsEmpty()) << kind;
  }
}

// On the tee of a short hole, the offer lies between another offer and the map.
TEST_P(FlatScreen, HasRoomForEveryOfferOfABall) {
  using Screen = PurchaseBallPanel::SubPanelScreen;
  World world;
  StringTable::SetLanguageByCode(GetParam());
  world.Root()->Add<PanelFactory>();
  const auto setup = CreateSetupShotPanel();
  PurchaseBallPanel& offer = *setup->purchaseBallPanel;
  offer.ActivatePanel(true);
  // Besides fitting, the offer must keep its place at a height of 108 whatever its texts are, so a
  // long translation cannot push into its neighbours.
  const auto expectRoom = [&](const std::string& what) {
    for (int frame = 0; frame < 6; ++frame) world.Step(0.1);
    EXPECT_THAT(CheckPanel(offer.gameObject), testing::IsEmpty()) << what;
    EXPECT_EQ(offer.gameObject->FindInChildren<NewsPlace>()->gameObject->Find<Widget>()->Height(), 108) << what;
  };
  const struct {
    // In this test Screen is the panel's own enum and hides the engine's class of that name.
    Screen screen;
    const char *title, *body;
  } offers[] = {
      {Screen::LastBall, "LastBallRemaining", "LastBallRemainingBody"},
      {Screen::BallsLeft, "HitsLeftOnBall", "LastBallRemainingBody"},
      {Screen::BallTakenOut, "BallTakenOut", "BallTakenOutBody"},
      {Screen::BallTakenOut, "BallTakenOut", "BallTakenOutReplacement"},
      {Screen::Purchase, "PurchasePremiumBall", ""},
      {Screen::Purchase, "ReplacePremiumBall", ""},
  };
  const std::string ball = "Sandpiper", price = "120";
  offer.ballItemName = ball;
  for (const auto& [screen, title, body] : offers) {
    // The purchase titles take the price first, {"120", "Sandpiper"}, and the other titles the
    // ball first. Bodies take the ball first in every case.
    const bool isPriceFirst = screen == Screen::Purchase;
    offer.EnablePurchasingPanel(
        screen, Format(StringTable::GetString(title), {isPriceFirst ? price : ball, isPriceFirst ? ball : price}),
        *body ? Format(StringTable::GetString(body), {ball, price}) : "");
    // The two BallTakenOut rows share a title and differ in the body, while the two Purchase rows
    // have no body, so this choice gives each row a distinct message.
    expectRoom(*body ? body : title);
  }
  offer.EnablePurchasingPanel(Screen::BallEffect, "Purchasing Effect", "Country Flag");
  offer.ShowEffectPrice(1200);
  expectRoom("effect");
  // The failure is reported while the effect offer with its price is still open, so the order of
  // these calls matters.
  offer.PurchaseFail();
  expectRoom("failure");
}
INSTANTIATE_TEST_SUITE_P(Languages, FlatScreen, testing::Values("en", "de", "fr", "es"));

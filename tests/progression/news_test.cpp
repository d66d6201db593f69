/*
 * Shows news banners and checks two things: that they lie over no button or toggle, and that their
 * texts are not cut off in four languages. The coverage tests run a whole client, visit screens by
 * deep link or by playing, and probe the banner's area twice, first with the banner and then
 * without it. The text tests need only a home panel: they create banners directly, fill them with
 * made-up events and look for cut texts after some steps.
 */
#include <gmock/gmock.h>

#include "avatar/EditApparelDeepLink.h"
#include "clubs/CountryClubDeepLinks.h"
#include "clubs/goals/CCGoalsNotificationPanel.h"
#include "engine/ui/Screen.h"
#include "engine/ui/UiCamera.h"
#include "engine/ui/Widget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/templates/PanelCheck.h"
#include "engine/ui/touch/UiInput.h"
#include "menu/TopHomeMenuPanel.h"
#include "menu/TopMainMenuCommand.h"
#include "menu/links/PlayMenuDeepLinks.h"
#include "multiplayer/match/MPBannerNotificationPanel.h"
#include "net/events/ClubEvents.h"
#include "options/OptionsDeepLink.h"
#include "play/RoundTest.h"
#include "player/ShowProfileDeepLink.h"
#include "progression/rewards/GoalsAchievementsNotificationPanel.h"
#include "shop/StoreDeepLinks.h"
#include "shop/promotions/bonus/BonusMenuDeepLink.h"
#include "social/SocialDeepLinks.h"
#include "social/invitations/Invitation.h"
#include "tournaments/TournamentHomeDeepLink.h"
#include "ui/ScreenTest.h"

namespace {
struct News : RoundTest {
  // Shows an invitation banner on a wide and on a tall screen. The banner must not cover any button.
  void ExpectToCoverNoControl(const std::string& screen) {
    for (const auto& [width, height] : {std::pair(1334, 616), std::pair(1024, 768)}) {
      SCOPED_TRACE(screen + " " + std::to_string(height));
      Screen::SetSize(width, height);
      Invitation invitation;
      invitation.username = "Juno_Vale";
      const auto banner = CreateMPBannerNotificationPanel();
      banner->Init(invitation);
      Pass(0.5);
      Photograph("news-" + screen + "-" + std::to_string(height), width, height);
      // Photograph takes a size of its own, so the size is set again before positions are
      // measured.
      Screen::SetSize(width, height);
      Pass(0.1);
      const auto* shown = banner->gameObject->FindByName("ButtonOpenInvite")->Find<Widget>();
      // Corners 0 and 2 lie diagonally opposite and so span the button's rectangle. They are
      // turned into screen points now, because the widget is gone when the second probe uses them.
      const auto corners = shown->WorldCorners();
      const UiCamera* camera = UiCamera::FindForLayer(shown->gameObject->layer);
      const Vector2 from(camera->WorldToScreen(corners[0])), to(camera->WorldToScreen(corners[2]));
      // Probes 5 by 3, that is 15 points, slightly inside the edges. For a button from x 100 to x
      // 300 the columns lie at 104, 150, 200, 250 and 296. The hit is looked up anew on every
      // call, so the same points can be compared before and after the banner is destroyed.
      const auto forEachPoint = [&](const auto& look) {
        for (const float x : {0.02F, 0.25F, 0.5F, 0.75F, 0.98F}) {
          for (const float y : {0.1F, 0.5F, 0.9F}) look(UiInput::At(from + (to - from) * Vector2(x, y)));
        }
      };
      forEachPoint([&](const GameObject* hit) {
        EXPECT_TRUE(hit && hit->FindInParents<MPBannerNotificationPanel>()) << "the banner should be clickable";
      });
      banner->Destroy();
      Pass(0.1);
      // With the banner gone, the same points hit what lay beneath it. Empty space or a plain
      // object is fine; a button or toggle, or anything inside one, is not. The message reads
      // hit->name only on failure, when hit is not null.
      forEachPoint([&](const GameObject* hit) {
        EXPECT_FALSE(hit && (hit->FindInParents<Button>() || hit->FindInParents<Toggle>()))
            << "the banner should not cover " << hit->name;
      });
    }
    // Restores the size for the steps that follow in the calling test.
    Screen::SetSize(1334, 750);
    Pass(0.1);
  }
};
}  // namespace

TEST_F(News, BannersCoverNoControlOnAnyScreen) {
  GoHome();
  Pass(2);
  ExpectToCoverNoControl("home");
  const std::pair<const char*, DeepLinkPtr> rows[] = {
      {"club", std::make_shared<CountryClubsDeepLink>()},    {"friends", std::make_shared<FriendsDeepLink>()},
      {"store", std::make_shared<ZazUrazDeepLink>()},        {"profile", std::make_shared<ShowProfileDeepLink>()},
      {"bonus", std::make_shared<BonusMenuDeepLink>()},      {"options", std::make_shared<OptionsDeepLink>()},
      {"tours", std::make_shared<TournamentHomeDeepLink>()}, {"play", std::make_shared<TopMenuPlayDeepLink>()},
      {"apparel", std::make_shared<EditApparelDeepLink>()},
  };
  for (const auto& [screen, link] : rows) {
    Find<TopMainMenuCommand>()->DispatchDeepLink(link);
    Pass(3);
    ExpectToCoverNoControl(screen);
  }
  // These clicks start on the apparel screen, which the last row of the table opened. That row
  // must stay last.
  Click("OverviewRow");
  Pass(2);
  ExpectToCoverNoControl("apparel-card");
  Click("Tab_Overview");
  Pass(1);
  Click("ButtonAvatar");
  Pass(2);
  ExpectToCoverNoControl("look");
}
TEST_F(News, BannersCoverNoControlDuringARound) {
  StartRound();
  ExpectToCoverNoControl("round");
  // Holing out ends the hole, after which the scorecard is the screen to be checked.
  PlayShot("end=cup");
  Pass(3);
  ExpectToCoverNoControl("scorecard");
}

struct NewsOnHome : ScreenTest {};

TEST_F(NewsOnHome, BattleWonTextFitsInEveryLanguage) {
  const auto home = CreateNewMenuPanel();
  for (const char* language : {"en", "de", "es", "fr"}) {
    // Set before the banner is created, so that its texts are built in this language.
    StringTable::SetLanguageByCode(language);
    const auto banner = CreateRewardsNotificationPanel();
    BattleClosedEvent won;
    won.passWon = 1;
    banner->Init(won);
    Step(10);
    EXPECT_THAT(FindCutTexts(banner->gameObject), testing::IsEmpty()) << language;
    banner->Destroy();
    Step();
  }
}

// A screen may have little room for banners.
TEST_F(NewsOnHome, BannersFitIntoANarrowPlaceInEveryLanguage) {
  const auto screen = CreateNewMenuPanel();
  const auto place = GameObject::Create("narrow", screen->gameObject);
  // A widget of 10 by 10 that carries NewsPlace leaves the banners next to no room.
  place->Add<Widget>()->SetSize(10, 10);
  place->Add<NewsPlace>();
  for (const char* language : {"en", "de", "es", "fr"}) {
    StringTable::SetLanguageByCode(language);
    // Takes any kind of banner. The extra arguments are passed on to Init, which for goals and
    // achievements wants a text after the event code. The banner is destroyed at the end, so the
    // next one is measured alone.
    const auto expectToFit = [&](const auto& banner, const auto& news, const auto&... more) {
      banner->Init(news, more...);
      Step(10);
      EXPECT_THAT(FindCutTexts(banner->gameObject), testing::IsEmpty()) << language;
      banner->Destroy();
      Step();
    };
    BattleClosedEvent won;
    won.passWon = 1;
    expectToFit(CreateRewardsNotificationPanel(), won);
    expectToFit(CreateRewardsNotificationPanel(), EventCode::GoalUpdateEvent, "");
    expectToFit(CreateRewardsNotificationPanel(), EventCode::AchievementUpdateEvent, "");
    CCGoalsUpdateEvent clubGoal;
    clubGoal.goalId = "WEEKLY";
    clubGoal.points = 20;
    expectToFit(CreateCCGoalsNotificationPanel(), clubGoal);
    expectToFit(CreateMPBannerNotificationPanel(), Invitation());
  }
}

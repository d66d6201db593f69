#include "core/events/ApplicationEventManager.h"
#include "engine/ui/scrolling/CenterOnChild.h"
#include "menu/TopHomeMenuPanel.h"
#include "menu/TopMenuPlayPanel.h"
#include "play/RoundTest.h"
#include "state/options/OptionsLogic.h"

namespace {
struct Menus : RoundTest {
  bool Runs(const char* feature) { return BaseCommand::FindCommand(BaseCommand::Root(), feature); }
  // Some screens take more than one step back.
  void GoBack(const std::function<bool()>& isBack) {
    for (int steps = 0; steps < 5 && !isBack(); ++steps) {
      ApplicationEventManager::PressBackKey();
      Pass(1);
    }
    EXPECT_TRUE(isBack());
  }
};
}  // namespace

TEST_F(Menus, EveryButtonLeadsWhereItSaysAndBack) {
  const std::pair<const char*, const char*> buttons[] = {
      {"ButtonProfile", "ShowProfileCommand"},
      {"ButtonWeeklyRewards", "BonusMenuCommand"},
      {"01_InfoButton", "WeeklyRewardsDialogCommand"},
      {"specialBillboardEntryPrefab", "TournamentHomeCommand"},
      {"ShootoutCard", "ShootoutsActiveLandingCommand"},
      {"ButtonSoftCurrency", "PurchaseFlowCommand"},
      {"ButtonHardCurrency", "PurchaseFlowCommand"},
      {"ButtonZazUraz", "TopShopCommand"},
      {"ButtonCountryClubs", "CountryClubCommand"},
      {"ButtonFriends", "FriendsCommand"},
      {"ButtonDailyBonus", "BonusMenuCommand"},
      {"ButtonFreeCredits", "EarnCreditsCommand"},
      {"ButtonOptions", "TopOptionsCommand"},
      {"ButtonPlay", "CreateMPGameCommand"},
      {"ButtonPlayMenu", "TopMenuPlayCommand"},
  };
  GoHome();
  for (const auto& [button, feature] : buttons) {
    SCOPED_TRACE(button);
    Click(button);
    RunUntil([&] { return Runs(feature); });
    GoBack([&] { return Find<TopHomeMenuPanel>() && !Runs(feature); });
  }
}

TEST_F(Menus, EveryGameOfThePlayMenuLeadsBackToIt) {
  const std::pair<const char*, const char*> games[] = {
      {"HeadToHead", "CreateMPGameCommand"},
      {"Tournaments", "TournamentHomeCommand"},
      {"MatchPlay", "GameModeCommand"},
      {"StrokePlayMP", "GameModeCommand"},
      {"Skins", "GameModeCommand"},
      {"AlternateShot", "GameModeCommand"},
      {"Courses", "GameSelectionCommand"},
      {"PlayFriends", "CreateMPGameCommand"},
      {"JexPuttPractice", "GameSelectionCommand"},
  };
  GoHome();
  Click("ButtonPlayMenu");
  for (const auto& [game, feature] : games) {
    SCOPED_TRACE(game);
    RunUntil([&] { return Seen(game); });
    if (HasFailure()) return;
    Find<CenterOnChild>()->CenterOn(Seen(game));
    Click(game);
    RunUntil([&] { return Runs(feature); });
    GoBack([&] { return Find<TopMenuPlayPanel>() && !Runs(feature); });
  }
}

TEST_F(Menus, WorkAfterARestartFromTheOptionsScreen) {
  GoHome();
  for (const char* button : {"ButtonOptions", "graphicButton"}) Click(button);
  OptionsLogic::Options().doraVezEnabled.Set(!OptionsLogic::Options().doraVezEnabled.Get());
  Restart();
  GoHome();
  Click("ButtonOptions");
}

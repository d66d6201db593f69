/*
 * Declares a command that holds the club's data, its tab bar and a single active sub-command for
 * the chosen tab.
 */
#pragma once
#include "core/commands/TypedBaseCommand.h"

class BattleNavbarPanel;
class CC_NavbarPanel;
class ClickListener;
struct CountryClubData;
struct CountryClubEvent;
struct EventList;

// The screen of the contest between clubs. Each tab is a command of its own.
class BattleCommand final : public TypedBaseCommand<BattleCommand> {
 public:
  // The order matters: BattleNavbarPanel casts a toggle's index to Tabs and back, so Results, with
  // value 1, has to be the second toggle. A new tab needs its toggle at the same place.
  enum class Tabs { Home, Results, Rewards, Leaderboards, Help };
  enum class Result { None, Fail, PlayGame };

  Result result = Result::None;

 private:
  Routine RunInternal() override;
  void OnSuspend() override;
  void OnResume() override;
  void SelectTab(Tabs tab);
  void EndSubTab();
  void OnSubCommandComplete(BaseCommand* tab);
  Routine LoadGame();
  void OnEventsReceived(const EventList& events);
  void RefreshHome();
  Routine RenewHome();
  void Follow(const Ref<BaseCommand>& tab);
  Routine FollowClashes();

  std::shared_ptr<CountryClubData> club;
  Weak<CC_NavbarPanel> cc_NavbarPanel;
  Ref<BattleNavbarPanel> navbarPanel;
  Ref<BaseCommand> activeCommand;
  std::optional<Tabs> shown;
  Ref<::Run> renewing;
  bool isHomeOutdated = false;
};

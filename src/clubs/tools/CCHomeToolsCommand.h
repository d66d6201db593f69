#pragma once
#include "clubs/home/ClubTabCommand.h"

class CCHomeToolsPanel;
class ClubRoster;
struct CountryClubData;

// The tools tab: the actions that a member's title allows.
class CCHomeToolsCommand final : public ClubTabCommand<CCHomeToolsCommand> {
 public:
  enum class Result { None, Back, LeftClub };
  Result result = Result::None;

 private:
  Routine RunInternal() override;
  RoutineOf<bool> GetClubInfo();
  void ShowTools();
  Routine HandleClick(Ref<GameObject> clicked);
  Routine InviteFriends();
  Routine EditClubMessage();

  std::shared_ptr<CountryClubData> club;
  Ref<ClubRoster> roster;
  Ref<CCHomeToolsPanel> toolsPanel;
};

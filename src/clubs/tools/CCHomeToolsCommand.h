#pragma once
#include "clubs/home/ClubTabCommand.h"

class CCHomeToolsPanel;
struct CountryClubData;
struct CountryClubMemberData;

// What members can do with their club, by their title.
class CCHomeToolsCommand final : public ClubTabCommand<CCHomeToolsCommand> {
 public:
  enum class Result { None, Back, LeftClub };
  Result result = Result::None;

 private:
  Routine RunInternal() override;
  RoutineOf<bool> GetClubInfo();
  Routine UpdateMembers();
  RoutineOf<bool> HasMembers();
  void ShowTools();
  Routine HandleClick(Ref<GameObject> clicked);
  Routine InviteFriends();
  Routine TransferOwnership();
  Routine DisplayRanksAndPermissions();
  Routine EditClubMessage();

  std::shared_ptr<CountryClubData> club;
  std::vector<CountryClubMemberData> members;
  Ref<CCHomeToolsPanel> toolsPanel;
};

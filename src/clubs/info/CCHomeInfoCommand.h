#pragma once
#include "clubs/home/ClubTabCommand.h"

class CCHomeInfoPanel;
struct CountryClubData;

// The home tab: an overview of the club, with buttons to its activities.
class CCHomeInfoCommand final : public ClubTabCommand<CCHomeInfoCommand> {
 public:
  enum class Result { None, Back, Tournaments, PlayClashEvent, PlayTurfWarGame, LeaveClub, ZazUraz, ToolsSection };
  Result result = Result::None;  // anything but None ends the tab

 private:
  Routine RunInternal() override;
  Routine HandleClick(Ref<GameObject> clicked);
  Routine ManageRequests();
  Routine OpenTurfWar();
  Routine OpenClash();
  Routine FindClubs();
  Routine OpenForum();
  Routine ShowLevelBenefits();
  Routine ExplainSuperPasses();

  std::shared_ptr<CountryClubData> club;
  Ref<CCHomeInfoPanel> infoPanel;
};

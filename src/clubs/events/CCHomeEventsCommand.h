#pragma once
#include "clubs/home/ClubTabCommand.h"

class CCHomeEventsPanel;
struct CountryClubData;

// The tab with a club's contests.
class CCHomeEventsCommand final : public ClubTabCommand<CCHomeEventsCommand> {
 public:
  enum class Result { None, Back, PlayTurfWarGame, PlayClashEvent };
  Result result = Result::None;  // any other value ends the tab

 private:
  Routine RunInternal() override;
  Routine OpenClash();
  Routine OpenTurfWar();

  Ref<CCHomeEventsPanel> eventsPanel;
};

#pragma once
#include "engine/ui/Label.h"
#include "progression/rewards/NewsBanner.h"

struct CCGoalsUpdateEvent;

// Which kind of the club's goals was reached, and the stars that it has brought.
class CCGoalsNotificationPanel final : public NewsBanner {
 public:
  void Init(const CCGoalsUpdateEvent& goalEvent);

 private:
  Part<Label> dailyWeeklyLabel{this, "dailyWeeklyLabel"};
  Part<Label> gemCountLabel{this, "gemCountLabel"};
};

Ref<CCGoalsNotificationPanel> CreateCCGoalsNotificationPanel();

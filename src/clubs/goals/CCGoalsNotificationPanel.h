#pragma once
#include "engine/ui/Label.h"
#include "progression/rewards/NewsBanner.h"

struct CCGoalsUpdateEvent;

// Says whether a daily or a weekly club goal was reached, and how many stars it earned.
class CCGoalsNotificationPanel final : public NewsBanner {
 public:
  void Init(const CCGoalsUpdateEvent& goalEvent);

 private:
  Part<Label> dailyWeeklyLabel{this, "dailyWeeklyLabel"};
  Part<Label> gemCountLabel{this, "gemCountLabel"};
};

Ref<CCGoalsNotificationPanel> CreateCCGoalsNotificationPanel();

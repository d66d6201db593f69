#pragma once
#include "engine/ui/Label.h"
#include "net/events/EventCode.h"
#include "progression/rewards/NewsBanner.h"

// The banner for a goal or an achievement that was just reached.
class GoalsAchievementsNotificationPanel final : public NewsBanner {
 public:
  void Init(EventCode code, const std::string& achievementId);

 private:
  Part<Label> headerLabel{this, "headerLabel"};
  Part<Label> largeMessageLabel{this, "largeMessageLabel"};
  Part<Label> smallMessageLabel{this, "smallMessageLabel"};
  Part<GameObject> messageBackground{this, "messageBackground"};
};

Ref<GoalsAchievementsNotificationPanel> CreateRewardsNotificationPanel();

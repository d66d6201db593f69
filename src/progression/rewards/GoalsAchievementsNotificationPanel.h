#pragma once
#include "engine/ui/Label.h"
#include "net/events/EventCode.h"
#include "progression/rewards/NewsBanner.h"

struct BattleClosedEvent;

// The banner for a goal or an achievement that was just reached, or for a battle that the player's club has won.
class GoalsAchievementsNotificationPanel final : public NewsBanner {
 public:
  void Init(EventCode code, const std::string& achievementId);
  void Init(const BattleClosedEvent& won);

 private:
  Part<Label> headerLabel{this, "headerLabel"};
  Part<Label> largeMessageLabel{this, "largeMessageLabel"};
  Part<Label> smallMessageLabel{this, "smallMessageLabel"};
  Part<GameObject> messageBackground{this, "messageBackground"};
};

Ref<GoalsAchievementsNotificationPanel> CreateRewardsNotificationPanel();

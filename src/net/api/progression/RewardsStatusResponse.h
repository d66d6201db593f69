#pragma once
#include "net/transport/game/RavorerRequest.h"

// Whether the player has rewards to claim. Each reply fills only some of the fields.
struct RewardsStatusResponse : BaseResponse {
  bool isGoalsReadyToClaim = false, isAllMilestoneGoalsComplete = false, isMilestoneReadyToClaim = false;
  bool isAchievementsReadyToClaim = false;
  void Fields(XmlFields& f) {
    BaseResponse::Fields(f);
    f.Attribute("IsGoalsReadyToClaim", isGoalsReadyToClaim);
    f.Attribute("IsAllMilestoneGoalsComplete", isAllMilestoneGoalsComplete);
    f.Attribute("IsMilestoneReadyToClaim", isMilestoneReadyToClaim);
    f.Attribute("IsAchievementsReadyToClaim", isAchievementsReadyToClaim);
  }
};

#pragma once
#include "net/transport/game/RavorerRequest.h"

// Whether rewards wait for the player. Several replies tell a part of it.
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

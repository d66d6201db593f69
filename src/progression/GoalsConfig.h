#pragma once
#include "engine/data/Guid.h"
#include "engine/object/ProcessWide.h"
#include "social/inbox/ItemInboxRecords.h"

// The goals of the player and of their club, as the servers last told them.
struct GoalsConfig {
  struct RewardLevel {  // what a milestone gives with a membership
    std::string membership;
    ItemInboxMessageAttachment reward;
    void Fields(XmlFields& f);
  };
  struct Milestone {
    std::int32_t requiredStars = 0;
    std::vector<RewardLevel> rewardLevels;
    void Fields(XmlFields& f);
  };

  struct ClubMilestone {
    Guid id;
    std::int32_t requiredStars = 0;
    ItemInboxMessageAttachment reward;
    void Fields(XmlFields& f);
  };
  struct ClaimedClubMilestone : ClubMilestone {
    std::int64_t utcClaimDate = 0;
    void Fields(XmlFields& f);
  };

  std::vector<Milestone> goalMilestones;
  bool isFte = false;
  std::int32_t currentStars = 0;
  std::int32_t claimedMilestone = 0, claimedPlusMilestone = 0, claimedPremierMilestone = 0;
  std::int64_t utcWeekEnd = 0;          // Unix milliseconds
  bool shouldUpdateMilestones = true;  // the next screen that shows them asks the server again

  // Of the club
  std::vector<ClubMilestone> ccGoalMilestones;
  std::int32_t ccCurrentStars = 0, ccClaimedMilestone = 0;
  std::int64_t ccUtcWeekEnd = 0;
  std::optional<ClaimedClubMilestone> lastClaimedCCMilestone;  // until the club screen has shown it

  static GoalsConfig& Instance() { return *instance; }

 private:
  static ProcessWide<GoalsConfig> instance;
};
inline ProcessWide<GoalsConfig> GoalsConfig::instance;

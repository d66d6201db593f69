#pragma once
#include "core/terms/JexMembershipStatus.h"
#include "engine/data/Guid.h"
#include "engine/object/ProcessWide.h"
#include "social/inbox/ItemInboxRecords.h"
#include "state/player/PlayerWide.h"

// The goals of the player and of their club, from the servers' last replies.
struct GoalsConfig {
  struct Goal {
    std::string id, description;
    std::int32_t stars = 0;
    void Fields(XmlFields& f);
  };
  struct File {  // "goals.xml", or "CountryClubGoals.xml"
    static constexpr const char* XmlName = "goals";
    std::vector<Goal> goalDefs;
    void Fields(XmlFields& f) { f.List(nullptr, "goal", goalDefs); }
  };

  struct RewardLevel {  // a milestone's reward for one membership
    std::string membership;
    ItemInboxMessageAttachment reward;
    void Fields(XmlFields& f);
  };
  struct Milestone {
    std::int32_t requiredStars = 0;
    std::vector<RewardLevel> rewardLevels;  // free, Plus, Premier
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

  // Definitions for all players. Each list is empty until a screen has loaded its file.
  struct Definitions {
    std::optional<std::vector<Goal>> goalDefs, countryClubGoalDefs;
  };
  static Definitions& Defs() { return *definitions; }
  static const Goal* GetGoal(std::string_view type);  // or null
  static const Goal* GetCountryClubGoal(std::string_view type);

  std::vector<Milestone> goalMilestones;  // in ascending order of stars
  bool isFte = false;
  std::int32_t currentStars = 0;
  std::int32_t claimedMilestone = 0, claimedPlusMilestone = 0, claimedPremierMilestone = 0;
  std::int64_t utcWeekEnd = 0;         // Unix milliseconds
  bool shouldUpdateMilestones = true;  // the milestones may have changed since the last reply

  // Club goals
  std::vector<ClubMilestone> ccGoalMilestones;
  std::int32_t ccCurrentStars = 0, ccClaimedMilestone = 0;
  std::int64_t ccUtcWeekEnd = 0;
  bool pendingClaimedCCMilestone = false;  // until the club screen has shown it
  std::optional<ClaimedClubMilestone> lastClaimedCCMilestone;

  static GoalsConfig& Instance() { return *instance; }

  bool HasWeekEnded() const;           // since the last reply; unclaimed rewards are then sent to the inbox
  bool AreMilestonesOutdated() const;  // the next screen that shows the milestones reloads them

  // These return null if there is none. The pointers are valid until the next reply with milestones.
  const Milestone* GetMilestone(int stars) const;
  const ClubMilestone* GetCCMilestone(int stars) const;
  const Milestone* NextMilestone() const;  // the first that isn't claimed, or else the last
  // The last claimed milestone, if the player hasn't received its reward for their membership yet; otherwise null.
  const Milestone* CatchUpMilestone(JexMembershipStatus membership) const;

  bool IsReadyToRedeem(const Milestone& milestone, int stars) const;
  int ClaimedMilestoneOf(JexMembershipStatus membership) const;
  int GetPreviousMilestoneStars(const Milestone& milestone) const;  // 0 for the first
  int GetPreviousCCMilestoneStars(const ClubMilestone& milestone) const;
  static float Progress(int stars, int from, int to);  // 0 to 1

 private:
  static ProcessWide<Definitions> definitions;
  static PlayerWide<GoalsConfig> instance;
};
inline ProcessWide<GoalsConfig::Definitions> GoalsConfig::definitions;
inline PlayerWide<GoalsConfig> GoalsConfig::instance;

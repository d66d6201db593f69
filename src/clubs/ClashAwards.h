#pragma once
#include <array>
#include <string>
#include <vector>

struct BattleAward;
struct ClubAwardsInfo;

// The awards of a battle between two clubs, and how they are displayed.
namespace CCLogic {
inline constexpr std::array awardIds{"LongestHoledShot", "LongestPutt", "TotalDistanceOfPuttsMade",
                                     "TotalSandSave",    "TotalBoB",    "TotalGir"};

struct AwardInfoDisplay {
  std::string name;  // the winning player; empty for a club award
  float value = 0;
  std::string valueString, iconName;
  std::string iconColor;  // RRGGBB
  bool isSoloAward = false;
};
AwardInfoDisplay GetAwardInfo(const ClubAwardsInfo& awardInfo, const std::string& awardId);

// `awardId` can also be "participation" or "winner". Icon and colour are empty for unknown ids.
std::string GetAwardIconName(const std::string& awardId);
std::string GetAwardIconColor(const std::string& awardId);
std::string GetAwardName(const std::string& awardId);

std::vector<BattleAward> FindAwardsForPlayer(const std::string& userId, const std::vector<BattleAward>& awards);
}  // namespace CCLogic

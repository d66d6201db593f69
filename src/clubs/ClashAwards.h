#pragma once
#include <array>
#include <string>
#include <vector>

struct BattleAward;
struct ClubAwardsInfo;

// What a battle between two clubs has awards for, and how each looks.
namespace CCLogic {
inline constexpr std::array awardIds{"LongestHoledShot", "LongestPutt", "TotalDistanceOfPuttsMade",
                                     "TotalSandSave",    "TotalBoB",    "TotalGir"};

struct AwardInfoDisplay {
  std::string name;  // of the player who won it; empty: the club did
  float value = 0;
  std::string valueString, iconName;
  std::string iconColor;  // RRGGBB
  bool isSoloAward = false;
};
AwardInfoDisplay GetAwardInfo(const ClubAwardsInfo& awardInfo, const std::string& awardId);

// Also of "participation" and "winner"; empty for any other
std::string GetAwardIconName(const std::string& awardId);
std::string GetAwardIconColor(const std::string& awardId);
std::string GetAwardName(const std::string& awardId);

std::vector<BattleAward> FindAwardsForPlayer(const std::string& userId, const std::vector<BattleAward>& awards);
}  // namespace CCLogic

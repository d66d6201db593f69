/*
 * Turns a club's battle statistics into awards ready for display. GetAwardInfo() takes the icon
 * and colour from one fixed table, then picks the statistic that belongs to the award id and
 * formats it as a distance or a rate. The ids are matched as exact text, so a new award needs an
 * entry in the table, a branch in GetAwardInfo() and a string under "clashAward.".
 */
#include "clubs/ClashAwards.h"

#include <algorithm>
#include <iterator>

#include "core/strings/StringTable.h"
#include "engine/data/Conversion.h"
#include "net/api/clubs/GetCCBattleResultsRequest.h"
#include "net/api/clubs/GetCCEventBattleInfoRequest.h"
#include "play/texts/UnitHelper.h"

namespace CCLogic {
struct AwardLook {
  const char *id, *icon, *color;
};
static const AwardLook& LookOf(const std::string& awardId) {
  static constexpr AwardLook looks[] = {
      {"LongestHoledShot", "cc_award_holed_approached_icon", "1D7A2B"},
      {"LongestPutt", "cc_award_longest_putt_icon", "962BB0"},
      {"TotalDistanceOfPuttsMade", "cc_award_total_distance_putt_icon", "C9125B"},
      {"TotalSandSave", "cc_award_sand_saves_icon", "A36E00"},
      {"TotalBoB", "cc_award_birdie_icon", "0093A3"},
      {"TotalGir", "cc_award_green_in_regulation_icon", "549900"},
      {"participation", "cc_award_participation_icon", "1F5EFF"},
      {"winner", "cc_award_winner_icon", "FF0000"},
  };
  static constexpr AwardLook unknown{"", "", ""};
  // The id is a std::string, so the comparison is by characters and not by pointer. Case matters:
  // "winner" is found, "Winner" is not.
  const auto* found = std::ranges::find(looks, awardId, &AwardLook::id);
  return found == std::end(looks) ? unknown : *found;
}
std::string GetAwardIconName(const std::string& awardId) { return LookOf(awardId).icon; }
std::string GetAwardIconColor(const std::string& awardId) { return LookOf(awardId).color; }
std::string GetAwardName(const std::string& awardId) { return StringTable::GetString("clashAward." + awardId); }

// Distances come in hundredths of feet.
static void SetDistance(AwardInfoDisplay& award, int hundredths, bool isPutt) {
  // The value stays in hundredths and only the text is made from feet: 1250 is stored as 1250 and
  // formatted from 12.5 feet.
  award.value = float(hundredths);
  award.valueString = UnitHelper::GetRoundedDistanceAndUnitsFromFeet(award.value / 100, isPutt);
}
static void SetRate(AwardInfoDisplay& award, int successes, int chances) {
  // Without chances the rate is 0, which avoids a division by zero. With 3 successes in 4 chances
  // it is 0.75.
  award.value = chances ? float(successes) / float(chances) : 0;
  award.valueString = ToText(award.value, "P0");
}

// Ids without a branch below, such as "winner", keep the value 0 and an empty text, but still get
// their icon and colour if the table has them.
AwardInfoDisplay GetAwardInfo(const ClubAwardsInfo& club, const std::string& awardId) {
  AwardInfoDisplay award{.iconName = GetAwardIconName(awardId), .iconColor = GetAwardIconColor(awardId)};
  if (awardId == "LongestHoledShot") {
    award.name = club.longestHoledShotPlayerName;
    SetDistance(award, club.longestHoledShot, false);
  } else if (awardId == "LongestPutt") {
    award.name = club.longestPuttPlayerName;
    SetDistance(award, club.longestPutt, true);
  } else if (awardId == "TotalDistanceOfPuttsMade") {
    SetDistance(award, club.totalDistanceOfPuttsMade, true);
  } else if (awardId == "TotalSandSave") {
    // The chances are the saves made and missed, not the holes played: 3 saved and 1 missed give
    // 0.75. A club that has played no holes gets 0.
    SetRate(award, club.totalSandSave, club.numOfHoles ? club.totalSandSave + club.totalSandSaveMissed : 0);
  } else if (awardId == "TotalBoB") {
    SetRate(award, club.totalBirdieOrBetter, club.numOfHoles);
  } else if (awardId == "TotalGir") {
    SetRate(award, club.totalGir, club.numOfHoles);
  }
  // These are the two awards whose name is filled in above; the others are totals of the whole
  // club.
  award.isSoloAward = awardId == "LongestHoledShot" || awardId == "LongestPutt";
  return award;
}

std::vector<BattleAward> FindAwardsForPlayer(const std::string& userId, const std::vector<BattleAward>& awards) {
  std::vector<BattleAward> own;
  // Copies the matching awards in their original order; the result is empty if the player won
  // none.
  std::ranges::copy_if(awards, std::back_inserter(own), [&](const auto& award) { return award.player == userId; });
  return own;
}
}  // namespace CCLogic

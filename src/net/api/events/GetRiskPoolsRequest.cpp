/*
 * Ties the offered coin games to their fields and works out how many holes each is played over. A
 * pool takes its number from its hole options, which look theirs up by name.
 */
#include "net/api/events/GetRiskPoolsRequest.h"

void HoleOption::Fields(XmlFields& f) { f.Attribute("attValue", holeGroup); }
// "random_3" gives 3 and "front_9" gives 9; a name that isn't in the table gives nullopt.
std::optional<std::int32_t> HoleOption::HoleCount() const {
  static const std::map<std::string_view, std::int32_t> counts{
      {"random_1", 1}, {"random_3", 3}, {"random_9", 9}, {"front_9", 9}, {"back_9", 9}};
  const auto found = counts.find(holeGroup);
  return found == counts.end() ? std::nullopt : std::optional(found->second);
}

void CourseCode::Fields(XmlFields& f) { f.Attribute("attValue", courseId); }

void RiskPool::Fields(XmlFields& f) {
  f.Attribute("TeeCode", teeCode);
  f.Attribute("Name", name);
  f.Attribute("EntryFee", entryFee);
  f.Attribute("Winnings", winnings);
  f.Attribute("PlayersOnline", playersOnline);
  f.List("CourseCodes", "e", courseCodes);
  f.Attribute("UseTurnBase", useTurnBase);
  f.List("HoleOptions", "e", ordinaryHoleOptions);
  f.List("HoleOptionsWithTieBreakEnabled", "e", tieBreakHoleOptions);
}
// Takes the first option's count and checks the others against it: 9 and 9 give 9, while 3 and 9
// give nullopt. No options, or only unknown names, give nullopt too.
std::optional<std::int32_t> RiskPool::HoleCount() const {
  const auto& options = HoleOptions();
  const auto count = options.empty() ? std::nullopt : options.front().HoleCount();
  const bool isSame =
      std::ranges::all_of(options, [&](const HoleOption& option) { return option.HoleCount() == count; });
  return isSame ? count : std::nullopt;
}

void GetRiskPoolsResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.List("RiskPools", "e", riskPools);
}

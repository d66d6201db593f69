/*
 * Looks up the texts of an award by its id and narrows a list of awards to one course.
 */
#pragma once
#include "core/strings/StringTable.h"
#include "engine/data/Text.h"
#include "net/records/PlayerAwards.h"

namespace AwardLogic {
inline std::string GetAwardName(const std::string& id) {
  return ToUpper(StringTable::GetString("Award_" + id + "_Name"));
}
inline std::string GetAwardDesc(const std::string& id) { return StringTable::GetString("Award_" + id + "_Desc"); }

// Works on its own copy of the list. The id may stand anywhere in the key, and an empty id keeps
// every award.
inline std::vector<AwardWrapper> FilterByCourseId(std::string_view courseId, std::vector<AwardWrapper> awards) {
  std::erase_if(awards,
                [&](const AwardWrapper& one) { return one.award.awardKey.find(courseId) == std::string::npos; });
  return awards;
}
}  // namespace AwardLogic

#pragma once
#include "core/strings/StringTable.h"
#include "engine/data/Text.h"

namespace AwardLogic {
inline std::string GetAwardName(const std::string& id) {
  return ToUpper(StringTable::GetString("Award_" + id + "_Name"));
}
inline std::string GetAwardDesc(const std::string& id) { return StringTable::GetString("Award_" + id + "_Desc"); }
}  // namespace AwardLogic

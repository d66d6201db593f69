#include "play/hud/stats/StrokePlayEntry.h"

#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"

namespace StrokePlayEntry {

std::string ServerString(StrokePlayType type) {
  switch (type) {
    case StrokePlayType::Front9: return "front_9";
    case StrokePlayType::Back9: return "back_9";
    case StrokePlayType::Random3: return "random_3";
    case StrokePlayType::Random1: return "random_1";
    default: return "full_18";
  }
}

std::string DisplayString(StrokePlayType type) {
  const bool canBeChosen = type <= StrokePlayType::Random1;
  return canBeChosen ? StringTable::GetExpandedString("strokeplaydisplay." + NameOf(type)) : ZuzuStrings::NA();
}

}  // namespace StrokePlayEntry

#include "services/AdjustHelper.h"

#include "core/NotBuilt.h"

namespace AdjustHelper {
void Init() { NotBuilt("attribution"); }
void TrackEvent(const std::string&) {}
}  // namespace AdjustHelper

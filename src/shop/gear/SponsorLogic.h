#pragma once
#include <memory>
#include <string_view>

#include "core/NotBuilt.h"

struct SponsorDef;

namespace SponsorLogic {
inline std::shared_ptr<const SponsorDef> FindSponsorDef(std::string_view /*code*/) {
  NotBuilt("sponsors");
  return nullptr;
}
}  // namespace SponsorLogic

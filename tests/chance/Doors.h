#pragma once
#include <random>
#include <string>

#include "core/events/DeepLink.h"

// The ways into all features, as buttons, messages and addresses open them.
namespace Doors {
struct Door {
  std::string name;
  DeepLinkPtr link;  // none where nothing is open at the time
};
Door Any(std::mt19937& chance);
}  // namespace Doors

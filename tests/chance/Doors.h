#pragma once
#include <string>

#include "core/events/DeepLink.h"

// The ways into all features, as buttons, messages and addresses open them.
namespace Doors {
struct Door {
  std::string name;
  DeepLinkPtr link;  // none where nothing is open at the time
};
Door Open(unsigned number);  // there is one for each number
}  // namespace Doors

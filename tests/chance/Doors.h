#pragma once
#include <string>

#include "core/events/DeepLink.h"

// Deep links to all features, as buttons, messages and URLs open them.
namespace Doors {
struct Door {
  std::string name;
  DeepLinkPtr link;  // null if the feature is closed now
};
Door Open(unsigned number);  // any number is valid
}  // namespace Doors

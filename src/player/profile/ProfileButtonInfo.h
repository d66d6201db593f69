#pragma once
#include <string>

#include "engine/object/Component.h"

// The player whose profile a click on this object opens.
class ProfileButtonInfo final : public Component {
 public:
  std::string userId;
};

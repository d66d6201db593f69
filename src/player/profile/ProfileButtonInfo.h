#pragma once
#include <string>

#include "engine/object/Component.h"

// Whose profile a click on its object opens.
class ProfileButtonInfo final : public Component {
 public:
  std::string userId;
};

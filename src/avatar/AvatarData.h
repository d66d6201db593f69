#pragma once
#include "avatar/AvatarCustomizationConfig.h"

// What a player has chosen for their figure. A choice is the very value of the configuration, which it keeps alive;
// it is absent where the configuration offers none.
struct AvatarData {
  using Choice = std::shared_ptr<const AvatarCustomizationConfig::OptionValue>;
  Choice hand, skin, face, hair, hairColor, gender;
};

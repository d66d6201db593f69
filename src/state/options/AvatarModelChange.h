#pragma once
#include "avatar/AvatarCustomizationConfig.h"
#include "engine/object/Event.h"
#include "engine/object/ProcessWide.h"

namespace OptionsLogic {
// From the screen that customises the avatar
inline ProcessWide<Event<void(const AvatarCustomizationConfig::OptionValue&, AvatarCustomizationConfig::BodyPart)>>
    OnAvatarModelChange;
}  // namespace OptionsLogic

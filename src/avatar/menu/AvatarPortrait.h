#pragma once
#include "engine/object/Routine.h"

// The profile picture, made of the menus' figure as it looks now.
namespace AvatarPortrait {
Routine PromptToUploadPhoto();
Routine UploadAvatarProfile(bool applyMovementChange);
Routine MakeFirstPortrait();  // for a player who has no picture, without a word
}  // namespace AvatarPortrait

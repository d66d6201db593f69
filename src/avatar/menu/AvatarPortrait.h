#pragma once
#include "engine/object/Routine.h"

class BaseCommand;

// The profile picture, made of the menus' figure as it looks now.
namespace AvatarPortrait {
Routine PromptToUploadPhoto(Ref<BaseCommand> owner);  // The question goes with its owner.
Routine UploadAvatarProfile(bool applyMovementChange);
Routine MakeFirstPortrait();  // for a player who has no picture, without a word
}  // namespace AvatarPortrait

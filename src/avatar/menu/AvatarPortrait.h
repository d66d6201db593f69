#pragma once
#include "engine/object/Routine.h"

class BaseCommand;

// The profile picture, made of the menus' figure as it looks now.
namespace AvatarPortrait {
Routine PromptToUploadPhoto(Ref<BaseCommand> owner);  // the question closes with its owner
Routine UploadAvatarProfile(bool applyMovementChange);
Routine MakeFirstPortrait();  // only for players without a picture; shows no progress or errors
}  // namespace AvatarPortrait

#pragma once
#include "core/commands/BaseCommand.h"

// The forum of a club on the community site, which signs the player in there.
namespace ClubForum {
std::string PathOf(const std::string& clubName);  // escaped
Routine Open(Ref<BaseCommand> owner, std::string clubName);
}  // namespace ClubForum

#pragma once
#include "core/commands/BaseCommand.h"

// Opens a club's forum on the community site, with the player signed in.
namespace ClubForum {
std::string PathOf(const std::string& clubName);  // URL-escaped
Routine Open(Ref<BaseCommand> owner, std::string clubName);
}  // namespace ClubForum

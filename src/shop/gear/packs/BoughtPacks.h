#pragma once
#include <functional>

#include "core/commands/BaseCommand.h"

class SponsorshipPackOpeningCommand;

// The game server announces the packs of gear that the store has sold, which may take a while.
namespace BoughtPacks {
Routine Await(Ref<BaseCommand> flow, std::function<bool()> areThere);  // or until they are overdue
// Opens them, and brings the player's gear up to date. None: the player is told where overdue ones will turn up.
Routine Open(Ref<BaseCommand> flow, Ref<SponsorshipPackOpeningCommand> opening);
}  // namespace BoughtPacks

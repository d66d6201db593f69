#pragma once
#include "core/commands/BaseCommand.h"
#include "net/records/ActorData.h"

class GameModeInvitePlayersPanel;

// What a host asks the server while choosing a player.
namespace InviteRequests {
// Absent after a failure, of which the player has been told.
RoutineOf<std::optional<std::vector<ActorData>>> FindPlayers(Ref<BaseCommand> parent, std::string name);
// Shows the profile card, until the player closes it.
Routine ShowProfile(Ref<BaseCommand> parent, Ref<GameModeInvitePlayersPanel> panel, std::string userId);
}  // namespace InviteRequests

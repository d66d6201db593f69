#pragma once
#include "core/commands/BaseCommand.h"
#include "net/records/ActorData.h"

class GameModeInvitePlayersPanel;

// What a host does while choosing a player.
namespace InviteRequests {
// Absent after a failure, of which the player has been told.
RoutineOf<std::optional<std::vector<ActorData>>> FindPlayers(Ref<BaseCommand> parent, std::string name);
void ShowHeader(BaseCommand* list);  // above the lobby's, so that its arrow leads back there
// What the player presses in the list, or the back key. An open profile card goes with it; absent when that was all.
RoutineOf<Ref<GameObject>> NextClick(Ref<GameModeInvitePlayersPanel> panel);
Routine ShowProfile(Ref<BaseCommand> parent, Ref<GameModeInvitePlayersPanel> panel, std::string userId);
}  // namespace InviteRequests

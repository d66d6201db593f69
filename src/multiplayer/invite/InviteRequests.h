#pragma once
#include "core/commands/BaseCommand.h"
#include "net/records/ActorData.h"

class GameModeInvitePlayersPanel;

// What a host does while choosing a player.
namespace InviteRequests {
// Lists the players of the typed name who can be invited. The answer is the only one of that name, who must be meant;
// absent for several, and for one who can't be invited.
RoutineOf<std::optional<ActorData>> Search(Ref<BaseCommand> parent, Ref<GameModeInvitePlayersPanel> panel);
void ShowHeader(BaseCommand* list);  // above the lobby's, so that its arrow leads back there
// What the player presses in the list, or the back key. An open profile card goes with it; absent when that was all.
RoutineOf<Ref<GameObject>> NextClick(Ref<GameModeInvitePlayersPanel> panel);
Routine ShowProfile(Ref<BaseCommand> parent, Ref<GameModeInvitePlayersPanel> panel, std::string userId);
}  // namespace InviteRequests

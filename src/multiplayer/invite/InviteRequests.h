#pragma once
#include "core/commands/BaseCommand.h"
#include "net/records/ActorData.h"

class GameModeInvitePlayersPanel;

// Steps of choosing a player to invite.
namespace InviteRequests {
// Lists the players with the typed name who can be invited. Returns the player if the name has a single match that can
// be invited, otherwise nothing.
RoutineOf<std::optional<ActorData>> Search(Ref<BaseCommand> parent, Ref<GameModeInvitePlayersPanel> panel);
void ShowHeader(BaseCommand* list);  // covers the lobby's header; its back arrow returns to the lobby
// Returns the clicked object, or the back key. Closes an open profile card; null if the click was only for the card.
RoutineOf<Ref<GameObject>> NextClick(Ref<GameModeInvitePlayersPanel> panel);
Routine ShowProfile(Ref<BaseCommand> parent, Ref<GameModeInvitePlayersPanel> panel, std::string userId);
}  // namespace InviteRequests

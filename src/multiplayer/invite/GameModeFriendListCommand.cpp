/*
 * Loads the friends list, drops those already active in the game, then handles clicks on the panel
 * until a player is chosen or the list is left. A choice lands in `result` and `selectedActor`;
 * every other way out leaves `result` at Close. The panel is created after the first successful
 * load, so the click loop can rely on `invitePanel`.
 */
#include "multiplayer/invite/GameModeFriendListCommand.h"

#include "core/strings/StringTable.h"
#include "multiplayer/invite/GameModeInvitePlayersPanel.h"
#include "multiplayer/invite/InviteRequests.h"
#include "net/api/social/GetBuddyListRequest.h"
#include "net/transport/Send.h"
#include "ui/OwnPanel.h"

Ref<GameModeFriendListCommand> GameModeFriendListCommand::Create(BaseCommand* parent,
                                                                 IsUserActiveInGame isUserActiveInGame) {
  const auto command = TypedBaseCommand::Create(parent);
  command->isUserActiveInGame = std::move(isUserActiveInGame);
  return command;
}

Routine GameModeFriendListCommand::RunInternal() {
  InviteRequests::ShowHeader(this);
  bool goesOn = co_await ShowFriends();
  while (goesOn) {
    // Makes a new click listener on each pass, so rows added by a search or a reload can be
    // clicked too.
    const auto clicked = co_await InviteRequests::NextClick(invitePanel);
    if (!clicked) continue;
    if (clicked == invitePanel->buttonSearch->gameObject) {
      const auto meant = co_await InviteRequests::Search(Ref<BaseCommand>(this), invitePanel);
      if (meant) co_return Select(*meant);
    } else if (clicked == invitePanel->buttonClearSearch->gameObject) {
      invitePanel->ClearSearch();
      // Replaces search results with the friends again. If this reload fails, the loop ends with
      // `result` still Close.
      goesOn = co_await ShowFriends();
    } else if (const Ref<GameModeInviteeEntry> row(clicked->FindInParents<GameModeInviteeEntry>()); !row) {
      co_return;
    } else if (row->infoButton && clicked == row->infoButton->gameObject) {
      co_await InviteRequests::ShowProfile(Ref<BaseCommand>(this), invitePanel, row->actor.userId);
    } else {
      co_return Select(row->actor);
    }
  }
}

// Returns false if the friends couldn't be loaded.
RoutineOf<bool> GameModeFriendListCommand::ShowFriends() {
  const auto request = New<GetBuddyListRequest>(GetBuddyListRequest::Type::Friends);
  if (!co_await Send(this, request, StringTable::GetString("webrequest.gettingfriends"))) co_return false;
  auto friends = request->response->actors;
  std::erase_if(friends, [&](const ActorData& actor) { return isUserActiveInGame(actor.userId); });
  // A reload after clearing the search refills the same panel.
  if (!invitePanel) invitePanel = OwnPanel(this, CreateGameModeInvitePlayersPanel());
  invitePanel->InitFriends(friends);
  co_return true;
}
void GameModeFriendListCommand::Select(const ActorData& actor) {
  result = CommandResult::Selected;
  selectedActor = actor;
}

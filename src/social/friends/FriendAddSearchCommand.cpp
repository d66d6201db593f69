/*
 * Loads suggestions, opens the page and then lets events drive it: a search replaces the
 * suggestions, and emptying the input brings them back. Adding a player sends a request and
 * confirms it in a panel of its own. The flag isAdding keeps these requests from overlapping.
 */
#include "social/friends/FriendAddSearchCommand.h"

#include "core/strings/StringTable.h"
#include "net/api/social/GetFriendRecommendationsRequest.h"
#include "net/transport/Send.h"
#include "social/FriendRequestConfirmatonPanel.h"
#include "social/FriendsLoaderCommand.h"
#include "social/friends/FindFriendsPanel.h"
#include "social/friends/PlayerSearch.h"
#include "ui/ClickListener.h"
#include "ui/OwnPanel.h"

Routine FriendAddSearchCommand::Open() {
  // Loaded before the page exists, so that it can open with the suggestions in place.
  suggestedFriends = co_await LoadSuggestions();
  findFriendsPanel = OwnPage(CreateFindFriendsPanel());
  ShowSuggestions();
  findFriendsPanel->searchInput->onChange.Add(this, [this](TextInput* input) {
    if (input->Value().empty()) ShowSuggestions();
  });
  findFriendsPanel->onSearch.Add(this, [this] { StartRoutine(Search()); });
  findFriendsPanel->playerList->onProfile.Add(this, [this](const auto& player) { OnProfile(player); });
  // AddFriend takes the player by value, so its shared pointer stays valid across the waits, after
  // this handler has returned.
  findFriendsPanel->playerList->onAdd.Add(this, [this](const auto& player) { StartRoutine(AddFriend(player)); });
}

RoutineOf<std::optional<FriendsLogic::Friends>> FriendAddSearchCommand::LoadSuggestions() {
  const auto request = New<GetFriendRecommendationsRequest>();
  const bool isAnswered = co_await Send(this, request, StringTable::GetString("webrequest.loadRecommendedFriends"));
  // No value means that the request failed, which differs from an answer without players:
  // ShowSuggestions then leaves the panel as it is.
  if (!isAnswered) co_return std::nullopt;
  co_return FriendsLogic::CreateFriends(request->response->recommendedFriends);
}

void FriendAddSearchCommand::ShowSuggestions() {
  if (suggestedFriends) findFriendsPanel->ShowSuggestedFriends(*suggestedFriends);
}

Routine FriendAddSearchCommand::Search() {
  const std::string name = findFriendsPanel->Query();
  if (name.empty()) co_return;
  const auto found = co_await PlayerSearch::Find(Ref<BaseCommand>(this), name, PlayerSearch::Match::PartOfName);
  // If the input was emptied during the search, the suggestions have been asked for again, and
  // late results must not cover them.
  if (found && !findFriendsPanel->Query().empty()) findFriendsPanel->ShowSearchResults(*found);
}

// The row shows "sent" at once, so it is reset if no request was sent.
Routine FriendAddSearchCommand::AddFriend(std::shared_ptr<FriendData> player) {
  // The exchange sets the flag and tells whether it was already set. In that case another
  // invitation is under way, so this row is reset and nothing is sent.
  if (std::exchange(isAdding, true)) co_return findFriendsPanel->playerList->TakeBackInvitation(player->userId);
  const auto loader =
      co_await Call(FriendsLoaderCommand::Create(this, FriendsLoaderCommand::DataType::AddFriend, player->userId));
  if (!loader->LooksSuccessful()) findFriendsPanel->playerList->TakeBackInvitation(player->userId);
  if (loader->result == FriendsLoaderCommand::Result::Success) co_await ConfirmRequest(player);
  // Cleared only after the confirmation has been closed, so until then further invitations are
  // taken back.
  isAdding = false;
}

Routine FriendAddSearchCommand::ConfirmRequest(std::shared_ptr<FriendData> player) {
  friendConfirmationPanel = OwnPanel(this, CreateFriendRequestConfirmatonPanel());
  friendConfirmationPanel->Init(*player, FriendRequestConfirmatonPanel::ButtonType::Sent);
  const auto clicks = friendConfirmationPanel->CreateClickListener();
  co_await clicks->NextOrBack();
  // The command lives on with its page, so the panel is removed here and not left to its owner's
  // end.
  friendConfirmationPanel->Destroy();
}

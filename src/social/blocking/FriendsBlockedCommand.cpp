#include "social/blocking/FriendsBlockedCommand.h"

#include "core/strings/StringTable.h"
#include "net/api/social/GetBuddyListRequest.h"
#include "net/transport/Send.h"
#include "social/blocking/FriendsBlockedPanel.h"
#include "social/friends/PlayerSearch.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"
#include "ui/dialogs/ConfirmPanel.h"

Routine FriendsBlockedCommand::Open() {
  friendsBlockedPanel = OwnPage(CreateFriendsBlockedPanel());
  co_await LoadBlockedPlayers();
  FriendsBlockedPanel& panel = *friendsBlockedPanel;
  panel.onSearch.Add(this, [this] { StartRoutine(CheckPlayer()); });
  panel.infoButton->onClick.Add(this, [this](GameObject*) { StartRoutine(ShowInformation()); });
  panel.playerList->onProfile.Add(this, [this](const auto& player) { StartRoutine(VisitProfile(player->userId)); });
  panel.playerList->onUnblock.Add(this, [this](const auto& player) { StartRoutine(Unblock(player->userId)); });
}

// Updates only the page: the session's blocked ids come from another service.
Routine FriendsBlockedCommand::LoadBlockedPlayers() {
  const auto request = New<GetBuddyListRequest>(GetBuddyListRequest::Type::Blocked);
  if (!co_await Send(this, request, StringTable::GetString("webrequest.gettingblockedplayers"))) co_return;
  friendsBlockedPanel->CreateEntries(FriendsLogic::CreateFriendList(request->response->actors));
}

// The player can be unblocked in the profile, so the list is reloaded.
Routine FriendsBlockedCommand::VisitProfile(std::string userId) {
  if (co_await ShowProfile(userId)) co_await LoadBlockedPlayers();
}

Routine FriendsBlockedCommand::ShowInformation() {
  const auto panel = Own(CreateBlockedInfoPanel());
  const auto clicks = panel->CreateClickListener();
  co_await clicks->NextOrBack();
  panel->Destroy();
}

Routine FriendsBlockedCommand::CheckPlayer() {
  const std::string name = friendsBlockedPanel->Query();
  if (isChecking || name.empty() || EqualsIgnoringCase(name, PlayerLogic::CurrentPlayer()->username)) co_return;
  isChecking = true;
  if (const auto found = co_await PlayerSearch::Find(Ref<BaseCommand>(this), name, PlayerSearch::Match::WholeName)) {
    friendsBlockedPanel->ShowNoPlayersMessage(found->size() != 1);
    if (found->size() == 1) co_await ConfirmBlock(found->front());
  }
  isChecking = false;
}

Routine FriendsBlockedCommand::ConfirmBlock(std::shared_ptr<FriendData> player) {
  const auto panel = Own(CreateConfirmBlockPanel());
  panel->Init(player);
  const auto clicks = ListenTo(panel->closeButton, panel->cancelButton, panel->confirmButton);
  if (co_await clicks->NextOrBack() == panel->confirmButton->gameObject) co_await Block(player->userId);
  panel->Destroy();
}

// The friendship ends first, and stays ended when the block then fails.
Routine FriendsBlockedCommand::Block(std::string userId) {
  if (!co_await Send(this, New<BuddyOpRequest>(BuddyOp::RemoveBilateral, userId))) co_return;
  FriendsLogic::HandleBuddyOp(BuddyOp::RemoveBilateral, userId);
  if (!co_await Send(this, New<BuddyOpRequest>(BuddyOp::Blocked, userId))) co_return;
  FriendsLogic::AddBlockedPlayer(userId);
  co_await LoadBlockedPlayers();
}

Routine FriendsBlockedCommand::Unblock(std::string userId) {
  if (!co_await Send(this, New<BuddyOpRequest>(BuddyOp::RemoveBlock, userId))) co_return;
  FriendsLogic::RemoveBlockedPlayer(userId);
  co_await LoadBlockedPlayers();
}
